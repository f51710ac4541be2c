// The gallery's page of pet cards.
#include "app/Gallery.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "modules/petCard/CardIcon.h"

namespace app {

using modules::petCard::CardIcon;

namespace {

// Shows an icon without a type, then pairs the first rows of the card table with the looks, one
// size and star count each.
struct CardsPage final : Sheet {
    void fill() override {
        put("no card", platform::make<CardIcon>(0.4));
        const struct {
            double scale;
            int32_t beyondLimit;
        } looks[] = {{0.4, -2}, {0.5, 0}, {0.6, 1}, {0.8, 2}};
        const auto* look = looks;
        for (const auto& [type, row] : config::Pools::staticData().pokerTypeCfg) {
            const auto card = platform::make<CardIcon>(look->scale);
            // Stars are set relative to the row's limit: a limit of 5 gives 3, 5, 6 and 7.
            const int32_t star = int32_t(row->star_limit) + look->beyondLimit;
            card->setType(type);
            card->setStar(star);
            put(std::to_string(star) + " stars", card);
            // Stops after the last look, before it could be read past its end; a shorter table
            // ends the loop sooner.
            if (++look == std::end(looks)) break;
        }
    }
};

const AddGalleryPage added("梦灵", [] { return platform::make<CardsPage>(); });

} // namespace
} // namespace app
