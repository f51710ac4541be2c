/*
 * Makes animated face bitmaps and still icons that are loaded later, and equips rich text fields
 * with factories for them. A factory's position in the list is the number of the picture it makes,
 * and the sprite is created only when the factory is called.
 */
#include "widgets/Faces.h"

#include "widgets/Background.h"
#include "widgets/Switches.h"

namespace widgets {

using namespace platform;
using ui::AnimatedBitmap;

namespace {

constexpr int faceFrames = 4, faceFramesPerSecond = 4;

template <class Sprite>
std::vector<ui::Kind<AnimatedBitmap>> numberedKinds(int32_t count) {
    std::vector<ui::Kind<AnimatedBitmap>> kinds;
    // The number is captured by value, so that each factory keeps its own after the loop has gone
    // on.
    for (int32_t number = 0; number < count; ++number)
        kinds.emplace_back([number]() -> Ref<AnimatedBitmap> { return make<Sprite>(number); });
    return kinds;
}

std::string faceKey(int32_t number) {
    return "Face" + std::to_string(number);
}

} // namespace

BaseFace::BaseFace(int32_t number)
    : AnimatedBitmap(skin(faceKey(number)), SIZE, SIZE, ui::FrameRateTimer(faceFramesPerSecond), faceFrames) {
}

Ref<BaseFace> FaceFactory::getFace(int32_t number) {
    return number >= 0 && number < COUNT ? make<BaseFace>(number) : nullptr;
}

PuzzleBase::PuzzleBase(int32_t number)
    : AnimatedBitmap(nullptr, SIZE, SIZE, ui::FrameRateTimer(), 1, true), number_(number) {}

void PuzzleBase::construct() {
    AnimatedBitmap::construct();
    // The blank bitmap is set before loading starts, so that it can't replace a picture that has
    // already come.
    setBitmap(Bitmap::create(SIZE, SIZE));
    // The files count from 1: number 0 loads PuzzleIconLittle1.
    setUrl(imageUrl("uiIcon/PuzzleIconLittle" + std::to_string(number_ + 1)));
}

void PuzzleBase::setUrl(const std::string& url) {
    source_.load(this, url, [this](const Ref<Bitmap>& picture) {
        setBitmap(picture);
        completeFun();
    });
}

void PuzzleBase::dispose(bool flag) {
    // The load is dropped first, because its callback would set a bitmap on this object.
    clear();
    AnimatedBitmap::dispose(flag);
}

void useChatSprites(ui::UiRichTextField& field) {
    field.faceIcon = numberedKinds<BaseFace>(FaceFactory::COUNT);
    field.soundBtnClass = [](const std::string& clip) { return make<SoundSwitchIconButton>(clip); };
}

void usePuzzleSprites(ui::UiRichTextField& field) {
    field.faceIcon = numberedKinds<PuzzleBase>(PuzzleBase::COUNT);
}

} // namespace widgets
