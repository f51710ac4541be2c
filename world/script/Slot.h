// A field of a message, of whatever type: what MessageFields.cpp works with and MessageList.cpp provides.
#pragma once

#include "net/Message.h"
#include "platform/data/Fields.h"
#include "platform/data/Ids.h"

#include <typeindex>

namespace world {

struct Slot;
using Members = std::vector<std::pair<std::string_view, Slot>>;

// One of the three groups of members is set, according to the type.
struct Slot {
    void* address = nullptr;

    // A number, a text or a Value.
    platform::Value (*get)(void*) = nullptr;
    void (*set)(void*, const platform::Value&) = nullptr;
    // A list: returns its entries, after resizing it if `size` is not negative.
    std::vector<Slot> (*entries)(void*, int size) = nullptr;
    // A struct, whose members are listed under its type, or come from its own fields().
    const std::type_info* type = nullptr;
    platform::Described* described = nullptr;
};

// The members of a struct of MessageList.cpp; empty for another type.
Members membersOf(const std::type_info& type, void* address);

// Calls visit(slot, name) with each member of a struct, and with each field of a record that describes
// itself.
void eachMember(const Slot& record, const std::function<void(const Slot&, std::string_view)>& visit);

// A whole message.
Slot rootOf(net::INetMsg& message);

template <class T>
Slot slotOf(T& field);

template <class T>
Slot slotOf(platform::Ref<T>& field) {
    if (!field) field = platform::make<T>();
    return slotOf(*field);
}

inline Slot slotOf(platform::Ids& field) {
    return slotOf(*field);
}

template <class T>
Slot slotOf(T& field) {
    using platform::FieldType;
    using platform::Value;
    Slot slot{&field};
    if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string> || std::is_same_v<T, Value>) {
        slot.get = [](void* at) { return FieldType<T>::get(*static_cast<T*>(at)); };
        slot.set = [](void* at, const Value& value) { FieldType<T>::set(*static_cast<T*>(at), value); };
    } else if constexpr (requires { field.data(); }) {
        slot.entries = [](void* at, [[maybe_unused]] int size) {
            T& list = *static_cast<T*>(at);
            if constexpr (requires(T resizable) { resizable.resize(0); })
                if (size >= 0) list.resize(size_t(size));
            std::vector<Slot> entries;
            for (auto& entry : list) entries.push_back(slotOf(entry));
            return entries;
        };
    } else {
        slot.type = &typeid(T);
        if constexpr (std::is_base_of_v<platform::Described, T>) slot.described = &field;
    }
    return slot;
}

} // namespace world
