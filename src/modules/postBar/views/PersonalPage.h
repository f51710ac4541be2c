// The player's own corner: his posts, his reminders and the system's notices.
#pragma once

#include "modules/postBar/views/PageTurnBar.h"
#include "modules/postBar/views/PostbarList.h"

namespace modules::postBar {

class PersonalPage final : public PostBarPage {
public:
    // `tab` is a PersonalTab; any other number stands for the first.
    PersonalPage(const Area& area, int32_t tab) : PostBarPage(area), tab_(tab) {}
    void construct() override;

    void toTop() override { list_->toTop(); }
    void goBack() override;

private:
    void updateInfo();
    void showTab(int32_t tab);
    void selectTab(int32_t tab); // also asks for its first page
    void fill(int32_t tab, const Ids& ids, const Paging& paging);
    void changePageHandler(int32_t page);

    int32_t tab_;
    Area tabLine_, listArea_;
    Ref<NavigationBar> navigation_;
    std::array<Ref<UiButton>, 3> tabs_;
    Ref<UiLabel> figures_;
    Ref<PostbarList> list_;
    Ref<PageTurnBar> pages_;
};

} // namespace modules::postBar
