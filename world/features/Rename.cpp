// New names for roles and guilds, at the registrar in the city.

#include "world/features/Dialogs.h"
#include "world/features/Guild.h"

namespace world {

using net::RenameInfoReceVo;
using net::RenameInfoSendVo;

namespace {

constexpr int32_t registrar = 302;
constexpr int32_t roleCard = 610'013, guildCard = 610'014;
// The second value follows from the first: guildWindow is 8.
enum Window : int32_t { roleWindow = 7, guildWindow }; // kinds of MSG_OPEN_CUSTOM_DIY_NOTICE

void openWindow(Player& player, Window window) {
    sendSmallAction(player, Small::MSG_OPEN_CUSTOM_DIY_NOTICE, {window});
}

// Compares exact names over all players, the asker included, so asking for one's present name is
// refused as well. A guild's name is found through the copies its members carry.
bool isTaken(World& world, const std::string& name, bool ofRole) {
    return std::ranges::any_of(world.game->players(), [&](const auto& player) {
        return (ofRole ? player->role->name : player->role->unityName) == name;
    });
}

// A card pays for the new name, or else the card's price in the mall. It is free for a role or guild that
// lost its name when servers were merged, and is called by its id.
bool payForName(Player& player, bool ofRole) {
    const config::PlayerVo& role = *player.role;
    // A role with id 1234 that is called "1234" pays nothing.
    if (ofRole ? role.name == std::to_string(role.id) : role.unityName == std::to_string(role.unityId))
        return true;
    const int32_t card = ofRole ? roleCard : guildCard;
    if (takeItems(player, card)) return true;
    const auto* const offer = config::GoodsConfig::getShopVoByType(card);
    // Without an offer in the mall there is no price, so the renaming fails.
    return offer && payGiftOrIngots(player, offer->price);
}

void rename(Player& player, const RenameInfoSendVo& request) {
    World& world = player.world;
    const bool ofRole = request.sAction == RenameInfoReceVo::ROLE;
    const bool taken = isTaken(world, request.szNewName, ofRole);
    if (taken) showHint(player, "该名称已被使用");
    // Payment comes last, so a taken name or a missing guild costs nothing.
    const bool done = (ofRole || guild::guildOf(player)) && !taken && payForName(player, ofRole);
    if (done && ofRole) player.role->name = request.szNewName;
    if (done && !ofRole) guild::guildOf(player)->name = request.szNewName;
    for (const auto& other : world.game->players()) {
        const bool member = !ofRole && other->role->unityId == player.role->unityId;
        // Each member's role holds its own copy of the guild's name, so the guild's record alone
        // is not enough. The loop includes the asker, whose copy changes here too.
        if (done && member) other->role->unityName = request.szNewName;
        const bool near = other->inScene && placeOf(*other).isWith(placeOf(player));
        // The asker gets an answer either way. Others hear only of a success, and only if they
        // share the renamed guild or stand near him.
        if (other.get() != &player && !(done && (member || near))) continue;
        other->send<RenameInfoReceVo>(Protocol::MSG_RENAME, [&](auto& vo) {
            vo.sAction = request.sAction;
            // 0 means success and 1 failure.
            vo.sResult = !done;
            vo.nId = request.nId;
            vo.szNewName = request.szNewName;
        });
    }
}

} // namespace

void addRename(World& world) {
    world.answer<RenameInfoSendVo>(Protocol::MSG_RENAME, rename);
    world.onTalk([](Player& player, const Figure& npc, Dialog& dialog) {
        if (npc.type != registrar) return;
        // Only a guild leader has two names to choose from; everyone else goes straight to the
        // window for the role, with no dialog shown.
        dialog.shown = player.role->unityJob == guild::Job::LEADER;
        if (!dialog.shown) return openWindow(player, roleWindow);
        addChoice(dialog,
                  {Choice::ask, "修改角色昵称", [](Player& leader) { openWindow(leader, roleWindow); }});
        addChoice(dialog,
                  {Choice::ask, "修改帮派名称", [](Player& leader) { openWindow(leader, guildWindow); }});
    });
    world.veteran([](Player& player) { giveItem(player, roleCard); });
}

} // namespace world
