/*
 * Keeps the players' numbers and the servers' clock, and gives the features functions to read and
 * change them. Money, levels and bonuses go through setAttribute(), which stores a value in the
 * role's record or in Numbers and sends it to the player and, for some types, to the others on his
 * map. Badges, temporary data and day counts are stored and sent on their own. addServices()
 * registers the answers to the client's queries and a timer that notices a new day.
 */
#include "world/Services.h"

#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "net/messages/ChatMessages.h"
#include "world/OwnTables.h"

namespace world {

using net::Protocol;

namespace {

// giveExp() stops here; setLevel() itself has no upper limit.
constexpr int32_t highestLevel = 100;

// The attributes that are fields of the role's record.
struct RoleField {
    enum Audience {
        self,    // part of the hero's record at login
        all,     // the same, and everybody on the map sees a change
        details, // not part of that record
    };
    uint32_t type;
    std::string_view name;
    Audience audience;
};
constexpr RoleField roleFields[] = {
    {Attribute::COINS, "coins", RoleField::self},
    {Attribute::TICKET, "ticket", RoleField::self},
    {Attribute::CASH, "cash", RoleField::self},
    {Attribute::EXP, "exp", RoleField::self},
    {Attribute::RECHARGE_VIP, "rechargeVip", RoleField::self},
    {Attribute::DAY_VIP, "dayVip", RoleField::self},
    {Attribute::PK, "pk", RoleField::all},
    {Attribute::LEVEL, "level", RoleField::all},
    {Attribute::HP, "hp", RoleField::all},
    {Attribute::MP, "mp", RoleField::all},
    {Attribute::MAX_HP, "maxHp", RoleField::all},
    {Attribute::MAX_MP, "maxMp", RoleField::all},
    {Attribute::WEAPON, "weapon", RoleField::all},
    {Attribute::MOUNT_LOOK, "mountType", RoleField::all},
    {Attribute::ATTACK_POWER, "attackPower", RoleField::details},
    {Attribute::DEFENSE_POWER, "defensePower", RoleField::details},
    {Attribute::HIT_POWER, "hitPower", RoleField::details},
    {Attribute::DODGE, "dodge", RoleField::details},
    {Attribute::CRIT, "crit", RoleField::details},
    {Attribute::DEFENSE_CRIT, "defenseCrit", RoleField::details},
    {Attribute::SCORE, "score", RoleField::details},
    {Attribute::ADD_ATTACK_POWER, "addAtttackPower", RoleField::details},
    {Attribute::ADD_DEFENSE_POWER, "addDefensePower", RoleField::details},
    {Attribute::ADD_SKILL_POWER, "addSkillPower", RoleField::details},
    {Attribute::ADD_EXP_POWER, "addExpPower", RoleField::details},
    {Attribute::JEWELRY_SCORE, "jewelryScore", RoleField::details},
};

// What each level adds.
constexpr std::pair<uint32_t, int32_t> growth[] = {
    {Attribute::MAX_HP, 100},       {Attribute::MAX_MP, 40},      {Attribute::ATTACK_POWER, 20},
    {Attribute::DEFENSE_POWER, 12}, {Attribute::HIT_POWER, 5},    {Attribute::DODGE, 4},
    {Attribute::CRIT, 3},           {Attribute::DEFENSE_CRIT, 2}, {Attribute::SCORE, 150},
};

struct Numbers {
    std::map<uint32_t, int64_t> attributes; // those that are no field of the role
    // What each source adds now. It is already part of the attributes, and setBonus() needs it to
    // take it out again.
    std::map<Source, Bonus> bonuses;
    std::map<int32_t, std::vector<int32_t>> tempData;
    std::vector<int32_t> badges = std::vector<int32_t>(6);
};

struct DayCounts {
    std::vector<int32_t> counts = std::vector<int32_t>(200);
};

struct Calendar {
    int64_t offset = 0; // seconds by which the servers' clock is ahead of the program's
    // The date that checkMidnight() saw last. addServices() sets it, so that the first check does
    // not find a new day.
    std::tuple<int, int, int> day;
};

const RoleField* roleField(uint32_t type) {
    const auto* const field = std::ranges::find(roleFields, type, &RoleField::type);
    return field == std::end(roleFields) ? nullptr : field;
}

void sendLoginAttributes(Player& player) {
    constexpr uint32_t firstValues = 1;
    player.send<net::UserAttVo>(Protocol::USER_ATT, [&](auto& vo) {
        vo.id = player.id();
        vo.action = firstValues;
        for (const auto& entry : player.state<Numbers>().attributes)
            vo.attributes.push_back({entry.first, uint32_t(entry.second)});
    });
    player.send<net::UserAttVo>(Protocol::USER_ATT, [&](auto& vo) {
        vo.id = player.id();
        for (const RoleField& field : roleFields)
            if (field.audience == RoleField::details)
                vo.attributes.push_back({field.type, uint32_t(attribute(player, field.type))});
    });
}

void sendTime(Player& player) {
    sendLoginAction(player, {.action = Login::MSG_LOGIN_ACTION_FEEPOINT, .param5 = serverTime(player.world)});
}

void sendBadges(Player& player) {
    sendSmallAction(player, Small::MSG_SMALL_ACTION_RETURNUSERSOMECOUNT, player.state<Numbers>().badges);
}

void sendDayCounts(Player& player) {
    player.send<net::ReceMask>(Protocol::MSG_MASKS3,
                               [&](auto& vo) { vo.mask = player.today<DayCounts>().counts; });
}

std::tuple<int, int, int> today(World& world) {
    const platform::LocalDate date = serverDate(world);
    return {date.year, date.month, date.day};
}

void checkMidnight(World& world) {
    const auto day = today(world);
    // Stores the new date and compares the old one with it. Any difference counts, so setting the
    // clock back a day also starts a new one.
    if (std::exchange(world.state<Calendar>().day, day) == day) return;
    for (const auto& player : world.game->players()) {
        // The old counts go first, so that the message and the newDay handlers find those of the
        // new day.
        player->forgetToday();
        setAttribute(*player, Attribute::DAY_MASK_LOW, 0);
        setAttribute(*player, Attribute::DAY_MASK_HI, 0);
        sendDayCounts(*player);
        world.signals.newDay(*player);
    }
}

// Levels that the table lacks still need a growing amount.
int64_t expToLeave(int32_t level) {
    const int32_t listed = config::LevelExpConfig::getRoleUpLevelExp(level);
    // Without a listed amount, level 50 needs 100 * 50 * 50 = 250'000.
    return listed > 0 ? listed : 100 * level * level;
}

} // namespace

void addServices(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_FEEPOINT, sendTime);
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYUSERATTRIBUTE, sendLoginAttributes);
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYDAYMASK3, sendDayCounts);
    world.smallAction(Small::MSG_SMALL_ACTION_QUERYUSERSOMECOUNT,
                      [](Player& player, const Params&) { sendBadges(player); });
    world.state<Calendar>().day = today(world);
    every(world, 1000, [&world] { checkMidnight(world); });
}

