// The making of a role: a man or a woman, with a name.
#pragma once

#include "widgets/Effects.h"
#include "widgets/View.h"

namespace modules::login {

class CreateRole final : public UiPage {
public:
    static constexpr std::string_view BACK = "back";     // the player has left the page
    static constexpr std::string_view CREATE = "create"; // the request has been sent

    CreateRole() : UiPage(Area(0, 0, 800, 480)) {}
    void construct() override;
    void dispose(bool flag = false) override;

    UiButton& redLoginBtn() const { return *enterButton_; } // disabled until the answer

private:
    // What is shown for one sex.
    struct Sex {
        Ref<Picture> portrait;
        Ref<BaseEffect> effect;
    };
    void addPortraits();
    void addTabs();
    void addFrame();
    void addSwipes();
    void addNameRow();
    void addButtons();
    void sexChanged();
    void takeRandomName();
    void enter();

    Ref<UiTabButtons> tabs_;
    Sex sexes_[2]; // man, woman
    int32_t sex_ = 0;
    Ref<UiInput> name_;
    Ref<UiButton> enterButton_;
    Point touched_;
};

} // namespace modules::login
