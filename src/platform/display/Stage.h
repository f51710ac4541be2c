// The top of the display tree: the whole screen in physical pixels, and the place where frames begin and
// fingers, mouse and keys come in.
#pragma once

#include "platform/display/Container.h"

namespace platform {

class DrawList;

namespace events {
// Fingers have ids from 1. The first one is reported as mouse, too; mouse types come without touches as well.
// All of them bubble from the object under the pointer, but for the two that say so.
inline constexpr std::string_view TOUCH_BEGIN = "touchBegin";
inline constexpr std::string_view TOUCH_MOVE = "touchMove";
inline constexpr std::string_view TOUCH_END = "touchEnd";
inline constexpr std::string_view TOUCH_OUT = "touchOut"; // the finger slid off the object
inline constexpr std::string_view TOUCH_TAP = "touchTap"; // began and ended on the same object
inline constexpr std::string_view MOUSE_DOWN = "mouseDown";
inline constexpr std::string_view MOUSE_MOVE = "mouseMove";
inline constexpr std::string_view MOUSE_UP = "mouseUp";
inline constexpr std::string_view MOUSE_OUT = "mouseOut";
inline constexpr std::string_view MOUSE_OVER = "mouseOver";
inline constexpr std::string_view ROLL_OUT = "rollOut";   // left the object and all in it; does not bubble
inline constexpr std::string_view ROLL_OVER = "rollOver"; // does not bubble
inline constexpr std::string_view CLICK = "click";
inline constexpr std::string_view DOUBLE_CLICK = "doubleClick";
inline constexpr std::string_view MOUSE_WHEEL = "mouseWheel";
inline constexpr std::string_view KEY_DOWN = "keyDown";
inline constexpr std::string_view KEY_UP = "keyUp";
inline constexpr std::string_view TEXT_INPUT = "textInput"; // to the object in focus
inline constexpr std::string_view FOCUS_IN = "focusIn";
inline constexpr std::string_view FOCUS_OUT = "focusOut";
} // namespace events

struct PointerEvent : Event {
    PointerEvent(std::string_view type, int id, Point stage, bool bubbles = true)
        : Event(type, bubbles), id(id), stageX(stage.x), stageY(stage.y) {}

    int id;                // of the finger; 0 for mouse events
    double stageX, stageY; // physical pixels
    int delta = 0;         // of the wheel
    // Where it happened in an object's own coordinates.
    Point in(const DisplayObject& object) const { return object.fromStage({stageX, stageY}); }
};

struct KeyEvent : Event {
    KeyEvent(std::string_view type, int key) : Event(type, true), key(key) {}
    int key; // SDL key code; the device's back key is keys::BACK. Its default, leaving, can be prevented
    bool shift = false, control = false;
};

struct TextEvent : Event {
    TextEvent(std::string_view type, std::string_view text) : Event(type), text(text) {}
    std::string_view text;
};

namespace keys {
inline constexpr int BACK = 0x4000010E; // SDLK_AC_BACK
}

class Stage final : public Container {
public:
    Stage();
    ~Stage() override;

    int stageWidth() const { return width_; }
    int stageHeight() const { return height_; }
    void resize(int width, int height);
    uint32_t background = 0;

    bool needsDrawing() const { return dirty_; }
    // Something on the stage changed. The next frame is drawn if the change can be seen.
    void requestFrame() { dirty_ = true; }
    // The screen lost its picture. The next frame is drawn in any case.
    void invalidate() { dirty_ = pictureLost_ = true; }
    // Draws everything to the program's renderer. Returns false, and draws nothing, when the picture would be
    // the same as the last one.
    bool drawFrame();

    // Whether fingers are reported as touches. Without, the first one is only a mouse.
    bool touchSupported = true;
    // What a finger does; ids from 1. `touchesLost` ends all presses when the program is put away: they are
    // released, and losingTouches() tells those who hear it that nobody meant it.
    void touchBegin(int id, Point point);
    void touchMove(int id, Point point);
    void touchEnd(int id, Point point);
    void touchesLost();
    bool losingTouches() const { return losingTouches_; }
    void wheel(Point point, int delta);
    bool pressed(int id = 1) const;
    Point pointer() const { return pointer_; } // last known place of the mouse

    // The object that a press at the point goes to; the stage itself on bare ground.
    DisplayObject* objectUnder(Point point);
    // Every visible object that draws something at the point, from the lowest to the topmost.
    std::vector<DisplayObject*> objectsUnder(Point point);

    DisplayObject* focus() const { return focus_.get(); }
    void setFocus(DisplayObject* object);
    // A key goes to the object in focus, else to the stage. False when a handler prevented the default.
    bool key(std::string_view type, int key, bool shift = false, bool control = false);
    void textInput(std::string_view text);

private:
    struct Finger {
        int id;
        Point point;
        Weak<DisplayObject> began;
        Weak<DisplayObject> over;
    };

    Finger* finger(int id);
    void send(std::string_view type, int id, Point point, DisplayObject* target);
    void mouseTo(DisplayObject* target, Point point);

    int width_ = 0, height_ = 0;
    bool dirty_ = true, pictureLost_ = true, losingTouches_ = false;
    std::unique_ptr<DrawList> shown_, next_; // the last frame, and the one that is being put together
    std::vector<Finger> fingers_;
    Point pointer_;
    Weak<DisplayObject> mouseOver_;
    Weak<DisplayObject> lastClicked_;
    int64_t lastClickTime_ = 0;
    Weak<DisplayObject> focus_;
};

} // namespace platform
