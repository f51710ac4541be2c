/*
 * Asks judge() whether the hero may attack a target, and compares the answers in all four fighting
 * modes. Each question is a plain PkCase that starts as a simple encounter and is changed by a
 * small function, so a test names just what differs from it. The rules are checked without a
 * scene. Where several of them forbid an attack, the expected reason also fixes which one is asked
 * first.
 */
#include "modules/scene/fight/PkRules.h"

#include "config/StaticRecords.h"

#include <gtest/gtest.h>

namespace modules::scene {
namespace {

using Kind = config::RoleTypesConfig::Kind;

// This order gives the four entries of every expected list their meaning.
constexpr int32_t modes[] = {PKModel::PEACE, PKModel::FREEDOM, PKModel::UNITY, PKModel::CAMP};

// One answer for each mode: "+", "-", or the reason.
std::vector<std::string> answers(PkCase question) {
    // The question is a copy, so the caller's case keeps its own mode. A reason may come only with
    // a refusal; a refusal without one gives "-".
    std::vector<std::string> list;
    for (const int32_t mode : modes) {
        question.hero.pkModel = mode;
        const PkAnswer answer = judge(question, true);
        EXPECT_TRUE(answer.reason.empty() || !answer.allowed);
        list.emplace_back(!answer.reason.empty() ? answer.reason : answer.allowed ? "+" : "-");
    }
    return list;
}

using List = std::vector<std::string>;

// The hero belongs to guild 7, the others to none unless told otherwise.
PkCase against(
    Kind kind, std::function<void(PkCase&)> change = [](PkCase&) {}) {
    PkCase question;
    question.target.kind = kind;
    question.hero.unityId = 7;
    // A player is the selected kind unless a test says otherwise, because with a monster selected
    // other players are refused in the UNITY and CAMP modes. The change runs last and can override
    // all of this.
    question.hero.selectedKind = Kind::PLAYER;
    change(question);
    return question;
}

platform::Ref<config::SkillCfgVo> skill(uint32_t effectType, uint32_t isGroup) {
    const auto row = platform::make<config::SkillCfgVo>();
    row->effectType = effectType;
    row->isGroup = isGroup;
    return row;
}

TEST(PkRules, SayWhoMayBeAttackedInWhichMode) {
    const auto warlike = [](PkCase& c) { c.target.pkModel = PKModel::FREEDOM; };
    const auto hunting = [](PkCase& c) { c.hero.isAuto = true; };
    const std::string peaceful = "不可攻击和平模式玩家";
    // The name of a row is printed when it fails. Rows that lie close together differ in a single
    // fact, so that the difference in their answers shows what this fact does.
    const struct {
        const char* who;
        PkCase question;
        List expected;
    } cases[] = {
        {"monster", against(Kind::MOUNST), {"+", "+", "+", "+"}},
        {"cart", against(Kind::TRANSPORTER), {"和平模式不能攻击镖车", "自由模式不能攻击镖车", "+", "+"}},
        {"peaceful player", against(Kind::PLAYER), {"-", "+", peaceful, peaceful}},
        {"other player", against(Kind::PLAYER, warlike), {"-", "+", "+", "+"}},
        {"other player, none selected",
         against(Kind::PLAYER,
                 [&](PkCase& c) {
                     warlike(c);
                     // Compared with the row before, this alone turns the last two answers from
                     // "+" to "-".
                     c.hero.selectedKind = Kind::MOUNST;
                 }),
         {"-", "+", "-", "-"}},
        {"one of the guild",
         against(Kind::PLAYER,
                 [&](PkCase& c) {
                     warlike(c);
                     c.target.unityId = 7;
                     c.target.isAllied = true;
                 }),
         {"-", "+", "-", "-"}},
        {"an ally",
         against(Kind::PLAYER,
                 [&](PkCase& c) {
                     warlike(c);
                     // An allied guild other than the hero's own: UNITY spares just his own guild,
                     // CAMP the allies too.
                     c.target.unityId = 8;
                     c.target.isAllied = true;
                 }),
         {"-", "+", "+", "-"}},
        {"flashing",
         against(Kind::PLAYER, [](PkCase& c) { c.target.isFlashing = true; }),
         {"+", "+", peaceful, peaceful}},
        {"selected killer",
         against(Kind::PLAYER,
                 [](PkCase& c) {
                     c.target.isSelected = true;
                     // Selected and with a pk value, he may be attacked even in PEACE mode. In
                     // UNITY and CAMP his own peaceful mode still protects him.
                     c.target.pk = 1;
                 }),
         {"+", "+", peaceful, peaceful}},
        {"protected",
         against(Kind::PLAYER, [](PkCase& c) { c.target.isProtected = true; }),
         {"-", "不可攻击PK保护的玩家", peaceful, peaceful}},
        {"out of view",
         against(Kind::PLAYER,
                 [&](PkCase& c) {
                     hunting(c);
                     // Out of view while the hero hunts by himself: he is passed over without a
                     // reason in every mode.
                     c.target.isInView = false;
                 }),
         {"-", "-", "-", "-"}},
        {"opponent of the ranking", against(Kind::PK_PLAYER), {"+", "+", "+", "+"}},
        {"NPC", against(Kind::NPC), {"-", "+", "-", "-"}},
        {"NPC, while he hunts", against(Kind::NPC, hunting), {"-", "-", "-", "-"}},
        {"member of his team",
         against(Kind::PLAYER,
                 [&](PkCase& c) {
                     warlike(c);
                     // Being in the team outweighs FREEDOM, which allows the attack on other
                     // warlike players.
                     c.target.isInTeamPk = c.target.isInTeam = true;
                 }),
         {"-", "-", "-", "-"}},
    };
    for (const auto& [who, question, expected] : cases) EXPECT_EQ(answers(question), expected) << who;
}

TEST(PkRules, SomePlacesHaveRulesOfTheirOwn) {
    const auto at = [](PkCase::Place place, Kind kind) {
        return answers(against(kind, [&](PkCase& c) { c.place = place; }));
    };
    EXPECT_EQ(at(PkCase::ARENA, Kind::PLAYER), (List{"+", "+", "+", "+"}));
    EXPECT_EQ(at(PkCase::WARFARE, Kind::PLAYER), (List{"+", "+", "+", "+"}));
    // List(4, text) is four times the same answer, so the place decides before the mode is looked
    // at.
    EXPECT_EQ(at(PkCase::PRISON, Kind::MOUNST), List(4, "非PK地图不可攻击"));
    EXPECT_EQ(at(PkCase::PEACEFUL, Kind::PLAYER), List(4, "和平地图不可攻击玩家"));
    EXPECT_EQ(at(PkCase::MAIN_CITY, Kind::PLAYER), List(4, "-"));
    // For carts the mode is asked before the city: in the first two modes the hero reads the
    // mode's refusal, and only then that of the city.
    EXPECT_EQ(at(PkCase::MAIN_CITY, Kind::TRANSPORTER),
              (List{"和平模式不能攻击镖车", "自由模式不能攻击镖车", "长安城内不可攻击镖车",
                    "长安城内不可攻击镖车"}));
    // The peaceful map protects players but not monsters.
    EXPECT_EQ(at(PkCase::PEACEFUL, Kind::MOUNST), (List{"+", "+", "+", "+"}));
}

TEST(PkRules, SkillsHelpFriendsOrStrikeMany) {
    // The first number makes a skill help instead of strike, the second makes it hit a whole
    // group.
    const auto help = skill(1, 0), single = skill(0, 0), area = skill(0, 1);
    const auto with = [](const platform::Ref<config::SkillCfgVo>& skill,
                         std::function<void(PkCase&)> change) {
        return answers(against(Kind::PLAYER, [&](PkCase& c) {
            c.skill = skill.get();
            c.target.pkModel = PKModel::FREEDOM;
            // With a monster selected a player is not the chosen target, which is where single and
            // area skills differ: the single one is refused in every mode, the area one passes in
            // all but PEACE.
            c.hero.selectedKind = Kind::MOUNST;
            change(c);
        }));
    };
    const auto himself = [](PkCase& c) { c.target.isHero = true; };
    const auto friendly = [](PkCase& c) { c.target.isInTeamPk = c.target.isInTeam = true; };
    const auto strange = [](PkCase&) {};
    EXPECT_EQ(with(help, himself), (List{"+", "+", "+", "+"}));
    EXPECT_EQ(with(help, friendly), (List{"+", "+", "+", "+"}));
    EXPECT_EQ(with(help, strange), (List{"-", "-", "-", "-"}));
    // The arena lets players attack each other in every mode, but it does not make a stranger a
    // friend who can be helped.
    EXPECT_EQ(with(help, [](PkCase& c) { c.place = PkCase::ARENA; }), (List{"-", "-", "-", "-"}));
    EXPECT_EQ(with(single, strange), (List{"-", "-", "-", "-"}));
    EXPECT_EQ(with(area, strange), (List{"-", "+", "+", "+"}));
    // A pk value opens the target to area skills in PEACE mode too, without being selected.
    EXPECT_EQ(with(area, [](PkCase& c) { c.target.pk = 1; }), (List{"+", "+", "+", "+"}));
}

TEST(PkRules, MonstersAndAltars) {
    const auto monster = [](std::function<void(PkCase&)> change) {
        return answers(against(Kind::MOUNST, std::move(change)));
    };
    // Both sides get the same power, 3, and count as one camp.
    EXPECT_EQ(monster([](PkCase& c) { c.target.power = c.hero.power = 3; }), List(4, "同阵营不可攻击"));
    EXPECT_EQ(monster([](PkCase& c) { c.target.isUnhurt = true; }), List(4, "无敌状态不可攻击"));
    const auto boss = [](bool selected) {
        return [=](PkCase& c) {
            // A boss is spared when the hero hunts by himself and is set to leave bosses alone.
            // Selecting it lifts this.
            c.target.isBoss = c.hero.isAuto = c.hero.sparesBosses = true;
            c.target.isSelected = selected;
        };
    };
    EXPECT_EQ(monster(boss(false)), (List{"-", "-", "-", "-"}));
    EXPECT_EQ(monster(boss(true)), (List{"+", "+", "+", "+"}));

    // Type 9201 makes the target an altar. The second value is the stage of the war: 1 allows the
    // attack, as does having no value, 0 is too early and 2 is the time of guarding.
    const auto altar = [&](int32_t unity, std::optional<int32_t> war) {
        return monster([=](PkCase& c) {
            c.target.type = 9201;
            c.target.unityId = unity;
            c.landWar = war;
        });
    };
    const std::string wrongMode = "和平或自由模式不可攻击祭坛";
    EXPECT_EQ(altar(8, 1), (List{wrongMode, wrongMode, "+", "+"}));
    EXPECT_EQ(altar(8, {}), (List{wrongMode, wrongMode, "+", "+"}));
    // Owner and stage are asked before the mode, as all four modes give the same reason here, even
    // those that may never attack an altar.
    EXPECT_EQ(altar(7, 1), List(4, "本帮祭坛不能攻击"));
    EXPECT_EQ(altar(8, 0), List(4, "未到活动开启时间"));
    EXPECT_EQ(altar(8, 2), List(4, "守护阶段不能攻击祭坛"));
}

TEST(PkRules, CartsOfTheWeakAreSpared) {
    const auto cart = [](int32_t type, int32_t level, uint32_t hp = 1) {
        PkCase question = against(Kind::TRANSPORTER, [&](PkCase& c) {
            // A mode in which carts may be attacked at all, so that the level or the damage
            // decides.
            c.hero.pkModel = PKModel::UNITY;
            // Carts of type 1 are measured by the hero's level: 40 - 15 = 25 may still be
            // attacked, 24 not. Type 2 goes by the level of his guild: 20 - 15 = 5 may, 4 not.
            c.hero.level = 40;
            c.hero.unityLevel = 20;
            c.target.type = type;
            c.target.level = level;
            c.target.hp = hp;
        });
        const PkAnswer answer = judge(question, true);
        return answer.allowed ? "+" : std::string(answer.reason);
    };
    EXPECT_EQ(cart(1, 25), "+");
    EXPECT_EQ(cart(1, 24), "不可攻击低于自己15级的镖车");
    EXPECT_EQ(cart(2, 5), "+");
    EXPECT_EQ(cart(2, 4), "不可攻击低于本帮15级的镖车");
    // The level of 40 would do, so the refusal comes from the hp of 0.
    EXPECT_EQ(cart(1, 40, 0), "不可攻击破损的镖车");
}

} // namespace
} // namespace modules::scene
