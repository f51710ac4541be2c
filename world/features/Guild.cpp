// The guilds' records, and the lists of guilds, members, applicants and log entries.

#include "world/features/Guild.h"

#include "world/Lists.h"

namespace world {

namespace guild {

namespace {

using GuildPage = net::GetUnityListReceive;
using PlayerPage = net::GetUnityRequestJoinListReceive;

// Ids start at 1, because foundGuild raises lastId before using it. That leaves 0 free to mean "no
// guild" in a role's unityId, and a lastId of 0 to mean that nothing has been founded yet.
struct Guilds {
    std::map<int32_t, Guild> all;
    int32_t lastId = 0;
};

// Members come sorted by job, highest first, so the front one supplies the leader's name. Power is
// the sum of the members' scores. A guild without members keeps the default name and power. The
// flags that depend on the viewer are filled in by ranking.
Ref<net::UnityListItemVo> summaryOf(World& world, const Guild& guild) {
    const auto members = membersOf(world, guild);
    const auto entry = make<net::UnityListItemVo>();
    entry->id = uint32_t(guild.id);
    entry->unityName = guild.name;
    entry->level = guild.level;
    entry->num = uint32_t(members.size());
    if (!members.empty()) entry->leaderName = members.front()->role->name;
    for (const Player* member : members) entry->power += member->role->score;
    return entry;
}

// The rank is the one-based position in ranking: a guild at index 2 is third. For a player without
// a guild the search ends past the list, so among five guilds he gets 6.
uint32_t rankOf(Player& member) {
    const auto all = ranking(member);
    const auto own = std::ranges::find(all, uint32_t(member.role->unityId), &net::UnityListItemVo::id);
    return uint32_t(own - all.begin() + 1);
}

Ref<net::UnityRequestJoinListItemVo> entryOf(Player& player) {
    const auto entry = make<net::UnityRequestJoinListItemVo>();
    entry->id = uint32_t(player.id());
    entry->name = player.role->name;
    entry->level = uint32_t(player.role->level);
    entry->sex = uint32_t(player.role->sex);
    entry->rank = uint32_t(player.role->unityJob);
    entry->power = player.role->score;
    entry->isOnline = player.online();
    // lastSeen is written at logout, so it stays 0 for a player who has not logged out yet.
    entry->time = uint32_t(player.state<Member>().lastSeen);
    entry->profValue = uint32_t(balance(player, Money::contribution));
    entry->maxProfValue = player.state<Member>().earned;
    return entry;
}

// Works for any message whose record has these three fields, so the lists of players, guilds and
// log entries share one way of paging.
template <class Vo, class Entry>
void fillPage(Vo& vo, const std::vector<Entry>& all, uint32_t page, uint32_t rows) {
    // The count covers the whole list and not just this page, so that the client can tell how many
    // pages there are.
    vo.record->totalCount = uint32_t(all.size());
    vo.record->currentPage = page;
    vo.record->list = pageOf(all, page, rows);
}

void sendPlayers(Player& to, uint32_t kind, const std::vector<Player*>& players, uint32_t page,
                 uint32_t rows) {
    std::vector<Ref<net::UnityRequestJoinListItemVo>> entries;
    // Entries are built for all the players, even those outside the page, since fillPage counts
    // and cuts the finished list.
    for (Player* const player : players) entries.push_back(entryOf(*player));
    to.send<PlayerPage>(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, [&](PlayerPage& vo) {
        vo.kind = kind;
        fillPage(vo, entries, page, rows);
    });
}

void listMembers(Player& player, const Request& request) {
    const Guild* const guild = guildOf(player);
    if (!guild) return;
    // In an order that a promotion does not change: the client asks again only for the page that it shows.
    auto members = membersOf(player.world, *guild);
    std::ranges::sort(members, {}, &Player::id);
    sendPlayers(player, PlayerPage::MEMBERS, members, request.param1, request.param2);
}

void sendGuilds(Player& player, uint32_t kind, const std::vector<Ref<net::UnityListItemVo>>& entries,
                uint32_t page, uint32_t rows) {
    player.send<GuildPage>(Protocol::MSG_UNITY_LIST, [&](GuildPage& vo) {
        vo.kind = kind;
        fillPage(vo, entries, page, rows);
    });
}

// A member gets the other guilds as possible allies.
void listGuilds(Player& player, const Request& request) {
    auto entries = ranking(player);
    // A player without a guild has unityId 0, which no guild uses, so nothing is removed for him.
    std::erase_if(entries, [&](const auto& entry) { return int32_t(entry->id) == player.role->unityId; });
    sendGuilds(player, guildOf(player) ? GuildPage::ALLIES : GuildPage::GUILDS, entries, request.param1,
               request.param2);
}

void listLog(Player& player, const Params& params) {
    const Guild* const guild = guildOf(player);
    if (!guild) return;
    player.send<net::UnityLogsReceive>(Protocol::MSG_UNITY_LOGS, [&](auto& vo) {
        vo.unityId = uint32_t(guild->id);
        // The log is a deque and fillPage takes a vector, hence the copy. Its order stays, so the
        // first page holds the latest entries.
        fillPage(vo, std::vector(guild->log.begin(), guild->log.end()), uint32_t(params[0]),
                 uint32_t(params[1]));
    });
}

// Serves both answers to a request and unasked pushes. The subject is the player whom the message
// is about, who need not be the one receiving it: setMembership tells everybody about one player.
void sendResult(Player& player, uint32_t action, int32_t subject, int32_t target, const Outcome& outcome) {
    player.send<net::UnityReceiveVo>(Protocol::MSG_UNITY, [&](auto& vo) {
        vo.action = action;
        vo.result = outcome.result;
        vo.userId = uint32_t(subject);
        vo.targetId = uint32_t(target);
        vo.param1 = uint32_t(outcome.params[0]);
        vo.param2 = uint32_t(outcome.params[1]);
        vo.param3 = uint32_t(outcome.params[2]);
        for (const std::string& text : outcome.texts) vo.stringArray.push_back(text);
    });
}

// The caretaker does not count, so a sample guild that only its resident leads is still free for a
// hero to lead.
bool hasOwnLeader(World& world, const Guild& guild) {
    return std::ranges::any_of(membersOf(world, guild), [&](const Player* member) {
        return member->role->unityJob == Job::LEADER && member->id() != guild.caretaker;
    });
}

// For the options of a hero: the caretaker makes way for him, or takes the lead back.
void appoint(Player& player, const Guild& guild, int32_t job) {
    // The hero's job must be set first, because hasOwnLeader reads the jobs as they stand now. If
    // he becomes leader, the caretaker drops to SUB_LEADER; if he then goes down to NORMAL and
    // nobody else leads, the caretaker becomes LEADER again.
    setMembership(player, &guild, job);
    if (Player* const caretaker = findPlayer(player.world, guild.caretaker))
        setMembership(*caretaker, &guild, hasOwnLeader(player.world, guild) ? Job::SUB_LEADER : Job::LEADER);
}

void grantContribution(Player& player, int64_t amount) {
    // The amount is the balance to end up with, so only the difference is booked. From 200, asking
    // for 500 adds 300, while asking for 100 takes 100 and leaves the total ever earned as it was.
    addContribution(player, amount - balance(player, Money::contribution));
}

} // namespace

std::map<int32_t, Guild>& guilds(World& world) {
    // Code that needs the guilds should come through here and not read the state directly, or it
    // may run before the samples exist. Once foundGuild has raised lastId, this test no longer
    // holds.
    if (world.state<Guilds>().lastId == 0) foundSamples(world);
    return world.state<Guilds>().all;
}

Guild* findGuild(World& world, int32_t id) {
    // The map's nodes do not move, so the pointer stays valid while other guilds are founded. It
    // ends when this guild is erased.
    const auto found = guilds(world).find(id);
    return found == guilds(world).end() ? nullptr : &found->second;
}

Guild& foundGuild(World& world, const std::string& name) {
    // Reads the state directly, because guilds() would start founding the samples while lastId is
    // still 0. Names are not compared here; enrol searches for the name before it calls this.
    Guilds& state = world.state<Guilds>();
    Guild& guild = state.all[++state.lastId];
    guild.id = state.lastId;
    guild.name = name;
    return guild;
}

void enrol(Player& player, const std::string& name) {
    Guild* named = nullptr;
    // Going through guilds() also makes sure that the samples exist before the name is judged to
    // be new. If several guilds share the name, the one with the highest id is taken.
    for (auto& [id, guild] : guilds(player.world))
        if (guild.name == name) named = &guild;
    if (!named) named = &foundGuild(player.world, name);
    // A guild founded just now has no leader, so its first hero becomes one. The same happens in a
    // sample guild that only its caretaker leads; appoint then moves the caretaker down.
    appoint(player, *named, hasOwnLeader(player.world, *named) ? Job::NORMAL : Job::LEADER);
}

// No member list is stored: the roles are the only record, and each call scans the players. A
// change of unityId therefore takes effect at once, but a result kept across setMembership can be
// out of date.
std::vector<Player*> membersOf(World& world, const Guild& guild) {
    std::vector<Player*> members;
    for (const auto& player : world.game->players())
        if (player->role->unityId == guild.id) members.push_back(player.get());
    // Higher job numbers come first, which callers rely on when they take the front member as
    // leader. The stable sort keeps players of equal job in the order of the game's list.
    std::ranges::stable_sort(members, std::greater(),
                             [](const Player* member) { return member->role->unityJob; });
    return members;
}

// A job without a row, such as the 0 of a player outside a guild, gets one shared default row, so
// callers can read a right without testing for null.
const config::RankPowerVo& rightsOf(int32_t job) {
    static const auto none = make<config::RankPowerVo>();
    const config::RankPowerVo* const row = tables().rankPower.find(job);
    return row ? *row : *none;
}

// The entries are made anew for each call, so a caller may remove some without touching the
// guilds. An application is looked up by the viewer's own id, alliances and requests for them by
// his guild's id.
std::vector<Ref<net::UnityListItemVo>> ranking(Player& viewer) {
    std::vector<Ref<net::UnityListItemVo>> entries;
    for (const auto& [id, guild] : guilds(viewer.world)) {
        const auto& entry = entries.emplace_back(summaryOf(viewer.world, guild));
        entry->isRequest = guild.applicants.contains(viewer.id());
        entry->isAlly = guild.allies.contains(viewer.role->unityId);
        entry->isRequestAlly = guild.suitors.contains(viewer.role->unityId);
    }
    // Guilds of equal power stay in the order of their ids, so pages and ranks do not jump between
    // calls.
    std::ranges::stable_sort(entries, std::greater(), &net::UnityListItemVo::power);
    return entries;
}

// The role holds a copy of the guild's name beside its id. Without a guild the id and the job both
// become 0 and the name empty, whatever job was passed.
void setMembership(Player& player, const Guild* guild, int32_t job) {
    config::PlayerVo& role = *player.role;
    role.unityId = guild ? guild->id : 0;
    role.unityJob = guild ? job : 0;
    role.unityName = guild ? guild->name : "";
    const Outcome news({role.unityJob}, {role.unityName});
    // The role is already changed when this goes out. The player himself is among the listeners if
    // he is in the scene; those outside it are skipped.
    for (const auto& listener : player.world.game->players())
        if (listener->inScene)
            sendResult(*listener, Action::UPDATE_UNITY_INFO, player.id(), role.unityId, news);
    // His allies follow from his guild, so the list is sent again. After leaving, it holds only
    // his own id.
    if (player.inScene) sendAllies(player);
}

// Adding at the front keeps the latest entry first, the order in which listLog pages the log.
void writeLog(World& world, Guild& guild, Logged kind, std::string text) {
    const auto& entry = guild.log.emplace_front(make<config::UnityLogsVo>());
    entry->time = serverTime(world);
    entry->type = uint32_t(kind);
    entry->context = std::move(text);
}

void sendRecord(Player& player) {
    const Guild* const guild = guildOf(player);
    if (!guild) return;
    player.send<net::GetUnityInfoReceiveVo>(Protocol::MSG_UNITY_INFO, [&](auto& vo) {
        const auto summary = summaryOf(player.world, *guild);
        vo.unityId = summary->id;
        vo.unityName = guild->name;
        vo.unityPost = guild->notice;
        // The front member exists without a check: guildOf has found this guild through the
        // player's own role, so he is a member himself.
        vo.leaderId = uint32_t(membersOf(player.world, *guild).front()->id());
        vo.leaderName = summary->leaderName;
        vo.memberAmount = summary->num;
        vo.warScore = summary->power;
        vo.rank = rankOf(player);
        vo.unityLevel = guild->level;
        vo.unityGrow = guild->construction;
        vo.unityMoney = guild->supplies;
        vo.buildBaseLevel = guild->buildings[HALL];
        vo.buildBookstoreLevel = guild->buildings[LIBRARY];
        vo.buildShopLevel = guild->buildings[STORE];
        vo.buildStorageLevel = guild->buildings[STORAGE];
        // These two numbers belong to the receiving player, not to the guild.
        vo.proffer = uint32_t(balance(player, Money::contribution));
        vo.historyProffer = player.state<Member>().earned;
    });
}

// Each member gets a record built for him, since it includes his own contribution; one shared
// message would not do.
void announce(World& world, const Guild& guild, const Player* except) {
    for (Player* const member : membersOf(world, guild))
        if (member != except) sendRecord(*member);
}

// The action number goes out as given, while answerAction adds its offset. The player is also the
// subject of the message.
void sendAction(Player& player, uint32_t action, int32_t target, const Params& params,
                const std::vector<std::string>& texts) {
    sendResult(player, action, player.id(), target, {params, texts});
}

void addContribution(Player& player, int64_t amount) {
    Member& member = player.state<Member>();
    // Only gains raise the lifetime total. A gain of 50 followed by a cost of 20 leaves earned 50
    // higher and the balance 30 higher.
    if (amount > 0) member.earned += uint32_t(amount);
    give(player, Money::contribution, amount);
    // The change is booked for offline players too; only the message is left out. It comes after
    // the booking because it reads the new balance.
    if (!player.online()) return;
    sendAction(
        player, Action::UPDATE_UNITY_PROFFER, 0,
        {int32_t(rankOf(player)), int32_t(balance(player, Money::contribution)), int32_t(member.earned)});
}

void sendAllies(Player& player) {
    // The player's id comes first and the allied guilds' ids follow, so a list of one means no
    // allies.
    std::vector<int32_t> params = {player.id()};
    if (const Guild* const guild = guildOf(player))
        params.insert(params.end(), guild->allies.begin(), guild->allies.end());
    sendSmallAction(player, Small::MSG_SMALL_ACTION_SYNCHRONIZE_UNIONIFO, params);
}

void sendApplicants(Player& player, uint32_t page, uint32_t rows) {
    const Guild* const guild = guildOf(player);
    if (!guild) return;
    std::vector<Player*> applicants;
    // The set is ordered by id, so applicants are listed by player id and not by when they
    // applied.
    for (const int32_t id : guild->applicants) applicants.push_back(findPlayer(player.world, id));
    sendPlayers(player, PlayerPage::JOIN_REQUESTS, applicants, page, rows);
}

void sendSuitors(Player& player, uint32_t page, uint32_t rows) {
    const Guild* const guild = guildOf(player);
    if (!guild) return;
    auto entries = ranking(player);
    // Filtering the ranking, instead of walking the suitors, keeps the strongest first and drops
    // ids for which no guild exists.
    std::erase_if(entries, [&](const auto& entry) { return !guild->suitors.contains(int32_t(entry->id)); });
    sendGuilds(player, GuildPage::ALLY_REQUESTS, entries, page, rows);
}

void answerAction(World& world, uint32_t action, std::function<Outcome(Player&, const Request&)> handler) {
    constexpr uint32_t resultOffset = 1000;
    world.answer<Request>(Protocol::MSG_UNITY, int32_t(action), [=](Player& player, const Request& request) {
        // The handler runs to its end before the answer is sent, so whatever it pushes goes out
        // ahead of the result. Action 5, for example, is answered as 1005.
        const Outcome outcome = handler(player, request);
        sendResult(player, action + resultOffset, player.id(), int32_t(request.targetId), outcome);
    });
}

void answerMember(World& world, uint32_t action, Outcome (*handler)(Player&, Guild&, const Request&)) {
    answerAction(world, action, [handler](Player& player, const Request& request) {
        Guild* const guild = guildOf(player);
        // The handler gets a reference and needs no null check of its own. A player without a
        // guild is answered with FAILED, not with silence.
        return guild ? handler(player, *guild, request) : Outcome(FAILED);
    });
}

} // namespace guild

void addGuild(World& world) {
    using namespace guild;
    constexpr uint16_t id = Protocol::MSG_UNITY;
    // These requests are answered outside answerAction, because their replies are messages of
    // their own and not a result of MSG_UNITY.
    world.answer<Request>(id, Action::GET_UNITY_INFO,
                          [](Player& player, const Request&) { sendRecord(player); });
    world.answer<Request>(id, Action::GET_UNITY_MEMBER_LIST, listMembers);
    world.answer<Request>(id, Action::Get_UNITY_LIST, listGuilds);
    world.answer<Request>(
        id, Action::GET_UNITY_ALLY_REQUEST_LIST,
        [](Player& player, const Request& request) { sendSuitors(player, request.param1, request.param2); });
    world.answer<Request>(id, Action::GET_UNITY_REQUEST_LIST, [](Player& player, const Request& request) {
        sendApplicants(player, request.param1, request.param2);
    });
    world.smallAction(Small::GET_UNITY_LOGS, listLog);

    world.onLogin([](Player& player) {
        if (guildOf(player)) sendAllies(player);
    });
    world.onLogout([](Player& player) { player.state<Member>().lastSeen = serverTime(player.world); });
    // Only the day's share starts again; earned keeps the lifetime total.
    world.onNewDay([](Player& player) { player.state<Member>().earnedToday = 0; });

    world.heroOption("guild", [](Player& player, const Word& name) { enrol(player, name.text); });
    // Needs a guild already set, as by the "guild" option; without one it does nothing.
    world.heroOption("job", [](Player& player, const Word& job) {
        if (const Guild* const guild = guildOf(player)) appoint(player, *guild, int32_t(job.number()));
    });
    world.heroOption("contribution", [](Player& player, const Word& amount) {
        grantContribution(player, int64_t(amount.number()));
    });
}

} // namespace world
