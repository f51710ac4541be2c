// The pop-up in which the player enters a new name for his role or his guild.
#pragma once

#include "modules/rename/RenameLogic.h"
#include "widgets/View.h"

namespace modules::rename {

class RenamePage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void setKind(RenameKind kind);

private:
    void takeRandomName();
    void confirm();
    void askToPay(const std::string& cost, std::function<void()> accepted);

    RenameKind kind_ = RenameKind::role;
    Ref<UiLabel> subtitle_;
    Ref<HintInput> input_;
    Ref<UiButton> random_;
    Ref<Paragraph> reminder_;
};

class RenameWindow final : public PopUp {
public:
    static constexpr std::string_view NAME = "RenameWindow";

    RenameWindow();
    void construct() override;
    void setKind(RenameKind kind);

private:
    Ref<RenamePage> page_;
};

} // namespace modules::rename
