// Work that would hold up a frame, done on other threads: reading files, decoding pictures.
#pragma once

#include "platform/core/Object.h"

#include <functional>
#include <memory>

namespace platform {

namespace detail {
struct Job {
    std::function<void()> work, done;
    Weak<Object> owner;
    bool owned = false;
    bool ready = false; // guarded by the workers' lock
};
void startJob(std::shared_ptr<Job> job);
} // namespace detail

// Runs `work` on another thread, then `done` with its result on the game's thread, between frames, if the
// owner is still there (null: no owner). With a clock driven by hand results are waited for and come in the
// order of the calls, so that every run is the same.
//
// `work` must not throw, nor touch anything that the game's thread may use, handles included: give it copies.
// What it makes itself, it may hand over.
template <class Work, class Done>
void inBackground(const Object* owner, Work work, Done done) {
    auto result = std::make_shared<decltype(work())>();
    auto job = std::make_shared<detail::Job>();
    job->work = [result, work = std::move(work)]() mutable { *result = work(); };
    job->done = [result, done = std::move(done)]() mutable { done(std::move(*result)); };
    job->owner = Weak<Object>(const_cast<Object*>(owner));
    job->owned = owner != nullptr;
    detail::startJob(std::move(job));
}

// Delivers what is ready. The clock's timers do it by themselves as long as there is work.
void deliverBackgroundWork();

} // namespace platform
