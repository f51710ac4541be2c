// The hero's basic attributes, with the button for the advanced ones.
#pragma once

#include "widgets/View.h"

namespace modules::bag {

class RoleInfoView : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showData();

private:
    std::vector<Ref<MarkupLabel>> values_;
};

} // namespace modules::bag
