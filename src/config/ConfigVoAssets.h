// Which record class the rows of each static table have.
#pragma once

#include "config/StaticRecords.h"

namespace config {

struct ConfigVoAssets {
    // Makes the classes known to the decoder of the data files, under the names of their tables; also those
    // of the cut-scene scripts. Comes before the first table is read; may be called again.
    static void registerAliases();

    static bool isHas(std::string_view table);
    // A row made from one of a source table. A table without a record class is an error.
    static Ref<DataBaseVo> getVo(std::string_view table, const platform::Record& row);
};

// The same for the tables of cut-scenes: "scriptmap", and "script_" with a number.
struct TheaterVoAssets {
    // What is wrong in the row leaves the record as far as it was filled.
    static Ref<DataBaseVo> getVo(std::string_view table, const platform::Record& row);
};

} // namespace config
