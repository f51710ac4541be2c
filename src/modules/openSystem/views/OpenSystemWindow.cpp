/*
 * Shows a text about opened features with a row of icons above its frame. addItem() hides the NPC
 * chat panel, sizes the frame to the text and adds an icon for each id. onClosing() walks the same
 * icons and sends them to their targets, or brings the chat panel back itself when none of them
 * flies.
 */
#include "modules/openSystem/views/OpenSystemWindow.h"

#include "modules/openSystem/OpenSystemLogic.h"

namespace modules::openSystem {

class SystemIcon final : public UiPage {
public:
    explicit SystemIcon(int32_t target) : index(target) {}

    void construct() override {
        UiPage::construct();
        const auto glow = add<Picture>(skin("OpenIconBg"));
        icon = add<Picture>(skin("PetIcon"));
        place(icon).centre(glow);
    }

    const int32_t index; // an IconTarget
    Ref<Picture> icon;
};

OpenSystemWindow::OpenSystemWindow() : GainWindow("OpenSystemBg") {}
OpenSystemWindow::~OpenSystemWindow() = default;

void OpenSystemWindow::construct() {
    GainWindow::construct();
    constexpr uint32_t textSize = 20;
    label_ = add<UiLabel>("", colours::white, fontSize(textSize));
    title_ = add<Picture>(skin("OpenSystemTextLarge"));
    row_ = add<UiPage>();
}

void OpenSystemWindow::addItem(const std::vector<int32_t>& ids, const std::vector<std::string>& lines) {
    constexpr double border = 55, iconGap = 10, iconsAbove = 40, titleOverlap = 0.7;
    NormalWindowManager::hideNpcChatPanel();
    std::string text;
    // The break goes before a line, not after it, so "a" and "b" become "a\nb" with nothing
    // trailing.
    for (const std::string& line : lines) text += (text.empty() ? "" : "\n") + line;
    label_->setText(text);
    // The label has its text by now, so its size is final: 300 by 60 gives a frame of 410 by 170.
    const Area frame = setFrameSize(label_->width() + 2 * border, label_->height() + 2 * border);
    place(label_).centre(frame);
    place(title_).centreX(frame).below(frame, -titleOverlap * title_->height());

    double x = 0;
    for (const int32_t id : ids) {
        const auto icon = row_->add<SystemIcon>(OpenSystemLogic::iconTarget(Feature(id)));
        icon->setX(x);
        x += icon->width() + iconGap;
        icons_.push_back(icon);
    }
    place(row_).centreX(frame).top(frame, -iconsAbove);
}

void OpenSystemWindow::onClosing() {
    bool flies = false;
    for (const auto& icon : icons_) {
        // A feature without a target has nowhere to fly, so it raises an event instead and does
        // not count as a flight.
        if (icon->index == IconTarget::NONE) {
            net::raise(UiEvent::CHECK_MOUNT_LEVEL_UNLOCK);
        } else {
            fly(UiEvent::ADD_ITEM_TO_MAIN_BUTTON, *icon->icon, icon->index);
            flies = true;
        }
    }
    // Otherwise the main screen does this at the end of the flight.
    if (!flies) NormalWindowManager::showNpcChatPanel();
}

} // namespace modules::openSystem
