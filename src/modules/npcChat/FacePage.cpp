/*
 * Shows the portrait and the name of whoever speaks in a dialogue. construct sets up both parts
 * once, and showData then changes their content for each speaker. The portrait is scaled and
 * placed in its completion callback, because its size is not known before the image has loaded.
 */
#include "modules/npcChat/FacePage.h"

#include "config/LiteHandler.h"
#include "widgets/View.h"

namespace modules::npcChat {

namespace {

constexpr double boxWidth = 240, boxHeight = 360, nameMargin = 14;

double styleScale() {
    return UiConfig::isLarge() ? 1 : 0.8;
}

} // namespace

FacePage::FacePage() : UiPage({0, 0, boxWidth * styleScale(), boxHeight * styleScale()}) {}
FacePage::~FacePage() = default;

void FacePage::construct() {
    UiPage::construct();
    setTouchable(false);
    portrait_ = add<Image>();
    name_ = add<UiLabel>(" ", colours::white, Layout("npcDialog", "facePage").fontSize());
    name_->setName("speaker");
    name_->setFilters({platform::Filter{}});
    place(name_).bottom(area(), nameMargin * styleScale()).centreX(area());
    portrait_->completeFun = [this] {
        portrait_->setScaleX(styleScale());
        portrait_->setScaleY(styleScale());
        place(portrait_).bottom(area()).centreX(area());
    };
}

void FacePage::showData(int32_t face, std::string_view name) {
    constexpr int32_t manFace = 999998;
    // The hero's own face depends on his sex, which is added to the base number: 0 gives 999998
    // and 1 gives 999999. While there is no hero, the base number is used.
    if (face == HERO_FACE) face = manFace + (stores::hero() ? stores::hero()->sex : 0);
    name_->setText(name);
    portrait_->clear();
    portrait_->setUrl(imageUrl("npcFace/" + std::to_string(config::LiteHandler::cardInstand(face))));
}

} // namespace modules::npcChat
