// The skills that a player knows.

#include "net/messages/CombatMessages.h"
#include "world/Feature.h"

namespace world {

using List = net::UseSkillSyncReceVo;

static void sendSkills(Player& player) {
    for (const int32_t action :
         {List::MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC, List::MSGMAGICLIST_ACTION_END_FLAG})
        player.send<List>(Protocol::PLAYER_SKILL_SYNC, [&](auto& vo) {
            vo.action = action;
            vo.ownerid = player.id();
            if (action == List::MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC) vo.skills = player.skills;
        });
}

void addSkills(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYSKILLLIST, sendSkills);
    world.newcomer([](Player& player) {
        for (const int32_t id : {1001, 1002, 1003}) {
            const auto skill = make<config::SkillVo>();
            skill->id = id;
            skill->level = 1;
            player.skills.push_back(skill);
        }
    });
}

} // namespace world
