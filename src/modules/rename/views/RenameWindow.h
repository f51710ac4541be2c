// The window in which a role or a guild gets a new name: free while it is called by its number, else for an
// item or its price.
#pragma once

#include "widgets/Buttons.h"
#include "widgets/HintInput.h"
#include "widgets/Windows.h"

namespace modules::rename {

// What can be renamed: net::RenameInfoReceVo::ROLE or UNITY.
struct Named {
    uint32_t id = 0;
    std::string name;
    // The server gave it the number for want of a free name.
    bool isNumber() const { return id != 0 && name == std::to_string(id); }
};
// That of the hero; an empty one when he has none.
Named heroNamed(uint32_t kind);

class RenamePage final : public ui::UiPage {
public:
    RenamePage(double width, double height) : size_{width, height} {}
    void construct() override;
    void setKind(uint32_t kind);

private:
    void takeRandomName();
    void confirm();
    // Asks whether to pay in some way, and sends the request when the player wants to.
    void ask(const std::string& price, int32_t ingots);
    void send();

    platform::Point size_;
    uint32_t kind_ = 0;
    std::string name_; // that is asked for
    platform::Ref<ui::UiLabel> subtitle_, reminder_;
    platform::Ref<widgets::HintInput> input_;
    platform::Ref<ui::UiButton> randomButton_;
    platform::Ref<widgets::YellowButton> confirm_;
};

class RenameWindow final : public widgets::TitleWindow {
public:
    static constexpr std::string_view NAME = "RenameWindow";

    RenameWindow();
    void initUi() override;
    void setKind(uint32_t kind);

private:
    platform::Ref<RenamePage> page_;
};

} // namespace modules::rename
