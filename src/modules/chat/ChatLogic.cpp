/*
 * Gives chat text its common look: honour titles before names, the text format and padding for the
 * two screen sizes, and the step from a stored line to a rich text field. A title is found by
 * comparing the role's id with those of the two champions at the time of the call, so a name that
 * was already written keeps its title when a champion changes.
 */
#include "modules/chat/ChatLogic.h"

#include "config/UiConfig.h"
#include "platform/text/Markup.h"
#include "stores/ChatCommonData.h"
#include "stores/QuizDataPools.h"
#include "stores/WarfareCommon.h"

namespace modules::chat::ChatLogic {

using config::UiConfig;

HonorType getTalkerHonorType(int32_t roleId) {
    // Without this, role 0 would count as champion whenever a champion's id is 0 as well.
    if (roleId == 0) return HonorType::NONE;
    const bool wonQuiz = roleId == stores::QuizDataPools::kingId;
    if (roleId == stores::WarfareCommon::kingId) return wonQuiz ? HonorType::GAMEKING : HonorType::KING_WU;
    return wonQuiz ? HonorType::KING_WEN : HonorType::NONE;
}

std::string getRealUserName(int32_t roleId, std::string_view name, bool coloured, bool bracketed) {
    constexpr std::string_view titles[] = {"", "[武皇]", "[文帝]", "[岚渊大帝]"}; // by HonorType
    std::string title(titles[size_t(getTalkerHonorType(roleId))]);
    // Only the title is coloured here; the name keeps the colour of the text around it.
    if (coloured && !title.empty()) title = platform::coloured("#FF00F0", title);
    const std::string escaped = platform::escapeMarkup(name);
    return title + (bracketed ? "[" + escaped + "]" : escaped);
}

platform::TextFormat getChatFormat(int32_t size) {
    constexpr int32_t smallerBy = 8;
    platform::TextFormat format;
    // The default of 33 becomes 25 when the layout is not large.
    format.size = UiConfig::isLarge() ? size : size - smallerBy;
    format.colour = 0xffffff;
    format.leading = 2;
    return format;
}

int32_t getChatPadding() {
    return UiConfig::isLarge() ? 20 : 10;
}

void appendLine(ui::UiRichTextField& field, const stores::ChatOutputVo& line, bool layout) {
    if (!line.value) return;
    ui::UiRichTextField::Sprites sprites;
    // The type of each sprite is kept, since a text is the id of a clip and a number that of a
    // face.
    for (const platform::Value& sprite : line.sprite) {
        if (sprite.isText())
            sprites.emplace_back(sprite.text());
        else
            sprites.emplace_back(sprite.integer());
    }
    field.append(*line.value, std::move(sprites), layout);
}

} // namespace modules::chat::ChatLogic
