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

// Paths are relative, so the tests must run from the root of the source tree. A file that cannot
// be opened gives "".
std::string contentOf(const fs::path& file) {
    std::ostringstream content;
    content << std::ifstream(file).rdbuf();
    return content.str();
}

// The features, as ARCHITECTURE.md lists them.
const std::vector<std::string>& features() {
    // Read once and kept, as brokenRule() asks for the list at each include between features.
    static const std::vector<std::string> names = [] {
        const std::string text = contentOf("ARCHITECTURE.md");
        // The table ends at the first blank line after its first "|". Searching from that bar
        // skips blank lines between heading and table. Without the heading, substr() throws and
        // the test fails.
        const size_t begin = text.find("The features, in `modules/`"),
                     end = text.find("\n\n", text.find("|", begin));
        const std::string table = text.substr(begin, end - begin);
        // A row counts if its first cell begins with a backtick, which passes over the header and
        // the line below it. A cell may name several folders: "| `bag/`, `pet/` |" gives bag and
        // pet.
        static const std::regex row(R"(\n\| (`[^|]*) \|)"), folder(R"(`(\w+)/`)");
        std::vector<std::string> found;
        for (std::sregex_iterator i(table.begin(), table.end(), row), last; i != last; ++i) {
            // Needs a string of its own, because the inner iterator points into it while it runs.
            const std::string cell = (*i)[1];
            for (std::sregex_iterator k(cell.begin(), cell.end(), folder); k != last; ++k)
                found.push_back((*k)[1]);
        }
        return found;
    }();
    return names;
}

// Includes against the order of the features.
constexpr struct {
    // An exception holds for this one file and this one feature; other files of the same folder
    // still follow the order.
    std::string_view file, feature; // and why
} exceptions[] = {
    {"modules/guild/views/UnityWindow.cpp", "cityWar"},     // the siege is a tab of the guild's window
    {"modules/petCard/views/PuppetPage.cpp", "pearl"},      // the pearls are a tab of the cards
    {"modules/guild/views/UnityLandgrave.cpp", "activity"}, // the calendar knows when the territory war opens
    {"modules/social/SocialNetAction.cpp", "chat"},  // an invitation is also told in the team's channel
    {"modules/social/views/MentorView.cpp", "chat"}, // the menu of a player's name
    {"modules/social/views/BoardPage.cpp", "chat"},  // likewise
};

// Both paths start below src/. Returns the rule that the include breaks, or "".
std::string brokenRule(const fs::path& file, const fs::path& included) {
    // Splits the paths into their parts: "modules/pet/A.cpp" becomes "modules", "pet" and "A.cpp".
    // The rules below are tried in turn, and the first that is broken is returned.
    const std::vector<std::string> from(file.begin(), file.end()), to(included.begin(), included.end());
    // The place in the array is the rank of a room, so the two iterators can be compared directly.
    const auto fromRoom = std::ranges::find(rooms, from[0]), toRoom = std::ranges::find(rooms, to[0]);
    // Must come first: an unknown room is the end iterator, which must not be dereferenced below.
    if (toRoom == std::end(rooms) || std::ranges::count(to, "..")) return "a path starts with its room";
    if (toRoom > fromRoom) return "a room includes only lower rooms";
    if (from[0] == "ui" && (*toRoom == "net" || *toRoom == "stores"))
        return "the toolkit knows nothing of the game";
    const bool isView = to[0] == "modules" && std::ranges::count(to, "views");
    const bool sameFeature = from[0] == "modules" && from[1] == to[1];
    // Also stops rooms above the features: app may include modules, but not modules/pet/views/B.h.
    if (isView && !sameFeature) return "a feature's views are its own";
    // From here on both files belong to features, and their order in the table decides.
    if (from[0] != "modules" || to[0] != "modules") return "";
    const auto own = std::ranges::find(features(), from[1]), other = std::ranges::find(features(), to[1]);
    if (own == features().end()) return "ARCHITECTURE.md lists each feature";
    const bool excepted = std::ranges::any_of(
        exceptions, [&](const auto& one) { return one.file == file && one.feature == to[1]; });
    // A feature that is not in the table is the end iterator and so ranks after all the others:
    // including it is refused unless excepted. Within one feature both places are equal, which is
    // allowed.
    return other > own && !excepted ? "a feature includes only those before it" : "";
}

