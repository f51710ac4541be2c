// Tells the hero his part in the siege, and opens the skills of the seal.
#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UnityEventLists.h"
#include "engine/EffectScene.h"
#include "engine/GameScene.h"
#include "framework/Application.h"
#include "modules/cityWar/CityWarLogic.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/escort/CarSkillPage.h"
#include "modules/guild/UnityData.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "net/Handlers.h"
#include "net/messages/ContestMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/CityWarCustomData.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Announce.h"
#include "widgets/LinkManagers.h"

namespace modules::cityWar {

using config::Pools;
using escort::CarSkillPage;
using scene::SceneLogic;
using Events = config::UnityEventLists;
using War = stores::CityWarCustomData;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

// Reads the last answer kept for this skill by keepCitySkill: params[1] holds the free uses,
// params[2] the paid ones. A skill without an answer gives nullopt, which is not the same as no
// uses.
std::optional<escort::SkillUses> sealSkillUses(int32_t skillId) {
    const auto& counts = War::getInstance().skillCounts;
    const auto found = counts.find(skillId);
    if (found == counts.end()) return std::nullopt;
    return escort::SkillUses{.freeUses = found->second->params[1],
                             .price = escort::UnityCarLogic::skillPrice(skillId),
                             .paidUses = found->second->params[2]};
}

// The function itself is handed over, so the counts are read when they are asked for and not at
// start-up.
constexpr escort::SkillSet sealSkills = {8100, sealSkillUses};

// The message asks nothing, so one button is enough. Both callers pass a check of the present map
// or phase as valid, not a result worked out beforehand.
void tell(std::string text, std::function<bool()> valid) {
    announce({.text = std::move(text), .title = "提　示", .buttons = Alert::YES}, {}, {},
             {.valid = std::move(valid)});
}

// The preparation counts too, because the advice that relies on this is given when the preparation
// begins.
bool isPalaceContested() {
    const int32_t phase = War::getInstance().warState;
    return phase == War::CITY_IN_WAR_READY || phase == War::CITY_IN_WAR;
}

// The way into the palace is not shown while the outer city is fought over.
void refreshTransEffect() {
    // Visibility is set both ways, so a call after the outer fight shows the gate's effect again.
    // It has to be repeated whenever the map or the phase may have changed, as the handlers below
    // do.
    if (!SceneLogic::isOutCityWar() || !Pools::effects) return;
    for (const auto& effect : Pools::effects->effects())
        if (effect->id() == config::LiteHandler::effectInstead(scene::GATE_EFFECT))
            effect->setVisible(War::getInstance().warState != War::CITY_OUT_WAR);
}

// Between events it remembers whether the hero must still be told his side. Arriving on the outer
// map sets that flag and asks for the state. The reply passes through CityWarLogic::keepReply,
// which raises SHOW_CITY_TIP, and showTip then tells him.
class CityWarController final : public framework::Observer {
    framework::EventList localEvents() override {
        using Self = CityWarController;
        return {handles(Events::SHOW_CITY_WAR_SKILL_WINDOW,
                        [this](const Rect& button) { CarSkillPage::toggle(skills_, sealSkills, button); }),
                handles(UiEvent::SHOW_HIDE_CITY_WAR_SKILL, &Self::onSealChanged),
                handles(UiEvent::MSG_CD_RECEIVE, [this] { skills_.ifOpen(&CarSkillPage::showCd); }),
                handles(config::PlayerActionEvents::CHANGE_SCENE_COMPLETE, &Self::onChangeSceneHandler),
                handles(Events::SHOW_CITY_TIP, &Self::showTip),
                handles(Events::SHOW_ENTER_IN_CITY_WAR_TIP, &Self::onShowEnterInCityWarTip)};
    }

    // Losing the seal closes its window. Gaining it opens nothing, since the window waits for the
    // button.
    void onSealChanged(bool carried) {
        if (!carried) skills_.close();
    }

