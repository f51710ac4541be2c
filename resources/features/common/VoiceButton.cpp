// The look of the button that plays a voice clip.
#include "art/Brush.h"

namespace art {
namespace {

// A play sign, or a loudspeaker while the clip plays. It keeps to the left half, since the clip's length is
// written into the right half.
void speaker(Brush& b) {
    const double size = b.h * 0.6;
    drawIcon(b.canvas, b.state == State::down ? "volume-high" : "play",
             {b.w / 4 - size / 2, (b.h - size) / 2, size, size});
}

const AddLooks added({{"speaker", speaker}});

} // namespace
} // namespace art
