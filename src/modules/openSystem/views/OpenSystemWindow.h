// Announces features that have opened. When it closes, their icons fly to the buttons that lead to them.
#pragma once

#include "modules/openSystem/views/GainWindow.h"

namespace modules::openSystem {

class SystemIcon;

class OpenSystemWindow final : public GainWindow, public IHidesDialogs {
public:
    static constexpr std::string_view NAME = "OpenSystemWindow";

    OpenSystemWindow();
    ~OpenSystemWindow() override;
    void construct() override;
    // Replaces the text, and adds icons to those that are there.
    void addItem(const std::vector<int32_t>& ids, const std::vector<std::string>& lines);

private:
    void onClosing() override;

    Ref<UiLabel> label_;
    Ref<Picture> title_;
    Ref<UiPage> row_;
    std::vector<Ref<SystemIcon>> icons_;
};

} // namespace modules::openSystem
