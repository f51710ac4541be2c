/*
 * Lays out captioned widgets in rows and spreads rows that exceed the stage over several screens.
 * First fill places everything through put, then, on a later turn of the clock, splitIntoScreens
 * measures the free height and numbers the rows. Both work on the shared row list, which is never
 * empty.
 */
#include "app/Sheet.h"

#include "widgets/Buttons.h"

namespace app {

using config::Config;
using namespace platform;

// The base starts after fill, when the children are already there.
void Sheet::initUi() {
    fill();
    // The sheet's place on the stage is known once its window is built.
    platform::clock().soon(this, [this] { splitIntoScreens(); });
    UiPage::initUi();
}

void Sheet::put(std::string_view caption, Ref<DisplayObject> widget, double width, double height) {
    const auto title = make<ui::UiLabel>(std::string(caption), 0xb8a888, font(11));
    const auto* page = dynamic_cast<UiPage*>(widget.get());
    if (!width) width = page ? page->getWidth() : widget->width();
    if (!height) height = page ? page->getHeight() : widget->height();
    // A caption wider than its widget widens the place, so neighbours do not overlap.
    width = std::max(width, title->width());
    if (x_ + width > Config::STAGEWIDTH - scaled(40)) newRow();
    // Taken after newRow, because adding a row may move the others in memory.
    PlacedRow& row = rows_.back();
    title->moveTo(x_, row.top);
    widget->moveTo(x_, row.top + title->height() + 4);
    addChild(title);
    addChild(widget);
    row.objects.insert(row.objects.end(), {title, widget});
    row.height = std::max(row.height, title->height() + height);
    x_ += width + scaled(18);
}

void Sheet::putStates(std::string_view caption, const std::function<Ref<ui::UiButton>()>& makeButton) {
    const auto resting = makeButton(), pressed = makeButton(), disabled = makeButton();
    // The event alone gives the held look, without a touch.
    pressed->dispatch(ui::UiItem::SELECTED);
    disabled->setEnabled(false);
    if (x_ + 3 * (resting->getWidth() + scaled(40)) > Config::STAGEWIDTH) newRow(); // they stay together
    put(caption, resting);
    put("pressed", pressed);
    put("disabled", disabled);
}

void Sheet::newRow() {
    // A row without widgets is used again, so repeated calls leave no gaps.
    if (x_ == 0) return;
    rows_.push_back({{}, rows_.back().top + rows_.back().height + scaled(18)});
    x_ = 0;
}

void Sheet::splitIntoScreens() {
    double room = Config::STAGEHEIGHT - scaled(10);
    for (const DisplayObject* object = this; object; object = object->parent()) room -= object->y();
    if (rows_.back().top + rows_.back().height <= room) return;

    next_ = make<widgets::YellowButton>("下一屏 0/0", font(14));
    addChild(next_);
    next_->setName("nextScreen");
    next_->on(ui::UiButton::CLICKED, this, [this](Event&) { showScreen(screen_ + 1); });
    room -= next_->height();
    next_->moveTo(Config::STAGEWIDTH - scaled(40) - next_->width(), room);

    int screen = 0;
    double screenTop = 0;
    for (PlacedRow& row : rows_) {
        const bool overflows = row.top + row.height + scaled(8) > screenTop + room;
        // A row higher than the screen stays where it is if it already begins one; otherwise an
        // empty screen would come before it.
        if (overflows && row.top > screenTop && !row.objects.empty()) ++screen, screenTop = row.top;
        row.screen = screen;
        for (const auto& object : row.objects) object->setY(object->y() - screenTop);
    }
    showScreen(0);
}

void Sheet::showScreen(int screen) {
    const int count = rows_.back().screen + 1;
    // After the last screen the first follows: with three, 3 % 3 = 0.
    screen_ = screen % count;
    for (const PlacedRow& row : rows_)
        for (const auto& object : row.objects) object->setVisible(row.screen == screen_);
    next_->setLabel("下一屏 " + std::to_string(screen_ + 1) + "/" + std::to_string(count));
}

} // namespace app
