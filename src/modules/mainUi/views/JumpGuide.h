// The tutorial's picture of the jump gesture: a hand that sweeps across it again and again.
#pragma once

#include "widgets/View.h"

namespace modules::mainUi {

class JumpGuide final : public UiPage {
public:
    void construct() override;

private:
    void sweep();

    Ref<Picture> background_, hand_;
};

} // namespace modules::mainUi
