// Vector drawing: areas, lines and curves that are drawn once and kept until they change.
#pragma once

#include "platform/display/Bitmap.h"

#include <SDL_rect.h>

#include <vector>

namespace platform {

class DisplayObject;
class Painter;

// A drawing as pixels for one scale, kept as long as the scale stays.
class Raster {
public:
    // Draws the picture that `paint` makes of the area, at the painter's own resolution.
    template <class Paint>
    void show(Painter& painter, const Rect& area, Paint paint) {
        if (prepare(painter, area)) paint(*this);
        present(painter);
    }
    void clear() { bitmap_ = nullptr; }

    // For `paint`: pixels to draw into (colour multiplied by alpha), and the way from drawing to pixels.
    struct Canvas {
        int width = 0, height = 0;
        double scaleX = 1, scaleY = 1;
        double x = 0, y = 0; // of the drawing at the picture's corner
    };
    const Canvas& canvas() const { return canvas_; }
    void set(PixelData multiplied);

private:
    bool prepare(const Painter& painter, const Rect& area);
    void present(Painter& painter) const;

    Canvas canvas_;
    Ref<Bitmap> bitmap_;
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
    void drawEllipse(double x, double y, double width, double height);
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
