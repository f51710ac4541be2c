// How the hero fights by himself, in two copies: the saved one that he obeys, and the one that the settings
// window works on until the player saves it.
#pragma once

#include "platform/data/Fields.h"
#include "stores/Store.h"

namespace stores {

struct AutoPlayDataVo : platform::Described {
    double rangeNum = 0;                  // tiles in which he looks for targets: 5 to 25
    double redNum = 0.01, blueNum = 0.01; // parts of life and mana below which he takes a potion
    int32_t reliveNum = 0;                // 1: he revives by himself …
    int32_t autoReliveNum = 0;            // … so many times
    int32_t propNum = 0;                  // 1: he picks up items, too; 0: money only
    int32_t equipNum = 0;
    bool skill1 = false, skill2 = false, skill3 = false; // he uses his first, second, third skill
    bool unAttWorldBoss = true;                          // he leaves world bosses alone

    void fields(platform::Fields& f) override {
        FIELDS(f, rangeNum, redNum, blueNum, reliveNum, autoReliveNum, propNum, equipNum, skill1, skill2,
               skill3, unAttWorldBoss);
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
    // Comes before each change of the working copy: the first of an edit starts from what is saved.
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
