/*
 * Runs the replay as a chain in which each frame starts the next: initUi() adds the curtain, its
 * end adds the battle, and the end of the battle calls showResult(). The frames lie above a
 * background and an arena picture that stay throughout.
 */
#include "modules/cardDream/views/VirtualAlertRender.h"

#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/views/Battle.h"
#include "modules/cardDream/views/Curtain.h"
#include "modules/cardDream/views/Posted.h"
#include "stores/PokerDreamRoles.h"
#include "widgets/Alerts.h"
#include "widgets/FittedImage.h"

namespace modules::cardDream {

constexpr int32_t arenaPicture = 13400;

void VirtualAlertRender::show() {
    showAlert<VirtualAlertRender>();
}

void VirtualAlertRender::close() {
    AlertPage::closeRender({Value(std::string(NAME))});
}

void VirtualAlertRender::initUi() {
    // close() passes the same NAME to closeRender(), so the two must stay equal.
    alertRenderId_ = NAME;
    pageWidth_ = stageArea().width;
    pageHeight_ = stageArea().height;
    IAlertRender::initUi();
    add<Background>("MainBg", pageWidth_, pageHeight_);
    add<FittedImage>(stageArea(), FittedImage::cover)->show("loadImage", arenaPicture);

    const auto& dream = stores::CustomPools::pokerDreamRoles();
    // The battle needs both fighters, so if either is missing the result is shown at once, as
    // after a quick fight.
    if (DreamPokerCommon::simpleFight() || !dream.playInfo || !dream.bossInfo) return showResult();
    // The two fighters are captured now, so the battle does not look them up in the store again
    // when the curtain ends.
    const Done opened(this, [this, hero = dream.playInfo, opponent = dream.bossInfo] {
        drop(curtain_);
        add<Battle>(stageArea(), hero, opponent, Done(this, &VirtualAlertRender::showResult));
    });
    curtain_ = add<Curtain>(stageArea(), opened);
}

void VirtualAlertRender::showResult() {
    add<Posted>(stageArea());
}

} // namespace modules::cardDream
