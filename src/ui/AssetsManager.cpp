/*
 * Finds pictures by key and keeps them in a cache that all callers share. Atlases are cut up on
 * another thread and merged into the cache afterwards; embedded files are decoded when first asked
 * for. A key that leads nowhere gets a placeholder, so getEmbedInstance() and getEmbedResource()
 * need no check for null.
 */
#include "ui/AssetsManager.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "platform/core/Log.h"
#include "platform/data/Bytes.h"
#include "platform/data/Xml.h"
#include "platform/io/Workers.h"
#include "platform/utils/StringUtils.h"
#include "ui/Placeholder.h"

namespace ui {

using namespace platform;
using config::Config;

namespace {

// What another thread makes of an atlas, and what was wrong with it.
struct Cuttings {
    std::vector<std::pair<std::string, Ref<Bitmap>>> pictures;
    std::vector<std::string> faults;

    // A DataError ends this atlas only: it becomes a fault, and the pictures cut before it are
    // kept.
    void cut(const Folder& root, const std::string& name) try {
        const auto description = root.read(name + ".xml");
        const auto image = root.read(name + std::string(Config::IMAGEEXTENSION));
        if (!description || !image) throw DataError("文件找不到");
        const auto xml = parseXml({reinterpret_cast<const char*>(description->data()), description->size()});
        const Ref<Bitmap> whole = Bitmap::decode(*image);
        if (!whole) throw DataError("no picture");
        // Limits the memory that overlapping entries can claim. A picture of 100 by 100 allows
        // 40000 pixels in total, four times its own area.
        int64_t room = int64_t(whole->width()) * whole->height() * 4; // honest entries hardly overlap
        for (const pugi::xml_node entry : xml->root().children("SubTexture")) {
            const std::string key = entry.attribute("name").value();
            const int x = entry.attribute("x").as_int(), y = entry.attribute("y").as_int();
            const int width = entry.attribute("width").as_int(), height = entry.attribute("height").as_int();
            // Subtracting x from the picture's width avoids the overflow that x + width could
            // cause. The room is charged last, so only entries inside the picture use it up. Once
            // it is negative, all later entries are refused.
            if (key.empty() || x < 0 || y < 0 || width <= 0 || height <= 0 || width > whole->width() - x ||
                height > whole->height() - y || (room -= int64_t(width) * height) < 0)
                faults.push_back(name + ": entry \"" + key + "\" is not in the picture");
            else
                pictures.emplace_back(StringUtils::toLowerCase(key),
                                      whole->region(x, y, width, height)->clone());
        }
    } catch (const DataError& error) {
        faults.push_back(name + ": " + error.what());
    }
};

} // namespace

AssetsManager& AssetsManager::getInstane() {
    static AssetsManager store;
    return store;
}

// An exact key in the cache wins, then an embedded file, which is cached under the key as given.
// Atlas entries are stored in lower case, so the last search finds them whatever the case of the
// key.
Ref<Bitmap> AssetsManager::find(std::string_view key) {
    if (const auto known = cache_.find(std::string(key)); known != cache_.end()) return known->second;
    if (const auto bytes = embedded::file(key); !bytes.empty())
        if (const Ref<Bitmap> picture = Bitmap::decode(bytes)) return cache_[std::string(key)] = picture;
    const auto cut = cache_.find(StringUtils::toLowerCase(key));
    return cut == cache_.end() ? nullptr : cut->second;
}

Ref<Bitmap> AssetsManager::getEmbedInstance(std::string_view key) {
    if (const Ref<Bitmap> picture = find(key)) return picture;
    // Keeping the placeholder means one warning for each key, however often it is asked for.
    Ref<Bitmap>& stand = placeholders_[std::string(key)];
    if (!stand) {
        logWarn("no picture " + std::string(key));
        stand = placeholder(key);
    }
    return stand;
}

Ref<Bitmap> AssetsManager::getEmbedResource(std::string_view key) {
    // The caller gets a picture of his own: a clone, or a new placeholder, so changing it does not
    // touch the shared one.
    const Ref<Bitmap> picture = getEmbedInstance(key);
    return placeholderKey(*picture) ? placeholder(key) : picture->clone();
}

void AssetsManager::addEmbedInstance(Ref<Bitmap> picture, std::string key) {
    cache_[std::move(key)] = std::move(picture);
}

void AssetsManager::distory(std::string_view key) {
    // A picture may be stored under either spelling. While `isLoginOutR` is set, only embedded
    // pictures are dropped, since find() can decode those again; atlas pieces would need another
    // initUiResource().
    for (const std::string& name : {std::string(key), StringUtils::toLowerCase(key)})
        if (!config::GameConfig::isLoginOutR || !embedded::file(name).empty()) cache_.erase(name);
}

void AssetsManager::initUiResource(Callback<> onComplete) {
    inBackground(
        nullptr,
        [root = Config::FILEROOT, folder = std::string(Config::CONTENTROOT) + "ui/",
         style = config::UiConfig::MAIN_UI_SYTLE] {
            Cuttings all;
            all.cut(root, folder + "image");
            all.cut(root, folder + style + "/image");
            return all;
        },
        [this, onComplete](Cuttings all) {
            for (const std::string& fault : all.faults) logError(fault);
            // The style's atlas was cut second, so its pictures replace those of the same name
            // from the common one.
            for (auto& [key, picture] : all.pictures) cache_[key] = std::move(picture);
            // Keys that are still missing are then reported once more.
            placeholders_.clear();
            // Runs even when there were faults, so loading goes on with placeholders.
            onComplete();
        });
}

} // namespace ui
