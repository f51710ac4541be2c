// The first frame of the replay: two black panels that open from the middle after a picture has flashed.
#pragma once

#include "modules/cardDream/views/ReplayTools.h"

namespace modules::cardDream {

class Curtain final : public UiPage {
public:
    Curtain(const Area& area, Done finished) : UiPage(area), finished_(std::move(finished)) {}
    void construct() override;

private:
    void fadeIn();
    void open();

    Done finished_;
    Ref<Container> top_, bottom_;
    Ref<Image> picture_;
};

} // namespace modules::cardDream
