#include "engine/LoaderCore.h"

#include "config/Config.h"
#include "embedded/Embedded.h"
#include "engine/FileContents.h"
#include "engine/LoadTypes.h"
#include "engine/debug/Logger.h"
#include "platform/data/Compress.h"
#include "platform/display/Clip.h"
#include "platform/io/Workers.h"

namespace engine {

using config::Config;
using platform::Bytes;
using platform::make;
using platform::Ref;
using platform::Value;

struct LoaderCore::Kind {
    std::string_view type;
    Value (*decode)(Bytes file);
    bool atOnceOnIos;
};

namespace {

Value decodeBytes(Bytes file) {
    return file;
}

std::string_view textOf(std::span<const uint8_t> bytes) {
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

Value decodeXml(Bytes file) {
    return platform::parseXml(textOf(file));
}

Value decodeImage(Bytes file) {
    return readPicture(file);
}

Value decodeClip(Bytes file) {
    return make<platform::Clip>(platform::decodeClip(file));
}

Value decodeSheet(Bytes file) {
    return readSheet(file);
}

Value decodeData(Bytes file) {
    return readSections(platform::lzmaUnpack(file));
}

const LoaderCore::Kind& kindOf(std::string_view type) {
    static constexpr LoaderCore::Kind kinds[] = {
        {"", nullptr, true},
        {LoadTypes::TYPE_DATA, decodeBytes, true},
        {LoadTypes::TYPE_CFG, decodeData, true},
        {LoadTypes::TYPE_XML, decodeXml, true},
        {LoadTypes::TYPE_WK, decodeSheet, false},
        {LoadTypes::TYPE_IMAGE, decodeImage, false},
        {LoadTypes::TYPE_SWF, decodeClip, false},
        {LoadTypes::TYPE_SOUND, decodeBytes, true},
        {LoadTypes::TYPE_VIDEO, decodeBytes, true},
    };
    for (const LoaderCore::Kind& kind : kinds)
        if (kind.type == type) return kind;
    return kinds[0];
}

// Runs on another thread. Some pictures come with the program.
LoaderCore::Loaded decode(std::optional<Bytes> file, const LoaderCore::Kind& kind, const std::string& url) {
    LoaderCore::Loaded loaded;
    if (const auto own = embedded::file(url); !file && !own.empty()) file.emplace(own.begin(), own.end());
    if (!kind.decode) {
        loaded.fault = url + "文件类型不支持";
    } else if (!file) {
        loaded.fault = url + "文件找不到";
    } else {
        loaded.bytes = int64_t(file->size());
        try {
            loaded.content = kind.decode(std::move(*file));
        } catch (const std::exception& error) {
            loaded.fault = url + error.what();
        }
    }
    return loaded;
}

} // namespace

LoaderCore::LoaderCore(std::string_view type) : kind_(kindOf(type)) {}

std::string_view LoaderCore::type() const {
    return kind_.type;
}

void LoaderCore::initilize(std::string url, const LoadVars& vars) {
    url_ = std::move(url);
    vars_ = vars;
    if (vars_.name.empty()) vars_.name = "loader_" + url_;
    curTries_ = 0;
}

void LoaderCore::load() {
    if (Config::os == "ios" && kind_.atOnceOnIos)
        return arrived(decode(Config::FILEROOT.read(url_), kind_, url_));
    Config::FILEROOT.readLater(
        url_, this,
        [url = url_, &kind = kind_](std::optional<Bytes> file) { return decode(std::move(file), kind, url); },
        [this](Loaded loaded) { arrived(std::move(loaded)); });
}

void LoaderCore::arrived(Loaded loaded) {
    const Ref<LoaderCore> alive(this);
    bytes_ = loaded.bytes;
    if (loaded.fault.empty()) {
        status_ = STATUS_STARTED;
        dispatch(LoaderEvent::INIT);
        dispatch(LoaderEvent::PROGRESS);
        status_ = STATUS_FINISHED;
        content_ = std::move(loaded.content);
        dispatch(LoaderEvent::COMPLETE);
        return;
    }
    Logger::error(this, "onErrorHandler", loaded.fault + "url = " + url_);
    if (++curTries_ < vars_.maxTries) {
        status_ = "";
        return load();
    }
    status_ = STATUS_ERROR;
    LoaderEvent event(LoaderEvent::ERROR_);
    event.message = std::move(loaded.fault);
    event.item = this;
    dispatch(event);
}

void LoaderCore::stop() {
    if (status_ != STATUS_FINISHED) status_ = STATUS_STOPPED;
}

void LoaderCore::dispose(bool flag) {
    stop();
    content_ = nullptr;
    EventDispatcher::dispose(flag);
}

} // namespace engine
