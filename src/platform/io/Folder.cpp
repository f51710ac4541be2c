#include "platform/io/Folder.h"

#include "platform/core/Log.h"

#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <sys/stat.h>
#include <unistd.h>

namespace platform {

namespace fs = std::filesystem;

namespace {

class OpenFile {
public:
    // Readable by the program's own user alone: documents may hold saved accounts.
    OpenFile(const std::string& path, int flags)
        : handle_(path.empty() ? -1 : open(path.c_str(), flags | O_CLOEXEC, 0600)) {}
    OpenFile(const OpenFile&) = delete;
    ~OpenFile() {
        if (handle_ >= 0) ::close(handle_);
    }
    explicit operator bool() const { return handle_ >= 0; }

    int64_t size() const {
        struct stat info {};
        return fstat(handle_, &info) == 0 && S_ISREG(info.st_mode) ? int64_t(info.st_size) : -1;
    }
    std::optional<Bytes> read(int64_t offset, size_t count) const {
        Bytes data(count);
        size_t done = 0;
        while (done < count) {
            const ssize_t part = pread(handle_, data.data() + done, count - done, offset + int64_t(done));
            if (part < 0 && errno == EINTR) continue;
            if (part < 0) return std::nullopt;
            if (part == 0) break;
            done += size_t(part);
        }
        data.resize(done);
        return data;
    }
    bool write(std::span<const uint8_t> data) const {
        while (!data.empty()) {
            const ssize_t part = ::write(handle_, data.data(), data.size());
            if (part < 0 && errno == EINTR) continue;
            if (part <= 0) return false;
            data = data.subspan(size_t(part));
        }
        return true;
    }
    bool sync() const { return fsync(handle_) == 0; }
    // Some errors of writing are only told here.
    bool close() { return ::close(std::exchange(handle_, -1)) == 0; }
    // Syncs the whole disk on which it lies.
    bool settle() const {
#ifdef __GLIBC__
        return syncfs(handle_) == 0;
#else
        return ::sync(), true; // not every phone can do that for a single disk
#endif
    }

private:
    int handle_;
};

bool writeWhole(const std::string& path, std::span<const uint8_t> data, bool sync) {
    OpenFile file(path, O_WRONLY | O_CREAT | O_TRUNC);
    return file && file.write(data) && (!sync || file.sync()) && file.close();
}

} // namespace

Folder::Folder(const std::string& path, bool writable) : writable_(writable) {
    std::error_code error;
    fs::path root = fs::weakly_canonical(fs::absolute(path, error), error);
    if (!root.has_filename()) root = root.parent_path();
    if (!error) root_ = root;
}

std::string Folder::resolve(std::string_view name, bool followLast) const {
    const fs::path relative = fs::path(name).lexically_normal(), root = root_;
    const auto refused = [&] {
        logWarn("refused a path that leaves its folder: " + std::string(name.substr(0, 200)));
        return std::string();
    };
    if (root_.empty()) return {};
    if (relative.is_absolute() || name.find('\0') != name.npos ||
        (!relative.empty() && *relative.begin() == ".."))
        return refused();
    fs::path path = root;
    for (auto part = relative.begin(); part != relative.end(); ++part) {
        if (part->empty() || *part == ".") continue;
        path /= *part;
        std::error_code error;
        if (!fs::is_symlink(fs::symlink_status(path, error)) ||
            (!followLast && std::next(part) == relative.end()))
            continue;
        // A link may lead anywhere within the folder, but not out of it, nor to what is not there yet.
        path = fs::canonical(path, error);
        if (error || std::mismatch(root.begin(), root.end(), path.begin(), path.end()).first != root.end())
            return refused();
    }
    return path;
}

std::string Folder::resolveToWrite(std::string_view name) const {
    const std::string path = writable_ ? resolve(name) : "";
    if (path.empty() || path == root_) return {};
    std::error_code error;
    fs::create_directories(fs::path(path).parent_path(), error);
    return path;
}

Folder Folder::folder(std::string_view name) const {
    Folder inner;
    inner.root_ = resolve(name);
    inner.writable_ = writable_;
    return inner;
}

bool Folder::exists(std::string_view name) const {
    std::error_code error;
    const std::string path = resolve(name);
    return !path.empty() && fs::exists(path, error);
}

bool Folder::isFolder(std::string_view name) const {
    std::error_code error;
    const std::string path = resolve(name);
    return !path.empty() && fs::is_directory(path, error);
}

int64_t Folder::size(std::string_view name) const {
    const OpenFile file(resolve(name), O_RDONLY);
    return file ? file.size() : -1;
}

std::vector<Folder::Entry> Folder::list(std::string_view name) const {
    std::vector<Entry> entries;
    std::error_code error;
    for (const fs::directory_entry& entry : fs::directory_iterator(resolve(name), error)) {
        struct stat info {};
        if (stat(entry.path().c_str(), &info) != 0) continue;
        entries.push_back({entry.path().filename().string(),
                           S_ISDIR(info.st_mode) ? -1 : int64_t(info.st_size), int64_t(info.st_mtime)});
    }
    std::sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) { return a.name < b.name; });
    return entries;
}

