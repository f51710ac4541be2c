// A row of a list of requests, with a button to accept its entry and one to refuse it.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class AnswerRow : public ListCell {
public:
    void construct() override;

protected:
    using Request = void (*)(int32_t id);
    AnswerRow(double width, double height, const char* acceptLabel, Request accept, Request refuse)
        : ListCell(width, height, "SubBg9"), acceptLabel_(acceptLabel), accept_(accept), refuse_(refuse) {}

    // The room left of the buttons.
    Area room() const { return room_; }

private:
    const char* acceptLabel_;
    Request accept_, refuse_;
    Area room_;
};

} // namespace modules::guild
