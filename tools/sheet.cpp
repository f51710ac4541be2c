// Puts pictures side by side on one sheet: sheet SHEET.png PICTURE.png...
// They stand in two columns.

#include "platform/display/Bitmap.h"
#include "platform/io/Folder.h"
#include "platform/script/QuickPng.h"

#include <filesystem>
#include <iostream>

using namespace platform;
namespace fs = std::filesystem;

// The path is made absolute first because a bare name such as a.png has an empty parent path.
static Folder folderOf(const fs::path& file) {
    return Folder(fs::absolute(file).parent_path());
}

int main(int argc, char** argv) {
    constexpr int gap = 12;
    constexpr uint32_t ground = 0xff303030;
    struct Placed {
        Ref<Bitmap> picture;
        Rect area;
    };
    std::vector<Placed> pictures;
    Rect whole;
    // The index in argv where the second column starts; an odd picture goes to the first column.
    // Three pictures make argc 5 and this 4, so argv[2] and argv[3] stand on the left and argv[4]
    // on the right.
    const int secondColumn = 2 + (argc - 1) / 2;
    for (int i = 2; i < argc; ++i) {
        const auto bytes = folderOf(argv[i]).read(fs::path(argv[i]).filename().string());
        const Ref<Bitmap> picture = bytes ? Bitmap::decode(*bytes) : nullptr;
        if (!picture) {
            std::cerr << argv[i] << " is no picture\n";
            return 1;
        }
        Rect area{0, 0, double(picture->width()), double(picture->height())};
        // Up to here whole covers only the first column, so its right edge is that of the widest
        // picture there. The y stays 0, which starts the new column at the top.
        if (i == secondColumn) {
            area.x = whole.right() + gap;
        } else if (!pictures.empty()) {
            area.x = pictures.back().area.x;
            area.y = pictures.back().area.bottom() + gap;
        }
        pictures.push_back({picture, area});
        whole = whole.united(area);
    }
    // Must come before argv[1] is used, since that may be missing as well.
    if (pictures.empty()) {
        std::cerr << "usage: sheet SHEET.png PICTURE.png...\n";
        return 2;
    }
    const Ref<Bitmap> sheet = Bitmap::create(int(whole.width), int(whole.height), ground);
    for (const auto& [picture, area] : pictures)
        sheet->copyPixels(*picture, {0, 0, area.width, area.height}, int(area.x), int(area.y));
    return folderOf(argv[1]).write(fs::path(argv[1]).filename().string(),
                                   script::quickPng(sheet->store().data))
               ? 0
               : 1;
}
