#include "modules/detailBox/views/RankActivityBox.h"

#include "modules/detailBox/BoxTexts.h"
#include "modules/detailBox/views/BaseSuspendedCell.h"

namespace modules::detailBox {

void RankActivityBox::construct() {
    widgets::SuspendedBox::construct();
    constexpr uint32_t textColour = 0xdbf1b8;
    const double margin = Layout("suspendeBox", "price").number("padding");
    const std::string text = BoxTexts::rankingPrizes(int32_t(request_->id));
    const auto page = make<BaseSuspendedCell>(innerWidth());
    page->stack(make<Paragraph>(innerWidth() - 2 * margin, text, textColour, fontSize(14)), margin);
    setContent(page);
}

} // namespace modules::detailBox
