// A mailbox: the list of its mails at the left, the open mail at the right.

#include "config/TimeHelpers.h"
#include "modules/social/MailCodes.h"
#include "modules/social/MailLogic.h"
#include "modules/social/views/Pages.h"
#include "net/messages/MailMessages.h"
#include "stores/MailPools.h"
#include "stores/PagedList.h"
#include "widgets/ItemIcon.h"
#include "widgets/Panels.h"
#include "widgets/ServerPages.h"
#include "widgets/TextAreas.h"

namespace modules::social {

using config::MailVo;
using stores::MailPools;

namespace {

constexpr uint32_t lightRed = 0xff7060; // pure red cannot be read on the open mail's row

// The id of the mail that is open in a box; 0 for none. Unlike the list's selection, it outlasts a redraw.
int32_t& openId(Mailbox box) {
    // Returned by reference because callers assign through it. Each box has its own field in the
    // store, so opening a mail in one leaves the open mail of the other alone.
    auto& store = MailPools::getInstance();
    return box == Mailbox::vip ? store.curSelectedIdVip : store.curSelectedId;
}

// One row of the list. It decides nothing about opening: a tap hands the id to the page through
// tapped_, and the highlight is read back from openId().
class MailListItem final : public ListCell {
public:
    // The layout's height is a minimum. If it says 60 but three lines of the small font need 66,
    // the row is 66 high.
    MailListItem(double width, Mailbox box, Callback<int32_t> tapped)
        : ListCell(width, std::max(Layout("social", "mail").number("rowHeight"), linesHeight(3, smallFont())),
                   "SubBg27", "SubBg28"),
          box_(box),
          tapped_(std::move(tapped)) {}

    void construct() override {
        ListCell::construct();
        Area rest = area().inset(gap(), 4);
        const double side = Layout("social", "mail").number("icon");
        const Area picture = rest.cutLeft(side, gap()).centred(side, side);
        icon_ = add<Image>();
        // The placing is left to completeFun, which runs on the icon itself. The lambda belongs to
        // the icon, so it holds a plain pointer: a captured Ref would make the icon own itself and
        // never be released.
        icon_->completeFun = [icon = icon_.get(), picture] { place(Ref<Image>(icon)).fill(picture); };
        sender_ = add<UiLabel>("", colours::title, smallFont());
        subject_ = add<UiLabel>("", colours::white, smallFont());
        time_ = add<UiLabel>("", lightRed, fontSize(13));
        // The three labels share the height equally: 60 gives each a line of 20, cut from the top
        // in the order sender, subject, time.
        const double line = rest.height / 3;
        for (const auto& label : {sender_, subject_, time_})
            place(label).left(rest).centreY(rest.cutTop(line)).within(rest);
    }

    // The list's own flag is ignored in favour of the open id. The test for 0 matters because
    // openId() is also 0 when nothing is open; without it, empty rows would then light up.
    void setIsSelected(bool) override {
        ListCell::setIsSelected(data() != 0 && int32_t(data()) == openId(box_));
    }
    void clicked() override { tapped_(int32_t(data())); }

private:
    void show(uint32_t id) override {
        const MailVo* const held = MailPools::getInstance().getMailById(int32_t(id));
        // Rows are given new ids as the list moves, so the old texts go first. An id without a
        // record then leaves blank labels and not those of another mail.
        for (const auto& label : {sender_, subject_, time_}) label->setText("");
        if (!held) return;
        const MailVo& mail = *held;
        const std::string picture = mail.mailStatus == MailStatus::MSNEWMAIL ? "newMail" : "oldMail";
        icon_->setName(picture);
        icon_->setUrl(imageUrl("uiIcon/" + picture));
        sender_->setText(mail.sendUserName);
        subject_->setText(mail.subject);
        time_->setText(MailLogic::timeLeftText(mail.validTime));
        // A validTime of 1 or more is drawn in red, 0 or less in white.
        time_->setTextColor(mail.validTime > 0 ? lightRed : colours::white);
    }

    Mailbox box_;
    Callback<int32_t> tapped_;
    Ref<Image> icon_;
    Ref<UiLabel> sender_, subject_, time_;
};

// The right half of the page. It keeps no mail of its own and draws what showMail() is handed, so
// the page must call that again whenever the open mail or its record changes.
class MailPane final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        Area rest = addRecess(*this, area());
        // The members are reached by pointer because the loop creates the labels and stores them.
        // Their heights are read before any mail is shown, so each line is cut to the height of
        // the placeholder space.
        for (auto* const label : {&sender_, &subject_, &time_}) {
            *label = add<MarkupLabel>(" ", colours::white, smallFont());
            place(*label).left(rest).top(rest.cutTop((*label)->height())).within(rest);
        }
        rest.cutTop(gap() / 2);
        place(add<Background>(LineHorizontal)).fill(rest.cutTop(2, gap() / 2));
        // The slots come before the body: addSlots() shrinks rest from below, and the scrolling
        // text then fills what is left between the rule and the slots.
        addSlots(rest);
        body_ = addScrollText(*this, rest, 16);
    }

