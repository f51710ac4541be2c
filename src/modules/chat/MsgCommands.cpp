/*
 * Turns chat messages into formatted lines, puts them in the chat store and raises MSG_CHAT_APP
 * for the views. Arriving messages enter at msgCommand, which chooses a path by channel, and the
 * hero's own lines enter at msgSelfCommand after they are sent. Markup that the client makes up
 * itself enters at announce. The paths that keep a line meet in publish, and unread counts grow
 * for arriving talk and announcements but not for the hero's own echo.
 */
#include "modules/chat/MsgCommands.h"

#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/chat/ChatContent.h"
#include "modules/chat/ChatLogic.h"
#include "modules/chat/SystemMsgLogic.h"
#include "modules/notice/Notices.h"
#include "net/MessageTable.h"
#include "net/messages/ChatMessages.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/ChatCommonData.h"
#include "stores/ChatLink.h"
#include "stores/MsgInfoItems.h"
#include "widgets/Ask.h"

#include <algorithm>

namespace modules::chat {

using net::ChannelType;
using platform::coloured;
using stores::ChatCommonData;
using stores::ChatOutputVo;
using stores::MsgInfoItems;
using Line = platform::Ref<ChatOutputVo>;

namespace {

// The channels in which players talk.
constexpr struct Channel {
    int32_t id;
    // `colour` tints the label of arriving lines and announcements, `ownColour` that of the hero's
    // own lines.
    std::string_view label, colour, ownColour;
    int32_t unreadCounter; // 0 for none
} channels[] = {
    {ChannelType::TXTATR_TEAM, " 【队伍】 ", "#00FF00", "#00FF00", MsgInfoItems::INFO_CHAT_TEAM},
    {ChannelType::TXTATR_PRIVATE, " 【私聊】 ", "#00FF00", "#0098FF", MsgInfoItems::INFO_CHAT_PRI},
    {ChannelType::TXTATR_SYNDICATE, " 【帮派】 ", "#00FF00", "#cc00ff", MsgInfoItems::INFO_CHAT_UNITY},
    {ChannelType::TXTATR_WORLDSERVER, " 【世界】 ", "#FFFFFF", "#ff7800", 0},
};

// Null means that the channel is not one of those in the table, so callers must test the result
// before they read a label, colour or counter.
const Channel* findChannel(int32_t id) {
    const Channel* const found = std::ranges::find(channels, id, &Channel::id);
    return found == std::end(channels) ? nullptr : found;
}

Line newLine(int32_t channel) {
    const auto line = platform::make<ChatOutputVo>();
    line->channel = channel;
    return line;
}

// The list and the line's own channel may differ, as they do for scrolling notices, which are kept
// in the system list. The line is stored before the event goes out, so a listener that reads the
// store finds it there.
void publish(int32_t list, const Line& line) {
    ChatCommonData::getInstance().addChatVo(list, line);
    net::raise(config::UiEvent::MSG_CHAT_APP, line);
}

// Ends a line with what was said.
void setText(ChatOutputVo& line, const std::string& head, const ChatContent& content) {
    line.value = head + content.markup;
    line.sprite = content.sprites;
    line.soundTime = content.soundTime;
}

std::string speakerOf(const ChatContent& content) {
    constexpr uint32_t yellow = 0xffff00;
    const std::string label = ChatLogic::getRealUserName(content.id, content.name, true, true);
    // An id of 0 gives a plain coloured name that cannot be tapped.
    if (content.id == 0) return coloured("#FFFF00", " " + label);
    // The id is the link's only number. ChatOutput parses this text again when the name is tapped.
    const stores::ChatLink link{
        std::string(stores::LinkConstType::ROLE_LINK_TYPE), content.name, {content.id}};
    return " " + platform::StringUtils::htmlLink(label, yellow, link.text());
}

void showSystemText(int32_t channel, const std::string& markup) {
    // The line remembers the channel it came by, although it is filed under the system list below.
    const Line line = newLine(channel);
    line->value = coloured("#ff0000", " 【系统 】 ") + withoutLayout(markup);
    publish(ChannelType::TXTATR_SYSTEM, line);
}

// Shows a notice twice from the same markup: at once in one of the notice views, and as a lasting
// line in the system list.
void showNotice(int32_t channel, std::string_view text) {
    const std::string markup = SystemMsgLogic::getLinkContent(text);
    if (channel == ChannelType::TXTATR_NOTICE_SCROLL)
        notice::ScrollView::show(markup);
    else
        notice::NoticeView::show(markup);
    showSystemText(channel, markup);
}

void countUnread(const Channel& channel) {
    // World talk has the counter 0 and is not counted. For the others a count of 3 becomes 4,
    // until a tap on the channel's tab sets it back to 0.
    if (auto& counters = MsgInfoItems::getInstance(); channel.unreadCounter != 0)
        counters.setMsgNum(channel.unreadCounter, counters.getMsgNum(channel.unreadCounter) + 1);
}

void showTalk(const net::ChatReceiveVo& message) {
    const Line line = newLine(message.channel);
    if (const Channel* const channel = findChannel(message.channel)) {
        const ChatContent content(message.content);
        if (content.name.empty()) return; // or it would look like the client's own announcements
        const bool isPrivate = channel->id == ChannelType::TXTATR_PRIVATE;
        setText(*line,
                coloured(channel->colour, channel->label) + speakerOf(content) +
                    (isPrivate ? "对你说：" : "说："),
                content);
        // SendLogic::getPrivateChannelName looks for this name to find whom to answer. The hero's
        // own lines leave it empty.
        if (isPrivate) line->targetName = content.name;
        countUnread(*channel);
    }
    publish(message.channel, line);
}

// System texts, hints and notices are read from `contentStr`, while talk is read from the record
// in `content`. Hints are shown but not stored, and only notices have their link pieces converted.
void msgCommand(const net::ChatReceiveVo& message) {
    switch (message.channel) {
    case ChannelType::TXTATR_NOTICE:
        return;
    case ChannelType::TXTATR_TALK_HINT:
        return widgets::hint(message.contentStr);
    case ChannelType::TXTATR_SYSTEM:
        return showSystemText(message.channel, message.contentStr);
    case ChannelType::TXTATR_NOTICE_SCROLL:
    case ChannelType::TXTATR_NOTICE_3SECOND:
        return showNotice(message.channel, message.contentStr);
    default:
        return showTalk(message);
    }
}

void msgSelfCommand(net::ChatSendVo message) {
    // sendText keeps the raw typed text in `gmStr`, so a line typed with a leading "!" can go to
    // the server but leaves no echo in the window.
    if (message.gmStr.starts_with('!') || message.channel == ChannelType::TXTATR_GM_CMD) return;
    const Line line = newLine(message.channel);
    if (const Channel* const channel = findChannel(message.channel)) {
        // The line reads "你说：" in most channels, and in a private one "你对", the partner's name and
        // "说：".
        std::string head = coloured(channel->ownColour, channel->label) + "你";
        if (channel->id == ChannelType::TXTATR_PRIVATE)
            head += "对" + coloured("#ffff00", ChatLogic::getRealUserName(message.targetId,
                                                                          withoutLayout(message.targetName),
                                                                          true, true));
        setText(*line, head + "说：", ChatContent(message.content));
    }
    publish(message.channel, line);
}

} // namespace

void announce(int32_t channelId, const std::string& markup) {
    const Channel* const channel = findChannel(channelId);
    if (!channel) return;
    const Line line = newLine(channelId);
    line->value = coloured(channel->colour, channel->label) + withoutLayout(markup);
    // Counted before the event, as in showTalk, so that a listener to MSG_CHAT_APP reads the new
    // number.
    countUnread(*channel);
    publish(channelId, line);
}

void addMsgCommands(framework::Application& application) {
    application.addCommand(config::UiEvent::MSG_CHAT_INFO, msgCommand);
    application.addCommand(config::UiEvent::MSG_CHAT_INFO_SELF, msgSelfCommand);
}

} // namespace modules::chat
