// The two mailboxes of each player. The VIP consultant answers every letter.

#include "net/messages/MailMessages.h"
#include "world/Lists.h"
#include "world/features/Guild.h"
#include "world/features/ItemDetails.h"
#include "world/features/Social.h"

namespace world {

namespace {

using config::MailVo;
using Request = net::MailSendVo;
using Reply = net::MailReceiveVo;
using Mails = std::vector<Ref<MailVo>>; // the newest first

// Keeps an ordinary and a VIP mailbox for each player. One set of handlers serves both; a Box
// supplies the action codes and result kinds in which they differ, and addBox registers the
// handlers for it. Mail goes in through deliver, which numbers it, puts it first in its box, sends
// a notice and updates the badge. Opening marks a mail read, and taking its attachments empties
// it, which a removal needs.
enum Status : int32_t { deleted = 1, unread, read, done = 101, failed = 103, noRecipient, boxFull = 106 };
enum Kind : int32_t { personal = 1, official = 3, consultant = 5 };

// The actions of a box, and the kinds of its results.
struct Box {
    bool vip;
    int32_t list, listed, send, detail, take, taken, remove, removeAll, notice;
    int32_t sentKind, removedKind, emptiedKind;
};
// The values follow the field order of Box. list and send may both be 1 because lists are asked
// for with MSG_MAILLIST and the rest with MSG_MAIL. A take request, 5, is answered with 10.
constexpr Box inbox{false, 1, 2, 1, 3, 5, 10, 4, 20, 8, 14, 16, 18};
constexpr Box vipBox{true, 3, 4, 30, 31, 34, 34, 33, 32, 36, 20, 22, 19};

struct Mailboxes {
    Mails ordinary, vip;
};

struct Post {
    // Shared by all players and raised before use, so the first mail gets id 1 and the first
    // attachment 90,000,001.
    int32_t lastId = 0, lastItemId = 90'000'000;
};

Mails& mailsOf(Player& player, const Box& box) {
    auto& boxes = player.state<Mailboxes>();
    return box.vip ? boxes.vip : boxes.ordinary;
}

int32_t unreadIn(Player& player, const Box& box) {
    return int32_t(std::ranges::count(mailsOf(player, box), int32_t(unread),
                                      [](const auto& mail) { return mail->mailStatus; }));
}

void updateBadge(Player& player) {
    constexpr size_t mailBadge = 4;
    setBadge(player, mailBadge, unreadIn(player, inbox) + unreadIn(player, vipBox));
}

void sendRecord(Player& player, int32_t action, const Ref<MailVo>& mail) {
    player.send<Reply>(Protocol::MSG_MAIL, [&](Reply& reply) {
        reply.action = action;
        reply.mail = mail;
    });
}

// Reports an outcome as a bare mail record in which only id, kind and status are set.
void sendResult(Player& player, int32_t action, int32_t kind, Status status, int32_t mailId = 0) {
    const auto result = make<MailVo>();
    result->mailID = mailId;
    result->mailType = kind;
    result->mailStatus = status;
    sendRecord(player, action, result);
}

Ref<MailVo> deliver(Player& player, Kind kind, const Letter& letter) {
    Post& post = player.world.state<Post>();
    const auto mail = make<MailVo>();
    mail->mailID = ++post.lastId;
    mail->mailType = kind;
    mail->mailStatus = unread;
    mail->sendUserName = letter.sender;
    mail->subject = letter.subject;
    mail->context = letter.text;
    mail->sendTime = serverTime(player.world);
    mail->moneyAmount = letter.coins;
    mail->exp = letter.exp;
    for (const auto& [type, amount] : letter.items) {
        // Built here from type and amount, so it needs an id and must be offered for details;
        // letter.goods below keeps the id it came with.
        const auto& item = mail->items.emplace_back(make<config::ItemVo>());
        item->id = ++post.lastItemId;
        item->type = type;
        item->amount = amount;
        offerDetails(player.world, item);
    }
    if (letter.goods) mail->items.push_back(letter.goods);
    mail->itemCount = int32_t(mail->items.size());
    const Box& box = kind == consultant ? vipBox : inbox;
    // The front holds the newest mail, and sendList takes its pages from the box in this order.
    mailsOf(player, box).insert(mailsOf(player, box).begin(), mail);
    sendResult(player, box.notice, kind, unread, mail->mailID);
    updateBadge(player);
    return mail;
}

Ref<MailVo> findMail(Player& player, const Box& box, int32_t id) {
    for (const auto& mail : mailsOf(player, box))
        if (mail->mailID == id) return mail;
    return nullptr;
}

bool hasAttachments(const Ref<MailVo>& mail) {
    return mail->itemCount > 0 || mail->moneyAmount > 0 || mail->exp > 0;
}

void sendList(Player& player, const Box& box, const net::MailListSendVo& request) {
    constexpr int32_t validMinutes = 15 * 24 * 60;
    // Worked out at each listing in minutes, from 21,600 for a new mail: one sent a day ago shows
    // 21,600 - 1,440 = 20,160.
    for (const auto& mail : mailsOf(player, box))
        mail->validTime = validMinutes - (serverTime(player.world) - mail->sendTime) / 60;
    player.send<net::MailListReceiveVo>(Protocol::MSG_MAILLIST, [&](auto& list) {
        list.action = box.listed;
        list.pageNum = request.pageNum;
        list.totalCount = int32_t(mailsOf(player, box).size());
        list.unReadNum = unreadIn(player, box);
        list.mails = pageOf(mailsOf(player, box), request.pageNum, request.pageCount);
    });
}

Status post(Player& sender, const Box& box, const Request& request) {
    constexpr size_t capacity = 100;
    constexpr int64_t answerTime = 5000;
    // A letter from the VIP box needs no recipient and is not stored. The answer is set to come
    // later, while done goes back at once.
    if (box.vip) {
        after(sender, answerTime, [](Player& player) {
            deliver(player, consultant,
                    {"VIP游戏顾问", "来信已收到", "少侠的来信我们已经收到，定当尽快办妥。"});
        });
        return done;
    }
    Player* const recipient = findPlayer(sender.world, request.targetName);
    if (!recipient) return noRecipient;
    // The limit holds for letters between players: at 100 mails the next is refused, whereas
    // deliver itself does not check, so official mail still arrives.
    if (mailsOf(*recipient, box).size() >= capacity) return boxFull;
    deliver(*recipient, personal, {sender.role->name, request.subject, request.context})->sendUserID =
        sender.id();
    return done;
}

void open(Player& player, const Box& box, const Request& request) {
    const auto mail = findMail(player, box, request.mailId);
    if (!mail) return;
    mail->mailStatus = read;
    sendRecord(player, box.detail, mail);
    updateBadge(player);
}

void takeAttachments(Player& player, const Box& box, const Request& request) {
    const auto mail = findMail(player, box, request.mailId);
    if (!mail) return;
    // Each exchange empties the field as it hands over the value, so a repeated request finds
    // nothing left to give.
    if (mail->moneyAmount > 0) give(player, Money::coins, std::exchange(mail->moneyAmount, 0));
    if (mail->exp > 0) giveExp(player, std::exchange(mail->exp, 0));
    for (const auto& item : std::exchange(mail->items, {})) addGoods(player, item);
    // Must be cleared along with the list, since hasAttachments goes by itemCount and removal
    // would otherwise stay blocked.
    mail->itemCount = 0;
    sendRecord(player, box.taken, mail);
}

void removeOne(Player& player, const Box& box, const Request& request) {
    const auto mail = findMail(player, box, request.mailId);
    // Attachments block removal so that they are not lost with the mail. An unknown id passes on
    // to a failed result.
    if (mail && hasAttachments(mail)) return showHint(player, "请先取出邮件中的物品");
    if (mail) std::erase(mailsOf(player, box), mail);
    sendResult(player, box.remove, box.removedKind, mail ? deleted : failed, request.mailId);
    updateBadge(player);
}

void removeAll(Player& player, const Box& box, const Request&) {
    // Mails with attachments stay; the others go, unread ones included.
    std::erase_if(mailsOf(player, box), std::not_fn(hasAttachments));
    sendResult(player, box.removeAll, box.emptiedKind, done);
    updateBadge(player);
}

void addBox(World& world, const Box& box) {
    // The handlers keep a reference to box, so it must live as long as they do; inbox and vipBox
    // do, being constants at namespace scope.
    const auto answer = [&](int32_t action, void (*handler)(Player&, const Box&, const Request&)) {
        world.answer<Request>(
            Protocol::MSG_MAIL, action,
            [&box, handler](Player& player, const Request& request) { handler(player, box, request); });
    };
    world.answer<net::MailListSendVo>(
        Protocol::MSG_MAILLIST, box.list,
        [&box](Player& player, const auto& request) { sendList(player, box, request); });
    answer(box.send, [](Player& player, const Box& own, const Request& request) {
        sendResult(player, own.send, own.sentKind, post(player, own, request));
    });
    answer(box.detail, open);
    answer(box.take, takeAttachments);
    answer(box.remove, removeOne);
    answer(box.removeAll, removeAll);
}

// Twelve mails, of which the newest three are unread.
void fillMailboxes(Player& player) {
    constexpr std::pair<const char*, const char*> notes[] = {
        {"今晚除妖", "桃花潭的牛魔将又出来作乱了，今晚八点，不见不散。"},
        {"多谢相助", "昨日若不是你出手，我那趟镖可就丢了。"},
        {"求一块宝石", "你手头可有多余的宝石？我愿用铜币来换。"}};
    constexpr int32_t readCount = 9, minutesApart = 1501;
    const auto folk = townsfolk(player.world);
    for (int32_t i = 0; i < readCount; ++i) {
        const auto& note = notes[size_t(i) % std::size(notes)];
        const auto mail = deliver(player, personal, {folk[size_t(i)]->role->name, note.first, note.second});
        mail->mailStatus = read;
        // Spaces the mails 1501 minutes apart with the oldest first: i = 0 goes back 9 * 1501 =
        // 13,509 minutes, i = 8 just 1501. That keeps the box, filled at the front, newest first.
        mail->sendTime -= (readCount - i) * minutesApart * 60;
    }
    deliver(player, consultant, {"VIP游戏顾问", "贵宾问候", "少侠若有任何疑问，尽管写信给我。"})->mailStatus =
        read;
    deliver(player, personal, {"花想容", "长安灯会", "听说长安今夜有灯会，一起去看看吧？"});
    deliver(player, personal, {"燕惊鸿", "切磋一场", "久闻大名，明日午时五指山下，敢来一战否？"});
    sendMail(player, {"系统",
                      "除妖嘉奖",
                      "少侠连日降妖有功，朝廷特赐薄礼，请查收。",
                      8800,
                      5000,
                      {{500101, 5}, {500102, 3}}});
}

} // namespace

void sendMail(Player& player, const Letter& letter) {
    deliver(player, official, letter);
}

void addMail(World& world) {
    addBox(world, inbox);
    addBox(world, vipBox);
    world.veteran(fillMailboxes);
}

} // namespace world
