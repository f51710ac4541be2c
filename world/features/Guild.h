// The guilds of the local servers. A member is a player whose role has the guild's id.
#pragma once

#include "config/UnityJobType.h"
#include "net/messages/GuildMessages.h"
#include "world/Feature.h"

#include <deque>
#include <set>
#include <span>

namespace world::guild {

using Action = net::UnityActionType;
using Job = config::UnityJobType;
using Request = net::UnitySendVo;

// The results of MSG_UNITY.
enum Result : uint32_t {
    DONE = 0,
    FAILED = 1,
    NO_RIGHT = 2,
    NO_RIGHT_TO_BUILD = 3,
    NO_SUPPLIES = 4,
    TOP_LEVEL = 5,
    GUILD_LEVEL_TOO_LOW = 6,
    UNKNOWN_BUILDING = 7,
    INVITATION_EXPIRED = 10,
    GUILD_FULL = 11,
    HAS_A_GUILD = 12,
    LEADER_NOT_ALONE = 13,
    JOB_FULL = 14,
    TOO_MANY_APPLICATIONS = 15,
    TOO_MANY_ALLIES = 16,
    ALLIANCE_ASKED = 17,
    ALLIANCE_NOT_ASKED = 18,
    NOT_ALLIED = 19,
    APPLICATION_EXPIRED = 20,
    APPLICANT_HAS_A_GUILD = 21,
    APPLIED_ALREADY = 23,
    EXPLAINED = 24, // by a hint of the servers; the client adds none
};

// The client colours a log entry by its kind.
enum class Logged : uint32_t {
    joined = 1,
    left = 3,
    donated = 4,
    job = 6,
    built = 9,
    depot = 12,
    alliance = 22
};

enum Building : size_t { HALL, LIBRARY, STORE, STORAGE };

struct Guild {
    int32_t id = 0;
    std::string name, notice;
    uint32_t level = 1, construction = 0, supplies = 0;
    std::array<uint32_t, 4> buildings = {1, 1, 1, 1};
    int32_t caretaker = 0; // the resident who leads a sample guild while no other member does

    std::set<int32_t> applicants, invited;    // players
    std::set<int32_t> allies, suitors;        // guilds; the suitors have asked for an alliance
    std::deque<Ref<config::UnityLogsVo>> log; // the latest first

    bool storeClosed = false;
    std::map<int32_t, int32_t> sold, depot; // amounts by item type
};

// What a player has done in his guild.
struct Member {
    uint32_t earned = 0; // all contribution so far
    uint32_t earnedToday = 0, suppliesUsed = 0;
    uint32_t spareCoins = 0; // given, but too few for a point yet
    int32_t lastSeen = 0;
    std::map<uint32_t, uint32_t> skills; // levels by skill id
};

// All guilds by id. The samples are founded at the first call, so that other plays are spared their members.
std::map<int32_t, Guild>& guilds(World& world);
Guild* findGuild(World& world, int32_t id); // null when there is none
inline Guild* guildOf(Player& player) {
    return player.role->unityId ? findGuild(player.world, player.role->unityId) : nullptr;
}
Guild& foundGuild(World& world, const std::string& name);
void foundSamples(World& world);
// Puts a hero into the guild of that name, which is founded if need be. The first such hero leads it.
void enrol(Player& player, const std::string& name);

// All guilds as a player sees them, the strongest first.
std::vector<Ref<net::UnityListItemVo>> ranking(Player& viewer);
// By job, the leader first.
std::vector<Player*> membersOf(World& world, const Guild& guild);
const config::RankPowerVo& rightsOf(int32_t job);
inline const config::RankPowerVo& rightsOf(const Player& player) {
    return rightsOf(player.role->unityJob);
}

// Changes a player's guild or job and tells everybody. A null guild takes him out of his.
void setMembership(Player& player, const Guild* guild, int32_t job);
void writeLog(World& world, Guild& guild, Logged kind, std::string text);

void sendRecord(Player& player);
// Sends the record again to all members but one, whose own answer tells him.
void announce(World& world, const Guild& guild, const Player* except = nullptr);
void sendAction(Player& player, uint32_t action, int32_t target, const Params& params = {},
                const std::vector<std::string>& texts = {});
// Gives or takes contribution, and pushes the new numbers.
void addContribution(Player& player, int64_t amount);
// Brings the player's attributes in line with the skills that he has from his guild.
void applySkills(Player& player);
void sendAllies(Player& player);
void sendApplicants(Player& player, uint32_t page, uint32_t rows);
void sendSuitors(Player& player, uint32_t page, uint32_t rows);

// What a handler answers: a result, and for a success perhaps numbers and texts.
struct Outcome {
    Outcome(Result result = DONE) : result(result) {}
    Outcome(Params params, std::vector<std::string> texts)
        : params(std::move(params)), texts(std::move(texts)) {}

    Result result = DONE;
    Params params;
    std::vector<std::string> texts;
};
// Answers an action of MSG_UNITY with its result. The second form refuses a player without a guild.
void answerAction(World& world, uint32_t action, std::function<Outcome(Player&, const Request&)> handler);
void answerMember(World& world, uint32_t action, Outcome (*handler)(Player&, Guild&, const Request&));

} // namespace world::guild
