// Which picture stands for a mount or a pet, and what is written over the statues of the best players.
#pragma once

#include <cstdint>
#include <string>

namespace config {
struct BaseVo;
}

namespace modules::scene {

struct AnimalLogic {
    AnimalLogic() = delete;

    // The look behind a value that is a look itself, or else the type of an item or the id of a change card.
    static int32_t getMountFace(int32_t value);
    static int32_t getPetFace(int32_t value);
    // The look of a pet in view or of one of the hero's own; 0 for others.
    static int32_t getPetFaceById(int32_t petId);
    // A statue's title and name, as markup.
    static std::string getPortraitName(const config::BaseVo& statue);

private:
    static constexpr int32_t LOOKS = 100'000; // are below this
};

} // namespace modules::scene
