#include "world/ForumServer.h"

#include "platform/core/Clock.h"
#include "world/World.h"

namespace world {

using net::PostBarProtocol;
using Sent = net::PostbarSendMsgSendVo;

static constexpr int32_t leastMoney = 5;
// A key is worth nothing outside of this forum: it only shows that the client brings what it was given.
static constexpr std::string_view keyText = "local forum key";

static int32_t now() {
    return static_cast<int32_t>(platform::clock().epoch() / 1000);
}

// The entries of one page, counted from 1.
static auto page(auto& all, int32_t number, int32_t size) {
    const size_t each = static_cast<size_t>(std::clamp(size, 1, 50));
    const size_t first = std::min(static_cast<size_t>(std::max(number, 1) - 1) * each, all.size());
    return std::span(all).subspan(first, std::min(each, all.size() - first));
}

ForumServer::ForumServer(World& world) : Server(net::tables().forum, {PostBarProtocol::MSG_LOGIN}) {
    world.answer<net::PostBarKeySendVo>(
        net::Protocol::MSG_POSTBAR_KEY, [](Player& player, const auto& request) {
            player.guest->send<net::PostBarKeyReceVo>(net::Protocol::MSG_POSTBAR_KEY, [&](auto& vo) {
                vo.action = request.action;
                vo.serverName = request.serverName;
                vo.serverCfg = request.serverCfg;
                vo.keyTime = now();
                vo.id = request.action == net::PostBarKeySendVo::RECH_KEY ? request.param1 : player.role->id;
                vo.name = player.role->name;
                vo.postBarKey = keyText;
                vo.level = player.role->level;
            });
        });

    answer<net::PostBarLoginSendVo>(PostBarProtocol::MSG_LOGIN, [this](Guest& guest, const auto& login) {
        if (login.key != keyText) return fault(guest, "a wrong forum key");
        welcome(guest);
        readers_[&guest] = {login.id, login.name};
        guest.send<net::PostBarLoginReceVo>(PostBarProtocol::MSG_LOGINRECE, [&](auto& vo) {
            vo.level = 1;
            vo.money = 100;
            vo.param1 = vo.param2 = vo.param3 = leastMoney;
            vo.param4 = login.id;
        });
    });
    answer<net::SectionSendVo>(PostBarProtocol::MSG_SECTION, [this](Guest& guest, const auto&) {
        guest.send<net::SectionReceVo>(PostBarProtocol::MSG_SECTION, [&](auto& vo) {
            for (size_t i = 0; i < sections.size(); ++i) {
                const auto section = platform::make<net::PostbarSectionVo>();
                section->id = static_cast<int32_t>(i + 1);
                section->name = sections[i];
                for (const Post& post : posts) {
                    if (post.section != section->id) continue;
                    ++section->postCount;
                    section->replyCount += static_cast<int32_t>(post.floors.size() - 1);
                }
                vo.sections.push_back(section);
            }
        });
    });
    answer(PostBarProtocol::MSG_POSTLIST, this, &ForumServer::onList);
    answer(PostBarProtocol::MSG_REPLYLIST, this, &ForumServer::onFloors);
    answer(PostBarProtocol::MSG_SENDMSG, this, &ForumServer::onWrite);
    answer<net::PostbarTipsSendVo>(PostBarProtocol::MSG_TIPSLIST, [](Guest& guest, const auto& request) {
        for (const int32_t part : {0, 2}) // an empty page
            guest.send<net::PostbarTipsReceVo>(PostBarProtocol::MSG_TIPSLIST, [&](auto& vo) {
                vo.action = request.action;
                vo.dataFlag = part;
                vo.page = request.page;
                vo.pageCount = request.pageCount;
            });
    });
    answer<net::PostbarRechSendVo>(PostBarProtocol::MSG_RECH, [](Guest& guest, const auto& request) {
        guest.send<net::PostbarRechReceVo>(PostBarProtocol::MSG_RECH,
                                           [&](auto& vo) { vo.money = request.money; });
    });
}

ForumServer::Post* ForumServer::find(int32_t id) {
    const auto found = std::find_if(posts.begin(), posts.end(), [&](const auto& p) { return p.id == id; });
    return found == posts.end() ? nullptr : &*found;
}

void ForumServer::write(int32_t section, std::string title, Floor first, int32_t money) {
    posts.insert(posts.begin(), {++lastPost_, section, std::move(title), money, {std::move(first)}});
}

void ForumServer::onList(Guest& guest, const net::PostSendVo& request) {
    std::vector<const Post*> wanted;
    for (const Post& post : posts)
        if (request.action == net::PostSendVo::MYPOSTLIST
                ? post.floors[0].author == readers_[&guest].id
                : request.sectionId == 0 || post.section == request.sectionId)
            wanted.push_back(&post);
    guest.send<net::PostReceVo>(PostBarProtocol::MSG_POSTLIST, [&](auto& vo) {
        vo.action = request.action;
        vo.param1 = request.sectionId;
        vo.param3 = 1;
        vo.page = request.page;
        vo.pageCount = request.pageCount;
        vo.totalCount = static_cast<int32_t>(wanted.size());
        if (request.sectionId > 0 && request.sectionId <= std::ssize(sections))
            vo.sectionName = sections[static_cast<size_t>(request.sectionId - 1)];
        for (const Post* const post :
             page(wanted, request.page, request.pageCount ? request.pageCount : 10)) {
            const auto row = platform::make<net::PostbarPostVo>();
            row->id = post->id;
            row->sectionId = post->section;
            row->type = 1;
            row->playerId = post->floors[0].author;
            row->replyCount = static_cast<int32_t>(post->floors.size() - 1);
            row->leftMoney = row->totalMoney = post->money;
            row->createTime = post->floors[0].time;
            row->lastReplyTime = post->floors.back().time;
            row->postTitle = post->title;
            row->senderName = post->floors[0].name;
            vo.postList.push_back(row);
        }
    });
}

void ForumServer::onFloors(Guest& guest, const net::PostbarReplySendVo& request) {
    const Post* const post = find(request.param1);
    if (!post) return;
    const int32_t size = std::max(request.pageCount, 1);
    const int32_t number = request.action == net::PostbarReplySendVo::REPLY_FLOOR
                               ? (request.param2 - 1) / size + 1
                               : request.page;
    const auto floors = page(post->floors, number, size);
    for (const int32_t part : {0, 1, 2}) // the head with the first floor, the others, the end
        guest.send<net::PostbarReplyReceVo>(PostBarProtocol::MSG_REPLYLIST, [&](auto& vo) {
            vo.action = request.action;
            vo.dataFlag = part;
            vo.param1 = post->id;
            vo.sectionId = post->section;
            vo.curMoney = vo.totalMoney = post->money;
            vo.hasPower = 1;
            vo.hostId = post->floors[0].author;
            vo.page = number;
            vo.pageCount = size;
            vo.totalCount = static_cast<int32_t>(post->floors.size());
            vo.postTitle = post->title;
            for (size_t i = 0; i < floors.size(); ++i) {
                if (part != (i == 0 ? 0 : 1)) continue;
                const Floor& floor = floors[i];
                const auto row = platform::make<net::PostbarReplyVo>();
                row->postId = post->id;
                row->floor = static_cast<int32_t>(&floor - post->floors.data()) + 1;
                row->state = floor.deleted ? 2 : 0;
                row->playerId = floor.author;
                row->targetFloor = floor.answered;
                row->replyTime = floor.time;
                row->name = floor.name;
                row->content = floor.text;
                vo.replyList.push_back(row);
            }
        });
}

void ForumServer::onWrite(Guest& guest, const Sent& said) {
    const Reader& reader = readers_[&guest];
    const Floor floor{reader.id, reader.name, said.content, now(), said.param3, false};
    if (said.action == Sent::SENDPOST) write(said.param1, said.title, floor, said.param2);
    Post* const post = said.action == Sent::SENDPOST ? &posts.front() : find(said.param1);
    if (said.action == Sent::SENDREPLY && post) post->floors.push_back(floor);
    const bool deletes = said.action == Sent::DELETEREPLY;
    const bool done = post && (!deletes || (said.param3 > 0 && said.param3 <= std::ssize(post->floors)));
    if (deletes && done) post->floors[static_cast<size_t>(said.param3 - 1)].deleted = true;
    guest.send<net::PostbarSendMsgReceVo>(PostBarProtocol::MSG_SENDMSG, [&](auto& vo) {
        vo.action = said.action;
        vo.result = !done && said.action != Sent::SENDPRIVATE;
        if (!post) return;
        vo.param1 = post->id;
        vo.param2 = deletes ? said.param3 : static_cast<int32_t>(post->floors.size());
        vo.param3 = post->section;
    });
}

} // namespace world
