// Masters and disciples: requests, bonds, the two boards, reports, gifts of experience and the secret realm.

#include "net/messages/BondMessages.h"
#include "world/Lists.h"
#include "world/features/Dungeons.h"
#include "world/features/Guild.h"
#include "world/features/Social.h"

namespace world {

namespace {

using Action = net::MentorOperateReceVo;

// The order matters: isPending takes everything up to invited as a request still waiting. The
// numbers also go to the client.
enum Status : int32_t { applied = 1, invited, active, expelled, left, graduated };
// Sent to the client by number, with gaps that must stay. Here 0 is failure and 1 success.
enum Result : int32_t {
    failed,
    done,
    askedAlready,
    tooManyApplications,
    tooManyDisciples = 6,
    invitedAlready = 8,
    tooManyInvitations,
    notHisDisciple = 16,
    discipleHasLeft,
    hasLeftMaster = 19,
    notHisMaster,
    hasBeenExpelled,
    registeredAlready = 25,
    notRegistered,
    applicationGone,
    invitationGone = 29,
    unfit = 31 // the client has no text for it
};

constexpr int32_t masterLevel = 70, discipleLevel = 20, levelsApart = 20, realmEntries = 3, mostPoints = 5000;

// Request, bond and ended bond are one record whose status changes. The players are held by
// address and compared by it.
struct Bond {
    Player *master, *disciple;
    Status status;

