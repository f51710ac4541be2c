#include "app/KT2Gane.h"

#include "app/DeveloperPages.h"
#include "config/Common.h"
#include "config/Settings.h"
#include "config/events/Messages.h"
#include "framework/Application.h"

namespace app {

void KT2Gane::construct() {
    GameInit::construct();
    // A command comes before all controllers: none of them starts.
    if (const auto page = developerPage(config::settings().show))
        config::Common::app->addCommand(config::Messages::APPSTART, page);
}

} // namespace app
