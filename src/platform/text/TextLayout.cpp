#include "platform/text/TextLayout.h"

#include "platform/core/Log.h"
#include "platform/io/Folder.h"
#include "platform/text/Utf8.h"

#include <SDL_filesystem.h>
#include <pango/pangocairo.h>
#include <pango/pangofc-fontmap.h>

#include <cmath>
#include <fontconfig/fontconfig.h>
#include <map>
#include <unistd.h>

#ifndef __has_feature
#define __has_feature(name) 0
#endif
#if defined(__SANITIZE_ADDRESS__) || __has_feature(address_sanitizer)
// Fontconfig keeps pointers as offsets: what they lead to looks lost and is not.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\n";
}
#endif

namespace platform {

namespace {

constexpr const char* family = "WenQuanYi Micro Hei";
constexpr std::string_view wideBlank = "\u3000", wideStandIn = "\u4E00", maskSign = "\u25CF";
constexpr double bandHeight = 512; // a long text is painted in pieces as they come into view

int toPango(double v) {
    return static_cast<int>(std::lround(v * PANGO_SCALE));
}
double fromPango(int v) {
    return double(v) / PANGO_SCALE;
}
Rect fromPango(const PangoRectangle& r) {
    return {fromPango(r.x), fromPango(r.y), fromPango(r.width), fromPango(r.height)};
}

// Only the one face that the program needs: quick to start, and texts look alike on every device. It is
// looked for beside the program and in the install folder first, then where the system keeps it.
void useOwnFace(PangoFontMap* fonts) {
    std::vector<std::string> places{
        folders().install.path("fonts/wqy-microhei.ttc"), "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc",
        "/usr/share/fonts/wqy-microhei/wqy-microhei.ttc", "/system/fonts/wqy-microhei.ttc"};
    if (char* const base = SDL_GetBasePath()) {
        places.insert(places.begin(), std::string(base) + "fonts/wqy-microhei.ttc");
        SDL_free(base);
    }
    // The face has no bold cut: it is thickened.
    static constexpr const char* rules =
        "<?xml version='1.0'?><!DOCTYPE fontconfig SYSTEM 'fonts.dtd'><fontconfig><match target='font'>"
        "<test name='weight' compare='less_eq'><const>medium</const></test>"
        "<test target='pattern' name='weight' compare='more_eq'><const>bold</const></test>"
        "<edit name='embolden' mode='assign'><bool>true</bool></edit>"
        "<edit name='weight' mode='assign'><const>bold</const></edit></match></fontconfig>";
    for (const std::string& place : places) {
        if (access(place.c_str(), R_OK) != 0) continue;
        FcConfig* const config = FcConfigCreate();
        FcConfigParseAndLoadFromMemory(config, reinterpret_cast<const FcChar8*>(rules), FcTrue);
        const bool read = FcConfigAppFontAddFile(config, reinterpret_cast<const FcChar8*>(place.c_str()));
        if (read) pango_fc_font_map_set_config(reinterpret_cast<PangoFcFontMap*>(fonts), config);
        FcConfigDestroy(config);
        if (read) return;
    }
    logWarn(std::string("the font ") + family + " is not installed; texts use what the system has");
}

PangoContext* sharedContext() {
    static PangoContext* const context = [] {
        PangoFontMap* const fonts = pango_cairo_font_map_new();
        useOwnFace(fonts);
        PangoContext* const made = pango_font_map_create_context(fonts);
        cairo_font_options_t* const options = cairo_font_options_create();
        cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
        cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_SLIGHT);
        // A text measures the same whatever the scale at which it is drawn.
        cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
        pango_cairo_context_set_font_options(made, options);
        cairo_font_options_destroy(options);
        return made;
    }();
    return context;
}

const PangoFontDescription* fontFor(const TextStyle& style) {
    static std::map<std::tuple<double, bool, bool>, PangoFontDescription*> known;
    PangoFontDescription*& font = known[{style.size, style.bold, style.italic}];
    if (!font) {
        font = pango_font_description_new();
        pango_font_description_set_family_static(font, family);
        pango_font_description_set_absolute_size(font, toPango(style.size));
        if (style.bold) pango_font_description_set_weight(font, PANGO_WEIGHT_BOLD);
        if (style.italic) pango_font_description_set_style(font, PANGO_STYLE_ITALIC);
    }
    return font;
}

void setColour(cairo_t* cairo, uint32_t rgb) {
    cairo_set_source_rgb(cairo, ((rgb >> 16) & 255) / 255.0, ((rgb >> 8) & 255) / 255.0, (rgb & 255) / 255.0);
}

// What parts of a text have other than its beginning.
class Attributes {
public:
    ~Attributes() {
        if (list_) pango_attr_list_unref(list_);
    }
    void add(PangoAttribute* attribute, size_t begin, size_t end) {
        attribute->start_index = static_cast<guint>(begin);
        attribute->end_index = static_cast<guint>(end);
        if (!list_) list_ = pango_attr_list_new();
        pango_attr_list_insert(list_, attribute);
    }
    PangoAttrList* list() const { return list_; }

private:
    PangoAttrList* list_ = nullptr;
};

void addLooks(Attributes& attributes, const StyledText& text) {
    const TextStyle& base = text.runs.front().style;
    size_t begin = 0;
    for (const StyledText::Run& run : text.runs) {
        const TextStyle& style = run.style;
        if (style.size != base.size || style.bold != base.bold || style.italic != base.italic)
            attributes.add(pango_attr_font_desc_new(fontFor(style)), begin, run.end);
        if (style.colour != base.colour)
            attributes.add(pango_attr_foreground_new(((style.colour >> 16) & 255) * 257,
                                                     ((style.colour >> 8) & 255) * 257,
                                                     (style.colour & 255) * 257),
                           begin, run.end);
        if (style.underline) attributes.add(pango_attr_underline_new(PANGO_UNDERLINE_SINGLE), begin, run.end);
        begin = run.end;
    }
}

// Any player's text may hold separators of lines and signs that turn its direction. What stands for them has
// as many bytes.
void tameSigns(std::string& text) {
    for (size_t at = 0; (at = text.find('\xE2', at)) != text.npos;) {
        size_t end = at;
        const uint32_t sign = nextCharacter(text, end);
        if (sign == 0x2028 || sign == 0x2029) text.replace(at, 3, "\u2002");
        if ((sign >= 0x202A && sign <= 0x202E) || (sign >= 0x2066 && sign <= 0x2069))
            text.replace(at, 3, "\u200B");
        at = end;
    }
}

// Wide blanks hold places for pictures. They have the width of a character even at the end of a line, where
// other blanks vanish: a character that draws nothing stands for them.
void fillWideBlanks(Attributes& attributes, const StyledText& text, std::string& shown) {
    auto run = text.runs.begin();
    for (size_t at = 0; (at = shown.find(wideBlank, at)) != shown.npos; at += wideBlank.size()) {
        shown.replace(at, wideBlank.size(), wideStandIn);
        while (run->end <= at) ++run;
        const int size = toPango(run->style.size);
        const PangoRectangle ink{}, box{0, -size * 22 / 25, size, size};
        attributes.add(pango_attr_shape_new(&ink, &box), at, at + wideBlank.size());
    }
}

} // namespace

