// The pop-ups that show what a draw has brought.
#pragma once

#include "modules/petCard/views/CardPopUp.h"

namespace modules::petCard {

class SingleCardAlertRender final : public CardButtonPopUp {
public:
    explicit SingleCardAlertRender(CardRef card);

private:
    void addFrame(const PetLayout& layout, Area& rest) override;
    void executeGuide();
};

// Shows the faces first, and their details after five seconds or a press on the button.
class TenCardAlertRender final : public AlertRender {
public:
    explicit TenCardAlertRender(std::vector<int32_t> cardIds) : cardIds_(std::move(cardIds)) {}
    void initUi() override;

private:
    void showFaces();
    void showDetails();

    std::vector<int32_t> cardIds_;
    Area band_;
    Ref<UiLabel> title_;
    Ref<UiPage> faces_; // null once the details are shown
};

} // namespace modules::petCard
