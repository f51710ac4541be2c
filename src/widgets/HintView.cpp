/*
 * Shows short messages in two ways on one layer: as stacked lines that fade, and as a single red
 * line that slides in from the top. A stacked message is logged as chat, queued, and given a cell
 * when fewer than three are shown. The cell times itself and dispatches COMPLETE, upon which it is
 * removed and the next text follows. A shared timer keeps the lines placed and retries the queue.
 */
#include "widgets/HintView.h"

#include "config/Common.h"
#include "config/Config.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "config/events/HintEventList.h"
#include "framework/Application.h"
#include "net/Hint.h"
#include "net/messages/ChatMessages.h"
#include "platform/core/Clock.h"
#include "platform/text/Markup.h"
#include "stores/ChatCommonData.h"
#include "ui/Motion.h"
#include "ui/UiPage.h"
#include "ui/UiText.h"
#include "ui/UiUtils.h"
#include "widgets/Announce.h"
#include "widgets/Neighbours.h"

#include <algorithm>
#include <deque>

namespace widgets {

using namespace platform;
using config::Config;
using config::HintEventList;
using config::Layers;
using ui::halved;
using ui::UiLabel;

namespace {

// A line that fades when its time is over.
class HintCell final : public Container {
public:
    void construct() override {
        Container::construct();
        setName("toast");
        const config::Element look = config::WindowsConfig::configXML()["hint"];
        label_ = make<UiLabel>("", look.colour(), look.fontSize());
        label_->setFilters(ui::UiUtils::stroke());
        label_->moveTo(look.number("rightPadding"), look.number("topPadding"));
        addChild(label_);
        setTouchable(false);
        setTouchChildren(false);
    }

    void showData(std::string_view markup, int64_t milliseconds) {
        label_->setHtmlText(markup);
        // The label's x serves as the margin on both sides: on a stage 400 wide with x = 10, a
        // line wraps beyond 380.
        const double room = Config::STAGEWIDTH - 2 * label_->x();
        if (label_->width() > room) {
            label_->setWordWrap(true);
            label_->setWidth(room);
        }
        // The ground keeps the line readable over the texts of a window.
        constexpr double opacity = 0.6;
        // Measured after wrapping, which changes the label's size, and inserted at index 0 so that
        // it lies behind the text.
        addChildAt(ui::UiUtils::getShapeRect(label_->width() + 2 * label_->x(),
                                             label_->height() + 2 * label_->y(), 0, opacity),
                   0);
        // One handle serves both phases: first the wait, then the repeating fade, which is the one
        // fade() cancels.
        timer_ = platform::clock().after(milliseconds, this, [this] {
            fadeSteps_ = 5;
            timer_ = platform::clock().every(40, this, [this] { fade(); });
        });
    }

private:
    // Five ticks set the alpha to 0.8, 0.6, 0.4, 0.2 and 0, and the sixth reports the end. The
    // timer is cancelled before the dispatch, since the handler gives up the list's reference to
    // this cell.
    void fade() {
        if (fadeSteps_ > 0) return setAlpha(--fadeSteps_ / 5.0);
        platform::clock().cancel(timer_);
        dispatch(events::COMPLETE);
    }

    Ref<UiLabel> label_;
    Clock::Timer timer_ = 0;
    int fadeSteps_ = 0;
};

constexpr size_t mostShown = 3, mostWaiting = 30;

// The shown cells stand from top to bottom, oldest first. The waiting texts are markup that has no
// cell yet.
struct Lines {
    std::vector<Ref<HintCell>> shown;
    std::deque<std::string> waiting;

    void showNext();
    void finished(HintCell& cell);
    void place();
    void update();

