// Small pieces that several views of the challenges use.
#pragma once

#include "widgets/Alerts.h"
#include "widgets/FittedImage.h"
#include "widgets/Formats.h"
#include "widgets/View.h"

namespace modules::challenge {

// Three stars. Those of the sweet dream shine over those of the nightmare.
class StarNum final : public UiPage {
public:
    explicit StarNum(double gap) : gap_(gap) {}
    void construct() override;
    void show(int64_t nightmare, int64_t sweetDream);

private:
    double gap_;
    std::array<Ref<Picture>, 3> stars_;
};

// The content of a pop-up of the size that its layout values name.
struct ChallengeAlert : FramedAlert {
    explicit ChallengeAlert(const Layout& layout, std::string_view skin = "BorderBg")
        : FramedAlert({0, 0, layout.number("pageWidth"), layout.number("pageHeight")}, skin) {}
};

// "uiIcon/BadDreamSmall" for "BadDream".
std::string styledIcon(std::string_view name);
// "story/Small/3" for ("story", 3).
std::string styledPicture(std::string_view folder, int32_t number);
inline constexpr double storyPictureAspect = 1.5;
std::string storyPicture(int32_t icon);

// Adds a dividing line along the top or the left edge of an area.
void addLineAbove(UiPage& page, const Area& area);
void addLineBeside(UiPage& page, const Area& area);

// Whether the hero may start a fight from here. If not, a hint says why, ending in `deed`.
bool isFreeTo(std::string_view deed);

} // namespace modules::challenge
