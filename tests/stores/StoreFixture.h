// A fixture that gives each test empty stores and tables, and a hero.
#pragma once

#include "config/CommonData.h"
#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/MsgInfoItems.h"

#include <gmock/gmock.h>

namespace stores {

using platform::make;
using testing::ElementsAre;
using testing::IsEmpty;
using List = std::vector<int32_t>;

// A record whose fields a function fills in.
template <class Record, class Fill>
Ref<Record> record(Fill fill) {
    const auto made = make<Record>();
    fill(*made);
    return made;
}

// The cast goes through the type of the record's own id, so one helper serves records whose ids
// are signed, unsigned or of another width.
template <class Record>
Ref<Record> withId(int32_t id) {
    return record<Record>([id](Record& made) { made.id = decltype(made.id)(id); });
}

// The stores and tables are shared by the whole program, so the destructor empties them for the
// next test. The tables are overwritten in place with those of a fresh StaticData, which keeps
// `data` and other references to them valid.
struct StoreFixture : testing::Test {
    static constexpr int32_t HERO = 1'000'001;
    config::StaticData& data = CustomPools::staticData();

    StoreFixture() {
        // The hero is set first, since hero() on the next line needs one.
        CustomPools::customRoles().setHero(withId<PlayerVo>(HERO));
        hero()->level = 50;
    }
    ~StoreFixture() override {
        CustomPools::clearResetData();
        config::CommonData::dispose();
        data.copyFieldsFrom(*make<config::StaticData>());
    }

    static int32_t badge(MsgInfoItems::Key key) { return MsgInfoItems::getInstance().getMsgNum(key); }
};

} // namespace stores
