/*
 * Turns AMF3 bytes into values and values back into bytes. Reader walks the data recursively
 * through value(), and Writer walks a value the same way. Both number texts, objects and classes
 * in the order in which they first appear, because later parts refer to them by number, so the two
 * must count alike. The registry of aliases links class names to record types for both.
 */
#include "platform/data/AmfObjects.h"

#include <cmath>
#include <map>
#include <unordered_map>

namespace platform {

namespace {

enum Marker : uint8_t {
    undefinedMarker,
    nullMarker,
    falseMarker,
    trueMarker,
    integerMarker,
    doubleMarker,
    stringMarker,
    xmlDocumentMarker,
    dateMarker,
    arrayMarker,
    objectMarker,
    xmlMarker,
    bytesMarker,
    intVectorMarker,
    uintVectorMarker,
    doubleVectorMarker,
    objectVectorMarker,
    dictionaryMarker,
};

constexpr int32_t largestInteger = (1 << 28) - 1, smallestInteger = -(1 << 28);

struct Alias {
    size_t size;
    detail::MakeRecord make;
};

// Reading uses byName and writing uses names. Classes keep pointers to entries of byName, which a
// map leaves in place when others are added.
struct Aliases {
    std::map<std::string, Alias, std::less<>> byName;
    std::unordered_map<std::type_index, std::string> names;
};

Aliases& aliases() {
    static Aliases all;
    return all;
}

class Reader : detail::AmfObjects {
public:
    Reader(std::span<const uint8_t> data, Amf3Limits& left) : AmfObjects(left), in_(data, std::endian::big) {}

    size_t position() const { return in_.position(); }

    Value value() {
        // Charged even for a value without content, so a long run of one-byte nulls is bounded by
        // the memory limit as well.
        charge(sizeof(Value));
        switch (in_.u8()) {
        case undefinedMarker:
        case nullMarker:
            return nullptr;
        case falseMarker:
            return false;
        case trueMarker:
            return true;
        case integerMarker:
            // Moves bit 28, the sign, up to bit 31 and lets the signed shift copy it down:
            // 0x1fffffff becomes 0xfffffff8, which is -8, and then -1.
            return static_cast<int32_t>(u29() << 3) >> 3;
        case doubleMarker:
            return in_.f64();
        case stringMarker: {
            const std::string_view text = string();
            charge(text.size());
            return text;
        }
        case xmlDocumentMarker:
        case xmlMarker:
            return shared([&](uint32_t size) {
                charge(size);
                return Value(in_.text(size));
            });
        case dateMarker:
            return shared([&](uint32_t) { return Value(Date{in_.f64()}); });
        case bytesMarker:
            return shared([&](uint32_t size) {
                charge(size);
                const auto part = in_.bytes(size);
                return Value(Bytes(part.begin(), part.end()));
            });
        case arrayMarker:
            return shared([&](uint32_t count) { return array(count); });
        case objectMarker:
            return object();
        case intVectorMarker:
            return vector([&] { return Value(in_.i32()); });
        case uintVectorMarker:
            return vector([&] { return Value(in_.u32()); });
        case doubleVectorMarker:
            return vector([&] { return Value(in_.f64()); });
        case objectVectorMarker:
            return shared([&](uint32_t count) {
                in_.u8(); // whether its length is fixed
                string(); // class of the entries
                return list(count);
            });
        case dictionaryMarker:
            return shared([&](uint32_t count) {
                in_.u8(); // whether it holds its keys
                auto record = make<Record>();
                while (count--) {
                    // The key is read in its own statement because the order in which call
                    // arguments are evaluated is not fixed, and the key comes first in the data.
                    std::string key = value().text();
                    record->members.emplace_back(std::move(key), value());
                }
                return Value(record);
            });
        }
        throw DataError("unknown kind of value");
    }

private:
    // A class as the data tells it: its name and the members that each of its objects brings.
    struct Traits {
        std::string_view name;
        std::vector<std::string_view> members;
        bool dynamic = false;
        const Alias* alias = nullptr;
        // For each field of the record type, in the order in which it tells them: which member it takes, or
        // -1.
        std::vector<int> plan;
    };

    // Up to three bytes give seven bits each, with the high bit saying that more follow; a fourth
    // gives all eight. So 0x82 0x2c is 2 * 128 + 44 = 300, and four bytes of 0xff make 0x1fffffff,
    // the largest.
    uint32_t u29() {
        uint32_t value = 0;
        for (int i = 0; i < 3; ++i) {
            const uint8_t byte = in_.u8();
            value = value << 7 | (byte & 0x7f);
            if (byte < 0x80) return value;
        }
        return value << 8 | in_.u8();
    }

