// The ground of the current map: one picture, or tiles that are read as the view moves.
#pragma once

#include "engine/Interfaces.h"
#include "engine/SceneCookies.h"
#include "platform/animation/IAnimatable.h"
#include "platform/core/Callback.h"
#include "platform/display/Container.h"
#include "platform/io/Folder.h"

#include <deque>

namespace engine {

class GameScene final : public platform::Container, public IMove, public platform::IAnimatable {
public:
    static constexpr int TILESIZE = 300;

    // Entering a map goes in three steps: initlize() reads its grid and its picture, then `initilized` is
    // called. The owner puts the hero on the map and calls preLoader(), which reads the tiles in view; then
    // `completed` is called. Instead of either, `failed` is called once when the map is unknown or its grid
    // cannot be read.
    platform::Callback<> initilized, completed, failed;
    void initlize(int sceneId, int mapId);
    void preLoader();
    // Shows another map folder, for the length of a cut-scene. The callback comes in any case.
    void changeMapRes(int resourceId, platform::Callback<> onComplete = {});
    // Lets go of all pictures.
    void distoryMap();
    // Leaves the map.
    void clear();

    int id = 0;                                        // of the scene that was entered; 0: none
    int mapResRealId() const { return mapResRealId_; } // row of the map table
    int prvRealMapResId() const { return prvRealMapResId_; }
    int mapResId() const { return mapResId_; } // folder of the map
    int prvMapResId() const { return prvMapResId_; }
    // While a map is entered or left.
    bool lock() const { return lock_; }
    // What the current map adds to the ids of its NPCs.
    uint32_t getOffset() const;

    // A move of the view.
    void move(int x, int y) override;
    platform::Point place() const override { return {x(), y()}; }
    // Reads the next tile.
    void advanceTime(double seconds) override;

    void construct() override;

private:
    void complete();
    void countTiles();
    void load();
    void show(Cell tile, platform::PixelData pixels);
    std::string folderOf(int resourceId) const;

    bool lock_ = true, freeze_ = false;
    int mapResRealId_ = 0, prvRealMapResId_ = 0, mapResId_ = 0, prvMapResId_ = 0;
    int shownFolder_ = 0; // of mapResId, or of a cut-scene
    int visit_ = 0;       // counts what was entered and left; results of older reads are dropped
    platform::Ref<SceneCookies> sceneCookies_;
    std::deque<Cell> tileStack_;
    bool loading_ = false;
};

} // namespace engine
