/*
 * Shows the overlays of the mask layer: the loading screen, two wait screens and the countdown of
 * a voice recording. Each has a Slot that refers to it weakly while the layer owns it, so a show
 * function asks the slot first and opens a new page only if none is there. The layer has one touch
 * state for all of them; blockTouches() sets it after a loading or wait screen has been opened or
 * closed. The show() of a screen relies on the parts that its construct() has made.
 */
#include "widgets/LoadingView.h"

#include "config/CommonData.h"
#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/Layers.h"
#include "config/StaticLookups.h"
#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "platform/core/Random.h"
#include "platform/io/Workers.h"
#include "ui/AnimatedBitmap.h"
#include "ui/AssetsManager.h"

namespace widgets {

using namespace platform;
using config::Config;
using config::Layers;
using config::UiConfig;
using ui::halved;
using ui::UiLabel;
using ui::UiUtils;

namespace {

Ref<Bitmap> picture(std::string_view key) {
    return ui::AssetsManager::getInstane().getEmbedInstance(key);
}

void decodeInBackground(const std::string& key) {
    // No owner is given, as the result goes to the shared AssetsManager and not to a screen. If
    // decoding yields no pixels, nothing is stored under the key.
    inBackground(
        nullptr, [bytes = embedded::file(key)] { return decodePicture(bytes); },
        [key](PixelData pixels) {
            if (!pixels.empty())
                ui::AssetsManager::getInstane().addEmbedInstance(Bitmap::of(std::move(pixels)), key);
        });
}

// One of two at random. The first call prepares the other one too: decoding it at a later change of map would
// take the time of two frames.
Ref<Bitmap> backdrop() {
    const bool first = randomBelow(2) != 0;
    static bool prepared = false;
    // The flag is set by the first call, so the other picture is decoded in the background just
    // once: if IMAGE1 is returned now, IMAGE2 is prepared.
    if (!std::exchange(prepared, true)) decodeInBackground(first ? "IMAGE2" : "IMAGE1");
    return picture(first ? "IMAGE1" : "IMAGE2");
}

Ref<UiLabel> label(uint32_t size, std::string text = "", uint32_t colour = 0xffffff) {
    return make<UiLabel>(std::move(text), colour, UiConfig::getFontSize(size));
}

// Something that is on the mask layer, or not.
template <class Page>
class Slot {
public:
    Ref<Page> get() const { return page_.lock(); }
    // Makes it and puts it there. Without the layer it is there as long as somebody holds it.
    template <class... Args>
    Ref<Page> open(Args&&... args) {
        const Ref<Page> page = make<Page>(std::forward<Args>(args)...);
        page_ = page;
        if (Container* layer = Layers::get(Layers::MASK)) layer->addChild(page);
        return page;
    }
    void close() {
        // This reference keeps the page alive until dispose() has run, since the layer may have
        // held the last other one.
        const Ref<Page> page = get();
        if (!page) return;
        page->removeFromParent();
        page->dispose();
    }

private:
    // Weak, so that a page which the layer lets go in some other way also leaves the slot empty,
    // and the next show makes a new one.
    Weak<Page> page_;
};

Ref<ui::AnimatedBitmap> waitAnimation() {
    const Ref<Bitmap> frames = picture("Loading");
    // The frames are squares side by side in one strip, so the height gives the side and the width
    // gives the count: a strip of 480 by 60 has 8 frames.
    const int side = frames->height();
    const auto wait =
        make<ui::AnimatedBitmap>(frames, side, side, ui::FrameRateTimer(12), frames->width() / side);
    wait->play();
    return wait;
}

class LoadingScreen final : public ui::UiPage {
public:
    explicit LoadingScreen(double alpha) : alpha_(alpha) {}

