// The game's announcement, as the gateway has it now, under the versions that are installed.
#pragma once

#include "modules/update/LogView.h"
#include "ui/UiWindow.h"
#include "widgets/View.h"

namespace modules::announcement {

struct UpdateTipLogic {
    UpdateTipLogic() = delete;

    // Fetches the announcement and shows it.
    static void showUpdateTip();
    // The same, once after each update that told what is new.
    static void showNews();
};

// The window. Nothing behind it can be touched; it raises CLOSE when it goes.
class UpdateTips final : public IUiWindow {
public:
    void construct() override;
    void showData(std::string_view title, std::string_view markup);

private:
    Ref<UiLabel> title_;
    Ref<update::LogText> text_;
};

} // namespace modules::announcement
