/*
 * Runs a firework show for a set time out of many short bursts on two layers. A game hint leads to
 * play(), which stores the kind and length, and each timeUpdate() then launches a random number of
 * bursts until the time is up. A burst waits for its own delay, plays, and leaves the shared list
 * when its movie is over. init() has to provide the layers first, because launch() does nothing
 * without them.
 */
#include "modules/scene/fireworks/FireworksManager.h"

#include "config/Config.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "modules/scene/SceneLogic.h"
#include "net/Handlers.h"
#include "net/messages/ChatMessages.h"
#include "platform/core/Random.h"
#include "stores/SetupData.h"
#include "ui/UiUtils.h"
#include "widgets/LinkManagers.h"
#include "widgets/Neighbours.h"
#include "widgets/WindowManagers.h"

namespace modules::scene {

using config::Config;
using config::UiConfig;
using platform::Container;
using platform::make;
using platform::randomBelow;
using platform::randomUnit;
using platform::Ref;

const FireworksType::Show& FireworksType::show(uint32_t kind, bool largeUi) {
    static constexpr Show shows[][2] = {
        {{15, {6, 9}, {0, 0}}, {25, {10, 13}, {0, 0}}},
        {{24, {12, 19}, {0, 0}}, {32, {18, 25}, {0, 0}}},
        {{42, {3, 5}, {12, 19}}, {64, {6, 9}, {24, 31}}},
    };
    // The kind must lie between NORMAL and ADVANCE, which play() makes sure of; the flag picks the
    // second column for a large interface.
    return shows[kind - NORMAL][largeUi];
}

void FireworkEffect::play() {
    // A start that is still waiting is called off, so playing again does not start the effect
    // twice.
    platform::clock().cancel(start_);
    if (delay == 0) return BaseEffect::play();
    start_ = platform::clock().after(delay, this, [this] { BaseEffect::play(); });
}

FireworksManager& FireworksManager::getInstance() {
    // The handlers are connected when the manager is first asked for, and only that once.
    static const auto manager = [] {
        const auto made = make<FireworksManager>();
        widgets::Neighbours::testShowFireworks = {made.get(), &FireworksManager::testShowEffect};
        widgets::Neighbours::removeFireworks = {made.get(), &FireworksManager::removeAll};
        widgets::TimeUpdateLinkManager::updateTime.on(made.get(), &FireworksManager::timeUpdate);
        net::GameHints::handlers[net::GameHintType::PLAY_FIREWORKS].on(
            made.get(), [](const net::GameHintVo& hint) { getInstance().play(hint.param1, hint.param2); });
        return made;
    }();
    return *manager;
}

void FireworksManager::init(Container* parent) {
    const auto layer = [](Ref<Container>& own, Container* parent) {
        // A layer that already hangs under this parent is kept, so calling init() again with it
        // changes nothing.
        if (!parent || (own && own->parent() == parent)) return;
        own = make<Container>();
        own->setTouchable(false);
        own->setTouchChildren(false);
        parent->addChild(own);
    };
    layer(theater_, config::Layers::get(config::Layers::THEATER));
    layer(showy_, parent);
}

void FireworksManager::play(uint32_t kind, uint32_t seconds) {
    if (!SceneLogic::isFireWorkScene() || kind < FireworksType::NORMAL || kind > FireworksType::ADVANCE)
        return;
    // A new show replaces the running one and counts from the beginning; a kind out of range
    // leaves the running one alone.
    kind_ = kind;
    length_ = seconds;
    seconds_ = 0;
}

void FireworksManager::stop() {
    // Bursts already launched play to their end.
    kind_ = 0;
}

void FireworksManager::timeUpdate() {
    if (kind_ == 0) return;
    // The count goes up before the test: a length of 3 launches on three updates and stops on the
    // fourth, and 0 launches nothing.
    if (++seconds_ > length_) return stop();
    const FireworksType::Show& show = FireworksType::show(kind_, UiConfig::isLarge());
    // Both ends are included: {6, 9} gives 6 + randomBelow(4), which is 6 to 9.
    const auto some = [](const int(&range)[2]) { return range[0] + randomBelow(range[1] - range[0] + 1); };
    for (int left = some(show.ordinary); left > 0; --left) launch(false);
    for (int left = some(show.edge); left > 0; --left) launch(true);
}

// Along the upper edge and both sides.
static platform::Point placeOnEdge() {
    const double width = Config::STAGEWIDTH, height = Config::STAGEHEIGHT;
    const double inset = UiConfig::isLarge() ? 50 : 30, depth = 30;
    // The values 1 and 3 both fall to the upper edge, so it gets half of the bursts and each side
    // a quarter.
    switch (randomBelow(4)) {
    case 0:
        return {inset + randomUnit() * depth, randomUnit() * height};
    case 2:
        return {width - 50 + randomUnit() * depth, randomUnit() * height};
    default:
        return {randomUnit() * width, inset + randomUnit() * depth};
    }
}

void FireworksManager::launch(bool onEdge) {
    const Ref<Container>& layer = onEdge ? showy_ : theater_;
    // The list holds the bursts of both layers, so the cap is for their sum.
    if (!layer || int(bursts_.size()) > FireworksType::show(kind_, UiConfig::isLarge()).cap) return;
    Ref<FireworkEffect> burst;
    if (onEdge) {
        burst = make<FireworkEffect>(9'000'012, platform::Point{}, 2, 1, -62, -60);
        const double scale = UiConfig::isLarge() ? 1 : 0.85;
        burst->setScaleX(scale);
        burst->setScaleY(scale);
        const platform::Point place = placeOnEdge();
        burst->moveTo(place.x, place.y);
    } else {
        burst = make<FireworkEffect>(9'000'010 + randomBelow(2), platform::Point{}, 4, 1, -320, -240);
        burst->moveTo(randomUnit() * Config::STAGEWIDTH, randomUnit() * Config::STAGEHEIGHT);
    }
    constexpr int atOnce = 15; // of a hundred
    // About 15 in 100 start at once. The others are spread over a time twice as long on the edge
    // as elsewhere.
    burst->delay = randomBelow(100) < atOnce ? 0 : uint32_t(randomBelow(onEdge ? 1000 : 500));
    burst->setTouchable(false);
    // A hidden burst still plays and counts towards the cap; testShowEffect() can bring it into
    // view later.
    burst->setVisible(hideable());
    burst->setMovieComplete({this, [this, shown = burst.get()] {
                                 const auto found =
                                     std::ranges::find(bursts_, shown, &Ref<FireworkEffect>::get);
                                 // removeAll() may have taken it off the list already.
                                 if (found == bursts_.end()) return;
                                 // This reference keeps the burst alive, since the list gives up
                                 // its own with the erase.
                                 Ref<FireworkEffect> over = *found;
                                 bursts_.erase(found);
                                 ui::drop(over);
                             }});
    layer->addChild(burst);
    // It is listed before it plays, so that the end of the movie finds it there.
    bursts_.push_back(burst);
    burst->play();
}

bool FireworksManager::hideable() const {
    return !stores::SetupData::isHideSceneAnimation && widgets::NormalWindowManager::getWindowNum() == 0;
}

void FireworksManager::testShowEffect() {
    const bool visible = hideable();
    for (const auto& burst : bursts_) burst->setVisible(visible);
}

void FireworksManager::removeAll() {
    stop();
    // The list is emptied before the bursts are dropped, so a movie that ends meanwhile finds
    // nothing and cannot disturb the loop.
    for (auto& burst : std::exchange(bursts_, {})) ui::drop(burst);
}

} // namespace modules::scene
