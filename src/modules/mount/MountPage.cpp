/*
 * Builds the tabbed mount page and links it to application events. The controller turns two events
 * into file-wide signals, and an open page answers them by updating the appearance button or
 * selecting the fly-up tab. Selecting a tab stops the automatic loops that belong to other tabs
 * and, for the two bless tabs, asks the server for their values.
 */
#include "modules/mount/MountPage.h"

#include "framework/Application.h"
#include "framework/Observer.h"
#include "modules/mount/MountAdvanceLogic.h"
#include "modules/mount/views/AdvanceBuild.h"
#include "modules/mount/views/HostBuild.h"
#include "modules/mount/views/MirageBuild.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "widgets/NewDay.h"

namespace modules::mount {

using openSystem::OpenSystemLogic::isOpenMountChange;

namespace {

// From the controller to the tab, while there is one.
platform::Signal<> appearancesUnlocked, flyUpRequested;

class MountPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        // The order must match the Index enum below, since tabs are found by number. Both bless
        // tabs share one class and differ in BlessKind, id and button.
        tabs_ = addSideTabs(*this, {tab<HostBuild>("")
                                        .withId("HostBuild")
                                        .withButton(pictureButton("MountTabNormal1", "MountTabDown1")),
                                    tab<AdvanceBuild>("", BlessKind::advance)
                                        .withId("AdvanceBuild")
                                        .withButton(pictureButton("UpgradeBtnNormal", "UpgradeBtnDown")),
                                    tab<MirageBuild>("")
                                        .withId("MirageBuild")
                                        .withButton(pictureButton("MountTabNormal2", "MountTabDown2"))
                                        .shownIf(isOpenMountChange()),
                                    tab<AdvanceBuild>("", BlessKind::flyUp)
                                        .withId("ImmortalPage")
                                        .withButton(pictureButton("ImmortalTabNormal", "ImmortalTabDown"))
                                        .shownIf(false)});
        tabs_->on(events::CHANGE, this, &MountPage::onTabSelected);
        // The button was shown or hidden when the tabs were built; a later unlock has to check the
        // condition again.
        appearancesUnlocked.on(this, [this] { tabs_->button(appearance).setVisible(isOpenMountChange()); });
        flyUpRequested.on(this, [this] { tabs_->setSelectIndex(flyUp); });
        onNewDay(this, [this] { beginDay(); });
    }

private:
    enum Index : uint32_t { training, advance, appearance, flyUp };

    void onTabSelected() {
        const uint32_t index = tabs_->selectIndex();
        // Each loop may run only while its own tab is selected: going from advance to flyUp stops
        // the blessing loop and leaves the other alone.
        if (index != advance) MountAdvanceLogic::cancelAutoBlessing();
        if (index != flyUp) MountAdvanceLogic::cancelAutoImmortal();
        if (index == advance) MountNetAction::requestMountAdvance();
        if (index == flyUp) MountNetAction::requestMountImmortalData();
        // Stays true once set, even after the tab is left, so beginDay() goes on asking for the
        // fly-up values.
        flyUpShown_ |= index == flyUp;
    }

    // The server clears small bless values at midnight.
    void beginDay() {
        MountNetAction::requestMountAdvance();
        if (flyUpShown_) MountNetAction::requestMountImmortalData();
    }

    Ref<FreeTabView> tabs_;
    bool flyUpShown_ = false;
};

class MountController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::CHECK_MOUNT_LEVEL_UNLOCK, [] { appearancesUnlocked(); }),
                handles(SHOW_FLY_UP, [] { flyUpRequested(); })};
    }
};

} // namespace

Ref<UiPage> makeMountPage(const Area& area) {
    return make<MountPage>(area);
}

void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<MountController>());
}

} // namespace modules::mount
