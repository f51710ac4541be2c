// The making of a role: a man or a woman, with a name.
#pragma once

#include "ui/UiTabs.h"
#include "widgets/Effects.h"

namespace modules::login {

using platform::Ref;

class CreateRole final : public ui::UiPage {
public:
    static constexpr std::string_view BACK = "back";     // the player does not want to
    static constexpr std::string_view CREATE = "create"; // a wish was sent; the server will answer

    void construct() override;
    void initUi() override;
    void dispose(bool flag = false) override;
    double getWidth() const override { return 800; }
    double getHeight() const override { return 480; }

    ui::UiButton& redLoginBtn() const { return *enterButton_; } // disabled until the answer
    void updateSize();                                          // lays out the row with the name

private:
    // What is shown for one sex.
    struct Sex {
        Ref<platform::Picture> portrait;
        Ref<widgets::BaseEffect> effect;
    };
    void addPortraits();
    void addSwipes();
    void sexChanged();
    void takeRandomName();
    void enter();

    Ref<ui::UiTabButtons> tabs_;
    Sex sexes_[2]; // man, woman
    int32_t sex_ = 0;
    Ref<platform::NineSlice> nameGround_, nameField_;
    Ref<ui::UiInput> name_;
    Ref<ui::UiButton> randomButton_, enterButton_;
    platform::Point touched_;
};

} // namespace modules::login
