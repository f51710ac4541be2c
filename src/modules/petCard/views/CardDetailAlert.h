// A card in full, with the buttons that strengthen it and put it to work.
#pragma once

#include "modules/petCard/views/CardPopUp.h"

namespace modules::petCard {

class CardDetailAlert final : public CardPopUp {
public:
    static constexpr std::string_view NAME = "CardDetailAlert";

    explicit CardDetailAlert(CardRef card) : CardPopUp(std::move(card), Look::managed) {
        alertRenderId_ = NAME;
    }

private:
    void addButtons(const PetLayout& layout, const Area& bar) override;
    std::string workLabel(const PetCardVo& card) const;
    void strengthen(std::string_view pageId);
    void pressWork();
    bool isGuided() const;

    Ref<YellowButton> work_;
};

} // namespace modules::petCard