    bool isPending() const { return status <= invited; }
    bool involves(const Player& player) const { return master == &player || disciple == &player; }
};

// A bond stays here after it ends, so that the lists can still show it; only forget removes one.
struct School {
    std::vector<Bond> bonds;
    std::array<std::vector<Player*>, 2> boards; // masters, disciples
    bool hasSamples = false;
};

// The reports are counted for the disciple and the gifts for the giver, while the waiting giver is
// noted with the receiver.
struct Today {
    int32_t reports = 0, gifts = 0;
    Player* giver = nullptr; // who waits for this player's answer
};

// When a disciple who has left his master may have another.
struct Penance {
    // In server time. The initial 0 lies in the past and so forbids nothing.
    int32_t end = 0;
};

std::vector<Bond>& bonds(World& world) {
    return world.state<School>().bonds;
}

// The pointer leads into the vector of bonds and goes stale once one is added or erased.
Bond* findBond(Player& master, Player& disciple) {
    for (Bond& bond : bonds(master.world))
        if (bond.master == &master && bond.disciple == &disciple) return &bond;
    return nullptr;
}

bool isIn(Player& master, Player& disciple, Status status) {
    const Bond* const bond = findBond(master, disciple);
    return bond && bond->status == status;
}

// The side is a pointer to a member, so the same count serves for a player as master or as
// disciple.
int32_t countBonds(Player& player, Player* Bond::*side, Status status) {
    return int32_t(std::ranges::count_if(bonds(player.world), [&](const Bond& bond) {
        return bond.*side == &player && bond.status == status;
    }));
}

// Only an active bond counts: for a graduate, or someone who has merely applied, the answer is
// null.
Player* masterOf(Player& player) {
    for (const Bond& bond : bonds(player.world))
        if (bond.disciple == &player && bond.status == active) return bond.master;
    return nullptr;
}

void forget(Player& master, Player& disciple) {
    std::erase_if(bonds(master.world),
                  [&](const Bond& bond) { return bond.master == &master && bond.disciple == &disciple; });
}

void addPoints(Player& player, int64_t points) {
    // Gives no more than fits under the limit of 5000: with 4980 points, a gift of 30 adds 20.
    give(player, Money::mentorScore, std::min(points, mostPoints - balance(player, Money::mentorScore)));
}

// Lists

Ref<net::MentorShipVo> entryOf(const Bond& bond, const Player& viewer) {
    // Describes the other party of the bond. A viewer who is neither of the two is a fellow
    // disciple, and he is shown the disciple.
    const config::PlayerVo& other = *(bond.disciple == &viewer ? bond.master : bond.disciple)->role;
    const auto entry = make<net::MentorShipVo>();
    entry->teacherId = bond.master->id();
    entry->studentId = bond.disciple->id();
    entry->statu = bond.status;
    entry->name = other.name;
    entry->level = other.level;
    entry->sex = other.sex;
    entry->score = other.score;
    return entry;
}

void sendBonds(Player& player, const net::MentorSendVo& request) {
    std::vector<Ref<net::MentorShipVo>> ships, requests;
    for (const Bond& bond : bonds(player.world)) {
        // A player also sees the other active disciples of his master. His own bond passes this
        // test as well as the next, yet is added once.
        const bool ofFellow = bond.status == active && bond.master == masterOf(player);
        if (bond.involves(player) || ofFellow)
            (bond.isPending() ? requests : ships).push_back(entryOf(bond, player));
    }
    const bool ofShips = request.action == request.REQUEST_MENTORSHIP;
    player.send<net::MentorReceVo>(Protocol::MSG_MENTOR_SHIP, [&](auto& reply) {
        reply.action = ofShips ? reply.MSG_RECESHIP : reply.MSG_RECEINVITE;
        reply.page = request.page;
        reply.count = request.count;
        reply.totalCount = int32_t((ofShips ? ships : requests).size());
        reply.inviteCount = int32_t(requests.size());
        reply.beMasterCount = countBonds(player, &Bond::master, graduated);
        reply.fbMaxCount = realmEntries;
        // Bonds are sent whole, whatever page was asked for, and only requests are cut into pages.
        reply.ships = ofShips ? ships : pageOf(requests, request.page, request.count);
    });
}

std::vector<Player*>& boardOf(World& world, bool masters) {
    School& school = world.state<School>();
    // The townsfolk are put on the boards at first use, and the exchange makes sure it happens
    // once. The level comparison is the index: 0 for masters, 1 for those below level 70.
    if (!std::exchange(school.hasSamples, true))
        for (Player* const townsman : townsfolk(world))
            school.boards[townsman->role->level < masterLevel].push_back(townsman);
    return school.boards[!masters];
}

void sendBoard(Player& player, const net::MentorListSendVo& request) {
    constexpr int32_t awaySeconds = 26 * 3600;
    const bool masters = request.action == request.REQUEST_TEACHERS;
    const auto& board = boardOf(player.world, masters);
    player.send<net::MentorListReceVo>(Protocol::MSG_MENTOR_LIST, [&](auto& reply) {
        reply.action = masters ? reply.MSG_TEACHERRECE : reply.MSG_STUDENTRECE;
        reply.page = request.page;
        reply.count = request.count;
        reply.totalCount = int32_t(board.size());
        // Not a number of invitations here: it is 1 if the player himself is on this board and 0
        // if not, as enlist refuses to list anyone twice.
        reply.inviteCount = int32_t(std::ranges::count(board, &player));
        for (Player* const listed : pageOf(board, request.page, request.count)) {
            const config::PlayerVo& role = *listed->role;
            const auto& entry = reply.users.emplace_back(make<net::MentorListVo>());
            entry->id = role.id;
            entry->name = role.name;
            entry->level = role.level;
            entry->isOnline = isPresent(*listed);
            // Masters are listed with their mentor points, disciples with their score.
            entry->data = masters ? int32_t(balance(*listed, Money::mentorScore)) : role.score;
            const int32_t left = listed->state<guild::Member>().lastSeen;
            // Someone with no recorded time is shown as last seen 26 hours ago.
            entry->leaveTime = left ? left : serverTime(player.world) - awaySeconds;
            entry->unityName = role.unityName.empty() ? "#*#" : role.unityName;
        }
    });
}

// Operations

void sendResult(Player& player, int32_t action, Result result) {
    player.send<Action>(Protocol::MSG_MENTOR_OPERATE_RESULT, [&](Action& reply) {
        reply.action = action;
        reply.result = result;
    });
}

// Run when a request is made and again when it is accepted, since levels and bonds may change in
// between. A master of 70 may take a disciple of 50, but not one of 55, only 15 levels below.
// Having a master already also makes a disciple unfit.
Result checkPair(Player& master, Player& disciple) {
    constexpr int32_t mostDisciples = 2;
    const int32_t high = master.role->level, low = disciple.role->level;
    if (high < masterLevel || low < discipleLevel || low >= masterLevel || high - low < levelsApart ||
        masterOf(disciple))
        return unfit;
    if (disciple.state<Penance>().end > serverTime(disciple.world)) return hasLeftMaster;
    // Only active disciples fill the two places, so a graduation or an expulsion frees one.
    return countBonds(master, &Bond::master, active) >= mostDisciples ? tooManyDisciples : done;
}

// The request is one of the kind `status`.
Result accept(Player& master, Player& disciple, Status status) {
    // The status must match the kind of request, so that an application cannot be accepted as an
    // invitation or the other way round.
    if (!isIn(master, disciple, status)) return status == applied ? applicationGone : invitationGone;
    const Result result = checkPair(master, disciple);
    if (result != done) return result;
    // The request itself becomes the bond, with no new record.
    findBond(master, disciple)->status = active;
    // Tells the one who had asked. The one who accepts gets his answer from the script's own
    // reply.
    if (status == applied) sendResult(disciple, Action::AGREEAPPLY, done);
    if (status == invited) sendResult(master, Action::AGREEINVITE, done);
    return done;
}

Result request(Player& master, Player& disciple, Status status) {
    constexpr int32_t mostPending = 5;
    const bool applies = status == applied;
    // A waiting request of either kind blocks a new one, so a disciple cannot apply to a master
    // who has already invited him.
    if (const Bond* const bond = findBond(master, disciple); bond && bond->isPending())
        return applies ? askedAlready : invitedAlready;
    // The limit of five is counted for the one who asks, and only for requests of the same kind.
    if (countBonds(applies ? disciple : master, applies ? &Bond::disciple : &Bond::master, status) >=
        mostPending)
        return applies ? tooManyApplications : tooManyInvitations;
    if (const Result result = checkPair(master, disciple); result != done) return result;
    // Only an ended bond can still be here, as checkPair refuses a disciple with an active one.
    // Removing it keeps a single record for the pair, on which findBond relies.
    forget(master, disciple);
    bonds(master.world).push_back({&master, &disciple, status});
    showHint(applies ? master : disciple, applies ? "【" + disciple.role->name + "】想拜你为师"
                                                  : "【" + master.role->name + "】想收你为徒");
    // Comes after the bond is added, because accept looks for it there.
    answerAsTownsman(applies ? master : disciple,
                     [&master, &disciple, status](Player&) { accept(master, disciple, status); });
    return done;
}

// Serves both for refusing a request and for taking one's own back. The record goes, and the other
// party gets no message.
Result withdraw(Player& master, Player& disciple, Status status) {
    if (!isIn(master, disciple, status)) return status == applied ? applicationGone : invitationGone;
    forget(master, disciple);
    return done;
}

// Here the status is the one the bond will get: left when the disciple goes, expelled when the
// master sends him away. Graduates can be parted from too.
Result part(Player& master, Player& disciple, Status status) {
    constexpr int32_t pardon = 610016, day = 86'400;
    if (!isIn(master, disciple, active) && !isIn(master, disciple, graduated))
        return status == expelled ? notHisDisciple : notHisMaster;
    findBond(master, disciple)->status = status;
    if (status == left) {
        // One who leaves must wait 86,400 seconds before checkPair lets him have another master.
        // One who is expelled need not wait.
        disciple.state<Penance>().end = serverTime(disciple.world) + day;
        sendResult(master, Action::REBEL, discipleHasLeft);
        return done;
    }
    // Expelling costs the master one pardon item or, without it, half his points: 860 become 430.
    if (!takeItems(master, pardon))
        setAttribute(master, Attribute::MENTOR_SCORE, balance(master, Money::mentorScore) / 2);
    sendResult(disciple, Action::FIRE, hasBeenExpelled);
    return done;
}

void addPairScripts(World& world) {
    // Each row binds a script number to a function and tells which side the caller is on. For
    // requests the status is their kind; for part it is the new status.
    constexpr struct Script {
        int32_t number, action;
        bool byMaster;
        Result (*run)(Player& master, Player& disciple, Status);
        Status status;
    } scripts[] = {{1211, Action::APPLYMASTER, false, request, applied},
                   {1212, Action::AGREEAPPLY, true, accept, applied},
                   {1213, Action::REFUSEAPPLY, true, withdraw, applied},
                   {1226, Action::CANCELAPPLY, false, withdraw, applied},
                   {1214, Action::INVITE, true, request, invited},
                   {1215, Action::AGREEINVITE, false, accept, invited},
                   {1216, Action::REFUSEINVITE, false, withdraw, invited},
                   {1227, Action::CANCELINVITE, true, withdraw, invited},
                   {1217, Action::FIRE, true, part, expelled},
                   {1218, Action::REBEL, false, part, left}};
    for (const Script& script : scripts)
        world.script(script.number, [script](Player& player, const Params& params) {
            Player* const other = findPlayer(player.world, params[0]);
            if (!other) return sendResult(player, script.action, failed);
            // The functions take the master first, so the caller goes first or second depending on
            // his role.
            const Result result = script.byMaster ? script.run(player, *other, script.status)
                                                  : script.run(*other, player, script.status);
            if (result == unfit) showHint(player, "师傅须满70级，徒弟须比师傅低20级以上且没有师傅");
            sendResult(player, script.action, result);
        });
}

void enlist(Player& player, const Params& params) {
    const bool masters = params[0] == 1;
    const int32_t level = player.role->level;
    auto& board = boardOf(player.world, masters);
    Result result = done;
    if (std::ranges::count(board, &player) > 0) result = registeredAlready;
    // Comes after the check for being listed and overrides it. Levels 20 to 69 belong on the
    // disciples' board, 70 and above on the masters'.
    if (level < discipleLevel || masters != (level >= masterLevel)) result = failed;
    // New names go in front, ahead of the townsfolk that boardOf has already put there.
    if (result == done) board.insert(board.begin(), &player);
    sendResult(player, masters ? Action::REGISTERMASTER : Action::REGISTERDISCIPLE, result);
}

// The level is not checked, so a player who has outgrown the disciples' board can still take his
// name off.
void unlist(Player& player, const Params& params) {
    const bool masters = params[0] == 1;
    const bool wasListed = std::erase(boardOf(player.world, masters), &player) > 0;
    sendResult(player, masters ? Action::UNREGISTERMASTER : Action::UNREGISTERDISCIPLE,
               wasListed ? done : notRegistered);
}

// Runs after a report and on each new day, so that the client's count follows the server's.
void sendReports(Player& player) {
    constexpr int32_t reportData = 12002;
    setTempData(player, reportData, {0, player.today<Today>().reports});
}

void report(Player& player, const Params&) {
    constexpr int32_t expOfLevel = 100, points = 10;
    Player* const master = masterOf(player);
    // One report a day, and only with an active master. A refusal is answered with action 0, while
    // success shows through sendReports.
    if (!master || player.today<Today>().reports > 0) return sendResult(player, 0, failed);
    ++player.today<Today>().reports;
    sendReports(player);
    addPoints(*master, points);
    // A disciple of level 35 gets 3,500 experience, and his master 10 points whatever the level.
    giveExp(player, player.role->level * expOfLevel);
}

// Called at each level gained but acts only from level 70. The bond stays as graduated, which
// sendBonds counts for the master.
void graduate(Player& player) {
    Player* const master = masterOf(player);
    if (!master || player.role->level < masterLevel) return;
    findBond(*master, player)->status = graduated;
    for (Player* const each : {master, &player}) sendResult(*each, Action::GRADUATE, done);
}

// Gifts of experience

constexpr int32_t giftCost = 1000, bottleSize = 20'000, giftReward = 20, giftPoints = 30;

// Why a gift is refused; null when it is not. The receiver's client takes gifts only from whom it sees.
const char* refusal(Player& giver, Player* receiver) {
    constexpr int32_t giftsADay = 2;
    // Must stay first: it catches a null receiver, which the later checks use freely.
    if (!receiver || !receiver->inScene || !placeOf(*receiver).isWith(placeOf(giver))) return "对方不在附近";
    // The giver needs some active disciple, but the receiver need not be his.
    if (countBonds(giver, &Bond::master, active) == 0) return "有未出师的徒弟才能传功";
    if (giver.role->exp < giftCost) return "传功需要1000点经验";
    if (giver.today<Today>().gifts >= giftsADay) return "每天只能传功2次";
    if (giver.role->level - receiver->role->level < levelsApart) return "只能传功给低自己20级以上的玩家";
    // The bottle must be empty because acceptGift sets its content and does not add to it.
    return attribute(*receiver, Attribute::BOTTLE_EXP) > 0 ? "对方的传功瓶还没有用完" : nullptr;
}

// Asked at all three steps of a gift, since either player may move away or change between them.
// When it returns true, the receiver is not null.
bool mayGive(Player& giver, Player* receiver) {
    const char* const reason = refusal(giver, receiver);
    if (reason) showHint(giver, reason);
    return !reason;
}

void offerGift(Player& giver, const Params& params) {
    constexpr int32_t askGiver = 11;
    Player* const receiver = findPlayer(giver.world, params[0]);
    // Only shows the giver the terms. The last value tells whether the receiver is his own
    // disciple, the one case in which he earns points.
    if (mayGive(giver, receiver))
        sendSmallAction(giver, Small::MSG_OPEN_CUSTOM_DIY_NOTICE,
                        {askGiver, receiver->id(), giftCost, bottleSize, giftReward, giftPoints,
                         masterOf(*receiver) == &giver});
}

void confirmGift(Player& giver, const Params& params) {
    constexpr int32_t askReceiver = 10;
    Player* const receiver = findPlayer(giver.world, params[0]);
    if (!mayGive(giver, receiver)) return;
    // Remembers who asked, replacing any earlier giver. Nothing is charged until the receiver
    // agrees.
    receiver->today<Today>().giver = &giver;
    showHint(giver, "已发起传功，请等待对方接受");
    sendSmallAction(*receiver, Small::MSG_OPEN_CUSTOM_DIY_NOTICE, {askReceiver, giver.id()});
}

void acceptGift(Player& receiver, const Params& params) {
    // Taken out at once, so one offer cannot be accepted twice.
    Player* const giver = std::exchange(receiver.today<Today>().giver, nullptr);
    // The id must be that of the remembered giver, so a late yes to one player does not accept the
    // gift of another who has asked since.
    if (!giver || giver->id() != params[0] || !mayGive(*giver, &receiver)) return;
    ++giver->today<Today>().gifts;
    // The giver pays 1000 experience, while the receiver's bottle is filled with 20,000.
    setAttribute(*giver, Attribute::EXP, giver->role->exp - giftCost);
    give(*giver, Money::gift, giftReward);
    if (masterOf(receiver) == giver) addPoints(*giver, giftPoints);
    setAttribute(receiver, Attribute::MAX_BOTTLE_EXP, bottleSize);
    setAttribute(receiver, Attribute::BOTTLE_EXP, bottleSize);
}

// Each kill releases ten times the player's level from the bottle. At level 35 that is 350, so
// 20,000 lasts for 57 full kills and a last one of 50.
void drainBottle(Player& player, const Figure&) {
    constexpr int64_t bonusOfLevel = 10;
    const int64_t held = attribute(player, Attribute::BOTTLE_EXP),
                  bonus = std::min(held, player.role->level * bonusOfLevel);
    if (bonus <= 0) return;
    setAttribute(player, Attribute::BOTTLE_EXP, held - bonus);
    giveExp(player, bonus);
}

void enterRealm(Player& player, const Params&) {
    constexpr size_t counter = 59;
    constexpr int32_t realm = 2350, skeleton = 9014, quarterHour = 900;
    // Static because the function that runs when a wave is cleared uses it after enterRealm has
    // returned.
    static const Wave wave = {{skeleton, 5}};
    const int32_t entries = dayCount(player, counter);
    const DungeonPlan plan{.map = realm,
                           .seconds = quarterHour,
                           .level = player.role->level,
                           .waves = {wave},
                           .cleared = [](Dungeon& run) { run.spawn(wave); }};
    // Only an active disciple may enter, so graduating closes the realm to him.
    if (!masterOf(player)) return showHint(player, "有师傅的徒弟才能进入秘境");
    if (entries >= realmEntries) return showHint(player, "今天的进入次数已经用完");
    openDungeon({&player}, plan);
    // Counted after the dungeon is opened, from the number read before it.
    setDayCount(player, counter, entries + 1);
}

void foundSchool(Player& player) {
    constexpr std::pair<size_t, Status> pupils[] = {{15, active},  {7, graduated}, {13, left},
                                                    {18, applied}, {19, applied},  {21, invited}};
    const auto folk = townsfolk(player.world);
    // These bonds are added directly, without checkPair, to show one or two of each status except
    // expelled. The townsfolk must number at least 22, as the highest index is 21.
    for (const auto& [index, status] : pupils) bonds(player.world).push_back({&player, folk[index], status});
    addPoints(player, 860);
}

} // namespace

void addMentors(World& world) {
    world.answer<net::MentorSendVo>(Protocol::MSG_MENTOR_SHIP, sendBonds);
    world.answer<net::MentorListSendVo>(Protocol::MSG_MENTOR_LIST, sendBoard);
    addPairScripts(world);
    const std::pair<int32_t, World::ActionHandler> scripts[] = {{1219, enlist},     {1220, unlist},
                                                                {1222, report},     {1223, confirmGift},
                                                                {1228, enterRealm}, {1229, offerGift}};
    for (const auto& [number, handler] : scripts) world.script(number, handler);
    world.smallAction(Small::MSG_AGREE_GIVEEXP, acceptGift);
    world.onLevelUp(graduate);
    world.onKill(drainBottle);
    world.onNewDay(sendReports);
    // The same limit that addPoints keeps to, told to the client as an attribute.
    world.newcomer([](Player& player) { setAttribute(player, Attribute::MAX_MENTOR_SCORE, mostPoints); });
    world.veteran(foundSchool);
    world.heroOption("master", [](Player& player, const Word& name) {
        // Makes the bond active at once, without a request, with a master of level 70.
        bonds(player.world).push_back({&resident(player.world, name.text, masterLevel), &player, active});
    });
}

} // namespace world
