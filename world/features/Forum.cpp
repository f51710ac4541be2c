// The forum: keys from the game server, and sections, posts, reminders and coins on the forum's connection.

#include "world/features/Forum.h"

#include <numeric>

namespace world::forum {

namespace {

using net::PostbarPart;
using net::PostBarProtocol;
using Message = net::PostbarSendMsgSendVo;
using Result = net::PostbarSendMsgReceVo;

// A section's id is its place here counted from 1, and posts store that id. Inserting or
// reordering names would move existing posts to other sections.
constexpr const char* sectionNames[] = {"官方公告", "江湖茶馆", "攻略心得",
                                        "帮派招募", "坊间集市", "建议反馈"};
constexpr const char* homeServer = "清风明月";
constexpr int32_t leastForPost = 5, leastForReply = 1, dailyUpkeep = 5, scoreForPost = 10, scoreForReply = 2;

// The keys that were handed out and not used yet.
struct Keys {
    // A key belongs to one player and one amount, and redeem compares both.
    struct Grant {
        int32_t player, money; // no money: a key for the login
    };
    std::map<std::string, Grant> open;
    // Numbers the keys, so that no two have the same text.
    int32_t count = 0;

    // A key works once. A wrong player or amount leaves it open for its owner. Because a login key
    // carries 0 and an exchange key a positive amount, neither can be used in place of the other.
    bool redeem(const std::string& key, int32_t player, int32_t money) {
        const auto found = open.find(key);
        if (found == open.end() || found->second.player != player || found->second.money != money)
            return false;
        open.erase(found);
        return true;
    }
};

Board& boardOf(World& world) {
    return world.state<Board>();
}

Post* findPost(World& world, int32_t id) {
    const auto found = boardOf(world).posts.find(id);
    return found == boardOf(world).posts.end() ? nullptr : &found->second;
}

// Floors are counted from 1. A null post or a number out of range, including the 0 that stands for
// no answered floor, gives null, so the result of findPost can be passed in unchecked.
Floor* findFloor(Post* post, int32_t number) {
    return post && number >= 1 && number <= std::ssize(post->floors) ? &post->floors[size_t(number - 1)]
                                                                     : nullptr;
}

std::string sectionName(int32_t id) {
    // publish relies on the empty name to recognise a section that does not exist.
    return id >= 1 && id <= std::ssize(sectionNames) ? sectionNames[id - 1] : "";
}

int32_t upkeepOf(const Post& post) {
    // Adds up the coins that every floor brought in, deleted ones included.
    return std::accumulate(post.floors.begin(), post.floors.end(), 0,
                           [](int32_t sum, const Floor& floor) { return sum + floor.money; });
}

// At most so many bytes, in whole characters.
std::string cut(const std::string& text, size_t bytes) {
    while (bytes < text.size() && (uint8_t(text[bytes]) & 0xc0) == 0x80) --bytes;
    // The loop has moved back past UTF-8 continuation bytes, which start with the bits 10. In a
    // text of three-byte characters, a limit of 47 falls inside the character that starts at byte
    // 45, so 15 characters remain. A shorter text is returned whole.
    return text.substr(0, bytes);
}

// Writes the paging into an answer and returns that page of a list. A page beyond the end is the last one.
template <class Answer, class List>
auto turnTo(Answer& answer, List& all, int32_t page, int32_t size) {
    // A missing or negative size becomes 10, and a size above 50 becomes 50.
    answer.pageCount = size > 0 ? std::min(size, 50) : 10;
    answer.totalCount = int32_t(all.size());
    // 21 entries at 10 a page make 20 / 10 + 1 = 3 pages. An empty list still has page 1.
    answer.page = std::clamp(page, 1, std::max(answer.totalCount - 1, 0) / answer.pageCount + 1);
    // Page 3 of those 21 entries starts at index 20 and holds one. The span refers into the list,
    // so the list must outlive it.
    const auto first = size_t((answer.page - 1) * answer.pageCount);
    return std::span(all).subspan(first, std::min(size_t(answer.pageCount), all.size() - first));
}

void sendFigures(Guest& guest, const Member& member, int32_t action) {
    guest.send<net::PostBarLoginReceVo>(PostBarProtocol::MSG_LOGINRECE, [&](auto& vo) {
        vo.action = action;
        vo.level = member.level();
        vo.score = member.score;
        vo.money = member.money;
        // The first counter covers replies and private messages, the second system notices, in the
        // order addTip files them.
        vo.tipsCount = member.unread[0];
        vo.noticeCount = member.unread[1];
        vo.param1 = leastForPost;
        vo.param2 = leastForReply;
        vo.param3 = dailyUpkeep;
        vo.param4 = member.id;
    });
}

void updateFigures(World& world, const Member& member) {
    // Walks over a copy of the guest list, so a change to the list during a send cannot upset the
    // loop. A member with several connections is updated on each.
    for (const auto& guest : std::vector(world.forum->guests()))
        if (world.forum->readerOf(*guest) == member.id)
            sendFigures(*guest, member, net::PostBarLoginReceVo::UPDATE);
}

// Entering

void grantKey(Player& player, const net::PostBarKeySendVo& request) {
    const bool exchange = request.action == request.RECH_KEY;
    // Coins are paid for when the key is handed out, not when it is redeemed. A login key costs
    // nothing.
    const bool granted = !exchange || (request.param1 > 0 && pay(player, Money::gift, request.param1));
    Keys& keys = player.world.state<Keys>();
    player.send<net::PostBarKeyReceVo>(Protocol::MSG_POSTBAR_KEY, [&](auto& vo) {
        vo.action = request.action;
        // 0 means success here, as in the other results of the forum.
        vo.result = !granted;
        if (!granted) return;
        vo.serverName = request.serverName;
        vo.serverCfg = request.serverCfg;
        vo.keyTime = serverTime(player.world);
        // For an exchange this field carries the amount instead of the player's id.
        vo.id = exchange ? request.param1 : player.id();
        vo.name = player.role->name;
        vo.level = player.role->level;
        vo.vipLevel = vipLevel(player);
        vo.postBarKey = "local forum key " + std::to_string(++keys.count);
        // The amount is stored with the key, so the forum credits exactly what was paid in the
        // game.
        keys.open[vo.postBarKey] = {player.id(), exchange ? request.param1 : 0};
    });
}

void logIn(World& world, Guest& guest, const net::PostBarLoginSendVo& login) {
    // Amount 0 accepts login keys only. The id is checked along with the key, so nobody can log in
    // under another player's id.
    if (!world.state<Keys>().redeem(login.key, login.id, 0))
        return world.forum->fault(guest, "a wrong forum key");
    world.forum->admit(guest, login.id);
    // On a first visit memberOf also creates the member, so the figures exist before they are
    // sent.
    sendFigures(guest, memberOf(*findPlayer(world, login.id)), net::PostBarLoginReceVo::LOGIN);
}

// What a handler needs for one request. It holds only references and is built anew for each
// request, so it must not be kept.
struct Visit {
    World& world;
    Guest& guest;
    Member& member;
};

void exchange(const Visit& visit, const net::PostbarRechSendVo& request) {
    // The amount is tested first: otherwise a request for 0 would match a login key and use it up.
    const bool valid =
        request.money > 0 && visit.world.state<Keys>().redeem(request.key, visit.member.id, request.money);
    if (valid) visit.member.money += request.money;
    // Sent after a refusal too, which shows the guest the unchanged balance.
    updateFigures(visit.world, visit.member);
    visit.guest.send<net::PostbarRechReceVo>(PostBarProtocol::MSG_RECH, [&](auto& vo) {
        vo.result = !valid;
        vo.money = valid ? request.money : 0;
    });
}

// Reading

void listSections(const Visit& visit, const net::SectionSendVo&) {
    visit.guest.send<net::SectionReceVo>(PostBarProtocol::MSG_SECTION, [&](auto& vo) {
        for (const char* name : sectionNames) {
            vo.sections.push_back(make<net::PostbarSectionVo>());
            // The size after adding gives ids from 1, matching sectionName.
            vo.sections.back()->id = int32_t(vo.sections.size());
            vo.sections.back()->name = name;
        }
        for (const auto& [id, post] : boardOf(visit.world).posts) {
            // Needs a valid section id in each post. publish makes sure of that for posts written
            // by members.
            net::PostbarSectionVo& section = *vo.sections[size_t(post.section - 1)];
            ++section.postCount;
            // The first floor is the post itself and does not count as a reply.
            section.replyCount += int32_t(post.floors.size()) - 1;
        }
    });
}

// The hot list has the most read first; the others have pinned posts first, then the latest activity.
std::vector<const Post*> selectPosts(const Visit& visit, const net::PostSendVo& request) {
    const bool hotList = request.action == request.DAILYHOTPOSTLIST;
    std::vector<const Post*> found;
    for (const auto& [id, post] : boardOf(visit.world).posts) {
        // A type of 0 accepts posts with any flag.
        const bool inSection =
            post.section == request.sectionId && (!request.type || post.flag == request.type);
        const bool own = post.floors[0].author == visit.member.id;
        // The hot list ignores the section, and so does a member's own list.
        if (hotList || (request.action == request.MYPOSTLIST ? own : inSection)) found.push_back(&post);
    }
    // Descending by the whole tuple. Outside the hot list the flag is reduced to 0 or 1, so posts
    // at or above pinned rank alike and are ordered by their last floor. The id settles ties, so
    // that pages do not shuffle between requests.
    std::ranges::sort(found, std::greater(), [&](const Post* post) {
        return std::tuple(hotList ? post->views : int32_t(post->flag >= pinned), post->floors.back().time,
                          post->id);
    });
    return found;
}

Ref<net::PostbarPostVo> recordOf(World& world, const Post& post) {
    const auto row = make<net::PostbarPostVo>();
    row->id = post.id;
    row->sectionId = post.section;
    row->type = post.flag;
    row->playerId = post.floors[0].author;
    row->senderName = boardOf(world).members[row->playerId].name;
    row->replyCount = int32_t(post.floors.size()) - 1;
    row->viewCount = post.views;
    row->leftMoney = row->totalMoney = upkeepOf(post);
    row->createTime = post.floors[0].time;
    row->lastReplyTime = post.floors.back().time;
    row->postTitle = post.title;
    return row;
}

void listPosts(const Visit& visit, const net::PostSendVo& request) {
    // Kept in a local variable because turnTo returns a view into it.
    const std::vector<const Post*> posts = selectPosts(visit, request);
    visit.guest.send<net::PostReceVo>(PostBarProtocol::MSG_POSTLIST, [&](auto& vo) {
        vo.action = request.action;
        vo.param1 = request.sectionId;
        // False for the news section alone, where publish refuses every post and reply.
        vo.param3 = request.sectionId != news;
        vo.sectionName = sectionName(request.sectionId);
        // turnTo also fills in the page fields of the answer.
        for (const Post* post : turnTo(vo, posts, request.page, request.pageCount))
            vo.postList.push_back(recordOf(visit.world, *post));
    });
}

Ref<net::PostbarReplyVo> recordOf(World& world, Post& post, const Floor& floor) {
    const Member& author = boardOf(world).members[floor.author];
    const auto row = make<net::PostbarReplyVo>();
    row->postId = post.id;
    // The number comes from the floor's address, so the caller must pass an element of
    // post.floors, not a copy.
    row->floor = int32_t(&floor - post.floors.data()) + 1;
    row->state = floor.deleted ? 2 : 0;
    row->playerId = author.id;
    // Marks the floors that the author of an official post wrote in it.
    row->replyType = post.flag == official && author.id == post.floors[0].author;
    row->score = author.score;
    row->level = author.level();
    row->addMoney = floor.money;
    row->replyTime = floor.time;
    row->name = author.name;
    row->serverName = homeServer;
    // The text of a deleted floor stays on the server; readers get a fixed line in its place.
    row->content = floor.deleted ? "该回复已被删除" : floor.text;
    // An answered number of 0 finds no floor and leaves the target fields alone.
    if (const Floor* const target = findFloor(&post, floor.answered)) {
        row->targetId = target->author;
        row->targetFloor = floor.answered;
        row->targetName = boardOf(world).members[target->author].name;
    }
    return row;
}

// The first part has the page's first floor, the further part the others. A post that is gone has no floors.
void listFloors(const Visit& visit, const net::PostbarReplySendVo& request) {
    // Lets a missing post run through the same code as any other, with no floors and a title that
    // says it was deleted.
    Post gone{.id = request.param1, .section = talk, .title = "该帖已被删除"};
    Post& post = findPost(visit.world, request.param1) ? *findPost(visit.world, request.param1) : gone;
    // Each request counts as a view, so turning pages raises the number as well.
    ++post.views;
    // Finds the page that holds a given floor: floor 23 at 10 a page is on page 22 / 10 + 1 = 3.
    const int32_t page = request.action == request.REPLY_FLOOR
                             ? (std::max(request.param2, 1) - 1) / std::max(request.pageCount, 1) + 1
                             : request.page;
    // All three parts are sent even if they have no floors. The last matches neither case in the
    // loop below and so carries only the header fields.
    for (const int32_t part : {PostbarPart::FIRST, PostbarPart::FURTHER, PostbarPart::END})
        visit.guest.send<net::PostbarReplyReceVo>(PostBarProtocol::MSG_REPLYLIST, [&](auto& vo) {
            vo.action = request.action;
            vo.dataFlag = part;
            vo.param1 = post.id;
            vo.sectionId = post.section;
            vo.sectionName = sectionName(post.section);
            vo.postTitle = post.title;
            vo.curMoney = vo.totalMoney = upkeepOf(post);
            vo.hasPower = !post.floors.empty() && post.section != news;
            vo.hostId = post.floors.empty() ? 0 : post.floors[0].author;
            const auto floors = turnTo(vo, post.floors, page, request.pageCount);
            // The page's first floor is recognised by its address, which is why the loop must go
            // by reference.
            for (const Floor& floor : floors)
                if (part == (&floor == floors.data() ? PostbarPart::FIRST : PostbarPart::FURTHER))
                    vo.replyList.push_back(recordOf(visit.world, post, floor));
        });
}

void listTips(const Visit& visit, const net::PostbarTipsSendVo& request) {
    // Index 1 is the list of system notices, index 0 that of all other tips.
    const size_t list = request.action == request.SYSTEMTIPS;
    for (const int32_t part : {PostbarPart::FIRST, PostbarPart::END})
        visit.guest.send<net::PostbarTipsReceVo>(PostBarProtocol::MSG_TIPSLIST, [&](auto& vo) {
            vo.action = request.action;
            vo.dataFlag = part;
            const auto tips = turnTo(vo, visit.member.tips[list], request.page, request.pageCount);
            // The closing part repeats the paging without any tips.
            if (part == PostbarPart::FIRST) vo.tipsList.assign(tips.begin(), tips.end());
        });
    // Opening any page marks the whole list as read. The counter is reset before the figures go
    // out, and they go out only if something was unread.
    if (std::exchange(visit.member.unread[list], 0) > 0) updateFigures(visit.world, visit.member);
}

// Writing. Each of these returns whether it was done.

bool publish(const Visit& visit, const Message& message, Result& result) {
    const bool isPost = message.action == Message::SENDPOST;
    Post* post = isPost ? nullptr : findPost(visit.world, message.param1);
    // param1 is a section for a new post but a post id for a reply. A reply to a post that is gone
    // gets section 0, which has no name and is refused by the next check.
    const int32_t section = isPost ? message.param1 : post ? post->section : 0, money = message.param2;
    if (sectionName(section).empty() || section == news || message.content.empty()) return false;
    if (isPost && message.title.empty()) return false;
    // The writer chooses the amount: at least 5 for a post or 1 for a reply, and no more than he
    // has.
    if (money < (isPost ? leastForPost : leastForReply) || money > visit.member.money) return false;

    // Nothing below can fail, so coins are taken only for something that gets written.
    visit.member.money -= money;
    visit.member.score += isPost ? scoreForPost : scoreForReply;
    const Floor floor{visit.member.id, message.content, serverTime(visit.world), money, message.param3};
    if (isPost)
        post = &addPost(visit.world, section, message.title, floor);
    else
        addReply(visit.world, *post, floor);
    updateFigures(visit.world, visit.member);
    result.param1 = post->id;
    // The number of the floor just written, which is 1 for a new post.
    result.param2 = int32_t(post->floors.size());
    return true;
}

bool sendPrivate(const Visit& visit, const Message& message) {
    const auto receiver = boardOf(visit.world).members.find(message.param1);
    // The receiver must already be a member of the forum, and nobody can write to himself.
    if (receiver == boardOf(visit.world).members.end() || receiver->first == visit.member.id) return false;
    addTip(visit.world, receiver->second, privateMessage, visit.member.id, message.content);
    return true;
}

bool deleteFloor(const Visit& visit, const Message& message, Result& result) {
    Post* const post = findPost(visit.world, message.param1);
    Floor* const floor = findFloor(post, message.param3);
    // A missing post ends here too, because findFloor passes null on. So post can be used below.
    if (!floor || floor->deleted) return false;
    // A floor can be deleted by whoever wrote it or by the author of the post.
    if (visit.member.id != floor->author && visit.member.id != post->floors[0].author) return false;
    // Only marked, not removed: floors are numbered by position, and removing one would shift the
    // numbers that other floors and tips refer to.
    floor->deleted = true;
    // Filled in before the erase below, after which post and floor no longer point to anything.
    result.param1 = post->id;
    result.param2 = message.param3;
    result.param3 = post->section;
    // Deleting the first floor removes the whole post with its replies.
    if (message.param3 == 1) boardOf(visit.world).posts.erase(message.param1);
    return true;
}

bool deleteTip(const Visit& visit, const Message& message, Result& result) {
    result.param1 = message.param1;
    result.param2 = message.param2;
    // The type in param2 selects the list to search. The answer is a success only if a tip with
    // that id was there.
    return std::erase_if(visit.member.tips[message.param2 == systemNotice],
                         [&](const auto& tip) { return tip->id == message.param1; }) > 0;
}

bool carryOut(const Visit& visit, const Message& message, Result& result) {
    switch (message.action) {
    case Message::SENDPOST:
    case Message::SENDREPLY:
        return publish(visit, message, result);
    case Message::SENDPRIVATE:
        return sendPrivate(visit, message);
    case Message::DELETEREPLY:
        return deleteFloor(visit, message, result);
    case Message::REPORTREPLY:
        // A report succeeds if the floor exists, and changes nothing.
        return findFloor(findPost(visit.world, message.param1), message.param3) != nullptr;
    case Message::DELETETIPS:
        return deleteTip(visit, message, result);
    default:
        return false;
    }
}

void onMessage(const Visit& visit, const Message& message) {
    visit.guest.send<Result>(PostBarProtocol::MSG_SENDMSG, [&](Result& result) {
        result.action = message.action;
        // The rule runs while the answer is being filled, so it can write its parameters straight
        // into it.
        result.result = !carryOut(visit, message, result);
    });
}

// Registers a handler for requests that need a member. The member is looked up anew for each
// request from the connection's reader, so a request cannot name another sender.
template <class Request>
void answer(World& world, uint16_t id, void (*handler)(const Visit&, const Request&)) {
    world.forum->answer<Request>(id, [&world, handler](Guest& guest, const Request& request) {
        handler({world, guest, boardOf(world).members[world.forum->readerOf(guest)]}, request);
    });
}

void runCommand(World& world, const std::string& command) {
    if (command == "shut") return world.forum->shut();
    if (command == "open") return world.forum->open();
    // Tells whoever typed an unknown command which ones exist.
    throw platform::script::Failure("the forum knows \"shut\" and \"open\"");
}

} // namespace

Member& memberOf(Player& player) {
    // Creates the member on the first call and leaves an existing one's coins, score and tips
    // alone.
    const auto [entry, isNew] = boardOf(player.world).members.try_emplace(player.id());
    Member& member = entry->second;
    member.id = player.id();
    // Copied on each call, so a new name in the game reaches the forum, older posts included,
    // since those look it up by id.
    member.name = player.role->name;
    // The greeting comes after the id was set, because addTip copies it into the tip.
    if (isNew)
        addTip(player.world, member, systemNotice, 0,
               "欢迎来到岚渊论坛！10枚金币已放入你的钱袋，去发第一张帖子吧。");
    return member;
}

Post& addPost(World& world, int32_t section, std::string title, Floor first) {
    // Posts and tips draw from the same counter, so ids are unique across both and those of
    // deleted posts do not return.
    const int32_t id = ++boardOf(world).lastId;
    return boardOf(world).posts[id] = {id, section, std::move(title), plain, 0, {std::move(first)}};
}

void addReply(World& world, Post& post, Floor floor) {
    // An unknown number turns the floor into a reply to the post itself. Checking before the floor
    // is added also keeps it from answering itself.
    if (!findFloor(&post, floor.answered)) floor.answered = 0;
    post.floors.push_back(floor);
    // Looked up after the push, which may move the floors in memory. With no answered floor, the
    // author of the first one is told.
    const Floor& target = *findFloor(&post, std::max(floor.answered, 1));
    // Nobody is reminded of his own reply.
    if (target.author == floor.author) return;
    // The tip is already stored when it comes back, and the fields below are filled in through the
    // reference.
    auto& tip = addTip(world, boardOf(world).members[target.author], replyReminder, floor.author, floor.text);
    // Quotes the start of the answered floor, or names the post if the reply was to the post
    // itself.
    tip.title = floor.answered ? cut(target.text, 47) : post.title;
    tip.postId = post.id;
    tip.postFloor = int32_t(post.floors.size());
    tip.param1 = floor.answered;
}

net::PostbarTipsVo& addTip(World& world, Member& receiver, TipType type, int32_t sender, std::string text) {
    const auto tip = make<net::PostbarTipsVo>();
    tip->id = ++boardOf(world).lastId;
    tip->type = type;
    tip->targetId = receiver.id;
    tip->senderId = sender;
    // Sender 0 stands for the system. Looking it up would create a member with that id.
    if (sender != 0) tip->senderName = boardOf(world).members[sender].name;
    tip->senderServerName = homeServer;
    tip->sendTime = serverTime(world);
    tip->content = cut(text, 255);
    const size_t list = type == systemNotice;
    // Newest first, so that page 1 shows the latest tips.
    receiver.tips[list].insert(receiver.tips[list].begin(), tip);
    ++receiver.unread[list];
    // Must follow the counting, so that a connected receiver sees the new number at once.
    updateFigures(world, receiver);
    return *tip;
}

} // namespace world::forum

namespace world {

void addForum(World& world) {
    using namespace forum;
    // Keys are asked for on the game's connection; the requests below arrive on the forum's own.
    world.answer<net::PostBarKeySendVo>(Protocol::MSG_POSTBAR_KEY, grantKey);
    // Registered without the helper used for the rest, because a guest has no member behind him
    // until the login succeeds.
    world.forum->answer<net::PostBarLoginSendVo>(
        PostBarProtocol::MSG_LOGIN,
        [&world](Guest& guest, const auto& login) { logIn(world, guest, login); });
    answer(world, PostBarProtocol::MSG_SECTION, listSections);
    answer(world, PostBarProtocol::MSG_POSTLIST, listPosts);
    answer(world, PostBarProtocol::MSG_REPLYLIST, listFloors);
    answer(world, PostBarProtocol::MSG_TIPSLIST, listTips);
    answer(world, PostBarProtocol::MSG_SENDMSG, onMessage);
    answer(world, PostBarProtocol::MSG_RECH, exchange);
    world.addServerCommand("forum", [&world](const std::string& command) { runCommand(world, command); });
}

} // namespace world
