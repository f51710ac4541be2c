// What the unpacked data files hold: one table after another, each with its key.
#pragma once

#include "platform/data/Bytes.h"
#include "platform/data/Value.h"

#include <functional>

namespace config {

struct StaticData;

// Calls the function with each table. A damaged one is logged and left out, the others still come.
void readTables(std::span<const uint8_t> file,
                const std::function<void(const std::string& key, const platform::Value& table)>& table);
void writeTable(platform::ByteWriter& file, std::string_view key, const platform::Value& table);

// Replaces those static tables that a file holds; other keys are dropped.
void loadStaticData(std::span<const uint8_t> file);
// Exchanges the tables that all lookups read for others.
void swapStaticData(platform::Ref<StaticData>& other);

} // namespace config
