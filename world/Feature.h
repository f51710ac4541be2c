// The one header that a file in features/ needs beside those of its messages (README.md).
#pragma once

#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "platform/core/Random.h"
#include "world/Services.h"

namespace world {

using net::Protocol;
using platform::make;

// The static tables: the same that the client reads.
inline const config::StaticData& tables() {
    return config::Pools::staticData();
}

// The numbers of an option's value: {600001, 5} for item=600001*5 or item=600001,5.
Params numbersOf(const Word& value);

} // namespace world
