// How a task is labelled in the tracking panel and in the task window.
#pragma once

#include <string>
#include <string_view>

namespace config {
struct TaskVo;
}

namespace modules::task::TaskLabels {

// Markup for a row of the tracking panel.
std::string trackerLine(const config::TaskVo& task);
// Markup for a row of the task window: kind, name and status.
std::string listTitle(const config::TaskVo& task);
// The caption of the button that follows the task.
std::string_view pathButton(const config::TaskVo& task);

} // namespace modules::task::TaskLabels
