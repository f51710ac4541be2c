// The list of a ranking, for the rankings tab and for the card battles.
#pragma once

#include "modules/social/RankLogic.h"
#include "widgets/ServerPages.h"

namespace modules::social {

class RankTurnPages final : public widgets::ServerPages {
public:
    using ServerPages::ServerPages;

    int32_t kind = 0; // one of stores::RankItems
    platform::Callback<> turnComplete;

    void requestPage(int32_t page) override { RankLogic::askRankInfo(kind, page); }

private:
    bool hasPageAfter(int32_t page) const override { return page < RankLogic::pageCount(kind); }
    bool reloadsEarlierPages() const override { return false; }
    void setCurrentPageNum() override {
        ServerPages::setCurrentPageNum();
        turnComplete();
    }
};

} // namespace modules::social
