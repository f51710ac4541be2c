// Fetches a package into the resource folder, in parts of ten megabytes. A download that was cut short goes
// on where it stopped, unless the server has another package by then. Where a signature is needed, it is
// fetched from the package's address with ".sig" appended and checked against the setting "package-key". It
// is that of the package's name, a line feed and its content.
#pragma once

#include "platform/core/Callback.h"
#include "platform/net/HttpLoader.h"

namespace modules::update {

class LoadZip final : public platform::Object {
public:
    enum class Content {
        resources, // data: needs a signature only when a key is set
        program,   // code: always needs a signature
    };

    explicit LoadZip(platform::Callback<> onComplete, Content content = Content::resources)
        : onComplete_(std::move(onComplete)), content_(content) {}

    static constexpr int64_t partSize = 9'999'999;

    // The text is on the loading screen until the first part comes. Whatever goes wrong for good ends the
    // program with a message.
    void load(std::string_view address, std::string_view file, std::string_view text);
    // Deletes a package and what is known about its download.
    static void remove(std::string_view file);

    void dispose(bool flag = false) override;

private:
    using Step = void (LoadZip::*)();
    void request(platform::HttpCall call, Step progress, Step done, Step failed);

    void probe();
    void onProbed();
    void probeFailed();
    void loadPart();
    void onPart();
    void partLoaded();
    void partFailed();
    void downloaded();
    void loadSignature();
    void signatureFailed();
    void checkSignature();
    void complete();
    void refuse(std::string_view reason);
    void abandon(std::string_view reason);
    void tryAgain();
    void showProgress(int64_t loaded);
    std::string versionOnServer() const;

    platform::Callback<> onComplete_;
    Content content_;
    std::string address_, query_, file_, text_;
    std::string version_; // that of the package under way
    int64_t length_ = 0, start_ = 0, end_ = 0;
    bool inParts_ = true; // the server sends parts
    int failures_ = 0;    // since the server last answered
    platform::Clock::Timer retry_ = 0, stall_ = 0;
    platform::Ref<platform::HttpLoader> loader_;
};

} // namespace modules::update
