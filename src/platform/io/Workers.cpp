#include "platform/io/Workers.h"

#include "platform/core/Clock.h"
#include "platform/core/Log.h"

#include <SDL_cpuinfo.h>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

namespace platform {

namespace {

using detail::Job;

class Workers {
public:
    Workers() {
        // SDL looks at the processor when first asked. Two threads at once could make it believe that it
        // cannot play sound.
        SDL_HasSSE2();
        const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 5u) - 1;
        for (unsigned i = 0; i < count; ++i) threads_.emplace_back([this] { run(); });
    }
    ~Workers() {
        {
            const std::lock_guard lock(mutex_);
            ending_ = true;
        }
        waiting_.notify_all();
        for (std::thread& thread : threads_) thread.join();
    }

    void start(std::shared_ptr<Job> job) {
        {
            const std::lock_guard lock(mutex_);
            queue_.push_back(job.get());
        }
        jobs_.push_back(std::move(job));
        waiting_.notify_one();
        if (!clock().pending(timer_)) timer_ = clock().every(4, nullptr, [this] { deliver(); });
    }

    void deliver() {
        // What the results lead to is delivered the next time.
        for (const std::shared_ptr<Job>& job : std::vector(jobs_)) {
            {
                std::unique_lock lock(mutex_);
                if (clock().drivenByHand()) finished_.wait(lock, [&] { return job->ready; });
                if (!job->ready) continue;
            }
            std::erase(jobs_, job);
            const Ref<Object> owner = job->owner.lock();
            if (owner || !job->owned) guarded("background work", job->done);
        }
        if (jobs_.empty()) clock().cancel(timer_);
    }

private:
    void run() {
        std::unique_lock lock(mutex_);
        while (true) {
            waiting_.wait(lock, [this] { return ending_ || !queue_.empty(); });
            if (ending_) return;
            Job* const job = queue_.front();
            queue_.pop_front();
            lock.unlock();
            job->work();
            job->work = nullptr; // its copies end here, what `done` holds on the game's thread
            lock.lock();
            job->ready = true;
            finished_.notify_all();
        }
    }

    std::vector<std::shared_ptr<Job>> jobs_; // not delivered yet, in order; the game's thread alone
    Clock::Timer timer_ = 0;

    std::mutex mutex_; // for what follows, and for each job's readiness
    std::deque<Job*> queue_;
    std::condition_variable waiting_, finished_;
    bool ending_ = false;
    std::vector<std::thread> threads_;
};

Workers& workers() {
    clock(); // outlives the workers
    static Workers all;
    return all;
}

} // namespace

void detail::startJob(std::shared_ptr<Job> job) {
    workers().start(std::move(job));
}

void deliverBackgroundWork() {
    workers().deliver();
}

} // namespace platform
