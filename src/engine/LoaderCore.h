// Loads one file below the resource root after the other and turns each into what the game uses. A queue has
// one loader for each type of file. The types differ only in how they decode, which the table of kinds in
// LoaderCore.cpp says.
#pragma once

#include "engine/LoaderEvent.h"
#include "platform/core/EventDispatcher.h"
#include "platform/data/Value.h"

namespace engine {

struct LoadVars {
    std::string name; // default: "loader_" and the address
    int maxTries = 1;
};

class LoaderCore final : public platform::EventDispatcher {
public:
    static constexpr std::string_view STATUS_WAIT = "wait";
    static constexpr std::string_view STATUS_STOPPED = "stopped";
    static constexpr std::string_view STATUS_STARTED = "started";
    static constexpr std::string_view STATUS_FINISHED = "finished";
    static constexpr std::string_view STATUS_ERROR = "error";

    // For one of LoadTypes. Files of an unknown type all fail.
    explicit LoaderCore(std::string_view type);

    // Prepares the next file.
    void initilize(std::string url, const LoadVars& vars = {});
    // Raises INIT, PROGRESS and COMPLETE, or ERROR_ when the last try failed: later, but on "ios", for texts
    // and data, before it returns.
    void load();
    void stop();
    void dispose(bool flag = false) override;

    const std::string& url() const { return url_; }
    const std::string& name() const { return vars_.name; }
    std::string_view type() const;
    std::string_view status() const { return status_; }
    int64_t bytesTotal() const { return bytes_; }

    // What became of the file, until the next one of this type is ready:
    //   image: a platform::Bitmap; wk: a SheetContent; xml: a platform::XmlDocument; swf: a platform::Clip;
    //   cfg: a DataSection, a value of any kind or a record of its settings; all others: the bytes.
    const platform::Value& content() const { return content_; }

    struct Kind;
    struct Loaded {
        platform::Value content;
        int64_t bytes = 0;
        std::string fault; // why there is no content
    };

private:
    void arrived(Loaded loaded);

    const Kind& kind_;
    std::string url_;
    LoadVars vars_;
    std::string_view status_ = STATUS_WAIT;
    int curTries_ = 0;
    int64_t bytes_ = 0;
    platform::Value content_;
};

} // namespace engine
