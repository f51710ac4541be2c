// Spreads independent jobs over the processor's cores.
#pragma once

#include <atomic>
#include <future>
#include <thread>
#include <vector>

namespace art {

// Calls job(0) to job(count - 1) and waits for all of them. An error in a job is thrown here.
template <class Job>
void inParallel(size_t count, const Job& job) {
    std::atomic<size_t> next = 0;
    std::vector<std::future<void>> threads(std::max(1u, std::thread::hardware_concurrency()));
    for (auto& thread : threads)
        thread = std::async(std::launch::async, [&] {
            for (size_t i = next++; i < count; i = next++) job(i);
        });
    for (auto& thread : threads) thread.get();
}

} // namespace art
