/*
 * Checks the killer's name shown after a death, which depends on the kind of death and on whether
 * the killer is among the known roles.
 */
#include "../FeatureTest.h"
#include "modules/playerRelife/RelifeMath.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

namespace modules::playerRelife {
namespace {

TEST_F(FeatureTest, TheKillerIsNamedByTheKindOfDeath) {
    // The stranger's id equals the type of the stored record, so a lookup that confused the two
    // would give the stranger the shadow suffix. The suffix is not added twice, and kind 5 ignores
    // the name.
    constexpr uint32_t boss = 400'001, stranger = 9001;
    const auto record = platform::make<config::PlayerVo>();
    record->id = boss;
    record->type = 9001;
    stores::CustomPools::customRoles().add(record);
    const struct {
        uint32_t kind, killer;
        const char *name, *text;
    } cases[] = {{1, boss, "甲", "甲"},     {3, boss, "甲", "甲的邪影"}, {3, boss, "甲的邪影", "甲的邪影"},
                 {3, stranger, "甲", "甲"}, {5, boss, "甲", "雷电"},     {4, boss, "甲", ""}};
    for (const auto& [kind, killer, name, text] : cases) {
        const auto death = platform::make<config::DeadVo>();
        death->sDeadType = kind;
        death->idKiller = killer;
        death->szKillerName = name;
        EXPECT_EQ(RelifeMath::getKiller(death.get()), text);
    }
}

} // namespace
} // namespace modules::playerRelife
