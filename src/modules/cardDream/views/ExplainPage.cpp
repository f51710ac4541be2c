/*
 * Pairs a carousel of bosses and their descriptions on the left with a list of the cards that
 * counter the shown boss on the right. construct() builds both columns and asks for the boss list,
 * and refresh() passes the ids from the store to the carousel. Turning a page, or a refresh that
 * finds bosses, leads to showCurrentBoss(), which replaces counters_ and then the numbers of the
 * list. The rows on the right use those numbers to read counters_, so the two must change
 * together.
 */
#include "modules/cardDream/views/ExplainPage.h"

#include "config/FeatureLookups.h"
#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "modules/cardDream/PokerNetAction.h"
#include "modules/petCard/CardIcon.h"
#include "stores/DreamLinkManage.h"
#include "stores/PokerDreamRoles.h"
#include "widgets/Panels.h"
#include "widgets/TreeStructManager.h"

namespace modules::cardDream {

using DreamLogic::Counter;
using petCard::CardIcon;

namespace {

class ExPlainTurnItem final : public ListCell {
public:
    explicit ExPlainTurnItem(double scale)
        : ListCell(CardIcon::CARD_WIDTH * scale, CardIcon::CARD_HEIGHT * scale), scale_(scale) {}
    void construct() override {
        ListCell::construct();
        face_ = add<CardIcon>(scale_);
    }

private:
    // The id of a cell is the boss type itself, so the card needs no lookup.
    void show(uint32_t bossType) override { face_->setType(int32_t(bossType)); }

    double scale_;
    Ref<CardIcon> face_;
};

class PressItem final : public ListCell {
public:
    // Keeps the page's vector by reference. showCurrentBoss() replaces its contents while the
    // vector stays in place, so existing rows read the new counters.
    PressItem(double width, double scale, const std::vector<Counter>* counters)
        : ListCell(width, CardIcon::CARD_HEIGHT * scale, "SubBg7"), scale_(scale), counters_(*counters) {}

    void construct() override {
        ListCell::construct();
        face_ = add<CardIcon>(scale_);
        const auto caption = add<UiLabel>("造成伤害系数", colours::yellow, fontSize());
        multiple_ = add<UiLabel>("倍", colours::green, fontSize(24));
        const auto lottery = add<BlueButton2>(" 去祈灵 ", fontSize());
        Area rest = area();
        rest.cutLeft(face_->width());
        // Three widgets leave four equal gaps, so 40 of free height puts 10 above, between and
        // below them.
        const double gap = (rest.height - caption->height() - multiple_->height() - lottery->height()) / 4;
        place(caption).top(rest, gap).centreX(rest);
        place(multiple_).below(caption, gap).centreX(rest);
        place(lottery).below(multiple_, gap).centreX(rest);
        lottery->onClick(this, [] {
            TreeStructManager::gotoElement("LotteryPage");
            net::raise(config::ChallengeEventLists::CLOSE_CHALLENGE_WINDOW);
        });
    }

private:
    void show(uint32_t number) override {
        // Numbers count from 1, so number 1 reads counters_[0]. A number beyond the present
        // counters, perhaps from a longer list before, leaves the row unchanged instead of reading
        // past the end.
        if (number == 0 || number > counters_.size()) return;
        face_->setType(counters_[number - 1].cardType);
        multiple_->setText(std::to_string(counters_[number - 1].multiple) + "倍");
    }

