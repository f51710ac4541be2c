/*
 * Feeds hand-written payloads for the hero, other players, attributes and details into the message
 * layer and checks the objects that listeners get. Payloads are hex: quotes hold text, 00*4
 * repeats a byte, and @52 fills up to offset 52 with 32-bit words that each hold their own offset.
 * An expected 72 therefore means that the field was read at offset 72. listen chooses the events
 * that raised records, arrive delivers a payload and told returns a recorded event's object;
 * brings covers all three for one answer. Hooks and static settings outlive a test, so the hero's
 * test puts back those it sets.
 */
#include "net/messages/CharacterMessages.h"

#include "MessageTest.h"
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/events/ATTEventList.h"
#include "config/events/DetailListEvents.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"

namespace net {
namespace {

using config::PlayerVo;
using config::UiEvent;
using testing::ElementsAre;

// The hero's record with chosen values in the words that its skin comes from.
std::string hero(std::string_view sex, std::string_view dress, std::string_view costume,
                 std::string_view texts = "04 03'Ann' 00 00 03'#*#'") {
    // The fold begins with an empty string and turns each part into a string, because string views
    // and literals cannot be added to each other.
    const auto join = [](auto... parts) { return (std::string() + ... + std::string(parts)); };
    return join("@4 05 00 00 ", sex, " @52 ", dress, " @136 03000000 02000000 @148 ", costume, " @160 ",
                texts);
}

TEST_F(MessageTest, TheHerosRecordStartsTheGame) {
    std::string order;
    // Writes down the latest event at the moment of loading, so the text proves the order and not
    // just that both happened. The hook refers to the local order, so it must be unset before the
    // test ends.
    initLocalStorage = {nullptr, [&] { order += raised.back().event + " storage "; }};
    config::GameConfig::GAMETYPE = "lite";
    listen({config::Messages::CREATEHERO, UiEvent::HIDE_SHOW_PLAYER});
    arrive(Protocol::USER_INFO, hero("00", "00*4", "00*4"));
    config::GameConfig::GAMETYPE.clear();
    initLocalStorage = nullptr;

    const auto vo = told<PlayerVo>(0);
    const int32_t words[] = {vo->id,     vo->exp,  vo->pkModel, vo->coins,
                             vo->ticket, vo->cash, vo->bankLev, vo->unityJob};
    // Apart from id, which is the word at 0, each number is the offset that its field is read
    // from.
    EXPECT_THAT(words, ElementsAre(0, 72, 80, 88, 96, 100, 108, 132));
    EXPECT_EQ(vo->face, 5);
    EXPECT_EQ(vo->maxMp, 20u);
    EXPECT_EQ(vo->sp, 24u);
    EXPECT_EQ(vo->maxSp, 0u);
    EXPECT_EQ(vo->level, 28);
    EXPECT_EQ(vo->vip, 5);
    EXPECT_EQ(vo->name, "Ann");
    // The fourth text is #*#, which stands for no name and becomes empty.
    EXPECT_EQ(vo->unityName, "");
    const uint32_t masks[] = {TaskMasks::taskMaskHi, TaskMasks::taskMaskLow, TaskMasks::dayMaskHi,
                              TaskMasks::dayMaskLow, TaskMasks::dayMask2Low, TaskMasks::dayMask2Hi};
    // The second day mask has its low word first, at 152, and its high word at 156. The other two
    // pairs begin with the high word.
    EXPECT_THAT(masks, ElementsAre(112, 116, 120, 124, 152, 156));

    // The settings are loaded between the two events; then the server hears of the package.
    EXPECT_EQ(order, "msg_createHero storage ");
    ASSERT_EQ(raised.size(), 2u);
    EXPECT_TRUE(raised[1].values.empty());
    ASSERT_EQ(sent.size(), 1u);
    Frame frame(sent[0]);
    // Without its tail the payload is just three words, low byte first: 76, 1 and 1.
    frame.takeTail();
    EXPECT_EQ(hexOf(frame.payload()), "4c000000"
                                      "01000000"
                                      "01000000");

    // Dress and costume make the skin. Four texts or none.
    struct Case {
        const char *sex, *dress, *costume;
        int32_t skin;
    };
    // Without a dress the sex decides: 0 gives 230001 and 1 gives 230002, even with costume 2.
    // Dress 7 is worn as it is with costume 2, but costume 5 takes its place.
    for (const Case& c : {Case{"00", "00*4", "00*4", 230001}, Case{"01", "00*4", "02000000", 230002},
                          Case{"01", "07000000", "02000000", 7}, Case{"01", "07000000", "05000000", 5}}) {
        // The count says three texts, so even the name that is there is not taken.
        arrive(Protocol::USER_INFO, hero(c.sex, c.dress, c.costume, "03 03'Ann' 00 00"));
        // Each record raises two events and the first carries the player, so the newest player is
        // the last but one.
        const auto player = told<PlayerVo>(raised.size() - 2);
        EXPECT_EQ(player->skin(), c.skin);
        EXPECT_EQ(player->name, "");
    }
}

TEST_F(MessageTest, CharacterAnswers) {
    // The result is the half word at offset 2. After 32 bytes come a count of two and the texts,
    // each behind its length; an empty text keeps its place in the list.
    brings<RoleExtendReceVo>(Protocol::MSG_ROLEEXTEND, "0100 0200 @32 02 03'Ann' 00",
                             UiEvent::MSG_ROLEEXTEND_COMMAND, [](auto& vo) {
                                 EXPECT_EQ(vo.sResult, 2u);
                                 EXPECT_EQ(vo.nTargetid, 8u);
                                 EXPECT_EQ(vo.nParam5, 28u);
                                 EXPECT_THAT(vo.nStrs, ElementsAre("Ann", ""));
                             });
    brings<PlayerInfoReceiveVo>(
        Protocol::PLAYER_INFO, "FFFFFFFF @20 06 01 02 FD @96 03 00 02'ok' 01'G'",
        config::PlayerActionEvents::PLAYER_ENTERMAP_COMMAND, [](auto& vo) {
            EXPECT_EQ(vo.id, -1);
            const int32_t bytes[] = {vo.dir, vo.createEffectType, vo.sex, vo.job};
            // These are single signed bytes, so FD is -3.
            EXPECT_THAT(bytes, ElementsAre(6, 1, 2, -3));
            const int32_t words[] = {vo.face,    vo.level,  vo.mapId,  vo.tileX,     vo.hp,
                                     vo.maxMp,   vo.power,  vo.pk,     vo.type,      vo.param3,
                                     vo.ownerid, vo.param5, vo.weapon, vo.mountType, vo.param11};
            EXPECT_THAT(words, ElementsAre(4, 8, 12, 16, 24, 36, 40, 44, 52, 56, 60, 64, 80, 84, 88));
            EXPECT_EQ(vo.name, "");
            EXPECT_EQ(vo.feel, "ok");
            EXPECT_EQ(vo.unityName, "G");
        });
}

TEST_F(MessageTest, AttributesAreToldOneByOneWithOneObject) {
    listen({config::ATTEventList::USER_ATT});
    // After the id 7 and one more word comes the count 2, then two pairs of type and value: 101
    // with 10, and 104 with all bits set.
    arrive(Protocol::USER_ATT, "07000000 01000000 02000000 65000000 0A000000 68000000 FFFFFFFF");
    ASSERT_EQ(raised.size(), 2u);
    // Both events carry the same object, so by now the first one shows the second pair too. A
    // listener must read the values while it is told and not keep the object for later.
    EXPECT_EQ(told<UserAttVo>(0), told<UserAttVo>(1));
    EXPECT_EQ(told<UserAttVo>(1)->id, 7);
    EXPECT_EQ(told<UserAttVo>(1)->attType, 104u);
    EXPECT_EQ(told<UserAttVo>(1)->attValue, 0xFFFFFFFFu);
}

TEST_F(MessageTest, APlayersDetails) {
    listen({config::DetailListEvents::PLAYER_DETAILS_COMMAND});
    // Attack 1000 with a bonus of 15.5 %, defence 1000 with one of 0.05 %.
    const char* payload = "@4 7D000000 @324 E8030000 E8030000 @356 0E060000 05000000 @376 02 03'Ann' 03'#*#'";
    arrive(Protocol::MSG_PLAYDETAIL, payload);
    const auto vo = told<config::PlayerDetailVo>(0);
    EXPECT_EQ(vo->attackPower, 1155);
    // Bonuses count in hundredths of a percent: 1550 makes 1155 out of 1000, and 5 makes 1000.5,
    // which must come out as 1001 and not be cut to 1000.
    EXPECT_EQ(vo->defensePower, 1001);
    const uint32_t words[] = {vo->score,           vo->maxHp,          uint32_t(vo->crit),
                              uint32_t(vo->dodge), uint32_t(vo->face), vo->fly};
    EXPECT_THAT(words, ElementsAre(304, 316, 332, 344, 352, 372));
    EXPECT_EQ(vo->name, "Ann");
    EXPECT_EQ(vo->unityName, "");
    ASSERT_EQ(vo->equips.size(), 15u);
    const config::ItemVo& item = *vo->equips[0];
    EXPECT_EQ(item.type, 12);
    EXPECT_EQ(item.color, 5u);
    EXPECT_EQ(item.id, 8);
    EXPECT_EQ(item.score, 20);
    // Items start at offset 4 and take 20 bytes each. The score is an item's last word, at 20 for
    // the first and at 20 + 14 * 20 = 300 for the last.
    EXPECT_EQ(vo->equips[14]->score, 300);
}

} // namespace
} // namespace net
