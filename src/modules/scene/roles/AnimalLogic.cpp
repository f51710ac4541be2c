/*
 * Resolves a number that may be either a look or the key of a table row into a look, and builds
 * the portrait text of a statue. The two face lookups hand the number back unchanged when it is
 * below LOOKS or has no row. A pet is looked for among the hero's own pets first, and only then in
 * the pool of roles.
 */
#include "modules/scene/roles/AnimalLogic.h"

#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/StaticLookups.h"
#include "modules/scene/roles/NameColor.h"
#include "platform/text/Markup.h"
#include "stores/PetCustomRoles.h"

namespace modules::scene {

int32_t AnimalLogic::getMountFace(int32_t value) {
    if (value < LOOKS) return value;
    const auto* const item = config::ItemConfig::getItemStaticData(value);
    return item ? item->icon : value;
}

int32_t AnimalLogic::getPetFace(int32_t value) {
    if (value < LOOKS) return value;
    const auto* const card = stores::CustomPools::petCustomRoles().changeCards.get(value);
    return card ? card->icon : value;
}

int32_t AnimalLogic::getPetFaceById(int32_t petId) {
    if (const auto* const own = stores::CustomPools::petCustomRoles().getPetVoById(petId))
        return getPetFace(own->dwLookface);
    // The pool may not be there yet, and a pet whose id it does not hold ends up with 0.
    const auto* const pet =
        config::Pools::roles ? config::Pools::roles->getObject<config::PlayerVo>(petId) : nullptr;
    return pet ? pet->face : 0;
}

std::string AnimalLogic::getPortraitName(const config::BaseVo& statue) {
    const bool scholar = statue.id == 396 || statue.id == 397, warrior = statue.id == 398 || statue.id == 399;
    const std::string title = scholar ? "文圣泰斗" : warrior ? "武皇至尊" : "";
    const auto* const player = dynamic_cast<const config::PlayerVo*>(&statue);
    // Only the name is escaped, because it is put into markup. A statue whose record is no
    // PlayerVo gets the same colour as sex 0.
    return NameColor::paint("FF00F0", "【" + title + "】·") +
           NameColor::paint(player && player->sex != 0 ? "DE0052" : "00FCFF",
                            platform::escapeMarkup(statue.name));
}

} // namespace modules::scene
