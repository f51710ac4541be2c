// The chat's pop-up with things to put into a line: faces, phrases, items and cards. Its pages only raise
// events, which the controller passes on to the window.
#pragma once

#include "widgets/View.h"

namespace modules::chat {

class FaceTabPages final : public UiPage {
public:
    enum Page : uint32_t { faces, phrases, bag, cards };

    using UiPage::UiPage;
    void construct() override;

    Page selected() const { return Page(tabs_->selectIndex()); }
    void select(Page page) { tabs_->setSelectIndex(page); }

private:
    void showPage();

    Area pageArea_;
    Ref<UiTabButtons> tabs_;
    Ref<UiPage> page_;
};

} // namespace modules::chat