    void construct() override {
        UiPage::construct();
        const double width = Config::STAGEWIDTH, height = Config::STAGEHEIGHT;
        const auto background = make<Picture>(backdrop());
        background->setWidth(width);
        background->setHeight(height);
        background->setAlpha(alpha_);
        addChild(background);

        bar_ = make<ProcessBar>();
        // A large layout shrinks the bar only if it is wider than the stage: 1000 on a stage of
        // 800 gives 0.8. In the small layout this 0.7 multiplies the 0.7 that ProcessBar gives its
        // own pictures, so they end at 0.49, while the text on them is scaled by 0.7 alone.
        bar_->setScaleX(UiConfig::isLarge() ? std::min(1.0, width / bar_->width()) : 0.7);
        bar_->setScaleY(bar_->scaleX());
        bar_->moveTo(halved(width - bar_->width()), toInt(height - bar_->height() - 0.1 * height));
        addChild(bar_);

        // A width of 0.7 with 0.15 on the left leaves 0.15 on the right, so the strip is centred.
        // It stands directly on the bar, whose place must be known first.
        tip_ = make<HintTip>(0.7 * width);
        tip_->moveTo(toInt(0.15 * width), toInt(bar_->y() - tip_->height()));
        addChild(tip_);

        const auto version = make<VersionInfoPage>();
        // Called by hand, because the label must have its size before it can be put in the lower
        // right corner.
        version->initUi();
        version->moveTo(width - version->width(), height - version->height());
        addChild(version);
    }
    void show(std::string_view text, double progress) {
        bar_->show(text, progress);
        tip_->start();
    }
    bool isOpaque() const { return alpha_ >= 1; }

private:
    double alpha_;
    Ref<ProcessBar> bar_;
    Ref<HintTip> tip_;
};

// A dimmed screen with the wait animation, and perhaps a text below it.
class WaitScreen final : public ui::UiPage {
public:
    explicit WaitScreen(double alpha) : alpha_(alpha) {}

    void construct() override {
        UiPage::construct();
        addChild(UiUtils::getSpriteRect(Config::STAGEWIDTH, Config::STAGEHEIGHT, 0, alpha_));
        wait_ = waitAnimation();
        wait_->moveTo(halved(Config::STAGEWIDTH - wait_->width()),
                      halved(Config::STAGEHEIGHT - wait_->height()));
        addChild(wait_);
    }
    void show(std::string_view text) {
        // The label is made with the first text. A screen that never gets one, as from
        // LoadingView2, keeps its animation in the centre; otherwise the text takes the centre and
        // the animation moves above it.
        if (!label_) {
            label_ = label(24);
            label_->setFilters(UiUtils::stroke());
            addChild(label_);
        }
        label_->setText(text);
        label_->moveTo(halved(Config::STAGEWIDTH - label_->width()),
                       halved(Config::STAGEHEIGHT - label_->height()));
        wait_->setY(label_->y() - wait_->height());
    }

private:
    double alpha_;
    Ref<ui::AnimatedBitmap> wait_;
    Ref<UiLabel> label_;
};

class RecordingScreen final : public ui::UiPage {
public:
    void construct() override {
        UiPage::construct();
        const double width = Config::STAGEWIDTH, height = toInt(0.6 * Config::STAGEHEIGHT);
        setY(toInt(0.2 * Config::STAGEHEIGHT));
        addChild(UiUtils::getSpriteRect(width, height, 0, 0.4));
        const auto mic = make<Picture>(picture("Mic"));
        mic->moveTo(halved(width - mic->width()), halved(height - mic->height()));
        addChild(mic);
        label_ = label(30, "", 0xffff00);
        label_->setY(mic->y() + mic->height() + 5);
        addChild(label_);
        tell();
        // The first nine ticks show 9 to 1, and the tenth reaches 0 and ends the recording. hide()
        // comes last because it disposes this screen, so no member may be used after it.
        platform::clock().every(1000, this, [this] {
            if (--seconds_ > 0) return tell();
            if (ChatSoundLoading::stopRecord) ChatSoundLoading::stopRecord();
            ChatSoundLoading::hide();
        });
    }

private:
    void tell() {
        label_->setText(std::to_string(seconds_) + "''");
        // Centred again at each tick, as the text gets narrower from 10 to 9.
        label_->setX(halved(Config::STAGEWIDTH - label_->width()));
    }

