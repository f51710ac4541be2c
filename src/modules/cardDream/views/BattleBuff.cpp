/*
 * Keeps one side's buff icons in the order in which they came and lays the whole row out again
 * whenever an icon loads or leaves.
 */
#include "modules/cardDream/views/BattleBuff.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"

namespace modules::cardDream {

void BattleBuff::addBuff(int32_t buffId, Done done) {
    // Deferred, because a callback run inside addBuff() could complete the step while Battle is
    // still performing it.
    const auto withoutFade = [this, done] { platform::clock().soon(this, [done] { done(); }); };
    if (std::ranges::count(units_, buffId, &BuffUnit::buffId) > 0) return withoutFade();
    const auto icon = add<Image>();
    icon->setName("battleBuff");
    // Recorded before the picture is known, so a buff without one still holds its slot and can be
    // removed.
    units_.push_back({buffId, icon});
    const auto* const row = config::BuffConfig::getBuffCfgVo(buffId);
    if (!row) return withoutFade();
    icon->faultFun = withoutFade;
    icon->completeFun = [this, shown = icon.get(), done] {
        layOut();
        shown->setAlpha(0.1);
        startTween(*shown, 0.5, done)->fadeTo(1);
    };
    icon->setUrl(imageUrl("buffIcon/" + std::to_string(row->icon)));
}

void BattleBuff::removeBuff(int32_t buffId) {
    const auto unit = std::ranges::find(units_, buffId, &BuffUnit::buffId);
    if (unit == units_.end()) return;
    drop(unit->icon);
    units_.erase(unit);
    layOut();
}

void BattleBuff::layOut() {
    const double spacing = byStyle(10, 18), pitch = iconSize() + spacing;
    // The opponent's row ends at the right edge. With a width of 300, icons of 32 and a spacing of
    // 10, two icons start at 300 + 10 - 84 = 226 and end at 300.
    double x = side_ == PLAYER ? 0 : area().width + spacing - pitch * double(units_.size());
    for (const BuffUnit& unit : units_) {
        if (unit.icon->bitmap()) place(unit.icon).fill({x, 0, iconSize(), iconSize()});
        x += pitch;
    }
}

} // namespace modules::cardDream
