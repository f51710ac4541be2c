/*
 * Writes small atlases into the test's root, loads them through AssetsManager and looks at the
 * pictures it hands out by name. An atlas is a pair of files, image.xml with the entries and
 * image.img with a picture of one colour, so the colour tells which atlas a piece was cut from.
 * There are two folders, resource/ui/ and resource/ui/Small/, and the second wins where both have
 * a name.
 */
#include "ui/AssetsManager.h"

#include "engine/ResourceFixture.h"
#include "support/ExpectedError.h"

namespace ui {

using platform::Bitmap;
using platform::Ref;

struct AssetsManagerTest : engine::ResourceFixture {
    AssetsManager assets;
    int loaded = 0;

    void load() {
        assets.initUiResource({nullptr, [this] { ++loaded; }});
        // The loading ends in background work, which must be delivered before a test looks at the
        // pictures or at `loaded`.
        platform::deliverBackgroundWork();
    }
    void writeAtlas(const std::string& folder, std::string_view entries, uint32_t argb) {
        root.write(folder + "image.xml", bytes("<Atlas>" + std::string(entries) + "</Atlas>"));
        root.write(folder + "image.img", png(20, 10, argb));
    }
    uint32_t colour(std::string_view key) { return assets.getEmbedInstance(key)->pixel(0, 0); }
};

TEST_F(AssetsManagerTest, CutsBothAtlases) {
    // Two entries cannot be cut: Wide, where x + width in 32 bits would wrap to -2147483628 and
    // seem to fit, and Flat, which has no height.
    const support::ExpectedError error("is not in the picture");
    writeAtlas("resource/ui/",
               "<SubTexture name='SubBg29' x='5' y='2' width='8' height='4'/>"
               "<SubTexture name='Both' x='0' y='0' width='1' height='1'/>"
               "<SubTexture name='Wide' x='2147483647' y='0' width='21' height='1'/>"
               "<SubTexture name='Flat' x='0' y='0' width='5' height='0'/>",
               0xff111111);
    writeAtlas("resource/ui/Small/", "<SubTexture name='BOTH' x='0' y='0' width='2' height='2'/>",
               0xff222222);
    load();
    EXPECT_EQ(loaded, 1);
    const Ref<Bitmap> cut = assets.getEmbedInstance("SUBBG29");
    EXPECT_EQ(cut->width(), 8);
    EXPECT_EQ(cut->height(), 4);
    EXPECT_EQ(assets.getEmbedInstance("subBg29"), cut);
    EXPECT_EQ(colour("Both"), 0xff222222); // the style's
    EXPECT_EQ(assets.getEmbedInstance("Wide"), assets.getEmbedInstance("Wide"));
    EXPECT_EQ(assets.getEmbedInstance("Wide")->width(), 64); // only a placeholder, as for the next one
    EXPECT_EQ(assets.getEmbedInstance("Flat")->width(), 64);

    // getEmbedResource gives a picture of the caller's own, so painting on it leaves the shared
    // one as it was.
    assets.getEmbedResource("SubBg29")->setPixel(0, 0, 0xffffffff);
    EXPECT_EQ(colour("SubBg29"), 0xff111111);
    assets.distory("SubBg29");
    EXPECT_EQ(assets.getEmbedInstance("SubBg29"), cut);
}

// Else a short description could take all memory.
TEST_F(AssetsManagerTest, CutsNoMoreThanFourTimesAnAtlas) {
    const support::ExpectedError error("entry \"z5\" is not in the picture");
    std::string entries;
    // Each entry takes the whole 200 pixels. Four of them use up the allowance of 800, so the
    // fifth is refused.
    for (const char* name : {"z1", "z2", "z3", "z4", "z5"})
        entries += "<SubTexture name='" + std::string(name) + "' x='0' y='0' width='20' height='10'/>";
    writeAtlas("resource/ui/", entries, 0xff111111);
    writeAtlas("resource/ui/Small/", "", 0xff222222);
    load();
    EXPECT_EQ(colour("z4"), 0xff111111);
    EXPECT_NE(colour("z5"), 0xff111111);
}

TEST_F(AssetsManagerTest, StartsWithoutSoundAtlases) {
    // One atlas is damaged and the other is not there. Both are logged, yet the callback must
    // still come, once.
    const support::ExpectedError damaged("ui/image: XML"), missing("ui/Small/image");
    root.write("resource/ui/image.xml", bytes("<Atlas><SubTexture"));
    root.write("resource/ui/image.img", png(4, 4));
    load();
    EXPECT_EQ(loaded, 1);
}

TEST_F(AssetsManagerTest, KnowsCompiledInPicturesByTheirExactNames) {
    const Ref<Bitmap> mic = assets.getEmbedInstance("Mic");
    EXPECT_EQ(mic->width(), 120);
    // The added "mic" does not hide "Mic", which is asked for by its exact name. "MIC" is neither
    // name exactly and finds the added picture.
    assets.addEmbedInstance(Bitmap::create(1, 1, 0xff000001), "mic");
    EXPECT_EQ(assets.getEmbedInstance("Mic"), mic);
    EXPECT_EQ(colour("mic"), 0xff000001);
    EXPECT_EQ(colour("MIC"), 0xff000001);
    assets.distory("Mic");
    // The test still holds the old picture, so a new one cannot have the same address.
    EXPECT_NE(assets.getEmbedInstance("Mic"), mic);
    EXPECT_EQ(assets.getEmbedInstance("Mic")->width(), 120);
}

} // namespace ui
