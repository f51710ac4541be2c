#include "widgets/Announce.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Layers.h"
#include "net/CommonNet.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "stores/Hero.h"
#include "stores/Store.h"
#include "ui/TapShield.h"
#include "ui/UiWindow.h"
#include "widgets/Layout.h"
#include "widgets/Neighbours.h"

#include <limits>

namespace widgets {

using namespace platform;
using config::Layers;

namespace {

constexpr int64_t never = std::numeric_limits<int64_t>::max();

struct PopUp {
    Opening open;
    Terms terms;
    bool (*isTaken)(); // whether another of its kind is open; null for a window
    int64_t end = never;
    Weak<ui::UiPage> page = {}; // while it is open

    bool isOpen() const {
        const Ref<ui::UiPage> shown = page.lock();
        return shown && !shown->disposed();
    }
};

struct Watch final : Object {};

// Those that wait, and those that are open. An entry goes when the player answers; one whose page has gone in
// another way waits again.
struct PopUps {
    std::vector<PopUp> list;
    Ref<Watch> watch; // owns the timer that looks after them
};

std::vector<PopUp>& popUps() {
    return stores::theStore<PopUps>().list;
}

PopUp* find(const std::string& name) {
    const auto found = std::ranges::find(popUps(), name, [](const PopUp& popUp) { return popUp.terms.name; });
    return found == popUps().end() ? nullptr : &*found;
}

void forget(const std::string& name) {
    std::erase_if(popUps(), [&](const PopUp& popUp) { return popUp.terms.name == name; });
}

bool hasBox() {
    const auto* const program = config::Common::nativeAppExtentions;
    const Container* const boxes = Layers::get(Layers::ALTER);
    return (program && program->needAlert) || (boxes && boxes->numChildren() > 0);
}

void open(PopUp popUp) {
    const std::string& name = popUp.terms.name;
    Container* const layer = hasBox() ? nullptr : Layers::get(Layers::ALTER); // a shield would cover the box
    const int64_t left = popUp.end == never ? 0 : (popUp.end - platform::clock().now() + 999) / 1000;
    Ref<ui::UiPage> page;
    guarded("pop-up", [&] { page = popUp.open(int32_t(left)); });
    if (!page) return forget(name);
    if (page == popUp.page.lock()) return; // a window that was open has taken in what is new
    if (PopUp* const opened = find(name)) opened->page = page.get();
    if (const Ref<ui::IAlertRender> content = dynamic_cast<ui::IAlertRender*>(page.get())) {
        page->on(events::CLOSE, nullptr, [name](Event&) { forget(name); });
        AlertPage::show([content] { return content; });
    } else if (dynamic_cast<ui::IUiWindow*>(page.get())) {
        page->on(events::CLOSE, nullptr, [name, once = popUp.terms.once](Event&) {
            if (once || !isInterrupted()) forget(name);
        });
        if (AlertPage::isOpen()) return; // it lies below the page, which goes on taking taps
    }
    constexpr int64_t untilNoticed = 500; // milliseconds
    if (layer) ui::shieldFromTaps(*layer, stageArea(), untilNoticed);
}

// Takes out the entries that wait and that the test names.
std::vector<PopUp> takeOut(const std::function<bool(const PopUp&)>& test) {
    std::vector<PopUp> dropped;
    std::erase_if(popUps(), [&](const PopUp& popUp) {
        const bool goes = !popUp.isOpen() && test(popUp);
        if (goes) dropped.push_back(popUp);
        return goes;
    });
    return dropped;
}

// An answer would not reach the server, so what asks for one goes until the line is back.
void hideQuestions() {
    for (const PopUp& popUp : popUps())
        for (DisplayObject* object = popUp.page.lock().get(); object; object = object->parent()) {
            if (!dynamic_cast<ui::Alert*>(object) && !dynamic_cast<AlertPage*>(object)) continue;
            Ref<DisplayObject> question(object);
            ui::drop(question);
            break;
        }
}

bool isOffline() {
    return !net::CommonNet::GAME_SOCKET || net::CommonNet::isReconnection;
}

// Of two urgent pages the one stays whose time runs out first, or they would replace each other for ever.
bool takesPlace(const PopUp& popUp) {
    return popUp.terms.urgent && std::ranges::none_of(popUps(), [&](const PopUp& other) {
               return other.isOpen() && other.terms.urgent && other.end <= popUp.end;
           });
}

bool isReady(const PopUp& popUp) {
    const Terms& terms = popUp.terms;
    if (!terms.inTutorial && holds(Neighbours::isHighlighted)) return false;
    if (popUp.isTaken && popUp.isTaken() && !takesPlace(popUp)) return false;
    return !terms.ready || terms.ready();
}

void openNext() {
    if (isOffline()) hideQuestions();
    if (isInterrupted()) return;
    takeOut([](const PopUp& popUp) { return popUp.terms.valid && !popUp.terms.valid(); });
    for (const PopUp& popUp :
         takeOut([](const PopUp& popUp) { return popUp.end <= platform::clock().now(); }))
        if (popUp.terms.missed) popUp.terms.missed();
    const PopUp* next = nullptr;
    for (const PopUp& popUp : popUps())
        if (!popUp.isOpen() && isReady(popUp) && (!next || popUp.end < next->end)) next = &popUp;
    if (next) open(*next);
}

void watch() {
    constexpr int64_t interval = 200;
    auto& watch = stores::theStore<PopUps>().watch;
    if (watch) return;
    watch = make<Watch>();
    platform::clock().every(interval, watch.get(), [] {
        if (popUps().empty())
            stores::theStore<PopUps>().watch = nullptr;
        else
            openNext();
    });
}

} // namespace

bool isAnnouncing() {
    return std::ranges::any_of(popUps(), &PopUp::isOpen);
}

bool isInterrupted() {
    using config::CommonData;
    return !stores::hero() || isOffline() || CommonData::isLoginOut || CommonData::isTransing ||
           holds(Neighbours::isCutScenePlaying);
}

void announcePage(Opening make, Terms terms, bool (*isTaken)()) {
    PopUp popUp{std::move(make), std::move(terms), isTaken};
    if (popUp.terms.seconds > 0) popUp.end = platform::clock().now() + popUp.terms.seconds * int64_t(1000);
    if (PopUp* const before = find(popUp.terms.name)) {
        const Ref<ui::UiPage> page = before->page.lock();
        if (before->isOpen() && dynamic_cast<ui::IUiWindow*>(page.get())) {
            popUp.page = page.get();
            *before = popUp;
            return open(popUp);
        }
        forget(popUp.terms.name);
        if (dynamic_cast<ui::IAlertRender*>(page.get())) page->dispatch(events::CLOSE);
        if (Ref<ui::Alert> question = dynamic_cast<ui::Alert*>(page.get())) ui::drop(question);
    }
    popUps().push_back(std::move(popUp));
    openNext();
    watch();
}

void announce(const Question& question, std::function<void()> accepted, std::function<void()> declined,
              Terms terms) {
    constexpr size_t most = 10; // of which others could fill the screen for ever
    if (terms.name.empty()) terms.name = question.text;
    const std::string name = terms.name;
    const PopUp* const before = find(name);
    if (before && name == question.text) return;
    if (!before && popUps().size() >= most) {
        if (declined) declined();
        return;
    }
    const auto answered = [=](uint32_t button) {
        forget(name);
        const auto& callback = accepts(button) ? accepted : declined;
        if (callback) callback();
    };
    announcePage([=](int32_t) { return showQuestion(question, answered); }, std::move(terms), hasBox);
}

} // namespace widgets
