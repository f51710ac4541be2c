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

    // The kind is one of net::PlayerCombatReceiveVo. The offset raises the place where the number comes to
    // rest, for riders. Without `passes` the number stays there; its owner is told and removes it.
    Hart(int32_t kind, int32_t value, int offset = 0, bool passes = true);

    platform::Callback<> complete; // it is at rest
    void dispose(bool flag = false) override;
    platform::Rect contentBounds() const override { return {0, 0, strip_.width, double(HEIGHT)}; }

    // The pictures that show a kind and a value, from left to right.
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
