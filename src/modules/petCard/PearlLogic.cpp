/*
 * Decides which cards and pearls the pearl page may offer, and why a choice is refused. The facts
 * come from the bag, the card store and the combo table; a card's three slot values are decoded
 * through BeadSlot, and the counts and checks build on that one list. The suitsTab pair picks the
 * rule for the tab held in pearlData, so its results change with the tab and the card selected
 * there.
 */
#include "modules/petCard/PearlLogic.h"

#include "config/FeatureLookups.h"
#include "modules/petCard/PetCardLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "stores/BagCustomItems.h"
#include "stores/ItemHelpers.h"
#include "stores/PearlData.h"
#include "widgets/Refuse.h"

namespace modules::petCard::PearlLogic {

using config::ItemVo;
using PetCardLogic::card;
using stores::CustomPools;
using stores::PearlTab;

static bool isViceCard(int32_t cardId) {
    const auto* const held = card(cardId);
    // checkIsMainCard is also false for types without a row, so the static info is tested first to
    // keep those from passing as vice cards.
    return held && held->getStaticInfo() && !PetCardLogic::checkIsMainCard(held->cardType);
}

std::vector<int32_t> getPearlArr() {
    std::vector<int32_t> ids;
    for (const ItemVo* item : CustomPools::bagCustomItems().items())
        if (stores::ItemSortUtil::isItemPearl(item->type)) ids.push_back(item->id);
    return ids;
}

std::vector<int32_t> getPearlArrAddGam(int32_t cardId) {
    std::vector<int32_t> ids;
    for (const int32_t id : getPearlArr()) {
        const bool fits = isComboPearl(cardId, CustomPools::bagCustomItems().getItemVoById(id)->type);
        // Inserting at the front reverses the fitting pearls: with 2 and 3 fitting, 1, 2, 3
        // becomes 3, 2, 1.
        ids.insert(fits ? ids.begin() : ids.end(), id);
    }
    return ids;
}

int32_t getUpLevBeadItemNum(const ItemVo& pearl) {
    return int32_t(std::ranges::count_if(CustomPools::bagCustomItems().items(), [&](const ItemVo* other) {
        return other->id != pearl.id && other->type == pearl.type && other->level == pearl.level;
    }));
}

bool isCanPearlUpLev(int32_t itemId) {
    const ItemVo* const pearl = CustomPools::bagCustomItems().getItemVoById(itemId);
    return !pearl || pearl->level < MAX_LEVEL;
}

std::vector<BeadSlot> getEmbleIds(int32_t cardId) {
    std::vector<BeadSlot> slots;
    // A slot value of 0 is closed and left out, 1 is open but empty, and 305 holds a pearl of type
    // 3 and level 5.
    if (const auto* const held = card(cardId))
        for (const int32_t value : {held->param2, held->param3, held->param4})
            if (const BeadSlot slot{uint32_t(value)}; slot.isOpen()) slots.push_back(slot);
    return slots;
}

int32_t getCardBeadNum(int32_t cardId) {
    return int32_t(std::ranges::count_if(getEmbleIds(cardId), &BeadSlot::hasPearl));
}

int32_t getCardBeadMax(int32_t cardId) {
    return int32_t(getEmbleIds(cardId).size());
}

bool isHadEmblePearl(int32_t cardId, int32_t pearlType) {
    return std::ranges::count(getEmbleIds(cardId), pearlType, &BeadSlot::type) > 0;
}

bool isComboPearl(int32_t cardId, int32_t pearlType) {
    const auto* const held = card(cardId);
    return held && config::PokerConfig::isComboItem(uint32_t(pearlType), uint32_t(held->cardType));
}

bool isCanCardSmelt(int32_t cardId) {
    constexpr int32_t lowestLevel = 30, highestLevel = 100;
    const auto* const held = card(cardId);
    // The card must be out of the lineup. isViceCard comes first because it also proves that held
    // is not null.
    return isViceCard(cardId) && held->position == 0 && held->level >= lowestLevel &&
           held->level <= highestLevel;
}

bool isCanCardEmble(int32_t cardId) {
    return isViceCard(cardId) && getCardBeadNum(cardId) < getCardBeadMax(cardId);
}

bool isCanCardTakeOut(int32_t cardId) {
    return isViceCard(cardId) && getCardBeadNum(cardId) > 0;
}

bool suitsTab(int32_t cardId) {
    if (stores::pearlData().pearlType == PearlTab::furnace) return isCanCardSmelt(cardId);
    return stores::pearlData().pearlType == PearlTab::embed ? isCanCardEmble(cardId)
                                                            : isCanCardTakeOut(cardId);
}

bool suitsTab(const ItemVo& pearl) {
    const stores::PearlData& data = stores::pearlData();
    if (data.pearlType == PearlTab::furnace) return isCanPearlUpLev(pearl.id);
    // Until a card is chosen for embedding, every pearl suits this tab. Tabs other than furnace
    // and embed accept no pearl.
    return data.pearlType == PearlTab::embed &&
           (!card(data.addGamCardId) || isComboPearl(data.addGamCardId, pearl.type));
}

bool mustWait() {
    // The hint is shown only while a request is outstanding, since && stops before refuse
    // otherwise.
    return PetCardNetAction::isWaiting() && !widgets::refuse("冷却中");
}

std::string_view embedRefusal(int32_t cardId, int32_t pearlType) {
    // This test must stay first, as the next line dereferences the card. The order also decides
    // which hint wins when several apply.
    if (!card(cardId)) return "还未选中需要镶嵌的梦灵";
    if (card(cardId)->cardType == pearlType) return "不能镶嵌同种类灵珠";
    if (PetCardNetAction::isWaiting()) return "冷却中";
    if (!isComboPearl(cardId, pearlType)) return "不是该梦灵的组合卡牌的灵珠";
    return isHadEmblePearl(cardId, pearlType) ? "已镶嵌了该类型灵珠" : "";
}

std::string bonusText(int32_t level) {
    const auto* const row = CustomPools::staticData().levPearl.find(level);
    // The table counts in hundredths of a percent: 250 is shown as +2.5%.
    return row ? "基础属性" +
                     platform::coloured("#06b3fb", "+" + platform::numberText(row->pearl / 100.0) + "%")
               : "";
}

} // namespace modules::petCard::PearlLogic
