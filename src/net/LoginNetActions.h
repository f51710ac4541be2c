// The requests with which the client asks for everything that it needs to know once the hero is there. Each
// sends one message at once; the answers come as messages of their own.
#pragma once

#include <cstdint>

namespace net {

struct LoginNetActions {
    LoginNetActions() = delete;

    static void requestEnterMapInfo(); // the map to enter, and the hero's place there
    static void clientIsReady();       // the map is loaded: who is there may be told
    static void clientInitComplete();
    static void requestHeartBeat(); // with the server's time
    static void requestBagItems();
    static void requestPetAndMount();
    static void requestSkillData();
    static void requestDataSave(); // settings that the server keeps
    static void requestCoolDown();
    static void requestTask();
    static void requestActivity();
    static void requestFriendList();
    static void requestVipInfo();
    static void requestVipDayInfo();
    static void requestBuffList();
    static void requestTeamInfo();
    static void requestMountMirageData();
    static void requestStoryFbSweepInfo();
    static void sysUnityJoinList(); // only for a hero in a guild

    static void requestGuideStep();
    static void requestCityWarTaskState();
    static void requestSmallInfo();             // the player's counters
    static void changeClientType(int32_t kind); // 1: a lite package
    static void requestMaxPetBag();
    static void requestCoinsTreeTime();
    static void requestUnityLandState();
    static void requestTeamMapPos(); // the maps of the hero's team

    static void requestHpMpBag(); // the reservoirs that refill health and mana
};

} // namespace net
