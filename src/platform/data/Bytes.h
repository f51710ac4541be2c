// Bounded reading and writing of binary data in either byte order. Reading beyond the end is an error that
// the reader of a file or a frame catches once, at its top.
#pragma once

#include <algorithm>
#include <bit>
#include <cstdint>
#include <cstring>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace platform {

struct DataError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Reads through a view and owns nothing, so the data must outlive the reader and the parts that
// bytes() returns. The position moves only in bytes() and seek(), which both check it, so it never
// passes the end; a read that throws leaves it where it was.
class ByteReader {
public:
    explicit ByteReader(std::span<const uint8_t> data, std::endian order = std::endian::little)
        : data_(data), order_(order) {}

    uint8_t u8() { return number<uint8_t>(); }
    int8_t i8() { return number<int8_t>(); }
    uint16_t u16() { return number<uint16_t>(); }
    int16_t i16() { return number<int16_t>(); }
    uint32_t u32() { return number<uint32_t>(); }
    int32_t i32() { return number<int32_t>(); }
    uint64_t u64() { return number<uint64_t>(); }
    double f64() { return std::bit_cast<double>(number<uint64_t>()); }

    std::span<const uint8_t> bytes(size_t count) {
        // Compared with what is left, since position_ + count could overflow for a huge count.
        if (count > left()) throw DataError("data ends too early");
        const auto part = data_.subspan(position_, count);
        position_ += count;
        return part;
    }
    // Bytes as they are; a text of a fixed width ends at its first zero.
    std::string text(size_t count) {
        const auto part = bytes(count);
        return std::string(reinterpret_cast<const char*>(part.data()), part.size());
    }
    // Takes the whole width off the data whatever the text's length: ab and six zeros at width 8
    // give ab and move on by 8. Without a zero the text fills the width.
    std::string paddedText(size_t width) {
        std::string text = this->text(width);
        text.resize(strnlen(text.data(), width));
        return text;
    }
    void skip(size_t count) { bytes(count); }

    size_t left() const { return data_.size() - position_; }
    size_t position() const { return position_; }
    void seek(size_t position) {
        if (position > data_.size()) throw DataError("position beyond the data");
        position_ = position;
    }

private:
    template <class T>
    T number() {
        const auto part = bytes(sizeof(T));
        std::make_unsigned_t<T> value = 0;
        for (size_t i = 0; i < sizeof(T); ++i) {
            // The bytes 0x12 0x34 make 0x3412 in little order and 0x1234 in big. The widening to
            // 64 bits in the next step is needed for shifts up to 56.
            const size_t shift = 8 * (order_ == std::endian::little ? i : sizeof(T) - 1 - i);
            value = static_cast<std::make_unsigned_t<T>>(value | uint64_t(part[i]) << shift);
        }
        return static_cast<T>(value);
    }

    std::span<const uint8_t> data_;
    std::endian order_;
    size_t position_ = 0;
};

class ByteWriter {
public:
    explicit ByteWriter(std::endian order = std::endian::little) : order_(order) {}

    void u8(uint8_t v) { data_.push_back(v); }
    void u16(uint16_t v) { number(v); }
    void u32(uint32_t v) { number(v); }
    void i32(int32_t v) { number(static_cast<uint32_t>(v)); }
    void u64(uint64_t v) { number(v); }
    void f64(double v) { number(std::bit_cast<uint64_t>(v)); }
    void bytes(std::span<const uint8_t> v) { data_.insert(data_.end(), v.begin(), v.end()); }
    void text(std::string_view v) { data_.insert(data_.end(), v.begin(), v.end()); }
    // Cut to the width, or filled up with zeros.
    void paddedText(std::string_view v, size_t width) {
        text(v.substr(0, width));
        // At width 8, abc gets five zeros; at width 2 it was cut to ab and the difference is 0,
        // never negative.
        data_.resize(data_.size() + width - std::min(v.size(), width));
    }

    const std::vector<uint8_t>& data() const { return data_; }
    // Gives the bytes away without copying; the writer is then done, and data() no longer holds
    // them.
    std::vector<uint8_t> take() { return std::move(data_); }
    size_t size() const { return data_.size(); }

private:
    template <class T>
    void number(T value) {
        for (size_t i = 0; i < sizeof(T); ++i) {
            // The mirror of ByteReader::number(), so both sides must be given the same order.
            const size_t shift = 8 * (order_ == std::endian::little ? i : sizeof(T) - 1 - i);
            data_.push_back(static_cast<uint8_t>(value >> shift));
        }
    }

    std::vector<uint8_t> data_;
    std::endian order_;
};

} // namespace platform
