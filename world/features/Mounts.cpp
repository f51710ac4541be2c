// The mount: riding, training, advancing, flying up, and its appearances.

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "net/messages/PetMessages.h"
#include "world/Feature.h"
#include "world/features/Guide.h"
#include "world/features/Tasks.h"

namespace world {

namespace {

using config::LevelExpConfig;
using config::MriageStaticVo;
using config::PetVo;
using Key = net::PetAttVo;
using Changes = std::vector<std::pair<uint32_t, int32_t>>;

// Keeps one mount per player, stored among the player's pets, and handles the requests that train
// it, bless it, dress it and call it out or to rest. Experience raises its level; blessings paid
// with materials raise its advance level and its flying level. These three levels are the whole
// input of the rating, which turns them into the player's bonus, so a change of level is followed
// by a new rating before the record goes out. Appearances are kept apart from the mount, as end
// times by type, and decide which looks may be worn.
constexpr int32_t trainScript = 1039, clearScript = 1078, mountStep = 22;
constexpr int32_t mountType = 901, firstForm = 661090, specialForm = 661501, flownOffset = 100;
constexpr int32_t trainingPill = 610002, advancePill = 622900, flyUpPill = 622901;
constexpr int32_t resting = 1, out = 2;
constexpr int32_t forever = 2'000'000'000, trainingCooldown = 300, day = 86'400;

struct Appearances {
    // An entry stays after its time has passed; putOn compares the time whenever a look is chosen.
    std::map<int32_t, int32_t> endTimes; // by type
};

// The fields that one of the two ways of blessing changes.
struct Way {
    // The value by which a request names the way, repeated in the answer.
    int32_t number;
    // Pointers to members let one body of code serve both ways: the first is the level reached,
    // the second the blessing gathered towards the next.
    int32_t PetVo::*level, PetVo::*value;
};
// Code that tells the ways apart compares addresses with these two constants, so a Way has to be
// passed on by reference; a copy would match neither.
constexpr Way advancing{1, &PetVo::understand, &PetVo::bone}, flyingUp{2, &PetVo::djinni, &PetVo::djBone};

// The full bar for the next level: 50 at level 0, 150 at level 2.
int32_t fullBless(int32_t level) {
    return 50 * (level + 1);
}

// Three fifths of the full bar: 30 of 50 at level 0, 90 of 150 at level 2.
int32_t threshold(int32_t level) {
    return fullBless(level) * 3 / 5;
}

// The card pet lives in the same list, so the sort type decides. The result is null for a player
// who has no mount yet.
Ref<PetVo> mountOf(const Player& player) {
    for (const auto& pet : player.pets)
        if (pet->sortType == PetVo::MOUNT_SORT_TYPE) return pet;
    return nullptr;
}

// The base bonuses grow with the level; the forms reached add theirs. The player gets the sum.
void rate(Player& player, PetVo& mount) {
    // An item's addition carries more than the bonus; the remainder by this keeps its last six
    // decimal digits, which are the amount.
    constexpr int32_t valueRange = 1'000'000;
    // The dwfir fields keep the base alone, while addForm below raises only the others. Both are
    // assigned afresh, so rating twice does not add the forms twice. At level 32 the base here is
    // 1280.
    mount.dwStrChg = mount.dwfirStrChg = 40 * mount.level;
    mount.dwIntChg = mount.dwfirIntChg = 12 * mount.level;
    mount.dwStaChg = mount.dwfirStaChg = 6 * mount.level;
    mount.dwSpiChg = mount.dwfirSpiChg = 4 * mount.level;
    mount.dwPhyAtt = mount.dwfirAgiChg = 10 * mount.level;
    const auto addForm = [&](int32_t type) {
        const auto* const item = tables().itemCfg.find(type);
        if (!item) return;
        mount.dwStrChg += item->itemAddition1 % valueRange;
        mount.dwIntChg += item->itemAddition2 % valueRange;
        mount.dwStaChg += item->itemAddition3 % valueRange;
        mount.dwSpiChg += item->itemAddition4 % valueRange;
        mount.dwPhyAtt += item->itemAddition5 % valueRange;
    };
    // Forms add up: at advance level 2 both 661091 and 661092 count. A form without an item entry
    // adds nothing.
    for (int32_t level = 1; level <= mount.understand; ++level) addForm(firstForm + level);
    // The flown forms follow the same numbering 100 further on, so the first is 661191.
    for (int32_t level = 1; level <= mount.djinni; ++level) addForm(firstForm + flownOffset + level);
    // Comes after the forms, so that they count in the score. A mount of level 32 without forms
    // has 1280 / 4 + 192 * 3 + 128 * 2 = 1152.
    mount.dwScore = mount.dwStrChg / 4 + mount.dwStaChg * 3 + mount.dwSpiChg * 2;
    setBonus(player, Source::mount,
             {{Attribute::MAX_HP, mount.dwStrChg},
              {Attribute::MAX_MP, mount.dwIntChg},
              {Attribute::ATTACK_POWER, mount.dwStaChg},
              {Attribute::DEFENSE_POWER, mount.dwSpiChg},
              {Attribute::ADD_ATTACK_POWER, mount.dwPhyAtt},
              {Attribute::SCORE, mount.dwScore}});
}

// Sends only the listed values, together with the keys that tell whose mount it is; the rest of
// the record is left out.
void sendChanges(Player& player, const PetVo& mount, const Changes& changes) {
    player.send<net::PetAttVo>(Protocol::MSG_PET_ATT, [&](auto& vo) {
        vo.id = uint32_t(mount.id);
        vo.setValue(Key::type, mountType);
        vo.setValue(Key::ownId, uint32_t(player.id()));
        for (const auto& [key, value] : changes) vo.setValue(key, uint32_t(value));
    });
}

// Thresholds and full bars are not stored but worked out from the two levels, so they have to go
// out again whenever a level changes.
void sendBlessings(Player& player, const PetVo& mount) {
    sendChanges(player, mount,
                {{Key::bone, mount.bone},
                 {Key::curBoneThreshold, threshold(mount.understand)},
                 {Key::maxBone, fullBless(mount.understand)},
                 {Key::djBone, mount.djBone},
                 {Key::djBoneThreshold, threshold(mount.djinni)},
                 {Key::djMaxBone, fullBless(mount.djinni)}});
}

// Rates first, so that the record carries values that fit the current levels. Use this after a
// change of level, advance or flight.
void sendRecord(Player& player, const Ref<PetVo>& mount) {
    rate(player, *mount);
    player.send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL, [&](auto& vo) { vo.record = mount; });
    sendBlessings(player, *mount);
}

// Appearances

void sendAppearances(Player& player) {
    using List = net::MriageReceiveVo;
    // The whole list goes out, expired entries included, each with its end time. The refresh
    // follows as a message of its own.
    player.send<List>(Protocol::MSG_MRIAGE, [&](auto& vo) {
        vo.action = List::MRIAGE_INFO;
        vo.ownerId = uint32_t(player.id());
        for (const auto& [type, endTime] : player.state<Appearances>().endTimes) {
            const auto card = vo.mriages.emplace_back(make<net::MriageVo>());
            card->owenerId = vo.ownerId;
            card->type = uint32_t(type);
            card->endTime = uint32_t(endTime);
        }
    });
    player.send<List>(Protocol::MSG_MRIAGE, [](auto& vo) { vo.action = List::MRIAGE_REFRESH; });
}

// Changes the look alone. The bonuses depend on levels and not on the look, so nothing is rated
// here.
void wear(Player& player, PetVo& mount, int32_t look) {
    mount.dwLookface = mount.sfLookFace = look;
    if (mount.dwState == out) return setAttribute(player, Attribute::MOUNT_LOOK, look);
    // A resting mount has no look in the scene, so only its record changes.
    player.send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL,
                                    [&](auto& vo) { vo.record = Ref<PetVo>(&mount); });
    sendBlessings(player, mount);
}

