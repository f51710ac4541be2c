/*
 * Shows the current task with its rewards and the buttons that finish, give up or commit it. The
 * task is looked up anew at each refresh, at a tap on a link and when a question is answered yes,
 * since it may have changed or gone in the meantime. Refreshes come from the updateTask signal and
 * from PuzzlePage.
 */
#include "modules/puzzle/views/TaskPage.h"

#include "config/StaticRecords.h"
#include "modules/puzzle/DiceLogic.h"
#include "modules/puzzle/PuzzleNetLogic.h"
#include "modules/task/TaskLogic.h"
#include "widgets/Panels.h"

namespace modules::puzzle {

using DiceLogic::getCurTaskVo;

void TaskPage::construct() {
    UiPage::construct();
    const double gap = Layout("puzzle").gap();
    Area rest = area();
    name_ = addTitleBar(*this, rest.cutTop(ListHeader::usualHeight(), gap), "任务", {.size = fontSize(20)});
    // The row stands one gap above the bottom, so two gaps go with it: for a height of 30 and a
    // gap of 5, 40 are cut, with 5 left free on either side.
    rest.cutBottom(addButtons(rest).height, 2 * gap);

    place(add<Background>("SubBg7")).fill(rest);
    rest = rest.inset(gap);
    description_ = add<Paragraph>(rest.width, "", colours::white, fontSize(16));
    description_->setTouchable(true);
    rewards_ = add<Paragraph>(rest.width, "", colours::white, fontSize(16));
    place(description_).left(rest).top(rest);
    // The rewards start at half height, however long the description is.
    place(rewards_).left(rest).below(rest.centred(0, 0));

    description_->on(events::LINK, this, [](Event&) {
        if (getCurTaskVo()) task::TaskLogic::doTaskProcessPath(getCurTaskVo()->id);
    });
    PuzzleLinkManage::updateTask.on(this, &TaskPage::showInfo);
}

Area TaskPage::addButtons(const Area& rest) {
    const double gap = Layout("puzzle").gap();
    finish_ = add<YellowButton>("立即完成", fontSize(16));
    giveUp_ = add<RedButton>("放弃任务", fontSize(16));
    commit_ = add<GreenButton>("提交任务", fontSize(16));
    finish_->onClick(this, &TaskPage::askToFinish);
    giveUp_->onClick(this, &TaskPage::askToGiveUp);
    commit_->onClick(this, PuzzleNetLogic::commitTask);
    const Area row = placeRow({finish_, giveUp_}, gap).centreX(rest).bottom(rest, gap);
    // Both buttons share this place, and showInfo shows one of them at a time. It must follow
    // placeRow, which gives giveUp_ its position.
    place(commit_).centre(giveUp_);
    return row;
}

void TaskPage::showInfo() {
    const config::TaskVo* const current = getCurTaskVo();
    // The old texts stay in this case; PuzzlePage hides the page when it finds no task.
    if (!current) return;
    const bool finished = current->taskStatus == config::TaskVo::FINISH_STATUS;
    name_->setText(current->taskName);
    description_->setHtmlText(DiceLogic::getTaskTxt(*current));
    rewards_->setHtmlText(inColour(colours::title, "任务奖励") + "\n" + DiceLogic::getTaskAward(*current));
    finish_->setEnabled(!finished);
    giveUp_->setVisible(!finished);
    commit_->setVisible(finished);
}

void TaskPage::askToFinish() {
    const Price price = Price::giftThenIngots(10);
    ask(this, {.text = "确定花费" + price.text() + "快速完成此天宫任务吗？", .title = "提 示"},
        [this, price] {
            // The question may have stood open for a while. A disabled finish_ means that the task
            // has been completed since, and the price is checked only if there is still something
            // to pay for.
            if (getCurTaskVo() && finish_->enabled() && affords(price)) PuzzleNetLogic::quickTask();
        });
}

void TaskPage::askToGiveUp() {
    ask(this, {.text = "确定放弃当前天宫任务？", .title = "提 示"}, [] {
        if (getCurTaskVo()) task::GiveUpTaskLogic::filter(getCurTaskVo()->id);
    });
}

} // namespace modules::puzzle
