/*
 * Keeps the choice of one target and its materials in petCardData and turns it into level or star
 * requests. Choosing, replacing and releasing write there first and then tell the pages through
 * PetCardLinkManager. The refusal functions run their checks in a fixed order and return the first
 * hint that applies; levelUp and starUp call them again right before sending. Costs are worked out
 * from the current choice on every call.
 */
#include "modules/petCard/StrengthenLogic.h"

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "modules/petCard/LineupLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "stores/Queries.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

namespace modules::petCard::StrengthenLogic {

using PetCardLogic::materials;
using PetCardLogic::target;
using std::to_string;
using widgets::Price;

namespace {

constexpr const char* noMaterial = "请双击放入要吞食的梦灵";

// Comes first in both refusals: once it returns an empty text, a target exists, and the code after
// it may dereference target().
std::string commonRefusal() {
    if (PetCardNetAction::isWaiting()) return "请稍候...";
    return target() ? "" : "请双击放入要升级的梦灵";
}

std::string cardsRefusal(const PetCardVo& card) {
    if (materials().empty()) return noMaterial;
    const int32_t need = PetCardLogic::getUpStarNeedCard();
    if (std::ssize(materials()) >= need) return "";
    return "升至" + to_string(card.star + 1) + "需要" + to_string(need) + "张同星" +
           PetCardLogic::starFoodName(card);
}

std::string pillsRefusal() {
    const auto cost = missingPillsCost();
    if (!cost) return "升星丹不足";
    return Price::ingots(*cost).affordable() ? "" : "元宝不足";
}

} // namespace

void reset(UpType type) {
    // The type is set before releaseAll, so pages that hear of the release already find the new
    // one.
    petCardData().upType = type;
    petCardData().useItem = false;
    releaseAll();
}

bool choose(const PetCardVo& card) {
    if (LineupLogic::mustWait() || !PetCardLogic::canPutin(card)) return false;
    const int32_t id = card.cardId;
    if (target()) {
        petCardData().materialIds.push_back(id);
    } else {
        // target() is also null when the chosen card is gone, so the stale id and its materials
        // are cleared first.
        petCardData().clearData();
        petCardData().strengCardId = id;
    }
    PetCardLinkManager::putInStreng(id);
    return true;
}

void replaceTarget(const PetCardVo& card) {
    if (!PetCardLogic::card(card.cardId) || !PetCardLogic::canBeTarget(card)) return;
    petCardData().clearData();
    petCardData().strengCardId = card.cardId;
    PetCardLinkManager::putInStreng(0);
}

bool releaseMaterial(int32_t cardId) {
    if (LineupLogic::mustWait()) return false;
    std::erase(petCardData().materialIds, cardId);
    PetCardLinkManager::putOutStreng(cardId);
    return true;
}

void releaseAll() {
    // Remembered before clearData, since the pages are told which card left.
    const int32_t old = petCardData().strengCardId;
    petCardData().clearData();
    PetCardLinkManager::putOutStreng(old);
}

bool isChosen(int32_t cardId) {
    return cardId == petCardData().strengCardId || std::ranges::count(petCardData().materialIds, cardId) > 0;
}

// Three materials for a target at level 20 cost 3 * 20 * 1000 = 60000 coins.
int64_t levelUpCost() {
    constexpr int64_t coinsPerLevelAndCard = 1000;
    return target() ? std::ssize(materials()) * target()->level * coinsPerLevelAndCard : 0;
}

bool eatsPreciousCard() {
    constexpr int32_t preciousStars = 3;
    // materials() yields only ids that the hero still has, so card(id) is not null here.
    return std::ranges::any_of(materials(),
                               [](int32_t id) { return PetCardLogic::card(id)->star >= preciousStars; });
}

int64_t pillsNeeded() {
    const auto* const row =
        target() ? config::PokerConfig::getPokerStarVo(uint32_t(target()->star)) : nullptr;
    return row ? row->up_star_spend_item : 0;
}

int64_t pillsHeld() {
    return stores::countInBag(USEITEM);
}

// With 10 pills needed, 4 held and a price of 5 this gives 30. Zero means that enough are held,
// which is not the same as no value.
std::optional<int64_t> missingPillsCost() {
    const int64_t missing = pillsNeeded() - pillsHeld();
    if (missing <= 0) return 0;
    const config::ShopVo* const goods = config::GoodsConfig::getShopVoByType(USEITEM);
    return goods ? std::optional(missing * goods->price) : std::nullopt;
}

std::string starUpTip() {
    const PetCardVo* const card = target();
    if (!card) return "升星需要消耗梦灵";
    return "升星需要消耗" + to_string(card->star) + "星" + PetCardLogic::starFoodName(*card);
}

std::string levelUpRefusal() {
    if (std::string refusal = commonRefusal(); !refusal.empty()) return refusal;
    if (materials().empty()) return noMaterial;
    if (PetCardLogic::isExpFull(*target())) return "该梦灵等级已达上限，提升星级可提升等级上限";
    return Price::coins(levelUpCost()).affordable() ? "" : "铜币不足";
}

std::string starUpRefusal() {
    if (std::string refusal = commonRefusal(); !refusal.empty()) return refusal;
    const PetCardVo& card = *target();
    // The cap is tested before the level, so a card that can gain no more stars is not told to
    // level up first.
    if (card.star >= PetCardLogic::starCap(card)) return "星级已达上限";
    if (card.level < PetCardLogic::levelMax(card)) return "梦灵等级达到当前最高等级才能升星";
    return petCardData().useItem ? pillsRefusal() : cardsRefusal(card);
}

bool levelUp() {
    if (const std::string refusal = levelUpRefusal(); !refusal.empty()) return widgets::refuse(refusal);
    PetCardNetAction::requestUpLevel(target()->cardId, materials());
    return true;
}

bool starUp() {
    if (const std::string refusal = starUpRefusal(); !refusal.empty()) return widgets::refuse(refusal);
    if (petCardData().useItem)
        PetCardNetAction::requestUpStarByItem(target()->cardId);
    else
        PetCardNetAction::requestUpStarByCard(target()->cardId, materials());
    // The list has been handed over by now. The target stays chosen; only its materials are let
    // go.
    petCardData().materialIds.clear();
    return true;
}

} // namespace modules::petCard::StrengthenLogic
