/*
 * Works from a table: onForgeReply goes through the outcomes from the top, takes the first row
 * that fits the reply, shows its hint and runs its effect. Effects raise EQUIP_CHANGE_SUCCESS,
 * send a signal of EquipLinkManager, or do both. A reply that fits no row is dropped silently.
 */
#include "modules/equip/EquipBuildCommand.h"

#include "config/events/UiEvent.h"
#include "modules/equip/EquipData.h"
#include "net/MessageTable.h"
#include "net/messages/ItemMessages.h"
#include "platform/text/Markup.h"
#include "stores/BagLinks.h"
#include "stores/ItemHelpers.h"
#include "widgets/Ask.h"
#include "widgets/ItemLooks.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::equip {

using Code = net::BuildEquipActionType;
using Reply = net::BuildEquipReceiveVo;
using widgets::SuspendeBoxType;

namespace {

// Takes the reply only to have the signature that the table's effects share.
void refresh(const Reply&) {
    net::raise(config::UiEvent::EQUIP_CHANGE_SUCCESS);
}

void refreshWithBag(const Reply& reply) {
    stores::BagLinkManager::updateBag();
    refresh(reply);
}

void endMaking(const Reply& reply) {
    // Reading and clearing in one step keeps a further success reply from naming the same recipe
    // again. In that case no hint appears, but the signal still goes out, with 0.
    const int32_t made = std::exchange(equipData().making, 0);
    // The hint is read as markup, so the name is escaped to keep its characters from being taken
    // for tags.
    if (made != 0) widgets::hint(platform::escapeMarkup(widgets::itemName(made)) + " 打造成功");
    EquipLinkManager::made(made);
    refresh(reply);
}

void endInheriting(const Reply& reply) {
    EquipLinkManager::inherited();
    refresh(reply);
}

// Gives its own hint because one in the table would appear before the redraw, and this one has to
// follow it.
void refreshThenTellFailedUpgrade(const Reply& reply) {
    refresh(reply);
    widgets::hint("进化失败");
}

// A short answer offers nothing, because the player could not see what he would keep.
void offerWashResult(const Reply& reply) {
    if (reply.items.size() < 2) return;
    EquipLinkManager::updateCZResult(reply.items[0].id, reply.items[1].id, reply.eId);
}

// The page is a template argument because the table holds plain function pointers, which cannot
// carry a value along.
template <uint32_t page>
void tellJewelry(const Reply& reply) {
    EquipLinkManager::respondJewelry(reply, page);
}

// A row for any fits jewelry as well. Where a code has two rows, the one for jewelry must
// therefore stand first, or it would never be reached.
enum class Subject { any, jewelry };

// The first row that fits holds. Its hint comes before its effect.
constexpr struct Outcome {
    int32_t code;
    // Empty shows nothing, either because the effect speaks for itself or because the redraw is
    // enough.
    std::string_view hint;
    void (*effect)(const Reply&) = nullptr;
    Subject subject = Subject::any;
} outcomes[] = {
    {Code::MSGCOMPOUND_EQUIPCREATE_SUC, "", endMaking},
    {Code::MSGCOMPOUND_EQUIPCREATE_FAL, "装备打造失败"},
    {Code::MSGCOMPOUND_EQUIP_LEVUP_SUC, "强化成功", refresh},
    {Code::MSGCOMPOUND_EQUIP_LEVUP_FAIL, "强化失败", refresh},
    {Code::MSGCOMPOUND_EMBED_TAKEOUTGEM_SUC, "", refresh},
    {Code::MSGCOMPOUND_EMBED_TAKEOUTGEM_FAIL, "宝石摘除失败"},
    {Code::MSGCOMPOUND_GEM_LEVUP_SUC, "合成成功", refresh},
    {Code::MSGCOMPOUND_GEM_LEVUP_FAIL, "宝石合成失败"},
    {Code::MSGCOMPOUND_EQUIP_BLEND_SUC, "", endInheriting},
    {Code::MSGCOMPOUND_EQUIP_BLEND_FAIL, "装备继承失败"},
    {Code::MSGCOMPOUND_EQUIP_EVOLVE_SUCC, "", refresh},
    {Code::MSGCOMPOUND_EQUIP_EVOLVE_FAIL, "", refreshThenTellFailedUpgrade},
    {Code::MSGCOMPOUND_EQUIP_EMBED_SUCC, "", refresh},
    {Code::MSGCOMPOUND_EQUIP_EMBED_FAIL, "宝石镶嵌失败"},
    {Code::MSGCOMPOUND_EQUIP_NEEDLEV_SUC, "装备升级成功", refreshWithBag},
    {Code::MSGCOMPOUND_EQUIP_NEEDLEV_FAIL, "装备升级失败"},
    {Code::MSGCOMPOUND_EQUIP_WASH_SUC, "饰品重铸成功", tellJewelry<SuspendeBoxType::JEWELRY_CZ>,
     Subject::jewelry},
    {Code::MSGCOMPOUND_EQUIP_WASH_SUC, "装备重铸成功", offerWashResult},
    {Code::MSGCOMPOUND_EQUIP_WASH_FAIL, "饰品重铸失败", nullptr, Subject::jewelry},
    {Code::MSGCOMPOUND_EQUIP_WASH_FAIL, "装备重铸失败"},
    {Code::MSGCOMPOUND_EQUIP_WASH_SAVE_SUC, "饰品重铸保留成功", tellJewelry<SuspendeBoxType::JEWELRY_CZ>,
     Subject::jewelry},
    {Code::MSGCOMPOUND_EQUIP_WASH_SAVE_SUC, "装备重铸保留成功", refresh},
    {Code::MSGCOMPOUND_EQUIP_WASH_SAVE_FAIL, "饰品重铸保留失败", nullptr, Subject::jewelry},
    {Code::MSGCOMPOUND_EQUIP_WASH_SAVE_FAIL, "装备重铸保留失败"},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_STRONG_SUCCESS, "饰品强化成功",
     tellJewelry<SuspendeBoxType::JEWELRY_QH>},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_STRONG_FAIL1, "运气不好未能强化成功，可以使用元宝增加几率哦！",
     tellJewelry<SuspendeBoxType::JEWELRY_QH>},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_STRONG_FAIL2, "饰品强化失败"},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG_SUCCESS, "饰品强化清除成功",
     tellJewelry<SuspendeBoxType::JEWELRY_QH>},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG_FAIL, "饰品强化清除失败"},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE_SUCCESS, "饰品分解成功",
     tellJewelry<SuspendeBoxType::JEWELRY_FJ>},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE_FAIL, "饰品分解失败"},
};

} // namespace

void onForgeReply(const Reply& reply) {
    const bool isJewelry = stores::ItemSortUtil::isItemJewelryById(reply.eId);
    for (const Outcome& outcome : outcomes) {
        // For a weapon with MSGCOMPOUND_EQUIP_WASH_FAIL the jewelry row is skipped and the next
        // one holds.
        if (outcome.code != reply.action || (outcome.subject == Subject::jewelry && !isJewelry)) continue;
        if (!outcome.hint.empty()) widgets::hint(outcome.hint);
        if (outcome.effect) outcome.effect(reply);
        // Without this, jewelry would go on to match the general row too and get two hints.
        return;
    }
}

} // namespace modules::equip
