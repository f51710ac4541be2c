/*
 * Fills up the texts of the client's tables and of the answers of the game and forum servers with
 * a filler, and raises amounts in those answers to a large number. The step waits for the loaded
 * tables, then begin() changes them once and hooks itself into both servers. From then on
 * changeEach() walks through each answer and request: lengthenedField() alters what goes to the
 * client, and shortenedField() cuts the filler out of what comes back.
 */
#include "world/script/LongTexts.h"

#include "config/Pools.h"
#include "config/StaticData.h"
#include "platform/script/Steps.h"
#include "platform/script/TextPattern.h"
#include "platform/utils/StringUtils.h"
#include "world/script/Slot.h"

namespace world {

using platform::Value;
using platform::script::filler;

namespace {

constexpr size_t name = 5, title = 15, text = 80; // letters
// Nine digits, and still below the int32_t limit of 2,147,483,647.
constexpr int32_t fortune = 987'654'321;

// What the client takes from its tables.
constexpr struct {
    std::string_view table, field;
    size_t letters;
} tableTexts[] = {
    {"itemCfg", "name", name},        {"itemCfg", "des", text},           {"skillCfg", "skillName", name},
    {"skillCfg", "skillDes", text},   {"skillCheats", "name", name},      {"skillCheats", "des", text},
    {"npcInfo", "name", name},        {"monsterInfo", "title", name},     {"mapConfig", "name", name},
    {"pokerTypeCfg", "name", name},   {"pokerTypeCfg", "desc", text},     {"mriageCfg", "name", name},
    {"mriageCfg", "introduce", text}, {"taskInfo", "taskName", 8},        {"taskInfo", "taskDes", text},
    {"storyFbCfg", "name", name},     {"storyFbCfg", "fbInfo", text},     {"storyFbCfg", "foeInfo", text},
    {"fbConfig", "name", name},       {"fbConfig", "des", text},          {"simpleFbCfg", "name", name},
    {"simpleFbCfg", "des", text},     {"flyOrderCfg", "troubleDes", text}};

// Parts of the names of fields in messages, in lower case. The first row that fits counts.
constexpr std::pair<std::string_view, size_t> messageTexts[] = {
    {"accname", 0}, {"servername", 0}, {"name", name}, {"subject", 10}, {"title", title}};
constexpr std::string_view amounts[] = {"score",  "power",  "prof",  "damage", "money",
                                        "bosshp", "addexp", "price", "gem"};

// Only appends: a text that is long enough stays whole, and an empty one stays empty. `Bob` has 3
// letters, so for 5 it gets two fillers.
std::string lengthened(std::string longer, size_t letters) {
    if (longer.empty()) return longer;
    // Bytes of the form 10xxxxxx continue a UTF-8 character, so characters are counted, not bytes.
    const auto isLetter = [](char byte) { return (uint8_t(byte) & 0xC0) != 0x80; };
    for (size_t count = size_t(std::ranges::count_if(longer, isLetter)); count < letters; ++count)
        longer += filler;
    return longer;
}

void lengthenTables() {
    for (const auto& [table, field, letters] : tableTexts) {
        const Value rows = config::Pools::staticData().field(table);
        for (const auto& [key, value] : rows.record()->members) {
            const auto row = value.object<platform::Described>();
            // A second run finds the texts long enough and adds nothing.
            row->update(field, lengthened(row->field(field).text(), letters));
        }
    }
}

// Calls change(name, value) with each number and text of a message.
void changeEach(const Slot& slot, std::string_view name,
                const std::function<Value(const std::string& name, const Value&)>& change) {
    // The entries of a list go by the name of the list, the members of a structure by their own.
    if (slot.entries) {
        for (const Slot& entry : slot.entries(slot.address, -1)) changeEach(entry, name, change);
    } else if (!slot.get) {
        eachMember(slot, [&](const Slot& member, std::string_view key) { changeEach(member, key, change); });
    } else if (const Value value = slot.get(slot.address); value.isText() || value.isNumber()) {
        const Value changed = change(platform::StringUtils::toLowerCase(std::string(name)), value);
        if (changed != value) slot.set(slot.address, changed);
    }
}

Value lengthenedField(const std::string& name, const Value& value) {
    if (value.isNumber()) {
        const bool isAmount =
            std::ranges::any_of(amounts, [&](std::string_view part) { return name.find(part) != name.npos; });
        // Zero and negative numbers stay, so what the player has none of does not turn into a
        // fortune.
        return isAmount && value.number() > 0 ? Value(fortune) : value;
    }
    // `accname` and `servername` contain `name` too, so their rows must stand before it; their 0
    // letters leave the text as it is. `nickName` arrives here as `nickname` and is filled up to
    // 5.
    for (const auto& [part, letters] : messageTexts)
        if (name.find(part) != name.npos) return lengthened(value.text(), letters);
    return value;
}

// The client repeats names that it was shown, and the servers know them only without the filler.
// Numbers are not turned back.
Value shortenedField(const std::string&, const Value& value) {
    if (!value.isText()) return value;
    std::string shorter = value.text();
    // `at` stays where a filler was cut out, since the next one may have moved there.
    for (size_t at = 0; (at = shorter.find(filler, at)) != shorter.npos;) shorter.erase(at, filler.size());
    return shorter;
}

} // namespace

LongTexts::LongTexts(World& world) : world_(world) {
    platform::script::addStep("long texts", [this](Line&) {
        return [this](platform::script::Player& player) {
            player.play("wait for loginButton within 1min"); // the tables are loaded
            begin();
        };
    });
}

LongTexts::~LongTexts() {
    // The step holds `this`, so it must not outlive the object.
    platform::script::addStep("long texts", nullptr);
}

void LongTexts::begin() {
    lengthenTables();
    for (Server* server : std::initializer_list<Server*>{world_.game.get(), world_.forum.get()}) {
        // Both hooks capture nothing, so they may stay on the servers when this object is gone.
        server->changesAnswer = [](net::INetMsg& message) {
            changeEach(rootOf(message), {}, lengthenedField);
        };
        server->changesRequest = [](net::INetMsg& message) {
            changeEach(rootOf(message), {}, shortenedField);
        };
    }
}

} // namespace world
