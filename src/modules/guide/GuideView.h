// The tutorial's highlight, which dims the screen around one control. A view takes part like this:
//
//     GuideManager::execute.on(this, &BagPage::executeGuide);   // the step has changed
//     GuideManager::nextGuide.on(this, &BagPage::nextGuide);    // a tap on the dim does the step
//
//     void BagPage::executeGuide() {
//         if (GuideData::mainGuideStep == GuideStepConst::…) GuideView::show(*buy_, "点击购买", "BagPage");
//     }
//     // When the control is used: GuideView::hide("BagPage"); GuideData::advance();
#pragma once

#include "modules/guide/GuideData.h"
#include "platform/display/DisplayObject.h"
#include "widgets/GuideManager.h"

namespace modules::guide {

struct GuideView {
    GuideView() = delete;

    // Where the arrow points. With RIGHT, arrow and text stand to the left of the control.
    static constexpr int32_t LEFT = 4, RIGHT = 6;

    // Replaces the highlight that is up. The frame follows the control when it moves, and the highlight ends
    // when the control is destroyed or, having been on the stage, leaves it.
    static void show(platform::DisplayObject& control, std::string_view text, std::string_view guideName,
                     int32_t dir = RIGHT);
    // For a fixed rectangle in logical stage coordinates.
    static void show(const platform::Rect& area, std::string_view text, std::string_view guideName,
                     int32_t dir = RIGHT);
    // Does nothing if the highlight was shown under another name.
    static void hide(std::string_view guideName);
    static bool isShow();
    static bool isDimmed(); // until a tap on the dim, after which only the frame stays
    // Hides whatever is shown.
    static void dispose();
};

// The names of the main screen's highlights.
struct GuideName {
    static constexpr std::string_view MAIN_UI = "MainUi", MAIN_BUTTONS = "MainButtons",
                                      SKILL_BUTTONS = "SkillButtons";
};

} // namespace modules::guide