    // Null empties the pane.
    void showMail(const MailVo* mail) {
        sender_->setHtmlText(captioned("来自：", mail ? mail->sendUserName : ""));
        subject_->setHtmlText(captioned("主题：", mail ? mail->subject : ""));
        time_->setHtmlText(
            captioned("发送时间：",
                      mail ? config::UtcUtil::getDateStr(uint32_t(mail->sendTime), "YY-MM-DD", false) : ""));
        // The text is escaped, so a "<" typed by the sender appears as that character and does not
        // start a tag.
        body_->setText(mail ? escapeMarkup(mail->context) : "");
        // Each slot is set at every call, including the ones the mail does not use. With two
        // items, slots 0 and 1 are filled and 2 to 7 get null, which takes away what the previous
        // mail left there.
        for (size_t i = 0; i < slots_.size(); ++i) {
            const auto item = mail && i < mail->items.size() ? mail->items[i] : nullptr;
            // An amount, such as money, is shown in a slot but has no item details to open.
            slots_[i]->isNeedDetail = item && !MailLogic::isAmount(*item);
            slots_[i]->setItemVo(item);
        }
    }

private:
    // A mail has up to five items, two kinds of money and experience.
    void addSlots(Area& rest) {
        constexpr uint32_t slotCount = 8, columns = 4;
        const double side = Layout("social", "mail").number("slot");
        for (uint32_t i = 0; i < slotCount; ++i) {
            const auto& slot = slots_.emplace_back(add<ItemIcon>());
            slot->setSize(side, side);
            slot->setName("attachment");
            slot->itemPosType = SuspendeBoxType::ITEM_MAIL;
        }
        // Eight slots in four columns make two rows, set in the bottom right corner. The grid's
        // height is then cut from the caller's area, which is why rest is taken by reference.
        const Area grid = placeGrid(slots_, columns, 2, 2).right(rest).bottom(rest);
        place(add<UiLabel>("邮寄物品：", orange, smallFont())).left(rest).top(grid);
        rest.cutBottom(grid.height, gap());
    }

    Ref<MarkupLabel> sender_, subject_, time_;
    Ref<UiVScrollTextArea> body_;
    std::vector<Ref<ItemIcon>> slots_;
};

// Ties together the order of the mails in mails_, the records in MailPools, the open id and the
// pane. Taps send requests through SocialNetAction; the answers return as MailLinks signals, whose
// handlers bring the list and the pane up to date.
class InboxPage final : public UiPage {
public:
    InboxPage(const Area& area, Mailbox box, std::function<void(const MailVo&)> reply)
        : UiPage(area), box_(box), replyFun_(std::move(reply)) {}

    void construct() override {
        UiPage::construct();
        Area rest = area();
        // The buttons take their strip from the bottom first, so that both the list and the pane
        // end above it.
        addButtons(rest);
        const Area left =
            addRecess(*this, rest.cutLeft(rest.width * Layout("social", "mail").number("leftScale"), gap()));
        list_ = add<SocialPages>(
            left, cells<MailListItem>(left.width, box_, Callback<int32_t>(this, &InboxPage::open)),
            spacedList(),
            [box = box_](int32_t page, int32_t rows) { SocialNetAction::getMailsList(page, rows, box); });
        list_->setName("mails");
        pane_ = add<MailPane>(rest);
        pane_->setName("openMail");

        listen(MailLinks::updateMailList, &InboxPage::updateMailList);
        listen(MailLinks::receMailDetail, &InboxPage::redraw);
        listen(MailLinks::delMailResult, &InboxPage::delMailResult);
        // Deleting the whole box forgets the open mail, while the arrival of a new one only
        // reloads the list and leaves the pane as it is.
        listen(MailLinks::delAllMail, &InboxPage::startAnew);
        listen(MailLinks::newMail, &InboxPage::reload);
        // This has to come last: it uses list_ and pane_ and sends the first request, whose answer
        // needs the listeners above.
        startAnew();
    }

private:
    // Listens to the news of this page's box.
    template <class... Args>
    void listen(platform::Signal<Mailbox, Args...>& signal, void (InboxPage::*handler)(Args...)) {
        // The signals carry the box they concern, and the pages of both boxes hear them. The box
        // is compared here and dropped, so the handlers take just the remaining arguments.
        signal.on(this, [this, handler](Mailbox box, Args... args) {
            if (box == box_) (this->*handler)(args...);
        });
    }

