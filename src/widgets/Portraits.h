// The pictures of the faces of players, NPCs and pet cards. A lite package shows a stand-in for those it
// lacks.
#pragma once

#include "config/LiteHandler.h"
#include "widgets/LoadedPicture.h"

namespace widgets {

// The name that FittedImage::show() takes.
inline std::string portraitName(int64_t face) {
    return "lookFace/" + std::to_string(config::LiteHandler::faceInstead(int32_t(face)));
}

inline std::string portraitUrl(int64_t face) {
    return imageUrl(portraitName(face));
}

} // namespace widgets
