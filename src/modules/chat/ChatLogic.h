// Helpers of the chat that other features share: players' titles and the look of chat text.
#pragma once

#include "platform/text/TextField.h"
#include "ui/UiRichTextField.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace stores {
struct ChatOutputVo;
}

namespace modules::chat {

// The champion of the martial tournament, of the quiz, or of both.
enum class HonorType : uint32_t { NONE, KING_WU, KING_WEN, GAMEKING };

namespace ChatLogic {

HonorType getTalkerHonorType(int32_t roleId);
// Markup: the role's honour title, then his name, which is escaped here.
std::string getRealUserName(int32_t roleId, std::string_view name, bool coloured = false,
                            bool bracketed = false);

platform::TextFormat getChatFormat(int32_t size = 33);
int32_t getChatPadding();

// Adds a line of the history to a rich text. A line without text adds nothing.
void appendLine(ui::UiRichTextField& field, const stores::ChatOutputVo& line, bool layout = true);

} // namespace ChatLogic

} // namespace modules::chat
