// A row of pictures that lead to the ways of getting stronger.
#pragma once

#include "widgets/View.h"

namespace modules::playerRelife {

class StrongsLinkPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    // A link is shown when its flag is 1. All are shown at first.
    void setBtnStates(const std::vector<int32_t>& flags);

private:
    std::vector<Ref<ImageBtnIcon>> buttons_;
};

} // namespace modules::playerRelife
