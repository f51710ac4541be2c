#include "world/Playground.h"

#include "config/Settings.h"
#include "config/TableFile.h"
#include "engine/FileContents.h"
#include "platform/core/Log.h"
#include "platform/data/Compress.h"
#include "platform/io/Folder.h"

namespace world {

static void loadTables(const std::string& name) {
    const std::string folder = config::settings().installPath();
    const auto file = platform::Folder(folder, false).read("resource/datas/" + name);
    if (!file)
        return platform::logWarn("the servers miss the tables " + name + " in " + folder + "/resource");
    platform::guarded("tables", [&] {
        const platform::Value content = engine::readSections(platform::lzmaUnpack(*file));
        const auto tables = content.object<engine::DataSection>();
        if (!tables) throw platform::DataError("there are none in the file");
        config::loadStaticData(tables->entries());
    });
}

// 0 when the address names none.
static uint16_t portOf(const std::string& url) {
    const size_t host = url.find("//"), colon = host == url.npos ? host : url.find(':', host);
    return colon == url.npos ? 0 : static_cast<uint16_t>(std::atoi(url.c_str() + colon + 1));
}

World::Ports Playground::portsOfSettings() {
    const config::Settings& settings = config::settings();
    return {.account = static_cast<uint16_t>(settings.accountPort),
            .forum = static_cast<uint16_t>(settings.forumPort),
            .gateway = portOf(settings.gateway)};
}

Playground::Playground() {
    for (const char* const name : {"database.cfg", "activity.cfg"}) loadTables(name);
    furnish();
    travellers_ = platform::make<Travellers>(*game, *scene);
}

} // namespace world
