// The resource tree that is being written, and the threads that fill it.
#pragma once

#include <cstdint>
#include <deque>
#include <filesystem>
#include <functional>
#include <mutex>
#include <set>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace art {

class Tree {
public:
    explicit Tree(std::filesystem::path root) : root_(std::move(root)) {}

    // Writes a file, named relative to the tree. May be called by several threads at once.
    void write(const std::string& name, std::span<const uint8_t> bytes);
    void write(const std::string& name, std::string_view text);

    // Adds a piece of work; pieces run side by side and may add further ones.
    void work(std::function<void()> piece);
    // Runs until nothing is left to do. An error in a piece is thrown here.
    void run();

    const std::filesystem::path& root() const { return root_; }
    const std::set<std::string>& written() const { return written_; }

private:
    std::filesystem::path root_;
    std::mutex mutex_;
    std::set<std::string> written_;
    std::deque<std::function<void()>> pieces_;
};

// The lines of a source file beside the generator, split at blanks; comments (#) and empty ones left out.
// Text in double quotes is one word.
std::vector<std::vector<std::string>> sourceLines(const std::string& name);
std::filesystem::path sourceFile(const std::string& name);

// A table's source: a line with the names of the columns, then a line for each row, cells between "|".
struct SourceTable {
    std::vector<std::string> columns;
    std::vector<std::vector<std::string>> rows; // as many cells as there are columns

    const std::string& at(const std::vector<std::string>& row, std::string_view column) const;
};
SourceTable sourceTable(const std::string& name);

} // namespace art
