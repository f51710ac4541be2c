// The frame table: how fast things move, and how each kind of sprite sheet is laid out and played.
#pragma once

#include "platform/display/Geometry.h"

#include <cstdint>
#include <span>
#include <string_view>

namespace engine {

struct FrameConfig {
    FrameConfig() = delete;

    static constexpr int fps = 30; // frames of the stage in a second; each is one tick

    // Pixels in a tick.
    static constexpr uint32_t MOVESTEP_GROUND = 7;
    static constexpr uint32_t MOVESTEP_MOUNT_1 = 9;
    static constexpr uint32_t MOVESTEP_JUMP = 24;
    static constexpr uint32_t JUMPMAXDIST = 8; // cells

    static constexpr uint32_t getSpeed(int mountType) {
        return mountType == 0 ? MOVESTEP_GROUND : MOVESTEP_MOUNT_1;
    }
    static constexpr uint32_t getJumpSpeed() { return MOVESTEP_JUMP; }

    // Where a direction begins in the list of a sheet's frames. Directions to the left (1, 4, 7) begin where
    // their counterparts to the right do, and are drawn mirrored.
    struct Direction {
        uint8_t code, firstFrame;
    };
    // How one action of a kind is played. Its clips are named by the action and the direction's code.
    struct Entry {
        std::string_view key, action;
        int rate;                              // ticks for each frame; 0: the effect's own record says it
        int frameCount;                        // of each direction; 0: all frames of the sheet
        int loop;                              // times; -1: for ever
        std::span<const Direction> directions; // none: one clip without a direction
        bool useTurn = false;                  // a second, mirrored clip is wanted: the action with a "1"
    };
    struct Kind {
        std::string_view name, id;
        std::span<const Entry> entries;
        const Entry* entry(std::string_view key) const; // null when there is none
    };
    // The kind that a sheet names, or null.
    static const Kind* kind(std::string_view name);

    // The point of a sheet's canvas that lies on the object's place, by the kind's id.
    static platform::Point offset(std::string_view id);

    // What a body model can do, by its type.
    struct ModelInfo {
        int modelType;
        bool useMount;      // shows the mount
        uint32_t maxAttack; // attack clips that take turns
        bool useJump;       // jumps in an arc, not straight
        bool useWeapon;     // has a layer for the weapon
    };
    static const ModelInfo& modelInfo(int modelType);
};

} // namespace engine
