// The whole tree as one package, which the program unpacks when it is started for the first time, and the
// list of files by which it finds out whether one is missing.
#include "engine/Package.h"

#include "Makers.h"
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"
#include "platform/data/Crypto.h"

namespace art {

// By this file the playground finds out whether a player has unpacked these resources or others.
static void addChecksum(Tree& tree) {
    std::string sums;
    for (const auto& [name, content] : tree.files())
        sums += name + platform::md5Hex({reinterpret_cast<const char*>(content.data()), content.size()});
    tree.add("checksum.txt", bytesOf(platform::md5Hex(sums)));
}

void makePackage(Tree& tree) {
    addChecksum(tree);
    const auto version = platform::make<engine::PackageVersion>();
    version->version = 1;
    version->filescount = int32_t(tree.files().size());
    version->gametype = "full";
    Bytes package = engine::packVersion(*version);
    platform::List names;
    for (const auto& [name, content] : tree.files()) {
        names.emplace_back("resource/" + name);
        const Bytes file = engine::packFile("resource/" + name, content);
        package.insert(package.end(), file.begin(), file.end());
    }
    tree.add("resconfig.cfg", platform::deflate(platform::encodeAmf3(names)));
    tree.add("install.wk", std::move(package));
}

} // namespace art
