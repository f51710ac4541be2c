// Voice clips between the device's recorder, a small cache of files and the clip server. It records one clip
// and sends it, or fetches one and plays it, and tells how that went:
//   RECORDCOMPLETE  the clip is on the server, or encoded when it was not to be sent
//   RECORDFAIL, UPLOADERROR, UPLOADPROGRESS
//   PLAYCOMPLETE, PLAYFAIL  for a clip by its id
#pragma once

#include "platform/device/DeviceService.h"
#include "platform/io/Folder.h"
#include "platform/net/HttpLoader.h"

namespace modules::voice {

struct ClipEvent : platform::Event {
    ClipEvent(std::string_view type, std::string id, std::string msg = "")
        : Event(type), id(std::move(id)), msg(std::move(msg)) {}
    std::string id, msg; // the clip, and what went wrong
};

class EncorderExtension final : public platform::EventDispatcher {
public:
    static constexpr std::string_view RECORDCOMPLETE = "recordComplete", RECORDFAIL = "recordFail",
                                      UPLOADERROR = "uploadError", UPLOADPROGRESS = "uploadProgress",
                                      PLAYCOMPLETE = "playComplete", PLAYFAIL = "playFail",
                                      GENERATECOMPLETE = "generateComplete";
    // How the start of a recording went.
    enum { E_FAIL = 0, E_SUCCESS = 1000, E_NOSDCARD = 1001, E_STATE_RECORDING = 1002, E_UNKOWN = 1003 };

    struct Options {
        platform::Folder cache;
        std::string uploadUrl, downloadUrl; // a clip's address is the second one, its id and ".amr"
        int cacheLimit = -1;                // files; a full cache is emptied whole. -1: no limit
        int64_t uploadTimeout = 20'000, downloadTimeout = 20'000; // milliseconds for the whole transfer
    };
    void init(Options options);

    int startEncorder(const std::string& id);
    void stopEncorder(bool upload);
    void play(const std::string& id);
    void breakPlayer();
    void deleteAllCache();

    bool coding() const { return coding_; }   // a clip is recorded or sent
    bool playing() const { return playing_; } // a clip is fetched or played
    const std::string& id() const { return id_; }
    uint32_t recordDuration() const; // of the last recording, in milliseconds

    // Ids name files and come from other players.
    static bool isClipId(std::string_view id);

    void construct() override;

private:
    void onStatus(platform::StatusEvent& event);
    void upload();
    void uploaded(std::string_view error);
    void downloaded(std::string_view error);
    void playFile();
    void played(std::string_view type, std::string_view error);
    void makeRoom();
    void tell(std::string_view type, std::string_view msg = "");
    static std::string fileOf(const std::string& id) { return id + ".amr"; }

    platform::Ref<platform::DeviceService> recorder_;
    platform::Ref<platform::HttpLoader> upLoader_, downLoader_;
    platform::Clock::Timer timeout_ = 0;
    Options options_;
    bool coding_ = false, playing_ = false, upload_ = false;
    std::string id_;
    int64_t start_ = 0, duration_ = 0;
};

} // namespace modules::voice
