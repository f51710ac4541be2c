#include "modules/consign/views/ConsignTurnPage.h"

#include "modules/consign/ConsignLogic.h"
#include "modules/consign/ConsignNetLogic.h"
#include "platform/utils/TimerUtils.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"
#include "widgets/Formats.h"
#include "widgets/ItemIcon.h"

namespace modules::consign {

namespace {

constexpr double columnGap = 10, cellPadding = 5;
constexpr uint32_t columns = 2, mostRows = 8;

// One offer: its icon, name, price and the time that is left.
class OfferCell final : public ListCell {
public:
    explicit OfferCell(double width)
        : ListCell(width, itemIconSize() + 2 * cellPadding, "GoodsBg", "GoodsBgSelected") {}

    void construct() override {
        ListCell::construct();
        const Layout layout("market");
        icon_ = add<ItemIcon>();
        icon_->itemPosType = SuspendeBoxType::CONSIGN_ITEM;
        name_ = add<UiLabel>("名字", colours::white, fontSize(16));
        price_ = add<UiLabel>("元宝", layout.colour("priceColor"), fontSize(15));
        time_ = add<UiLabel>("00", colours::white, fontSize(15));

        place(icon_).left(area(), cellPadding).centreY(area());
        placeColumn({name_, price_}, 0).rightOf(icon_, layout.gap()).centreY(area());
        place(time_).right(area(), layout.gap()).top(price_);
    }

private:
    void show(uint32_t id) override {
        const auto* const offer = stores::CustomPools::consignItems().getItem(int32_t(id));
        if (!offer) {
            for (const auto& label : {name_, price_, time_}) label->setText("");
            return icon_->setItemVo(nullptr);
        }
        const auto item = itemOfType(offer->type, offer->count);
        item->id = offer->id;
        item->isBind = offer->isBind;
        icon_->setItemVo(item);
        name_->setText(itemName(offer->type) +
                       (offer->nAddLev > 0 ? " +" + std::to_string(offer->nAddLev) : ""));
        name_->setTextColor(GameConfig::noticeColor(int32_t(offer->color)));
        price_->setText(Price::ingots(offer->price).text());
        showTime(ConsignLogic::timeLeft(*offer));
    }

    void showTime(int64_t left) {
        constexpr int64_t lastHour = 3'600'000;
        time_->setText(left > 0 ? platform::TimerUtils::showTime(left) : "已过期");
        time_->setTextColor(left > lastHour ? Layout("market").colour("timeColor") : colours::red);
    }

    Ref<ItemIcon> icon_;
    Ref<UiLabel> name_, price_, time_;
};

Area abovePageLabel(Area area) {
    constexpr double heightInLetters = 1.5;
    area.cutBottom(std::round(heightInLetters * fontSize()));
    return area;
}

} // namespace

ConsignTurnPage::ConsignTurnPage(const Area& area, Source source)
    : PagedGrid(abovePageLabel(area), cells<OfferCell>(std::floor((area.width - columnGap) / columns)),
                {.direction = UiFrameworkConfig::DIR_V,
                 .minGap = 2,
                 .maxRows = mostRows,
                 .maxColumns = columns,
                 .showEmptyCells = false}),
      area_(0, 0, area.width, area.height),
      source_(source) {
    rowGap_ = std::min(rowGap_, std::floor(itemIconSize() / 3));
    setSelectable(true);
}

void ConsignTurnPage::construct() {
    PagedGrid::construct();
    pageLabel_ = add<UiLabel>("1", colours::title, fontSize(16));
    pageLabel_->setName("pageLabel");
    place(pageLabel_).centreX(area_).bottom(area_);
    if (source_ == Source::own) return;
    on(PAGE_DOWN, this, [this](Event&) {
        const int32_t page = currentPage() + 1;
        if (page < ConsignLogic::pageCount()) ConsignNetLogic::askBuyData(page + 1);
    });
    on(PAGE_UP, this, [this](Event&) {
        const int32_t page = currentPage() + 1;
        if (page > 1) ConsignNetLogic::askBuyData(page - 1);
    });
}

void ConsignTurnPage::setCurrentPageNum() {
    const int32_t page = std::max(currentPage(), 0) + 1;
    const int32_t pages = source_ == Source::market ? ConsignLogic::pageCount() : totalPage();
    if (source_ == Source::market) stores::buyData().curPage = page;
    pageLabel_->setText(totalPage() == 0 ? "1" : outOf(page, pages));
}

void ConsignTurnPage::setSelcted() {
    PagedGrid::setSelcted();
    selectionChanged();
}

} // namespace modules::consign