    int seconds_ = 10;
    Ref<UiLabel> label_;
};

Slot<LoadingScreen> loadingScreen;
Slot<WaitScreen> loading, loading2;
Slot<RecordingScreen> recording;

// Whether the layer stops touches that fall on what it shows. An opaque screen always does: nobody means to
// press what he cannot see.
void blockTouches(bool flag) {
    const auto screen = loadingScreen.get();
    // With a flag of false, a loading screen of alpha 1 still stops touches, and one of alpha 0.5
    // lets them through.
    if (Container* layer = Layers::get(Layers::MASK))
        layer->setTouchable(flag || (screen && screen->isOpaque()));
}

} // namespace

void LoadingView::show(std::string_view text, double alpha, double progress) {
    Ref<LoadingScreen> screen = loadingScreen.get();
    if (!screen) {
        screen = loadingScreen.open(alpha);
        // This has to follow open(), because blockTouches() looks in the slot for the new screen's
        // alpha. The wait screens are asked too, so that a translucent loading screen does not
        // lift their block.
        blockTouches(loading.get() || loading2.get());
    }
    screen->show(text, progress);
}

void LoadingView::hide() {
    loadingScreen.close();
    blockTouches(loading.get() || loading2.get());
}

void Loading::show(std::string_view text) {
    Ref<WaitScreen> screen = loading.get();
    if (!screen) screen = loading.open(0.4);
    blockTouches(true);
    screen->show(text);
}

void Loading::hide() {
    loading.close();
    blockTouches(false);
}

void LoadingView2::show(double alpha) {
    // While the screen is up, a further call changes nothing, not even the alpha.
    if (loading2.get()) return;
    loading2.open(alpha);
    blockTouches(true);
}

void LoadingView2::hide() {
    // With nothing to hide, the layer's touch state is left as the other overlays have set it.
    if (!loading2.get()) return;
    loading2.close();
    blockTouches(false);
}

void ChatSoundLoading::show() {
    // A repeated call lets the running countdown go on instead of starting it again.
    if (!recording.get()) recording.open();
}

void ChatSoundLoading::hide() {
    recording.close();
}

void VersionInfoPage::initUi() {
    // LoadingScreen calls this itself, so the check keeps a later call from adding the label
    // twice.
    if (isInit()) return;
    const auto text = label(UiConfig::isLarge() ? 18 : 12,
                            "V" + config::GameConfig::GAMEVERSION +
                                (config::CommonData::gameType == "gpu" ? " 高配 (" : " 普通 (") +
                                std::to_string(resVersion) + ")");
    addChild(UiUtils::getSpriteRect(text->width(), text->height(), 0, 0.2));
    addChild(text);
    UiPage::initUi();
}

void ProcessBar::construct() {
    UiPage::construct();
    const auto full = make<Picture>(picture("ProcessBarTop"));
    // The mask lies in the same container as the full bar and has its size, so scaling it uncovers
    // the full picture over the empty one from the left.
    mask_ = UiUtils::getSpriteRect(full->width(), full->height());
    full->setMask(mask_);
    bar_->addChild(make<Picture>(picture("ProcessBarBottom")));
    bar_->addChild(full);
    bar_->addChild(mask_);
    bar_->setScaleX(UiConfig::isLarge() ? 1 : 0.7);
    bar_->setScaleY(bar_->scaleX());
    addChild(bar_);
    label_ = label(24);
    label_->setFilters(UiUtils::stroke()); // it stands on a bright bar
    addChild(label_);
    show("正在进入场景");
}

void ProcessBar::show(std::string_view text, double progress) {
    label_->setHtmlText(text);
    label_->moveTo(toInt((bar_->width() - label_->width()) / 2),
                   toInt((bar_->height() - label_->height()) / 2));
    // The fraction is not clamped here, so callers keep it between 0 and 1. For a bar of 400, 0.25
    // uncovers 100.
    mask_->setScaleX(progress);
}

void HintTip::construct() {
    UiPage::construct();
    label_ = label(UiConfig::isLarge() ? 26 : 20);
    addChild(label_);
    next();
}

void HintTip::start() {
    // LoadingScreen calls this at every change of progress; without the check each call would
    // change the tip and add a timer.
    if (timer_) return;
    next();
    timer_ = platform::clock().every(5000, this, [this] { next(); });
}

void HintTip::next() {
    label_->setHtmlText(config::HintTipConfig::getRandomTip());
    label_->moveTo(halved(width_ - label_->width()), 5);
    // The old strip must go first, or the translucent layers would add up and darken. The height
    // follows the tip, with 5 above and 5 below: a label of 40 gives a strip of 50.
    graphics().clear();
    graphics().beginFill(0, 0.3);
    graphics().drawRect(0, 0, width_, label_->height() + 10);
}

} // namespace widgets
