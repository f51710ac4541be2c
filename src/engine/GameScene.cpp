/*
 * Loads and shows the ground of a map. Entering starts with a background read of the grid and, for
 * maps without tiles, of the whole picture; the owner then calls preLoader(), and complete() opens
 * the map once the queue of tiles is empty. While lock_ is set, tile reads follow one another
 * without a pause; later the juggler starts at most one a tick. Each entry, change or exit raises
 * visit_, and a background result that carries an older number is dropped.
 */
#include "engine/GameScene.h"

#include "config/Config.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/AnisisyMapData.h"
#include "engine/AutoRelease.h"
#include "engine/EffectScene.h"
#include "engine/MapConfig.h"
#include "platform/animation/Juggler.h"
#include "platform/core/Log.h"
#include "platform/data/Bytes.h"
#include "platform/data/Xml.h"
#include "platform/io/Workers.h"
#include "platform/utils/GC.h"

namespace engine {

using namespace platform;
using config::Config;
using config::MapConfigVo;
using config::Pools;

namespace {

const MapConfigVo* mapRow(int id) {
    return Pools::staticData().mapConfig.find(id);
}

bool usesTiles(int folder) {
    // The folder number is itself looked up as a row of the map table, so the folder's own row
    // decides, not the row that was entered. An unknown folder counts as one picture.
    const MapConfigVo* row = mapRow(folder);
    return row && row->useTile;
}

struct GroundPiece {
    int x, y;
    PixelData pixels;
};

// A map that comes as one picture is shown in tiles too: only those in view then need a texture, and making
// one for the whole picture would take several frames.
std::vector<GroundPiece> cutIntoTiles(const PixelData& ground) {
    constexpr int side = GameScene::TILESIZE;
    std::vector<GroundPiece> pieces;
    for (int y = 0; y < ground.height; y += side)
        for (int x = 0; x < ground.width; x += side) {
            // Pieces at the right and bottom edges are smaller: a width of 700 gives 300, 300 and
            // 100.
            PixelData piece{std::min(side, ground.width - x), std::min(side, ground.height - y), {}};
            piece.pixels.reserve(size_t(piece.width) * piece.height);
            for (int row = y; row < y + piece.height; ++row) {
                // Pixels lie row by row, so each row of a piece is one unbroken run of the ground.
                const auto first = ground.pixels.begin() + ptrdiff_t(row) * ground.width + x;
                piece.pixels.insert(piece.pixels.end(), first, first + piece.width);
            }
            pieces.push_back({x, y, std::move(piece)});
        }
    return pieces;
}

} // namespace

void GameScene::construct() {
    Container::construct();
    setTouchable(false);
    sceneCookies_ = make<SceneCookies>();
}

std::string GameScene::folderOf(int resourceId) const {
    return std::string(Config::CONTENTROOT) + "scene/" + std::to_string(resourceId) + '/';
}

uint32_t GameScene::getOffset() const {
    const MapConfigVo* row = mapRow(mapResRealId_);
    return row ? row->offset : 0;
}

void GameScene::initlize(int sceneId, int mapId) {
    // Stays set until complete() has finished, so moves of the view queue no tiles meanwhile.
    // Leaving the juggler stops the tile reads of the previous map.
    lock_ = true;
    freeze_ = false;
    juggler().remove(this);
    id = sceneId;
    prvRealMapResId_ = std::exchange(mapResRealId_, mapId);
    const MapConfigVo* row = mapRow(mapId);
    if (!row) {
        // changeMapRes(), which would raise the number, is not reached here, and reads for the
        // previous map must not report any more.
        ++visit_;
        logError("there is no map " + std::to_string(mapId));
        failed();
        return;
    }
    prvMapResId_ = std::exchange(mapResId_, row->scene);
    changeMapRes(mapResId_);
}

void GameScene::changeMapRes(int resourceId, Callback<> onComplete) {
    struct Files {
        std::optional<Bytes> config;
        std::vector<GroundPiece> ground;
    };
    const int visit = ++visit_;
    // A callback marks a cut-scene: it alone is called at the end, in place of `initilized` or
    // `failed`, even when the grid was unreadable.
    const bool cutScene = static_cast<bool>(onComplete);
    shownFolder_ = resourceId;
    tileStack_.clear();
    // A tile read still under way belongs to the older visit and will not clear this flag itself.
    loading_ = false;
    sceneCookies_->initilize();
    inBackground(
        this,
        [root = Config::FILEROOT, folder = folderOf(resourceId), whole = !usesTiles(resourceId)] {
            Files files{root.read(folder + "config.xml"), {}};
            if (!whole) return files;
            if (const auto bytes = root.read(folder + "map" + std::string(Config::IMAGEEXTENSION)))
                files.ground = cutIntoTiles(decodePicture(*bytes));
            return files;
        },
        [this, visit, resourceId, cutScene, onComplete](Files files) {
            if (visit != visit_) return;
            bool sound = false;
            const std::string name =
                "map " + std::to_string(mapResRealId_) + ", scene " + std::to_string(resourceId);
            guarded(name, [&] {
                if (!files.config) throw DataError("config.xml is missing");
                AnisisyMapData::analysis(
                    *parseXml({reinterpret_cast<const char*>(files.config->data()), files.config->size()}));
                // Reached only when the grid was read in full; an exception before it leaves the
                // entry marked as failed.
                sound = true;
            });
            for (GroundPiece& piece : files.ground)
                addChild(make<Picture>(Bitmap::of(std::move(piece.pixels))))->moveTo(piece.x, piece.y);
            // A missing picture is only logged, and the map can still be entered without a ground.
            if (files.ground.empty() && !usesTiles(resourceId)) logError(name + " has no picture");
            if (cutScene)
                onComplete();
            else
                sound ? initilized() : failed();
        });
}

void GameScene::preLoader() {
    const MapConfigVo* row = mapRow(mapResId_);
    AutoRelease::getInstance().life = Config::os == "ios" || !row ? 10 : row->life;
    if (usesTiles(mapResId_)) {
        // Called directly, because move() counts no tiles while the lock is set. If nothing is
        // queued, load() goes straight on to complete().
        countTiles();
        load();
    } else {
        complete();
    }
}

void GameScene::complete() {
    // The map was left in the meantime.
    if (freeze_) return;
    GC::froce(5);
    if (Pools::effects && MapConfig::instance)
        for (const SceneEffectVo& effect : MapConfig::instance->effects)
            Pools::effects->addEffect(effect.id, effect.point);
    juggler().add(this);
    // The owner may enter another map from within `completed`. The lock then belongs to that entry
    // and must stay set.
    const int visit = visit_;
    completed();
    if (visit == visit_) lock_ = false;
}

void GameScene::move(int x, int y) {
    moveTo(x, y);
    if (!lock_) countTiles();
}

void GameScene::countTiles() {
    const auto map = MapConfig::instance;
    if (!map || !usesTiles(shownFolder_)) return;
    // The container moves against the view: x = -450 means that the view begins at 450 of the map.
    const int left = std::max(0, -static_cast<int>(x())), top = std::max(0, -static_cast<int>(y()));
    // One tile more on each side, as far as the map goes.
    const auto last = [](int corner, int stage, int size) {
        return std::min((corner + stage) / TILESIZE + 1, size / TILESIZE);
    };
    // With left at 450, a stage 900 wide and a map 1300 wide, the last column is min(1350 / 300 +
    // 1, 1300 / 300) = min(5, 4) = 4. The first is 450 / 300 - 1 = 0.
    const int lastColumn = last(left, Config::STAGEWIDTH, map->mapWidth);
    const int lastRow = last(top, Config::STAGEHEIGHT, map->mapHeight);
    std::vector<Cell> inView;
    for (int column = std::max(left / TILESIZE - 1, 0); column <= lastColumn; ++column)
        for (int row = std::max(top / TILESIZE - 1, 0); row <= lastRow; ++row)
            inView.push_back({column, row});
    // Only the tiles that look() gives back are queued, not the whole view.
    for (const Cell& tile : sceneCookies_->look(inView)) tileStack_.push_back(tile);
    if (!tileStack_.empty()) sceneCookies_->handler();
}

void GameScene::advanceTime(double) {
    if (!freeze_) load();
}

void GameScene::load() {
    // One read at a time; its completion or the next tick goes on with the queue.
    if (loading_) return;
    while (!tileStack_.empty()) {
        const Cell tile = tileStack_.front();
        tileStack_.pop_front();
        const std::string name = folderOf(shownFolder_) + "tiles/" + std::to_string(tile.x) + '-' +
                                 std::to_string(tile.y) + std::string(Config::IMAGEEXTENSION);
        if (!Config::FILEROOT.exists(name)) { // a map may leave out tiles
            // During an entry no tick would resume the work, so the loop has to go on by itself.
            // Afterwards a left-out tile simply uses up its tick.
            if (lock_) continue;
            return;
        }
        loading_ = true;
        inBackground(
            this,
            [root = Config::FILEROOT, name] {
                const auto bytes = root.read(name);
                return bytes ? decodePicture(*bytes) : PixelData();
            },
            [this, tile, name, visit = visit_](PixelData pixels) {
                // Returns before loading_ is touched, since the flag may by now stand for a read
                // of the newer visit.
                if (visit != visit_) return;
                loading_ = false;
                if (pixels.empty())
                    logError(name + " is no picture");
                else
                    show(tile, std::move(pixels));
                // Keeps the chain going until the queue is empty, also after a tile that could not
                // be decoded.
                if (lock_) load();
            });
        return;
    }
    if (lock_) complete();
}

void GameScene::show(Cell tile, PixelData pixels) {
    auto picture = make<Picture>(Bitmap::of(std::move(pixels)));
    picture->setName(std::to_string(tile.x) + '-' + std::to_string(tile.y));
    // Tile 2-3 lies at 600, 900.
    picture->moveTo(tile.x * TILESIZE, tile.y * TILESIZE);
    sceneCookies_->setPicture(tile, picture);
    addChild(picture);
}

void GameScene::distoryMap() {
    // Comes first, so that a read still under way cannot add its tile to the emptied scene.
    ++visit_;
    loading_ = false;
    tileStack_.clear();
    sceneCookies_->initilize();
    sceneCookies_->stop();
    removeChildren();
}

void GameScene::clear() {
    lock_ = true;
    juggler().remove(this);
    distoryMap();
    AutoRelease::getInstance().clear(true);
    MapConfig::instance = nullptr;
    GC::froce();
    // Holds off complete() and the tile reads of advanceTime() until initlize() lifts it.
    freeze_ = true;
}

} // namespace engine
