// The feet of the detail boxes: the description with the price or the skill's effect, and the row of buttons.
#pragma once

#include "modules/detailBox/views/BaseSuspendedCell.h"

namespace modules::detailBox {

class BottomBaseSuspendedCell : public RequestCell {
public:
    using RequestCell::RequestCell;
    void construct() override;

protected:
    virtual void fill();
    void stackParagraph(std::string_view markup);

    double margin_ = 0;
};

class SkillBottomSuspendedCell final : public BottomBaseSuspendedCell {
public:
    using BottomBaseSuspendedCell::BottomBaseSuspendedCell;

private:
    void fill() override;
};

class BtnBaseSuspendedCell final : public RequestCell {
public:
    using RequestCell::RequestCell;
    void construct() override;
};

} // namespace modules::detailBox
