/*
 * Fills the shared pop-up frame with an icon and a text for an item, a skill or a pet card.
 * construct() builds the widgets, and addItem() then puts the data into them, so it must come
 * second. The pet window has fixed text and needs no data. On closing, the equipment window runs
 * its callback, the skill window sends its icon flying, and the pet window moves the guide on.
 */
#include "modules/openSystem/views/GiftWindows.h"

#include "config/LiteHandler.h"
#include "config/SkillRecords.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/guide/GuideData.h"
#include "stores/CustomPools.h"
#include "stores/ItemHelpers.h"
#include "stores/SkillCustomPools.h"
#include "widgets/ItemLooks.h"

namespace modules::openSystem {

namespace {

constexpr uint32_t textSize = 20, titleSize = 24;
constexpr double frameWidthShare = 0.5, frameHeightShare = 0.4;
constexpr double textGapShare = 0.2; // of the icon's width

// The item's first attribute, such as "攻击 +12".
std::string bonusLine(int32_t itemType) {
    using stores::EquipUtil;
    const auto* const item = config::ItemConfig::getItemStaticData(itemType);
    // An unknown item, or an attribute without a name, gives an empty bonus line.
    if (!item) return "";
    const auto [type, amount] = EquipUtil::getEquipTypeValue(uint32_t(item->itemBase1));
    const std::string name(EquipUtil::getEquipAttString(int32_t(type)));
    if (name.empty()) return "";
    return name +
           inColour(colours::green, " +" + EquipUtil::getEquipValueString(int32_t(type), int32_t(amount)));
}

} // namespace

class GiftIcon final : public BaseIcon {
public:
    void construct() override {
        BaseIcon::construct();
        setSize(itemIconSize(), itemIconSize());
    }

    void show(const std::string& url) {
        // Clearing first means that an empty address leaves the cell blank instead of keeping the
        // previous picture.
        clear();
        if (!url.empty()) setIcon(url);
    }
};

GetEquipWindow::GetEquipWindow() : GainWindow("GetEquipBg") {}
GetEquipWindow::~GetEquipWindow() = default;

void GetEquipWindow::construct() {
    GainWindow::construct();
    constexpr double margin = 20;
    name_ = add<MarkupLabel>(" ", colours::white, fontSize(titleSize));
    icon_ = add<GiftIcon>();
    const auto text =
        add<UiLabel>("你获得了一件更好的装备\n佩戴装备，属性增强", colours::white, fontSize(textSize));
    bonus_ = add<MarkupLabel>(" ", colours::white, fontSize(titleSize));

    const Area share = stageShare(frameWidthShare, frameHeightShare);
    const Area frame = setFrameSize(share.width, share.height);
    place(name_).top(frame, margin).centreX(frame);
    // The gap follows the icon's width: an icon 80 wide stands 16 from the text.
    placeRow({icon_, text}, textGapShare * icon_->width()).centre(frame);
    place(bonus_).bottom(frame, margin).centreX(frame);
    addCloseButton();
}

void GetEquipWindow::addItem(int32_t itemType) {
    name_->setHtmlText(inItemColour(itemType, itemName(itemType)));
    icon_->show(itemIconUrl(itemType));
    bonus_->setHtmlText(bonusLine(itemType));
}

void GetEquipWindow::onClosing() {
    // The callback is optional, and calling an empty std::function would throw.
    if (closed) closed();
}

GetSkillWindow::GetSkillWindow() : GainWindow("GetSkillBg") {}
GetSkillWindow::~GetSkillWindow() = default;

void GetSkillWindow::construct() {
    GainWindow::construct();
    icon_ = add<GiftIcon>();
    text_ = add<MarkupLabel>("", colours::white, fontSize(textSize));
}

void GetSkillWindow::addItem(int32_t skillId) {
    constexpr double margin = 10;
    // Kept until onClosing(), which sends it as the target of the flight.
    skillId_ = skillId;
    // An unknown skill is tolerated: the icon stays blank and the name in the text is empty.
    const config::SkillVo* const skill = stores::CustomPools::skills().getSkill(skillId);
    icon_->show(skill ? imageUrl("icon/" + std::to_string(config::LiteHandler::iconInstead(skillId))) : "");
    text_->setHtmlText("恭喜你掌握了新武学:" + inColour(colours::green, skill ? skill->getSkillName() : "") +
                       "\n　点击将其放在快捷栏上　");
    // The text and icon are set before this, because the frame takes its size from the finished
    // row. A row 300 wide with an icon 80 wide and 80 high gives a frame of 300 + 80 + 20 = 400 by
    // 160.
    const Area group = placeRow({icon_, text_}, textGapShare * icon_->width()).centre(stageArea());
    setFrameSize(group.width + icon_->width() + 2 * margin, 2 * icon_->height());
}

void GetSkillWindow::onClosing() {
    fly(UiEvent::ADD_SKILL_TO_MAIN, icon_->getIcon(), skillId_);
}

void GetPetWindow::construct() {
    GainWindow::construct();
    const Area share = stageShare(frameWidthShare, frameHeightShare);
    const auto text =
        add<UiLabel>("恭喜您获得一张梦灵主位卡\n触摸让卡牌上阵吧", colours::white, fontSize(textSize));
    place(text).centre(setFrameSize(share.width, share.height));
    addCloseButton();
}

void GetPetWindow::onClosing() {
    guide::GuideData::advancePetLine();
}

} // namespace modules::openSystem
