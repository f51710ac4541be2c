#include "platform/data/Value.h"

#include "platform/core/Numbers.h"

#include <algorithm>

namespace platform {

static const Value nothing;

const Value& Record::operator[](std::string_view name) const {
    for (const auto& [key, value] : members)
        if (key == name) return value;
    return nothing;
}

void Record::set(std::string_view name, Value value) {
    for (auto& [key, old] : members) {
        if (key != name) continue;
        old = std::move(value);
        return;
    }
    members.emplace_back(name, std::move(value));
}

bool Record::has(std::string_view name) const {
    return std::any_of(members.begin(), members.end(), [&](const auto& m) { return m.first == name; });
}

Value::Value() = default;
Value::Value(std::nullptr_t) {}
Value::Value(bool v) : data_(v) {}
Value::Value(int32_t v) : data_(v) {}
Value::Value(uint32_t v) : data_(static_cast<double>(v)) {}
Value::Value(double v) : data_(v) {}
Value::Value(const char* v) : data_(std::string(v)) {}
Value::Value(std::string v) : data_(std::move(v)) {}
Value::Value(std::string_view v) : data_(std::string(v)) {}
Value::Value(Date v) : data_(v) {}
Value::Value(Bytes v) : data_(std::make_shared<Bytes>(std::move(v))) {}
Value::Value(List v) : data_(std::make_shared<List>(std::move(v))) {}
Value::Value(Ref<Record> v) : data_(std::move(v)) {}
Value::Value(Ref<Object> v) : data_(std::move(v)) {}
Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

double Value::number() const {
    if (auto v = std::get_if<int32_t>(&data_)) return *v;
    if (auto v = std::get_if<double>(&data_)) return *v;
    if (auto v = std::get_if<bool>(&data_)) return *v;
    if (auto v = std::get_if<std::string>(&data_)) return parseNumber(*v);
    if (auto v = std::get_if<Date>(&data_)) return v->epochMilliseconds;
    return 0;
}

int32_t Value::integer() const {
    if (auto v = std::get_if<int32_t>(&data_)) return *v;
    return toInt(number());
}

std::string Value::text() const {
    if (auto v = std::get_if<std::string>(&data_)) return *v;
    if (auto v = std::get_if<bool>(&data_)) return *v ? "true" : "false";
    return isNumber() ? numberText(number()) : "";
}

bool Value::truth() const {
    if (isText()) return !std::get<std::string>(data_).empty();
    if (isNumber() || isBool()) {
        const double v = number();
        return v < 0 || v > 0;
    }
    return !isNull();
}

Date Value::date() const {
    return isDate() ? std::get<Date>(data_) : Date{number()};
}

const List& Value::list() const& {
    static const List empty;
    return isList() ? *std::get<std::shared_ptr<List>>(data_) : empty;
}

List& Value::list() & {
    if (!isList()) data_ = std::make_shared<List>();
    return *std::get<std::shared_ptr<List>>(data_);
}

const Bytes& Value::bytes() const {
    static const Bytes empty;
    return isBytes() ? *std::get<std::shared_ptr<Bytes>>(data_) : empty;
}

const Value& Value::operator[](std::string_view name) const {
    return isRecord() ? (*std::get<Ref<Record>>(data_))[name] : nothing;
}

const Value& Value::operator[](size_t index) const {
    const List& entries = list();
    return index < entries.size() ? entries[index] : nothing;
}

bool Value::operator==(const Value& other) const {
    if (isNumber() && other.isNumber()) return number() == other.number();
    if (data_.index() != other.data_.index()) return false;
    if (isList()) return list() == other.list();
    if (isBytes()) return bytes() == other.bytes();
    if (isRecord()) {
        const Ref<Record> a = record(), b = other.record();
        return a == b || (a && b && a->alias == b->alias && a->members == b->members);
    }
    return data_ == other.data_;
}

} // namespace platform
