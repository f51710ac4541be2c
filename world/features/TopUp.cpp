// Top-ups through the channel's stand-in and with prepaid cards, and their rewards.

#include "net/messages/AwardMessages.h"
#include "platform/data/Json.h"
#include "platform/device/DeviceServices.h"
#include "world/Feature.h"

namespace world {

namespace {

using platform::List;
using platform::Value;
using Request = net::RechAwardSendVo;

constexpr int32_t ingotsPerYuan = 10;

// Rewards

enum Kind : int32_t { firstTopUp = 1, total = 2, today = 4, todayPoints = 5, single = 100, eventTotal = 101 };

// The list is the request action that shows the reward. payValue is in ingots, like the payments
// it is compared with.
struct Reward {
    int32_t list, id;
    Kind kind;
    int32_t payValue;
};

std::vector<Reward> rewards() {
    std::vector<Reward> all = {{Request::REQUEST_FIRSTRECH, 1, firstTopUp, 1}};
    const auto add = [&](int32_t list, Kind kind, std::initializer_list<int32_t> values) {
        // Ids follow the order of adding: 1 for the first top-up, 2 to 4 for the totals, 5 for the
        // points, 6 to 17 for the day, 18 to 20 for the event. Claims are stored by id, so add new
        // rewards at the end or old claims will point to other rewards.
        for (const int32_t value : values) all.push_back({list, int32_t(all.size() + 1), kind, value});
    };
    add(Request::REQUEST_FIRSTRECH, total, {500, 2000, 10'000});
    add(Request::REQUEST_DAYRECH, todayPoints, {200});
    add(Request::REQUEST_DAYRECH, today, {50, 100, 200, 300, 500, 800, 1000, 2000, 3000, 5000, 8000, 10'000});
    add(Request::REQUEST_INTIMERECH, single, {300});
    add(Request::REQUEST_INTIMERECH, eventTotal, {1000, 5000});
    return all;
}

// Kept once for all time and once for today.
struct Ledger {
    std::vector<int32_t> payments;     // in ingots
    std::map<int32_t, int32_t> claims; // by reward
};

// The two daily kinds read payments and claims from today's ledger, so both start afresh each day.
// The event's kinds use the one for all time.
Ledger& ledgerOf(Player& player, Kind kind) {
    return kind == today || kind == todayPoints ? player.today<Ledger>() : player.state<Ledger>();
}

// Works out a reward's state and contents from the ledger. The lists, the badges and grant all use
// it, so what is shown and what is given agree.
Ref<net::RechAwardVo> describe(Player& player, const Reward& reward) {
    constexpr int32_t day = 24 * 60 * 60;
    Ledger& ledger = ledgerOf(player, reward.kind);
    const auto entry = make<net::RechAwardVo>();
    entry->id = reward.id;
    entry->type = reward.kind;
    entry->payValue = reward.payValue;
    entry->hasGetCount = ledger.claims[reward.id];
    if (reward.list == Request::REQUEST_INTIMERECH) {
        // The window is set around the present moment, so it moves along with the clock and the
        // event doesn't run out.
        entry->startTime = serverTime(player.world) - 2 * day;
        entry->endTime = serverTime(player.world) + 5 * day;
    }
    int32_t paid = 0, largeEnough = 0;
    for (const int32_t payment : ledger.payments) {
        paid += payment;
        largeEnough += payment >= reward.payValue;
    }
    // This list goes by the role's own total, which topUp keeps in ingots, and not by the ledger.
    if (reward.list == Request::REQUEST_FIRSTRECH) paid = player.role->rechargeVip;
    // A single reward is earned once per payment that is large enough: 100, 300 and 500 against
    // 300 give 2. Points are earned once per full payValue: 650 against 200 gives 3. The others
    // are earned once or not at all.
    const int32_t earned = reward.kind == single        ? largeEnough
                           : reward.kind == todayPoints ? paid / reward.payValue
                                                        : paid >= reward.payValue;
    entry->canGetCount = std::max(0, earned - entry->hasGetCount);
    // The points that claims have not used up: 650 paid and one claim of 200 leave 450.
    if (reward.kind == todayPoints) entry->hasPoint = paid - entry->hasGetCount * reward.payValue;

    // The first top-up asks for a payValue of only 1, so that any payment will do, and therefore
    // needs a worth of its own.
    const int32_t worth = reward.kind == firstTopUp ? 1000 : reward.payValue;
    entry->coins = 100 * worth;
    entry->tikets = worth / 10;
    for (const auto& [type, from] : {std::pair{640001, 50}, {500102, 200}, {610001, 500}, {624202, 1000}}) {
        // Each item starts at its own worth, and its amount grows with it up to 20. A worth of
        // 1000 gives 20, 5, 2 and 1 of the four; at 10,000 the cap holds the first three at 20 and
        // the last comes to 10.
        if (worth < from) continue;
        entry->items.push_back(make<config::ItemVo>());
        entry->items.back()->type = type;
        entry->items.back()->amount = std::min(worth / from, 20);
    }
    return entry;
}

void sendBadges(Player& player) {
    std::map<int32_t, int32_t> due;
    // Counts the rewards in each list that can be claimed now. One that can be claimed several
    // times still counts once.
    for (const Reward& reward : rewards()) due[reward.list] += describe(player, reward)->canGetCount > 0;
    sendSmallAction(player, Small::MSG_RECH_TIPSCOUNT,
                    {due[Request::REQUEST_FIRSTRECH], due[Request::REQUEST_DAYRECH], 0,
                     due[Request::REQUEST_INTIMERECH], 1});
}

void sendList(Player& player, const Request& request) {
    const bool guide = request.action == Request::REQUEST_FIRSTRECHGUIDE;
    // Pages count from 1: page 2 with 5 rows starts at position 5. The 64 bits keep the product
    // from overflowing, as both factors come from the client.
    const int64_t rows = request.param2, first = (int64_t(request.param1) - 1) * rows;
    player.send<net::RechAwardReceiveVo>(Protocol::MSG_RECHAWARD, [&](auto& vo) {
        vo.action = request.action + 1;
        vo.page = request.param1;
        for (const Reward& reward : rewards()) {
            // The guide shows the rewards of the first top-up under an action of its own.
            if (reward.list != (guide ? Request::REQUEST_FIRSTRECH : request.action)) continue;
            // totalNum serves as the position of the present reward and ends as the size of the
            // whole list, so it must also count those that are off the page.
            if (vo.totalNum >= first && vo.totalNum < first + rows)
                vo.activityArr.push_back(describe(player, reward));
            ++vo.totalNum;
        }
    });
    sendBadges(player);
}

bool grant(Player& player, int32_t id) {
    const auto all = rewards();
    const auto reward = std::ranges::find(all, id, &Reward::id);
    const auto entry = reward == all.end() ? nullptr : describe(player, *reward);
    // Refuses an unknown id as well as a reward that isn't due. One call grants one claim, so
    // three earned points rewards take three calls.
    if (!entry || entry->canGetCount == 0) return false;
    ++ledgerOf(player, reward->kind).claims[id];
    give(player, Money::coins, entry->coins);
    give(player, Money::gift, entry->tikets);
    for (const auto& item : entry->items) giveItem(player, item->type, item->amount);
    return true;
}

void claim(Player& player, const Request& request) {
    const bool granted = grant(player, request.param1);
    player.send<net::RechAwardReceiveVo>(Protocol::MSG_RECHAWARD, [&](auto& vo) {
        vo.action = net::RechAwardReceiveVo::GETAWARD_RESULT;
        // 0 means success here, hence the negation.
        vo.result = !granted;
        vo.param1 = request.param1;
    });
    sendBadges(player);
}

// Payments

void topUp(Player& player, int32_t yuan) {
    int32_t ingots = yuan * ingotsPerYuan, bonus = 0;
    // A row offers two amounts, each with its own bonus. An amount that matches neither in any
    // row, say 7 yuan, gives just its 70 ingots.
    for (const auto& [id, row] : tables().recharge) {
        if (row->rmb == yuan) bonus = row->addCash;
        if (row->rmb1 == yuan) bonus = row->addCash1;
    }
    give(player, Money::ingots, ingots + bonus);
    // Set before the badges are sent, because describe reads this total for the first list.
    setAttribute(player, Attribute::RECHARGE_VIP, int64_t(player.role->rechargeVip) + ingots);
    player.state<Ledger>().payments.push_back(ingots);
    player.today<Ledger>().payments.push_back(ingots);
    sendBadges(player);
}

struct CardOrders {
    struct Order {
        std::string number;
        int32_t yuan, status; // the latter once it is settled
        int32_t queries = 0;
    };
    std::vector<Order> all; // an order's id is its position, from 1
};

// A card number needs five characters. The password "wrong" fails after it was accepted.
Value submitCard(World& world, const List& arguments) {
    constexpr size_t shortestNumber = 5;
    constexpr int32_t wrongPassword = 1004;
    const Value order = platform::parseJson(arguments.at(0).text());
    // Too short a number is refused at once and leaves no order behind.
    if (order["pa8_cardNo"].text().size() < shortestNumber) return List{false, "卡号太短"};
    auto& orders = world.state<CardOrders>().all;
    orders.push_back({order["pa8_cardNo"].text(), order["p3_Amt"].integer(),
                      order["pa9_cardPwd"].text() == "wrong" ? wrongPassword : 0});
    // The new size is the order's position from 1, which the client hands back to cardResult as
    // text or number.
    return List{true, std::to_string(orders.size())};
}

Value cardResult(World& world, const List& arguments) {
    constexpr int32_t queriesNeeded = 3, inProgress = -1;
    // An id outside the list makes at() throw.
    auto& order = world.state<CardOrders>().all.at(size_t(arguments.at(0).integer() - 1));
    // The first two queries answer that the order is in progress; the third settles it.
    if (++order.queries < queriesNeeded) return inProgress;
    // Testing for equality pays out on the third query alone. Later ones just return the status
    // again.
    if (order.queries == queriesNeeded && order.status == 0)
        world.command("topup " + std::to_string(order.yuan));
    return order.status;
}

Value cardHistory(World& world) {
    const platform::LocalDate date = serverDate(world);
    List rows;
    for (const auto& order : world.state<CardOrders>().all) {
        const auto row = make<platform::Record>();
        row->members = {{"id", int32_t(rows.size() + 1)},
                        {"create_date", std::to_string(date.year) + "-" + std::to_string(date.month + 1) +
                                            "-" + std::to_string(date.day)},
                        {"card_num", order.number},
                        {"order_status", std::to_string(order.status)}};
        rows.push_back(row);
    }
    return rows;
}

} // namespace

void addTopUp(World& world) {
    world.addCommand("topup", [](Player& player, Line& line) {
        topUp(player, int32_t(line.number("the amount in yuan")));
    });
    // Payments take the same command as cards do, so both are handled by topUp.
    platform::standInPayment.on(world.game.get(),
                                [&world](int32_t yuan) { world.command("topup " + std::to_string(yuan)); });
    auto& services = world.gateway->services;
    services["pay"] = [&world](const List& arguments) { return submitCard(world, arguments); };
    services["getPayResult"] = [&world](const List& arguments) { return cardResult(world, arguments); };
    services["getAllOrderInfo"] = [&world](const List&) { return cardHistory(world); };

    for (const int32_t list : {Request::REQUEST_FIRSTRECH, Request::REQUEST_DAYRECH,
                               Request::REQUEST_INTIMERECH, Request::REQUEST_FIRSTRECHGUIDE})
        world.answer<Request>(Protocol::MSG_RECHAWARD, list, sendList);
    world.answer<Request>(Protocol::MSG_RECHAWARD, Request::GETRECHAWARD, claim);
    world.addCommand("firstTopUp", [](Player& player, Line&) {
        constexpr int32_t guide = 9;
        sendSmallAction(player, Small::MSG_OPEN_CUSTOM_DIY_NOTICE, {guide});
    });
    // Both ledgers get one payment of 500 ingots, which makes the daily rewards up to 500 and the
    // single one claimable. The role's total stays as it is, so the first list doesn't change.
    world.veteran(
        [](Player& player) { player.today<Ledger>().payments = player.state<Ledger>().payments = {500}; });
}

} // namespace world
