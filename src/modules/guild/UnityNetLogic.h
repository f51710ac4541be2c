// The requests of the guild and its contests. Rights, limits and questions are the callers' business.
#pragma once

#include "modules/guild/UnityData.h"

namespace modules::guild::UnityNetLogic {

void getUnityInfo(int32_t guildId);
void creatUnity(const std::string& name, const std::string& notice);
void modiPost(const std::string& notice);
void quitUnity();

// Pages count from 1. Nothing is sent when the page or the number of rows is 0.
void getUnityList(uint32_t page, uint32_t rows); // for a member it is the list of possible allies
void getUnityMemberList(uint32_t page, uint32_t rows);
void getUnityRequestJoinList(uint32_t page, uint32_t rows);
void getUnityAllRequestJoinList(uint32_t page, uint32_t rows); // guilds that ask for an alliance
void getLogsList(uint32_t page, uint32_t rows);

// Applications and invitations.
void requestJoin(int32_t guildId);
void cancelRequestJoin(int32_t guildId);
void acceptRequest(int32_t playerId);
void rejectRequest(int32_t playerId);
void inviteJoinUnity(int32_t playerId);
void acceptinviteJoinUnity(int32_t guildId);
void refuseInviteJoinUnity(int32_t guildId);

// Members. A member moves one step on the ladder from his present `job`, and must stay below the hero; else a
// hint says why not. Promoting the sub-leader hands over the leadership.
void kichout(int32_t playerId);
void jobUpgrade(int32_t playerId, int32_t job);
void jobDecline(int32_t playerId, int32_t job);

// Alliances.
void requestUnityAlly(int32_t guildId);
void requestUnityAllyCancel(int32_t guildId);
void acceptAllyRequest(int32_t guildId);
void refuseAllyRequest(int32_t guildId);
void unityAllyBreak(int32_t guildId);

// Buildings, skills and the store.
void requestUnityBuildUpLev(Building building);
void requestUnityDonate(Donation kind, uint32_t count, int32_t itemType = 0);
void requestUnityMeritInfo();
void requestUnityMeritUpLev(uint32_t type, uint32_t presentLevel);
void getStoreItems();
void buyStoreItem(int32_t itemType);
void manageStore(bool closed);

// The depot.
void requestDepotMember(int32_t page);
void requestDepotStock();
// Each member gets the amount of each item.
void giveDepotItems(std::vector<platform::Ref<config::ItemVo>> items, std::vector<int32_t> memberIds);
void putinToStock(int32_t bagItemId, int32_t amount);

// Escort carts. `activityType` is UnityLogic::curCarActivityType().
void getTransporte(int32_t activityType);
void refreshCarColor(int32_t activityType);
void helpOtherCar(int32_t carId);
void requestCarSyncInfo();
void sendCarSkill(int32_t skillId); // also the skills of the city war

// Territories and the league.
void requestUnityLandData();
void reqLeagueSignInfo();
void reqLeagueRecord();
void reqLeagueSchedule();
void reqLeagueVote(int32_t guildId);
void reqLeagueEnter();

// Guild activities.
void requestAllInfo();
void StartUnityActivity(int32_t activityType);
void JionUnityActivity();
void LeaveUnityActivity();

} // namespace modules::guild::UnityNetLogic
