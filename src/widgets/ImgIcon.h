// A picture file that is scaled to fit an area, keeps its proportions, and stands in the area's centre.
#pragma once

#include "ui/Area.h"
#include "widgets/Image.h"

namespace widgets {

class ImgIcon : public platform::Container {
public:
    explicit ImgIcon(const ui::Area& area) : area_(area) {}
    void construct() override;

    // Takes the path below the resource root, without its extension: "boss/3".
    void setIcon(const std::string& name);

private:
    void fitPicture();

    ui::Area area_;
    platform::Ref<Image> image_ = platform::make<Image>();
};

} // namespace widgets