    double scale_;
    const std::vector<Counter>& counters_; // of the page, which outlives its rows
    Ref<CardIcon> face_;
    Ref<UiLabel> multiple_;
};

} // namespace

void ExplainPage::construct() {
    LivePage::construct();
    const Layout layout("cardDream", "explainPage");
    Area rest = area();
    // Each cut shrinks rest, so the order sets the layout: bosses, then the dividing line, then
    // the counters in what remains.
    addBosses(rest.cutLeft(std::floor(rest.width * layout.number("scale")), layout.gap()), layout);
    place(add<Background>("LineVertical")).fill(rest.cutLeft(2, layout.gap()));
    addCounters(rest, layout);
    // The page follows the signal before it sends the request, so the answer finds it listening.
    follow(stores::DreamLinkManage::updateDreamExplain);
    PokerNetAction::getExplainList();
}

void ExplainPage::addHeading(const Area& band, const std::string& text, const Layout& layout) {
    addTitleBar(*this, band, text, {.size = layout.fontSize("titleSize")});
}

void ExplainPage::addBosses(Area column, const Layout& layout) {
    const double gap = layout.gap();
    addHeading(column.cutTop(layout.number("band"), gap), "试炼尊者", layout);
    const Area panel = column.cutBottom(std::floor(column.height * layout.number("textShare")), gap);
    place(add<Background>("SubBg7")).fill(panel);
    const Area text = panel.inset(gap);
    description_ = addScrollText(*this, text, uint32_t(layout.number("infoSize")));

    // The heading and the text panel have been cut off by now, and the card takes the height
    // between them. It shrinks to fit but is not enlarged: half its height gives 0.5, twice its
    // height still gives 1.
    const double scale = std::min(1.0, column.height / CardIcon::CARD_HEIGHT);
    const Area card = column.centred(CardIcon::CARD_WIDTH * scale, CardIcon::CARD_HEIGHT * scale);
    carousel_ = add<PagedGrid>(card, cells<ExPlainTurnItem>(scale),
                               GridOptions{.maxRows = 1, .maxColumns = 1, .showEmptyCells = false});
    carousel_->setName("bossCarousel");
    const auto previous = add<ArrowButton>(), next = add<ArrowButton>();
    previous->setName("previousBoss");
    next->setName("nextBoss");
    place(previous).leftOf(card, 3 * gap).centreY(card);
    // A scale of -1 mirrors the arrow about its x, so it extends to the left from there. Its
    // position therefore includes a full arrow width, which keeps the gap to the card equal on
    // both sides.
    next->setScaleX(-1);
    next->moveTo(card.right() + 3 * gap + previous->width(), previous->y());

    previous->onClick(this, [this] { carousel_->prevPage(); });
    next->onClick(this, [this] { carousel_->nextPage(); });
    carousel_->on(UiTurnPages::PAGE_UP, this, &ExplainPage::showCurrentBoss);
    carousel_->on(UiTurnPages::PAGE_DOWN, this, &ExplainPage::showCurrentBoss);
}

void ExplainPage::addCounters(Area column, const Layout& layout) {
    constexpr double sliderRoom = 15;
    constexpr uint32_t rowGap = 10;
    addHeading(column.cutTop(layout.number("band"), layout.gap()), "尊者克星", layout);
    const auto rows =
        cells<PressItem>(column.width - sliderRoom, layout["press"].number("cardScale"), &counters_);
    counterList_ = add<ScrollList>(column, rows, rowGap);
    counterList_->setName("counterList");
    counterList_->isSelectFirst = counterList_->itemSelected = false;
}

void ExplainPage::refresh() {
    const Ids& bosses = stores::CustomPools::pokerDreamRoles().explainIds;
    carousel_->setData(bosses);
    // Without bosses there is no current one to look up, so the text and rows of the last one are
    // cleared here.
    if (bosses.size() > 0) return showCurrentBoss();
    description_->setText(" ");
    counterList_->setData({});
}

void ExplainPage::showCurrentBoss() {
    const int32_t bossType = carousel_->getDataByIndex(carousel_->currentPage());
    const auto* const boss = config::PokerConfig::getPokerTypeVo(uint32_t(bossType));
    if (!boss) return;
    description_->setText(boss->getActiveDesc());
    // The counters come first, because rows drawn by setData() read them. Three counters give the
    // ids 1, 2 and 3.
    counters_ = DreamLogic::countersOf(bossType);
    Ids numbers;
    for (size_t i = 1; i <= counters_.size(); ++i) numbers->push_back(int32_t(i));
    counterList_->setData(numbers);
}

} // namespace modules::cardDream
