// The looks by their names, as the files that define them have added them.
#include "art/Brush.h"
#include "art/Cache.h"
#include "art/Props.h"
#include "art/Sources.h"

namespace art {

namespace {

struct Look {
    void (*draw)(Brush&);
    std::string file;
};

// A static inside a function exists as soon as the first AddLooks needs it, whatever order the
// files are initialised in. The multimap keeps duplicates, so that find() can name both files.
std::multimap<std::string, Look>& allLooks() {
    static std::multimap<std::string, Look> all;
    return all;
}

std::string nameOf(const std::string& look) {
    return look.substr(0, look.find(':'));
}

// Duplicates are reported when the look is drawn, not when it is added.
const Look& find(const std::string& name) {
    const auto [first, end] = allLooks().equal_range(name);
    if (first == end) throw std::runtime_error("there is no look " + name);
    if (const auto second = std::next(first); second != end)
        throw std::runtime_error("the look " + name + " is defined in " + first->second.file + " and in " +
                                 second->second.file);
    return first->second;
}

// What follows the colon, split at commas.
std::vector<std::string> parametersOf(const std::string& look) {
    // "star:e8b93c,broken" gives two words, "star" none. Empty words between commas are kept, so
    // later ones hold their places.
    std::vector<std::string> parameters;
    for (size_t at = look.find(':'); at != look.npos;) {
        const size_t next = look.find(',', at + 1);
        parameters.push_back(look.substr(at + 1, next == look.npos ? next : next - at - 1));
        at = next;
    }
    return parameters;
}

} // namespace

AddLooks::AddLooks(const std::vector<std::pair<const char*, void (*)(Brush&)>>& looks, const char* file) {
    for (const auto& [name, draw] : looks) allLooks().emplace(name, Look{draw, file});
}

// Works on a copy, so the words do not reach the caller's brush. Restoring undoes clips such as
// that of rays, but cairo does not save the path, hence the new one at the end.
void drawLook(const Brush& b, const std::string& look) {
    Brush brush = b;
    brush.words = parametersOf(look);
    cairo_save(brush.c);
    find(nameOf(look)).draw(brush);
    cairo_restore(brush.c);
    cairo_new_path(brush.c);
}

void drawLooks(Canvas& canvas, const std::vector<std::string>& looks, const Variant& variant) {
    const double width = canvas.width(), height = canvas.height();
    for (const std::string& look : looks)
        drawLook({canvas, canvas.pen(), width, height, variant.detail, variant, {}}, look);
}

// The result changes with the list, the code files behind its looks and the bytes of a png, even
// if the names stay the same. An unknown name does not throw here, as it does in find().
std::string recipeOfLooks(const std::vector<std::string>& looks) {
    std::string recipe = joined(looks);
    for (const std::string& look : looks) {
        const std::string name = nameOf(look);
        const auto [first, end] = allLooks().equal_range(name);
        for (auto entry = first; entry != end; ++entry) recipe += checksumOfCode(entry->second.file);
        if (name == "prop") recipe += recipeOfProps(look);
        if (name == "png")
            for (const uint8_t byte : readFile(featureFile(look.substr(look.find(':') + 1))))
                recipe += char(byte);
    }
    return recipe;
}

} // namespace art
