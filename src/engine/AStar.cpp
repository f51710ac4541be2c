#include "engine/AStar.h"

#include "engine/MapConfig.h"
#include "platform/core/Clock.h"

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <memory>

namespace engine {

namespace {

// The open cells, least score first. Which of several equal ones comes first decides the path, so the order
// must be exactly that of a plain binary heap: it is what players see and what other clients work out for
// themselves.
class OpenList {
public:
    OpenList() { heap_.reserve(1024); }
    bool empty() const { return heap_.empty(); }

    void push(uint32_t score, uint32_t cell) {
        heap_.push_back(entry(score, cell));
        siftUp(heap_.size() - 1);
    }
    // Gives a cell that is here a lower score.
    void improve(uint32_t oldScore, uint32_t score, uint32_t cell) {
        const auto found = std::find(heap_.begin(), heap_.end(), entry(oldScore, cell));
        *found = entry(score, cell);
        siftUp(static_cast<size_t>(found - heap_.begin()));
    }
    uint32_t pop() {
        const auto top = static_cast<uint32_t>(heap_.front());
        const uint64_t last = heap_.back();
        heap_.pop_back();
        if (!heap_.empty()) siftDown(last);
        return top;
    }

private:
    static uint64_t entry(uint32_t score, uint32_t cell) { return uint64_t(score) << 32 | cell; }
    static uint32_t scoreOf(uint64_t entry) { return static_cast<uint32_t>(entry >> 32); }

    void siftUp(size_t at) {
        const uint64_t item = heap_[at];
        while (at > 0) {
            const size_t above = (at - 1) / 2;
            if (scoreOf(item) >= scoreOf(heap_[above])) break;
            heap_[at] = heap_[above];
            at = above;
        }
        heap_[at] = item;
    }
    void siftDown(uint64_t item) {
        const size_t count = heap_.size();
        size_t at = 0;
        for (size_t child = 1; child < count; child = 2 * at + 1) {
            if (child + 1 < count) child += scoreOf(heap_[child + 1]) < scoreOf(heap_[child]);
            if (scoreOf(heap_[child]) >= scoreOf(item)) break;
            heap_[at] = heap_[child];
            at = child;
        }
        heap_[at] = item;
    }

    std::vector<uint64_t> heap_;
};

// What is known of one cell: the steps from the start, the neighbour it was reached from, and its state.
struct Note {
    uint32_t steps : 27, from : 3, state : 2;
};
enum State : uint32_t { unknown, open, closed };

// In the order in which they are tried. Each of the last four passes between two of the first.
constexpr Cell neighbours[8] = {{1, 0}, {0, -1}, {-1, 0}, {0, 1}, {1, 1}, {1, -1}, {-1, -1}, {-1, 1}};

// Which neighbours can be walked to, a bit for each.
uint32_t waysOn(const MapConfig& map, Cell at) {
    uint32_t free = 0;
    if (at.x > 0 && at.y > 0 && at.x < map.row - 1 && at.y < map.col - 1) {
        const uint8_t* const cell = &map.mapDataArray[size_t(at.x) * map.col + at.y];
        for (uint32_t i = 0; i < 8; ++i)
            free |= uint32_t(cell[neighbours[i].x * map.col + neighbours[i].y] != MapConfig::PATH_BARRIER)
                    << i;
    } else {
        for (uint32_t i = 0; i < 8; ++i)
            free |= uint32_t(map.isPass(at.x + neighbours[i].x, at.y + neighbours[i].y)) << i;
    }
    // A diagonal one lies between two of the first four, and both have to be free.
    const uint32_t right = free & 1, up = free >> 1 & 1, left = free >> 2 & 1, down = free >> 3 & 1;
    return free & (0xf | (right & down) << 4 | (right & up) << 5 | (left & up) << 6 | (left & down) << 7);
}

} // namespace

int64_t AStar::now() const {
    return platform::clock().now();
}

std::vector<Cell> AStar::find(const MapConfig& map, int sx, int sy, int ex, int ey) const {
    std::vector<Cell> path;
    if (search(map, {sx, sy}, {ex, ey}, path)) return path;
    search(map, {ex, ey}, {sx, sy}, path);
    std::reverse(path.begin(), path.end());
    return path;
}

bool AStar::search(const MapConfig& map, Cell start, Cell end, std::vector<Cell>& path) const {
    if (start == end) {
        path = {start};
        return true;
    }
    // A search may start on a cell just outside the map, so the notes have a border.
    if (start.x < -1 || start.x > map.row || start.y < -1 || start.y > map.col) return true;
    const uint32_t width = static_cast<uint32_t>(map.col) + 2;
    const auto indexOf = [&](Cell c) {
        return static_cast<uint32_t>(c.x + 1) * width + static_cast<uint32_t>(c.y + 1);
    };
    // Fresh memory is zero without being written, so a short search costs little on a large map.
    const std::unique_ptr<Note[], decltype(&std::free)> notes(
        static_cast<Note*>(std::calloc(size_t(width) * (static_cast<size_t>(map.row) + 2), sizeof(Note))),
        &std::free);
    if (!notes) return true;

    OpenList openList;
    openList.push(0, indexOf(start));
    notes[indexOf(start)] = {0, 0, open};
    const int64_t began = now();
    for (uint32_t taken = 0; !openList.empty(); ++taken) {
        // Reading the clock takes as long as a cell does.
        if (taken % 64 == 0 && now() - began > maxTry_) return false;
        const uint32_t index = openList.pop();
        const Cell at{static_cast<int>(index / width) - 1, static_cast<int>(index % width) - 1};
        notes[index].state = closed;
        if (at == end) {
            for (Cell c = end; c != start;) {
                path.push_back(c);
                const Cell step = neighbours[notes[indexOf(c)].from];
                c = {c.x - step.x, c.y - step.y};
            }
            path.push_back(start);
            std::reverse(path.begin(), path.end());
            return true;
        }
        const uint32_t steps = notes[index].steps + 1;
        for (uint32_t around = waysOn(map, at); around; around &= around - 1) {
            const auto i = static_cast<uint32_t>(std::countr_zero(around));
            const Cell to{at.x + neighbours[i].x, at.y + neighbours[i].y};
            Note& note = notes[indexOf(to)];
            if (note.state == closed || (note.state == open && steps >= note.steps)) continue;
            // Every step costs the same, diagonal ones too; the rest of the way is overestimated.
            const auto rest = static_cast<uint32_t>(std::abs(end.x - to.x) + std::abs(end.y - to.y));
            if (note.state == open)
                openList.improve(note.steps + rest, steps + rest, indexOf(to));
            else
                openList.push(steps + rest, indexOf(to));
            note = {steps, i, open};
        }
    }
    return true;
}

} // namespace engine
