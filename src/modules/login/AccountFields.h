// What the forms for accounts consist of.
#pragma once

#include "widgets/View.h"

namespace modules::login {

struct NameCheckLogic {
    NameCheckLogic() = delete;
    // Only Latin letters, digits and "_", and at least one of them.
    static bool check(std::string_view name);
};

// A field behind its name, which is a picture: "AccountText1", "PassText1" and so on.
class AccountField final : public UiPage {
public:
    static constexpr const char* HINT = "请输入6-13位数字或字母";

    explicit AccountField(std::string_view label, bool secret = false) : label_(label), secret_(secret) {}
    void construct() override;

    HintInput& input() const { return *input_; }
    Area field() const { return field_; } // without its name

private:
    std::string_view label_;
    bool secret_;
    Ref<DisplayObject> field_;
    Ref<HintInput> input_;
};

// Tells what is wrong with a form. Without a text it is hidden.
class TipLabel final : public UiPage {
public:
    void construct() override;
    void setText(std::string_view text);

private:
    Ref<platform::NineSlice> ground_;
    Ref<UiLabel> label_;
};

// Shows a text on the red banner at the upper edge of the screen.
void showBanner(std::string_view text);

// Tells the first of the problems that a form has. True when it has none.
bool passes(std::initializer_list<std::pair<bool, const char*>> problems,
            const std::function<void(std::string_view)>& tell);

} // namespace modules::login
