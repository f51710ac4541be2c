// Operations on shared id lists. Positions and page numbers may come straight from a server: those outside
// the list are ignored.
#pragma once

#include "platform/data/Ids.h"

namespace stores {

using platform::Ids;

bool contains(const Ids& ids, int32_t id);
// These three return whether the list changed.
bool appendOnce(Ids& ids, int32_t id);
bool removeFirst(Ids& ids, int32_t id);
// Replaces the id at a position, or appends when the position equals the length.
bool putAt(Ids& ids, int64_t position, int32_t id);

// The position of the first row of a page, counted from page 1. Negative when there is no such page.
int64_t pageStart(int64_t page, int64_t rows);
// The ids of one page as a new list, which is shorter at the end. A negative page gives the live list itself.
Ids pageOf(const Ids& ids, int32_t page, int32_t rows);

} // namespace stores
