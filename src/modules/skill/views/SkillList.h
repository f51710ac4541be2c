// A scrolling list of skills or of skill books, in one or more columns.
#pragma once

#include "widgets/View.h"

namespace modules::skill {

class SkillList : public UiVList {
public:
    enum class Entries { skills, books };

    // The ids are those of skills, or the types of books.
    SkillList(const Area& area, Entries entries, uint32_t columns = 1);
};

} // namespace modules::skill
