// The whole tree as one package, which the program unpacks when it is started for the first time, and the
// list of files by which it finds out whether one is missing.
#include "engine/Package.h"

#include "Makers.h"
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"

namespace art {

using platform::Bytes;

void makePackage(Tree& tree) {
    const platform::Folder folder(tree.root());
    const auto names = tree.written();
    platform::List list;
    for (const std::string& name : names) list.push_back("resource/" + name);
    tree.write("resconfig.cfg", platform::deflate(platform::encodeAmf3(list)));

    const auto version = platform::make<engine::PackageVersion>();
    version->version = 1;
    version->filescount = int32_t(names.size());
    version->gametype = "full";
    Bytes package = engine::packVersion(*version);
    for (const std::string& name : names) {
        const Bytes file = engine::packFile("resource/" + name, folder.read(name).value());
        package.insert(package.end(), file.begin(), file.end());
    }
    tree.write("install.wk", package);
}

} // namespace art
