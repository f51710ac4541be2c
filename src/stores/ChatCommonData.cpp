/*
 * Stores chat lines by channel and the data behind links by key, until dispose() empties both and
 * starts the keys afresh.
 */
#include "stores/ChatCommonData.h"

#include <algorithm>

namespace stores {

void ChatCommonData::addChatVo(int32_t channel, Line line) {
    auto& lines = lines_[channel];
    lines.push_back(std::move(line));
    if (lines.size() > MAX_NUM) lines.pop_front();
}

const std::deque<ChatCommonData::Line>* ChatCommonData::getChatVoByChannel(int32_t channel) const {
    const auto found = lines_.find(channel);
    return found == lines_.end() ? nullptr : &found->second;
}

// Searches the lines still kept in every channel, so a clip's length is forgotten once its lines
// have dropped out.
uint32_t ChatCommonData::getSoundTime(const std::string& clip) const {
    for (const auto& [channel, lines] : lines_)
        for (const Line& line : lines)
            if (line->soundTime > 0 && std::ranges::count(line->sprite, platform::Value(clip)) > 0)
                return line->soundTime;
    return 0;
}

uint32_t ChatCommonData::getKeyId() {
    // Runs from 1 to 10000, then gives 10000 % 10000 + 1 = 1 again; new data under a reused key
    // replaces the old.
    return keyId_ = keyId_ % 10000 + 1;
}

platform::Value ChatCommonData::getLinkData(uint32_t key) const {
    const auto found = linkData_.find(key);
    return found == linkData_.end() ? platform::Value() : found->second;
}

void ChatCommonData::dispose() {
    lines_.clear();
    linkData_.clear();
    keyId_ = 0;
}

} // namespace stores
