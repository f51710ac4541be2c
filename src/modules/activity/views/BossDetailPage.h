// One world boss: where it lives, who has killed it, what it drops, and the way there. Raises CLOSE to go
// back.
#pragma once

#include "widgets/View.h"

namespace config {
struct worldBossVo;
}

namespace modules::activity {

class BossDetailPage final : public UiPage {
public:
    BossDetailPage(const Area& area, int32_t bossId) : UiPage(area), bossId_(bossId) {}
    void construct() override;

    // Shows the state that the store holds.
    void getBossDetail();

private:
    // Adds a heading at the top of an area, and returns the room below it.
    Area addHeading(std::string_view skinKey, Area area);
    void addDrops(const Area& area);
    void addPortrait(const config::worldBossVo& boss, const Area& picture, const Area& caption);
    void addButtons(const Area& area);

    int32_t bossId_;
    Layout layout_{"activity", "worldBoss"};
    Ref<Paragraph> state_;
};

} // namespace modules::activity
