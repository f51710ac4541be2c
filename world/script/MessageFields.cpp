/*
 * Turns messages into records of values and writes single fields back, with paths such as
 * "items.0.type" as the way in. Both directions start at rootOf and descend through slots, which
 * are of three sorts: a plain value with get and set, a list with entries, and a struct whose
 * members come from membersOf and, if it describes itself, from its own fields. Reading yields a
 * copy, while writing changes the message itself. Paths that lead nowhere end in a Failure, to
 * which setField adds the path.
 */
#include "world/script/MessageFields.h"

#include "platform/script/Line.h"
#include "world/script/Slot.h"

namespace world {

using platform::List;
using platform::make;
using platform::Record;
using platform::Value;
using platform::script::Failure;

namespace {

// The greatest index is 9999, so that one mistyped number in a path cannot lengthen a list to
// millions of entries.
constexpr int longestList = 10'000;

// Takes the first name off a path.
std::string takeName(std::string_view& path) {
    const size_t end = std::min(path.find('.'), path.size());
    const std::string name(path.substr(0, end));
    // The last name has no dot after it, so end + 1 would lie beyond the path; the minimum leaves
    // an empty rest, which tells the callers that they have arrived.
    path.remove_prefix(std::min(end + 1, path.size()));
    return name;
}

// -1 when the name is no index.
int indexOf(const std::string& name) {
    const double index = platform::parseNumber(name);
    // The range is checked before the cast, since casting NaN or a number too large for an int is
    // undefined. NaN fails the comparison and gives -1.
    return index >= 0 && index < longestList ? int(index) : -1;
}

Value read(const Slot& slot) {
    if (slot.get) return slot.get(slot.address);
    if (slot.entries) {
        List list;
        for (const Slot& entry : slot.entries(slot.address, -1)) list.push_back(read(entry));
        return list;
    }
    const auto record = make<Record>();
    if (slot.described)
        platform::eachField(*slot.described, [&](std::string_view name, platform::Field& field) {
            record->set(name, field.get());
        });
    // The members come after the described fields, so a member entered in MessageList.cpp sets the
    // value last when both have its name.
    for (const auto& [name, member] : membersOf(*slot.type, slot.address)) {
        const Value value = read(member);
        if (name != "record" || !value.isRecord())
            record->set(name, value);
        else
            for (const auto& [innerName, inner] : value.record()->members) record->set(innerName, inner);
    }
    return record;
}

// What a field that holds `old` holds after the change.
Value changed(Value old, std::string_view path, const Value& value) {
    // At the end of the path the old value decides the kind: a number takes only a number, and a
    // list given a single value 5 becomes a list with that one entry.
    if (path.empty()) {
        if (old.isNumber() && !value.isNumber()) throw Failure("is no number");
        return old.isList() && !value.isList() ? Value(List{value}) : value;
    }
    const std::string name = takeName(path);
    if (const int index = indexOf(name); index >= 0 && (old.isList() || old.isNull())) {
        List& list = old.list();
        // With the path "2.id" and a list of one entry, the list grows to three, and the new last
        // entry becomes a record with the field id.
        if (index >= std::ssize(list)) list.resize(size_t(index) + 1);
        list[size_t(index)] = changed(list[size_t(index)], path, value);
        return old;
    }
    if (!old.isRecord() && !old.isNull()) throw Failure("has no field " + name);
    const auto record = old.isRecord() ? old.record() : make<Record>();
    record->set(name, changed((*record)[name], path, value));
    return record;
}

void write(const Slot& slot, std::string_view path, const Value& value);

void writeList(const Slot& slot, std::string_view path, const Value& value) {
    const auto entry = [&](int index) {
        // Asks with -1 first, which leaves the length alone. Asking for index + 1 at once would
        // cut a list of five down to two when entry 1 is written.
        auto entries = slot.entries(slot.address, -1);
        if (index >= std::ssize(entries)) entries = slot.entries(slot.address, index + 1);
        if (index < 0 || index >= std::ssize(entries)) throw Failure("names no entry of the list");
        return entries[size_t(index)];
    };
    if (!path.empty()) {
        const int index = indexOf(takeName(path));
        return write(entry(index), path, value);
    }
    // The list is emptied and then grows by one entry for each given value, so nothing of the old
    // content stays behind. A value that is no list counts as one entry.
    slot.entries(slot.address, 0);
    int index = 0;
    for (const Value& given : value.isList() ? value.list() : List{value}) write(entry(index++), {}, given);
}

void write(const Slot& slot, std::string_view path, const Value& value) {
    if (slot.set) return slot.set(slot.address, changed(slot.get(slot.address), path, value));
    if (slot.entries) return writeList(slot, path, value);
    // Works on a second view, since the search in `record` further down needs the path with its
    // first name still on it.
    std::string_view rest = path;
    const std::string name = takeName(rest);
    const Members members = membersOf(*slot.type, slot.address);
    for (const auto& [memberName, member] : members)
        if (memberName == name) return write(member, rest, value);
    if (slot.described && slot.described->hasField(name))
        return slot.described->update(name, changed(slot.described->field(name), rest, value));
    // Comes last, so a message's own field hides one of the same name in its record: for
    // UnityLogsReceive, unityId is found above, and a name it lacks is looked for in the record.
    for (const auto& [memberName, member] : members)
        if (memberName == "record") return write(member, path, value);
    std::string names;
    const Value all = read(slot);
    for (const auto& member : all.record()->members) names += " " + member.first;
    throw Failure("names no field; there are:" + names);
}

} // namespace

// Hands out slots rather than values, so a visitor can change the message through them. Unlike
// read, it passes `record` on as a member of its own and does not unfold it.
void eachMember(const Slot& record, const std::function<void(const Slot&, std::string_view)>& visit) {
    const Members members = membersOf(*record.type, record.address);
    for (const auto& [name, member] : members) visit(member, name);
    if (!record.described) return;
    platform::eachField(*record.described, [&](std::string_view name, platform::Field& field) {
        // A described field that is also entered as a member has been visited already and would
        // otherwise come twice.
        if (std::ranges::count(members, name, &Members::value_type::first)) return;
        visit({.address = &field,
               .get = [](void* at) { return static_cast<platform::Field*>(at)->get(); },
               .set = [](void* at, const Value& value) { static_cast<platform::Field*>(at)->set(value); }},
              name);
    });
}

// The cast to void* gives the start of the most derived object, and typeid its type. The two have
// to match, because the functions behind membersOf cast the bare address back to exactly that
// type.
Slot rootOf(net::INetMsg& message) {
    return {.address = dynamic_cast<void*>(&message), .type = &typeid(message)};
}

Value fieldsOf(net::INetMsg& message) {
    return read(rootOf(message));
}

// A name that is no index becomes the largest size_t and so lies beyond the end of the list. After
// "size", the rest of the path is ignored.
Value valueAt(const Value& fields, std::string_view path) {
    if (path.empty()) return fields;
    const std::string name = takeName(path);
    if (const auto record = fields.object<platform::Described>()) return valueAt(record->field(name), path);
    if (!fields.isList()) return valueAt(fields[name], path);
    return name == "size" ? Value(int32_t(fields.list().size()))
                          : valueAt(fields[size_t(indexOf(name))], path);
}

void setField(net::INetMsg& message, std::string_view path, const Value& value) {
    try {
        write(rootOf(message), path, value);
    } catch (const Failure& failure) {
        throw Failure(std::string(path) + "= " + failure.what());
    }
}

} // namespace world
