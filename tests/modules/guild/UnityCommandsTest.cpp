/*
 * Feeds server answers to the guild commands and checks what they leave in the guild store, the
 * applicants' list, the badges and the hints. An answer passes through the registered commands,
 * which change the shared records that the tests then read. Requests matter as well, since an
 * accepted notice is taken from what was asked before. The last test leaves the commands aside and
 * watches which pages a paged list requests.
 */
#include "modules/guild/UnityCommands.h"

#include "framework/Application.h"
#include "modules/FeatureTest.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityPages.h"
#include "modules/guild/views/ServerGrid.h"
#include "platform/animation/Juggler.h"
#include "stores/MsgInfoItems.h"

namespace modules::guild {

using net::Protocol;
using ::testing::ElementsAre;
using ::testing::IsEmpty;
using Action = net::UnityActionType;
using Members = net::GetUnityRequestJoinListReceive;

namespace {

struct UnityCommandsTest : FeatureTest {
    // The hero's own guild id and the store's must agree at the start, and a guild record must
    // exist, for the tests to see which of them a command clears or changes.
    UnityCommandsTest() {
        addActionCommand(*app);
        addServiceCommands(*app);
        hero().level = 40;
        hero().unityId = unityStore().guildId = 7;
        unityStore().unityInfo = make<net::GetUnityInfoReceiveVo>();
        unityStore().unityInfo->leaderName = "甲";
    }

