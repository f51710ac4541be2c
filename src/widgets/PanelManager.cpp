#include "widgets/PanelManager.h"

#include "config/Layers.h"
#include "config/events/UiEvent.h"
#include "ui/Input.h"
#include "widgets/Neighbours.h"
#include "widgets/UiContainer.h"

namespace widgets {

using namespace platform;
using config::Layers;
using config::UiEvent;

void PanelManager::construct() {
    Mediator::construct();
    view_->on(ui::Input::press(), this, &PanelManager::press);
}

framework::EventList PanelManager::localEvents() {
    return {handles(UiEvent::CLOSE_ALL_WINDOW, &PanelManager::closeAll)};
}

// A detail box lies on another layer, so this press is beside it.
void PanelManager::press() {
    localDispatch(UiEvent::SUSPENDED_BOX_HIDE);
}

// Nobody is told: boxes go without an answer.
static void empty(Container* layer) {
    if (!layer) return;
    const auto children = layer->children();
    layer->removeChildren();
    for (const auto& child : children) child->dispose();
}

void PanelManager::closeAll() {
    empty(Layers::get(Layers::ALTER));
    empty(UiContainer::get(UiContainer::ALERT_PAGES));
    empty(UiContainer::get(UiContainer::ITEM_NOTICES));
    Neighbours::removeFireworks();
}

} // namespace widgets
