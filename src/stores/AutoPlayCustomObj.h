// The settings of automatic fighting, in two copies: the saved one, which is in effect, and the working copy
// that the settings window edits.
#pragma once

#include "platform/data/Fields.h"
#include "stores/Store.h"

namespace stores {

struct AutoPlayDataVo : platform::Described {
    double rangeNum = 0;                  // search radius in tiles: 5 to 25
    double redNum = 0.01, blueNum = 0.01; // fractions of health and mana below which a potion is used
    int32_t reliveNum = 0;                // 1: revive automatically
    int32_t autoReliveNum = 0;            // how many automatic revivals are left
    int32_t propNum = 0;                  // 1: pick up items too; 0: money only
    bool skill1 = false, skill2 = false, skill3 = false; // which of the active skills are used
    bool unAttWorldBoss = true;                          // do not attack world bosses

    void fields(platform::Fields& f) override {
        FIELDS(f, rangeNum, redNum, blueNum, reliveNum, autoReliveNum, propNum, skill1, skill2, skill3,
               unAttWorldBoss);
    }
};

class AutoPlayCustomObj : public Store {
public:
    static AutoPlayCustomObj& getInstance() { return theStore<AutoPlayCustomObj>(); }

    const platform::Ref<AutoPlayDataVo> saveVo = platform::make<AutoPlayDataVo>();
    const platform::Ref<AutoPlayDataVo> tmp = platform::make<AutoPlayDataVo>();
    bool ifChange = false; // an edit is under way

    void update(std::string_view field, const platform::Value& value) { saveVo->update(field, value); }
    void updateTmp(std::string_view field, const platform::Value& value) { tmp->update(field, value); }
    // Call before each change of the working copy. The first call of an edit copies the saved settings.
    void startChange() {
        if (!std::exchange(ifChange, true)) tmp->copyFieldsFrom(*saveVo);
    }
    void dispose() override {
        const auto fresh = platform::make<AutoPlayDataVo>();
        saveVo->copyFieldsFrom(*fresh);
        tmp->copyFieldsFrom(*fresh);
        ifChange = false;
    }
};

} // namespace stores