    void onChangeSceneHandler(int32_t map) {
        // With no scene yet, or an id of 0, the hero counts as coming from outside, so one who
        // starts on the siege's map is told as well.
        const int32_t before = Pools::scene ? Pools::scene->prvRealMapResId() : 0;
        const bool fromOutside = before == 0 || !SceneLogic::isCityWarScene(before);
        // Leaving the siege's maps cancels a telling that is still due, so a late reply shows
        // nothing. A move from one of these maps to another does not set the flag again.
        if (!SceneLogic::isCityWarScene(map)) sideUntold_ = false;
        if (SceneLogic::isOutCityWar(map) && fromOutside) {
            sideUntold_ = true;
            CityWarNetLogic::queryWarState();
        }
        refreshTransEffect();
    }

    // The side goes by the name in the reply, since the outer city's figures carry no guild id.
    void showTip(const std::string& defenders) {
        // Done before the early return, because the phase may have changed even when there is
        // nothing to tell.
        refreshTransEffect();
        // The flag is cleared as it is read. Later replies raise the same event again and again
        // while the panel polls, and must not repeat the box.
        if (!std::exchange(sideUntold_, false) || !stores::hero()) return;
        // The guild id is tested first, so a hero without a guild gets the attacker's text
        // whatever the name in the reply.
        const bool defends = stores::hero()->unityId != 0 && stores::hero()->unityName == defenders;
        tell(defends ? "你是守城方，可以攻击攻城方，皇宫守卫战时需要保护玉玺"
                     : "你是攻城方，可以攻击守城方和护城NPC，皇宫守卫战时可以夺取玉玺",
             [] { return SceneLogic::isCityWarScene(); });
    }

    // keepPhase raises this when the siege changes to the palace's preparation. ELITE and higher
    // job numbers are sent after the seal, the others to the altars outside.
    void onShowEnterInCityWarTip() {
        refreshTransEffect();
        if (!stores::hero()) return;
        tell(stores::hero()->unityJob >= config::UnityJobType::ELITE
                 ? "精英及以上帮派成员皇宫争夺战阶段的目标是夺取玉玺和抢夺内城复活点！"
                 : "你是帮众，皇宫争夺阶段的目标是在外城抢夺三才祭坛，支援内城抢夺玉玺！",
             isPalaceContested);
    }

    bool sideUntold_ = false;
    WindowSlot<CarSkillPage> skills_;
};

// This answer brings only the guild's id. The query fetches the figures that belong to it.
void keepDefenders(const Answer& answer) {
    War::getInstance().seizeUnityId = answer.params[0];
    CityWarNetLogic::queryWarState();
}

// Here the same guild becomes both defender and holder. The holder's id is the one that
// CityWarLogic::holdsCity compares, so it also decides who may use the dungeon.
void keepCityHolder(const Answer& answer) {
    keepDefenders(answer);
    War::getInstance().preSeizeUnityId = answer.params[0];
}

// A copy is kept because sealSkillUses reads it long after this call. A later answer for the same
// skill replaces it, and listeners are told only once the new counts are stored.
void keepCitySkill(const Answer& answer) {
    War::getInstance().skillCounts[answer.params[0]] = net::copyOf(answer);
    stores::UnityLinkManage::updateUnityCar();
}

// Data about other heroes is ignored. The four flags come from params 2, 3, 4 and 6, so index 5 is
// skipped. They are written before the tasks are refreshed, so that a refresh finds the new
// values.
void keepTasks(const Answer& sync) {
    if (sync.params[0] != stores::heroId()) return;
    War::getInstance().taskFlag = {sync.params[2], sync.params[3], sync.params[4], sync.params[6]};
    for (const int32_t task : War::TASKS) TaskUpdateLinkManager::refresh(task);
}

} // namespace

// Answers that only change the store go to free functions, while events that need the window or
// the flag go to the observer. Each call adds another observer, so one call per application is
// enough.
void addController(framework::Application& application) {
    application.addCommand(UiEvent::MSG_CITY_WAR_RECEIVE, CityWarLogic::keepReply);
    using Small = net::PlayerSmallActionType;
    auto& answers = net::SmallActions::handlers;
    answers[Small::MSG_CITY_WAR_CHANGE_UNITY].on(&application, keepDefenders);
    answers[Small::MSG_CITY_WAR_MAIN].on(&application, keepCityHolder);
    answers[Small::MSG_CITY_SKILL_INFO].on(&application, keepCitySkill);
    net::SyncInfo::handlers[net::SyncInfoType::CITY_WAR_TASK].on(&application, keepTasks);
    application.addObserver(make<CityWarController>());
}

} // namespace modules::cityWar
