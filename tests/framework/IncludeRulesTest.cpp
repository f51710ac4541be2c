// Checks the includes and the hooks of the source tree against the rules in ARCHITECTURE.md.
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <sstream>

namespace {

namespace fs = std::filesystem;

// From the lowest to the highest.
constexpr std::string_view rooms[] = {"platform", "framework", "embedded", "config",  "engine", "net",
                                      "stores",   "ui",        "widgets",  "modules", "app"};

// Both paths start below src/. Returns the rule that the include breaks, or "".
std::string brokenRule(const fs::path& file, const fs::path& included) {
    const std::vector<std::string> from(file.begin(), file.end()), to(included.begin(), included.end());
    const auto fromRoom = std::ranges::find(rooms, from[0]), toRoom = std::ranges::find(rooms, to[0]);
    if (toRoom == std::end(rooms) || std::ranges::count(to, "..")) return "a path starts with its room";
    if (toRoom > fromRoom) return "a room includes only lower rooms";
    if (from[0] == "ui" && (*toRoom == "net" || *toRoom == "stores"))
        return "the toolkit knows nothing of the game";
    const bool isView = to[0] == "modules" && std::ranges::count(to, "views");
    const bool sameFeature = from[0] == "modules" && from[1] == to[1];
    return isView && !sameFeature ? "a feature's views are its own" : "";
}

std::string contentOf(const fs::path& file) {
    std::ostringstream content;
    content << std::ifstream(file).rdbuf();
    return content.str();
}

// The names of the functions and callbacks that a header declares as static or global variables.
std::vector<std::string> hooksOf(const fs::path& header) {
    static const std::regex declaration(
        R"(^ *(inline |static |extern )+(std::function|(platform::)?Callback)<.*> (\w.*))");
    static const std::regex variable(R"((^|, )(\w+)( =|,|;))");
    std::vector<std::string> names;
    std::ifstream source(header);
    for (std::string line; std::getline(source, line);) {
        const bool mayDeclare = line.find("function<") != line.npos || line.find("Callback<") != line.npos;
        std::smatch found;
        if (!mayDeclare || !std::regex_search(line, found, declaration)) continue;
        for (std::string rest = found[4]; std::regex_search(rest, found, variable);) {
            names.push_back(found[2]);
            rest = rest.substr(size_t(found.position(3)));
        }
    }
    return names;
}

TEST(IncludeRules, TellAllowedFromForbidden) {
    const struct {
        const char *file, *included;
        bool allowed;
    } cases[] = {
        {"widgets/A.cpp", "stores/B.h", true},
        {"stores/A.cpp", "widgets/B.h", false},
        {"ui/A.cpp", "net/B.h", false},
        {"modules/bag/views/A.cpp", "modules/pet/PetLogic.h", true},
        {"modules/bag/A.cpp", "modules/bag/views/grid/B.h", true},
        {"modules/bag/A.cpp", "modules/pet/views/B.h", false},
        {"modules/bag/A.cpp", "../pet/B.h", false},
        {"app/A.cpp", "modules/pet/views/B.h", false},
    };
    for (const auto& c : cases)
        EXPECT_EQ(brokenRule(c.file, c.included).empty(), c.allowed) << c.file << ": " << c.included;
}

TEST(IncludeRules, HoldInTheSourceTree) {
    constexpr std::string_view directive = "#include \"";
    int includes = 0;
    for (const std::string_view room : rooms)
        for (const auto& entry : fs::recursive_directory_iterator(fs::path("src") / room)) {
            if (!entry.is_regular_file()) continue;
            std::ifstream source(entry.path());
            for (std::string line; std::getline(source, line);) {
                if (!line.starts_with(directive)) continue;
                const size_t begin = directive.size();
                const std::string included = line.substr(begin, line.find('"', begin) - begin);
                EXPECT_EQ(brokenRule(entry.path().lexically_relative("src"), included), "")
                    << entry.path() << " includes " << included;
                ++includes;
            }
        }
    EXPECT_GT(includes, 0);
}

TEST(IncludeRules, HooksBelongToLowerRoomsAndStandInTheWiringTest) {
    const std::string wiringTest = contentOf("tests/app/WiringTest.cpp");
    std::vector<std::string> hooks;
    for (const std::string_view room : rooms)
        for (const auto& entry : fs::recursive_directory_iterator(fs::path("src") / room)) {
            // The platform's hooks are filled by the program around the game.
            if (room == "platform" || entry.path().extension() != ".h") continue;
            for (const std::string& hook : hooksOf(entry.path())) {
                EXPECT_NE(room, "modules") << entry.path() << ": features call each other directly";
                EXPECT_NE(wiringTest.find("::" + hook + ")"), wiringTest.npos)
                    << entry.path() << ": " << hook;
                hooks.push_back(hook);
            }
        }
    EXPECT_THAT(hooks,
                testing::IsSupersetOf({"showHint", "countAllyRequests", "countJoinRequests", "heldCard"}));
}

} // namespace
