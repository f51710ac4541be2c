#include "platform/display/Graphics.h"

#include "platform/display/DisplayObject.h"
#include "platform/display/Painter.h"

#include <cairo.h>

#include <numbers>

namespace platform {

namespace {

// A surface of one pixel on which paths are measured and nothing is drawn.
cairo_t* measuringContext() {
    static cairo_t* context = [] {
        cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, 1, 1);
        cairo_t* made = cairo_create(surface);
        cairo_surface_destroy(surface);
        cairo_set_fill_rule(made, CAIRO_FILL_RULE_EVEN_ODD);
        return made;
    }();
    return context;
}

void setColour(cairo_t* cr, uint32_t rgb, double alpha) {
    cairo_set_source_rgba(cr, ((rgb >> 16) & 255) / 255.0, ((rgb >> 8) & 255) / 255.0, (rgb & 255) / 255.0,
                          alpha);
}

bool nearlySame(double a, double b) {
    return std::fabs(a - b) <= 0.004 * std::max(a, b);
}

} // namespace

bool Raster::prepare(Painter& painter, const Rect& area, Canvas& canvas) {
    const double scaleX = std::clamp(painter.state.matrix.scaleX(), 0.1, 8.0);
    const double scaleY = std::clamp(painter.state.matrix.scaleY(), 0.1, 8.0);
    const bool moving = scaleX != lastX_ || scaleY != lastY_;
    lastX_ = scaleX;
    lastY_ = scaleY;
    if (painted_) {
        if (nearlySame(scaleX, scaleX_) && nearlySame(scaleY, scaleY_)) return false;
        // While something grows or shrinks, its picture is stretched; it is painted anew once it rests.
        if (moving && !painter.exact) {
            painter.unsettled = true;
            return false;
        }
    }
    if (!painter.sees(area)) return false;
    const int width = std::clamp(static_cast<int>(std::ceil(area.width * scaleX)), 1, 8192);
    const int height = std::clamp(static_cast<int>(std::ceil(area.height * scaleY)), 1, 8192);
    PixelStore* store = bitmap_ ? &bitmap_->store() : nullptr;
    if (store && width <= store->data.width && height <= store->data.height &&
        store->data.pixels.size() <= size_t(width) * height * 3 + 4096) {
        std::fill(store->data.pixels.begin(), store->data.pixels.end(), 0u);
        if (width != bitmap_->width() || height != bitmap_->height())
            bitmap_ = make<Bitmap>(Ref<PixelStore>(store), 0, 0, width, height);
    } else {
        // A little room, so that a number that changes finds its place again.
        bitmap_ = Bitmap::create((width + 15) / 16 * 16, (height + 3) / 4 * 4)->region(0, 0, width, height);
        store = &bitmap_->store();
    }
    store->changed();
    painted_ = true;
    scaleX_ = scaleX;
    scaleY_ = scaleY;
    x_ = area.x;
    y_ = area.y;
    canvas = {store->data.pixels.data(), width, height, store->data.width, scaleX, scaleY, x_, y_};
    return true;
}

void Raster::present(Painter& painter) const {
    if (!painted_) return;
    const double width = bitmap_->width(), height = bitmap_->height();
    const Rect area{x_, y_, width / scaleX_, height / scaleY_};
    const Matrix& m = painter.state.matrix;
    const SDL_Rect target = painter.pixels(area);
    // Pixel for pixel where only rounding stands in between: a stretch by one pixel would blur the picture.
    if (m.upright() && m.a > 0 && m.d > 0 && std::abs(target.w - bitmap_->width()) <= 1 &&
        std::abs(target.h - bitmap_->height()) <= 1) {
        const Matrix before =
            std::exchange(painter.state.matrix, {1, 0, 0, 1, double(target.x), double(target.y)});
        painter.image(*bitmap_);
        painter.state.matrix = before;
    } else {
        painter.image(*bitmap_, {0, 0, width, height}, area);
    }
}

void Graphics::beginFill(uint32_t rgb, double alpha) {
    filling_ = true;
    fillColour_ = rgb;
    fillAlpha_ = alpha;
    open_ = false;
}

void Graphics::endFill() {
    filling_ = false;
    open_ = false;
}

void Graphics::lineStyle(double thickness, uint32_t rgb, double alpha) {
    thickness_ = std::max(thickness, 0.0);
    lineColour_ = rgb;
    lineAlpha_ = alpha;
    open_ = false;
}

void Graphics::changed() {
    raster_.clear();
    rows_.clear();
    owner_.redraw();
}

void Graphics::clear() {
    paths_.clear();
    endFill();
    thickness_ = 0;
    pen_ = {};
    changed();
}

Graphics::Path& Graphics::path() {
    if (!open_) {
        open_ = true;
        Path& path = paths_.emplace_back();
        path.filled = filling_;
        path.fillColour = fillColour_;
        path.fillAlpha = fillAlpha_;
        path.thickness = thickness_;
        path.lineColour = lineColour_;
        path.lineAlpha = lineAlpha_;
        path.segments.push_back({Segment::move, {}, pen_});
    }
    changed();
    return paths_.back();
}

