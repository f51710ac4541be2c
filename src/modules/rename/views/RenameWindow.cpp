#include "modules/rename/RenameWindow.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/TextHelpers.h"
#include "config/UiConfig.h"
#include "config/UnityJobType.h"
#include "config/events/UiEvent.h"
#include "embedded/Embedded.h"
#include "modules/login/LoginLogic.h"
#include "net/MessageTable.h"
#include "net/SendActionManager.h"
#include "net/messages/LoginMessages.h"
#include "platform/display/Stage.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/BagCustomItems.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "ui/Alert.h"
#include "widgets/Background.h"
#include "widgets/HintView.h"

namespace modules::rename {

using namespace platform;
using config::Config;
using config::GameConfig;
using config::UiConfig;
using net::RenameInfoReceVo;
using stores::CustomPools;
using ui::Alert;
using widgets::Background;
using widgets::HintView;
using widgets::skin;

namespace {

// The two kinds, in words.
struct Kind {
    const char *title, *subtitle, *hint, *change;
    int32_t item; // that pays for it
};
const Kind& kindOf(uint32_t kind) {
    static constexpr Kind role = {"角色呢称修改", "角色昵称", "请输入角色昵称", "角色呢称更改？", 610013},
                          guild = {"帮派名称修改", "帮派名称", "请输入帮派名称", "帮派名称更改？", 610014};
    return kind == RenameInfoReceVo::UNITY ? guild : role;
}

// The item's name in the colour of its quality; empty when the tables do not know it.
std::string itemName(int32_t type, const std::string& before = "", const std::string& after = "") {
    const auto* const item = config::ItemConfig::getItemStaticData(type);
    if (!item) return "";
    return platform::coloured(GameConfig::channelColor(int32_t(item->itemcolor)),
                              before + item->name + after);
}

} // namespace

Named heroNamed(uint32_t kind) {
    const config::PlayerVo* const hero = CustomPools::customRoles().hero();
    if (!hero) return {};
    if (kind == RenameInfoReceVo::UNITY) return {uint32_t(std::max(hero->unityId, 0)), hero->unityName};
    return {uint32_t(hero->id), hero->name};
}

// The page

void RenamePage::construct() {
    UiPage::construct();
    const config::Element measures = config::WindowsConfig::configXML()["rename"]["renamePage"];
    const double gap = measures.number("gap"), size = measures.fontSize("infoSize");
    subtitle_ = make<ui::UiLabel>("", 0x00ff00, size);
    subtitle_->moveTo(gap, gap);
    input_ = make<widgets::HintInput>(size_.x - 3 * gap - skin("RandomNormal")->width(), "", size);
    input_->setName("newName");
    input_->setMaxChars(20);
    input_->setBackground(0);
    input_->setBorder(0xffff00);
    input_->moveTo(gap, subtitle_->y() + size + 2 * gap);
    input_->on(events::FOCUS_IN, this, [this](Event&) { input_->UiInput::setText(""); });
    randomButton_ = make<ui::UiButton>(skin("RandomNormal"), skin("RandomDown"));
    randomButton_->setName("randomName");
    randomButton_->moveTo(input_->x() + input_->width() + gap,
                          input_->y() + ui::halved(input_->height() - randomButton_->height()));
    randomButton_->on(ui::UiButton::CLICKED, this, &RenamePage::takeRandomName);
    reminder_ = make<ui::UiLabel>("", 0x00fff0, size);
    reminder_->moveTo(gap, input_->y() + input_->height() + gap);
    confirm_ = make<widgets::YellowButton>(" 确 定 ", size);
    confirm_->moveTo(ui::halved(size_.x - confirm_->width()), size_.y - confirm_->height() - gap);
    confirm_->on(ui::UiButton::CLICKED, this, &RenamePage::confirm);
    for (const Ref<DisplayObject>& part :
         std::initializer_list<Ref<DisplayObject>>{subtitle_, input_, randomButton_, reminder_, confirm_})
        addChild(part);
}

void RenamePage::setKind(uint32_t kind) {
    kind_ = kind;
    const Kind& words = kindOf(kind);
    subtitle_->setText(words.subtitle);
    reminder_->setHtmlText("提示：需要消耗[" + itemName(words.item) + "]，可在商城购买");
    input_->setHint(words.hint);
    randomButton_->setVisible(kind == RenameInfoReceVo::ROLE);
    confirm_->setEnabled(true);
}

void RenamePage::takeRandomName() {
    const config::PlayerVo* const hero = CustomPools::customRoles().hero();
    input_->setText(login::LoginLogic::getRandomName(hero ? hero->sex : 0));
}

void RenamePage::confirm() {
    name_ = StringUtils::trim(input_->written());
    const config::PlayerVo* const hero = CustomPools::customRoles().hero();
    const Named now = heroNamed(kind_);
    const bool guild = kind_ == RenameInfoReceVo::UNITY;
    const char* const problem = name_.empty()                                    ? "请输入名称!"
                                : name_ == now.name                              ? "重名请重新输入！"
                                : !config::TextFilter::isPermitedRoleName(name_) ? "输入的字符不合法!"
                                : guild && (!hero || hero->unityJob != config::UnityJobType::LEADER)
                                    ? "帮主才能进行帮派改名!"
                                    : nullptr;
    if (problem) return HintView::hint(problem);
    if (now.isNumber()) return send();
    const int32_t item = kindOf(kind_).item;
    if (CustomPools::bagCustomItems().getNumByType(item) > 0) return ask(itemName(item, "[", "]") + "x1", 0);
    const auto* const offer = config::GoodsConfig::getShopVoByType(item);
    if (!offer) return HintView::hint("商城暂无该道具");
    ask(std::to_string(offer->price) + "元宝进行", int32_t(offer->price));
}

void RenamePage::ask(const std::string& price, int32_t ingots) {
    confirm_->setEnabled(false);
    Alert::show("提 示", "是否确定消耗" + price + kindOf(kind_).change, Alert::OK | Alert::CANCEL,
                {this, [this, ingots](ui::CloseEvent& answer) {
                     confirm_->setEnabled(true);
                     if (answer.buttonType != Alert::OK) return;
                     const config::PlayerVo* const hero = CustomPools::customRoles().hero();
                     if (!hero || int64_t(hero->cash) + hero->ticket < ingots)
                         return HintView::hint("元宝不足");
                     send();
                 }});
}

void RenamePage::send() {
    net::RenameInfoSendVo wish;
    wish.sAction = kind_;
    wish.nId = heroNamed(kind_).id;
    wish.szNewName = name_;
    net::SendActionManager::getInstance().sendMsgVo(wish);
    net::raise(config::UiEvent::MSG_RENAME_CLOSEWINDOW);
}

// The window

// A part of the stage, but never less than so many letters need.
static int32_t measure(const std::string& name, int32_t whole, double letters) {
    const config::Element measures = config::WindowsConfig::configXML()["rename"];
    return toInt(std::max(whole * measures.number(name + UiConfig::getStyle()),
                          letters * measures["renamePage"].fontSize("infoSize")));
}

RenameWindow::RenameWindow()
    : TitleWindow(measure("scaleW", Config::STAGEWIDTH, 21), measure("scaleH", Config::STAGEHEIGHT, 12),
                  make<Background>("TitleBg"), skin("SubBg3"), embedded::skinGrid("SubBg3"),
                  make<widgets::CloseButton>()) {}

void RenameWindow::initUi() {
    TitleWindow::initUi();
    constexpr double inset = 3;
    const double barHeight = closeButton_->height() + 2;
    moveTitleBg(inset, inset);
    setTitleBgSize(getWidth() - 2 * inset, barHeight);
    updateSize();
    page_ = make<RenamePage>(getWidth() - 2 * inset, getHeight() - barHeight - 2 * inset);
    page_->moveTo(inset, barHeight + inset);
    addChild(page_);
    addChild(make<Background>("Frame1", getWidth(), getHeight()));
    addChild(closeButton_);
}

void RenameWindow::setKind(uint32_t kind) {
    setTitle(kindOf(kind).title);
    moveTitle(ui::halved(getWidth() - title().width()), title().y());
    page_->setKind(kind);
}

} // namespace modules::rename
