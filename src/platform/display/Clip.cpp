/*
 * Reads and writes the clip format and plays the film it describes. Pictures stay in their encoded
 * form in ClipData; they are decoded in Clip::draw, when a frame needs them. While the clip is on
 * the stage, each ENTER_FRAME leads through nextFrame to show, which changes the frame and asks
 * for a redraw.
 */
#include "platform/display/Clip.h"

#include "platform/data/Bytes.h"
#include "platform/display/Painter.h"
#include "platform/display/Stage.h"

namespace platform {

namespace {
constexpr std::string_view magic = "CLIP\1";
}

ClipData decodeClip(std::span<const uint8_t> data) {
    ByteReader in(data, std::endian::big);
    if (in.text(magic.size()) != magic) throw DataError("not a clip");
    ClipData clip;
    clip.width = in.u16();
    clip.height = in.u16();
    for (int count = in.u16(); count > 0; --count) {
        const auto picture = in.bytes(in.u32());
        clip.pictures.emplace_back(picture.begin(), picture.end());
    }
    for (int count = in.u16(); count > 0; --count) {
        auto& layers = clip.frames.emplace_back(in.u8());
        for (ClipData::Layer& layer : layers) {
            // Values in braces are read from left to right, so the reads follow the order in the
            // file.
            layer = {in.u16(), in.i16(), in.i16(), in.u8()};
            // Clip::draw indexes the pictures without a check and relies on this one.
            if (layer.picture >= clip.pictures.size())
                throw DataError("a clip names a picture that it lacks");
        }
    }
    if (clip.frames.empty()) throw DataError("a clip without frames");
    return clip;
}

// The counts are written in 16 bits, and in 8 for layers, so a clip must stay within 65535
// pictures and frames and 255 layers a frame.
Bytes encodeClip(const ClipData& clip) {
    ByteWriter out(std::endian::big);
    out.text(magic);
    out.u16(clip.width);
    out.u16(clip.height);
    out.u16(static_cast<uint16_t>(clip.pictures.size()));
    for (const Bytes& picture : clip.pictures) {
        out.u32(static_cast<uint32_t>(picture.size()));
        out.bytes(picture);
    }
    out.u16(static_cast<uint16_t>(clip.frames.size()));
    for (const auto& layers : clip.frames) {
        out.u8(static_cast<uint8_t>(layers.size()));
        for (const ClipData::Layer& layer : layers) {
            out.u16(layer.picture);
            // The cast keeps the bits: -3 is written as 65533 and i16 reads it back as -3.
            out.u16(static_cast<uint16_t>(layer.x));
            out.u16(static_cast<uint16_t>(layer.y));
            out.u8(layer.opacity);
        }
    }
    return out.take();
}

// Takes numbers from 1, while frame_ counts from 0. Needs at least one frame, or the clamp has no
// valid range.
void Clip::show(int frame) {
    const int index = std::clamp(frame, 1, totalFrames()) - 1;
    if (index == frame_) return;
    frame_ = index;
    redraw();
}

void Clip::nextFrame() {
    // With three frames, frame_ 1 shows number 3 and frame_ 2 goes back to number 1.
    if (playing_) show(frame_ + 1 < totalFrames() ? frame_ + 2 : 1);
}

void Clip::onStageChanged(bool onStage) {
    if (onStage)
        stage()->on(events::ENTER_FRAME, this, &Clip::nextFrame);
    else
        stage()->off(events::ENTER_FRAME, this, &Clip::nextFrame);
}

void Clip::draw(Painter& painter) {
    // Whole films of large pictures fit into no memory: only what is shown is kept decoded.
    std::vector<Ref<Bitmap>> shown(data_.pictures.size());
    bitmaps_.resize(shown.size());
    const double alpha = painter.state.alpha;
    for (const ClipData::Layer& layer : data_.frames[size_t(frame_)]) {
        Ref<Bitmap>& bitmap = shown[layer.picture];
        // Takes over the bitmap from the last drawing; those not taken are released when shown
        // replaces bitmaps_ at the end.
        if (!bitmap) bitmap = std::move(bitmaps_[layer.picture]);
        if (!bitmap) bitmap = Bitmap::decode(data_.pictures[layer.picture]);
        if (!bitmap) continue;
        // Reckoned from the saved alpha, so layers do not fade each other: 0.5 with opacity 51
        // gives 0.1.
        painter.state.alpha = alpha * layer.opacity / 255;
        painter.image(*bitmap, layer.x, layer.y);
    }
    painter.state.alpha = alpha;
    bitmaps_ = std::move(shown);
}

} // namespace platform
