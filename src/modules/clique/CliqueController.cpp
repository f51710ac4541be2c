/*
 * Stores each boss damage reply in CliqueData and then raises changed; the order matters, because
 * the board's listener reads the reply from the store.
 */
#include "modules/clique/CliqueController.h"

#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/clique/CliqueLogic.h"

namespace modules::clique {

static void keepDamages(platform::Ref<net::CliqueListReceVo> reply) {
    CliqueData::getInstance().cliqueInfo = std::move(reply);
    CliqueData::getInstance().changed();
}

void addController(framework::Application& application) {
    application.addCommand(config::UiEvent::CLIQUE_INFO_LIST, keepDamages);
}

} // namespace modules::clique
