// Which of the newcomer's gift bags is due, and what it holds.
#pragma once

#include "platform/core/Object.h"

#include <vector>

namespace config {
struct ItemVo;
struct RefreshmanVo;
} // namespace config

namespace modules::giftBag::RefreshmanLogic {

// The gift bag of the lowest level that the hero holds and has reached, or null.
const config::RefreshmanVo* getCurRefreshmanVo(int32_t level);
// Chooses the current gift bag anew after a change to an item type, or to the level (0), and tells the views.
void judge(int32_t itemType);
// One record for each entry of the current gift bag; null for an empty entry.
std::vector<platform::Ref<config::ItemVo>> contents();

} // namespace modules::giftBag::RefreshmanLogic
