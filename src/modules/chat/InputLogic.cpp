/*
 * Writes the short markers of the chat's input, and turns a text that contains them into markup
 * and a list of faces. getInput() goes through the text from the front and tries readFace(), then
 * readMarker(), at each position; if neither uses anything, one byte is copied. A reader that
 * returns 0 has left the input untouched. Markers refer to links by index, so the list passed in
 * must have the order in which the markers were numbered.
 */
#include "modules/chat/InputLogic.h"

#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "widgets/Faces.h"

#include <charconv>

namespace modules::chat::InputLogic {

using platform::StringUtils;
using stores::LinkConstType;

namespace {

constexpr std::string_view facePlace = "{f}";

// These two read from the start of the text into the input, and return how many bytes they have used.

size_t readFace(std::string_view text, Input& input) {
    constexpr size_t length = 4;
    if (text.size() < length || text[0] != '{' || text[3] != '}') return 0;
    const std::string_view digits = text.substr(1, 2);
    if (!StringUtils::isNumeric(digits)) return 0;
    const int32_t face = platform::toInt(platform::parseNumber(digits));
    if (face < 0 || face >= widgets::FaceFactory::COUNT) return 0;
    input.markup += facePlace;
    input.faces.emplace_back(face);
    return length;
}

size_t readMarker(std::string_view text, std::span<const InputLink> links, Input& input) {
    const bool isItem = text[0] == '[';
    if (!isItem && text[0] != '(') return 0;
    size_t index = 0;
    // from_chars() accepts neither blanks nor signs and reports overflow, so such an index leaves
    // the marker as plain text.
    const auto [digitsEnd, error] = std::from_chars(text.data() + 1, text.data() + text.size(), index);
    if (error != std::errc() || index >= links.size()) return 0;
    const auto& [link, colour] = links[index];
    if (link.kind != (isItem ? LinkConstType::ITEM_LINK_TYPE : LinkConstType::PET_LINK_TYPE)) return 0;

    // The name may hold a closing bracket itself, and the word filter may have changed it.
    const std::string_view rest = text.substr(size_t(digitsEnd - text.data()));
    if (!rest.starts_with(':')) return 0;
    // If the name is unchanged, the search starts behind it. For a link named "A]B" the rest
    // ":A]B]" is searched from 4 and the last bracket is found; a changed name is searched from 1
    // and ends at its first bracket.
    const size_t end =
        rest.find(isItem ? ']' : ')', rest.substr(1).starts_with(link.name) ? 1 + link.name.size() : 1);
    if (end == rest.npos) return 0;
    input.markup +=
        StringUtils::htmlLink("【" + platform::escapeMarkup(link.name) + "】", colour, link.text());
    // Counts from the start of the marker to its closing bracket. For "[0:AB]" the rest has 4
    // bytes and end is 3, which gives 6 - 4 + 3 + 1 = 6.
    return text.size() - rest.size() + end + 1;
}

} // namespace

std::string addFace(uint32_t face) {
    // Padded because readFace() wants exactly two digits: 5 becomes "{05}".
    return "{" + StringUtils::padLeft(std::to_string(face), "0", 2) + "}";
}

// The name is there for the player to read. The label that is sent comes from the link behind the
// index.
std::string addItem(size_t index, std::string_view name) {
    return "[" + std::to_string(index) + ":" + std::string(name) + "]";
}

std::string addPetCard(size_t index, std::string_view name) {
    return "(" + std::to_string(index) + ":" + std::string(name) + ")";
}

size_t getFaceNum(std::string_view text) {
    return getInput(text, {}).faces.size();
}

Input getInput(std::string_view text, std::span<const InputLink> links) {
    Input input;
    while (!text.empty()) {
        size_t used = readFace(text, input);
        if (used == 0) used = readMarker(text, links, input);
        if (used == 0) {
            input.markup += text[used++];
            // A typed mark would claim a face that is not in the list and shift those after it.
            // Testing the output, not the input, also catches marks that form when another is
            // removed: "{{f}f}" leaves nothing.
            if (input.markup.ends_with(facePlace))
                input.markup.resize(input.markup.size() - facePlace.size());
        }
        text.remove_prefix(used);
    }
    return input;
}

} // namespace modules::chat::InputLogic