TextLayout::~TextLayout() {
    if (layout_) g_object_unref(layout_);
}

void TextLayout::set(const StyledText& text, const Setting& setting) {
    if (!layout_) {
        layout_ = pango_layout_new(sharedContext());
        pango_layout_set_wrap(layout_, PANGO_WRAP_WORD_CHAR);
    }
    Attributes attributes;
    std::string shown;
    masked_.clear();
    if (setting.masked) {
        for (size_t i = 0; i < text.text.size(); nextCharacter(text.text, i)) {
            masked_.push_back(i);
            shown += maskSign;
        }
        masked_.push_back(text.text.size());
    } else {
        if (text.runs.size() > 1 || text.runs.front().style.underline) addLooks(attributes, text);
        shown = text.text;
        tameSigns(shown);
        fillWideBlanks(attributes, text, shown);
    }
    colour_ = text.runs.front().style.colour;
    pango_layout_set_font_description(layout_, fontFor(text.runs.front().style));
    pango_layout_set_attributes(layout_, attributes.list());
    pango_layout_set_alignment(layout_, setting.align == TextAlign::center  ? PANGO_ALIGN_CENTER
                                        : setting.align == TextAlign::right ? PANGO_ALIGN_RIGHT
                                                                            : PANGO_ALIGN_LEFT);
    pango_layout_set_width(layout_, setting.wrapAt > 0 ? toPango(setting.wrapAt) : -1);
    pango_layout_set_ellipsize(layout_, setting.cut ? PANGO_ELLIPSIZE_END : PANGO_ELLIPSIZE_NONE);
    pango_layout_set_spacing(layout_, toPango(setting.leading));
    pango_layout_set_text(layout_, shown.data(), static_cast<int>(shown.size()));

    bands_.clear();
    Rect all;
    PangoLayoutIter* const lines = pango_layout_get_iter(layout_);
    int number = 0;
    do {
        PangoRectangle inkBox, box;
        pango_layout_iter_get_line_extents(lines, &inkBox, &box);
        const Rect ink = fromPango(inkBox), line = fromPango(box);
        if (number == 0) all = line;
        all = {std::min(all.x, line.x), all.y, 0, std::max(all.bottom(), line.bottom()) - all.y};
        width_ = std::max(number == 0 ? 0 : width_, line.right());
        if (bands_.empty() || (!bands_.back().ink.empty() && ink.bottom() - bands_.back().ink.y > bandHeight))
            bands_.push_back({number, number, {}});
        bands_.back().endLine = ++number;
        bands_.back().ink = bands_.back().ink.united(ink);
    } while (pango_layout_iter_next_line(lines));
    pango_layout_iter_free(lines);
    width_ = std::ceil(width_ - all.x);
    bottom_ = all.bottom();
}

