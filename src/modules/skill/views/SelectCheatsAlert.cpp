/*
 * Offers the books of one skill that match the colour of a slot, and sets the chosen one into the
 * slot or takes the present one out. The constructor collects the matching types; initUi() then
 * builds title, icons and text from top to bottom, each part placed by the bottom edge of the one
 * before, and sets the height at the end. types_ and icons_ run in parallel, so one index serves
 * both. A tap on an icon goes to select(), and the button to use(), which sends the request and
 * closes the pop-up.
 */
#include "modules/skill/views/SelectCheatsAlert.h"

#include "modules/skill/SkillLogic.h"
#include "modules/skill/SkillNetLogic.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"
#include "widgets/Panels.h"

namespace modules::skill {

using stores::CustomPools;

static constexpr uint32_t columns = 5;

static Layout layout() {
    return {"skill", "select"};
}

// The type must have a row. Those in types_ do, because the constructor leaves out types without
// one.
static std::string descriptionOf(int32_t type) {
    return bookRow(type)->getDes(CheatsLogic::levelOf(type));
}

SelectCheatsAlert::SelectCheatsAlert(const Slot& slot) : slot_(slot) {
    alertRenderId_ = "SelectCheatsAlert";
    const auto& books = CustomPools::skills().staticCheats;
    // A skill without books leaves types_ empty, and the pop-up then opens with its notice and a
    // disabled button.
    if (const auto found = books.find(slot.skillId); found != books.end())
        for (const int32_t type : *found->second)
            if (bookRow(type) && bookRow(type)->color == slot.color) types_.push_back(type);
}

void SelectCheatsAlert::initUi() {
    const double margin = layout().number("margin"), gap = layout().gap();
    // Five icons of 60 with gaps of 10 and margins of 20 would need 300 + 40 + 40 = 380. The width
    // is set before the base class builds the page.
    pageWidth_ = columns * CheatsIcon::size() + (columns - 1) * gap + 2 * margin;
    AlertRender::initUi();
    const Area bar{3, 3, pageWidth_ - 6, layout().number("titleHeight")};
    addTitle(bar);
    const double iconsBottom = addIcons({margin, bar.bottom() + gap});
    // The height is passed as 0 because addInfo() uses just the corner and the width; the page's
    // height follows from where the button ends up.
    addInfo({margin, iconsBottom + gap, pageWidth_ - 2 * margin, 0});
    pageHeight_ = Area(button_).bottom() + gap;
    background_->setHeight(pageHeight_);

    const auto held = std::ranges::find(types_, slot_.type);
    // Starts with the book in the slot, or with the first one if the slot is empty or its book
    // isn't listed. With types 11, 12 and 13 and 12 in the slot, index 1 is selected.
    if (!types_.empty()) select(held == types_.end() ? 0 : size_t(held - types_.begin()));
}

void SelectCheatsAlert::addTitle(const Area& bar) {
    addTitleBar(*this, bar, "选择秘籍", {.colour = colours::white});
    const auto close = add<CloseButton>();
    close->setName("closeSelection");
    place(close).right(bar).centreY(bar);
    close->onClick(this, [this] { closeRender(); });
}

double SelectCheatsAlert::addIcons(Point corner) {
    for (size_t i = 0; i < types_.size(); ++i) {
        const auto icon = icons_.emplace_back(add<CheatsIcon>());
        icon->setName("book" + std::to_string(types_[i]));
        icon->showBook(*bookRow(types_[i]));
        icon->on(UiItem::CANCEL_SELECTED, this, [this, i](Event&) { select(i); });
    }
    // Without icons there is no grid to measure, so the text moves up to where the icons would
    // have begun.
    if (icons_.empty()) return corner.y;
    return Area(placeGrid(icons_, columns, layout().gap(), layout().gap()).at(corner.x, corner.y)).bottom();
}

// There is room for the longest description, so that the button stays where it is.
void SelectCheatsAlert::addInfo(const Area& area) {
    const double gap = layout().gap() / 2;
    const auto divider = add<Background>(DivLine1, area.width);
    place(divider).at(area.x, area.y);
    heading_ = add<MarkupLabel>("暂无可放入的秘籍", colours::grey);
    place(heading_).left(area).below(divider, gap);
    description_ = add<Paragraph>(area.width, "", colours::white, fontSize(16));
    place(description_).left(area).below(heading_, gap);
    double height = 0;
    for (const int32_t type : types_) {
        // The texts are put in one after another just to measure how tall they wrap at this width.
        // select() later sets the one to be read.
        description_->setHtmlText(descriptionOf(type));
        height = std::max(height, description_->height());
    }
    button_ = add<YellowButton>("  使 用  ", fontSize());
    button_->setEnabled(false);
    place(button_).right(area).below(heading_, height + 2 * gap);
    button_->onClick(this, &SelectCheatsAlert::use);
}

// Needs an index within types_, which is why initUi() skips the call when there are no books.
void SelectCheatsAlert::select(size_t index) {
    constexpr double dimmed = 0.65;
    selected_ = types_[index];
    for (size_t i = 0; i < icons_.size(); ++i) {
        icons_[i]->setIsSelected(i == index);
        icons_[i]->setAlpha(i == index ? 1 : dimmed);
    }
    const config::CheatsCfgVo& book = *bookRow(selected_);
    heading_->setHtmlText(bookName(book) + "    " + bookLevel(book, colours::green));
    description_->setHtmlText(descriptionOf(selected_));
    button_->setLabel(selected_ == slot_.type ? "  卸 下  " : "  使 用  ");
    // Books that the hero doesn't own can be looked at but not used.
    button_->setEnabled(CustomPools::skills().getCheatsByType(selected_) != nullptr);
}

void SelectCheatsAlert::use() {
    // Looked up again at the press, since the request names the owned book by its id and not by
    // its type.
    const config::CheatsInfoVo* const owned = CustomPools::skills().getCheatsByType(selected_);
    if (!owned || owned->id <= 0) return;
    if (selected_ == slot_.type)
        SkillCheatsNetAction::unUseCheats(slot_.skillId, slot_.index);
    else
        SkillCheatsNetAction::useCheats(slot_.skillId, slot_.index, owned->id);
    // Closes without waiting for the answer; the plate is redrawn when updateSlot is raised.
    closeRender();
}

} // namespace modules::skill
