/*
 * Builds the page that lists the posts of a section and keeps it in step with the forum's shared
 * state. Picking a kind or turning a page merely sends a request for posts. The list, the page
 * count and the navigation bar change later, when updatePost fires and updatePostList reads the
 * ids, paging and section name from forum().
 */
#include "modules/postBar/views/PostListPage.h"

namespace modules::postBar {

void PostListPage::construct() {
    PostBarPage::construct();
    Area rest = area();
    navigation_ = add<NavigationBar>(rest.cutTop(lineHeight(), gap()));
    const Area line = rest.cutTop(lineHeight(), gap());
    addKindLinks(line);
    const auto write = add<YellowButton>("发  帖", fontSize());
    place(write).right(line).centreY(line);
    pages_ = add<PageTurnBar>(rest.cutBottom(lineHeight(), gap()));
    // The bars have been cut from rest by now, so the list fills exactly what they leave.
    list_ = PostbarList::of<PostItem>(*this, rest, 1, net::PostListType::POSTLIST);

    write->onClick(this, &PostListPage::writePost);
    pages_->changePageFun = {this, &PostListPage::changePageHandler};
    PostBarManager::updatePost.on(this, &PostListPage::updatePostList);
}

void PostListPage::addKindLinks(const Area& line) {
    constexpr std::pair<const char*, int32_t> kinds[] = {{"全  部", PostStaticType::POST_ALL},
                                                         {"热  帖", PostStaticType::POST_HOT},
                                                         {"精  华", PostStaticType::POST_FINE},
                                                         {"推  荐", PostStaticType::POST_REC}};
    Widgets links{};
    for (const auto& [label, kind] : kinds) {
        const auto link = add<LinkLabelButton>(label, colours::title, fontSize());
        link->onClick(this, [this, kind = kind] {
            // exchange stores the new kind and yields the old one, so a click on the kind already
            // chosen requests nothing. A real change starts at page 1, because the old page number
            // counted within another filter.
            if (std::exchange(kind_, kind) != kind) changePageHandler(1);
        });
        links.push_back(link);
    }
    placeRow(links, fontSize() * 1.5).left(line, gap()).centreY(line);
}

void PostListPage::updatePostList(int32_t listType) {
    // The signal also names other lists, whose changes don't concern this page.
    if (listType != net::PostListType::POSTLIST) return;
    list_->setData(forum().sectionPosts.ids());
    pages_->updateNum(forum().sectionPosts.paging);
    navigation_->updateBar(forum().curSectionName);
}

void PostListPage::changePageHandler(int32_t page) {
    PostBarNetAction::requestPost(forum().curSectionId, kind_, page);
}

void PostListPage::writePost() {
    constexpr int32_t type = net::PostbarSendMsgType::SENDPOST;
    if (!passes(PostBarLogic::levelRefusal(type))) return;
    if (!forum().hasSendPostPower) return hint("你没有发帖权限");
    // The kind travels along as pageType, so that leaving the writing page reopens the section
    // under the same filter.
    PostBarLogic::compose({.type = type, .targetId = forum().curSectionId, .pageType = kind_});
}

} // namespace modules::postBar