// Common messages

void sendLoginAction(Player& player, const net::LoginAction& answer) {
    // The cast makes the assignment fill only the LoginAction part of the message.
    player.send<net::MsgLoginActionReceiveVo>(Protocol::MSG_LOGIN_ACTION,
                                              [&](auto& vo) { static_cast<net::LoginAction&>(vo) = answer; });
}

void sendSmallAction(Player& player, int32_t action, std::vector<int32_t> params, int32_t result) {
    player.send<net::PlayerSmallActionReceiveVo>(Protocol::PLAYER_SMALL_ACTION, [&](auto& vo) {
        vo.action = action;
        vo.result = result;
        vo.params.assign(params.begin(), params.end());
    });
}

static int32_t answeredScript = 0; // the latest

// Every script is answered, also when its effects have been sent.
void World::script(int32_t number, ActionHandler handler) {
    smallAction(Small::MSG_SMALL_ACTION_PROCESSLUAACTION, number,
                [number, handler](Player& player, const Params& params) {
                    // Cleared first, or an earlier answer with the same number would count for
                    // this request. If the handler of script 12 sends 12 itself, nothing follows;
                    // if it sends nothing, or another script last, a bare 12 goes out.
                    answeredScript = 0;
                    handler(player, Params(params.begin() + 1, params.end()));
                    if (answeredScript != number) sendScript(player, number);
                });
}

