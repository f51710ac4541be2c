#include "engine/LoaderMax.h"

#include "engine/LoadTypes.h"

#include <algorithm>
#include <stdexcept>

namespace engine {

using platform::Ref;

void LoaderMax::append(const std::string& url) {
    if (url.empty()) throw std::invalid_argument("加载地址不能为空");
    if (std::find(waiting_.begin(), waiting_.end(), url) != waiting_.end()) return;
    waiting_.push_back(url);
    ++itemsTotal_;
}

void LoaderMax::load() {
    if (!item_) start();
}

void LoaderMax::start() {
    // Files that are ready at once do not pile up calls.
    if (starting_) return;
    const Ref<LoaderMax> alive(this);
    starting_ = true;
    while (!item_ && !waiting_.empty() && !disposed()) {
        const std::string url = std::move(waiting_.front());
        waiting_.pop_front();
        Ref<LoaderCore>& loader = loaders_[LoadTypes::guessType(url)];
        if (!loader) {
            loader = platform::make<LoaderCore>(LoadTypes::guessType(url));
            loader->on(LoaderEvent::COMPLETE, this, &LoaderMax::onItemComplete);
            loader->on(LoaderEvent::ERROR_, this, &LoaderMax::onItemError);
            loader->on(LoaderEvent::PROGRESS, this, &LoaderMax::onItemProgress);
        }
        item_ = loader;
        item_->initilize(url, vars_);
        item_->load();
    }
    starting_ = false;
}

void LoaderMax::tell(std::string_view type, const std::string& message) {
    LoaderEvent event(type);
    event.item = item_;
    event.message = message;
    event.itemsLoaded = itemsLoaded_;
    event.itemsTotal = itemsTotal_;
    dispatch(event);
}

void LoaderMax::onItemProgress() {
    tell(LoaderEvent::PROGRESS);
}

void LoaderMax::onItemComplete() {
    ++itemsLoaded_;
    tell(LoaderEvent::CHILD_COMPLETE);
    goOn(LoaderEvent::COMPLETE);
}

void LoaderMax::onItemError(LoaderEvent& event) {
    ++itemsLoaded_;
    tell(LoaderEvent::ERROR_, event.message);
    goOn(LoaderEvent::ERROR_);
}

void LoaderMax::goOn(std::string_view endOfBatch) {
    item_ = nullptr;
    if (itemsLoaded_ == itemsTotal_) return tell(endOfBatch);
    start();
}

} // namespace engine
