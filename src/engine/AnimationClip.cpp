#include "engine/AnimationClip.h"

#include "engine/FileContents.h"
#include "engine/FrameConfig.h"

#include <cmath>

namespace engine {

using platform::DataError;
using platform::make;
using platform::Ref;

namespace {

std::vector<Frame> cut(const SheetContent& sheet, platform::Point anchor) {
    std::vector<Frame> frames;
    for (const pugi::xml_node part : sheet.xml->root().children("SubTexture")) {
        const auto number = [&](const char* name) { return part.attribute(name).as_int(); };
        const auto size = [&](const char* name) {
            return std::clamp(number(name), 0, 1 << 14) + (number(name) == 0);
        };
        const int width = size("width"), height = size("height");
        frames.push_back(
            {sheet.bitmapdata->region(number("x"), number("y"), width, height),
             {-anchor.x - number("frameX"), -anchor.y - number("frameY"), double(width), double(height)}});
    }
    return frames;
}

} // namespace

AnimationCacheVo buildClips(const SheetContent& sheet) {
    const pugi::xml_node root = sheet.xml ? sheet.xml->root() : pugi::xml_node();
    const std::string_view path = root.attribute("imagePath").value();
    const FrameConfig::Kind* const kind = FrameConfig::kind(root.attribute("type").value());
    const FrameConfig::Entry* const entry = kind ? kind->entry(path.substr(0, path.find('.'))) : nullptr;
    if (!entry) throw DataError("a sheet of an unknown kind");
    if (!sheet.bitmapdata) throw DataError("a sheet without its picture");

    const std::vector<Frame> frames = cut(sheet, FrameConfig::offset(kind->id));
    AnimationCacheVo result{std::string(entry->action), {}};
    const auto add = [&](std::string name, size_t first, size_t count, bool mirrored) {
        if (first + count > frames.size()) throw DataError("a sheet lacks frames");
        auto clip = make<AnimationClip>();
        clip->rate = entry->rate;
        clip->loop = entry->loop;
        clip->frames.assign(frames.begin() + long(first), frames.begin() + long(first + count));
        if (mirrored)
            for (Frame& frame : clip->frames) {
                frame.mirrored = true;
                frame.rect.x = -frame.rect.x - frame.rect.width;
            }
        result.animation[std::move(name)] = std::move(clip);
    };

    if (entry->directions.empty() || kind->id == "effect") {
        add(kind->id == "mount"    ? "idel"
            : kind->id == "effect" ? "run"
                                   : result.action,
            0, frames.size(), false);
        if (entry->useTurn) add(result.action + "1", 0, frames.size(), true);
        return result;
    }
    for (const auto [code, first] : entry->directions) {
        const bool left = code == 1 || code == 4 || code == 7;
        add(result.action + (code ? std::to_string(code) : ""), first, size_t(entry->frameCount), left);
    }
    return result;
}

} // namespace engine
