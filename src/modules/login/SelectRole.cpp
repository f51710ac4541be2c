#include "modules/login/SelectRole.h"

#include "config/Config.h"
#include "config/LiteHandler.h"
#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "modules/login/LoginData.h"
#include "net/Hint.h"
#include "net/Requests.h"
#include "net/messages/LoginMessages.h"
#include "widgets/Background.h"
#include "widgets/Throttle.h"

namespace modules::login {

using namespace platform;
using config::Config;
using config::PlayerVo;
using config::UiConfig;
using ui::halved;
using ui::UiLabel;
using widgets::Background;
using widgets::skin;

static int faceSide() {
    return UiConfig::isLarge() ? 64 : 48;
}

// Centres each object in its column.
static void placeInColumns(double width, double height, std::array<DisplayObject*, 4> objects) {
    double left = 0;
    for (size_t column = 0; column < objects.size(); ++column) {
        const double columnWidth = LoginData::selectRoleRects[column] * width;
        if (DisplayObject* const object = objects[column])
            object->moveTo(toInt(left) + halved(columnWidth - object->width()),
                           halved(height - object->height()));
        left += columnWidth;
    }
}

// A row

SelectListItem::SelectListItem() : UiItem(skin("SubBg9"), nullptr, embedded::skinGrid("SubBg9")) {}

void SelectListItem::initUi() {
    UiItem::initUi();
    selection_ = make<Background>("SubBg8");
    selection_->setVisible(false);
    addChild(selection_);
    for (Ref<UiLabel>* label : {&name_, &level_}) {
        *label = make<UiLabel>("", 0xffffff, UiConfig::getFontSize(20));
        addChild(*label);
    }
    restore_ = make<widgets::YellowButton>("恢复角色", UiConfig::getFontSize(16));
    restore_->on(ui::UiButton::CLICKED, this, &SelectListItem::restore);
    addChild(restore_);
    delete_ = make<widgets::RedButton>("删除角色", UiConfig::getFontSize(16));
    delete_->on(ui::UiButton::CLICKED, this, &SelectListItem::remove);
    addChild(delete_);
    RoleOperteManage::updateRoleOperte.on(this, &SelectListItem::updateRoleOperte);
}

void SelectListItem::setData(uint32_t id) {
    UiItem::setData(id);
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(id));
    if (!role) return;
    if (face_) face_->removeFromParent();
    face_ = make<engine::ImageUnit>(config::LiteHandler::faceInstead(role->face), "lookFace",
                                    engine::ImageSize{faceSide(), faceSide()});
    addChild(face_);
    name_->setText(role->name);
    level_->setText(std::to_string(role->level));
    updateRoleOperte();
    updateSize();
}

void SelectListItem::updateSize() {
    UiItem::updateSize();
    if (!face_) return;
    selection_->setWidth(bgWidth_);
    selection_->setHeight(bgHeight_);
    const double side = faceSide(); // of the face, also before it is there
    face_->setX(halved(LoginData::selectRoleRects[0] * bgWidth_ - side));
    face_->setY(halved(bgHeight_ - side));
    placeInColumns(bgWidth_, bgHeight_, {nullptr, name_.get(), level_.get(), delete_.get()});
    restore_->moveTo(delete_->x(), delete_->y());
}

void SelectListItem::setIsSelected(bool flag) {
    UiItem::setIsSelected(flag);
    selection_->setVisible(flag);
}

void SelectListItem::updateRoleOperte() {
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(data()));
    if (!role) return;
    restore_->setVisible(role->survival == 0);
    delete_->setVisible(role->survival != 0);
}

static void operate(const PlayerVo& role, uint32_t status) {
    net::RoleOperteSendVo wish;
    wish.nAccount = role.idAccount;
    wish.nId = static_cast<uint32_t>(role.id);
    wish.nStatus = status;
    net::send(wish);
}

void SelectListItem::restore() {
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(data()));
    if (!role || role->survival != 0) return;
    if (widgets::isThrottled(SelectRole::SELECT_CD)) return;
    operate(*role, 1);
}

void SelectListItem::remove() {
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(data()));
    if (!role || role->survival != 1) return;
    if (widgets::isThrottled(SelectRole::SELECT_CD)) return;
    if (LoginData::getHadSurvivalNum() <= 1) return net::showHint("不可删除所有角色");
    operate(*role, 0);
}

