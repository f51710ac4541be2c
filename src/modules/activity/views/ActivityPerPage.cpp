/*
 * Shows one day of the week as a list and the six other days as cards. Tapping a card signals its
 * weekday to showDay(), which refills all cards, sets the title and builds a new list for that
 * day. Selecting a row passes its activity to the detail panel, which until then keeps what it
 * showed before. The list holds only activity ids; cells and handlers look the rows up in the
 * static table when they need them.
 */
#include "modules/activity/views/ActivityPerPage.h"

#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/views/ActivityDetailItem.h"
#include "stores/CustomPools.h"
#include "widgets/Panels.h"

namespace modules::activity {

namespace {

// Monday comes first; the cards are filled in this order.
constexpr int32_t weekdays[] = {1, 2, 3, 4, 5, 6, 0};

const config::ActivityVo* activityOf(int32_t id) {
    return stores::CustomPools::staticData().activityCfg.find(id);
}

// A row of the day's list. Its day is fixed on creation, which suffices because showDay() builds
// new cells for each day.
class ActivityLeftItem final : public ListCell {
public:
    ActivityLeftItem(double width, double height, ShownDay day)
        : ListCell(width, height, "SubBg9", "SubBg28"), day_(day) {}

    void construct() override {
        ListCell::construct();
        constexpr double margin = 5, barRoom = 4; // keeps the name clear of the scroll bar
        // The placeholder is as long as a real time span, and its measured width sets the width of
        // the time column below.
        time_ = add<UiLabel>("00:00 - 00:00", colours::white, fontSize(14));
        name_ = add<UiLabel>("", colours::white, fontSize());
        Area rest = area().inset(margin, 0);
        rest.cutRight(barRoom);
        place(time_).left(rest.cutLeft(time_->width(), margin)).centreY(rest);
        place(name_).right(rest).centreY(rest).within(rest);
    }

private:
    void show(uint32_t id) override {
        const auto* const activity = activityOf(int32_t(id));
        // An id that the table does not have leaves the cell's labels as they were.
        if (!activity) return;
        time_->setText(DailyLogic::timeSpan(*activity));
        name_->setText(activity->name);
        for (const auto& label : {time_, name_}) label->setTextColor(DailyLogic::rowColour(*activity, day_));
    }

    ShownDay day_;
    Ref<UiLabel> time_, name_;
};

} // namespace

// A weekday's card, which names up to two special activities of that day.
class ActivitySpecialItem final : public UiPage {
public:
    using UiPage::UiPage;

    platform::Signal<int32_t> chosen; // the weekday

    void construct() override {
        UiPage::construct();
        const auto button = add<SkinButton>(SkinButton::Skins{"SubBg27", "SubBg28"});
        place(button).fill(area());
        // The weekday is read when the tap comes, so the card reports the day it shows at that
        // moment, not the one it was first filled with.
        button->onClick(this, [this] { chosen(int32_t(weekday_)); });

        // Taps go through the contents to the button.
        const auto face = button->add<UiPage>(area());
        face->setTouchable(false);
        face->setTouchChildren(false);
        Area rest = area().inset(margin);
        day_ = face->add<UiLabel>("", colours::title, fontSize());
        place(day_).centre(rest.cutTop(day_->height(), margin));
        place(face->add<Background>(LineHorizontal)).fillX(rest).top(rest.cutTop(2, margin));
        // The two entries and the margin between them share the height left under the line.
        const double rowHeight = std::floor((rest.height - margin) / 2);
        for (Entry& entry : entries_) {
            Area row = rest.cutTop(rowHeight, margin);
            // The icon is as wide as the row is high, but takes no more than a third of the row,
            // which leaves the name its room.
            entry.icon = face->add<FittedImage>(row.cutLeft(std::min(rowHeight, row.width / 3), margin),
                                                FittedImage::keepShape);
            entry.name = face->add<UiLabel>("", colours::white, fontSize(16));
            place(entry.name).centre(row).within(row);
        }
    }