std::optional<Bytes> Folder::readFile(const std::string& path) {
    const OpenFile file(path, O_RDONLY);
    const int64_t size = file ? file.size() : -1;
    return size < 0 ? std::nullopt : file.read(0, size_t(size));
}

std::optional<Bytes> Folder::read(std::string_view name) const {
    return readFile(resolve(name));
}

std::optional<Bytes> Folder::read(std::string_view name, int64_t offset, size_t most) const {
    const OpenFile file(resolve(name), O_RDONLY);
    const int64_t size = file ? file.size() : -1;
    if (size < 0 || offset < 0) return std::nullopt;
    return file.read(offset, size_t(std::clamp<int64_t>(size - offset, 0, int64_t(most))));
}

void Folder::readLater(std::string_view name, const Object* owner, Receiver receiver) const {
    readLater(
        name, owner, [](std::optional<Bytes> data) { return data; }, std::move(receiver));
}

bool Folder::write(std::string_view name, std::span<const uint8_t> data) const {
    return writeWhole(resolveToWrite(name), data, false);
}

bool Folder::writeSafely(std::string_view name, std::span<const uint8_t> data) const {
    const std::string path = resolveToWrite(name);
    if (path.empty()) return false;
    const std::string beside = path + ".new";
    std::error_code error;
    if (!writeWhole(beside, data, true)) {
        fs::remove(beside, error);
        return false;
    }
    fs::rename(beside, path, error);
    // The new name, too, must have reached the disk.
    const OpenFile parent(fs::path(path).parent_path(), O_RDONLY | O_DIRECTORY);
    return !error && parent && parent.sync();
}

bool Folder::append(std::string_view name, std::span<const uint8_t> data) const {
    OpenFile file(resolveToWrite(name), O_WRONLY | O_CREAT | O_APPEND);
    return file && file.write(data) && file.close();
}

bool Folder::makeFolder(std::string_view name) const {
    std::error_code error;
    const std::string path = writable_ ? resolve(name) : "";
    if (path.empty()) return false;
    fs::create_directories(path, error);
    return fs::is_directory(path, error);
}

bool Folder::copy(std::string_view name, const Folder& to, std::string_view newName) const {
    const std::string from = resolve(name), target = to.resolveToWrite(newName);
    if (from.empty() || target.empty()) return false;
    std::error_code error;
    fs::copy(from, target,
             fs::copy_options::recursive | fs::copy_options::overwrite_existing |
                 fs::copy_options::skip_symlinks,
             error);
    if (error) return false;
    // What came from a folder that is only read may be written here.
    if (fs::is_regular_file(target, error))
        fs::permissions(target, fs::perms::owner_write, fs::perm_options::add, error);
    return true;
}

bool Folder::remove(std::string_view name) const {
    // A link goes itself, not what it leads to.
    const std::string path = writable_ ? resolve(name, false) : "";
    if (path.empty() || path == root_) return false;
    std::error_code error;
    fs::remove_all(path, error);
    return !error;
}

bool Folder::move(std::string_view name, std::string_view newName) const {
    const std::string from = writable_ ? resolve(name, false) : "", to = resolveToWrite(newName);
    if (from.empty() || to.empty()) return false;
    std::error_code error;
    fs::rename(from, to, error);
    return !error;
}

bool Folder::settle() const {
    const OpenFile folder(root_, O_RDONLY | O_DIRECTORY);
    return folder && folder.settle();
}

Folders& folders() {
    static Folders all;
    return all;
}

} // namespace platform
