// How a record tells its fields, once. Setting and reading a field by its name, decoding, encoding, printing,
// comparing and copying all walk that one list.
//
//     struct RoleVo : BaseVo {
//         uint32_t hp = 0;
//         void fields(Fields& f) override { BaseVo::fields(f); f("hp", hp); }
//     };
//
// FIELDS(f, hp, mp, level) tells several fields under their own names.
#pragma once

#include "platform/core/Numbers.h"
#include "platform/data/Value.h"
#include "platform/display/Geometry.h"

#include <concepts>
#include <map>
#include <optional>
#include <stdexcept>

namespace platform {

// How one type of field meets a Value. Further types specialise it.
template <class T>
struct FieldType;

// One field of one record, of whatever type.
class Field {
public:
    virtual ~Field() = default;
    virtual Value get() const = 0;
    virtual void set(const Value& value) = 0;

    std::string_view help; // one line for people, when the record gives one
};

class Fields {
public:
    virtual ~Fields() = default;

    template <class T>
    void operator()(std::string_view name, T& slot, std::string_view help = {}) {
        struct Plain final : Field {
            T& slot;
            explicit Plain(T& slot) : slot(slot) {}
            Value get() const override { return FieldType<T>::get(slot); }
            void set(const Value& value) override { FieldType<T>::set(slot, value); }
        } field(slot);
        field.help = help;
        visit(name, field);
    }

    // A field behind a getter and a setter.
    template <class T, class Get, class Set>
    void accessor(std::string_view name, Get getter, Set setter) {
        struct Accessor final : Field {
            Get getter;
            Set setter;
            Accessor(Get g, Set s) : getter(std::move(g)), setter(std::move(s)) {}
            Value get() const override { return FieldType<T>::get(getter()); }
            void set(const Value& value) override {
                T slot{};
                FieldType<T>::set(slot, value);
                setter(std::move(slot));
            }
        } field(std::move(getter), std::move(setter));
        visit(name, field);
    }

protected:
    virtual void visit(std::string_view name, Field& field) = 0;
};

#define FIELDS(f, ...) ::platform::tellFields(f, #__VA_ARGS__, __VA_ARGS__)

// Behind FIELDS: the names stand in one text, parted by commas.
template <class Visitor, class... Slots>
void tellFields(Visitor& f, std::string_view names, Slots&... slots) {
    const auto next = [&names] {
        const size_t end = std::min(names.find(','), names.size());
        const std::string_view name = names.substr(0, end);
        names.remove_prefix(std::min(end + 2, names.size()));
        return name;
    };
    (f(next(), slots), ...);
}

// A record that tells its fields.
class Described : public Object {
public:
    virtual void fields(Fields& f) = 0;

    // Sets a field by name, converted to its type. A name that the record does not have is an error.
    void update(std::string_view name, const Value& value);
    // The field's value, null when there is none of that name.
    Value field(std::string_view name) const;
    bool hasField(std::string_view name) const;
    // Copies every field that both records have; lists and records in them are copied too.
    void copyFieldsFrom(const Described& other);
    // A new record of the same class whose fields hold deep copies of this one's.
    Ref<Described> copy() const;
    // "name=value name=value …", for logs and tests.
    std::string describe() const;
    bool sameFields(const Described& other) const;

