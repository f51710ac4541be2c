// The posts of one section, filtered by their flag.
#pragma once

#include "modules/postBar/views/PageTurnBar.h"
#include "modules/postBar/views/PostbarList.h"

namespace modules::postBar {

// The kind given to the constructor is the first filter, and the kind links replace it later. Page
// requests and new posts both read kind_, so it has to match the list being asked for.
class PostListPage final : public PostBarPage {
public:
    PostListPage(const Area& area, int32_t kind) : PostBarPage(area), kind_(kind) {}
    void construct() override;

    // list_ is made in construct, which must have run before.
    void toTop() override { list_->toTop(); }
    void goBack() override { PostBarLogic::openMain(); }

private:
    void addKindLinks(const Area& line);
    void updatePostList(int32_t listType);
    void changePageHandler(int32_t page);
    void writePost();

    int32_t kind_; // a PostStaticType
    Ref<NavigationBar> navigation_;
    Ref<PostbarList> list_;
    Ref<PageTurnBar> pages_;
};

} // namespace modules::postBar