    void showData(int32_t weekday) {
        weekday_ = weekday;
        day_->setText(DailyLogic::whereIs(weekday) == ShownDay::today
                          ? "今日"
                          : "星期" + std::string(config::UtcUtil::getDay(weekday)));
        const auto specials = DailyLogic::specialsOn(DailyLogic::dayOfThisWeek(weekday));
        // Cards are reused for other days, so an entry without an activity has its name emptied
        // and its icon hidden. Special activities after the second are not shown.
        for (size_t i = 0; i < entries_.size(); ++i) {
            const bool used = i < specials.size();
            entries_[i].name->setText(used ? specials[i]->name : "");
            entries_[i].icon->setVisible(used);
            if (used) entries_[i].icon->show("uiIcon/" + std::to_string(specials[i]->icon));
        }
    }

private:
    static constexpr double margin = 5;
    struct Entry {
        Ref<FittedImage> icon;
        Ref<UiLabel> name;
    };

    int32_t weekday_ = 0;
    Ref<UiLabel> day_;
    std::array<Entry, 2> entries_;
};

// The constructor and destructor are defined here, after ActivitySpecialItem, because the header
// only declares that class and cards_ holds references to it.
ActivityPerPage::ActivityPerPage(const Area& area) : UiPage(area) {}
ActivityPerPage::~ActivityPerPage() = default;

void ActivityPerPage::construct() {
    UiPage::construct();
    const Layout layout("activity", "daily");
    const double gap = layout.gap();
    Area rest = area();
    const Area left = rest.cutLeft(std::floor(rest.width * layout.number("listScale")), gap);
    place(add<Background>("SubBg7")).fill(left);
    listArea_ = left.inset(gap);
    title_ = addTitleBar(*this, listArea_.cutTop(ListHeader::usualHeight(), gap), "");

    detail_ =
        add<ActivityDetailItem>(rest.cutTop(std::floor(rest.height * layout.number("detailScale")), gap));
    detail_->setName("activityDetail");
    addCards(rest, gap);
    // Comes last, because it writes to the title and the cards and places the list in listArea_.
    showDay(config::serverDate().weekday);
}

void ActivityPerPage::addCards(const Area& area, double gap) {
    constexpr uint32_t columns = 3, rows = 2;
    // Three cards and two gaps fill the width: 320 with a gap of 10 gives 330 / 3 - 10 = 100 for
    // each card. What rounding down leaves over is shared out by the centring below.
    const Area size(0, 0, std::floor((area.width + gap) / columns - gap),
                    std::floor((area.height + gap) / rows - gap));
    while (cards_.size() < columns * rows) {
        cards_.push_back(add<ActivitySpecialItem>(size));
        cards_.back()->chosen.on(this, &ActivityPerPage::showDay);
    }
    placeGrid(cards_, columns, gap, gap).centre(area);
}

void ActivityPerPage::showDay(int32_t weekday) {
    // Seven weekdays less the shown one fill exactly six cards, so the weekday must be from 0 to
    // 6; any other value would run past the last card. With Wednesday shown the cards are 1, 2, 4,
    // 5, 6, 0, and after a tap on Friday they are 1, 2, 3, 4, 6, 0.
    auto card = cards_.begin();
    for (const int32_t other : weekdays)
        if (other != weekday) (*card++)->showData(other);

    const int64_t day = DailyLogic::dayOfThisWeek(weekday);
    const platform::LocalDate date = platform::localDate(day);
    title_->setText(std::to_string(date.month + 1) + "月" + std::to_string(date.day) + "日(周" +
                    std::string(config::UtcUtil::getDay(weekday)) + ")活动");

    // A new list starts at its top, with no row selected.
    const Layout layout("activity", "daily");
    const ShownDay where = DailyLogic::whereIs(weekday);
    drop(list_);
    list_ = add<ScrollList>(listArea_,
                            cells<ActivityLeftItem>(listArea_.width, layout.number("rowHeight"), where),
                            uint32_t(layout.gap()));
    list_->setName("activityList");
    list_->isSelectFirst = false;
    list_->selectMouseEnabled = true;
    list_->setData(ActivityLogic::activityRank(day));
    // The handler keeps its own copy of where the day lies, which stays right because this list
    // never shows another day.
    list_->on(events::CHANGE, this, [this, where](Event&) {
        if (const auto* const activity = activityOf(list_->selectedData))
            detail_->showData(*activity, "活动内容：", where);
    });
}

} // namespace modules::activity
