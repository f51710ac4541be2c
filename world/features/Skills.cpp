// The skills that a player knows: learning and raising them for coins, and what a cast costs.

#include "world/features/Skills.h"

#include "net/messages/CombatMessages.h"
#include "world/Equipment.h"
#include "world/Feature.h"

namespace world {

using config::SkillVo;
using List = net::UseSkillSyncReceVo;

namespace {

// Keeps the skills in player.skills and derives from them the passive bonuses, the score, the
// attack and the cost of a cast. A learning request goes through learn, which checks and charges,
// and then through setSkillLevel, which stores the level, reports it and rebuilds the bonuses.
// Casting starts with beginCast, which shares the per-player set of running cool-downs with its
// own timers. Ids carry meaning here: 1001 to 1003 are the active skills of sex 0, 1004 to 1006
// those of the other, 1007 to 1020 the rest, and beginCast takes anything above as a pet's.
constexpr int32_t firstActive = 1001, firstWomans = 1004, firstPassive = 1007, lastSkill = 1020;

// An id is in the set exactly while its skill cools down: beginCast inserts it and a timer erases
// it.
struct CoolDowns {
    std::set<int32_t> running; // skill ids
};

Ref<SkillVo> knownSkill(const Player& player, int32_t id) {
    for (const auto& skill : player.skills)
        if (skill->id == id) return skill;
    return nullptr;
}

struct SpecialSkills {
    std::map<int32_t, std::function<bool(Player&)>> byId;
};

// Tells whether an id below 1007 is missing from the three of the player's sex. For sex 0, 1004
// gives true while 1002 and 1008 give false. Ids below 1001 give true as well, which makes learn
// refuse them.
bool isOfOtherSex(const Player& player, int32_t id) {
    return id < firstPassive && std::ranges::count(activeSkills(player), id) == 0;
}

void sendSkills(Player& player) {
    for (const int32_t action :
         {List::MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC, List::MSGMAGICLIST_ACTION_END_FLAG})
        player.send<List>(Protocol::PLAYER_SKILL_SYNC, [&](auto& vo) {
            vo.action = action;
            vo.ownerid = player.id();
            // The second message only closes the list, so it carries the action and the owner but
            // no skills.
            if (action == List::MSGMAGICLIST_ACTION_END_FLAG) return;
            for (const auto& skill : player.skills)
                if (!isOfOtherSex(player, skill->id)) vo.skills.push_back(skill);
        });
}

// Sums up from an empty bonus over all skills, so that a raised skill counts with its new level
// only, not with the old one on top.
void applyPassives(Player& player) {
    Bonus bonus;
    for (const auto& skill : player.skills) addSkillBonus(bonus, skill->id, skill->level);
    setBonus(player, Source::skills, bonus);
}

// Checks neither price nor limits; learn does that before it calls. A missing entry is created
// first.
void setSkillLevel(Player& player, int32_t id, int32_t level) {
    Ref<SkillVo> skill = knownSkill(player, id);
    if (!skill) {
        skill = player.skills.emplace_back(make<SkillVo>());
        skill->id = id;
    }
    // The old level decides what the client is told: 0 to 1 is a new skill, 1 to 2 a changed
    // level.
    const bool isNew = std::exchange(skill->level, level) == 0;
    player.send<net::SkillActionReceVo>(Protocol::MSG_SKILLACTION, [&](auto& vo) {
        vo.action = isNew ? vo.MAGICINFO_LEARNNEW : vo.MAGICINFO_CHANGELEV;
        vo.id = player.id();
        vo.skillID = id;
        vo.level = level;
    });
    applyPassives(player);
}

void learn(Player& player, const Params& request) {
    const int32_t id = request[0], level = request[1];
    const config::SkillCfgVo* const row = tables().skillCfg.find(id);
    const Ref<SkillVo> known = knownSkill(player, id);
    const int64_t base = config::LevelExpConfig::getSkillBaseMoney(level);
    // Only the tutorial's next lessons leave a hero without an active skill.
    if (!known && id < firstPassive) {
        showHint(player, "完成主线任务即可免费习得");
        return sendSmallAction(player, Small::MSG_SMALL_ACTION_REQUESTLEARNMAGIC);
    }
    // The row is tested first because the later terms read it. Levels rise one at a time, and
    // level 1 is exempt from the hero's level: with needLevelAdd 2 and needLevel 10, skill level 5
    // needs a hero of level 20.
    const bool allowed = row && id <= lastSkill && !isOfOtherSex(player, id) && base > 0 &&
                         level == (known ? known->level : 0) + 1 &&
                         (level == 1 || level * row->needLevelAdd + row->needLevel <= player.role->level);
    // Payment comes last, so a refused request costs nothing.
    if (!allowed || !pay(player, Money::coins, base * row->need_cose_money))
        return sendSmallAction(player, Small::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, {}, 1);
    setSkillLevel(player, id, level);
    sendSkillScore(player);
}

} // namespace

std::array<int32_t, 3> activeSkills(const Player& player) {
    const int32_t first = player.role->sex == 0 ? firstActive : firstWomans;
    return {first, first + 1, first + 2};
}

// Shifts ids by 3 in place: 1002 becomes 1005 and 1005 becomes 1002. A player who knows both sets
// therefore has their levels exchanged.
void swapActiveSkills(Player& player) {
    constexpr int32_t apart = firstWomans - firstActive;
    for (const auto& skill : player.skills)
        if (skill->id < firstPassive) skill->id += skill->id < firstWomans ? apart : -apart;
}

// Skills of the other sex stay out although the player may hold them. Two counted skills at levels
// 2 and 3 add 5 * 35 = 175 to the books' score.
void sendSkillScore(Player& player) {
    constexpr int32_t scorePerLevel = 35;
    int32_t score = bookScore(player);
    for (const auto& skill : player.skills)
        if (!isOfOtherSex(player, skill->id)) score += skill->level * scorePerLevel;
    sendSmallAction(player, Small::MSG_SKILL_SCORE_RECE, {player.id(), score});
}

void addSkillBonus(Bonus& bonus, int32_t skillId, int32_t level) {
    static const std::map<int32_t, uint32_t> raised = {
        {1007, Attribute::MAX_MP},        {1008, Attribute::DEFENSE_POWER},  {1009, Attribute::MAX_HP},
        {1010, Attribute::ATTACK_POWER},  {1011, Attribute::HIT_POWER},      {1012, Attribute::DODGE},
        {13600, Attribute::ATTACK_POWER}, {13601, Attribute::DEFENSE_POWER}, {13602, Attribute::MAX_HP},
        {13603, Attribute::MAX_MP},       {13604, Attribute::HIT_POWER},     {13605, Attribute::DODGE}};
    const config::SkillCfgVo* const row = tables().skillCfg.find(skillId);
    // Active skills are not in the map and add nothing, so applyPassives can pass every skill
    // without sorting them.
    if (!row || !raised.contains(skillId)) return;
    const auto value = int64_t(skillProperty(*row, 1, level));
    bonus[raised.at(skillId)] += value;
    bonus[Attribute::SCORE] += powerOf({{raised.at(skillId), value}});
}

// A second registration for the same id replaces the first.
void addSpecialSkill(World& world, int32_t skillId, std::function<bool(Player&)> cast) {
    world.state<SpecialSkills>().byId[skillId] = std::move(cast);
}

// A pet's skill comes with its card, so it is not looked for among those that the player knows.
bool beginCast(Player& player, int32_t skillId) {
    const config::SkillCfgVo* const row = tables().skillCfg.find(skillId);
    const Ref<SkillVo> known = knownSkill(player, skillId);
    const bool isPets = skillId > lastSkill;
    std::set<int32_t>& cooling = player.state<CoolDowns>().running;
    // Past this line `known` is set for every skill that is not a pet's; the mana and the
    // cool-down below rely on it.
    if (!row || cooling.contains(skillId) || (!isPets && (!known || known->level == 0))) return false;
    // A pet's useMp is in ten-thousandths of the maximum: 500 of 2000 MP costs 100. It is widened
    // before the product so that this cannot overflow 32 bits.
    const int64_t mana = isPets ? int64_t(row->useMp) * player.role->maxMp / 10'000 : known->getNeedMp();
    if (attribute(player, Attribute::MP) < mana) return false;
    const auto& special = player.world.state<SpecialSkills>().byId;
    // Runs after all other checks because it takes a price of its own. If it refuses, mana and
    // cool-down are untouched.
    if (special.contains(skillId) && !special.at(skillId)(player)) return false;

    setAttribute(player, Attribute::MP, attribute(player, Attribute::MP) - mana);
    // In milliseconds. With cdTime 8000, cdTimeAdd -200 and level 6 it is 7000. The floor of 1000
    // also keeps the timer's delay positive once the tolerance is taken off.
    const int32_t time = std::max(row->cdTime + row->cdTimeAdd * (isPets ? 0 : known->level - 1), 1000);
    // It ends a little early, so that a client whose sweep has ended is never refused.
    constexpr int32_t tolerance = 300;
    cooling.insert(skillId);
    after(player, time - tolerance,
          [skillId](Player& caster) { caster.state<CoolDowns>().running.erase(skillId); });
    player.send<net::CDReceiveVo>(Protocol::MSG_COOLDOWN, [&](auto& vo) {
        vo.id = player.id();
        vo.cdId = skillId;
        vo.privateCdTime = time;
    });
    return true;
}

int64_t skillAttack(Player& player, int32_t skillId) {
    const config::SkillCfgVo* const row = tables().skillCfg.find(skillId);
    const Ref<SkillVo> known = knownSkill(player, skillId);
    if (!row || !known) return 0;
    constexpr int32_t factor = 2, extra = 3;
    // With an attack of 1000, a factor of 1.5 and an extra of 200 this is 1700. The books work on
    // that sum, and the fraction is dropped only after them.
    const double damage = double(attackOf(player)) * skillProperty(*row, factor, known->level) +
                          skillProperty(*row, extra, known->level);
    return int64_t(withBooks(player, skillId, damage));
}

// An entry at any level stops it, so a raised skill is not set back to 1.
void teachSkill(Player& player, int32_t id) {
    if (std::ranges::any_of(player.skills, [id](const auto& known) { return known->id == id; })) return;
    const auto skill = player.skills.emplace_back(make<config::SkillVo>());
    skill->id = id;
    skill->level = 1;
    player.send<net::SkillActionReceVo>(Protocol::MSG_SKILLACTION, [&](auto& vo) {
        vo.action = net::SkillActionReceVo::MAGICINFO_LEARNNEW;
        vo.id = player.id();
        vo.skillID = id;
        vo.level = 1;
    });
}

void addSkills(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYSKILLLIST, sendSkills);
    world.smallAction(Small::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, learn);
    world.smallAction(Small::MSG_SKILL_SCORE_REQUEST,
                      [](Player& player, const Params&) { sendSkillScore(player); });

    // Those of both sexes, since a role can change its sex.
    world.newcomer([](Player& player) {
        for (int32_t id = firstActive; id < firstPassive; ++id) setSkillLevel(player, id, 1);
    });
    world.veteran([](Player& player) {
        // The remainder restarts with each sex's three skills, so both sets get the levels 12, 9
        // and 6.
        for (int32_t id = firstActive; id < firstPassive; ++id)
            setSkillLevel(player, id, 12 - (id - firstActive) % 3 * 3);
        for (const int32_t id : {1008, 1009, 1010}) setSkillLevel(player, id, 6);
    });
    // Takes the id and then the level, and sets it without price or limits.
    world.heroOption("skill", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        setSkillLevel(player, numbers[0], numbers[1]);
    });
}

} // namespace world