// The names of the functions and callbacks that a header declares as static or global variables.
std::vector<std::string> hooksOf(const fs::path& header) {
    // Group 4 is what follows the type, that is the names with their initial values. The line must
    // begin with inline, static or extern, so members and parameters are passed over.
    static const std::regex declaration(
        R"(^ *(inline |static |extern )+(std::function|(platform::)?Callback)<.*> (\w.*))");
    // A name stands at the start or after a comma and is followed by " =", a comma or a semicolon.
    // A function that returns a callback has a bracket there and does not match.
    static const std::regex variable(R"((^|, )(\w+)( =|,|;))");
    std::vector<std::string> names;
    std::ifstream source(header);
    for (std::string line; std::getline(source, line);) {
        // A plain search first, because running the regular expression on each line of each header
        // would be slow.
        const bool mayDeclare = line.find("function<") != line.npos || line.find("Callback<") != line.npos;
        std::smatch found;
        if (!mayDeclare || !std::regex_search(line, found, declaration)) continue;
        for (std::string rest = found[4]; std::regex_search(rest, found, variable);) {
            names.push_back(found[2]);
            // Goes on from the separator, not behind it, since the next name needs its comma. "a,
            // b;" gives a and leaves ", b;", which gives b and leaves ";", where the loop ends.
            rest = rest.substr(size_t(found.position(3)));
        }
    }
    return names;
}

TEST(IncludeRules, TellAllowedFromForbidden) {
    // The cases rest on the real table: it must list pet before bag, so that bag may include pet
    // but not the other way round. The cityWar case passes through the list of exceptions.
    const struct {
        const char *file, *included;
        bool allowed;
    } cases[] = {
        {"widgets/A.cpp", "stores/B.h", true},
        {"stores/A.cpp", "widgets/B.h", false},
        {"ui/A.cpp", "net/B.h", false},
        {"modules/bag/views/A.cpp", "modules/pet/PetLogic.h", true},
        {"modules/pet/A.cpp", "modules/bag/BagLogic.h", false},
        {"modules/unlisted/A.cpp", "modules/pet/PetLogic.h", false},
        {"modules/guild/views/UnityWindow.cpp", "modules/cityWar/CityWarViews.h", true},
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
    // The iterator throws if a room has no folder below src, so a renamed room cannot drop out
    // unnoticed.
    for (const std::string_view room : rooms)
        for (const auto& entry : fs::recursive_directory_iterator(fs::path("src") / room)) {
            if (!entry.is_regular_file()) continue;
            std::ifstream source(entry.path());
            for (std::string line; std::getline(source, line);) {
                // Takes only includes in quotes at the very start of a line; system headers in
                // angle brackets are not subject to the rules.
                if (!line.starts_with(directive)) continue;
                const size_t begin = directive.size();
                const std::string included = line.substr(begin, line.find('"', begin) - begin);
                // Drops the leading folder, so src/ui/A.cpp is judged as ui/A.cpp, in the same
                // form as the included path.
                EXPECT_EQ(brokenRule(entry.path().lexically_relative("src"), included), "")
                    << entry.path() << " includes " << included;
                ++includes;
            }
        }
    // Without this, a search that finds no includes at all would pass.
    EXPECT_GT(includes, 0);
}

TEST(IncludeRules, HooksBelongToLowerRoomsAndStandInTheWiringTest) {
    // Read as plain text: the check below looks for the names of hooks in it and does not run it.
    const std::string wiringTest = contentOf("tests/app/WiringTest.cpp");
    std::vector<std::string> hooks;
    for (const std::string_view room : rooms)
        for (const auto& entry : fs::recursive_directory_iterator(fs::path("src") / room)) {
            // The platform's hooks are filled by the program around the game.
            if (room == "platform" || entry.path().extension() != ".h") continue;
            for (const std::string& hook : hooksOf(entry.path())) {
                // Fails for whatever hook a feature's header declares, even one that the wiring
                // test names.
                EXPECT_NE(room, "modules") << entry.path() << ": features call each other directly";
                // The colons before and the bracket behind make the whole name count: showHint is
                // found in "::showHint)" but not in "::showHintLater)".
                EXPECT_NE(wiringTest.find("::" + hook + ")"), wiringTest.npos)
                    << entry.path() << ": " << hook;
                hooks.push_back(hook);
            }
        }
    // Known hooks that must be among those found. If the expressions in hooksOf() stopped
    // matching, the loop above would have nothing to check and would pass.
    EXPECT_THAT(hooks,
                testing::IsSupersetOf({"showHint", "countAllyRequests", "countJoinRequests", "heldCard"}));
}

} // namespace
