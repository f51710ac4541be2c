// A number that leaps up over whoever was hit or healed: damage to the right, everything else to the left.
#pragma once

#include "engine/ImageUnit.h"
#include "engine/NumberSheet.h"

#include <optional>
#include <vector>

namespace modules::scene {

class Hart final : public engine::ImageUnit {
public:
    static constexpr int HEIGHT = 50;

    // The kind is one of net::PlayerCombatReceiveVo. Who rides is higher up: the offset moves where the
    // number comes to rest. Without `passes` it stays there until its owner, who is told, takes it away.
    Hart(int32_t kind, int32_t value, int offset = 0, bool passes = true);

    platform::Callback<> complete; // it is at rest
    void dispose(bool flag = false) override;
    platform::Rect contentBounds() const override { return {0, 0, strip_.width, double(HEIGHT)}; }

    // What is seen of a kind and a value, from left to right.
    struct Strip {
        std::vector<engine::NumberSheet::Glyph> glyphs;
        double width = 0;
        std::optional<int> shift; // where its left edge ends; none: it rises straight
    };
    static Strip compose(int32_t kind, int32_t value);

protected:
    void onLoadComplete(const std::string& url) override;
    void draw(platform::Painter& painter) override;

private:
    void end();

    const Strip strip_;
    const int offset_;
    const bool passes_;
};

} // namespace modules::scene
