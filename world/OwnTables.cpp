#include "world/OwnTables.h"

#include "config/Pools.h"
#include "config/StaticData.h"
#include "config/TableFile.h"

namespace world {

namespace {

// The tables that are not in use at the moment; null while client and servers share theirs.
platform::Ref<config::StaticData> resting;
int depth = 0;

struct RowSharer final : platform::Fields {
    void visit(std::string_view table, platform::Field& rows) override { resting->update(table, rows.get()); }
};

} // namespace

OwnTables::OwnTables() {
    if (depth++ == 0 && resting) config::swapStaticData(resting);
}

OwnTables::~OwnTables() {
    if (--depth == 0 && resting) config::swapStaticData(resting);
}

void OwnTables::keep() {
    if (resting) return;
    resting = platform::make<config::StaticData>();
    RowSharer sharer;
    config::Pools::staticData().fields(sharer);
}

std::function<void()> OwnTables::around(std::function<void()> task) {
    return [task = std::move(task)] {
        const OwnTables tables;
        task();
    };
}

} // namespace world
