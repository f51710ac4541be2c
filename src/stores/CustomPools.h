// The registry of the stores: what the servers said, by feature. Each is made when it is first asked for.
//
//     if (const PlayerVo* hero = CustomPools::customRoles().hero()) level = hero->level;
#pragma once

#include "config/Pools.h"

namespace stores {

class BagCustomItems;
class BuffRoles;
class ConsignItems;
class CustomRoles;
struct EctypeRoles;
struct FlyRoles;
class FriendCustomRoles;
struct KaplaCustomPools;
class LoginPrizeData;
struct MentorPools;
class MountCustomRoles;
class MultiplayerPools;
class NpcShopCustomItems;
class OnlinePools;
class PetCardRoles;
struct PetCustomRoles;
class PokerDreamRoles;
class PuzzleData;
class QuizDataPools;
class RechAwardPools;
class RodeoCustomRoles;
class RoleCustomItems;
class Scripts;
class SimpleFbCustom;
class SkillCustomPools;
class StoryFbRoles;
class TeamCustomRoles;
class UnityCustonRoles;
class WarRoles;
class WarfarePools;
struct WorldBossData;

// Each accessor is defined beside its store.
struct CustomPools {
    CustomPools() = delete;

    // Layer of the actors of cut-scenes. Start-up sets it.
    inline static engine::Canvas* theaterCavans = nullptr;

    static CustomRoles& customRoles();          // the hero and everybody in view; also the engine's role pool
    static BuffRoles& buffRoles();              // buffs by role
    static SkillCustomPools& skills();          // skills and skill books
    static BagCustomItems& bagCustomItems();    // the hero's bag
    static RoleCustomItems& roleCustomsItmes(); // what the hero wears
    static NpcShopCustomItems& npcShopCustomItems();
    static ConsignItems& consignItems(); // the market
    static PetCustomRoles& petCustomRoles();
    static MountCustomRoles& mountCustomRols();
    static PetCardRoles& petCardsPools();
    static PokerDreamRoles& pokerDreamRoles(); // card battles
    static FlyRoles& flyRoles();               // ascension
    static KaplaCustomPools& kaplaCustomPools();
    static FriendCustomRoles& friendCustomRoles();
    static TeamCustomRoles& teamCustomRoles();
    static MentorPools& mentorPools();
    static UnityCustonRoles& unityCustomRoles(); // the guild
    static WarRoles& warRoles();
    static WarfarePools& warfarePools();
    static StoryFbRoles& storyFbRoles();
    static EctypeRoles& ectypeRoles();
    static SimpleFbCustom& simpleFb();
    static MultiplayerPools& multiplayerPools(); // rooms of dungeons for three
    static RodeoCustomRoles& rodeoRoles();       // ranking challenge
    static PuzzleData& puzzleData();             // treasure-hunt board
    static QuizDataPools& quizPools();
    static WorldBossData& worldBossData();
    static OnlinePools& onlinePools(); // awards for time online
    static RechAwardPools& rechAwardPools();
    static LoginPrizeData& loginPrizeData();

    static Scripts& scripts(); // of cut-scenes
    static config::StaticData& staticData() { return config::Pools::staticData(); }

    // At logout: empties every store that belongs to an account.
    static void clearResetData();
    // Forgets the hero and what he has, before a login whose answers only add to it.
    static void clearBelongings();
};

} // namespace stores