void sendScript(Player& player, int32_t script, std::vector<int32_t> params, int32_t result) {
    answeredScript = script;
    // Script 12 with {5, 6} goes out as {12, 5, 6}.
    params.insert(params.begin(), script);
    sendSmallAction(player, Small::MSG_SMALL_ACTION_PROCESSLUAACTION, std::move(params), result);
}

void hint(Player& player, int32_t code, const Params& params, const std::string& text1,
          const std::string& text2) {
    player.send<net::GameHintVo>(Protocol::MSG_GAMEHINT, [&](auto& vo) {
        vo.action = code;
        size_t index = 0;
        for (int32_t* param : {&vo.param1, &vo.param2, &vo.param3, &vo.param4, &vo.param5})
            *param = params[index++];
        vo.paramStr1 = text1;
        vo.paramStr2 = text2;
    });
}

void showHint(Player& player, const std::string& markup) {
    player.send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, [&](auto& vo) {
        vo.channel = net::ChannelType::TXTATR_TALK_HINT;
        vo.contentStr = markup;
    });
}

// Attributes

int64_t attribute(Player& player, uint32_t type) {
    if (const RoleField* const field = roleField(type))
        return int64_t(player.role->field(field->name).number());
    // Uses find() and not [], since an entry made by reading would be sent by
    // sendLoginAttributes(). What was never set is 0.
    const auto& attributes = player.state<Numbers>().attributes;
    const auto found = attributes.find(type);
    return found == attributes.end() ? 0 : found->second;
}

// Only the low 32 bits travel: -1 goes out as 4'294'967'295, while Numbers keeps the full value.
static void sendAttribute(Player& to, const Player& about, uint32_t type, int64_t value) {
    to.send<net::UserAttVo>(Protocol::USER_ATT, [&](auto& vo) {
        vo.id = about.id();
        vo.attributes = {{type, uint32_t(value)}};
    });
}

// Sends the value even when it is unchanged; callers that want to save messages compare first, as
// setBonus() does.
void setAttribute(Player& player, uint32_t type, int64_t value) {
    const RoleField* const field = roleField(type);
    if (field)
        player.role->update(field->name, double(value));
    else
        player.state<Numbers>().attributes[type] = value;
    sendAttribute(player, player, type, value);
    if (!field || field->audience != RoleField::all || !player.inScene) return;
    for (const auto& other : player.world.scene->playersOn(placeOf(player)))
        if (other.get() != &player) sendAttribute(*other, player, type, value);
}

