// The money tree's window: a tree at the left, and the friends whose trees can be watered at the right.
#pragma once

#include "modules/coinsTree/views/Panels.h"
#include "modules/coinsTree/views/Watering.h"

namespace modules::coinsTree {

class CoinsTreeWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "CoinsTreeWindow";

    CoinsTreeWindow() : NormalWindow("摇钱树") {}
    void construct() override;

    void updateExpLevel(int32_t owner, int32_t exp, int32_t level) {
        tree_->updateExpLevel(owner, exp, level);
    }
    void updateSelfInfo();
    void updateFriendWatering();
    void getCoinsSuccess() { tree_->playCoins(); }
    void updateRecord();
    void lockFriendWatering(bool takesTouches);

private:
    void addFriendColumn(Area column);

    Ref<Watering> tree_;
    Ref<PagedGrid> friends_;
    Ref<FruitWindow> fruit_;
    Ref<CoinsTreeRecord> record_;
    platform::Clock::Timer unlock_ = 0;
};

} // namespace modules::coinsTree
