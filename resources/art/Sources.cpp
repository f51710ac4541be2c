/*
 * Finds the features' folders below the roots and turns their text files into lines of words or
 * rows of cells. Paths come from featureFolders, text passes through linesOf, and wordsOf or
 * cellsOf splits it; each Line and Row carries an Origin, so that a later error can name file and
 * line. The list of roots is shared by all these searches, so addFeaturesFolder has to be called
 * before the reading that should include its folder.
 */
#include "art/Sources.h"

#include "platform/core/Numbers.h"

#include <glib.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <regex>
#include <sstream>

namespace art {

namespace fs = std::filesystem;

namespace {

std::vector<fs::path> roots = {fs::path(RESOURCE_SOURCES) / "features"};

std::vector<fs::path> sortedEntries(const fs::path& folder) {
    if (!fs::is_directory(folder)) return {};
    // A directory is listed in no fixed order; sorting gives the same result on every machine.
    std::vector<fs::path> entries{fs::directory_iterator(folder), {}};
    std::ranges::sort(entries);
    return entries;
}

std::vector<std::string> wordsOf(const std::string& line) {
    std::vector<std::string> words;
    // A # starts a comment only where a word would begin, so a#b stays one word. The flag quoted
    // counts as 0 or 1 to step over the quotes: in a "b c" the second word starts at 2, its
    // closing quote is at 6, and substr(3, 3) gives b c. On a blank line i is npos, which ends the
    // loop at once.
    for (size_t i = line.find_first_not_of(' '); i < line.size() && line[i] != '#';) {
        const bool quoted = line[i] == '"';
        const size_t end = std::min(line.find(quoted ? '"' : ' ', i + quoted), line.size());
        words.push_back(line.substr(i + quoted, end - i - quoted));
        i = line.find_first_not_of(' ', end + quoted);
    }
    return words;
}

std::vector<std::string> cellsOf(const std::string& line) {
    std::vector<std::string> cells;
    // getline reports no empty cell after a final separator; the added blank makes "a|b|" three
    // cells, and trimming removes it again.
    std::istringstream parts(line + " ");
    for (std::string cell; std::getline(parts, cell, '|');) {
        const auto first = cell.find_first_not_of(" \t"), last = cell.find_last_not_of(" \t");
        cells.push_back(first == cell.npos ? "" : cell.substr(first, last - first + 1));
    }
    return cells;
}

// The first line names the columns.
std::vector<Row> readRows(const fs::path& path) {
    // The path is FEATURE/tables/NAME.txt, so the feature is the name two levels up.
    Origin origin{path.parent_path().parent_path().filename(), path};
    std::vector<std::string> columns;
    std::vector<Row> rows;
    for (const std::string& line : linesOf(path)) {
        ++origin.line;
        // Used only to skip blank lines and comment lines; a # later in a row stays part of its
        // cell. The line is counted before this, so the numbers match the file.
        if (wordsOf(line).empty()) continue;
        std::vector<std::string> cells = cellsOf(line);
        if (columns.empty()) {
            columns = std::move(cells);
            continue;
        }
        if (cells.size() != columns.size())
            throw origin.error((cells.size() < columns.size() ? "fewer" : "more") +
                               std::string(" cells than columns"));
        Row& row = rows.emplace_back(Row{cells[0], {}, origin});
        for (size_t i = 0; i < cells.size(); ++i) row.cells[columns[i]] = cells[i];
    }
    return rows;
}

} // namespace

void addFeaturesFolder(const fs::path& folder) {
    roots.push_back(folder);
}

std::vector<fs::path> featureFolders() {
    std::vector<fs::path> folders;
    // Names are sorted within a root; the folders of a root added later follow all those of the
    // earlier ones.
    for (const fs::path& root : roots)
        for (const fs::path& entry : sortedEntries(root))
            if (fs::is_directory(entry)) folders.push_back(entry);
    return folders;
}

fs::path featureFile(const std::string& name) {
    // The first root that has the file wins.
    for (const fs::path& root : roots)
        if (fs::is_regular_file(root / name)) return root / name;
    return {};
}

std::vector<fs::path> featureFiles(const std::string& subfolder) {
    std::vector<fs::path> files;
    for (const fs::path& feature : featureFolders())
        for (const fs::path& entry : sortedEntries(feature / subfolder))
            if (entry.extension() == ".txt") files.push_back(entry);
    return files;
}

std::vector<std::string> linesOf(const fs::path& path) {
    // A file that cannot be opened gives no lines and no error. featureLines relies on this, as a
    // feature need not have every list.
    std::ifstream file(path);
    std::vector<std::string> lines;
    for (std::string line; std::getline(file, line); lines.push_back(line)) {
        if (lines.empty() && line.starts_with("\xef\xbb\xbf")) line.erase(0, 3);
        if (line.ends_with('\r')) line.pop_back();
        // The current line is not in the list yet, hence the 1 added to its size.
        if (!g_utf8_validate(line.data(), gssize(line.size()), nullptr))
            throw Origin{"", path, int(lines.size()) + 1}.error("the text is not UTF-8");
    }
    return lines;
}

void checkFileNames() {
    // The whole path relative to the feature must match. Folders are visited too, so "tables" and
    // "maps" must pass by themselves; a folder "table" is refused. Sources and PNG pictures are
    // accepted only directly in the feature's folder, hidden files and backups ending in ~ at any
    // depth.
    const std::regex known("(skins|pictures|effects|figures|movies|levels|gates|props|music|words)\\.txt|"
                           "(tables|maps)(/\\w+\\.txt)?|[^/]+\\.(cpp|png)|(.*/)?(\\..*|.*~)");
    for (const fs::path& feature : featureFolders())
        for (const fs::path& entry : fs::recursive_directory_iterator(feature))
            if (!std::regex_match(entry.lexically_relative(feature).string(), known))
                throw std::runtime_error(entry.string() + ": nothing reads a file of this name");
}

std::string Origin::text() const {
    return file + ":" + std::to_string(line);
}

std::runtime_error Origin::error(const std::string& what) const {
    return std::runtime_error(text() + ": " + what);
}

std::vector<Line> featureLines(const std::string& name, size_t leastWords) {
    std::vector<Line> lines;
    for (const fs::path& feature : featureFolders()) {
        Origin origin{feature.filename(), feature / name};
        for (const std::string& line : linesOf(origin.file)) {
            ++origin.line;
            std::vector<std::string> words = wordsOf(line);
            if (words.empty()) continue;
            if (words.size() < leastWords) throw origin.error("a column is missing");
            lines.push_back({std::move(words), origin});
        }
    }
    return lines;
}

std::string joined(const std::vector<std::string>& words) {
    std::string text;
    // The tab after each word keeps the lists "ab", "c" and "a", "bc" apart.
    for (const std::string& word : words) text += word + "\t";
    return text;
}

// The index counts from 0 and is not checked here; featureLines guarantees only its leastWords
// words.
double Line::number(size_t word) const try {
    return numberOf(words[word]);
} catch (const std::exception& error) {
    throw origin.error(error.what());
}

double numberOf(const std::string& word) {
    const double number = platform::parseNumber(word);
    if (word.empty() || std::isnan(number)) throw std::runtime_error("\"" + word + "\" is not a number");
    return number;
}

std::pair<int, int> sizeOf(const std::string& word) {
    constexpr int most = 4096; // the client loads no picture that is much larger
    int width = 0, height = 0, end = 0;
    // %n is stored only after both numbers were read, so "66x" leaves end at 0 and "66x30a" gives
    // 5 for 6 characters; both are refused. Five digits at most cannot overflow an int.
    std::sscanf(word.c_str(), "%5dx%5d%n", &width, &height, &end);
    if (size_t(end) != word.size() || width < 1 || height < 1 || width > most || height > most)
        throw std::runtime_error(word + " is no size such as 66x30, at most 4096x4096");
    return {width, height};
}

std::string Row::operator[](const std::string& column) const {
    const auto found = cells.find(column);
    return found == cells.end() ? "" : found->second;
}

SourceTables readSourceTables() {
    SourceTables tables;
    UniqueKeys keys;
    for (const fs::path& file : featureFiles("tables")) {
        const std::string name = file.stem();
        for (Row& row : readRows(file)) {
            // The table's name is part of the key, so two tables may share a key, while files of
            // the same name in several features form one table. This must come before the row is
            // moved away.
            keys.add(name + " " + row.key, row.origin);
            tables[name].push_back(std::move(row));
        }
    }
    return tables;
}

void UniqueKeys::add(const std::string& key, const Origin& origin) {
    // emplace leaves an existing entry alone, so first still holds the earlier place for the
    // message.
    const auto [first, isNew] = origins_.emplace(key, origin);
    if (!isNew) throw origin.error(key + " is already defined at " + first->second.text());
}

} // namespace art
