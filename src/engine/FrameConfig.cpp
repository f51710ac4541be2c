/*
 * Holds the playback tables as compile-time constants and looks them up by name. A kind leads to
 * its entries, and an entry to the directions that say where in the sheet each clip starts. Kinds
 * and entries refer to each other's arrays through spans, so nothing is copied and the pointers
 * handed out stay valid for the whole run. An unknown kind or action gives null, while offsets and
 * model data fall back to defaults.
 */
#include "engine/FrameConfig.h"

#include <algorithm>
#include <array>

namespace engine {

namespace {

using Direction = FrameConfig::Direction;
using Entry = FrameConfig::Entry;

// Down, right, up, and left as the mirrored right, of n frames each.
constexpr std::array<Direction, 4> fourOf(uint8_t n) {
    // With n = 7, down starts at frame 0, right at 7 and up at 14. Left starts at 7 again, because
    // it is right mirrored.
    return {{{2, 0}, {6, n}, {8, uint8_t(2 * n)}, {4, n}}};
}
constexpr auto four7 = fourOf(7), four4 = fourOf(4), four1 = fourOf(1);

// These sheets hold the straight directions first (0, 7, 14) and then 3 and 9 (21, 28). The two
// tables below follow the order 2, 3, 6, 9, 8 instead, so one cannot be derived from another by
// scaling.
constexpr Direction eight7[] = {{2, 0}, {3, 21}, {6, 7}, {9, 28}, {8, 14}, {1, 21}, {4, 7}, {7, 28}};
constexpr Direction eight4[] = {{2, 0}, {3, 4}, {6, 8}, {9, 12}, {8, 16}, {4, 8}, {1, 4}, {7, 12}};
constexpr Direction eight1[] = {{2, 0}, {3, 1}, {6, 2}, {9, 3}, {8, 4}, {4, 2}, {1, 1}, {7, 3}};

// key, action, rate, frames of a direction, times, directions
constexpr Entry player[] = {
    {"attack1", "attack1", 3, 7, 1, four7}, {"attack2", "attack2", 3, 7, 1, four7},
    {"idel", "idel", 20, 4, -1, four4},     {"run", "run", 3, 7, -1, four7},
    {"jump", "jump", 5, 1, -1, four1},      {"dead", "dead", 2, 4, 1, four4},
};
// A clip lasts rate times frames: "attack" takes 4 * 4 = 16 ticks, about half a second at 30 ticks
// a second. Rows without directions have a frame count of 0 and play the whole sheet.
constexpr Entry monster[] = {
    {"stand", "stand", 12, 0, -1, {}},
    {"idel", "idel", 20, 4, -1, four4},
    {"attack", "attack", 4, 4, 1, four4},
    {"run", "run", 4, 4, -1, four4},
    {"dead", "dead", 2, 4, 1, four4},
    {"jump", "jump", 5, 1, -1, four1},
    {"jumpAttack", "jumpAttack", 3, 7, 1, four7},
    {"headache", "headache", 12, 0, -1, {}},
    {"kneel", "kneel", 12, 4, -1, four4},
    {"beAttack", "beAttack", 3, 7, 1, four7},
    {"dance", "dance", 8, 0, -1, {}},
    {"sit", "sit", 5, 1, -1, four1},
};
constexpr Entry car[] = {{"idel", "idel", 12, 0, -1, {}}};
constexpr Entry mount7[] = {{"idel", "idel", 3, 7, -1, eight7}};
constexpr Entry mount4[] = {{"idel", "idel", 3, 4, -1, eight4}};
constexpr Entry mount44[] = {{"idel", "idel", 3, 4, -1, four4}};
constexpr Entry mount1[] = {{"idel", "idel", 3, 1, -1, eight1}};
constexpr Entry mount0[] = {{"idel", "idel", 1, 0, -1, {}}};
constexpr Entry effect[] = {{"run", "run", 0, 0, -1, {}}};
constexpr Entry npc[] = {
    {"stand", "stand", 12, 0, -1, {}},  {"attack", "attack", 3, 7, 1, four7},
    {"idel", "idel", 20, 4, -1, four4}, {"run", "run", 3, 7, -1, four7},
    {"dead", "dead", 2, 4, 1, four4},
};
// The same rows as npc, except that "stand" also wants its mirrored clip. The index 0 depends on
// "stand" staying the first row of npc.
constexpr auto npc1 = [] {
    std::array<Entry, std::size(npc)> entries{};
    std::copy(std::begin(npc), std::end(npc), entries.begin());
    entries[0].useTurn = true;
    return entries;
}();

constexpr FrameConfig::Kind kinds[] = {
    {"player", "player", player},
    {"weapon", "weapon", std::span(player).first(5)}, // the dead show no weapon
    {"monster", "monster", monster},
    {"car", "car", car},
    {"mount7", "mount", mount7},
    {"mount4", "mount", mount4},
    {"mount44", "mount", mount44},
    {"mount1", "mount", mount1},
    {"mount0", "mount", mount0},
    {"effect", "effect", effect},
    {"npc", "npc", npc},
    {"npc1", "npc1", npc1},
};

// Compares one member of each element with the key; the first match wins. The pointer leads into
// the table itself, not into a copy.
template <class Range, class Member, class Key>
auto find(const Range& range, Member member, const Key& key) {
    const auto found = std::ranges::find(range, key, member);
    return found == std::end(range) ? nullptr : &*found;
}

} // namespace

// Takes the name, not the id: "mount7" is found here, "mount" is not. offset() is the reverse and
// knows only "mount".
const FrameConfig::Kind* FrameConfig::kind(std::string_view name) {
    return find(kinds, &Kind::name, name);
}

const FrameConfig::Entry* FrameConfig::Kind::entry(std::string_view key) const {
    return find(entries, &Entry::key, key);
}

platform::Point FrameConfig::offset(std::string_view id) {
    if (id == "player" || id == "weapon" || id == "mount") return {325, 285};
    if (id == "monster" || id == "car") return {325, 320};
    if (id == "npc" || id == "npc1") return {320, 320};
    // Other ids, "effect" among them, get a default point.
    return {};
}

const FrameConfig::ModelInfo& FrameConfig::modelInfo(int modelType) {
    static constexpr ModelInfo player{1, true, 2, true, true}, dress{13, true, 2, true, false},
        other{2, false, 1, false, false};
    // Any type besides 1 and 13 shares one record, whose modelType reads 2 whatever was asked for.
    return modelType == 1 ? player : modelType == 13 ? dress : other;
}

} // namespace engine
