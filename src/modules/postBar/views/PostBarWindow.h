// The forum's window: one page at a time beside a column of buttons. The visit ends with the window.
#pragma once

#include "modules/postBar/views/PostBarPage.h"

namespace modules::postBar {

class PostBarWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "PostBarWindow";

    PostBarWindow() : NormalWindow("岚渊论坛") {}
    void construct() override;
    void dispose(bool flag = false) override;

    // `index` is the filter of the post list, or the tab of the personal page.
    void testShow(int32_t pageId, int32_t index = 0);
    void insertFace(int32_t face) { page_->insertFace(face); }

private:
    void addButtons(Area& rest);
    Ref<PostBarPage> makePage(int32_t pageId, int32_t index) const;
    void showRules();
    // Before the login it puts the rules up again, or asks for patience.
    bool checkLogin();
    void showExchange();
    void watchForAnswer();
    void onSilence();

    Area pageArea_;
    Ref<UiPage> pageLayer_;
    Ref<PostBarPage> page_;
    Weak<Alert> rules_;
    Weak<IUiWindow> exchange_;
    platform::Clock::Timer silence_ = 0;
};

} // namespace modules::postBar
