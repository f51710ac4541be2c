/*
 * Decides between TYPE1 and TYPE2 by the updater's notes and, where these settle nothing, by
 * counting the listed files on disk. start() first needs its folder; without one it reports that
 * and does not call onComplete. Otherwise next is set before onComplete(), so that the listener
 * can read it.
 */
#include "modules/update/Environment.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "modules/update/EnvironmentLog.h"
#include "net/Hint.h"
#include "platform/core/Log.h"
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"

#include <algorithm>

namespace modules::update {

using namespace platform;
using config::Config;

void Environment::start() {
    const Folder root = EnvironmentLog::root();
    if (!root.makeFolder(""))
        return fatal("sd卡不可访问，请检查sd卡状态！<br>如果正在使用USB模式，请断开USB");
    const Value gameType = EnvironmentLog::getLog("gametype");
    config::GameConfig::GAMETYPE = gameType.isNull() ? std::string(FULL) : gameType.text();
    // "isDamaged" outweighs "isFullContent". The files are counted only when neither is set and
    // the content folder is there.
    if (!root.isFolder(Config::CONTENTROOT) || EnvironmentLog::getLog("isDamaged").truth())
        next = TYPE2;
    else
        next = EnvironmentLog::getLog("isFullContent").truth() ? TYPE1 : checkFiles();
    onComplete();
}

// A list of files comes with the program. One may be missing.
Environment::Next Environment::checkFiles() {
    net::showHint("启动文件检测");
    const Folder root = EnvironmentLog::root();
    const std::string list(std::string(Config::CONTENTROOT) + "resconfig.cfg");
    if (!root.exists(list)) folders().install.copy(list, root, list);
    const auto packed = root.read(list);
    size_t missing = 0, named = 0;
    guarded(list, [&] {
        const Value files = decodeAmf3(inflate(packed.value_or(Bytes())), {.classes = false});
        named = files.list().size();
        missing = size_t(
            std::ranges::count_if(files.list(), [&](const Value& f) { return !root.exists(f.text()); }));
    });
    // A list that is empty or cannot be decoded leaves named at 0 and counts as damage. Of 500
    // listed files one may be missing; two give TYPE2.
    if (named > 0 && missing <= 1) return TYPE1;
    net::showHint("文件有缺损");
    return TYPE2;
}

} // namespace modules::update
