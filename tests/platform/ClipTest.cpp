#include "platform/display/Clip.h"

#include "../Seeds.h"
#include "platform/data/Bytes.h"
#include "platform/display/Painter.h"
#include "platform/display/Stage.h"

#include <gtest/gtest.h>

using namespace platform;

namespace {

Bytes square(uint32_t argb) {
    return encodePng({2, 2, std::vector<uint32_t>(4, argb)});
}

ClipData film() {
    ClipData data;
    data.width = 4, data.height = 2;
    data.pictures = {square(0xffff0000), square(0xff00ff00), Bytes{1, 2, 3}};
    data.frames = {{{0, 0, 0, 255}}, {{0, 0, 0, 255}, {1, 2, 0, 255}}, {{2, 0, 0, 255}, {1, 0, 0, 255}}};
    return data;
}

TEST(ClipTest, PlaysItsFramesOnTheStage) {
    auto clip = make<Clip>(decodeClip(encodeClip(film())));
    const auto pixel = [&](int x) { return Bitmap::of(Painter::snapshot(*clip, {}, 4, 2))->pixel(x, 0); };
    EXPECT_EQ(clip->totalFrames(), 3);
    EXPECT_EQ(clip->width(), 4);

    auto stage = make<Stage>();
    stage->addChild(clip);
    std::vector<int> seen;
    for (int i = 0; i < 4; ++i) {
        seen.push_back(clip->currentFrame());
        stage->dispatch(events::ENTER_FRAME);
    }
    EXPECT_EQ(seen, (std::vector{1, 2, 3, 1}));
    EXPECT_EQ(pixel(0), 0xffff0000);
    EXPECT_EQ(pixel(3), 0xff00ff00);

    clip->gotoAndStop(99); // the last one; its first picture is damaged
    stage->dispatch(events::ENTER_FRAME);
    EXPECT_EQ(clip->currentFrame(), 3);
    EXPECT_EQ(pixel(0), 0xff00ff00);
    clip->play();
    stage->removeChild(clip.get());
    stage->dispatch(events::ENTER_FRAME);
    EXPECT_EQ(clip->currentFrame(), 3);
}

TEST(ClipTest, DamagedFilesAreRefused) {
    const Bytes file = encodeClip(film());
    keepSeed("formats", 'c', file);
    for (size_t i = 0; i < file.size(); ++i)
        EXPECT_THROW(decodeClip(std::span(file).first(i)), DataError) << i;
    ClipData wrong = film();
    wrong.frames[1][0].picture = 3;
    EXPECT_THROW(decodeClip(encodeClip(wrong)), DataError);
}

} // namespace