// May be called again at no risk of a second mount: one that exists is returned unchanged. A new
// mount is rated but its record is not sent, which is left to the caller.
Ref<PetVo> grantMount(Player& player) {
    constexpr int32_t mountIds = 2'110'000'000;
    if (const auto known = mountOf(player)) return known;
    const auto mount = player.pets.emplace_back(make<PetVo>());
    mount->action = PetVo::ACTION_NORMAL;
    mount->sortType = PetVo::MOUNT_SORT_TYPE;
    // Lies between 2,110,000,000 and 2,110,999,999, which fits an int32_t and stays clear of the
    // card pet's ids, which start at 2,100,000,000.
    mount->id = mountIds + player.id() % 1'000'000;
    mount->ownerId = player.id();
    mount->type = mountType;
    mount->name = "坐骑";
    mount->level = 1;
    mount->dwState = resting;
    mount->dwLookface = mount->sfLookFace = firstForm;
    // The first form never runs out, so takeOff can return to it without looking at the end times.
    player.state<Appearances>().endTimes[firstForm] = forever;
    rate(player, *mount);
    return mount;
}

// The second value of the request is the type of the look. Without a mount, or with a look that is
// not owned or has expired, nothing happens; a look is still good in the second in which it ends.
void putOn(Player& player, const Params& request) {
    const auto mount = mountOf(player);
    const auto& endTimes = player.state<Appearances>().endTimes;
    const auto card = endTimes.find(request[1]);
    if (mount && card != endTimes.end() && card->second >= serverTime(player.world))
        wear(player, *mount, card->first);
}

