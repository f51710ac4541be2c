// The player's settings: what the scene hides, the sound, and which invitations are answered automatically.
// LocalStorageManager loads and saves them.
#pragma once

namespace stores {

struct SetupData {
    SetupData() = delete;

    inline static bool isHideRole = false;           // other players
    inline static bool isHidePet = false;            // friendly players, and towers of the own guild
    inline static bool isHideMonster = false;        // common monsters
    inline static bool isHideMount = false;          // other players' mounts
    inline static bool isHideSceneAnimation = false; // effects of the map
    inline static bool isSound = false, isBgSound = true;
    inline static double soundVolume = 0, bgSoundVolume = 0; // 0 to 1
    inline static bool isAutoAgreeTeam = false, isAllowAddFriend = false;
    inline static bool isLowFlow = false; // fewer messages; the only setting that a logout keeps

    static void dispose() {
        isHideRole = isHidePet = isHideMonster = isHideMount = isHideSceneAnimation = false;
        isSound = isBgSound = isAutoAgreeTeam = isAllowAddFriend = false;
        soundVolume = bgSoundVolume = 0;
    }
};

} // namespace stores
