/*
 * Builds the menus that open on a player and carries out what is chosen in them. Each Entry joins
 * a label to a plain function that takes the player. The two menu functions pick entries by the
 * hero's guild post or by the kind of mentor list, and show() wraps each entry in a call and
 * requests the box. These calls hold copies of the entry and the player, so they do not depend on
 * the caller's data when the choice is made later.
 */
#include "modules/chat/MenuLogic.h"

#include "config/FeatureRecords.h"
#include "config/UnityJobType.h"
#include "config/events/MailEvent.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/social/MentorCommands.h"
#include "modules/social/PlayerActions.h"
#include "modules/social/SocialNetAction.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "platform/Runtime.h"
#include "platform/text/Markup.h"
#include "stores/CityWarCustomData.h"
#include "stores/Hero.h"
#include "widgets/AlertPage.h"
#include "widgets/Ask.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::chat::MenuLogic {

using namespace config;
using namespace social::PlayerActions;
using net::raise;
using platform::make;

namespace {

using Operation = social::MentorOperateActionType;

// The label is only a view, so it must point to text that outlives the menu's construction, such
// as a literal. Set opensWindow for an action that leads to another window.
struct Entry {
    std::string_view label;
    void (*action)(const Player&);
    bool opensWindow = false;
};

// A window would open below the pop-up in which the menu was opened.
void closePopUpAround(platform::DisplayObject* object) {
    // Climbs from the object to the nearest AlertPage and closes only that one. Nothing happens
    // for a null object or one outside such a page.
    for (; object; object = object->parent())
        if (auto* const page = dynamic_cast<widgets::AlertPage*>(object)) return page->close();
}

void copyName(const Player& player) {
    platform::runtime().setClipboard(player.name);
}

void writeMail(const Player& player) {
    const auto addressee = make<FriendVo>();
    addressee->id = player.id;
    addressee->name = player.name;
    raise(MailEvent::SELECTED_SENDFRIEND, addressee);
}

// The hint comes at once and says nothing about the server's answer.
void inviteToGuild(const Player& player) {
    widgets::hint("邀请消息已经成功发出");
    guild::UnityNetLogic::inviteJoinUnity(player.id);
}

// Differs from inviteToGuild() in testing the player first and in showing no hint of its own.
void inviteToGuildByLevel(const Player& player) {
    if (canJoinGuild(player)) guild::UnityNetLogic::inviteJoinUnity(player.id);
}

// The lord of the city mutes a player.
void enableChat(int32_t playerId) {
    constexpr int32_t muteScript = 1116;
    net::runScript(muteScript, {playerId});
}

// The name is escaped because the question is markup. The id is captured by value, since the
// answer comes after this function has returned.
void mute(const Player& player) {
    widgets::ask(nullptr,
                 {.text = "是否对玩家[" + platform::escapeMarkup(player.name) + "]进行禁言",
                  .buttons = widgets::YES_NO},
                 [id = player.id] { enableChat(id); });
}

void askForMaster(const Player& player) {
    social::SocialNetAction::mentorOperate(Operation::GETMASTER, player.id);
}

// These entries are shared by both menus, so a change here shows in each of them.
constexpr Entry friendEntry{"加为好友", befriend}, inspectEntry{"查看资料", inspect, true};
constexpr Entry teamEntry{"组　　队", inviteToTeam}, whisperEntry{"私　　聊", whisper, true};

void show(const std::vector<Entry>& entries, const Player& player, platform::DisplayObject* anchor,
          std::string title) {
    const auto request = make<widgets::SuspendeBoxVo>(widgets::SuspendeBoxType::SHOW_MENU, anchor);
    request->title = std::move(title);
    for (const Entry& entry : entries) {
        const DetailVo::Call call(
            nullptr, [=, from = platform::Weak<platform::DisplayObject>(anchor)](const platform::Value&) {
                // The pop-up has to close before the action runs, or the new window would open
                // below it. The anchor is held weakly because it may vanish while the menu is
                // open; the lock then gives null and nothing is closed.
                if (entry.opensWindow) closePopUpAround(from.lock().get());
                entry.action(player);
            });
        request->details.push_back(make<DetailVo>(std::string(entry.label), platform::Value(), call));
    }
    widgets::showSuspendedBox(request);
}

} // namespace

void alterMiniMenuWindow(const Player& player, platform::DisplayObject* anchor) {
    const PlayerVo* const hero = stores::hero();
    // Without a hero there is no guild post to choose entries by, so no menu appears.
    if (!hero) return;
    std::vector<Entry> entries = {friendEntry, inspectEntry, {"复制姓名", copyName}, teamEntry, whisperEntry};
    // This relies on the numeric order of the posts: every value from ELDER upwards may invite.
    if (hero->unityJob >= UnityJobType::ELDER) entries.push_back({"邀请入派", inviteToGuild});
    // Muting takes both conditions: the hero leads his guild, and that guild is the one recorded
    // as holding the city.
    const bool rulesCity = hero->unityJob == UnityJobType::LEADER &&
                           hero->unityId == stores::CityWarCustomData::getInstance().preSeizeUnityId;
    if (rulesCity) entries.push_back({"禁　　言", mute});
    show(entries, player, anchor, player.name);
}

void showMentorMiniMenu(const Player& player, platform::DisplayObject* anchor, std::string title,
                        MentorList list) {
    std::vector<Entry> entries = {friendEntry, inspectEntry};
    // Each list adds its own entries to the two common ones. Only bonds offers team, whisper and
    // mail, and its guild invitation appears only if isCanAdd() agrees.
    switch (list) {
    case MentorList::bonds:
        entries.insert(entries.end(), {teamEntry, whisperEntry, {"发送邮件", writeMail, true}});
        if (guild::UnityLogic::isCanAdd()) entries.push_back({"邀请入派", inviteToGuildByLevel});
        break;
    case MentorList::teachers:
        entries.push_back({"拜师申请", askForMaster});
        break;
    case MentorList::disciples:
        entries.push_back({"邀请收徒", inviteDisciple});
        break;
    }
    show(entries, player, anchor, std::move(title));
}

// The counterpart of askForMaster(): the same request with the other operation, so here the hero
// offers himself as the teacher.
void inviteDisciple(const Player& player) {
    social::SocialNetAction::mentorOperate(Operation::GETDISCIPLE, player.id);
}

} // namespace modules::chat::MenuLogic
