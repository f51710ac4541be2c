/*
 * Names the members of the small shared records to a Fields object, so that generic code can reach
 * them by name. RankVo first passes on those of its base. Two records do more: SimpleFbVo finds
 * its static rows through the pools on each call and stores none of them, and TransRoadDataVo
 * turns itself into a flat list of numbers and back.
 */
#include "config/FeatureRecords.h"

#include "config/ItemRecords.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"

namespace config {

void RankVo::fields(Fields& f) {
    BaseVo::fields(f);
    FIELDS(f, playerName, propName, level, prop1, prop2, itemType, rank, exData1, exData2);
}

void MailVo::fields(Fields& f) {
    FIELDS(f, mailID, sendUserID, mailType, mailStatus, moneyAmount, validTime, sendTime, itemCount,
           monetaryType, monetaryValue, sendUserName, subject, exp, payMoney, targetName, context, isDetail,
           items);
}

void RankActivityVo::fields(Fields& f) {
    FIELDS(f, id, startTime, endTime, names);
}

void BossTimeVo::fields(Fields& f) {
    FIELDS(f, id, time);
}

void TempPetHoroItemVo::fields(Fields& f) {
    FIELDS(f, id, color);
}

void IntegralVo::fields(Fields& f) {
    FIELDS(f, useRmbValue, integral, validTime, ratios, ratioRmbs);
}

void UnityStoreItemVo::fields(Fields& f) {
    FIELDS(f, id, price, count, limitLevel, good);
}

void UnityDepotMemberVo::fields(Fields& f) {
    FIELDS(f, id, job, proffer, atk, name, isSelect);
}

void UnityLogsVo::fields(Fields& f) {
    FIELDS(f, index, time, context, type);
}

void UnityLogsReceiveVo::fields(Fields& f) {
    FIELDS(f, totalCount, currentPage, list);
}

void PuzzleLogVo::fields(Fields& f) {
    FIELDS(f, id, posid, time, info);
}

SimpleFbCfgVo* SimpleFbVo::getInfo() const {
    return Pools::staticData().simpleFbCfg.find(id);
}

SimpleFbPrizesVo* SimpleFbVo::getPrizesInfo(int32_t wave) const {
    // Step and wave share one key: step 12, wave 3 is row 12003. Waves must stay below 1000, or
    // they would run into the keys of the next step.
    return Pools::staticData().simpleFbPrizesCfg.find(id * 1000 + wave);
}

void SimpleFbVo::fields(Fields& f) {
    FIELDS(f, id, time, passNum, nowPassNum);
}

// This order is the one that encode reads; it differs from the order in fields, so change both
// lists together.
std::vector<int32_t> TransRoadDataVo::decode() const {
    return {carID, roadID, isStart, scene, tileX, tileY, curTileX, curTileY};
}

// Fills the fields from a list. A short one leaves zeros, not old values: {7, 3} gives carID 7,
// roadID 3 and 0 for the other six. Surplus numbers are ignored.
void TransRoadDataVo::encode(const std::vector<int32_t>& parameters) {
    size_t i = 0;
    for (int32_t* field : {&carID, &roadID, &isStart, &scene, &tileX, &tileY, &curTileX, &curTileY})
        *field = i < parameters.size() ? parameters[i++] : 0;
}

void TransRoadDataVo::fields(Fields& f) {
    FIELDS(f, isStart, scene, tileX, tileY, carID, roadID, curTileX, curTileY);
}

void UnityActivityAmountVo::fields(Fields& f) {
    FIELDS(f, useAmount, maxAmount);
}

} // namespace config
