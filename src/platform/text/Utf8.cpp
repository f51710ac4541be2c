#include "platform/text/Utf8.h"

#include <algorithm>

namespace platform {

uint32_t nextCharacter(std::string_view text, size_t& offset) {
    const auto byte = [&](size_t i) { return i < text.size() ? static_cast<uint8_t>(text[i]) : 0u; };
    const uint32_t first = byte(offset);
    const int more = first < 0x80 ? 0 : first >= 0xC2 && first < 0xE0 ? 1 : first < 0xF0 ? 2 : 3;
    uint32_t character = more == 0 ? first : first & (0x3F >> more);
    bool sound = first < 0x80 || (first >= 0xC2 && first < 0xF5);
    for (int i = 1; i <= more && sound; ++i) {
        const uint32_t next = byte(offset + i);
        sound = (next & 0xC0) == 0x80;
        character = character << 6 | (next & 0x3F);
    }
    // Longer than needed, halves of pairs, beyond the last character.
    if (more == 2) sound = sound && character >= 0x800 && (character < 0xD800 || character > 0xDFFF);
    if (more == 3) sound = sound && character >= 0x10000 && character <= 0x10FFFF;
    offset += sound ? more + 1 : 1;
    return sound ? character : 0xFFFD;
}

void appendCharacter(std::string& text, uint32_t c) {
    if (c > 0x10FFFF || (c >= 0xD800 && c <= 0xDFFF)) c = 0xFFFD;
    if (c < 0x80) {
        text += static_cast<char>(c);
        return;
    }
    const int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    text += static_cast<char>((0xFF00 >> (more + 1)) | (c >> (6 * more)));
    for (int i = more - 1; i >= 0; --i) text += static_cast<char>(0x80 | ((c >> (6 * i)) & 0x3F));
}

std::string soundText(std::string_view text) {
    std::string sound;
    sound.reserve(text.size());
    for (size_t i = 0; i < text.size();) {
        const uint32_t character = nextCharacter(text, i);
        if (character == '\r') {
            sound += '\n';
            if (i < text.size() && text[i] == '\n') ++i;
        } else if (character != 0) {
            appendCharacter(sound, character);
        }
    }
    return sound;
}

size_t characterBefore(std::string_view text, size_t offset) {
    offset = std::min(offset, text.size());
    while (offset > 0 && (static_cast<uint8_t>(text[--offset]) & 0xC0) == 0x80) {
    }
    return offset;
}

size_t unitsOf(std::string_view text) {
    size_t units = 0;
    for (size_t i = 0; i < text.size();) units += nextCharacter(text, i) > 0xFFFF ? 2 : 1;
    return units;
}

size_t gb2312BytesOf(std::string_view text) {
    size_t bytes = 0;
    for (size_t i = 0; i < text.size();) bytes += nextCharacter(text, i) < 0x80 ? 1 : 2;
    return bytes;
}

std::string_view cutToUnits(std::string_view text, size_t units) {
    size_t end = 0;
    for (size_t i = 0; i < text.size(); end = i) {
        const size_t size = nextCharacter(text, i) > 0xFFFF ? 2 : 1;
        if (size > units) break;
        units -= size;
    }
    return text.substr(0, end);
}

std::string_view cutToBytes(std::string_view text, size_t bytes) {
    // A character's later bytes are the only ones that begin with the bits 10.
    while (bytes > 0 && bytes < text.size() && (static_cast<uint8_t>(text[bytes]) & 0xC0) == 0x80) --bytes;
    return text.substr(0, bytes);
}

} // namespace platform
