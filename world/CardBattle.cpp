/*
 * Plays a whole card duel at once and returns it as a list of steps along with the defender's
 * remaining hp. Each round may bring in new front cards, then lets the attacker strike, the
 * defender strike back, and the buffs of both take effect. Every change is made on a Party and
 * recorded as a step in the same order, so the list can be replayed. No chance is involved: the
 * same two records give the same duel.
 */
#include "world/CardBattle.h"

#include "net/messages/CombatMessages.h"
#include "platform/utils/StringUtils.h"
#include "world/Feature.h"

namespace world::dream {

namespace {

using Step = net::PokerStepVo;
using Hit = net::PlayerCombatReceiveVo;

constexpr int32_t mostRounds = 8, roundsOfACard = 2, dodgedBlow = 7; // every seventh blow misses
enum Skill : int32_t { SMASH = 7270, FIRE, FROST, RAIN };
enum Buff : int32_t { BURNING = 20002, FROZEN, HEALING };

// One side of the duel. It refers to the record instead of copying it, so the record must outlive
// it. Hp, atk and def belong to the side as a whole and carry on when the front card changes; the
// card brings its type, level and star.
struct Party {
    const net::PokerFightReceVo& record;
    int32_t id = int32_t(record.id), hp = int32_t(record.hp);
    net::PokerFightVo front = {record.id, record.type, record.level, record.star};
    std::map<int32_t, int32_t> buffs = {}; // rounds left

    int32_t attack() const {
        constexpr int32_t percentPerStar = 5, frozenPercent = 70;
        // With atk 200 and 3 stars this is 200 * 115 / 100 = 230, and 161 while frozen.
        const int32_t full = int32_t(record.atk) * (100 + percentPerStar * int32_t(front.star)) / 100;
        return buffs.contains(FROZEN) ? full * frozenPercent / 100 : full;
    }
    // Returns the change that took effect.
    int32_t changeHp(int32_t change) {
        const int32_t before = hp;
        hp = std::clamp(hp + change, 0, int32_t(record.hp));
        return hp - before;
    }
};

int32_t skillOf(const net::PokerFightVo& card) {
    const auto* const type = tables().pokerTypeCfg.find(int32_t(card.type));
    return type ? int32_t(type->battle_skill) : 0;
}

// How many times its damage a card deals to a boss of this type.
int32_t multipleAgainst(uint32_t bossType, uint32_t cardType) {
    const auto* const boss = tables().pokerTypeCfg.find(int32_t(bossType));
    // The star belongs to the prefix so that type 1 does not match an entry for type 12. For type
    // 12, the text "12*3_7*2" gives 3.
    const std::string prefix = std::to_string(cardType) + "*";
    for (const std::string& entry : platform::StringUtils::split(boss ? boss->press : "", "_"))
        if (entry.starts_with(prefix)) return std::stoi(entry.substr(prefix.size()));
    return 1;
}

class Duel {
public:
    Duel(const net::PokerFightReceVo& attacker, const net::PokerFightReceVo& defender)
        : attacker_{attacker}, defender_{defender} {}

    // Good for one call only, as it uses up the hp and moves the steps out. The duel can end with
    // both sides standing after the last round.
    BattleReport play() {
        int32_t round = 0;
        while (round < mostRounds && bothStand()) playRound(round++);
        add(Step::FINISH, {attacker_.hp, defender_.hp, 0, 0, round});
        return {std::move(steps_), defender_.hp};
    }

private:
    bool bothStand() const { return attacker_.hp > 0 && defender_.hp > 0; }

    void add(int32_t effect, const Params& data, int32_t param = 0) {
        Step& step = *steps_.emplace_back(make<Step>());
        step.effect = effect, step.param = param;
        step.data1 = data[0], step.data2 = data[1], step.data3 = data[2];
        step.data4 = data[3], step.data5 = data[4];
    }

    void tellStrength(const Party& party) {
        add(Step::PROP, {party.id, party.attack(), int32_t(party.record.def)});
    }

