// Parts of a world object that are one still picture.
#pragma once

#include "engine/GameUnit.h"

namespace engine {

struct LoaderEvent;

// In which a picture is shown; 0: its own.
struct ImageSize {
    int width = 0, height = 0;
};

// Loads its picture by its id, from the folder of its type. The picture stays in the cache when the unit
// ends.
class ImageUnit : public GameUnit {
public:
    // Without an id it stays empty.
    explicit ImageUnit(int id = 0, std::string type = "", ImageSize size = {})
        : GameUnit(id, std::move(type)), size_(size) {}
    void construct() override;

protected:
    void onLoadComplete(const std::string& url) override;

private:
    void onPicture(LoaderEvent& event);
    void onFault(LoaderEvent& event);

    ImageSize size_;
};

// The shadow on the ground below a figure.
class Shadow final : public ImageUnit {
public:
    void construct() override;
    void setStyle(int style); // 1 or 2
};

} // namespace engine
