/*
 * Shows one thread as a list of floors, each with its author, text and a strip of operations that
 * opens on demand. Requests for pages, reports and deletions go out through PostBarNetAction. What
 * is displayed comes from forum(), and updateReplyList copies it into the page when updateReply
 * fires. Rows keep no floor of their own but look it up by number for drawing and again for each
 * click. Writing a reply or a private message is handed to PostBarLogic::compose.
 */
#include "modules/postBar/views/ReplyPage.h"

#include "config/TimeHelpers.h"
#include "widgets/Formats.h"
#include "widgets/Throttle.h"

namespace modules::postBar {

namespace {

using std::to_string;
using Floor = net::PostbarReplyVo;
using Message = net::PostbarSendMsgType;

// The cool-downs that all rows share.
constexpr const char *REPORTBTN = "ReplyItem_reportBtn", *DELETEBTN = "ReplyItem_deleteBtn";
constexpr int32_t reportInterval = 3000;

// Such a floor can be neither reported nor deleted.
bool isProtected(const Floor& floor) {
    return floor.replyType == 1;
}

bool stillStands(const Floor& floor) {
    constexpr int32_t deleted = 2;
    // The state is a set of bits, so 2 and 3 both count as deleted while 1 does not. An empty text
    // stands for no objection.
    return passes(floor.state & deleted ? "该回复已被删除，不可操作" : "");
}

bool mayReply() {
    return passes(PostBarLogic::levelRefusal(Message::SENDREPLY)) &&
           passes(forum().hasReplyPower ? "" : "你没有回复权限");
}

void composeReply(int32_t post, const std::string& name, int32_t floor) {
    PostBarLogic::compose({.type = Message::SENDREPLY,
                           .targetId = post,
                           .targetName = name,
                           .targetFloor = floor == 1 ? 0 : floor,
                           .subject = forum().curPostTitle});
}

// A row for one floor, with the author in a narrow left column and the text in a wide right one.
// strip_ and date_ belong to the content built last and are replaced with it.
class ReplyItem final : public TextRow {
public:
    using TextRow::TextRow;

private:
    using Operation = void (ReplyItem::*)(const Floor&);

    // The row's height is known only once both columns are filled. They are therefore laid out
    // from the top first, then the button, date and strip are placed against the lower edge, and
    // the grounds are put behind at the end. If the left column needs 130 and the right one 90,
    // the row is 130 high.
    double build(UiPage& content, int32_t number) override {
        const Floor* const floor = forum().replies.get(number);
        // A number without a floor yields an empty row of height 1.
        if (!floor) return 1;
        Area rest(0, 0, getWidth(), 0);
        const Area side = rest.cutLeft(std::floor(getWidth() / 5));
        const Area body(rest.x + gap(), gap(), rest.width - 2 * gap(), 0);

        const auto operate = addButton(content, "  操 作  ", &ReplyItem::toggleStrip);
        // Both columns reserve the height of a button at their foot: the left one for this button,
        // the right one for the date or the strip that takes its place.
        const double sideHeight = addAuthor(content, *floor, side) + operate->height() + 2 * gap();
        const double textHeight = addText(content, *floor, body) + operate->height() + 2 * gap();
        const Area whole(0, 0, getWidth(), std::max(sideHeight, textHeight));
        place(operate).centreX(side).bottom(whole, gap());
        const std::string date = config::UtcUtil::getDateStr(uint32_t(floor->replyTime), "YY年MM月DD日hh:mm");
        date_ = content.add<UiLabel>("发表于" + date, colours::grey, fontSize(14));
        place(date_).right(body).bottom(whole, gap());
        addStrip(content, *floor);
        place(strip_).left(body).centreY(operate);

        // Both grounds go in at index 0, so the one for the whole row, inserted second, ends up
        // behind this one.
        content.addChildAt(make<Background>("ForumSide", side.width, whole.height), 0);
        // Protection is tested first, so entry 1 gets the second skin only if it is not protected.
        addGround(content,
                  isProtected(*floor) ? "SubBg9A"
                  : number == 1       ? "SubBg9B"
                                      : "SubBg9C",
                  whole.height);
        return whole.height;
    }

