// One value of any kind that the program's documents, servers and records speak of.
#pragma once

#include "platform/core/Object.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace platform {

class Value;

using Bytes = std::vector<uint8_t>;
using List = std::vector<Value>;

// Named values in the order in which they came, of a named class or of none.
struct Record : Object {
    std::string alias;
    std::vector<std::pair<std::string, Value>> members;

    const Value& operator[](std::string_view name) const; // a null value when absent
    void set(std::string_view name, Value value);
    bool has(std::string_view name) const;
};

struct Date {
    double epochMilliseconds = 0;
    bool operator==(const Date&) const = default;
};

// Lists and records are shared, as handles are: copying a value does not copy what is in them.
class Value {
public:
    // All of them in one place: the variant takes a compiler long.
    Value();
    Value(std::nullptr_t);
    Value(bool v);
    Value(int32_t v);
    Value(uint32_t v);
    Value(double v);
    Value(const char* v);
    Value(std::string v);
    Value(std::string_view v);
    Value(Date v);
    Value(Bytes v);
    Value(List v);
    Value(Ref<Record> v);
    // An object of one of the program's own classes.
    template <class T>
    requires std::is_base_of_v<Object, T> &&(!std::is_same_v<T, Record>)Value(Ref<T> v)
        : Value(Ref<Object>(std::move(v))) {}
    Value(Ref<Object> v);
    Value(const Value& other);
    Value(Value&& other) noexcept;
    Value& operator=(const Value& other);
    Value& operator=(Value&& other) noexcept;
    ~Value();

    bool isNull() const { return data_.index() == 0; }
    bool isNumber() const {
        return std::holds_alternative<int32_t>(data_) || std::holds_alternative<double>(data_);
    }
    bool isText() const { return std::holds_alternative<std::string>(data_); }
    bool isBool() const { return std::holds_alternative<bool>(data_); }
    bool isDate() const { return std::holds_alternative<Date>(data_); }
    bool isList() const { return std::holds_alternative<std::shared_ptr<List>>(data_); }
    bool isBytes() const { return std::holds_alternative<std::shared_ptr<Bytes>>(data_); }
    bool isRecord() const { return std::holds_alternative<Ref<Record>>(data_); }
    bool isObject() const { return std::holds_alternative<Ref<Object>>(data_); }

    // Readings that never fail: what cannot be read so is 0, "", false or empty.
    double number() const; // texts are parsed; not-a-number when they hold none
    int32_t integer() const;
    std::string text() const;
    bool truth() const; // false for null, false, 0, not-a-number and ""
    Date date() const;
    const List& list() const&;
    List& list() &; // makes the value a list; never one that is about to go
    const Bytes& bytes() const;
    Ref<Record> record() const { return isRecord() ? std::get<Ref<Record>>(data_) : nullptr; }
    template <class T = Object>
    Ref<T> object() const {
        if (!isObject()) return nullptr;
        return Ref<T>(dynamic_cast<T*>(std::get<Ref<Object>>(data_).get()));
    }

    const Value& operator[](std::string_view name) const; // member of a record
    const Value& operator[](size_t index) const;          // entry of a list; null when beyond its end

    // Deep for lists, bytes and records; the same object for the program's own classes.
    bool operator==(const Value& other) const;

private:
    std::variant<std::monostate, bool, int32_t, double, std::string, Date, std::shared_ptr<Bytes>,
                 std::shared_ptr<List>, Ref<Record>, Ref<Object>>
        data_;
};

} // namespace platform
