#include "../Seeds.h"
#include "platform/display/Bitmap.h"

#include <gtest/gtest.h>

#include <string>

using namespace platform;

namespace {

std::vector<uint8_t> hex(std::string_view digits) {
    std::vector<uint8_t> bytes;
    for (size_t i = 0; i < digits.size(); i += 2)
        bytes.push_back(uint8_t(std::stoi(std::string(digits.substr(i, 2)), nullptr, 16)));
    return bytes;
}

// Pictures of 3 x 2 pixels, and where their header tells the size.
struct Format {
    const char* name;
    std::vector<uint8_t> file;
    size_t size, length;
};

const Format formats[] = {
    {"PNG", encodePng({3, 2, std::vector<uint32_t>(6, 0xffff0000)}), 16, 8},
    {"JPEG",
     hex("ffd8ffe000104a46494600010100000100010000ffdb004300fffffffffffffffffffffffffffffffffffffffffffffffff"
         "f"
         "ffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffffc0000b080002000"
         "301"
         "011100ffc40014000100000000000000000000000000000002ffc40014100100000000000000000000000000000000ffda0"
         "008"
         "010100003f002fffd9"),
     94, 4},
    {"GIF", hex("47494638396103000200f00000ff000000000021f90400000000002c0000000003000200000202845f003b"), 32,
     4},
};

TEST(PictureTest, EachFormatDecodesAndHugeOnesAreRefusedBeforehand) {
    for (const Format& format : formats) {
        keepSeed("formats", 'p', format.file);
        const PixelData picture = decodePicture(format.file);
        EXPECT_EQ(picture.width, 3) << format.name;
        EXPECT_EQ(picture.height, 2) << format.name;
        std::vector<uint8_t> huge = format.file;
        for (size_t i = 0; i < format.length; ++i) huge[format.size + i] = 0x7f;
        EXPECT_TRUE(decodePicture(huge).empty()) << format.name;
        for (size_t length : {0, 4, 12})
            EXPECT_TRUE(decodePicture(std::span(format.file).first(length)).empty()) << format.name << length;
    }
    // The first image is damaged, and what follows looks like another one, of 20046 x 20046 pixels.
    const auto damaged = hex("47494638396103000200f00000ff000000000021f90400000000002c0000000003000200004e4e4"
                             "e4e4e4e4e4e4e4e4e4e4e4e"
                             "4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e4e2d4e4e4e4e4e4e4e4e4e4e4946383961030"
                             "00200f00000ff0000000000"
                             "21f90400000000002c004e4e4e4e4e4e4e4e0202845f003b");
    EXPECT_TRUE(decodePicture(damaged).empty());
    const std::string bmp = "BM";
    EXPECT_TRUE(decodePicture({reinterpret_cast<const uint8_t*>(bmp.data()), 2}).empty());
}

} // namespace