void takeOff(Player& player, const Params&) {
    if (const auto mount = mountOf(player)) wear(player, *mount, firstForm);
}

// The id has to be that of the player's own mount. A refusal is answered with a result code, a
// success with the changed values instead.
void setState(Player& player, int32_t id, int32_t state) {
    const int32_t action =
        state == out ? Small::MSG_SMALL_ACTION_PETCALLUPACTION : Small::MSG_SMALL_ACTION_PETRECALLACTION;
    constexpr int32_t notFound = 1, unchanged = 2;
    const auto mount = mountOf(player);
    if (!mount || mount->id != id) return sendSmallAction(player, action, {id}, notFound);
    // The exchange stores the new state and compares the old one in a single step; if they are
    // equal, nothing has changed and the rest is skipped.
    if (std::exchange(mount->dwState, state) == state)
        return sendSmallAction(player, action, {id}, unchanged);
    // A resting mount shows as 0 on the role, while dwLookface keeps its look for the next call.
    const int32_t look = state == out ? mount->dwLookface : 0;
    sendChanges(player, *mount, {{Key::state, state}, {Key::lookface, mount->dwLookface}});
    player.role->setMountType(look);
}

// Training

void gainExp(PetVo& mount, int32_t amount) {
    mount.exp += amount;
    while (mount.level < LevelExpConfig::getMountMaxLevel() &&
           mount.exp >= LevelExpConfig::getMountLevelExp(mount.level))
        mount.exp -= LevelExpConfig::getMountLevelExp(mount.level++);
    // Matters only at the highest level, where the loop stops with experience left over; below it
    // the rest is already smaller than the cost.
    mount.exp = std::min<int32_t>(mount.exp, LevelExpConfig::getMountLevelExp(mount.level));
}

// The full record tells the state as the last of the skills.
void setCooldown(PetVo& mount, int32_t end, int32_t state) {
    // The server time at which training in coins is possible again, or 0 for no wait.
    mount.trainTime = end;
    mount.trainState = state;
    mount.skill = {0, 0, 0, 0, 0, 0, state};
}

bool hasPrivilege(const Player& player, std::string_view column) {
    return vipLevel(player) >= config::VipConfig::getNoneCdVipLevel(column);
}

