// The assistant, which suggests ways to gain levels when a task asks for a higher one.
#pragma once

#include "widgets/View.h"

namespace modules::task {

class TaskGuideWindow final : public TitleWindow {
public:
    static constexpr std::string_view NAME = "TaskGuideWindow";

    TaskGuideWindow();
    void construct() override;
};

} // namespace modules::task
