/*
 * Shows the collection of card types under four tabs, with those the player has owned drawn
 * bright. The cells receive type numbers, not cards, and each turns its number into a preview to
 * draw.
 */
#include "modules/petCard/views/MyCardsPage.h"

#include "modules/petCard/CardBag.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/LineupLogic.h"
#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetLayout.h"
#include "stores/PetCardRoles.h"
#include "widgets/ItemLooks.h"

namespace modules::petCard {

using stores::CustomPools;

namespace {

bool wasOwned(const PetCardVo& card) {
    return CustomPools::petCardsPools().myCardTypes.contains(card.cardType);
}

// A type's face with its name below it.
class MyCardItem final : public ListCell {
public:
    static constexpr double enlargement = 1.9, nameGap = 3;

    // The cell is wide enough for six characters of the name: a side of 76 and a text size of 14
    // give 84 by 100, the height being 76 + 3 + 21.
    MyCardItem(double side, uint32_t nameSize)
        : ListCell(std::max(side, nameSize * longestName), side + nameGap + 1.5 * nameSize),
          side_(side),
          nameSize_(nameSize) {}

    void construct() override {
        ListCell::construct();
        icon_ = add<PetCardIcon>(CardCellRules{.onTap = showCardDetail, .isBright = wasOwned});
        icon_->setSize(side_, side_);
        name_ = add<UiLabel>("", colours::white, nameSize_);
        place(icon_).centreX(area());
        place(name_).below(icon_, nameGap).centreX(area());
    }

private:
    static constexpr double longestName = 6; // characters

    // A type without a preview gets an empty name in the colour for 0 stars.
    void show(uint32_t type) override {
        const CardRef card = LineupLogic::previewOf(int32_t(type));
        icon_->showCard(card);
        name_->setText(card ? card->getStaticInfo()->name : "");
        name_->setTextColor(GameConfig::noticeColor(card ? card->star : 0));
    }

    double side_;
    uint32_t nameSize_;
    Ref<PetCardIcon> icon_;
    Ref<UiLabel> name_;
};

} // namespace

void MyCardsPage::construct() {
    LivePage::construct();
    const PetLayout layout;
    Area rest = area();
    const Area bar = rest.cutBottom(layout.barHeight);
    addLineAbove(*this, bar);

    std::vector<Ref<UiTabButton>> buttons;
    for (const char* camp : {"  幻  ", "  天  ", "  地  ", "  人  "})
        buttons.push_back(make<BlueTabButton4>(camp, layout.titleSize));
    const auto tabs = make<UiTabButtons>(buttons, layout.gap());
    const double side = std::round(itemIconSize() * MyCardItem::enlargement);
    const auto grid =
        make<DottedGrid>(rest.inset(2 * layout.gap()), cells<MyCardItem>(side, layout.infoSize), false);
    grid->setName("collection");
    // Read before the grid is handed to camps_, so that the pages are put where the layout placed
    // the grid.
    const Point gridPlace{grid->x(), grid->y()};
    camps_ = add<UiTabTurnPages>(tabs, grid);
    camps_->moveTurnPages(gridPlace.x, gridPlace.y);
    place(tabs).centre(bar);

    follow(PetCardLinkManager::updateCardList);
}

// The four lists have to stand in the order of the tab captions made in construct, since only
// their position links them.
void MyCardsPage::refresh() {
    const auto& cards = CustomPools::petCardsPools();
    camps_->setData({cards.staticMainIds, cards.staticGodIds, cards.staticEarthIds, cards.staticHumanIds});
}

} // namespace modules::petCard
