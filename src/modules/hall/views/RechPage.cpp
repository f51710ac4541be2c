/*
 * Builds the top-up rewards: three tabs with a paged list of reward rows and one with the integral
 * page. A list requests pages under its own number, and the answers are announced to all lists, so
 * the list handlers first compare that number with rechType_. The entries themselves lie in the
 * shared pools, where a row looks its entry up by id, once to show it and again to claim it. A
 * claim changes no row directly: new numbers arrive through signals that make the list reload.
 */
#include "config/ServerClock.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/RechAwardLogic.h"
#include "modules/hall/RechAwardNetLogic.h"
#include "modules/hall/views/Pages.h"
#include "net/Handlers.h"
#include "net/messages/CharacterMessages.h"
#include "stores/CustomPools.h"
#include "stores/MsgInfoItems.h"
#include "stores/RechAwardPools.h"
#include "widgets/Badge.h"
#include "widgets/Formats.h"
#include "widgets/NewDay.h"
#include "widgets/Panels.h"
#include "widgets/PrizeStrip.h"
#include "widgets/ServerPages.h"

namespace modules::hall {

using Request = net::RechAwardSendVo;

namespace {

constexpr double gap = 8;

stores::RechAwardPools& pools() {
    return stores::CustomPools::rechAwardPools();
}

class RechAwardCell final : public ListCell {
public:
    explicit RechAwardCell(double width)
        : ListCell(width, Layout("rechAward").number("rowHeight"), "SubBg14") {}

    void construct() override {
        ListCell::construct();
        const Layout layout("rechAward");
        const double size = layout.fontSize("infoSize");
        Area rest = area().inset(2 * gap, gap);
        condition_ = add<MarkupLabel>("", layout.colour("infoColor"), size);
        period_ = add<UiLabel>("", colours::cyan, size);
        line_ = rest.cutTop(condition_->height());
        place(period_).right(line_).centreY(line_);

        claim_ = add<SkinButton>(SkinButton::Skins{"RechAwardNormal", "RechAwardDown"});
        claim_->setName("claimReward");
        place(claim_).centre(rest.cutRight(claim_->width(), gap));
        claimed_ = add<UiLabel>("已领取", colours::red, fontSize());
        place(claimed_).centre(claim_);
        points_ = add<MarkupLabel>("", colours::yellow, size);
        place(points_).right(rest, gap).centreY(rest);
        count_ = add<NumInfoCircle>();
        count_->setName("claimsLeft");
        row_ = rest;

        claim_->onClick(this, &RechAwardCell::claim);
    }

private:
    // Fills the row for one entry and may run again for another, so everything that depends on the
    // entry is set anew here. An id that the pools do not hold leaves the row as it was.
    void show(uint32_t id) override {
        const net::RechAwardVo* const entry = pools().getReceById(int32_t(id));
        if (!entry) return;
        const RechAwardType type = RechAwardLogic::typeOf(entry->type);
        std::string condition(type.text);
        // The first '&' in the text is the place of the amount: with payValue 100, "a&b" becomes
        // a, a green 100 and b. A text without '&' is shown unchanged.
        if (const size_t at = condition.find('&'); at != condition.npos)
            condition.replace(at, 1, inColour(colours::green, entry->payValue));
        condition_->setHtmlText(condition);
        period_->setText(RechAwardLogic::periodText(*entry, config::serverSeconds()));
        // The period keeps its full width and the condition has to fit into what is left of the
        // line.
        Area line = line_;
        line.cutRight(period_->width(), gap);
        place(condition_).left(line).centreY(line).within(line);

        // A repeatable reward never counts as claimed, so its button stays. For others the red
        // label takes the button's place after the first claim.
        const bool claimed = !type.repeatable() && entry->hasGetCount > 0;
        claimed_->setVisible(claimed);
        claim_->setVisible(!claimed);
        points_->setHtmlText(claimed ? "" : pointsText(*entry, type));
        count_->setVisible(type.progress == RechAwardType::count && entry->canGetCount > 0);
        count_->setNum(entry->canGetCount);
        // The negative gaps push the circle 8 beyond the button's upper right corner.
        place(count_).right(claim_, -gap).top(claim_, -gap);

        Area row = row_;
        row.cutRight(points_->width(), 2 * gap);
        // The strip is built anew because its width depends on the points text, which differs from
        // entry to entry.
        drop(prizes_);
        prizes_ = add<PrizeStrip>(row);
        prizes_->setTouchable(false); // so that the grid passes a tap on to the icon
        prizes_->show(RechAwardLogic::getShowItems(*entry));
    }

