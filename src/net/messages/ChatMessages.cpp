/*
 * Carries chat lines, NPC dialogs, hints and task states over the wire and raises events for those
 * that arrive. A chat line is a head, which holds the channel and the length of the body, followed
 * by a body whose form depends on the channel, so the head has to come first. Dialog pieces share
 * DialogState::isFlag from one message to the next, and tasks are told singly before the end of
 * the list is announced.
 */
#include "net/messages/ChatMessages.h"

#include "config/events/GuideEvent.h"
#include "config/events/HintEventList.h"
#include "config/events/NpcChatEvents.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "platform/data/Amf3.h"

#include <algorithm>
#include <array>

namespace net {

using config::UiEvent;
using platform::DataError;

namespace {

// On this channel a line ends after its two parameters: head returns early, the layouts add no
// body, and no event is raised.
constexpr int32_t droppedChannel = 2034;
// A line is a small record. Whoever sends more than that is not talking.
constexpr platform::Amf3Limits lineLimits = {.depth = 8, .memory = size_t(1) << 20, .classes = false};

// The system speaks in plain text, players in records.
bool carriesText(int32_t channel) {
    switch (channel) {
    case ChannelType::TXTATR_GM_CMD:
    case ChannelType::TXTATR_SYSTEM:
    case ChannelType::TXTATR_TALK_HINT:
    case ChannelType::TXTATR_NOTICE:
    case ChannelType::TXTATR_NOTICE_SCROLL:
    case ChannelType::TXTATR_NOTICE_3SECOND:
        return true;
    default:
        return false;
    }
}

// The flag set by MSGDIALOG_SHOW makes the next text that is not empty clear the store. After
// text, link, show, text, the second text begins a new dialog. The reset comes before the event,
// or it would wipe out the text that the event has just delivered.
void hearNpc(NpcChatReceiveVo& vo) {
    if (vo.action == NpcChatReceiveVo::MSGDIALOG_TEXT && !vo.text.empty() && DialogState::isFlag) {
        DialogState::isFlag = false;
        resetDialog();
    }
    if (vo.action == NpcChatReceiveVo::MSGDIALOG_SHOW) DialogState::isFlag = true;
    raise(UiEvent::MSG_NPC_CHAT, Ref<NpcChatReceiveVo>(&vo));
}

// The action belongs to the whole message. Only LIST_END wakes the guide and taskListComplete, and
// by then every task in this message has been told.
void tellTasks(TaskInfoReceive& vo) {
    for (const auto& task : vo.tasks) raise(config::NpcChatEvents::MSG_TASK_PROCESS, task);
    if (vo.action != TaskInfoReceive::LIST_END) return;
    raise(config::GuideEvent::UPDATE_GUIDE);
    taskListComplete();
}

} // namespace

// When writing, `length` brings in the size of the body; when reading, it is replaced by the size
// that the message states.
void ChatLine::head(Wire& w, size_t& length) {
    // The length travels as a signed 16-bit number, so 32767 is the most. Without this check 40000
    // would go out as -25536.
    if (length > INT16_MAX) throw DataError("chat line too long");
    w.i16(channel);
    int16_t bytes = static_cast<int16_t>(length);
    w.i16(bytes);
    w.i32s(param1, param2);
    if (channel == droppedChannel) return;
    if (bytes < 0) throw DataError("chat line of negative length");
    length = static_cast<size_t>(bytes);
    // The name of 32 takes the place of eight 32-bit numbers, which are 32 bytes as well. A
    // private line therefore carries no targetId.
    if (channel == ChannelType::TXTATR_PRIVATE)
        w.text(targetName, 32);
    else
        w.i32s(targetId, eParam2, eParam3, eParam4, eParam5, eParam6, eParam7, eParam8);
}

// When writing, `encoded` holds the record to send. When reading, it is empty, and the bytes
// received are decoded into `content` within lineLimits.
void ChatLine::body(Wire& w, size_t length, const platform::Bytes& encoded) {
    std::string bytes(encoded.begin(), encoded.end());
    w.raw(bytes, length);
    if (w.reading())
        content = platform::decodeAmf3({reinterpret_cast<const uint8_t*>(bytes.data()), length}, lineLimits);
}

void ChatSendVo::layout(Wire& w) {
    // This has to precede head, which writes the channel. It changes the object itself: a line
    // "!x" leaves with channel 2099, whatever was set before.
    if (gmStr.starts_with('!')) channel = ChannelType::TXTATR_GM_CMD;
    // A command goes out as it was typed, but with the length of the record that it also is.
    const platform::Bytes encoded = w.reading() ? platform::Bytes() : platform::encodeAmf3(content);
    size_t length = encoded.size();
    head(w, length);
    if (channel == ChannelType::TXTATR_GM_CMD)
        w.closing(gmStr);
    else if (channel != droppedChannel)
        body(w, length, encoded);
}

void ChatReceiveVo::layout(Wire& w) {
    const platform::Bytes encoded = w.reading() ? platform::Bytes() : platform::encodeAmf3(content);
    // When reading, the channel is not known yet and this length does not count, since head
    // replaces it. The second call of carriesText, after head, is the one that chooses the form of
    // the body.
    size_t length = carriesText(channel) ? contentStr.size() : encoded.size();
    head(w, length);
    if (carriesText(channel))
        w.raw(contentStr, length);
    else if (channel != droppedChannel)
        body(w, length, encoded);
}

void NpcChatReceiveVo::layout(Wire& w) {
    w.u32s(action, param1);
    w.texts<int8_t>(text);
}

void GameHintVo::layout(Wire& w) {
    w.u32s(action, param1, param2, param3, param4, param5);
    w.text(paramStr1, 16);
    w.text(paramStr2, 16);
}

void TaskInfoReceive::layout(Wire& w) {
    w.u16(action);
    w.list<uint16_t>(tasks, [&](TaskInfoReceiveVo& task) {
        // The id travels in two parts: 12034 is written as group 12 and number 34, and reading
        // joins them again as 12 * 1000 + 34.
        uint32_t group = task.id / 1000, number = task.id % 1000;
        w.u32s(group, number, task.time);
        task.id = static_cast<int32_t>(group * 1000 + number);
        // The event for a task gets only the task, so the message's action is copied into it.
        task.action = action;
        // Six counters are sent but only the largest is kept: 0, 3, 1, 0, 0, 0 gives process1 = 3,
        // and process2 to process6 are not filled. When writing, process1 goes first, followed by
        // five zeros.
        std::array<int32_t, 6> counters = {task.process1};
        for (int32_t& counter : counters) w.u16(counter);
        task.process1 = *std::max_element(counters.begin(), counters.end());
        w.u16(task.status);
        w.u16(task.isFollow);
        w.u32(task.loopStep);
    });
}

void chatMessages(Tables& t) {
    t.game.request<ChatSendVo>(Protocol::MSG_CHAT_EXTEND);
    // Chat lines come on the forum's connection, too.
    for (MessageTable* table : {&t.game, &t.forum}) {
        table->answer<ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, [](ChatReceiveVo& vo) {
            if (vo.channel != droppedChannel) raise(UiEvent::MSG_CHAT_INFO, Ref<ChatReceiveVo>(&vo));
        });
    }
    t.game.request<NpcChatSendVo>(Protocol::MSG_NPCDIALOG);
    t.game.answer<NpcChatReceiveVo>(Protocol::MSG_NPCDIALOG, hearNpc);
    t.game.answer<GameHintVo>(Protocol::MSG_GAMEHINT, config::HintEventList::GAME_HINT);
    t.game.answer<TaskInfoReceive>(Protocol::MSG_TASK, tellTasks);
}

} // namespace net
