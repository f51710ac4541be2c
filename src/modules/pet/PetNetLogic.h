// The requests about the hero's pet itself, as opposed to its cards.
#pragma once

#include <cstdint>

namespace modules::pet::PetNetLogic {

// The full record of a pet or a mount.
void requestPetDetail(int32_t animalId, int32_t ownerId);
// Washes the growth values, paid in a MoneyType.
void petWash(int32_t petId, int32_t moneyType, int32_t times = 1);
// Takes the appearance off a mount.
void requestCancelCard(int32_t mountId);

} // namespace modules::pet::PetNetLogic
