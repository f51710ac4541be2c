// The players' chat. A line is relayed unchecked to the others on its channel; its sender shows it by
// himself. A line that begins with "!" is one of the servers' commands.

#include "world/features/Chat.h"

#include "net/messages/ChatMessages.h"
#include "platform/text/Markup.h"
#include "world/Feature.h"

namespace world {

namespace {

using net::ChannelType;

constexpr int32_t notOnlineHint = 3;

void sendText(Player& player, int32_t channel, const std::string& markup) {
    player.send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, [&](auto& vo) {
        vo.channel = channel;
        vo.contentStr = markup;
    });
}

bool hears(const config::PlayerVo& listener, const config::PlayerVo& speaker, const net::ChatLine& line) {
    switch (line.channel) {
    case ChannelType::TXTATR_WORLDSERVER:
        return true;
    case ChannelType::TXTATR_TEAM:
        return speaker.teamId > 0 && listener.teamId == speaker.teamId;
    case ChannelType::TXTATR_SYNDICATE:
        return speaker.unityId > 0 && listener.unityId == speaker.unityId;
    case ChannelType::TXTATR_PRIVATE:
        return listener.name == line.targetName;
    default:
        return false;
    }
}

// Returns whether anybody has heard it.
bool relay(Player& speaker, const net::ChatLine& line) {
    bool heard = false;
    for (const auto& player : speaker.world.game->players()) {
        if (player.get() == &speaker || !player->online() || !hears(*player->role, *speaker.role, line)) continue;
        player->send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND,
                                         [&](auto& vo) { static_cast<net::ChatLine&>(vo) = line; });
        heard = true;
    }
    return heard;
}

void runCommand(Player& player, const std::string& typed) {
    const std::string command = typed.substr(typed.empty() ? 0 : 1);
    std::string outcome;
    try {
        outcome = (player.world.command(command) ? "已执行：" : "没有这个命令：") + command;
    } catch (const platform::script::Failure& failure) {
        outcome = std::string("命令有误：") + failure.what();
    }
    sendText(player, ChannelType::TXTATR_TALK_HINT, platform::escapeMarkup(outcome));
}

void onLine(Player& player, const net::ChatSendVo& line) {
    if (line.channel == ChannelType::TXTATR_GM_CMD) return runCommand(player, line.gmStr);
    if (!relay(player, line) && line.channel == ChannelType::TXTATR_PRIVATE) hint(player, notOnlineHint);
}

} // namespace

void sayToWorld(Player& speaker, std::string_view markup, platform::List faces) {
    const auto content = platform::make<platform::Record>();
    content->members = {{"name", speaker.role->name}, {"id", speaker.id()}, {"des", markup}, {"sprites", std::move(faces)}};
    net::ChatLine line;
    line.channel = ChannelType::TXTATR_WORLDSERVER;
    line.content = content;
    relay(speaker, line);
}

void addChat(World& world) {
    world.answer<net::ChatSendVo>(Protocol::MSG_CHAT_EXTEND, onLine);
    world.addServerCommand("notice", [&world](const std::string& markup) {
        for (const auto& player : world.game->players()) sendText(*player, ChannelType::TXTATR_NOTICE_SCROLL, markup);
    });
}

} // namespace world
