// The icon that flies in when a team invitation or application waits for an answer.
#include "config/Layers.h"
#include "config/events/FlyIconEventList.h"
#include "config/events/Messages.h"
#include "framework/Application.h"
#include "stores/TeamCustomRoles.h"
#include "ui/Motion.h"
#include "widgets/BaseIcon.h"
#include "widgets/Neighbours.h"
#include "widgets/UiContainer.h"
#include "widgets/View.h"
#include "widgets/WindowManagers.h"

namespace modules::flyIcon {

namespace {

// Keeps at most one icon, and icon_ tells whether there is one. It goes when the player selects it
// or logs out, and MSG_UI_VISIBLE only hides or shows it.
class FlyIconController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(config::FlyIconEventList::SHOW_TEAM_APP, &FlyIconController::show),
                handles(UiEvent::MSG_UI_VISIBLE, &FlyIconController::setVisible),
                handles(config::Messages::MSG_LOGIN_OUT, &FlyIconController::remove)};
    }

    void show() {
        constexpr double flightSeconds = 0.75;
        const auto& team = stores::CustomPools::teamCustomRoles();
        // An icon already on screen stands for later requests too, and an open social window makes
        // it needless.
        if (icon_ || NormalWindowManager::isOpen("SocialWindow")) return;
        // A player without a team can be invited and a leader can receive applications; an
        // ordinary member gets no icon.
        if (team.isInTeam() && !team.isTeamLeader()) return;

        icon_ = make<BaseIcon>();
        icon_->setName("flyIcon");
        icon_->setIcon(imageUrl("flyIcon/flyIcon"));
        // During a cutscene the icon is created hidden, and setVisible() brings it out later.
        icon_->setVisible(!holds(Neighbours::isCutScenePlaying));
        icon_->on(UiItem::CANCEL_SELECTED, this, &FlyIconController::openSocialWindow);
        Container& layer = *config::Layers::get(config::Layers::UI);
        // Inserting at the panel container's index moves that container one place up, so the icon
        // lies right beneath the windows.
        const int windows = layer.getChildIndex(UiContainer::get(UiContainer::PANEL));
        layer.addChildAt(icon_, windows); // below them
        place(icon_).left(stageArea()).centreY(stageArea());

        const auto flight =
            make<platform::Tween>(icon_.get(), flightSeconds, platform::Transitions::EASE_IN_OUT_BACK);
        // Flies from the left edge to the middle: a stage 1000 wide and an icon of 60 give a
        // target x of 470.
        flight->animate("x", halved(stageArea().width - icon_->width()));
        platform::juggler().add(flight);
    }

    void setVisible(bool flag) {
        if (icon_) icon_->setVisible(flag);
    }

    void openSocialWindow() {
        // The icon goes before the window is asked for, so the two are not on screen together.
        remove();
        localDispatch(UiEvent::MSG_SOCIAL_WINDOW_DISPLAY);
    }

    // icon_ has to be empty afterwards, or show() would turn down every later request.
    void remove() { drop(icon_); }

    Ref<BaseIcon> icon_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<FlyIconController>());
}

} // namespace modules::flyIcon