    Clock::Timer updating = 0;
};
Lines& lines() {
    static Lines all;
    return all;
}

void Lines::showNext() {
    constexpr int64_t updateInterval = 100;
    Container* const layer = Layers::get(Layers::MASK);
    // Without a layer the texts stay queued until a later call.
    if (!layer || shown.size() >= mostShown || waiting.empty()) return;
    // Started on demand; update() cancels it once nothing is shown or waiting.
    if (!platform::clock().pending(updating))
        updating = platform::clock().every(updateInterval, layer, [this] { update(); });
    const auto cell = make<HintCell>();
    shown.push_back(cell);
    // The handler holds a plain pointer, because a counted reference would make the cell keep
    // itself alive.
    cell->on(events::COMPLETE, nullptr, [this, line = cell.get()](Event&) { finished(*line); });
    const std::string text = std::move(waiting.front());
    waiting.pop_front();
    const auto behind = int64_t(std::max<size_t>(waiting.size(), 1));
    // The longer the queue, the shorter each line stays: 2000 ms with none or one waiting, 667 ms
    // with three. The division rounds up.
    cell->showData(text, (2000 + behind - 1) / behind);
    layer->addChild(cell);
    place();
}

// Below a pop-up, and above an NPC's words.
void Lines::place() {
    if (shown.empty()) return;
    // Room for three lines is reserved however many are shown, so that the top of the stack does
    // not move as lines are added.
    const double height = shown[0]->height(), all = height * mostShown;
    double y = (Config::STAGEHEIGHT - height) * 0.7;
    if (isAnnouncing())
        y = Config::STAGEHEIGHT - all;
    else if (const auto top = Neighbours::dialogTop ? Neighbours::dialogTop() : std::nullopt)
        y = *top - all;
    for (const auto& line : shown) {
        line->moveTo(halved(Config::STAGEWIDTH - line->width()), y);
        y += line->height();
    }
}

// The place is worked out anew on each tick, because an announcement or a dialog may come or go
// while lines are shown.
void Lines::update() {
    if (shown.empty() && waiting.empty()) return platform::clock().cancel(updating);
    place();
    showNext();
}

void Lines::finished(HintCell& cell) {
    cell.removeFromParent();
    // The next text follows only if the cell was still listed. Erasing may release the cell, so it
    // isn't used afterwards.
    if (std::erase(shown, &cell)) showNext();
}

// A red line that slides down from the upper edge and back.
class GlobalHint final : public ui::UiPage {
public:
    void construct() override {
        UiPage::construct();
        setTouchable(false);
        setTouchChildren(false);
        // The blank gives the label a height, from which the ground and the hidden position are
        // measured before there is a text.
        label_ = make<UiLabel>(" ", 0xff0000, 28);
        label_->setY(5);
        constexpr double opacity = 0.85; // on a small screen the buttons of a page shine through
        addChild(ui::UiUtils::getShapeRect(Config::STAGEWIDTH, label_->height() + 10, 0, opacity));
        addChild(label_);
        setY(-height());
    }

    void show(std::string_view text) {
        label_->setText(text);
        label_->setX(halved(Config::STAGEWIDTH - label_->width()));
        slide(0);
        // A new text gets its full 3 seconds; the earlier timer would hide it too soon.
        platform::clock().cancel(hiding_);
        hiding_ = platform::clock().after(3000, this, [this] { slide(-height()); });
    }

private:
    void slide(double y) {
        ui::glide(*this, 0.5, [y](Tween& tween) { tween.animate("y", y); });
    }

    Ref<UiLabel> label_;
    Clock::Timer hiding_ = 0;
};

class HintController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(HintEventList::GAME_HINT_SHOW, &HintController::show),
                handles(HintEventList::GLOBAL_HINT_SHOW, &HintController::showGlobal)};
    }
    void dispose(bool flag = false) override {
        // The lines are static and outlive the controller, so they have to be reset here.
        lines() = {};
        Observer::dispose(flag);
    }

    void show(const Ref<HintVo>& hint) {
        if (hint) HintView::hint(hint->des);
    }
    void showGlobal(const std::string& text) {
        Container* const layer = Layers::get(Layers::MASK);
        if (!layer) return;
        // Made at the first use and then kept, so that a further text replaces the one on show
        // instead of covering it.
        if (!global_) {
            global_ = make<GlobalHint>();
            layer->addChild(global_);
        }
        global_->show(text);
    }

    Ref<GlobalHint> global_;
};

} // namespace

void HintView::hint(std::string_view markup) {
    const int32_t channel = net::ChannelType::TXTATR_HINT;
    const auto line = make<stores::ChatOutputVo>();
    line->channel = channel;
    line->value = platform::coloured("#ffff00", markup);
    stores::ChatCommonData::getInstance().addChatVo(channel, line);
    // Comes after the chat entry, so a text that finds the queue too long is still logged.
    if (lines().waiting.size() > mostWaiting) return;
    lines().waiting.emplace_back(markup);
    lines().showNext();
}

void HintView::dispose() {
    // Drops only the waiting texts; lines already shown fade in their own time.
    lines().waiting.clear();
}

void HintLogic::showHint(std::string_view text, std::string_view colour) {
    // Without an application there is nothing to dispatch through, and the text is dropped.
    if (!config::Common::app) return;
    const auto line = make<HintVo>(platform::coloured("#" + std::string(colour), text));
    config::Common::app->localDispatch(HintEventList::GAME_HINT_SHOW, line);
}

void addHintController(framework::Application& application) {
    // Hints from the network code call hint() directly, while those of showHint() travel as an
    // event to the controller.
    net::showHint = {nullptr, [](std::string_view text) { HintView::hint(text); }};
    application.addObserver(make<HintController>());
}

} // namespace widgets
