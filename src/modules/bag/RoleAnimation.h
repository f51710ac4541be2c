// The full-figure picture of a man or a woman, as large as fits into an area.
#pragma once

#include "widgets/Image.h"

namespace modules::bag {

class RoleAnimation : public ui::UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showData(int32_t sex);

private:
    void fitPicture();

    platform::Ref<widgets::Image> picture_;
};

} // namespace modules::bag
