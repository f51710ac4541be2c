/*
 * Builds the whole game on a stage of a chosen size and follows it from loading to the start
 * event, to a missing-tables alert, to the back key and into the background. The fixture supplies
 * files in a folder of its own; start() builds the game and play() runs the frames in which it
 * loads. Tables, settings and the stage outlive a single test, so a test has to set what it relies
 * on.
 */
#include "Shown.h"
#include "app/KT2Gane.h"
#include "config/Common.h"
#include "config/ConfigVoAssets.h"
#include "config/Settings.h"
#include "config/TableFile.h"
#include "config/events/Messages.h"
#include "engine/ResourceFixture.h"
#include "framework/Application.h"
#include "modules/sound/SoundManager.h"
#include "modules/storage/LocalStorageManager.h"
#include "platform/Runtime.h"
#include "platform/data/Amf3.h"
#include "platform/device/DeviceServices.h"
#include "stores/CustomPools.h"
#include "stores/SetupData.h"
#include "support/ExpectedError.h"
#include "ui/Alert.h"
#include "ui/Resize.h"

#include <gmock/gmock.h>

using config::Common;
using platform::make;
using platform::Ref;

namespace {

// Counts the start events, so that a test can tell a game that started once from one that started
// twice or not at all.
struct Starts final : framework::Observer {
    int count = 0;
    Starts() : Observer("Starts") {}
    framework::EventList localEvents() override {
        return {handles(config::Messages::APPSTART, &Starts::onStart)};
    }
    void onStart() { ++count; }
};

struct StartTest : engine::ResourceFixture {
    // Each test writes only the files that it needs.
    support::MissingFilesAccepted missingFiles;
    // Optional, because only some of the tests get far enough without tables to log this error.
    support::ExpectedError noTables{"the game's tables are missing", support::ExpectedError::optional};
    Ref<app::KT2Gane> game;
    Ref<Starts> starts = make<Starts>();

    // Each test calls this first, and the destructor relies on the game it makes. The observer
    // joins before any frame has run, so it cannot miss the start.
    void start(int width, int height) {
        platform::offerDeviceServices({.player = "ann"}); // kept for the tests that follow
        platform::folders().documents = root.folder("documents");
        config::settings().gateway = ""; // nothing to update
        platform::runtime().stage().resize(width, height);
        game = make<app::KT2Gane>();
        platform::runtime().stage().addChild(game);
        Common::app->addObserver(starts);
    }
    ~StartTest() override {
        game->dispose();
        platform::deliverBackgroundWork(); // what it logs belongs to this test
    }

