// Functions by their keywords: the form of every part of the script language that other rooms can extend.
#pragma once

#include "platform/script/Line.h"

#include <functional>
#include <map>

namespace platform::script {

template <class Function>
class Table {
public:
    // A later function takes the place of an earlier one, and a null one removes the entry.
    void enter(const std::string& keywords, Function function) {
        if (function)
            entries_[keywords] = std::move(function);
        else
            entries_.erase(keywords);
    }
    // Takes the longest keywords that come next in the line and gives their function; null when none do.
    const Function* take(Line& line) const {
        for (const auto& [keywords, function] : entries_)
            if (line.take(keywords)) return &function;
        return nullptr;
    }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

private:
    // In descending order, keywords stand before all shorter ones with which they begin.
    std::map<std::string, Function, std::greater<>> entries_;
};

} // namespace platform::script
