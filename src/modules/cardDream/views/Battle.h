// The second frame of the replay. It builds the battle screen stage by stage, then turns each step of the
// battle into animations, and ends with the death of the losing card.
#pragma once

#include "modules/cardDream/views/BattleBuff.h"
#include "modules/cardDream/views/BattleInfo.h"
#include "modules/cardDream/views/BattleItems.h"
#include "modules/cardDream/views/BattlePoker.h"
#include "modules/cardDream/views/BattleScene.h"

namespace modules::cardDream {

class Battle final : public UiPage {
public:
    // It keeps both records, because the next battle replaces those of the store.
    Battle(const Area& area, Ref<Fighter> hero, Ref<Fighter> opponent, Done finished);
    void construct() override;

private:
    struct Party {
        Ref<Fighter> fighter;
        Ref<BattlePoker> card = {};
        Ref<BattleInfo> info = {};
        Ref<BattleItems> vices = {};
        Ref<BattleBuff> buffs = {};
    };
    // The places of a side's pieces, beside its main card.
    struct Places {
        Area band, info, vices, buffs;
    };
    Places placesOf(Side side) const;

    // The stages in their order. Each starts the next when both sides have finished it.
    void initCard();
    void initHead();
    void initInfo();
    void initItem();
    void initFight();
    void showSpeed();

    void nextStep();
    void completeStep();
    // These return true if the step is complete at once. Otherwise its animations call completeStep().
    bool perform(const Ref<Step>& step);
    bool startRound(const Step& step);
    bool addBuff(Side side, const Step& step);
    bool attack(Side side, const Ref<Step>& step);
    bool changeHp(Side side, const Step& step);
    void setHp(const Step& step);
    std::optional<Side> sideOf(int32_t cardId) const;
    void showOutcome();

    std::array<Party, 2> parties_; // by side
    Done finished_;
    Ref<BattleScene> scene_;
    Ref<UiButton> skip_, speed_;
    bool outcomeShown_ = false;
};

} // namespace modules::cardDream
