/*
 * Hands a bitmap to the painter, either whole or cut into up to nine pieces. Changes are stored
 * and followed by redraw, while setting the same bitmap again does nothing. NineSlice keeps its
 * size in width_ and height_, and draw works out the edges of the pieces from them each time.
 */
#include "platform/display/Picture.h"

#include "platform/display/Painter.h"

namespace platform {

void Picture::setBitmap(Ref<Bitmap> bitmap) {
    if (bitmap_ == bitmap) return;
    bitmap_ = std::move(bitmap);
    redraw();
}

Rect Picture::contentBounds() const {
    return bitmap_ ? Rect{0, 0, double(bitmap_->width()), double(bitmap_->height())} : Rect{};
}

void Picture::draw(Painter& painter) {
    if (bitmap_) painter.image(*bitmap_);
}

NineSlice::NineSlice(Ref<Bitmap> bitmap, const Rect& grid) : grid_(grid) {
    setBitmap(std::move(bitmap));
}

void NineSlice::setBitmap(Ref<Bitmap> bitmap) {
    if (bitmap_ == bitmap) return;
    bitmap_ = std::move(bitmap);
    width_ = bitmap_ ? bitmap_->width() : 0;
    height_ = bitmap_ ? bitmap_->height() : 0;
    redraw();
}

void NineSlice::setGrid(const Rect& grid) {
    grid_ = grid;
    redraw();
}

void NineSlice::setWidth(double width) {
    if (!bitmap_) return;
    // With a bitmap 30 wide and a grid 10 wide, the borders take 20, so a width of 5 becomes 20.
    width_ = std::max(width, grid_.empty() ? 0 : bitmap_->width() - grid_.width);
    redraw();
}

void NineSlice::setHeight(double height) {
    if (!bitmap_) return;
    height_ = std::max(height, grid_.empty() ? 0 : bitmap_->height() - grid_.height);
    redraw();
}

void NineSlice::draw(Painter& painter) {
    if (!bitmap_) return;
    const double w = bitmap_->width(), h = bitmap_->height();
    if (grid_.empty()) return painter.image(*bitmap_, {0, 0, w, h}, {0, 0, width_, height_});
    // For that bitmap with the grid at 10 and a width of 50, the edges 0, 10, 20, 30 go to 0, 10,
    // 40, 50: only the middle grows.
    const double fromX[] = {0, grid_.x, grid_.right(), w},
                 toX[] = {0, grid_.x, width_ - (w - grid_.right()), width_};
    const double fromY[] = {0, grid_.y, grid_.bottom(), h};
    const double toY[] = {0, grid_.y, height_ - (h - grid_.bottom()), height_};
    for (int j = 0; j < 3; ++j)
        for (int i = 0; i < 3; ++i) {
            const Rect from{fromX[i], fromY[j], fromX[i + 1] - fromX[i], fromY[j + 1] - fromY[j]};
            const Rect to{toX[i], toY[j], toX[i + 1] - toX[i], toY[j + 1] - toY[j]};
            // At the smallest size the middle pieces have no extent left and are skipped.
            if (!from.empty() && !to.empty()) painter.image(*bitmap_, from, to);
        }
}

} // namespace platform