// The screen

namespace {

class RoleList final : public ui::UiVList {
public:
    RoleList(double width, double height) : UiVList(ui::kind<SelectListItem, UiItem>(), width, height) {}

protected:
    void renderer() override {
        const double height = faceSide() + 10, gap = 8;
        for (size_t i = 0; i < items_.size(); ++i) items_[i]->setBgSize(width(), height);
        UiVList::renderer();
        for (size_t i = 0; i < items_.size(); ++i) items_[i]->setY(double(i) * (height + gap));
    }
    using UiItem = ui::UiItem;
};

} // namespace

void SelectRole::initUi() {
    if (isInit()) return;
    widgets::startThrottle(SELECT_CD);
    const auto ground = make<Picture>(skin("CreateBg"));
    ground->setWidth(Config::STAGEWIDTH);
    ground->setHeight(Config::STAGEHEIGHT);
    ground->setAlpha(0.88);
    addChild(ground);

    const config::Element measures = config::WindowsConfig::configXML()["selectRole"];
    const std::string& style = UiConfig::getStyle();
    const double width = toInt(Config::STAGEWIDTH * measures.number("scaleW" + style));
    constexpr double titleHeight = 48;
    const double row = widgets::RowGroupBg::rowHeight();
    const int rows = UiConfig::isLarge() ? 4 : 5;
    const double stripesTop = titleHeight + 2, height = stripesTop + rows * row + 10;

    const auto panel = make<ui::UiPage>();
    panel->addChild(make<Background>("SubBg3", width, height));
    panel->addChild(make<Background>("TitleBg", width, titleHeight));
    const auto title = make<UiLabel>("请选择角色", 0xffffff, UiConfig::getFontSize(22));
    title->moveTo(halved(width - title->width()), halved(titleHeight - title->height()));
    panel->addChild(title);
    const auto stripes = make<widgets::RowGroupMaskBg>(width - 8, rows * row);
    stripes->moveTo(4, stripesTop);
    panel->addChild(stripes);

    const double inset = UiConfig::isLarge() ? 45 : 28;
    const auto strip = make<Background>("SubBg9", stripes->getWidth() - 2 * inset, toInt(0.7 * row));
    strip->moveTo(4 + inset, stripesTop + toInt(0.15 * row));
    panel->addChild(strip);
    const auto heads = make<Container>();
    std::array<DisplayObject*, 4> columns{};
    for (size_t i = 0; const char* const text : {"角色", "昵称", "等级", "操作"})
        columns[i++] = heads->addChild(make<UiLabel>(text, 0xffffff, 16));
    placeInColumns(strip->width(), strip->height(), columns);
    heads->moveTo(strip->x(), strip->y());
    panel->addChild(heads);

    list_ = make<RoleList>(strip->width(), rows * row - strip->height() - 28);
    list_->selectMouseEnabled = true; // for the buttons in the rows
    list_->moveTo(strip->x(), strip->y() + strip->height() + 14);
    panel->addChild(list_);

    enterButton_ = make<widgets::YellowButton>("   进入游戏   ", 22);
    enterButton_->on(ui::UiButton::CLICKED, this, &SelectRole::enter);
    panel->moveTo(halved(Config::STAGEWIDTH - width),
                  halved(Config::STAGEHEIGHT - height - 15 - enterButton_->height()));
    enterButton_->moveTo(halved(Config::STAGEWIDTH - enterButton_->width()), panel->y() + height + 15);
    addChild(panel);
    addChild(enterButton_);

    Ids ids;
    for (const auto& role : LoginData::roles) ids->push_back(role->id);
    list_->setData(ids);
    list_->setSelectIndex(LoginData::getHadSurvivalIndex());
    UiPage::initUi();
}

void SelectRole::enter() {
    const PlayerVo* const role = LoginData::getRoleVoById(list_->selectedData);
    if (!role) return;
    if (role->survival == 0) return net::showHint("选择的角色已删除");
    enterButton_->setEnabled(false);
    callBackFun(std::string(role->name));
}

void SelectRole::dispose(bool flag) {
    if (disposed()) return;
    if (list_) list_->dispose();
    UiPage::dispose(flag);
}

} // namespace modules::login
