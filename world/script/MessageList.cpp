// The names of all messages and of their fields, for scripts. A new message, or a new field that a script
// needs, is entered here. Passwords are left out, since a failing step prints the fields.

#include "net/messages/AwardMessages.h"
#include "net/messages/BondMessages.h"
#include "net/messages/CardBattleMessages.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/ContestMessages.h"
#include "net/messages/DungeonMessages.h"
#include "net/messages/ForumMessages.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/GuildMessages.h"
#include "net/messages/GuildServiceMessages.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/MailMessages.h"
#include "net/messages/PetCardMessages.h"
#include "net/messages/PetMessages.h"
#include "net/messages/QuizMessages.h"
#include "net/messages/RankMessages.h"
#include "net/messages/RodeoMessages.h"
#include "net/messages/RoomMessages.h"
#include "net/messages/SceneMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SocialMessages.h"
#include "net/messages/StallMessages.h"
#include "world/script/MessageFields.h"
#include "world/script/Slot.h"

#include <boost/preprocessor/seq/for_each.hpp>
#include <boost/preprocessor/stringize.hpp>
#include <boost/preprocessor/variadic/to_seq.hpp>

namespace world {

using namespace net;

// Turns the comma-separated names into a Boost sequence and calls `macro` once for each, with
// `data` passed along unchanged: the struct's type for MEMBER, the class of constants for ID. The
// results are put one after another with nothing between them, so each macro has to bring its own
// ending, a semicolon in MEMBER and a comma in ID. By default Boost takes at most 64 elements in
// such a variadic list, so a longer one has to be split over several calls, as in ids.
#define EACH(macro, data, ...) BOOST_PP_SEQ_FOR_EACH(macro, data, BOOST_PP_VARIADIC_TO_SEQ(__VA_ARGS__))
// Appends one field as its name and a slot that refers to the field in the live object, so that a
// write through the slot changes the message. `r` is Boost's own loop state and is not needed
// here. The name in a script's path is the C++ name letter by letter: the friend in
// FriendReceiveVo is reached as "friend_", with the underscore. Renaming a field therefore changes
// the paths in scripts, and also what MadValues takes it for, since hasGetCount is an amount
// because it contains "count".
#define MEMBER(r, Type, name)                                                                                \
    members.emplace_back(BOOST_PP_STRINGIZE(name), slotOf(static_cast<Type*>(address)->name));
// Makes one entry of the map below: the type as the key, and a lambda that appends the fields in
// the order given. The lambda captures nothing, which lets it turn into the plain function pointer
// that the map holds. Its parameters must keep the names `address` and `members`, because MEMBER
// uses both. STRUCT(RankActivitySendVo, action, result), for example, gives a function that adds
// action and then result. A type entered twice causes no error, but the map keeps just one of the
// two entries.
#define STRUCT(Type, ...)                                                                                    \
    {                                                                                                        \
        typeid(Type), [](void* address, Members& members) { EACH(MEMBER, Type, __VA_ARGS__) }                \
    }
// STRINGIZE takes the name alone, without its class, so ID(r, Protocol, MSG_BUFF) gives
// {"MSG_BUFF", Protocol::MSG_BUFF} and a script writes just MSG_BUFF. The text and the number come
// from the same token and cannot drift apart, and a constant that does not exist fails to compile.
// The comma at the end separates the pairs, within one EACH and from the next one, and the last of
// them is allowed in a braced list.
#define ID(r, Range, name) {BOOST_PP_STRINGIZE(name), Range::name},

// clang-format off
static const std::map<std::type_index, void (*)(void*, Members&)> structs = {
    // AwardMessages.h
    STRUCT(RechAwardSendVo, action, param1, param2),
    STRUCT(RechAwardVo, id, type, payValue, awardNum, startTime, endTime, hasGetCount, canGetCount, hasPoint,
        coins, tikets, cash, exp, items),
    STRUCT(RechAwardReceiveVo, action, result, page, totalNum, param1, activityArr),
    STRUCT(NewCardSendVo, type, id, cardType, codeStr),
    STRUCT(NewCardReceiveVo, wrongType, id, account, codeStr),
    STRUCT(AwardItemVo, level, id, num, bind),
    STRUCT(NewCardAwardReceiveVo, action, state, param1, itemVec),
    STRUCT(OnlineAwardVo, level, minute, itemVec),
    STRUCT(OnlineReceiveVo, action, param1, param2, awardVec),
    STRUCT(SysAwrdReceiveVo, action, param1, param2, awradVec),
    STRUCT(CoinsTreeRecordVo, id, time, userId, userName, addExp),
    STRUCT(CoinsTreeRecordReceiveVo, id, name, total, currentPage, record, list),
    STRUCT(CoinsTreeRecordReceive, record),
    // BondMessages.h
    STRUCT(MentorSendVo, action, count, page),
    STRUCT(MentorShipVo, teacherId, studentId, level, sex, score, name, statu),
    STRUCT(MentorReceVo, action, count, page, totalCount, inviteCount, beMasterCount, fbMaxCount, ships),
    STRUCT(MentorListSendVo, action, count, page),
    STRUCT(MentorListVo, id, level, isOnline, sex, data, leaveTime, unityId, name, unityName),
    STRUCT(MentorListReceVo, action, count, page, totalCount, inviteCount, users),
    STRUCT(MentorOperateReceVo, action, result),
    STRUCT(MarryOpertSendVo, sAction, sResult, nUserid, nTargetid, nParam1, nParam2, nParam3, nParam4,
        nParam5),
    STRUCT(MarryOpertReceVo, sAction, sResult, nUserid, nTargetid, nParam1, nParam2, nParam3, nParam4,
        nParam5, nStrs),
    STRUCT(MarryInfoVo, nParan1, nParan2, nParan3, nParan4, nParan5, nParan6, nParan7, nParan8, nParan9,
        szName),
    STRUCT(MarryInfoReceVo, nType, nParam1, nParam2, unCount, vos),
    // CardBattleMessages.h
    STRUCT(PokerFightVo, id, type, level, star, magicType, magicLevel),
    STRUCT(PokerFightReceVo, userId, userName, id, type, star, level, hp, atk, def, role, poker, subs),
    STRUCT(PokerFightReceive, attacker, defender),
    STRUCT(PokerStepVo, action, effect, param, data1, data2, data3, data4, data5),
    STRUCT(PokerStepReceive, action, steps),
    STRUCT(PokerBossVo, idAward, idDiscoverer, idBossType, unLev, unLeftHP, unMaxHp, unUserCount,
        unEscape_Kill, unAward_DAMAGE, unAwardMoney, unAwardExp, szMeetName, szBossName),
    STRUCT(PokerBossReceVo, sAction, sResult, nParam1, nParam2, nParam3, szName, vos),
    STRUCT(PokerInviteVo, idUser, nLookface, onLine, nLev, nWarScore, szName),
    STRUCT(PokerInviteReceVo, sAction, sResult, nParam1, nParam2, vos),
    STRUCT(KaplaInviteSendVo, action, result, data1, data2, data3, data4, data5, params),
    STRUCT(KaplaInviteReceVo, sAction, sResult, nData1, nData2, nData3, nData4, nData5, szName, nParams),
    STRUCT(KaplaReceiveVo, state, szName, params),
    // CharacterMessages.h
    STRUCT(UserInfoReceive, record, taskMaskHi, taskMaskLow, dayMaskHi, dayMaskLow, dayMask2Low, dayMask2Hi),
    STRUCT(UserAttVo::Attribute, type, value),
    STRUCT(UserAttVo, id, action, attType, attValue, attributes),
    STRUCT(RoleExtendReceVo, sAction, sResult, nUserid, nTargetid, nParam1, nParam2, nParam3, nParam4,
        nParam5, nStrs),
    STRUCT(PlayerInfoReceiveVo, id, face, level, mapId, tileX, tileY, dir, createEffectType, sex, job, hp,
        maxHp, mp, maxMp, power, pk, pkModel, param1, type, param3, ownerid, param5, param6, param7, param8,
        weapon, mountType, param11, param12, name, feel, unityName),
    STRUCT(PlayerDetailReceive, record),
    // ChatMessages.h
    STRUCT(ChatSendVo, channel, param1, param2, targetId, targetName, content, eParam2, eParam3, eParam4,
        eParam5, eParam6, eParam7, eParam8, gmStr, chatType),
    STRUCT(ChatReceiveVo, channel, param1, param2, targetId, targetName, content, eParam2, eParam3, eParam4,
        eParam5, eParam6, eParam7, eParam8, contentStr),
    STRUCT(NpcChatSendVo, action, param1),
    STRUCT(NpcChatReceiveVo, action, param1, text),
    STRUCT(GameHintVo, action, param1, param2, param3, param4, param5, paramStr1, paramStr2),
    STRUCT(TaskInfoReceiveVo, id, action, time, process1, process2, process3, process4, process5, process6,
        status, isFollow, loopStep),
    STRUCT(TaskInfoReceive, action, tasks),
    // CombatMessages.h
    STRUCT(Interact, id, beAttackId, action, param, skillPosX, skillPosY, skillId, beAttacks),
    STRUCT(PlayerCombatReceiveVo, id, beAttackId, action, attackHp, attackType, targetHp),
    STRUCT(UseSkillAttackVo, id, attackHp, attackType, targetHp, oldValue),
    STRUCT(UseSkillReceiveVo, id, skillId, tileX, tileY, dir, attacks),
    STRUCT(UseSkillSyncReceVo, action, ownerid, skills),
    STRUCT(SkillActionReceVo, action, id, skillID, level, levCd, bindPetId),
    STRUCT(BuffReceive, record),
    STRUCT(CDReceiveVo, id, action, cdType, cdId, privateCdTime, publicCdTime),
    // ContestMessages.h
    STRUCT(LeagueSignInfoSendVo, cAction, cNum, cMaxSynCount, cRegSynCount, nStartTime, nEndTime, nParam),
    STRUCT(LeagueSignInfoVo, idSyn, nWarScore, nRank, sMemberCount, sGroup, nParam, szSynName, szLeaderName),
    STRUCT(LeagueSignInfoReceVo, cAction, cNum, cMaxSynCount, cRegSynCount, nStartTime, nEndTime, nParam,
        vos),
    STRUCT(LeagueProcessSendVo, sAction, cNum, cVoteWinCount, nGameStartTime, nGameEndTime, nParam1, nParam2),
    STRUCT(LeagueProcessVo, idMasterSyn, idViceSyn, cResult, cTurns, sGroup, nDate, nParam, szMasterSynName,
        szViceSynName),
    STRUCT(LeagueProcessReceVo, sAction, cNum, cVoteWinCount, nGameStartTime, nGameEndTime, nParam1, nParam2,
        vos),
    STRUCT(CityWarCellReceVo, unityId, param2, param3, param4, param5, param6, userName, unityName),
    STRUCT(CityWarReceiveVo, action, cityWarStatus, param2, param3, param4, param5, cells),
    STRUCT(CliqueDamageVo, id, name, damage),
    STRUCT(CliqueListReceVo, joinAmount, leaveTime, damage, totalBossHp, othersDamage),
    STRUCT(CityWarFbRece, joinAmount, leaveTime, damage, totalBossHp, othersDamage),
    STRUCT(WarfareInfoSendVo, sAction, sResult, nSignUpBegTime, nSignUpEndTime, nVoteBegTime, nVoteEndTime,
        nFightBegTime, nFightEndTime, nParam1, nParam2, nSignUpType, sVoteLev, sNeedLev, sCurRank, sLastRank),
    STRUCT(WarfareInfoVo, nId, sRank, sUserGem, nParam1, nParam2, szUserName),
    STRUCT(WarfareInfoReceVo, sAction, sResult, nSignUpBegTime, nSignUpEndTime, nVoteBegTime, nVoteEndTime,
        nFightBegTime, nFightEndTime, nParam1, nParam2, nSignUpType, sVoteLev, sNeedLev, sCurRank, sLastRank,
        vos),
    STRUCT(WarfareGroupSendVo, action, page, pageCount),
    STRUCT(WarfarePlayerVo, index, warId, userId, level, point, score, damage, voteBySelf, voteCount,
        fightResult, param1, param2, name, unityName),
    STRUCT(WarfareGroupReceVo, action, result, myRank, myPoint, myVoteName, fightCount, voteStatus, param1,
        param2, page, pageCount, totalCount, players),
    STRUCT(WarfareRankReceVo, action, result, param1, param2, page, pageCount, totalCount, players),
    STRUCT(WarRankSendVo, action, sNum, param1, param2, param3, param4, param5),
    STRUCT(WarRankVo, id, nUserID, szName, sKillCount, sBeKillCount, unDamage, nScore, cFirstBlood,
        cKillSmallBoss, cKillBigBoss, cDestroyTower, sContinueKill, sFaction, nParam1, nParam2),
    STRUCT(WarRankReceiveVo, action, sNum, param1, param2, param3, param4, param5, rankVos),
    // DungeonMessages.h
    STRUCT(StoryFbVo, id, normalCount, normalDate, hardCount, hardDate, state, param1, param2),
    STRUCT(StoryFbReceiveVo, action, id, param1, param2, param3, param4, storyFbs),
    STRUCT(SweepVo, money, exp, type1, num1, kidnap1, randomMoney, randomExp),
    STRUCT(SweepReceiveVo, action, id, mode, param1, param2, param3, sweepVos),
    STRUCT(StoryScoreSendVo, action, fbType, fbMode, index),
    STRUCT(StoryScoreCardVo, itemType, count, isBind, index, awardType),
    STRUCT(StoryScoreReceiveVo, action, type, mode, star, money, exp, awardVec),
    STRUCT(SimpleFbSendVo, action, result, params),
    STRUCT(SimpleFbReceVo, action, result, infos),
    // ForumMessages.h
    STRUCT(PostBarKeySendVo, action, result, serverName, serverCfg, param1, param2),
    STRUCT(PostBarKeyReceVo, action, result, serverName, serverCfg, keyTime, id, vipLevel, level, name,
        accName, postBarKey),
    STRUCT(PostBarLoginSendVo, id, serverId, vipLevel, keyTime, level, accName, name, serverName, serverCfg,
        key),
    STRUCT(PostBarLoginReceVo, action, level, score, money, tipsCount, noticeCount, param1, param2, param3,
        param4, param5),
    STRUCT(PostbarSectionVo, id, name, replyCount, postCount),
    STRUCT(SectionReceVo, count, sections),
    STRUCT(PostSendVo, action, sectionId, type, page, pageCount),
    STRUCT(PostbarPostVo, id, sectionId, type, state, playerId, power, replyCount, viewCount, leftMoney,
        totalMoney, createTime, lastReplyTime, postTitle, param1, param2, param3, senderName),
    STRUCT(PostReceVo, action, param1, param2, param3, page, pageCount, totalCount, postCount, sectionName,
        postList),
    STRUCT(PostbarReplySendVo, action, param1, param2, page, pageCount),
    STRUCT(PostbarReplyVo, postId, floor, state, playerId, replyType, targetId, targetFloor, score, level,
        addMoney, replyTime, appendType, appendStr, name, serverName, targetName, content),
    STRUCT(PostbarReplyReceVo, action, dataFlag, param1, param2, sectionId, curMoney, totalMoney, hasPower,
        hostId, page, pageCount, totalCount, dataCount, sectionName, postTitle, replyList),
    STRUCT(PostbarTipsSendVo, action, param1, param2, page, pageCount),
    STRUCT(PostbarTipsVo, id, targetId, senderId, type, state, sendTime, senderName, senderServerName, title,
        content, postId, postFloor, param1, param2, param3),
    STRUCT(PostbarTipsReceVo, action, dataFlag, param1, param2, page, pageCount, totalCount, dataCount,
        tipsList),
    STRUCT(PostbarSendMsgSendVo, action, result, param1, param2, param3, param4, param5, title, content,
        appendStr),
    STRUCT(PostbarSendMsgReceVo, action, result, param1, param2, param3),
    STRUCT(PostbarRechSendVo, keyTime, money, key),
    STRUCT(PostbarRechReceVo, result, money),
    // GrowthMessages.h
    STRUCT(CheatsSendVo, action, params),
    STRUCT(CheatsOperateReceVo, action, result, params),
    STRUCT(CheatsSlotReceVo::Skill, id, slots),
    STRUCT(CheatsSlotReceVo, action, slots),
    STRUCT(CheatsInfoReceVo, action, infos),
    STRUCT(FlyRoleVo, userId, order, level, bless),
    STRUCT(FlyLunSendVo, sAction, sResult, nParam1, nParam2, nParam3),
    STRUCT(FlyLunReceVo, sAction, sResult, nParam1, nParam2, nParam3),
    // GuildMessages.h
    STRUCT(UnitySendVo, action, result, userId, targetId, param1, param2, param3, param4, param5,
        stringArray),
    STRUCT(UnityReceiveVo, action, result, userId, targetId, param1, param2, param3, param4, param5,
        stringArray),
    STRUCT(GetUnityInfoReceiveVo, action, result, unityId, leaderId, unityLevel, unityGrow, unityMoney,
        memberAmount, warScore, buildBaseLevel, buildBookstoreLevel, buildShopLevel, buildStorageLevel,
        proffer, historyProffer, rank, unityName, leaderName, unityPost),
    STRUCT(UnityListItemVo, id, level, num, power, leaderName, unityName, isRequest, isAlly, isRequestAlly),
    STRUCT(UnityRequestJoinListItemVo, id, level, job, sex, rank, time, isOnline, power, profValue,
        maxProfValue, name),
    STRUCT(UnityListReceiveVo, totalCount, currentPage, list),
    STRUCT(UnityRequestJoinReceiveVo, totalCount, currentPage, list),
    STRUCT(GetUnityListReceive, record, kind),
    STRUCT(GetUnityRequestJoinListReceive, record, kind),
    STRUCT(UnityLogsReceive, record, unityId),
    // GuildServiceMessages.h
    STRUCT(UnityDepotSendVo, action, items, userIds),
    STRUCT(UnityDepotReceiveVo, action, result, items),
    STRUCT(UnityDepotMemberSendVo, action, pageNum, count),
    STRUCT(UnityDepotMemberReceVo, action, result, pageNum, totalCount, curCount, members),
    STRUCT(UnityStoreSendVo, action, itemType, param1, param2, param3),
    STRUCT(UnityStoreReceVo, action, result, items, param1, param2, param3),
    STRUCT(UnityMeritVo, type, level, unNeedProff, unNeedGood),
    STRUCT(UnityMeritSendVo, action, result, sNum, param1, type, level, unNeedProff, unNeedGood),
    STRUCT(UnityMeritReceiveVo, action, result, param1, unityMeritVos),
    STRUCT(UnityHelpVo, idUser, nLev, nLookface, carId, type, nParam1, nParam2, startTime, strArray),
    STRUCT(UnityLandVo, mapId, unityId, unityName, unityLevel, landLife),
    STRUCT(UnityLandReceVo, lands),
    STRUCT(UnityActivityInfoSendVo, action, result, activityType),
    STRUCT(UnityActivityInfoReceVo, action, result, activityType, endSecond, amounts),
    // ItemMessages.h
    STRUCT(ItemChildSendVo, id, amont),
    STRUCT(ItemSendVo, action, param1, param2, param3, param4, itemChildSendVos),
    STRUCT(OperateItemReceiveVo, action, param1, param2, param3, param4, items),
    STRUCT(ItemDetailReceive, record),
    STRUCT(BuildEquipItem, id, amount),
    STRUCT(BuildEquipSendVo, action, eId, param, items),
    STRUCT(BuildEquipReceiveVo, action, eId, param, items),
    STRUCT(StoreLimitSendVo, action, id, num, type),
    STRUCT(StoreLimitReceiveVo, action, error, items),
    STRUCT(NpcShopReceiveVo, action, npcId, npcType, npcName, items),
    // LoginMessages.h
    STRUCT(AccLoginVo, userName, gameSocketLine),
    STRUCT(AccLoginReceiveVo, idAccount, serverTicket, gsIndex, gameListStr),
    STRUCT(GameServerLogin, idAccount, serverTicket, paramStr1),
    STRUCT(ServerLoginReceiveVo, roles),
    STRUCT(CreateRoleSendVo, name, sex, accountId),
    STRUCT(CreateRoleReceVo, name, idAccount, result),
    STRUCT(RoleOperteSendVo, nAccount, nId, nStatus),
    STRUCT(RoleOperteReceiveVo, nAccount, nId, nStatus),
    STRUCT(MsgLoginActionVo, action, result, param1, param2, param3, param4, param5, param6),
    STRUCT(MsgLoginActionReceiveVo, action, result, param1, param2, param3, param4, param5, param6),
    STRUCT(KickPlayerReceVo, reason),
    STRUCT(RenameInfoSendVo, sAction, sResult, nId, nParam1, szNewName),
    STRUCT(RenameInfoReceVo, sAction, sResult, nId, nParam1, szNewName),
    STRUCT(RenameReceVo, action, id, param1, param2, param3, param4, newName),
    STRUCT(DataSaveSendVo, action, params),
    STRUCT(DataSaveReceiveVo, action, params),
    // MailMessages.h
    STRUCT(MailListSendVo, action, pageNum, pageCount),
    STRUCT(MailListReceiveVo, action, pageNum, totalCount, unReadNum, mails, ids),
    STRUCT(MailSendVo, action, mailId, targetId, targetName, subject, context),
    STRUCT(MailReceiveVo, action, mail),
    // PetCardMessages.h
    STRUCT(PetCardSendVo, action, result, data1, data2, data3, data4, data5, params),
    STRUCT(PetCardOperateReceVo, action, result, data1, data2, data3, data4, data5, params),
    STRUCT(PetCardVo, cardId, cardType, position, star, level, skillLevel, exp, hp, mp, att, def, param1,
        param2, param3, param4, param5),
    STRUCT(PetCardListReceVo, action, result, userId, cards),
    // PetMessages.h
    STRUCT(PetHoroSendVo, action, errorCode, param1, param2, param3, param4, nEudemonGhostWhite,
        nEudemonGhostGreen, nEudemonGhostBlue, nEudemonGhostPurple, nEudemonGhostGold, horoItems),
    STRUCT(PetHoroScopeReceVo, action, errorCode, param1, param2, param3, param4, nEudemonGhostWhite,
        nEudemonGhostGreen, nEudemonGhostBlue, nEudemonGhostPurple, nEudemonGhostGold, horoItems),
    STRUCT(PetEudemonAction, pets),
    STRUCT(PetDetailRece, record),
    STRUCT(PetAttVo, id),
    STRUCT(MriageVo, owenerId, type, endTime, param1, param2),
    STRUCT(MriageReceiveVo, action, ownerId, param1, param2, param3, mriages),
    // QuizMessages.h
    STRUCT(QuizMainSendVo, action, result, param1, param2, param3),
    STRUCT(QuizMainReceVo, action, result, param1, param2, param3, param4, param5, param6, param7, param8,
        param9, param10, param11),
    STRUCT(QuizQuestionReceVo, num, title, answer1, answer2, answer3, answer4, key1, key2, key3, key4),
    STRUCT(QuizRankPlayerReceVo, id, name, score),
    STRUCT(QuizRankRece, players),
    // RankMessages.h
    STRUCT(RankSendVo, action, type, page, param1, param2),
    STRUCT(RankReceiveVo, action, page, type, param1, param2, rankArr),
    STRUCT(RankExtendSendVo, action, result, type, rank, params),
    STRUCT(RankExtendReceiveVo, action, result, type, rank, params),
    STRUCT(RankActivitySendVo, action, result),
    STRUCT(RankActivityReveCellVo, activityType, startTime, endTime),
    STRUCT(RankActivityReceVo, action, result, cell),
    STRUCT(RankActivityDetailSendVo, action, result, activityType),
    STRUCT(RankActivityDetailReceVo, action, result, activityType, beginTimeSecond, endTimeSecond, cell),
    // RodeoMessages.h
    STRUCT(RodeoVo, id, maxRank, rank, level, sex, lookface, streak, szName),
    STRUCT(RodeoReceiveVo, action, id, result, param1, param2, param3, param4, rodeos),
    STRUCT(RodeoLogSendVo, action, sNum, param1, param2, param3, param4),
    STRUCT(RodeoLogVo, id, idUser, idTarget, sOldRank, sNewRank, nResult, nTime, szName, szTargetName,
        nParam1, nParam2),
    STRUCT(RodeoLogRecVo, action, param1, param2, param3, param4, rodeoLogs),
    STRUCT(PuzzleSendVo, action, params),
    STRUCT(PuzzleReceiveVo, action, result, params),
    STRUCT(PuzzleLogReceiveVo, action, logVec),
    // RoomMessages.h
    STRUCT(MultiplayerSendVo, action, result, params),
    STRUCT(MultipPlayerReceive, action, result),
    STRUCT(MultipPlayerRoomListInfoVo, roomId, currentNum, totalNum, loaderName),
    STRUCT(MultipPlayerRoomListReceiveVo, mapType, mapMode, enterCount, enterMax, currentPage, pageNum,
        totlePage, list),
    STRUCT(MultipPlayerRoomInfoVo, id, isReady, level, lookFace, userName, mapName),
    STRUCT(MultipPlayerRoomInfoReceive, roomId, maxPlayerNum, leaderName, players),
    STRUCT(BossDetailReceiveVo, action, id, status, name, sex, firstKillName),
    STRUCT(BossTimeSendVo, action, result, aliveBossNum, page, vec),
    STRUCT(BossTimeReceiveVo, action, result, aliveBossNum, page, vec),
    // SceneMessages.h
    STRUCT(PlayerWalkVo, id, tileX, tileY, dir1, dir2, action),
    STRUCT(PlayerWalkReceiveVo, id, tileX, tileY, dir1, dir2, action),
    STRUCT(PlayerWalkActionReceiveVo, action, prarm, id, tileX, tileY),
    STRUCT(MapItemSendVo, action, id, index),
    STRUCT(MapItemReceiveVo, action, id, tileX, tileY, time, items),
    STRUCT(ReceMask, mask),
    STRUCT(RelifeReceive, record),
    // SmallActionMessages.h
    STRUCT(PlayerSmallActionSendVo, action, params),
    STRUCT(PlayerSmallActionReceiveVo, action, result, params),
    // SocialMessages.h
    STRUCT(TeamSendVo, action, playerId, targetId, palyerName, targetName, param1, param2, param3, param4),
    STRUCT(TeamActionReceiveVo, action, usLev, usPro, todoParam, playerid, mapid, id, playerName, targetName),
    STRUCT(TeamVo, isOnline, isLeader),
    STRUCT(TeamInfoReceiveVo, action, teamId, status, members, appmembers),
    STRUCT(TeamPositionVo, memberId, mapId, memberPositionX, memberPositionY, memberName),
    STRUCT(TeamPosition, members),
    STRUCT(TeamChangeSceneReceiveVo, id, teamId, leaderId, teamHp, teamMaxHp, teamMp, teamMaxMp, param1,
        param2),
    STRUCT(FriendSendVo, action, friendId, reply, param1, param2, paramStr),
    STRUCT(FriendReceiveVo, action, friend_),
    // StallMessages.h
    STRUCT(StallSendVo, action, result, ownerID, playerID, param1, param2, param3, param4, item),
    STRUCT(StallReceiveVo, action, result, ownerID, playerID, param1, param2, param3, param4, msg),
    // Records describe themselves, but for their lists of other records.
    STRUCT(config::MailVo, items),
    STRUCT(config::PetVo, pokers),
    STRUCT(config::PlayerDetailVo, equips),
    STRUCT(config::UnityLogsReceiveVo, list),
};

// Serves both directions, from name to id and from id to name, which is why it is a plain array
// searched from the front and not a map with one key. Its order matters where two rows agree in
// the value looked for, since the first then wins, and the rows of Protocol stand before those of
// PostBarProtocol. It is independent of structs: a message entered here but not there has a name
// but no fields, while one entered there alone has fields that can be read but is printed as a
// number.
static const std::pair<std::string_view, uint16_t> ids[] = {
    EACH(ID, Protocol, MSG_CREATEROLE, PLAYER_CHAT, USER_INFO, MSG_ITEMINFO, OPERATE_ITEMS, PLAYER_ACTION,
        PLAYER_INFO, MSG_NAME, USER_ATT, FRIEND_ACTION, MSG_INTERACT, TEAM_ACTION, TEAM_INFO, TEAM_POSITION,
        MSG_DESIGNATION, MSG_GAMEBET, MSG_ROLEOPERTE, LOGIN_ACCSERVER_REVEIVE, LOGIN_ACCSERVER,
        GAMESERVER_INFO, TRADE_INFO, MSG_CONTEST, MSG_DATASAVA, MSG_NEWCARD, MSG_ENCRYPT, MSG_GAMEHINT,
        MSG_MASKS3, MSG_ACTIVITY_VALUE, CHALL_CP, CHALL_AWARD, MSG_QUERY_RANK_ACTIVITY,
        MSG_QUERY_RANK_ACTIVITY_DETAIL, PLAYER_MAPITEM, STORAGE_OPERATE, MSG_SKILLACTION, MSG_MAGICEFFECT,
        MSG_CREATE_FACTION, MSG_MENBERLIST_FACTION, MSG_INFO_FACTION, PET_EUDEMON, MSG_PET_EUDEMON,
        MSG_PET_INFO_ALL, MSG_INFOSUB_FACTION, MSG_STALL, MSG_LOGIN_ACTION)
    EACH(ID, Protocol, PLAYER_SMALL_ACTION, MSG_CHAT_EXTEND, MSG_RECHAWARD, MSG_SKILL_CHEATS_SLOT,
        MSG_SKILL_CHEATS_INFO, MSG_SKILL_CHEATS_OPERATE, MSG_QUIZ_QUESTION, MSG_QUIZ_RANK, MSG_QUIZ,
        MSG_UNITY_ACTIVITY_INFO, MSG_UNITY, MSG_UNITY_LOGS, MSG_UNITY_REQUEST_JOIN_LIST, MSG_UNITY_LIST,
        MSG_UNITY_INFO, MSG_UINTY_MERIT, MSG_UNITY_LAND, MSG_UNITY_STORE, MSG_UNITY_DEPOT_REQUEST,
        MSG_UNITY_DEPOT_MEMBER, MSG_UNITY_DEPOT_RECE, MSG_PETCARD_OPERATE, MSG_PETCARD, MSG_POKER_FIGHT,
        MSG_POKER_STEP, MSG_POKER_BOSS, MSG_POKER_INVITE, MSG_KAPLA_INVITE, MSG_KAPLA_INFO, MSG_NPCDIALOG,
        MSG_PET_ATT, MSG_ITEMATT, MSG_RANKEXTEND, MSG_COOLDOWN, MSG_TOPLIST, MSG_BUFF, MSG_TASK, MSG_EQUIP,
        MSG_MARKET, MSG_MAIL, MSG_MARRY, MSG_AUTO_PLAY, MSG_SALON, MSG_PLAYDETAIL, MSG_NPCSHOP)
    EACH(ID, Protocol, MSG_LIST_FACTION, RAND_NPC_SHOP, TEAM_SERCHTEAM, MSG_ARENA, FACTION_LOG, MSG_RODEO,
        MSG_CLIQUE_RANK, NEW_CARD_AWARD, MSG_MULTIP_PLAYER, MSG_MULTIP_PLAYEER_ROOM_LIST,
        MSG_MULTIP_PLAYER_ROOM_INFO, MSG_RENAME, MSG_ROLEEXTEND, MSG_MARRY_OPEART, MSG_MARRY_INFO,
        MSG_WARFARE_GROUP, MSG_WARFARE_INFO, MSG_WARFARE_RANK, MSG_FLY_ROLE, MSG_FLY_LUN, PLAYER_WALK,
        PLAYER_WALK_RETURN, TEAM_CHANGE_SCENE, MSG_PET_HORO, PLAYER_SKILL_SYNC, MSG_MRIAGE, MSG_STORYFB,
        MSG_STORY_SWEEP, MSG_GET_LIMIT_DATA, MSG_MAILLIST, MSG_KICK_PLAYER, MSG_RODEO_LOG, MSG_COINS_TREE,
        MSG_COINS_TREE_RECORD, PUZZLE_ACTION, PUZZLE_LOG, MSG_WAR_RANK, BOSS_DETAIL, BOSS_UPDATE_TIME,
        MSG_RELIFE, ONLINE_AWRAD, SYS_AWRAD, SIMPLE_FB, STORY_PASS_AWARD, MSG_UNITY_HELP)
    EACH(ID, Protocol, MSG_CITY_WAR_FB, MSG_MENTOR_SHIP, MSG_MENTOR_LIST, MSG_MENTOR_OPERATE_RESULT,
        MSG_UNITY_LEAGUE_SIGNINFO, MSG_SERVER_ERROR, MSG_UNITY_LEAGUE_PROCESS, MSG_POSTBAR_KEY)
    EACH(ID, PostBarProtocol, MSG_LOGIN, MSG_SENDMSG, MSG_LOGINRECE, MSG_REPLYLIST, MSG_POSTLIST, MSG_SECTION,
        MSG_TIPSLIST, MSG_RECH)
};
// clang-format on

Members membersOf(const std::type_info& type, void* address) {
    // Starts empty and stays so for a type without an entry, which is no error here. The callers
    // show it in different ways: read returns a record without these members, eachMember goes on
    // to the described fields if there are some, and write, when no described field fits either,
    // throws its Failure with the names it does know. An empty record from fieldsOf is thus the
    // sign that a message has no STRUCT entry yet.
    Members members;
    // The lookup goes by the exact type. A struct derived from an entered one does not find its
    // base's entry and needs its own, as RenameInfoSendVo and RenameInfoReceVo each have one for
    // the same fields. The function found casts `address` to that type without a check, so type
    // and address must belong to the same object. For the records in config that describe
    // themselves, such as MailVo, this adds just the lists named at the end of structs. The map is
    // built during static initialization, so initializers of other static objects must not call
    // this.
    if (const auto found = structs.find(type); found != structs.end()) found->second(address, members);
    // The slots hold addresses and not values. They are good as long as the object lives and its
    // fields stay where they are, so they should be fetched anew rather than kept, above all for
    // the entries of a list, which may move when it is lengthened. That is why writeList takes its
    // entries again after asking for a longer list, and why write and eachMember call this for the
    // struct at hand each time.
    return members;
}

// Takes the bare name of the constant, in its exact spelling: "MSG_BUFF" is found, but "msg_buff",
// "Protocol::MSG_BUFF" and the empty text are not. Digits are not read as a number either, so what
// messageName returns for an id without a name cannot be turned back into the id here. A constant
// that exists in net::Protocol but has no row in ids counts as unknown, so a new message needs its
// row before scripts can name it.
std::optional<uint16_t> messageId(std::string_view name) {
    // Compares whole names, so "MSG_LOGIN" passes over MSG_LOGIN_ACTION, which stands earlier in
    // the list, and stops at the row of PostBarProtocol. Since the class is not part of the name,
    // a constant of the same name in both classes would be reachable for Protocol alone. The
    // search walks through the rows one by one, which suits names looked up now and then rather
    // than for every message in a busy loop.
    for (const auto& [known, id] : ids)
        if (known == name) return id;
    // An empty optional instead of 0, because 0 is itself a possible uint16_t and could not be
    // told from a real id. The caller has to test the result before using it, as reading an empty
    // optional through * is undefined, while value() throws.
    return {};
}

// Has an answer for every id and so suits logs and error texts, where an unknown message must not
// cause a second error. The result is either a name that messageId accepts or, for an id without a
// row, its digits, which messageId does not accept. Code that needs to tell the two apart should
// not judge by the text but look for the name with messageId and see whether it finds one.
std::string messageName(uint16_t id) {
    // If two constants had the same number, the one listed first would be printed for both, so the
    // name shown could differ from the one a script used, though messageId gives the same id for
    // either. The same holds between the classes: a number used in both Protocol and
    // PostBarProtocol appears under its Protocol name. Where such a pair is entered, the name that
    // should be shown has to stand first.
    for (const auto& [name, known] : ids)
        if (known == id) return std::string(name);
    // The id in decimal digits, with no prefix: an id of 65000 without a row comes out as "65000".
    // The uint16_t is widened to int on the way, so the upper half of its range does not turn
    // negative.
    return std::to_string(id);
}

} // namespace world
