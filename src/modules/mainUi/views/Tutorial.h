// What the pieces of the main screen need of the tutorial.
#pragma once

#include "modules/guide/GuideView.h"

namespace modules::mainUi {

using guide::GuideData;
using guide::GuideName;
using guide::GuideView;
using Step = guide::GuideStepConst;

// Hides a highlight and asks the server for the main line's next step.
inline void finishStep(std::string_view guideName) {
    GuideView::hide(guideName);
    GuideData::advance();
}

} // namespace modules::mainUi
