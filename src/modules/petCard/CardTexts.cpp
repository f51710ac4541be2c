/*
 * Turns a card into display texts, drawing on its type's row, PetCardLogic and the store. Where a
 * text needs a row that is missing, it comes out empty or in a plainer form.
 */
#include "modules/petCard/CardTexts.h"

#include "config/FeatureLookups.h"
#include "platform/text/Markup.h"
#include "stores/PetCardRoles.h"

namespace modules::petCard::CardTexts {

using config::PokerConfig;
using std::to_string;
using stores::CustomPools;

// Without a known maximum the line reads "等级：5/-".
std::string levelLine(const PetCardVo& card) {
    const int32_t most = PetCardLogic::levelMax(card);
    return "等级：" + to_string(card.level) + "/" + (most > 0 ? to_string(most) : "-");
}

// canUpStar() decides whether there is a tag, the type's limit which one: with a limit of 5, star
// 4 reads "可升星" and star 5 "可飞升".
std::string starTag(const PetCardVo& card) {
    const auto* const type = card.getStaticInfo();
    if (!type || !PetCardLogic::canUpStar(card)) return "";
    return platform::coloured("#ff00ff", card.star < int64_t(type->star_limit) ? "【可升星】" : "【可飞升】");
}

// 30 of 120 gives 0.25, and a surplus such as 150 of 100 stays at 1. A need of 0 gives 0 instead
// of a division by zero.
double expFraction(const PetCardVo& card) {
    const int64_t need = PetCardLogic::needExp(card);
    return need > 0 ? std::clamp(double(card.exp) / double(need), 0.0, 1.0) : 0;
}

// The growth wording also needs a type row with a camp of at most 10; otherwise the plain colon is
// used.
std::array<std::string, 4> values(const PetCardVo& card, bool asGrowth) {
    constexpr uint32_t lastGrowthCamp = 10;
    const auto* const type = card.getStaticInfo();
    const std::string colon = asGrowth && type && type->camp <= lastGrowthCamp ? "成长：" : "：";
    return {"生命" + colon + to_string(card.hp), "法力" + colon + to_string(card.mp),
            "攻击" + colon + to_string(card.att), "防御" + colon + to_string(card.def)};
}

// For another player's card `working` stays empty, so the hero's own line-up marks no partner in
// it.
std::string combos(const PetCardVo& card, bool foreign) {
    const auto* const type = card.getStaticInfo();
    if (!type) return "";
    PokerConfig::Types working;
    if (!foreign)
        for (const int32_t workType : CustomPools::petCardsPools().getWorkTypes())
            working.push_back(uint32_t(workType));
    // Only a card that the hero holds can be described by its card id; previews and foreign cards
    // are described by type.
    const bool held = !foreign && PetCardLogic::card(card.cardId);

    std::string text;
    const auto addLine = [&](const std::string& line) { text += (text.empty() ? "" : "\n") + line; };
    uint32_t number = 0;
    // `number` also counts the empty combos, because it names the place in the row: with only
    // combo1 and combo3 set, the numbers are 1 and 3.
    for (const uint32_t combo : {type->combo1, type->combo2, type->combo3, type->combo4}) {
        ++number;
        if (combo == 0) continue;
        addLine(held ? PokerConfig::getComboDesrById(uint32_t(card.cardId), number, working)
                     : PokerConfig::getComboDesr(type->id, number, working));
    }
    if (type->ladder_poker_type != 0) addLine(PokerConfig::getLadderDes(type->id, working));
    return text;
}

std::string skillName(const PetCardVo& card) {
    const auto* const type = card.getStaticInfo();
    const auto* const skill =
        type ? CustomPools::staticData().skillCfg.find(int32_t(type->battle_skill)) : nullptr;
    return skill ? skill->skillName : "";
}

std::string skillDescription(const PetCardVo& card) {
    const auto* const type = card.getStaticInfo();
    return type ? PokerConfig::getOtherPokerSkillDes(uint32_t(card.star), type->battle_skill) : "";
}

} // namespace modules::petCard::CardTexts
