// The number pad, on which the player types a quantity.
//
//     askNumber(this, {.title = "请输入使用数量", .max = amount, .defaultNum = amount},
//               [this](uint32_t count) { use(count); });
#pragma once

#include "widgets/AlertPage.h"

namespace widgets {

struct NumberQuestion {
    std::string title = "请输入数量";
    uint32_t min = 1;
    uint32_t max = 0; // 0: no upper limit
    uint32_t defaultNum = 1;
};

// Opens the pad. `confirmed` gets a number within the limits. It does not run if the pad is closed in any
// other way. The pad closes when its owner ends; a caller that ends before the answer gives nullptr.
void askNumber(const platform::Object* owner, NumberQuestion question,
               std::function<void(uint32_t)> confirmed);

// Its params() are the confirmed number, or null.
class InputNumberRender : public AlertRender {
public:
    explicit InputNumberRender(NumberQuestion question) : question_(std::move(question)) {}
    void initUi() override;

private:
    platform::Ref<ui::UiButton> addKey(const std::string& label, std::string name, platform::Point size = {});
    void setValue(uint32_t value);
    void type(uint32_t digit);
    void confirm();

    NumberQuestion question_;
    uint32_t value_ = 0;
    bool typed_ = false; // the first digit replaces the default
    platform::Ref<ui::UiLabel> number_;
};

} // namespace widgets
