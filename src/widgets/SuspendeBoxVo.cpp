/*
 * Turns requests to show or hide the detail box into events on the application, so that the
 * callers need no reference to the box itself.
 */
#include "widgets/SuspendeBoxVo.h"

#include "config/Common.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"

namespace widgets {

using config::Common;
using config::UiEvent;

void showSuspendedBox(platform::Ref<SuspendeBoxVo> request) {
    Common::app->localDispatch(UiEvent::SUSPENDED_BOX_SHOW, std::move(request));
}

void hideSuspendedBox() {
    Common::app->localDispatch(UiEvent::SUSPENDED_BOX_HIDE);
}

} // namespace widgets
