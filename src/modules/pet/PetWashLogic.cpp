/*
 * Prices a growth wash and requests it for the current pet. wash() checks the growth through
 * growthOf(), then the payment, and only then calls PetNetLogic. Nothing is changed here.
 */
#include "modules/pet/PetWashLogic.h"

#include "modules/pet/PetNetLogic.h"
#include "net/messages/ItemMessages.h"
#include "stores/PetCustomRoles.h"
#include "stores/Queries.h"
#include "widgets/Ask.h"
#include "widgets/Price.h"

namespace modules::pet::PetWashLogic {

using stores::CustomPools;
using widgets::Price;

std::array<Growth, 4> growthOf(const config::PetVo& pet) {
    return {{{pet.firstr, pet.stradd, pet.dwStrChg},
             {pet.firint, pet.intadd, pet.dwIntChg},
             {pet.firsta, pet.staadd, pet.dwStaChg},
             {pet.firspi, pet.spiadd, pet.dwSpiChg}}};
}

// The product is formed in 64 bits, so a large count cannot overflow. Ten washes cost 100.
int64_t getWashCash(int32_t times) {
    return 10 * int64_t(times);
}

int64_t getWashCoins(int32_t times) {
    return 50'000 * int64_t(times);
}

void wash(int32_t times, bool withCash) {
    constexpr int32_t washPill = 610003; // the server takes it instead of coins
    const auto& pet = CustomPools::petCustomRoles().curPet;
    if (!pet) return;
    // Refuses only when all four values have reached 1200; a single one at 1199 still allows a
    // wash.
    if (std::ranges::all_of(growthOf(*pet), [](const Growth& growth) { return growth.value >= MAX_GROWTH; }))
        return widgets::hint("成长值已满");
    // A pill in the bag skips the check of the coins, yet the request still names COINS_TYPE.
    const bool paid = withCash
                          ? affords(Price::giftThenIngots(getWashCash(times)))
                          : stores::countInBag(washPill) > 0 || affords(Price::coins(getWashCoins(times)));
    if (paid)
        PetNetLogic::petWash(pet->id, withCash ? net::MoneyType::CASH_TYPE : net::MoneyType::COINS_TYPE,
                             times);
}

} // namespace modules::pet::PetWashLogic
