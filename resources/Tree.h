// The resource tree: the jobs that make its files, and the files that they made.
#pragma once

#include "art/Files.h"
#include "art/Sources.h"

#include <functional>

namespace art {

class Tree {
public:
    using Job = std::function<Files()>;

    // Adds a job whose files are cached under the recipe (see Cache.h). Errors name the origin.
    void plan(const Origin& origin, std::string recipe, Job job);
    // Runs the jobs side by side. Two that make the same file are an error.
    void run();

    void add(const std::string& name, Bytes content) { files_[name] = std::move(content); }
    const Files& files() const { return files_; }

private:
    struct Planned {
        Origin origin;
        std::string recipe;
        Job job;
    };
    std::vector<Planned> planned_;
    Files files_;
};

} // namespace art
