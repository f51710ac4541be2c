// A small film of numbered frames, each made of placed pictures. Clips are files of data: nothing in them is
// run. Numbers are big-endian, the lowest layer comes first:
//
//     "CLIP", 1, width u16, height u16, pictures u16 { size u32, PNG or JPEG },
//     frames u16 { layers u8 { picture u16, x i16, y i16, opacity u8 } }
#pragma once

#include "platform/data/Value.h"
#include "platform/display/Bitmap.h"
#include "platform/display/DisplayObject.h"

namespace platform {

struct ClipData {
    struct Layer {
        uint16_t picture = 0;
        int16_t x = 0, y = 0;
        uint8_t opacity = 255;
    };
    uint16_t width = 0, height = 0;
    std::vector<Bytes> pictures;
    std::vector<std::vector<Layer>> frames;
};

// Damaged data is a DataError; so is a clip without frames.
ClipData decodeClip(std::span<const uint8_t> data);
Bytes encodeClip(const ClipData& clip);

// Plays from its first frame on, a frame of the film for each of the stage's, as long as it is on the stage;
// after the last frame comes the first.
class Clip : public DisplayObject {
public:
    explicit Clip(ClipData data) : data_(std::move(data)) {}

    int currentFrame() const { return frame_ + 1; } // from 1
    int totalFrames() const { return static_cast<int>(data_.frames.size()); }
    void play() { playing_ = true; }
    void stop() { playing_ = false; }
    void gotoAndPlay(int frame) { show(frame), play(); }
    void gotoAndStop(int frame) { show(frame), stop(); }

    Rect contentBounds() const override { return {0, 0, double(data_.width), double(data_.height)}; }

protected:
    void draw(Painter& painter) override;
    void onStageChanged(bool onStage) override;

private:
    void show(int frame); // the nearest one there is
    void nextFrame();

    ClipData data_;
    std::vector<Ref<Bitmap>> bitmaps_; // of the pictures in the frame that was drawn last
    int frame_ = 0;
    bool playing_ = true;
};

} // namespace platform
