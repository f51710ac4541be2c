/*
 * Checks, with no scene or server behind it, which refusal text a wished name gets for a role or a
 * guild, and whether a name is the same as its owner's id.
 */
#include "modules/rename/RenameLogic.h"

#include "config/UnityJobType.h"

#include <gtest/gtest.h>

namespace modules::rename {

TEST(RenameLogicTest, ANameIsRefusedForTheFirstReasonThatApplies) {
    const auto hero = platform::make<config::PlayerVo>();
    hero->name = "白小鹿";
    hero->unityName = "青云门";
    // An empty text means the name is accepted. "<b>" and "天音寺" are both tried by a guild member
    // who is no leader, yet "<b>" gets the refusal for bad characters, so that check comes before
    // the one for the leader.
    const struct {
        RenameKind kind;
        bool leader;
        std::string name, refusal;
    } cases[] = {
        {RenameKind::role, false, "", "请输入名称!"},
        {RenameKind::role, false, "白小鹿", "重名请重新输入！"},
        {RenameKind::role, false, "青云门", ""},
        {RenameKind::guild, false, "青云门", "重名请重新输入！"},
        {RenameKind::guild, false, "<b>", "输入的字符不合法!"},
        {RenameKind::guild, false, "天音寺", "帮主才能进行帮派改名!"},
        {RenameKind::guild, true, "天音寺", ""},
    };
    for (const auto& c : cases) {
        hero->unityJob = c.leader ? config::UnityJobType::LEADER : 0;
        EXPECT_EQ(RenameLogic::refusal(*hero, c.kind, c.name), c.refusal) << c.name;
    }
}

TEST(RenameLogicTest, OnlyANameThatIsItsOwnIdIsFreeToChange) {
    EXPECT_TRUE((Named{42, "42"}.isNumber()));
    EXPECT_FALSE((Named{42, "43"}.isNumber()));
    EXPECT_FALSE((Named{0, "0"}.isNumber())); // no guild
}

} // namespace modules::rename
