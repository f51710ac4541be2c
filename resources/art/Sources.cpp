#include "art/Sources.h"

#include <algorithm>
#include <fstream>
#include <sstream>

namespace art {

namespace fs = std::filesystem;

namespace {

std::vector<fs::path> roots = {fs::path(RESOURCE_SOURCES) / "features"};

std::vector<fs::path> sortedEntries(const fs::path& folder) {
    if (!fs::is_directory(folder)) return {};
    std::vector<fs::path> entries{fs::directory_iterator(folder), {}};
    std::ranges::sort(entries);
    return entries;
}

std::vector<std::string> wordsOf(const std::string& line) {
    std::vector<std::string> words;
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
    std::istringstream parts(line + " ");
    for (std::string cell; std::getline(parts, cell, '|');) {
        const auto first = cell.find_first_not_of(' '), last = cell.find_last_not_of(' ');
        cells.push_back(first == cell.npos ? "" : cell.substr(first, last - first + 1));
    }
    return cells;
}

// The first line names the columns.
std::vector<Row> readRows(const fs::path& path) {
    Origin origin{path.parent_path().parent_path().filename(), path};
    std::ifstream file(path);
    std::vector<std::string> columns;
    std::vector<Row> rows;
    for (std::string line; std::getline(file, line);) {
        ++origin.line;
        if (wordsOf(line).empty()) continue;
        std::vector<std::string> cells = cellsOf(line);
        if (columns.empty()) {
            columns = std::move(cells);
            continue;
        }
        if (cells.size() > columns.size()) throw origin.error("more cells than columns");
        cells.resize(columns.size());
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
    for (const fs::path& root : roots)
        for (const fs::path& entry : sortedEntries(root))
            if (fs::is_directory(entry)) folders.push_back(entry);
    return folders;
}

std::vector<fs::path> featureFiles(const std::string& subfolder) {
    std::vector<fs::path> files;
    for (const fs::path& feature : featureFolders())
        for (const fs::path& entry : sortedEntries(feature / subfolder))
            if (entry.extension() == ".txt") files.push_back(entry);
    return files;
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
        std::ifstream file(origin.file);
        for (std::string line; std::getline(file, line);) {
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
    for (const std::string& word : words) text += word + "\t";
    return text;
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
            keys.add(name + " " + row.key, row.origin);
            tables[name].push_back(std::move(row));
        }
    }
    return tables;
}

void UniqueKeys::add(const std::string& key, const Origin& origin) {
    const auto [first, isNew] = origins_.emplace(key, origin);
    if (!isNew) throw origin.error(key + " is already defined at " + first->second.text());
}

} // namespace art
