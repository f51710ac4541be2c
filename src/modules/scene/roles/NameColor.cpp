/*
 * Chooses the colours of names from a player's pk value or from the levels of hero and monster,
 * and builds the ascension prefix of a name. The colours are bare hex digits, and paint() adds the
 * "#" and the markup.
 */
#include "modules/scene/roles/NameColor.h"

#include "config/FeatureLookups.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/roles/Monster.h"
#include "platform/text/Markup.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"
#include "stores/Queries.h"

namespace modules::scene {

using stores::CustomPools;

std::string_view NameColor::getPlayerColor(int32_t id) {
    const auto* const player = stores::roleInView(id);
    // A player who is not in view counts as 0 and is white.
    const int32_t pk = player ? player->pk : 0;
    if (pk == 0) return "FFFFFF";
    if (pk >= 1 && pk <= 4) return "FF99FF";
    if (pk >= 5 && pk <= 10) return "FF65FF";
    if (pk >= 11 && pk <= 16) return "FF3265";
    return "FF0000";
}

std::string_view NameColor::getMonsterColor(int32_t level) {
    const auto* const hero = stores::hero();
    // Positive when the hero is stronger. A hero of 60 sees a monster of 45 in ffcc33 (15 above)
    // and one of 72 in ff7400 (12 below). The tests for 20 must come before those for 10, which
    // would catch the same monsters.
    const int32_t above = (hero ? hero->level : 0) - level;
    if (above >= 20) return "bcbcbb";
    if (above >= 10) return "ffcc33";
    if (above <= -20) return "fb2306";
    if (above <= -10) return "ff7400";
    return "ffe940";
}

void NameColor::refrashMonster() {
    // The ids are those of roles of various kinds; the ones without a Monster figure are passed
    // over.
    for (const int32_t id : CustomPools::customRoles().getIds())
        if (auto* const monster = RoleCanvas::figure<Monster>(id)) monster->refreshName();
}

std::string NameColor::paint(std::string_view colour, std::string_view markup) {
    return platform::coloured("#" + std::string(colour), markup);
}

std::string PrefixLogic::getPrefixById(int32_t id) {
    const auto* const ascension = stores::CustomPools::flyRoles().getVoById(id);
    return getFlyNameByOrder(ascension ? int32_t(ascension->order) : 0);
}

std::string PrefixLogic::getFlyNameByOrder(int32_t order) {
    if (order <= 0) return "";
    using config::FlyStaticConfig;
    // An order beyond the last row gets the last name: with a highest order of 9, 12 reads row 9.
    // Zero and less have returned above, so the cast cannot wrap round.
    const auto* const row =
        FlyStaticConfig::getOrderById(std::min(uint32_t(order), FlyStaticConfig::getMaxOrder()));
    return row ? row->name + "·" : "";
}

} // namespace modules::scene
