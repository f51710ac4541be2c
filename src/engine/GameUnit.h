// Base of everything that a world object is drawn from: it shows one picture, which it has loaded by its id,
// and counts that resource as long as it lives.
#pragma once

#include "platform/core/Callback.h"
#include "platform/display/Picture.h"

#include <string>
#include <vector>

namespace engine {

class GameUnit : public platform::Picture {
public:
    // The type is the resource folder: "role", "effect", "weapon", "mount", "buffIcon" …
    explicit GameUnit(int id = 0, std::string type = "");

    int id() const { return id_; }
    const std::string& type() const { return type_; }
    const std::string& uName() const { return uName_; } // type and id
    bool isReady() const { return isReady_; }           // the resource has loaded
    const platform::Rect& bounds() const {
        return bounds_;
    } // where the picture lies, from the unit's own place
    bool mirrored() const { return mirrored_; }
    void hideable(bool visible) { setVisible(visible); }
    // Moves the unit down, now and whenever it places itself.
    void addDepth(int depth);
    // One tick.
    virtual void update() {}
    void dispose(bool flag = false) override;

    platform::Callback<> initlized; // the resource has loaded
    int index = 0;                  // the child position at which it was added
    int life = 0;                   // seconds that its resource is kept after use; 0: the default

    platform::Rect contentBounds() const override;

protected:
    virtual void initilize() {} // starts loading
    virtual void onLoadComplete(const std::string& url);
    virtual void onLoadFault(const std::string& message);
    // Gives back what the unit counted.
    void subCount();
    // A resource that was freed although it was in use counts anew when it has loaded again.
    void forgetCount(const std::string& url) { std::erase(counted_, url); }
    void setId(int id);

    void setCurrentBitmapData(platform::Ref<platform::Bitmap> bitmap, bool mirrored = false);
    // Puts the unit at a place of its owner; what that means is moveTo's.
    void place(double x, double y);
    virtual void moveTo(double x, double y);
    void draw(platform::Painter& painter) override;

    platform::Rect bounds_;
    int depth_ = 0;
    bool isReady_ = false;

private:
    int id_;
    std::string type_, uName_;
    std::vector<std::string> counted_;
    platform::Point place_;
    bool mirrored_ = false;
};

} // namespace engine
