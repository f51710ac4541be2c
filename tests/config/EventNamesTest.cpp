#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <regex>

// A name that two lists share would reach the handlers of both. The lists of all features are read from their
// headers, so that a new one is checked without being named here.
TEST(EventNames, NoTwoConstantsShareAValue) {
    std::map<std::string, std::string> owners; // by the value in lower case: case alone is no difference
    const std::regex constant(R"re(Event<[^;]*>\s+(\w+)\{\s*"([^"]*)")re");
    for (const char* root : {"src/config/events", "src/modules"}) {
        if (!std::filesystem::exists(root)) continue;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root)) {
            const std::string file = entry.path().filename();
            const bool inList = file.find("Event") != std::string::npos || file == "Messages.h";
            if (!inList || entry.path().extension() != ".h") continue;
            std::ifstream stream(entry.path());
            const std::string text(std::istreambuf_iterator<char>(stream), {});
            for (std::sregex_iterator i(text.begin(), text.end(), constant), end; i != end; ++i) {
                std::string value = (*i)[2];
                std::transform(value.begin(), value.end(), value.begin(), ::tolower);
                const std::string owner = file + " " + (*i)[1].str();
                const auto [known, fresh] = owners.emplace(value, owner);
                EXPECT_TRUE(fresh) << owner << " and " << known->second << " are both \"" << value << '"';
            }
        }
    }
    EXPECT_GE(owners.size(), 320u) << "run the tests from the project's root";
}
