/*
 * Turns a line of a script into a message id and a list of path=value words, which can then be
 * compared with a message that went over a connection or written into one. The constructor reads
 * the line, expands the short forms into plain fields and tries the paths on an empty message.
 * Values stay words until matches() or fill() runs, because hero, now and @name depend on the
 * world at that moment.
 */
#include "world/script/Pattern.h"

#include "platform/utils/StringUtils.h"
#include "world/Services.h"
#include "world/script/MessageFields.h"

namespace world {

using net::Protocol;
using platform::List;
using platform::Value;
using platform::script::Failure;

namespace {

Word field(std::string path, std::string value) {
    Word word;
    word.key = std::move(path);
    word.text = std::move(value);
    return word;
}

double numberOf(const std::string& text) {
    return double(field({}, text).number());
}

// Null stands for "*", which matches everything.
Value plainValue(const std::string& text, World& world, int32_t hero) {
    if (text == "*") return {};
    if (text == "hero") return hero;
    if (text == "now") return serverTime(world);
    // The clock is read at each call: at a server time of 1000 "now+60" gives 1060, and a later
    // comparison gives more.
    if (text.starts_with("now+")) return serverTime(world) + numberOf(text.substr(4));
    if (text.starts_with("now-")) return serverTime(world) - numberOf(text.substr(4));
    if (!text.starts_with('@')) return numberOf(text);
    const Player* const player = findPlayer(world, text.substr(1));
    if (!player) throw Failure("there is no player " + text.substr(1));
    return player->id();
}

Value valueOf(const Word& word, World& world, int32_t hero) {
    // Quotes keep commas and words such as hero as literal text. Without them "1,hero" becomes a
    // list whose second entry is the hero's id.
    if (word.quoted) return word.text;
    if (word.text.find(',') == std::string::npos) return plainValue(word.text, world, hero);
    List list;
    for (const std::string& part : platform::StringUtils::split(word.text, ","))
        list.push_back(plainValue(part, world, hero));
    return list;
}

// A list may go on with zeros where the wanted one ends. Numbers are equal if their 32 bits are.
bool fits(const Value& wanted, const Value& actual) {
    // Comes before the test for "*", so that "*" matches a zero or empty value but not a null one.
    if (actual.isNull()) return false;
    if (wanted.isNull()) return true;
    if (!actual.isList())
        return wanted.isText()
                   ? actual.isText() && wanted.text() == actual.text()
                   : wanted.isNumber() && !actual.isText() && wanted.integer() == actual.integer();
    // A single value is taken as a list of one: 5 fits 5,0,0 but not 5,1.
    const List entries = wanted.isList() ? wanted.list() : List{wanted};
    for (size_t i = 0; i < std::max(entries.size(), actual.list().size()); ++i)
        if (!fits(i < entries.size() ? entries[i] : Value(0), actual[i])) return false;
    return true;
}

// Descends into records and into lists that do not start with a number, adding the index to the
// path, as in list.0.name=5. Lists of numbers are written whole with their zeros, so that
// positions can be read off.
void describe(const std::string& path, const Value& value, std::string& text) {
    const std::string prefix = path.empty() ? "" : path + ".";
    if (value.isRecord()) {
        for (const auto& [name, member] : value.record()->members) describe(prefix + name, member, text);
    } else if (value.isList() && value[size_t(0)].isNumber()) {
        text += " " + path;
        for (size_t i = 0; i < value.list().size(); ++i) text += (i ? "," : "=") + value[i].text();
    } else if (value.isList()) {
        for (size_t i = 0; i < value.list().size(); ++i) describe(prefix + std::to_string(i), value[i], text);
    } else if (value.truth()) {
        text += " " + path + "=" + (value.isText() ? '"' + value.text() + '"' : value.text());
    }
}

} // namespace

Transcript::Transcript(uint16_t id, net::INetMsg& message) : id(id), fields(fieldsOf(message)) {}

std::string Transcript::text() const {
    std::string text = messageName(id);
    describe({}, fields, text);
    return text;
}

// Implied fields go in before the written ones. If both name the same path, fill() sets the
// written one last, while matches() wants both to fit.
Pattern::Pattern(Line& line, Direction direction) {
    if (line.take("small")) {
        readAction(line, false);
    } else if (line.take("script")) {
        readAction(line, true);
    } else if (line.take("login")) {
        id_ = Protocol::MSG_LOGIN_ACTION;
        fields_.push_back(field("action", std::to_string(line.number("a login action"))));
    } else {
        const Word name = line.word("a message");
        const bool numbered = !name.text.empty() && std::isdigit(static_cast<unsigned char>(name.text[0]));
        // A number counts as found here whether or not a message has it. checkFields() then
        // rejects an id that has no message in the wanted direction.
        const auto id = numbered ? uint16_t(name.number()) : messageId(name.text);
        if (!id) throw Failure("there is no message " + name.shown());
        id_ = *id;
    }
    for (Word& given : line.fields()) fields_.push_back(std::move(given));
    text_ = messageName(id_);
    for (const Word& given : fields_) text_ += " " + given.shown();
    checkFields(direction);
}

// "small 24 1" gives action=24 params=1, and "script 1332 5" gives the action for scripts with
// params=1332,5.
void Pattern::readAction(Line& line, bool isScript) {
    id_ = Protocol::PLAYER_SMALL_ACTION;
    const std::string number = std::to_string(line.number(isScript ? "a script's number" : "a small action"));
    fields_.push_back(
        field("action", isScript ? std::to_string(Small::MSG_SMALL_ACTION_PROCESSLUAACTION) : number));
    std::string params;
    // Stops at a named field and at words such as "with" and "within", which belong to the step
    // around the pattern.
    while (!line.atEnd() && line.peek()->key.empty() && !line.peek()->text.starts_with("with"))
        params += "," + line.word("a parameter").text;
    // The leading comma joins the parameters to a script's number and is cut off for a small
    // action. A script without parameters fixes just params.0, so it matches whatever follows.
    if (!params.empty())
        fields_.push_back(field("params", isScript ? number + params : params.substr(1)));
    else if (isScript)
        fields_.push_back(field("params.0", number));
}

// Tries the paths on an empty message, so that a mistyped one cannot make `sent no` pass.
void Pattern::checkFields(Direction direction) const {
    const std::unique_ptr<net::SendVo> asked = direction == request ? newRequest() : nullptr;
    const Ref<net::ReceiveVo> answered = direction == answer ? newAnswer() : nullptr;
    net::INetMsg* const message = asked ? static_cast<net::INetMsg*>(asked.get()) : answered.get();
    if (!message)
        throw Failure(std::string(direction == request ? "a client" : "a server") + " never sends " +
                      messageName(id_));
    for (const Word& given : fields_) {
        // 0 replaces an unquoted word, since hero or @name cannot be resolved without a world. A
        // size is looked up instead of set.
        if (!given.key.ends_with(".size"))
            setField(*message, given.key, given.quoted ? Value(given.text) : Value(0));
        else if (!valueAt(fieldsOf(*message), given.key).isNumber())
            throw Failure(given.key + " is not the size of a list");
    }
}

// Null if the table that the id selects has no such request. A pattern constructed for a request
// has already passed this test in checkFields().
std::unique_ptr<net::SendVo> Pattern::newRequest() const {
    const auto* const kind = (ofForum() ? net::tables().forum : net::tables().game).findRequest(id_);
    return kind ? kind->make() : nullptr;
}

Ref<net::ReceiveVo> Pattern::newAnswer() const {
    const auto* const kind = (ofForum() ? net::tables().forum : net::tables().game).findAnswer(id_);
    return kind ? kind->make() : nullptr;
}

bool Pattern::matches(const Transcript& message, World& world, int32_t hero) const {
    // The id is compared first, because the paths belong to this message. Fields that the pattern
    // does not name are ignored.
    return message.id == id_ && std::ranges::all_of(fields_, [&](const Word& given) {
               return fits(valueOf(given, world, hero), valueAt(message.fields, given.key));
           });
}

void Pattern::fill(net::INetMsg& message, World& world, int32_t hero) const {
    fill(message, fields_, world, hero);
}

void Pattern::fill(net::INetMsg& message, const std::vector<Word>& fields, World& world, int32_t hero) {
    for (const Word& given : fields) setField(message, given.key, valueOf(given, world, hero));
}

} // namespace world