    // make() leaves here how to make another record of the same class.
    template <class T>
    static void madeAs(Described& record) {
        if constexpr (std::is_default_constructible_v<T>)
            record.another_ = [] { return Ref<Described>(make<T>()); };
    }

private:
    Ref<Described> (*another_)() = nullptr;
};

// Calls visit(name, field) with each field of a record.
template <class Visit>
void eachField(const Described& record, Visit visit) {
    struct Each final : Fields {
        Visit call;
        explicit Each(Visit call) : call(std::move(call)) {}
        void visit(std::string_view name, Field& field) override { call(name, field); }
    } each(std::move(visit));
    const_cast<Described&>(record).fields(each);
}

// A deep copy of a record, typed as it was given.
template <std::derived_from<Described> T>
Ref<T> copyOf(const T& record) {
    return Ref<T>(static_cast<T*>(record.copy().get()));
}

// A deep copy: lists, bytes and records are copied, too.
Value deepCopy(const Value& value);

template <std::integral T>
struct FieldType<T> {
    static Value get(T slot) {
        if constexpr (std::is_same_v<T, bool>)
            return slot;
        else if constexpr (sizeof(T) < 4 || std::is_same_v<T, int32_t>)
            return static_cast<int32_t>(slot);
        else
            return static_cast<double>(slot);
    }
    static void set(T& slot, const Value& value) {
        if constexpr (std::is_same_v<T, bool>)
            slot = value.truth();
        else if constexpr (sizeof(T) > 4)
            slot = static_cast<T>(value.number());
        else
            slot = static_cast<T>(value.integer());
    }
};

template <std::floating_point T>
struct FieldType<T> {
    static Value get(T slot) { return static_cast<double>(slot); }
    static void set(T& slot, const Value& value) { slot = static_cast<T>(value.number()); }
};

template <>
struct FieldType<std::string> {
    static Value get(const std::string& slot) { return slot; }
    static void set(std::string& slot, const Value& value) { slot = value.text(); }
};

template <>
struct FieldType<Value> {
    static Value get(const Value& slot) { return slot; }
    static void set(Value& slot, const Value& value) { slot = value; }
};

template <>
struct FieldType<Date> {
    static Value get(Date slot) { return slot; }
    static void set(Date& slot, const Value& value) { slot = value.date(); }
};

template <>
struct FieldType<Bytes> {
    static Value get(const Bytes& slot) { return slot; }
    static void set(Bytes& slot, const Value& value) { slot = value.bytes(); }
};

template <class T>
struct FieldType<std::vector<T>> {
    static Value get(const std::vector<T>& slot) {
        List entries;
        entries.reserve(slot.size());
        for (const T& entry : slot) entries.push_back(FieldType<T>::get(entry));
        return entries;
    }
    static void set(std::vector<T>& slot, const Value& value) {
        slot.clear();
        for (const Value& entry : value.list()) FieldType<T>::set(slot.emplace_back(), entry);
    }
};

// Named or numbered entries; the numbers are written as decimal text.
template <class Key, class T>
struct FieldType<std::map<Key, T>> {
    static Value get(const std::map<Key, T>& slot) {
        auto record = make<Record>();
        for (const auto& [key, entry] : slot)
            record->members.emplace_back(FieldType<Key>::get(key).text(), FieldType<T>::get(entry));
        return record;
    }
    static void set(std::map<Key, T>& slot, const Value& value) {
        slot.clear();
        if (!value.isRecord()) return;
        for (const auto& [name, entry] : value.record()->members) {
            Key key{};
            FieldType<Key>::set(key, name);
            FieldType<T>::set(slot[key], entry);
        }
    }
};

// A field that may be absent.
template <class T>
struct FieldType<std::optional<T>> {
    static Value get(const std::optional<T>& slot) { return slot ? FieldType<T>::get(*slot) : Value(); }
    static void set(std::optional<T>& slot, const Value& value) {
        slot.reset();
        if (!value.isNull()) FieldType<T>::set(slot.emplace(), value);
    }
};

template <>
struct FieldType<Point> {
    static Value get(Point slot) {
        auto record = make<Record>();
        record->members = {{"x", slot.x}, {"y", slot.y}};
        return record;
    }
    static void set(Point& slot, const Value& value) { slot = {value["x"].number(), value["y"].number()}; }
};

template <class T>
struct FieldType<Ref<T>> {
    static Value get(const Ref<T>& slot) { return slot ? Value(slot) : Value(); }
    static void set(Ref<T>& slot, const Value& value) {
        if constexpr (std::is_same_v<T, Record>)
            slot = value.record();
        else
            slot = value.object<T>();
    }
};

} // namespace platform
