/*
 * Runs chat in both directions. Incoming lines go in as server messages, are rebuilt into markup,
 * stored per channel and read back from there; typed lines go through the sending rules and end as
 * a message to the server or as a hint that refuses them. The tests parse stored markup before
 * comparing it, so they see the text, links and styles a player would. Further tests cover system
 * announcements, input markers and the menu behind a player's name. Time moves only when a test
 * advances the clock.
 */
#include "config/CommonData.h"
#include "config/FeatureRecords.h"
#include "config/events/UiEvent.h"
#include "modules/ItemTest.h"
#include "modules/chat/ChatContent.h"
#include "modules/chat/ChatLinks.h"
#include "modules/chat/ChatPane.h"
#include "modules/chat/MenuLogic.h"
#include "modules/chat/MsgCommands.h"
#include "modules/chat/SendLogic.h"
#include "modules/chat/SystemMsgLogic.h"
#include "net/messages/GuildMessages.h"
#include "platform/core/Clock.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/ChatCommonData.h"
#include "stores/CityWarCustomData.h"
#include "stores/MsgInfoItems.h"
#include "stores/QuizDataPools.h"
#include "stores/TeamCustomRoles.h"
#include "stores/WarfareCommon.h"
#include "support/ExpectedError.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::chat {
namespace {

using net::ChannelType;
using platform::List;
using platform::Value;
using testing::ElementsAre;
using testing::IsEmpty;
using Members = std::vector<std::pair<std::string, Value>>;
using Texts = std::vector<std::string>;

constexpr int32_t world = ChannelType::TXTATR_WORLDSERVER, team = ChannelType::TXTATR_TEAM,
                  guild = ChannelType::TXTATR_SYNDICATE, whisper = ChannelType::TXTATR_PRIVATE;

platform::StyledText shown(const std::string& markup) {
    return platform::parseMarkup(markup, {});
}

struct ChatTest : ItemTest {
    ChatTest() {
        addMsgCommands(*app);
        hero().name = "安";
        // The lowest level that may write to the world channel; 19 is refused below.
        hero().level = 20;
    }

    static void hear(int32_t channel, const Value& content) {
        receive<net::ChatReceiveVo>(net::Protocol::MSG_CHAT_EXTEND, [&](auto& vo) {
            vo.channel = channel;
            vo.content = content;
        });
    }
    // The record of a line of the player "a_77", whose id is 5, with some members changed.
    static Value said(const Members& changes) {
        // Changes replace a default member or add a new one, such as a sound's id and length.
        const auto content = platform::make<platform::Record>();
        content->members = {{"name", "a_77"}, {"id", 5}, {"des", "好"}};
        for (const auto& [key, value] : changes) content->set(key, value);
        return content;
    }
    // The channel must already hold a line, since the end of its list is read without a check.
    static const stores::ChatOutputVo& last(int32_t channel) {
        return *stores::ChatCommonData::getInstance().getChatVoByChannel(channel)->back();
    }
    // Meets the conditions of the team and guild channels: a team with the hero among its members,
    // and a guild id other than 0.
    void joinTeamAndGuild() {
        const auto member = platform::make<net::TeamVo>();
        member->id = HERO;
        stores::CustomPools::teamCustomRoles().teamId = 1;
        stores::CustomPools::teamCustomRoles().add(member);
        hero().unityId = 9;
    }
    // The hint that refuses a line, or "sent".
    std::string say(int32_t channel, const std::string& typed) {
        rules.sendText(channel, typed, {});
        // Reading the hints or the sent messages also empties them, so a call judges its own line
        // only. A line that is dropped without a hint makes at(0) throw and fails the test.
        const Texts refusals = hints();
        return sent().empty() ? refusals.at(0) : "sent";
    }

