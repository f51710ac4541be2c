// What the dialog window shows beside the portrait: an NPC's words and options, or one task.
#pragma once

#include "widgets/View.h"

namespace config {
struct TaskVo;
}

namespace modules::npcChat {

// Both kinds have a text in the upper part and a divider below it.
class BaseContentPage : public UiPage {
public:
    BaseContentPage(const Area& area, IUiWindow& window) : UiPage(area), window_(window) {}

protected:
    // Returns the area below the divider.
    Area addText(std::string_view markup);
    void addDivider(Area& rest);

    IUiWindow& window_;
};

class NpcChatContentPage final : public BaseContentPage {
public:
    using BaseContentPage::BaseContentPage;
    void construct() override;
};

class TaskChatContentPage final : public BaseContentPage {
public:
    static constexpr std::string_view GUIDENAME = "TaskChatContentPage";

    TaskChatContentPage(const Area& area, IUiWindow& window, const config::TaskVo& task)
        : BaseContentPage(area, window), task_(task) {}
    void construct() override;
    // Highlights the command button in the first steps of the tutorial.
    void executeOpenGuide();

private:
    void executeGuide();
    void nextGuide();
    void commandBtnClick();

    const config::TaskVo& task_; // a record of the task table, which lasts for the whole run
    Ref<UiButton> command_;
};

} // namespace modules::npcChat
