#include "app/script/GameSteps.h"
#include "config/Layers.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"
#include "platform/script/Checks.h"
#include "platform/script/TextPattern.h"
#include "platform/text/TextField.h"
#include "ui/Placeholder.h"

namespace app {

using namespace platform;
using namespace platform::script;
using config::Layers;

namespace {

// The box of a letter is a little larger than its strokes.
constexpr double edgeTolerance = 2;

std::string showsPlaceholder(DisplayObject& object) {
    const Bitmap* bitmap = nullptr;
    if (const auto* const picture = dynamic_cast<Picture*>(&object)) bitmap = picture->bitmap();
    if (const auto* const skin = dynamic_cast<NineSlice*>(&object)) bitmap = skin->bitmap();
    const auto key = bitmap ? ui::placeholderKey(*bitmap) : std::nullopt;
    return key ? "a placeholder stands for the picture \"" + *key + "\"" : "";
}

// Names and numbers over figures move with the map, over the edge as well.
bool isInWorld(const DisplayObject& object) {
    for (int32_t layer = Layers::MAP; layer < Layers::UI; ++layer)
        if (const Container* const holder = Layers::get(layer); holder && holder->contains(&object))
            return true;
    return false;
}

// The main screen's chat slides in and out over the edge on a timer, whatever a script is doing.
bool isInChatLine(const DisplayObject& object) {
    for (const DisplayObject* holder = &object; holder; holder = holder->parent())
        if (holder->name() == "chatLine") return true;
    return false;
}

// Around the letters that no mask hides, on the stage.
Rect lettersOf(const TextField& field) {
    Rect letters;
    for (size_t i = 0; i < field.text().size(); ++i) {
        const auto byte = uint8_t(field.text()[i]);
        const bool beginsLetter = byte > ' ' && (byte & 0xC0) != 0x80;
        if (const auto box = beginsLetter ? field.characterBox(i) : std::nullopt)
            letters = letters.united(*box);
    }
    if (field.editable()) letters = letters.intersected(field.contentBounds());
    letters = field.stageMatrix().apply(letters);
    for (const DisplayObject* holder = &field; holder; holder = holder->parent())
        if (const DisplayObject* const mask = holder->mask()) {
            const Rect area = mask->parent() ? mask->stageMatrix().apply(mask->contentBounds())
                                             : holder->parent()->stageMatrix().apply(mask->bounds());
            letters = letters.intersected(area);
        }
    return letters;
}

std::string reachesOverEdge(DisplayObject& object) {
    const auto* const field = dynamic_cast<TextField*>(&object);
    if (!field || isInWorld(object) || isInChatLine(object)) return "";
    const Rect screen{0, 0, double(object.stage()->stageWidth()), double(object.stage()->stageHeight())};
    const Rect letters = lettersOf(*field), seen = letters.intersected(screen);
    const bool cut =
        letters.width - seen.width > edgeTolerance || letters.height - seen.height > edgeTolerance;
    if (seen.empty() || !cut) return "";
    return "the text \"" + plainText(field->masked() ? "" : field->text()) +
           "\" reaches over the screen's edge";
}

} // namespace

void addPictureChecks() {
    addPictureCheck("placeholder", showsPlaceholder);
    addPictureCheck("edge", reachesOverEdge);
}

} // namespace app
