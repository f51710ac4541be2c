/*
 * Checks the path search on small maps with known answers, on a clock that makes attempts run
 * late, and on random maps against plainSearch(). The two searches must agree cell by cell, so
 * plainSearch() has to keep the same order of directions, the same costs and the same handling of
 * ties. An empty path means that no way was found.
 */
#include "engine/AStar.h"

#include "engine/MapConfig.h"

#include <gtest/gtest.h>

#include <random>

using namespace engine;

namespace {

using Path = std::vector<Cell>;

// Rows of a map: x goes down, y to the right.
platform::Ref<MapConfig> mapOf(const std::vector<std::string>& rows) {
    auto map = platform::make<MapConfig>();
    map->row = static_cast<int>(rows.size());
    map->col = static_cast<int>(rows[0].size());
    // Cells are stored row after row; 1 blocks the way while 2 can be walked, as the cases show.
    for (const auto& row : rows)
        for (char c : row) map->mapDataArray.push_back(static_cast<uint8_t>(c - '0'));
    return map;
}

TEST(AStarTest, Paths) {
    const std::vector<std::string> open(5, "00000");
    const struct {
        std::vector<std::string> rows;
        Cell from, to;
        Path path;
    } cases[] = {
        {open, {2, 2}, {2, 2}, {{2, 2}}},
        {open, {0, 0}, {3, 3}, {{0, 0}, {1, 1}, {2, 2}, {3, 3}}},
        {open, {0, 0}, {3, 1}, {{0, 0}, {1, 1}, {2, 1}, {3, 1}}},
        {{"01", "00"}, {0, 0}, {1, 1}, {{0, 0}, {1, 0}, {1, 1}}}, // no cut corners
        {{"0222"}, {0, 0}, {0, 3}, {{0, 0}, {0, 1}, {0, 2}, {0, 3}}},
        {{"010"}, {0, 0}, {0, 2}, {}},
        {{"001"}, {0, 0}, {0, 2}, {}},
        {{"00"}, {0, -1}, {0, 1}, {{0, -1}, {0, 0}, {0, 1}}}, // pushed off the map
        {{"00"}, {0, 0}, {9, 9}, {}},
        {{"00"}, {9, 9}, {0, 0}, {}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(AStar().find(*mapOf(c.rows), c.from.x, c.from.y, c.to.x, c.to.y), c.path)
            << c.from.x << ',' << c.from.y << " to " << c.to.x << ',' << c.to.y;
}

TEST(AStarTest, ASecondAttemptStartsAtTheEnd) {
    // Its first attempts run out of time.
    struct Slow : AStar {
        int late;
        mutable int calls = 0;
        explicit Slow(int late) : late(late) {}
        // An attempt reads the clock twice, so calls / 2 numbers the attempts. A late one sees
        // 1000 and then 2000, a second gone; one in time sees 0 twice.
        int64_t now() const override { return calls++ / 2 < late ? calls * 1000 : 0; }
    };
    const auto map = mapOf({"0001"});
    // The end is a blocked cell, which a search from the start can't enter. The second attempt
    // begins there without testing it and gets through, yet the path still runs from start to end.
    // With both attempts late, even a free end gives nothing.
    EXPECT_EQ(Slow(0).find(*map, 0, 0, 0, 3), Path{});
    EXPECT_EQ(Slow(1).find(*map, 0, 0, 0, 3), (Path{{0, 0}, {0, 1}, {0, 2}, {0, 3}}));
    EXPECT_EQ(Slow(2).find(*map, 0, 0, 0, 2), Path{});
}

// The search told plainly, step by step.
Path plainSearch(const MapConfig& map, Cell start, Cell end) {
    struct Node {
        Cell cell;
        int f, g, father;
    };
    std::vector<Node> nodes{{start, 0, 0, 0}};
    // Holds indices into nodes. Heap places are counted from 1, so the children of u are 2 * u and
    // 2 * u + 1.
    std::vector<int> heap{0};
    std::map<std::pair<int, int>, int> open, closed;
    open[{start.x, start.y}] = 0;
    // Strictly less, so equal nodes do not change places; another rule for ties would choose other
    // paths.
    const auto less = [&](size_t a, size_t b) { return nodes[heap[a - 1]].f < nodes[heap[b - 1]].f; };
    const auto up = [&](size_t p) {
        for (; p > 1 && less(p, p / 2); p /= 2) std::swap(heap[p - 1], heap[p / 2 - 1]);
    };
    while (!heap.empty()) {
        const int id = heap.front();
        const Cell at = nodes[id].cell;
        heap.front() = heap.back();
        heap.pop_back();
        for (size_t u = 1, v = 1;; u = v) {
            if (2 * u <= heap.size() && less(2 * u, v)) v = 2 * u;
            if (2 * u + 1 <= heap.size() && less(2 * u + 1, v)) v = 2 * u + 1;
            if (u == v) break;
            std::swap(heap[u - 1], heap[v - 1]);
        }
        open.erase({at.x, at.y});
        closed[{at.x, at.y}] = id;
        if (at == end) {
            Path path;
            for (int i = id; nodes[i].cell != start; i = nodes[i].father)
                path.insert(path.begin(), nodes[i].cell);
            path.insert(path.begin(), start);
            return path;
        }
        const auto free = [&](int dx, int dy) { return map.isPass(at.x + dx, at.y + dy); };
        const int ways[8][2] = {{1, 0}, {0, -1}, {-1, 0}, {0, 1}, {1, 1}, {1, -1}, {-1, -1}, {-1, 1}};
        for (const auto [dx, dy] : ways) {
            const Cell to{at.x + dx, at.y + dy};
            if (!free(dx, dy) || closed.contains({to.x, to.y})) continue;
            if (dx && dy && !(free(dx, 0) && free(0, dy))) continue;
            // A diagonal step costs 10 like a straight one, but the estimate counts it as two. It
            // can be too high, so the result need not be the shortest way, and comparing lengths
            // would not do.
            const int g = nodes[id].g + 10, f = g + 10 * (std::abs(end.x - to.x) + std::abs(end.y - to.y));
            const auto known = open.find({to.x, to.y});
            if (known == open.end()) {
                nodes.push_back({to, f, g, id});
                open[{to.x, to.y}] = static_cast<int>(nodes.size()) - 1;
                heap.push_back(static_cast<int>(nodes.size()) - 1);
                up(heap.size());
            } else if (g < nodes[known->second].g) {
                // The index stays and the cost has fallen, so the node can only move up from its
                // place in the heap.
                nodes[known->second] = {to, f, g, id};
                up(std::find(heap.begin(), heap.end(), known->second) - heap.begin() + 1);
            }
        }
    }
    return {};
}

TEST(AStarTest, TakesTheSameWayAsThePlainSearch) {
    std::mt19937 random(3);
    int found = 0;
    for (int round = 0; round < 60; ++round) {
        std::vector<std::string> rows(30, std::string(40, '0'));
        for (auto& row : rows)
            for (char& c : row) c = random() % 10 < 3 ? '1' : '0';
        const auto map = mapOf(rows);
        const Cell from{int(random() % 30), int(random() % 40)}, to{int(random() % 30), int(random() % 40)};
        // The long limit keeps a slow machine from ending the search early.
        const Path path = AStar(60000).find(*map, from.x, from.y, to.x, to.y);
        ASSERT_EQ(path, plainSearch(*map, from, to)) << round;
        found += !path.empty();
    }
    // Guards against agreeing on empty paths alone.
    EXPECT_GT(found, 20);
}

} // namespace
