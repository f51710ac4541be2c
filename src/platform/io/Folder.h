// The folders in which the program reads and writes: the install folder, which is only read, and the
// documents folder. Names are relative to the folder, with "/" between their parts; one that leads out of it
// (absolute, through "..", through a link) is refused and counts as missing.
#pragma once

#include "platform/data/Value.h"
#include "platform/io/Workers.h"

#include <optional>
#include <span>

namespace platform {

// A small value: copy it freely, also to other threads.
class Folder {
public:
    Folder() = default; // nothing is in it
    explicit Folder(const std::string& path, bool writable = true);

    // A folder in this one, which need not be there yet.
    Folder folder(std::string_view name) const;

    bool exists(std::string_view name) const;
    bool isFolder(std::string_view name) const;
    int64_t size(std::string_view name) const; // in bytes; -1 when there is no such file
    struct Entry {
        std::string name;
        int64_t size;    // -1: a folder
        int64_t changed; // seconds since 1970
    };
    std::vector<Entry> list(std::string_view name = "") const; // by name

    // Nothing when the file is missing or cannot be read.
    std::optional<Bytes> read(std::string_view name) const;
    std::optional<Bytes> read(std::string_view name, int64_t offset, size_t most) const;
    // Reads while the game goes on. The receiver takes the bytes, or what `decode` makes of them on another
    // thread, between frames, if the owner is still there. See inBackground().
    using Receiver = std::function<void(std::optional<Bytes>)>;
    void readLater(std::string_view name, const Object* owner, Receiver receiver) const;
    template <class Decode, class Done>
    void readLater(std::string_view name, const Object* owner, Decode decode, Done done) const {
        inBackground(
            owner, [path = resolve(name), decode = std::move(decode)] { return decode(readFile(path)); },
            std::move(done));
    }

    // Writing makes the folders that are missing and tells whether all went well.
    bool write(std::string_view name, std::span<const uint8_t> data) const;
    // Leaves the old file or the new one, whole, whenever the program or the device may stop.
    bool writeSafely(std::string_view name, std::span<const uint8_t> data) const;
    bool append(std::string_view name, std::span<const uint8_t> data) const;
    bool makeFolder(std::string_view name) const;
    bool copy(std::string_view name, const Folder& to, std::string_view newName) const; // also whole folders
    bool remove(std::string_view name) const; // also whole folders; true when nothing is left
    // Gives a file or a folder another place in this one. A file that is there is replaced.
    bool move(std::string_view name, std::string_view newName) const;
    // Waits until everything written so far would outlast a loss of power.
    bool settle() const;

    // For libraries that open files by themselves; empty when the name is refused.
    std::string path(std::string_view name) const { return resolve(name); }

private:
    static std::optional<Bytes> readFile(const std::string& path);
    // The full path; empty when the name is refused.
    std::string resolve(std::string_view name, bool followLast = true) const;
    std::string resolveToWrite(std::string_view name) const;

    std::string root_;
    bool writable_ = false;
};

// The program's own folders, set at its start.
struct Folders {
    Folder install, documents;
};
Folders& folders();

} // namespace platform
