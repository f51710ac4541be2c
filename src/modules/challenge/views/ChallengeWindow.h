// The challenge window. Its tabs stand in the table of ChallengeWindow.cpp.
#pragma once

#include "widgets/View.h"

namespace modules::challenge {

class ChallengeWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "ChallengeWindow";

    ChallengeWindow() : NormalWindow("挑战") {}
    void construct() override;

    // Selects a ChallengeTab, even one whose button is hidden.
    void select(int32_t number);
    bool isShown(int32_t number) const;
    // Null until its tab has been selected.
    template <class Page>
    Page* page() const {
        return tabs_->page<Page>();
    }

private:
    void closeHandler() override;

    Ref<TabView> tabs_;
};

} // namespace modules::challenge
