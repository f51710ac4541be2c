/*
 * Holds the tabs of the hero's window and the two panes that lie over them, quick buy and sale.
 * The panes are created on request, and updates for a pane that does not exist are ignored.
 * Closing the quick-buy page by its own handler merely hides it, so quickBuy_ may refer to a page
 * that is not shown; QuickBuyPage::isOpen tells the two cases apart. Calls about the hero's data
 * go on to RoleBasePage.
 */
#include "modules/bag/views/RoleWindow.h"

#include "modules/bag/BatchSellLogic.h"
#include "modules/bag/views/BatchSellPane.h"
#include "modules/bag/views/QuickBuyPage.h"
#include "modules/bag/views/RoleBasePage.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/DjinniPages.h"
#include "modules/mount/MountAdvanceLogic.h"
#include "modules/mount/MountPage.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/petCard/PetCardPages.h"
#include "modules/skill/SkillPage.h"
#include "widgets/InputNumberRender.h"

namespace modules::bag {

// The conditions are read once, when the window is constructed. stopAutomaticModes compares the
// ids of the mount and djinni pages, so they must change together.
static std::vector<Tab> roleTabs() {
    return {
        tab<RoleBasePage>("基　本").withId("RoleBasePage"),
        Tab{"技　能", skill::makeSkillPage}.withId("SkillPage"),
        Tab{"梦　灵", petCard::makePuppetPage}
            .withId("PuppetPage")
            .shownIf(openSystem::OpenSystemLogic::isOpenPet()),
        Tab{"坐　骑", mount::makeMountPage}
            .withId("MountPage")
            .shownIf(openSystem::OpenSystemLogic::isOpenMount()),
        Tab{"仙　阶", djinni::makeDjinniPage}
            .withId("DjinniPage")
            .shownIf(openSystem::OpenSystemLogic::isOpenDjinni()),
    };
}

RoleWindow::RoleWindow() : TabWindow("主角", roleTabs()) {}
RoleWindow::~RoleWindow() = default;

void RoleWindow::construct() {
    TabWindow::construct();
    tabs().on(events::CHANGE, this, &RoleWindow::stopAutomaticModes);
}

// They run only while the player watches their tab.
void RoleWindow::stopAutomaticModes() {
    const std::string& page = tabs().button(tabs().selectIndex()).buttonName;
    if (page != "MountPage") {
        mount::MountAdvanceLogic::cancelAutoBlessing();
        mount::MountAdvanceLogic::cancelAutoImmortal();
    }
    if (page != "DjinniPage") djinni::cancelAutoBlessing();
}

void RoleWindow::closeHandler() {
    close();
    hideSuspendedBox();
}

void RoleWindow::showRoleData() {
    tabs().page<RoleBasePage>()->refreshNow();
}

void RoleWindow::showRoleIndex(uint32_t index) {
    tabs().page<RoleBasePage>()->showIndex(index);
}

// Quick buy

void RoleWindow::toggleQuickBuy() {
    if (QuickBuyPage::isOpen) return drop(quickBuy_);
    // A page that was closed but kept comes back, and setVisible makes it start again from the
    // hero's current packs.
    if (quickBuy_) {
        addChild(quickBuy_);
        return quickBuy_->setVisible(true);
    }
    const Layout layout("role", "bagBuy");
    // A window lower than the configured height limits the page to its own.
    const Area where =
        area().centred(layout.number("width"), std::min(area().height, layout.number("height")));
    quickBuy_ = add<QuickBuyPage>(where);
}

void RoleWindow::updateHPMPBag() {
    if (quickBuy_) quickBuy_->showData();
}

void RoleWindow::updateDrugSingle(int32_t hp, int32_t mp) {
    if (quickBuy_) quickBuy_->updateDrug(hp, mp);
}

// Selling

// The pane also covers the tabs, so that the bag stays in view. It would hide half of the quick-buy page.
void RoleWindow::openSellPage() {
    // This comes before the check, so the quick-buy page goes even if the pane already exists; the
    // pane then stays with its list.
    drop(quickBuy_);
    if (salePane_) return;
    const RoleBasePage& page = *tabs().page<RoleBasePage>();
    // The offsets turn the page's own measure into the window's: tabs at 20, a page at 10 and a
    // hero's half of 400 put the bag at 430.
    const double heroRight = tabs().x() + page.x() + page.heroWidth();
    salePane_ = add<BatchSellPane>(area().cutLeft(heroRight - area().x));
}

void RoleWindow::closeSellPage() {
    drop(salePane_);
}

void RoleWindow::batchUpdate() {
    if (salePane_) salePane_->setData();
}

void RoleWindow::bagToBatch(const config::ItemVo& item) {
    if (!salePane_) return;
    // A single piece goes over without a question.
    if (item.amount <= 1) return BatchSellLogic::bagToBatch(item.id, item.amount);
    const auto amount = uint32_t(item.amount);
    // The whole stack is proposed and is also the most allowed. The id is copied because the item
    // is a reference that may be gone when the answer comes.
    askNumber(salePane_.get(), {.title = "请输入数量", .max = amount, .defaultNum = amount},
              [id = item.id](uint32_t count) { BatchSellLogic::bagToBatch(id, int32_t(count)); });
}

} // namespace modules::bag
