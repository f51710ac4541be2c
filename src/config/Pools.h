// The engine's shared objects. Each slot is filled once at start-up by whoever owns the object, then only
// read.
#pragma once

#include "config/Items.h"
#include "config/Roles.h"
#include "config/StaticData.h"

namespace engine {
class Camera;
class Canvas;
class EffectScene;
class GameScene;
class Resource;
} // namespace engine

namespace config {

struct Pools {
    Pools() = delete;

    inline static engine::Resource* resource = nullptr; // resource queue
    inline static engine::Camera* camera = nullptr;
    inline static Roles* roles = nullptr;
    inline static Items* items = nullptr;
    // From the application's start on.
    inline static engine::GameScene* scene = nullptr;     // map layer
    inline static engine::EffectScene* effects = nullptr; // layer of the map's effects
    inline static engine::Canvas* roleCanvas = nullptr;   // layer of the roles

    // The static tables: always there, empty until they are loaded.
    static StaticData& staticData();
};

} // namespace config
