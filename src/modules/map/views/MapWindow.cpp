/*
 * Switches one window between a map page, with its pane and list, and the picture of the world.
 * All changes of page go through setPage, which keeps visibility, title and button label in step.
 * The list is kept and refilled for another map, while the pane is built anew. Walk and team
 * updates are passed on to the current pane.
 */
#include "modules/map/views/MapWindow.h"

#include "config/StaticRecords.h"
#include "engine/GameScene.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/map/views/MapPane.h"
#include "modules/map/views/MapTabList.h"
#include "modules/map/views/WorldMap.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/Seek.h"
#include "stores/CustomPools.h"

namespace modules::map {

using config::Pools;

MapWindow::MapWindow() : NormalWindow("当前地图") {}
// Defined here because the header only declares the pane, list and world types, which are complete
// in this file.
MapWindow::~MapWindow() = default;

void MapWindow::construct() {
    NormalWindow::construct();
    const double margin = Layout("map", "current").number("vMargin");
    mapPage_ = add<UiPage>(area());
    place(mapPage_->add<Background>("SubBg20")).fill(mapPage_->area());
    place(mapPage_->add<Background>("Frame1")).fill(mapPage_->area());
    paneArea_ = mapPage_->area().inset(margin);
    // The cut takes the list's column and a margin off paneArea_, and what remains is the place
    // for each later pane.
    entries_ = mapPage_->add<MapTabList>(paneArea_.cutLeft(MapTabList::usualWidth(), margin));
    place(mapPage_->add<Background>("Frame1")).fill(paneArea_.inset(-2));

    toggle_ = add<YellowButton>("世界地图", fontSize());
    toggle_->setName("mapToggle");
    place(toggle_)
        .size(toggle_->width(), closeButton_->height() - margin)
        .leftOf(closeButton_, 3 * margin)
        .centreY(closeButton_);
    // From the world the button leads to the hero's map, even if another region was open before.
    toggle_->onClick(this, [this] { page_ == Page::world ? showHerosMap() : showWorld(); });
    // Makes the first pane, which later calls use without a null test.
    showHerosMap();
}

void MapWindow::showHerosMap() {
    showRegionMap(Pools::scene ? Pools::scene->mapResRealId() : 0);
}

void MapWindow::showRegionMap(int32_t mapId) {
    // Without a scene there is nothing to compare with, and the map counts as the hero's.
    const bool isHeros = !Pools::scene || mapId == Pools::scene->id || mapId == Pools::scene->mapResRealId();
    setPage(isHeros ? Page::current : Page::region);
    mapId_ = mapId;

    // A copy of another map has that one's inhabitants.
    const config::MapConfigVo* const row = stores::CustomPools::staticData().mapConfig.find(mapId);
    // A row with offset 3 and scene 120 lists the inhabitants of 120, while the pane still gets
    // mapId.
    const auto region = CurrentMapLogic::getCurMapInfoById(row && row->offset > 0 ? row->scene : mapId);
    entries_->setData(region);
    drop(pane_);
    pane_ = mapPage_->add<MapPane>(paneArea_, mapId, region);
    // For another region tapped stays unset, so touching that picture starts no walk.
    if (isHeros) pane_->tapped = {this, &MapWindow::goToClickPoint};
}

void MapWindow::showWorld() {
    if (!world_) world_ = add<WorldMap>(area());
    setPage(Page::world);
}

void MapWindow::setPage(Page page) {
    page_ = page;
    const bool isWorld = page == Page::world;
    mapPage_->setVisible(!isWorld);
    // During construct the world has not been made yet.
    if (world_) world_->setVisible(isWorld);
    setTitle(isWorld ? "世界地图" : page == Page::region ? "区域地图" : "当前地图");
    toggle_->setLabel(isWorld ? "当前地图" : "世界地图");
}

void MapWindow::playerSelfWalk() {
    if (page_ != Page::world) pane_->playerSelfWalk();
}

void MapWindow::refreshTeamPos() {
    if (page_ != Page::world) pane_->showTeamPos();
}

void MapWindow::goToClickPoint(engine::Cell cell) {
    constexpr uint32_t noAction = 0;
    if (page_ == Page::world) return;
    scene::Seek::moveTo(page_ == Page::region ? mapId_ : scene::SceneLogic::getRealMapId(), cell, noAction);
    pane_->beginWalk();
}

} // namespace modules::map
