#include "UiTest.h"
#include "ui/UiNumberList.h"

using namespace platform;
using testing::ElementsAre;

namespace ui {

struct NumberListTest : UiTest {
    static std::vector<std::string> rows(UiNumberList& list) {
        std::map<double, std::string> found; // from the top down
        for (const auto& child : list.children())
            if (const auto* label = dynamic_cast<UiLabel*>(child.get())) found[label->y()] = label->text();
        std::vector<std::string> texts;
        for (const auto& [y, text] : found) texts.push_back(text);
        return texts;
    }
    void drag(double by) {
        stage.touchBegin(1, {20, 100});
        wait(33);
        stage.touchMove(1, {20, 100 + by});
        wait(33);
        stage.touchEnd(1, {20, 100 + by});
    }
};

TEST_F(NumberListTest, GoesRound) {
    auto list = make<UiNumberList>(1, 90);
    EXPECT_THAT(rows(*list), ElementsAre("88", "89", "90", "1", "2", "3", "4"));
    list->setValue(89);
    EXPECT_THAT(rows(*list), ElementsAre("86", "87", "88", "89", "90", "1", "2"));
    EXPECT_EQ(list->value(), 89u);
    EXPECT_THAT(rows(*make<UiNumberList>(1, 3)), ElementsAre("3", "1", "2"));
    EXPECT_THAT(rows(*make<UiNumberList>(1, 4)), ElementsAre("3", "4", "1", "2", "3"));
    EXPECT_EQ(list->getWidth(), 100);
    auto skinned = make<UiNumberList>(1, 90, 24, skin(20, 20), Rect{5, 5, 10, 10});
    EXPECT_GT(skinned->getWidth(), 24 + 12);
}

TEST_F(NumberListTest, SettlesAfterADrag) {
    auto list = make<UiNumberList>(1, 90);
    list->setY(100);
    stage.addChild(list);
    list->setValue(90);
    const auto changes = record(*list, {events::CHANGE});
    drag(-3); // a little is as good as a row
    wait(40);
    EXPECT_EQ(list->value(), 1u);
    EXPECT_EQ(changes->size(), 1u);
    wait(1100);
    EXPECT_THAT(rows(*list), ElementsAre("88", "89", "90", "1", "2", "3", "4"));
    const auto settled = [](const auto& child) {
        return child->y() == 0 && dynamic_cast<UiLabel*>(child.get());
    };
    EXPECT_TRUE(std::any_of(list->children().begin(), list->children().end(), settled));
    stage.touchBegin(1, {20, 100});
    wait(33);
    stage.touchMove(1, {20, 140});
    stage.touchEnd(1, {20, 140}); // lets go at full speed
    wait(33 * 31);
    EXPECT_EQ(changes->size(), 1u);
    wait(33);
    EXPECT_EQ(changes->size(), 2u);
    EXPECT_EQ(list->value(), 88u);
    drag(40);
    list->dispose();
    wait(1000);
    EXPECT_EQ(changes->size(), 2u);
}

} // namespace ui
