// Pop-ups that the server or another player causes, and which may therefore come at any moment.
//
//     announce({.text = name + "邀请你支援"}, [] { … }, [] { /* declined */ }); // a message box
//     announce([] { return make<ResultAlertRender>(); }, {.seconds = 11});      // an alert page
//     announce([this] { return invites_.open(); }, {.once = true});             // a window
//
// A pop-up waits only for its own kind: a message box for another one, an alert page for another one. A
// window opens at once, below both. All wait for the end of a cut-scene, and while the tutorial dims the
// screen. What a change of maps, a lost connection or another of its kind takes away unanswered comes back. A
// window that is already open is opened again at once, to take in what is new. A logout drops all of them.
#pragma once

#include "widgets/AlertPage.h"
#include "widgets/Ask.h"

#include <typeinfo>

namespace widgets {

struct Terms {
    int32_t seconds = 0;               // it is out of date after this time; 0: never
    std::function<void()> missed = {}; // runs when it has not opened by then
    std::function<bool()> valid = {};  // asked before it opens; when false, it is dropped
    std::function<bool()> ready = {};  // asked likewise; when false, it waits
    bool urgent = false;               // an alert page that takes the place of an open one
    bool inTutorial = false;           // opens while the tutorial dims the screen, too
    bool once = false;                 // a window that nobody waits for does not come back
    // A later pop-up takes the place of an earlier one of the same name. By default it is the page's class.
    std::string name = {};
};

// Opens a window, or makes the content of an alert page. It is called again whenever the pop-up comes back;
// one that returns null does not.
using Opening = std::function<platform::Ref<ui::UiPage>(int32_t secondsLeft)>;
void announcePage(Opening open, Terms terms, bool (*isTaken)());

// The function may leave out the seconds.
template <std::invocable<int32_t> Open>
void announce(Open open, Terms terms = {}) {
    using Page = std::invoke_result_t<Open, int32_t>;
    constexpr bool isAlert = std::derived_from<typename Page::element_type, ui::IAlertRender>;
    if (terms.name.empty()) terms.name = typeid(Page).name();
    announcePage(std::move(open), std::move(terms), isAlert ? AlertPage::isOpen : nullptr);
}
template <std::invocable Open>
void announce(Open open, Terms terms = {}) {
    announce([open](int32_t) { return open(); }, std::move(terms));
}

// `accepted` runs on OK or YES, `declined` on NO, CANCEL and the cross. A later question of the same name
// takes the place of an earlier one, which stays unanswered; without a name only a repeated text is left out.
void announce(const Question& question, std::function<void()> accepted = {},
              std::function<void()> declined = {}, Terms terms = {});

// Whether the player has such a pop-up before him.
bool isAnnouncing();
// Whether a cut-scene, a change of maps, a lost connection or a logout is clearing the screen. What closes
// now was not closed by the player.
bool isInterrupted();

} // namespace widgets
