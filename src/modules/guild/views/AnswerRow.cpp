/*
 * Puts the two buttons at the row's right end and leaves the rest to the derived row; a click
 * reads data() at that moment for the id to send.
 */
#include "modules/guild/views/AnswerRow.h"

namespace modules::guild {

void AnswerRow::construct() {
    ListCell::construct();
    const auto accept = add<YellowButton>(acceptLabel_, fontSize());
    const auto refuse = add<RedButton>("拒绝", fontSize());
    room_ = area().inset(gap(), gap() / 2);
    const Area buttons = placeRow({accept, refuse}, gap()).right(room_).centreY(room_);
    room_.cutRight(buttons.width, gap());

    accept->onClick(this, [this] { accept_(int32_t(data())); });
    refuse->onClick(this, [this] { refuse_(int32_t(data())); });
}

} // namespace modules::guild