    static std::string pointsText(const net::RechAwardVo& entry, const RechAwardType& type) {
        const std::string needed = std::to_string(entry.payValue);
        if (type.progress == RechAwardType::points) return needed + "/" + std::to_string(entry.hasPoint);
        if (type.progress != RechAwardType::total) return "";
        // Before the hero is known the paid total counts as 0. With 30 paid of 100 the text is a
        // red "30/100", and it turns green once the total reaches 100.
        const int32_t paid = stores::hero() ? stores::hero()->rechargeVip : 0;
        return inColour(paid >= entry.payValue ? colours::green : colours::red,
                        std::to_string(paid) + "/" + needed);
    }

    void claim() {
        // Looked up again at the click, because the pools may have changed since the row was
        // drawn. A missing entry gets the same hint as one with nothing left to claim.
        const net::RechAwardVo* const entry = pools().getReceById(int32_t(data()));
        if (!entry || entry->canGetCount <= 0) return hint("未达到领取条件或已领取");
        RechAwardNetLogic::getAward(entry->id);
    }

    // The areas as construct left them. show cuts copies, otherwise each call would make them
    // narrower.
    Area line_, row_;
    Ref<MarkupLabel> condition_, points_;
    Ref<UiLabel> period_, claimed_;
    Ref<SkinButton> claim_;
    Ref<NumInfoCircle> count_;
    Ref<PrizeStrip> prizes_;
};

class RechAwardTurnPage final : public ServerPages {
public:
    RechAwardTurnPage(const Area& area, int32_t list, int32_t badge)
        : ServerPages(area, cells<RechAwardCell>(area.width), spacedList()),
          rechType_(list),
          badge_(badge),
          claimable_(stores::MsgInfoItems::getInstance().getMsgNum(badge)) {}

    void construct() override {
        ServerPages::construct();
        setName("rewards");
        // Set before the first request, so the pools know the page size by the time an answer
        // arrives.
        pools().rowCount = int32_t(row());
        OtherRechManage::updatePageData.on(this, &RechAwardTurnPage::updatePageData);
        OtherRechManage::updateGetCount.on(this, [this](int32_t list) {
            if (list == rechType_) reloadSoon();
        });
        // A top-up changes what the rows print, since pointsText reads the hero's rechargeVip.
        for (const auto points : {net::UserAttType::RECHARGE_VIP, net::UserAttType::DAY_VIP})
            net::Attributes::handlers[points].on(this, &RechAwardTurnPage::reloadSoon);
        // The counters may be sent with each page, so the same number asks for nothing.
        NumInfoManager::refresh.on(this, [this](int32_t badge) {
            if (badge != badge_) return;
            const int32_t claimable = stores::MsgInfoItems::getInstance().getMsgNum(badge);
            // The exchange stores the new number and yields the old one: 2 after 2 does nothing, 3
            // after 2 reloads.
            if (std::exchange(claimable_, claimable) != claimable) reloadSoon();
        });
        onNewDay(this, [this] { reload(); });
        requestPage(1);
    }

private:
    void requestPage(int32_t page) override { RechAwardNetLogic::requestRechList(page, rechType_); }

    // The first answer for this list also asks for the page after it, once in the life of the
    // list. Later calls only render. The page's ids must already be in the pools when the signal
    // is raised, because the result of getPageIds is dereferenced at once.
    void updatePageData(int32_t page, int32_t list) {
        if (list != rechType_) return;
        if (!std::exchange(askedAhead_, true)) requestPage(page + 1);
        renderPageData(*pools().getPageIds(page, rechType_), page);
    }

    // Before the next frame, once for all that one claim or top-up changes.
    void reloadSoon() {
        if (!platform::clock().pending(reload_)) reload_ = platform::clock().soon(this, [this] { reload(); });
    }

    // Asks for the shown page and the one after it, so that turning forward does not bring up old
    // rows.
    void reload() {
        prepareDataFront();
        requestPage(shownPage());
        requestPage(shownPage() + 1);
    }

