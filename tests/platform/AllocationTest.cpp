// On a phone, memory that is taken and given back in every frame costs more than the drawing.
#include "platform/Runtime.h"
#include "platform/animation/Juggler.h"
#include "platform/display/Picture.h"
#include "platform/text/TextField.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <new>

// The sanitizers bring an allocator of their own.
#if !defined(__SANITIZE_ADDRESS__)

static int allocations = 0;

[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* const memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept {
    std::free(memory);
}
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept {
    std::free(memory);
}

using namespace platform;

TEST(Allocation, AFrameInWhichNothingComesOrGoesTakesNoMemory) {
    Runtime runtime;
    runtime.open({.title = "", .width = 300, .height = 200, .headless = true});
    platform::clock().driveByHand();
    Stage& stage = runtime.stage();

    auto bitmap = Bitmap::create(40, 20, 0x80ff0000);
    const Ref<Bitmap> looks[] = {bitmap->region(0, 0, 20, 20), bitmap->region(20, 0, 20, 20)};
    auto figure = make<Container>(), window = make<Container>();
    auto body = make<Picture>(looks[0]);
    auto name = make<TextField>(TextFormat{{16, 0xffffff}});
    name->setText("玩家");
    name->setFilters({{Filter::glow}});
    figure->addChild(body);
    figure->addChild(name);
    stage.addChild(figure);
    window->graphics().beginFill(0x204060);
    window->graphics().drawRoundRect(0, 0, 100, 50, 8, 8);
    auto mask = make<Shape>();
    mask->graphics().beginFill(0);
    mask->graphics().drawRect(0, 0, 80, 40);
    window->addChild(mask);
    window->setMask(mask);
    stage.addChild(window);

    int frames = 0, ticks = 0;
    stage.on(events::ENTER_FRAME, nullptr, [&](Event&) {
        body->setBitmap(looks[++frames % 2]);
        figure->setScaleX(frames % 2 ? 1 : -1);
        figure->moveTo(frames % 50, 30);
        mask->setX(frames % 20);
        stage.touchMove(1, {20, double(frames % 60)});
    });
    Clock::Timer ticking = platform::clock().every(20, nullptr, [&] { ++ticks; });
    runtime.addPoller(nullptr, [&, a = 1.0, b = 2.0, c = 3.0] { ticks += int(a + b - c); });
    stage.touchBegin(1, {10, 10});
    for (int i = 0; i < 60; ++i) runtime.frame();

    const int before = allocations;
    const uint64_t drawn = runtime.framesDrawn();
    for (int i = 0; i < 50; ++i) runtime.frame();
    EXPECT_EQ(allocations - before, 0);
    EXPECT_EQ(runtime.framesDrawn() - drawn, 50u);
    EXPECT_GE(ticks, 50);
    platform::clock().cancel(ticking);
}

#endif
