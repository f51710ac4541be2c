// A narrator's words on a black screen.
#pragma once

#include "modules/theater/views/TypedText.h"

namespace modules::theater {

// Fills the stage with black and types the text in its middle, 25 characters a second. The
// caller's callback goes to the TypedText, which calls it when the text is complete. The text is
// centred by the width it really takes, not by the one it is wrapped at.
class WordPage final : public UiPage {
public:
    WordPage(std::string markup, Callback<> typed)
        : UiPage(stageArea()), markup_(std::move(markup)), typed_(std::move(typed)) {}

    void construct() override {
        constexpr int64_t millisecondsEach = 40;
        UiPage::construct();
        graphics().beginFill(colours::black);
        graphics().drawRect(0, 0, getWidth(), getHeight());
        const auto text = add<TypedText>(fontSize(500), markup_, millisecondsEach);
        text->completed = typed_;
        place(text).centreY(area());
        text->setX(halved(getWidth() - text->textWidth()));
    }

private:
    std::string markup_;
    Callback<> typed_;
};

} // namespace modules::theater
