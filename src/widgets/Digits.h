// Numbers drawn with digit pictures instead of a font.
#pragma once

#include "widgets/PictureRow.h"

namespace widgets {

// Large digits in a fixed number of slots, as for count-downs. Every slot shows 0 until a value is set.
class Numb : public PictureRow {
public:
    // A digit's skin is `digitSet` followed by the digit.
    explicit Numb(uint32_t length, std::string digitSet = "Numb");

    uint32_t length() const { return slots(); }
    uint32_t value() const { return value_; }
    // Shows no leading zeros. Of a number that is too long it shows the first digits.
    void setValue(uint32_t value);

private:
    std::string digitSet_;
    uint32_t value_ = 0;
};

// Small digits composed into one picture, as in the corner of an icon.
class SmallNumb : public platform::Picture {
public:
    void showNum(int32_t number);
};

} // namespace widgets
