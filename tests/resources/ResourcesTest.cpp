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

platform::Bytes bytesOf(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

// The generator itself refuses a tree in which something is missing, cannot be reached or has too few frames.
// Here its files go through the client's own readers.
TEST(SampleResources, AreReadByTheClient) {
    const fs::path tree = fs::temp_directory_path() / ("resources" + std::to_string(getpid()));
    // The font library keeps what it has read until the end, which the leak checker takes for a fault.
    const std::string command = "ASAN_OPTIONS=detect_leaks=0 " MAKE_RESOURCES " --plain " + tree.string();
    ASSERT_EQ(std::system(command.c_str()), 0);

    engine::PackageReader package(platform::Folder(tree), "install.wk");
    int packed = 0;
    while (package.next()) ++packed;
    EXPECT_GT(packed, 300);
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
    EXPECT_GT(sheets, 100);
    EXPECT_GT(pictures, 200);

    config::ConfigVoAssets::registerAliases();
    const auto data = platform::lzmaUnpack(bytesOf(tree / "datas/database.cfg"));
    config::loadStaticData(std::span(data).subspan(2 + 8)); // after the tag "database"
    const auto* city = config::Pools::staticData().mapConfig.find(1003);
    ASSERT_TRUE(city);
    EXPECT_EQ(city->name, "长安");
    EXPECT_TRUE(city->useTile);
    EXPECT_EQ(city->connectsArray, (std::vector<int32_t>{1002, 1001}));
    EXPECT_EQ(config::Pools::staticData().taskInfo.find(1001)->taskNpcId, 201);
    fs::remove_all(tree);
}

} // namespace
