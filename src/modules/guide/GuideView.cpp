/*
 * Puts up one shared page, keeps it on its control and takes it down again. The page is looked up
 * as the first child of the guide layer, and it carries the state itself: the name under which it
 * was shown and the timer that follows the control. Showing a control first goes through the
 * version for a rectangle, which ends any earlier following, and only then starts its own.
 */
#include "modules/guide/GuideView.h"

#include "config/Layers.h"
#include "modules/guide/GuidePage.h"
#include "ui/Resize.h"
#include "widgets/View.h"

namespace modules::guide {

namespace {

// The control's rectangle on the logical stage.
Rect stageRect(const DisplayObject& control) {
    // Two opposite corners are converted instead of a position and a size, so that a scaled parent
    // changes the width and height as well. A control without a parent keeps its own coordinates.
    const Rect own = Area(control);
    if (!control.parent()) return own;
    Point from = control.parent()->toStage({own.x, own.y});
    Point to = control.parent()->toStage({own.right(), own.bottom()});
    Resize::getStagePoint(from);
    Resize::getStagePoint(to);
    return {std::round(from.x), std::round(from.y), std::round(to.x - from.x), std::round(to.y - from.y)};
}

// A cut-scene hides the main screen, which stays on the stage.
bool isVisible(const DisplayObject* object) {
    while (object && object->visible()) object = object->parent();
    // Null means that the walk passed the root without meeting a hidden object. A control off the
    // stage can pass, too, so the stage is checked separately.
    return !object;
}

// The one page. It stays in the guide layer, which owns it, and is only made invisible.
class Highlight final : public GuidePage {
public:
    static Ref<Highlight> find() {
        Container* const layer = config::Layers::get(config::Layers::GUIDE);
        // The cast gives null when something else is the first child; findOrMake then puts a new
        // page in front of it.
        return layer && layer->numChildren() > 0 ? dynamic_cast<Highlight*>(layer->getChildAt(0)) : nullptr;
    }

    static Ref<Highlight> findOrMake() {
        Container* const layer = config::Layers::get(config::Layers::GUIDE);
        if (auto page = find(); page || !layer) return page;
        const auto page = make<Highlight>();
        page->setName("guideHighlight");
        layer->setTouchable(false);
        layer->addChildAt(page, 0);
        return page;
    }

    void show(const Rect& area, std::string_view text, std::string_view guideName, int32_t dir) {
        // Comes first, or the timer of the previous control would pull the frame back to it.
        stopFollowing();
        curGuideName = guideName;
        setVisible(true);
        showLine();
        setText(text, dir);
        setFrame(area);
        // setFrame skips a rectangle that has not changed, so the dim is sure to be drawn only by
        // this call.
        showBg();
    }

    void hide() {
        stopFollowing();
        hideLine();
        hideBg();
        setVisible(false);
    }

    // Without this, a window that is closed under its highlight would leave the screen dimmed for good. While
    // the control is hidden, the highlight is, too.
    void follow(DisplayObject& control) {
        constexpr int64_t checkMs = 30;
        // `seen` starts as false for a control that is not on the stage yet. The highlight then
        // waits for it instead of ending at the first check.
        auto check = [this, weak = Weak<DisplayObject>(&control), seen = bool(control.stage())]() mutable {
            const auto shown = weak.lock();
            // hide also cancels this timer, so no further check follows.
            if (!shown || shown->disposed() || (seen && !shown->stage())) return hide();
            seen = shown->stage();
            // Acts on a change only: calling showBg at each check would bring back the dim that a
            // tap has removed.
            if (const bool visible = isVisible(shown.get()); visible != this->visible()) {
                setVisible(visible);
                visible ? showBg() : hideBg();
            }
            setFrame(stageRect(*shown));
        };
        following_ = platform::clock().every(checkMs, this, std::move(check));
    }

    std::string curGuideName;

private:
    void stopFollowing() { platform::clock().cancel(following_); }

    platform::Clock::Timer following_ = 0;
};

} // namespace

void GuideView::show(DisplayObject& control, std::string_view text, std::string_view guideName, int32_t dir) {
    show(stageRect(control), text, guideName, dir);
    // There is no page if the guide layer does not exist.
    if (const auto page = Highlight::find()) page->follow(control);
}

void GuideView::show(const Rect& area, std::string_view text, std::string_view guideName, int32_t dir) {
    if (const auto page = Highlight::findOrMake()) page->show(area, text, guideName, dir);
}

void GuideView::hide(std::string_view guideName) {
    if (const auto page = Highlight::find(); page && page->curGuideName == guideName) page->hide();
}

bool GuideView::isShow() {
    const auto page = Highlight::find();
    return page && page->visible();
}

bool GuideView::isDimmed() {
    const auto page = Highlight::find();
    return page && page->isDimmed();
}

void GuideView::dispose() {
    if (const auto page = Highlight::find()) page->hide();
}

} // namespace modules::guide
