#include "config/StaticData.h"

#include "config/Pools.h"

namespace config {

StaticData::StaticData() = default;
StaticData::~StaticData() = default;

void StaticData::fields(platform::Fields&) {}

StaticData& Pools::staticData() {
    static const Ref<StaticData> data = platform::make<StaticData>();
    return *data;
}

} // namespace config