    // These two return the lower edge of what they have added.
    static double addAuthor(UiPage& content, const Floor& floor, const Area& side) {
        const std::pair<std::string, uint32_t> lines[] = {
            {floor.floor == 1 ? "楼主" : to_string(floor.floor) + "楼", colours::yellow},
            {floor.name, colours::cyan},
            {floor.serverName, colours::grey},
            {"等级：" + to_string(floor.level), colours::title},
            {"积分：" + to_string(floor.score), colours::title}};
        double y = gap();
        for (const auto& [text, colour] : lines) {
            place(content.add<UiLabel>(text, colour, fontSize(14))).at(0, y).centreX(side).within(side);
            // Lines are 1.3 font sizes apart, rounded up. If fontSize(14) yields 14, that is 19 a
            // line, so with a gap of 6 the five lines end at 6 + 5 * 19 = 101.
            y += std::ceil(fontSize(14) * 1.3);
        }
        return y;
    }

    static double addText(UiPage& content, const Floor& floor, const Area& body) {
        const auto gain = content.add<UiLabel>(
            floor.floor == 1 ? "" : "维护资金 + " + to_string(floor.addMoney), colours::green, fontSize(14));
        // A floor that answers another one names it before its own words, so a reply to floor 3
        // begins with "回复[3楼]" and the name.
        const std::string prefix =
            floor.targetId > 0 ? "回复[" + to_string(floor.targetFloor) + "楼][" + floor.targetName + "]："
                               : "";
        const auto text = content.add<FaceText>(body.width, prefix + floor.content);
        place(gain).right(body).top(body);
        // On later floors the text starts beneath the money line. On the first floor that label is
        // empty, so the text moves up to the top.
        place(text).left(body).top(body, floor.floor == 1 ? 0 : gain->height());
        return Area(text).bottom();
    }

    void addStrip(UiPage& content, const Floor& floor) {
        strip_ = content.add<UiPage>();
        const std::array buttons{addButton(*strip_, "  回 复  ", &ReplyItem::reply),
                                 addButton(*strip_, "  私 信  ", &ReplyItem::whisper),
                                 addButton(*strip_, "  举 报  ", &ReplyItem::report),
                                 addButton(*strip_, "  删 除  ", &ReplyItem::erase)};
        placeRow(buttons, gap());
        // The indexes follow the order of the array above: 2 is the report button and 3 the delete
        // button. Inserting a button before them means changing these too.
        for (const auto& button : {buttons[2], buttons[3]}) button->setEnabled(!isProtected(floor));
        strip_->setVisible(false);
    }

    Ref<UiButton> addButton(UiPage& parent, const char* label, Operation operation) {
        const auto button = parent.add<YellowButton>(label, fontSize(14));
        button->onClick(this, [this, operation] {
            // The floor is fetched at the click through the row's data, not captured while
            // building, so an operation is skipped if the floor has left the store.
            const Ref<Floor> floor(forum().replies.get(int32_t(data())));
            if (floor) (this->*operation)(*floor);
        });
        return button;
    }

    void toggleStrip(const Floor& floor) {
        // The check runs only when the strip is about to open, so an open strip can be closed even
        // after its floor was deleted.
        strip_->setVisible(!strip_->visible() && stillStands(floor));
        // The date and the strip share the foot of the right column, so exactly one of them shows.
        date_->setVisible(!strip_->visible());
    }

    void reply(const Floor& floor) {
        if (mayReply() && stillStands(floor)) composeReply(floor.postId, floor.name, floor.floor);
    }

    void whisper(const Floor& floor) {
        if (floor.playerId == forum().userId) return hint("不能给自己发送私信");
        PostBarLogic::compose(
            {.type = Message::SENDPRIVATE, .targetId = floor.playerId, .targetName = floor.name});
    }

