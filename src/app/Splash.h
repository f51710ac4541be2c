// The first thing that is seen. When it ends, the updater starts.
#pragma once

#include "ui/UiPage.h"

namespace app {

class Splash final : public ui::UiPage {
public:
    void construct() override;
    void dispose(bool flag = false) override;
};

} // namespace app
