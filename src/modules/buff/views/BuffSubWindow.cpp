/*
 * Shows the hero's buffs as a grid of icons with a scrolling description above it. construct lays
 * out the parts once and follows both signals of BuffLinkManage; refresh then fills the list with
 * buff ids and fits the height to their number. The list holds ids alone, so drawing an icon and
 * describing the selected one each look up the record in the store at that moment. anchorTo must
 * be called after opening, as it sets both the place and the icon area that a tap may hit without
 * closing the window.
 */
#include "modules/buff/views/BuffSubWindow.h"

#include "config/StaticRecords.h"
#include "embedded/Embedded.h"
#include "modules/buff/BuffLinkManage.h"
#include "modules/buff/BuffLogic.h"
#include "platform/Runtime.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "widgets/BuffIcon.h"
#include "widgets/Panels.h"

namespace modules::buff {

namespace {

constexpr int32_t columns = 3;
constexpr double lineGap = 8;

Layout layout() {
    return Layout("buff", "buffSub");
}

config::BuffVo* herosBuff(uint32_t id) {
    return stores::CustomPools::buffRoles().getBuff(stores::heroId(), id);
}

struct BuffItem final : BuffIcon {
    void setData(uint32_t id) override {
        BuffIcon::setData(id);
        // The reference is null if the hero has lost the buff since the ids were collected.
        setBuffVo(Ref<config::BuffVo>(herosBuff(id)));
    }
};

class BuffSubList final : public UiVList {
public:
    BuffSubList(double width, double height) : UiVList(cells<BuffItem>(), width, height) {
        setGrid(columns, lineGap);
    }

private:
    // The columns are spread over the whole width.
    void renderItem(UiItem& item, uint32_t id) override {
        item.setData(id);
        // With a width of 200 and items of 50 the gap is (200 - 150) / 2 = 25, which puts the
        // columns at 0, 75 and 150. Rounding down keeps the last column inside the list.
        const double gap = std::floor((width() - columns * item.width()) / (columns - 1));
        item.setX(item.getIndex() % columns * (item.width() + gap));
    }
};

} // namespace

BuffSubWindow::BuffSubWindow()
    : Live(toInt(layout().number("subWidth")), toInt(layout().number("subHeight")), make<UiPage>(),
           skin("SubBg3"), embedded::skinGrid("SubBg3")) {}

void BuffSubWindow::construct() {
    Live::construct();
    setName("buffWindow");
    const Layout view = layout()["subView"];
    Area rest = area().inset(view.gap());
    Area text = rest.cutTop(std::floor(rest.height * view.number("prect")), view.gap() / 2);
    // Kept because refresh derives the visible height from it each time; shrinking the current
    // height instead would add up.
    listArea_ = rest;

    const auto strip = add<Background>("TitleBg");
    // Made before the strip is placed, since the strip takes its height from the title.
    const auto title = add<UiLabel>("BUFF效果", colours::title, fontSize(20));
    place(strip).fill(text.cutTop(title->height(), view.gap() / 2));
    place(title).centre(strip);
    description_ = addScrollText(*this, text, 16);
    list_ = add<BuffSubList>(listArea_.width, listArea_.height);
    list_->setName("buffList");
    list_->moveTo(listArea_.x, listArea_.y);

    list_->on(events::CHANGE, this, [this](Event&) { describeSelected(); });
    // Listens on the stage, as the window itself would not hear of taps beside it.
    platform::runtime().stage().on(events::CLICK, this, &BuffSubWindow::onStageClick);
    follow(BuffLinkManage::updateBuff, BuffLinkManage::updatePowers);
}

void BuffSubWindow::anchorTo(const Rect& icon) {
    constexpr double rise = 60;
    icon_ = icon;
    // A window 250 wide goes left of an icon at x 300, to x 50. For an icon at x 100 there is no
    // room, so it starts at the icon's right edge.
    const bool fitsLeft = icon.x >= getWidth();
    moveTo(std::round(fitsLeft ? icon.x - getWidth() : icon.right()),
           std::round(std::max(icon.y - rise, 0.0)));
}

// With one line of icons the window is shorter.
void BuffSubWindow::refresh() {
    constexpr double shortHeight = 0.7;
    Ids ids;
    for (const uint32_t id : stores::CustomPools::buffRoles().getBuffIds(stores::heroId()))
        ids->push_back(int32_t(id));
    const double fullHeight = layout().number("subHeight");
    // Up to three ids fit on one line. A full height of 400 then becomes 280, and the list's mask
    // loses the same 120.
    const double height = ids.size() > columns ? fullHeight : std::floor(fullHeight * shortHeight);
    setBgSeize(getWidth(), height);
    list_->setMaskSize(listArea_.width, listArea_.height - (fullHeight - height));
    list_->setData(ids);
}

void BuffSubWindow::describeSelected() {
    const config::BuffVo* const buff =
        list_->selectedData > 0 ? herosBuff(uint32_t(list_->selectedData)) : nullptr;
    // No selection, a buff that has ended and a buff without a row all lead to null here, and so
    // to an empty description.
    const config::BuffConfigVo* const row = buff ? buff->getInfo() : nullptr;
    description_->setText(row ? BuffLogic::describe(*buff, row->desSelf) : "");
}

// The icon's own tap toggles the window.
void BuffSubWindow::onStageClick(platform::PointerEvent& event) {
    const Point own = event.in(*this);
    // icon_ is in stage coordinates, so the window's position is added to the point: (-10, 5) in a
    // window at (200, 60) is (190, 65) on the stage.
    if (!area().contains(own) && !icon_.contains(own + Point{x(), y()})) close();
}

} // namespace modules::buff