    // The end is fixed once, and whole frames run until the clock has reached it.
    void play(int milliseconds) {
        for (const int64_t end = platform::clock().now() + milliseconds; platform::clock().now() < end;)
            platform::runtime().frame();
    }
    // Writes a packed table file: a big-endian header with the name "database", whose 8 letters
    // the number before it counts, then the tables. The unknown table comes first, so the map
    // table is only found if the reader gets past it.
    void writeTables(const std::string& file, std::string_view mapName) {
        config::ConfigVoAssets::registerAliases();
        const auto row = make<config::MapConfigVo>();
        row->name = mapName;
        const auto table = make<platform::Record>();
        table->set("1", row);
        platform::ByteWriter out(std::endian::big);
        out.u16(8);
        out.text("database");
        config::writeTable(out, "noSuchTable", table);
        config::writeTable(out, "mapConfig", table);
        root.write("resource/datas/" + file, platform::lzmaPack(out.data()));
    }
};

TEST_F(StartTest, BuildsTheGameAndStartsItWithoutTheLastFile) {
    writeTables("database.cfg", "old");
    // Both files hold row 1 of the same table. The name "new" at the end shows that this file's
    // row wins over the other's.
    writeTables("activity.cfg", "new");
    start(2560, 1600);
    EXPECT_EQ(config::Config::STAGEHEIGHT, 600);
    EXPECT_EQ(config::Config::dpi, 259);
    // The width decides the scale: 2560 / 960 is about 2.67, and 1600 divided by that gives the
    // stage height of 600.
    EXPECT_DOUBLE_EQ(game->scaleX(), 2560 / 960.0);
    platform::runtime().stage().resize(1440, 1200); // the window's size changes
    EXPECT_EQ(config::Config::STAGEHEIGHT, 600);
    EXPECT_DOUBLE_EQ(game->scaleX(), 1.5);
    EXPECT_DOUBLE_EQ(game->scaleY(), 1.5) << "the proportions of the start stay";
    // At scale 1.5 the game is 600 * 1.5 = 900 high. Of the window's 1200 that leaves 300, half of
    // it above. The stage's 300 is thus (300 - 150) / 1.5 = 100 in the game.
    EXPECT_EQ(game->y(), 150);
    EXPECT_DOUBLE_EQ(ui::Resize::getStageY(300), 100);
    // The game ends at 150 + 900 = 1050, so a touch at 1100 falls into the strip below it.
    const platform::DisplayObject* const bar = platform::runtime().stage().objectUnder({700, 1100});
    EXPECT_TRUE(bar != &platform::runtime().stage() && !bar->isInside(game.get())) << "it takes the touch";
    std::vector<std::string> observers;
    for (const auto& entry : Common::app->allObservers()) observers.push_back(entry.first);
    EXPECT_THAT(observers, testing::IsSupersetOf({"SceneController", "LoginController", "MainUiController"}));
    std::vector<std::string> layers;
    for (int i = 0; i < 10; ++i) layers.push_back(game->getChildAt(i)->name());
    EXPECT_THAT(layers, testing::ElementsAre("scene", "effects", "render", "theater", "ui", "mask", "guide",
                                             "toolTip", "alter", "debug"));
    EXPECT_THROW(game->registerLayer(3), std::invalid_argument);

    EXPECT_THAT(app::textsIn(*game), testing::Contains("正在初始化资源"));
    play(5000);
    EXPECT_THAT(app::textsIn(*game), testing::Not(testing::Contains("正在初始化资源")));
    EXPECT_EQ(starts->count, 1);
    EXPECT_EQ(config::Pools::staticData().mapConfig.find(1)->name, "new");
}

TEST_F(StartTest, WithoutTablesAMessageEndsIt) {
    // The static data is shared, and an earlier test may have filled the map table.
    config::Pools::staticData().mapConfig.clear();
    start(960, 640);
    play(5000);
    EXPECT_EQ(starts->count, 0);
    EXPECT_TRUE(Common::nativeAppExtentions->needAlert);
    // The last child is drawn on top, so the alert lies above all layers.
    EXPECT_TRUE(dynamic_cast<ui::Alert*>(game->getChildAt(game->numChildren() - 1)));
}

TEST_F(StartTest, TheBackKeyAsksFirst) {
    start(960, 640);
    const auto press = [] { platform::runtime().key(platform::events::KEY_DOWN, platform::keys::BACK); };
    const auto other = ui::Alert::show("an update?");
    press();
    // A second press must neither quit nor lose the question that the first one interrupted.
    press();
    EXPECT_FALSE(platform::runtime().quitting());
    EXPECT_FALSE(other->parent());
    ui::CloseEvent closed(0);
    ui::Alert::setAside()->dispatch(closed);
    EXPECT_FALSE(platform::runtime().quitting());
    EXPECT_TRUE(other->parent()) << "the question that was interrupted comes back";
    // Interrupts the other question once more, so that the next alert meets both.
    press();
    ui::Alert::show("a late answer");
    EXPECT_TRUE(other->disposed()) << "what replaces the one replaces both";
}

TEST_F(StartTest, SettingsAreSafeInTheBackground) {
    start(960, 640);
    stores::SetupData::soundVolume = 0.7;
    // No step here asks for saving, so going into the background has to do it; init() then reads
    // the volume back.
    platform::runtime().setActive(false);
    EXPECT_FALSE(modules::sound::SoundManager::getInstance().enanble()) << "nothing is heard there";
    stores::CustomPools::clearResetData();
    platform::runtime().setActive(true);
    modules::storage::LocalStorageManager::getInstance().init();
    EXPECT_EQ(stores::SetupData::soundVolume, 0.7);
}

} // namespace
