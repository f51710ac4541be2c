// Builds the hero's chat lines, tests them against the rules of their channel, and sends them.
#pragma once

#include "modules/chat/InputLogic.h"
#include "net/messages/ChatMessages.h"

namespace modules::chat {

class SendLogic {
public:
    // Its timers run on across a logout.
    static SendLogic& getInstance();

    // Both return the private partner's name if the rules have read one, whether the line went out or not.
    std::string sendText(int32_t channel, const std::string& typed, std::span<const InputLink> links);
    std::string sendVoice(int32_t channel, const std::string& typed, const std::string& clip,
                          uint32_t milliseconds);

    // True when the line may be sent; otherwise a hint has said why not. Trims the text, and moves the name
    // that a private line begins with into `targetName`.
    bool sendFilter(net::ChatSendVo& line);

    // Whether the hero has the team or guild that a channel needs. If not, a hint says so.
    static bool isMember(int32_t channel);
    // The sender of the latest private line; empty when there is none.
    static std::string getPrivateChannelName();

private:
    static constexpr int64_t WORLD_INTERVAL = 20'000, OTHER_INTERVAL = 3'000;

    bool mayTalk(int32_t channel) const;
    std::string send(net::ChatSendVo& line);

    int64_t lastWorld_ = -WORLD_INTERVAL, lastOther_ = -WORLD_INTERVAL;
};

} // namespace modules::chat
