// Reads the text files in resources/features, where each feature has a folder of its own.
#pragma once

#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

namespace art {

// Reads the features in another folder as well.
void addFeaturesFolder(const std::filesystem::path& folder);
// The folder of every feature, in the order of their names.
std::vector<std::filesystem::path> featureFolders();
// The text files in a subfolder ("maps") of every feature.
std::vector<std::filesystem::path> featureFiles(const std::string& subfolder);
// A file that is named with its feature's folder, such as "forge/anvil.png". Empty when there is none.
std::filesystem::path featureFile(const std::string& name);
// The lines of a text file, without what some editors add to them. Only UTF-8 is accepted.
std::vector<std::string> linesOf(const std::filesystem::path& path);
// Refuses files of the features that nothing reads: their names are mistyped.
void checkFileNames();

// Where something was written down.
struct Origin {
    std::string feature, file;
    int line = 0;

    std::string text() const;
    // An error whose message begins with the file and the line.
    std::runtime_error error(const std::string& what) const;
};

// A line of a list such as skins.txt, split at blanks. Text in double quotes is one word.
struct Line {
    std::vector<std::string> words;
    Origin origin;

    double number(size_t word) const; // refused with its place
};
// The lines of every feature's file of this name, without comments (#) and empty lines. A line with fewer
// words than `leastWords` is an error.
std::vector<Line> featureLines(const std::string& name, size_t leastWords = 1);
std::string joined(const std::vector<std::string>& words);

// A word that must be a number, and one such as 66x30.
double numberOf(const std::string& word);
std::pair<int, int> sizeOf(const std::string& word);
// What a map has under a word.
template <class Map>
const auto& entryOf(const Map& map, const typename Map::key_type& word, const std::string& kind) {
    const auto found = map.find(word);
    if (found == map.end()) throw std::runtime_error("there is no " + kind + " " + word);
    return found->second;
}

// A row of a static table.
struct Row {
    std::string key;                          // the first cell
    std::map<std::string, std::string> cells; // by column
    Origin origin;

    // Empty when the row's file has no such column.
    std::string operator[](const std::string& column) const;
};
// The rows of every feature's tables/NAME.txt, by NAME. A key that stands twice in a table is an error.
using SourceTables = std::map<std::string, std::vector<Row>>;
SourceTables readSourceTables();

// Refuses a key that is defined twice, and names both places.
class UniqueKeys {
public:
    void add(const std::string& key, const Origin& origin);

private:
    std::map<std::string, Origin> origins_;
};

} // namespace art