size_t TextLayout::shownOffset(size_t offset) const {
    if (masked_.empty()) return offset;
    return static_cast<size_t>(std::lower_bound(masked_.begin(), masked_.end(), offset) - masked_.begin()) *
           maskSign.size();
}

size_t TextLayout::ownOffset(size_t shown) const {
    return masked_.empty() ? shown : masked_[std::min(shown / maskSign.size(), masked_.size() - 1)];
}

std::optional<Rect> TextLayout::characterBox(size_t offset) const {
    const size_t shown = shownOffset(offset);
    if (shown >= std::string_view(pango_layout_get_text(layout_)).size()) return {};
    PangoRectangle box;
    pango_layout_index_to_pos(layout_, static_cast<int>(shown), &box);
    if (box.width < 0) box.x += box.width, box.width = -box.width;
    return fromPango(box);
}

Rect TextLayout::caretBox(size_t offset) const {
    PangoRectangle box;
    pango_layout_get_cursor_pos(layout_, static_cast<int>(shownOffset(offset)), &box, nullptr);
    return fromPango(box);
}

std::optional<size_t> TextLayout::characterAt(Point point) const {
    int shown = 0, behind = 0;
    if (!pango_layout_xy_to_index(layout_, toPango(point.x), toPango(point.y), &shown, &behind)) return {};
    return ownOffset(static_cast<size_t>(shown));
}

size_t TextLayout::gapAt(Point point) const {
    int shown = 0, behind = 0;
    pango_layout_xy_to_index(layout_, toPango(point.x), toPango(point.y), &shown, &behind);
    const std::string_view text = pango_layout_get_text(layout_);
    size_t offset = static_cast<size_t>(shown);
    for (; behind > 0 && offset < text.size(); --behind) nextCharacter(text, offset);
    return ownOffset(offset);
}

void TextLayout::draw(cairo_t* cairo, const Band& band) const {
    setColour(cairo, colour_);
    PangoLayoutIter* const lines = pango_layout_get_iter(layout_);
    int number = 0;
    do {
        if (number >= band.firstLine && number < band.endLine) {
            PangoRectangle box;
            pango_layout_iter_get_line_extents(lines, nullptr, &box);
            cairo_move_to(cairo, fromPango(box.x), fromPango(pango_layout_iter_get_baseline(lines)));
            pango_cairo_show_layout_line(cairo, pango_layout_iter_get_line_readonly(lines));
        }
    } while (++number < band.endLine && pango_layout_iter_next_line(lines));
    pango_layout_iter_free(lines);
}

} // namespace platform
