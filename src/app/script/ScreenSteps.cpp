/*
 * Adds script steps that decide what the player does in place of a picture: nothing, writing a
 * text file that describes the interface, or comparing the interface with such a file. The
 * description has one line for each shown text or bitmap, with its place, its size and the names
 * around it. Comparing needs a file written earlier under the same name. The steps all set the
 * same hook in the player, so the one that ran last applies.
 */
#include "app/script/GameSteps.h"
#include "config/Layers.h"
#include "platform/core/Clock.h"
#include "platform/core/Random.h"
#include "platform/display/Painter.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"
#include "platform/script/Steps.h"
#include "platform/script/Target.h"
#include "platform/text/TextField.h"

namespace app {

using namespace platform;
using namespace platform::script;
using config::Layers;

namespace {

// A checksum of some of the pixels: enough to tell one skin or icon from another.
uint32_t fingerprint(const Bitmap& bitmap) {
    constexpr int samples = 8;
    uint32_t sum = 0;
    // The samples lie on an even grid: for a width of 100 the columns are 0, 12, 25, 37, 50, 62,
    // 75 and 87. The last one stays below the width, and a bitmap narrower than 8 has some pixels
    // sampled twice.
    for (int row = 0; row < samples; ++row)
        for (int column = 0; column < samples; ++column)
            sum = sum * 31 + bitmap.pixel(bitmap.width() * column / samples, bitmap.height() * row / samples);
    return sum;
}

// Empty for an object that shows nothing of its own, or an animation.
std::string contentOf(const DisplayObject& object) {
    if (const auto* const field = dynamic_cast<const TextField*>(&object))
        return field->text().empty() || field->masked() ? "" : '"' + plainText(field->text()) + '"';
    const Bitmap* bitmap = nullptr;
    if (const auto* const picture = dynamic_cast<const Picture*>(&object)) bitmap = picture->bitmap();
    if (const auto* const skin = dynamic_cast<const NineSlice*>(&object)) bitmap = skin->bitmap();
    return bitmap ? "picture " + std::to_string(fingerprint(*bitmap)) : "";
}

// Goes from the object itself outwards and skips holders without a name, so a nameless text in
// "list" in "bag" gives " in list in bag".
std::string namesAround(const DisplayObject& object) {
    std::string names;
    for (const DisplayObject* holder = &object; holder; holder = holder->parent())
        if (!holder->name().empty()) names += " in " + holder->name();
    return names;
}

// A line for each text and picture of the interface, with its place.
std::multiset<std::string> describeInterface() {
    // Equal lines are kept as often as they occur, and the sorting makes the result independent of
    // the order in which the objects are found.
    std::multiset<std::string> lines;
    for (int32_t layer = Layers::UI; layer < Layers::DEBUG_; ++layer)
        for (DisplayObject* object : findShown(*Layers::get(layer), [](DisplayObject&) { return true; })) {
            const std::string content = contentOf(*object);
            if (content.empty()) continue;
            const SDL_Rect area = wholePixels(object->shownArea());
            lines.insert(content + " at " + std::to_string(area.x) + "," + std::to_string(area.y) + " size " +
                         std::to_string(area.w) + "," + std::to_string(area.h) + namesAround(*object));
        }
    return lines;
}

std::string fileOfScreen(const std::string& name) {
    return "screens/" + name + ".txt";
}

void rememberScreen(Player& player, const std::string& name) {
    std::string text;
    for (const std::string& line : describeInterface()) text += line + "\n";
    if (!player.pictures().write(fileOfScreen(name), Bytes(text.begin(), text.end())))
        throw std::runtime_error(fileOfScreen(name) + " cannot be written");
}

// A difference is no Failure, which a lenient script would pass over.
void compareScreen(Player& player, const std::string& name, const std::vector<std::string>& exceptions) {
    const std::optional<Bytes> file = player.pictures().read(fileOfScreen(name));
    if (!file) throw std::runtime_error("no screen " + name + " was remembered");
    std::string differences;
    // A line is passed over when it contains one of the exceptions anywhere, so a part of a text,
    // a place or the name of a holder will do.
    const auto note = [&](const char* kind, const std::string& line) {
        const auto isPart = [&](const std::string& part) { return line.find(part) != line.npos; };
        if (std::ranges::none_of(exceptions, isPart)) differences += kind + line;
    };
    std::multiset<std::string> shown = describeInterface();
    std::istringstream remembered(std::string(file->begin(), file->end()));
    // Each remembered line takes one equal line out of the shown ones: with two remembered and one
    // shown, the second is gone. Whatever is left over is new, so an object that has moved is
    // noted both ways.
    for (std::string line; std::getline(remembered, line);)
        if (!shown.extract(line)) note("\n    gone: ", line);
    for (const std::string& line : shown) note("\n    new:  ", line);
    if (!differences.empty()) throw std::runtime_error("the screen " + name + " differs:" + differences);
}

Step replacePictures(std::function<void(Player&, const std::string& name)> function) {
    return [function](Player& player) {
        player.insteadOfPicture = function;
        // Countdowns and chance then run alike in the scenes that are compared.
        player.until([] { return platform::clock().now() % 1000 == 0; });
        // Seeded after the wait, since numbers drawn during it would leave the sequence at a place
        // that depends on how long the wait took.
        seedRandom(1);
    };
}

Step readCompare(Line& line) {
    std::vector<std::string> exceptions;
    while (line.take("except")) exceptions.push_back(line.word("a part of a text").text);
    return replacePictures(
        [exceptions](Player& player, const std::string& name) { compareScreen(player, name, exceptions); });
}

} // namespace

void addScreenSteps() {
    addStep("skip pictures", [](Line&) { return replacePictures([](Player&, const std::string&) {}); });
    addStep("remember screens", [](Line&) { return replacePictures(rememberScreen); });
    addStep("compare screens", readCompare);
}

} // namespace app
