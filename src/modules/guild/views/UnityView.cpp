/*
 * Holds the measures and small helpers that the guild's views share; the sizes come from the
 * "unity" layout.
 */
#include "modules/guild/views/UnityView.h"

namespace modules::guild {

double gap() {
    return Layout("unity").gap();
}

double buttonRowHeight() {
    return Layout("unity").number("buttonRow");
}

double cardHeight() {
    // The layout's height is only a minimum. If it says 80 and three lines take 64 with gaps of
    // 10, the card becomes 84 high.
    return std::max(Layout("unity").number("cardHeight"), linesHeight(3, fontSize(16)) + 2 * gap());
}

std::string captioned(std::string_view caption, std::string_view value, uint32_t valueColour) {
    return inColour(colours::title, caption) + inColour(valueColour, value);
}

void GuildRow::setTextSize(size_t column, uint32_t nominalSize) {
    label(column).setTextSize(fontSize(nominalSize));
    // Centred again, since the new font changes the text's extent.
    place(Ref<UiLabel>(&label(column))).centre(cell(column));
}

void ModalWindow::construct() {
    PopUp::construct();
    dimStage();
}

} // namespace modules::guild
