/*
 * Shows one of three lists under a row of tabs, with a shared bar for turning pages. A tab click
 * builds an empty list and requests its first page; the answer lands in the forum's store, a
 * PostBarManager signal reports it, and fill passes ids and paging on if that tab is still open.
 * The tab in tab_ decides which list is built, which request is sent and which answers count. The
 * cells build themselves from the store by id.
 */
#include "modules/postBar/views/PersonalPage.h"

#include "config/TimeHelpers.h"

namespace modules::postBar {

namespace {

using std::to_string;
using Message = net::PostbarSendMsgType;
using Tip = net::PostbarTipsVo;

constexpr const char* tabNames[] = {"我的帖子", "我的提醒", "系统通知"};

// What reminders and notices share: a head line with the sender and the time, and a delete button.
class TipsCell : public TextRow {
public:
    using TextRow::TextRow;

protected:
    // The height is 0 because it is not known yet: cells place their parts from the top down and
    // derive the height from the last one.
    Area inside() const { return {gap(), gap(), getWidth() - 2 * gap(), 0}; }

    // Returns the area of the name, below which the caller places its text.
    Area addHead(UiPage& content, const std::string& sender, const Tip& tip) const {
        const auto name = content.add<UiLabel>(sender + "：", colours::cyan, fontSize(16));
        const auto time =
            content.add<UiLabel>(config::UtcUtil::getDateStr(uint32_t(tip.sendTime), "YY年MM月DD日 hh:mm"),
                                 colours::grey, fontSize(14));
        place(name).left(inside()).top(inside());
        place(time).right(inside()).centreY(name);
        return name;
    }

    Ref<UiButton> addDelete(UiPage& content, const Tip& tip, const char* question) {
        const auto button = content.add<RedButton>("  删 除  ", fontSize(14));
        // Id and type are copied, since the entry may have left the store by the time the player
        // confirms. Nothing is removed here; the request alone goes out.
        button->onClick(this, [this, question, id = tip.id, type = tip.type] {
            ask(this, question, [id, type] { PostBarNetAction::deleteTips(id, type); });
        });
        return button;
    }

    // Draws the ground behind the finished parts and returns the cell's height, which includes a
    // gap below the lowest part.
    double finish(UiPage& content, std::string_view ground, double bottom) const {
        addGround(content, ground, bottom + gap());
        return bottom + gap();
    }
};

// Somebody's reply to the player, or a private message.
class TipsItem final : public TipsCell {
public:
    using TipsCell::TipsCell;

private:
    double build(UiPage& content, int32_t id) override {
        // The reply handler below takes a copy of this Ref, so it answers the message the cell was
        // built from without another lookup.
        const Ref<Tip> tip(forum().tips.get(id));
        // An entry missing from the store gives a row of height 1 with nothing in it.
        if (!tip) return 1;
        const Area head = addHead(content, tip->senderName, *tip);
        const auto text = content.add<FaceText>(inside().width, tip->content, true);
        place(text).left(inside()).below(head);
        const auto reply = content.add<YellowButton>("  回 复  ", fontSize(14));
        reply->onClick(this, [tip] { answer(*tip); });
        const Area buttons = placeRow({reply, addDelete(content, *tip, "确定删除这条提醒？")}, gap())
                                 .right(inside())
                                 .below(text, 2 * gap());
        // A private message ends here: it has no quote and no thread to open.
        if (tip->type != TipsType::REPLY) return finish(content, "SubBg9B", buttons.bottom());

        place(content.add<Background>(LineHorizontal)).fillX(inside()).below(text, gap());
        // The quote stands beside the buttons, so its width ends two gaps before their left edge.
        const auto quote = content.add<FaceText>(buttons.x - 2 * gap(), PostBarLogic::quoteOf(*tip), true);
        place(quote).left(inside()).top(buttons);
        const int32_t quotedFloor = tip->param1;
        // The upper text leads to the floor of the reply itself, the quote to the floor that was
        // replied to, both in the same thread.
        addLink(content, text, tip->postId, tip->postFloor);
        addLink(content, quote, tip->postId, quotedFloor);
        // Either side may be the taller one: a long quote reaches below the buttons, a short one
        // ends above them.
        return finish(content, "SubBg9C", std::max(buttons.bottom(), Area(quote).bottom()));
    }

    // An invisible button over a text.
    void addLink(UiPage& content, const Area& over, int32_t post, int32_t floor) {
        // The bitmap of one pixel is stretched over the text, which makes the whole text
        // touchable.
        const auto link = content.add<UiButton>(platform::Bitmap::create(1, 1));
        place(link).fill(over);
        link->onClick(this, [post, floor] { PostBarLogic::openThread(post, floor); });
    }

