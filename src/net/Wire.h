// One payload, told once. A message lists its fields in wire order in one function; the same function decodes
// and encodes it, so that both ends of a line and the tests share it.
//
//     struct RolePick : SendVo {
//         uint32_t account = 0, ticket = 0;
//         std::string name;
//         void layout(Wire& w) override { w.u32(account); w.u32(ticket); w.text(name, 320); }
//     };
//
// Numbers are little-endian. The method names the width and sign on the wire; the field may have another type
// and keeps the low bits, or the sign, of what it is given. Reading beyond the payload's end is a DataError.
#pragma once

#include "platform/core/Object.h"
#include "platform/data/Bytes.h"
#include "platform/text/Utf8.h"

#include <limits>

namespace net {

// A list as it came from outside: an entry that is not there reads as 0, "" or null.
template <class T>
struct Checked : std::vector<T> {
    using std::vector<T>::vector;
    const T& operator[](size_t index) const {
        static const T none{};
        return index < this->size() ? *(this->begin() + index) : none;
    }
};

class Wire {
public:
    // Decodes.
    explicit Wire(std::span<const uint8_t> payload) : in_(payload) {}
    // Encodes.
    explicit Wire(platform::ByteWriter& out) : in_({}), out_(&out) {}

    bool reading() const { return !out_; }
    // Bytes that are still to be read.
    size_t left() const { return in_.left(); }

    template <class T>
    void u8(T& field) {
        number<uint8_t>(field);
    }
    template <class T>
    void i8(T& field) {
        number<int8_t>(field);
    }
    template <class T>
    void u16(T& field) {
        number<uint16_t>(field);
    }
    template <class T>
    void i16(T& field) {
        number<int16_t>(field);
    }
    template <class T>
    void u32(T& field) {
        number<uint32_t>(field);
    }
    template <class T>
    void i32(T& field) {
        number<int32_t>(field);
    }
    // Several 32-bit numbers in a row.
    template <class... T>
    void u32s(T&... fields) {
        (u32(fields), ...);
    }
    template <class... T>
    void i32s(T&... fields) {
        (i32(fields), ...);
    }
    // Two numbers in one of 32 bits: the first times `base`, and the second.
    template <class High, class Low>
    void packed(High& high, Low& low, uint32_t base) {
        uint32_t both = static_cast<uint32_t>(high) * base + static_cast<uint32_t>(low);
        u32(both);
        high = static_cast<High>(both / base);
        low = static_cast<Low>(both % base);
    }
    // A value that is kept behind a getter and a setter: `vo.setFace(w.pass<uint8_t>(vo.face()))`.
    template <class Width, class T>
    [[nodiscard]] T pass(T value) {
        number<Width>(value);
        return value;
    }
    // Bytes that this client has no use for: dropped, and written as 0.
    void skip(size_t count);

    // A text in a field of a fixed width, filled up with zeros; a longer one is cut there.
    void text(std::string& field, size_t width);
    // A text behind its length. One that is too long for the length is cut between two characters.
    template <class Length = uint8_t>
    void counted(std::string& field) {
        size_t length = platform::cutToBytes(field, std::numeric_limits<Length>::max()).size();
        number<std::make_unsigned_t<Length>>(length);
        raw(field, length);
    }
    // Texts behind their number. Those that do not come keep what they hold, further ones are dropped.
    template <class Count = uint8_t, class Length = uint8_t, class... Text>
    void texts(Text&... fields) {
        Count n = sizeof...(fields);
        number<Count>(n);
        std::string further;
        std::string* const slots[] = {&fields..., &further};
        for (int i = 0; i < n; ++i) counted<Length>(*slots[std::min<size_t>(i, sizeof...(fields))]);
    }
    // A text that fills the payload up to its end.
    void closing(std::string& field) { raw(field, out_ ? field.size() : left()); }
    // Bytes as they are, as many as another field said.
    void raw(std::string& field, size_t length);

    // A list behind its count. `entry(T&)` or `entry(T&, index)` tells one entry; of a list of handles it
    // gets the object. A signed count below 0 is an empty list.
    template <class Count, class Entries, class Entry>
    void list(Entries& entries, Entry entry) {
        this->entries(entries, count<Count>(entries), entry);
    }
    // The same in two steps, where other fields stand between the count and the entries or the count is
    // fixed.
    template <class Count, class Entries>
    int64_t count(const Entries& entries) {
        int64_t n = std::min<int64_t>(std::ssize(entries), std::numeric_limits<Count>::max());
        number<Count>(n);
        return n;
    }
    template <class Entries, class Entry>
    void entries(Entries& entries, int64_t count, Entry entry) {
        if (!out_) entries.clear();
        for (int64_t i = 0; i < count; ++i) {
            const size_t before = in_.position();
            if (!out_) entries.push_back(blank<Entries>());
            // A list that is shorter than the layout wants is filled up with empty entries.
            auto beyond = i < std::ssize(entries) ? typename Entries::value_type() : blank<Entries>();
            auto& slot = i < std::ssize(entries) ? entries.at(i) : beyond;
            auto& content = [&]() -> auto& {
                if constexpr (isHandle<Entries>)
                    return *slot;
                else
                    return slot;
            }
            ();
            if constexpr (std::is_invocable_v<Entry, decltype(content), int64_t>)
                entry(content, i);
            else
                entry(content);
            // The count comes from outside: only entries that are really there may cost time and memory.
            if (!out_ && in_.position() == before) throw platform::DataError("entry without content");
        }
    }

private:
    template <class Width, class T>
    void number(T& field) {
        if (out_)
            write(static_cast<Width>(field));
        else
            field = static_cast<T>(read<Width>());
    }
    template <class Width>
    Width read() {
        if constexpr (sizeof(Width) == 1) return static_cast<Width>(in_.u8());
        if constexpr (sizeof(Width) == 2) return static_cast<Width>(in_.u16());
        if constexpr (sizeof(Width) == 4) return static_cast<Width>(in_.u32());
    }
    template <class Width>
    void write(Width value) {
        if constexpr (sizeof(Width) == 1) out_->u8(static_cast<uint8_t>(value));
        if constexpr (sizeof(Width) == 2) out_->u16(static_cast<uint16_t>(value));
        if constexpr (sizeof(Width) == 4) out_->u32(static_cast<uint32_t>(value));
    }
    template <class Entries>
    static constexpr bool isHandle = requires(typename Entries::value_type t) {
        t.get();
    };
    template <class Entries>
    static auto blank() {
        using T = typename Entries::value_type;
        if constexpr (isHandle<Entries>)
            return platform::make<std::remove_reference_t<decltype(*std::declval<T>())>>();
        else
            return T();
    }
    platform::ByteReader in_;
    platform::ByteWriter* out_ = nullptr;
};

} // namespace net
