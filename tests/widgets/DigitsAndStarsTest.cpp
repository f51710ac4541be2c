/*
 * Checks rows of digit and star pictures by turning them back into text. Each picture's bitmap is
 * looked up among the known skins, so one string shows the kind, number and order of the pictures
 * at once. The boxes keep the size they were made with, whatever value or maximum is set later,
 * and values that do not fit are cut down.
 */
#include "WidgetsTest.h"
#include "widgets/Background.h"
#include "widgets/Digits.h"
#include "widgets/Stars.h"

namespace widgets {

using platform::Picture;

struct DigitsAndStarsTest : WidgetsTest {
    // The pictures in a container, each as the letter that `letters` gives its skin.
    static std::string read(const Container& row, const std::map<std::string, char>& letters) {
        // A picture with none of the given skins adds no letter, so it shows as a string that is
        // too short.
        std::string text;
        for (const auto& child : row.children())
            for (const auto& [key, letter] : letters)
                if (dynamic_cast<Picture&>(*child).bitmap() == widgets::skin(key)) text += letter;
        return text;
    }
    static Container& rowOf(PictureRow& box) { return dynamic_cast<Container&>(*box.getChildAt(0)); }
};

TEST_F(DigitsAndStarsTest, DigitsAreAlignedInABoxThatKeepsItsSize) {
    std::map<std::string, char> digits;
    for (char digit = '0'; digit <= '9'; ++digit) digits[std::string("Numb") + digit] = digit;
    const double width = widgets::skin("Numb0")->width(), height = widgets::skin("Numb0")->height();
    const auto numb = make<Numb>(3);
    // A new box fills its slots with zeros, while setValue(0) below shows a single digit.
    EXPECT_EQ(read(rowOf(*numb), digits), "000");

    const struct {
        uint32_t value;
        Numb::LayoutType layout;
        const char* shown;
        double freeSlotsBefore;
    } cases[] = {{0, Numb::LEFT_OR_TOP, "0", 0},
                 {7, Numb::RIGHT_OR_BOTTOM, "7", 2},
                 {40, Numb::CENTER, "40", 0.5},
                 {12345, Numb::CENTER, "123", 0}};
    for (const auto& c : cases) {
        numb->setLayoutType(c.layout);
        numb->setValue(c.value);
        EXPECT_EQ(read(rowOf(*numb), digits), c.shown);
        // Free slots are shared out by the layout: 40 in three slots leaves one, so centring moves
        // the row by half a digit. 12345 keeps its first three digits and leaves none.
        EXPECT_EQ(rowOf(*numb).x(), c.freeSlotsBefore * width) << c.value;
        EXPECT_EQ(numb->width(), 3 * width);
    }
    numb->setDirection(Numb::VERTICAL);
    EXPECT_EQ(numb->width(), width);
    EXPECT_EQ(numb->height(), 3 * height);
}

TEST_F(DigitsAndStarsTest, SmallDigitsBecomeOnePicture) {
    const auto number = make<SmallNumb>();
    number->showNum(5);
    number->showNum(-10);
    int left = 0;
    // The pieces are compared from left to right along their middle line, with left as the start
    // of the next one. The final width shows that nothing remains of the earlier 5.
    for (const char* key : {"SmallNum-", "SmallNum1", "SmallNum0"}) {
        const auto digit = widgets::skin(key);
        for (int x = 0; x < digit->width(); ++x)
            ASSERT_EQ(number->bitmap()->pixel(left + x, digit->height() / 2),
                      digit->pixel(x, digit->height() / 2));
        left += digit->width();
    }
    EXPECT_EQ(number->width(), left);
}

TEST_F(DigitsAndStarsTest, StarsShowTheirGrade) {
    const std::map<std::string, char> stars = {
        {"StarNormal", '*'}, {"StarDisabled", '.'}, {"StarBreak", 'x'}, {"StarRed", 'R'}};
    const auto group = make<StarGroup>(5);
    group->setValue(7);
    EXPECT_EQ(group->value(), 5u);
    const double width = group->width();
    group->setMax(3);
    group->setValue(2);
    EXPECT_EQ(read(rowOf(*group), stars), "**.");
    EXPECT_EQ(group->width(), width);
    // The box stays five stars wide, while the content width covers only the three in use.
    EXPECT_EQ(group->getContentWidth(), width * 3 / 5);
    group->setSkin("StarRed");
    group->setMax(9);
    // A maximum of 9 is held to the five stars made at the start. The new skin applies to the lit
    // stars and not to the empty ones.
    EXPECT_EQ(read(rowOf(*group), stars), "RR...");

    const auto bar = make<StarNumBar>(4, 2);
    // Positions count from 1, so 1 is the first star, and 0 and 5 lie outside the four and are
    // ignored.
    for (const int position : {0, 1, 5}) bar->setStarStatus(position, StarNumBar::SUCCEEDED);
    bar->setStarStatus(2, StarNumBar::FAILED);
    EXPECT_EQ(read(*bar, stars), "*x..");
    // A new number of stars starts the bar afresh and drops the results set so far.
    bar->setMaxNum(6);
    EXPECT_EQ(read(*bar, stars), "......");
}

} // namespace widgets
