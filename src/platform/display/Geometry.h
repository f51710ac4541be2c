// Points, rectangles and the transforms between the coordinates of display objects.
#pragma once

#include <algorithm>
#include <cmath>

namespace platform {

struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
    Point operator+(Point p) const { return {x + p.x, y + p.y}; }
    Point operator-(Point p) const { return {x - p.x, y - p.y}; }
};

inline double distance(Point a, Point b) {
    return std::hypot(a.x - b.x, a.y - b.y);
}

struct Rect {
    double x = 0, y = 0, width = 0, height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    bool empty() const { return !(width > 0 && height > 0); }
    bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
    // The smallest rectangle around both; an empty one does not count.
    Rect united(const Rect& r) const {
        if (r.empty()) return *this;
        if (empty()) return r;
        const double left = std::min(x, r.x), top = std::min(y, r.y);
        return {left, top, std::max(right(), r.right()) - left, std::max(bottom(), r.bottom()) - top};
    }
    Rect intersected(const Rect& r) const {
        const double left = std::max(x, r.x), top = std::max(y, r.y);
        const Rect common{left, top, std::min(right(), r.right()) - left,
                          std::min(bottom(), r.bottom()) - top};
        return common.empty() ? Rect{} : common;
    }
    bool operator==(const Rect&) const = default;
};

struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // First this one, then the outer one.
    Matrix then(const Matrix& o) const {
        return {a * o.a + b * o.c, a * o.b + b * o.d,          c * o.a + d * o.c,
                c * o.b + d * o.d, tx * o.a + ty * o.c + o.tx, tx * o.b + ty * o.d + o.ty};
    }
    // The way back; a flat transform has none and gives the identity.
    Matrix inverted() const {
        const double det = a * d - b * c;
        if (det == 0) return {};
        return {d / det, -b / det, -c / det, a / det, (c * ty - d * tx) / det, (b * tx - a * ty) / det};
    }
    // The smallest upright rectangle around a transformed one.
    Rect apply(const Rect& r) const {
        const Point p[] = {apply(Point{r.x, r.y}), apply(Point{r.right(), r.y}),
                           apply(Point{r.x, r.bottom()}), apply(Point{r.right(), r.bottom()})};
        const auto [left, rightmost] = std::minmax({p[0].x, p[1].x, p[2].x, p[3].x});
        const auto [top, lowest] = std::minmax({p[0].y, p[1].y, p[2].y, p[3].y});
        return {left, top, rightmost - left, lowest - top};
    }
    bool upright() const { return b == 0 && c == 0; }
    double scaleX() const { return std::hypot(a, b); }
    double scaleY() const { return std::hypot(c, d); }
    bool operator==(const Matrix&) const = default;
};

} // namespace platform
