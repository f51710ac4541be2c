#include "app/script/GameSteps.h"
#include "app/script/Touchables.h"
#include "config/Layers.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"
#include "platform/script/Checks.h"
#include "platform/script/TextPattern.h"
#include "platform/text/TextField.h"
#include "ui/Placeholder.h"
#include "ui/UiList.h"
#include "ui/UiProgressBar.h"
#include "widgets/Buttons.h"
#include "widgets/TipsNumber.h"

namespace app {

using namespace platform;
using config::Layers;

namespace {

constexpr double tolerance = 2;

const Bitmap* bitmapOf(const DisplayObject& object) {
    if (const auto* const picture = dynamic_cast<const Picture*>(&object)) return picture->bitmap();
    if (const auto* const skin = dynamic_cast<const NineSlice*>(&object)) return skin->bitmap();
    return nullptr;
}

// Whether hardly anything shines through, as far as nine of its pixels tell.
bool isOpaque(const Bitmap& bitmap, double alpha) {
    constexpr double almostOpaque = 0.8 * 255;
    for (const int x : {1, 2, 3})
        for (const int y : {1, 2, 3}) {
            const uint32_t pixel = bitmap.pixel(bitmap.width() * x / 4, bitmap.height() * y / 4);
            if ((pixel >> 24) * alpha < almostOpaque) return false;
        }
    return true;
}

// Figures and their names move with the map, and the main screen's chat slides in and out on a timer.
bool isOnTheMove(const DisplayObject& object) {
    for (int32_t layer = Layers::MAP; layer < Layers::UI; ++layer)
        if (Layers::get(layer) == &object) return true;
    return object.name() == "chatLine" || object.name() == "marquee";
}

// Notes all texts and pictures of the screen in the order in which they are drawn, and then looks at each
// line of text: whether it is cut, lies on something, or leaves its panel.
class Inspection {
public:
    explicit Inspection(Stage& stage) {
        walk(stage, {.clip = {0, 0, double(stage.stageWidth()), double(stage.stageHeight())}});
        for (const TextLine& line : lines_)
            if (!line.seen.empty() && !isHidden(line.seen, line.order)) check(line);
    }

    std::vector<std::string> faults;

private:
    // What the objects around an object do to it.
    struct Holder {
        Matrix matrix = {};
        Rect clip;
        double alpha = 1;
        const ui::UiScroll* scroll = nullptr;
        bool floats = false;
    };
    struct Plate {
        const DisplayObject* object;
        Rect area;
        size_t order;
        bool opaque, isPanel;
        const ui::UiButton* button; // whose skin it is
    };
    struct TextLine {
        const TextField* field;
        std::string text;
        Rect letters, seen; // with and without what masks and the screen's edge take
        size_t order;
        Holder holder;
    };

    void walk(const DisplayObject& object, Holder holder) {
        if (!object.visible() || object.alpha() <= 0 || isOnTheMove(object)) return;
        ++order_;
        holder.matrix = object.matrix().then(holder.matrix);
        holder.alpha *= object.alpha();
        // A toast, and a field in which someone types, stand out from what they cover.
        if (object.name() == "toast" || object.stage()->focus() == &object) holder.floats = true;
        if (const auto* const scroll = dynamic_cast<const ui::UiScroll*>(&object)) holder.scroll = scroll;
        if (const DisplayObject* const mask = object.mask())
            holder.clip = holder.clip.intersected(mask->parent()
                                                      ? mask->stageMatrix().apply(mask->contentBounds())
                                                      : object.parent()->stageMatrix().apply(mask->bounds()));
        if (const auto* const field = dynamic_cast<const TextField*>(&object))
            return addLines(*field, holder);
        if (const Bitmap* const bitmap = bitmapOf(object)) return addPlate(object, *bitmap, holder);
        if (const auto* const container = dynamic_cast<const Container*>(&object))
            for (const auto& child : container->children()) walk(*child, holder);
    }

    void addPlate(const DisplayObject& object, const Bitmap& bitmap, const Holder& holder) {
        const Rect area = holder.matrix.apply(object.contentBounds()).intersected(holder.clip);
        if (area.empty()) return;
        if (const auto key = ui::placeholderKey(bitmap))
            faults.push_back("a placeholder stands for the picture \"" + *key + "\"");
        const bool isSkin = dynamic_cast<const NineSlice*>(&object);
        plates_.push_back({.object = &object,
                           .area = area,
                           .order = order_,
                           .opaque = isOpaque(bitmap, holder.alpha),
                           .isPanel = isSkin && !dynamic_cast<ui::UiProgressBar*>(object.parent()),
                           .button = isSkin ? dynamic_cast<ui::UiButton*>(object.parent()) : nullptr});
    }