    void report(const Floor& floor) {
        if (isThrottled(REPORTBTN, "") || isProtected(floor) || !stillStands(floor)) return;
        if (floor.playerId == forum().userId) return hint("当前主题/回复是你自己发表的");
        // The numbers are copied into the answer's callback, because the reference to the floor
        // may no longer hold when the question is answered.
        ask(this, "是否确定举报？",
            [post = floor.postId, number = floor.floor] { PostBarNetAction::reportReply(post, number); });
    }

    void erase(const Floor& floor) {
        if (isThrottled(DELETEBTN, "") || isProtected(floor) || !stillStands(floor)) return;
        // The thread's host may delete any unprotected floor, and others only their own. With host
        // 7 and author 9, user 8 is turned away here.
        if (forum().userId != forum().curPostHostId && forum().userId != floor.playerId)
            return hint("你不是楼主");
        ask(this, "是否确定删除？",
            [post = floor.postId, number = floor.floor] { PostBarNetAction::deleteReply(post, number); });
    }

    Ref<UiPage> strip_;
    Ref<UiLabel> date_;
};

} // namespace

void ReplyPage::construct() {
    PostBarPage::construct();
    Area rest = area();
    navigation_ = add<NavigationBar>(rest.cutTop(lineHeight()));
    const Area line = rest.cutTop(lineHeight()).inset(gap(), 0);
    title_ = add<UiLabel>(" ", colours::yellow, fontSize(20));
    upkeep_ = add<UiLabel>(" ", colours::green, fontSize(16));
    place(title_).left(line).centreY(line);
    place(upkeep_).right(line).centreY(line);
    const Area bottom = rest.cutBottom(lineHeight(), gap());
    pages_ = add<PageTurnBar>(bottom);
    reply_ = add<GreenButton>("回复主题", fontSize(16));
    // The margin is the distance from the right edge to the page buttons plus a gap, so this
    // button ends just left of them. With a line of 400, buttons at 250 and a gap of 6 it is 156.
    place(reply_).right(bottom, bottom.width - pages_->buttonsX() + gap()).centreY(bottom);
    // Stays hidden until updateReplyList first runs, so no reply is started before a thread has
    // arrived.
    reply_->setVisible(false);
    list_ = PostbarList::of<ReplyItem>(*this, rest, 1);

    resumeThrottle(REPORTBTN, reportInterval);
    resumeThrottle(DELETEBTN);
    reply_->onClick(this, [] {
        // Passing 1 as the floor makes this an answer to the thread itself.
        if (mayReply()) composeReply(forum().curPostId, forum().curPostTitle, 1);
    });
    pages_->changePageFun = {
        this, [](int32_t page) { PostBarNetAction::requestReplyByPage(forum().curPostId, page); }};
    PostBarManager::updateReply.on(this, &ReplyPage::updateReplyList);
}

void ReplyPage::updateReplyList() {
    const PostBarCommon& data = forum();
    reply_->setVisible(true);
    upkeep_->setText("维护资金：" + outOf(data.dailyNeedMoney, data.curPostMoney));
    // The title may reach as far as the upkeep text, which therefore has to be set first.
    title_->setRoom(upkeep_->x() - title_->x());
    title_->setText(data.curPostTitle);
    list_->setData(data.replies.ids());
    pages_->updateNum(data.replies.paging);
    navigation_->updateBar(data.curSectionName, data.curPostTitle,
                           [] { PostBarLogic::openSection(forum().curSectionId); });
}

void ReplyPage::goBack() {
    const PostBarCommon& data = forum();
    // A thread that wasn't opened from a section's list leads back to the user's own posts. max
    // makes a page number of 0 into the first page.
    if (data.lastShowPage != PostBarPageId::POSTPAGE)
        return PostBarLogic::openMyPosts(std::max(data.myPosts.paging.page, 1));
    PostBarLogic::openSection(data.curSectionId, PostStaticType::POST_ALL,
                              std::max(data.sectionPosts.paging.page, 1));
}

} // namespace modules::postBar
