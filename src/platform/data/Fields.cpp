/*
 * Reads, sets, copies, compares and prints records by walking the fields they tell through
 * eachField. A walk cannot be paused, so work on two records first gathers one side's names and
 * values in a list and then walks the other. Copying and comparing recurse through nested lists
 * and records, with deepCopy and copy calling each other by way of copyFieldsFrom.
 */
#include "platform/data/Fields.h"

namespace platform {

namespace {

std::string brief(const Value& value) {
    if (value.isNull()) return "null";
    if (value.isList()) {
        std::string text = "[";
        for (const Value& entry : value.list()) text += (text.size() > 1 ? ", " : "") + brief(entry);
        return text + "]";
    }
    if (value.isBytes()) return std::to_string(value.bytes().size()) + " bytes";
    if (value.isRecord()) {
        std::string text = value.record()->alias + "{";
        for (const auto& [name, member] : value.record()->members) text += name + "=" + brief(member) + " ";
        return text + "}";
    }
    if (auto described = value.object<Described>()) return "{" + described->describe() + "}";
    return value.isObject() ? "object" : value.text();
}

// Described records are equal when their fields are, even if they are different objects. Lists are
// compared entry by entry so that this also holds for records inside them.
bool same(const Value& a, const Value& b) {
    if (auto x = a.object<Described>()) {
        auto y = b.object<Described>();
        return y && x->sameFields(*y);
    }
    if (a.isList() && b.isList()) {
        if (a.list().size() != b.list().size()) return false;
        for (size_t i = 0; i < a.list().size(); ++i)
            if (!same(a[i], b[i])) return false;
        return true;
    }
    return a == b;
}

} // namespace

void Described::update(std::string_view name, const Value& value) {
    bool found = false;
    eachField(*this, [&](std::string_view key, Field& field) {
        // After the first match the walk still runs on, so found also keeps a second field of that
        // name from being set.
        if (key != name || found) return;
        found = true;
        field.set(value);
    });
    if (!found) throw std::invalid_argument("no field " + std::string(name));
}

Value Described::field(std::string_view name) const {
    Value result;
    eachField(*this, [&](std::string_view key, Field& field) {
        if (key == name) result = field.get();
    });
    return result;
}

bool Described::hasField(std::string_view name) const {
    bool found = false;
    eachField(*this, [&](std::string_view key, Field&) { found = found || key == name; });
    return found;
}

void Described::copyFieldsFrom(const Described& other) {
    std::vector<std::pair<std::string, Value>> values;
    eachField(other,
              [&](std::string_view name, Field& field) { values.emplace_back(name, deepCopy(field.get())); });
    // Copies of one class have their fields in the same order, so the next one is nearly always the right
    // one.
    size_t next = 0;
    eachField(*this, [&](std::string_view name, Field& field) {
        // The search starts at next and wraps round. With a, b, c in values and only a and c here,
        // a leaves next at 1; c is found at i = 1, index 2, and next becomes 3, which wraps to 0.
        // A field without a match keeps its value, and an empty list never reaches the remainder.
        for (size_t i = 0; i < values.size(); ++i) {
            const auto& [key, value] = values[(next + i) % values.size()];
            if (key != name) continue;
            field.set(value);
            next += i + 1;
            return;
        }
    });
}

Ref<Described> Described::copy() const {
    if (!another_) throw std::logic_error("a record that cannot be made without arguments is not copied");
    Ref<Described> copy = another_();
    copy->copyFieldsFrom(*this);
    return copy;
}

std::string Described::describe() const {
    std::string text;
    eachField(*this, [&](std::string_view name, Field& field) {
        if (!text.empty()) text += ' ';
        text += std::string(name) + "=" + brief(field.get());
    });
    return text;
}

// Fields are paired by position, so the same names in another order count as different. Counting i
// past the end of values also catches a record with more fields.
bool Described::sameFields(const Described& other) const {
    std::vector<std::pair<std::string, Value>> values;
    eachField(other, [&](std::string_view name, Field& field) { values.emplace_back(name, field.get()); });
    size_t i = 0;
    bool equal = true;
    eachField(*this, [&](std::string_view name, Field& field) {
        equal = equal && i < values.size() && values[i].first == name && same(values[i].second, field.get());
        ++i;
    });
    return equal && i == values.size();
}

Value deepCopy(const Value& value) {
    if (value.isList()) {
        List copy;
        for (const Value& entry : value.list()) copy.push_back(deepCopy(entry));
        return copy;
    }
    if (value.isBytes()) return value.bytes();
    if (value.isRecord()) {
        auto copy = make<Record>();
        copy->alias = value.record()->alias;
        for (const auto& [name, member] : value.record()->members)
            copy->members.emplace_back(name, deepCopy(member));
        return copy;
    }
    // Nested records keep their own class this way; copy throws if one cannot be made without
    // arguments.
    if (const auto described = value.object<Described>()) return described->copy();
    return value;
}

} // namespace platform
