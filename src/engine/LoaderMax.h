// Loads a batch of files one after another and tells of each, then of the end. Append all, then load() once.
#pragma once

#include "engine/LoaderCore.h"

#include <deque>
#include <map>

namespace engine {

// Raises, with the item and the counts:
//   CHILD_COMPLETE for each file that is ready: take its content now, the next file replaces it;
//   ERROR_ with an item for each that failed;
//   at the end COMPLETE, or ERROR_ without an item when the last file failed;
//   PROGRESS as bytes arrive.
class LoaderMax final : public platform::EventDispatcher {
public:
    explicit LoaderMax(LoadVars vars = {}) : vars_(std::move(vars)) {}

    // A file that waits already is not added again. No address is an error.
    void append(const std::string& url);
    // Nothing happens while a file is being loaded: the queue goes on by itself.
    void load();
    // Starts a new count, between two batches.
    void clear() { itemsTotal_ = itemsLoaded_ = 0; }

    int total() const { return int(waiting_.size()); } // files that wait
    int itemsTotal() const { return itemsTotal_; }     // added since the last clear()
    int itemsLoaded() const { return itemsLoaded_; }   // ended since then, well or not

private:
    void start();
    void onItemComplete();
    void onItemError(LoaderEvent& event);
    void onItemProgress();
    void tell(std::string_view type, const std::string& message = "");
    void goOn(std::string_view endOfBatch);

    LoadVars vars_;
    std::deque<std::string> waiting_;
    std::map<std::string_view, platform::Ref<LoaderCore>> loaders_; // by type, made when first needed
    platform::Ref<LoaderCore> item_;                                // being loaded
    int itemsTotal_ = 0, itemsLoaded_ = 0;
    bool starting_ = false;
};

} // namespace engine
