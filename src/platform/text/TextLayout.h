// Where the characters of a text stand, and how they are drawn. Everything is in the field's own units,
// whatever the resolution of the screen.
#pragma once

#include "platform/display/Geometry.h"
#include "platform/text/Markup.h"

#include <optional>

typedef struct _PangoLayout PangoLayout;
typedef struct _cairo cairo_t;

namespace platform {

enum class TextAlign { left, center, right };

class TextLayout {
public:
    TextLayout() = default;
    TextLayout(const TextLayout&) = delete;
    TextLayout& operator=(const TextLayout&) = delete;
    ~TextLayout();

    struct Setting {
        double wrapAt = 0; // width at which lines are broken; 0: only where the text breaks them
        TextAlign align = TextAlign::left;
        double leading = 0;  // between lines
        bool masked = false; // every character shows as the same sign
        bool cut = false;    // a line that is too long is not broken, but ends with "…"
        bool operator==(const Setting&) const = default;
    };
    void set(const StyledText& text, const Setting& setting);

    // Extent of the text; the width in whole units. A text without characters is as high as a line.
    double width() const { return width_; }
    double bottom() const { return bottom_; }

    // All offsets are those of the text that was set. The box of the character at an offset; null behind the
    // last one.
    std::optional<Rect> characterBox(size_t offset) const;
    // A line of no width in front of the character at an offset, or behind the last one.
    Rect caretBox(size_t offset) const;
    // The character at a point, null when there is none.
    std::optional<size_t> characterAt(Point point) const;
    // The place between two characters that is nearest to a point.
    size_t gapAt(Point point) const;

    // Lines that are painted together, and what they cover with ink.
    struct Band {
        int firstLine, endLine;
        Rect ink;
    };
    const std::vector<Band>& bands() const { return bands_; }
    // Draws a band in the colours of the text.
    void draw(cairo_t* cairo, const Band& band) const;

private:
    size_t shownOffset(size_t offset) const;
    size_t ownOffset(size_t shown) const;

    PangoLayout* layout_ = nullptr;
    std::vector<Band> bands_;
    double width_ = 0, bottom_ = 0;
    uint32_t colour_ = 0;
    // Of a masked text: where its characters begin, and its end.
    std::vector<size_t> masked_;
};

} // namespace platform
