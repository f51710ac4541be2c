/*
 * Scans a notice from left to right and turns its bracketed pieces into links, copying everything
 * else as it stands. getLinkContent finds where a piece starts and ends, and linkOf chooses the
 * label and colour by the piece's kind. The piece's inner text becomes the link's target.
 */
#include "modules/chat/SystemMsgLogic.h"

#include "config/GameConfig.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/ChatLink.h"
#include "widgets/ItemLooks.h"

namespace modules::chat::SystemMsgLogic {

using config::GameConfig;
using platform::StringUtils;
using stores::LinkConstType;

namespace {

// `inner` is a piece without its angle brackets.
std::string linkOf(std::string_view inner) {
    // Positions in the split piece, counted from 0: in "1_name_owner_id_type" the type is field 4.
    constexpr size_t itemTypeField = 4, qualityField = 6;
    // Only a complete link tells where a name with "_" in it ends.
    auto fields = StringUtils::split(inner, "_");
    if (const auto link = stores::ChatLink::parse(inner)) {
        fields = {link->kind, link->name};
        for (const int32_t number : link->numbers) fields.push_back(std::to_string(number));
    }
    // A field that the piece lacks counts as 0, so short pieces are never read past their end.
    const auto number = [&](size_t field) {
        return field < fields.size() ? platform::toInt(platform::parseNumber(fields[field])) : 0;
    };
    const std::string& kind = fields[0];
    const std::string name = platform::escapeMarkup(fields[1]);
    const auto thing = [&](int32_t quality) {
        return StringUtils::htmlLink("【" + name + "】", GameConfig::noticeColor(quality), inner);
    };

    if (kind == LinkConstType::ITEM_LINK_TYPE) return thing(widgets::itemQuality(number(itemTypeField)));
    if (kind == LinkConstType::PET_LINK_TYPE || kind == LinkConstType::MOUNT_LINK_TYPE)
        return thing(number(qualityField));
    if (kind == LinkConstType::ROLE_LINK_TYPE) {
        const uint32_t colour =
            platform::parseColour(GameConfig::configXML()["systemChatLinkColor"]["man"].text());
        return StringUtils::htmlLink("[" + name + "]", colour, inner);
    }
    // A piece of another kind goes back into the text with its brackets.
    return "<" + std::string(inner) + ">";
}

bool startsPiece(std::string_view text) {
    // The kind is a single digit, followed at once by an underscore; linkOf needs that second
    // field for the name.
    return text.size() > 2 && text[0] == '<' && text[1] >= '0' && text[1] <= '9' && text[2] == '_';
}

} // namespace

std::string getLinkContent(std::string_view text) {
    std::string result;
    while (!text.empty()) {
        // A line break before the closing bracket means that this is no piece, and its "<" is then
        // copied like any other character. For "<1_a>" the end is 4, the inner text "1_a", and 5
        // characters are consumed.
        const size_t end = startsPiece(text) ? text.find_first_of(">\n") : text.npos;
        if (end != text.npos && text[end] == '>') {
            result += linkOf(text.substr(1, end - 1));
            text.remove_prefix(end + 1);
        } else {
            result += text.front();
            text.remove_prefix(1);
        }
    }
    return result;
}

} // namespace modules::chat::SystemMsgLogic
