/*
 * Takes in server messages about skills and books: each handler checks the action, writes to the
 * skill store and then raises an event or signal, so that views read the new state. Levels come
 * either in whole lists or one by one in replies. findSkill is the common lookup for the hero's
 * skills and those of pets. addSkillCommands ties the handlers to their messages and has to run
 * before these can have an effect.
 */
#include "modules/skill/SkillCommands.h"

#include "config/events/CheatsEvents.h"
#include "config/events/SkillEvent.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/scene/SkillFilters.h"
#include "modules/skill/UseSkillCommand.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/SkillCustomPools.h"
#include "widgets/Ask.h"

namespace modules::skill {

using config::CheatsEvents;
using config::SkillEvent;
using config::UiEvent;
using stores::CustomPools;

namespace {

void refreshButton(int32_t skillId) {
    // These are the ids in SkillLogic::SKILLMAP, for both sexes; other skills raise no event here.
    constexpr int32_t firstActive = 1001, lastActive = 1006;
    if (skillId >= firstActive && skillId <= lastActive) net::raise(UiEvent::MAIN_UI_SKILL_REFRESH, skillId);
}

// The list comes in messages of two kinds: those that carry skills, and an end mark that just
// raises an event. Records of the hero replace those in the store, so the cooling flag is copied
// over before the new record is filed under the same id.
void onSkillList(const net::UseSkillSyncReceVo& list) {
    if (list.action == list.MSGMAGICLIST_ACTION_END_FLAG) return net::raise(UiEvent::MAIN_SKILL_RECE_END);
    if (list.action != list.MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC) return;
    stores::SkillCustomPools& skills = CustomPools::skills();
    for (const auto& skill : list.skills) {
        // Skills of another owner are filed under that owner and leave the hero's skills and
        // buttons alone.
        if (list.ownerid != stores::heroId()) {
            skills.addAnimalSkill(list.ownerid, skill);
            continue;
        }
        // The list does not tell of cool-downs, and one may be running.
        if (const auto known = findSkill(skill->id)) skill->isCooling = known->isCooling;
        if (scene::SkillFilters::isPetSkill(skill->id)) {
            skills.setPetSkill(skill);
        } else {
            skills.setSkill(skill);
            refreshButton(skill->id);
        }
    }
    // After a slow login the skill page may be open already.
    if (list.ownerid == stores::heroId()) SkillCheatsManager::updateSkills();
}

// Serves plain information, learning and a change of level alike. The record is changed in place
// before the two events go out, since listeners may read it at once. An id that findSkill does not
// know is dropped.
void setLevel(const net::SkillActionReceVo& reply) {
    const auto skill = findSkill(reply.skillID);
    if (!skill) return;
    skill->setLevCD(reply.levCd);
    skill->level = reply.level;
    net::raise(SkillEvent::SKILL_LIST_REFRESH);
    net::raise(SkillEvent::USER_SKILL_UPDATE, reply.skillID);
    // Only a newly learned skill goes on: a pet's is entered among the pet skills, and an active
    // one of the hero has its button refreshed.
    if (reply.action != reply.MAGICINFO_LEARNNEW) return;
    if (scene::SkillFilters::isPetSkill(reply.skillID)) CustomPools::skills().setPetSkill(skill);
    refreshButton(reply.skillID);
}

void onSkillAction(const net::SkillActionReceVo& reply) {
    using Reply = net::SkillActionReceVo;
    switch (reply.action) {
    case Reply::MAGICINFO_NORMAL:
    case Reply::MAGICINFO_LEARNNEW:
    case Reply::MAGICINFO_CHANGELEV:
        return setLevel(reply);
    // Pet replies go straight to the pet skills, without findSkill, which would prefer a hero's
    // skill of the same id. No event is raised for them here.
    case Reply::PET_SKILL_INFO:
    case Reply::PET_SKILL_LEARN:
    case Reply::PET_BIND_CHANGE:
        if (const auto skill = CustomPools::skills().getPetSkill(reply.skillID)) {
            skill->level = reply.level;
            skill->bindPetId = reply.bindPetId;
        }
    }
}

// A full list and an update are handled alike: books are added one by one and nothing is removed
// first. The views are told once, after the last book.
void onBooks(const net::CheatsInfoReceVo& list) {
    if (list.action != list.CHEATS_LIST && list.action != list.CHEATS_UPDATE) return;
    for (const auto& book : list.infos) CustomPools::skills().addCheats(book);
    SkillCheatsManager::updateInfo();
}

void onSlots(const net::CheatsSlotReceVo& list) {
    if (list.action != list.SLOT_ALL && list.action != list.SLOT_ONE) return;
    for (const auto& skill : list.slots) {
        // The skill's slots are replaced as a whole, and its id is signalled after that, so a view
        // that redraws at once finds the new ones.
        CustomPools::skills().slots[skill.id] = skill.slots;
        SkillCheatsManager::updateSlot(skill.id);
    }
}

// Just tells the player how it went. The store changes when the books or slots themselves arrive,
// in onBooks and onSlots.
void onBookReply(const net::CheatsOperateReceVo& reply) {
    if (reply.result != 0) return widgets::hint("操作失败");
    if (reply.action == reply.RECE_LEARN_CHEATS) widgets::hint("学习秘籍成功");
    if (reply.action == reply.RECE_UPLEVEL_CHEATS) widgets::hint("升级秘籍成功");
}

void onScore(const net::PlayerSmallActionReceiveVo& reply) {
    // The score is the second parameter, so the message must carry at least two.
    SkillCheatsManager::updateSkillScore(reply.params[1]);
}

} // namespace

platform::Ref<config::SkillVo> findSkill(int32_t id) {
    if (config::SkillVo* const skill = CustomPools::skills().getSkill(id)) return skill;
    return CustomPools::skills().getPetSkill(id);
}

void addSkillCommands(framework::Application& application) {
    application.addCommand(SkillEvent::MSG_USE_ACTIVESKILL, useSkill);
    application.addCommand(SkillEvent::MSG_SYNC_SKILLINFO, onSkillList);
    application.addCommand(SkillEvent::MSG_SKILL_ACTION, onSkillAction);
    application.addCommand(CheatsEvents::CHEATS_INFO_RECE, onBooks);
    application.addCommand(CheatsEvents::CHEATS_SLOT_RECE, onSlots);
    application.addCommand(CheatsEvents::CHEATS_OPERATE_RECE, onBookReply);
    // The score comes as a small action and is therefore hooked to the handler of its kind, not
    // added as a command.
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_SKILL_SCORE_RECE].on(&application, onScore);
}

} // namespace modules::skill
