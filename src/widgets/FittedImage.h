// A picture of the resource tree that is sized to an area once it has loaded.
#pragma once

#include "ui/UiPage.h"
#include "widgets/Image.h"

namespace widgets {

class FittedImage : public ui::UiPage {
public:
    enum Mode {
        stretch,
        keepShape, // all of it is seen
        cover,     // keeps its shape too, and is cropped
    };

    explicit FittedImage(const ui::Area& area, Mode mode = stretch) : UiPage(area), mode_(mode) {}
    void construct() override;

    // Shows "resource/FOLDER/ID.img". Asking for the picture that is shown does nothing.
    void show(std::string_view folder, int32_t id);

private:
    void fit();

    Mode mode_;
    std::string url_;
    platform::Ref<Image> image_;
};

} // namespace widgets
