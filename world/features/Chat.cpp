// The players' chat. A line is relayed unchecked to the others on its channel; its sender shows it by
// himself. A line that begins with "!" is one of the servers' commands.

#include "world/features/Chat.h"

#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/UnityJobType.h"
#include "net/messages/ChatMessages.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "world/Feature.h"
#include "world/features/Buffs.h"
#include "world/features/Social.h"

namespace world {

namespace {

using net::ChannelType;

constexpr int32_t notOnlineHint = 3, muteScript = 1116;

struct SmallTalk {
    bool due = false; // the veteran has not heard it yet
};

struct LastClip {
    net::ChatLine line;
    int32_t copies = 0;
};

void sendText(Player& player, int32_t channel, const std::string& markup) {
    player.send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, [&](auto& vo) {
        vo.channel = channel;
        vo.contentStr = markup;
    });
}

platform::Value contentOf(const Player& speaker, std::string_view markup, platform::List sprites) {
    const auto content = platform::make<platform::Record>();
    content->members = {
        {"name", speaker.role->name}, {"id", speaker.id()}, {"des", markup}, {"sprites", std::move(sprites)}};
    return content;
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
        if (player.get() == &speaker || !isPresent(*player) || !hears(*player->role, *speaker.role, line))
            continue;
        player->send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND,
                                         [&](auto& vo) { static_cast<net::ChatLine&>(vo) = line; });
        heard = true;
    }
    return heard;
}

void whisper(Player& speaker, const std::string& listener, std::string_view markup) {
    net::ChatLine line;
    line.channel = ChannelType::TXTATR_PRIVATE;
    line.targetName = listener;
    line.content = contentOf(speaker, markup, {});
    relay(speaker, line);
}

void runCommand(Player& player, const std::string& typed) {
    const std::string command = typed.substr(typed.empty() ? 0 : 1);
    std::string outcome;
    try {
        outcome = (player.world.command(command) ? "已执行：" : "没有这个命令：") + command;
    } catch (const platform::script::Failure& failure) {
        outcome = std::string("命令有误：") + failure.what();
    }
    showHint(player, platform::escapeMarkup(outcome));
}

void onLine(Player& player, const net::ChatSendVo& line) {
    if (line.channel == ChannelType::TXTATR_GM_CMD) return runCommand(player, line.gmStr);
    if (line.content["soundId"].isText()) player.world.state<LastClip>().line = line;
    const bool heard = relay(player, line);
    if (line.channel != ChannelType::TXTATR_PRIVATE) return;
    if (!heard) return hint(player, notOnlineHint);
    answerAsTownsman(*findPlayer(player.world, line.targetName), [&player](Player& townsman) {
        whisper(townsman, player.role->name, "我正忙着除妖，改日再叙！");
    });
}

// The leader of the guild that holds the city silences a player on the world channel.
void mute(Player& lord, const Params& params) {
    Player* const target = findPlayer(lord.world, params[0]);
    const bool allowed = target && lord.role->unityJob == config::UnityJobType::LEADER &&
                         attribute(lord, Attribute::CITY_HOLDER) == lord.role->unityId;
    if (allowed) giveBuff(*target, NO_TALK, 3600);
    showHint(lord, allowed ? target->role->name + "已被禁言1小时" : "只有城主才能禁言");
    sendScript(lord, muteScript, {}, allowed ? 0 : 1);
}

// A player without a microphone sends a copy of the last voice clip, which no client has in its cache.
void repeatClip(World& world, const std::string& name) {
    auto& [last, copies] = world.state<LastClip>();
    Player* const speaker = findPlayer(world, name);
    const auto file = world.files->files.find(last.content["soundId"].text() + ".amr");
    if (!speaker || file == world.files->files.end())
        throw platform::script::Failure("needs a player and a clip");
    const std::string clip = "copy_" + std::to_string(++copies);
    world.files->files[clip + ".amr"] = file->second;

    net::ChatLine line = last;
    line.content = contentOf(*speaker, "{f}\n", {clip});
    line.content.record()->set("soundId", clip);
    line.content.record()->set("soundTime", last.content["soundTime"]);
    relay(*speaker, line);
}

// A player shows the world his newest item.
void boast(World& world, const std::string& name) {
    Player* const speaker = findPlayer(world, name);
    if (!speaker || speaker->items.empty()) throw platform::script::Failure("needs a player with an item");
    const config::ItemVo& item = *speaker->items.back();
    const std::string itemName = config::Pools::staticData().itemCfg.find(item.type)->name;
    const std::string link = "1_" + itemName + "_" + std::to_string(speaker->id()) + "_" +
                             std::to_string(item.id) + "_" + std::to_string(item.type);
    sayToWorld(*speaker,
               "看看我的" + platform::StringUtils::htmlLink(
                                "【" + itemName + "】", config::GameConfig::noticeColor(item.color), link));
}

// Gives the veteran's chat something to show.
void makeSmallTalk(Player& player) {
    if (!std::exchange(player.state<SmallTalk>().due, false)) return;
    const struct {
        size_t townsman;
        const char* text;
        platform::List faces = {};
    } lines[] = {{4, "流沙蛟快刷新了，有一起去的吗？"},
                 {3, "带我一个{f}", {2}},
                 {6, "收三级红宝石。"},
                 {0, "今晚联赛，别迟到！"}};
    sendText(player, ChannelType::TXTATR_SYSTEM, "欢迎回到长安，今日的签到奖励还等着你。");
    for (const auto& line : lines)
        player.send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND, [&](auto& vo) {
            vo.channel = ChannelType::TXTATR_WORLDSERVER;
            vo.content = contentOf(*townsfolk(player.world)[line.townsman], line.text, line.faces);
        });
}

} // namespace

void sayToWorld(Player& speaker, std::string_view markup, platform::List faces) {
    net::ChatLine line;
    line.channel = ChannelType::TXTATR_WORLDSERVER;
    line.content = contentOf(speaker, markup, std::move(faces));
    relay(speaker, line);
}

void addChat(World& world) {
    world.answer<net::ChatSendVo>(Protocol::MSG_CHAT_EXTEND, onLine);
    world.script(muteScript, mute);
    world.veteran([](Player& player) { player.state<SmallTalk>().due = true; });
    world.onEnterMap(makeSmallTalk);
    world.addServerCommand("repeat", [&world](const std::string& name) { repeatClip(world, name); });
    world.addServerCommand("boast", [&world](const std::string& name) { boast(world, name); });
    world.addServerCommand("notice", [&world](const std::string& markup) {
        for (const auto& player : world.game->players())
            sendText(*player, ChannelType::TXTATR_NOTICE_SCROLL, markup);
    });
}

} // namespace world
