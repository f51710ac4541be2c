/*
 * Writes the files of a tree and runs the queued work that produces them on several threads; it
 * also reads the word lists and tables kept beside the generator. Pieces are queued with work and
 * started by run, and may call write and work themselves. One mutex guards the queue, the set of
 * written names and the counters of run.
 */
#include "art/Tree.h"

#include <algorithm>
#include <condition_variable>
#include <fstream>
#include <sstream>
#include <stdexcept>
#include <thread>

namespace art {

void Tree::write(const std::string& name, std::span<const uint8_t> bytes) {
    const auto path = root_ / name;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream file(path, std::ios::binary);
    file.write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
    // Buffered data may fail only when flushed, so the check comes after it. Empty content counts
    // as a failure too. The lock below covers only the set, so that threads can write different
    // files at the same time.
    if (bytes.empty() || !file.flush()) throw std::runtime_error("cannot write " + path.string());
    std::scoped_lock lock(mutex_);
    written_.insert(name);
}

void Tree::write(const std::string& name, std::string_view text) {
    write(name, {reinterpret_cast<const uint8_t*>(text.data()), text.size()});
}

void Tree::work(std::function<void()> piece) {
    std::scoped_lock lock(mutex_);
    pieces_.push_back(std::move(piece));
}

void Tree::run() {
    std::condition_variable changed;
    std::exception_ptr error;
    int busy = 0;
    const auto worker = [&] {
        std::unique_lock lock(mutex_);
        while (true) {
            // An empty queue is not the end while a piece is running, since it may add more.
            // Workers leave only when nothing is queued and nobody is busy.
            changed.wait(lock, [&] { return !pieces_.empty() || busy == 0; });
            if (pieces_.empty()) return;
            const auto piece = std::move(pieces_.front());
            pieces_.pop_front();
            ++busy;
            // The piece runs without the lock, because write and work take the same mutex and
            // would otherwise block forever.
            lock.unlock();
            try {
                piece();
                lock.lock();
            } catch (...) {
                lock.lock();
                error = std::current_exception();
                // Drops what has not started; pieces already running go on to their end. If
                // several fail, the last error is kept.
                pieces_.clear();
            }
            --busy;
            // Wakes the others for pieces that this one added, or to let them leave if it was the
            // last.
            changed.notify_all();
        }
    };
    {
        // The threads are joined at the end of this block, so error is read only after all workers
        // have stopped. hardware_concurrency may return 0, hence at least one.
        std::vector<std::jthread> threads;
        for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
            threads.emplace_back(worker);
    }
    if (error) std::rethrow_exception(error);
}

std::filesystem::path sourceFile(const std::string& name) {
    return std::filesystem::path(RESOURCE_SOURCES) / name;
}

std::vector<std::vector<std::string>> sourceLines(const std::string& name) {
    std::ifstream file(sourceFile(name));
    if (!file) throw std::runtime_error("no source " + name);
    std::vector<std::vector<std::string>> lines;
    for (std::string line; std::getline(file, line);) {
        std::vector<std::string> words;
        for (size_t i = 0; i < line.size();) {
            // Only a # at the start of the line or after a blank begins a comment; one inside a
            // word or quotes is text.
            if (line[i] == '#' && (i == 0 || line[i - 1] == ' ')) break;
            if (line[i] == ' ') {
                ++i;
                continue;
            }
            const bool quoted = line[i] == '"';
            const size_t end = std::min(line.find(quoted ? '"' : ' ', i + quoted), line.size());
            words.push_back(line.substr(i + quoted, end - i - quoted));
            i = end + quoted;
        }
        if (!words.empty()) lines.push_back(std::move(words));
    }
    return lines;
}

// The row must come from this table, since the column's position is used as its index unchecked.
const std::string& SourceTable::at(const std::vector<std::string>& row, std::string_view column) const {
    const auto found = std::find(columns.begin(), columns.end(), column);
    if (found == columns.end()) throw std::runtime_error("no column " + std::string(column));
    return row[size_t(found - columns.begin())];
}

SourceTable sourceTable(const std::string& name) {
    std::ifstream file(sourceFile(name));
    if (!file) throw std::runtime_error("no source " + name);
    SourceTable table;
    for (std::string line; std::getline(file, line);) {
        std::vector<std::string> cells;
        std::istringstream parts(line + " ");
        for (std::string cell; std::getline(parts, cell, '|');) {
            const auto first = cell.find_first_not_of(' '), last = cell.find_last_not_of(' ');
            cells.push_back(first == cell.npos ? "" : cell.substr(first, last - first + 1));
        }
        if (table.columns.empty()) {
            table.columns = std::move(cells);
            continue;
        }
        if (cells.size() > table.columns.size())
            throw std::runtime_error(name + ": too many cells in " + line);
        // Short rows are filled with empty cells, so that at finds one for each column: with three
        // columns, "a|b" gets an empty third.
        cells.resize(table.columns.size());
        table.rows.push_back(std::move(cells));
    }
    return table;
}

} // namespace art
