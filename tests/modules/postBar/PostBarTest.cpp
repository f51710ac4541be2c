/*
 * Checks the forum: draft limits, coin exchanges that outlive a session, face codes, quotes and
 * page numbers. Most tests call PostBarLogic with plain values and compare the resulting text or
 * number. The exchange test works on real files, so it points the storage at a folder of its own
 * and restores the setting at the end.
 */
#include "modules/FeatureTest.h"
#include "modules/postBar/PostBarLogic.h"
#include "modules/postBar/RechKeys.h"
#include "modules/storage/LocalStorageManager.h"
#include "platform/text/Markup.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

#include <filesystem>

namespace modules::postBar {
namespace {

using Kind = net::PostbarSendMsgType;
using PostBarTest = FeatureTest;

TEST_F(PostBarTest, RefusesDraftsOutsideTheLimits) {
    forum().money = 10;
    forum().sendPostMinMoney = 5;
    forum().sendReplyMinMoney = 1;
    const auto bytes = [](size_t count) { return std::string(count, 'a'); };
    // Lengths count in bytes and the limits themselves still pass: 44 for a title, 420 for a post
    // or reply, 240 for a private message. Blank text counts as empty. Of the 10 coins owned, 10
    // may be offered but not 11.
    const std::pair<PostBarLogic::Draft, std::string> cases[] = {
        {{Kind::SENDPOST, bytes(44), bytes(420), 10}, ""},
        {{Kind::SENDPOST, bytes(45), "a", 5}, "标题过长请重新输入"},
        {{Kind::SENDPOST, "  ", "a", 5}, "请输入标题"},
        {{Kind::SENDPOST, "a", "a", 4}, "发帖需最少支付5金币的维护资金"},
        {{Kind::SENDREPLY, "", " \n", 1}, "请输入内容"},
        {{Kind::SENDREPLY, "", bytes(421), 1}, "内容过长请重新输入"},
        {{Kind::SENDREPLY, "", "a", 11}, "金币不足，点击右侧兑换按钮可用礼金兑换金币"},
        {{Kind::SENDPRIVATE, "", bytes(240), 0}, ""},
        {{Kind::SENDPRIVATE, "", bytes(241), 0}, "内容过长请重新输入"}};
    for (const auto& [draft, refusal] : cases) EXPECT_EQ(PostBarLogic::draftRefusal(draft), refusal);
}

TEST_F(PostBarTest, AnExchangeWithoutAnswerWaitsForItsHero) {
    using storage::LocalStorageManager;
    // The process id keeps test runs that go on at the same time out of each other's folder.
    const auto folder = std::filesystem::temp_directory_path() / ("forum" + std::to_string(getpid()));
    // Storage is closed before the folder changes, so that it opens again in the new place.
    LocalStorageManager::close();
    platform::folders().documents = platform::Folder(folder);
    RechKeys::add({5, 0, "of 5 coins"});
    RechKeys::add({7, 0, "of 7 coins"});
    RechKeys::answered(5);
    const auto presented = [](int32_t heroId) {
        // Emptying the list in memory makes sure that whatever comes back was read from storage.
        forum().unredeemed.clear(); // the game was ended
        stores::CustomPools::customRoles().heroid = heroId;
        RechKeys::presentAgain();
        return forum().unredeemed;
    };
    // A different hero sees nothing, and this visit must not use up the entry, which its owner
    // still finds next.
    EXPECT_TRUE(presented(HERO + 1).empty());
    const auto keys = presented(HERO);
    ASSERT_EQ(keys.size(), 1u);
    EXPECT_EQ(keys[0].key, "of 7 coins");
    LocalStorageManager::close();
    platform::folders() = {};
    std::filesystem::remove_all(folder);
}

TEST_F(PostBarTest, OnlyFaceCodesBecomeFaces) {
    const auto rich = PostBarLogic::richText("<b>{f}\u3000{07}{32}{7}");
    // A face needs two digits within the range, so {07} counts while {32} and {7} stay text.
    EXPECT_THAT(rich.faces, testing::ElementsAre(7));
    // A typed {f} looks like the placeholder of a face, so it has to be escaped: the raw sequence
    // occurs once in the markup, though both show after parsing.
    EXPECT_EQ(rich.markup.find("{f}"), rich.markup.rfind("{f}"));
    EXPECT_EQ(platform::parseMarkup(rich.markup, {}).text, "<b>{f}\u2003{f}{32}{7}");
}

TEST_F(PostBarTest, MarksAQuoteThatTheServerHasCut) {
    net::PostbarTipsVo tip;
    const std::string start(42, 'a');
    // The sign takes three bytes, which makes 45 and marks a reply's quote as cut; with 44 it
    // stays whole. Topic titles are not shortened.
    tip.title = start + "剑";
    EXPECT_EQ(PostBarLogic::quoteOf(tip), "回复我的主题：[" + tip.title + "]");
    tip.param1 = 5;
    EXPECT_EQ(PostBarLogic::quoteOf(tip), "回复我的回复：[" + start + "...]");
    tip.title = start + "aa";
    EXPECT_EQ(PostBarLogic::quoteOf(tip), "回复我的回复：[" + tip.title + "]");
}

TEST_F(PostBarTest, CountsAndNumbersPages) {
    // A page size of 0 gives one page instead of a division by zero.
    EXPECT_EQ((Paging{1, 0, 25}.pages()), 1);
    EXPECT_EQ((Paging{1, 10, 20}.pages()), 2);
    EXPECT_EQ((Paging{1, 10, 21}.pages()), 3);
    // The row starts two before the current page, 5 giving 3, but not below 1.
    for (const auto& [current, first] : {std::pair(1, 1), {2, 1}, {5, 3}, {8, 6}, {9, 6}, {10, 7}})
        EXPECT_EQ(PostBarLogic::firstPageButton(10, current), first) << current;
    EXPECT_EQ(PostBarLogic::firstPageButton(6, 6), 1);
}

} // namespace
} // namespace modules::postBar
