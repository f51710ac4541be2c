/*
 * Shows the hero's basic attributes in a grid and opens the box of the advanced ones. construct
 * creates the captions and empty values, showData writes the values, and an update of the hero's
 * own record calls it again.
 */
#include "modules/bag/views/RoleInfoView.h"

#include "modules/bag/RoleLogic.h"
#include "stores/BagLinks.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::bag {

void RoleInfoView::construct() {
    constexpr size_t wideRows = 3, rows = 6;
    UiPage::construct();
    const Layout layout("role", "info");
    place(add<Background>("SubBg7")).fill(area());
    const Area inside = area().inset(2 * layout.gap(), layout.gap());
    const double rowHeight = inside.height / rows;

    // An empty record is enough here, as just the titles are used. values_ takes this order, so
    // showData relies on getting the same attributes in the same order.
    const std::vector<RoleLogic::Attribute> attributes = RoleLogic::basicAttributes({});
    for (size_t i = 0; i < attributes.size(); ++i) {
        // The first three attributes get a row each and the rest share rows in pairs: index 2 goes
        // to row 2, 3 and 4 to the left and right of row 3, and 5 to the left of row 4.
        const size_t row = i < wideRows ? i : wideRows + (i - wideRows) / 2;
        const bool atRight = i >= wideRows && (i - wideRows) % 2 == 1;
        const Area cell{inside.x + (atRight ? inside.width / 2 : 0), inside.y + double(row) * rowHeight, 0,
                        rowHeight};
        const auto caption = add<UiLabel>(attributes[i].title + "：", layout.colour(), layout.fontSize());
        place(caption).left(cell).centreY(cell);
        values_.push_back(add<MarkupLabel>("", colours::white, layout.fontSize()));
        values_.back()->setName(attributes[i].title);
        place(values_.back()).rightOf(caption).top(caption);
    }

    const auto advanced = add<YellowButton>("高级", layout.fontSize());
    // Centred over the second and third rows, which have no attribute in their right half.
    place(advanced).right(inside).centreY({0, inside.y + rowHeight, 0, 2 * rowHeight});
    advanced->onClick(this, [button = advanced.get()] {
        const auto request = make<SuspendeBoxVo>(SuspendeBoxType::ROLE_ADNVANE, button);
        request->id = uint32_t(stores::heroId());
        showSuspendedBox(request);
    });
    stores::RoleLinkManager::updatePlayerInfo.on(this, [this](int32_t roleId) {
        if (roleId == stores::heroId()) showData();
    });
}

void RoleInfoView::showData() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    const std::vector<RoleLogic::Attribute> attributes = RoleLogic::basicAttributes(*hero);
    for (size_t i = 0; i < attributes.size(); ++i) values_[i]->setHtmlText(attributes[i].value);
}

} // namespace modules::bag
