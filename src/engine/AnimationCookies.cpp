#include "engine/AnimationCookies.h"

#include "config/Pools.h"
#include "engine/FileContents.h"
#include "engine/debug/Logger.h"
#include "platform/animation/Juggler.h"
#include "platform/core/Log.h"

namespace engine {

using config::Pools;

AnimationCookies& AnimationCookies::getInstance() {
    static const platform::Ref<AnimationCookies> instance = platform::make<AnimationCookies>();
    return *instance;
}

void AnimationCookies::construct() {
    platform::juggler().add(this);
}

const AnimationCacheVo* AnimationCookies::getCache(const std::string& url) const {
    const auto found = cache_.find(url);
    return found == cache_.end() ? nullptr : &found->second;
}

void AnimationCookies::removeAll() {
    cache_.clear();
    waiting_.clear();
    loaded_.clear();
    built_ = false;
}

void AnimationCookies::getContent(const std::string& url, Complete complete, Resource::Listener fault) {
    if (cache_.contains(url)) return complete(url);
    if (built_ && loaded_.front() == url) built_ = false; // it was freed while it was handed out
    const auto [entry, isNew] = waiting_.try_emplace(url);
    entry->second.push_back({std::move(complete), std::move(fault)});
    if (isNew)
        Pools::resource->addResListener(url, {this, &AnimationCookies::onComplete},
                                        {this, &AnimationCookies::onFault});
}

void AnimationCookies::onComplete(LoaderEvent& event) {
    const bool known = std::ranges::find(loaded_, event.name) != loaded_.end();
    if (!known && waiting_.contains(event.name)) loaded_.push_back(event.name);
}

void AnimationCookies::onFault(LoaderEvent& event) {
    Logger::error(this, "onFault", "加载失败 * " + event.message);
    const auto found = waiting_.find(event.name);
    if (found == waiting_.end()) return;
    const std::deque<Waiter> waiters = std::move(found->second);
    waiting_.erase(found);
    for (const Waiter& waiter : waiters) platform::guarded("sheet listener", [&] { waiter.fault(event); });
}

void AnimationCookies::build(const std::string& url) {
    try {
        const auto sheet = Pools::resource->cache.getCache<SheetContent>(url);
        if (!sheet) throw platform::DataError("not a sheet");
        cache_[url] = buildClips(*sheet);
        built_ = true;
    } catch (const platform::DataError& error) {
        LoaderEvent event(LoaderEvent::ERROR_);
        event.name = url;
        event.message = url + error.what();
        loaded_.pop_front();
        Pools::resource->gc(url);
        onFault(event);
    }
}

void AnimationCookies::advanceTime(double) {
    if (loaded_.empty()) return;
    const std::string url = loaded_.front();
    if (!built_) build(url);
    if (!built_) return;
    std::deque<Waiter>& waiters = waiting_[url];
    if (!waiters.empty()) {
        const Waiter waiter = std::move(waiters.front());
        waiters.pop_front();
        return platform::guarded("sheet listener", [&] { waiter.complete(url); });
    }
    waiting_.erase(url);
    Pools::resource->gc(url);
    loaded_.pop_front();
    built_ = false;
}

} // namespace engine
