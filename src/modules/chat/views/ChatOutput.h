// A scrolling text of chat lines with their faces and voice buttons, which keeps the newest line in view.
#pragma once

#include "stores/ChatCommonData.h"
#include "stores/ChatLink.h"
#include "ui/UiRichTextField.h"
#include "ui/UiScroll.h"
#include "widgets/View.h"

namespace modules::chat {

class ChatOutput final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void append(const stores::ChatOutputVo& line);
    // Replaces the lines by the stored ones of a channel.
    void showHistory(int32_t channel);

    // A well-formed link was tapped. The second parameter is the anchor for its box.
    platform::Signal<const stores::ChatLink&, DisplayObject&> linkTapped;

private:
    Ref<UiRichTextField> text_;
    Ref<UiVScroll> scroller_;
    bool held_ = false; // by a finger, until the text has come to rest
    std::vector<Ref<const stores::ChatOutputVo>> waiting_;
};

} // namespace modules::chat