    // Texts are views on the data, also those that are only referred to.
    std::string_view string() {
        const uint32_t head = u29();
        // A clear lowest bit marks a reference: head 2 is text number 1, while head 7 is a new
        // text of three bytes.
        if (!(head & 1)) {
            if (head >> 1 >= strings_.size()) throw DataError("reference to an unknown text");
            return strings_[head >> 1];
        }
        const auto part = in_.bytes(head >> 1);
        const std::string_view text(reinterpret_cast<const char*>(part.data()), part.size());
        // The empty text gets no number, here as in Writer::string(); counting it would shift the
        // later references.
        if (!text.empty()) strings_.push_back(text);
        return text;
    }

    // With the lowest bit of the head clear, the rest is the number of an earlier object;
    // otherwise it is the size or count that read() gets. An object takes its number before its
    // content is read, so nested ones come after it.
    template <class Read>
    Value shared(Read read) {
        const uint32_t head = u29();
        if (!(head & 1)) return referred(head >> 1);
        return remembered([&] { return read(head >> 1); });
    }

    Value list(uint32_t count) {
        List entries;
        // The count is only claimed by the data, so at most 64 places are reserved ahead; beyond
        // that the list grows with entries really read.
        entries.reserve(std::min(count, 64u));
        while (count--) entries.push_back(value());
        return entries;
    }

    template <class Read>
    Value vector(Read read) {
        return shared([&](uint32_t count) {
            in_.u8(); // whether its length is fixed
            List entries;
            while (count--) {
                charge(sizeof(Value));
                entries.push_back(read());
            }
            return Value(std::move(entries));
        });
    }

    void members(Record& record) {
        for (std::string_view name = string(); !name.empty(); name = string()) {
            charge(name.size() + sizeof(std::string));
            record.members.emplace_back(name, value());
        }
    }

    // A list that has named members, too, becomes a record whose entries are named by their index.
    Value array(uint32_t count) {
        // The data brings the named members first and the entries after them. One member a and two
        // entries give a record with the names a, 0 and 1, in this order.
        auto record = make<Record>();
        members(*record);
        Value entries = list(count);
        if (record->members.empty()) return entries;
        for (size_t i = 0; i < count; ++i) {
            charge(sizeof(std::string) + sizeof(Value));
            record->members.emplace_back(std::to_string(i), entries[i]);
        }
        return record;
    }

    // Bit 1 clear means a class told before, bit 3 that objects may bring further members, and the
    // bits from 4 on count the members: 0x2b tells a new class with two members and room for more.
    // The result is an index, since traits_ may move in memory when nested objects add classes.
    size_t traits(uint32_t head) {
        if (!(head & 2)) {
            if (head >> 2 >= traits_.size()) throw DataError("reference to an unknown class");
            return head >> 2;
        }
        if (head & 4) throw DataError("an object in a layout of its own");
        Traits traits;
        traits.dynamic = head & 8;
        traits.name = string();
        if (!left.classes && !traits.name.empty()) throw DataError("an object of a class");
        uint32_t count = head >> 4;
        // Each member name takes at least one byte, so a count above the bytes left cannot be met
        // and is refused before memory is charged.
        if (count > in_.left()) throw DataError("data ends too early");
        charge(count * sizeof(std::string_view));
        while (count--) traits.members.push_back(string());
        const auto alias = aliases().byName.find(traits.name);
        if (alias != aliases().byName.end()) traits.alias = &alias->second;
        traits_.push_back(std::move(traits));
        return traits_.size() - 1;
    }

    Value object() {
        const uint32_t head = u29();
        if (!(head & 1)) return referred(head >> 1);
        const size_t kind = traits(head);
        return remembered([&] { return traits_[kind].alias ? typed(kind) : plain(kind); });
    }

    Value plain(size_t kind) {
        auto record = make<Record>();
        record->alias = traits_[kind].name;
        charge(sizeof(Record));
        const size_t count = traits_[kind].members.size();
        record->members.reserve(std::min<size_t>(count, 64));
        for (size_t i = 0; i < count; ++i) {
            // Looked up anew in each round, because value() may add classes and move traits_. The
            // view itself points into the data and stays valid.
            const std::string_view name = traits_[kind].members[i];
            charge(name.size() + sizeof(std::string));
            record->members.emplace_back(name, value());
        }
        if (traits_[kind].dynamic) members(*record);
        return record;
    }

