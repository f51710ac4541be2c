// What kind of place a map is. Many rules hang on it: where one may fight, what the main screen shows, which
// features are refused. Kinds overlap: the arena is a dungeon, too.
#pragma once

#include <cstdint>

namespace modules::scene {

struct SceneLogic {
    SceneLogic() = delete;

    // Of a row of the map table; 0 is the map on which the hero is.
    static bool isInNormalScene(int32_t id = 0) { return isIn(id, 1001, 1999); } // in the open
    static bool isInFbScene(int32_t id = 0) { return isIn(id, 2001, 2999); }     // dungeons
    static bool isInStoryFb(int32_t id = 0) { return isIn(id, 2000, 2200); }
    static bool isInSimpleFb(int32_t id = 0) { return isIn(id, 2001, 2010); }
    static bool isInRodeoScene(int32_t id = 0) { return isIn(id, 2999); }     // arena
    static bool isInWarScene(int32_t id = 0) { return isIn(id, 1980, 1989); } // guild league
    static bool isInClique(int32_t id = 0) { return isIn(id, 1998); }         // a boss for a party
    static bool isOutCityWar(int32_t id = 0) { return isIn(id, 1501); }
    static bool isInCityWar(int32_t id = 0) { return isIn(id, 1502); }
    static bool isCityWarScene(int32_t id = 0) { return isIn(id, 1501, 1502); } // one of these two
    static bool isFbCityWar(int32_t id = 0) { return isIn(id, 1503); }
    static bool isPrisonScene(int32_t id = 0) { return isIn(id, 1600); }
    static bool isMateScene(int32_t id = 0) { return isIn(id, 1601); } // weddings
    static bool isKalpaScene(int32_t id = 0) { return isIn(id, 1602); }
    static bool isWarfareScene(int32_t id = 0) { return isIn(id, 1800); } // martial tournament
    static bool isUnityActiveMap(int32_t id = 0) { return isIn(id, 1881, 1889); }
    static bool isMainScene(int32_t id = 0) { return isIn(id, 1003); } // the main city

    static bool isPeaceScene();
    static bool isNoPKScene() { return isPrisonScene(); }
    static bool isPKScene() { return isWarfareScene(); }
    static bool isTransformScene() { return isInRodeoScene() || isWarfareScene(); }
    static bool isFireWorkScene(int32_t id = 0) { return isMainScene(id) || isMateScene(id); }

    // What the main screen shows there: tasks, the panel of a dungeon, that of a guild's activity.
    static bool isShowTaskFollow();
    static bool isShowEctype();
    static bool isOtherEctype() { return isUnityActiveMap(); }

    static bool isAttackStatu(); // the hero has fought within the last seconds

    // The map as travellers name it: one that borrows another's place goes by that one's id.
    static int32_t getRealMapId();

private:
    static bool isIn(int32_t id, int32_t first, int32_t last);
    static bool isIn(int32_t id, int32_t only) { return isIn(id, only, only); }
};

} // namespace modules::scene
