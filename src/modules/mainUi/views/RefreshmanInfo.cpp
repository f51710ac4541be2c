#include "modules/mainUi/views/RefreshmanInfo.h"

#include "config/StaticRecords.h"
#include "config/events/GiftBagEvents.h"
#include "modules/mainUi/views/Helpers.h"
#include "stores/BagCustomItems.h"
#include "stores/CustomPools.h"
#include "stores/RefreshmanCommon.h"

namespace modules::mainUi {

using config::GiftBagEvents;

void RefreshmanInfo::construct() {
    ItemIcon::construct();
    setName("newcomerGift");
    isShowSuspendeBox = isNeedDetail = false;
    glow_ = add<BlinkingGlow>(area());
    on(CANCEL_SELECTED, this, [this](Event&) {
        if (itemVo()) announce(GiftBagEvents::REFRESHMAN_GIFT_OPENINFO);
    });
    stores::GiftBagManager::updateRefreshman.on(this, &RefreshmanInfo::updateRefreshmanGift);
    updateRefreshmanGift();
}

void RefreshmanInfo::setX(double x) {
    ItemIcon::setX(x);
    announce(GiftBagEvents::REFRESNMAN_UPDATE_POSITION);
}

void RefreshmanInfo::announce(const framework::Event<Rect>& event) {
    net::raise(event, stageRect(*this, area()));
}

void RefreshmanInfo::updateRefreshmanGift() {
    const auto* const gift = stores::RefreshmanCommon::getInstance().curGiftbag;
    if (!gift) return glow_->stop();
    if (auto* const item = stores::CustomPools::bagCustomItems().getItemByType(int32_t(gift->type)))
        setItemVo(Ref<config::ItemVo>(item));
    glow_->blinkForever();
}

} // namespace modules::mainUi
