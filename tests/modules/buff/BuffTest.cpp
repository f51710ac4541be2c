/*
 * Checks how buffs are described and what they do to figures in a scene. The fixture puts the hero
 * and one other role on a map, and apply passes a buff message for either of them to BuffCommand.
 * The tests then look at body, mount, effects and the store of buffs, mainly to see that one
 * role's buffs leave the other alone.
 */
#include "../scene/SceneTest.h"
#include "config/StaticRecords.h"
#include "config/events/UiEvent.h"
#include "modules/buff/BuffActionManage.h"
#include "modules/buff/BuffLogic.h"
#include "modules/scene/RoleEvents.h"
#include "stores/BuffRoles.h"
#include "stores/BuffTypes.h"

namespace modules::buff {
namespace {

using config::BuffVo;
using platform::make;

TEST(BuffLogicTest, FillsMarkers) {
    const struct {
        const char* text;
        std::vector<int32_t> powers;
        const char* filled;
    } cases[] = {
        {"@2@ @3@ @1@ @9@.", {}, "250 2.5 0 ."},
        {"@3@ and @2@", {5}, "0.05 and @2@"},
        {"@25@", {-7}, "-7"},
        {"&1& &2&", {}, "10 0"},
        {"[@x@][&x&] @ &", {}, "[][] @ &"},
    };
    for (const auto& [text, powers, filled] : cases) {
        // Marker 3 shows a hundredth of its value: 250 gives 2.5, and a power of 5 gives 0.05.
        // With one power given, a second marker finds none and stays as it is. Markers that hold
        // no number are removed, while a lone sign is kept.
        const auto buff = make<BuffVo>();
        buff->nPower = 250;
        buff->powers = powers;
        buff->setCompValue(1, 10);
        EXPECT_EQ(BuffLogic::describe(*buff, text), filled);
    }
}

struct BuffTest : scene::SceneTest {
    static constexpr int32_t OTHER = HERO + 1;

    BuffTest() {
        createHero();
        enter(1001, {5, 5});
        meet(OTHER, {8, 8});
    }
    static void apply(uint32_t action, int32_t role, uint32_t id) {
        const auto buff = make<BuffVo>();
        buff->nAction = action;
        buff->idUser = uint32_t(role);
        buff->nId = id;
        BuffCommand(buff);
    }
};

TEST_F(BuffTest, ClearingEndsATransform) {
    const int skin = hero().body().id();
    scene::MountAction::rider(HERO, 101);
    // The command is a plain function pointer and cannot capture, so the counter is static and is
    // reset by hand for repeated runs.
    static int panels; // of the siege's skills
    panels = 0;
    config::Common::app->addCommand(
        config::UiEvent::SHOW_HIDE_CITY_WAR_SKILL, +[] { ++panels; });
    apply(BuffVo::ACTION_ADD, OTHER, stores::BuffActionType::BUFF_YX_1020211000);
    EXPECT_EQ(panels, 0);
    // The transform swaps the body and takes the hero off his mount; clearing his buffs has to
    // bring back both.
    apply(BuffVo::ACTION_ADD, HERO, stores::BuffActionType::BUFF_YX_1020211000);
    EXPECT_EQ(panels, 1);
    EXPECT_EQ(hero().body().id(), 109216);
    EXPECT_FALSE(hero().isMounted());
    apply(BuffVo::ACTION_CLEAR, OTHER, 0);
    EXPECT_EQ(hero().body().id(), 109216);
    apply(BuffVo::ACTION_CLEAR, HERO, 0);
    EXPECT_EQ(hero().body().id(), skin);
    EXPECT_TRUE(hero().isMounted());
    EXPECT_TRUE(stores::CustomPools::buffRoles().getBuffIds(HERO, false).empty());
}

TEST_F(BuffTest, HeRidesAgainWhenHeMay) {
    constexpr uint32_t walking = stores::BuffActionType::HIDE_MOUNT;
    // The buff needs a row in the static table, which is emptied again at the end because it
    // outlives the test.
    config::Pools::staticData().buffCfg.set(walking, make<config::BuffConfigVo>());
    scene::MountAction::rider(HERO, 101);
    apply(BuffVo::ACTION_ADD, HERO, walking);
    EXPECT_FALSE(hero().isMounted());
    apply(BuffVo::ACTION_DELETE, HERO, walking);
    EXPECT_TRUE(hero().isMounted());
    config::Pools::staticData().buffCfg.clear();
}

TEST_F(BuffTest, EachCarrierHasItsOwnAura) {
    constexpr uint32_t aura = stores::BuffActionType::IMMORTAL_MOUNT;
    const auto row = make<config::EffectVo>();
    // A loop of -1 keeps the effect from ending by itself, so its absence at the end comes from
    // the deletion.
    row->loop = -1;
    config::Pools::staticData().effect.set(aura, row);
    apply(BuffVo::ACTION_ADD, HERO, aura);
    apply(BuffVo::ACTION_ADD, OTHER, aura);
    // An update must not attach a second aura, or one would remain after the single deletion.
    apply(BuffVo::ACTION_UPDATE, OTHER, aura);
    apply(BuffVo::ACTION_DELETE, OTHER, aura);
    EXPECT_TRUE(hero().hasEffect(aura));
    EXPECT_FALSE(figure<engine::Role>(OTHER)->hasEffect(aura));
}

} // namespace
} // namespace modules::buff
