// Display objects that show one thing: a bitmap, a bitmap with fixed borders, a vector drawing.
#pragma once

#include "platform/display/Bitmap.h"
#include "platform/display/DisplayObject.h"
#include "platform/display/Graphics.h"

namespace platform {

// Shows a bitmap, plainly stretched when it is given another size.
class Picture : public DisplayObject {
public:
    explicit Picture(Ref<Bitmap> bitmap = nullptr) : bitmap_(std::move(bitmap)) {}

    Bitmap* bitmap() const { return bitmap_.get(); }
    void setBitmap(Ref<Bitmap> bitmap);
    Rect contentBounds() const override;

protected:
    void draw(Painter& painter) override;

private:
    Ref<Bitmap> bitmap_;
};

// Shows a bitmap whose borders keep their thickness while the rest is stretched. It never becomes smaller
// than its borders. A new bitmap is shown at that bitmap's own size.
class NineSlice : public DisplayObject {
public:
    // The grid is the part of the bitmap that stretches; an empty one stretches everything.
    explicit NineSlice(Ref<Bitmap> bitmap = nullptr, const Rect& grid = {});

    Bitmap* bitmap() const { return bitmap_.get(); }
    void setBitmap(Ref<Bitmap> bitmap);
    const Rect& grid() const { return grid_; }
    void setGrid(const Rect& grid);

    void setWidth(double width) override;
    void setHeight(double height) override;
    Rect contentBounds() const override { return {0, 0, width_, height_}; }

protected:
    void draw(Painter& painter) override;

private:
    Ref<Bitmap> bitmap_;
    Rect grid_;
    double width_ = 0, height_ = 0;
};

class Shape : public DisplayObject {
public:
    Graphics& graphics() { return graphics_; }
    Rect contentBounds() const override { return graphics_.bounds(); }
    bool hits(Point own) const override { return graphics_.hits(own); }

protected:
    void draw(Painter& painter) override { graphics_.draw(painter); }
    void coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const override {
        graphics_.coverage(matrix, areas);
    }

private:
    Graphics graphics_{*this};
};

} // namespace platform
