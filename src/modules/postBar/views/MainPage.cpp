/*
 * Builds a page of two lists stacked above each other: sections in two columns, then a bar with a
 * heading, then the hot posts in what height is left. The lists get only ids; each section row
 * looks its entry up in the forum's store when it is shown or touched. Store updates arrive
 * through two PostBarManager signals that hand the new ids to the lists.
 */
#include "modules/postBar/views/MainPage.h"

namespace modules::postBar {

namespace {

class SectionItem final : public ListCell {
public:
    explicit SectionItem(double width) : ListCell(width, usualHeight(), "ForumSection", "ForumSectionDown") {}

    static double usualHeight() { return std::floor(lineHeight() * 1.6); }

    void construct() override {
        ListCell::construct();
        Area rest = area().inset(gap());
        emblemArea_ = rest.cutLeft(rest.height);
        name_ = add<UiLabel>(" ", colours::title, fontSize(20));
        replies_ = add<UiLabel>(" ", colours::white, fontSize(15));
        posts_ = add<UiLabel>(" ", colours::white, fontSize(15));
        place(name_).centre(rest.cutTop(rest.height * 0.55));
        place(replies_).centre(rest.cutLeft(rest.width / 2));
        place(posts_).centre(rest);
        // The id is checked again at the touch, because the store may no longer have the section
        // that the row was filled with.
        on(CANCEL_SELECTED, this, [this](Event&) {
            if (forum().sections.has(int32_t(data()))) PostBarLogic::openSection(int32_t(data()));
        });
    }

private:
    // Called with a new id for the same row, so the labels are rewritten and the emblem is
    // replaced. An id that the store lacks leaves the row as it was.
    void show(uint32_t id) override {
        constexpr uint32_t emblems = 6;
        const net::PostbarSectionVo* const section = forum().sections.get(int32_t(id));
        if (!section) return;
        name_->setText(section->name);
        replies_->setText("回复：" + std::to_string(section->replyCount));
        posts_->setText("帖子：" + std::to_string(section->postCount));
        drop(emblem_);
        // The emblem follows the row's index, not the section: index 7 shows ForumEmblem1.
        emblem_ = add<Picture>(skin("ForumEmblem" + std::to_string(getIndex() % emblems)));
        place(emblem_).fill(emblemArea_);
    }

    Area emblemArea_;
    Ref<Picture> emblem_;
    Ref<UiLabel> name_, replies_, posts_;
};

} // namespace

void MainPage::construct() {
    PostBarPage::construct();
    constexpr int32_t hotList = net::PostListType::DAILYHOTPOSTLIST;
    constexpr double sectionShare = 0.6;
    Area rest = area();
    // Whole rows only, so that none is cut in half.
    const double pitch = SectionItem::usualHeight() + gap();
    // With a height of 400 and a pitch of 60, 240 / 60 gives 4 rows, cut to 3. On a very low page
    // one row remains. The list's height leaves out the gap after its last row.
    const double rows = std::clamp(std::floor(rest.height * sectionShare / pitch), 1.0, 3.0);
    const auto sections = PostbarList::of<SectionItem>(*this, rest.cutTop(rows * pitch - gap(), gap()), 2);
    const Area bar = rest.cutTop(std::floor(lineHeight() * 0.8), gap());
    place(add<Background>("ForumBar")).fill(bar);
    place(add<UiLabel>("每日热点", colours::yellow, fontSize())).left(bar, gap()).centreY(bar);
    const auto hot = PostbarList::of<PostItem>(*this, rest, 1, hotList);
    sections->setName("sections");

    const auto updateSection = [list = sections.get()] { list->setData(forum().sections.ids()); };
    const auto updatePostList = [list = hot.get()](int32_t type) {
        // The same signal also reports other post lists, which must not refill this one.
        if (type == hotList) list->setData(forum().hotPosts.ids());
    };
    PostBarManager::updateSection.on(this, updateSection);
    PostBarManager::updatePost.on(this, updatePostList);
    // This page alone shows its last content until the new one comes.
    if (!forum().sections.empty()) updateSection();
    if (!forum().hotPosts.empty()) updatePostList(hotList);
}

} // namespace modules::postBar
