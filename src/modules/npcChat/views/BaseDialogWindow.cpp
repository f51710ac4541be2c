/*
 * Lays out a strip as wide as the stage at its lower edge, with the speaker's portrait at the left
 * and a content page beside it. construct() has to run first, since it makes the portrait whose
 * width contentArea() subtracts. After that, showNpcChat() or showTask() adds one page and finds
 * the speaker among the roles in view, with a default face and name when he is not there.
 */
#include "modules/npcChat/views/BaseDialogWindow.h"

#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "embedded/Embedded.h"
#include "engine/GameScene.h"
#include "modules/npcChat/FacePage.h"
#include "modules/npcChat/views/ContentPages.h"
#include "modules/scene/PipeDataProxy.h"
#include "stores/Queries.h"
#include "ui/TapShield.h"

namespace modules::npcChat {

using config::Pools;
using config::TaskVo;

namespace {

constexpr std::string_view unknownSpeaker = "NPC";

} // namespace

BaseDialogWindow::BaseDialogWindow()
    : UiWindow(stageArea().width, 1, make<UiPage>(), skin("GetSkillBg"), embedded::skinGrid("GetSkillBg"),
               make<CloseButton>()) {}
BaseDialogWindow::~BaseDialogWindow() = default;

void BaseDialogWindow::construct() {
    UiWindow::construct();
    constexpr double heightByPortrait = 0.8;
    setName("npcDialog");
    closeButton_->setName("closeDialog");
    face_ = add<FacePage>();
    // The strip is lower than the portrait, which stands on its bottom edge and rises above it: a
    // portrait 205 high gives a strip of 164. The constructor passed a height of 1, so everything
    // placed by height must come after this.
    setBgSeize(getWidth(), std::floor(face_->getHeight() * heightByPortrait));
    place(face_).left(area()).bottom(area());
    setY(stageArea().height - getHeight());
    shieldFromTaps(*this, {0, 0, getWidth(), getHeight()});
}

Area BaseDialogWindow::contentArea() const {
    constexpr double portraitGap = 10;
    const Layout layout("npcDialog");
    Area rest = area().inset(0, layout.number("paddingH"));
    rest.cutLeft(face_->getWidth(), portraitGap);
    rest.cutRight(2 * layout.number("paddingW"));
    return rest;
}

void BaseDialogWindow::showNpcChat() {
    constexpr int32_t unknownFace = 1;
    content_->addChild(make<NpcChatContentPage>(contentArea(), *this));
    const auto* const role = stores::roleInView(scene::PipeDataProxy::getInstance().selectedNpcId);
    if (const auto* const npc = role ? Pools::staticData().npcInfo.find(role->type) : nullptr)
        face_->showData(npc->lookface, npc->name);
    else
        face_->showData(unknownFace, unknownSpeaker);
}

void BaseDialogWindow::showTask(int32_t taskId) {
    constexpr int32_t unknownFace = 502;
    const TaskVo* const task = config::TaskConfig::getTaskVo(taskId);
    if (!task) return;
    // A finished task is handed in to one NPC, who may differ from the one who offers it.
    const int32_t npc = task->taskStatus == TaskVo::FINISH_STATUS ? task->taskCommitNpcId : task->taskNpcId;
    if (const auto* const role =
            stores::roleInView(npc + (Pools::scene ? int32_t(Pools::scene->getOffset()) : 0)))
        face_->showData(role->face, role->name);
    else
        face_->showData(unknownFace, unknownSpeaker);

    const auto page = make<TaskChatContentPage>(contentArea(), *this, *task);
    content_->addChild(page);
    // The guide points at the command button, which the page's construct() creates, so this must
    // come last.
    page->executeOpenGuide();
}

} // namespace modules::npcChat
