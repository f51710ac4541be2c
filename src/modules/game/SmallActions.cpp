#include "modules/game/SmallActions.h"

#include "config/GameConfig.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/BagEventList.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/NpcChatEvents.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/RelifeEventList.h"
#include "config/events/ScriptEvent.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityEventLists.h"
#include "modules/buff/BuffLinkManage.h"
#include "modules/challenge/RodeoNetAction.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Transporter.h"
#include "modules/theater/TheaterController.h"
#include "modules/update/LitePackage.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"
#include "net/messages/SceneMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/HintView.h"

namespace modules::game {

namespace CityWar = cityWar::CityWarNetLogic;
namespace Rodeo = challenge::RodeoNetAction;
namespace Story = challenge::StoryFbNetAction;
using namespace config;
using platform::make;
using scene::RoleCanvas;
using stores::CustomPools;
using widgets::HintView;
using Answer = net::PlayerSmallActionReceiveVo;
using Type = net::PlayerSmallActionType;

namespace {

constexpr int32_t failed = 1;

// What a result means to the player.
constexpr struct {
    int32_t action, result;
    std::string_view text;
} hints[] = {
    {Type::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, failed, "技能学习失败"},
    {Type::MSG_SMALL_ACTION_BindEudemonMagic, failed, "宠物技能锁定失败"},
    {Type::MSG_SMALL_ACTION_UnBindEudemonMagic, failed, "宠物技能解锁失败"},
    {Type::PET_WASH, failed, "洗炼失败"},
    {Type::MSG_SMALL_ACTION_PETCALLUPACTION, 1, "没找到目标宠物或坐骑"},
    {Type::MSG_SMALL_ACTION_PETCALLUPACTION, 2, "目标宠物或坐骑已经是出战状态"},
    {Type::MSG_SMALL_ACTION_PETRECALLACTION, 1, "没找到目标宠物或坐骑"},
    {Type::MSG_SMALL_ACTION_PETRECALLACTION, 2, "目标宠物或坐骑已经是休息状态"},
    {Type::PET_SKILL_UPGRADE, failed, "宠物技能升级失败"},
    {Type::PET_RELEASE, failed, "宠物放生失败"},
    {Type::UPDATEPKMODEL, 7, "重复设置PK模式"},
    {Type::UPDATEPKMODEL, 8, "红名不能切换到和平模式"},
    {Type::UPDATEPKMODEL, 10, "请先加入帮派"},
    {Type::UPDATEPKMODEL, 12, "该地图不能切换至和平模式"},
};

// Which events some notices become.
constexpr struct {
    int32_t action;
    framework::Event<> event;
} events[] = {
    {Type::THEATER_DISTORY, ScriptEvent::MSG_SCRIPT_DISTORY},
    {Type::MSG_DEAD_STRONG, RelifeEventList::RELIFE_EVENT_STRONG},
    {Type::MSG_SMALL_ACTION_CANCEL_REBORN_PANEL, RelifeEventList::RELIFE_EVENT_CLOSE},
};

// Server scripts whose failure the player is told.
constexpr int32_t claimGiftBag = 660010;
constexpr struct {
    int32_t script;
    std::string_view text;
} scriptFailures[] = {
    {claimGiftBag, "领取礼包失败"},
    {Story::ENTER_STORYFB, "进入剧情副本失败"},
    {Story::LEVY_STORYFB, "冥想失败"},
    {Story::CLEAR_LEVY_CD, "清除冥想冷却时间失败"},
    {Story::SWEEP_STORYFB, "扫荡失败"},
    {Story::CANNEL_SWEEP_STORYFB, "取消扫荡失败"},
    {Story::QUICK_SWEEP_STORYFB, "加速扫荡失败"},
    {Rodeo::ADD_ATTACKCOUNT, "增加挑战次数失败"},
    {Rodeo::CLEAR_ATTACKCD, "清除挑战冷却时间失败"},
    {net::LuaScriptActionType::ADD_STORY_TIMES, "增加次数失败"},
};

void enterMap(const Answer& answer) {
    const auto place = make<net::EnterMapActionVo>();
    place->playerID = uint32_t(answer.params[0]);
    place->tileX = uint32_t(net::asCoordinate(answer.params[1]));
    place->tileY = uint32_t(net::asCoordinate(answer.params[2]));
    place->dir = uint32_t(answer.params[3]);
    place->id = uint32_t(answer.params[4]);
    place->mapResId = uint32_t(answer.params[5]);
    net::raise(PlayerActionEvents::ENTER_MAP_INFO, place);
}

void openTask(int32_t id) {
    const platform::Ref<TaskVo> task(TaskConfig::getTaskVo(id));
    if (!task) return;
    if (id / 1000 == stores::TaskCommonData::TASK_UNITY_CAR)
        return net::raise(UnityEventLists::OPEN_UNITYCAR_WINDOW);
    net::raise(NpcChatEvents::OPEN_TASK_DIALOG, task);
}

void playPlot(const Answer& answer) {
    const auto plot = make<theater::PlotCommandVo>();
    plot->id = answer.params[0];
    plot->luaId = answer.params[1];
    plot->param1 = answer.params[2];
    plot->param2 = answer.params[3];
    plot->param3 = answer.params[4];
    net::raise(ScriptEvent::MSG_SCRIPT_START, plot);
}

void revive(const Answer& answer) {
    const int32_t id = answer.params[0], mount = answer.params[6];
    if (!RoleCanvas::figure<engine::GameObject>(id)) return;
    if (auto* const role = RoleCanvas::figure<engine::Role>(id)) role->reborn();
    if (mount == 0) return;
    const auto rides = make<AvatorVo>();
    rides->type = AvatorVo::MOUNT;
    rides->ownerID = id;
    rides->skin = uint32_t(scene::AnimalLogic::getMountFace(mount));
    net::raise(PlayerActionEvents::AVATOR, rides);
}

void changePkMode(const Answer& answer) {
    if (answer.result == 0)
        CustomPools::customRoles().update(answer.params[0], "pkModel", answer.params[1]);
    else if (answer.result == 9)
        HintView::hint("还需" + std::to_string(answer.params[2]) + "秒后才能切换到和平模式");
    net::raise(UiEvent::AUTO_CHANGE_PKMODE);
}

// Where the hero's escort cart is, and where it goes.
void placeCart(const Answer& answer) {
    using scene::Transporter;
    const PlayerVo* const record = CustomPools::customRoles().myTransportor();
    if (auto* const cart = record ? RoleCanvas::figure<Transporter>(record->id) : nullptr)
        return cart->refreshData(answer.params);
    Transporter::lastTile =
        Transporter::Cell{net::asCoordinate(answer.params[6]), net::asCoordinate(answer.params[7])};
    Transporter::lastSceneID = answer.params[3];
    Transporter::followHandler();
}

void addPowers(const Answer& answer) {
    auto* const buff = CustomPools::buffRoles().getBuff(answer.params[0], uint32_t(answer.params[1]));
    if (!buff || answer.params.size() <= 2) return;
    buff->powers.insert(buff->powers.end(), answer.params.begin() + 2, answer.params.end());
    modules::buff::BuffLinkManage::updatePowers();
}

void changeDress(const Answer& answer) {
    auto& roles = CustomPools::customRoles();
    PlayerVo* const record = roles.hero();
    scene::Hero* const hero = scene::SceneController::currentHero();
    if (!hero || !record || answer.params[0] != roles.heroid) return;
    const int32_t dress = answer.params[1];
    if (dress > 2) {
        record->setSkin(dress);
        hero->stopMove();
    } else {
        record->setSkin(RoleTypesConfig::plainSkin(record->sex));
    }
    hero->avator(record->skin());
    hero->updateName();
}

void changeAllies(const Answer& answer) {
    constexpr size_t most = 9;
    const int32_t hero = stores::heroId();
    if (answer.params[0] == hero) {
        auto& allies = CustomPools::unityCustomRoles().myUnityJoinList;
        allies.clear();
        for (size_t i = 1; i <= most && answer.params[i] > 0; ++i) allies.push_back(answer.params[i]);
    }
    scene::UnityAction::tell(scene::UnityAction::CHANGE, hero);
}

void endScript(const Answer& answer) {
    const int32_t script = answer.params[0];
    net::SmallActions::scripts.tell(script, answer.result, answer);
    if (script == CityWar::OPEN_DUNGEON_SCRIPT) CityWar::openCityWarPanel();
    if (answer.result != failed) return;
    for (const auto& [number, text] : scriptFailures)
        if (number == script) HintView::hint(text);
    if (script == Story::SWEEP_STORYFB) net::raise(ChallengeEventLists::CHALLENGE_STORY_SWEEP_CLOSE_STEP);
}

void act(const Answer& answer) {
    switch (answer.action) {
    case Type::MSG_SMALL_ACTION_FLYMAP:
        return enterMap(answer);
    case Type::MSG_SMALL_ACTION_OPENTASKDIALOG:
        return openTask(answer.params[0]);
    case Type::MSG_SMALL_ACTION_SHOWCLIENTCARTOON:
        return playPlot(answer);
    case Type::MSG_SMALL_ACTION_PROCESSLUAACTION:
        return endScript(answer);
    case Type::MSG_RELIFE:
        return revive(answer);
    case Type::UPDATEPKMODEL:
        return changePkMode(answer);
    case Type::MSG_TRANSPORTERROAD:
        return placeCart(answer);
    case Type::QUERY_PLAYER_POS_RECEIVE: // of the hero's team, one by one
        if (answer.params[1] == 1) net::raise(UiEvent::SOCIAL_UPDATE_TEAM_INFO);
        return;
    case Type::MSG_CLIENTTYPE_RECEVICE:
        if (GameConfig::GAMETYPE == "lite") update::LitePackage::fix();
        return;
    case Type::MOUNT_ADVANCE_BLESS:
        if (answer.result == failed) HintView::hint(answer.params[0] == 1 ? "坐骑进阶失败" : "坐骑飞升失败");
        return;
    case Type::MSG_SMALL_ACTION_CANNOT_BE_ATTACK_NOTIFY:
        return HintView::hint("不可攻击pk保护的玩家");
    case Type::MSG_BUFF_POWER:
        return addPowers(answer);
    case Type::MSG_RECE_DRUG_SINGLE:
        return net::raise(BagEventList::DRUG_SINGLE_UPDATE, answer.params);
    case Type::MSG_CHANGE_DRESS:
        return changeDress(answer);
    case Type::MSG_SMALL_ACTION_SYNCHRONIZE_UNIONIFO:
        return changeAllies(answer);
    }
}

} // namespace

void PlayerSmallActionCommand::execute(const framework::Value& data) {
    const auto answer = data.object<Answer>();
    if (!answer) return;
    net::SmallActions::handlers.tell(answer->action, *answer);
    for (const auto& hint : hints)
        if (hint.action == answer->action && hint.result == answer->result) HintView::hint(hint.text);
    for (const auto& [action, event] : events)
        if (action == answer->action) net::raise(event);
    act(*answer);
}

} // namespace modules::game
