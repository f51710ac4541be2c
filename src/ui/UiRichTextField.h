// Lines of marked-up text with animated faces and voice buttons among the words: chat, forum, logs. It keeps
// a number of lines, grows with them, and raises CHANGE when it does, so that its scroller follows.
//
//     auto output = make<UiRichTextField>(400, format);
//     output->faceIcon = faces;
//     output->append("<font color='#ff00'>名字</font>: {f}你好", {5});   // face 5 in place of "{f}"
#pragma once

#include "ui/AnimatedBitmap.h"
#include "ui/UiText.h"

#include <deque>
#include <variant>

namespace ui {

// Raises LINK when a link in its text is tapped.
class UiRichTextField : public UiPage {
public:
    // A face by its number, or a voice clip by its id.
    using Sprite = std::variant<int, std::string>;
    using Sprites = std::vector<Sprite>;

    explicit UiRichTextField(double width, const platform::TextFormat& format, double backgroundAlpha = 0,
                             int displayNum = 30);
    void construct() override;

    std::vector<Kind<AnimatedBitmap>> faceIcon; // by number
    std::function<platform::Ref<UiSwitchIconButton>(const std::string& clip)>
        soundBtnClass; // for voice clips

    // Adds a line; each "{f}" in it is replaced by the next sprite. The oldest line is dropped when there are
    // too many. Sprites are placed a moment later, once for many lines; with `layout` off, not until the next
    // line.
    virtual void append(std::string_view markup, Sprites sprites = {}, bool layout = true);
    // Replace the whole text.
    virtual void setHtmlText(std::string_view markup);
    virtual void setText(std::string_view text);
    const std::string& text() const { return field_->text(); }
    virtual void clear();
    void clearSprites();
    double getHeight() const override { return background_->height(); }
    void dispose(bool flag = false) override;

    // The type "input" adds an input line, whose text is appended when the player has finished.
    void setType(std::string_view type);
    int maxChars = 40, maxFaces = 5;
    void insertGraph(int face);
    void insertItem(std::string_view name, uint32_t colour, std::string_view kind);
    std::string getOutPutConetnt() const; // with "{f}" for each face
    Sprites getOutPutSprite() const;
    std::string getSourceText() const { return input_ ? input_->text() : ""; }
    void clearInputText();
    void setFocus();

protected:
    platform::Ref<platform::TextField> field_;

private:
    void show(std::string markup);
    void placeSprites();
    void removeSprites();
    void resetHeight();
    void inputDone();
    bool hasRoomFor(size_t units) const; // shows a hint if not

    double width_;
    platform::TextFormat format_;
    double gapWidth_ = 0;
    int displayNum_;
    platform::Ref<platform::Container> background_, layer_ = platform::make<platform::Container>();
    std::deque<std::string> lines_;
    std::deque<Sprites> sprites_; // of each line
    std::string markup_;          // that is shown
    platform::Clock::Timer layout_ = 0;
    platform::Ref<UiInput> input_;
};

} // namespace ui
