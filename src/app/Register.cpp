/*
 * Puts the running game together in one pass: it connects the stores, stacks the display layers on
 * the root, starts the interface layer, lets the features join the application and finally makes
 * the debug socket. The order of the layer calls decides what covers what, and the order of the
 * feature table decides who handles an event first. The application object must exist beforehand,
 * since the features are added to it.
 */
#include "app/Register.h"

#include "app/Features.h"
#include "app/Main.h"
#include "config/Common.h"
#include "config/GameConfig.h"
#include "config/Layers.h"
#include "engine/EffectScene.h"
#include "engine/GameScene.h"
#include "framework/Application.h"
#include "modules/scene/RoleCanvas.h"
#include "net/Connections.h"
#include "net/Handlers.h"
#include "stores/Connect.h"
#include "stores/CustomPools.h"
#include "widgets/HintView.h"
#include "widgets/UiContainer.h"

namespace app {

using config::Common;
using config::Layers;
using framework::Application;
using platform::make;

namespace {

// A feature brings a function that adds its controller and its commands to the application.
using Feature = void (*)(Application&);

// When several controllers handle an event, they do it in this order.
constexpr Feature features[] = {
    // Windows
    widgets::addNormalWindowManager,
    widgets::addMiniWindowManager,
    modules::detailBox::addController,
    widgets::addPanelManager,
    // The game
    modules::scene::addController,
    modules::login::addLoginController,
    modules::game::addLoginActionCommandController,
    modules::mainUi::addController,
    modules::game::addNetActionsController,
    modules::task::addController,
    modules::npcChat::addController,
    modules::chat::addController,
    modules::bag::addController,
    modules::game::addAttributeController,
    modules::social::addController,
    modules::autoPlay::addController,
    widgets::addHintController,
    modules::npcShop::addController,
    modules::equip::addController,
    modules::theater::addController,
    modules::game::addHeartBeatController,
    modules::playerDetails::addController,
    modules::playerRelife::addController,
    modules::flyIcon::addController,
    modules::challenge::addController,
    modules::map::addController,
    modules::store::addController,
    modules::consign::addController,
    modules::login::addReconnectController,
    modules::vip::addController,
    modules::notice::addController,
    modules::coinsTree::addController,
    modules::activity::addController,
    modules::war::addController,
    modules::clique::addController,
    modules::buff::addController,
    modules::openSystem::addController,
    modules::hall::addController,
    modules::guide::addController,
    modules::guild::addController,
    modules::escort::addController,
    modules::announcement::addUpdateTipsController,
    modules::recharge::addController,
    modules::giftBag::addController,
    modules::cityWar::addController,
    modules::rename::addController,
    modules::loginPrize::addController,
    modules::quiz::addController,
    modules::postBar::addController,
    modules::exitConfirm::addController,
    // Features whose pages stand in the windows of others
    modules::pet::addCommands,
    modules::petCard::addCommands,
    modules::mount::addController,
    modules::puzzle::addCommands,
    modules::djinni::addController,
    modules::cardDream::addCommands,
};

// The calls keep the ascending order that registerLayer demands, so a new layer in the middle
// shifts the numbers of those above it. Layers that need a class of their own or a setting are
// made here; the rest start as empty containers.
void addLayers(Main& game) {
    const auto theater = make<modules::scene::RoleCanvas>();
    const auto mask = make<platform::Container>();
    // The mask lies above the interface, so neither it nor its children may take a touch, or they
    // could keep touches from the layers below.
    mask->setTouchable(false);
    mask->setTouchChildren(false);
    game.registerLayer(Layers::MAP, "scene", make<engine::GameScene>());
    game.registerLayer(Layers::EFFECTS, "effects", make<engine::EffectScene>());
    game.registerLayer(Layers::RENDER, "render", make<modules::scene::RoleCanvas>());
    game.registerLayer(Layers::THEATER, "theater", theater);
    game.registerLayer(Layers::UI, "ui", make<widgets::UiContainer>());
    game.registerLayer(Layers::MASK, "mask", mask);
    game.registerLayer(Layers::GUIDE, "guide");
    game.registerLayer(Layers::TOOL_TIP, "toolTip");
    game.registerLayer(Layers::ALTER, "alter");
    game.registerLayer(Layers::DEBUG_, "debug");
    // The pools get the very canvas that stands in the theater layer, not a second one like that
    // of the render layer.
    stores::CustomPools::theaterCavans = theater.get();
}

void connectDebugServer() {
    using config::GameConfig;
    const auto socket = make<net::BaseSocket>();
    // The socket is published even when no address is set, so whoever reads DEBUG_SOCKET
    // afterwards finds an object; just the connecting depends on the address.
    net::CommonNet::DEBUG_SOCKET = socket;
    if (!GameConfig::debugSocketIp.empty())
        socket->connect(GameConfig::debugSocketIp, GameConfig::debugSocketPort);
}

} // namespace

void Register::initilize(Main& game) {
    stores::connectStores();
    addLayers(game);
    // Layers are registered without gaps, so a layer's number also serves as its child index. The
    // cast is not checked: addLayers has to run first and has to put a UiContainer at this number.
    static_cast<widgets::UiContainer*>(game.getChildAt(Layers::UI))->initialize();
    Application& application = *Common::app;
    for (const Feature add : features) add(application);
    connectDebugServer();
}

} // namespace app
