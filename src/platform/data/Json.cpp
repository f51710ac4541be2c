/*
 * Turns JSON text into Values and back. Reading is driven by the nlohmann parser, whose events
 * build a stack of open containers; a finished container moves into the one below it, and the
 * outermost becomes the result. Writing is a plain recursion that appends to one string.
 */
#include "platform/data/Json.h"

#include "platform/data/Bytes.h"
#include "platform/data/Fields.h"

#include <nlohmann/json.hpp>

#include <cmath>

namespace platform {

namespace {

// Holds both ways: the 65th open container stops the parser, and the writer refuses a value inside
// 65 containers, so whatever was parsed can be written again.
constexpr size_t maxDepth = 64;

// Builds the value as the parser meets its parts.
class Builder final : public nlohmann::json_sax<nlohmann::json> {
public:
    Value result;

    bool null() override { return add(nullptr); }
    bool boolean(bool v) override { return add(v); }
    bool number_integer(number_integer_t v) override { return number(static_cast<double>(v)); }
    bool number_unsigned(number_unsigned_t v) override { return number(static_cast<double>(v)); }
    bool number_float(number_float_t v, const string_t&) override { return add(v); }
    bool string(string_t& v) override { return add(std::move(v)); }
    bool binary(binary_t&) override { return false; }
    bool start_object(size_t) override { return open(make<Record>()); }
    bool key(string_t& name) override {
        open_.back().name = std::move(name);
        return true;
    }
    bool end_object() override { return close(); }
    bool start_array(size_t) override { return open(List()); }
    bool end_array() override { return close(); }
    bool parse_error(size_t position, const std::string&, const nlohmann::json::exception&) override {
        throw DataError("no JSON from byte " + std::to_string(position) + " on");
    }

private:
    // Each open container keeps its own pending name, so an object nested in a member does not
    // overwrite the name under which it will be stored.
    struct Open {
        Value value;
        std::string name; // of the member that comes next
    };

    bool number(double v) {
        // Numbers written without fraction or exponent become int32_t when they fit: 7 does,
        // 3000000000 stays a double. A literal such as 7.0 goes past this through number_float and
        // stays a double.
        const int32_t whole = toInt(v);
        return whole == v ? add(whole) : add(v);
    }
    bool open(Value container) {
        if (open_.size() == maxDepth) throw DataError("JSON is nested too deeply");
        open_.push_back({std::move(container), {}});
        return true;
    }
    bool close() {
        Value done = std::move(open_.back().value);
        // The container must leave the stack before add, which would otherwise put it into itself.
        open_.pop_back();
        return add(std::move(done));
    }
    bool add(Value value) {
        if (open_.empty())
            result = std::move(value);
        else if (open_.back().value.isList())
            open_.back().value.list().push_back(std::move(value));
        else
            open_.back().value.record()->members.emplace_back(std::move(open_.back().name), std::move(value));
        return true;
    }

    std::vector<Open> open_;
};

void write(const Value& value, std::string& out, size_t depth) {
    if (depth > maxDepth) throw DataError("value is nested too deeply");
    const auto quoted = [&](const std::string& text) {
        // Bytes that are not valid UTF-8 are replaced; the default handler would throw.
        out += nlohmann::json(text).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
    };
    if (value.isText()) {
        quoted(value.text());
    } else if (value.isBool() || (value.isNumber() && std::isfinite(value.number()))) {
        out += value.text();
    } else if (value.isDate()) {
        out += numberText(value.date().epochMilliseconds);
    } else if (value.isList()) {
        out += '[';
        for (const Value& entry : value.list()) {
            // No written entry ends in an opening bracket, so finding one at the end means that
            // this is the first entry.
            if (out.back() != '[') out += ',';
            write(entry, out, depth + 1);
        }
        out += ']';
    } else if (value.isRecord()) {
        out += '{';
        for (const auto& [name, member] : value.record()->members) {
            if (out.back() != '{') out += ',';
            quoted(name);
            out += ':';
            write(member, out, depth + 1);
        }
        out += '}';
    } else {
        // Also takes NaN and infinity, which JSON cannot express.
        out += "null";
    }
}

} // namespace

Value parseJson(std::string_view text) {
    Builder builder;
    // The returned flag is not needed: parse_error throws, and the callbacks that JSON text
    // reaches return true.
    nlohmann::json::sax_parse(text.begin(), text.end(), &builder);
    return builder.result;
}

std::string jsonText(const Value& value) {
    std::string out;
    write(value, out, 0);
    return out;
}

} // namespace platform
