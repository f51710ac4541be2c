/*
 * Builds the row of buttons from one table, shows those whose feature is unlocked, and lets the
 * tutorial point at two of them. The guide's execute event leads to executeGuide, which skips
 * steps or points at a button. A click and the nextGuide event then run the same function, which
 * at a tutorial step finishes or advances that step instead of asking for the window itself. What
 * a button does thus depends on the steps held in GuideData.
 */
#include "modules/mainUi/views/MainButtons.h"

#include "modules/mainUi/views/Tutorial.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/task/TaskLogic.h"
#include "widgets/BadgeButtons.h"

namespace modules::mainUi {

namespace OpenSystemLogic = openSystem::OpenSystemLogic;
using stores::MsgInfoItems;

namespace {

bool isBackpackStep() {
    return GuideData::mainGuideStep == Step::GUIDE_OPEN_PET_VIEW ||
           GuideData::mainGuideStep == Step::GUIDE_OPEN_MOUNT_VIEW;
}
bool isPetStep() {
    return GuideData::secGuideStep == Step::GUIDE_PET_THREE;
}
bool isChallengeStep() {
    return GuideData::mainGuideStep == Step::GUIDE_OPEN_CHALLENGE;
}

// At its own steps the tutorial opens the window, once the server has confirmed the step.
void openBackpack() {
    // The main line's step takes precedence over the pet line's. Only when neither is active does
    // the click ask for the role window directly.
    if (isBackpackStep()) return finishStep(GuideName::MAIN_BUTTONS);
    if (!isPetStep()) return net::raise(UiEvent::MSG_ROLE_WINDOW_DISPLAY);
    GuideView::hide(GuideName::MAIN_BUTTONS);
    GuideData::advancePetLine();
}

void openChallenges() {
    if (isChallengeStep()) return finishStep(GuideName::MAIN_BUTTONS);
    net::raise(UiEvent::CHALLENGE_SHOW_WINDOW, false);
}

void openGuild() {
    // The table has no unlock test for this button, so it is visible from the start and the
    // condition is checked on the click, with a hint as the answer.
    if (!OpenSystemLogic::isOpenUnity()) return hint("达到32级开放帮派系统");
    net::raise(UiEvent::UNITY_WINDOW_DISPLAY);
}

void nextGuide() {
    if (isBackpackStep() || isPetStep())
        openBackpack();
    else if (isChallengeStep())
        openChallenges();
}

struct Feature {
    std::string name, skin;
    int32_t badge; // 0: none
    void (*open)();
    bool (*isUnlocked)() = nullptr; // null: always
};

const Feature features[] = {
    {"backpackButton", "BackpackBtn", 0, openBackpack},
    {"strengthenButton", "StrengthenBtn", MsgInfoItems::INFO_EQUIP,
     [] { net::raise(UiEvent::EQUIP_SHOW_WINDOW); }, OpenSystemLogic::isOpenStrengthen},
    {"challengeButton", "ChallengeBtn", MsgInfoItems::INFO_CHALLENGE_MAIN, openChallenges},
    {"guildButton", "SkillBtn", MsgInfoItems::INFO_UNITY_MAIN, openGuild},
    {"socialButton", "FriendBtn", MsgInfoItems::INFO_SOCIAL_MAIN,
     [] { net::raise(UiEvent::MSG_SOCIAL_WINDOW_DISPLAY); }},
    {"marketButton", "MarketBtn", 0, [] { net::raise(UiEvent::MSG_CONSIGN_WINDOW_DISPLAY); },
     OpenSystemLogic::isOpenMarket},
    {"storeButton", "StoreBtn", MsgInfoItems::INFO_STORE, [] { net::raise(UiEvent::STORE_SHOW); }},
};
// Positions in features, and so in buttons_, which is filled in the same order. A row inserted
// before either entry shifts them.
constexpr size_t backpackIndex = 0, challengeIndex = 2;

} // namespace

void MainButtons::construct() {
    SlidingRow::construct();
    for (const Feature& feature : features) {
        const auto button =
            slider_->add<UiNumButton>(skin(feature.skin + "Normal"), skin(feature.skin + "Down"));
        button->setName(feature.name);
        button->setNumId(feature.badge);
        button->onClick(this, feature.open);
        buttons_.push_back(button);
    }
    // Starts where hide would have left it, so that the first show slides the row in.
    slider_->setY(HIDDEN);
    slider_->setVisible(false);
    checkShowButton();

    GuideManager::execute.on(this, &MainButtons::executeGuide);
    GuideManager::nextGuide.on(this, nextGuide);
}

void MainButtons::show() {
    SlidingRow::show();
    // A feature may have been unlocked since the row was last shown.
    checkShowButton();
}

// A hidden button takes no room. With buttons 70 wide and the second one locked, the first four
// get x 0, 70, 70 and 140. The first button's width serves as the step for all, so the pictures
// need equal widths.
void MainButtons::checkShowButton() {
    double x = 0;
    for (size_t i = 0; i < buttons_.size(); ++i) {
        const bool shown = !features[i].isUnlocked || features[i].isUnlocked();
        buttons_[i]->setVisible(shown);
        buttons_[i]->setX(x);
        if (shown) x += buttons_[0]->width();
    }
}

std::optional<Rect> MainButtons::buttonRect(size_t index) const {
    if (index >= buttons_.size()) return std::nullopt;
    // Mapped through the row and not through slider_, so the slider's offset, 200 while hidden,
    // does not enter the result.
    return stageRect(*this, buttons_[index]->bounds());
}

void MainButtons::executeGuide() {
    constexpr int32_t bagTask = 1013;
    // These steps have nothing to show, so the following ones are requested at once.
    const auto skip = [](int steps) {
        for (int i = 0; i < steps; ++i) GuideData::advance();
    };
    switch (GuideData::mainGuideStep) {
    case Step::GUIDE_OPEN_PET_VIEW:
        skip(1);
        break;
    case Step::GUIDE_OPEN_MOUNT_VIEW:
        skip(2);
        break;
    case Step::GUIDE_OPEN_BAG:
        skip(3);
        task::TaskLogic::doTaskProcessPath(bagTask);
        break;
    case Step::GUIDE_OPEN_CHALLENGE:
        pointAt(challengeIndex, "点击打开挑战界面");
        break;
    }
    // The pet line has a step of its own in secGuideStep, so it is tested apart from the switch.
    if (isPetStep()) pointAt(backpackIndex, "点击打开梦灵界面");
}

// The index is not checked here; callers pass the constants that belong to the table. The row is
// asked to open before the hint is attached to its button.
void MainButtons::pointAt(size_t index, std::string_view text) {
    net::raise(UiEvent::OPEN_MAIN_BUTTON);
    GuideView::show(*buttons_[index], text, GuideName::MAIN_BUTTONS, GuideView::LEFT);
    net::raise(UiEvent::CLOSE_ALL_WINDOW);
}

} // namespace modules::mainUi
