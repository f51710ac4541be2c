/*
 * Builds a pop-up menu for one guild member and ties each entry to a request or an event.
 * Everybody gets the first two entries; those for changing the job need the right to modify, and
 * the one for removal needs a second right on top. The actions run after this code has returned,
 * so they hold copies of the member's id, job and name.
 */
#include "modules/guild/views/MemberMenu.h"

#include "config/events/FriendEventList.h"
#include "modules/scene/ShieldOperateManager.h"
#include "stores/FriendCustomRoles.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::guild {

namespace {

enum ButtonColour : int32_t { YELLOW = 1, BLUE = 2, RED = 3 };

bool mayChangeJobs() {
    return scene::ShieldOperateManager::allows(scene::ShieldType::CITY_WAR);
}

// The job is the one the member holds now. Raising a sub leader costs the hero his own post, so
// that case is asked about first; other jobs are sent at once.
void promote(const DisplayObject* owner, int32_t id, int32_t job) {
    if (!mayChangeJobs()) return;
    const auto send = [=] { UnityNetLogic::jobUpgrade(id, job); };
    if (job != UnityJobType::SUB_LEADER) return send();
    ask(owner, {.text = "对副帮主提升会使你失去帮主职位,是否继续?", .title = "消息", .buttons = YES_NO},
        send);
}

void demote(int32_t id, int32_t job) {
    if (mayChangeJobs()) UnityNetLogic::jobDecline(id, job);
}

// The right is tested again at the press, as it may have changed since the menu was built.
void kick(const DisplayObject* owner, int32_t id, const std::string& name) {
    if (!UnityLogic::isCanKillPerson()) return;
    ask(owner, {.text = "你确定要将" + inColour(colours::yellow, name) + "踢出帮派吗?", .title = "消息"},
        [id] { UnityNetLogic::kichout(id); });
}

} // namespace

void showMemberMenu(const net::UnityRequestJoinListItemVo& member, DisplayObject& anchor) {
    const auto menu = make<SuspendeBoxVo>(SuspendeBoxType::SHOW_MENU, &anchor);
    menu->title = member.name;
    // The helper refers to local variables and is used just within this function; the action it is
    // given is copied into the menu's entry and outlives the call.
    const auto offer = [&](const char* label, ButtonColour colour, std::function<void()> action) {
        const config::DetailVo::Call call(&anchor, [action](const Value&) { action(); });
        menu->details.emplace_back(make<config::DetailVo>(label, Value(), call))->btnType = colour;
    };

    const auto id = int32_t(member.id), job = int32_t(member.rank);
    offer("加为好友", YELLOW, [id] {
        net::raise(config::FriendEventList::FRIEND_ADD_ROLE, id, int32_t(stores::FriendTypes::FRIEND));
    });
    offer("查看资料", YELLOW, [id] { net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, id); });
    if (UnityLogic::isCanModi()) {
        // The menu closes when its button is pressed, so the questions belong to the anchor.
        const DisplayObject* const owner = &anchor;
        offer("职位提升", BLUE, [=] { promote(owner, id, job); });
        offer("职位下降", YELLOW, [=] { demote(id, job); });
        if (UnityLogic::isCanRemove())
            offer("踢出帮派", RED, [=, name = member.name] { kick(owner, id, name); });
    }
    showSuspendedBox(menu);
}

} // namespace modules::guild
