/*
 * Works the number pad with taps on its buttons, which are found by name in the display tree.
 * Answers come back through a callback, first straight from askNumber() and then through an input
 * field, which has to ignore answers that arrive once it is disabled or disposed.
 */
#include "WidgetsTest.h"
#include "widgets/InputLabels.h"

namespace widgets {

struct NumberPadTest : WidgetsTest {
    static platform::DisplayObject* find(const Container& view, std::string_view name) {
        for (const auto& child : view.children()) {
            if (child->name() == name) return child.get();
            if (const auto* inner = dynamic_cast<Container*>(child.get()))
                if (auto* found = find(*inner, name)) return found;
        }
        return nullptr;
    }
    void tapOn(const platform::DisplayObject& object) {
        const platform::Point point = object.toStage({object.width() / 2, object.height() / 2});
        tap(point.x, point.y);
    }
    // Digits, "<" for backspace, "=" to confirm and "x" to close.
    void press(std::string_view keys) {
        const std::map<char, std::string> names = {
            {'<', "backspace"}, {'=', "confirm"}, {'x', "closeButton"}};
        for (const char key : keys) {
            const auto* button = find(*game, names.contains(key) ? names.at(key) : std::string("num_") + key);
            // ASSERT_TRUE leaves only press(), so the test itself goes on after a missing button.
            ASSERT_TRUE(button) << key;
            tapOn(*button);
        }
    }
};

TEST_F(NumberPadTest, AnswersWhatWasTypedWithinTheLimits) {
    // The pad starts with 58. The first digit replaces it, even after a backspace has made it 5,
    // so <7 gives 7 and not 57. An emptied pad answers 1, a limit of 10 cuts 25 down to 10, a
    // limit of 0 leaves only the range of uint32_t, and closing gives no answer.
    const struct {
        uint32_t max;
        const char* keys;
        std::optional<uint32_t> answer;
    } cases[] = {{0, "=", 58},    {0, "73=", 73}, {0, "73<=", 7},
                 {0, "<=", 5},    {0, "<7=", 7},  {0, "7<<=", 1},
                 {10, "25=", 10}, {0, "73x", {}}, {0, "99999999990=", UINT32_MAX}};
    for (const auto& c : cases) {
        std::optional<uint32_t> answer;
        askNumber(game.get(), {.max = c.max, .defaultNum = 58}, [&](uint32_t number) { answer = number; });
        press(c.keys);
        EXPECT_EQ(answer, c.answer) << c.keys;
        EXPECT_FALSE(find(*game, "numberPad"));
    }
}

TEST_F(NumberPadTest, AFieldTakesOnlyConfirmedNumbers) {
    const auto field = make<InputLabel>(300, "数量:");
    Layers::get(Layers::UI)->addChildAt(field, 0);
    std::vector<uint32_t> told;
    field->setNumFun = {game.get(), [&](uint32_t number) { told.push_back(number); }};
    for (const char* keys : {"1234=", "5x", "<="}) { // the last starts from the first one's answer
        tapOn(*field);
        press(keys);
    }
    // 1234 is cut to 999, 5 is closed without an answer, and a backspace on 999 leaves 99.
    EXPECT_THAT(told, testing::ElementsAre(999, 99));
    EXPECT_EQ(field->value(), 99u);

    field->setEnabled(false);
    tapOn(*field);
    EXPECT_FALSE(find(*game, "numberPad"));

    field->setEnabled(true);
    tapOn(*field);
    field->setEnabled(false);
    press("7=");
    EXPECT_EQ(field->value(), 99u);

    field->setEnabled(true);
    tapOn(*field);
    field->dispose();
    press("1=");
    EXPECT_EQ(told.size(), 2u);
}

} // namespace widgets
