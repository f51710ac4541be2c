// The static tables at their real size, 40,000 rows: from the packed file to tables that answer; and one
// answer.
#include "config/ConfigVoAssets.h"
#include "config/Pools.h"
#include "config/TableFile.h"
#include "platform/data/Compress.h"

#include <benchmark/benchmark.h>

using namespace config;
using platform::Value;

namespace {

// Rows as full as real ones: every number set, every text a few words long.
template <class Row>
Value table(int count) {
    // Each row is filled through its own fields(), so any row type can be used without naming its
    // members here.
    auto rows = platform::make<platform::Record>();
    for (int i = 1; i <= count; ++i) {
        auto row = platform::make<Row>();
        // A visitor that writes instead of reading. Numbers get the next value and texts a phrase
        // ending in it; fields of other kinds keep their defaults.
        struct Fill final : platform::Fields {
            int next;
            explicit Fill(int next) : next(next) {}
            void visit(std::string_view, platform::Field& field) override {
                // 65537 is prime, so a start from 1 to 65536 never leads to 0, and the product
                // stays below five million. Row 1 gets 75, 5625, 28653 and so on, the same in
                // every run.
                next = next * 75 % 65537;
                if (field.get().isNumber()) field.set(next);
                if (field.get().isText()) field.set("一把普通的剑" + std::to_string(next));
            }
        } fill(i);
        row->fields(fill);
        // The key is the row's number, not the generated value in its fields.
        rows->members.emplace_back(std::to_string(i), row);
    }
    return rows;
}

const platform::Bytes& file() {
    static const platform::Bytes packed = [] {
        // Has to come before the first table is written, as the rows are typed.
        ConfigVoAssets::registerAliases();
        // All nine tables follow one another in this buffer and are packed as one piece, 40,000
        // rows in all.
        platform::ByteWriter out;
        writeTable(out, "itemCfg", table<ItemStaticVo>(12'000));
        writeTable(out, "taskInfo", table<TaskVo>(6'000));
        writeTable(out, "skillCfg", table<SkillCfgVo>(4'000));
        writeTable(out, "monsterInfo", table<MonsterInfoVo>(4'000));
        writeTable(out, "buffCfg", table<BuffConfigVo>(3'000));
        writeTable(out, "modelInfo", table<ModelInfoVo>(5'000));
        writeTable(out, "goods", table<ShopVo>(3'000));
        writeTable(out, "npcInfo", table<NpcInfoVo>(2'000));
        writeTable(out, "levexp", table<LevelVo>(1'000));
        return platform::lzmaPack(out.data());
    }();
    return packed;
}

void loadTables(benchmark::State& state) {
    // Fetched before the loop, so making and packing the tables is not timed.
    const platform::Bytes& packed = file();
    size_t size = 0;
    for (auto _ : state) {
        const platform::Bytes unpacked = platform::lzmaUnpack(packed);
        loadStaticData(unpacked);
        size = unpacked.size();
    }
    // Millions of unpacked bytes, not the size of the packed file.
    state.counters["MB"] = double(size) / 1e6;
}
BENCHMARK(loadTables)->Unit(benchmark::kMillisecond);

void findRow(benchmark::State& state) {
    // findRow loads the tables itself, so it also works when run alone.
    loadStaticData(platform::lzmaUnpack(file()));
    int32_t id = 1;
    for (auto _ : state) {
        // Stays within 1 to 12,000, the number of item rows, and jumps about: 1, 8, 57, 400, 2801.
        // Neighbouring rows are thus not asked for in turn.
        id = id * 7 % 12'000 + 1;
        benchmark::DoNotOptimize(Pools::staticData().itemCfg.find(id));
    }
}
BENCHMARK(findRow);

} // namespace
