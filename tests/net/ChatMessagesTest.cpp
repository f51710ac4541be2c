/*
 * Checks chat lines, game hints, npc dialogs and task lists: sends compares the bytes of a
 * request, while brings and arrive feed in an answer whose events are then inspected. A chat line
 * has a head of 44 bytes, with the channel, the length of the content and a name field of 32 bytes
 * at offset 12, and its content follows. Received content is an AMF3 object on some channels and
 * plain text on another. Dialogs keep state from one message to the next, so the order of arrivals
 * matters there.
 */
#include "net/messages/ChatMessages.h"

#include "MessageTest.h"
#include "config/events/GuideEvent.h"
#include "config/events/HintEventList.h"
#include "config/events/NpcChatEvents.h"
#include "config/events/UiEvent.h"

namespace net {
namespace {

using config::UiEvent;
using platform::Value;
using testing::ElementsAre;

// For the text hi this is the object that the bytes below spell out, which lets one constant serve
// requests and answers.
Value line(std::string_view des) {
    auto record = platform::make<platform::Record>();
    record->set("des", des);
    return record;
}
// The same as AMF3: an object without a class, one member, the end.
constexpr char hi[] = " 0A 0B 01 07'des' 06 05'hi' 01";

TEST_F(MessageTest, ChatRequests) {
    // The target name is set for every channel, so the world line can show that it is left out
    // there: its head holds zeros in that place.
    const auto says = [](int32_t channel, std::string typed) {
        return with<ChatSendVo>([&](auto& vo) {
            vo.channel = channel;
            vo.targetName = "Ann";
            vo.content = line("hi");
            vo.gmStr = typed;
        });
    };
    // EE07 is channel 2030, low byte first, and 0C00 is the length of hi, 12 bytes. In AMF3 a
    // text's length is doubled plus one, hence 07 before des and 05 before hi.
    sends(says(ChannelType::TXTATR_WORLDSERVER, "hi"), std::string("EE07 0C00 00*40") + hi);
    // A typed slash does not make a command: the content goes out as an object and the typed text
    // is dropped.
    sends(says(ChannelType::TXTATR_PRIVATE, "/Ann hi"), std::string("D107 0C00 00*8 'Ann' 00*29") + hi);
    auto whisper = says(ChannelType::TXTATR_PRIVATE, "");
    whisper.targetName = "Ann安安安安安安安安安安"; // is cut to whole characters
    // Ann takes 3 bytes and nine characters of three bytes take 27, which makes 30 of the field's
    // 32. A tenth would need 33, so it is left out whole and two zeros fill the rest.
    sends(std::move(whisper), std::string("D107 0C00 00*8 'Ann安安安安安安安安安' 00*2") + hi);
    // A command carries the text as it was typed, and the other form's length.
    sends(says(ChannelType::TXTATR_TEAM, "!去"), "3308 0C00 00*40 '!去'", false);
    sends(NpcChatSendVo(NpcChatSendVo::SELECTED_NPC_ACTION, 7), "C8000000 07000000");

    sent.clear();
    auto endless = says(ChannelType::TXTATR_TEAM, "");
    // The length is a signed 16-bit number, at most 32767. This text alone exceeds it, so nothing
    // may be sent.
    endless.content = line(std::string(32768, 'x'));
    SendActionManager::getInstance().sendMsgVo(endless);
    EXPECT_TRUE(sent.empty());
}

TEST_F(MessageTest, ChatAnswers) {
    brings<ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, std::string("D307 0C00 00*40") + hi,
                          UiEvent::MSG_CHAT_INFO, [](auto& vo) {
                              EXPECT_EQ(vo.channel, ChannelType::TXTATR_TEAM);
                              EXPECT_EQ(vo.content["des"].text(), "hi");
                              EXPECT_EQ(vo.contentStr, "");
                          });
    // Channel 2005 brings plain text: content stays null and contentStr is filled, the reverse of
    // the answer above.
    brings<ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, "D507 0200 00*40 'hi'", UiEvent::MSG_CHAT_INFO,
                          [](auto& vo) {
                              EXPECT_TRUE(vo.content.isNull());
                              EXPECT_EQ(vo.contentStr, "hi");
                          });
    arrive(Protocol::MSG_CHAT_EXTEND, std::string("D107 0C00 00*8 'Ann' 00*29") + hi, true); // by the forum
    ASSERT_EQ(raised.size(), 2u);
    EXPECT_EQ(told<ChatReceiveVo>(1)->targetName, "Ann");
    // Twelve bytes are less than the head of 44, yet on channel 2034 this raises neither an event
    // nor an error.
    arrive(Protocol::MSG_CHAT_EXTEND, "F207 0000 00*8");
    EXPECT_EQ(raised.size(), 2u);

