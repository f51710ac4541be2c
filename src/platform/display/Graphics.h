// Vector drawing: areas, lines and curves that are drawn once and kept until they change.
#pragma once

#include "platform/display/Bitmap.h"

#include <SDL_rect.h>

#include <vector>

namespace platform {

class DisplayObject;
class Painter;

// A drawing as pixels at the screen's own resolution, kept until it changes or is shown at another scale.
class Raster {
public:
    // What a drawing is painted into: transparent pixels, and the way to them from the drawing.
    struct Canvas {
        uint32_t* pixels; // 0xAARRGGBB, to be left with plain colours (see unmultiplyAlpha)
        int width, height;
        int stride; // pixels from one row to the next
        double scaleX, scaleY;
        double x, y; // of the drawing at the picture's corner
    };

    // Shows an area of a drawing. `paint` is called with a Canvas when there is no picture of it yet.
    template <class Paint>
    void show(Painter& painter, const Rect& area, Paint paint) {
        Canvas canvas;
        if (prepare(painter, area, canvas)) paint(std::as_const(canvas));
        present(painter);
    }
    // The drawing changed.
    void clear() { painted_ = false; }

private:
    bool prepare(Painter& painter, const Rect& area, Canvas& canvas);
    void present(Painter& painter) const;

    Ref<Bitmap> bitmap_; // a part of pixels that are used again for a drawing of about the same size
    bool painted_ = false;
    double scaleX_ = 1, scaleY_ = 1; // of the picture
    double lastX_ = 0, lastY_ = 0;   // at which it was last shown
    double x_ = 0, y_ = 0;
};

class Graphics {
public:
    explicit Graphics(DisplayObject& owner) : owner_(owner) {}

    // Between beginFill and endFill, shapes that overlap leave holes in each other.
    void beginFill(uint32_t rgb, double alpha = 1);
    void endFill();
    // Thickness 0 or less ends drawing of lines.
    void lineStyle(double thickness, uint32_t rgb = 0, double alpha = 1);
    void drawRect(double x, double y, double width, double height);
    void drawRoundRect(double x, double y, double width, double height, double ellipseWidth,
                       double ellipseHeight);
    void drawCircle(double x, double y, double radius);
    void moveTo(double x, double y);
    void lineTo(double x, double y);
    void curveTo(double controlX, double controlY, double x, double y);
    void clear();

    bool empty() const { return paths_.empty(); }
    Rect bounds() const; // lines count with their thickness
    // Whether a point lies on a filled area (of any alpha, holes left out) or on a line.
    bool hits(Point point) const;
    void draw(Painter& painter);
    // Adds the areas that the shapes cover, as upright rectangles of whole pixels after the transform.
    void coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const;

private:
    struct Segment {
        enum Kind { move, line, curve, close } kind;
        Point control, end;
    };
    struct Path {
        bool filled = false;
        uint32_t fillColour = 0;
        double fillAlpha = 0;
        double thickness = 0;
        uint32_t lineColour = 0;
        double lineAlpha = 0;
        std::vector<Segment> segments;
        std::vector<Rect> rects; // filled if everything in the path is a plain rectangle
        bool plain = true;
        Point low{1e9, 1e9}, high{-1e9, -1e9}; // corners of what was drawn, lines with their thickness
        Rect bounds() const {
            return high.x < low.x ? Rect{} : Rect{low.x, low.y, high.x - low.x, high.y - low.y};
        }
    };

    Path& path();
    void changed();
    void add(Segment segment);
    void reach(Point point);
    void addArcs(const Rect& box, double radiusX, double radiusY);
    bool onlyPlainAreas() const;
    static void trace(const Path& path, void* cairo);
    static void paint(const Path& path, void* cairo);

    void scan(const Matrix& matrix) const;

    DisplayObject& owner_;
    std::vector<Path> paths_;
    bool open_ = false; // the last path still takes shapes
    bool filling_ = false;
    uint32_t fillColour_ = 0, lineColour_ = 0;
    double fillAlpha_ = 0, lineAlpha_ = 0, thickness_ = 0;
    Point pen_;
    Raster raster_;
    // Rows that a shape other than rectangles covers, for the transform that was last asked for.
    mutable std::vector<SDL_Rect> rows_;
    mutable Matrix rowsFor_;
};

} // namespace platform
