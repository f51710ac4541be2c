// A row of prizes. A tap on one opens its description.
//
//     add<PrizeItems>()->showData({task.taskPrizeItem1, task.taskPrizeItem2});
#pragma once

#include "ui/UiPage.h"

#include <string>
#include <vector>

namespace widgets {

class PrizeItems : public ui::UiPage {
public:
    void construct() override;
    // Replaces the row. Entries have the form "type*amount"; others, and unknown types, are left out.
    void showData(const std::vector<std::string>& entries);
};

} // namespace widgets
