// What a listener is told. Plain events carry only their type; those with more to say derive from this.
#pragma once

#include <string_view>

namespace platform {

class EventDispatcher;

struct Event {
    explicit Event(std::string_view type, bool bubbles = false) : type(type), bubbles(bubbles) {}
    virtual ~Event() = default;

    // Ends the event's way up the tree; the other listeners of the current object still hear it.
    void stopPropagation() { stopped = true; }
    void preventDefault() { defaultPrevented = true; }

    std::string_view type; // lives as long as the dispatch
    bool bubbles;
    bool stopped = false;
    bool defaultPrevented = false;
    EventDispatcher* target = nullptr;        // where it happened
    EventDispatcher* currentTarget = nullptr; // whose listener runs now
};

// Something went wrong beside the game; the text is for the log.
struct ErrorEvent : Event {
    ErrorEvent(std::string_view type, std::string_view text) : Event(type), text(text) {}
    std::string_view text;
};

// Types that the platform itself raises.
namespace events {
inline constexpr std::string_view ENTER_FRAME = "enterFrame"; // stage, once a frame before drawing
inline constexpr std::string_view ADDED = "added";            // bubbles: a child came in below
inline constexpr std::string_view REMOVED = "removed";        // bubbles: a child left from below
inline constexpr std::string_view ADDED_TO_STAGE = "addedToStage";
inline constexpr std::string_view REMOVED_FROM_STAGE = "removedFromStage";
inline constexpr std::string_view RESIZE = "resize";
inline constexpr std::string_view CHANGE = "change"; // a value, a choice or an extent is another one
// Connections, transfers and whatever else goes on beside the game.
inline constexpr std::string_view CONNECT = "connect";
inline constexpr std::string_view CLOSE = "close";
inline constexpr std::string_view SOCKET_DATA = "socketData";
inline constexpr std::string_view PROGRESS = "progress";
inline constexpr std::string_view COMPLETE = "complete";
inline constexpr std::string_view IO_ERROR = "ioError";
inline constexpr std::string_view SECURITY_ERROR = "securityError";
// Application life cycle, raised on the stage.
inline constexpr std::string_view ACTIVATE = "activate";
inline constexpr std::string_view DEACTIVATE = "deactivate";
inline constexpr std::string_view EXITING = "exiting";
} // namespace events

} // namespace platform
