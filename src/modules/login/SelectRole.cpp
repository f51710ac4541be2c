/*
 * Shows the account's roles in a list and lets the player enter with one, delete it or restore it.
 * Rows hold only a role's id and look the role up in LoginData whenever they need it. Deleting and
 * restoring just send a request; the buttons change when updateRoleOperte is raised.
 * SelectRole::enter() hands the chosen name to callBackFun.
 */
#include "modules/login/SelectRole.h"

#include "config/LiteHandler.h"
#include "embedded/Embedded.h"
#include "modules/login/LoginData.h"
#include "net/Hint.h"
#include "net/messages/LoginMessages.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::login {

using namespace platform;
using config::PlayerVo;

static int faceSide() {
    return UiConfig::isLarge() ? 64 : 48;
}

// Centres each object in its column.
static void placeInColumns(double width, double height, std::array<DisplayObject*, 4> objects) {
    // Each column takes its share of the width from LoginData::selectRoleRects. With a width of
    // 400 and a share of 0.25 the column is 100 wide, and an object 60 wide starts 20 from its
    // left edge.
    double left = 0;
    for (size_t column = 0; column < objects.size(); ++column) {
        const double columnWidth = LoginData::selectRoleRects[column] * width;
        // A null object still uses up its column, so the ones after it stay in place.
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
    selection_ = add<Background>("SubBg8");
    selection_->setVisible(false);
    name_ = add<UiLabel>("", colours::white, fontSize(20));
    level_ = add<UiLabel>("", colours::white, fontSize(20));
    restore_ = add<YellowButton>("恢复角色", fontSize(16));
    restore_->onClick(this, &SelectListItem::restore);
    delete_ = add<RedButton>("删除角色", fontSize(16));
    delete_->onClick(this, &SelectListItem::remove);
    // Lets the row swap its buttons after a change without being filled again.
    RoleOperteManage::updateRoleOperte.on(this, &SelectListItem::updateRoleOperte);
}

void SelectListItem::setData(uint32_t id) {
    UiItem::setData(id);
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(id));
    // An id without a role leaves the row's earlier content as it was.
    if (!role) return;
    // The image is made anew for each role, so the old one has to go or both would be shown.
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
    // There is no face until setData() has found a role, and the layout can wait for that.
    if (!face_) return;
    selection_->setWidth(bgWidth_);
    selection_->setHeight(bgHeight_);
    const double side = faceSide(); // of the face, also before it is there
    face_->setX(halved(LoginData::selectRoleRects[0] * bgWidth_ - side));
    face_->setY(halved(bgHeight_ - side));
    // Comes before the columns are placed, because the name is centred by its width.
    name_->setRoom(LoginData::selectRoleRects[1] * bgWidth_);
    // The face is left out because it is placed above by its fixed side and not by its current
    // width.
    placeInColumns(bgWidth_, bgHeight_, {nullptr, name_.get(), level_.get(), delete_.get()});
    // Both buttons can share one place, since updateRoleOperte() shows exactly one of them.
    restore_->moveTo(delete_->x(), delete_->y());
}

void SelectListItem::setIsSelected(bool flag) {
    UiItem::setIsSelected(flag);
    selection_->setVisible(flag);
}

void SelectListItem::updateRoleOperte() {
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(data()));
    if (!role) return;
    // A survival of 0 marks a deleted role, which can only be restored.
    restore_->setVisible(role->survival == 0);
    delete_->setVisible(role->survival != 0);
}

// The status uses the same numbers as survival: 1 restores the role and 0 deletes it. The local
// role is not changed here.
static void operate(const PlayerVo& role, uint32_t status) {
    net::RoleOperteSendVo request;
    request.nAccount = role.idAccount;
    request.nId = static_cast<uint32_t>(role.id);
    request.nStatus = status;
    net::send(request);
}

void SelectListItem::restore() {
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(data()));
    if (!role || role->survival != 0) return;
    // Restoring and deleting share one key across all rows, so they are throttled together.
    if (isThrottled(SelectRole::SELECT_CD)) return;
    operate(*role, 1);
}

void SelectListItem::remove() {
    const PlayerVo* const role = LoginData::getRoleVoById(int32_t(data()));
    if (!role || role->survival != 1) return;
    if (isThrottled(SelectRole::SELECT_CD)) return;
    // Keeps at least one role alive: with two left a deletion goes out, with one left the hint
    // appears instead.
    if (LoginData::getHadSurvivalNum() <= 1) return net::showHint("不可删除所有角色");
    operate(*role, 0);
}

