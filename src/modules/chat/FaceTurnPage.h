// The grid of all chat faces. A press on one raises UiEvent::CHAT_INSERT_FACE with its number.
#pragma once

#include "ui/UiPage.h"

namespace modules::chat {

class FaceTurnPage final : public ui::UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
};

} // namespace modules::chat
