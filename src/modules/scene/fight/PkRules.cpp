/*
 * Decides from the facts in a PkCase alone whether an attack is allowed, and why not. judge()
 * first settles what the place or the team decides, then turns to the rules of the hero's PK mode:
 * freedom(), together() for guild and camp, or peace(). These hand monsters to monster() and what
 * is left over to others(). The first rule that fits gives the answer, so the order of the tests
 * is part of the rules.
 */
#include "modules/scene/fight/PkRules.h"

#include "config/StaticRecords.h"

#include <algorithm>

namespace modules::scene {

using Kind = config::RoleTypesConfig::Kind;

namespace {

// A plain no carries an empty reason, which the caller can tell from a refusal to be shown.
constexpr PkAnswer yes{true}, no{false};

constexpr PkAnswer refuse(std::string_view reason) {
    return {false, reason};
}

bool isAltar(int32_t type) {
    constexpr int32_t altars[] = {9201, 9218, 9219, 9220};
    return std::ranges::find(altars, type) != std::end(altars);
}

// The rules that the PK modes share. Those that may leave the decision to others answer nothing then.
struct Rules {
    // These are references into the caller's case, so the rules must not outlive it. The question
    // has to be declared first, because the two below are taken from it.
    const PkCase& question;
    const PkCase::Target& target = question.target;
    const PkCase::Hero& hero = question.hero;
    // False without a skill, so a plain blow always counts as an attack.
    const bool supports = question.skill && question.skill->effectType == 1;

    PkAnswer altar() const {
        if (question.landWar == 2) return refuse("守护阶段不能攻击祭坛");
        if (question.landWar == 0) return refuse("未到活动开启时间");
        // 0 means no guild; without the first test a hero and an altar that both have none would
        // count as one side.
        if (target.unityId > 0 && target.unityId == hero.unityId) return refuse("本帮祭坛不能攻击");
        if (hero.pkModel != PKModel::UNITY && hero.pkModel != PKModel::CAMP)
            return refuse("和平或自由模式不可攻击祭坛");
        return target.isUnhurt ? refuse("无敌状态不可攻击") : yes;
    }

    PkAnswer monster() const {
        if (isAltar(target.type)) {
            const PkAnswer answer = altar();
            // An altar that may be attacked still has to pass the camp test below.
            if (!answer.allowed) return answer;
        } else {
            // Automatic fighting leaves the boss alone without a word, unless the player has
            // selected it himself.
            if (target.isBoss && hero.isAuto && hero.sparesBosses && !target.isSelected) return no;
            if (target.isUnhurt) return refuse("无敌状态不可攻击");
        }
        return target.power > 0 && target.power == hero.power ? refuse("同阵营不可攻击") : yes;
    }

    // Empty means that the place forbids nothing and the caller goes on with its own rules. In the
    // main city players are refused without a reason, on other peaceful maps with one.
    std::optional<PkAnswer> peacefulPlace() const {
        if (question.place != PkCase::PEACEFUL && question.place != PkCase::MAIN_CITY) return {};
        if (target.kind == Kind::TRANSPORTER) return refuse("长安城内不可攻击镖车");
        if (target.kind == Kind::PLAYER && question.place != PkCase::MAIN_CITY)
            return refuse("和平地图不可攻击玩家");
        return no;
    }

    // What holds for everything that no other rule is about.
    PkAnswer others() const {
        constexpr int32_t personalCart = 1, guildCart = 2, fairness = 15;
        const bool isCart = target.kind == Kind::TRANSPORTER;
        // A hero of level 50 may attack a cart of level 35, as the difference is just 15, but not
        // one of level 34.
        if (isCart && target.type == personalCart && hero.level - target.level > fairness)
            return refuse("不可攻击低于自己15级的镖车");
        if (isCart && target.type == guildCart && hero.unityLevel &&
            *hero.unityLevel - target.level > fairness)
            return refuse("不可攻击低于本帮15级的镖车");
        if (target.hp == 0) return isCart ? refuse("不可攻击破损的镖车") : no;
        switch (target.kind) {
        case Kind::NPC:
        case Kind::PICKITEM:
        case Kind::PET:
        case Kind::COLLECTIONITEM:
            return no;
        default:
            return yes;
        }
    }

    bool hasPlayerSelected() const { return hero.selectedKind == Kind::PLAYER; }

    PkAnswer peace() const {
        if (supports) return no;
        if (target.kind == Kind::MOUNST) return monster();
        if (target.kind == Kind::TRANSPORTER) return refuse("和平模式不能攻击镖车");
        if (target.kind != Kind::PLAYER) return others();
        if (const auto answer = peacefulPlace()) return *answer;
        const bool strikesAll = question.skill && question.skill->isGroup == 1;
        // Being flashing is enough. A player with pk above 0 must also be selected, or be struck
        // by a skill whose isGroup is 1.
        return {target.isFlashing || (target.pk > 0 && (target.isSelected || strikesAll))};
    }

    PkAnswer freedom(bool tell) const {
        if (supports) return no;
        if (target.kind == Kind::MOUNST) return monster();
        if (target.kind == Kind::TRANSPORTER) return refuse("自由模式不能攻击镖车");
        if (const auto answer = peacefulPlace()) return *answer;
        // Only a skill with isGroup 0 needs a selected player; a plain blow aims in any case.
        const bool aims = !question.skill || question.skill->isGroup != 0 || hasPlayerSelected();
        // For a hero who fights by hand the answer ends here; the tests for view and team below
        // apply to automatic fighting only.
        if (!hero.isAuto) return tell && target.isProtected ? refuse("不可攻击PK保护的玩家") : PkAnswer{aims};
        if (target.kind != Kind::PLAYER) return others();
        if (!target.isInView || target.isInTeam) return no;
        return {target.pkModel == PKModel::PEACE || aims};
    }

    // For the hero's guild, or for his and its allies.
    PkAnswer together(bool isFriend) const {
        if (target.kind == Kind::MOUNST) return supports ? no : monster();
        // A supporting skill goes past the ban of a peaceful place, so friends can be helped
        // there.
        if (const auto answer = peacefulPlace(); answer && !supports) return *answer;
        // Friends may be supported but not attacked.
        if (isFriend) return {supports};
        if (target.kind != Kind::PLAYER) return others();
        if (!target.isInView) return no;
        if (target.isInTeam) return {supports};
        if (supports && target.unityId == hero.unityId) return yes;
        if (target.pkModel == PKModel::PEACE) return refuse("不可攻击和平模式玩家");
        if (question.skill && question.skill->isGroup == 1 && !supports) return yes;
        return {hasPlayerSelected() || hero.selectedKind == Kind::TRANSPORTER};
    }
};

} // namespace

PkAnswer judge(const PkCase& question, bool tell) {
    const Rules rules{question};
    // This stands before the places, so the hero can support himself even where nobody may be
    // attacked.
    if (rules.supports && question.target.isHero) return yes;
    if (question.place == PkCase::ARENA) return {!rules.supports};
    if (question.place == PkCase::PRISON) return refuse("非PK地图不可攻击");
    if (question.place == PkCase::WARFARE) return yes;
    // Among team members in PK only support is allowed, whatever the hero's mode.
    if (question.target.isInTeamPk) return {rules.supports};
    switch (question.hero.pkModel) {
    case PKModel::FREEDOM:
        return rules.freedom(tell);
    case PKModel::UNITY:
        return rules.together(question.target.unityId == question.hero.unityId);
    case PKModel::CAMP:
        return rules.together(question.target.isAllied);
    // Peace is also the answer to a mode that is none of the three above.
    default:
        return rules.peace();
    }
}

} // namespace modules::scene
