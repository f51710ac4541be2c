// One line of a script, from which a step takes its words one after the other.
#pragma once

#include <cstdint>
#include <deque>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace platform::script {

// What is wrong with a line, or with what happened when it was played. It ends the script.
struct Failure : std::runtime_error {
    using std::runtime_error::runtime_error;
};

struct Word {
    std::string text;    // without the quotes
    bool quoted = false; // written as "text"
    std::string key;     // written as key=text or key="text"; else empty

    // The word as it was written, for messages.
    std::string shown() const;
    int64_t number() const;
};

// Every function that does not find what it expects throws a Failure; `what` names the expected thing in it.
class Line {
public:
    explicit Line(std::string_view text);

    bool atEnd() const { return words_.empty(); }
    // The next word, which stays in the line; null at the end.
    const Word* peek() const { return atEnd() ? nullptr : &words_.front(); }
    Word word(std::string_view what);
    // Takes the keywords ("to", "wait for") if they come next.
    bool take(std::string_view keywords);
    void require(std::string_view keywords);
    void requireEnd() const;
    int64_t number(std::string_view what) { return word(what).number(); }
    // In milliseconds, from 500ms, 2s or 1min.
    int64_t duration();
    // The duration behind a keyword such as "within", if that comes next.
    int64_t durationAfter(std::string_view keyword, int64_t otherwise);
    // All words of the form key=value that come next.
    std::vector<Word> fields();

private:
    std::deque<Word> words_;
};

} // namespace platform::script
