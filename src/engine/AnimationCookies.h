// The sprite sheets in use, by their address. Each is loaded and cut once, however many ask for it; the work
// is spread over frames.
#pragma once

#include "engine/AnimationClip.h"
#include "engine/Interfaces.h"
#include "engine/Resource.h"

#include <deque>

namespace engine {

class AnimationCookies final : public platform::Object, public platform::IAnimatable, public IDead {
public:
    using Complete = platform::Callback<const std::string&>;

    static AnimationCookies& getInstance();
    void construct() override;

    // Calls `complete` with the address once the sheet's clips exist: at once, or later, one listener a frame
    // and in the order of asking. A sheet that fails is told to all who asked, and loaded again when asked
    // for again.
    void getContent(const std::string& url, Complete complete, Resource::Listener fault = {});
    const AnimationCacheVo* getCache(const std::string& url) const; // null when there is none

    // Forgets a sheet. Who shows its clips goes on.
    void doDelete(const std::string& url) override { cache_.erase(url); }
    // Forgets all of them, and who waits for one.
    void removeAll();

    void advanceTime(double seconds) override;

private:
    struct Waiter {
        Complete complete;
        Resource::Listener fault;
    };
    void onComplete(LoaderEvent& event);
    void onFault(LoaderEvent& event);
    void build(const std::string& url);

    std::unordered_map<std::string, AnimationCacheVo> cache_;
    std::unordered_map<std::string, std::deque<Waiter>> waiting_;
    std::deque<std::string> loaded_; // sheets to cut; the first one is being handed out when `built_`
    bool built_ = false;
};

} // namespace engine
