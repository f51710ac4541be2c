/*
 * Makes the messages that the local servers rave with. An invented one starts blank and has its
 * fields filled from MadValues; a variation is decoded from the bytes of an honest message and has
 * a share of its fields replaced. Both go through change(), which first learns from the honest
 * messages overheard since the last time, so that later values can resemble real ones. Fields are
 * reached through Slots, in the same walk for learning and for changing: lists by entry,
 * structures by member, then the value itself.
 */
#include "world/script/MadMessages.h"

#include "net/messages/ChatMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/PetMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "world/script/MessageFields.h"

namespace world {

using platform::List;
using platform::Value;
using Meaning = MadValues::Meaning;

namespace {

// change() also tells by this value that a message is invented and not a copy.
constexpr int allFields = 100; // percent

// The answer is there for each topic, since allTopics() lists only ids that it has found in the
// same table.
Ref<net::ReceiveVo> blank(const Topic& topic) {
    return (topic.ofForum ? net::tables().forum : net::tables().game).findAnswer(topic.id)->make();
}

// The same layout() reads here and writes in overhear(), depending on what the Wire was made from.
Ref<net::ReceiveVo> decoded(const Topic& topic, std::span<const uint8_t> payload) {
    const auto message = blank(topic);
    net::Wire wire(payload);
    message->layout(wire);
    return message;
}

} // namespace

// The topic alone is not enough: a changed copy carries the first topic of its id, whatever its
// own action is.
bool MadMessages::Message::ofSession() const {
    const auto* const small = dynamic_cast<const net::PlayerSmallActionReceiveVo*>(content.get());
    return topic->ofSession ||
           (small && small->action == net::PlayerSmallActionType::MSG_SMALL_ACTION_FLYMAP);
}

// Honest messages

void MadMessages::overhear(uint16_t id, bool ofForum, net::INetMsg& message) {
    constexpr size_t mostOfOneId = 24;
    const auto topic = std::ranges::find_if(
        topics_, [&](const Topic& candidate) { return candidate.id == id && candidate.ofForum == ofForum; });
    if (topic == topics_.end()) return;
    platform::ByteWriter payload;
    net::Wire wire(payload);
    message.layout(wire);
    // Kept as bytes, so that each variation decodes a fresh copy that it may change.
    honest_.push_front({&*topic, {payload.data().begin(), payload.data().end()}});
    size_t count = 0;
    // Goes from the newest to the oldest, so the 25th message of a topic and those after it are
    // dropped. Other topics are not counted.
    std::erase_if(honest_, [&](const Honest& one) { return one.topic == &*topic && ++count > mostOfOneId; });
}

void MadMessages::learnOverheard() {
    for (Honest& honest : honest_)
        if (!std::exchange(honest.learned, true))
            learn(rootOf(*decoded(*honest.topic, honest.payload)), whole_);
}

// Only numbers are learned. All entries of a list share its field, while a member has one by its
// type and name.
void MadMessages::learn(const Slot& slot, Field& field) {
    if (slot.get) {
        if (const Value value = slot.get(slot.address); value.isNumber())
            values_.remember(field, value.integer());
    } else if (slot.entries) {
        for (const Slot& entry : slot.entries(slot.address, -1)) learn(entry, field);
    } else {
        eachMember(slot, [&](const Slot& member, std::string_view name) {
            learn(member, values_.field(*slot.type, name));
        });
    }
}

// Mad messages

MadMessages::Message MadMessages::nextTopic(bool ofSession) {
    std::vector<const Topic*>& pack = packs_[ofSession];
    if (pack.empty())
        for (const Topic& topic : topics_)
            if (topic.ofSession == ofSession) pack.push_back(&topic);
    // The drawn card changes places with the last and leaves: if 0 is drawn from A, B, C, the pack
    // becomes C, B and A is dealt. The pointers stay good because topics_ never changes.
    std::swap(pack[size_t(values_.below(pack.size()))], pack.back());
    const Topic& topic = *pack.back();
    pack.pop_back();
    return invent(topic);
}

MadMessages::Message MadMessages::variation(size_t latest) {
    if (honest_.empty()) return nextTopic(false);
    // The newest stand in front, so an index below `latest` is one of the latest.
    const Honest& honest = honest_[size_t(values_.below(std::min(latest, honest_.size())))];
    if (values_.chance(25)) {
        const auto sameId = [&](const Topic& topic) {
            return topic.id == honest.topic->id && topic.ofForum == honest.topic->ofForum;
        };
        // allTopics() puts the topics of an id side by side, and honest.topic is the first of
        // them. With 7 of them, the offsets 0 to 6 reach each one.
        return invent(honest.topic[values_.below(size_t(std::ranges::count_if(topics_, sameId)))]);
    }
    Message message{honest.topic, decoded(*honest.topic, honest.payload)};
    change(message, values_.oneOf({10, 25, 50, 80}));
    return message;
}

MadMessages::Message MadMessages::invent(const Topic& topic) {
    Message message{&topic, blank(topic)};
    change(message, allFields);
    // After change(), which would otherwise overwrite the codes that make up the topic.
    for (const auto& [path, code] : topic.codes) setField(*message.content, path, code);
    return message;
}

void MadMessages::change(Message& message, int percent) {
    constexpr int petAttributes = 43, usualParameters = 14;
    learnOverheard();
    values_.beginMessage(message.topic->tables);
    net::ReceiveVo* const content = message.content.get();
    changeSlot(rootOf(*content), whole_, percent);

    // The client must not be sent to look up made-up hosts.
    if (auto* const servers = dynamic_cast<net::AccLoginReceiveVo*>(content);
        servers && servers->gameListStr.find(":127.0.0.1:") == std::string::npos)
        std::erase(servers->gameListStr, ':');

    // What the list of fields does not reach.
    if (auto* const line = dynamic_cast<net::ChatReceiveVo*>(content); line && values_.chance(percent))
        line->content = values_.chatRecord();
    if (auto* const pet = dynamic_cast<net::PetAttVo*>(content))
        for (size_t count = values_.listSize(); count > 0; --count) {
            // Keys run from 0 to 42 and may repeat, in which case the later value is set last.
            const auto key = uint32_t(values_.below(petAttributes));
            pet->setValue(key, uint32_t(values_.number(Meaning::unknown)));
        }
    // Only for invented actions; a changed copy keeps its number of parameters here. If the topic
    // has a code for `params.0`, invent() sets it over the first one afterwards.
    if (auto* const action = dynamic_cast<net::PlayerSmallActionReceiveVo*>(content);
        action && percent == allFields && values_.chance(70)) {
        action->params.assign(1, values_.number(values_.chance(50) ? Meaning::player : Meaning::unknown));
        while (action->params.size() < usualParameters)
            action->params.push_back(values_.number(Meaning::unknown));
    }
}

void MadMessages::changeSlot(const Slot& slot, Field& field, int percent) {
    if (slot.entries) return changeList(slot, field, percent);
    if (!slot.get)
        return eachMember(slot, [&](const Slot& member, std::string_view name) {
            changeSlot(member, values_.field(*slot.type, name), percent);
        });
    // The action decides how the rest is read, so it is left to the topic's codes or to the honest
    // message.
    if (field.meaning == Meaning::action || !values_.chance(percent)) return;
    const Value old = slot.get(slot.address);
    if (old.isNumber() || old.isText() || old.isBool() || old.isList())
        slot.set(slot.address, changed(old, field));
}

void MadMessages::changeList(const Slot& slot, Field& field, int percent) {
    // Must be counted before the next call, which may resize the list; -1 leaves its size alone.
    const size_t before = slot.entries(slot.address, -1).size();
    const std::vector<Slot> entries =
        slot.entries(slot.address, values_.chance(percent) ? int(values_.listSize()) : -1);
    // Added entries are blank, so they are filled completely: if 2 entries become 5, the first two
    // change by `percent` and the other three in full.
    for (size_t i = 0; i < entries.size(); ++i)
        changeSlot(entries[i], field, i < before ? percent : allFields);
}

Value MadMessages::changed(const Value& old, Field& field) {
    constexpr size_t listInRecord = 8; // stones of an item, skills of a pet
    if (old.isText()) return values_.text();
    if (old.isList()) {
        // A list of numbers is replaced as a whole and always gets 8 entries, however many it had.
        List numbers;
        while (numbers.size() < listInRecord) numbers.emplace_back(values_.number(field));
        return numbers;
    }
    const int32_t number = values_.number(field);
    // Later messages speak of the things that this one makes up.
    if (field.meaning == Meaning::id && values_.chance(30)) values_.remember(field, number);
    return uint32_t(number); // a signed field takes the same bits
}

} // namespace world
