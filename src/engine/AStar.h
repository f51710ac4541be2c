// Finds a walk from one cell of a map to another, round its barriers.
#pragma once

#include "engine/Vector2.h"

namespace engine {

class MapConfig;

class AStar {
public:
    // Milliseconds that one attempt may take.
    explicit AStar(int maxTry = 150) : maxTry_(maxTry) {}
    virtual ~AStar() = default;

    // The cells from the start to the end, both included; none when there is no way or it takes too long to
    // find. A search that runs out of time is tried once more from the end, and may then end on a barrier.
    std::vector<Cell> find(const MapConfig& map, int sx, int sy, int ex, int ey) const;

protected:
    virtual int64_t now() const;

private:
    // False when the time ran out.
    bool search(const MapConfig& map, Cell start, Cell end, std::vector<Cell>& path) const;

    int maxTry_;
};

} // namespace engine
