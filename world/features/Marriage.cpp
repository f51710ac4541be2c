// Couples: the proposal at the weaver girl, the couple's skills and treasury, and the divorce.

#include "net/messages/BondMessages.h"
#include "world/features/Dialogs.h"
#include "world/features/Guild.h"
#include "world/features/Social.h"

namespace world {

namespace {

using Request = net::MarryOpertSendVo;
using Reply = net::MarryOpertReceVo;

constexpr int32_t weaverGirl = 3500, diamond = 623500, weddingLevel = 50;
constexpr uint32_t firstSkill = 13500, topSkillLevel = 10, mostIntimacy = 9999;
constexpr int64_t weddingPrice = 99'999, divorcePrice = 8'888'888;

// The numbers go to the client as they are. Unnumbered names follow on from the one above, as
// topLevel is 15 and otherMarried 22, so a name put in between would shift those after it.
enum Result : uint32_t {
    done,
    failed,
    noTeam,
    notTwo,
    offline,
    tooYoung,
    sameSex,
    married,
    noCoins = 12,
    noIntimacy = 14,
    topLevel,
    divorceFailed = 18,
    skillFailed = 21,
    otherMarried
};

// Each spouse has his own copy, so the two can differ in intimacy and skills. The suitor is the id
// of the latest proposer still waiting for an answer, or 0.
struct Marriage {
    int32_t since = 0, suitor = 0;
    uint32_t intimacy = 0;
    std::array<uint32_t, 2> skills{};
};

// Kept for each player and day, so both spouses can collect.
struct Treasury {
    bool collected = false;
};

// Null both for the unmarried and when the spouse cannot be found, and the callers treat the two
// alike.
Player* spouseOf(Player& player) {
    return player.role->mateId > 0 ? findPlayer(player.world, player.role->mateId) : nullptr;
}

void sendResult(Player& player, uint32_t action, Result result) {
    player.send<Reply>(Protocol::MSG_MARRY_OPEART, [&](Reply& reply) {
        reply.sAction = action;
        reply.sResult = result;
    });
}

// A proposal, or the answer to one.
void sendWord(Player& player, uint32_t action, const Player& speaker, uint32_t value) {
    player.send<Reply>(Protocol::MSG_MARRY_OPEART, [&](Reply& reply) {
        reply.sAction = action;
        reply.nTargetid = uint32_t(speaker.id());
        // For a proposal this is the item type of the diamond, for an answer 1 for yes or 0 for
        // no.
        reply.nParam1 = value;
        reply.nStrs.push_back(speaker.role->name);
    });
}

void sendSpouse(Player& player) {
    player.send<net::RoleExtendReceVo>(Protocol::MSG_ROLEEXTEND, [&](auto& told) {
        told.sAction = net::RoleExtendReceVo::SYNC_USERDATA_TYPE_MARRY;
        told.nUserid = uint32_t(player.id());
        told.nTargetid = uint32_t(player.role->mateId);
        told.nStrs.push_back(player.role->mateName);
    });
}

// Changes one side only, so a wedding or divorce must call it for both. A null spouse means
// divorced.
void setSpouse(Player& player, const Player* spouse) {
    player.role->mateId = spouse ? spouse->id() : 0;
    player.role->mateName = spouse ? spouse->role->name : "";
    // Replaces the whole record: intimacy, skills and any waiting suitor go back to zero, at a
    // divorce as well as at a wedding.
    player.state<Marriage>() = {.since = serverTime(player.world)};
    sendSpouse(player);
}

void wed(Player& one, Player& other) {
    setSpouse(one, &other);
    setSpouse(other, &one);
}

void acceptOrRefuse(Player& player, bool accept) {
    // Taking the suitor out at once means a proposal can be answered only once, whatever comes of
    // it.
    Player* const suitor = findPlayer(player.world, std::exchange(player.state<Marriage>().suitor, 0));
    // Either of them may have married someone else since the proposal, so this is checked again
    // here.
    if (!suitor || spouseOf(*suitor) || spouseOf(player))
        return sendResult(player, Reply::ACTION_MARRY_RESULT, failed);
    // Only a yes needs the suitor present. The proposal is used up by now, so he would have to
    // propose again.
    if (accept && !isPresent(*suitor)) return sendResult(player, Reply::ACTION_MARRY_RESULT, offline);
    sendWord(*suitor, Reply::ACTION_INVITE_ACK, player, accept);
    if (!accept) return;
    // The suitor pays now, not when proposing, and may have spent his coins meanwhile. In that
    // case both are told noCoins and stay unmarried.
    const bool paid = pay(*suitor, Money::coins, weddingPrice);
    if (paid) wed(*suitor, player);
    for (Player* const each : {suitor, &player}) {
        sendResult(*each, Reply::ACTION_MARRY_RESULT, paid ? done : noCoins);
        if (!paid) continue;
        giveItem(*each, diamond);
        // The name is the partner's, which wed has already filled in by this point.
        showHint(*each, "恭喜你与" + each->role->mateName + "喜结连理！");
    }
}

// Only checks and passes on the question. The order of the checks decides which reason the player
// hears when several apply.
Result propose(Player& player) {
    const auto team = teamOf(player);
    if (spouseOf(player)) return married;
    if (team.size() != 2) return team.empty() ? noTeam : notTwo;
    // The comparison serves as the index: if the player is first in the team it is 1 and picks the
    // second member, otherwise 0 picks the first.
    Player& other = *team[team[0] == &player];
    if (!isPresent(other)) return offline;
    if (std::min(player.role->level, other.role->level) < weddingLevel) return tooYoung;
    if (player.role->sex == other.role->sex) return sameSex;
    if (spouseOf(other)) return otherMarried;
    // Looks at the balance without taking anything; acceptOrRefuse takes the coins.
    if (balance(player, Money::coins) < weddingPrice) return noCoins;
    // A later proposal replaces an earlier one that has not been answered. It must be stored
    // before the townsman's answer below, which reads it.
    other.state<Marriage>().suitor = player.id();
    sendWord(other, Reply::ACTION_INVITE_REQ, player, diamond);
    answerAsTownsman(other, [](Player& townsman) { acceptOrRefuse(townsman, true); });
    return done;
}

void offerProposal(Player& player) {
    const Result result = propose(player);
    // Here done means only that the question went out. Sending it as a marriage result would tell
    // the client that the wedding had taken place.
    if (result == done) return showHint(player, "求婚已送出");
    sendResult(player, Reply::ACTION_MARRY_RESULT, result);
}

// The values are given by position, so their order must not change.
net::MarryInfoVo recordOf(Player& player) {
    const config::PlayerVo& role = *player.role;
    return {player.state<Marriage>().intimacy,
            mostIntimacy,
            uint32_t(role.id),
            uint32_t(role.sex),
            uint32_t(role.level),
            uint32_t(role.score),
            uint32_t(role.mapId),
            isPresent(player),
            uint32_t(player.state<guild::Member>().lastSeen),
            role.name};
}

// The price of the next level grows with the present one: at level 3 it is 4 * 100 = 400 intimacy
// and 4 * 300,000 = 1,200,000 coins. The client's display and raiseSkill both use this record, so
// they agree on the price. The index must be 0 or 1, as at() throws otherwise.
net::MarryInfoVo skillOf(Player& player, uint32_t index) {
    constexpr uint32_t intimacyStep = 100, coinStep = 300'000;
    net::MarryInfoVo skill;
    skill.nParan1 = firstSkill + index;
    skill.nParan2 = player.state<Marriage>().skills.at(index);
    skill.nParan3 = (skill.nParan2 + 1) * intimacyStep;
    skill.nParan4 = (skill.nParan2 + 1) * coinStep;
    return skill;
}

void sendRecords(Player& player, const Request&) {
    Player* const spouse = spouseOf(player);
    if (!spouse) return;
    const auto send = [&](uint32_t type, const net::MarryInfoVo& first, const net::MarryInfoVo& second) {
        player.send<net::MarryInfoReceVo>(Protocol::MSG_MARRY_INFO, [&](auto& info) {
            info.nType = type;
            info.nParam1 = uint32_t(player.state<Marriage>().since);
            info.vos.push_back(first);
            info.vos.push_back(second);
            info.unCount = uint32_t(info.vos.size());
        });
    };
    // The player's own record goes first, then the spouse's. The second message holds his own two
    // skills.
    send(net::MarryInfoReceVo::TYPE_MARRY, recordOf(player), recordOf(*spouse));
    send(net::MarryInfoReceVo::TYPE_SKILL, skillOf(player, 0), skillOf(player, 1));
}

void raiseSkill(Player& player, const Request& request) {
    const auto refuse = [&](Result result) { sendResult(player, Reply::ACTION_MAGIC_UPLEV, result); };
    Marriage& marriage = player.state<Marriage>();
    // The subtraction is unsigned: 13500 and 13501 give 0 and 1, while a smaller number wraps
    // round to a huge one, which the size check below refuses.
    const uint32_t index = request.nParam1 - firstSkill;
    if (!spouseOf(player) || index >= marriage.skills.size()) return refuse(skillFailed);
    const net::MarryInfoVo before = skillOf(player, index);
    if (before.nParan2 >= topSkillLevel) return refuse(topLevel);
    if (marriage.intimacy < before.nParan3) return refuse(noIntimacy);
    // Last of the checks, because it takes the coins. The intimacy has been found sufficient
    // above, so the subtraction below cannot wrap.
    if (!pay(player, Money::coins, before.nParan4)) return refuse(noCoins);
    marriage.intimacy -= before.nParan3;
    ++marriage.skills[index];
    player.send<Reply>(Protocol::MSG_MARRY_OPEART, [&](Reply& reply) {
        // Read again after the raise, so the reply carries the new level and the price of the one
        // after it.
        const net::MarryInfoVo now = skillOf(player, index);
        reply.sAction = Reply::ACTION_MAGIC_UPLEV;
        reply.nParam1 = now.nParan1;
        reply.nParam2 = now.nParan2;
        reply.nParam3 = now.nParan3;
        reply.nParam4 = now.nParan4;
        reply.nParam5 = marriage.intimacy;
    });
}

void divorce(Player& player, const Request& request) {
    Player* const spouse = spouseOf(player);
    // The request must name the present spouse. The one who asks pays the whole price.
    if (!spouse || spouse->id() != int32_t(request.nTargetid))
        return sendResult(player, Reply::ACTION_MARRY_CLOSE, divorceFailed);
    if (!pay(player, Money::coins, divorcePrice))
        return sendResult(player, Reply::ACTION_MARRY_CLOSE, noCoins);
    // The spouse was looked up beforehand, since the first pass clears the id that leads to him.
    for (Player* const each : {&player, spouse}) {
        setSpouse(*each, nullptr);
        sendResult(*each, Reply::ACTION_MARRY_CLOSE, done);
    }
}

void collectTreasury(Player& player, const Request&) {
    constexpr int64_t daily = 5200;
    // The spouse is checked first, so an unmarried player does not use up his daily turn. The
    // exchange marks the day and tells whether it was marked before.
    if (spouseOf(player) && !std::exchange(player.today<Treasury>().collected, true))
        give(player, Money::coins, daily);
}

void growIntimacy(Player& player, const Figure&) {
    Player* const spouse = spouseOf(player);
    // Team 0 means no team, and without that check two players without a team would count as
    // together.
    if (!spouse || player.role->teamId == 0 || spouse->role->teamId != player.role->teamId) return;
    for (Player* const each : {&player, spouse}) {
        uint32_t& intimacy = each->state<Marriage>().intimacy;
        // A kill by either adds 1 to both, up to 9999. The counts still drift apart because
        // raiseSkill spends only the player's own.
        intimacy = std::min(intimacy + 1, mostIntimacy);
    }
}

void marryVeteran(Player& player) {
    constexpr int32_t monthSeconds = 30 * 24 * 3600;
    Player& spouse = *townsfolk(player.world)[player.role->sex == 0 ? 1 : 0];
    // There is one townsman for each sex, so a later veteran may find his already married and then
    // stays single.
    if (spouseOf(spouse)) return;
    wed(player, spouse);
    // Must follow wed, which resets this record. The townsman's side keeps its fresh one.
    player.state<Marriage>() = {
        .since = serverTime(player.world) - monthSeconds, .intimacy = 1314, .skills = {3, 0}};
}

} // namespace

void addMarriage(World& world) {
    const uint16_t id = Protocol::MSG_MARRY_OPEART;
    world.answer<Request>(id, Reply::ACTION_INVITE_ACK, [](Player& player, const Request& request) {
        // Anything but 1 counts as a refusal.
        acceptOrRefuse(player, request.nParam1 == 1);
    });
    world.answer<Request>(id, Request::ACTION_MARRY_QUERY, sendRecords);
    world.answer<Request>(id, Request::ACTION_MARRY_CLOSE, divorce);
    world.answer<Request>(id, Request::ACIION_MARRY_SKILLUPLEV, raiseSkill);
    world.answer<Request>(id, Request::ACTION_MARRY_SAMLLMONEY, collectTreasury);
    addChoice(world, weaverGirl,
              {Choice::ask, "向队友求婚（" + std::to_string(weddingPrice) + "铜币）", offerProposal});
    // "propose 本" does for that player what the weaver girl's choice does.
    world.addServerCommand("propose", [&world](const std::string& name) {
        if (Player* const suitor = findPlayer(world, name)) offerProposal(*suitor);
    });
    world.onKill(growIntimacy);
    world.onLogin([](Player& player) {
        // The client is told of the marriage again at each login, provided the spouse can be
        // found.
        if (spouseOf(player)) sendSpouse(player);
    });
    world.veteran(marryVeteran);
}

} // namespace world
