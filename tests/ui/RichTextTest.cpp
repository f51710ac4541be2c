#include "UiTest.h"
#include "ui/UiRichTextField.h"
#include "ui/UiScroll.h"

using namespace platform;

namespace ui {

struct RichTextTest : UiTest {
    Ref<UiRichTextField> field;
    std::vector<std::string> clips;

    RichTextTest() { open(300, 3); }
    void open(double width, int lines) {
        field = make<UiRichTextField>(width, TextFormat{{20, 0xffffff}}, 0, lines);
        const Kind<AnimatedBitmap> face = [] {
            return make<AnimatedBitmap>(skin(100, 25), 25, 25, FrameRateTimer(4), 4);
        };
        field->faceIcon = {face, face, face, face, face, face};
        field->soundBtnClass = [this](const std::string& clip) {
            clips.push_back(clip);
            return make<UiSwitchIconButton>(skin(60, 20), nullptr, nullptr, nullptr);
        };
    }
    std::vector<Ref<DisplayObject>> icons() {
        return static_cast<Container&>(*field->getChildAt(2)).children();
    }
};

TEST_F(RichTextTest, PlacesPicturesOnceForManyLines) {
    EXPECT_GE(field->getHeight(), 60);
    const auto changes = record(*field, {events::CHANGE});
    field->append("\u4e00{f}\u4e00", {5});
    wait(30);
    field->append("{f}\n", {std::string("clip")});
    wait(30);
    EXPECT_TRUE(icons().empty());
    wait(20);
    ASSERT_EQ(icons().size(), 2u);
    EXPECT_EQ(changes->size(), 1u);
    const Rect face = icons()[0]->bounds();
    EXPECT_EQ(face.x, 22);
    EXPECT_NEAR(face.y, 3, 1); // as high as the characters beside it
    EXPECT_EQ(face.width, 20);
    EXPECT_THAT(clips, testing::ElementsAre("clip"));

    field->append("c", {}, false), field->append("d");
    wait(60);
    EXPECT_EQ(field->text(), "\u3000\n\nc\nd");
    EXPECT_EQ(icons().size(), 1u); // the face went with its line
    field->clear();
    EXPECT_TRUE(icons().empty());
}

TEST_F(RichTextTest, ATypedWideBlankTakesAFace) {
    field->append("\u3000{f}", {1, 2});
    field->append("{f}{f}", {3});
    wait(60);
    EXPECT_EQ(icons().size(), 3u);
}

TEST_F(RichTextTest, LinksWorkInAScroller) {
    std::vector<std::string> followed;
    field->on(events::LINK, field.get(), [&](Event& e) {
        EXPECT_EQ(e.target, field.get());
        followed.push_back(static_cast<LinkEvent&>(e).text);
    });
    field->append("<a href='event:go'>\u4e00\u4e00</a>");
    stage.addChild(field);
    tap(20, 14);
    stage.addChild(make<UiVScroll>(field, 300, 100));
    stage.touchBegin(1, {20, 14});
    wait(33);
    stage.touchEnd(1, {20, 14});
    EXPECT_THAT(followed, testing::ElementsAre("go", "go"));
}

TEST_F(RichTextTest, TakesWhatThePlayerWrites) {
    field->setType("input");
    stage.addChild(field);
    field->setFocus();
    stage.textInput("<b>");
    stage.setFocus(nullptr);
    field->insertGraph(3);
    field->insertItem("\u5251", 0xff00, "7");
    EXPECT_EQ(field->text(), "<b>\u3000 \u5251 ");
    EXPECT_EQ(field->getOutPutConetnt(),
              "&lt;b&gt;{f} <a href='event:7'><font color='#ff00'>\u5251</font></a> ");
    EXPECT_EQ(field->getOutPutSprite().size(), 1u);
}

} // namespace ui
