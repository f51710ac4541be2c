/*
 * Shows where a list stands and turns clicks and typed numbers into page requests. Every way to
 * turn ends in turnTo, which checks the page and calls changePageFun; the numbers change when the
 * owner answers with updateNum. That call rebuilds the number row from the new count, while the
 * previous and next buttons stay.
 */
#include "modules/postBar/views/PageTurnBar.h"

#include "widgets/InputLabels.h"

namespace modules::postBar {

void PageTurnBar::construct() {
    UiPage::construct();
    const auto previous = add<YellowButton>("上一页", fontSize(16));
    const auto next = add<YellowButton>("下一页", fontSize(16));
    buttonsX_ = Area(placeRow({previous, next}, gap() / 2).right(area()).centreY(area())).x;
    // The minimum leads back from beyond the end: on page 5 of 3 it asks for page 3, where 4 would
    // be refused.
    previous->onClick(this, [this] { turnTo(std::min(current_ - 1, count_)); });
    next->onClick(this, [this] { turnTo(current_ + 1); });
    updateNum({});
}

void PageTurnBar::updateNum(const Paging& paging) {
    count_ = paging.pages();
    current_ = std::max(paging.page, 1); // beyond the end after the last entry there was deleted
    drop(numbers_);
    numbers_ = add<UiPage>();

    const bool many = count_ > PostBarLogic::MOST_PAGE_BUTTONS;
    // The field and the choice of buttons use a page that exists, while current_ keeps the real
    // one, so that on page 5 of 3 no button counts as current and page 3 can still be chosen.
    const int32_t shown = std::min(current_, count_);
    const int32_t first = PostBarLogic::firstPageButton(count_, shown);
    Widgets row{};
    for (int32_t i = 0; i < (many ? PostBarLogic::FEW_PAGE_BUTTONS : count_); ++i)
        row.push_back(addNumber(first + i));
    // Long lists show a run of neighbouring pages, then dots and the last page.
    if (many) {
        row.push_back(numbers_->add<UiLabel>("......", colours::white, fontSize(12)));
        row.push_back(addNumber(count_));
    }
    const auto entry =
        numbers_->add<SimpleInputLabel>(fontSize() * 2.2, NumberStyle{.size = 16},
                                        NumberQuestion{.title = "请输入页码", .max = uint32_t(count_)});
    entry->setName("pageEntry");
    entry->setValue(uint32_t(shown));
    entry->setNumFun = {this, [this](uint32_t page) { turnTo(int32_t(page)); }};
    row.push_back(entry);
    row.push_back(numbers_->add<UiLabel>("/" + std::to_string(count_), colours::white, fontSize(16)));
    placeRow(row, gap() / 2).left(area()).centreY(area());
}

Ref<UiButton> PageTurnBar::addNumber(int32_t page) {
    const bool current = page == current_;
    const std::string_view key = current ? "ForumPageCurrent" : "ForumPage";
    const auto button =
        numbers_->add<SkinButton>(SkinButton::Skins{key, "ForumPageCurrent"}, std::to_string(page),
                                  fontSize(16), current ? colours::yellow : colours::white);
    // The width follows the longest number, so all buttons of a row are equally wide. A count of
    // 120 gives 3 digits and 2.3 times the font size; counts below 10 are sized as two digits.
    const double digits = double(std::max<size_t>(std::to_string(count_).size(), 2));
    button->setName("page" + std::to_string(page));
    button->setIsAutoSize(false);
    button->setSize(fontSize(16) * (0.5 + digits * 0.6), area().height * 0.8);
    button->onClick(this, [this, page] { turnTo(page); });
    return button;
}

void PageTurnBar::turnTo(int32_t page) {
    if (page >= 1 && page <= count_ && page != current_) changePageFun(page);
}

} // namespace modules::postBar
