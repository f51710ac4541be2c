// A resource root of its own for each test, and the files that go into it.
#pragma once

#include "config/Config.h"
#include "config/Pools.h"
#include "engine/AnimationCookies.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "platform/data/Bytes.h"
#include "platform/data/Compress.h"
#include "platform/io/Workers.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace engine {

struct ResourceFixture : testing::Test {
    ResourceFixture() {
        platform::clock().driveByHand(); // background work is waited for
        std::string pattern = (std::filesystem::temp_directory_path() / "resource-XXXXXX").string();
        path = mkdtemp(pattern.data());
        root = config::Config::FILEROOT = platform::Folder(path);
        config::Pools::resource = resource.get();
    }
    ~ResourceFixture() override {
        AnimationCookies::getInstance().removeAll();
        resource->dispose();
        config::Pools::resource = nullptr;
        config::Config::os = "";
        std::filesystem::remove_all(path);
    }

    // Resources that were asked for arrive, sheets are cut: one frame.
    void frame() {
        resource->advanceTime(0);
        platform::deliverBackgroundWork();
        AnimationCookies::getInstance().advanceTime(0);
    }
    void frames(int count) {
        while (count--) frame();
    }

    static platform::Bytes bytes(std::string_view text) { return {text.begin(), text.end()}; }
    static platform::Bytes png(int width, int height, uint32_t argb = 0xffff0000) {
        return platform::encodePng({width, height, std::vector<uint32_t>(size_t(width * height), argb)});
    }
    // A sheet of so many frames, side by side, each 4 x 6 and 10 left and 20 above its place.
    static platform::Bytes sheet(std::string_view type, std::string_view image, int count) {
        std::string atlas =
            "<TextureAtlas type='" + std::string(type) + "' imagePath='" + std::string(image) + "'>";
        for (int i = 0; i < count; ++i)
            atlas += "<SubTexture x='" + std::to_string(i * 4) +
                     "' y='0' width='4' height='6' frameX='10' frameY='20'/>";
        atlas += "</TextureAtlas>";
        const platform::Bytes picture = png(count * 4, 6);
        platform::ByteWriter out(std::endian::big);
        out.u32(uint32_t(atlas.size()));
        out.text(atlas);
        out.u32(uint32_t(picture.size()));
        out.bytes(picture);
        return out.take();
    }

    std::string path;
    platform::Folder root;
    platform::Ref<Resource> resource = platform::make<Resource>();
};

} // namespace engine
