/*
 * Turns a question into a message box and the way it ends into a callback. The box is built and
 * labelled first, then tied to its owner and given the value 0 for an end without a button. A thin
 * layer on top sorts that value into accepted or declined.
 */
#include "widgets/Ask.h"

#include "platform/core/Clock.h"
#include "widgets/HintView.h"

namespace widgets {

using namespace platform;
using ui::Alert;

namespace {

void relabel(Alert& box, std::initializer_list<uint32_t> buttons, const std::string& label) {
    if (label.empty()) return;
    for (const uint32_t button : buttons) box.resetBtnLbl(button, label);
}

} // namespace

Ref<Alert> showQuestion(const Question& question, std::function<void(uint32_t)> answered) {
    const Ref<Alert> box =
        Alert::show(question.title, question.text, question.buttons,
                    {nullptr, [answered](ui::CloseEvent& event) { answered(event.buttonType); }});
    if (!box) return nullptr;
    relabel(*box, {Alert::OK, Alert::YES}, question.acceptLabel);
    relabel(*box, {Alert::CANCEL, Alert::NO}, question.declineLabel);
    // Comes last because acceptLabel has just gone on YES too: with acceptLabel "A" and yesLabel
    // "B", OK reads A and YES reads B.
    relabel(*box, {Alert::YES}, question.yesLabel);
    return box;
}

void choose(const Object* owner, const Question& question, std::function<void(uint32_t)> chosen) {
    const Callback<uint32_t> answer(owner, std::move(chosen));
    // Deferred, because the box that replaces this one is still being built and the callback may ask again.
    const auto dismissed = [answer] { platform::clock().soon(nullptr, [answer] { answer(0); }); };
    const Ref<Alert> box = showQuestion(question, answer);
    if (!box) return dismissed();
    box->unanswered = {nullptr, dismissed};
    // A null owner would count as gone at the first check and close the box. The raw pointer keeps
    // the timer from holding the box alive.
    if (owner)
        closeWithOwner(*box, owner, [box = box.get()] {
            Ref<Alert> orphan(box);
            ui::drop(orphan);
        });
}

void ask(const Object* owner, const Question& question, std::function<void()> accepted,
         std::function<void()> declined) {
    choose(owner, question,
           [accepted = std::move(accepted), declined = std::move(declined)](uint32_t button) {
               // A dismissed box arrives as 0, which accepts() rejects, so it ends in declined.
               const auto& callback = accepts(button) ? accepted : declined;
               if (callback) callback();
           });
}

// The box may outlast its owner by about one interval. The check repeats, so close has to take the
// box away or it is called again.
void closeWithOwner(const Object& box, Weak<const Object> owner, std::function<void()> close) {
    constexpr int64_t checkInterval = 100;
    platform::clock().every(checkInterval, &box, [owner = std::move(owner), close = std::move(close)] {
        if (!owner.lock()) close();
    });
}

void inform(std::string_view markup, std::string_view title) {
    Alert::show(title, std::string(markup));
}

void hint(std::string_view markup) {
    HintView::hint(markup);
}

} // namespace widgets
