/*
 * Takes what the server sends about mentorship: bonds and invitations, the two boards, the results
 * of operations, and the offers to pass on experience. The lists go into the mentor store and are
 * then announced through MentorShipManager. A result changes no list itself: onResult asks for the
 * affected lists again, and their answers arrive in onBonds and onBoard. Changes of the score and
 * bottle attributes only tell the views to refresh.
 */
#include "modules/social/MentorCommands.h"

#include "config/events/MentorEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/social/SocialLinkManage.h"
#include "net/Handlers.h"
#include "net/Ranges.h"
#include "net/Requests.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/text/Markup.h"
#include "stores/MentorPools.h"
#include "stores/MsgInfoItems.h"
#include "stores/Queries.h"
#include "stores/SetupData.h"
#include "widgets/Announce.h"

namespace modules::social {

using stores::CustomPools;
using widgets::hint;
using Result = net::MentorOperateReceVo;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

constexpr int32_t success = 1;

// By result, from 0.
constexpr std::string_view resultTexts[] = {
    "操作失败",
    "操作成功",
    "重复请求",
    "最多只能同时向5名玩家发出拜师申请",
    "已经同意",
    "已经取消拜师",
    "徒弟数量到达上限",
    "已经取消拜师",
    "重复邀请",
    "最多只能同时向5名玩家发出收徒邀请",
    "已经同意邀请",
    "已经取消邀请",
    "最大师傅徒弟数量到达上限",
    "已经取消邀请",
    "已经取消拜师",
    "已经逐出师门",
    "对方已经不是你的徒弟",
    "对方已经叛师",
    "对方已经出师",
    "已经叛师",
    "对方已经不是你的师傅",
    "已经被开除",
    "已经叛师",
    "已经出师",
    "已经被开除",
    "已经登记",
    "已经取消登记",
    "已经撤销申请",
    "已经同意申请",
    "已经撤销邀请",
    "已经同意邀请",
};

// Sets the count and its badge together. onResult raises the count by one ahead of the server; the
// next answer with bonds or invitations replaces it with the server's number.
void setPending(int32_t count) {
    CustomPools::mentorPools().inviteCount = net::asCount(count);
    stores::MsgInfoItems::getInstance().setMsgNum(stores::MsgInfoItems::INFO_MENTOR_INVITE, count);
}

void announce(MentorList list, int32_t page) {
    MentorShipManager::updateList(list, page);
    MentorShipManager::updateInfo();
}

template <class List, class Reply, class Entries>
void keepPage(List& list, const Reply& reply, const Entries& entries) {
    // The total comes first because the cut reads it: when a list has shrunk from 15 entries to
    // 12, it is cut at 12, so that entries of an earlier answer do not stay behind the end.
    list.total = reply.totalCount;
    list.setPage(reply.page, reply.count, entries);
    list.cut(list.total);
}

void onBonds(const net::MentorReceVo& reply) {
    auto& store = CustomPools::mentorPools();
    if (reply.action == reply.MSG_RECESHIP) {
        // The old bonds are cleared and the answer's put in their place, while invitations are
        // kept page by page. The number of open requests is inviteCount here but totalCount there.
        store.ships.clear();
        store.ships.total = reply.totalCount;
        for (const auto& ship : reply.ships) store.addShip(ship);
        store.beMasterCount = reply.beMasterCount;
        store.maxFbCount = reply.fbMaxCount;
        setPending(reply.inviteCount);
        announce(MentorList::ships, reply.page);
    } else if (reply.action == reply.MSG_RECEINVITE) {
        keepPage(store.invites, reply, reply.ships);
        setPending(reply.totalCount);
        announce(MentorList::invites, reply.page);
    }
}

void onBoard(const net::MentorListReceVo& reply) {
    const bool masters = reply.action == reply.MSG_TEACHERRECE;
    if (!masters && reply.action != reply.MSG_STUDENTRECE) return;
    auto& store = CustomPools::mentorPools();
    // A board answer uses inviteCount for the registration on that board, not for a number of
    // invitations, so setPending is not called.
    keepPage(masters ? store.teachers : store.students, reply, reply.users);
    (masters ? store.hasRegisterMaster : store.hasRegisterDisciple) = reply.inviteCount;
    announce(masters ? MentorList::teachers : MentorList::students, reply.page);
}

// The lists are requested again after a refusal too, since it mostly means that they were out of date.
void onResult(const Result& reply) {
    // A negative result turns into a huge size_t and fails the check, so only entries of the table
    // are read.
    if (size_t(reply.result) < std::size(resultTexts)) hint(resultTexts[reply.result]);
    switch (reply.action) {
    case Result::APPLYMASTER:
    case Result::INVITE:
        // Success adds one open request without asking for a list: 2 become 3. Any other result
        // leaves the count alone.
        if (reply.result == success) setPending(CustomPools::mentorPools().inviteCount + 1);
        return;
    case Result::AGREEAPPLY:
    case Result::AGREEINVITE:
        // An accepted request leaves the invitations and becomes a bond, so both lists are asked
        // for; the cases below need only the bonds.
        MentorShipManager::operateList(MentorList::invites);
        [[fallthrough]];
    case Result::FIRE:
    case Result::REBEL:
    case Result::GRADUATE:
        return MentorShipManager::operateList(MentorList::ships);
    case Result::REFUSEAPPLY:
    case Result::CANCELAPPLY:
    case Result::REFUSEINVITE:
    case Result::CANCELINVITE:
        return MentorShipManager::operateList(MentorList::invites);
    case Result::REGISTERMASTER:
    case Result::UNREGISTERMASTER:
        return MentorShipManager::operateList(MentorList::teachers);
    case Result::REGISTERDISCIPLE:
    case Result::UNREGISTERDISCIPLE:
        return MentorShipManager::operateList(MentorList::students);
    }
}

void askToAcceptExp(int32_t giverId) {
    if (stores::SetupData::isLowFlow) {
        hint("玩家向你发起传功请求，接受传功可获得经验");
        return hint("关闭低流量模式可接受传功");
    }
    // The name is taken from the players in view, and an offer from anyone else is dropped. The
    // box keeps the id, not the pointer, as the giver may be out of view by the time of the click.
    const auto* const giver = stores::roleInView(giverId);
    if (!giver) return;
    widgets::announce(
        {.text = "【" + platform::escapeMarkup(giver->name) + "】想要和你进行传功，是否接受？"},
        [giverId] { net::smallAction(net::PlayerSmallActionType::MSG_AGREE_GIVEEXP, {giverId}); });
}

// Only 11 in params[0] means passing on experience. With 11, 7, 1000, 500, 20, 3, 1 the box asks
// whether to spend 1000 experience on player 7, whose bottle gains 500, while the hero gets 20
// gift money and, as the last 1 marks a disciple, 3 mentor points. With 0 there the points are
// left out of the text.
void confirmGivingExp(const Answer& answer) {
    constexpr int32_t givenExp = 11;
    if (answer.params[0] != givenExp) return;
    const int32_t id = answer.params[1];
    const auto* const receiver = stores::roleInView(id);
    if (!receiver) return;
    const auto number = [&](size_t index) { return std::to_string(answer.params[index]); };
    const bool isDisciple = answer.params[6] == 1;
    const std::string gains =
        "(传功后你将获得" + number(4) +
        (isDisciple ? "礼金，" + number(5) + "点师德；徒弟传功瓶获得" : "礼金；对方传功瓶获得") + number(3) +
        "点经验储量)";
    using platform::coloured;
    widgets::announce({.text = "你确定要消耗" + coloured("#00ff00", number(2)) +
                               (isDisciple ? "点经验值给你的徒弟" : "点经验值给玩家") +
                               coloured("#0098ff", "【" + platform::escapeMarkup(receiver->name) + "】") +
                               "传功吗？<br>" + coloured("#ffff00", gains)},
                      // Nothing to wait for: the other player may never agree.
                      [id] { net::runScript(MentorOperateActionType::SUREGIVEEXP, {id}); });
}

void keepReports(const Answer& sync) {
    // MentorLogic::canReport refuses once this is above 0.
    CustomPools::mentorPools().curDayReportCount = sync.params[3];
}

void keepGivenExp(const Answer& sync) {
    auto& given = CustomPools::mentorPools().curDayGiveExps;
    given.assign(sync.params.begin(), sync.params.end());
    // Zeros are dropped as empty places: 40, 0, 60, 0 leaves 40, 60.
    std::erase(given, 0);
}

} // namespace