    SendLogic rules;
};

TEST_F(ChatTest, AHostileLineShowsOnlyWhatAnHonestOneCould) {
    // A link is its kind, a name and an id joined by underscores. This name contains an underscore
    // itself, so the id has to be taken from the end.
    const std::string speaker = "2_a_77_5";
    // A player's item link is shown under this name from the item table, whatever text or name the
    // sender put in.
    row(141010).name = "剑";
    // Tags of seven bytes add up to exactly 4095 bytes (585 * 7) without any visible text. The
    // three UTF-8 bytes of 好 added in the table then cross the limit, and the character must
    // vanish whole instead of leaving a broken piece.
    std::string limit;
    while (limit.size() < 4095) limit += "<b></b>";
    // The content overrides members of the default line. The speaker's own link comes first in the
    // expected links; it is missing only where the id is no number. Cases that name no sprites
    // expect none to be kept.
    const struct {
        const char* what;
        Members content;
        std::string text; // after the channel's label
        Texts links;
        List sprites = {};
    } cases[] = {
        {"an honest line",
         {{"des", "好 {f} <a href='event:1_剑_5_7_141010'>【剑】</a> 好"}, {"sprites", List{31}}},
         "[a_77]说：好 {f} 【剑】 好",
         {speaker, "1_剑_5_7_141010"},
         {31}},
        {"huge letters and pictures",
         {{"des", "<font size='9000'>大</font><img src='http://x/y'>"}},
         "[a_77]说：大",
         {speaker}},
        {"an outside address", {{"des", "<a href='http://x/'>点</a>"}}, "[a_77]说：点", {speaker}},
        {"a link to another player",
         {{"des", "<a href='event:2_本_77'>[安]</a>"}},
         "[a_77]说：[安]",
         {speaker}},
        {"another's item",
         {{"des", "<a href='event:1_剑_1000001_7_141010'>剑</a>"}},
         "[a_77]说：剑",
         {speaker}},
        {"ids that are no numbers",
         {{"des", "<a href='event:1_剑_5_x_y'>剑</a>"}},
         "[a_77]说：剑",
         {speaker}},
        {"an item under another name",
         {{"des", "\u3164<font color='#ff0000'><a href='event:1_系统 _5_7_141010'>x</a></font>"}},
         "[a_77]说： 【剑】",
         {speaker, "1_剑_5_7_141010"}},
        {"an item of no known type",
         {{"des", "<a href='event:1_系统 _5_1_1'>x</a>"}},
         "[a_77]说：x",
         {speaker}},
        {"a room in disguise",
         {{"des", "<a href='event:5_3_2001'>【神<b>剑</b>】</a>"}},
         "[a_77]说：(点击进入)",
         {speaker, "5_3_2001"}},
        {"a forged second line",
         {{"des", "好<br>【系统 】\n送钱"}},
         "[a_77]说：好 【系统 】 送钱",
         {speaker}},
        {"separators, and a text that is turned round",
         {{"des", "好\u2028\u2029\u0085【系统 】\u202E送钱\u2066"}},
         "[a_77]说：好 【系统 】 送钱",
         {speaker}},
        {"blanks that push the rest to a new line",
         {{"des", "好\u2003\u2003 <b> {f} </b>\u3000{f}\u3000【系统 】"}},
         "[a_77]说：好 【系统 】",
         {speaker}},
        {"escaped tags stay text",
         {{"des", "&lt;a href='event:2_本_77'&gt;x"}},
         "[a_77]说：<a href='event:2_本_77'>x",
         {speaker}},
        {"markup in the name",
         {{"name", "'><a href='event:2_b_7'>"}},
         "['><a href='event:2_b_7'>]说：好",
         {"2_'><a href='event:2_b_7'>_5"}},
        {"a sprite's place in the name", {{"name", "a{f}\u3000\nb"}}, "[a b]说：好", {"2_a b_5"}},
        {"an id that is no number", {{"id", "7_8"}}, "[a_77]说：好", {}},
        {"faces out of range",
         {{"des", "{f}{f}{f}{f}好"}, {"sprites", List{32, -1, 1e99, List{}}}},
         "[a_77]说：好",
         {speaker}},
        {"more places than sprites",
         {{"des", "{f}\u3000{f}{<b>f}"}, {"sprites", List{1}}},
         "[a_77]说：{f} {f}",
         {speaker},
         {1}},
        {"more sprites than places", {{"sprites", List{"clip", 2}}}, "[a_77]说：好", {speaker}},
        {"a clip outside the cache", {{"des", "{f}"}, {"sprites", List{"../../x"}}}, "[a_77]说：", {speaker}},
        {"members of the wrong type", {{"des", 7}, {"sprites", "x"}}, "[a_77]说：", {speaker}},
        {"a character on the limit of bytes", {{"des", limit + "好"}}, "[a_77]说：", {speaker}},
        {"a flood",
         {{"des", "<font color='#ff0000'>" + std::string(9000, 'x')}},
         "[a_77]说：" + std::string(ChatContent::MAX_CHARACTERS, 'x'),
         {speaker}},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        hear(world, said(c.content));
        const auto& line = last(world);
        const auto result = shown(*line.value);
        // The label is cut off by its length in bytes, 14 in UTF-8, and the trim removes the blank
        // left in front of the name.
        EXPECT_EQ(platform::StringUtils::trim(result.text.substr(std::strlen(" 【世界】 "))), c.text);
        EXPECT_EQ(result.links, c.links);
        EXPECT_EQ(line.sprite, c.sprites);
        // Sprites are matched to places, so the raw markup must hold as many {f} as there are
        // sprites. The case with one sprite shows {f} twice in its text, yet only one may count as
        // a place in the markup.
        EXPECT_EQ(size_t(platform::StringUtils::countOf(*line.value, "{f}")), line.sprite.size());
        for (const auto& run : result.runs) EXPECT_EQ(run.style.size, platform::TextStyle().size);
    }
    // Reads the line of the last case, whose unclosed red font must not colour the text. The flood
    // therefore has to stay at the end of the table.
    EXPECT_EQ(shown(*last(world).value).runs.back().style.colour, 0xffffffu);
    const auto* const lines = stores::ChatCommonData::getInstance().getChatVoByChannel(world);
    const size_t before = lines->size();
    // None of these names a speaker: three are no record at all and the fourth has an empty name.
    for (const Value& nobody : {Value(), Value("text"), Value(List{1}), said({{"name", ""}})})
        hear(world, nobody);
    EXPECT_EQ(lines->size(), before) << "a line without a speaker looks like the client's own";
    EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(ChatTest, EachChannelHasItsWordsAndItsCounter) {
    using stores::MsgInfoItems;
    // Two partners whisper in turn, and the later one becomes the partner for private replies.
    hear(whisper, said({{"name", "b"}}));
    hear(whisper,
         said({{"des", "{f}\n"}, {"sprites", List{"clip_1"}}, {"soundId", "other"}, {"soundTime", 2500}}));
    EXPECT_EQ(shown(*last(whisper).value).text, " 【私聊】  [a_77]对你说：{f} \n");
    EXPECT_EQ(SendLogic::getPrivateChannelName(), "a_77");
    // The length is kept under the clip that the line shows; the separate soundId in the message
    // is ignored.
    EXPECT_EQ(stores::ChatCommonData::getInstance().getSoundTime("clip_1"), 2500u);
    EXPECT_EQ(stores::ChatCommonData::getInstance().getSoundTime("other"), 0u);

    announce(team, "好");
    EXPECT_EQ(shown(*last(team).value).text, " 【队伍】 好");
    // Both ids match the speaker here. They are static and would outlive the test, so they go back
    // to 0 right after the line is heard.
    stores::WarfareCommon::kingId = stores::QuizDataPools::kingId = 5;
    hear(team, said({}));
    stores::WarfareCommon::kingId = stores::QuizDataPools::kingId = 0;
    EXPECT_EQ(shown(*last(team).value).text, " 【队伍】  [岚渊大帝][a_77]说：好");
    // Four lines have come in by now, two of them for the team; a counter shared by the channels
    // would read 4.
    EXPECT_EQ(MsgInfoItems::getInstance().getMsgNum(MsgInfoItems::INFO_CHAT_TEAM), 2);
    EXPECT_EQ(MsgInfoItems::getInstance().getMsgNum(MsgInfoItems::INFO_CHAT_MAIN), 2);

    hear(ChannelType::TXTATR_MAP, said({}));
    // The map line is stored, but without any markup.
    EXPECT_FALSE(last(ChannelType::TXTATR_MAP).value);
}

TEST_F(ChatTest, TheServersPiecesBecomeLinks) {
    const auto result =
        shown(SystemMsgLogic::getLinkContent("<2_a_77_5>得到<1_剑_5_7_404>和<4_马_0_0_0_0_3>，<3_卡>"));
    // Players appear in square brackets, items, mounts and cards in 【】, while the link keeps the
    // whole piece between the angle brackets.
    EXPECT_EQ(result.text, "[a_77]得到【剑】和【马】，【卡】");
    EXPECT_THAT(result.links, ElementsAre("2_a_77_5", "1_剑_5_7_404", "4_马_0_0_0_0_3", "3_卡"));
    // Pieces of a kind not handled here, with a line break, without an end or that are ordinary
    // tags come back unchanged.
    for (const char* kept : {"<5_1_2>", "<1_a\n>", "<1_", "<b>x</b>"})
        EXPECT_EQ(SystemMsgLogic::getLinkContent(kept), kept);
}

TEST_F(ChatTest, MarkersAreReadInOnePass) {
    // The first name contains what looks like a marker for link 1. Scanning the text again after
    // it is inserted would turn that part into a second link.
    const InputLink links[] = {{{"1", "剑(1:x)]", {1, 2, 3}}}, {{"3", "卡", std::vector<int32_t>(14)}}};
    // Faces run from 0 to 31. A typed {f} is removed, even when it only forms after an inner one
    // is taken out, as in {{f}f}. Link markers are resolved by their index and not their name, so
    // [0:*] still works; an index out of range, the wrong bracket for the kind or a missing end
    // leaves the marker as text.
    const struct {
        std::string typed, text;
        size_t links;
        List faces = {};
    } cases[] = {
        {"{05}ok{31}{+5}", "{f}ok{f}{f}", 0, {5, 31, 5}},
        {"{5}{32}{-1}{0", "{5}{32}{-1}{0", 0},
        {"好{f}{{f}f}{07}", "好{f}", 0, {7}},
        {"[求购][0:剑(1:x)]](1:卡)", "[求购]【剑(1:x)]】【卡】", 2},
        {"[0:*][7:剑][1:卡](0:剑)[0:", "【剑(1:x)]】[7:剑][1:卡](0:剑)[0:", 1},
    };
    for (const auto& c : cases) {
        const auto input = InputLogic::getInput(c.typed, links);
        EXPECT_EQ(shown(input.markup).text, c.text);
        EXPECT_EQ(shown(input.markup).links.size(), c.links) << c.typed;
        EXPECT_EQ(input.faces, c.faces);
    }
}

// The clock stands still throughout. If a refusal started the timer, the next line would be
// refused as too fast and not for its own reason, and the whisper at the end would not go out.
TEST_F(ChatTest, RefusalsStartNoTimer) {
    EXPECT_EQ(say(team, "好"), "未加入任何队伍");
    EXPECT_EQ(say(guild, "好"), "你还未加入任何帮派");
    EXPECT_EQ(say(world, "  "), "发送内容不能为空");
    EXPECT_EQ(say(whisper, "本 好"), "玩家名字输入有误");
    EXPECT_EQ(say(whisper, "/本 "), "发送内容不能为空");
    hero().level = 19;
    EXPECT_EQ(say(world, "好"), "20级才能发送世界消息");

    // The filter is shared by the whole program, so it is emptied again straight after the one
    // line that needs it.
    config::CommonData::nameFilter = {"脏话"};
    rules.sendText(whisper, "/a_77  <你> 好脏话 ", {});
    config::CommonData::nameFilter.clear();
    EXPECT_EQ(lastSent<net::ChatSendVo>().targetName, "a_77");
    // The typed text is trimmed, its angle brackets are escaped and the filtered word shrinks to a
    // single star.
    EXPECT_EQ(lastSent<net::ChatSendVo>().content["des"].text(), "&lt;你&gt; 好*");
    // No server message was received, so the sender's copy is written locally.
    EXPECT_EQ(shown(*last(whisper).value).text, " 【私聊】 你对[a_77]说：<你> 好*");
}

TEST_F(ChatTest, TheWorldHasATimerOfItsOwn) {
    const std::string tooFast = "发送消息太快，请稍候";
    joinTeamAndGuild();
    EXPECT_EQ(say(team, "好"), "sent");
    EXPECT_EQ(say(world, "好"), "sent");
    // Team and guild share a timer of 3000 ms, started by the team line; the world line passed at
    // the same moment because it has its own.
    platform::clock().advance(2'999);
    EXPECT_EQ(say(guild, "好"), tooFast);
    platform::clock().advance(1);
    EXPECT_EQ(say(guild, "好"), "sent");
    // 2999 + 1 + 16999 makes 19999 ms since the world line, one short of its 20 seconds. The guild
    // line sent in between has not pushed that back.
    platform::clock().advance(16'999);
    EXPECT_EQ(say(world, "好"), tooFast);
    platform::clock().advance(1);
    EXPECT_EQ(say(world, "好"), "sent");
}

TEST_F(ChatTest, AVoiceLineCarriesNothingTypedButThePartner) {
    // The typed text is used only to find the partner, whose name is returned; the message itself
    // holds one place for the clip.
    EXPECT_EQ(rules.sendVoice(whisper, "/本", "clip", 1200), "本");
    EXPECT_EQ(lastSent<net::ChatSendVo>().content["des"].text(), "{f}\n");
    EXPECT_EQ(last(whisper).sprite, List{"clip"});
}

// Keeps the last request for a menu.
struct Menus final : framework::Observer {
    Menus() : Observer("Menus") {}
    framework::EventList localEvents() override {
        return {handles(config::UiEvent::SUSPENDED_BOX_SHOW, &Menus::keep)};
    }
    void keep(platform::Ref<widgets::SuspendeBoxVo> request) { last = request; }

    platform::Ref<widgets::SuspendeBoxVo> last;
};

TEST_F(ChatTest, TheMenuGrowsWithTheHerosRank) {
    const auto menus = platform::make<Menus>();
    // Has to be registered before the first menu is opened, since the loop reads the kept request
    // at once.
    app->addObserver(menus);
    const support::MissingFilesAccepted noArt;
    const auto pane = platform::make<ChatPane>(ui::Area(0, 0, 400, 200));
    hero().unityId = 9;
    // The hero's guild is 9, so it holds the city where the second number is 9. Job 81 adds one
    // entry to the basic five, and holding the city adds another for job 100 but not for 81.
    for (const auto& [job, cityHolder, entries] :
         {std::tuple(61, 9, 5u), {81, 9, 6u}, {100, 8, 6u}, {100, 9, 7u}}) {
        hero().unityJob = job;
        stores::CityWarCustomData::getInstance().preSeizeUnityId = cityHolder;
        ChatLinks::follow(*stores::ChatLink::parse("2_a_77_5"), *pane, widgets::SuspendeBoxType::CHAT);
        EXPECT_EQ(menus->last->details.size(), entries) << job;
    }
    EXPECT_EQ(menus->last->title, "a_77");
    // The sixth entry exists because the loop ended with the full menu of seven; it invites the
    // player to the guild.
    menus->last->details.at(5)->fun({});
    EXPECT_THAT(hints(), ElementsAre("邀请消息已经成功发出"));
    EXPECT_THAT(sent(), ElementsAre("message 1602"));
    EXPECT_EQ(lastSent<net::UnitySendVo>().targetId, 5u);

    using MenuLogic::MentorList;
    // The list a player is shown in decides which script the last entry calls; the 5 is that
    // player's id.
    for (const auto& [list, request] :
         {std::pair(MentorList::teachers, "script 1211 5"), {MentorList::disciples, "script 1214 5"}}) {
        MenuLogic::showMentorMiniMenu({5, "a_77"}, pane.get(), "", list);
        menus->last->details.back()->fun({});
        EXPECT_THAT(sent(), ElementsAre(request));
    }
}

} // namespace
} // namespace modules::chat
