// The panel of one side in the replay: its level, health, attack and defence. The opponent's is turned round.
#pragma once

#include "modules/cardDream/views/ReplayTools.h"

namespace ui {
class UiProgressBar;
}

namespace modules::cardDream {

class BattleInfo final : public UiPage {
public:
    BattleInfo(const Area& area, Side side, Ref<Fighter> fighter, Done entered);
    ~BattleInfo() override;
    void construct() override;

    static double usualHeight() { return byStyle(44, 66); }

    // Health stays between 0 and what the side began with.
    void setHp(int64_t hp);
    void updateHp(int64_t change) { setHp(curHp_ + change); }
    void setStrength(int64_t attack, int64_t defence);

private:
    // A rectangle of the hero's panel, as it lies in this one.
    Area turned(const Area& part) const;

    Side side_;
    Ref<Fighter> fighter_;
    Done entered_;
    int64_t curHp_ = 0;
    Ref<UiProgressBar> bar_;
    Ref<UiLabel> attack_, defence_;
};

} // namespace modules::cardDream
