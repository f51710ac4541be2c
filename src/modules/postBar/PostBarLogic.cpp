/*
 * Decides what the player may do in the forum, builds the lines its pages show, and moves between
 * pages. A draft must pass draftRefusal before sendDraft, which checks nothing itself. The open
 * functions send a request and switch the page at once, without waiting for the answer. compose
 * sends nothing: it leaves its target in readyToSend for the composing page.
 */
#include "modules/postBar/PostBarLogic.h"

#include "config/Pools.h"
#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "config/TextHelpers.h"
#include "config/TimeHelpers.h"
#include "config/events/PostBarEventList.h"
#include "modules/chat/InputLogic.h"
#include "modules/postBar/PostBarNetAction.h"
#include "net/MessageTable.h"
#include "net/messages/ItemMessages.h"
#include "platform/core/Clock.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "platform/text/Utf8.h"
#include "platform/utils/StringUtils.h"
#include "stores/Hero.h"

namespace modules::postBar::PostBarLogic {

namespace {

using platform::StringUtils;
using Kind = net::PostbarSendMsgType;

// In bytes.
constexpr size_t longestTitle = 44, longestText = 420, longestPrivateText = 240;

// Without its row in the table a gate is open.
std::string gate(int32_t row, std::string_view deed) {
    // The needed level is stored as text in the row's items. With "30" there, a hero of level 29
    // is refused and one of level 30 passes.
    const auto* const setting = config::Pools::staticData().giveItems.find(row);
    const int32_t level = setting ? platform::toInt(platform::parseNumber(setting->items)) : 0;
    // Without a hero the answer is a refusal, even where the needed level is 0.
    if (stores::hero() && stores::hero()->level >= level) return "";
    return std::to_string(level) + "级才能" + std::string(deed);
}

std::string deedOf(int32_t type) {
    if (type == Kind::SENDPRIVATE) return "发送私信";
    return type == Kind::SENDPOST ? "发帖" : "回帖";
}

std::string filtered(std::string_view text) {
    // Trimming comes after the filter, so blanks the filter leaves at the ends go as well.
    return StringUtils::trim(config::TextFilter::filterChat(text));
}

} // namespace

std::string viewRefusal() {
    return gate(net::GiveItemType::POSTBAR_VIEW_LEVEL, "浏览帖吧");
}

std::string levelRefusal(int32_t type) {
    return gate(net::GiveItemType::POSTBAR_SENDMSG_LEVEL, deedOf(type));
}

// Any type but SENDPOST gets the reply's minimum, so callers must leave private messages out, as
// draftRefusal does with isPaid.
int32_t leastMoney(int32_t type) {
    return type == Kind::SENDPOST ? forum().sendPostMinMoney : forum().sendReplyMinMoney;
}

// The first failed check decides the hint, so the order matters: level, missing text, money, then
// length. Emptiness is judged on the filtered text, length on the text as typed.
std::string draftRefusal(const Draft& draft) {
    const bool isPost = draft.type == Kind::SENDPOST, isPaid = draft.type != Kind::SENDPRIVATE;
    if (std::string refusal = levelRefusal(draft.type); !refusal.empty()) return refusal;
    if (isPost && filtered(draft.title).empty()) return "请输入标题";
    if (filtered(draft.text).empty()) return "请输入内容";
    if (isPaid && draft.money < leastMoney(draft.type))
        return deedOf(draft.type) + "需最少支付" + std::to_string(leastMoney(draft.type)) + "金币的维护资金";
    if (isPaid && draft.money > forum().money) return "金币不足，点击右侧兑换按钮可用礼金兑换金币";
    // Sizes are in bytes. A Chinese character usually takes three in UTF-8, so 14 of them (42
    // bytes) fit in a title and 15 (45 bytes) do not.
    if (isPost && draft.title.size() > longestTitle) return "标题过长请重新输入";
    if (draft.text.size() > (isPaid ? longestText : longestPrivateText)) return "内容过长请重新输入";
    return "";
}

void sendDraft(const Draft& draft, const ComposeTarget& target) {
    // For a paid draft that passed draftRefusal the cast loses nothing, because the amount lies
    // between two int32_t values, the minimum and the player's money. A private message ignores
    // it.
    const auto money = int32_t(draft.money);
    if (draft.type == Kind::SENDPOST)
        PostBarNetAction::sendPost(target.targetId, money, filtered(draft.title), filtered(draft.text));
    else if (draft.type == Kind::SENDREPLY)
        PostBarNetAction::sendReply(target.targetId, money, target.targetFloor, filtered(draft.text));
    else
        PostBarNetAction::sendPrivate(target.targetId, filtered(draft.text));
}

// The pointer leads into the store itself, so what a caller changes through it is what the views
// read.
PostList* postsOf(int32_t action) {
    switch (action) {
    case net::PostListType::POSTLIST:
        return &forum().sectionPosts;
    case net::PostListType::MYPOSTLIST:
        return &forum().myPosts;
    case net::PostListType::DAILYHOTPOSTLIST:
        return &forum().hotPosts;
    default:
        return nullptr;
    }
}

PostInfo getPostInfo(int32_t type) {
    switch (type) {
    case PostStaticType::POST_HOT:
        return {"热", 0xff0000};
    case PostStaticType::POST_FINE:
        return {"精", 0x00fe00};
    case PostStaticType::POST_REC:
        return {"荐", 0xff00f0};
    case PostStaticType::POST_TOP:
        return {"置顶", 0x00fcff};
    case PostStaticType::POST_SYS:
        return {"官方", 0xffe400};
    default:
        return {"", 0xffffff};
    }
}

std::string titleLine(const net::PostbarPostVo& post) {
    // createTime counts seconds and the clock milliseconds, hence the division. A post with time 0
    // is shown with the present time.
    const auto time = uint32_t(post.createTime != 0 ? post.createTime : platform::clock().epoch() / 1000);
    const std::string flag(getPostInfo(post.type).flagStr);
    // A hot post reads like "[08:05] title 【热】". An ordinary one has no brackets but keeps the
    // blank after its title.
    return "[" + config::UtcUtil::getDateStr(time, "hh:mm") + "] " + post.postTitle + " " +
           (flag.empty() ? "" : "【" + flag + "】");
}

std::string quoteOf(const net::PostbarTipsVo& tip) {
    // Without a positive param1 the reply was to the post, and title is the post's title.
    // Otherwise title holds the words of the player's own reply.
    if (tip.param1 <= 0) return "回复我的主题：[" + tip.title + "]";
    std::string quote = tip.title;
    if (quote.size() > longestTitle) // the server has cut a longer text, perhaps within a character
        quote.replace(platform::characterBefore(quote, quote.size()), quote.npos, "...");
    return "回复我的回复：[" + quote + "]";
}

RichText richText(std::string_view text) {
    // A rich text puts its faces in place of "{f}" and of the ideographic blank, so neither may be typed.
    std::string markup = StringUtils::replace(platform::escapeMarkup(text), "\\{f\\}", "{<b></b>f}");
    // The em space looks much like the ideographic blank but is not taken for a face.
    markup = StringUtils::replace(markup, "\u3000", "\u2003");
    // This must follow both replacements, which would otherwise spoil the places it marks for real
    // faces. The face numbers are copied in the order it returns them.
    const chat::InputLogic::Input input = chat::InputLogic::getInput(markup, {});
    RichText rich{input.markup, {}};
    for (const platform::Value& face : input.faces) rich.faces.push_back(face.integer());
    return rich;
}

// Up to six pages all get a button, starting at 1. Beyond that the bar follows the current page:
// of 10 pages, page 5 starts it at 3, page 9 at 6 and page 10 at 7. Four buttons from 7 end
// exactly at 10.
int32_t firstPageButton(int32_t count, int32_t current) {
    if (count <= MOST_PAGE_BUTTONS) return 1;
    return std::max(1, current >= count - 1 ? current - 3 : current - 2);
}

void showPage(int32_t pageId, int32_t index) {
    net::raise(config::PostBarEventList::SHOW_PAGE, pageId, index);
}

void openMain() {
    PostBarNetAction::requestSection();
    showPage(PostBarPageId::MAINPAGE);
}

void openSection(int32_t section, int32_t kind, int32_t page) {
    forum().curSectionId = section; // the page's links must not lead to the previous section meanwhile
    PostBarNetAction::requestPost(section, kind, page);
    showPage(PostBarPageId::POSTPAGE, kind);
}

void openThread(int32_t post, int32_t floor) {
    PostBarNetAction::requestReplyByFloor(post, floor);
    showPage(PostBarPageId::REPLYPAGE);
}

void openMyPosts(int32_t page) {
    PostBarNetAction::requestMyPost(page);
    showPage(PostBarPageId::PERSONALPAGE);
}

void compose(ComposeTarget target) {
    // The type is read first because target is moved from below.
    const int32_t type = target.type;
    target.pageId = forum().currentShowPage;
    // The target must be in the store before showPage, so that the composing page finds it when it
    // appears.
    forum().readyToSend = std::move(target);
    if (type == Kind::SENDPRIVATE) return showPage(PostBarPageId::SENDPRIVATEPAGE);
    showPage(type == Kind::SENDPOST ? PostBarPageId::SENDPOSTPAGE : PostBarPageId::SENDREPLYPAGE);
}

} // namespace modules::postBar::PostBarLogic
