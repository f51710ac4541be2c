// The music of the login screen and of the maps.
#include "Makers.h"
#include "art/Sound.h"

namespace art {

void makeSounds(Tree& tree) {
    for (const Line& line : featureLines("music.txt", 3))
        tree.plan(line.origin, "music " + joined(line.words), [words = line.words] {
            return Files{{"music/" + words[0] + ".mp3", mp3(words[1], numberOf(words[2]))}};
        });
}

} // namespace art
