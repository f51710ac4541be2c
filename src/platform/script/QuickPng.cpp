/*
 * Encodes a picture as PNG in memory with libpng's simplified interface, in a buffer of the
 * largest possible size that is cut to the real one afterwards.
 */
#include "platform/script/QuickPng.h"

#include <bit>
#include <png.h>

namespace platform::script {

std::vector<uint8_t> quickPng(const PixelData& picture) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(picture.width);
    image.height = png_uint_32(picture.height);
    // Both name the same 32-bit pixel with alpha in its highest byte, as each byte order stores
    // it.
    image.format = std::endian::native == std::endian::little ? PNG_FORMAT_BGRA : PNG_FORMAT_ARGB;
    image.flags = PNG_IMAGE_FLAG_FAST;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::vector<uint8_t> bytes(size);
    const bool written =
        png_image_write_to_memory(&image, bytes.data(), &size, 0, picture.pixels.data(), 0, nullptr);
    bytes.resize(written ? size : 0);
    return bytes;
}

} // namespace platform::script
