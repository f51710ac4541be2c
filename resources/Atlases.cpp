// The pictures that the interface's skins are cut from, one for both styles and one for each; and icons,
// faces and titles, which are files of their own.
#include "Makers.h"
#include "Sheet.h"
#include "art/SkinTable.h"

namespace art {

void makeAtlases(Tree& tree) {
    for (const auto& [atlas, folder] :
         {std::pair{Skin::common, "ui/"}, {Skin::small, "ui/Small/"}, {Skin::large, "ui/Large/"}})
        tree.work([&tree, atlas = atlas, folder = std::string(folder)] {
            std::vector<Skin> skins;
            std::vector<std::pair<int, int>> sizes;
            for (Skin& skin : readSkins())
                if (skin.atlas == atlas) {
                    sizes.push_back({skin.width, skin.height});
                    skins.push_back(std::move(skin));
                }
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
            tree.write(folder + "image.xml", text + "</TextureAtlas>\n");
            tree.write(folder + "image.img", all.png());
        });
}

void makePictures(Tree& tree) {
    for (const Skin& skin : readSkins("pictures.txt"))
        tree.work([&tree, skin] { tree.write(skin.key + ".img", skin.encoded()); });
}

} // namespace art
