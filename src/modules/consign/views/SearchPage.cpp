#include "modules/consign/views/SearchPage.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/ConsignEvent.h"
#include "embedded/Embedded.h"
#include "modules/consign/ConsignLogic.h"
#include "modules/consign/views/TradePage.h"
#include "widgets/ButtonHD.h"
#include "widgets/ItemLooks.h"

namespace modules::consign {

namespace {

// A plate with a text in the colour of a quality. A tap on it is a tap on its button.
class NameCell : public ListCell {
public:
    using ListCell::ListCell;

    void construct() override {
        constexpr uint32_t smallest = 18; // an outlined text
        ListCell::construct();
        button_ = add<ButtonHD>(skin("GoodsBg"), skin("GoodsBgSelected"), nullptr, " ", colours::white,
                                std::max(fontSize(15), smallest), embedded::skinGrid("GoodsBg"));
        place(button_).fill(area());
        button_->onClick(this, [this] { choose(); });
    }

protected:
    virtual void choose() = 0;
    void showName(std::string_view name, int32_t quality) {
        button_->setLabel(inColour(GameConfig::noticeColor(quality), name));
    }

private:
    Ref<ButtonHD> button_;
};

struct SearchResItem final : NameCell {
    using NameCell::NameCell;

    void show(uint32_t type) override { showName(itemName(int32_t(type)), itemQuality(int32_t(type))); }
    void choose() override {
        const std::string name = itemName(int32_t(data()));
        if (!name.empty()) net::raise(config::ConsignEvent::SELECT_SEARCH_NAME, name);
    }
};

struct HotSearchItem final : NameCell {
    using NameCell::NameCell;

    const config::ConsignHotItemVo* search() const {
        return config::Pools::staticData().consignHotCfg.find(int32_t(data()));
    }
    void show(uint32_t) override {
        if (search()) showName(search()->title, search()->color);
    }
    void choose() override {
        if (search()) ConsignLogic::searchTypes(search()->minType, search()->maxType);
    }
};

// Adds a grid whose cells share an area evenly.
template <class Cell>
Ref<PagedGrid> addGrid(UiPage& page, const Area& area, uint32_t columns, uint32_t rows) {
    const double gap = Layout("market").gap();
    const auto share = [gap](double room, uint32_t count) { return std::floor((room + gap) / count - gap); };
    return page.add<PagedGrid>(area, cells<Cell>(share(area.width, columns), share(area.height, rows)),
                               GridOptions{.maxRows = rows, .maxColumns = columns, .showEmptyCells = false});
}

} // namespace

void SearchPage::construct() {
    constexpr double upperShare = 0.52, fieldShare = 0.4;
    UiPage::construct();
    const double gap = Layout("market").gap();
    Area rest = area();
    addMailNote(*this, addIngotBar(*this, rest));
    Area upper = rest.cutTop(std::floor(rest.height * upperShare), gap);
    addField(upper.cutLeft(std::floor(upper.width * fieldShare), gap));
    addSuggestions(upper);
    addHotSearches(rest);
}

void SearchPage::addField(const Area& part) {
    const double gap = Layout("market").gap();
    const auto caption = add<UiLabel>("搜索：", colours::title, fontSize());
    const auto hollow = add<Background>("SubBg7", part.width - caption->width(), caption->height() + 2 * gap);
    field_ = add<UiInput>(hollow->width() - 2 * gap, colours::white, fontSize());
    field_->setName("searchField");
    const auto button = add<YellowButton>("搜索物品", fontSize());

    placeRow({caption, hollow}, 0).left(part).above(part.centred(0, 2 * gap));
    place(field_).centre(hollow);
    place(button).below(hollow, 2 * gap).centreX(part);

    field_->on(events::CHANGE, this, [this](Event&) {
        suggested_ = ConsignLogic::suggestions(field_->text());
        suggestions_->setData(Ids::List(suggested_));
    });
    button->onClick(this, [this] { ConsignLogic::searchByName(std::string(field_->text()), suggested_); });
}

void SearchPage::addSuggestions(const Area& part) {
    place(add<Background>("SubBg7")).fill(part);
    suggestions_ = addGrid<SearchResItem>(*this, part.inset(Layout("market").gap()), 3, 3);
    suggestions_->setName("suggestions");
}

void SearchPage::addHotSearches(Area part) {
    const double gap = Layout("market").gap();
    const auto caption = add<UiLabel>("热门搜索：", colours::title, fontSize());
    place(caption).left(part).top(part);
    part.cutTop(caption->height(), gap);
    part.cutBottom(gap);
    std::vector<int32_t> ids;
    for (const auto& [id, row] : config::Pools::staticData().consignHotCfg) ids.push_back(id);
    addGrid<HotSearchItem>(*this, part, 4, 2)->setData(std::move(ids));
}

} // namespace modules::consign
