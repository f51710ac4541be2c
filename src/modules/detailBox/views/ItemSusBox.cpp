/*
 * Assembles each kind of box from cells that get the same request. The cells are stacked into one
 * page as the content, and items and equipment add a row of buttons as a separate second part,
 * which skills go without.
 */
#include "modules/detailBox/views/ItemSusBox.h"

#include "modules/detailBox/views/BottomCells.h"
#include "modules/detailBox/views/CenterCell.h"
#include "modules/detailBox/views/TopCells.h"

namespace modules::detailBox {

template <class... Cells>
static Ref<UiPage> column(const Ref<SuspendeBoxVo>& request) {
    const auto page = make<BaseSuspendedCell>(widgets::SuspendedBox::innerWidth());
    (page->stack(make<Cells>(page->getWidth(), request)), ...);
    return page;
}

void ItemSusBox::construct() {
    widgets::SuspendedBox::construct();
    setContent(column<TopBaseSuspendedCell, BottomBaseSuspendedCell>(request_),
               make<BtnBaseSuspendedCell>(boxWidth(), request_));
}

void EquipSusBox::construct() {
    widgets::SuspendedBox::construct();
    setContent(column<TopBaseSuspendedCell, CenterBaseSuspendedCell, BottomBaseSuspendedCell>(request_),
               make<BtnBaseSuspendedCell>(boxWidth(), request_));
}

void SkillSusBox::construct() {
    widgets::SuspendedBox::construct();
    setContent(column<SkillTopSuspendedCell, SkillBottomSuspendedCell>(request_));
}

} // namespace modules::detailBox
