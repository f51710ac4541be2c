/*
 * Places the summary at the left, a column of picture tabs at the right, and the page of the
 * selected tab between them. construct() carves these areas out of one rectangle, so each cut
 * leaves less for the next. setDefaultIndex() switches pages from outside and needs the tab view
 * that construct() creates.
 */
#include "modules/playerDetails/views/DetailWindow.h"

#include "modules/playerDetails/views/AnimalDetails.h"
#include "modules/playerDetails/views/CatalPage.h"
#include "modules/playerDetails/views/PlayerDetail.h"
#include "widgets/Panels.h"

namespace modules::playerDetails {

template <class Page>
static Tab pictureTab(std::string name, std::string_view normal, std::string_view down) {
    return tab<Page>("").withId(std::move(name)).withButton(pictureButton(normal, down));
}

void DetailWindow::construct() {
    NormalWindow::construct();
    const Layout layout("playerDetails");
    const double gap = layout.gap();
    place(add<Background>("SubBg3")).fill(area());
    Area rest = area().inset(gap);
    add<CatalPage>(rest.cutLeft(std::floor(rest.width * layout.number("catalScale")), gap));

    std::vector<Tab> tabs = {pictureTab<PlayerDetail>("playerTab", "RoleZiBtnNormal", "RoleZiBtnDown"),
                             pictureTab<PetDetail>("petTab", "PetNormal", "PetDown"),
                             pictureTab<MountDetail>("mountTab", "MountNormal", "MountDown")};
    const auto tabSkin = skin("PetNormal");
    // The column is as wide as one tab picture and as high as all tabs with their gaps: three
    // pictures 60 high with a gap of 5 need 195.
    const Area column = rest.cutRight(tabSkin->width(), gap).cutTop(tabs.size() * (tabSkin->height() + gap));
    pages_ = add<FreeTabView>(rest, column, std::move(tabs));
}

void DetailWindow::setDefaultIndex(uint32_t page) {
    // Selecting the page that is already shown is skipped.
    if (page != pages_->selectIndex()) pages_->setSelectIndex(page);
}

} // namespace modules::playerDetails
