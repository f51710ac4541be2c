// What the pieces of the battle replay share: the two sides, and animations that always report their end.
#pragma once

#include "net/messages/CardBattleMessages.h"
#include "platform/animation/Tween.h"
#include "widgets/View.h"

namespace modules::cardDream {

using platform::Transitions;
using platform::Tween;
using Fighter = net::PokerFightReceVo;
using Step = net::PokerStepVo;
// Called once when an animation has ended, never from within the call that started it.
using Done = Callback<>;

// The hero's card stands at the bottom left, the opponent's at the top right.
enum Side : size_t { PLAYER, BOSS };
inline Side opponentOf(Side side) {
    return side == PLAYER ? BOSS : PLAYER;
}

template <class T>
T byStyle(T small, T large) {
    return UiConfig::isLarge() ? large : small;
}

// How long a bullet flies and a vice card slides at the current replay speed.
double flightSeconds();

// The caller adds the values to animate. The tween ends silently with its target.
Ref<Tween> startTween(DisplayObject& target, double seconds, Done done = {},
                      std::string_view transition = Transitions::LINEAR);
void setScale(DisplayObject& target, double scale);

// A callback that runs `done` at its `count`-th call, for animations that run side by side.
Done afterAll(int count, Done done);

// Adds a picture of the folder loadImage. `done` also runs when the picture cannot be loaded.
Ref<Image> addPicture(UiPage& parent, int32_t id, Done done);

struct EffectPlay {
    int32_t id;
    int rate; // frames for each picture
    Point offset, position;
    double scale = 1, rotation = 0;
};
// Plays an effect once and removes it. `done` also runs when its sheet cannot be loaded.
void playEffect(UiPage& parent, const EffectPlay& play, Done done);
// The burst with which panels and vice cards appear.
EffectPlay entranceBurst(int rate, Point position);

} // namespace modules::cardDream
