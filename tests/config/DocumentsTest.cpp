#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/UiConfig.h"
#include "platform/utils/StringUtils.h"

#include <gmock/gmock.h>

#include <set>

using namespace config;
using platform::StringUtils;

namespace {

struct Style : testing::Test {
    ~Style() override {
        UiConfig::MAIN_UI_SYTLE = UiConfig::MAIN_UI_SMALL;
        Config::dpi = Config::STAGEWIDTH = 0;
    }
};

} // namespace

TEST_F(Style, FontSizesAreEvenAndReadable) {
    const struct {
        int32_t dpi;
        uint32_t size, pixels;
    } cases[] = {{200, 11, 12}, {200, 13, 14}, {230, 14, 16}, {320, 24, 38}, {160, 16, 12}, {0, 50, 12}};
    for (const auto& [dpi, size, pixels] : cases) {
        Config::dpi = dpi;
        EXPECT_EQ(UiConfig::getFontSize(size), pixels) << dpi << " " << size;
    }
}

TEST_F(Style, IsLargeOnWideStagesOfDenseScreens) {
    const std::tuple<int, int, const char*, int> cases[] = {
        {961, 260, "Large", 20}, {961, 259, "Small", 10}, {960, 320, "Small", 10}};
    for (const auto& [width, dpi, style, interval] : cases) {
        Config::STAGEWIDTH = width;
        Config::dpi = dpi;
        UiConfig::chooseStyle();
        EXPECT_EQ(UiConfig::getStyle(), style);
        EXPECT_EQ(WindowsConfig::getTabInterval(), interval);
    }
}

TEST_F(Style, DocumentsGiveMeasuresForIt) {
    const Element team = WindowsConfig::configXML()["teamInfo"];
    EXPECT_EQ(team.styled("bar1").integer("x"), 33);
    UiConfig::MAIN_UI_SYTLE = UiConfig::MAIN_UI_LARGE;
    EXPECT_EQ(team.styled("bar1").integer("x"), 50);
    EXPECT_EQ(team.styled("name").colour(), 0xffffffu);
    EXPECT_EQ(WindowsConfig::configXML()["npcDialog"].number("height"), 0.4);

    const Element nothing = WindowsConfig::configXML()["noSuchWindow"]["title"];
    EXPECT_EQ(nothing.integer("width"), 0);
    EXPECT_EQ(nothing.text("width"), "");
    EXPECT_FALSE(nothing);
}

TEST(GameConfig, HoldsTheWordsOfRandomNames) {
    const Element words = GameConfig::configXML()["nameDic"];
    for (const auto& [list, count] : {std::pair{"firstName", 108},
                                      {"secName1", 92},
                                      {"endName1", 92},
                                      {"secName2", 96},
                                      {"endName2", 96}}) {
        const auto all = StringUtils::split(words.text(list), ",");
        EXPECT_EQ(std::set(all.begin(), all.end()).size(), size_t(count)) << list;
    }
    EXPECT_EQ(GameConfig::configXML()["challenge"]["redeo"].integer("attackMaxCount"), 15);
    EXPECT_EQ(StringUtils::countOf(GameConfig::configXML()["puzzle"].text("des"), "\n"), 5);
}

TEST(UiTree, NamesAreUnique) {
    std::set<std::string> names;
    const std::function<void(const Element&)> visit = [&](const Element& element) {
        for (const Element& child : element.children()) {
            EXPECT_TRUE(names.insert(child.name()).second) << child.name();
            EXPECT_EQ(child.text("type") == "children", child.children().empty()) << child.name();
            visit(child);
        }
    };
    visit(UiTreeConfig::configXML());
    EXPECT_TRUE(names.contains("PetGrowPage"));
}
