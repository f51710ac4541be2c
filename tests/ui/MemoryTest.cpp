#include "UiTest.h"
#include "ui/AnimatedBitmap.h"
#include "ui/UiCombobox.h"
#include "ui/UiNumberList.h"
#include "ui/UiRichTextField.h"
#include "ui/UiSlider.h"
#include "ui/UiTabs.h"
#include "ui/UiTile.h"
#include "ui/UiWindow.h"

#include <malloc.h>

using namespace platform;

namespace ui {

// Windows are opened and closed all evening: whatever a widget keeps somewhere adds up.
TEST_F(UiTest, WidgetsLeaveNothingBehind) {
    static const auto plain = skin(50, 40, 1), down = skin(50, 40, 2);
    struct Cell : UiItem {
        Cell() : UiItem(plain, down) {}
    };
    const auto tabs = [] {
        return std::vector{make<UiTabButton>(plain, down, nullptr, down, "一"),
                           make<UiTabButton>(plain, down, nullptr, down, "二")};
    };
    const std::pair<const char*, std::function<Ref<UiPage>()>> widgets[] = {
        {"button", [] { return make<UiButton>(plain, down, nullptr, "确定"); }},
        {"list",
         [] {
             const auto list = make<UiVList>(kind<Cell, UiItem>(), 100, 90);
             list->setData({1, 2, 3, 4});
             return list;
         }},
        {"grid",
         [] {
             const auto grid = make<UiTurnPages>(kind<Cell, UiItem>(), 1, 2);
             grid->setData({1, 2, 3, 4});
             grid->nextPage();
             return grid;
         }},
        {"tile",
         [] {
             const auto tile = make<UiTile>(kind<Cell, UiItem>(), 100, 90, 1, 2);
             tile->initUi();
             tile->setData({1, 2});
             return tile;
         }},
        {"tabs",
         [&] {
             const auto pages = make<UiTabPages>(tabs(), std::vector{make<UiPage>(), make<UiPage>()});
             pages->initUi();
             return pages;
         }},
        {"drop-down", [&] { return make<UiCombobox>(tabs()); }},
        {"slider",
         [] {
             return make<UiSlider>(make<NineSlice>(plain), make<UiProgressBar>(plain, Rect{}, 90, 20),
                                   make<UiButton>(plain), 100, 30);
         }},
        {"numbers", [] { return make<UiNumberList>(1, 9); }},
        {"text",
         [] {
             const auto text = make<UiRichTextField>(200, TextFormat{{20, 0xffffff}});
             text->faceIcon = {[] { return make<AnimatedBitmap>(plain, 25, 40, FrameRateTimer(4), 2); }};
             text->append("<a href='event:1'>名字</a>{f}", {0});
             return text;
         }},
        {"window",
         [] { return make<UiWindow>(200, 100, make<UiPage>(), plain, Rect{}, make<UiButton>(plain)); }},
    };
    for (const auto& [name, opener] : widgets) {
        const auto& open = opener; // clang 14 lets no lambda capture a structured binding
        const auto openAndClose = [&](int times) {
            for (int i = 0; i < times; ++i) {
                const Ref<UiPage> widget = open();
                stage.addChild(widget);
                stage.touchBegin(1, {5, 5}); // closed in the middle of a press
                wait(i % 2 ? 33 : 66);
                widget->removeFromParent();
                widget->dispose();
                stage.touchEnd(1, {5, 5});
            }
            wait(2000);
            return mallinfo2().uordblks;
        };
        const size_t before = openAndClose(100);
        EXPECT_LT(openAndClose(1000), before + 8'000) << name; // bytes
    }
}

} // namespace ui
