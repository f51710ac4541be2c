#include "modules/voice/EncorderExtension.h"

#include <algorithm>

namespace modules::voice {

using namespace platform;

void EncorderExtension::construct() {
    EventDispatcher::construct();
    recorder_ = DeviceService::open("recordANE");
    recorder_->on(events::STATUS, this, &EncorderExtension::onStatus);
    const auto listen = [this](Ref<HttpLoader>& loader, void (EncorderExtension::*done)(std::string_view)) {
        loader = make<HttpLoader>();
        loader->on(events::COMPLETE, this, [this, done](Event&) { (this->*done)(""); });
        for (const auto type : {events::IO_ERROR, events::SECURITY_ERROR})
            loader->on(type, this,
                       [this, done](Event& e) { (this->*done)(static_cast<ErrorEvent&>(e).text); });
    };
    listen(upLoader_, &EncorderExtension::uploaded);
    listen(downLoader_, &EncorderExtension::downloaded);
    upLoader_->on(events::PROGRESS, this, [this](Event&) { tell(UPLOADPROGRESS); });
}

void EncorderExtension::init(Options options) {
    options_ = std::move(options);
    options_.cache.makeFolder("");
    recorder_->call("recorderInitilize", {options_.cache.path("") + "/"});
}

bool EncorderExtension::isClipId(std::string_view id) {
    constexpr size_t longest = 128;
    return !id.empty() && id.size() <= longest && std::ranges::all_of(id, [](char c) {
        return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '_' ||
               c == '-';
    });
}

void EncorderExtension::tell(std::string_view type, std::string_view msg) {
    ClipEvent event(type, id_, std::string(msg));
    dispatch(event);
}

void EncorderExtension::deleteAllCache() {
    for (const auto& entry : options_.cache.list()) options_.cache.remove(entry.name);
}

void EncorderExtension::makeRoom() {
    if (options_.cacheLimit >= 0 && options_.cache.list().size() >= size_t(options_.cacheLimit))
        deleteAllCache();
}

int EncorderExtension::startEncorder(const std::string& id) {
    if (coding_) return E_FAIL;
    makeRoom();
    id_ = id;
    start_ = platform::clock().now();
    const int result = recorder_->call("encorder", {id}).integer();
    coding_ = result == E_SUCCESS;
    return result;
}

void EncorderExtension::stopEncorder(bool upload) {
    upload_ = upload;
    duration_ = platform::clock().now() - start_;
    recorder_->call("generate");
}

// A length that cannot be was measured across a change of the device's clock.
uint32_t EncorderExtension::recordDuration() const {
    constexpr int64_t longest = 100'000, usual = 5'000;
    return static_cast<uint32_t>(duration_ > longest ? usual : duration_);
}

void EncorderExtension::onStatus(StatusEvent& event) {
    if (event.code == GENERATECOMPLETE && coding_) {
        upload_ ? upload() : uploaded("");
    } else if (event.code == RECORDFAIL) {
        coding_ = false;
        tell(RECORDFAIL, event.level);
    } else if ((event.code == PLAYCOMPLETE || event.code == PLAYFAIL) && playing_) {
        played(event.code, event.level);
    }
}

void EncorderExtension::upload() {
    const std::string file = fileOf(id_);
    if (!options_.cache.exists(file)) return uploaded("there is no clip");
    upLoader_->load(
        {.url = options_.uploadUrl, .method = "POST", .files = {{id_, file, options_.cache.path(file)}}});
    timeout_ = platform::clock().after(options_.uploadTimeout, this, [this] {
        upLoader_->close();
        uploaded("timeout");
    });
}

void EncorderExtension::uploaded(std::string_view error) {
    // Only an answer with a body says that the clip has arrived.
    if (error.empty() && upload_ && upLoader_->data().empty()) return;
    platform::clock().cancel(timeout_);
    coding_ = false;
    tell(error.empty() ? RECORDCOMPLETE : UPLOADERROR, error);
}

void EncorderExtension::play(const std::string& id) {
    if (playing_) return;
    playing_ = true;
    id_ = id;
    if (!isClipId(id)) return played(PLAYFAIL, "no such clip");
    if (options_.cache.exists(fileOf(id))) return playFile();
    if (options_.downloadUrl.empty()) return played(PLAYCOMPLETE, "");
    makeRoom();
    constexpr int64_t longestClip = 100'000; // bytes of a minute
    downLoader_->load({.url = options_.downloadUrl + fileOf(id),
                       .maxBytes = longestClip,
                       .timeout = options_.downloadTimeout});
}

void EncorderExtension::downloaded(std::string_view error) {
    if (!error.empty()) return played(PLAYFAIL, error);
    if (downLoader_->data().empty() || !options_.cache.write(fileOf(id_), downLoader_->data()))
        return played(PLAYFAIL, "cannot keep the clip");
    playFile();
}

void EncorderExtension::playFile() {
    if (!recorder_->available()) return played(PLAYFAIL, "this device plays no clips");
    recorder_->call("player", {id_});
}

void EncorderExtension::played(std::string_view type, std::string_view error) {
    playing_ = false;
    tell(type, error);
}

void EncorderExtension::breakPlayer() {
    id_.clear();
    playing_ = false;
    downLoader_->close();
    recorder_->call("breakPlayer");
}

} // namespace modules::voice
