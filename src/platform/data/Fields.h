// How a record tells its fields, once. Setting and reading a field by its name, decoding, encoding, printing,
// comparing and copying all walk that one list.
//
//     struct RoleVo : BaseVo {
//         uint32_t hp = 0;
//         void fields(Fields& f) override { BaseVo::fields(f); f("hp", hp); }
//     };
#pragma once

#include "platform/core/Numbers.h"
#include "platform/data/Value.h"

#include <concepts>
#include <map>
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
};

class Fields {
public:
    virtual ~Fields() = default;

    template <class T>
    void operator()(std::string_view name, T& slot) {
        struct Plain final : Field {
            T& slot;
            explicit Plain(T& slot) : slot(slot) {}
            Value get() const override { return FieldType<T>::get(slot); }
            void set(const Value& value) override { FieldType<T>::set(slot, value); }
        } field(slot);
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
    // "name=value name=value …", for logs and tests.
    std::string describe() const;
    bool sameFields(const Described& other) const;
};

// A deep copy: lists, bytes and plain records are copied, too.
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
