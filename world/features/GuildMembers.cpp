// Founding, joining and leaving a guild, the members' jobs, the notice, and alliances.

#include "net/messages/ChatMessages.h"
#include "world/features/Guild.h"

namespace world {

namespace guild {

namespace {

// Handles requests about who belongs to a guild, who holds which job and which guilds are allied.
// Applications and invitations wait in sets of player ids on the guild, alliance requests in a set
// of guild ids on the guild that was asked. A player gets a guild through admit or create, which
// both clear his waiting entries everywhere, and loses it through dismiss. Alliances are made and
// broken in setAllied, which keeps both sides equal. addGuildMembers ties the handlers to their
// actions.
constexpr int32_t openingLevel = 32, foundingFee = 500'000;
constexpr size_t baseMembers = 20, mostApplications = 5, mostAllies = 9;
constexpr uint32_t badgeRows = 10;
constexpr int64_t caretakerDelay = 20'000; // until a resident accepts an application

Player* targetPlayer(Player& player, const Request& request) {
    return findPlayer(player.world, int32_t(request.targetId));
}

Guild* targetGuild(Player& player, const Request& request) {
    return findGuild(player.world, int32_t(request.targetId));
}

// The target, if he is a member with a lower job than the player.
Player* subordinate(Player& player, const Request& request) {
    // The comparison is strict, so nobody is his own subordinate and two officers of equal job
    // have no power over each other. Null stands alike for a missing target, a member of another
    // guild and an equal or higher job.
    Player* const other = targetPlayer(player, request);
    const bool below = other && other->role->unityId == player.role->unityId &&
                       other->role->unityJob < player.role->unityJob;
    return below ? other : nullptr;
}

// Runs when a player gets a guild, so that no other guild keeps an entry for him. The delayed
// acceptance in apply relies on this: it looks only for the application and does not ask whether
// he has joined elsewhere meanwhile.
void withdrawEverywhere(Player& player) {
    for (auto& [id, guild] : guilds(player.world)) {
        guild.applicants.erase(player.id());
        guild.invited.erase(player.id());
    }
}

// An officer's badge counts those who ask to join, and the guilds that ask for an alliance.
void tellIfOfficer(Player& member) {
    if (rightsOf(member).user_add) sendApplicants(member, 1, badgeRows);
    if (rightsOf(member).union_power) sendSuitors(member, 1, badgeRows);
}

void tellOfficers(World& world, const Guild& guild) {
    for (Player* const member : membersOf(world, guild)) tellIfOfficer(*member);
}

Result admit(Player& newcomer, Guild& guild) {
    World& world = newcomer.world;
    // The hall's number is added to the twenty places: with 10 there are 30, and the next newcomer
    // is refused. The test comes before any change, so a full guild leaves his other applications
    // untouched.
    if (membersOf(world, guild).size() >= baseMembers + guild.buildings[HALL]) return GUILD_FULL;
    withdrawEverywhere(newcomer);
    setMembership(newcomer, &guild, Job::NORMAL);
    writeLog(world, guild, Logged::joined, newcomer.role->name + "加入了帮派");
    announce(world, guild);
    for (Player* const member : membersOf(world, guild))
        hint(*member, net::GameHintType::UNITY_ADD_PERSON_HINT, {}, newcomer.role->name);
    return DONE;
}

// Serves both quit and kick; how is the end of the log line, put straight after the member's name.
void dismiss(Player& member, Guild& guild, const std::string& how) {
    setMembership(member, nullptr, 0);
    writeLog(member.world, guild, Logged::left, member.role->name + how);
    announce(member.world, guild);
}

// The id is taken by value because quit passes guild.id, and the erase destroys that guild, so no
// reference to it may be used afterwards. The loop then drops the id from the remaining guilds, so
// that no alliance or request names a guild that is gone.
void dissolve(World& world, int32_t id) {
    guilds(world).erase(id);
    for (auto& [otherId, other] : guilds(world)) {
        other.allies.erase(id);
        other.suitors.erase(id);
    }
}

Outcome create(Player& player, const Request& request) {
    const std::string name = request.stringArray[0];
    const bool taken =
        std::ranges::any_of(guilds(player.world), [&](auto& entry) { return entry.second.name == name; });
    if (taken) {
        showHint(player, "该名称已被使用");
        return EXPLAINED;
    }
    if (guildOf(player) || player.role->level < openingLevel) return FAILED;
    // Payment follows the other checks, so a founder who is refused for his name, guild or level
    // keeps his coins.
    if (!pay(player, Money::coins, foundingFee)) return FAILED;
    Guild& guild = foundGuild(player.world, name);
    guild.notice = request.stringArray[1];
    withdrawEverywhere(player);
    setMembership(player, &guild, Job::LEADER);
    writeLog(player.world, guild, Logged::built, player.role->name + "创建了帮派");
    return DONE;
}

Outcome apply(Player& player, const Request& request) {
    Guild* const guild = targetGuild(player, request);
    if (!guild || guildOf(player)) return FAILED;
    if (guild->applicants.contains(player.id())) return APPLIED_ALREADY;
    // The open applications are counted over the guilds, where they are stored. With five of them
    // open, a sixth is refused.
    const auto pending = std::ranges::count_if(
        guilds(player.world), [&](auto& entry) { return entry.second.applicants.contains(player.id()); });
    if (size_t(pending) >= mostApplications) return TOO_MANY_APPLICATIONS;
    guild->applicants.insert(player.id());
    tellOfficers(player.world, *guild);

    // The guild is remembered by id and looked up again, since it may be dissolved within the 20
    // seconds, and the application may be cancelled or decided by then. Only a guild whose first
    // member is its caretaker accepts in this way; others wait for decideApplication. If admit
    // finds the guild full, the application stays open.
    after(player, caretakerDelay, [id = guild->id](Player& applicant) {
        Guild* const asked = findGuild(applicant.world, id);
        if (asked && asked->applicants.contains(applicant.id()) &&
            membersOf(applicant.world, *asked).front()->id() == asked->caretaker)
            admit(applicant, *asked);
    });
    return DONE;
}

Outcome cancelApplication(Player& player, const Request& request) {
    Guild* const guild = targetGuild(player, request);
    // The erase returns how many entries it removed, so a missing guild and a missing application
    // get the same answer.
    if (!guild || !guild->applicants.erase(player.id())) return APPLICATION_EXPIRED;
    tellOfficers(player.world, *guild);
    return DONE;
}

Outcome decideApplication(Player& player, Guild& guild, const Request& request) {
    if (!rightsOf(player).user_add) return NO_RIGHT;
    Player* const applicant = targetPlayer(player, request);
    if (applicant && guildOf(*applicant)) return APPLICANT_HAS_A_GUILD;
    // The erase is both the test and the removal. Either answer uses up the application, and a
    // second officer who decides on it later is told that it has expired.
    if (!applicant || !guild.applicants.erase(applicant->id())) return APPLICATION_EXPIRED;
    return request.action == Action::REQUEST_JOIN_ACCEPT ? admit(*applicant, guild) : DONE;
}

Outcome invite(Player& player, Guild& guild, const Request& request) {
    Player* const guest = targetPlayer(player, request);
    if (!rightsOf(player).user_add) return NO_RIGHT;
    if (!guest) return FAILED;
    // The hint spells out level 32, so its text has to change together with openingLevel.
    if (guest->role->level < openingLevel) {
        showHint(player, "对方未达到32级，不能加入帮派");
        return EXPLAINED;
    }
    if (guildOf(*guest)) return HAS_A_GUILD;
    // A repeated invitation leaves a single entry in the set, but the guest gets the message
    // again.
    guild.invited.insert(guest->id());
    const std::string leader = membersOf(player.world, guild).front()->role->name;
    sendAction(*guest, Action::INVITE_JOIN_RESULT, guest->id(), {guild.id}, {guild.name, leader});
    return DONE;
}

Outcome answerInvitation(Player& player, const Request& request) {
    Guild* const guild = targetGuild(player, request);
    // The erase comes before the branch, so refusing uses up the invitation just as accepting
    // does.
    const bool invited = guild && guild->invited.erase(player.id());
    if (request.action == Action::INVITE_JOIN_REFUSE) return DONE;
    if (!invited || guildOf(player)) return INVITATION_EXPIRED;
    const Result result = admit(player, *guild);
    return result == DONE ? Outcome({}, {guild->name}) : result;
}

Outcome quit(Player& player, Guild& guild, const Request&) {
    // Counted while the player still belongs to the guild. dissolve has to come last, because
    // dismiss still writes to the guild's log.
    const bool alone = membersOf(player.world, guild).size() == 1;
    if (player.role->unityJob == Job::LEADER && !alone) return LEADER_NOT_ALONE;
    dismiss(player, guild, "离开了帮派");
    if (alone) dissolve(player.world, guild.id);
    return DONE;
}

Outcome kick(Player& player, Guild& guild, const Request& request) {
    Player* const member = subordinate(player, request);
    if (!member || !rightsOf(player).user_del) return NO_RIGHT;
    dismiss(*member, guild, "被请出了帮派");
    showHint(*member, "你被请出了帮派");
    return DONE;
}

void appoint(Player& member, Guild& guild, int32_t job) {
    setMembership(member, &guild, job);
    writeLog(member.world, guild, Logged::job,
             member.role->name + "被任命为" + std::string(Job::getUnityJobDes(job)));
}

Outcome changeJob(Player& player, Guild& guild, const Request& request) {
    const auto job = int32_t(request.param1);
    Player* const member = subordinate(player, request);
    // The new job must lie below the giver's own, so nobody can raise another to his own job or
    // above it. The leader's place changes hands in handOver.
    if (!member || !rightsOf(player).rank_modfy || job >= player.role->unityJob) return NO_RIGHT;
    // Holders are counted before the change: where rank_num is 2 and two members have the job, a
    // third gets JOB_FULL.
    const auto holders = std::ranges::count(membersOf(player.world, guild), job,
                                            [](const Player* other) { return other->role->unityJob; });
    if (holders >= rightsOf(job).rank_num) return JOB_FULL;
    appoint(*member, guild, job);
    return DONE;
}

Outcome handOver(Player& player, Guild& guild, const Request& request) {
    Player* const heir = subordinate(player, request);
    if (!heir || player.role->unityJob != Job::LEADER) return NO_RIGHT;
    // The heir's old job has to be read before the next line makes him leader. The two swap jobs,
    // so the number of holders of each job stays the same and no rank_num test is needed.
    appoint(player, guild, heir->role->unityJob);
    appoint(*heir, guild, Job::LEADER);
    announce(player.world, guild, &player);
    return {{}, {heir->role->name}};
}

Outcome changeNotice(Player& player, Guild& guild, const Request& request) {
    if (!rightsOf(player).notice_modify) return NO_RIGHT;
    guild.notice = request.stringArray[0];
    announce(player.world, guild, &player);
    return DONE;
}

// Each pass treats one guild as own and the other as partner, so the alliance is entered or
// removed on both sides. Requests are dropped in both directions, in case each guild had asked the
// other.
void setAllied(World& world, Guild& one, Guild& other, bool allied) {
    for (const auto& [own, partner] : {std::pair(&one, &other), std::pair(&other, &one)}) {
        own->suitors.erase(partner->id);
        if (allied)
            own->allies.insert(partner->id);
        else
            own->allies.erase(partner->id);
        const std::string news = "与" + partner->name + (allied ? "结为联盟" : "解除了联盟");
        writeLog(world, *own, Logged::alliance, news);
        for (Player* const member : membersOf(world, *own)) {
            sendAllies(*member);
            showHint(*member, "本帮" + news);
        }
    }
}

// A request is stored with the guild that was asked. Asking and cancelling therefore change the
// other guild's suitors, while refusing and accepting work on the player's own.
Outcome negotiate(Player& player, Guild& guild, const Request& request) {
    Guild* const other = targetGuild(player, request);
    if (!rightsOf(player).union_power) return NO_RIGHT;
    if (!other || other == &guild) return FAILED;
    switch (request.action) {
    case Action::REQUEST_UNITY_ALLY:
        if (guild.allies.contains(other->id) || !other->suitors.insert(guild.id).second)
            return ALLIANCE_ASKED;
        tellOfficers(player.world, *other);
        return DONE;
    case Action::REQUEST_UNITY_ALLY_CANCEL:
        if (!other->suitors.erase(guild.id)) return ALLIANCE_NOT_ASKED;
        tellOfficers(player.world, *other);
        return DONE;
    case Action::REFUSE_UNITY_ALLY:
        if (!guild.suitors.erase(other->id)) return APPLICATION_EXPIRED;
        for (Player* const member : membersOf(player.world, *other))
            if (rightsOf(*member).union_power) showHint(*member, guild.name + "拒绝了结盟申请");
        return DONE;
    case Action::ACCEPT_UNITY_ALLY:
        if (!guild.suitors.contains(other->id)) return APPLICATION_EXPIRED;
        // The guild with more allies decides: 4 and 9 are refused, 8 and 8 go through. After a
        // refusal the request stays and can be accepted later.
        if (std::max(guild.allies.size(), other->allies.size()) >= mostAllies) return TOO_MANY_ALLIES;
        setAllied(player.world, guild, *other, true);
        return DONE;
    // Of the five actions registered for this handler, only UNITY_ALLY_BREAK arrives here.
    default:
        if (!guild.allies.contains(other->id)) return NOT_ALLIED;
        setAllied(player.world, guild, *other, false);
        return DONE;
    }
}

} // namespace

} // namespace guild

void addGuildMembers(World& world) {
    using namespace guild;
    // Handlers under answerAction look up a guild themselves, as the player may have none; those
    // under answerMember are handed his guild.
    answerAction(world, Action::CREATE_UNITY, create);
    answerAction(world, Action::REQUEST_JOIN, guild::apply);
    answerAction(world, Action::REQUEST_JOIN_CANCEL, cancelApplication);
    answerAction(world, Action::INVITE_JOIN_ACCEPT, answerInvitation);
    answerAction(world, Action::INVITE_JOIN_REFUSE, answerInvitation);
    answerMember(world, Action::REQUEST_JOIN_ACCEPT, decideApplication);
    answerMember(world, Action::REQUEST_JOIN_REFUSE, decideApplication);
    answerMember(world, Action::INVITE_JOIN, invite);
    answerMember(world, Action::REQUEST_QUIT, quit);
    answerMember(world, Action::KICKOUT, kick);
    answerMember(world, Action::CHANGE_RANK, changeJob);
    answerMember(world, Action::LEADER_DEMISE, handOver);
    answerMember(world, Action::MODI_POST, changeNotice);
    world.onLogin(tellIfOfficer);
    for (const uint32_t action :
         {Action::REQUEST_UNITY_ALLY, Action::REQUEST_UNITY_ALLY_CANCEL, Action::ACCEPT_UNITY_ALLY,
          Action::REFUSE_UNITY_ALLY, Action::UNITY_ALLY_BREAK})
        answerMember(world, action, negotiate);
}

} // namespace world
