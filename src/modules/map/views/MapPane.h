// The small picture of one map with its markers. It can be dragged, and follows the hero while he walks.
#pragma once

#include "config/StaticLookups.h"
#include "engine/Vector2.h"
#include "widgets/View.h"

namespace modules::map {

class MapPane final : public UiPage {
public:
    // It stays empty unless both the picture and the grid of the map can be read.
    MapPane(const Area& area, int32_t mapId, config::ItemConfig::Region region);
    void construct() override;

    Callback<engine::Cell> tapped;

    void playerSelfWalk();
    void showTeamPos();
    // A walk has been started from the window: shows its road, and centres on the hero at his next step.
    void beginWalk();

private:
    void show(Ref<platform::Bitmap> picture, Point origin);
    void addMarkers();
    Ref<Container> addMarker(Container& layer, std::string_view icon, Point cell);
    Area addLabel(const std::string& markup, const Area& icon, const std::vector<Area>& taken);
    void addNamePlate();
    void drawRoad();
    void centreOnHero();
    void scrollBy(Point distance);
    Point pointOf(Point cell) const;

    void press(platform::PointerEvent& event);
    void drag(platform::PointerEvent& event);
    void release(platform::PointerEvent& event);

    int32_t mapId_;
    config::ItemConfig::Region region_;

    Ref<Container> sheet_; // the picture and all that is on it; null until it has loaded
    Ref<Container> hero_, team_;
    Ref<platform::Shape> road_;
    Point sheetSize_, origin_;
    double scale_ = 1; // from the pixels of the map to those of the sheet
    bool centred_ = false;

    struct Gesture {
        int finger;
        Point last;
        bool moved = false;
    };
    std::optional<Gesture> gesture_;
};

} // namespace modules::map