    void addButtons(Area& rest) {
        const auto removeAll = add<RedButton>("删除全部", fontSize());
        const auto remove = add<RedButton>("删除邮件", fontSize());
        const auto reply = add<YellowButton>("回复邮件", fontSize());
        const auto take = add<YellowButton>("取出物品", fontSize());
        spread({removeAll, remove, reply, take}, rest.cutBottom(take->height(), gap()));

        removeAll->onClick(this, &InboxPage::askToDeleteAll);
        remove->onClick(this, [this] {
            if (const MailVo* const mail = requireMail()) SocialNetAction::deleteMail(mail->mailID, box_);
        });
        reply->onClick(this, &InboxPage::reply);
        take->onClick(this, &InboxPage::takeAttachments);
    }

    // Looked up at each use and not kept, as the records belong to the store. Null if the store
    // has none for the open id.
    MailVo* openMail() const { return MailPools::getInstance().getMailById(openId(box_)); }

    // The prompt appears only when nothing is open. An open id whose record is absent yields null
    // without a word, so callers must test the result.
    const MailVo* requireMail() const {
        if (openId(box_) == 0) inform("请选择邮件");
        return openMail();
    }

    // A mail whose text has not come is requested again at every tap.
    void open(int32_t id) {
        // Set before the redraw, because both the row's highlight and openMail() read it. What is
        // known of the mail shows at once; the answer to the request calls redraw() again.
        openId(box_) = id;
        if (!openMail() || !openMail()->isDetail) SocialNetAction::requestMailDetail(id, box_);
        redraw();
    }

    void redraw() {
        // The ids may be the same as before; they are handed over again so that the rows read the
        // latest records and the open id.
        list_->setData(mails_.ids());
        pane_->showMail(openMail());
    }

    // Clears the order and the open id before drawing, so no row can be lit and no old mail
    // remains. The empty first page is drawn at once; requestPage then fetches the real one.
    void startAnew() {
        mails_.clear();
        openId(box_) = 0;
        list_->pageArrived(mails_.ids(), 1);
        pane_->showMail(nullptr);
        list_->requestPage(1);
    }

    void reload() { list_->reload(); }

    void updateMailList(const net::MailListReceiveVo& reply) {
        // The page goes into mails_ first, since the ids passed to the list on the next line must
        // already contain it.
        mails_.setPage(reply.pageNum, list_->row(), reply.mails);
        list_->pageArrived(mails_.ids(), reply.pageNum);
    }

    void delMailResult(int32_t id) {
        // The pane empties only if the deleted mail was the open one: with 7 open, the deletion of
        // 9 leaves 7 on view. The row disappears at once from the page's own order, before the
        // list is reloaded.
        if (openId(box_) == id) openId(box_) = 0;
        mails_.remove(id);
        redraw();
        list_->reload();
    }

    // Needs at least one mail in the list, but the request names the box and not the listed mails.
    // The page is emptied later, when delAllMail reports the result.
    void askToDeleteAll() {
        if (mails_.size() == 0) return inform("邮件列表为空");
        ask(this, "确定要删除所有邮件吗？未读邮件也将删除！（不包含附件邮件）",
            [this] { SocialNetAction::deleteMailAll(box_); });
    }

    // A mail of the system is refused before the callback runs, so replyFun_ receives only mails
    // of other types.
    void reply() {
        const MailVo* const mail = requireMail();
        if (!mail) return;
        if (mail->mailType == MailTypes::SYSTEMMAIL) return hint("系统邮件不可回复");
        replyFun_(*mail);
    }

    // The request goes out after three tests: a mail is open, it has attachments, and they fit
    // into the bag. The mail is not altered here.
    void takeAttachments() {
        const MailVo* const mail = requireMail();
        if (!mail) return;
        if (mail->itemCount <= 0) return inform("该邮件中没有附件");
        if (!MailLogic::fitsIntoBag(*mail)) return inform("背包空间不足，VIP等级提升可扩大背包容量");
        SocialNetAction::requestGetAttachment(mail->mailID, box_);
    }

    Mailbox box_;
    std::function<void(const MailVo&)> replyFun_;
    stores::PagedList<MailVo, &MailVo::mailID> mails_; // for their order; the store has their latest records
    Ref<SocialPages> list_;
    Ref<MailPane> pane_;
};

} // namespace

Ref<UiPage> makeInboxPage(const Area& area, Mailbox box, std::function<void(const MailVo&)> reply) {
    return make<InboxPage>(area, box, std::move(reply));
}

} // namespace modules::social
