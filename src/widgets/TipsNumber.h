// A count on a plate of its size, beside a button. The owner places it by its centre; at 0 it shows nothing.
#pragma once

#include "ui/UiText.h"
#include "widgets/Background.h"

namespace widgets {

class TipsNumber : public ui::UiPage {
public:
    void construct() override;

    uint32_t num() const { return num_; }
    void setNum(uint32_t count);

private:
    uint32_t num_ = 0;
    platform::Ref<Background> plate_;
    platform::Ref<ui::UiLabel> label_;
};

} // namespace widgets
