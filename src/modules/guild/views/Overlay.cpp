#include "modules/guild/views/Overlay.h"

#include "ui/UiUtils.h"

namespace modules::guild {

Overlay::Overlay(const Area& host, std::string title, double widthShare)
    : UiPage(host.centred(stageShare(widthShare, 1).width, host.height - gap())), title_(std::move(title)) {}

void Overlay::construct() {
    UiPage::construct();
    // Wherever the panel stands, the shade reaches every edge of the stage.
    constexpr double opacity = 0.6;
    const Area shaded = area().inset(-stageArea().width, -stageArea().height);
    addChild(UiUtils::getBaseSpriteRec(shaded.width, shaded.height, colours::black, opacity))
        ->moveTo(shaded.x, shaded.y);
    // The skin is slightly translucent; the rows behind it should not show through.
    const Area inside = area().inset(gap() / 2);
    addChild(UiUtils::getBaseSpriteRec(inside.width, inside.height, colours::black, 1))
        ->moveTo(inside.x, inside.y);
    place(add<Background>("SubBg3")).fill(area());

    const auto bar = add<Background>("TitleBg");
    const auto title = add<UiLabel>(title_, colours::title, fontSize(20));
    const auto close = add<CloseButton>();
    body_ = area().inset(gap());
    place(bar).fill(body_.cutTop(close->height(), gap()));
    place(title).centre(bar);
    place(close).right(bar).centreY(bar);

    close->setName("closePanel");
    close->onClick(this, [this] { setVisible(false); });
}

} // namespace modules::guild
