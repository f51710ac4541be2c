// The rules of working on jewelry, and the extra chance that the player buys for its next star.
#pragma once

#include "config/ItemRecords.h"
#include "modules/equip/EquipFormulaLogic.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace modules::equip {

// What the strengthening page shares with the box of extra chances.
struct JewelryData {
    static constexpr int32_t MAX = 12; // the highest option

    int32_t coinItem = 0;           // id of the piece on the page
    int32_t coinType = 0;           // the chosen option; 0 buys nothing
    platform::Signal<> coinBackFun; // the box has set coinType
};

inline JewelryData& jewelryData() {
    return stores::theStore<JewelryData>();
}

namespace JewelryLogic {

inline constexpr EquipFormulaLogic::Material clearMaterial{610032, 1}; // resets the stars

bool isCanRecion(const config::ItemVo& jewel);
// Why a piece cannot be resolved; empty if it can.
std::string_view resolveRefusal(const config::ItemVo& jewel);
bool isCanResolve(const config::ItemVo& jewel);
EquipFormulaLogic::Materials resolveYield(const config::ItemVo& jewel);

// The chance of the next star in per cent, and what the attempt uses up.
double baseRate(const config::ItemVo& jewel);
EquipFormulaLogic::Materials starMaterials(const config::ItemVo& jewel);
// Ingots for what the bag lacks, at the full price of any shop. None if something missing is not sold.
EquipFormulaLogic::Cash fullPriceOfMissing(const EquipFormulaLogic::Materials& materials);

// The chosen option, or a cheaper one that already makes success certain.
int32_t getRealJewelryType(double baseRate, int32_t chosen);
// Markup that tells an option's chance and price.
std::string getDescStr(const config::ItemVo& jewel, int32_t option);

} // namespace JewelryLogic

} // namespace modules::equip
