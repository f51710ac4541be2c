/*
 * Moves awards and money tree data between the wire and objects; the same code reads and writes,
 * so the order of the calls is the wire format. Small helpers tell the item and the top-up award.
 * awardMessages() ties the types to their protocol numbers, an answer with an event or a handler.
 * Watering records take a handler, which joins pages through the static
 * CoinsTreeRecords::recordReceiveVo.
 */
#include "net/messages/AwardMessages.h"

#include "config/events/CoinsTreeActionEvents.h"
#include "config/events/HallEvents.h"
#include "config/events/PlayerActionEvents.h"
#include "net/MessageTable.h"
#include "net/messages/SmallActionMessages.h"

#include <algorithm>

namespace net {

using config::CoinsTreeActionEvents;
using config::ItemVo;
using config::PlayerActionEvents;

namespace {

void awardItem(Wire& w, AwardItemVo& item) {
    w.u32(item.id);
    w.i16(item.num);
    w.i16(item.bind);
}

void rechargeAward(Wire& w, RechAwardVo& award) {
    w.u32s(award.id, award.type, award.payValue, award.awardNum, award.startTime, award.endTime);
    // On the wire canGetCount comes first, the other way round than in the struct.
    w.u16(award.canGetCount);
    w.u16(award.hasGetCount);
    w.u32s(award.hasPoint, award.coins, award.tikets, award.cash, award.exp);
    // Eight places are always on the wire. On reading, a type with the top bit set turns negative
    // and goes with the empty places below; on writing, a negative type goes out as 0.
    w.entries(award.items, 8, [&](ItemVo& item) {
        item.type = w.pass<uint32_t>(std::max(item.type, 0)); // 0 is an empty place
        w.u16(item.amount);
        w.u16(item.isBind);
    });
    // Runs on writing too, so the object that was written also loses its empty places.
    std::erase_if(award.items, [](const auto& item) { return item->type <= 0; });
}

void keepRecords(CoinsTreeRecordReceive& vo) {
    CoinsTreeRecordReceiveVo& page = *vo.record;
    // Done before the pages are joined, so that list gets the ids of this page alone.
    for (const auto& record : page.record) page.list->push_back(static_cast<int32_t>(record.id));
    auto& known = CoinsTreeRecords::recordReceiveVo;
    // Page 1 starts afresh, and so does any page while nothing is known. Otherwise the older
    // records go in front: 10 known and 5 on page 2 make 15 in page.record, but 5 ids in list. The
    // former page object is left without its records.
    if (known && page.currentPage != 1) {
        auto records = std::move(known->record);
        records.insert(records.end(), page.record.begin(), page.record.end());
        page.record = std::move(records);
    }
    // Set before the event, which carries no data: listeners find the joined page here.
    known = vo.record;
    raise(CoinsTreeActionEvents::UPDATE_RECORD);
}

} // namespace

void RechAwardSendVo::layout(Wire& w) {
    w.i16(action);
    w.skip(2);
    w.u32s(param1, param2);
}

void RechAwardReceiveVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    // The action decides what follows, so it has to be read by now. For other actions the layout
    // ends here.
    switch (action) {
    case GETAWARD_RESULT:
        w.u32(param1);
        break;
    case FIRST_RECH_RECE:
    case DAY_RECH_RECE:
    case TIME_RECH_RECE:
    case FIRST_RECH_GUIDE_RECE:
        w.u32s(page, totalNum);
        w.list<int32_t>(activityArr, [&](RechAwardVo& award) { rechargeAward(w, award); });
        break;
    }
}

void NewCardSendVo::layout(Wire& w) {
    w.u32s(cardType, id, type);
    w.text(codeStr, 32);
}

void NewCardReceiveVo::layout(Wire& w) {
    w.u32s(wrongType, id, account);
    w.text(codeStr, 32);
}

void NewCardAwardReceiveVo::layout(Wire& w) {
    w.i16(action);
    w.i16(state);
    const auto count = w.count<uint32_t>(itemVec);
    w.u32(param1);
    w.entries(itemVec, count, [&](AwardItemVo& item) { awardItem(w, item); });
}

void OnlineReceiveVo::layout(Wire& w) {
    w.i16(action);
    const auto count = w.count<int16_t>(awardVec);
    w.u32s(param1, param2);
    w.entries(awardVec, count, [&](OnlineAwardVo& award) {
        w.u32s(award.level, award.minute);
        // Ten places for each step, filled or not; unlike in rechargeAward(), empty ones stay in
        // the list.
        w.entries(award.itemVec, 10, [&](AwardItemVo& item) { awardItem(w, item); });
    });
}

void SysAwrdReceiveVo::layout(Wire& w) {
    w.i16(action);
    const auto count = w.count<int16_t>(awradVec);
    w.u32s(param1, param2);
    w.entries(awradVec, count, [&](AwardItemVo& item) {
        w.u32(item.level);
        awardItem(w, item);
    });
}

void CoinsTreeRecordReceive::layout(Wire& w) {
    w.u32(record->id);
    w.text(record->name, 32);
    w.u32s(record->total, record->currentPage);
    w.list<uint32_t>(record->record, [&](CoinsTreeRecordVo& entry) {
        w.u32s(entry.id, entry.time, entry.userId);
        w.text(entry.userName, 32);
        w.u32(entry.addExp);
    });
}

void awardMessages(Tables& t) {
    t.game.request<RechAwardSendVo>(Protocol::MSG_RECHAWARD);
    t.game.answer<RechAwardReceiveVo>(Protocol::MSG_RECHAWARD, config::HallEvents::MSG_RECHAWARD_RECE);
    t.game.request<NewCardSendVo>(Protocol::MSG_NEWCARD);
    t.game.answer<NewCardReceiveVo>(Protocol::MSG_NEWCARD, PlayerActionEvents::NEW_CARD);
    t.game.answer<NewCardAwardReceiveVo>(Protocol::NEW_CARD_AWARD, PlayerActionEvents::NEW_CARD_AWARD);
    t.game.answer<OnlineReceiveVo>(Protocol::ONLINE_AWRAD, PlayerActionEvents::ONLINE_AWARD);
    t.game.answer<SysAwrdReceiveVo>(Protocol::SYS_AWRAD, PlayerActionEvents::SYS_AWARD);
    t.game.request<PlayerSmallActionSendVo>(Protocol::MSG_COINS_TREE);
    t.game.answer<PlayerSmallActionReceiveVo>(Protocol::MSG_COINS_TREE, CoinsTreeActionEvents::RECEIVE_INFO);
    t.game.answer<CoinsTreeRecordReceive>(Protocol::MSG_COINS_TREE_RECORD, keepRecords);
}

} // namespace net
