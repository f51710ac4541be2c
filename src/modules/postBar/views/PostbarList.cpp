/*
 * Implements the forum's scrolling list and its two sorts of row: a post on one line, and a row as
 * high as its content. The list is handed nothing but ids. A row gets its id when it is shown and
 * fetches the entry from the shared store then, so the store should hold the entries before
 * setData is called.
 */
#include "modules/postBar/views/PostbarList.h"

#include "widgets/Formats.h"

namespace modules::postBar {

PostbarList::PostbarList(const Area& area, int32_t columns, Kind<UiItem> rows)
    : UiVList(std::move(rows), area.width, area.height) {
    moveTo(area.x, area.y);
    setGrid(columns, gap());
    isSelectFirst = false;
}

void PostbarList::construct() {
    UiVList::construct();
    setName("forumList");
    note_ = add<UiLabel>("加载中...", colours::grey, fontSize());
    place(note_).centre(Area(0, 0, width(), height()));
}

double PostbarList::rowWidth(const Area& area, int32_t columns) {
    constexpr double scrollBarRoom = 10;
    // Takes the scroll bar and the gaps between the columns off the width and rounds down, so that
    // the columns together never exceed the list. A width of 500 with 2 columns and a gap of 6
    // gives (500 - 10 - 6) / 2 = 242.
    return std::floor((area.width - scrollBarRoom - (columns - 1) * gap()) / columns);
}

void PostbarList::setData(const Ids& ids) {
    UiVList::setData(ids);
    note_->setText(ids.size() == 0 ? "暂无内容" : "");
}

void PostbarList::renderer() {
    toTop();
    UiVList::renderer();
}

// PostItem

PostItem::PostItem(double width, int32_t listType)
    : ListCell(width, lineHeight(), "ForumRow", "ForumRowDown"), listType_(listType) {}

void PostItem::construct() {
    ListCell::construct();
    title_ = add<UiLabel>(" ", colours::white, fontSize(16));
    status_ = add<UiLabel>(" ", colours::white, fontSize(13));
    place(title_).left(area(), gap()).centreY(area());
    place(status_).right(area(), gap()).centreY(area());
    on(CANCEL_SELECTED, this, [this](Event&) {
        // The post is looked up anew at the tap, and a tap does nothing if the store no longer has
        // it.
        if (post()) PostBarLogic::openThread(post()->id, 1);
    });
}

const net::PostbarPostVo* PostItem::post() const {
    return PostBarLogic::postsOf(listType_)->get(int32_t(data()));
}

void PostItem::show(uint32_t) {
    const net::PostbarPostVo* const shown = post();
    if (!shown) return;
    using std::to_string;
    const std::string upkeep = listType_ == net::PostListType::DAILYHOTPOSTLIST
                                   ? outOf(shown->leftMoney, shown->totalMoney)
                                   : ":" + to_string(shown->leftMoney);
    status_->setText("[" + shown->senderName + "][" + outOf(shown->replyCount, shown->viewCount) + "] [维护" +
                     upkeep + "]");
    title_->setTextColor(PostBarLogic::getPostInfo(shown->type).color);
    // The title may reach as far as the start of the status, so the status text is set before
    // this.
    title_->setRoom(status_->x() - title_->x());
    title_->setText(PostBarLogic::titleLine(*shown));
}

// TextRow

void TextRow::show(uint32_t id) {
    // Without this, the content of the former entry would stay beneath the new one.
    drop(content_);
    content_ = add<UiPage>();
    setBgSize(getWidth(), build(*content_, int32_t(id)));
}

void TextRow::addGround(UiPage& content, std::string_view key, double height) const {
    // Index 0 is the very back, so of several grounds the one added last lies deepest.
    content.addChildAt(make<Background>(key, getWidth(), height), 0);
}

} // namespace modules::postBar
