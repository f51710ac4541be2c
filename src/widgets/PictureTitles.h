// Titles that are picture files. They take up their room before the file has been loaded.
#pragma once

#include "widgets/Image.h"

namespace widgets {

class PictureTitle : public Image {
public:
    void construct() override;

protected:
    PictureTitle(std::string path, platform::Point smallSize, platform::Point largeSize);

private:
    std::string path_;
};

struct OnlineTitle1 : PictureTitle {
    OnlineTitle1() : PictureTitle("uiIcon/AwardTitle1", {375, 23}, {577, 36}) {}
};
struct OnlineTitle2 : PictureTitle {
    OnlineTitle2() : PictureTitle("uiIcon/AwardTitle2", {489, 25}, {722, 38}) {}
};
struct SerialTitle : PictureTitle {
    SerialTitle() : PictureTitle("uiIcon/SerialTitle", {469, 29}, {722, 45}) {}
};

} // namespace widgets
