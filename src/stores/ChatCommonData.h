// The chat history: the most recent lines of each channel, including hints and notices.
#pragma once

#include "platform/data/Value.h"
#include "stores/Store.h"

#include <deque>
#include <map>
#include <optional>

namespace stores {

// A line ready to be shown.
struct ChatOutputVo : platform::Object {
    std::optional<std::string> value; // markup, "{f}" where a face or a voice button stands
    std::string targetName;           // sender of a private line
    int32_t channel = 0;    // net::ChannelType; a notice keeps its own, though stored in the system channel
    platform::List sprite;  // for each "{f}" a face's number or a voice clip's id
    uint32_t soundTime = 0; // how long the clip among them lasts, in milliseconds
};

class ChatCommonData : public Store {
public:
    static constexpr size_t MAX_NUM = 50; // lines kept per channel
    using Line = platform::Ref<ChatOutputVo>;

    static ChatCommonData& getInstance() { return theStore<ChatCommonData>(); }

    void addChatVo(int32_t channel, Line line);
    // Oldest first; null when the channel has no lines.
    const std::deque<Line>* getChatVoByChannel(int32_t channel) const;

    // How long the voice clip of a line lasts, in milliseconds; 0 when that is not known.
    uint32_t getSoundTime(const std::string& clip) const;

    // Data that a chat link refers to, stored under a key from getKeyId().
    uint32_t getKeyId();
    void addLinkData(uint32_t key, platform::Value data) { linkData_[key] = std::move(data); }
    platform::Value getLinkData(uint32_t key) const;
    void removeLinkData(uint32_t key) { linkData_.erase(key); }

    void dispose() override;

private:
    std::map<int32_t, std::deque<Line>> lines_;
    std::map<uint32_t, platform::Value> linkData_;
    uint32_t keyId_ = 0;
};

} // namespace stores
