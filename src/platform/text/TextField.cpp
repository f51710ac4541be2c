#include "platform/text/TextField.h"

#include "platform/display/Painter.h"
#include "platform/display/Stage.h"
#include "platform/text/TextEditor.h"

#include <cairo.h>

namespace platform {

namespace {

constexpr double outlineWidth = 1;     // in the field's own units
constexpr double outlineStrength = 12; // how quickly it becomes solid
constexpr double slip = 20;            // pixels that a finger may move while it taps a link
constexpr double smallestShare = 0.7;  // of its size, for a text that is too long for its room

// The mean of each value with its neighbours up to a distance, `step` apart. Both have room for that at their
// ends.
void blur(const float* from, float* to, int count, int step, double distance) {
    const int whole = static_cast<int>(distance);
    const float part = static_cast<float>(distance - whole),
                weight = static_cast<float>(1 / (2 * distance + 1));
    for (int i = 0; i < count; ++i) to[i] = from[i] * weight;
    for (int d = 1; d <= whole + 1; ++d) {
        const float w = d <= whole ? weight : weight * part;
        const float *before = from - ptrdiff_t(d) * step, *behind = from + ptrdiff_t(d) * step;
        for (int i = 0; i < count; ++i) to[i] += (before[i] + behind[i]) * w;
    }
}

// Lays a soft-edged outline below a drawing whose colours are multiplied by their alpha. The drawing is empty
// at its edges, so that rows need no limits of their own.
void addOutline(const Raster::Canvas& canvas, const Filter& glow) {
    static std::vector<float> first, second; // kept: names and numbers change all the time
    const int width = canvas.width, count = width * canvas.height;
    const double distanceX = outlineWidth * canvas.scaleX, distanceY = outlineWidth * canvas.scaleY;
    const size_t room = size_t(width) * (size_t(distanceY) + 2) + size_t(distanceX) + 2;
    first.assign(count + 2 * room, 0);
    second.assign(count + 2 * room, 0);
    float *const alpha = first.data() + room, *const blurred = second.data() + room;
    const auto row = [&](int y) { return canvas.pixels + ptrdiff_t(y) * canvas.stride; };
    for (int y = 0; y < canvas.height; ++y)
        for (int x = 0; x < width; ++x) alpha[y * width + x] = float(row(y)[x] >> 24);
    blur(alpha, blurred, count, 1, distanceX);
    blur(blurred, alpha, count, width, distanceY);
    const float strength = float(outlineStrength), most = float(255 * glow.alpha);
    for (int y = 0; y < canvas.height; ++y)
        for (int x = 0; x < width; ++x) {
            uint32_t& pixel = row(y)[x];
            const uint32_t own = pixel >> 24;
            if (own == 255 || alpha[y * width + x] == 0) continue;
            const uint32_t below =
                uint32_t(std::min(alpha[y * width + x] * strength, most)) * (255 - own) / 255;
            uint32_t mixed = (own + below) << 24;
            for (int shift = 0; shift < 24; shift += 8)
                mixed |= (((pixel >> shift) & 255) + ((glow.colour >> shift) & 255) * below / 255) << shift;
            pixel = mixed;
        }
}

void paint(const Raster::Canvas& canvas, const TextLayout& layout, const TextLayout::Band& band,
           const Filter* glow) {
    cairo_surface_t* const surface = cairo_image_surface_create_for_data(
        reinterpret_cast<unsigned char*>(canvas.pixels), CAIRO_FORMAT_ARGB32, canvas.width, canvas.height,
        canvas.stride * 4);
    cairo_t* const cairo = cairo_create(surface);
    cairo_scale(cairo, canvas.scaleX, canvas.scaleY);
    cairo_translate(cairo, -canvas.x, -canvas.y);
    layout.draw(cairo, band);
    cairo_destroy(cairo);
    cairo_surface_destroy(surface);
    if (glow) addOutline(canvas, *glow);
    unmultiplyAlpha({canvas.pixels, size_t(canvas.stride) * canvas.height});
}

void show(Painter& painter, Paragraphs::Paragraph& paragraph, const Filter* glow) {
    const auto& bands = paragraph.layout.bands();
    if (paragraph.pictures.size() < bands.size()) paragraph.pictures.resize(bands.size());
    const double edge = glow ? 1 + outlineWidth : 1;
    for (size_t i = 0; i < bands.size(); ++i) {
        const Rect& ink = bands[i].ink;
        if (ink.empty()) continue;
        // From whole pixels on: otherwise the letters would decide to which side the line is rounded.
        const double left = std::floor(ink.x - edge), top = std::floor(ink.y - edge);
        paragraph.pictures[i].show(
            painter, {left, top, ink.right() + edge - left, ink.bottom() + edge - top},
            [&](const Raster::Canvas& canvas) { paint(canvas, paragraph.layout, bands[i], glow); });
    }
}

} // namespace

TextField::TextField(const TextFormat& format) : format_(format), content_{"", {{0, format, -1}}, {}} {
    setTouchable(true);
}

TextField::~TextField() = default;

void TextField::dispose(bool flag) {
    if (disposed()) return;
    DisplayObject::dispose(flag);
    layout_.clearPictures();
}

void TextField::set(StyledText content) {
    if (content.text == content_.text && content.runs == content_.runs && content.links == content_.links)
        return;
    content_ = std::move(content);
    changed();
}

void TextField::setText(std::string_view text) {
    // The usual case of a text that is written again and again without a change costs no memory.
    const StyledText::Run whole{text.size(), format_, -1};
    if (text == content_.text && content_.runs.size() == 1 && content_.runs[0] == whole) return;
    StyledText content{soundText(text), {}, {}};
    content.runs.push_back({content.text.size(), format_, -1});
    set(std::move(content));
    if (editor_) editor_->textSet();
}

void TextField::setHtmlText(std::string_view markup) {
    set(parseMarkup(soundText(markup), format_));
    if (editor_) editor_->textSet();
    if (content_.links.empty() || std::exchange(linksTaken_, true)) return;
    on(events::MOUSE_DOWN, this, [this](Event& e) {
        const auto& pointer = static_cast<PointerEvent&>(e);
        pressedAt_ = {pointer.stageX, pointer.stageY};
    });
    on(events::CLICK, this, [this](Event& e) {
        const auto& pointer = static_cast<PointerEvent&>(e);
        // A finger that pulled the text along did not mean the link below it.
        if (distance(pressedAt_, {pointer.stageX, pointer.stageY}) <= slip) followLink(pointer.in(*this));
    });
}

void TextField::followLink(Point own) {
    const std::optional<size_t> at = layout().characterAt(own - origin());
    if (!at) return;
    for (const StyledText::Run& run : content_.runs) {
        if (*at >= run.end) continue;
        if (run.link < 0) return;
        LinkEvent event(content_.links[run.link]);
        return dispatch(event);
    }
}

void TextField::setFormat(const TextFormat& format) {
    const bool moved = format.align != format_.align || format.leading != format_.leading;
    format_ = format;
    if (moved) changed();
}

void TextField::applyFormat(const TextFormat& format) {
    setFormat(format);
    if (content_.runs.size() == 1 && content_.runs[0].style == format) return;
    for (StyledText::Run& run : content_.runs) run.style = format;
    changed();
}

TextFormat TextField::commonFormat() const {
    TextFormat common = format_;
    const TextStyle& first = content_.runs.front().style;
    const auto same = [&](auto TextStyle::*part) {
        for (const StyledText::Run& run : content_.runs)
            if (run.style.*part != first.*part) return;
        common.*part = first.*part;
    };
    same(&TextStyle::size), same(&TextStyle::colour), same(&TextStyle::bold), same(&TextStyle::italic);
    same(&TextStyle::underline);
    return common;
}

void TextField::setColour(uint32_t rgb) {
    format_.colour = rgb;
    bool other = false;
    for (StyledText::Run& run : content_.runs) other = std::exchange(run.style.colour, rgb) != rgb || other;
    if (other) changed();
}

void TextField::setAutoSize(bool flag) {
    if (autoSize_ == flag) return;
    autoSize_ = flag;
    changed();
}

void TextField::setWordWrap(bool flag) {
    if (wrap_ == flag) return;
    wrap_ = flag;
    changed();
}

void TextField::setWidth(double width) {
    width /= std::abs(scaleX());
    if (!(width >= 0) || width == width_) return;
    width_ = width;
    if (!autoSize_ || wrap_) changed();
}

void TextField::setHeight(double height) {
    height /= std::abs(scaleY());
    if (!(height >= 0) || height == height_) return;
    height_ = height;
    redraw();
}

void TextField::setRoom(double width) {
    if (width == room_) return;
    room_ = width;
    changed();
}

void TextField::changed() {
    laidOut_ = false;
    redraw();
}

const Paragraphs& TextField::layout() const {
    if (laidOut_) return layout_;
    laidOut_ = true;
    drop_ = 0;
    const double wrapAt = wrap_ ? std::max(width_ - 2 * margin, 1.0) : 0;
    layout_.set(content_, {wrapAt, format_.align, format_.leading, masked_});
    if (room_ > 0 && !wrap_ && layout_.width() > room_ - 2 * margin)
        squeeze(std::max(room_ - 2 * margin, 1.0));
    return layout_;
}

void TextField::squeeze(double room) const {
    const double height = layout_.height();
    StyledText smaller;
    // The widths of letters are rounded, so a text may still be too wide at the size that its share tells.
    for (double share = room / layout_.width(); layout_.width() > room; share -= 0.05) {
        smaller = content_;
        for (StyledText::Run& run : smaller.runs) {
            const double size = run.style.size;
            run.style.size = std::max(std::floor(size * share), std::ceil(size * smallestShare));
        }
        layout_.set(smaller, {.align = format_.align, .leading = format_.leading, .masked = masked_});
        if (share <= smallestShare) break;
    }
    if (layout_.width() > room)
        layout_.set(smaller, {.wrapAt = room, .leading = format_.leading, .masked = masked_, .cut = true});
    drop_ = std::max((height - layout_.height()) / 2, 0.0);
}

double TextField::textHeight() const {
    const double height = layout().height();
    return height + 2 * drop_;
}

Point TextField::origin() const {
    const double textWidth = layout().width();
    double x = margin;
    if (!wrap_ && !autoSize_ && format_.align != TextAlign::left) {
        const double room = width_ - 2 * margin - textWidth;
        x += std::floor(format_.align == TextAlign::center ? room / 2 : room);
    }
    return {x, margin + std::floor(drop_)};
}

Rect TextField::contentBounds() const {
    const bool ownWidth = autoSize_ && !wrap_;
    const bool ownHeight = autoSize_ || height_ < 0;
    return {0, 0, ownWidth ? layout().width() + 2 * margin : width_,
            ownHeight ? textHeight() + 2 * margin : height_};
}

std::optional<Rect> TextField::characterBox(size_t offset) const {
    std::optional<Rect> box = layout().characterBox(offset);
    if (box) box->x += origin().x, box->y += origin().y;
    return box;
}

TextEditor& TextField::editor() {
    if (!editor_) editor_ = std::make_unique<TextEditor>(*this);
    return *editor_;
}

void TextField::setEditable(bool flag) {
    if (flag == editable()) return;
    editor().enabled = flag;
    if (!flag && stage() && stage()->focus() == this) stage()->setFocus(nullptr);
    redraw();
}

bool TextField::editable() const {
    return editor_ && editor_->enabled;
}

void TextField::setMasked(bool flag) {
    if (masked_ == flag) return;
    masked_ = flag;
    changed();
}

void TextField::setMultiline(bool flag) {
    editor().multiline = flag;
}
void TextField::setMaxChars(size_t units) {
    editor().maxChars = units;
}
void TextField::setAllowed(std::string ranges) {
    editor().allowed = std::move(ranges);
}
void TextField::setCaret(size_t offset) {
    editor().setCaret(offset);
}

void TextField::setBackground(std::optional<uint32_t> rgb) {
    background_ = rgb;
    redraw();
}

void TextField::setBorder(std::optional<uint32_t> rgb) {
    border_ = rgb;
    redraw();
}

void TextField::draw(Painter& painter) {
    const Rect own = contentBounds();
    if (background_) painter.fill(own, *background_, 1);
    if (border_)
        for (const Rect& edge : {Rect{0, 0, own.width, 1}, Rect{0, own.height - 1, own.width, 1},
                                 Rect{0, 0, 1, own.height}, Rect{own.width - 1, 0, 1, own.height}})
            painter.fill(edge, *border_, 1);
    const Filter* const filter = glow();
    if ((filter != nullptr) != hasGlow_ || (filter && *filter != glow_)) {
        hasGlow_ = filter != nullptr;
        if (filter) glow_ = *filter;
        layout_.clearPictures();
    }
    const Painter::State outer = painter.state;
    Point at = origin();
    if (editable()) {
        const SDL_Rect box = painter.pixels(own);
        if (!SDL_IntersectRect(&outer.clip, &box, &painter.state.clip)) return void(painter.state = outer);
        at = at - editor_->scroll();
    }
    for (const auto& paragraph : layout().all()) {
        painter.state.matrix = Matrix{1, 0, 0, 1, at.x, at.y + paragraph->y}.then(outer.matrix);
        show(painter, *paragraph, filter);
    }
    painter.state.matrix = Matrix{1, 0, 0, 1, at.x, at.y}.then(outer.matrix);
    if (editable()) editor_->draw(painter);
    painter.state = outer;
}

} // namespace platform
