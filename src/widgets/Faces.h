// The small pictures that stand among the words of a rich text: chat faces and the treasure hunt's icons.
#pragma once

#include "ui/UiRichTextField.h"
#include "widgets/LoadedPicture.h"

namespace widgets {

// A looping chat face. It shows its first frame until play() is called.
struct BaseFace : ui::AnimatedBitmap {
    static constexpr int SIZE = 25;
    explicit BaseFace(int32_t number);
};

struct FaceFactory {
    FaceFactory() = delete;

    static constexpr int32_t COUNT = 32;
    // Null for a number that is no face.
    static platform::Ref<BaseFace> getFace(int32_t number);
};

// A still picture that is loaded from a file, and blank until it has come.
class PuzzleBase : public ui::AnimatedBitmap {
public:
    static constexpr int SIZE = 36;
    static constexpr int32_t COUNT = 4;

    explicit PuzzleBase(int32_t number); // a board cell's icon kind minus 1
    void construct() override;

    void setUrl(const std::string& url);
    platform::Callback<> completeFun;
    void clear() { source_.drop(); }
    void dispose(bool flag = false) override;

protected:
    void drawFrame() override {}

private:
    int32_t number_;
    LoadedPicture source_;
};

// Lets a rich text show chat faces and the buttons of voice clips.
void useChatSprites(ui::UiRichTextField& field);
// Lets it show the treasure hunt's icons.
void usePuzzleSprites(ui::UiRichTextField& field);

} // namespace widgets
