// Wrapped markup that appears character by character.
#pragma once

#include "widgets/View.h"

namespace modules::theater {

class TypedText final : public UiPage {
public:
    TypedText(double width, std::string_view markup, int64_t millisecondsEach);
    void construct() override;

    Callback<> completed;
    bool isTyping() const { return timer_ != 0; }
    void complete(); // shows the rest at once
    double textWidth() const { return text_->textWidth(); }

private:
    void typeNext();

    Ref<Paragraph> text_;
    Ref<platform::Shape> typed_; // the mask
    int64_t interval_;
    size_t offset_ = 0; // of the next character, in bytes
    platform::Clock::Timer timer_ = 0;
};

} // namespace modules::theater
