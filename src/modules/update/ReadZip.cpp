#include "modules/update/ReadZip.h"

#include "config/GameConfig.h"
#include "modules/update/BaseUpdate.h"
#include "modules/update/EnvironmentLog.h"
#include "modules/update/LoadZip.h"
#include "platform/core/Log.h"
#include "platform/utils/StringUtils.h"
#include "widgets/LoadingView.h"

#include <algorithm>

namespace modules::update {

using namespace platform;
using engine::PackageReader;

namespace {

constexpr int64_t pieceSize = 8 << 20; // bytes of a package between two looks at the loading screen

// A package is unpacked into the first folder, which gets the second name once it is whole.
constexpr const char *unpacking = "unpacking", *unpacked = "unpacked";
constexpr const char *filesIn = "files", *versionIn = "version";

// The updater's own files with what lies beside them, and the folder of the voice clips. Letter case does not
// count, as on many devices' storage.
bool isOwn(const std::string& entry) {
    static constexpr std::string_view own[] = {"savadata.wk", "game.apk", "update.wk", "install",
                                               "installfix",  unpacking,  unpacked,    "sound"};
    std::string name = StringUtils::toLowerCase(entry);
    for (const std::string_view ending : {".new", ".state"})
        if (name.ends_with(ending)) name.resize(name.size() - ending.size());
    return std::ranges::find(own, name) != std::end(own);
}

// Moves the files to their places. Does no harm when it was done before, in part or whole.
bool place(const Folder& from, const Folder& root, const std::string& folder) {
    bool all = true;
    for (const Folder::Entry& entry : from.list(folder)) {
        if (folder.empty() && isOwn(entry.name)) continue;
        const std::string name = (folder.empty() ? "" : folder + "/") + entry.name;
        const std::string waiting = std::string(unpacked) + "/" + filesIn + "/" + name;
        if (entry.size < 0) {
            if (root.size(name) >= 0) root.remove(name); // a file is in the way
            all = place(from, root, name) && all;
        } else if (!root.move(waiting, name)) // a folder is in the way
            all = root.remove(name) && root.move(waiting, name) && all;
    }
    return all;
}

// The files are in their places: from now on this version is the installed one.
void remember(const Folder& root) {
    const auto told = root.folder(unpacked).read(versionIn);
    if (told)
        guarded("update package", [&] {
            const auto version = PackageReader::versionOf(*told);
            const Value before = EnvironmentLog::getLog("gametype");
            const Value gameType = version->gametype.empty() ? before : Value(version->gametype);
            EnvironmentLog::log({{"log", version->log},
                                 {"readed", false},
                                 {"gametype", gameType},
                                 {"resversion", version->version},
                                 {"isFullContent", true},
                                 {"isDamaged", false}});
            if (gameType.truth()) config::GameConfig::GAMETYPE = gameType.text();
            widgets::VersionInfoPage::resVersion = version->version;
        });
    root.remove(unpacked);
}

} // namespace

void ReadZip::read(const Folder& folder, const std::string& file) {
    file_ = file;
    const Folder root = EnvironmentLog::root();
    root.remove(unpacking);
    goOn(std::make_shared<Unpacker>(PackageReader(folder, file), root.folder(unpacking)));
}

void ReadZip::goOn(std::shared_ptr<Unpacker> unpacker) {
    const auto work = [unpacker] {
        unpacker->goOn();
        return unpacker;
    };
    inBackground(this, work, [this](std::shared_ptr<Unpacker> done) {
        const auto& [reader, to, count, expected, damaged, atEnd] = *done;
        if (expected > 0) {
            const int64_t percent = count * 100 / expected;
            widgets::LoadingView::show("正在解压:(" + std::to_string(percent) + "%)", 1,
                                       double(count) / double(expected));
        }
        if (damaged || (atEnd && count != expected)) return fail();
        if (atEnd) return moveFiles();
        goOn(std::move(done));
    });
}

void ReadZip::Unpacker::goOn() {
    const Folder files = to.folder(filesIn);
    try {
        for (const int64_t end = reader.position() + pieceSize; reader.position() < end;) {
            const auto record = reader.next();
            if (!record) {
                atEnd = true;
                return;
            }
            if (record->name == PackageReader::versionName) {
                expected = int64_t(PackageReader::versionOf(record->content)->filescount) + 1;
                if (!to.write(versionIn, record->content)) throw DataError("no room");
            } else if (!files.path(record->name).empty() && !files.write(record->name, record->content)) {
                throw DataError("no room"); // a name that leads elsewhere is only left out
            }
            ++count;
        }
    } catch (const DataError& error) {
        logError(std::string("update package: ") + error.what());
        damaged = true;
    }
}

void ReadZip::moveFiles() {
    const auto move = [root = EnvironmentLog::root()] {
        root.remove(unpacked);
        return root.settle() && root.move(unpacking, unpacked) &&
               place(root.folder(unpacked).folder(filesIn), root, "");
    };
    inBackground(this, move, [this](bool done) {
        if (!done) return fail();
        remember(EnvironmentLog::root());
        onComplete_();
    });
}

void ReadZip::finishInterrupted() {
    const Folder root = EnvironmentLog::root();
    root.remove(unpacking);
    if (!root.exists(unpacked)) return;
    logInfo("the last update is finished");
    if (place(root.folder(unpacked).folder(filesIn), root, "")) return remember(root);
    // Everything is fetched anew.
    root.remove(unpacked);
    EnvironmentLog::log({{"resversion", 0}, {"isFullContent", false}});
}

void ReadZip::fail() {
    EnvironmentLog::root().remove(unpacking);
    LoadZip::remove(file_); // not the one that came with the program
    storageFull();
}

} // namespace modules::update
