// One thread, with a page of its floors.
#pragma once

#include "modules/postBar/views/PageTurnBar.h"
#include "modules/postBar/views/PostbarList.h"

namespace modules::postBar {

// Holds no thread itself: title, floors and paging come from forum(), so the page shows whichever
// thread is current there.
class ReplyPage final : public PostBarPage {
public:
    using PostBarPage::PostBarPage;
    void construct() override;

    // Relies on construct having made list_.
    void toTop() override { list_->toTop(); }
    void goBack() override;

private:
    void updateReplyList();

    Ref<NavigationBar> navigation_;
    Ref<UiLabel> title_, upkeep_;
    Ref<PostbarList> list_;
    Ref<PageTurnBar> pages_;
    Ref<UiButton> reply_;
};

} // namespace modules::postBar
