// The latest chat lines of all channels, with the button that opens the chat.
#pragma once

#include "modules/mainUi/views/Helpers.h"
#include "stores/ChatCommonData.h"
#include "ui/UiRichTextField.h"

namespace modules::mainUi {

class ChatInfo final : public SlidingRow {
public:
    using SlidingRow::SlidingRow;
    void construct() override;
    void show() override;

    void append(const stores::ChatOutputVo& line);

private:
    void restartCountdown();

    Ref<UiPage> textArea_;
    Ref<UiRichTextField> text_;
    platform::Clock::Timer countdown_ = 0;
};

} // namespace modules::mainUi
