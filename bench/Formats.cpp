// The static tables as they are read at start: 40,000 typed rows, packed as in the data files.
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"

#include <benchmark/benchmark.h>

using namespace platform;

namespace {

// The row type that the tables are built from. Whatever walks a row gets every member through
// fields(), name first and then a reference, so one list serves reading and writing. A member
// added here has to be added there too, under a name of its own.
struct Row : Described {
    int32_t id = 0, level = 0, kind = 0, job = 0, price = 0, icon = 0, colour = 0, stack = 0;
    uint32_t power = 0, armour = 0, speed = 0, luck = 0;
    double rate = 0;
    std::string name, text, parts;
    std::vector<int32_t> list;
    void fields(Fields& f) override {
        f("id", id), f("level", level), f("kind", kind), f("job", job), f("price", price), f("icon", icon);
        f("colour", colour), f("stack", stack), f("power", power), f("armour", armour), f("speed", speed);
        f("luck", luck), f("rate", rate), f("name", name), f("text", text), f("parts", parts);
        f("list", list);
    }
};

const Bytes& table() {
    // Built by the first call and kept, so both benchmarks work on the same bytes.
    static const Bytes data = [] {
        // Ties the name "benchRow" to Row before the first row is encoded.
        registerAlias<Row>("benchRow");
        auto rows = make<Record>();
        for (int i = 0; i < 40'000; ++i) {
            auto row = make<Row>();
            // Row 100 gets level 10, price 700, power 1300 and rate 33.33.
            row->id = i, row->level = i % 90, row->price = i * 7, row->power = i * 13u, row->rate = i / 3.0;
            row->name = "铁剑" + std::to_string(i);
            row->text = "一把普通的剑，适合新手使用。" + std::to_string(i * 31);
            // Row 5 gets "5*1|6*2".
            row->parts = std::to_string(i) + "*1|" + std::to_string(i + 1) + "*2";
            row->list = {i, i + 1};
            rows->members.emplace_back(std::to_string(i), row);
        }
        return encodeAmf3(rows);
    }();
    return data;
}

void decodeTable(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(decodeAmf3(table()));
    state.SetBytesProcessed(int64_t(state.iterations() * table().size()));
}
BENCHMARK(decodeTable)->Unit(benchmark::kMillisecond);

void unpackTable(benchmark::State& state) {
    // Packed before the loop, so that only unpacking is timed.
    const Bytes packed = lzmaPack(table());
    for (auto _ : state) benchmark::DoNotOptimize(lzmaUnpack(packed));
    // Counts unpacked bytes, as decodeTable does, so the two rates can be compared.
    state.SetBytesProcessed(int64_t(state.iterations() * table().size()));
}
BENCHMARK(unpackTable)->Unit(benchmark::kMillisecond);

} // namespace
