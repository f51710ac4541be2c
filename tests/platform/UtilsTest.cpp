/*
 * Checks small helpers against worked answers: a divider that lets every nth call through, time
 * texts, a frame counter with a number of passes, and text functions. Answers of the helpers that
 * keep a state are joined into one string, so their order is checked as well. Text lengths are
 * counted in characters, while found positions are bytes.
 */
#include "platform/core/Clock.h"
#include "platform/utils/CountFrame.h"
#include "platform/utils/StringUtils.h"
#include "platform/utils/TimerUtils.h"

#include <gtest/gtest.h>

using namespace platform;
using S = StringUtils;

namespace {

TEST(TimerUtilsTest, LetsEveryNthCallThrough) {
    TimerUtils divider(3);
    const auto calls = [&](int count) {
        std::string answers;
        while (count--) answers += divider.hasArrival() ? 'x' : '.';
        return answers;
    };
    EXPECT_EQ(calls(7), "..x..x.");
    // After reset() the very next call gets through; after clear() a whole round of three is
    // needed again.
    divider.reset();
    EXPECT_EQ(calls(2), "x.");
    divider.clear();
    EXPECT_EQ(calls(3), "..x");
    divider.setRate(5);
    EXPECT_EQ(calls(5), "....x");
    // Six calls are more than a round of five, so one would get through if stop did not hold it
    // back.
    divider.stop = true;
    EXPECT_EQ(calls(6), "......");
}

TEST(TimerUtilsTest, TimeTexts) {
    // The largest unit of the format takes all that is above it: 3723 seconds are 01:02:03, but
    // 62:03 without hours. Parts of a second are dropped.
    const struct {
        int32_t milliseconds;
        std::string_view format, text;
    } cases[] = {
        {3723000, "hh:mm:ss", "01:02:03"},    {3723000, "mm:ss", "62:03"}, {59000, "mm:ss", "00:59"},
        {999, "hh:mm:ss", "00:00:00"},        {75000, "ss", "75"},         {7200000, "hh", "02"},
        {360000000, "hh:mm:ss", "100:00:00"},
    };
    for (const auto& c : cases) EXPECT_EQ(TimerUtils::showTime(c.milliseconds, c.format), c.text);

    // Months count from 0, so 2 is March.
    const auto morning = static_cast<double>(epochOf({2015, 2, 7, 0, 9, 5, 7, 0}));
    EXPECT_EQ(TimerUtils::getSystemTime(morning), "09:05:07");
    EXPECT_EQ(TimerUtils::getSystemTime(morning, "hh:mm"), "09:05");
    EXPECT_EQ(TimerUtils::getDateTime(morning), "3月7日9时");
    EXPECT_EQ(TimerUtils::getFullDateTime(morning), "2015-03-07 09:05:07");
}

TEST(CountFrameTest, EndsAfterItsPassesOrNever) {
    CountFrame frames;
    const auto play = [&](int count) {
        std::string shown;
        while (count--) {
            // next() answers false once the passes are over, which is shown as !.
            if (!frames.next()) shown += '!';
            shown += std::to_string(frames.curFrame());
        }
        return shown;
    };
    frames.totalFrames = 3;
    // With no number of passes set, three frames run 1, 2, 0 and round again.
    EXPECT_EQ(play(4), "1201");
    for (int i = 0; i < 2; ++i) { // the passes of one playing do not count in the next
        frames.reset();
        frames.totalFrames = 3;
        frames.loop = 2;
        // Two passes are over at the sixth call, and the frame stays at the last, 2.
        EXPECT_EQ(play(6), "12012!2");
    }
}

TEST(StringUtilsTest, Markup) {
    EXPECT_EQ(S::htmlColor("a", 0xff0000), "<font color = '#ff0000'>a</font>");
    EXPECT_EQ(S::htmlColor("a", 0xff, true, 14), "<b><font color = '#ff' size = '14'>a</font></b>");
    // The target stands in single quotes, so its own apostrophe has to be escaped.
    EXPECT_EQ(S::htmlLink("a", 0, "1_it's"), "<a href='event:1_it&apos;s'><font color = '#0'>a</font></a>");
    EXPECT_EQ(S::replaceColor("好人", "人", 1), "好<font color = '#1' size = '12'>人</font>");
    EXPECT_EQ(S::stripTags("a<b>c</b> < d"), "ac < d");
}

TEST(StringUtilsTest, Texts) {
    // Some rules behind the answers: $1 in a replacement is plain text. padLeft adds whole pieces
    // until the length is reached, so 1 character grows to 3 and then 5 for a wanted 4. truncate
    // counts its dots and ends at a whole word, so 14 gives 12 characters.
    const std::pair<std::string, std::string> cases[] = {
        {S::trim(" \t好 \n"), "好"},
        {S::replace("a1b22", "[0-9]+", "$1"), "a$1b$1"},
        {S::replace("Aaa", "a", "x", "i"), "xaa"},
        {S::replace("a(b", "(", "x"), "a(b"}, // no pattern: nothing is replaced
        {S::replace("a(b", S::escapePattern("("), "x"), "axb"},
        {S::removeExtraWhitespace("  a \n b "), "a b"},
        {S::remove("aXbxc", "x", false), "abc"},
        {S::afterFirst("a-b-c", "-") + S::afterLast("a-b-c", "-") + S::afterLast("a", "-"), "b-cc"},
        {S::beforeFirst("a-b-c", "-") + S::beforeLast("a-b-c", "-") + S::beforeFirst("a", "-"), "aa-b"},
        {S::between("x[12]]", "[", "]"), "12"},
        {S::addStringSameChar("a", "0", 2, 1), "00a"},
        {S::padLeft("好", "ab", 4), "abab好"},
        {S::padRight("好好好", "-", 2), "好好好"},
        {S::truncate("The quick brown fox", 14), "The quick..."},
        {S::truncate("The quick", 2), "The quick"},
        {S::capitalize(" one two", true) + S::capitalize(" one two"), "One TwoOne two"},
        {S::properCase("WHEN i GO. THEN"), "When I go. then"},
        {S::swapCase("aB1"), "Ab1"},
        {S::quote("a\"\n"), "\"a\\\"\\n\""},
        {S::reverse("a好b"), "b好a"},
        {S::reverseWords("one two  three"), "three two one"},
    };
    for (const auto& [made, wanted] : cases) EXPECT_EQ(made, wanted);
    // Breaks after the last full stop that fits in 7 characters.
    EXPECT_EQ(S::block("ab.cd.ef", 7), (std::vector<std::string>{"ab.cd.", "ef"}));
    // 好 takes three bytes, so the second { is at 5.
    EXPECT_EQ(S::getCharAllIndex("{好}{", "{"), (std::vector<size_t>{0, 5}));
    EXPECT_EQ(S::parsePoint("12px,-7"), (Point{12, -7}));
    // Matches do not overlap, or there would be 3.
    EXPECT_EQ(S::countOf("aAaa", "aa", false), 2);
    EXPECT_EQ(S::wordCount("it is_1, so"), 3);
}

TEST(StringUtilsTest, NumbersAndDistances) {
    for (auto text : {"12", "-3.5", ".5", "1e5", "+1E-2"}) EXPECT_TRUE(S::isNumeric(text)) << text;
    // A point or an e needs digits after it, and blanks are not skipped.
    for (auto text : {"", "1.", "1e", "a", "1 ", "-"}) EXPECT_FALSE(S::isNumeric(text)) << text;
    EXPECT_EQ(S::editDistance("flaw", "lawn"), 2);
    EXPECT_EQ(S::editDistance("book", "back"), 2);
    // Two characters are inserted, though they are six bytes.
    EXPECT_EQ(S::editDistance("", "好人"), 2);
    EXPECT_EQ(S::similarity("", ""), 100);
    // 2 changes in 4 characters leave 50 of 100.
    EXPECT_EQ(S::similarity("book", "back"), 50);
}

} // namespace
