// What the features add to the application at the start, each in its controller's file.
#pragma once

namespace framework {
// Declares a free function for each controller or command group a feature adds, so that start-up
// code can call them without including a single controller's header. The forward declaration of
// Application is enough, because it is passed by reference alone. Nothing runs from being declared
// here: a feature takes part once its function is called with the application. The functions of
// game and login have distinct names, since two with the same name and parameter in one namespace
// would be the same function. Renaming a definition without its declaration shows up at link time,
// when the call finds no target.
class Application;
}

// clang-format off
namespace modules {

namespace activity { void addController(framework::Application&); }
namespace announcement { void addUpdateTipsController(framework::Application&); }
namespace autoPlay { void addController(framework::Application&); }
namespace bag { void addController(framework::Application&); }
namespace buff { void addController(framework::Application&); }
namespace cardDream { void addCommands(framework::Application&); }
namespace challenge { void addController(framework::Application&); }
namespace chat { void addController(framework::Application&); }
namespace cityWar { void addController(framework::Application&); }
namespace clique { void addController(framework::Application&); }
namespace coinsTree { void addController(framework::Application&); }
namespace consign { void addController(framework::Application&); }
namespace detailBox { void addController(framework::Application&); }
namespace djinni { void addController(framework::Application&); }
namespace equip { void addController(framework::Application&); }
namespace escort { void addController(framework::Application&); }
namespace exitConfirm { void addController(framework::Application&); }
namespace flyIcon { void addController(framework::Application&); }
namespace game { void addAttributeController(framework::Application&); }
namespace game { void addHeartBeatController(framework::Application&); }
namespace game { void addLoginActionCommandController(framework::Application&); }
namespace game { void addNetActionsController(framework::Application&); }
namespace giftBag { void addController(framework::Application&); }
namespace guide { void addController(framework::Application&); }
namespace guild { void addController(framework::Application&); }
namespace hall { void addController(framework::Application&); }
namespace login { void addLoginController(framework::Application&); }
namespace login { void addReconnectController(framework::Application&); }
namespace loginPrize { void addController(framework::Application&); }
namespace mainUi { void addController(framework::Application&); }
namespace map { void addController(framework::Application&); }
namespace mount { void addController(framework::Application&); }
namespace notice { void addController(framework::Application&); }
namespace npcChat { void addController(framework::Application&); }
namespace npcShop { void addController(framework::Application&); }
namespace openSystem { void addController(framework::Application&); }
namespace pet { void addCommands(framework::Application&); }
namespace petCard { void addCommands(framework::Application&); }
namespace playerDetails { void addController(framework::Application&); }
namespace playerRelife { void addController(framework::Application&); }
namespace postBar { void addController(framework::Application&); }
namespace puzzle { void addCommands(framework::Application&); }
namespace quiz { void addController(framework::Application&); }
namespace recharge { void addController(framework::Application&); }
namespace rename { void addController(framework::Application&); }
namespace scene { void addController(framework::Application&); }
namespace social { void addController(framework::Application&); }
namespace store { void addController(framework::Application&); }
namespace task { void addController(framework::Application&); }
namespace theater { void addController(framework::Application&); }
namespace vip { void addController(framework::Application&); }
namespace war { void addController(framework::Application&); }

} // namespace modules
// clang-format on
