// The full-screen replay of a card battle. It shows three frames in turn: the curtain, the battle and the
// result. A quick fight shows only the result.
#pragma once

#include "widgets/AlertPage.h"
#include "widgets/View.h"

namespace modules::cardDream {

class VirtualAlertRender final : public AlertRender {
public:
    static constexpr std::string_view NAME = "VirtualAlertRender";

    // Replays the battle that the store holds.
    static void show();
    static void close();

    void initUi() override;

private:
    void showResult();

    Ref<UiPage> curtain_;
};

} // namespace modules::cardDream
