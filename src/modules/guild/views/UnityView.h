// What all of the guild's views need: the store, the signals, and the common measures and texts.
#pragma once

#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Formats.h"
#include "widgets/View.h"

namespace modules::guild {

inline constexpr uint32_t orange = 0xff9000;

double gap();
// The height of a row that holds one button.
double buttonRowHeight();
// The height of a card with an icon and three lines.
double cardHeight();
// Markup for a caption with its value. Both are plain texts.
std::string captioned(std::string_view caption, std::string_view value,
                      uint32_t valueColour = colours::white);

// A row of columns, some of which have a smaller font.
class GuildRow : public ColumnRow {
protected:
    using ColumnRow::ColumnRow;
    void setTextSize(size_t column, uint32_t nominalSize);
};

// A pop-up that dims the stage and is closed together with the full-screen windows.
class ModalWindow : public PopUp {
public:
    using Manager = NormalWindowManager;
    using PopUp::PopUp;
    void construct() override;
};

} // namespace modules::guild