// The screen

namespace {

class RoleList final : public UiVList {
public:
    RoleList(double width, double height) : UiVList(kind<SelectListItem, UiItem>(), width, height) {
        constexpr double gap = 8;
        setGrid(1, gap);
    }

private:
    void renderItem(UiItem& item, uint32_t id) override {
        // The extra 10 leaves 5 above and below the face, so a row is 58 high with a face of 48
        // and 74 with one of 64.
        item.setBgSize(width(), faceSide() + 10);
        UiVList::renderItem(item, id);
    }
};

} // namespace

static void addColumnTitles(UiPage& page, const Area& strip) {
    const auto titles = page.add<UiPage>(addPanel(page, strip, "SubBg9"));
    std::array<DisplayObject*, 4> columns{};
    for (size_t i = 0; const char* const text : {"角色", "昵称", "等级", "操作"})
        columns[i++] = titles->add<UiLabel>(text, colours::white, 16).get();
    // Uses the same shares as the rows, and the strip is as wide as the list, so each title stands
    // over its column.
    placeInColumns(strip.width, strip.height, columns);
}

void SelectRole::construct() {
    constexpr double buttonGap = 15;
    UiPage::construct();
    startThrottle(SELECT_CD);

    const auto ground = add<Picture>(skin("CreateBg"));
    ground->setAlpha(0.88);
    const auto panel = addRolePanel();
    enterButton_ = add<YellowButton>("   进入游戏   ", 22);

    place(ground).fill(stageArea());
    place(enterButton_).below(panel, buttonGap).centreX(panel);
    // Panel and button are already placed relative to each other, and are now centred as one
    // group.
    Place({panel, enterButton_}).centre(stageArea());

    enterButton_->onClick(this, &SelectRole::enter);
    Ids ids;
    // The rows follow the order of LoginData::roles.
    for (const auto& role : LoginData::roles) ids->push_back(role->id);
    list_->setData(ids);
    // Has to follow setData(), because the index refers to the rows that it brings in.
    list_->setSelectIndex(LoginData::getHadSurvivalIndex());
}

// The title, and the list on its stripes.
Ref<UiPage> SelectRole::addRolePanel() {
    constexpr double titleHeight = 48, stripesTop = titleHeight + 2, margin = 4, listGap = 14;
    const double width = toInt(Config::STAGEWIDTH * Layout("selectRole").number("scaleW"));
    const double row = RowGroupBg::rowHeight(), stripesHeight = (UiConfig::isLarge() ? 4 : 5) * row;
    const auto panel = add<UiPage>(Area(0, 0, width, stripesTop + stripesHeight + 10));
    addPanel(*panel, panel->area(), "SubBg3");
    addTitleBar(*panel, panel->area().cutTop(titleHeight), "请选择角色",
                {.colour = colours::white, .size = fontSize(22)});

    const Area stripes(margin, stripesTop, width - 2 * margin, stripesHeight);
    panel->add<RowGroupMaskBg>(stripes.width, stripes.height)->moveTo(stripes.x, stripes.y);
    const double inset = UiConfig::isLarge() ? 45 : 28;
    // The head fills the middle of the first stripe: 0.15 of a row above, 0.7 for itself and 0.15
    // below. With rows of 60 it starts 9 down and is 42 high.
    const Area head(stripes.x + inset, stripes.y + toInt(0.15 * row), stripes.width - 2 * inset,
                    toInt(0.7 * row));
    addColumnTitles(*panel, head);

    // The height leaves one gap between head and list and another below the list.
    list_ = panel->add<RoleList>(head.width, stripes.height - head.height - 2 * listGap);
    list_->selectMouseEnabled = true; // for the buttons in the rows
    list_->moveTo(head.x, head.bottom() + listGap);
    return panel;
}

void SelectRole::enter() {
    const PlayerVo* const role = LoginData::getRoleVoById(list_->selectedData);
    // Nothing happens while no known role is selected.
    if (!role) return;
    if (role->survival == 0) return net::showHint("选择的角色已删除");
    // Disabled before the callback runs, so a second click cannot hand over the name again.
    enterButton_->setEnabled(false);
    // Passes a copy, so the name stays valid even if the callback replaces the roles.
    callBackFun(std::string(role->name));
}

} // namespace modules::login
