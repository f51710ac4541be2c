/*
 * Turns a request into a key and finds the function registered for it. Registration rejects
 * overlapping keys among the normal answers, while fallbacks are kept in a table of their own. A
 * lookup goes from the narrowest key to the widest.
 */
#include "world/Answers.h"

#include "net/Protocol.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"

namespace world {

using net::Protocol;

// An empty field stands for any value, so {1009} covers {1009, 4} but not the other way round.
bool RequestKey::covers(const RequestKey& other) const {
    return id == other.id && (!action || action == other.action) && (!first || first == other.first);
}

bool RequestKey::operator<(const RequestKey& other) const {
    return std::tie(id, action, first) < std::tie(other.id, other.action, other.first);
}

std::string RequestKey::text() const {
    const auto part = [](const char* name, std::optional<int32_t> number) {
        return number ? name + std::to_string(*number) : "";
    };
    if (id == Protocol::MSG_LOGIN_ACTION && action) return part("login action ", action);
    if (id != Protocol::PLAYER_SMALL_ACTION || !action)
        return part("message ", id) + part(" action ", action);
    if (action == net::PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION && first)
        return part("script ", first);
    return part("small action ", action) + part(" with ", first);
}

// Checks both directions, so a wide and a narrow key clash whichever of them was added first.
void Answers::addChecked(const RequestKey& key, Answer answer) {
    for (const auto& [other, unused] : answers_)
        if (key.covers(other) || other.covers(key))
            throw std::logic_error("a second answer to " + key.text() + ": " + other.text() + " has one");
    answers_[key] = std::move(answer);
}

RequestKey Answers::keyOf(const net::SendVo& request) const {
    RequestKey key{static_cast<uint16_t>(request.protocol)};
    // An id that was never registered leaves the action empty.
    if (const auto action = actions_.find(key.id); action != actions_.end())
        key.action = action->second(request);
    if (key.id == Protocol::PLAYER_SMALL_ACTION) {
        const auto& params = dynamic_cast<const net::PlayerSmallActionSendVo&>(request).params;
        if (!params.empty()) key.first = params.front();
    }
    return key;
}

// The whole normal table goes first, so even an answer for the bare id wins over a fallback for
// the exact request.
const Answers::Answer* Answers::find(const RequestKey& request) const {
    for (const auto* table : {&answers_, &fallbacks_})
        for (const RequestKey& key :
             {request, RequestKey{request.id, request.action}, RequestKey{request.id}})
            if (const auto found = table->find(key); found != table->end()) return &found->second;
    return nullptr;
}

} // namespace world
