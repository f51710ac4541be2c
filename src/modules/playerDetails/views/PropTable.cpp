/*
 * Builds one title and one value label per attribute in construct(), and later changes only the
 * values. setValues() matches texts to labels by index, so callers must keep to the order of the
 * titles; attack() and rate() prepare such texts.
 */
#include "modules/playerDetails/views/PropTable.h"

#include "widgets/Formats.h"

namespace modules::playerDetails {

void PropTable::construct() {
    constexpr uint32_t experienceColour = 0x06b3fb;
    UiPage::construct();
    const Layout layout("playerDetails");
    place(add<Background>("SubBg7")).fill(area());
    const Area inside = area().inset(2 * layout.gap(), layout.gap() / 2);
    const double width = inside.width / columns_;
    // The number of rows is rounded up: nine titles in two columns give (9 + 2 - 1) / 2 = 5 rows.
    // columns_ must not be zero.
    const double height = inside.height / ((titles_.size() + columns_ - 1) / columns_);
    for (size_t i = 0; i < titles_.size(); ++i) {
        // Index 5 in two columns lands in column 1 of row 2, both counted from zero.
        const Area cell(inside.x + i % columns_ * width, inside.y + i / columns_ * height, width, height);
        const uint32_t colour = titles_[i] == "经验" ? experienceColour : layout.colour("propFrontColor");
        const auto title = add<UiLabel>(titles_[i] + "：", colour, layout.fontSize());
        values_.push_back(add<MarkupLabel>("", layout.colour("propAfterColor"), layout.fontSize()));
        values_.back()->setName(titles_[i]);
        place(title).left(cell).centreY(cell);
        place(values_.back()).rightOf(title).top(title).within(cell);
    }
}

void PropTable::setValues(const std::vector<std::string>& values) {
    // Values beyond the last title are ignored.
    for (size_t i = 0; i < values_.size(); ++i) values_[i]->setHtmlText(i < values.size() ? values[i] : "");
}

std::string PropTable::attack(int64_t value) {
    constexpr uint32_t attackColour = 0xfb2306;
    return inColour(attackColour, value);
}

std::string PropTable::rate(int64_t hundredths) {
    // Divided as a double to keep the fraction: 50 becomes 0.5, not 0.
    return platform::numberText(double(hundredths) / 100) + "%";
}

} // namespace modules::playerDetails
