/*
 * Plays one clip at a time out of sprite sheets that are loaded on demand. activate() notes the
 * wanted action and either starts its clip or has initilize() ask for the sheet; onSheet() then
 * activates the noted choice again. sheets_ holds how far the request for an address has come, and
 * animations_ leads from an action to its address. When the timer is due and a clip is playing,
 * update() advances the counter, runs the frame's script, draws the frame and reports the end of
 * the last pass.
 */
#include "engine/AnimationUnit.h"

#include "config/Config.h"
#include "engine/AnimationCookies.h"
#include "platform/core/Log.h"

#include <cmath>

namespace engine {

void AnimationUnit::stop() {
    reset();
    pause();
}

void AnimationUnit::reset() {
    gameTimer_.reset();
    countFrame_.reset();
}

void AnimationUnit::activate(std::string_view action, int direction, bool reset, int first) {
    activeName_ = action;
    dir_ = direction;
    firstCount_ = first;
    // Direction 4 makes "run4" of "run", while direction 0 leaves "run".
    curActive_ = activeName_ + (direction ? std::to_string(direction) : "");
    // A wish to begin anew outlives later calls without one, until a clip really starts.
    startPending_ |= reset;
    if (!playing_ || disposed()) return;
    const auto known = animations_.find(action);
    const AnimationCacheVo* const sheet =
        known == animations_.end() ? nullptr : AnimationCookies::getInstance().getCache(known->second);
    if (!sheet) {
        setDefault();
        return initilize();
    }
    gameTimer_.stop = false;
    const auto found = sheet->animation.find(curActive_);
    clip_ = found == sheet->animation.end() ? nullptr : found->second;
    if (!clip_) return; // the last picture stays
    // rate() and loop() read clip_, so the clip has to be chosen before either is asked.
    gameTimer_.setRate(rate());
    if (reset || startPending_) this->reset();
    startPending_ = false;
    countFrame_.loop = loop();
    if (first > 0) countFrame_.setCurFrame(first);
    countFrame_.totalFrames = clip_->length();
}

std::string AnimationUnit::sheetUrl() const {
    // Type "role", id 12 and action "run" give "role/12/run.wk" below the root. The direction is
    // not part of it, as one sheet holds the clips of all directions of its action.
    return std::string(config::Config::CONTENTROOT) + type() + "/" + std::to_string(id()) + "/" +
           activeName_ + ".wk";
}

bool AnimationUnit::isMissing() const {
    const auto sheet = sheets_.find(sheetUrl());
    return sheet != sheets_.end() && sheet->second == Sheet::failed;
}

void AnimationUnit::initilize() {
    if (id() == 0 || activeName_.empty()) return;
    const std::string url = sheetUrl();
    AnimationCookies& sheets = AnimationCookies::getInstance();
    const auto [sheet, isNew] = sheets_.try_emplace(url, Sheet::loading);
    // A sheet that was freed meanwhile is loaded again, one that failed is not.
    if (!isNew && sheet->second == Sheet::failed) return onLoadFault(url + " failed before");
    // A load under way, or a sheet still in the cache, needs no second request.
    if (!isNew && (sheet->second != Sheet::loaded || sheets.getCache(url))) return;
    sheet->second = Sheet::loading;
    forgetCount(url);
    isReady_ = false;
    sheets.getContent(url, {this, &AnimationUnit::onSheet}, {this, &AnimationUnit::onFault});
}

void AnimationUnit::onFault(LoaderEvent& event) {
    const auto sheet = sheets_.find(event.name);
    if (sheet == sheets_.end()) return; // of an earlier id
    // Marked before the report, because an override of onLoadFault() may ask isMissing(), which
    // reads this state.
    sheet->second = Sheet::failed;
    onLoadFault(event.message);
}

void AnimationUnit::onSheet(const std::string& url) {
    const auto asked = sheets_.find(url);
    if (disposed() || asked == sheets_.end()) return; // of an earlier id
    const AnimationCacheVo* const sheet = AnimationCookies::getInstance().getCache(url);
    if (!sheet) { // it was freed before this unit's turn
        sheets_.erase(asked);
        return initilize();
    }
    asked->second = Sheet::loaded;
    animations_[sheet->action] = url;
    if (!curActive_.empty()) {
        // Playing resumes even after a stop(), as in changeId(). The restart flag is passed as
        // false since startPending_ still remembers an earlier wish.
        play();
        activate(std::string(activeName_), dir_, false, firstCount_);
    }
    onLoadComplete(url);
}

void AnimationUnit::changeId(int id) {
    stop();
    subCount();
    // Answers still on their way for the old id find no entry afterwards and are dropped.
    sheets_.clear();
    animations_.clear();
    clip_ = nullptr;
    setId(id);
    setDefault();
    initilize();
}

void AnimationUnit::update() {
    if (!gameTimer_.hasArrival() || disposed()) return;
    const bool hasNext = countFrame_.next();
    if (!playing_ || !clip_) return;
    const int index = countFrame_.curFrame();
    const Frame* const frame = clip_->getFrame(index);
    if (!frame) return stop();
    // A callback may let go of the last other reference to this unit, so one is held until the
    // end.
    const platform::Ref<AnimationUnit> alive(this);
    const platform::Ref<AnimationClip> clip = clip_; // a script may choose another
    if (const auto scripts = scripts_.find(activeName_); scripts != scripts_.end()) {
        const auto script = scripts->second.find(index);
        if (script != scripts->second.end()) call("updater", script->second);
        if (disposed()) return;
    }
    setCurrentBitmapData(frame->bitmapData, frame->mirrored);
    bounds_ = frame->rect;
    place(bounds_.x, bounds_.y);
    call("onUpdate", onUpdate);
    if (hasNext || disposed()) return;
    // Stopped before the callback: an activate() in movieComplete starts the timer again, and
    // stopping it afterwards would freeze the new clip.
    gameTimer_.stop = true; // until the next activation
    call("movieComplete", movieComplete);
}

// What a callback throws must not reach the frame loop, nor keep the clip from ending.
void AnimationUnit::call(std::string_view name, const platform::Callback<>& callback) {
    // The callback is copied, since it may clear or replace the very member or script entry it was
    // called from.
    platform::guarded(uName() + " " + std::string(name), [callback] { callback(); });
}

void AnimationUnit::setDefault() {
    setCurrentBitmapData(nullptr);
    // Keeps the size of the last picture, centred over the origin and standing on it: 80 by 120 is
    // placed at -40, -120.
    place(std::floor(-bounds_.width / 2), -bounds_.height);
}

void AnimationUnit::addFrameScript(int index, platform::Callback<> script) {
    // Filed under the action chosen last, so activate() comes first. A second script for the same
    // frame replaces the first.
    scripts_[activeName_][index] = script;
    // What the count stands on still belongs to the clip before when this one waits for its sheet.
    if (!startPending_ && countFrame_.curFrame() == index) call("addFrameScript", script);
}

void AnimationUnit::clearScript(std::string_view action) {
    const auto scripts = scripts_.find(action);
    if (scripts != scripts_.end()) scripts_.erase(scripts);
}

void AnimationUnit::dispose(bool flag) {
    if (disposed()) return;
    clip_ = nullptr;
    sheets_.clear();
    animations_.clear();
    clearAllScript();
    movieComplete = onUpdate = nullptr;
    GameUnit::dispose(flag);
}

} // namespace engine
