/*
 * Loads files for many askers one request at a time. Requests line up in waiting_; each
 * advanceTime call starts the front one if no batch is running and appends to the queue what the
 * cache lacks. The queue's events come back to the handlers below, which fill the cache first and
 * then tell the listeners. running_ spans the whole batch, while current_ can go empty earlier,
 * through a fault or a request taken back.
 */
#include "engine/Resource.h"

#include "config/Config.h"
#include "platform/animation/Juggler.h"
#include "platform/core/Log.h"

#include <algorithm>

namespace engine {

namespace {
// What a listener throws must not end the queue.
void tell(const Resource::Listener& listener, LoaderEvent& event) {
    platform::guarded("resource listener", [&] { listener(event); });
}
} // namespace

void Resource::construct() {
    queue_->on(LoaderEvent::CHILD_COMPLETE, this, &Resource::onChildComplete);
    queue_->on(LoaderEvent::PROGRESS, this, &Resource::onProgress);
    queue_->on(LoaderEvent::COMPLETE, this, &Resource::onComplete);
    queue_->on(LoaderEvent::ERROR_, this, &Resource::onError);
    platform::juggler().add(this);
}

Resource::Token Resource::addResListener(std::string name, std::vector<std::string> urls, Listener complete,
                                         Listener fault, Listener child, Listener progress) {
    if (urls.size() == 1 && cache.hasCache(urls[0])) {
        LoaderEvent event(LoaderEvent::COMPLETE);
        event.name = urls[0];
        complete(event);
        return 0;
    }
    // Tokens count from 1, so the 0 of an immediate answer matches no request in
    // removeResListener.
    waiting_.push_back(std::make_shared<LoadingVo>(LoadingVo{++lastToken_, std::move(name), std::move(urls),
                                                             std::move(complete), std::move(fault),
                                                             std::move(child), std::move(progress)}));
    return lastToken_;
}

void Resource::removeResListener(Token token) {
    const auto named = [token](const Request& request) { return request && request->token == token; };
    if (named(current_)) current_ = nullptr;
    std::erase_if(waiting_, named);
    std::erase_if(answering_, named);
}

bool Resource::fileExist(const std::string& path) const {
    return config::Config::FILEROOT.exists(path);
}

void Resource::advanceTime(double) {
    if (running_ || waiting_.empty()) return;
    running_ = true;
    current_ = waiting_.front();
    waiting_.erase(waiting_.begin());
    // A child listener may take the request back, which empties current_. This copy keeps the list
    // alive for the loop, and the remaining files are still appended.
    const Request request = current_;
    LoaderEvent event(LoaderEvent::COMPLETE);
    event.name = request->name;
    if (std::find(request->items.begin(), request->items.end(), "") != request->items.end()) {
        event.message = "加载地址不能为空";
        return onError(event);
    }
    for (const std::string& url : request->items) {
        if (!cache.hasCache(url)) {
            queue_->append(url);
            continue;
        }
        LoaderEvent found(LoaderEvent::CHILD_COMPLETE);
        found.name = url;
        if (current_) tell(request->child, found);
    }
    // With every file cached the queue has nothing to report, so the end is announced here, within
    // the same call.
    if (queue_->total() == 0)
        onComplete(event);
    else
        queue_->load();
}

void Resource::onChildComplete(LoaderEvent& event) {
    cache.setCache(event.item->url(), event.item->content());
    if (!current_) return;
    event.name = current_->name;
    // The temporary Request holds the listener alive while it runs, even if it takes its own
    // request back.
    tell(Request(current_)->child, event);
}

void Resource::onProgress(LoaderEvent& event) {
    if (current_) tell(Request(current_)->progress, event);
}

// Tells the current request and every waiting one of the same name, in order.
void Resource::answer(LoaderEvent& event, Listener LoadingVo::*listener) {
    if (!current_) return;
    event.name = current_->name;
    // Listeners may add or remove requests while they are told. Those still to be told therefore
    // stand in answering_, where removeResListener finds them, and each is taken out before its
    // call. One added meanwhile under the same name waits for its own turn.
    answering_ = {std::move(current_)};
    current_ = nullptr;
    const auto same = [&](const Request& request) { return request->name == event.name; };
    std::copy_if(waiting_.begin(), waiting_.end(), std::back_inserter(answering_), same);
    std::erase_if(waiting_, same);
    while (!answering_.empty()) {
        const Request request = std::move(answering_.front());
        answering_.erase(answering_.begin());
        tell((*request).*listener, event);
    }
}

void Resource::onComplete(LoaderEvent& event) {
    queue_->clear();
    answer(event, &LoadingVo::complete);
    running_ = false;
}

// The first failing file answers the request and empties current_. Of a, b and c with b failing,
// the fault is told once; c is cached without a child call, and complete is not told.
void Resource::onError(LoaderEvent& event) {
    answer(event, &LoadingVo::fault);
    // The rest of the request's files are still loaded and kept; without an item the batch is over.
    if (event.item) return;
    queue_->clear();
    running_ = false;
}

} // namespace engine
