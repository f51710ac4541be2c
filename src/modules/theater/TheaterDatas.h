// What a cut-scene has changed beyond its own end.
#pragma once

#include "stores/Store.h"

namespace modules::theater {

struct TheaterDatas {
    static TheaterDatas& getInstance() { return stores::theStore<TheaterDatas>(); }

    bool useAvator = false; // the real hero has another body
};

} // namespace modules::theater
