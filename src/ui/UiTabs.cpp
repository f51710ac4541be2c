/*
 * Keeps one tab selected and shows the content that belongs to it. The strip and the paged view
 * number their buttons in order, and a click leads through tabSelectHandler() to setSelectIndex(),
 * which updates the buttons by comparing those numbers and then raises an event. The list and grid
 * views keep no tab index of their own: they listen for the strip's SELECTED, read its index and
 * hand the matching ids to their single list or grid. Their setData() also goes through showTab(),
 * so data and tab can change in either order.
 */
#include "ui/UiTabs.h"

namespace ui {

using namespace platform;

void UiTabButton::setStyle(std::string_view name, Skin skin) {
    if (name == SELECTED_SKIN)
        selectedSkin_ = std::move(skin);
    else
        UiButton::setStyle(name, std::move(skin));
}

void UiTabButton::setSelected(bool flag) {
    // Stored even where the look is left alone below, so isSelected() is right for a disabled tab
    // as well.
    selected_ = flag;
    if (!flag && !enabled()) return; // it goes on looking disabled
    setSkin(flag ? selectedSkin_ : normalSkin_);
    setLabelColor(flag ? selectColor_ : labelColor_);
    react(!flag && enabled());
}

// The strip

void UiTabButtons::construct() {
    UiPage::construct();
    init();
}

void UiTabButtons::init() {
    for (size_t i = 0; i < buttons_.size(); ++i) {
        UiTabButton& button = *buttons_[i];
        button.index = static_cast<uint32_t>(i);
        addChild(buttons_[i]);
        // From its own size, whatever those before it have.
        if (direction_ == UiFrameworkConfig::DIR_H)
            button.setX(double(i) * (button.width() + gap_));
        else
            button.setY(double(i) * (button.height() + gap_));
        button.on(UiButton::CLICKED, this, &UiTabButtons::tabSelectHandler);
    }
    setSelectIndex(0);
}

void UiTabButtons::tabSelectHandler(Event& event) {
    // Only taps are asked about; a call of setSelectIndex() from code goes past this check.
    if (!checkCanClick || checkCanClick())
        setSelectIndex(static_cast<UiTabButton*>(event.currentTarget)->index);
}

void UiTabButtons::setSelectedIndexUnEvent(uint32_t index) {
    // An index beyond the end is stored too and leaves no button selected.
    selectIndex_ = index;
    for (const auto& button : buttons_) button->setSelected(button->index == index);
}

void UiTabButtons::setSelectIndex(uint32_t index) {
    setSelectedIndexUnEvent(index);
    dispatch(UiItem::SELECTED);
}

void UiTabButtons::selectAllNull() {
    // selectIndex_ keeps its value, so selectIndex() still names the last tab.
    for (const auto& button : buttons_) button->setSelected(false);
}

void UiTabButtons::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    checkCanClick = nullptr;
}

// Pages

void UiTabPages::initUi() {
    UiPage::initUi();
    addChild(buttonContainer_);
    for (size_t i = 0; i < buttons_.size(); ++i) {
        buttons_[i]->index = static_cast<uint32_t>(i);
        buttons_[i]->on(UiButton::CLICKED, this, &UiTabPages::tabSelectHandler);
        buttonContainer_->addChild(buttons_[i]);
    }
    arrangeButtons();
    addChild(pageContainer_);
    setSelectIndex(0);
}

// Adds up the real sizes, so buttons may differ: in a row, widths 100 and 60 with a gap of 10 put
// the third button at 180.
void UiTabPages::arrangeButtons() {
    double offset = 0;
    for (const auto& button : buttons_) {
        if (direction_ == UiFrameworkConfig::DIR_H) {
            button->setX(offset);
            offset += button->width() + gap_;
        } else {
            button->setY(offset);
            offset += button->height() + gap_;
        }
    }
}

void UiTabPages::tabSelectHandler(Event& event) {
    setSelectIndex(static_cast<UiTabButton*>(event.currentTarget)->index);
}

void UiTabPages::setSelectIndex(uint32_t index) {
    selectIndex_ = index;
    for (const auto& button : buttons_) button->setSelected(button->index == index);
    // The container holds one page at most, so child 0 is the previous one; it stays in pages_ for
    // the next visit.
    if (pageContainer_->numChildren() > 0) pageContainer_->removeChildAt(0);
    // For an index beyond the end no page is shown, currentPage() gives null, and CHANGE is raised
    // all the same.
    if (index < pages_.size()) {
        const Ref<UiPage> page = pages_[index];
        if (!page->isInit()) page->initUi();
        pageContainer_->addChild(page);
    }
    dispatch(events::CHANGE);
}

UiPage* UiTabPages::currentPage() const {
    return pageContainer_->numChildren() > 0 ? dynamic_cast<UiPage*>(pageContainer_->getChildAt(0)) : nullptr;
}

void UiTabPages::moveBtnToTop() {
    swapChildren(buttonContainer_.get(), pageContainer_.get());
}

void UiTabPages::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    buttonContainer_->removeChildren();
    pageContainer_->removeChildren();
    for (const auto& button : buttons_) button->dispose();
    for (const auto& page : pages_)
        if (page) page->dispose();
}

// A list

void UiTabList::construct() {
    UiPage::construct();
    addChild(tabs_);
    tabs_->on(UiItem::SELECTED, this, &UiTabList::tabChanged);
    addChild(list_);
}

void UiTabList::setData(TabData data) {
    data_ = std::move(data);
    showTab();
}

void UiTabList::showTab() {
    const uint32_t tab = tabs_->selectIndex();
    if (!data_ || tab >= data_->size()) return;
    list_->setIndex(tab);
    list_->setData((*data_)[tab]);
}

void UiTabList::tabChanged() {
    showTab();
    if (data_) list_->setSelectIndex(0);
    // A listener that ran during the calls above may have disposed this view.
    if (!disposed()) dispatch(TabButtonSelect);
}

// A grid

void UiTabTurnPages::construct() {
    UiPage::construct();
    addChild(tabs_);
    // Captures a plain this pointer, so it is valid only while this view lives; the strip drops it
    // in its own dispose().
    tabs_->checkCanClick = [this] { return checkCanClick(); };
    tabs_->on(UiItem::SELECTED, this, &UiTabTurnPages::showTab);
    addChild(grid_);
}

void UiTabTurnPages::setData(TabData data) {
    data_ = std::move(data);
    showTab();
}

void UiTabTurnPages::showTab() {
    const uint32_t tab = tabs_->selectIndex();
    if (tab < data_.size()) grid_->setData(data_[tab]);
}

} // namespace ui