    // Two rounds make a turn. Turn 0 is fought by the record's own card, later turns by the subs
    // in rotation: with two subs, turn 3 brings the first one back. Skills are used only in the
    // first round of a turn.
    void playRound(int32_t round) {
        const bool newTurn = round % roundsOfACard == 0;
        const size_t turn = size_t(round / roundsOfACard);
        for (Party* party : {&attacker_, &defender_})
            if (const auto& vices = party->record.subs; turn > 0 && !vices.empty())
                party->front = vices[(turn - 1) % vices.size()];
        add(Step::START,
            {0, int32_t(attacker_.front.id), int32_t(defender_.front.id), attacker_.hp, defender_.hp});
        // Told after the front cards have changed, because the star of the new card alters the
        // attack.
        for (Party* party : {&attacker_, &defender_})
            if (newTurn) tellStrength(*party);
        strike(attacker_, defender_, newTurn ? skillOf(attacker_.front) : 0);
        if (bothStand()) strike(defender_, attacker_, newTurn ? skillOf(defender_.front) : 0);
        for (Party* party : {&attacker_, &defender_})
            if (bothStand()) runBuffs(*party);
        add(Step::END, {0, 0, 0, attacker_.hp, defender_.hp});
    }

    void strike(Party& actor, Party& target, int32_t skill) {
        constexpr int32_t reboundShare = 5;
        // Both sides share the count. If nobody falls, the 7th blow is the attacker's in round 3
        // and the 14th the defender's in round 6, counted from 0. A miss also loses the skill and
        // its buff.
        if (++blows_ % dodgedBlow == 0) return add(Hit::MISS_ATTACK, {actor.id, target.id, 0, skill});
        const bool heavy = skill == SMASH;
        // Half the defence is subtracted, but a quarter of the attack plus 1 gets through at
        // least. Attack 100 against defence 60 gives 70, against defence 200 it gives 26; the
        // multiple and a smash then multiply this.
        const int32_t damage =
            std::max(actor.attack() - int32_t(target.record.def) / 2, actor.attack() / 4 + 1) *
            multipleAgainst(target.record.type, actor.front.type) * (heavy ? 2 : 1);
        add(heavy ? Hit::DOUBLE_ATTACK : Hit::NOMAL_ATTACK,
            {actor.id, target.id, target.changeHp(-damage), skill}, heavy);
        // A felled target gets no buff and causes no rebound.
        if (!bothStand()) return;
        // Reckoned from the full damage, even if the target had less hp left to lose.
        if (heavy) add(Step::REBOUND_HURT, {actor.id, target.id, actor.changeHp(-damage / reboundShare)});
        if (skill == FIRE) addBuff(target, BURNING);
        if (skill == FROST) addBuff(target, FROZEN);
        if (skill == RAIN) addBuff(actor, HEALING);
    }

    void addBuff(Party& party, Buff buff) {
        // The round in which the buff is added counts too, so it ends with the turn, before the
        // next skill can be used.
        party.buffs[buff] = roundsOfACard;
        add(Step::ADDBUFF, {party.id, buff}, buff == HEALING ? 2 : 1);
        if (buff == FROZEN) tellStrength(party);
    }

    void runBuffs(Party& party) {
        const int32_t tick = int32_t(party.record.hp) / 25 + 1;
        // Loops over a copy because the body erases from the real map. Burning has the lower
        // number and so comes before healing, which cannot raise a party that has just burnt down
        // to 0.
        for (const auto& [buff, rounds] : std::map(party.buffs)) {
            if (buff == BURNING) add(Step::TOXIC_HURT, {0, party.id, party.changeHp(-tick)});
            if (buff == HEALING && party.hp > 0) add(Step::HP_RETURN, {party.id, party.changeHp(tick), RAIN});
            if (--party.buffs[buff] > 0) continue;
            party.buffs.erase(buff);
            add(Step::DELBUFF, {party.id, buff});
            // Comes after the erase, so that the attack told is the full one again.
            if (buff == FROZEN) tellStrength(party);
        }
    }

    Party attacker_, defender_;
    std::vector<Ref<Step>> steps_;
    int32_t blows_ = 0;
};

} // namespace

BattleReport playBattle(const net::PokerFightReceVo& attacker, const net::PokerFightReceVo& defender) {
    return Duel(attacker, defender).play();
}

} // namespace world::dream
