// A count on a red dot beside a button. The owner places it by its centre; at 0 it shows nothing.
#pragma once

#include "ui/UiPage.h"
#include "widgets/Badge.h"

namespace widgets {

class TipsNumber : public ui::UiPage {
public:
    void construct() override;

    uint32_t num() const { return num_; }
    void setNum(uint32_t count);

private:
    uint32_t num_ = 0;
    platform::Ref<NumInfoCircle> circle_;
};

} // namespace widgets
