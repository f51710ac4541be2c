// The table in which a server looks up the function that answers a request.
#pragma once

#include "net/Message.h"

#include <functional>
#include <map>
#include <optional>

namespace world {

class Guest;

// The requests that an answer is for: all with a message id, those with one action, or those small actions
// that also have a certain first parameter (the number of a script, for example).
struct RequestKey {
    uint16_t id = 0;
    std::optional<int32_t> action = {}, first = {};

    bool covers(const RequestKey& other) const;
    std::string text() const; // "message 1009 action 4", "script 1332"
    bool operator<(const RequestKey& other) const;
};

class Answers {
public:
    using Answer = std::function<void(Guest&, const net::SendVo&)>;

    // Throws std::logic_error when one of these requests has an answer already.
    template <class Vo>
    void add(const RequestKey& key, Answer answer) {
        learn<Vo>(key.id);
        addChecked(key, std::move(answer));
    }
    // A fallback answers only the requests that have no other answer.
    template <class Vo>
    void addFallback(const RequestKey& key, Answer answer) {
        learn<Vo>(key.id);
        fallbacks_[key] = std::move(answer);
    }

    RequestKey keyOf(const net::SendVo& request) const;
    const Answer* find(const RequestKey& request) const; // null when there is none

private:
    void addChecked(const RequestKey& key, Answer answer);

    // Remembers where messages with this id have their action.
    template <class Vo>
    void learn(uint16_t id) {
        actions_[id] = [](const net::SendVo& request) -> std::optional<int32_t> {
            [[maybe_unused]] const auto& vo = dynamic_cast<const Vo&>(request);
            if constexpr (requires { vo.action; }) return int32_t(vo.action);
            if constexpr (requires { vo.sAction; }) return int32_t(vo.sAction);
            if constexpr (requires { vo.cAction; }) return int32_t(vo.cAction);
            return {};
        };
    }

    std::map<RequestKey, Answer> answers_, fallbacks_;
    std::map<uint16_t, std::optional<int32_t> (*)(const net::SendVo&)> actions_;
};

} // namespace world
