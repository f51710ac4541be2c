// Who tells views that something went on: the second that passed, a quest, a badge, a voice clip, the city
// war. A view puts itself in when it is made; it leaves with its end, or earlier by itself. Everybody hears
// everything and compares the id with his own.
//
//     struct Countdown : UiPage, ITimeUpdateLink {
//         void initUi() override { TimeUpdateLinkManager::getInstance().addTimeLink(this); }
//         void timeUpdate() override { /* once a second */ }
//     };
#pragma once

#include "platform/core/Log.h"
#include "platform/core/Object.h"

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

namespace net {
struct CityWarReceiveVo;
struct RenameInfoReceVo;
} // namespace net

namespace widgets {

struct ITimeUpdateLink {
    virtual void timeUpdate() = 0;
};
struct ITaskUpdateLink {
    virtual void taskUpdate(int32_t taskId) = 0;
};
struct INumInfo {
    virtual void numUpdate(int32_t key) = 0; // of the badge counter
};
struct IChatSoundLink {
    virtual void onComplete(std::string_view clip) = 0; // has ended, or cannot be played
};
struct ICityWarInfoUpdate {
    virtual void cityWarUpdate(const net::CityWarReceiveVo& message) = 0;
};
struct IRenameLink {
    virtual void updateRename(const net::RenameInfoReceVo& message) = 0; // a role or a guild
};

template <class Manager, class Link>
class LinkManager {
public:
    static Manager& getInstance() {
        static Manager manager;
        return manager;
    }

protected:
    template <class View>
    requires std::derived_from<View, Link> && std::derived_from<View, platform::Object>
    void add(View* view) {
        if (find(view) == links_.end()) links_.push_back(std::make_shared<Entry>(Entry{view, view}));
    }
    void remove(const Link* link) {
        const auto found = find(link);
        if (found == links_.end()) return;
        (*found)->link = nullptr; // also for a walk that is on
        links_.erase(found);
    }
    // Tells everybody, in the order of coming. Who comes or goes meanwhile does not disturb that.
    template <class... Parameters, class... Arguments>
    void tell(void (Link::*method)(Parameters...), const Arguments&... arguments) {
        std::erase_if(links_, [](const auto& entry) { return !entry->view.lock(); });
        for (const auto& entry : std::vector(links_)) {
            const auto alive = entry->view.lock();
            if (alive && entry->link)
                platform::guarded("view", [&] { (entry->link->*method)(arguments...); });
        }
    }
    void clear() {
        for (const auto& entry : links_) entry->link = nullptr;
        links_.clear();
    }

private:
    struct Entry {
        platform::Weak<platform::Object> view;
        Link* link;
    };
    auto find(const Link* link) {
        return std::find_if(links_.begin(), links_.end(),
                            [link](const auto& e) { return e->link == link && e->view; });
    }

    std::vector<std::shared_ptr<Entry>> links_;
};

struct TimeUpdateLinkManager : LinkManager<TimeUpdateLinkManager, ITimeUpdateLink> {
    void addTimeLink(auto* view) { add(view); }
    void removeTimeLink(const ITimeUpdateLink* view) { remove(view); }
    void updateTime() { tell(&ITimeUpdateLink::timeUpdate); }
    void dispose() { clear(); }
};

struct TaskUpdateLinkManager : LinkManager<TaskUpdateLinkManager, ITaskUpdateLink> {
    void addTimeLink(auto* view) { add(view); }
    void removeTimeLink(const ITaskUpdateLink* view) { remove(view); }
    void refresh(int32_t taskId) { tell(&ITaskUpdateLink::taskUpdate, taskId); }
    void dispose() { clear(); }
};

struct NumInfoManager : LinkManager<NumInfoManager, INumInfo> {
    void addLink(auto* view) { add(view); }
    void removeLink(const INumInfo* view) { remove(view); }
    void refresh(int32_t key) { tell(&INumInfo::numUpdate, key); }
};

struct ChatSoundLinkManager : LinkManager<ChatSoundLinkManager, IChatSoundLink> {
    void addLink(auto* view) { add(view); }
    void removeLink(const IChatSoundLink* view) { remove(view); }
    void refresh(std::string_view clip) { tell(&IChatSoundLink::onComplete, clip); }
};

struct CityWarManager : LinkManager<CityWarManager, ICityWarInfoUpdate> {
    void addLink(auto* view) { add(view); }
    void removeLink(const ICityWarInfoUpdate* view) { remove(view); }
    void refresh(const net::CityWarReceiveVo& message) { tell(&ICityWarInfoUpdate::cityWarUpdate, message); }
};

struct RenameLinkMange : LinkManager<RenameLinkMange, IRenameLink> {
    void addLink(auto* view) { add(view); }
    void removeLink(const IRenameLink* view) { remove(view); }
    void updateRename(const net::RenameInfoReceVo& message) { tell(&IRenameLink::updateRename, message); }
};

} // namespace widgets
