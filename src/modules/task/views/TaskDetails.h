// The task window: the hero's tasks on the left, the selected one's target, progress and rewards on the
// right.
#pragma once

#include "widgets/View.h"

namespace modules::task {

class TaskDetailInfoPages;

class TaskDetails final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "TaskDetails";

    TaskDetails();
    ~TaskDetails() override;
    void construct() override;
    void showTaskData();

private:
    Ref<ScrollList> list_;
    Ref<TaskDetailInfoPages> pane_;
};

} // namespace modules::task
