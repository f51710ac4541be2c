// Questions and notices in the message box, and hints.
//
//     ask(this, "你确定要退出帮派吗?", [] { UnityNetLogic::quitUnity(); });
//     ask(this, {.text = "快速冷却吗?", .buttons = YES_NO}, [] { … }, [] { /* declined */ });
//
// A question is answered exactly once. If another box replaces it, or all windows are closed, it counts as
// declined. It ends with its owner: the box goes and no callback runs. A view that closes while its question
// is up therefore gives nullptr as the owner, and captures nothing of itself.
#pragma once

#include "ui/Alert.h"

namespace widgets {

inline constexpr uint32_t OK_CANCEL = ui::Alert::OK | ui::Alert::CANCEL;
inline constexpr uint32_t YES_NO = ui::Alert::YES | ui::Alert::NO;

struct Question {
    std::string text; // markup
    std::string title = "提示";
    uint32_t buttons = OK_CANCEL; // flags of ui::Alert
    // Other captions for OK or YES, for CANCEL or NO, and for YES where it stands beside OK.
    std::string acceptLabel = {}, declineLabel = {}, yesLabel = {};
};

// `accepted` runs on OK or YES, `declined` on every other way out.
void ask(const platform::Object* owner, const Question& question, std::function<void()> accepted,
         std::function<void()> declined = {});
// The usual question: titled "提示", with OK and CANCEL. A template, so that no braces match it.
template <std::convertible_to<std::string> Text>
void ask(const platform::Object* owner, Text markup, std::function<void()> accepted) {
    ask(owner, Question{.text = std::move(markup)}, std::move(accepted));
}
// For more than two outcomes. The callback gets the flag of the button, or 0 if the box went without one.
void choose(const platform::Object* owner, const Question& question, std::function<void(uint32_t)> chosen);

// Only shows the box. The callback gets the flag of the button, and is not called when the box goes without
// one.
platform::Ref<ui::Alert> showQuestion(const Question& question, std::function<void(uint32_t)> answered);
constexpr bool accepts(uint32_t button) {
    return button == ui::Alert::OK || button == ui::Alert::YES;
}

// For other boxes that end with their owner. An object does not announce its end, so the box checks for it
// while it is up.
void closeWithOwner(const platform::Object& box, platform::Weak<const platform::Object> owner,
                    std::function<void()> close);

// A message box with only an OK button.
void inform(std::string_view markup, std::string_view title = "提示");
// A line that fades by itself. A refusal reads `if (full) return hint("背包已满");`.
void hint(std::string_view markup);

} // namespace widgets
