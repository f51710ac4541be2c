// The pictures that the interface's skins are cut from, one for both styles and one for each; and icons,
// faces and titles, which are files of their own.
#include "Makers.h"
#include "Sheet.h"
#include "art/SkinTable.h"

namespace art {

namespace {

// Packs the sizes first, then draws each skin at the place it was given. Skins, sizes and places
// share one index, so their order must not change in between. One loop fills both the sheet and
// the table that names its parts, which keeps the two in step.
Files drawAtlas(const std::string& folder, const std::vector<Skin>& skins) {
    std::vector<std::pair<int, int>> sizes;
    for (const Skin& skin : skins) sizes.emplace_back(skin.width, skin.height);
    const Packed packed = pack(sizes, 1024);
    Canvas all(packed.width, packed.height);
    std::string text = "<TextureAtlas imagePath=\"image.png\">\n";
    for (size_t i = 0; i < skins.size(); ++i) {
        const auto [x, y] = packed.places[i];
        all.put(skins[i].draw(), x, y);
        text += "<SubTexture name=\"" + skins[i].key + "\" x=\"" + std::to_string(x) + "\" y=\"" +
                std::to_string(y) + "\" width=\"" + std::to_string(sizes[i].first) + "\" height=\"" +
                std::to_string(sizes[i].second) + "\"/>\n";
    }
    return {{folder + "image.xml", bytesOf(text + "</TextureAtlas>\n")}, {folder + "image.img", all.png()}};
}

} // namespace

void makeAtlases(Tree& tree) {
    const std::vector<Skin> all = readSkins();
    const std::map<Skin::Atlas, std::string> folders = {
        {Skin::common, "ui/"}, {Skin::small, "ui/Small/"}, {Skin::large, "ui/Large/"}};
    for (const auto& [atlas, folder] : folders) {
        std::vector<Skin> skins;
        // Put together from the folder and from each skin's key and recipe, in the same order in
        // which drawAtlas gets the skins.
        std::string recipe = "atlas " + folder;
        for (const Skin& skin : all)
            if (skin.atlas == atlas) {
                skins.push_back(skin);
                recipe += skin.key + " " + skin.recipe();
            }
        // The job holds copies, so it does not depend on this loop's variables after the round has
        // ended.
        tree.plan({}, recipe, [folder = folder, skins] { return drawAtlas(folder, skins); });
    }
}

void makePictures(Tree& tree) {
    for (const Skin& picture : readPictures()) {
        // Entries marked as code are passed over: no .img file is planned for them.
        if (picture.atlas == Skin::code) continue;
        tree.plan({}, "picture " + picture.key + " " + picture.recipe(), [picture] {
            return Files{{picture.key + ".img", picture.encoded()}};
        });
    }
}

} // namespace art
