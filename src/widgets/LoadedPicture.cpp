/*
 * Holds a picture by counting its use in AutoRelease and by a listener at the resource pool, and
 * undoes both before the next load or at the end.
 */
#include "widgets/LoadedPicture.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/Pools.h"
#include "engine/AutoRelease.h"
#include "engine/Resource.h"

namespace widgets {

using namespace platform;
using config::Pools;
using engine::AutoRelease;
using engine::LoaderEvent;

std::string imageUrl(std::string_view name) {
    return std::string(config::Config::CONTENTROOT).append(name).append(config::Config::IMAGEEXTENSION);
}

void LoadedPicture::load(const Object* owner, const std::string& url, Arrived arrived,
                         std::function<void()> failed) {
    drop();
    // An empty url is a way to let go of the old picture without asking for a new one.
    if (url.empty() || !Pools::resource) return;
    url_ = url;
    AutoRelease::getInstance().addCount(url, config::GameConfig::UI_RES_DISPOSE_TIME);
    const uint64_t request = Pools::resource->addResListener(
        url,
        {owner,
         [this, url, arrived = std::move(arrived)](LoaderEvent&) {
             // Cleared before the callback, because that may call load() again and store a new
             // request here.
             request_ = 0;
             if (const auto picture = Pools::resource->cache.getCache<Bitmap>(url)) arrived(picture);
         }},
        {owner, [this, failed = std::move(failed)](LoaderEvent&) {
             request_ = 0;
             drop();
             if (failed) failed();
         }});
    if (request) request_ = request; // else it was answered, and that may have led to the next one
}

void LoadedPicture::drop() {
    if (request_ && Pools::resource) Pools::resource->removeResListener(request_);
    request_ = 0;
    // The exchange empties url_ at once, so a second drop() does not subtract the use again.
    if (!url_.empty()) AutoRelease::getInstance().subCount(std::exchange(url_, {}));
}

} // namespace widgets
