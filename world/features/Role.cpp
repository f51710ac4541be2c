// The hero's advanced attributes, and what the veteran shows in the role window.

#include "world/Equipment.h"
#include "world/Feature.h"
#include "world/features/Packs.h"

namespace world {

namespace {

// Rates are hundredths of a percent. Those that nothing else raises grow with the level.
void sendAdvancedAttributes(Player& player, const Params& request) {
    constexpr int32_t resistances = 8, contributionLimit = 10'000;
    const config::PlayerVo& role = *player.role;
    // Only the hero's own attributes are given out. A request with another id gets an empty list
    // and result 1.
    if (request[0] != role.id) return sendSmallAction(player, Small::MSG_RECE_ROLE_ADVANCE_PROP_INFO, {}, 1);
    const auto [hp, mp] = packPortions(player);
    // The values carry no labels, so their order is their meaning: a new one must not be put
    // between the others.
    std::vector<int32_t> values = {role.id,
                                   int32_t(attribute(player, Attribute::ADD_ATTACK_POWER)),
                                   int32_t(attribute(player, Attribute::ADD_DEFENSE_POWER)),
                                   int32_t(role.level * 2 + attribute(player, Attribute::REBOUND)),
                                   role.level * 5,
                                   hp,
                                   mp,
                                   role.mountType()};
    // Eight resistances, each a step above the one before: at level 50 they run from 500 to 850,
    // that is from 5% to 8.5%.
    for (int32_t i = 0; i < resistances; ++i) values.push_back(role.level * (10 + i));
    const auto contribution = int32_t(balance(player, Money::contribution));
    // The limit shown is never below the contribution: 12,000 is shown with a limit of 12,000, and
    // 300 with 10,000.
    values.insert(values.end(),
                  {contribution, std::max(contribution, contributionLimit), role.pk, vipLevel(player)});
    sendSmallAction(player, Small::MSG_RECE_ROLE_ADVANCE_PROP_INFO, std::move(values));
}

// Strengthens them, and sets a gem where there is a socket.
void improveWornPieces(Player& player) {
    constexpr int32_t strengthening = 45, ruby = 400'103;
    for (const int32_t slot : {2, 3, 4, 7, 8, 9}) {
        const auto piece = wornItem(player, slot);
        if (!piece) continue;
        // The level depends on the slot, from 43 in slot 2 down to 36 in slot 9, so the pieces
        // differ.
        piece->level = strengthening - slot;
        // Only an open, empty socket takes the gem; any other content of the first socket is kept.
        if (piece->stones[0] == config::ItemConfig::OPEN_STONE) piece->stones[0] = ruby;
        // Rating follows the changes to level and gem, and the player's attributes are applied
        // once, after all pieces are done.
        rateEquipment(*piece);
    }
    applyEquipment(player);
}

void dressVeteran(Player& player) {
    constexpr uint32_t fiveSuccesses = 0b11111, tenStepsFiveMade = 1005;
    for (const int32_t type : {174'204, 184'204, 194'205}) equip(player, *giveItem(player, type));
    for (const int32_t type : {154'205, 164'204, 214'205, 224'204, 234'204, 244'205}) {
        const auto jewel = giveItem(player, type);
        // The jewel's strengthening is set and rated before it is put on, so that it is worn with
        // its final score.
        jewel->dwJewelryStrengthInfo = fiveSuccesses;
        jewel->dwJewelryStrengthCount = tenStepsFiveMade;
        rateEquipment(*jewel);
        equip(player, *jewel);
    }
    // Works on worn pieces only, so it has to follow the equipping above.
    improveWornPieces(player);
    givePrizes(player, "300001_310001_504201*20_504202*12_500102*3_124205_134206_154204_400103*4_410102*6");
    // This piece depends on the hero's sex and is only given, not put on.
    giveItem(player, player.role->sex == 0 ? 144'206 : 144'216);
}

} // namespace

void addRole(World& world) {
    world.smallAction(Small::MSG_REQUEST_ROLE_ADVANCE_PROP, sendAdvancedAttributes);
    world.veteran(dressVeteran);
}

} // namespace world