    // Reads the members first and then hands them to the fields of a new record. Members without a
    // field are dropped, and fields without a member keep what make() gave them.
    Value typed(size_t kind) {
        charge(traits_[kind].alias->size);
        const Ref<Described> record = traits_[kind].alias->make();
        // The members of all objects that are being read lie on one stack.
        const size_t first = values_.size(), count = traits_[kind].members.size();
        for (size_t i = 0; i < count; ++i) {
            // Nested typed objects use the same stack above this point and cut it back before they
            // return, so the members of this object end up side by side from first on.
            Value member = value();
            values_.push_back(std::move(member));
        }
        // Fields take their members by the plan, which the first object of a class makes.
        Traits& traits = traits_[kind];
        eachField(*record, [&, next = size_t(0)](std::string_view name, Field& field) mutable {
            // Only the first object gets here, once per field; later ones reuse the plan, which
            // needs eachField() to keep its order. Members id and name for fields name, id and
            // level make the plan 1, 0, -1.
            if (next == traits.plan.size()) {
                const auto found = std::find(traits.members.begin(), traits.members.end(), name);
                traits.plan.push_back(found == traits.members.end() ? -1
                                                                    : int(found - traits.members.begin()));
            }
            const int member = traits.plan[next++];
            if (member >= 0) field.set(values_[first + size_t(member)]);
        });
        values_.resize(first);
        if (traits_[kind].dynamic) {
            Record more;
            members(more);
            for (const auto& [name, member] : more.members)
                if (record->hasField(name)) record->update(name, member);
        }
        return record;
    }

    ByteReader in_;
    std::vector<std::string_view> strings_;
    std::vector<Traits> traits_;
    std::vector<Value> values_;
};

class Writer {
public:
    Bytes take() { return out_.take(); }

    void value(const Value& value) {
        if (value.isNull()) {
            out_.u8(nullMarker);
        } else if (value.isBool()) {
            out_.u8(value.truth() ? trueMarker : falseMarker);
        } else if (value.isNumber()) {
            number(value.number());
        } else if (value.isText()) {
            out_.u8(stringMarker);
            string(value.text());
        } else if (value.isDate()) {
            out_.u8(dateMarker);
            u29(1);
            out_.f64(value.date().epochMilliseconds);
            // Dates are never written as references, but Reader numbers them, so they must be
            // counted to keep later references right.
            ++objectCount_;
        } else if (value.isBytes()) {
            if (!begin(bytesMarker, &value.bytes())) return;
            length(value.bytes().size());
            out_.bytes(value.bytes());
        } else if (value.isList()) {
            if (!begin(arrayMarker, &value.list())) return;
            length(value.list().size());
            u29(1); // no named members
            nested([&] {
                for (const Value& entry : value.list()) this->value(entry);
            });
        } else if (const Ref<Record> record = value.record()) {
            if (begin(objectMarker, record.get())) nested([&] { plain(*record); });
        } else if (const Ref<Described> described = value.object<Described>()) {
            if (begin(objectMarker, described.get())) nested([&] { typed(*described); });
        } else {
            out_.u8(nullMarker); // an object that cannot tell what it holds
        }
    }

private:
    template <class Write>
    void nested(Write write) {
        // The 65th container inside one another is refused. An object met again inside itself does
        // not get here, since begin() turns the second visit into a reference.
        if (++depth_ > Amf3Limits().depth) throw DataError("value is nested too deeply");
        write();
        --depth_;
    }

    void u29(uint32_t value) {
        if (value >= 1u << 29) throw DataError("value is too large");
        if (value >= 1u << 21) {
            out_.u8(static_cast<uint8_t>(value >> 22 | 0x80));
            out_.u8(static_cast<uint8_t>(value >> 15 | 0x80));
            out_.u8(static_cast<uint8_t>(value >> 8 | 0x80));
            out_.u8(static_cast<uint8_t>(value));
            return;
        }
        if (value >= 1u << 14) out_.u8(static_cast<uint8_t>(value >> 14 | 0x80));
        if (value >= 1u << 7) out_.u8(static_cast<uint8_t>(value >> 7 | 0x80));
        out_.u8(value & 0x7f);
    }

    void length(size_t size) {
        // One bit of the 29 goes to the mark for content in place, which leaves 28 for the size: 3
        // is written as 7.
        if (size >= 1u << 28) throw DataError("value is too large");
        u29(static_cast<uint32_t>(size) << 1 | 1);
    }

