// The forum's first page: the sections, and the hot posts of the day.
#pragma once

#include "modules/postBar/views/PostbarList.h"

namespace modules::postBar {

class MainPage final : public PostBarPage {
public:
    using PostBarPage::PostBarPage;
    void construct() override;
};

} // namespace modules::postBar
