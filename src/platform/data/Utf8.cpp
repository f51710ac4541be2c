#include "platform/data/Utf8.h"

namespace platform {

char32_t takeCharacter(std::string_view& text) {
    const auto at = [&](size_t i) { return static_cast<uint8_t>(text[i]); };
    const uint8_t first = at(0);
    const size_t size = first < 0x80   ? 1
                        : first < 0xc2 ? 0
                        : first < 0xe0 ? 2
                        : first < 0xf0 ? 3
                        : first < 0xf5 ? 4
                                       : 0;
    char32_t character = size > 1 ? first & (0x7f >> size) : first;
    bool sound = size > 0 && size <= text.size();
    for (size_t i = 1; i < size && sound; ++i) {
        sound = (at(i) & 0xc0) == 0x80;
        character = character << 6 | (at(i) & 0x3f);
    }
    // Too long a form, half of a pair, beyond the last character.
    if (sound && size == 3) sound = character >= 0x800 && (character < 0xd800 || character > 0xdfff);
    if (sound && size == 4) sound = character >= 0x10000 && character <= 0x10ffff;
    text.remove_prefix(sound ? size : 1);
    return sound ? character : 0xfffd;
}

void appendCharacter(std::string& text, char32_t c) {
    const auto add = [&](char32_t byte) { text += static_cast<char>(byte); };
    if (c < 0x80) return add(c);
    if (c < 0x800) return add(0xc0 | c >> 6), add(0x80 | (c & 0x3f));
    if (c >= 0x10000) add(0xf0 | c >> 18), add(0x80 | (c >> 12 & 0x3f));
    if (c < 0x10000) add(0xe0 | c >> 12);
    add(0x80 | (c >> 6 & 0x3f)), add(0x80 | (c & 0x3f));
}

bool validUtf8(std::string_view text) {
    while (!text.empty()) {
        const size_t before = text.size();
        if (takeCharacter(text) == 0xfffd && before - text.size() == 1) return false;
    }
    return true;
}

size_t length16(std::string_view text) {
    size_t units = 0;
    while (!text.empty()) units += takeCharacter(text) > 0xffff ? 2 : 1;
    return units;
}

size_t offset16(std::string_view text, size_t units) {
    return cut16(text, units).size();
}

std::string_view cut16(std::string_view text, size_t units) {
    std::string_view rest = text;
    while (!rest.empty()) {
        std::string_view next = rest;
        const size_t size = takeCharacter(next) > 0xffff ? 2 : 1;
        if (size > units) break;
        units -= size;
        rest = next;
    }
    return text.substr(0, text.size() - rest.size());
}

std::string_view cutBytes(std::string_view text, size_t bytes) {
    if (text.size() <= bytes) return text;
    // A character's later bytes are the only ones that begin with the bits 10.
    while (bytes > 0 && (text[bytes] & 0xc0) == 0x80) --bytes;
    return text.substr(0, bytes);
}

size_t lengthGb2312(std::string_view text) {
    size_t bytes = 0;
    while (!text.empty()) bytes += takeCharacter(text) < 0x80 ? 1 : 2;
    return bytes;
}

} // namespace platform
