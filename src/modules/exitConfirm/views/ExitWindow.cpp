/*
 * Asks whether the player really wants to quit and lists what he can still do today. construct()
 * builds an empty list and requests the counts; updateTips() fills in the rows once the answer is
 * in ActivityNumCommon. Each row takes its texts from exitTipsCfg and its count from that same
 * store, which the window empties when it is disposed of.
 */
#include "modules/exitConfirm/views/ExitWindow.h"

#include "config/Common.h"
#include "config/StaticRecords.h"
#include "modules/activity/ActivityNumCommon.h"
#include "modules/exitConfirm/ExitTipsLogic.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"

namespace modules::exitConfirm {

using activity::ActivityNumCommon;
using stores::CustomPools;

namespace {

// The shares add up to 1. The last column has no text, as it holds the button.
constexpr Column columns[] = {{"", 0.17}, {"", 0.47}, {"", 0.2}, {"", 0.16}};

class ExitItem final : public ColumnRow {
public:
    ExitItem(double width, double height) : ColumnRow({columns, width}, height, "SubBg9", {}) {}

    void construct() override {
        ColumnRow::construct();
        const auto go = add<YellowButton>(" 前 往 ", fontSize(16));
        place(go).centre(cell(3));
        // The id is read at the click, so the button follows whatever reminder the row shows by
        // then.
        go->onClick(this, [this] { ExitTipsLogic::gotoPage(int32_t(data())); });
    }

private:
    void show(uint32_t id) override {
        const auto* const row = CustomPools::staticData().exitTipsCfg.find(int32_t(id));
        if (!row) return;
        label(0).setHtmlText(row->name);
        label(1).setHtmlText(
            ExitTipsLogic::withCount(row->des, ActivityNumCommon::getInstance().nums[row->id]));
        label(2).setHtmlText(row->giveitem);
    }
};

} // namespace

ExitWindow::ExitWindow() : PopUp("确定要离开游戏吗？", Layout("exitConfirm").stageShare()) {}

void ExitWindow::construct() {
    PopUp::construct();
    // Leaves the two buttons below as the window's own ways to answer.
    closeButton_->setVisible(false);
    dimStage();
    const Layout layout("exitConfirm");
    const double gap = layout.gap();
    const auto heading = add<UiLabel>("今天还有以下精彩内容可参与", colours::yellow, fontSize());
    const auto stay = add<YellowButton>("取消退出", fontSize());
    const auto quit = add<RedButton>("确认退出", fontSize());

    // Heading and buttons are cut off first, so that the list gets all the height that remains.
    Area rest = area().inset(gap);
    place(heading).centre(rest.cutTop(heading->height(), gap));
    placeRow({stay, quit}, rest.width / 4).centre(rest.cutBottom(stay->height(), gap));
    list_ = add<ScrollList>(rest, cells<ExitItem>(rest.width, layout.number("rowHeight")), uint32_t(gap / 2));
    list_->setName("exitList");
    list_->isSelectFirst = list_->itemSelected = false;

    stay->onClick(this, [this] { close(); });
    quit->onClick(this, [] { config::Common::nativeAppExtentions->exit(); });
    // The answer ends in updateTips(), which needs list_, so the request comes after the list is
    // built.
    net::smallAction(net::PlayerSmallActionType::MSG_REQUEST_EXIT_TIPS);
}

// The counts are cleared on the first call alone. A repeated one must not wipe those that may have
// been gathered for a new window in the meantime.
void ExitWindow::dispose(bool flag) {
    if (!disposed()) ActivityNumCommon::getInstance().nums.clear();
    PopUp::dispose(flag);
}

void ExitWindow::updateTips() {
    std::vector<int32_t> ids;
    // A reminder without a record in exitTipsCfg has no text to show and gets no row.
    for (const auto& [id, count] : ActivityNumCommon::getInstance().nums)
        if (CustomPools::staticData().exitTipsCfg.find(id)) ids.push_back(id);
    list_->setData(ids);
}

} // namespace modules::exitConfirm