    bool hasPageAfter(int32_t page) const override {
        return (page - 1) * int32_t(row()) < pools().totalCount(rechType_);
    }

    int32_t rechType_, badge_, claimable_;
    bool askedAhead_ = false;
    // While this timer is pending, further calls of reloadSoon add nothing.
    platform::Clock::Timer reload_ = 0;
};

class RechAwardPage final : public UiPage {
public:
    RechAwardPage(const Area& area, std::string title, int32_t list, int32_t badge)
        : UiPage(area), title_(std::move(title)), list_(list), badge_(badge) {}

    void construct() override {
        UiPage::construct();
        Area rest = area().inset(gap);
        addTitleBar(*this, rest.cutTop(ListHeader::usualHeight()), title_,
                    {.skin = "TitleBgRed", .colour = colours::yellow});
        place(add<Background>(DivLine1)).fill(rest.cutTop(2, gap));
        add<RechAwardTurnPage>(rest, list_, badge_);
    }

private:
    // These wait here from the constructor until construct builds the title bar and the list from
    // them.
    std::string title_;
    int32_t list_, badge_;
};

// One name serves as the tab's id and as the stem of its two skins. The lambda copies it, because
// the button may be made after the reference has gone.
Tab pictureTab(Tab tab, const std::string& picture) {
    return std::move(tab).withId(picture).withButton([=] {
        const auto down = skin(picture + "Down");
        return make<UiTabButton>(skin(picture + "Normal"), down, nullptr, down);
    });
}

// The tab's own text stays empty, since its picture stands for it; the title goes to the page.
Tab listTab(std::string title, int32_t list, const std::string& picture, int32_t badge) {
    return pictureTab(tab<RechAwardPage>("", std::move(title), list, badge), picture);
}

} // namespace

void RechPage::construct() {
    using Badges = stores::MsgInfoItems;
    // Position of the timed tab in the list below. It starts hidden and appears only when
    // updateTipsCount reports something for it.
    constexpr uint32_t timedTab = 3;
    constexpr size_t timedShown = 4; // among the badge counts
    UiPage::construct();
    Area rest = area();
    const Area column = rest.cutRight(Layout("rechAward").number("columnWidth"));
    place(add<Background>("SubBg7")).fill(column);
    place(add<Background>("LineVertical")).fill(rest.cutRight(2));
    tabs_ = add<FreeTabView>(
        rest, column.inset(0, 2 * gap),
        std::vector<Tab>{
            listTab("首次充值送大礼", Request::REQUEST_FIRSTRECH, "FirstRech", Badges::INFO_RECHARGE_ONE),
            listTab("日积月累，水滴石穿，让实力在每日奖励中提升", Request::REQUEST_DAYRECH, "DayRech",
                    Badges::INFO_RECHARGE_TWO),
            pictureTab({"", makeIntegralPage}, "Integral"),
            listTab("新一期的活动开始啦，快来领奖吧！", Request::REQUEST_INTIMERECH, "InTimeRech",
                    Badges::INFO_RECHARGE_FOURE)
                .shownIf(false)});
    // The badges stand out above the tabs, clear of the words. They come last, since the strip would count
    // them among the tabs' heights.
    constexpr double badgeY = -gap;
    // The badge ids are taken to be consecutive from INFO_RECHARGE_ONE: tab 0 gets that id and tab
    // 3 gets it plus 3. Moving or inserting a tab therefore shifts its badge, as well as timedTab
    // and the index given to openToIndex.
    for (uint32_t i = 0; i <= timedTab; ++i) {
        const auto badge = make<Badge>(Badge::END, badgeY);
        tabs_->button(i).addChild(badge);
        badge->setNumId(Badges::INFO_RECHARGE_ONE + int32_t(i));
    }
    OtherRechManage::updateTipsCount.on(this, [this](const std::vector<int32_t>& counts) {
        // The size is checked before the fifth count is read, so a shorter list hides the tab.
        tabs_->button(timedTab).setVisible(counts.size() > timedShown && counts[timedShown] > 0);
    });
}

void RechPage::dispose(bool flag) {
    // The pools are shared, so they are emptied only on the first call. A repeated dispose must
    // not wipe what a newer page has loaded since.
    if (!disposed()) pools().removeAll();
    UiPage::dispose(flag);
}

} // namespace modules::hall
