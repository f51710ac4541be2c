/*
 * Keeps two lists by address: counts_ for what is in use and deaths_ for what waits to be freed.
 * The last subCount() moves an address from the first to the second, addCount() calls it back, and
 * tick() frees it when its time is up.
 */
#include "engine/AutoRelease.h"

#include "config/Pools.h"
#include "engine/AnimationCookies.h"
#include "engine/Resource.h"

#include <algorithm>

namespace engine {

AutoRelease& AutoRelease::getInstance() {
    static const platform::Ref<AutoRelease> instance = platform::make<AutoRelease>();
    return *instance;
}

void AutoRelease::construct() {
    platform::clock().every(1000, this, [this] { tick(); });
}

void AutoRelease::addCount(const std::string& url, int life) {
    if (url.empty()) return;
    const auto pending =
        std::find_if(deaths_.begin(), deaths_.end(), [&](const Death& d) { return d.url == url; });
    if (pending != deaths_.end()) deaths_.erase(pending);
    // An address already counted keeps the life it has; the new one is dropped.
    ++counts_.try_emplace(url, Count{0, life}).first->second.count;
}

void AutoRelease::subCount(const std::string& url) {
    const auto found = counts_.find(url);
    // An address that clear() has already taken out is ignored here.
    if (found == counts_.end() || --found->second.count > 0) return;
    deaths_.push_back({url, found->second.life ? found->second.life : life});
    counts_.erase(found);
}

void AutoRelease::tick() {
    std::erase_if(deaths_, [](Death& death) {
        // A life of 3 ends at the third tick, so between two and three seconds after the last
        // release.
        if (--death.timeout > 0) return false;
        if (!freeSheet(death.url) && config::Pools::resource) config::Pools::resource->gc(death.url);
        return true;
    });
}

bool AutoRelease::freeSheet(const std::string& url) {
    AnimationCookies& sheets = AnimationCookies::getInstance();
    const bool found = sheets.getCache(url) != nullptr;
    sheets.doDelete(url);
    return found;
}

void AutoRelease::clear(bool all) {
    if (!all) return;
    // What is no sprite sheet stays in its list, with its count or remaining time untouched.
    std::erase_if(deaths_, [](const Death& death) { return freeSheet(death.url); });
    std::erase_if(counts_, [](const auto& entry) { return freeSheet(entry.first); });
}

} // namespace engine