// Modes 1 and 4 cost coins, 2 and 3 gift money or ingots; 3 and 4 train fifty times at once. All
// refusals come before the payment, and they are silent.
void train(Player& player, const Params& request) {
    const auto mount = mountOf(player);
    const int32_t mode = request[1], now = serverTime(player.world);
    if (!mount || mode < 1 || mode > 4) return;
    const bool inCoins = mode == 1 || mode == 4;
    const int32_t repeats = mode >= 3 ? 50 : 1;
    // Only coins bring a wait, and a high enough VIP level lifts it. Training for ingots ignores a
    // wait that is running.
    const bool coolsDown = inCoins && !hasPrivilege(player, "moneyupcarlevnocd");
    if ((coolsDown && mount->trainTime > now) || (!inCoins && !hasPrivilege(player, "vasupcarlev")) ||
        (repeats > 1 && !hasPrivilege(player, "highvasupcarlev")))
        return;
    // A single training uses up a pill if there is one, in either currency, and money is asked for
    // only when that fails. Fifty at once are never paid with pills.
    const bool paid =
        (repeats == 1 && takeItems(player, trainingPill)) ||
        (inCoins ? pay(player, Money::coins, 50'000 * repeats) : payGiftOrIngots(player, 10 * repeats));
    if (!paid) return;

    const int32_t level = mount->level;
    // At level 10 one training gives 100 + 1200 + 300 = 1600 in coins and 1760 in ingots, and
    // fifty in ingots give 88,000. The level before training sets the amount for the whole batch,
    // even if levels rise on the way.
    const auto gained = int32_t((level * level + 120 * level + 300) * (inCoins ? 1 : 1.1) * repeats);
    gainExp(*mount, gained);
    if (coolsDown) setCooldown(*mount, now + trainingCooldown, 1);
    // The bonuses depend on the level, so the costlier full record is sent only when it has risen.
    if (mount->level != level) sendRecord(player, mount);
    sendChanges(player, *mount,
                {{Key::exp, int32_t(mount->exp)},
                 {Key::level, mount->level},
                 {Key::expAdd, gained},
                 {Key::trainTime, mount->trainTime},
                 {Key::trainState, mount->trainState}});
    countDeed(player, Deed::mount);
}

void clearCooldown(Player& player, const Params&) {
    const auto mount = mountOf(player);
    // Without a mount this is 0, which the next line treats like a wait that is over.
    const int32_t left = mount ? mount->trainTime - serverTime(player.world) : 0;
    if (left <= 0 || !payToSkipWait(player, left)) return;
    setCooldown(*mount, 0, 0);
    sendChanges(player, *mount, {{Key::trainTime, 0}, {Key::trainState, 0}});
}

// Blessing

// What the bag lacks is bought.
bool payMaterial(Player& player, const MriageStaticVo& form, const Way& way) {
    const auto type = int32_t(form.itemType), amount = int32_t(form.amount);
    // Capped at the need: with 5 needed and 8 in the bag, 5 are taken and none bought; with 3 in
    // the bag, 3 are taken and 2 bought.
    const int32_t held = std::min(countItems(player, type), amount);
    const auto* const goods = config::GoodsConfig::getShopVoByType(type);
    if (!goods) return false;
    const int64_t price = int64_t(goods->price) * (amount - held);
    // Payment comes first, so a player who cannot pay keeps the materials. Advancing accepts gift
    // money, flying up only ingots.
    return (&way == &advancing ? payGiftOrIngots(player, price) : pay(player, Money::ingots, price)) &&
           takeItems(player, type, held);
}

// Makes each form up to the level permanent, replacing an earlier end time. Forms above the level
// are not taken away.
void setAdvanceLevel(Player& player, PetVo& mount, int32_t level) {
    mount.understand = level;
    for (int32_t reached = 1; reached <= level; ++reached)
        player.state<Appearances>().endTimes[firstForm + reached] = forever;
}

// The level rises one bless after the threshold.
void bless(Player& player, const Params& request) {
    constexpr int32_t perBless = 10, refused = 1;
    // Any number other than that of advancing means flying up.
    const Way& way = request[0] == advancing.number ? advancing : flyingUp;
    const auto answer = [&](int32_t result) {
        sendSmallAction(player, Small::MOUNT_ADVANCE_BLESS, {way.number}, result);
    };
    const auto mount = mountOf(player);
    // Flying up cannot overtake advancing: at advance level 2 the flying level can be blessed to 2
    // and no further.
    if (!mount || (&way == &flyingUp && mount->djinni >= mount->understand)) return answer(refused);
    // References into the mount, so the changes below are already stored when the record is sent.
    int32_t &level = (*mount).*way.level, &value = (*mount).*way.value;
    const auto& forms = &way == &advancing ? tables().mriageCfg : tables().immortalCfg;
    // Both tables are searched by the same numbers. Finding no next form means that the highest
    // level is reached, and nothing is charged.
    const MriageStaticVo* const form = forms.find(firstForm + level + 1);
    if (!form || !payMaterial(player, *form, way)) return answer(refused);

    value += perBless;
    // At level 0 the threshold is 30: three blessings reach it, and the fourth makes 40 and raises
    // the level.
    if (value > threshold(level)) {
        value = 0;
        ++level;
        // For advancing, understand has just risen through the reference, so the new form becomes
        // permanent here, before the list of appearances is sent.
        setAdvanceLevel(player, *mount, mount->understand);
        sendRecord(player, mount);
        sendAppearances(player);
        if (&way == &advancing) wear(player, *mount, firstForm + level);
    }
    sendBlessings(player, *mount);
    answer(0);
}

void clearSmallBlessings(Player& player) {
    const auto mount = mountOf(player);
    if (!mount) return;
    // A value that has reached the threshold survives the day. At level 0 that is 30, while 10 and
    // 20 are lost.
    for (const Way& way : {advancing, flyingUp})
        if ((*mount).*way.value < threshold((*mount).*way.level)) (*mount).*way.value = 0;
}

// Sets the mount up directly, without payment. The level is at least 1, and advance 0 gives the
// first form; the flying level stays as it was.
void setMount(Player& player, int32_t level, int32_t advance) {
    const auto mount = grantMount(player);
    mount->level = std::max(level, 1);
    mount->exp = 0;
    mount->dwLookface = mount->sfLookFace = firstForm + advance;
    setAdvanceLevel(player, *mount, advance);
    sendRecord(player, mount);
}

} // namespace

void addMounts(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYMOUNTMIRAGEINFO, sendAppearances);
    world.script(trainScript, train);
    world.script(clearScript, clearCooldown);
    world.smallAction(Small::MOUNT_ADVANCE_BLESS, bless);
    world.smallAction(Small::MOUNT_ADVANCE_ACTION, [](Player& player, const Params&) {
        if (const auto mount = mountOf(player)) sendBlessings(player, *mount);
    });
    world.smallAction(Small::MSG_SMALL_ACTION_MOUNTMIRAGEACTION, putOn);
    world.smallAction(Small::MSG_SMALL_ACTION_PETCANCELMRIAGE, takeOff);
    world.smallAction(Small::MSG_SMALL_ACTION_PETCALLUPACTION,
                      [](Player& player, const Params& request) { setState(player, request[0], out); });
    world.smallAction(Small::MSG_SMALL_ACTION_PETRECALLACTION,
                      [](Player& player, const Params& request) { setState(player, request[0], resting); });
    world.onNewDay(clearSmallBlessings);

    // The mount arrives with this step of the tutorial; its record and appearances follow at once.
    onMainStep(world, mountStep, [](Player& player) {
        sendRecord(player, grantMount(player));
        sendAppearances(player);
    });
    world.onLogin([](Player& player) {
        // Also reaches players who are past the step and have no mount; for the others grantMount
        // changes nothing.
        if (guideSteps(player).main >= mountStep) grantMount(player);
    });
    world.veteran([](Player& player) {
        setMount(player, 32, 2);
        // Has to follow setMount, which creates the mount and sets its experience to 0.
        mountOf(player)->exp = LevelExpConfig::getMountLevelExp(32) / 2;
        // A look for seven days that belongs to no advance level, so it is entered by hand.
        player.state<Appearances>().endTimes[specialForm] = serverTime(player.world) + 7 * day;
        giveItem(player, advancePill, 30);
        giveItem(player, flyUpPill, 10);
    });
    world.heroOption("mount", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        setMount(player, numbers[0], numbers[1]);
    });
}

} // namespace world