    // Plays a guild answer about the hero himself; result 0 stands for success, and the texts are
    // left out unless a case needs them.
    static void answer(uint32_t action, uint32_t target, uint32_t result = 0,
                       const std::vector<std::string>& texts = {}) {
        receive<net::UnityReceiveVo>(Protocol::MSG_UNITY, [&](auto& vo) {
            vo.action = action;
            vo.result = result;
            vo.userId = HERO;
            vo.targetId = target;
            for (const std::string& text : texts) vo.stringArray.push_back(text);
        });
    }
    static void receiveApplicant(uint32_t id) {
        receive<Members>(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, [&](Members& vo) {
            vo.kind = Members::JOIN_REQUESTS;
            vo.record->totalCount = vo.record->currentPage = 1;
            vo.record->list.emplace_back(make<net::UnityRequestJoinListItemVo>())->id = id;
        });
    }
};

struct BlankRow : ListCell {
    BlankRow() : ListCell(100, 18) {}
    void show(uint32_t) override {}
};

} // namespace

TEST_F(UnityCommandsTest, AChangeOfGuildForgetsTheOldOneButNotTheInvitations) {
    auto& badges = stores::MsgInfoItems::getInstance();
    receiveApplicant(5);
    badges.setMsgNum(stores::MsgInfoItems::INFO_UNITY_CY, 1);
    unityStore().addInvite(make<stores::UnityInviteVo>());

    answer(Action::UPDATE_UNITY_INFO, 7); // only his job has changed
    EXPECT_EQ(UnityPages::joinRequests.totalCount(), 1u);
    // Target 0 means that he is in no guild now. The record, the applicants and the badge belong
    // to the old guild and go, whereas the invitations are addressed to him and remain.
    answer(Action::UPDATE_UNITY_INFO, 0);
    EXPECT_EQ(hero().unityId, 0);
    EXPECT_FALSE(unityStore().unityInfo);
    EXPECT_FALSE(UnityPages::joinRequests.totalCount());
    EXPECT_EQ(badges.getMsgNum(stores::MsgInfoItems::INFO_UNITY_CY), 0);
    EXPECT_EQ(unityStore().inviteJoinUnity.size(), 1u);
}

TEST_F(UnityCommandsTest, OnlyAHandOverChangesTheLeader) {
    // Both answers carry the same target and the same name, so only the action can decide whether
    // the leader's name is replaced.
    answer(Action::CHANGE_RANK_RESULT, 5, 0, {"乙"});
    EXPECT_EQ(unityRecord().leaderName, "甲");
    answer(Action::LEADER_DEMISE_RESULT, 5, 0, {"乙"});
    EXPECT_EQ(unityRecord().leaderName, "乙");
}

TEST_F(UnityCommandsTest, RefusalsShowTheTextOfTheirCode) {
    receiveApplicant(5);
    // Four refusals of one applicant yield just two hints. Afterwards the applicant is gone from
    // the list, and no new request has been sent to refresh it.
    for (const uint32_t code : {20u, 22u, 23u, 24u}) answer(Action::REQUEST_JOIN_ACCEPT_RESULT, 5, code);
    EXPECT_THAT(hints(), ElementsAre("该申请已过期或已取消", "已申请加入帮派"));
    EXPECT_FALSE(UnityLogic::getUnityRequestListInfo(5));
    EXPECT_EQ(UnityPages::joinRequests.totalCount(), 0u);
    EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(UnityCommandsTest, ANoticeIsStoredOnlyWhenItsOwnAnswerAcceptsIt) {
    // The answer doesn't contain the text, so the asked one has to be kept until its answer comes.
    // The first is accepted and the second refused with code 2. The third is forgotten on
    // reconnecting, so the late success finds nothing to store.
    UnityNetLogic::modiPost("一");
    answer(Action::MODE_POST_RESULT, 0);
    UnityNetLogic::modiPost("二");
    answer(Action::MODE_POST_RESULT, 0, 2);
    UnityNetLogic::modiPost("三");
    reconnect();
    answer(Action::MODE_POST_RESULT, 0);
    EXPECT_EQ(unityRecord().unityPost, "一");
}

TEST_F(UnityCommandsTest, ShortAndUnaskedAnswersAreHarmless) {
    hero().unityId = 0;
    for (uint32_t action = Action::CREATE_UNITY_RESULT; action <= Action::UNITY_UPGRADE; ++action) {
        // The answers bring no texts, and the hero has no guild. The guild record is cleared after
        // every action, because an earlier answer may have created one and a later handler has to
        // cope without it.
        answer(action, HERO);
        unityStore().unityInfo = nullptr;
    }
    receive<net::UnityStoreReceVo>(Protocol::MSG_UNITY_STORE,
                                   [](auto& vo) { vo.action = net::UnityStoreReceVo::UNITY_STORE_BUYITEM; });
    // The brackets are empty because the answer held no guild name.
    EXPECT_THAT(hints(), ElementsAre("你成功加入了帮派[]", "帮派捐献成功"));
}

TEST_F(UnityCommandsTest, AListAsksForThePagesBesideTheOneShown) {
    // Static, so that the lambdas below can use them without a capture; both are set anew for each
    // case.
    static std::vector<uint32_t> asked;
    static uint32_t total;
    // With 25 entries, opening asks for page 1 and its arrival for 2. Turning to page 2 asks for
    // 3, page 3 has no successor, and turning back to 2 asks for 1. With reloadsAround the shown
    // page and both neighbours are asked for again: 1, 2, 3 on page 2, then 2, 3 on page 3, then
    // 3, 2, 1 on the way back.
    const struct {
        uint32_t total;
        bool reloadsAround;
        std::vector<uint32_t> pages; // on opening, after page 1, two turns forward, one turn back
    } cases[] = {
        {25, false, {1, 2, 3, 1}},
        {20, false, {1, 2, 3, 3}},
        {7, false, {1}},
        {25, true, {1, 2, 1, 2, 3, 2, 3, 3, 2, 1}},
    };
    for (const auto& c : cases) {
        asked.clear();
        total = c.total;
        uint32_t rows = 0;
        Ids ids;
        // Page 0 is what lies before page 1, so it is left out of the log.
        ServerList list{rows, [](uint32_t page, uint32_t) { page == 0 ? void() : asked.push_back(page); },
                        ids, [] { return std::optional(total); }};
        const auto grid =
            make<ServerGrid>(Area(0, 0, 100, 400), list, cells<BlankRow>(),
                             ServerGridOptions{.maxRows = 10, .reloadsAround = c.reloadsAround});
        // The grid writes its page size through the reference given to the list; the loop below
        // relies on it.
        EXPECT_EQ(rows, 10u);
        // First only page 1 is held, then the whole list: 10 and 25 entries of 25, or 7 both times
        // when one page is enough.
        for (const uint32_t held : {std::min(total, rows), total}) {
            ids->resize(held, 1);
            list.changed();
        }
        for (const bool forward : {true, true, false}) {
            forward ? grid->nextPage() : grid->prevPage();
            platform::juggler().advanceTime(1);
        }
        EXPECT_EQ(asked, c.pages) << c.total;
        grid->dispose();
    }
}

} // namespace modules::guild
