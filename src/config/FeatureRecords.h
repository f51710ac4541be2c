// Small records that several features share: rankings, mail, timed tasks, guild rows, dungeons and menus.
#pragma once

#include "config/BaseVo.h"
#include "platform/core/Callback.h"

namespace config {

struct ItemVo;
struct SimpleFbCfgVo;
struct SimpleFbPrizesVo;

// A row of a ranking.
struct RankVo : BaseVo {
    std::string playerName;
    std::string propName; // the guild
    int32_t level = 0;
    int32_t prop1 = 0, prop2 = 0; // the ranked values
    int32_t itemType = 0;
    int32_t rank = 0;
    uint32_t exData1 = 0, exData2 = 0;

    void fields(Fields& f) override;
};

struct MailVo : platform::Described {
    int32_t mailID = 0;
    int32_t sendUserID = 0;
    int32_t mailType = 0;
    int32_t mailStatus = 0;
    int32_t moneyAmount = 0; // attached
    int32_t validTime = 0;
    int32_t sendTime = 0;
    int32_t itemCount = 0;
    int32_t monetaryType = 0, monetaryValue = 0;
    std::string sendUserName;
    std::string subject;
    int32_t exp = 0;      // attached
    int32_t payMoney = 0; // postage
    std::string targetName;
    std::string context;
    bool isDetail = false; // the whole mail is here
    std::vector<Ref<ItemVo>> items;

    void fields(Fields& f) override;
};

// A timed task: counts its seconds down, or up to the total.
struct TimeVo : platform::Object {
    enum Type : uint32_t { DOWN = 0, UP = 1 };

    int32_t startTime = 0; // millisecond clock at the last step
    int32_t totalTime = 0;
    int32_t time = 0; // what is shown
    uint32_t type = DOWN;
    platform::Callback<> updateFun; // each tick
    platform::Callback<> finishFun; // when the task is removed
};

// A ranking activity and its time.
struct RankActivityVo : platform::Described {
    int32_t id = 0, startTime = 0, endTime = 0;
    std::vector<std::string> names;

    void fields(Fields& f) override;
};

struct BossTimeVo : platform::Described {
    int32_t id = 0;
    uint32_t time = 0;

    void fields(Fields& f) override;
};

// One result of drawing a pet's horoscope.
struct TempPetHoroItemVo : platform::Described {
    int32_t id = 0, color = 0;

    void fields(Fields& f) override;
};

// Points for top-ups, and the rates at which they are given.
struct IntegralVo : platform::Described {
    int32_t useRmbValue = 0, integral = 0, validTime = 0;
    std::vector<int32_t> ratios, ratioRmbs;

    void fields(Fields& f) override;
};

struct UnityStoreItemVo : platform::Described {
    int32_t id = 0, price = 0, count = 0, limitLevel = 0, good = 0;

    void fields(Fields& f) override;
};

// A guild's member as its depot lists him.
struct UnityDepotMemberVo : platform::Described {
    uint32_t id = 0;
    int32_t job = 0;
    uint32_t proffer = 0; // contribution
    uint32_t atk = 0;
    std::string name;
    bool isSelect = false;

    void fields(Fields& f) override;
};

struct UnityLogsVo : platform::Described {
    uint32_t index = 0;
    double time = 0; // seconds since 1970
    std::string context;
    uint32_t type = 0; // from 1, picks the colour

    void fields(Fields& f) override;
};

// A page of a guild's log.
struct UnityLogsReceiveVo : platform::Described {
    uint32_t totalCount = 0, currentPage = 0;
    std::vector<Ref<UnityLogsVo>> list;

    void fields(Fields& f) override;
};

// A line of the dice board's log.
struct PuzzleLogVo : platform::Described {
    int32_t id = 0, posid = 0;
    uint32_t time = 0;
    std::string info;

    void fields(Fields& f) override;
};

// A step of a simple dungeon: how often it may be passed and has been.
struct SimpleFbVo : platform::Described {
    int32_t id = 0, time = 0, passNum = 0, nowPassNum = 0;

    SimpleFbCfgVo* getInfo() const;
    SimpleFbPrizesVo* getPrizesInfo(int32_t wave) const;

    void fields(Fields& f) override;
};

// An entry of a pop-up menu; the button calls the function with the data.
struct DetailVo : platform::Object {
    using Call = platform::Callback<const Value&>;

    explicit DetailVo(std::string label = "", Value data = {}, Call fun = {})
        : label(std::move(label)), data(std::move(data)), fun(std::move(fun)) {}

    std::string label;
    Value data;
    Call fun;
    int32_t btnType = 1; // skin: 1 yellow, 2 blue, 3 red
};

// How far an escort cart is on its road, and the codes under which that travels.
struct TransRoadDataVo : platform::Described {
    static constexpr int32_t QUARY = 37;
    static constexpr int32_t RESULT = 38;
    static constexpr int32_t SET = 39;
    static constexpr int32_t ARRIVAL = 40;

    int32_t isStart = 0, scene = 0, tileX = 0, tileY = 0, carID = 0, roadID = 0, curTileX = 0, curTileY = 0;

    // The parameters of QUARY and SET; those of RESULT are read back.
    std::vector<int32_t> decode() const;
    void encode(const std::vector<int32_t>& parameters);
    // The parameters of ARRIVAL.
    std::vector<int32_t> info() const { return {carID, roadID}; }

    void fields(Fields& f) override;
};

// What of one guild activity is used up.
struct UnityActivityAmountVo : platform::Described {
    uint32_t useAmount = 0, maxAmount = 0;

    void fields(Fields& f) override;
};

} // namespace config
