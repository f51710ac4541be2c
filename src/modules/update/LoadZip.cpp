/*
 * Fetches a package into the updater's folder, going on where an earlier run stopped, and checks
 * its signature. probe() learns length and version, onProbed() drops what belongs to another
 * package, and loadPart() and partLoaded() take turns until length_ is reached. downloaded() then
 * goes on to the signature or straight to complete(). One loader serves all requests in turn.
 * Failures that may pass lead through tryAgain() back to probe(), while abandon() gives up with a
 * message.
 */
#include "modules/update/LoadZip.h"

#include "config/Settings.h"
#include "modules/update/BaseUpdate.h"
#include "modules/update/EnvironmentLog.h"
#include "platform/core/Log.h"
#include "platform/data/Crypto.h"
#include "platform/device/DeviceInfo.h"
#include "widgets/LoadingView.h"

#include <cstdio>

namespace modules::update {

using namespace platform;
using widgets::LoadingView;

namespace {

constexpr int64_t retryAfter = 10'000, stalledAfter = 30'000; // milliseconds
constexpr int toleratedFailures = 12;

std::string stateFile(std::string_view file) {
    return std::string(file) + ".state";
}

} // namespace

void LoadZip::remove(std::string_view file) {
    EnvironmentLog::root().remove(file);
    EnvironmentLog::root().remove(stateFile(file));
}

void LoadZip::dispose(bool flag) {
    if (disposed()) return;
    Object::dispose(flag);
    if (loader_) loader_->dispose();
}

void LoadZip::load(std::string_view address, std::string_view file, std::string_view text) {
    address_ = address;
    // Kept apart from address_, which is compared with the state of an earlier run and must not
    // change with the time.
    query_ = "?v=" + std::to_string(platform::clock().now()); // past every cache
    file_ = file;
    text_ = text;
    LoadingView::show(text_);
    probe();
}

void LoadZip::request(HttpCall call, Step progress, Step done, Step failed) {
    // A loader still at work must not report into the steps of the new request.
    if (loader_) loader_->dispose();
    loader_ = make<HttpLoader>();
    if (progress) loader_->on(events::PROGRESS, this, [this, progress](Event&) { (this->*progress)(); });
    loader_->on(events::COMPLETE, this, [this, done](Event&) { (this->*done)(); });
    for (const auto type : {events::IO_ERROR, events::SECURITY_ERROR})
        loader_->on(type, this, [this, failed, url = call.url](Event& event) {
            logWarn(withoutPassword(url) + ": " + std::string(dynamic_cast<ErrorEvent&>(event).text));
            (this->*failed)();
        });
    loader_->load(std::move(call));
}

// Asks for the whole package, only to hear how long it is.
void LoadZip::probe() {
    // The first progress event already tells the length, and onProbed() closes the request there.
    // If it completes or fails without one, that counts as a failure.
    request({.url = address_ + query_, .timeout = stalledAfter}, &LoadZip::onProbed, &LoadZip::probeFailed,
            &LoadZip::probeFailed);
}

// What a package of the same name and length is told apart by.
std::string LoadZip::versionOnServer() const {
    const auto tag = loader_->header("etag");
    return std::string(tag.empty() ? loader_->header("last-modified") : tag);
}

void LoadZip::onProbed() {
    const int64_t length = loader_->bytesTotal();
    const int status = loader_->status();
    version_ = versionOnServer();
    loader_->close();
    if (status != 200 || length <= 0) {
        logWarn(withoutPassword(address_) + ": status " + std::to_string(status) + ", " +
                std::to_string(length) + " bytes");
        return probeFailed();
    }
    failures_ = 0;
    length_ = length;
    LoadingView::show("请求成功开始下载");

    // What an earlier run has fetched only counts when it belongs to this very package.
    const Folder root = EnvironmentLog::root();
    const auto known = make<Store>(root, stateFile(file_));
    // The state is saved before the first byte arrives, so that a download cut short is recognised
    // later. A file longer than the package cannot be its beginning.
    if (known->get("address").text() != address_ || known->get("length").number() != double(length_) ||
        known->get("version").text() != version_ || root.size(file_) > length_) {
        remove(file_);
        known->set("address", address_);
        known->set("length", double(length_));
        known->set("version", version_);
        known->save();
    }
    const int64_t free = freeStorage(root.path("")),
                  missing = length_ - std::max<int64_t>(root.size(file_), 0);
    // Free space of 0 or less is taken as unknown and does not stop the download.
    if (free > 0 && free < missing) return storageFull();
    loadPart();
}

void LoadZip::probeFailed() {
    LoadingView::show("请求资源失败");
    // failures_ starts again at 0 with each successful probe. Twelve failures are tolerated; a
    // probe that fails after that gives up.
    if (++failures_ > toleratedFailures) return abandon("网络出现异常，请查看网络");
    tryAgain();
}

void LoadZip::tryAgain() {
    platform::clock().cancel(retry_);
    // Starting over with the probe also notices a package that has changed on the server
    // meanwhile.
    retry_ = platform::clock().after(retryAfter, this, [this] { probe(); });
}

// Each part but the last is a byte longer than what it adds, so that the next one begins with a byte that is
// there already.
void LoadZip::loadPart() {
    // Rounds down, so a part cut short is fetched again from its start. With a partSize of 100 and
    // a length of 250 the ranges are 0-100, 100-200 and 200-250; after the first, 101 bytes on
    // disk give a start_ of 100.
    start_ = std::max<int64_t>(EnvironmentLog::root().size(file_), 0) / partSize * partSize;
    // A complete file gets here only if its length is a multiple of partSize; otherwise its last
    // part is fetched once more.
    if (start_ == length_) return downloaded();
    text_ = "资源下载中";
    end_ = std::min(start_ + partSize, length_);
    HttpCall call{.url = address_ + query_,
                  .file = EnvironmentLog::root().path(file_),
                  .fileOffset = start_,
                  .maxBytes = length_ - start_};
    if (inParts_)
        call.headers = {{"Range", "bytes=" + std::to_string(start_) + "-" + std::to_string(end_)}};
    else
        end_ = length_;
    request(std::move(call), &LoadZip::onPart, &LoadZip::partLoaded, &LoadZip::partFailed);
    // Starts the stall timer at once, for a server that never sends a first byte.
    onPart();
}

void LoadZip::onPart() {
    platform::clock().cancel(stall_);
    stall_ = platform::clock().after(stalledAfter, this, [this] { abandon("资源请求超时， 请重新登录"); });
    if (loader_->status() < 400) showProgress(start_ + loader_->bytesLoaded());
}

void LoadZip::showProgress(int64_t loaded) {
    char line[100];
    const double percent = double(loaded) * 100 / double(length_), mega = 1024 * 1024;
    // 2.5 of 10 MiB read "2.500M/10.000M(25.000%)" and set the bar to 0.25. onProbed() has made
    // sure that length_ is above 0.
    std::snprintf(line, sizeof line, "%.3fM/%.3fM(%.3f%%)", double(loaded) / mega, double(length_) / mega,
                  percent);
    LoadingView::show(text_ + line, 1, percent / 100);
}

void LoadZip::partLoaded() {
    // The last byte's index is length_ - 1: the range 200-250 of 250 bytes is answered with "bytes
    // 200-249/250".
    const std::string expected = "bytes " + std::to_string(start_) + "-" +
                                 std::to_string(std::min(end_, length_ - 1)) + "/" + std::to_string(length_);
    const bool whole = loader_->status() == 200 && loader_->bytesLoaded() == length_;
    const std::string version = versionOnServer(); // some tell it with whole files only
    if ((!whole && loader_->header("content-range") != expected) ||
        (!version.empty() && version != version_)) {
        logWarn(withoutPassword(address_) + ": another part than the one asked for");
        remove(file_);
        return partFailed();
    }
    platform::clock().cancel(stall_);
    if (whole) end_ = length_;
    showProgress(end_);
    if (end_ < length_)
        loadPart();
    else
        downloaded();
}

void LoadZip::partFailed() {
    // Status 200 for a range means that the server ignores ranges, so the package is now asked for
    // in one piece, from its first byte.
    if (inParts_ && loader_->status() == 200) { // it sends everything or nothing
        inParts_ = false;
        EnvironmentLog::root().remove(file_);
        return loadPart();
    }
    if (!loader_->bytesLoaded()) platform::clock().cancel(stall_);
    ++failures_;
    tryAgain();
}

void LoadZip::downloaded() {
    // A program needs its signature even when no key is given; other content is checked only with
    // a key.
    if (content_ == Content::program || hasPackageKey())
        loadSignature();
    else
        complete();
}

void LoadZip::loadSignature() {
    request({.url = address_ + ".sig" + query_, .timeout = stalledAfter}, nullptr, &LoadZip::checkSignature,
            &LoadZip::signatureFailed);
}

void LoadZip::signatureFailed() {
    // A 4xx answer is final, while a lost connection or a 5xx may pass and is tried again.
    if (loader_->status() >= 400 && loader_->status() < 500) return refuse("has no signature");
    ++failures_;
    tryAgain();
}

// The package's name is signed with its content, so that no signed file passes for another.
void LoadZip::checkSignature() {
    // An address ending in "/a/pack.zip" gives "pack.zip" and a newline.
    const std::string name = address_.substr(address_.rfind('/') + 1) + "\n";
    // The work in the background gets copies of all it needs and touches no member of this object.
    const auto check = [folder = EnvironmentLog::root(), file = file_, signature = loader_->data(),
                        key = config::settings().packageKey, name = Bytes(name.begin(), name.end())] {
        SignatureCheck check(key);
        check.add(name);
        for (int64_t place = 0;;) {
            // Reading 1 MiB at a time keeps the whole package out of memory.
            const auto part = folder.read(file, place, 1 << 20);
            if (!part || part->empty()) break;
            check.add(*part);
            place += int64_t(part->size());
        }
        return check.matches(signature);
    };
    inBackground(this, check, [this](bool valid) {
        valid ? complete() : refuse("is not signed with the key of the settings");
    });
}

void LoadZip::complete() {
    // Keeps the object alive through dispose() and the callback, either of which may drop the last
    // other reference.
    const Ref<Object> alive(this);
    dispose();
    onComplete_();
}

void LoadZip::refuse(std::string_view reason) {
    logError(withoutPassword(address_) + " " + std::string(reason));
    // Without the file and its state the next run starts from the first byte instead of resuming
    // the refused package.
    remove(file_);
    abandon("更新包校验失败，请重新进入游戏");
}

void LoadZip::abandon(std::string_view reason) {
    const Ref<Object> alive(this);
    dispose(); // nothing tries again behind the message
    fatal(reason);
}

} // namespace modules::update
