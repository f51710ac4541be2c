/*
 * Places a button for each region on the picture of the world once that has loaded, and marks the
 * region where the hero is. A button leads to offerRegion, which asks whether to travel there or
 * to look at its map. Travel goes to MapNetLogic, and looking raises an event.
 */
#include "modules/map/views/WorldMap.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/MapEvent.h"
#include "engine/GameScene.h"
#include "modules/map/MapNetLogic.h"
#include "modules/update/LitePackage.h"
#include "stores/CustomPools.h"
#include "widgets/Effects.h"

namespace modules::map {

using config::Pools;

void WorldMap::construct() {
    UiPage::construct();
    setName("worldMap");
    place(add<Background>("SubBg20")).fill(area());
    place(add<Background>("Frame1")).fill(area());
    source_.load(this, imageUrl("scene/bigMap"),
                 [this](const Ref<platform::Bitmap>& bitmap) { show(bitmap); });
}

void WorldMap::show(const Ref<platform::Bitmap>& bitmap) {
    constexpr int32_t hereEffect = 2000005, hereRate = 6, endless = -1;
    const auto picture = add<Picture>(bitmap);
    const Area room = area().inset(Layout("map", "world").number("pad"));
    // A picture that fits keeps its own size.
    if (picture->width() > room.width || picture->height() > room.height)
        place(picture).size(room.width, room.height);
    place(picture).centre(room);

    // Made once, but added to the page only if the loop meets the hero's region.
    const auto here = make<BaseEffect>(hereEffect, Point{}, hereRate, endless, 0, 0);
    here->setName("hereMarker");
    here->setTouchable(false);
    for (const auto& region : config::ItemConfig::getWorldMapDic()) {
        const Ref<MapButton> button =
            region.ifField ? Ref<MapButton>(add<MapBlueButton>()) : Ref<MapButton>(add<MapRedButton>());
        button->setLabel(region.name);
        button->setName("region" + std::to_string(region.id));
        // The matrix carries the picture's scale and position, so it must be read after the
        // placing above.
        const Point foot = picture->matrix().apply(Point{double(region.x), double(region.y)});
        // The button stands on the point with its lower edge, unless it would rise above the room:
        // foot 30, height 50 and room top 10 give 10, not -20.
        place(button).at(foot.x, std::max(foot.y - button->height(), room.y));
        button->onClick(this, [this, id = region.id] { offerRegion(id); });
        if (!Pools::scene || Pools::scene->mapResRealId() != region.id) continue;
        // Goes in just above the picture, so it stays beneath the buttons, even those added
        // earlier.
        addChildAt(here, getChildIndex(picture.get()) + 1);
        here->moveTo(button->x() + button->width() / 2, button->y() + button->height() / 2);
        here->play();
    }
}

void WorldMap::offerRegion(int32_t mapId) {
    const config::MapConfigVo* const map = stores::CustomPools::staticData().mapConfig.find(mapId);
    if (!map) return;
    // Without the scene's files neither choice is offered, and the package's own repair step runs
    // instead.
    if (update::LitePackage::lacksScene(map->scene)) return update::LitePackage::fix();

    choose(this,
           {.text = "地图等级：Lv" + std::to_string(map->levMin) + "-" + std::to_string(map->levMax),
            .title = map->name,
            .buttons = Alert::OK | Alert::YES,
            .acceptLabel = " 进入 ",
            .yesLabel = " 查看 "},
           [mapId](uint32_t button) {
               // OK carries the label for entering and YES the one for viewing. Only the id is
               // captured, so the answer does not depend on this page.
               if (button == Alert::OK) MapNetLogic::flyTo(mapId);
               if (button == Alert::YES) net::raise(config::MapEvent::SHOW_REGION_MAP, mapId);
           });
}

} // namespace modules::map
