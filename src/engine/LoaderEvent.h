// What a loader and a queue of loaders tell: one file or a whole batch ended.
#pragma once

#include "platform/core/Event.h"
#include "platform/core/Object.h"

#include <string>

namespace engine {

class LoaderCore;

struct LoaderEvent : platform::Event {
    static constexpr std::string_view INIT = "init";         // the file is there, its bytes arrive
    static constexpr std::string_view PROGRESS = "progress"; // bytes arrived
    static constexpr std::string_view COMPLETE = "complete"; // a loader's content is ready; a batch is done
    static constexpr std::string_view ERROR_ = "error"; // a file failed; without an item: the batch ended so
    static constexpr std::string_view CHILD_COMPLETE = "childComplete"; // one file of a batch is ready

    using Event::Event;

    std::string name;    // of the request, when the resource queue tells it
    std::string message; // why it failed
    platform::Ref<LoaderCore> item;
    int itemsLoaded = 0, itemsTotal = 0; // files of the batch
};

} // namespace engine