    void number(double number) {
        const int32_t whole = toInt(number);
        // Negative zero stays a double, since an integer would lose its sign. NaN equals nothing
        // and goes the same way.
        if (whole == number && !(whole == 0 && std::signbit(number)) && whole >= smallestInteger &&
            whole <= largestInteger) {
            out_.u8(integerMarker);
            // Keeps the low 29 bits of the two's complement, so -1 becomes 0x1fffffff.
            u29(static_cast<uint32_t>(whole) & 0x1fffffff);
        } else {
            out_.u8(doubleMarker);
            out_.f64(number);
        }
    }

    void string(std::string_view text) {
        if (text.empty()) return u29(1);
        const auto [entry, isNew] = strings_.try_emplace(std::string(text), strings_.size());
        if (!isNew) return u29(entry->second << 1);
        length(text.size());
        out_.text(text);
    }

    // Writes the marker and, for an object that was written before, the reference to it.
    bool begin(Marker marker, const void* object) {
        out_.u8(marker);
        // Objects are told apart by address, so two equal lists in different places are both
        // written out. The number is given before the content is written, as in Reader.
        const auto [entry, isNew] = objects_.try_emplace(object, objectCount_);
        if (isNew)
            ++objectCount_;
        else
            u29(entry->second << 1);
        return isNew;
    }

    // A class with named members is told once, then referred to. Returns false when it has no name: then its
    // objects bring their members' names along.
    bool traits(const std::string& alias, const std::string& key, const std::vector<std::string>& names) {
        const auto [entry, isNew] = traits_.try_emplace(key, traits_.size());
        if (!isNew) {
            u29(entry->second << 2 | 1);
        } else {
            // 0xb tells a class without name and members whose objects bring their own; two names
            // give 0x23.
            u29(alias.empty() ? 0xb : static_cast<uint32_t>(names.size()) << 4 | 3);
            string(alias);
            for (const std::string& name : names) string(name);
        }
        return !alias.empty();
    }

    void plain(const Record& record) {
        // The key holds the member names too, so records of one alias with different members get a
        // class each: alias item with id and n makes item, id and n joined by line breaks.
        std::string key = record.alias;
        std::vector<std::string> names;
        if (!record.alias.empty())
            for (const auto& member : record.members)
                names.push_back(member.first), key += '\n' + member.first;
        const bool named = traits(record.alias, key, names);
        for (const auto& [name, member] : record.members) {
            if (!named && name.empty()) continue; // would end the object
            if (!named) string(name);
            value(member);
        }
        if (!named) string("");
    }

    void typed(Described& record) {
        const auto alias = aliases().names.find(typeid(record));
        const bool known = alias != aliases().names.end();
        const std::string name = known ? alias->second : "";
        // The leading line break keeps this key apart from that of a plain record with the same
        // alias, whose members may differ.
        const std::string key = known ? "\n" + name : "";
        std::vector<std::string> names;
        if (known && !traits_.contains(key)) {
            eachField(record, [&](std::string_view field, Field&) { names.emplace_back(field); });
        }
        traits(name, key, names);
        eachField(record, [&](std::string_view field, Field& slot) {
            if (!known) string(field);
            const Value member = slot.get();
            value(member);
            // What was made for the occasion must not leave its address to the next one.
            if (!member.isNumber() && !member.isText()) kept_.push_back(member);
        });
        if (!known) string("");
    }

    ByteWriter out_{std::endian::big};
    std::unordered_map<std::string, uint32_t> strings_;
    std::unordered_map<const void*, uint32_t> objects_;
    // Not the size of objects_, because dates take a number without an entry there.
    uint32_t objectCount_ = 0;
    std::unordered_map<std::string, uint32_t> traits_;
    std::vector<Value> kept_;
    int depth_ = 0;
};

} // namespace

void detail::addAlias(std::string_view alias, std::type_index type, size_t size, MakeRecord make) {
    aliases().byName.insert_or_assign(std::string(alias), Alias{size, make});
    aliases().names.try_emplace(type, alias);
}

Value detail::readAmf3(ByteReader& in, Amf3Limits& left) {
    const size_t start = in.position();
    Reader reader(in.bytes(in.left()), left);
    // bytes() moved the caller's reader to the end. It is put back before reading, so that it
    // stands at the start again if reading throws, and then skips only what the value took.
    in.seek(start);
    Value value = reader.value();
    in.skip(reader.position());
    return value;
}

Value readAmf3(ByteReader& in, const Amf3Limits& limits) {
    Amf3Limits left = limits;
    return detail::readAmf3(in, left);
}

Value decodeAmf3(std::span<const uint8_t> data, const Amf3Limits& limits) {
    ByteReader in(data);
    return readAmf3(in, limits);
}

Bytes encodeAmf3(const Value& value) {
    Writer writer;
    writer.value(value);
    return writer.take();
}

} // namespace platform