    // A gap of two letters ends a line, too: blanks may hold a column free.
    void addLines(const TextField& field, const Holder& holder) {
        const std::string& text = field.text();
        size_t begin = 0;
        Rect boxes;
        const auto endLine = [&](size_t end) {
            if (boxes.empty()) return;
            // The strokes fill the middle of the boxes.
            Rect letters{boxes.x, boxes.y + boxes.height / 6, boxes.width, boxes.height * 2 / 3};
            if (field.editable()) letters = letters.intersected(field.contentBounds());
            letters = holder.matrix.apply(letters);
            lines_.push_back({&field, field.masked() ? "" : text.substr(begin, end - begin), letters,
                              letters.intersected(holder.clip), order_, holder});
            boxes = {};
        };
        for (size_t i = 0; i < text.size(); ++i) {
            const auto byte = uint8_t(text[i]);
            const bool beginsLetter = byte > ' ' && (byte & 0xC0) != 0x80;
            const auto box = beginsLetter ? field.characterBox(i) : std::nullopt;
            if (!box) continue;
            if (box->y >= boxes.bottom() - 1 || box->x > boxes.right() + box->height) endLine(i);
            if (boxes.empty()) begin = i;
            boxes = boxes.united(*box);
        }
        endLine(text.size());
    }

    // Whether something opaque that is drawn later covers a place.
    bool isHidden(const Rect& place, size_t order, const Plate* but = nullptr) const {
        return std::ranges::any_of(plates_, [&](const Plate& plate) {
            return plate.order > order && plate.opaque && &plate != but &&
                   plate.area.intersected(place) == place;
        });
    }

    void check(const TextLine& line) {
        const ui::UiScroll* const scroll = line.holder.scroll;
        const bool scrollsSideways = dynamic_cast<const ui::UiHList*>(scroll);
        if ((line.letters.width - line.seen.width > tolerance && !scrollsSideways) ||
            (line.letters.height - line.seen.height > tolerance && (!scroll || scrollsSideways)))
            report(line, "is cut off");
        if (line.holder.floats) return;
        for (const TextLine& other : lines_)
            if (other.order < line.order && !other.holder.floats && meet(line.seen, other.seen, other.order))
                report(line, "lies on " + named(other));
        if (dynamic_cast<const widgets::TipsNumber*>(line.field->parent())) return; // on a button's corner
        for (const Plate& plate : plates_)
            if (plate.button && !mayTouch(line, *plate.button) &&
                plate.area.intersected(line.seen) != line.seen &&
                meet(line.seen, plate.area, std::min(line.order, plate.order), &plate))
                report(line, "lies on the button" + viewsAround(*plate.object));
        checkWidth(line);
    }

    // Whether two things share a place that can be seen.
    bool meet(const Rect& one, const Rect& other, size_t lower, const Plate* upper = nullptr) const {
        const Rect common = one.intersected(other);
        return common.width >= tolerance && common.height >= tolerance && !isHidden(common, lower, upper);
    }

    // The close button of a box may stick out over what lies below the box.
    static bool mayTouch(const TextLine& line, const ui::UiButton& button) {
        const bool sticksOut =
            dynamic_cast<const widgets::CloseButton*>(&button) && !line.field->isInside(button.parent());
        return sticksOut || line.field->isInside(&button);
    }

    // The panel is the topmost opaque thing below the line's middle.
    void checkWidth(const TextLine& line) {
        const Rect& seen = line.seen;
        const Point middle{seen.x + seen.width / 2, seen.y + seen.height / 2};
        const Plate* ground = nullptr;
        for (const Plate& plate : plates_)
            if (plate.order < line.order && plate.opaque && plate.area.contains(middle)) ground = &plate;
        if (ground && ground->isPanel &&
            (seen.x < ground->area.x - tolerance || seen.right() > ground->area.right() + tolerance))
            report(line, "leaves its panel");
    }

    // The views in which an object lies, from the inside out.
    static std::string viewsAround(const DisplayObject& object) {
        std::string names;
        for (const DisplayObject* holder = &object; holder; holder = holder->parent())
            if (const std::string& name = viewName(*holder); !name.empty()) names += " in " + name;
        return names;
    }
    static std::string named(const TextLine& line) {
        return "\"" + script::plainText(line.text) + "\" at " + std::to_string(toInt(line.letters.x)) + "," +
               std::to_string(toInt(line.letters.y)) + viewsAround(*line.field);
    }
    void report(const TextLine& line, const std::string& what) { faults.push_back(named(line) + " " + what); }

    size_t order_ = 0;
    std::vector<Plate> plates_;
    std::vector<TextLine> lines_;
};

} // namespace

void addPictureChecks() {
    script::addPictureCheck("texts", [](Stage& stage) { return Inspection(stage).faults; });
}

} // namespace app
