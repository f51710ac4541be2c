/*
 * Follows a text from markup to the screen: parsing into styled runs, mending of UTF-8, layout,
 * drawing, and typing or tapping through a Stage. The expected widths rest on a full-width
 * character being as wide as its font size, 20 unless set otherwise. Offsets into a text are
 * bytes, and such a character takes three. TextFieldTest supplies a stage with one field on it,
 * and InputTest adds to this an editable field that already has the focus.
 */
#include "platform/core/Numbers.h"
#include "platform/display/Painter.h"
#include "platform/display/Stage.h"
#include "platform/text/TextField.h"

#include <SDL_keycode.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

using namespace platform;

namespace {

TextFormat format(double size = 20, uint32_t colour = 0xffffff) {
    return {{size, colour}};
}

// "text|colour.size.looks>link text|..." of what markup gives.
std::string reading(std::string_view markup) {
    // Parsing starts from size 20 and white, so only what a tag changed is written out.
    const StyledText text = parseMarkup(markup, {20, 0xffffff});
    std::string result;
    size_t begin = 0;
    // A run stores where it ends; it begins where the one before it ended.
    for (const auto& run : text.runs) {
        if (!result.empty()) result += "|";
        result += text.text.substr(begin, run.end - begin);
        if (run.style.colour != 0xffffff) result += "#" + hexText(run.style.colour);
        if (run.style.size != 20) result += "." + numberText(run.style.size);
        if (run.style.bold) result += "+b";
        if (run.style.italic) result += "+i";
        if (run.style.underline) result += "+u";
        // A negative index means no link. A link with an empty target still shows, as a bare >.
        if (run.link >= 0) result += ">" + text.links[run.link];
        begin = run.end;
    }
    // The runs must cover the text to its last byte.
    EXPECT_EQ(begin, text.text.size());
    return result;
}

TEST(Markup, ReadsWhatTheGameWrites) {
    // Broken input has its rules too: an unfinished tag or an unknown entity stays as text, while
    // a stray closing tag vanishes.
    const std::pair<const char*, const char*> cases[] = {
        {"a<font color='#ff0000'>b<font size=\"30\">c</font>d</font>e", "a|b#ff0000|c#ff0000.30|d#ff0000|e"},
        {"<font color = '#ff00' size = '18'>x</font>", "x#ff00.18"}, // no leading zeros: green
        {"<FONT COLOR=#FF>x</FONT>", "x#ff"},
        {"<b>1<i>2</b>3</i><u>4</u>", "1+b|2+b+i|3+i|4+u"}, // closed crosswise
        {"a<br>b<br/>c\nd", "a\nb\nc\nd"},
        {"<p>a</p><p>b</p>", "a\nb"},
        {"x <a href='event:go 1>2'>y</a>", "x |y>go 1>2"},
        {"<a href='event:'>y</a>", "y>"},
        {"<a href='http://a.b'>y</a><img src='x'><script src=y>z", "yz"},
        {"&lt;b&gt; &amp;&quot;&apos;&#65;&#x4e00;&nope;&", "<b> &\"'A\u4e00&nope;&"},
        {"1 < 2 <3 <font color='#ff", "1 < 2 <3 <font color='#ff"},
        {"</b></font>x<", "x<"},
        {"", ""},
    };
    for (const auto& [markup, expected] : cases) EXPECT_EQ(reading(markup), expected) << markup;
    // Escaped text must come back as the same plain text, with no run styled.
    const std::string hostile = "<b a='1'>&<\"'\n x</b>";
    EXPECT_EQ(reading(escapeMarkup(hostile)), hostile);
}

TEST(Markup, StaysQuickAndBoundedWhateverComes) {
    // Each piece is repeated up to 200,000 bytes. The whole link of 23 bytes would make 8696
    // links, well over the limit of 2000.
    for (const char* piece :
         {"<a href='", "<b>", "&", "<font size=99999999>x", "<a href='event:x'>y</a>", "</"}) {
        std::string text;
        while (text.size() < 200'000) text += piece;
        const StyledText read = parseMarkup(text, {});
        EXPECT_LE(read.links.size(), 2000u);
        for (const auto& run : read.runs) EXPECT_LE(run.style.size, 256);
    }
}

TEST(Utf8, MendsAndMeasures) {
    // Both \r\n and a lone \r become \n. Each byte that belongs to no whole character gives one
    // U+FFFD, so the cut-off \xe4\xb8 gives two.
    EXPECT_EQ(soundText("a\r\nb\rc\xff\xe4\xb8z"), "a\nb\nc\uFFFD\uFFFD\uFFFDz");
    // The length is given because the text holds a zero byte, which is dropped. An encoded
    // surrogate is no character, so its three bytes are replaced one by one.
    EXPECT_EQ(soundText(std::string("a\0b\xed\xa0\x80", 6)), "ab\uFFFD\uFFFD\uFFFD");
    // UTF-16 units: 1 + 1 + 2, as the last character needs a surrogate pair.
    EXPECT_EQ(unitsOf("a\u4e00\U0001F600"), 4u);
    // Byte 4 is the end of the text, and the character before it begins at byte 1.
    EXPECT_EQ(characterBefore("a\u4e00", 4), 1u);
}

struct TextFieldTest : testing::Test {
    Ref<Stage> stage = make<Stage>();
    Ref<TextField> field = make<TextField>(format());
    TextFieldTest() {
        stage->resize(400, 200);
        stage->addChild(field);
    }
    void tap(double x, double y) {
        stage->touchBegin(1, {x, y});
        stage->touchEnd(1, {x, y});
    }
};

TEST_F(TextFieldTest, IsMeasuredAtOnceAndKeepsBlanks) {
    const double margins = 2 * TextField::margin;
    field->setText("\u4e00\u4e00\u4e00");
    EXPECT_EQ(field->textWidth(), 60);
    EXPECT_EQ(field->width(), 60 + margins);
    const double line = field->textHeight();
    EXPECT_GE(line, 20);
    field->setText("   \u4e00\u3000 ");
    EXPECT_GE(field->textWidth(), 55);
    field->setText("");
    // An empty text keeps the height of one line.
    EXPECT_EQ(field->textHeight(), line);
    EXPECT_EQ(field->textWidth(), 0);
    field->setText("a\u2028b\u2029c\u202Ed\u2066e"); // a player may have written this
    EXPECT_EQ(field->textHeight(), line);
    field->setText("a\nb");
    EXPECT_NEAR(field->textHeight(), 2 * line, 1);
    field->setScaleX(2);
    EXPECT_EQ(field->width(), 2 * (field->textWidth() + margins));
}

TEST_F(TextFieldTest, WrapsAndAlignsInItsWidth) {
    field->setWordWrap(true);
    field->setWidth(64);
    field->setText("\u4e00\u4e00\u4e00\u4e00");
    EXPECT_EQ(field->width(), 64);
    EXPECT_EQ(field->textWidth(), 60);
    EXPECT_GT(field->characterBox(9)->y, 20); // the fourth, on the second line
    // A wide blank holds the place of a picture, also at the end of a line.
    field->setText("\u4e00\u4e00\u3000\u4e00");
    EXPECT_EQ(field->characterBox(6)->width, 20);
    // Offset 12 is the end of the four characters, where nothing has a box.
    EXPECT_EQ(field->characterBox(12), std::nullopt);

    field->setWordWrap(false);
    field->setAutoSize(false);
    field->setWidth(104);
    TextFormat f = format();
    f.align = TextAlign::center;
    field->setFormat(f);
    field->setText("\u4e00");
    // (104 - 20) / 2 = 42.
    EXPECT_EQ(field->characterBox(0)->x, 42);
    f.align = TextAlign::right;
    // A new alignment acts on the text already shown. 104 less the character's 20 and a margin of
    // 2 gives 82.
    field->setFormat(f);
    EXPECT_EQ(field->characterBox(0)->x, 82);
}

TEST_F(TextFieldTest, ALongTextIsShownSmallerAndThenCut) {
    const double margins = 2 * TextField::margin;
    field->setText("\u4e00");
    const double height = field->height();
    field->setRoom(100 + margins);
    const auto wide = [&](size_t offset) { return field->characterBox(offset)->width; };
    // The text shrinks to fit 100 pixels: six characters at 16 take 96, seven at 14 take 98. It
    // goes no lower than seven tenths: eight at 14 would take 112 and are cut, and so are two at
    // 28 with four at 14, again 112.
    const struct {
        const char* markup;
        double first; // width of its first character
        bool cut;
    } cases[] = {{"\u4e00\u4e00\u4e00\u4e00\u4e00", 20, false},
                 {"\u4e00\u4e00\u4e00\u4e00\u4e00\u4e00", 16, false},
                 {"<font color='#ff0000'>\u4e00\u4e00</font>\u4e00\u4e00\u4e00\u4e00\u4e00", 14, false},
                 {"<font color='#ff0000'>\u4e00\u4e00</font>\u4e00\u4e00\u4e00\u4e00\u4e00\u4e00", 14, true},
                 {"<font size='40'>\u4e00\u4e00</font>\u4e00\u4e00\u4e00\u4e00", 28, true}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.markup);
        field->setHtmlText(c.markup);
        const std::string whole = parseMarkup(c.markup, format()).text;
        // Shrinking and cutting concern the display; text() still gives the whole.
        EXPECT_EQ(field->text(), whole);
        EXPECT_EQ(wide(0), c.first);
        EXPECT_LE(field->width(), 100 + margins);
        EXPECT_EQ(wide(whole.size() - 3) < 14, c.cut); // the last ones share the room of the "…"
        // A shrunken line keeps the height of a full one at size 20, which is no measure for the
        // case that begins at 40.
        if (c.first <= 20) {
            EXPECT_EQ(field->height(), height);
        }
    }
    // A room of 0 lifts the limit, so the last case is back at its full 40.
    field->setRoom(0);
    EXPECT_EQ(wide(0), 40);

    field->setText("\u6218\u529b:987654321"); // widths are rounded: at 9/10 of its size it takes 131 pixels
    field->setRoom(130 + margins);
    // Two characters of three bytes and the colon come first, so the figures are bytes 7 to 15.
    EXPECT_EQ(wide(15), wide(7)) << "the last figure is whole";

    TextFormat centred = format();
    centred.align = TextAlign::center;
    field->setFormat(centred);
    field->setText("\u4e00\u4e00\u4e00\u4e00\u4e00\n\u4e00");
    // Byte 6 is the third of five characters and byte 16 the only one of the second line, so both
    // stand in the middle.
    EXPECT_EQ(field->characterBox(16)->x, field->characterBox(6)->x);
}

TEST(Paragraphs, StandAsInOneLayoutAndOutlastANewLine) {
    const std::string kept = "a <font size='30'>b</font> c d e f g h i\n\nj <b>k\nl</b>\n";
    const TextLayout::Setting setting{.wrapAt = 60, .align = TextAlign::center, .leading = 4};
    Paragraphs paragraphs;
    paragraphs.set(parseMarkup("old\n" + kept + "x", format()), setting);
    // Kept to compare identity: without "old" this paragraph becomes the first, and an equal but
    // newly made object would not do.
    const Paragraphs::Paragraph* const second = paragraphs.all().at(1).get();
    paragraphs.all()[1]->pictures.resize(7); // a mark

    const StyledText text = parseMarkup(kept + "x\nnew", format());
    paragraphs.set(text, setting);
    EXPECT_EQ(paragraphs.all().front().get(), second);
    EXPECT_EQ(second->pictures.size(), 7u);

    TextLayout whole;
    // The same text in one single layout is the measure for the boxes and hits of the paragraphs.
    whole.set(text, setting);
    EXPECT_EQ(paragraphs.height(), std::ceil(whole.bottom()));
    // Includes the offset after the last byte, where the caret can still stand.
    for (size_t offset = 0; offset <= text.text.size(); ++offset) {
        SCOPED_TRACE(offset);
        const Rect caret = whole.caretBox(offset);
        EXPECT_EQ(paragraphs.caretBox(offset), caret);
        const Point inside{caret.x + 1, caret.y + caret.height / 2};
        EXPECT_EQ(paragraphs.gapAt(inside), whole.gapAt(inside));
        EXPECT_EQ(paragraphs.characterAt(inside), whole.characterAt(inside));
    }
}

TEST_F(TextFieldTest, FormatsAreForLaterTextAndColoursForAll) {
    field->setHtmlText("<font color='#ff0000'>ab</font>");
    EXPECT_EQ(field->commonFormat().colour, 0xff0000u);
    // A tag colours its own run; the field's format stays as it was.
    EXPECT_EQ(field->format().colour, 0xffffffu);
    field->setHtmlText("a<font color='#ff0000'>b</font>");
    EXPECT_EQ(field->commonFormat().colour, 0xffffffu);
    field->setColour(0x00ff00);
    EXPECT_EQ(field->commonFormat().colour, 0x00ff00u);
    // setFormat leaves the present text at its size; applyFormat changes it.
    field->setFormat(format(40));
    EXPECT_LT(field->textHeight(), 40);
    field->applyFormat(format(40));
    EXPECT_GT(field->textHeight(), 40);
}

TEST_F(TextFieldTest, DrawsItsColourAndOutline) {
    const auto count = [&](uint32_t rgb) {
        const PixelData shown = Painter::snapshot(*field, {}, 60, 40);
        // Pixels are compared as opaque ARGB and must match exactly, so blended edges do not
        // count.
        return std::count(shown.pixels.begin(), shown.pixels.end(), rgb | 0xff000000u);
    };
    field->setFormat(format(30, 0xff0000));
    field->setText("\u4e00\u56fd");
    EXPECT_GT(count(0xff0000), 50);
    EXPECT_EQ(count(0x0000ff), 0);
    field->setFilters({{Filter::glow, 0x0000ff, 1}});
    EXPECT_GT(count(0x0000ff), 50);
    field->setFilters({});
    field->setColour(0x00ff00);
    EXPECT_EQ(count(0xff0000), 0);
    EXPECT_GT(count(0x00ff00), 50);
}

TEST_F(TextFieldTest, TappedLinksAreToldUnlessTheFingerPulled) {
    std::vector<std::string> followed;
    stage->on(events::LINK, field.get(),
              [&](Event& e) { followed.push_back(static_cast<LinkEvent&>(e).text); });
    field->setHtmlText("\u4e00<a href='event:a'>\u4e00\u4e00</a><a href='event:'>\u4e00</a>");
    // Behind a margin of 2 the plain character ends at 22, link a at 62 and the empty link at 82,
    // so 10 and 150 hit no link.
    for (const double x : {10, 30, 70, 150}) tap(x, 10);
    stage->touchBegin(1, {30, 10});
    stage->touchMove(1, {30, 100});
    // The field moves by the same 90 as the finger, so the link is under it again at the end, yet
    // nothing is followed.
    field->setY(90);
    stage->touchEnd(1, {30, 100});
    EXPECT_THAT(followed, testing::ElementsAre("a", ""));
}

struct InputTest : TextFieldTest {
    int changes = 0;
    InputTest() {
        field->setAutoSize(false);
        field->setWidth(104);
        field->setEditable(true);
        field->on(events::CHANGE, field.get(), [this](Event&) { ++changes; });
        // Comes last, so the field is editable by then and takes the focus.
        tap(50, 10);
    }
    void press(int key) { stage->key(events::KEY_DOWN, key); }
};

TEST_F(InputTest, TakesTypedTextAtTheCaret) {
    EXPECT_EQ(stage->focus(), field.get());
    stage->textInput("\u4e00b\nc"); // one line: no line end
    EXPECT_EQ(field->text(), "\u4e00bc");
    // The third backspace finds the caret at the start and changes nothing.
    press(SDLK_LEFT), press(SDLK_BACKSPACE), press(SDLK_BACKSPACE), press(SDLK_BACKSPACE);
    EXPECT_EQ(field->text(), "c");
    press(SDLK_END), stage->textInput("d"), press(SDLK_HOME), press(SDLK_DELETE);
    EXPECT_EQ(field->text(), "d");
    // Two inputs, two backspaces and one delete; moving the caret is no change.
    EXPECT_EQ(changes, 5);
    field->setText("by the program");
    EXPECT_EQ(changes, 5);
    // In a field of one line Return gives up the focus, so later typing does not reach it.
    press(SDLK_RETURN);
    EXPECT_EQ(stage->focus(), nullptr);
    stage->textInput("x");
    EXPECT_EQ(field->text(), "by the program");
}

TEST_F(InputTest, LimitsHoldForTypingOnly) {
    field->setMaxChars(3);
    // The program may go beyond the limit, but typing cannot add to it.
    field->setText("1234");
    stage->textInput("5");
    EXPECT_EQ(field->text(), "1234");
    field->setText("");
    field->setAllowed("0-9x-");
    // The last - of the allowed set stands for itself. The a is refused, and of the remaining
    // 1-2x3 the limit keeps three.
    stage->textInput("1a-2x3");
    EXPECT_EQ(field->text(), "1-2");
    field->setEditable(false);
    EXPECT_EQ(stage->focus(), nullptr);
}

TEST_F(InputTest, MasksAndFollowsTheCaret) {
    field->setMasked(true);
    field->setText("ab");
    const double masked = field->textWidth();
    field->setText("WW");
    // Masked characters are equally wide, so the width tells nothing about the letters.
    EXPECT_EQ(field->textWidth(), masked);
    EXPECT_EQ(field->text(), "WW");
    // The caret was at the end, so it now stands between the two letters.
    press(SDLK_LEFT), stage->textInput("i");
    EXPECT_EQ(field->text(), "WiW");
    field->setMasked(false);

    field->setMultiline(true);
    field->setWordWrap(true);
    field->setText("\u4e00\u4e00\u4e00\u4e00\u4e00\u4e00\u4e00");
    // Five of the seven fit on a line, so the caret goes up from behind the last two to behind the
    // first two.
    press(SDLK_UP), stage->textInput("\n");
    EXPECT_EQ(field->text(), "\u4e00\u4e00\n\u4e00\u4e00\u4e00\u4e00\u4e00");
}

} // namespace
