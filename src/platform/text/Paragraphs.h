// The layout and the pictures of a text, paragraph by paragraph. When the text changes, the paragraphs that
// stay the same keep both, so a chat that gets one more line pays for one line.
#pragma once

#include "platform/display/Graphics.h"
#include "platform/text/TextLayout.h"

#include <memory>

namespace platform {

class Paragraphs {
public:
    struct Paragraph {
        StyledText text; // without its links
        TextLayout layout;
        std::vector<Raster> pictures; // one for each band of the layout
        size_t begin = 0;             // its offset in the whole text
        double y = 0;
    };

    // A text that is not wrapped stays in one piece, since its lines are aligned with each other.
    void set(const StyledText& text, const TextLayout::Setting& setting);
    const std::vector<std::unique_ptr<Paragraph>>& all() const { return all_; }
    void clearPictures();

    // As in TextLayout, for the whole text. They need a text to be set.
    double width() const { return width_; }
    double height() const { return height_; }
    std::optional<Rect> characterBox(size_t offset) const;
    Rect caretBox(size_t offset) const;
    std::optional<size_t> characterAt(Point point) const;
    size_t gapAt(Point point) const;

private:
    const Paragraph& withOffset(size_t offset) const;
    const Paragraph& nearestTo(double y) const;

    std::vector<std::unique_ptr<Paragraph>> all_;
    TextLayout::Setting setting_;
    double width_ = 0, height_ = 0;
};

} // namespace platform
