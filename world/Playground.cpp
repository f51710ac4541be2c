#include "world/Playground.h"

#include "config/Settings.h"
#include "config/TableFile.h"
#include "platform/core/Log.h"
#include "platform/data/Compress.h"

#include <fstream>

namespace world {

static void loadTables() {
    const std::string folder = config::settings().installFolder;
    const std::string path = (folder.empty() ? "." : folder) + "/resource/datas/database.cfg";
    std::ifstream file(path, std::ios::binary);
    if (!file) return platform::logWarn("no tables at " + path + ": the maps stay empty");
    const std::vector<uint8_t> packed((std::istreambuf_iterator<char>(file)), {});
    platform::guarded("tables", [&] {
        const auto tables = platform::lzmaUnpack(packed);
        platform::ByteReader in(tables, std::endian::big);
        in.skip(in.u16()); // the kind of file
        config::loadStaticData(in.bytes(in.left()));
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
    loadTables();
    furnish();
    travellers_ = platform::make<Travellers>(*game, *scene);
}

} // namespace world
