/*
 * Shows the bosses as a paged grid of cards and puts a detail page in the grid's place on request.
 * A tapped card does not call the page: it raises SHOW_BOSS_DETAIL with its id, and
 * showBossDetail() is the way back in. Times are asked for a page ahead of the player; the answers
 * land in the shared boss store, and getBossTime() makes the cards read them from there.
 */
#include "modules/activity/views/BossPage.h"

#include "config/StaticLookups.h"
#include "config/events/ActivityEventList.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/BossNetLogic.h"
#include "modules/activity/views/BossDetailPage.h"
#include "stores/ActivityData.h"
#include "stores/CustomPools.h"
#include "widgets/FittedImage.h"

#include <set>

namespace modules::activity {

using stores::CustomPools;

namespace {

// A card whose data() is the boss's id. The time line is cut off at the bottom first, and the
// picture gets what is left.
class BossItem final : public ListCell {
public:
    BossItem(double width, double height) : ListCell(width, height, "SubBg7", "SubBg8") {}

    void construct() override {
        ListCell::construct();
        constexpr double margin = 6;
        Area rest = area().inset(margin);
        time_ = add<MarkupLabel>("", Layout("activity", "worldBoss").colour("timeColor"));
        time_->setTouchable(false);
        place(time_).centre(rest.cutBottom(time_->height(), margin));
        picture_ = add<FittedImage>(rest, FittedImage::keepShape);
        setTouchChildren(false);
    }

    void showTime() { time_->setHtmlText(ActivityLogic::getTimeStr(int32_t(data()))); }
    void clicked() override { net::raise(config::ActivityEventList::SHOW_BOSS_DETAIL, int32_t(data())); }

private:
    void show(uint32_t id) override {
        picture_->show("boss/" + std::to_string(id));
        // Clearing the label matters when the card is given another boss, since the former one's
        // time would otherwise stay.
        CustomPools::worldBossData().getTimeById(int32_t(id)) > 0 ? showTime() : time_->setHtmlText("");
    }

    Ref<FittedImage> picture_;
    Ref<MarkupLabel> time_;
};

} // namespace

// Asks for the times of the page beyond the one to which it turns.
class WordBossTurnPage final : public PagedGrid {
public:
    using PagedGrid::PagedGrid;

    void construct() override {
        PagedGrid::construct();
        setPageIconSkin(skin("PageFirst"), skin("PageLast"));
        setData(config::WorldBossConfig::getBossIds());
        // The first page and its neighbour are asked for at once; later requests come from the two
        // prepare methods as the player turns pages.
        askFor(0);
        askFor(1);
    }

    // Notes which page the latest answer covers, then refreshes the cards in all slots.
    void updateTime() {
        answeredPages_.insert(CustomPools::worldBossData().curPage);
        // During a slide the slots still hold the pages around the former one.
        for (const auto& page : items_) showTimes(*page);
    }

private:
    void askFor(int32_t page) const { BossNetLogic::getBossTime(page, int32_t(row() * col())); }
    void prepareDataFront() override { askFor(currentPage() - 1); }
    void prepareDataBehind() override { askFor(currentPage() + 1); }

    void displayContent(int slot) override {
        // The base fills the slot first, because a card's show() blanks a time that is not
        // positive and showTimes() may have to put it back.
        PagedGrid::displayContent(slot);
        showTimes(*items_[size_t(slot)]);
    }

    // A boss of an answered page counts as ready even without a time.
    void showTimes(const Page& page) const {
        for (const auto& child : page.children()) {
            auto& card = static_cast<BossItem&>(*child);
            // The page follows from the boss's place in the whole list, not from the slot: with
            // six cards to a page, index 7 gives 7 / 6 = page 1.
            const auto position = std::ranges::find(data_, int32_t(card.data())) - data_.begin();
            if (answeredPages_.contains(int32_t(position / (row() * col())))) card.showTime();
        }
    }

    std::set<int32_t> answeredPages_;
};

BossPage::BossPage(const Area& area) : UiPage(area) {}
// Defined here because the header only declares the types that grid_ and detail_ refer to.
BossPage::~BossPage() = default;

void BossPage::construct() {
    UiPage::construct();
    const Layout layout("activity", "worldBoss");
    const double gap = layout.number("cardGap");
    Area room = area().inset(layout.gap());
    room.cutBottom(layout.number("dotsHeight"));
    // One gap is added to the room so that each column counts as a card plus a gap. With a room of
    // 620, a gap of 20 and three columns, (620 + 20) / 3 - 20 gives 193 after rounding down.
    const double width = std::floor((room.width + gap) / layout.number("columns") - gap);
    const double height = std::floor((room.height + gap) / layout.number("rows") - gap);
    grid_ = add<WordBossTurnPage>(room, cells<BossItem>(width, height),
                                  GridOptions{.minGap = gap, .showEmptyCells = false});
    grid_->setName("bossGrid");
}

void BossPage::showBossDetail(int32_t bossId) {
    // Removes a detail page that is still open, so that two never lie on each other. It also shows
    // the grid again, so the grid must be hidden after this call.
    disposeBossDetail();
    grid_->setVisible(false);
    detail_ = add<BossDetailPage>(area(), bossId);
    detail_->on(events::CLOSE, this, &BossPage::disposeBossDetail);
}

void BossPage::getBossTime() {
    grid_->updateTime();
}

void BossPage::getBossDetail() {
    // An answer may come after the player has gone back to the grid; then there is nothing to
    // refresh.
    if (detail_) detail_->getBossDetail();
}

void BossPage::disposeBossDetail() {
    drop(detail_);
    grid_->setVisible(true);
}

} // namespace modules::activity
