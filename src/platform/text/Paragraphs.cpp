#include "platform/text/Paragraphs.h"

namespace platform {

namespace {

// The part of a text between two offsets. An empty one has the style of its line break.
StyledText slice(const StyledText& text, size_t begin, size_t end) {
    StyledText part{text.text.substr(begin, end - begin), {}, {}};
    auto run = std::ranges::upper_bound(text.runs, begin, {}, &StyledText::Run::end);
    for (; run != text.runs.end(); ++run) {
        part.runs.push_back({std::min(run->end, end) - begin, run->style, -1});
        if (run->end >= end) break;
    }
    if (part.runs.empty()) part.runs.push_back({0, text.runs.front().style, -1});
    return part;
}

// "\r\n" is one break, and is left to the layout.
size_t nextBreak(const std::string& text, size_t from) {
    size_t at = text.find('\n', from);
    while (at != text.npos && at > 0 && text[at - 1] == '\r') at = text.find('\n', at + 1);
    return std::min(at, text.size());
}

} // namespace

void Paragraphs::set(const StyledText& text, const TextLayout::Setting& setting) {
    std::vector<std::unique_ptr<Paragraph>> spare = std::exchange(all_, {});
    // Paragraphs come and go, but those that stay keep their order.
    auto candidates = std::exchange(setting_, setting) == setting ? spare.begin() : spare.end();
    const bool splits = setting.wrapAt > 0 && !setting.masked;
    double y = 0;
    width_ = 0;
    for (size_t begin = 0; begin <= text.text.size();) {
        const size_t end = splits ? nextBreak(text.text, begin) : text.text.size();
        StyledText part = slice(text, begin, end);
        auto old = std::find_if(candidates, spare.end(), [&](const auto& known) {
            return known->text.text == part.text && known->text.runs == part.runs;
        });
        const bool unchanged = old != spare.end();
        if (unchanged) candidates = old + 1;
        // The last paragraph takes over what is left, so that a label that changes keeps its memory.
        if (!unchanged && end == text.text.size())
            old = std::ranges::find_if(spare, [](const auto& known) { return known != nullptr; });
        Paragraph& paragraph =
            *all_.emplace_back(old != spare.end() ? std::move(*old) : std::make_unique<Paragraph>());
        if (!unchanged) {
            paragraph.text = std::move(part);
            paragraph.layout.set(paragraph.text, setting);
            for (Raster& picture : paragraph.pictures) picture.clear();
        }
        paragraph.begin = begin;
        paragraph.y = y;
        width_ = std::max(width_, paragraph.layout.width());
        height_ = std::ceil(y + paragraph.layout.bottom());
        y += paragraph.layout.bottom() + setting.leading;
        begin = end + 1;
    }
}

void Paragraphs::clearPictures() {
    for (const auto& paragraph : all_) paragraph->pictures.clear();
}

const Paragraphs::Paragraph& Paragraphs::withOffset(size_t offset) const {
    const auto before = [&](const auto& paragraph) { return paragraph->begin <= offset; };
    return **std::prev(std::partition_point(all_.begin() + 1, all_.end(), before));
}

// The leading belongs half to the paragraph above it and half to the one below.
const Paragraphs::Paragraph& Paragraphs::nearestTo(double y) const {
    const auto above = [&](const auto& paragraph) { return paragraph->y - setting_.leading / 2 <= y; };
    return **std::prev(std::partition_point(all_.begin() + 1, all_.end(), above));
}

std::optional<Rect> Paragraphs::characterBox(size_t offset) const {
    const Paragraph& paragraph = withOffset(offset);
    const bool isBreak =
        offset - paragraph.begin == paragraph.text.text.size() && &paragraph != all_.back().get();
    if (isBreak) return caretBox(offset);
    std::optional<Rect> box = paragraph.layout.characterBox(offset - paragraph.begin);
    if (box) box->y += paragraph.y;
    return box;
}

Rect Paragraphs::caretBox(size_t offset) const {
    const Paragraph& paragraph = withOffset(offset);
    Rect box = paragraph.layout.caretBox(offset - paragraph.begin);
    box.y += paragraph.y;
    return box;
}

std::optional<size_t> Paragraphs::characterAt(Point point) const {
    const Paragraph& paragraph = nearestTo(point.y);
    const std::optional<size_t> offset = paragraph.layout.characterAt({point.x, point.y - paragraph.y});
    return offset ? std::optional(paragraph.begin + *offset) : std::nullopt;
}

size_t Paragraphs::gapAt(Point point) const {
    const Paragraph& paragraph = nearestTo(point.y);
    return paragraph.begin + paragraph.layout.gapAt({point.x, point.y - paragraph.y});
}

} // namespace platform
