// The round icon of a skill book, or of a slot for one, in a ring of its colour.
#pragma once

#include "config/StaticRecords.h"
#include "widgets/View.h"

namespace modules::skill {

// The book's row, or null.
const config::CheatsCfgVo* bookRow(int32_t type);
// Markup: the book's name in the colour of its quality, and the level at which the hero has it.
std::string bookName(const config::CheatsCfgVo& book);
std::string bookLevel(const config::CheatsCfgVo& book, uint32_t learnedColour);

// A tap raises CANCEL_SELECTED.
class CheatsIcon : public BaseIcon {
public:
    CheatsIcon();
    void construct() override;

    static double size();
    void setColor(int32_t colour);
    // Shows a picture of the icon folder.
    void showPicture(int32_t icon);
    void showBook(const config::CheatsCfgVo& book);
};

} // namespace modules::skill