void addMentorCommands(framework::Application& application) {
    using config::MentorEvents;
    using Type = net::UserAttType;
    application.addCommand(MentorEvents::MSG_MENTORSHIP, onBonds);
    application.addCommand(MentorEvents::MSG_MENTORLIST, onBoard);
    application.addCommand(MentorEvents::MSG_OPERATERESULT, onResult);
    application.addCommand(config::UiEvent::MENTOR_GIVEEXP_DISPLAY, askToAcceptExp);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_OPEN_CUSTOM_DIY_NOTICE].on(&application,
                                                                                           confirmGivingExp);
    using net::SyncInfo, net::SyncInfoType;
    SyncInfo::handlers[SyncInfoType::MENTOR_REPORT].on(&application, keepReports);
    SyncInfo::handlers[SyncInfoType::MENTOR_GIVEEXP].on(&application, keepGivenExp);
    auto& attributes = net::Attributes::handlers;
    for (const auto type : {Type::MENTOR_SCORE, Type::MAX_MENTOR_SCORE})
        attributes[type].on(&application, [] { MentorShipManager::updateInfo(); });
    for (const auto type : {Type::BOTTLE_EXP, Type::MAX_BOTTLE_EXP})
        attributes[type].on(&application, [] { ExpBottleManager::updateBottleExp(); });
}

} // namespace modules::social