void Graphics::reach(Point p) {
    Path& path = paths_.back();
    const double half = path.thickness / 2;
    path.low = {std::min(path.low.x, p.x - half), std::min(path.low.y, p.y - half)};
    path.high = {std::max(path.high.x, p.x + half), std::max(path.high.y, p.y + half)};
}

void Graphics::add(Segment segment) {
    Path& current = path();
    current.plain = false;
    if (segment.kind == Segment::line || segment.kind == Segment::curve) reach(pen_);
    if (segment.kind == Segment::curve) reach(segment.control);
    if (segment.kind != Segment::close && segment.kind != Segment::move) reach(segment.end);
    current.segments.push_back(segment);
    if (segment.kind != Segment::close) pen_ = segment.end;
}

void Graphics::moveTo(double x, double y) {
    const bool plain = path().plain;
    add({Segment::move, {}, {x, y}});
    paths_.back().plain = plain;
}

void Graphics::lineTo(double x, double y) {
    add({Segment::line, {}, {x, y}});
}

void Graphics::curveTo(double controlX, double controlY, double x, double y) {
    add({Segment::curve, {controlX, controlY}, {x, y}});
}

void Graphics::drawRect(double x, double y, double width, double height) {
    if (width < 0) x += width, width = -width;
    if (height < 0) y += height, height = -height;
    const bool plain = path().plain;
    add({Segment::move, {}, {x, y}});
    add({Segment::line, {}, {x + width, y}});
    add({Segment::line, {}, {x + width, y + height}});
    add({Segment::line, {}, {x, y + height}});
    add({Segment::close, {}, {}});
    Path& current = paths_.back();
    current.plain = plain;
    current.rects.push_back({x, y, width, height});
    pen_ = {x, y};
}

void Graphics::addArcs(const Rect& box, double rx, double ry) {
    // Each quarter of an ellipse is two quadratic curves, which stay within a thousandth of it.
    const double reach = 1 / std::cos(std::numbers::pi / 8);
    const auto corner = [&](double cx, double cy, double from) {
        for (int half = 0; half < 2; ++half) {
            const double a = from + half * std::numbers::pi / 4, b = a + std::numbers::pi / 4,
                         m = (a + b) / 2;
            curveTo(cx + rx * std::cos(m) * reach, cy + ry * std::sin(m) * reach, cx + rx * std::cos(b),
                    cy + ry * std::sin(b));
        }
    };
    const double pi = std::numbers::pi;
    moveTo(box.x, box.y + ry);
    corner(box.x + rx, box.y + ry, pi);
    lineTo(box.right() - rx, box.y);
    corner(box.right() - rx, box.y + ry, 1.5 * pi);
    lineTo(box.right(), box.bottom() - ry);
    corner(box.right() - rx, box.bottom() - ry, 0);
    lineTo(box.x + rx, box.bottom());
    corner(box.x + rx, box.bottom() - ry, 0.5 * pi);
    add({Segment::close, {}, {}});
}

void Graphics::drawRoundRect(double x, double y, double width, double height, double ellipseWidth,
                             double ellipseHeight) {
    addArcs({x, y, width, height}, std::min(ellipseWidth, width) / 2, std::min(ellipseHeight, height) / 2);
}

void Graphics::drawCircle(double x, double y, double radius) {
    addArcs({x - radius, y - radius, 2 * radius, 2 * radius}, radius, radius);
}

Rect Graphics::bounds() const {
    Rect all;
    for (const Path& path : paths_)
        if (path.filled || path.thickness > 0) all = all.united(path.bounds());
    return all;
}

bool Graphics::onlyPlainAreas() const {
    return std::all_of(paths_.begin(), paths_.end(), [](const Path& path) {
        return path.thickness <= 0 && (!path.filled || (path.plain && path.rects.size() <= 1));
    });
}

void Graphics::trace(const Path& path, void* context) {
    cairo_t* const cr = static_cast<cairo_t*>(context);
    cairo_new_path(cr);
    Point pen;
    for (const Segment& s : path.segments) {
        switch (s.kind) {
        case Segment::move:
            cairo_move_to(cr, s.end.x, s.end.y);
            break;
        case Segment::line:
            cairo_line_to(cr, s.end.x, s.end.y);
            break;
        case Segment::curve:
            cairo_curve_to(cr, pen.x + (s.control.x - pen.x) * 2 / 3, pen.y + (s.control.y - pen.y) * 2 / 3,
                           s.end.x + (s.control.x - s.end.x) * 2 / 3,
                           s.end.y + (s.control.y - s.end.y) * 2 / 3, s.end.x, s.end.y);
            break;
        case Segment::close:
            cairo_close_path(cr);
            break;
        }
        if (s.kind != Segment::close) pen = s.end;
    }
}