// The addition counts in ten-thousandths: 200 attack with 1'500 gives 200 * 11'500 / 10'000 = 230.
// Dividing last keeps the fraction until the end, where it is cut off.
int64_t attackOf(Player& player) {
    return attribute(player, Attribute::ATTACK_POWER) *
           (10'000 + attribute(player, Attribute::ADD_ATTACK_POWER)) / 10'000;
}

// Replaces what this source gave before and applies only the difference, so a repeated call
// changes nothing and an empty bonus takes the old one away. Old attack 50, new attack 30 and
// dodge 10 change attack by -20 and dodge by 10. If the maximum of health falls by 90, 80 health
// would become -10 and is raised to 1; a dead player's 0 stays.
void setBonus(Player& player, Source source, const Bonus& bonus) {
    Bonus changes = bonus;
    for (const auto& [type, value] : std::exchange(player.state<Numbers>().bonuses[source], bonus))
        changes[type] -= value;
    for (const auto& [type, change] : changes)
        if (change != 0) setAttribute(player, type, attribute(player, type) + change);
    // Health and mana keep their distance from the maximum, but nobody dies of undressing.
    for (const auto& [bar, maximum] :
         {std::pair{Attribute::HP, Attribute::MAX_HP}, {Attribute::MP, Attribute::MAX_MP}})
        if (const int64_t now = attribute(player, bar); now > 0 && changes[maximum] != 0)
            setAttribute(player, bar, std::max<int64_t>(now + changes[maximum], 1));
}

// Money

int64_t balance(Player& player, Money money) {
    return attribute(player, uint32_t(money));
}

// Takes the whole amount or nothing. A negative amount is refused because it would add money, and
// 0 succeeds without a message.
bool pay(Player& player, Money money, int64_t amount) {
    if (amount < 0 || amount > balance(player, money)) return false;
    give(player, money, -amount);
    return true;
}

// Uses up gift money first: 100 with 30 gift takes 70 ingots and 30 gift. The ingots are paid
// before the gift because only they can run short, and then nothing has been taken yet.
bool payGiftOrIngots(Player& player, int64_t amount) {
    const int64_t gift = std::min(amount, balance(player, Money::gift));
    return pay(player, Money::ingots, amount - gift) && pay(player, Money::gift, gift);
}

// Costs one for each minute begun: 60 seconds cost 1, 61 cost 2. A wait that is over costs
// nothing.
bool payToSkipWait(Player& player, int64_t seconds) {
    return payGiftOrIngots(player, (std::max<int64_t>(seconds, 0) + 59) / 60);
}

// Does not check whether a negative amount is covered; pay() does. The balance stops at 0 and at
// INT32_MAX, and what goes beyond is lost.
void give(Player& player, Money money, int64_t amount) {
    if (amount != 0)
        setAttribute(player, uint32_t(money),
                     std::clamp<int64_t>(balance(player, money) + amount, 0, INT32_MAX));
}

// Experience and levels

void giveExp(Player& player, int64_t amount) {
    // Turns experience into levels, subtracting the price of each. If levels 10 and 11 are not
    // listed, they cost 10'000 and 12'100, so 15'000 at level 10 makes level 11 with 5'000 left.
    if (amount <= 0) return;
    int64_t exp = player.role->exp + amount;
    int32_t level = player.role->level;
    while (level < highestLevel && exp >= expToLeave(level)) exp -= expToLeave(level++);
    sendAttribute(player, player, Attribute::EXP_GAINED, amount);
    // Runs the levelUp handlers, once even for several levels, while EXP still has its old value.
    setLevel(player, level);
    // Below the highest level the loop has already left less than this limit; at the highest it
    // caps what piles up.
    setAttribute(player, Attribute::EXP, std::min(exp, expToLeave(level)));
}

// Works in both directions: three levels up add 300 to MAX_HP and three down take 300 away, but
// nothing that grows falls below 1.
void setLevel(Player& player, int32_t level) {
    const int32_t gained = level - player.role->level;
    if (gained == 0) return;
    for (const auto& [type, step] : growth)
        setAttribute(player, type, std::max<int64_t>(attribute(player, type) + gained * step, 1));
    // Must follow the loop, which sets the new maximum. Whether levels were gained or lost, both
    // bars end up full.
    setAttribute(player, Attribute::HP, player.role->maxHp);
    setAttribute(player, Attribute::MP, player.role->maxMp);
    setAttribute(player, Attribute::LEVEL, level);
    // Comes last, so that the handlers see the new level and attributes.
    if (gained > 0) player.world.signals.levelUp(player);
}

int32_t vipLevel(const Player& player) {
    return config::VipConfig::getVipLevel(player.role->rechargeVip + player.role->dayVip);
}

// Shared numbers

void setTempData(Player& player, int32_t kind, std::vector<int32_t> values) {
    player.state<Numbers>().tempData[kind] = values;
    values.insert(values.begin(), {player.id(), kind});
    sendSmallAction(player, Small::MSG_SYNC_USERTEMPDATA, std::move(values));
}

Params tempData(Player& player, int32_t kind) {
    const std::vector<int32_t>& values = player.state<Numbers>().tempData[kind];
    // Lets callers read a first value even if none was set.
    return values.empty() ? Params{0} : Params(values.begin(), values.end());
}

void setBadge(Player& player, size_t index, int32_t count) {
    // The index runs from 0 to 5; at() throws for others. Day counts work the same way, from 0 to
    // 199.
    player.state<Numbers>().badges.at(index) = count;
    sendBadges(player);
}

int32_t dayCount(Player& player, size_t index) {
    return player.today<DayCounts>().counts.at(index);
}

void setDayCount(Player& player, size_t index, int32_t count) {
    player.today<DayCounts>().counts.at(index) = count;
    sendDayCounts(player);
}

// Time

int32_t serverTime(World& world) {
    return int32_t(platform::clock().epoch() / 1000 + world.state<Calendar>().offset);
}

platform::LocalDate serverDate(World& world) {
    // Today's time in milliseconds does not fit into 32 bits, so the seconds are widened before
    // the multiplication.
    return platform::localDate(int64_t(serverTime(world)) * 1000);
}

void setServerTime(World& world, int64_t seconds) {
    // serverTime() includes the old offset, so the difference is added: with 1'000 on the clock,
    // 1'600 raises the offset by 600.
    world.state<Calendar>().offset += seconds - serverTime(world);
    for (const auto& player : world.game->players()) sendTime(*player);
    checkMidnight(world);
}

platform::Clock::Timer after(Player& player, int64_t milliseconds, World::Handler task) {
    return after(player.world, milliseconds, [&player, task] { task(player); }); // roles are never deleted
}

platform::Clock::Timer after(World& world, int64_t milliseconds, std::function<void()> task) {
    // handle() sets up OwnTables for the answers. A timer's task does not pass through it, so it
    // is wrapped here.
    return platform::clock().after(milliseconds, world.game.get(), OwnTables::around(std::move(task)));
}

platform::Clock::Timer every(World& world, int64_t milliseconds, std::function<void()> task) {
    return platform::clock().every(milliseconds, world.game.get(), OwnTables::around(std::move(task)));
}

// Places

Place placeOf(const Player& player) {
    return {player.role->mapId, player.role->tileX, player.role->tileY, player.mapCopy};
}

Place entranceOf(int32_t map) {
    // Maps with the same scene share their ground.
    constexpr Place entrances[] = {{1001, 52, 50}, {1002, 46, 58}, {1003, 68, 62}, {2101, 46, 58}};
    const auto* const row = config::Pools::staticData().mapConfig.find(map);
    // A map whose scene is 1002 gets the cell 46, 58. One without a row is looked up by its own
    // number, and if nothing matches, the first entrance serves.
    const auto* const found = std::ranges::find(entrances, row ? row->scene : map, &Place::map);
    const Place& cell = found == std::end(entrances) ? entrances[0] : *found;
    return {map, cell.tileX, cell.tileY};
}

void travel(Player& player, Place place) {
    player.world.scene->send(player, place);
}

void travel(Player& player, int32_t map) {
    travel(player, entranceOf(map));
}

// Other players

Player* findPlayer(World& world, int32_t id) {
    for (const auto& player : world.game->players())
        if (player->id() == id) return player.get();
    return nullptr;
}

Player* findPlayer(World& world, std::string_view name) {
    for (const auto& player : world.game->players())
        if (player->role->name == name) return player.get();
    return nullptr;
}

Player& resident(World& world, const std::string& name, int32_t level, int32_t sex) {
    // The name decides: a role that has it is returned as it is, whatever its level and sex.
    if (Player* const known = findPlayer(world, name)) return *known;
    Player& player = *world.game->addRole(name, name, sex);
    setLevel(player, level);
    return player;
}

} // namespace world
