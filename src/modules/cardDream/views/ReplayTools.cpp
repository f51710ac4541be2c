/*
 * Provides the timed building blocks of the replay: tweens, pictures and effects that report their
 * end through a Done. Pictures and effects pass that report through the clock's soon(), so a
 * caller can finish its own setup before the next stage begins. afterAll() joins several such
 * reports into one.
 */
#include "modules/cardDream/views/ReplayTools.h"

#include "config/LiteHandler.h"
#include "engine/SimpleEffect.h"
#include "modules/cardDream/DreamPokerCommon.h"
#include "platform/animation/Juggler.h"

namespace modules::cardDream {

using engine::SimpleEffect;

double flightSeconds() {
    constexpr double seconds[DreamPokerCommon::MAXSPEED] = {0.6, 0.4, 0.2};
    // Speeds count from 1, hence the subtraction: speed 1 takes 0.6 seconds and speed 3 takes 0.2.
    // A speed of 0 would read before the table.
    return seconds[DreamPokerCommon::speed() - 1];
}

Ref<Tween> startTween(DisplayObject& target, double seconds, Done done, std::string_view transition) {
    const auto tween = make<Tween>(&target, seconds, transition);
    tween->setOnComplete(std::move(done));
    platform::juggler().add(tween);
    return tween;
}

void setScale(DisplayObject& target, double scale) {
    target.setScaleX(scale);
    target.setScaleY(scale);
}

Done afterAll(int count, Done done) {
    // With a count of 2, the first call leaves 1 and the second reaches 0 and runs done. The count
    // must be at least 1, because 0 would step to -1 and miss the test.
    return {nullptr, [count, done]() mutable {
                if (--count == 0) done();
            }};
}

Ref<Image> addPicture(UiPage& parent, int32_t id, Done done) {
    const auto picture = parent.add<Image>();
    // Deferred, because a cached picture arrives within setUrl().
    picture->completeFun = picture->faultFun = [owner = picture.get(), done] {
        platform::clock().soon(owner, [done] { done(); });
    };
    picture->setUrl(imageUrl("loadImage/" + std::to_string(id)));
    return picture;
}

void playEffect(UiPage& parent, const EffectPlay& play, Done done) {
    const auto holder = parent.add<UiPage>();
    holder->moveTo(play.position.x, play.position.y);
    holder->setRotation(play.rotation);
    setScale(*holder, play.scale);
    const auto effect = holder->add<SimpleEffect>(config::LiteHandler::effectInstead(play.id), Point{},
                                                  SimpleEffect::Course{play.rate, 1, play.offset});
    const auto end = [page = holder.get(), done] {
        // This reference is held while the holder is dropped, and done() runs only after that, so
        // the next stage starts without the old effect on the page.
        Ref<UiPage> finished(page);
        drop(finished);
        done();
    };
    effect->effectMovieComplete = {holder.get(),
                                   [page = holder.get(), end] { platform::clock().soon(page, end); }};
    effect->show();
    platform::juggler().add(effect);
}

EffectPlay entranceBurst(int rate, Point position) {
    return {.id = 9000007,
            .rate = rate,
            .offset = {-320, -240},
            .position = position,
            .scale = byStyle(0.5, 0.7)};
}

} // namespace modules::cardDream
