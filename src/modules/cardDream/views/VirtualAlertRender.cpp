#include "modules/cardDream/views/VirtualAlertRender.h"

#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/views/Battle.h"
#include "modules/cardDream/views/Curtain.h"
#include "modules/cardDream/views/Posted.h"
#include "stores/PokerDreamRoles.h"

namespace modules::cardDream {

void VirtualAlertRender::show() {
    AlertPage::show(kind<VirtualAlertRender, IAlertRender>());
    // The alert page leaves room for a title, through which the map would show.
    if (AlertRender* const replay = AlertPage::getItemRenderById(NAME))
        replay->moveTo(-replay->parent()->x(), -replay->parent()->y());
}

void VirtualAlertRender::close() {
    AlertPage::closeRender({Value(std::string(NAME))});
}

void VirtualAlertRender::initUi() {
    alertRenderId_ = NAME;
    pageWidth_ = stageArea().width;
    pageHeight_ = stageArea().height;
    IAlertRender::initUi();
    add<Background>("MainBg", pageWidth_, pageHeight_);
    const auto arena = add<Image>();
    arena->completeFun = [picture = arena.get()] { place(Ref<Image>(picture)).fill(stageArea()); };
    arena->setUrl(imageUrl("loadImage/13400"));

    const auto& dream = stores::CustomPools::pokerDreamRoles();
    if (DreamPokerCommon::simpleFight() || !dream.playInfo || !dream.bossInfo) return showResult();
    const Done opened(this, [this, hero = dream.playInfo, opponent = dream.bossInfo] {
        ui::drop(curtain_);
        add<Battle>(stageArea(), hero, opponent, Done(this, &VirtualAlertRender::showResult));
    });
    curtain_ = add<Curtain>(stageArea(), opened);
}

void VirtualAlertRender::showResult() {
    add<Posted>(stageArea());
}

} // namespace modules::cardDream
