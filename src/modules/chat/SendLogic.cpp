/*
 * Builds a chat line from typed text or a recorded clip, tests it and sends it. sendText and
 * sendVoice each fill a ChatSendVo and hand it to send, which runs sendFilter and, if that passes,
 * sends the line and raises the event for the hero's own echo. The filter asks first whether the
 * hero may talk, then checks the text, then reads the partner of a private line. The channel's
 * timer starts only when all of these have passed, so a refused line costs no waiting time.
 */
#include "modules/chat/SendLogic.h"

#include "config/CommonData.h"
#include "config/Layers.h"
#include "config/TextHelpers.h"
#include "config/events/UiEvent.h"
#include "engine/debug/Debugger.h"
#include "framework/Arguments.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "platform/core/Clock.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/BuffRoles.h"
#include "stores/BuffTypes.h"
#include "stores/ChatCommonData.h"
#include "stores/Hero.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/Refuse.h"

namespace modules::chat {

using net::ChannelType;
using net::ChatSendVo;
using platform::Ref;
using platform::StringUtils;
using stores::CustomPools;
using widgets::refuse;

namespace {

// `voiceText` is the whole text of a spoken line, or follows the address in a private one. Typing
// `consoleCode` opens the debug console instead of sending anything.
constexpr std::string_view voiceText = "{f}\n", consoleCode = "@qzk@";
constexpr int32_t worldLevel = 20;

// Must run before getInput builds its markup, as it would escape any tags in that as well.
std::string withoutTags(std::string_view typed) {
    return StringUtils::replace(StringUtils::replace(typed, "<", "&lt;"), ">", "&gt;");
}

// Needs a hero, which both callers check. `des` and `realDes` start out equal, but the filter
// later trims and cuts only `des`.
ChatSendVo newLine(int32_t channel, const std::string& markup, platform::List sprites) {
    const auto content = platform::make<platform::Record>();
    content->members = {{"name", stores::hero()->name},
                        {"id", stores::heroId()},
                        {"des", markup},
                        {"realDes", markup},
                        {"sprites", std::move(sprites)}};
    ChatSendVo line;
    line.channel = channel;
    line.content = content;
    return line;
}

void showConsole() {
    if (auto* const layer = config::Layers::get(config::Layers::DEBUG_))
        layer->addChild(Ref<engine::Debugger>(&engine::Debugger::getInstance()));
}

// A private line is typed as "/name text".
bool readPartner(ChatSendVo& line) {
    const std::string typed = line.content["realDes"].text();
    if (!typed.starts_with('/')) return refuse("玩家名字输入有误");
    const bool isVoice = line.chatType == ChatSendVo::CHAT_SOUND;
    // The name ends at the first space, at the voice text or at the end of the line, whichever
    // comes first. "/Bob hi" gives 4, hence the name "Bob" and the text "hi"; "/Bob" alone also
    // gives 4, but leaves no text and is refused. The slash takes position 0, so the result is at
    // least 1 and the subtraction below cannot wrap.
    const size_t nameEnd =
        std::min({typed.find(' '), isVoice ? typed.rfind(voiceText) : typed.npos, typed.size()});
    const std::string text = isVoice ? std::string(voiceText) : StringUtils::trim(typed.substr(nameEnd));
    if (text.empty()) return refuse("发送内容不能为空");
    line.targetName = typed.substr(1, nameEnd - 1);
    line.content.record()->set("des", text);
    return true;
}

bool checkText(ChatSendVo& line) {
    const std::string text = StringUtils::trim(line.content["des"].text());
    line.content.record()->set("des", text);
    // Compares the plain text without its markup. In a private line the address is still in front
    // at this point, so the code does not match there.
    if (platform::parseMarkup(text, {}).text == consoleCode) {
        showConsole();
        return false;
    }
    return !text.empty() || refuse("发送内容不能为空");
}

} // namespace

SendLogic& SendLogic::getInstance() {
    static SendLogic instance;
    return instance;
}

std::string SendLogic::sendText(int32_t channel, const std::string& typed, std::span<const InputLink> links) {
    if (!stores::hero()) return {};
    std::string text = withoutTags(typed);
    if (config::CommonData::channel != "test") text = config::TextFilter::filterChat(text);
    InputLogic::Input input = InputLogic::getInput(text, links);
    ChatSendVo line = newLine(channel, input.markup, std::move(input.faces));
    // Kept as typed, before escaping and filtering, because msgSelfCommand looks here for a
    // leading "!".
    line.gmStr = typed;
    return send(line);
}

std::string SendLogic::sendVoice(int32_t channel, const std::string& typed, const std::string& clip,
                                 uint32_t milliseconds) {
    if (!stores::hero()) return {};
    // Only a private line needs what was typed, for its address. readPartner then drops whatever
    // follows the name, so `des` ends up as the voice text alone.
    const std::string address = channel == ChannelType::TXTATR_PRIVATE ? withoutTags(typed) : "";
    ChatSendVo line = newLine(channel, address + std::string(voiceText), {clip});
    line.chatType = ChatSendVo::CHAT_SOUND;
    line.content.record()->set("soundId", clip);
    line.content.record()->set("soundTime", milliseconds);
    return send(line);
}

std::string SendLogic::send(ChatSendVo& line) {
    if (sendFilter(line)) {
        net::send(line);
        // Comes after the filter, so the echo shows the trimmed text without the address.
        net::raise(config::UiEvent::MSG_CHAT_INFO_SELF, line);
    }
    return line.targetName;
}

// Channels other than team and guild need no membership and pass.
bool SendLogic::isMember(int32_t channel) {
    if (channel == ChannelType::TXTATR_TEAM && !CustomPools::teamCustomRoles().isInTeam())
        return refuse("未加入任何队伍");
    if (channel == ChannelType::TXTATR_SYNDICATE && !(stores::hero() && stores::hero()->unityId > 0))
        return refuse("你还未加入任何帮派");
    return true;
}

// Needs a hero, which sendFilter checks first. A missing team is reported ahead of the timer, a
// missing guild only after it.
bool SendLogic::mayTalk(int32_t channel) const {
    const bool isWorld = channel == ChannelType::TXTATR_WORLDSERVER;
    if (channel == ChannelType::TXTATR_TEAM && !isMember(channel)) return false;
    const int64_t now = platform::clock().now();
    // The world channel has its own timer, and all others share one. In the world channel a
    // difference of 19999 is refused and 20000 passes.
    if (isWorld ? now - lastWorld_ < WORLD_INTERVAL : now - lastOther_ < OTHER_INTERVAL)
        return refuse("发送消息太快，请稍候");
    if (!isWorld) return isMember(channel);
    if (CustomPools::buffRoles().getBuff(stores::heroId(), stores::BuffActionType::NO_TALK))
        return refuse("你被禁言了");
    return stores::hero()->level >= worldLevel || refuse("20级才能发送世界消息");
}

bool SendLogic::sendFilter(ChatSendVo& line) {
    if (!stores::hero() || !mayTalk(line.channel)) return false;
    // Has to come before readPartner, which replaces the trimmed text with the part behind the
    // name.
    if (line.chatType == ChatSendVo::WORD_DEFAULT && !checkText(line)) return false;
    if (line.channel == ChannelType::TXTATR_PRIVATE && !readPartner(line)) return false;
    (line.channel == ChannelType::TXTATR_WORLDSERVER ? lastWorld_ : lastOther_) = platform::clock().now();
    return true;
}

std::string SendLogic::getPrivateChannelName() {
    const auto* const lines =
        stores::ChatCommonData::getInstance().getChatVoByChannel(ChannelType::TXTATR_PRIVATE);
    if (!lines) return {};
    // Goes backwards to find the latest. Lines of the hero's own have no `targetName` and are
    // passed over.
    for (auto line = lines->rbegin(); line != lines->rend(); ++line)
        if (!(*line)->targetName.empty()) return (*line)->targetName;
    return {};
}

} // namespace modules::chat
