// The automatic potions, which work with and without automatic fighting.
#pragma once

namespace modules::autoPlay::AutoPlayLogic {

// Called each second. At every sixth second of the server's clock the hero drinks what he is short of.
void useDrugOnHeart();

} // namespace modules::autoPlay::AutoPlayLogic
