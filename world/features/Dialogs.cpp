// Talking to NPCs. What they offer comes from the features that listen with onTalk().

#include "world/features/Dialogs.h"

#include "net/messages/ChatMessages.h"
#include "world/Feature.h"

namespace world {

using net::NpcChatReceiveVo;
using net::NpcChatSendVo;

// Sends an NPC's dialog to the client piece by piece and runs the handler of the option that the
// player picks. talk() empties the player's Dialog state, lets the onTalk listeners fill it and
// shows it. choose() later searches the same state for the id that the client sends back, so the
// handlers stay with the player between the two messages. say() replaces that state with a further
// page.
static void sendPiece(Player& player, int32_t action, int32_t option, const std::string& text) {
    player.send<NpcChatReceiveVo>(Protocol::MSG_NPCDIALOG, [&](auto& vo) {
        vo.action = action;
        vo.param1 = option;
        vo.text = text;
    });
}

static void show(Player& player, const Dialog& dialog) {
    for (const std::string& text : dialog.texts) sendPiece(player, NpcChatReceiveVo::MSGDIALOG_TEXT, 0, text);
    for (const Dialog::Option& option : dialog.options)
        sendPiece(player, NpcChatReceiveVo::MSGDIALOG_LINK, option.id, option.label);
    sendPiece(player, NpcChatReceiveVo::MSGDIALOG_SHOW, 0, "");
}

// By the type of the NPC.
static std::string greetingOf(int32_t npc) {
    static const std::map<int32_t, std::string> greetings = {
        {201, "我守着这山五百年了，有什么想知道的尽管问。"},
        {202, "山里不太平，砍柴也得带上斧头防身。"},
        {203, "潭水深千尺，不及妖气重啊。"},
        {301, "前程祸福，一卦便知。"},
        {302, "改名换姓，入籍造册，都归我管。"},
        {303, "好钢用在刀刃上！兵器的打造和强化，都在你自己的“强化”里。"},
        {304, "大医精诚，童叟无欺。"},
        {305, "丝绸、香料、宝石，应有尽有！"},
        {306, "库房只收官粮。东西多得背不动了，就在背包里卖掉些吧。"},
        {307, "陛下求贤若渴，少侠可愿为国出力？"},
        {308, "走镖走镖，靠的是胆量和信誉。"},
        {2400, "师父采药去了，云深不知处。"},
        {3500, "两情若是久长时，又岂在朝朝暮暮。"},
    };
    const auto found = greetings.find(npc);
    return found == greetings.end() ? "" : found->second;
}

static void talk(Player& player, const NpcChatSendVo& request) {
    const Figure* const npc = player.world.scene->find(request.param1);
    if (!npc) return;
    Dialog& dialog = player.state<Dialog>() = {};
    dialog.texts = {greetingOf(npc->type)};
    // Listeners get a copy of the figure, which stays valid even if one of them changes the scene.
    player.world.signals.talk(player, Figure(*npc), dialog);
    // A listener can clear `shown` and answer with a message of its own, as the escort master's
    // does.
    if (dialog.shown) show(player, dialog);
}

static void choose(Player& player, const NpcChatSendVo& request) {
    // Walks over a copy, because a handler may call say(), which replaces the options while the
    // handler still runs. An unknown id or a null handler does nothing.
    for (const Dialog::Option& option : std::vector(player.state<Dialog>().options))
        if (option.id == request.param1 && option.chosen) return option.chosen(player);
}

void addChoice(Dialog& dialog, Choice choice) {
    // A label begins with a code: a colour of the notice table, then the kind.
    constexpr int white = 1, green = 2, yellow = 7;
    const int colour = choice.kind == Choice::handIn ? green : choice.kind == Choice::accept ? yellow : white;
    // Accept gives 7 * 10 + 4, so "[74]"; transfer gives "[15]". The kind has to stay a single
    // digit.
    const std::string code = std::to_string(colour * 10 + choice.kind);
    int32_t id = 1;
    // One above the highest id so far, starting at 1, so that choose() finds exactly one option
    // for an id.
    for (const Dialog::Option& option : dialog.options) id = std::max(id, option.id + 1);
    dialog.options.push_back({id, "[" + code + "]" + choice.label, std::move(choice.chosen)});
}

void addChoice(World& world, int32_t npcType, Choice choice) {
    world.onTalk([=](Player&, const Figure& npc, Dialog& dialog) {
        if (npc.type == npcType) addChoice(dialog, choice);
    });
}

void say(Player& player, const std::string& text, std::vector<Choice> choices) {
    Dialog& dialog = player.state<Dialog>() = {};
    dialog.texts = {text};
    for (Choice& choice : choices) addChoice(dialog, std::move(choice));
    show(player, dialog);
}

// The old man of the village tells newcomers about the land, and sends them on their way.
static void addVillageElder(World& world) {
    constexpr int32_t elder = 201, city = 1003;
    const Choice toCity = {Choice::transfer, "送我去长安", [](Player& player) { travel(player, city); }};
    // Captures the choice by value, since the handler runs long after this function has returned.
    const auto aboutLand = [toCity](Player& player) {
        say(player,
            "此地名叫五指山，相传山下曾压过一只石猴。|往东出了山口，便是<font color='#ffff00'>长安</font>。",
            {toCity, {Choice::talk, "多谢指点", nullptr}});
    };
    addChoice(world, elder, {Choice::ask, "这是哪里？", aboutLand});
    addChoice(world, elder, toCity);
}

void addDialogs(World& world) {
    world.answer<NpcChatSendVo>(Protocol::MSG_NPCDIALOG, NpcChatSendVo::SELECTED_NPC_ACTION, talk);
    world.answer<NpcChatSendVo>(Protocol::MSG_NPCDIALOG, NpcChatSendVo::SELECTED_ITEM_NPC_ACTION, choose);
    addVillageElder(world);
}

} // namespace world
