// The die on its base, its throw, and the note that takes its place during a task.
#pragma once

#include "widgets/View.h"

namespace modules::puzzle {

class DiceCell final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    // Throws the die. `landed` runs when it shows the number.
    void show(int32_t number, std::function<void()> landed);
    void showTaskNote(bool flag);

private:
    void showFace(int32_t number);
    void fly(double toY, std::string_view easing, std::function<void()> then);

    Ref<Image> base_;
    Ref<ImageBtnIcon> face_;
    Ref<Container> spinning_;
    Ref<UiLabel> note_;
};

} // namespace modules::puzzle
