// The map window: a map beside the list of what is on it, or the picture of the world.
#pragma once

#include "engine/Vector2.h"
#include "widgets/View.h"

namespace modules::map {

class MapPane;
class MapTabList;
class WorldMap;

class MapWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "MapWindow";

    MapWindow();
    ~MapWindow() override;
    void construct() override;

    void showRegionMap(int32_t mapId);
    // These do nothing while the world is shown.
    void playerSelfWalk();
    void refreshTeamPos();
    void goToClickPoint(engine::Cell cell);

private:
    enum class Page { current, world, region };

    void showHerosMap();
    void showWorld();
    void setPage(Page page);

    Page page_ = Page::current;
    int32_t mapId_ = 0; // on the map page
    Ref<YellowButton> toggle_;
    Ref<UiPage> mapPage_;
    Ref<MapTabList> entries_;
    Area paneArea_;
    Ref<MapPane> pane_;
    Ref<WorldMap> world_; // made when it is first shown
};

} // namespace modules::map
