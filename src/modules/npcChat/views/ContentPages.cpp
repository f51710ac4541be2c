/*
 * Fills the part of the dialog beside the portrait. Both pages first call addText(), which takes
 * the upper part for the text and returns what remains below the divider. The NPC page reads the
 * shared dialog proxy and turns its options into buttons that answer the server and close the
 * window. The task page shows progress, rewards and a command button, and that button can also be
 * pressed by the tutorial, whose current step decides what is highlighted and what follows the
 * press.
 */
#include "modules/npcChat/views/ContentPages.h"

#include "config/StaticRecords.h"
#include "modules/guide/GuideView.h"
#include "modules/scene/PipeDataProxy.h"
#include "modules/task/TaskLogic.h"
#include "widgets/Panels.h"
#include "widgets/PrizeItems.h"

namespace modules::npcChat {

using config::TaskVo;
using guide::GuideData;
using guide::GuideView;
using Step = guide::GuideStepConst;
namespace TaskLogic = task::TaskLogic;

namespace {

constexpr double margin = 5;
constexpr uint32_t textSize = 16, optionSize = 20, commandSize = 30; // nominal font sizes

} // namespace

Area BaseContentPage::addText(std::string_view markup) {
    const Layout layout("npcDialog", "contentPage");
    Area rest = area();
    // The layout gives the text's share as a fraction of the height: 0.4 of 205 makes 82. The
    // margin is taken inside that share, so it does not shift the divider.
    Area top = rest.cutTop(std::floor(rest.height * layout.number("topH"))).inset(margin);
    top.cutRight(layout.number("rightPadding")); // keeps clear of the close button
    addScrollText(*this, top, textSize)->setText(markup);
    addDivider(rest);
    return rest;
}

void BaseContentPage::addDivider(Area& rest) {
    const auto line = add<Background>(DivLine);
    // Shrinks the caller's area by the height of the line, so whatever is placed next starts
    // beneath it.
    place(line).fill(rest.cutTop(line->height()));
}

void NpcChatContentPage::construct() {
    UiPage::construct();
    constexpr size_t maxOptions = 4;
    constexpr double columnGap = 20, rowGap = 10;
    const scene::PipeDataProxy& dialog = scene::PipeDataProxy::getInstance();
    const Area rest = addText(dialog.desText);

    const auto block = add<UiPage>();
    std::vector<Ref<TaskLinkButton>> buttons;
    for (const scene::NpcChatItemVo& option : dialog.linkArr) {
        // Options after the fourth get no button.
        if (buttons.size() == maxOptions) break;
        const auto button = block->add<TaskLinkButton>(nullptr, "", option.textColor, fontSize(optionSize));
        button->setLabel(option.des);
        // The parameter is copied because the proxy's list can be reset or refilled while the
        // button is still on the screen.
        button->on(UiButton::CLICKED, this, [this, param = option.param](Event&) {
            scene::NpcChatNetLogic::choose(param);
            window_.close();
        });
        buttons.push_back(button);
    }
    // Without buttons there is no grid whose size could serve as a divisor below.
    if (buttons.empty()) return;
    // Long ones get a row each where they can be larger then.
    const auto arrange = [&](uint32_t columns) {
        // Places the buttons and returns the factor by which the grid must shrink to fit, at most
        // 1. A grid of 400 by 80 in an area of 300 by 100 gives min(1, 0.75, 1.25) = 0.75.
        const Area taken = placeGrid(buttons, columns, columnGap, rowGap);
        return std::min({1.0, rest.width / taken.width, rest.height / taken.height});
    };
    // The inner calls just measure. Each call moves the buttons, so the outer one must run last to
    // leave them in the chosen arrangement. With 0.6 for two columns and 0.9 for one, a single
    // column wins; a tie keeps two.
    const double scale = arrange(arrange(2) < arrange(1) ? 1 : 2);
    block->setScaleX(scale);
    block->setScaleY(scale);
    place(block).centre(rest);
}

void TaskChatContentPage::construct() {
    UiPage::construct();
    constexpr double buttonMargin = 10;
    const bool finished = task_.taskStatus == TaskVo::FINISH_STATUS;
    const double size = fontSize(textSize);
    Area rest = addText(TaskLogic::changeTaskDes(finished ? task_.taskCommitDes : task_.taskDes));

    const auto progress =
        add<MarkupLabel>(finished ? task_.taskProcessFinish : task_.getProcessStr(), colours::title, size);
    const auto reward =
        add<MarkupLabel>(TaskLogic::changePrizeStr(task_.taskPrize1, task_.taskPrize2), colours::white, size);
    const auto items = add<PrizeItems>();
    items->showData(TaskLogic::prizeItems(task_));
    command_ = add<YellowButton>(finished ? "提交任务" : "接受任务", fontSize(commandSize));

    const Area progressRow = rest.cutTop(progress->height() + margin);
    place(progress).left(progressRow, margin).centreY(progressRow);
    addDivider(rest);
    place(reward).left(rest, margin).top(rest, margin / 2);
    place(items).left(rest, margin).below(reward, margin / 2);
    // Placed in the whole page rather than in what is left of it, so the button keeps to the
    // corner however much the rows above take.
    place(command_).right(area(), buttonMargin).bottom(area(), buttonMargin);

    command_->onClick(this, &TaskChatContentPage::commandBtnClick);
    GuideManager::execute.on(this, &TaskChatContentPage::executeGuide);
    GuideManager::nextGuide.on(this, &TaskChatContentPage::nextGuide);
    // The highlight is shown by GuideView, not by this page, so it has to be taken down whichever
    // way the page leaves the stage.
    on(events::REMOVED_FROM_STAGE, this, [](Event&) { GuideView::hide(GUIDENAME); });
}

void TaskChatContentPage::commandBtnClick() {
    // Read before the task is sent, so that the checks below judge the step at which the button
    // was pressed, whatever sending does to it.
    const int32_t step = GuideData::mainGuideStep;
    TaskLogic::sendDayTaskToServer(task_);
    if (task_.taskStatus == TaskVo::INIT_STATUS && step == Step::GUIDE_TASK_JUMP)
        net::raise(UiEvent::JUMP_GUIDE);
    if (task_.taskStatus == TaskVo::FINISH_STATUS && step == Step::GUIDE_BAG_BUY_ITEM) GuideData::advance();
    window_.close();
}

void TaskChatContentPage::executeOpenGuide() {
    const int32_t step = GuideData::mainGuideStep;
    if (step != Step::GUIDE_TASK_ONE && step != Step::GUIDE_TASK_ONE_FINISH) return;
    NormalWindowManager::closeAllWindowExcNpcPanel();
    GuideView::show(*command_, step == Step::GUIDE_TASK_ONE ? "点击提交任务" : "点击接受任务", GUIDENAME);
}

void TaskChatContentPage::executeGuide() {
    if (GuideData::mainGuideStep == Step::GUIDE_TASK_ONE) executeOpenGuide();
    // The step is read again here. Reaching the second task ends the highlight that belongs to the
    // first.
    if (GuideData::mainGuideStep == Step::GUIDE_TASK_TWO) GuideView::hide(GUIDENAME);
}

void TaskChatContentPage::nextGuide() {
    constexpr int32_t steps[] = {Step::GUIDE_TASK_ONE, Step::GUIDE_TASK_ONE_FINISH, Step::GUIDE_TASK_NINE,
                                 Step::GUIDE_TASK_JUMP, Step::GUIDE_BAG_BUY_ITEM};
    // At these steps, moving the tutorial on counts as pressing the button: the task is sent and
    // the window closes. At other steps the signal is ignored.
    if (std::ranges::count(steps, GuideData::mainGuideStep)) commandBtnClick();
}

} // namespace modules::npcChat
