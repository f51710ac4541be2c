// Walks through the frames of a clip, for ever or for a number of passes.
#pragma once

namespace platform {

class CountFrame {
public:
    int totalFrames = 0;
    int loop = -1; // passes; 0 or less is no limit

    // Goes on to the next frame, after the last to the first. False when the last pass is over: the last
    // frame stays.
    bool next() {
        if (++current_ <= totalFrames - 1) return true;
        if (loop > 0 && ++passes_ >= loop) {
            current_ = totalFrames - 1;
            return false;
        }
        current_ = 0;
        return true;
    }
    void reset() { current_ = passes_ = loop = totalFrames = 0; }

    int curFrame() const { return current_; }
    void setCurFrame(int frame) { current_ = frame; }

private:
    int current_ = 0;
    int passes_ = 0;
};

} // namespace platform
