#include "ui/UiList.h"

#include "platform/display/Painter.h"

namespace ui {

using namespace platform;

// Holds the cells, and passes by those that the list has hidden without so much as looking at them.
class UiList::Rows final : public UiPage {
public:
    UiList* list = nullptr;

private:
    void draw(Painter& painter) override {
        const std::vector<Row>& rows = list->rows_;
        const auto& children = this->children();
        for (size_t i = 0; i < children.size(); ++i)
            if (i >= rows.size() || rows[i].seen || children[i] != list->items_[i])
                children[i]->render(painter);
    }
    // Presses are for the list, which has a ground of its own below the cells.
    Touched touched(Point) override { return {}; }
};

UiList::UiList(Kind<UiItem> cells, double width, double height, bool vertical)
    : UiScroll(make<Rows>(), width, height, vertical),
      container_(slider_.get()),
      vertical_(vertical),
      cells_(std::move(cells)) {
    static_cast<Rows*>(container_)->list = this;
}

void UiList::setData(const Ids& ids) {
    data_ = ids;
    rendering_ = true;
    adjustItem();
    renderer();
    rendering_ = false;
    if (!disposed()) adjustMaximumSlide();
}

void UiList::adjustItem() {
    UiUtils::adjustListItem(cells_, items_, data_->size(), this);
}

void UiList::renderer() {
    for (int i = 0; i < data_.size(); ++i) {
        UiItem& item = *items_[i];
        item.setIndex(i);
        item.setData(data_[i]);
        if (vertical_)
            item.setY(i * item.height());
        else
            item.setX(i * item.width());
        if (item.parent() != container_) container_->addChild(items_[i]);
        item.on(UiItem::CANCEL_SELECTED, this, &UiList::selectedHandler);
    }
    if (vertical_ && selectIndex_ >= 0) setSelectIndex(selectIndex_);
    if (!isSelectFirst) return;
    if (selectIndex_ == -1)
        setSelectIndex(0);
    else
        selectIndex_ = std::min(selectIndex_, data_.size() - 1); // remembered, but not selected yet
}

void UiList::selectedHandler(Event& event) {
    setSelectIndex(static_cast<int32_t>(static_cast<UiItem*>(event.currentTarget)->getIndex()));
}

void UiList::setSelectIndex(int32_t place) {
    selectIndex_ = place;
    if (vertical_) selectedData = -1;
    for (const auto& item : items_) {
        const bool selected = static_cast<int32_t>(item->getIndex()) == place;
        item->setIsSelected(selected);
        if (isSelectItem && !selectMouseEnabled) item->setTouchable(!selected);
    }
    if (place >= 0 && place < data_.size() && (!vertical_ || data_[place] != 0)) selectedData = data_[place];
    dispatch(events::CHANGE);
}

void UiList::adjustMaximumSlide() {
    if (rendering_) return;
    rows_.clear();
    for (const auto& item : items_) {
        const double begin = vertical_ ? item->y() : item->x();
        rows_.push_back({begin, begin + (vertical_ ? item->getHeight() : item->getWidth()), item->visible()});
    }
    UiScroll::adjustMaximumSlide();
    sliderMoved();
}

// Only cells that can be seen are drawn: the length of a list does not matter.
void UiList::sliderMoved() {
    const double window = vertical_ ? height_ : width_, moved = sliderPos();
    for (size_t i = 0; i < rows_.size() && i < items_.size(); ++i) {
        Row& row = rows_[i];
        const bool seen = row.end + moved >= 0 && row.begin + moved <= window;
        if (seen != row.seen) items_[i]->setVisible(row.seen = seen);
    }
}

void UiList::dispose(bool flag) {
    if (disposed()) return;
    UiScroll::dispose(flag);
    for (const auto& item : items_) item->dispose();
    items_.clear();
    rows_.clear();
}

} // namespace ui
