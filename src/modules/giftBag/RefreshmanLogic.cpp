/*
 * Decides which gift bag is current and keeps that choice in RefreshmanCommon, where the window
 * and contents read it. judge is the one place here that changes it. It also starts the tutorial's
 * pet line and tells the views, after the new choice has been stored.
 */
#include "modules/giftBag/RefreshmanLogic.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/GiftBagEvents.h"
#include "modules/guide/GuideData.h"
#include "net/MessageTable.h"
#include "platform/utils/StringUtils.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "stores/RefreshmanCommon.h"
#include "widgets/ItemLooks.h"

namespace modules::giftBag::RefreshmanLogic {

using config::GiftBagEvents;
using config::RefreshmanConfig;

// The tutorial's pet line begins when the gift bag of level 25 is gone. A hero who is far beyond skips it.
static void beginPetLine(int32_t heroLevel) {
    using namespace guide;
    constexpr int32_t tooLate = 35;
    // Only the first pet step is left this way, so a line that has already begun is not moved on
    // again. At level 34 it advances; at level 35 it is finished.
    if (GuideData::secGuideStep != GuideStepConst::GUIDE_PET_ONE) return;
    if (heroLevel >= tooLate)
        GuideData::secGuideStep = GuideStepConst::GUIDE_PET_FINISHED;
    else
        GuideData::advancePetLine();
}

// The first type with a count above 0 wins, so the result depends on the order in which the
// configuration lists the types.
const config::RefreshmanVo* getCurRefreshmanVo(int32_t level) {
    for (const int32_t type : RefreshmanConfig::getLowLevelIds(level))
        if (stores::countInBag(type) > 0) return RefreshmanConfig::getVoByType(type);
    return nullptr;
}

void judge(int32_t itemType) {
    constexpr uint32_t petLineLevel = 25;
    const auto* const hero = stores::hero();
    // An item that is no gift bag cannot change the choice and is ignored. An itemType of 0
    // passes, as it stands for a new level.
    if (!hero || (itemType > 0 && !RefreshmanConfig::getVoByType(itemType))) return;
    auto& current = stores::RefreshmanCommon::getInstance().curGiftbag;
    // Stores the new choice and hands back the old one in a single step, so everything raised
    // below already meets the new one.
    const auto* const before = std::exchange(current, getCurRefreshmanVo(hero->level));
    // An unchanged gift bag ends it here. Null after null does not, so without any gift bag the
    // icon is told to hide on each call.
    if (current && current == before) return;
    if (before && before->level == petLineLevel) beginPetLine(hero->level);
    if (!current) net::raise(GiftBagEvents::REFRESHMAN_GIFT_CLOSEINFO);
    net::raise(GiftBagEvents::REFRESHMAN_GIFT_SHOWICON, current != nullptr);
    stores::GiftBagManager::updateRefreshman();
}

std::vector<platform::Ref<config::ItemVo>> contents() {
    std::vector<platform::Ref<config::ItemVo>> items;
    // Splits at the underscore: three entries joined by two underscores give three records in the
    // same order.
    if (const auto* const gift = stores::RefreshmanCommon::getInstance().curGiftbag)
        for (const std::string& entry : platform::StringUtils::split(gift->items, "_"))
            items.push_back(widgets::itemOfEntry(entry));
    return items;
}

} // namespace modules::giftBag::RefreshmanLogic
