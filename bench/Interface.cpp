// Lists and texts of the interface: a long list has to open and scroll at the price of the rows that are
// seen.
#include "platform/Runtime.h"
#include "platform/text/TextField.h"
#include "ui/UiList.h"
#include "ui/UiRichTextField.h"
#include "ui/UiText.h"
#include "ui/UiTurnPages.h"

#include <benchmark/benchmark.h>

#include <numeric>

using namespace platform;
using namespace ui;

namespace {

// The item that the lists under test are filled with: two plain 300 x 50 backgrounds go to UiItem,
// and a label shows the id. The label is made in initUi() and not in the constructor, so setData()
// may only be called after initUi().
struct Row : UiItem {
    Row() : UiItem(Bitmap::create(300, 50, 0xff304050), Bitmap::create(300, 50, 0xff506070)) {}
    void initUi() override {
        UiItem::initUi();
        name_ = make<UiLabel>("", 0xffffff, 20);
        addChild(name_);
    }
    void setData(uint32_t id) override {
        UiItem::setData(id);
        name_->setText("玩家" + std::to_string(id));
    }
    Ref<UiLabel> name_;
};

void openScreen() {
    // The benchmarks share one screen, and the library may call a benchmark function several times
    // while it settles the number of iterations. Only the first call opens anything.
    if (runtime().isOpen()) return;
    ScreenOptions options;
    options.width = 960;
    options.height = 640;
    options.headless = true;
    // Set before the screen opens, so that its frames do not follow real time.
    platform::clock().driveByHand();
    runtime().open(options);
}

Ids upTo(int64_t count) {
    // Makes room for count entries, which iota then numbers from 1: upTo(3) gives 1, 2, 3, and
    // upTo(0) an empty list.
    Ids::List ids(size_t(count), 0);
    std::iota(ids.begin(), ids.end(), 1);
    return ids;
}

// Made, filled, drawn once and closed.
template <class List, class... Sizes>
void openAndClose(benchmark::State& state, Sizes... sizes) {
    openScreen();
    // Made outside the loop, so that numbering 10,000 ids is not part of the price of opening.
    const Ids ids = upTo(state.range(0));
    for (auto _ : state) {
        // The list gets the type of its rows, not finished rows. The sizes go on to its
        // constructor unchanged: 300, 600 for UiVList and 12, 1 for UiTurnPages.
        const auto list = make<List>(kind<Row, UiItem>(), sizes...);
        runtime().stage().addChild(list);
        list->setData(ids);
        runtime().frame();
        // Taken off the stage before it is disposed of, so the next iteration does not draw it
        // again. Closing is part of the measured time.
        list->removeFromParent();
        list->dispose();
    }
}

void listOpens(benchmark::State& state) {
    openAndClose<UiVList>(state, 300, 600);
}
BENCHMARK(listOpens)->Arg(20)->Arg(200)->Arg(10'000)->Unit(benchmark::kMicrosecond);

void pagedListOpens(benchmark::State& state) {
    openAndClose<UiTurnPages>(state, 12, 1);
}
BENCHMARK(pagedListOpens)->Arg(20)->Arg(10'000)->Unit(benchmark::kMicrosecond);

void listScrolls(benchmark::State& state) {
    openScreen();
    Stage& stage = runtime().stage();
    auto list = make<UiVList>(kind<Row, UiItem>(), 300, 600);
    stage.addChild(list);
    // Filled and drawn once before the loop, so that opening does not count as scrolling.
    list->setData(upTo(state.range(0)));
    runtime().frame();
    // Pulled to and fro.
    stage.touchBegin(1, {100, 300});
    int frame = 0;
    for (auto _ : state) {
        // The product and the remainder are whole numbers, added to 200 last, so y stays within
        // 200 to 399. It moves 7 further each frame: frame 28 is at 396, and frame 29 leaps back
        // to 203.
        stage.touchMove(1, {100, 200.0 + frame++ * 7 % 200});
        runtime().frame();
    }
    // Ends the touch with the same id 1 while the list is still on the stage.
    stage.touchEnd(1, {100, 300});
    stage.removeChildren();
    list->dispose();
}
BENCHMARK(listScrolls)->Arg(20)->Arg(10'000)->Unit(benchmark::kMicrosecond);

void textChanges(benchmark::State& state) {
    openScreen();
    auto label = make<TextField>(TextFormat{{24, 0xffffff}});
    // With the argument 1 the label also has a glow, so the two runs show what the outline adds.
    if (state.range(0)) label->setFilters({{Filter::glow, 0, 1}});
    runtime().stage().addChild(label);
    int number = 0;
    for (auto _ : state) {
        // The number makes each text differ from the last one, so no iteration sets the same text
        // twice.
        label->setText("剩余时间" + std::to_string(number++));
        runtime().frame();
    }
    runtime().stage().removeChildren();
}
BENCHMARK(textChanges)->ArgName("outlined")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// A full chat gets one more line, and is drawn.
void chatLineArrives(benchmark::State& state) {
    openScreen();
    const auto chat = make<UiRichTextField>(900, TextFormat{{18, 0xffffff}});
    runtime().stage().addChild(chat);
    int number = 0;
    for (auto _ : state) {
        // The field is kept through the loop, so each line is added to what earlier iterations
        // left there.
        chat->append("<font color='#ffff00'>[世界]侠客</font>：第" + std::to_string(number++) +
                     "次出售青锋剑，要的来");
        runtime().frame();
    }
    runtime().stage().removeChildren();
    chat->dispose();
}
BENCHMARK(chatLineArrives)->Unit(benchmark::kMicrosecond);

void labelIsMade(benchmark::State& state) {
    // The label never reaches the stage. It is released at the end of the statement, so its
    // destruction is timed as well.
    for (auto _ : state) benchmark::DoNotOptimize(make<UiLabel>("剩余时间", 0xffffff, 24)->width());
}
BENCHMARK(labelIsMade)->Unit(benchmark::kMicrosecond);

} // namespace
