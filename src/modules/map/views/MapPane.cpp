/*
 * Reads a map's picture and grid origin in the background, then lays the picture, the road, the
 * markers and their labels on one sheet that scrolls behind a mask. Cells become sheet pixels in
 * pointOf, and a tap is turned back into a cell in release. Until show has run there is no sheet,
 * so the public methods test for it or for the hero's marker before they draw. Pointer events end
 * in scrollBy or in the tapped callback.
 */
#include "modules/map/views/MapPane.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/GameScene.h"
#include "engine/IsoUtils.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/roles/Hero.h"
#include "net/LoginNetActions.h"
#include "platform/data/Xml.h"
#include "platform/io/Workers.h"
#include "stores/CustomPools.h"
#include "stores/TeamCustomRoles.h"
#include "ui/Input.h"
#include "ui/UiUtils.h"

namespace modules::map {

using engine::IsoUtils;
using stores::CustomPools;

namespace {

constexpr double smallMapScale = 0.2; // of the picture in the map's folder
constexpr int32_t plantProfession = 1;

struct MapFiles {
    platform::PixelData picture;
    std::optional<Point> origin; // the cell at the picture's corner
    // This text is logged when a file cannot be read or the picture comes out empty; a thrown
    // error replaces it with its own.
    std::string fault = "a file is missing or damaged";
};

// Runs in the background.
MapFiles readMapFiles(const platform::Folder& root, const std::string& folder) try {
    const auto grid = root.read(folder + "config.xml");
    const auto picture = root.read(folder + "smallMap" + std::string(Config::IMAGEEXTENSION));
    if (!grid || !picture) return {};
    const auto document = platform::parseXml({reinterpret_cast<const char*>(grid->data()), grid->size()});
    const pugi::xml_node floor = document->root().child("Floor");
    // In pugixml an absent node or attribute reads as 0, so a grid without Floor gives the origin
    // 0, 0 and not a failure.
    return {platform::decodePicture(*picture),
            Point{floor.attribute("OffsetX").as_double(), floor.attribute("OffsetY").as_double()}};
} catch (const std::exception& error) {
    // The empty picture and origin tell construct that loading failed, so the error ends as a log
    // entry there.
    return {{}, {}, error.what()};
}

template <class Row>
Point cellOf(const Row& row) {
    return {double(row.cellx), double(row.celly)};
}

// Empty unless the hero stands on this map, which may be named by the scene's resource id or by
// the real map id.
std::optional<Point> heroCellOn(int32_t mapId) {
    const auto* const hero = stores::hero();
    const auto* const ground = config::Pools::scene;
    if (!hero || !ground || (mapId != ground->mapResRealId() && mapId != scene::SceneLogic::getRealMapId()))
        return {};
    return Point{double(hero->tileX), double(hero->tileY)};
}

// How far a point has to move to keep a margin from both ends of a length.
double intoMiddle(double position, double length, double marginShare) {
    // With length 500 and share 0.4 the margin is 200: position 120 gives 80, 350 gives -50 and
    // 250 gives 0. A share above one half would hand clamp reversed bounds.
    const double margin = std::floor(length * marginShare);
    return std::clamp(position, margin, length - margin) - position;
}

} // namespace

MapPane::MapPane(const Area& area, int32_t mapId, config::ItemConfig::Region region)
    : UiPage(area), mapId_(mapId), region_(std::move(region)) {}

void MapPane::construct() {
    UiPage::construct();
    setName("mapPane");
    const int32_t folderId = CurrentMapLogic::getSceneId(mapId_);
    if (folderId < 0) return;
    const std::string folder = std::string(Config::CONTENTROOT) + "scene/" + std::to_string(folderId) + '/';
    // The root and the folder are captured by value, because the reading may outlast this call.
    platform::inBackground(
        this, [root = Config::FILEROOT, folder] { return readMapFiles(root, folder); },
        [this, folder](MapFiles files) {
            if (files.picture.empty() || !files.origin)
                return platform::logError("the small map of " + folder + " cannot be read: " + files.fault);
            show(platform::Bitmap::of(std::move(files.picture)), *files.origin);
        });
}

void MapPane::show(Ref<platform::Bitmap> bitmap, Point origin) {
    const auto picture = make<Picture>(std::move(bitmap));
    // Enlarges the picture until it covers the pane both ways, but does not shrink it. A 400 by
    // 300 picture in a 600 by 600 pane gets max(1, 1.5, 2) = 2, which makes scale_ 0.2 * 2 = 0.4.
    const double cover = std::max({1.0, getWidth() / picture->width(), getHeight() / picture->height()});
    picture->setScaleX(cover);
    picture->setScaleY(cover);
    // Taken after the scaling, since scrollBy and addLabel use it as the size of the sheet on the
    // pane.
    sheetSize_ = {picture->width(), picture->height()};
    scale_ = smallMapScale * cover;
    origin_ = origin;

    sheet_ = add<Container>();
    // Release accepts a tap only if its target is the sheet itself, so the picture and the markers
    // must not take touches.
    sheet_->setTouchChildren(false);
    sheet_->addChild(picture);
    // Added before the markers, so the dots of the road lie beneath them.
    sheet_->addChild(road_ = make<platform::Shape>());
    const auto window = UiUtils::getShapeRect(getWidth(), getHeight());
    addChild(window);
    sheet_->setMask(window);
    addMarkers();
    addNamePlate();

    sheet_->on(Input::press(), this, &MapPane::press);
    // Move and release are heard on the stage, so a drag goes on and ends properly when the finger
    // has left the sheet.
    platform::runtime().stage().on(Input::move(), this, &MapPane::drag);
    platform::runtime().stage().on(Input::release(), this, &MapPane::release);
    // Asked for after addMarkers, because showTeamPos draws nothing until the sheet and its team
    // layer exist.
    if (CustomPools::teamCustomRoles().teamId > 0) net::LoginNetActions::requestTeamMapPos();
}

void MapPane::addMarkers() {
    // Entry i of taken is the icon of label i. The hero's box and the finished labels follow
    // behind, so they are avoided without having an index in labels.
    std::vector<Area> taken;
    std::vector<std::string> labels;
    const auto mark = [&](std::string_view icon, Point cell, std::string label) {
        taken.emplace_back(addMarker(*sheet_, icon, cell)->bounds());
        labels.push_back(std::move(label));
    };
    for (const auto& npc : region_.npcs) mark("npc", cellOf(*npc), npc->name);
    for (const auto& monster : region_.monsters)
        mark(monster->profession == plantProfession ? "plant" : "monster", cellOf(*monster), monster->title);
    for (const auto& gate : region_.transferPoints)
        mark("trans", cellOf(gate), CurrentMapLogic::getName(gate.id));
    // The hero comes before the labels for two reasons: they must keep clear of his icon, and
    // addLabel works out the visible part from where centring has left the sheet.
    if (const auto cell = heroCellOn(mapId_)) {
        taken.emplace_back((hero_ = addMarker(*sheet_, "own", *cell))->bounds());
        centreOnHero();
    }
    for (size_t i = 0; i < labels.size(); ++i) taken.push_back(addLabel(labels[i], taken[i], taken));

    sheet_->addChild(team_ = make<Container>());
    if (hero_) sheet_->addChild(hero_); // above the labels
}

// The marker's own origin is the centre of its icon.
Ref<Container> MapPane::addMarker(Container& layer, std::string_view icon, Point cell) {
    const auto marker = make<UiPage>();
    const Point at = pointOf(cell);
    marker->setName(std::string(icon) + "Marker");
    marker->moveTo(at.x, at.y);
    place(marker->add<Picture>(skin(icon))).centre(Area());
    layer.addChild(marker);
    return marker;
}

// A label stands beside its icon, on the first side where it covers nothing, or the least. Returns what it
// takes up.
Area MapPane::addLabel(const std::string& markup, const Area& icon, const std::vector<Area>& taken) {
    // In each direction 1 and -1 put the label wholly beyond that edge of the icon, and 0 centres
    // it. The order is the preference, as min_element keeps the first of equal results.
    constexpr Point sides[] = {{1, 0},    {-1, 0},    {0, 1},   {0, -1},   {1, 0.6},  {1, -0.6},
                               {-1, 0.6}, {-1, -0.6}, {0.5, 1}, {-0.5, 1}, {0.5, -1}, {-0.5, -1}};
    constexpr double gap = 4; // between names side by side
    const auto label = make<MarkupLabel>(markup, colours::white, fontSize(16));
    label->setFilters(UiUtils::stroke());
    sheet_->addChild(label);
    const double width = label->width(), height = label->height();

    // Whole names are in view at first.
    const Area view(-sheet_->x(), -sheet_->y(), getWidth(), getHeight());
    // A label is held inside the visible part only if its whole icon is there; otherwise the
    // sheet's edges are the limit.
    const Area room = view.intersected(icon) == icon ? view : Area(0, 0, sheetSize_.x, sheetSize_.y);
    const auto placeOn = [&](Point side) {
        // For an icon at x 100, 20 wide, and a label 60 wide, side 1 gives 120, side -1 gives 40
        // and side 0 gives 80.
        const double x = icon.x + (icon.width - width + side.x * (icon.width + width)) / 2;
        const double y = icon.y + (icon.height - height + side.y * (icon.height + height)) / 2;
        // If the label is larger than the room, max has the last word and its beginning stays
        // inside.
        return Area(std::max(room.x, std::min(x, room.right() - width)),
                    std::max(room.y, std::min(y, room.bottom() - height)), width, height);
    };
    const auto covered = [&](const Area& where) {
        // Leaves out a fifth of the height above and below, so a slight overlap of two lines does
        // not count. The label's own icon is in taken too, which makes a side costly if the clamp
        // pushes the label back over it.
        const Area line = where.inset(0, height / 5);
        double sum = 0;
        for (const Area& other : taken) {
            const Rect common = other.intersected(line);
            sum += common.width * common.height;
        }
        return sum;
    };
    const Point best =
        *std::ranges::min_element(sides, {}, [&](Point side) { return covered(placeOn(side)); });
    const Area where = placeOn(best);
    place(label).at(where.x, where.y);
    return where.inset(-gap, 0);
}

void MapPane::addNamePlate() {
    constexpr double margin = 5;
    // Added before the name so that it lies behind it, though it can be sized only once the name
    // is placed.
    const auto plate = add<Background>("SubBg3");
    const auto name = add<UiLabel>(CurrentMapLogic::getName(mapId_), colours::green, fontSize(24));
    name->setName("shownMapName");
    place(name).centreX(area()).bottom(area(), 2 * margin);
    place(plate).fill(Area(name).inset(-3 * margin, -margin));
}

Point MapPane::pointOf(Point cell) const {
    const Point pixel = IsoUtils::isoToScreen(cell, origin_);
    return {std::round(pixel.x * scale_), std::round(pixel.y * scale_)};
}

void MapPane::showTeamPos() {
    if (!sheet_) return;
    // The flags are made anew each time, so members who have left the team or the map disappear.
    team_->removeChildren();
    const auto& team = CustomPools::teamCustomRoles();
    for (const int32_t id : team.getIdsExceptSelf())
        if (const auto* const member = team.getObject(id); member && member->mapId == mapId_)
            addMarker(*team_, "TeamFlag2", {double(member->tileX), double(member->tileY)});
}

void MapPane::playerSelfWalk() {
    const auto cell = heroCellOn(mapId_);
    if (!hero_ || !cell) return;
    const Point from{hero_->x(), hero_->y()}, to = pointOf(*cell);
    hero_->moveTo(to.x, to.y);
    drawRoad();
    // The sheet moves against the step, so the hero stays in place on the pane until the sheet
    // reaches an edge: a step from x 100 to 106 scrolls by -6.
    scrollBy(from - to);
    // Centres at the first step after beginWalk, or after loading, as centred_ starts out false.
    // Later steps only keep pace, so a drag during the walk is not undone.
    if (!std::exchange(centred_, true)) centreOnHero();
}

void MapPane::beginWalk() {
    centred_ = false;
    drawRoad();
}

void MapPane::drawRoad() {
    constexpr double radius = 3;
    const scene::Hero* const hero = scene::SceneController::currentHero();
    if (!hero_ || !hero) return;
    platform::Graphics& dots = road_->graphics();
    dots.clear();
    for (const engine::Cell& cell : hero->roads()) {
        const Point at = pointOf({double(cell.x), double(cell.y)});
        dots.beginFill(colours::yellow);
        dots.drawCircle(at.x - radius, at.y - radius, radius);
        dots.endFill();
    }
}

void MapPane::centreOnHero() {
    constexpr double marginX = 0.4, marginY = 0.3;
    // Sheet position plus marker position is the hero's place on the pane. He may stand in the
    // middle fifth of the width and the middle two fifths of the height before anything scrolls.
    scrollBy({intoMiddle(sheet_->x() + hero_->x(), getWidth(), marginX),
              intoMiddle(sheet_->y() + hero_->y(), getHeight(), marginY)});
}

void MapPane::scrollBy(Point distance) {
    // Keeps the sheet's corner between spare and 0, so no empty strip shows. With a pane of 500
    // and a sheet of 800 spare is -300: a wish for 20 gives 0, and -350 gives -300.
    const auto within = [](double position, double spare) {
        return std::round(std::min(0.0, std::max(position, spare)));
    };
    sheet_->moveTo(within(sheet_->x() + distance.x, getWidth() - sheetSize_.x),
                   within(sheet_->y() + distance.y, getHeight() - sheetSize_.y));
}

void MapPane::press(platform::PointerEvent& event) {
    // A second finger takes the gesture over; the id test in drag and release then ignores the
    // first.
    gesture_ = Gesture{event.id, event.in(*this)};
}

void MapPane::drag(platform::PointerEvent& event) {
    if (!gesture_ || gesture_->finger != event.id) return;
    const Point at = event.in(*this);
    scrollBy(at - gesture_->last);
    gesture_->last = at;
    // One move event is enough to make this a drag, and release will report no tap.
    gesture_->moved = true;
}

void MapPane::release(platform::PointerEvent& event) {
    if (!gesture_ || gesture_->finger != event.id) return;
    // The exchange clears the gesture before the other tests, so it is over even if no tap comes
    // of it.
    if (std::exchange(gesture_, {})->moved || Input::lost() || event.target != sheet_.get()) return;
    const Point at = event.in(*sheet_);
    // Undoes pointOf in reverse order: first the scale, then the projection.
    const Point cell = IsoUtils::screenToIso({at.x / scale_, at.y / scale_}, origin_);
    tapped({toInt(cell.x), toInt(cell.y)});
}

} // namespace modules::map
