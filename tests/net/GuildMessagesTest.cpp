/*
 * Tests the guild messages, from the bytes of requests and answers to the lists that the answers
 * leave behind. The payload strings give hex bytes, quoted text, repeats, and marks such as @32
 * that fill up to that offset with words holding their own offsets. An arriving answer is read,
 * merged into the static members of UnityLists where it belongs to a list, and announced by
 * events, which raised collects for those named in listen. UnityLists, the ROW page lengths and
 * the counting callbacks outlive a single test, so the tests that set them put them back at the
 * end.
 */
#include "net/messages/GuildMessages.h"

#include "MessageTest.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/StaticRecords.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityActionEvent.h"
#include "net/messages/GuildServiceMessages.h"

namespace net {
namespace {

using config::UiEvent;
using config::UnityActionEvent;
using testing::ElementsAre;

TEST_F(MessageTest, GuildRequests) {
    sends(with<UnitySendVo>([](auto& vo) {
              vo.action = UnityActionType::CREATE_UNITY;
              vo.userId = 7;
              vo.param5 = 9;
              // Behind the fixed 32 bytes stand the number of texts and then each text with a
              // length byte. That length counts UTF-8 bytes, so the one Chinese character has 3,
              // and the 300 characters are cut to the 255 that the byte can express.
              vo.stringArray = {"帮", std::string(300, 'x')};
          }),
          "0100 0000 07000000 00*20 09000000 02 03'帮' FF'x'*255");
    // Without texts the count is still written: 2 bytes of action and 31 zeros make the same 32
    // bytes and a count of 0.
    sends(UnitySendVo(UnityActionType::REQUEST_QUIT), "0700 00*31");

    // Fills in items and a user whatever the action is, so that the expected bytes show what each
    // action leaves out.
    const auto depot = [](int32_t action, int32_t kinds) {
        return with<UnityDepotSendVo>([&](auto& vo) {
            vo.action = action;
            vo.userIds = {7};
            for (int32_t i = 1; i <= kinds; ++i) {
                vo.items.push_back(platform::make<config::ItemVo>());
                vo.items.back()->type = i;
                vo.items.back()->amount = 5;
            }
        });
    };
    sends(depot(UnityDepotSendVo::UNITY_DEPOT_STOCK, 1), "01");
    // Giving writes four item places even for two kinds: the unused two are the 16 zero bytes, and
    // the 0400 counts places, not kinds. The number of users and their ids follow. Adding to the
    // stock writes just the items there are and no users.
    sends(depot(UnityDepotSendVo::UNITY_DEPOT_GIVE, 2),
          "02 00 0400 01000000 05000000 02000000 05000000 00*16 01000000 07000000");
    sends(depot(UnityDepotSendVo::UNITY_DEPOT_ADDTOSTOCK, 1), "03 00 0100 01000000 05000000");
    sends(UnityDepotMemberSendVo(2, 8), "01 00 0200 00*4 08000000");
    sends(UnityStoreSendVo(UnityStoreSendVo::UNITY_STORE_ITEMLIST), "01");
    // Asking for the item list takes one byte, while buying writes a full record in which param3
    // stands ahead of itemType.
    sends(with<UnityStoreSendVo>([](auto& vo) {
              vo.action = UnityStoreSendVo::UNITY_STORE_BUYITEM;
              vo.itemType = 7;
              vo.param3 = 8;
          }),
          "03 00 0100 00*8 08000000 07000000 00*4 0100");
    sends(UnityMeritSendVo(UnityActionType::REQUEST_UNITY_MEIRT_INFO), "01 00*23");
    sends(UnityActivityInfoSendVo(UnityActivityAction::START_ACTIVITY, 3), "0200 0000 03000000 00*4");
}

TEST_F(MessageTest, GuildAnswers) {
    // ED03 is 1005 with its low byte first. One text is sent, and stringArray[1] lies past the end
    // and reads as empty, so the sum is just "Ann".
    brings<UnityReceiveVo>(Protocol::MSG_UNITY, "ED03 0200 @32 01 03'Ann'", UnityActionEvent::ACTION_RECEIVE,
                           [](auto& vo) {
                               const uint32_t fields[] = {vo.action, vo.result, vo.userId, vo.targetId,
                                                          vo.param1, vo.param2, vo.param3, vo.param5};
                               EXPECT_THAT(fields, ElementsAre(1005, 2, 4, 8, 12, 16, 20, 28));
                               EXPECT_EQ(vo.stringArray[0] + vo.stringArray[1], "Ann");
                           });
    brings<UnityDepotReceiveVo>(Protocol::MSG_UNITY_DEPOT_RECE, "01 00 0100 @12", UnityActionEvent::MSG_DEPOT,
                                [](auto& vo) {
                                    EXPECT_EQ(vo.items.at(0)->type, 4);
                                    EXPECT_EQ(vo.items.at(0)->amount, 8);
                                    // The eight bytes of the entry are used up by type at 4 and
                                    // amount at 8. The bind mark has no place of its own in it and
                                    // still has to be 1 after reading.
                                    EXPECT_EQ(vo.items.at(0)->isBind, 1u);
                                });
    brings<UnityDepotMemberReceVo>(
        Protocol::MSG_UNITY_DEPOT_MEMBER, "01 00 0200 FFFFFFFF 01000000 @28 'Ann' 00*13",
        UnityActionEvent::MSG_DEPOT_MEMBER, [](auto& vo) {
            // The total is signed, so FFFFFFFF reads as -1. The number of members in this page is
            // a separate word, the 1 behind it.
            const int32_t fields[] = {vo.pageNum, vo.totalCount, vo.curCount, vo.members.at(0)->job};
            EXPECT_THAT(fields, ElementsAre(2, -1, 1, 16));
            EXPECT_EQ(vo.members[0]->atk, 24u);
            EXPECT_EQ(vo.members[0]->name, "Ann");
        });
    brings<UnityStoreReceVo>(
        Protocol::MSG_UNITY_STORE, "02 00 0100 @24 0500 0600 @32", UnityActionEvent::MSG_STORE_DATA,
        [](auto& vo) {
            // The number of items stands in the first four bytes, ahead of the three params, and
            // the items begin only at 16. The count and limitLevel of an item are 16-bit fields
            // sharing the word at 24, which is why good is found at 28.
            const config::UnityStoreItemVo& item = *vo.items[0];
            const uint32_t head[] = {vo.param1, vo.param2, vo.param3};
            EXPECT_THAT(head, ElementsAre(4, 8, 12));
            EXPECT_EQ(vo.action, 2);
            const int32_t fields[] = {item.id, item.price, item.count, item.limitLevel, item.good};
            EXPECT_THAT(fields, ElementsAre(16, 20, 5, 6, 28));
        });
    brings<UnityMeritReceiveVo>(
        Protocol::MSG_UINTY_MERIT, "04 00 0100 @24", UnityActionEvent::UNITY_MERIT_COMMAND, [](auto& vo) {
            const UnityMeritVo& merit = *vo.unityMeritVos.at(0);
            const uint32_t fields[] = {vo.action,   vo.param1,         merit.type,
                                       merit.level, merit.unNeedProff, merit.unNeedGood};
            EXPECT_THAT(fields, ElementsAre(4, 4, 8, 12, 16, 20));
        });
    brings<UnityHelpVo>(Protocol::MSG_UNITY_HELP, "@28 01 03'Ann'", UnityActionEvent::UNITY_HELP_COMMAND,
                        [](auto& vo) {
                            EXPECT_EQ(vo.carId, 12u);
                            EXPECT_EQ(vo.strArray[0], "Ann");
                        });
    brings<UnityLandReceVo>(
        Protocol::MSG_UNITY_LAND, "01000000 @12 'Guild' 00*11 @36", UiEvent::MSG_UNITY_LAND, [](auto& vo) {
            // The guild's name takes the 16 bytes from 12 on, so unityLevel and landLife follow at
            // 28 and 32.
            const UnityLandVo& land = *vo.lands.at(0);
            const int32_t fields[] = {land.mapId, land.unityId, land.unityLevel, land.landLife};
            EXPECT_THAT(fields, ElementsAre(4, 8, 28, 32));
            // A land whose map has no record must still be usable: the name is empty and the
            // record null, so callers have to check getStaticVo before using it.
            EXPECT_EQ(land.getMapName(), ""); // an unknown map
            EXPECT_FALSE(land.getStaticVo());
        });
}

TEST_F(MessageTest, GuildActivitiesAreCountedBeforeTheyAreTold) {
    // Nine slots of two 16-bit numbers each, 36 bytes in all. The first holds 1 and 2, the second
    // 0 and FFFF, and the other seven are zero.
    const std::string slots = "0100 0200 0000 FFFF 00*28";
    brings<UnityActivityInfoReceVo>(Protocol::MSG_UNITY_ACTIVITY_INFO, "0100 0000 @12 " + slots,
                                    UnityActionEvent::MSG_UNITY_ACTIVITY_INFO, [](auto& vo) {
                                        EXPECT_EQ(vo.endSecond, 8u);
                                        EXPECT_EQ(vo.amounts.size(), 9u);
                                        EXPECT_EQ(vo.amounts[0]->useAmount, 1u);
                                        EXPECT_EQ(UnityActivityCount::type, 2);
                                    });
    // This has to come after the answer above, which left the static count at 2. An answer that
    // ends without slots must set it back to 0 and not leave the old number standing.
    arrive(Protocol::MSG_UNITY_ACTIVITY_INFO, "0200 0000 @12");
    EXPECT_EQ(UnityActivityCount::type, 0);
}

TEST_F(MessageTest, AGuildsRecordTellsWhetherTheShopHasChanged) {
    listen({UnityActionEvent::MSG_STORE_LEVEL_CHANGE, UiEvent::UPDATE_UNITY_INFO});
    // Sends one guild record and returns how many events it raised. The list is cleared first so
    // that earlier records don't count. The shop level is the word at 40, between the offset words
    // before and after it; the texts follow at 60 behind their number.
    const auto info = [&](std::string_view shopLevel, std::string_view texts) {
        raised.clear();
        arrive(Protocol::MSG_UNITY_INFO, "00*4 @40 " + std::string(shopLevel) + " @60 " + std::string(texts));
        return raised.size();
    };
    // With no record known before, the first one counts as a change of the shop, so both events
    // come.
    EXPECT_EQ(info("03000000", "02 01'G' 03'Ann'"), 2u);
    EXPECT_EQ(raised[0].event, UnityActionEvent::MSG_STORE_LEVEL_CHANGE.name);
    // The shop event comes first and the general one second, and the latter carries the very
    // object that is kept in UnityLists.
    EXPECT_EQ(told<GetUnityInfoReceiveVo>(1), UnityLists::unityInfo);
    const GetUnityInfoReceiveVo& guild = *UnityLists::unityInfo;
    const uint32_t fields[] = {
        guild.unityId,        guild.leaderId, guild.unityLevel, guild.unityMoney, guild.buildBookstoreLevel,
        guild.buildShopLevel, guild.proffer,  guild.rank};
    EXPECT_THAT(fields, ElementsAre(4, 8, 12, 20, 36, 3, 48, 56));
    // Only two texts were sent, so unityPost stays empty. Fewer texts than the record has fields
    // are no error.
    EXPECT_EQ(guild.unityName + guild.leaderName + guild.unityPost, "GAnn");

    // The same shop level again: just the general event is raised. Level 4 further down brings
    // both back, even though that record has no texts at all.
    EXPECT_EQ(info("03000000", "05 01'G' 03'Ann' 02'hi' 01'x' 01'y'"), 1u);
    EXPECT_EQ(UnityLists::unityInfo->unityPost, "hi");
    EXPECT_EQ(info("04000000", "00"), 2u);
    // Back to the state of a fresh start; a record left here would decide whether the next one
    // counts as a change.
    UnityLists::unityInfo = nullptr;
    UnityLists::idGetUnityInfoed = false;
}

class GuildListTest : public MessageTest {
protected:
    GuildListTest() {
        listen({UiEvent::UPDATE_UNITY_MEMEBER_LIST_INFO, UiEvent::UPDATE_UNITY_REQUEST_LIST_INFO});
    }
    // Done in the destructor so that it also happens when an ASSERT leaves a test early. The
    // callback must go because it holds a reference to a local variable of the test that set it.
    ~GuildListTest() override {
        UnityLists::unityMemberReceiveVo = UnityLists::unityRequestJoinReceiveVo = nullptr;
        UnityRows<UnityList::members>::ROW = 0;
        countJoinRequests = nullptr;
    }
    // A page of members, with ids from `first` on.
    void page(int number, int total, int first, int count) {
        const auto word = [](int value) {
            // Only the lowest byte is filled, so the numbers given to page must stay below 256.
            const uint8_t bytes[] = {static_cast<uint8_t>(value), 0, 0, 0};
            return " " + hexOf(bytes);
        };
        std::string payload = "0100 00*6" + word(total) + " 00*4" + word(number) + word(count);
        for (int i = 0; i < count; ++i) payload += word(first + i) + " 00*56";
        arrive(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, payload);
    }
    static const std::vector<int32_t>& ids() { return *UnityLists::unityMemberListData; }
};

TEST_F(GuildListTest, PagesFindTheirPlaces) {
    // With two rows to a page, page n belongs at (n - 1) * 2. Page 3 would start at 4, but only
    // two entries are there, so its entry goes to index 2.
    UnityRows<UnityList::members>::ROW = 2;
    page(1, 5, 10, 2);
    page(3, 5, 50, 1); // too early: right behind what is there
    EXPECT_THAT(ids(), ElementsAre(10, 11, 50));
    // Page 2 starts at index 2, so it overwrites the 50 that was parked there and adds 31 behind
    // it.
    page(2, 5, 30, 2);
    EXPECT_THAT(ids(), ElementsAre(10, 11, 30, 31));
    // The page replaces the first two entries, giving 20, 21, 30, 31, and the new total of 3 then
    // cuts off the last.
    page(1, 3, 20, 2); // some have left
    EXPECT_THAT(ids(), ElementsAre(20, 21, 30));
    // This reference is used again after further pages have arrived, so the pages must be merged
    // into the same object and not replace it.
    const auto& known = *UnityLists::unityMemberReceiveVo;
    EXPECT_EQ(known.totalCount, 3u);
    ASSERT_EQ(known.list.size(), 3u);
    EXPECT_EQ(known.list[2]->id, 30u);
    page(0, 4, 40, 1); // no place at all
    EXPECT_THAT(ids(), ElementsAre(20, 21, 30, 40));
    // While no view has said how long a page is, all begin at the top.
    UnityRows<UnityList::members>::ROW = 0;
    // With a page length of 0, page 2 starts at (2 - 1) * 0, which is the top, and overwrites 20
    // and 21.
    page(2, 4, 60, 2);
    EXPECT_THAT(ids(), ElementsAre(60, 61, 30, 40));
    // One event for each of the six pages, including those that did not find their proper place.
    EXPECT_EQ(raised.size(), 6u);

    // A page that breaks off leaves all as it was.
    EXPECT_ANY_THROW(arrive(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, "0100 00*6 @24 00*60"));
    EXPECT_THAT(ids(), ElementsAre(60, 61, 30, 40));
    EXPECT_EQ(known.totalCount, 4u);
    // A total of 0 cuts the list down to nothing.
    page(1, 0, 0, 0);
    EXPECT_THAT(ids(), ElementsAre());
}

TEST_F(GuildListTest, MembersAndApplicantsDifferInTheirHeads) {
    std::vector<uint32_t> badges;
    countJoinRequests = {nullptr, [&](uint32_t count) { badges.push_back(count); }};
    // For applicants the total stands at 12, where the head of a member page has four unused
    // bytes, while the entry count is at 20 in both. Reading the total at 8 would give 0.
    arrive(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, "0200 00*10 07000000 01000000 01000000 @68 'Ann' 00*13");
    EXPECT_EQ(raised.at(0).event, UiEvent::UPDATE_UNITY_REQUEST_LIST_INFO.name);
    // The badge shows the total of 7, not the single applicant that came with this page.
    EXPECT_THAT(badges, ElementsAre(7));
    const auto& player = *UnityLists::unityRequestJoinReceiveVo->list.at(0);
    const uint32_t fields[] = {player.id, player.rank, player.isOnline, player.maxProfValue};
    EXPECT_THAT(fields, ElementsAre(24, 40, 48, 60));
    EXPECT_EQ(player.name, "Ann");
    arrive(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, "0300 00*6"); // nobody knows what this is
    EXPECT_EQ(raised.size(), 1u);
}

TEST_F(MessageTest, GuildsAndAlliesShareAList) {
    listen({UiEvent::UPDATE_UNITY_LIST_INFO, UiEvent::UPDATE_UNITY_ALLY_LIST_INFO,
            UiEvent::UPDATE_UNITY_ALLY_REQUEST_LIST_INFO});
    std::vector<uint32_t> badges;
    countAllyRequests = {nullptr, [&](uint32_t count) { badges.push_back(count); }};
    // The first byte is the kind, and the rest is the same for all: a total of 9, one entry
    // starting at 16, and four flag bytes after the two names.
    const auto guild = [&](std::string_view kind) {
        arrive(Protocol::MSG_UNITY_LIST,
               std::string(kind) +
                   "000000 09000000 01000000 01000000 @32 'Ann' 00*13 'Guild' 00*11 01 FF 00 00");
    };
    guild("01");
    guild("02");
    // Kinds 1 and 2 fill the same list, and the second answer replaces the first, so there is one
    // guild and not two.
    EXPECT_EQ(UnityLists::unityListData.size(), 1);
    const UnityListItemVo& known = *UnityLists::unityListReceiveVo->list.at(0);
    const uint32_t fields[] = {known.id, known.num, known.isRequest, known.isAlly, known.isRequestAlly};
    // The flags are signed bytes widened to unsigned members: FF becomes 4294967295. Code that
    // uses isAlly must not expect just 0 or 1.
    EXPECT_THAT(fields, ElementsAre(16, 24, 1, 4294967295, 0));
    EXPECT_EQ(known.leaderName + known.unityName, "AnnGuild");
    guild("00"); // kept in silence
    EXPECT_EQ(raised.size(), 2u);
    EXPECT_THAT(badges, ElementsAre());
    guild("03");
    EXPECT_EQ(raised.at(2).event, UiEvent::UPDATE_UNITY_ALLY_REQUEST_LIST_INFO.name);
    EXPECT_THAT(badges, ElementsAre(9));
    // Requests for an alliance have a list of their own, which holds the guild's id, 16. Their
    // total is also the only one passed on to the badge.
    EXPECT_EQ((*UnityLists::unityAllyRequestListData).at(0), 16);
    UnityLists::unityListReceiveVo = UnityLists::unityAllyRequestVo = nullptr;
    // The callback refers to the local badges and must not outlive this test.
    countAllyRequests = nullptr;
}

TEST_F(MessageTest, OnlyTheHerosGuildHasALog) {
    // The pool only points to this local object, so the pointer is cleared at the end, before
    // roles goes away.
    config::Roles roles;
    config::Pools::roles = &roles;
    const auto hero = platform::make<config::PlayerVo>();
    hero->id = roles.heroid = 7;
    hero->unityId = 5;
    roles.add(hero);
    // Set before the log arrives, because the index of an entry is worked out from the page
    // length.
    UnityRows<UnityList::logs>::ROW = 12;
    listen({UiEvent::UPDATE_UNITY_LOGS});
    const std::string page = "000000 20000000 02000000 01000000 @32 'text' 00*60";
    // The first word is the guild the log belongs to. 6 is not the hero's unityId of 5, so nothing
    // is kept and no event is raised; the same page under 5 is taken.
    arrive(Protocol::MSG_UNITY_LOGS, "06" + page);
    EXPECT_FALSE(UnityLists::logs);
    arrive(Protocol::MSG_UNITY_LOGS, "05" + page);
    EXPECT_EQ(raised.size(), 1u);
    const config::UnityLogsVo& entry = *UnityLists::logs->list.at(0);
    // Page 2 with 12 rows to a page begins at (2 - 1) * 12, and the first entry adds 0.
    EXPECT_EQ(entry.index, 12u); // its place in the whole log, though it stands first
    EXPECT_EQ((*UnityLists::logsData).at(0), 12);
    EXPECT_EQ(entry.time, 16);
    EXPECT_EQ(entry.type, 24u);
    EXPECT_EQ(entry.context, "text");
    UnityLists::logs = nullptr;
    UnityRows<UnityList::logs>::ROW = 0;
    config::Pools::roles = nullptr;
}

} // namespace
} // namespace net
