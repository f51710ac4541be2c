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
    // Shows a picture from the start, in its own shape. The name is that of imageUrl().
    FittedImage(const ui::Area& area, std::string name)
        : UiPage(area), mode_(keepShape), firstName_(std::move(name)) {}
    void construct() override;

    // Shows "resource/FOLDER/ID.img". Asking for the picture that is shown does nothing.
    void show(std::string_view folder, int32_t id);
    void show(std::string_view name); // an empty name shows nothing
    // The same for a path below the resource root that has its extension.
    void showFile(std::string_view file);
    // Whether a visible pixel lies at a place in the parent.
    bool covers(platform::Point place) const;

    double factor() const { return image_->scaleX(); } // by which the picture's width is scaled
    std::function<void()> loaded;

private:
    void load(std::string url);
    void fit();

    Mode mode_;
    std::string firstName_, url_;
    platform::Ref<Image> image_;
};

} // namespace widgets
