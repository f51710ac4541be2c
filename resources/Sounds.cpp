// The music of the login screen (1011) and of the maps.
#include "Makers.h"
#include "art/Sound.h"

namespace art {

void makeSounds(Tree& tree) {
    for (const auto& [id, theme] : {std::pair{"1011", "title"},
                                    {"1003", "town"},
                                    {"1002", "forest"},
                                    {"1001", "overworld"},
                                    {"2001", "battle"}})
        tree.work([&tree, id = std::string(id), theme = std::string(theme)] {
            tree.write("music/" + id + ".mp3", mp3("music/" + theme + "_theme.ogg", 60));
        });
}

} // namespace art
