// The looks of the social window.

#include "art/Brush.h"

namespace art {
namespace {

// A tab that is lit in its normal state and dark in its pressed one: icon, word.
void swappedTab(Brush& b) {
    Brush swapped = b;
    swapped.state = b.state == State::down ? State::normal : State::down;
    drawLook(swapped, "tab:");
    drawLook(swapped, "badge:" + b.word(0, "") + "," + b.word(1, ""));
}

const AddLooks added({{"swappedtab", swappedTab}});

} // namespace
} // namespace art
