/*
 * Keeps one icon in step with the hero's buffs. Each update for the hero decides whether the icon
 * shows at all, lets a new or updated buff blink once, and otherwise turns to the buff that the
 * pool names as the first to end. Selecting or moving the icon raises an event with its rectangle
 * on the logical stage.
 */
#include "modules/mainUi/views/BuffInfo.h"

#include "config/StaticRecords.h"
#include "config/events/BuffEventLists.h"
#include "modules/buff/BuffLinkManage.h"
#include "modules/mainUi/views/Helpers.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"

namespace modules::mainUi {

using config::BuffEventLists;
using config::BuffVo;
using stores::CustomPools;

void BuffInfo::construct() {
    BuffIcon::construct();
    setName("buffIndicator");
    setVisible(false);
    // Measured before the glow is added, so that the announced rectangle leaves it out.
    size_ = {width(), height()};
    glow_ = add<BlinkingGlow>(area());
    on(CANCEL_SELECTED, this, [this](Event&) {
        if (buffVo()) announce(BuffEventLists::BUFF_OPEN_SUBWINDOW);
    });
    modules::buff::BuffLinkManage::updateBuff.on(this, &BuffInfo::updateBuff);
}

void BuffInfo::setX(double x) {
    BuffIcon::setX(x);
    announce(BuffEventLists::BUFF_UPDATE_POSITION);
}

void BuffInfo::announce(const framework::Event<Rect>& event) {
    net::raise(event, stageRect(*this, {0, 0, size_.x, size_.y}));
}

void BuffInfo::updateBuff(const BuffVo& buff) {
    if (int32_t(buff.idUser) != stores::heroId()) return;
    glow_->stop();
    const auto& buffs = CustomPools::buffRoles();
    setVisible(!buffs.getBuffIds(stores::heroId()).empty());
    // Sent after setVisible, so that a listener who asks for the visibility gets the new one.
    dispatch(events::CHANGE);
    if (!visible()) return net::raise(BuffEventLists::BUFF_CLOSE_SUBWINDOW);

    const bool isNew = buff.nAction == BuffVo::ACTION_ADD || buff.nAction == BuffVo::ACTION_UPDATE;
    BuffVo* const stored = buffs.getBuff(stores::heroId(), buff.nId);
    // Only an added or updated buff that the pool still holds, and whose info has a non-zero
    // isShowed, gets to blink.
    if (!isNew || !stored || !buff.getInfo() || buff.getInfo()->isShowed == 0) return showFirstToEnd();
    setBuffVo(Ref<BuffVo>(stored));
    glow_->blinkOnce([this] { showFirstToEnd(); });
}

void BuffInfo::showFirstToEnd() {
    BuffVo* const first = CustomPools::buffRoles().getMinBuffByTime(stores::heroId());
    // Without any buff, or with the same record as before, the icon is left as it is.
    if (first && first != buffVo()) setBuffVo(Ref<BuffVo>(first));
}

} // namespace modules::mainUi