void Graphics::paint(const Path& path, void* context) {
    cairo_t* const cr = static_cast<cairo_t*>(context);
    trace(path, cr);
    if (path.filled) {
        setColour(cr, path.fillColour, path.fillAlpha);
        cairo_fill_preserve(cr);
    }
    if (path.thickness > 0) {
        setColour(cr, path.lineColour, path.lineAlpha);
        cairo_set_line_width(cr, path.thickness);
        cairo_set_line_cap(cr, CAIRO_LINE_CAP_ROUND);
        cairo_set_line_join(cr, CAIRO_LINE_JOIN_ROUND);
        cairo_stroke_preserve(cr);
    }
}

bool Graphics::hits(Point point) const {
    for (const Path& path : paths_) {
        if (!path.bounds().contains(point)) continue;
        if (path.filled && path.plain && path.rects.size() == 1 && path.rects[0].contains(point)) return true;
        cairo_t* const cr = measuringContext();
        trace(path, cr);
        if (path.filled && cairo_in_fill(cr, point.x, point.y)) return true;
        cairo_set_line_width(cr, path.thickness);
        if (path.thickness > 0 && cairo_in_stroke(cr, point.x, point.y)) return true;
    }
    return false;
}

void Graphics::draw(Painter& painter) {
    if (paths_.empty()) return;
    if (onlyPlainAreas()) {
        for (const Path& path : paths_)
            if (path.filled && !path.rects.empty())
                painter.fill(path.rects[0], path.fillColour, path.fillAlpha);
        return;
    }
    const Rect area = bounds();
    // One pixel more on each side takes the soft edges.
    raster_.show(painter, {area.x - 1, area.y - 1, area.width + 2, area.height + 2},
                 [this](const Raster::Canvas& canvas) {
                     cairo_surface_t* const surface = cairo_image_surface_create_for_data(
                         reinterpret_cast<unsigned char*>(canvas.pixels), CAIRO_FORMAT_ARGB32, canvas.width,
                         canvas.height, canvas.stride * 4);
                     cairo_t* const cr = cairo_create(surface);
                     cairo_set_fill_rule(cr, CAIRO_FILL_RULE_EVEN_ODD);
                     cairo_scale(cr, canvas.scaleX, canvas.scaleY);
                     cairo_translate(cr, -canvas.x, -canvas.y);
                     for (const Path& path : paths_) paint(path, cr);
                     cairo_destroy(cr);
                     cairo_surface_destroy(surface);
                     unmultiplyAlpha({canvas.pixels, size_t(canvas.stride) * canvas.height});
                 });
}

void Graphics::coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const {
    const bool plain = matrix.upright() && std::all_of(paths_.begin(), paths_.end(), [](const Path& p) {
                           return p.plain && p.thickness <= 0;
                       });
    if (plain) {
        for (const Path& path : paths_)
            for (const Rect& rect : path.rects) {
                const SDL_Rect area = wholePixels(matrix.apply(rect));
                if (area.w > 0 && area.h > 0) areas.push_back(area);
            }
        return;
    }
    if (rows_.empty() || rowsFor_ != matrix) scan(matrix);
    areas.insert(areas.end(), rows_.begin(), rows_.end());
}

// Finds the runs of pixels that the shapes cover; equal runs below each other become one area.
void Graphics::scan(const Matrix& matrix) const {
    rows_.clear();
    rowsFor_ = matrix;
    const SDL_Rect box = wholePixels(matrix.apply(bounds()));
    const int width = std::min(box.w + 1, 4096), height = std::min(box.h + 1, 4096);
    if (width <= 0 || height <= 0) return;
    cairo_surface_t* const surface = cairo_image_surface_create(CAIRO_FORMAT_A8, width, height);
    cairo_t* const cr = cairo_create(surface);
    cairo_set_fill_rule(cr, CAIRO_FILL_RULE_EVEN_ODD);
    const cairo_matrix_t transform{matrix.a, matrix.b,          matrix.c,
                                   matrix.d, matrix.tx - box.x, matrix.ty - box.y};
    cairo_set_matrix(cr, &transform);
    for (Path path : paths_) {
        path.fillAlpha = path.lineAlpha = 1; // a transparent mask works all the same
        paint(path, cr);
    }
    cairo_surface_flush(surface);
    const unsigned char* const data = cairo_image_surface_get_data(surface);
    const int stride = cairo_image_surface_get_stride(surface);
    for (int y = 0; y < height; ++y) {
        const unsigned char* const line = data + ptrdiff_t(y) * stride;
        for (int x = 0; x < width; ++x) {
            if (line[x] < 128) continue;
            const int start = x;
            while (x < width && line[x] >= 128) ++x;
            const SDL_Rect run{box.x + start, box.y + y, x - start, 1};
            const auto above = std::find_if(rows_.rbegin(), rows_.rend(), [&](const SDL_Rect& a) {
                return a.x == run.x && a.w == run.w && a.y + a.h == run.y;
            });
            if (above != rows_.rend())
                ++above->h;
            else
                rows_.push_back(run);
        }
    }
    cairo_destroy(cr);
    cairo_surface_destroy(surface);
}

} // namespace platform
