/*
 * Collects jobs and runs them in parallel through a cache. A planned job leaves no files in the
 * tree until run has been called.
 */
#include "Tree.h"

#include "art/Cache.h"
#include "art/Parallel.h"

namespace art {

void Tree::plan(const Origin& origin, std::string recipe, Job job) {
    planned_.push_back({origin, std::move(recipe), std::move(job)});
}

void Tree::run() {
    std::vector<Files> made(planned_.size());
    // Each job writes only its own slot, so no lock is needed; the files are merged afterwards, in
    // the order of planning.
    inParallel(planned_.size(), [&](size_t i) {
        const Planned& planned = planned_[i];
        try {
            made[i] = unpackFiles(cached(planned.recipe, [&] { return packFiles(planned.job()); }));
        } catch (const std::exception& error) {
            if (planned.origin.file.empty()) throw;
            throw planned.origin.error(error.what());
        }
    });
    UniqueKeys names;
    for (size_t i = 0; i < made.size(); ++i)
        for (auto& [name, content] : made[i]) {
            names.add(name, planned_[i].origin);
            add(name, std::move(content));
        }
    planned_.clear();
}

} // namespace art
