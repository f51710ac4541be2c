#include "modules/vip/views/VipWindow.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/vip/VipLogic.h"
#include "widgets/FittedImage.h"
#include "widgets/Formats.h"
#include "widgets/Panels.h"
#include "widgets/Sections.h"

namespace modules::vip {

using config::VipConfig;

namespace {

constexpr double gap = 10;

// The description, then a column for each level.
Columns privilegeColumns(double width) {
    static constexpr Column columns[] = {{"        VIP特权        ", 3},
                                         {"VIP1", 1},
                                         {"VIP2", 1},
                                         {"VIP3", 1},
                                         {"VIP4", 1},
                                         {"VIP5", 1},
                                         {"VIP6", 1},
                                         {"VIP7", 1},
                                         {"VIP8", 1},
                                         {"VIP9", 1},
                                         {"VIP10", 1.25}};
    return {columns, width};
}

// Its id is the position among the privileges, from 1. The table never changes, so a row is built once.
class VipContentItem final : public ListCell {
public:
    explicit VipContentItem(double width) : ListCell(width, ListHeader::usualHeight()) {}

private:
    void show(uint32_t id) override {
        constexpr double margin = 3;
        if (std::exchange(built_, true)) return;
        const config::VipDesVo& privilege = *VipLogic::vipConfigData().at(id - 1);
        const Columns columns = privilegeColumns(getWidth());
        place(add<Background>(DivLine1)).fillX(area()).top(area());
        const Area name = columns.cell(0, getHeight()).inset(margin, 0);
        place(add<UiLabel>(privilege.des, colours::title, fontSize(16))).centre(name).within(name);
        for (int32_t level = 1; level <= VipConfig::MAX_LEVEL; ++level) {
            const Area cell = columns.cell(size_t(level), getHeight());
            place(add<Background>("VipRule")).fill({cell.x, 0, 1, cell.height});
            place(addValue(privilege, level)).centre(cell);
        }
    }

    Ref<DisplayObject> addValue(const config::VipDesVo& privilege, int32_t level) {
        enum : int32_t { number = 0, tick = 2 }; // any other type is a percentage
        auto* const row = VipConfig::getVipStaticVo(level);
        const int32_t value = row ? row->field(privilege.name).integer() : 0;
        if (privilege.type == tick) return add<Picture>(skin(value > 0 ? "Valid" : "Invalid"));
        return add<UiLabel>(std::to_string(value) + (privilege.type == number ? "" : "%"), colours::white,
                            fontSize(16));
    }

    bool built_ = false;
};

} // namespace

void VipWindow::construct() {
    constexpr double titleGrowth = 4;
    NormalWindow::construct();
    setTitleSize(Layout("windowTitle").number("fontSize") + titleGrowth);
    Area rest = area();
    addHeader(rest.cutTop(Layout("vip").number("headerHeight"), gap));

    const auto levelGifts = add<YellowIconButton>(skin("VipGiftIcon"), "      VIP礼包 ", fontSize());
    const auto dayGifts = add<YellowIconButton>(skin("BagIcon"), "      每日福利 ", fontSize());
    placeRow({levelGifts, dayGifts}, 4 * gap).centre(rest.cutBottom(dayGifts->height(), gap));
    addPrivileges(rest);

    levelGifts->onClick(this, [this] { openGifts(GiftKind::level); });
    dayGifts->onClick(this, [this] { openGifts(GiftKind::day); });
    updateVip();
}

void VipWindow::addHeader(Area header) {
    place(add<Background>("SubBg14")).fill(header);
    header = header.inset(2 * gap, gap);
    add<FittedImage>(header.cutLeft(2 * header.height, 2 * gap), "uiIcon/VipIcon");
    const auto topUp = add<RechargeBtn>();
    topUp->setName("vipTopUp");
    place(topUp).centre(header.cutRight(topUp->width(), 3 * gap));
    topUp->onClick(this, [] { net::raise(UiEvent::SHOW_RECHARGE); });

    const double line = header.height / 3;
    level_ = add<MarkupLabel>();
    hint_ = add<MarkupLabel>();
    points_ = add<YellowProgressBar>(header.width, line - gap);
    points_->setTitleFormat(fontSize(14), colours::white, TextAlign::center);
    place(level_).left(header).centreY(header.cutTop(line));
    const Area barLine = header.cutTop(line);
    points_->moveTo(barLine.x, std::round(barLine.y + gap / 2));
    place(hint_).left(header).centreY(header);
}

void VipWindow::addPrivileges(Area table) {
    place(add<Background>("SubBg8")).fill(table);
    table = table.inset(3);
    add<ListHeader>(table.cutTop(ListHeader::usualHeight()), privilegeColumns(table.width));
    const auto list = add<ScrollList>(table, cells<VipContentItem>(table.width));
    list->setName("privileges");
    list->isSelectFirst = list->itemSelected = false;
    list->setData(positions(VipLogic::vipConfigData().size(), 1));
}

void VipWindow::updateVip() {
    const int32_t level = VipLogic::vip(), target = VipLogic::getLevelMaxExp(level);
    const int32_t points = stores::hero() ? stores::hero()->vip : 0;
    level_->setHtmlText("您当前的级别:" +
                        inColour(colours::yellow, " VIP" + std::to_string(level) + "  会员"));
    showShare(*points_, points, target);
    hint_->setHtmlText(level >= VipConfig::MAX_LEVEL
                           ? "VIP已经满级了"
                           : "再充值" + inColour(colours::green, VipLogic::getNextLevelSub(level)) +
                                 "元宝，你将成为VIP" + std::to_string(level + 1));
}

void VipWindow::openGifts(GiftKind kind) {
    drop(gifts_);
    gifts_ = add<VipGift>(kind);
}

void VipWindow::updateGifts(GiftKind kind) {
    if (gifts_ && !gifts_->closing() && gifts_->kind() == kind) gifts_->updateGetState();
}

} // namespace modules::vip