    // Lines that no honest client writes: too short for their length, of negative length, with an object of a
    // class.
    for (const char* bad : {"D307 0D00 00*40 0A 0B 01 07'des' 06 05'hi' 01", "D507 FFFF 00*40 'hi'",
                            "D307 0800 00*40 0A 03 09'item' 00"})
        EXPECT_THROW(arrive(Protocol::MSG_CHAT_EXTEND, bad), platform::DataError) << bad;

    // Both texts have fields of 16 bytes. The first fills its field without a closing zero, so
    // reading must stop at the field's end and not run on into the x.
    brings<GameHintVo>(Protocol::MSG_GAMEHINT, "@20 FFFFFFFF 'abcdefghijklmnop' 'x' 00*15",
                       config::HintEventList::GAME_HINT, [](auto& vo) {
                           const int32_t fields[] = {vo.action, vo.param1, vo.param2,
                                                     vo.param3, vo.param4, vo.param5};
                           EXPECT_THAT(fields, ElementsAre(0, 4, 8, 12, 16, -1));
                           EXPECT_EQ(vo.paramStr1, "abcdefghijklmnop");
                           EXPECT_EQ(vo.paramStr2, "x");
                       });
}

TEST_F(MessageTest, ADialogBeginsAnewAfterItWasShown) {
    int resets = 0;
    resetDialog = {nullptr, [&] { ++resets; }};
    listen({UiEvent::MSG_NPC_CHAT});
    // Action 101 brings texts, of which the first is taken, and 103 shows the dialog.
    const auto text = [&] { arrive(Protocol::MSG_NPCDIALOG, "65000000 00*4 02 03'one' 03'two'"); };
    const auto show = [&] { arrive(Protocol::MSG_NPCDIALOG, "67000000 00*4 00"); };
    text();
    EXPECT_EQ(told<NpcChatReceiveVo>(0)->text, "one");
    text();
    show();
    EXPECT_EQ(resets, 0);
    // A line without a text neither resets the dialog nor uses up the reset that is due after the
    // show.
    arrive(Protocol::MSG_NPCDIALOG, "65000000 00*4 01 00"); // without a text
    EXPECT_EQ(resets, 0);
    text();
    text();
    // The two lines after the show cause one reset between them, so the second is added to the
    // same dialog.
    EXPECT_EQ(resets, 1);
    EXPECT_EQ(raised.size(), 6u);
    // C8 is 200 as an unsigned byte but would be -56 as a signed one.
    arrive(Protocol::MSG_NPCDIALOG, "65000000 00*4 01 C8 61*200"); // its length does not fit a signed byte
    EXPECT_EQ(told<NpcChatReceiveVo>(6)->text, std::string(200, 'a'));
    resetDialog = nullptr;
    // This state is static and would otherwise reach the next test.
    DialogState::isFlag = false;
}

TEST_F(MessageTest, TasksAreToldOneByOneThenTheListIsComplete) {
    // The hook writes into the same list as the events, so its place among them can be checked.
    taskListComplete = {nullptr, [&] { raised.push_back({"complete", {}}); }};
    listen({config::NpcChatEvents::MSG_TASK_PROCESS, config::GuideEvent::UPDATE_GUIDE});
    arrive(Protocol::MSG_TASK,
           "6300 0200 0C000000 22000000 05000000 0300 0700 00*8 0100 0000 09000000 00*32");
    // Two tasks, then the guide's update, then completion. The second task is the record of 32
    // zeros.
    ASSERT_EQ(raised.size(), 4u);
    const auto task = told<TaskInfoReceiveVo>(0);
    const int32_t fields[] = {task->id,       task->action, task->time,
                              task->process1, task->status, task->loopStep};
    // The id is joined from two words, 12 and 34, as 12 * 1000 + 34 = 12034.
    EXPECT_THAT(fields, ElementsAre(12034, 99, 5, 7, 1, 9));
    EXPECT_EQ(raised[2].event, config::GuideEvent::UPDATE_GUIDE.name);
    EXPECT_TRUE(raised[2].values.empty());
    EXPECT_EQ(raised[3].event, "complete");
    // With action 12 and a count of 0 not even the guide or the completion hook is called.
    arrive(Protocol::MSG_TASK, "0C00 0000");
    EXPECT_EQ(raised.size(), 4u);
    taskListComplete = nullptr;
}

} // namespace
} // namespace net
