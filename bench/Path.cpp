// Paths on a 400 x 400 map with 30 % barriers, beside the A* of the textbooks: a priority queue of copies,
// with the same steps, costs and estimate.
#include "engine/AStar.h"
#include "engine/MapConfig.h"

#include <benchmark/benchmark.h>

#include <queue>
#include <random>

using engine::Cell;
using engine::MapConfig;

namespace {

// Rows and columns alike. The map and the index in textbook() both use it, so they have to agree.
constexpr int side = 400;

const MapConfig& testMap() {
    static const auto map = [] {
        auto m = platform::make<MapConfig>();
        m->row = m->col = side;
        m->mapDataArray.resize(side * side);
        // A fixed seed gives the same map in every run. Remainders 0, 1 and 2 of ten make a
        // barrier, which is 30 %.
        std::mt19937 random(7);
        for (uint8_t& cell : m->mapDataArray) cell = random() % 10 < 3;
        return m;
    }();
    return *map;
}

// Returns the cells from start to end, both included, or nothing if there is no way. A cell whose
// cost falls is pushed again instead of being moved within the queue.
std::vector<Cell> textbook(const MapConfig& map, Cell start, Cell end) {
    struct Node {
        int f;
        Cell cell;
        // Turned round, because priority_queue puts the greatest on top and the search needs the
        // smallest f.
        bool operator<(const Node& other) const { return f > other.f; }
    };
    const auto index = [](Cell c) { return size_t(c.x) * side + c.y; };
    std::priority_queue<Node> open;
    // -1 marks a cell not reached yet, as 0 is the real cost of the start.
    std::vector<int> cost(side * side, -1);
    std::vector<Cell> from(side * side);
    std::vector<bool> closed(side * side);
    open.push({0, start});
    cost[index(start)] = 0;
    while (!open.empty()) {
        const Cell at = open.top().cell;
        open.pop();
        // An older, dearer copy of a cell that is already done.
        if (closed[index(at)]) continue;
        closed[index(at)] = true;
        if (at == end) {
            // Goes back from the end along from[] and then reverses the cells. If start and end
            // are the same, the path is that one cell.
            std::vector<Cell> path{end};
            while (path.back() != start) path.push_back(from[index(path.back())]);
            return {path.rbegin(), path.rend()};
        }
        for (int dx = -1; dx <= 1; ++dx) {
            for (int dy = -1; dy <= 1; ++dy) {
                const Cell to{at.x + dx, at.y + dy};
                // isPass() comes first, because index() is only valid for cells on the map. The
                // cell itself, with dx and dy both 0, drops out here as it is already closed.
                if (!map.isPass(to.x, to.y) || closed[index(to)]) continue;
                // No cutting of corners: from 5, 5 to 6, 6 both 6, 5 and 5, 6 have to be free.
                if (dx && dy && !(map.isPass(to.x, at.y) && map.isPass(at.x, to.y))) continue;
                const int g = cost[index(at)] + 10;
                if (cost[index(to)] >= 0 && cost[index(to)] <= g) continue;
                cost[index(to)] = g;
                from[index(to)] = at;
                // A diagonal step costs 10 like a straight one, but towards the end it lowers the
                // estimate by 20, so the search leans to diagonals.
                open.push({g + 10 * (std::abs(end.x - to.x) + std::abs(end.y - to.y)), to});
            }
        }
    }
    return {};
}

// Pairs of free cells, near ones as a tap on the screen makes them, or far ones.
std::vector<std::pair<Cell, Cell>> ways(int reach) {
    std::mt19937 random(11);
    // Draws cells from the square around x, y until one is free. With around = 15 the offsets run
    // from -15 to 15; a cell off the map has to be refused by isPass().
    const auto free = [&](int x, int y, int around) {
        for (;;) {
            const Cell c{x + int(random() % (2 * around + 1)) - around,
                         y + int(random() % (2 * around + 1)) - around};
            if (testMap().isPass(c.x, c.y)) return c;
        }
    };
    std::vector<std::pair<Cell, Cell>> pairs;
    while (pairs.size() < 100) {
        const Cell a = free(side / 2, side / 2, side / 2 - 1), b = free(a.x, a.y, reach);
        // Only pairs with a way between them count, so neither search is timed on a hopeless one.
        if (!textbook(testMap(), a, b).empty()) pairs.emplace_back(a, b);
    }
    return pairs;
}

template <class Find>
void run(benchmark::State& state, Find find) {
    // The seeds are fixed, so both searches get the same 100 pairs for the same reach.
    const auto pairs = ways(static_cast<int>(state.range(0)));
    for (auto _ : state)
        for (const auto& [a, b] : pairs) benchmark::DoNotOptimize(find(a, b));
    state.SetItemsProcessed(state.iterations() * int64_t(pairs.size()));
}

void AStarPath(benchmark::State& state) {
    // The finder lives in the lambda and serves all searches, so making it is not timed.
    run(state,
        [finder = engine::AStar()](Cell a, Cell b) { return finder.find(testMap(), a.x, a.y, b.x, b.y); });
}
void TextbookPath(benchmark::State& state) {
    run(state, [](Cell a, Cell b) { return textbook(testMap(), a, b); });
}

} // namespace

BENCHMARK(AStarPath)->Arg(15)->Arg(380)->Unit(benchmark::kMillisecond);
BENCHMARK(TextbookPath)->Arg(15)->Arg(380)->Unit(benchmark::kMillisecond);
