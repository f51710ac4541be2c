#include "modules/mainUi/views/OtherPlayerInfo.h"

#include "config/RoleTypesConfig.h"
#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "modules/mainUi/views/AnimalSkills.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/mainUi/views/SocialButton.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "net/messages/LoginMessages.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/Queries.h"
#include "widgets/Portraits.h"

namespace modules::mainUi {

using config::PlayerVo;
using config::RoleTypesConfig;
using stores::CustomPools;

namespace {

std::string nameMarkup(const PlayerVo& role) {
    constexpr int32_t privateCart = 1;
    switch (RoleTypesConfig::anislsy(role.id)) {
    case RoleTypesConfig::TRANSPORTER:
        return escapeMarkup(role.name) + (role.type == privateCart ? "的镖车" : "帮派的镖车");
    case RoleTypesConfig::PORTRAIT:
        return scene::AnimalLogic::getPortraitName(role);
    default:
        return escapeMarkup(role.name);
    }
}

bool showsSkills(const PlayerVo& role) {
    constexpr int32_t caster = 1;
    if (RoleTypesConfig::anislsy(role.id) != RoleTypesConfig::MOUNST) return false;
    const auto* const row = CustomPools::staticData().monsterInfo.find(role.type);
    return row && row->profession == caster;
}

} // namespace

void OtherPlayerInfo::construct() {
    UiPage::construct();
    setTouchable(false);
    setVisible(false);
    const Layout layout("otherInfo");
    const auto button = add<UiButton>();
    button->setName("targetPanel");
    button->setTouchChildren(false);
    portrait_ = button->add<PlayerInfo>(skin("OtherPlayerInfoBg"));
    layOutPortrait(*portrait_, layout);

    const Area disc = rectOf(layout["face"]);
    face_ = portrait_->add<Image>();
    face_->completeFun = [this, disc] { place(face_).fill(disc); };
    const auto circle = portrait_->add<platform::Shape>();
    circle->graphics().beginFill(colours::white);
    circle->graphics().drawCircle(disc.x + disc.width / 2, disc.y + disc.height / 2, disc.width / 2);
    circle->graphics().endFill();
    face_->setMask(circle);
    place(portrait_->add<Picture>(skin("PlayerInfoBg"))).centre(disc);
    portrait_->add<Picture>(skin("OtherPlayerInfoBg1"));
    portrait_->addChild(Ref<UiLabel>(&portrait_->levelLabel())); // above the frame

    const Layout name = layout["name"];
    name_ = portrait_->add<MarkupLabel>("", name.colour(), name.number("fontSize"));
    name_->setFilters(UiUtils::stroke());
    place(name_).at(name.number("x"), name.number("y"));

    button->onClick(this, &OtherPlayerInfo::toggleSocialButtons);
    RenameLinkMange::updateRename.on(this, [this](const net::RenameInfoReceVo& rename) {
        if (rename.sAction == net::RenameInfoReceVo::ROLE) refresh(int32_t(rename.nId));
    });
}

void OtherPlayerInfo::select(int32_t roleId) {
    if (roleId != 0 && roleId == stores::heroId()) return;
    drop(socialButtons_);
    drop(skills_);
    const PlayerVo* const role = stores::roleInView(roleId);
    setVisible(role != nullptr);
    roleId_ = roleId;
    if (!role) return;
    refresh(roleId);
    face_->clear();
    if (role->face > 0) face_->setUrl(portraitUrl(role->face));
    if (!showsSkills(*role)) return;
    skills_ = add<AnimalSkills>(roleId);
    place(skills_).below(portrait_).left(portrait_);
}

void OtherPlayerInfo::refresh(int32_t roleId) {
    const PlayerVo* const role = roleId == roleId_ ? stores::roleInView(roleId) : nullptr;
    if (!role) return;
    showVitals(*portrait_, *role);
    if (std::string markup = nameMarkup(*role); markup != nameMarkup_) {
        nameMarkup_ = std::move(markup);
        name_->setHtmlText(nameMarkup_);
    }
}

void OtherPlayerInfo::toggleSocialButtons() {
    constexpr uint32_t cityWarDisguise = 1020211000;
    const PlayerVo* const player = stores::roleInView(roleId_);
    if (!player || RoleTypesConfig::anislsy(roleId_) != RoleTypesConfig::PLAYER) return;
    if (scene::SceneLogic::isInCityWar() && CustomPools::buffRoles().isHasBuff(roleId_, cityWarDisguise))
        return;
    if (socialButtons_) return drop(socialButtons_);
    socialButtons_ = add<SocialButton>(*player);
    placeSocialButtons();
}

void OtherPlayerInfo::setTeamEnd(double x) {
    teamEnd_ = x - this->x();
    if (socialButtons_) placeSocialButtons();
}

void OtherPlayerInfo::placeSocialButtons() {
    place(socialButtons_).below(portrait_, Layout("otherInfo").gap()).centreX(portrait_);
    socialButtons_->setX(std::max(socialButtons_->x(), teamEnd_));
}

} // namespace modules::mainUi
