/*
 * Finds a resource's substitute in the insteadConfig table under its kind followed by its id,
 * effect 12 under "E12"; in a full package, or without such a row, the id itself comes back.
 */
#include "config/LiteHandler.h"

#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"

namespace config {

int32_t LiteHandler::getInstead(int32_t id, std::string_view kind) {
    if (GameConfig::GAMETYPE == "full") return id;
    const InsteadVo* row = Pools::staticData().insteadConfig.find(std::string(kind) + std::to_string(id));
    return row ? row->instead : id;
}

} // namespace config
