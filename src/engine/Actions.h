// What a world object can do: at once its states, the names of its sheets and clips, and words of cut-scenes.
#pragma once

#include <string_view>

namespace engine {

struct Actions {
    static constexpr std::string_view STAND = "stand";
    static constexpr std::string_view IDEL = "idel";
    static constexpr std::string_view ATTACK = "attack";
    static constexpr std::string_view RUN = "run";
    static constexpr std::string_view DEAD = "dead";
    static constexpr std::string_view JUMP = "jump";
    static constexpr std::string_view EFFECT = "effect";
    static constexpr std::string_view FASTMOVE = "fastMove";
};

// Further actions of cut-scenes, which are no states.
namespace mutiactions {
inline constexpr std::string_view CHAT = "chat";
inline constexpr std::string_view WORD = "word";
inline constexpr std::string_view TALK = "talk";
inline constexpr std::string_view MOVIE = "movie";
inline constexpr std::string_view APPEAR = "appear";
inline constexpr std::string_view DISAPPEAR = "disappear";
inline constexpr std::string_view FREEZE = "freeze";
inline constexpr std::string_view AVATOR = "avator";
} // namespace mutiactions

} // namespace engine
