// The one queue through which the game's pictures and sprite sheets are loaded, one at a time and in the
// order of asking, and the cache that keeps them.
//
//     Pools::resource->addResListener(url, {this, &Icon::onLoaded});
//     void Icon::onLoaded(LoaderEvent& event) { show(Pools::resource->cache.getCache<Bitmap>(event.name)); }
#pragma once

#include "engine/LoaderMax.h"
#include "platform/animation/IAnimatable.h"
#include "platform/core/Callback.h"

#include <memory>
#include <unordered_map>

namespace engine {

// Contents by their address. They are shared: what is taken out here lives on wherever it is shown.
class Cookies {
public:
    bool hasCache(const std::string& url) const { return contents_.contains(url); }
    platform::Value getCache(const std::string& url) const {
        const auto found = contents_.find(url);
        return found == contents_.end() ? platform::Value() : found->second;
    }
    // The content when it is one of that class, else null.
    template <class T>
    platform::Ref<T> getCache(const std::string& url) const {
        return getCache(url).object<T>();
    }
    // An earlier content stays.
    void setCache(const std::string& url, platform::Value content) {
        contents_.try_emplace(url, std::move(content));
    }
    void dispose(const std::string& url) { contents_.erase(url); }

private:
    std::unordered_map<std::string, platform::Value> contents_;
};

class Resource final : public platform::Object, public platform::IAnimatable {
public:
    using Listener = platform::Callback<LoaderEvent&>;
    // Names one request, for taking it back. 0: it was answered at once.
    using Token = uint64_t;

    void construct() override;

    // Asks for a file. Its listener is called with the address as the event's name: before this returns when
    // the file is in the cache, else when it is. A file that fails is not kept: the next request reads it
    // again.
    Token addResListener(const std::string& url, Listener complete, Listener fault = {}) {
        return addResListener(url, {url}, std::move(complete), std::move(fault));
    }
    // Asks for several files under one name. Requests of one name are answered together.
    Token addResListener(std::string name, std::vector<std::string> urls, Listener complete,
                         Listener fault = {}, Listener child = {}, Listener progress = {});
    // Nobody is told any more. A file that is being loaded is kept nevertheless.
    void removeResListener(Token token);

    Cookies cache;
    void gc(const std::string& url) { cache.dispose(url); }
    // Whether there is such a file below the resource root.
    bool fileExist(const std::string& path) const;

    void advanceTime(double seconds) override;

private:
    struct LoadingVo {
        Token token;
        std::string name;
        std::vector<std::string> items;
        Listener complete, fault, child, progress;
    };
    using Request = std::shared_ptr<LoadingVo>;

    void onChildComplete(LoaderEvent& event);
    void onProgress(LoaderEvent& event);
    void onComplete(LoaderEvent& event);
    void onError(LoaderEvent& event);
    void answer(LoaderEvent& event, Listener LoadingVo::*listener);

    std::vector<Request> waiting_;
    std::vector<Request> answering_; // told right now
    Request current_;                // empty also while the file of a request that was taken back still loads
    bool running_ = false;
    Token lastToken_ = 0;
    platform::Ref<LoaderMax> queue_ = platform::make<LoaderMax>();
};

} // namespace engine
