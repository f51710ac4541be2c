/*
 * Asks the server for something to gather, shows a bar while that takes, and asks again when the
 * bar is full. gather() remembers the id, and startPick() shows nothing unless its answer is for
 * that id. The bar is a single shared reference, so a new one replaces the old.
 */
#include "modules/scene/fight/PickHandler.h"

#include "config/Config.h"
#include "config/Layers.h"
#include "config/Pools.h"
#include "modules/scene/HeroNetActions.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "ui/UiUtils.h"
#include "widgets/ProgressBars.h"

namespace modules::scene {

using platform::Ref;
using widgets::TimerProgressBar;

static int32_t wanted = 0; // what he stands at; 0: nothing

static Ref<TimerProgressBar>& bar() {
    static Ref<TimerProgressBar> bar;
    return bar;
}

void PickHandler::gather(int32_t id) {
    wanted = id;
    HeroNetActions::gather(id);
}

void PickHandler::startPick(int32_t milliseconds, int32_t id) {
    constexpr double width = 200, height = 20, gap = 10;
    constexpr int64_t allowance = 2000; // the server counts from later on
    if (id != wanted) return;
    // This also sets wanted to 0, so a second answer for the same id is ignored until gather() is
    // called again.
    breakPick();
    platform::Container* const layer = config::Layers::get(config::Layers::MASK);
    if (!layer) return;
    bar() = platform::make<TimerProgressBar>(width, height);
    TimerProgressBar* const shown = bar().get();
    shown->setName("gatheringBar");
    shown->setProgress(0);
    shown->moveTo((config::Config::STAGEWIDTH - width) / 2, config::Config::STAGEHEIGHT / 2.0 + gap);
    layer->addChild(bar());
    // The division is between whole numbers: 2500 ms gives 4500 / 1000, a tween of 4 seconds.
    const auto filling = platform::make<platform::Tween>(shown, double((milliseconds + allowance) / 1000));
    filling->animate([shown] { return shown->progress(); },
                     [shown](double fraction) { shown->setProgress(fraction); }, 1);
    filling->setOnComplete({shown, [id] {
                                breakPick();
                                // breakPick() has to come first, because it would wipe out the id
                                // that gather() stores.
                                const auto* const roles = config::Pools::roles;
                                if (roles && roles->has(id)) gather(id);
                            }});
    platform::juggler().add(filling);
}

void PickHandler::breakPick() {
    wanted = 0;
    dropBar();
}

void PickHandler::dropBar() {
    // The tween works on a bare pointer to the bar, so it has to go before the bar does.
    if (bar()) platform::juggler().removeTweens(bar().get());
    ui::drop(bar());
}

} // namespace modules::scene
