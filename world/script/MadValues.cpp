/*
 * Invents numbers, texts, list lengths and chat records for the fields of a mad server's messages.
 * beginMessage draws how wild the message is, and later draws weigh that against plausible values:
 * the name of a field gives its meaning, and the number then comes from what the field held
 * before, from ids gathered so far, from rows of static tables or from the clock. remember feeds
 * these stores, so the values fit the session better as it goes on. The draws share one generator,
 * so a run repeats only with the same seed and the same order of calls.
 */
#include "world/script/MadValues.h"

#include "config/Pools.h"
#include "net/messages/CharacterMessages.h"
#include "platform/utils/StringUtils.h"
#include "stores/ChatLink.h"
#include "stores/Hero.h"
#include "world/Services.h"

namespace world {

using platform::List;
using platform::Value;

namespace {

// clang-format off
constexpr int32_t extremes[] = {
    0, -1, -1, -2, -100, 99, 100, 127, 128, 255, 256, 999, 1000, 9999, 32767, 32768, 65535, 65536, 1'000'000,
    99'999'999, 1 << 30, INT32_MAX - 1, INT32_MIN + 1};

// The first ids of each kind of figure (RoleTypesConfig).
constexpr int32_t firstIds[] = {
    396, 1000, 400'001, 700'000, 800'000, 900'001, 1'000'001, 1'000'000'000, 2'000'000'000};

constexpr std::string_view plainTexts[] = {"", "少侠", "青云门", "本", "Ann", "12", "1600000000", "#*#"};

// The NUL comes with its length, since a view made from the bare literal would end before it and
// be empty.
constexpr std::string_view wildTexts[] = {
    " ", "\n", "\r\n\t", "\u3000", "{f}", "{0}", "{9}", "%s%n", "$1", "#", "|", ",", ";", ":", "_", "[", "]",
    "[14]", "[]", "[99", "-1", "99999999999", "1e999", "NaN", "../", "<", ">", "&", "&#0;", "&#x110000;", "&amp",
    "<br>", "</font>", "<font color='#", "<font size='100000'>", "<font size='-1'>", "<a href='event:",
    "<a href='event:1_x_1'>x</a>", "<u><b>", "<p align='right'>", "<NotSyn!>", "\xff", "\x80\x80", "\xe5\xb0",
    "\xf0\x9f", "\xc0\x80", "\xed\xa0\x80", "😀", "\u202e", "\u0301", "عربى", {"\0", 1}, "很长的名字", "WWWWWWWW"};
// clang-format on

using Meaning = MadValues::Meaning;

// Parts of the names of fields. The first row that fits counts.
const std::pair<Meaning, std::vector<std::string_view>> meanings[] = {
    {Meaning::action, {"action", "kind", "channel"}},
    {Meaning::result, {"result", "error"}},
    {Meaning::player, {"owner", "user", "player"}},
    {Meaning::time, {"time", "date", "second"}},
    {Meaning::choice, {"page", "sex", "state", "statu", "mode", "color", "dir"}},
    {Meaning::amount, {"tile", "pos", "lev", "count", "num", "star", "rank"}},
    {Meaning::key, {"type", "face", "skill", "map"}},
    {Meaning::id, {"id"}},
};

// Looks for the parts anywhere in the lower-case name, so the order of the rows decides when
// several fit: userId holds both user and id and is a player, mapId is a key, and cardId, which
// fits no earlier row, is an id.
Meaning meaningOf(std::string_view name) {
    const std::string lowerCase = platform::StringUtils::toLowerCase(std::string(name));
    for (const auto& [meaning, parts] : meanings)
        for (const std::string_view part : parts)
            if (lowerCase.find(part) != lowerCase.npos) return meaning;
    return Meaning::unknown;
}

// Adds a value to a list that keeps the latest ones.
void keepLatest(std::vector<int32_t>& values, int32_t value, size_t most) {
    // Taking out the earlier copy first moves a repeated value to the newest place. It also frees
    // a place, so that a repeat in a full list pushes out nothing else.
    std::erase(values, value);
    if (values.size() == most) values.erase(values.begin());
    values.push_back(value);
}

} // namespace

// Has to run before the first number is drawn, since rowKey throws while keys_ is empty. The views
// are copied but not their characters, which must last until the next message begins.
void MadValues::beginMessage(const std::vector<std::string_view>& tables) {
    wildness_ = oneOf({0, 5, 20, 20, 60, 90});
    tables_ = tables;
    if (!keys_.empty()) return;
    platform::eachField(config::Pools::staticData(), [&](std::string_view name, platform::Field& table) {
        std::vector<int32_t>& keys = keys_[std::string(name)];
        const Value rows = table.get();
        for (const auto& row : rows.record()->members) keys.push_back(Value(row.first).integer());
    });
}

// The key is the address of the name, not its text, so a field finds its history again only
// through the same pointer. Map nodes stay in place when others are added, which keeps the
// returned reference and figureIds_ valid.
MadValues::Field& MadValues::field(const std::type_info& type, std::string_view name) {
    const auto [entry, isNew] = fields_.try_emplace({&type, name.data()});
    if (!isNew) return entry->second;
    entry->second.meaning = meaningOf(name);
    if (type == typeid(net::PlayerInfoReceiveVo) && name == "id") figureIds_ = &entry->second;
    return entry->second;
}

// A zero counts as a value of its field but not as an id. A field such as userId means a player,
// so its values go into told and not into ids_.
void MadValues::remember(Field& field, int32_t value) {
    constexpr size_t mostOfField = 40, mostIds = 200;
    keepLatest(field.told, value, mostOfField);
    if (value != 0 && field.meaning == Meaning::id) keepLatest(ids_, value, mostIds);
}

// Numbers

int32_t MadValues::number(const Field& field) {
    // A wild value in a field that handlers check first would hide those in all others.
    const bool checkedFirst = field.meaning == Meaning::result || field.meaning == Meaning::player ||
                              field.meaning == Meaning::id || field.meaning == Meaning::key;
    // At wildness 60, an amount is wild in 60 draws of 100 but an id in 10; at wildness 5, both
    // are wild in 5.
    if (chance(checkedFirst ? std::min(wildness_, 10) : wildness_)) return wildNumber();
    if (!field.told.empty() && chance(50)) return oneOf(field.told);
    return plausibleNumber(chance(10) ? Meaning::unknown : field.meaning);
}

// The field made here has no history, so the number is wild or plausible but not a repeated one.
int32_t MadValues::number(Meaning meaning) {
    return number(Field{meaning, {}});
}

// Of 100 wild numbers, about 40 are one of the two limits, 51 come from extremes (85 in 100 of the
// other 60) and 9 are random bits.
int32_t MadValues::wildNumber() {
    return chance(40) ? oneOf({INT32_MAX, INT32_MIN}) : chance(85) ? oneOf(extremes) : int32_t(random_());
}

// The recursion ends because the default turns to id, key or time, and id at most to player, none
// of which leads back to the default. Action and unknown have no case of their own and land there.
int32_t MadValues::plausibleNumber(Meaning meaning) {
    switch (meaning) {
    case Meaning::result:
        return chance(60) ? 0 : below(chance(50) ? 3 : 40);
    case Meaning::player:
        return chance(60) ? stores::heroId() : figureId();
    case Meaning::time:
        return chance(70) ? moment() : below(100);
    case Meaning::choice:
        return below(chance(50) ? 3 : 9);
    case Meaning::amount:
        return below(chance(50) ? 10 : 100);
    case Meaning::key:
        return chance(70) ? rowKey() : below(10);
    case Meaning::id:
        return chance(40) ? plausibleNumber(Meaning::player) : chance(50) ? belongingId() : rowKey();
    default:
        if (chance(55)) return below(oneOf({2, 4, 4, 12, 12, 100, 5000}));
        return plausibleNumber(oneOf({Meaning::id, Meaning::id, Meaning::id, Meaning::key, Meaning::time}));
    }
}

// One that the client has been told of, or a new one of any kind.
int32_t MadValues::figureId() {
    if (figureIds_ && !figureIds_->told.empty() && chance(70)) return oneOf(figureIds_->told);
    const int32_t first = oneOf(firstIds);
    return first + below(4);
}

// Of items, cards, mails, guilds and whatever else has an id.
int32_t MadValues::belongingId() {
    return ids_.empty() ? 0 : oneOf(ids_);
}

// Nine draws in ten use a table of the topic. The tenth, or a topic without tables, takes one at
// random from all static data.
int32_t MadValues::rowKey() {
    const auto table = tables_.empty() || chance(10) ? std::next(keys_.begin(), below(keys_.size()))
                                                     : keys_.find(oneOf(tables_));
    if (table == keys_.end()) throw std::logic_error("a topic names a static table that does not exist");
    return table->second.empty() ? 0 : oneOf(table->second);
}

int32_t MadValues::moment() {
    return int32_t(serverTime(world_)) + oneOf({-86400, -60, 0, 2, 60, 3600, 864000});
}

// The division drops the remainder: wildness 90 gives an odd length in 30 draws of 100, 5 in one
// and 0 in none. The usual length is 1 to 12, so an empty list comes from the odd ones alone.
size_t MadValues::listSize() {
    return size_t(chance(wildness_ / 3) ? oneOf({0, 0, 0, 0, 0, 30, 30, 300}) : 1 + below(oneOf({2, 5, 12})));
}

// Texts

std::string MadValues::text() {
    // Doubling takes wildness 60 and 90 past 100, so such messages get no plain texts, while 5
    // leaves 90 in 100 plain.
    if (!chance(2 * wildness_)) return std::string(oneOf(plainTexts));
    std::string text;
    for (int pieces = oneOf({1, 2, 3, 6, 100}); pieces > 0; --pieces)
        text += chance(90) ? std::string(oneOf(wildTexts)) : link();
    return text;
}

// The figure's id is the first number, and the loop fills up to the count for the kind: the kind
// written as 3 has index 2 and gets 13 more, the one written as 2 gets none.
std::string MadValues::link() {
    constexpr size_t numbersByKind[] = {3, 1, 14, 5, 2};
    const int kind = below(std::size(numbersByKind));
    stores::ChatLink link{std::to_string(kind + 1), "物", {figureId()}};
    while (link.numbers.size() < numbersByKind[kind]) link.numbers.push_back(number(Meaning::unknown));
    return "<a href='event:" + link.text() + "'>【物】</a>";
}

Value MadValues::chatRecord() {
    if (chance(wildness_ / 2)) return oneOf<Value>({nullptr, 7, text(), List{1, text()}});
    const auto record = platform::make<platform::Record>();
    record->members = {{"name", text()},
                       {"id", figureId()},
                       {"des", link() + "{f}"},
                       {"sprites", List{number(Meaning::amount), text()}},
                       {"soundTime", number(Meaning::unknown)}};
    // Takes the link and the {f} out again in half of the records, so that both forms of des
    // occur.
    if (chance(50)) record->set("des", text());
    return record;
}

} // namespace world
