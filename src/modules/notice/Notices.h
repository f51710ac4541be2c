// The two displays for the server's announcements, which lie over the game and take no touches.
#pragma once

#include <cstdint>
#include <string>

namespace modules::notice {

// A box that shows one notice for three seconds. A new notice replaces it.
namespace NoticeView {
void show(const std::string& markup, uint32_t colour = 0xffffff); // the colour overrides that of the markup
void clearData();
} // namespace NoticeView

// A marquee that shows its notices in turn, and scrolls those that are too long for it.
namespace ScrollView {
void show(std::string markup); // dropped while the quiz asks a question
void dispose();
} // namespace ScrollView

} // namespace modules::notice
