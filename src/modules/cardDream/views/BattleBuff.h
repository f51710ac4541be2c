// The row of one side's buff icons in the replay: the hero's at its left edge, the opponent's at its right.
#pragma once

#include "modules/cardDream/views/ReplayTools.h"

namespace modules::cardDream {

class BattleBuff final : public UiPage {
public:
    BattleBuff(const Area& area, Side side) : UiPage(area), side_(side) {}

    static double iconSize() { return byStyle(32, 48); }

    // `done` runs when the icon has faded in; without a fade if it is there already or has no picture.
    void addBuff(int32_t buffId, Done done);
    void removeBuff(int32_t buffId);

private:
    struct BuffUnit {
        int32_t buffId;
        Ref<Image> icon;
    };
    void layOut();

    Side side_;
    std::vector<BuffUnit> units_;
};

} // namespace modules::cardDream
