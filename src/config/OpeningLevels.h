// The hero's levels at which features open.
#pragma once

#include <cstdint>

namespace config::openingLevels {

inline constexpr int32_t OPEN_QLM_LEVEL = 1; // story dungeons
inline constexpr int32_t STRENGTHENLEVEL = 13;
inline constexpr int32_t OPEN_NTG_LEVEL = 20; // dice board
inline constexpr int32_t OPEN_COINS_TREE_LEVEL = 25;
inline constexpr int32_t OPEN_TZB_LEVEL = 30; // ranking challenge
inline constexpr int32_t OPEN_XML_LEVEL = 34; // demon record
inline constexpr int32_t OPEN_XMY_LEVEL = 37; // card dream
inline constexpr int32_t OPEN_MULTIPLAYER = 42;
inline constexpr int32_t OPEN_JEWELRY_LEVEL = 75;
inline constexpr int32_t OPEN_DJINNI_LEVEL = 90;

} // namespace config::openingLevels
