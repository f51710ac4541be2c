/*
 * Sends a couple's requests and takes the answers about proposals, divorce, skills and the
 * couple's records. onOperation first turns a non-zero result into a hint and otherwise acts on
 * the action; onRecords replaces the stored mates or skills as a whole. The records live in
 * FriendData, and SocialLinkManage is called once they have changed. The choice made in a
 * proposal's box goes out through respond.
 */
#include "modules/social/MarryNetAction.h"

#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/social/FriendData.h"
#include "modules/social/SocialLinkManage.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/BondMessages.h"
#include "platform/text/Markup.h"
#include "widgets/Announce.h"
#include "widgets/ItemLooks.h"

namespace modules::social::MarryNetAction {

using config::UiEvent;
using platform::escapeMarkup;
using Request = net::MarryOpertSendVo;
using Reply = net::MarryOpertReceVo;

namespace {

// By result, from 1.
constexpr std::string_view refusals[] = {
    "结婚失败",
    "尚未组队",
    "队伍中只能有男女2人",
    "结婚双方必须都在线",
    "结婚双方必须都50级",
    "结婚双方必须是一男一女",
    "你已结婚",
    "结婚双方必须是一男一女",
    "无人正在举行婚礼，不能参加婚礼",
    "有人正在举行婚礼，不能求婚",
    "创建结婚信息失败",
    "铜币不足",
    "元宝不足",
    "亲密度不足",
    "情侣技能已达等级上限",
    "扫荡中不能结婚",
    "运镖中不能结婚",
    "离婚失败",
    "结婚对象不在同场景",
    "结婚期间不能离婚",
    "技能学习失败",
    "对方已经结婚",
};

// Closing the box refuses the proposal.
void showProposal(const Reply& proposal) {
    // Copied out of the answer because the buttons run after this method has returned; both values
    // go back unchanged in respond.
    const uint32_t target = proposal.nTargetid, diamond = proposal.nParam1;
    const std::string name = widgets::itemName(int32_t(diamond));
    // An item without a known name is shown simply as a diamond.
    const std::string gift = name.empty() ? "钻石" : widgets::inItemColour(int32_t(diamond), name);
    widgets::announce(
        {.text = escapeMarkup(proposal.nStrs[0]) + "想用" + gift + "向你求婚，是否接受？",
         .title = "提 示",
         .buttons = widgets::YES_NO,
         .acceptLabel = " 接受 ",
         .declineLabel = " 拒绝 "},
        [=] {
            // The shield check is made at the click, not when the box opens, since its outcome may
            // differ by then. If it forbids the marriage, no answer is sent.
            if (scene::ShieldOperateManager::allows(scene::ShieldType::MARRY)) respond(target, true, diamond);
        },
        [=] { respond(target, false, diamond); });
}

void endMarriage() {
    FriendData& data = FriendData::getInstance();
    data.marryRole.clear();
    data.marrySkill.clear();
    net::raise(UiEvent::SOCIAL_CLOSE_WINDOW);
    widgets::hint("离婚成功");
}

// nParam5 is the hero's intimacy after the upgrade, nParam2 to nParam4 are the skill's new level
// and the needs of the next one. An answer with 3, 5, 400, 2000, 150 sets skill 3 to level 5, its
// next level to 400 intimacy and 2000 coins, and the hero's intimacy to 150.
void keepRaisedSkill(const Reply& reply) {
    FriendData& data = FriendData::getInstance();
    // The records may not have come yet, and front() on an empty vector is undefined.
    if (!data.marryRole.empty()) {
        data.marryRole.front().intimacy = reply.nParam5;
        SocialLinkManage::updateMateInfo();
    }
    for (MateSkill& skill : data.marrySkill)
        if (skill.id == reply.nParam1) skill = {skill.id, reply.nParam2, reply.nParam3, reply.nParam4};
    if (!data.marrySkill.empty()) SocialLinkManage::updateSkillInfo();
}

void onOperation(const Reply& reply) {
    if (reply.sResult != 0) {
        // Result 0 is success and has no text, hence the shift by one: 12 reads entry 11, too few
        // coins. A result beyond the table shows nothing.
        if (reply.sResult <= std::size(refusals)) widgets::hint(refusals[reply.sResult - 1]);
        return;
    }
    switch (reply.sAction) {
    case Reply::ACTION_INVITE_REQ:
        return showProposal(reply);
    case Reply::ACTION_INVITE_ACK:
        // nParam1 is the accept flag as respond sends it, so 0 is a refusal.
        if (reply.nParam1 == 0)
            widgets::announce({.text = escapeMarkup(reply.nStrs[0]) + "拒绝了你的求婚！！！",
                               .title = "提 示",
                               .buttons = ui::Alert::OK});
        return;
    case Reply::ACTION_MARRY_CLOSE:
        return endMarriage();
    case Reply::ACTION_MAGIC_UPLEV:
        return keepRaisedSkill(reply);
    }
}

void onRecords(const net::MarryInfoReceVo& reply) {
    FriendData& data = FriendData::getInstance();
    if (reply.nType == reply.TYPE_MARRY) {
        // Cleared first, since a repeated answer would otherwise add the couple twice. The order
        // of the answer is kept, because keepRaisedSkill takes the first entry for the hero.
        data.marryRole.clear();
        for (const net::MarryInfoVo& mate : reply.vos)
            data.marryRole.push_back({.name = mate.szName,
                                      .id = int32_t(mate.nParan3),
                                      .sex = mate.nParan4,
                                      .level = mate.nParan5,
                                      .power = mate.nParan6,
                                      .intimacy = mate.nParan1,
                                      .mostIntimacy = mate.nParan2,
                                      .map = int32_t(mate.nParan7),
                                      .isOnline = mate.nParan8 == 1,
                                      .lastSeen = mate.nParan9});
        data.weddingTime = reply.nParam1;
        SocialLinkManage::updateMateInfo();
    } else if (reply.nType == reply.TYPE_SKILL) {
        data.marrySkill.clear();
        for (const net::MarryInfoVo& skill : reply.vos)
            data.marrySkill.push_back({skill.nParan1, skill.nParan2, skill.nParan3, skill.nParan4});
        SocialLinkManage::updateSkillInfo();
    }
}

void send(uint32_t action, uint32_t targetId = 0, uint32_t first = 0, uint32_t second = 0,
          std::optional<net::Once> once = {}) {
    Request request(action);
    request.nTargetid = targetId;
    request.nParam1 = first;
    request.nParam2 = second;
    net::send(request, once);
}

} // namespace

void respond(uint32_t targetId, bool accept, uint32_t itemType) {
    send(Reply::ACTION_INVITE_ACK, targetId, accept, itemType);
}

void requestMarryInfo() {
    send(Request::ACTION_MARRY_QUERY);
}

void requestDivorce(uint32_t spouseId) {
    send(Request::ACTION_MARRY_CLOSE, spouseId);
}

void requestSkillLevUp(uint32_t skillId) {
    constexpr uint32_t levels = 1;
    send(Request::ACIION_MARRY_SKILLUPLEV, 0, skillId, levels, net::once);
}

void getSmallMoney() {
    send(Request::ACTION_MARRY_SAMLLMONEY);
}

void addCommands(framework::Application& application) {
    application.addCommand(UiEvent::MSG_MARRYOPERT_COMMAND, onOperation);
    application.addCommand(UiEvent::MSG_MARRYINFO_COMMAND, onRecords);
}

} // namespace modules::social::MarryNetAction
