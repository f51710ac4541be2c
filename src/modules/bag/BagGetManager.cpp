/*
 * Lets the icon of a gained item drop into the scene and vanish again. addItem puts an ItemGet at
 * a slightly random spot, and from there the icon runs by itself: each step starts the next when
 * it ends, from the drop through a short rest to the departure, after which it leaves its layer.
 * Nothing else keeps track of it. Distances and times come from motion(), by screen size.
 */
#include "modules/bag/BagGetManager.h"

#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/core/Random.h"
#include "widgets/ItemIcon.h"
#include "widgets/UiContainer.h"
#include "widgets/View.h"

namespace modules::bag {

using platform::randomUnit;
using platform::Transitions;
using platform::Tween;

namespace {

struct Motion {
    Point origin;               // as shares of the stage
    Point spread;               // around the origin
    Point drop, leave;          // how far it moves in each step
    double dropTime, leaveTime; // seconds, at least
    double extraTime;           // at most, by chance
};

const Motion& motion() {
    static constexpr Motion small{{0.28, 0.45}, {40, 60}, {50, 60}, {-180, 130}, 0.5, 0.4, 0.2};
    static constexpr Motion large{{0.28, 0.40}, {80, 80}, {60, 100}, {-270, 260}, 0.6, 0.6, 0.4};
    return UiConfig::isLarge() ? large : small;
}

// Bounces into place, rests, spins away and removes itself.
class ItemGet final : public UiPage {
public:
    explicit ItemGet(int32_t itemType) : itemType_(itemType) {}

    void construct() override {
        UiPage::construct();
        setName("itemGet");
        setTouchable(false);
        setTouchChildren(false);
        cell_ = add<ItemIcon>();
        cell_->setItemVo(itemOfType(itemType_));
        cell_->setBgFlag(false);
        cell_->setColorFrameFlag(false);
        cell_->setScaleX(0.5);
        cell_->setScaleY(0.5);
        move(motion().drop, 1, motion().dropTime, Transitions::EASE_OUT_BOUNCE)
            ->setOnComplete({this, &ItemGet::linger});
    }

private:
    // The way is added to the cell's present position, so the departure starts where the drop
    // ended. Chance only lengthens a step: on the small layout the drop takes from 0.5 to 0.7
    // seconds, which keeps icons that arrive together from moving in step.
    Ref<Tween> move(Point way, double scale, double seconds, std::string_view easing) {
        const auto tween = make<Tween>(cell_.get(), seconds + motion().extraTime * randomUnit(), easing);
        tween->moveTo(cell_->x() + way.x, cell_->y() + way.y);
        tween->animate("scaleX", scale);
        tween->animate("scaleY", scale);
        platform::juggler().add(tween);
        return tween;
    }

    void linger() {
        constexpr int32_t rest = 100; // milliseconds, and up to as many again
        // The rest lasts from 100 to 199 milliseconds.
        platform::clock().after(rest + platform::randomBelow(rest), this, [this] { lurk(); });
    }

    void lurk() {
        const auto tween = move(motion().leave, 0.4, motion().leaveTime, Transitions::EASE_IN);
        tween->animate("rotation", 360);
        tween->setOnComplete({this, [this] {
                                  // The local Ref holds the icon while drop takes it off its
                                  // layer, as the layer may own the last other one.
                                  Ref<ItemGet> self(this);
                                  drop(self);
                              }});
    }

    int32_t itemType_;
    Ref<ItemIcon> cell_;
};

} // namespace

void BagGetManager::addItem(int32_t itemType) {
    Container* const layer = UiContainer::get(UiContainer::ITEM_NOTICES);
    // The notice is not queued: an item gained while a window is open never gets its icon.
    if (!layer || NormalWindowManager::getWindowNum() > 0) return;
    const auto toast = make<ItemGet>(itemType);
    // The spread is centred on the origin. On a stage 1000 wide, the small layout gives 280 plus
    // or minus 20, so x lies between 260 and 300.
    toast->setX(Config::STAGEWIDTH * motion().origin.x + (randomUnit() - 0.5) * motion().spread.x);
    toast->setY(Config::STAGEHEIGHT * motion().origin.y + (randomUnit() - 0.5) * motion().spread.y);
    layer->addChild(toast);
}

} // namespace modules::bag