    // A reply is answered in its thread and addressed by post id, anything else by a private
    // message to the sender's id. The level is checked first, so a refused player gets the hint
    // and no form.
    static void answer(const Tip& tip) {
        const bool inThread = tip.type == TipsType::REPLY;
        const int32_t type = inThread ? Message::SENDREPLY : Message::SENDPRIVATE;
        if (!passes(PostBarLogic::levelRefusal(type))) return;
        // Floor 1 is passed as 0, so an answer to it names no floor; a reply on floor 7 is passed
        // as 7. The page index is the reminders' tab, where the message came from.
        PostBarLogic::compose({.type = type,
                               .targetId = inThread ? tip.postId : tip.senderId,
                               .targetName = tip.senderName,
                               .targetFloor = tip.postFloor == 1 ? 0 : tip.postFloor,
                               .subject = tip.title,
                               .pageIndex = PersonalTab::TIPS});
    }
};

class NoticeItem final : public TipsCell {
public:
    using TipsCell::TipsCell;

private:
    double build(UiPage& content, int32_t id) override {
        const Tip* const notice = forum().notices.get(id);
        if (!notice) return 1;
        const Area head = addHead(content, "系统通知", *notice);
        // The words are escaped because Paragraph reads markup, and a notice's own characters must
        // appear as written.
        const auto text = content.add<Paragraph>(inside().width, escapeMarkup(notice->content));
        place(text).left(inside()).below(head);
        const Area button =
            place(addDelete(content, *notice, "确定删除这条通知？")).right(inside()).below(text, gap());
        return finish(content, "SubBg9A", button.bottom());
    }
};

} // namespace

// The areas are cut off one after another, navigation and tabs from the top and the page bar from
// the bottom, and the list gets the rest. Nothing is requested here; whoever opens the page does
// that.
void PersonalPage::construct() {
    PostBarPage::construct();
    Area rest = area();
    navigation_ = add<NavigationBar>(rest.cutTop(lineHeight()));
    tabLine_ = rest.cutTop(lineHeight()).inset(gap(), 0);
    for (size_t i = 0; i < tabs_.size(); ++i) {
        tabs_[i] = add<LinkLabelButton>(tabNames[i], colours::title, fontSize());
        tabs_[i]->setName("personalTab" + to_string(i + 1));
        tabs_[i]->onClick(this, [this, i] { selectTab(int32_t(i) + 1); });
    }
    figures_ = add<UiLabel>(" ", colours::green, fontSize(13));
    Area beside(navigation_);
    beside.cutLeft(beside.width * 0.58); // for the path
    place(figures_).right(beside, gap()).centreY(beside).within(beside);
    pages_ = add<PageTurnBar>(rest.cutBottom(lineHeight(), gap()));
    listArea_ = rest;

    pages_->changePageFun = {this, &PersonalPage::changePageHandler};
    PostBarManager::updateInfo.on(this, &PersonalPage::updateInfo);
    PostBarManager::updatePost.on(this, [this](int32_t type) {
        if (type == net::PostListType::MYPOSTLIST)
            fill(PersonalTab::POSTS, forum().myPosts.ids(), forum().myPosts.paging);
    });
    PostBarManager::updateTips.on(
        this, [this] { fill(PersonalTab::TIPS, forum().tips.ids(), forum().tips.paging); });
    PostBarManager::updateNotice.on(
        this, [this] { fill(PersonalTab::NOTICES, forum().notices.ids(), forum().notices.paging); });
    // Must follow the creation of the tabs and figures_, which it writes to.
    updateInfo();
    // A number that is no tab becomes POSTS here, so later code can use tab_ - 1 as an index into
    // tabNames.
    showTab(tab_ == PersonalTab::TIPS || tab_ == PersonalTab::NOTICES ? tab_ : PersonalTab::POSTS);
}

void PersonalPage::updateInfo() {
    const PostBarCommon& data = forum();
    // In the order of the tabs. The player's own posts have no unread count, so their 0 keeps the
    // label bare, while 3 reminders add (3).
    const int32_t unread[] = {0, data.tipsNum, data.noticeNum};
    for (size_t i = 0; i < tabs_.size(); ++i)
        tabs_[i]->setLabel(tabNames[i] + (unread[i] == 0 ? "" : "(" + to_string(unread[i]) + ")"));
    // A count changes the width of a label, so the row is laid out anew each time.
    placeRow(tabs_, fontSize()).left(tabLine_).centreY(tabLine_);
    figures_->setText("等级：" + to_string(data.level) + "  积分：" + to_string(data.score) + "  金币：" +
                      to_string(data.money));
}

// Replaces the list, because each tab has its own kind of cell, and resets the page bar so that it
// doesn't show the old tab's pages. It sends no request.
void PersonalPage::showTab(int32_t tab) {
    tab_ = tab;
    drop(list_);
    if (tab == PersonalTab::TIPS)
        list_ = PostbarList::of<TipsItem>(*this, listArea_, 1);
    else if (tab == PersonalTab::NOTICES)
        list_ = PostbarList::of<NoticeItem>(*this, listArea_, 1);
    else
        list_ = PostbarList::of<PostItem>(*this, listArea_, 1, net::PostListType::MYPOSTLIST);
    pages_->updateNum({});
    navigation_->updateBar("个人中心", tabNames[tab - 1]);
}

// A click on the open tab keeps the list and its content, but asks for page 1 again.
void PersonalPage::selectTab(int32_t tab) {
    if (tab != tab_) showTab(tab);
    changePageHandler(1);
}

void PersonalPage::fill(int32_t tab, const Ids& ids, const Paging& paging) {
    // An answer may arrive after the player has changed tabs. It stays in the store but must not
    // fill a list with other cells.
    if (tab != tab_) return;
    list_->setData(ids);
    pages_->updateNum(paging);
}

void PersonalPage::changePageHandler(int32_t page) {
    if (tab_ == PersonalTab::TIPS) return PostBarNetAction::requestTips(page);
    if (tab_ == PersonalTab::NOTICES) return PostBarNetAction::requestNotice(page);
    PostBarNetAction::requestMyPost(page);
}

// Two steps lead out: from reminders or notices to the posts, and from there to the main page.
void PersonalPage::goBack() {
    if (tab_ == PersonalTab::POSTS) return PostBarLogic::openMain();
    selectTab(PersonalTab::POSTS);
}

} // namespace modules::postBar
