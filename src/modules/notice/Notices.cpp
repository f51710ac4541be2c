/*
 * Builds the notice box and the marquee when they are first needed and finds them again through
 * weak handles, since the layers own them. The box is replaced by each new notice and removed by
 * the clock. The marquee stays, queues its texts and switches between showing one and hiding. The
 * two meet in placeBox, which runs when a box is made and when the marquee appears, so that the
 * box lies below it.
 */
#include "modules/notice/Notices.h"

#include "config/Layers.h"
#include "config/ServerClock.h"
#include "stores/QuizDataPools.h"
#include "stores/TeamCustomRoles.h"
#include "ui/Motion.h"
#include "ui/UiUtils.h"
#include "widgets/UiContainer.h"
#include "widgets/View.h"

#include <deque>

namespace modules::notice {

namespace {

// Puts the box below the marquee, if that shows a notice.
void placeBox();

// It is hidden between notices.
class Marquee final : public UiPage {
public:
    void construct() override {
        constexpr double sideShare = 0.1, insetX = 11, insetY = 5;
        UiPage::construct();
        setName("marquee");
        setTouchable(false);
        setTouchChildren(false);
        setVisible(false);
        const Area stage = stageArea();
        background_ = add<Background>("NoticeBg");
        // The label starts with a blank so that it already has the height of a line, from which
        // the background is sized next.
        label_ = add<MarkupLabel>(" ", colours::white, fontSize(UiConfig::isLarge() ? 18 : 14));
        place(background_)
            .size(std::floor(stage.width * (1 - 2 * sideShare)), label_->height() + 2 * insetY)
            .top(stage, Layout("notice").number("marqueeTop"))
            .centreX(stage);
        inside_ = Area(background_).inset(insetX, insetY);
        // The mask cuts the label to the inner area; without it a long text would run over the
        // edges of the background while it scrolls.
        const auto mask = UiUtils::getShapeRect(inside_.width, inside_.height, 0, 1);
        mask->moveTo(inside_.x, inside_.y);
        addChild(mask);
        label_->setMask(mask);
    }

    void enqueue(std::string markup) {
        infoArr_.push_back(std::move(markup));
        showNext();
    }

    double bottom() const { return Area(background_).bottom(); }

private:
    static constexpr int64_t standTime = 4000, pause = 1000;

    void showNext() {
        // A visible marquee is still busy, and end() will call again. A notice that arrives during
        // the hidden pause is shown at once; the timer of that pause then finds the marquee
        // visible and returns here.
        if (visible() || infoArr_.empty()) return;
        // Must come before placeBox, which takes the marquee into account only if it is visible.
        setVisible(true);
        placeBox();
        label_->setHtmlText(" " + infoArr_.front() + " ");
        infoArr_.pop_front();
        // A text that fits stands centred for four seconds. A longer one starts at the left edge
        // and waits a second, so that its beginning can be read before it moves.
        if (label_->width() <= inside_.width) {
            place(label_).centre(inside_);
            platform::clock().after(standTime, this, [this] { end(); });
        } else {
            place(label_).left(inside_).centreY(inside_);
            platform::clock().after(pause, this, [this] { scroll(); });
        }
    }

    void scroll() {
        const auto tween = make<platform::Tween>(label_.get(), UiConfig::isLarge() ? 12 : 8);
        // Ends when the text has just left the area: with the area at 20 and a text 500 wide, x
        // goes to -480 and the right edge to 20.
        tween->animate("x", inside_.x - label_->width());
        tween->setRoundToInt(true);
        tween->setOnComplete({this, &Marquee::end});
        platform::juggler().add(tween);
    }

    void end() {
        setVisible(false);
        if (!infoArr_.empty()) platform::clock().after(pause, this, [this] { showNext(); });
    }

    Ref<Background> background_;
    Ref<MarkupLabel> label_;
    Area inside_;
    std::deque<std::string> infoArr_;
};

// The layers own both displays.
Weak<Marquee> marquee;
Weak<UiPage> box;

// Without a visible marquee the box starts a quarter down the stage. In a team it is pushed right
// if need be: on a stage 1000 wide, a box of 400 would be centred at 300 and moves to 375.
void placeBox() {
    constexpr double topShare = 0.25, leftShare = 0.375; // right of the team's list
    const Ref<UiPage> page = box.lock();
    if (!page) return;
    const Ref<Marquee> above = marquee.lock();
    const Area stage = stageArea();
    place(page).centreX(stage).top(stage,
                                   above && above->visible() ? above->bottom() : stage.height * topShare);
    if (stores::CustomPools::teamCustomRoles().isInTeam())
        page->setX(std::max(page->x(), std::floor(stage.width * leftShare)));
}

template <class View>
void remove(const Weak<View>& handle) {
    if (Ref<View> view = handle.lock()) drop(view);
}

// With a stage that ends at second 1000, the quiz counts as asking up to 1059 and no longer at
// 1060. Without a status it is not asking.
bool isQuizAsking() {
    constexpr int32_t question = 3, answerReport = 4; // stages of the quiz
    constexpr int32_t longestSilence = 60; // after a stage; the word of the last one may have been missed
    const auto& quiz = stores::CustomPools::quizPools().currentStatus;
    return quiz && (quiz->stage() == question || quiz->stage() == answerReport) &&
           config::serverSeconds() - longestSilence < quiz->stageEnd();
}

} // namespace

void NoticeView::show(const std::string& markup, uint32_t colour) {
    constexpr int64_t showTime = 3000;
    constexpr double opacity = 0.3, widthShare = 0.45; // wider, it would lie below the skill buttons
    clearData();
    Container* const layer = UiContainer::get(UiContainer::MAIN);
    if (!layer) return;
    const Layout layout("notice");
    const double margin = layout.number("margin");

    const auto label = make<MarkupLabel>(markup, colour, layout.fontSize());
    // Only a text that is too wide gets a fixed width, so the box of a short one stays narrow. A
    // stage of 1000 and a margin of 10 leave 430 for the text.
    if (const double room = stageArea().width * widthShare - 2 * margin; label->width() > room) {
        label->setWordWrap(true);
        label->setWidth(room);
    }
    label->setColour(colour);
    label->setFilters(UiUtils::stroke());
    label->moveTo(margin, margin);

    const auto page = make<UiPage>();
    page->setName("noticeBox");
    page->setTouchable(false);
    page->setTouchChildren(false);
    page->addChild(
        UiUtils::getShapeRect(label->width() + 2 * margin, label->height() + 2 * margin, 0, opacity));
    page->addChild(label);
    // placeBox finds the page through this handle, so it has to be set first. Until the layer
    // takes the page, only the local reference keeps it alive.
    box = page.get();
    placeBox();
    layer->addChildAt(page, 0);
    platform::clock().after(showTime, page.get(), clearData);
}

void NoticeView::clearData() {
    remove(box);
}

void ScrollView::show(std::string markup) {
    Container* const layer = config::Layers::get(config::Layers::MASK);
    // A notice that comes during a question is lost, not queued; those already in the queue go on.
    if (!layer || isQuizAsking()) return;
    Ref<Marquee> view = marquee.lock();
    if (!view) {
        view = make<Marquee>();
        marquee = view.get();
        layer->addChild(view);
    }
    view->enqueue(std::move(markup));
}

// Notices still waiting go too, as the queue belongs to the marquee.
void ScrollView::dispose() {
    remove(marquee);
}

} // namespace modules::notice
