/*
 * Runs the resource generator as a separate program and looks at what it writes or complains of.
 * OwnFeature gives it a small feature folder of the test's own, so rows can be added, pictures
 * changed and mistakes made. The last test generates the plain tree and reads its package, sheets,
 * pictures and tables with the client's readers. The tables pass through the same steps in both
 * places: register the aliases, unpack, skip the tag, load.
 */
#include "config/ConfigVoAssets.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/TableFile.h"
#include "engine/FileContents.h"
#include "engine/Package.h"
#include "platform/data/Compress.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>

namespace {

namespace fs = std::filesystem;

// A file that cannot be opened gives no bytes rather than an error.
platform::Bytes bytesOf(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

// The generator's complaint; empty when it succeeds.
std::string makeResources(const fs::path& tree, const std::string& options = "") {
    // Stands beside the tree and not in it, so it is never taken for a resource.
    const fs::path errors = tree.string() + ".errors";
    // The font library keeps what it has read until the end, which the leak checker takes for a fault.
    const std::string command = "ASAN_OPTIONS=detect_leaks=0 '" MAKE_RESOURCES "' --plain " + options + " '" +
                                tree.string() + "' 2>'" + errors.string() + "'";
    // The command goes through the shell, so paths are quoted; options go in as they are, and the
    // caller must quote its own.
    const bool made = std::system(command.c_str()) == 0;
    const platform::Bytes said = bytesOf(errors);
    fs::remove(errors);
    // The prefix keeps the answer from being empty when the generator fails without a word.
    return made ? "" : "failed: " + std::string(said.begin(), said.end());
}

// Runs the generator with a further feature, whose files the test writes.
class OwnFeature : public testing::Test {
protected:
    // The process id keeps runs at the same time out of each other's folders.
    const fs::path folder = fs::temp_directory_path() / ("feature" + std::to_string(getpid()));
    // Both are built from folder, which therefore has to be declared before them.
    const fs::path feature = folder / "features/own", tree = folder / "tree";

    // Also runs after a failed ASSERT, so no test leaves its files behind.
    ~OwnFeature() override { fs::remove_all(folder); }

    void write(const std::string& name, const std::string& text) {
        // The name may have a folder in it, such as tables/mapConfig.txt.
        fs::create_directories((feature / name).parent_path());
        // The stream is a temporary, closed at the end of this statement, so the text is on disk
        // before the generator starts.
        std::ofstream(feature / name) << text << "\n";
    }
    // Hands over the folder above own, since the generator expects a folder of features.
    std::string make() { return makeResources(tree, "--features '" + (folder / "features").string() + "'"); }
};

TEST_F(OwnFeature, AddsRowsInhabitantsAndGatesToSharedTables) {
    // The three tables and the gate belong together: map 1990 is new, inhabitant 9900 stands on
    // it, and the gate at 60,58 leads from it to map 1003.
    write("tables/mapConfig.txt", "id | scene | sceneMusic\n1990 | 1001 | 1001");
    write("tables/npcInfo.txt",
          "id | lookface | model | mapid | cellx | celly\n9900 | 2001 | 250001 | 1990 | 50 | 48");
    write("tables/plotCfg.txt", "\xef\xbb\xbfid | text\r\n9900\t| plain\r"); // as other editors write it
    write("gates.txt", "1990 1003 60,58");
    ASSERT_EQ(make(), "");

    config::ConfigVoAssets::registerAliases();
    const auto data = platform::lzmaUnpack(bytesOf(tree / "datas/database.cfg"));
    // The tables begin behind 2 bytes and the 8 letters of "database".
    config::loadStaticData(std::span(data).subspan(2 + 8));
    const config::StaticData& tables = config::Pools::staticData();
    const auto* map = tables.mapConfig.find(1990);
    // Must stop the test here, because map is dereferenced below. Finding 1003 shows that the
    // feature's rows join the table instead of replacing it.
    ASSERT_TRUE(map && tables.mapConfig.find(1003) && tables.plotCfg.find(9900));
    // Neither field was written in mapConfig.txt: the inhabitant comes from npcInfo and the
    // connection from gates.txt.
    EXPECT_EQ(map->npcs, std::vector<std::string>{"9900"});
    EXPECT_EQ(map->connectsArray, std::vector<int32_t>{1003});
}

TEST_F(OwnFeature, ChangedPictureIsDrawnAgainAndRemovedOneDisappears) {
    write("pictures.txt", "icon/own file 8x8 - dot:red");
    ASSERT_EQ(make(), "");
    // Kept for comparison, as the next run writes to the same tree.
    const platform::Bytes red = bytesOf(tree / "icon/own.img");
    write("pictures.txt", "icon/own file 8x8 - dot:blue");
    ASSERT_EQ(make(), "");
    EXPECT_NE(bytesOf(tree / "icon/own.img"), red);
    // The file stays but names no picture, and the one made earlier has to go from the tree.
    write("pictures.txt", "");
    ASSERT_EQ(make(), "");
    EXPECT_FALSE(fs::exists(tree / "icon/own.img"));
}

TEST_F(OwnFeature, MistakesAreRefusedWithTheirPlace) {
    std::string wideMap;
    // The line break comes first because the rows are appended to the word "picture". This makes
    // 112 rows of 180 cells, all of equal length, so that size is the one mistake.
    for (int row = 0; row < 112; ++row) wideMap += "\n" + std::string(180, '.');
    const struct {
        std::string file, text, complaint;
    } cases[] = {
        {"skins.txt", "SubBg3 code 8x8 - dot:", "skins.txt:1: SubBg3 is already defined"},
        {"skins.txt", "Own common 8x8 - blot:", "skins.txt:1: there is no look blot"},
        {"effects.txt", "10001 1 own:tap", "effects.txt:1: effect/10001/run.wk is already defined"},
        {"tables/itemCfg.txt", "id | icon\n350004 | 100", "itemCfg.txt:2: itemCfg 350004 is already defined"},
        {"tables/itemCfg.txt", "id | icon | prize\n9 | 100 | 5", "have no column prize"},
        {"tables/itemCfg.txt", "id | icon\n9 | 9", "itemCfg.txt:2: icon/9.img is missing"},
        {"tables/itemCfg.txt", "id | icon\n62 4300 | 100",
         "itemCfg.txt:2: the key \"62 4300\" is no whole number"},
        {"tables/monsterInfo.txt", "id | level | lookface | model\n9 | -1 | 2001 | 250001",
         "monsterInfo.txt:2: the level -1 is below 0"},
        {"maps/9.txt", "picture\n...\n..", "maps/9.txt:1: the lines of the plan differ in length"},
        {"maps/9.txt", "picture" + wideMap, "maps/9.txt:1: too large for one picture"},
        {"tables/itemCfg.txt", "id | icon | des\n9 | 100", "itemCfg.txt:2: fewer cells than columns"},
        {"tables/goods.txt", "id | price\n9999 | 1,000",
         "goods.txt:2: the price \"1,000\" would be read as 0"},
        {"tables/goods.txt", "id | itemtype\n9999 | 999999", "goods.txt:2: itemCfg 999999 is missing"},
        {"tables/items.txt", "id\n9", "knows no table items"},
        {"gate.txt", "1001 1600 0,0", "gate.txt: nothing reads a file of this name"},
        {"gates.txt", "1001 1600 0,0", "gates.txt:1: 0,0 on map 1001 cannot be reached"}};
    for (const auto& [file, text, complaint] : cases) {
        write(file, text);
        const std::string said = make();
        // The complaint may be any part of the output. If the generator wrongly succeeds, said is
        // empty and this fails too.
        EXPECT_NE(said.find(complaint), said.npos) << text << " " << said;
        // Each case must stand alone: a file left here would bring its mistake into the next run.
        fs::remove(feature / file);
    }
}

// The generator itself refuses a tree in which something is missing, cannot be reached or has too few frames.
// Here its files go through the client's own readers.
TEST(SampleResources, AreReadByTheClient) {
    const fs::path tree = fs::temp_directory_path() / ("resources" + std::to_string(getpid()));
    ASSERT_EQ(makeResources(tree), "");

    engine::PackageReader package(platform::Folder(tree), "install.wk");
    int packed = 0;
    while (package.next()) ++packed;
    EXPECT_GT(packed, 300);
    // The walk below goes by extension and would take the package for a sheet.
    fs::remove(tree / "install.wk");

    int sheets = 0, pictures = 0;
    for (const auto& entry : fs::recursive_directory_iterator(tree)) {
        const std::string kind = entry.path().extension();
        if (kind == ".wk") {
            const auto sheet = engine::readSheet(bytesOf(entry.path()));
            EXPECT_TRUE(sheet->bitmapdata && sheet->xml) << entry.path();
            ++sheets;
        } else if (kind == ".img") {
            EXPECT_TRUE(engine::readPicture(bytesOf(entry.path()))) << entry.path();
            ++pictures;
        }
    }
    // Lower bounds, so that a nearly empty tree does not pass merely because nothing in it was
    // unreadable.
    EXPECT_GT(sheets, 100);
    EXPECT_GT(pictures, 200);

    config::ConfigVoAssets::registerAliases();
    const auto data = platform::lzmaUnpack(bytesOf(tree / "datas/database.cfg"));
    config::loadStaticData(std::span(data).subspan(2 + 8)); // after the tag "database"
    const auto* city = config::Pools::staticData().mapConfig.find(1003);
    ASSERT_TRUE(city);
    EXPECT_EQ(city->name, "长安");
    EXPECT_TRUE(city->useTile);
    // The order counts here, not just which maps are connected.
    EXPECT_EQ(city->connectsArray, (std::vector<int32_t>{1002, 1001}));
    EXPECT_EQ(config::Pools::staticData().taskInfo.find(1001)->taskNpcId, 201);
    fs::remove_all(tree);
}

} // namespace
