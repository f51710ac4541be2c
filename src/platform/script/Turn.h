// Tells a benchmark whose work the thread is doing: a script, the game and the local servers all run on it.
#pragma once

#include <functional>
#include <utility>

namespace platform::script {

enum class Party { script, game, servers };

// The thread works for a party as long as this object lives, and then for the one before again.
class Turn {
public:
    explicit Turn(Party party) : before_(passTo(party)) {}
    Turn(const Turn&) = delete;
    ~Turn() { passTo(before_); }

    // Called with the party that has worked since the previous call.
    inline static std::function<void(Party)> ended;
    // Called after each frame of a script.
    inline static std::function<void()> frameEnded;

private:
    static Party passTo(Party party) {
        if (ended) ended(current_);
        return std::exchange(current_, party);
    }

    inline static Party current_ = Party::script;
    Party before_;
};

// Does a piece of the game's work on behalf of a script.
template <class Work>
void asGame(Work work) {
    const Turn turn(Party::game);
    work();
}

} // namespace platform::script
