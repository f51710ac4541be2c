/*
 * Steps the resource loader by hand, one frame at a time, and compares what its listeners were
 * told, in order. The tests on files ask for pictures in a temporary root, call frame() so that
 * loads end and are delivered, then empty the shared list of told events with takeTold(). The last
 * test leaves files aside: it puts plain values into the cache and lets the hand-driven clock show
 * after how many seconds AutoRelease has freed them.
 */
#include "ResourceFixture.h"
#include "engine/AutoRelease.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

using namespace engine;
using namespace platform;
using testing::ElementsAre;

namespace {

struct ResourceTest : ResourceFixture {
    ResourceTest() {
        for (const char* name : {"a.png", "b.png", "c.png"}) root.write(name, png(1, 1));
    }
    // Ties the listener to the resource and writes the label before the event's name, so note("1")
    // on a.png yields "1 a.png".
    Resource::Listener note(std::string text) {
        return {resource.get(), std::function<void(LoaderEvent&)>([this, text](LoaderEvent& event) {
                    told.push_back(text + " " + event.name);
                })};
    }
    // Leaves the list empty, so that the next expectation sees new events alone.
    std::vector<std::string> takeTold() { return std::exchange(told, {}); }
    std::vector<std::string> told;
};

TEST_F(ResourceTest, RequestsAreServedInOrderAndFromTheCache) {
    resource->addResListener("a.png", note("1"));
    resource->addResListener("b.png", note("2"));
    resource->addResListener("a.png", note("3")); // answered with the first
    // The event carries the name of the request, not of its file, and the request takes a frame of
    // its own although a.png has arrived by then.
    resource->addResListener("other", {"a.png"}, note("4"));
    EXPECT_THAT(takeTold(), ElementsAre());
    frame();
    EXPECT_THAT(takeTold(), ElementsAre("1 a.png", "3 a.png"));
    frame();
    EXPECT_THAT(takeTold(), ElementsAre("2 b.png"));
    frame();
    EXPECT_THAT(takeTold(), ElementsAre("4 other"));
    // A cached file is told before the call returns, with no frame in between, and the returned
    // number is 0.
    EXPECT_EQ(resource->addResListener("a.png", note("5")), 0u);
    EXPECT_THAT(takeTold(), ElementsAre("5 a.png"));

    // This reference keeps the bitmap alive when gc() drops the cache's entry.
    const auto picture = resource->cache.getCache<Bitmap>("a.png");
    resource->gc("a.png");
    EXPECT_FALSE(resource->cache.hasCache("a.png"));
    EXPECT_EQ(picture->pixel(0, 0), 0xffff0000); // whoever shows it keeps it
}

TEST_F(ResourceTest, SeveralFilesUnderOneName) {
    const support::ExpectedError error(".png文件找不到");
    resource->addResListener("b.png", {});
    frame();
    resource->addResListener("all", {"a.png", "b.png", "c.png"}, note("complete"), {}, note("child"));
    frame();
    frame();
    // b.png was cached beforehand and is told first, under its own name. a.png and c.png take a
    // frame each and are told as "all", and the completion follows the last child.
    EXPECT_THAT(takeTold(), ElementsAre("child b.png", "child all", "child all", "complete all"));
    // One of them fails: its end is told once, the next request starts.
    resource->addResListener("mixed", {"missing.png", "d.png"}, note("complete"), note("fault"));
    // Naming one file twice still completes once.
    resource->addResListener("a.png", {"a.png", "a.png"}, note("next"));
    frames(4);
    EXPECT_THAT(takeTold(), ElementsAre("fault mixed", "next a.png"));
}

TEST_F(ResourceTest, FailuresAreToldAndTriedAgain) {
    const support::ExpectedError error("late.png");
    resource->addResListener("late.png", note("1"), note("fault 1"));
    resource->addResListener("late.png", note("2"), note("fault 2"));
    resource->addResListener("", note("3"), note("fault 3"));
    frames(3);
    // Two requests for one missing file each get their own fault. The empty name fails too, and
    // its event has an empty name, hence the space at the end of "fault 3 ".
    EXPECT_THAT(takeTold(), ElementsAre("fault 1 late.png", "fault 2 late.png", "fault 3 "));
    // A failure is not remembered: once the file exists, a new request loads it.
    root.write("late.png", png(1, 1));
    resource->addResListener("late.png", note("4"));
    frame();
    EXPECT_THAT(takeTold(), ElementsAre("4 late.png"));
}

TEST_F(ResourceTest, TakenBackRequestsAreSilentAndThrowingOnesHoldNobodyUp) {
    const support::ExpectedError error("resource listener");
    const auto current = resource->addResListener("a.png", note("1"));
    const auto waiting = resource->addResListener("b.png", note("2"));
    // Starts a.png without delivering it, so one request is under way and the other still waits
    // when both are taken back. The first file still reaches the cache, the second is not loaded.
    resource->advanceTime(0);
    resource->removeResListener(current);
    resource->removeResListener(waiting);
    // An unknown number is ignored.
    resource->removeResListener(99);
    const auto gone = make<Record>();
    resource->addResListener("c.png", {gone.get(), std::function<void(LoaderEvent&)>(
                                                       [&](LoaderEvent&) { told.push_back("gone"); })});
    // Disposing the object that a listener is tied to silences the listener.
    gone->dispose();
    resource->addResListener("c.png", {nullptr, [](LoaderEvent&) { throw std::runtime_error("?"); }});
    resource->addResListener("c.png", note("3"));
    frames(3);
    EXPECT_THAT(takeTold(), ElementsAre("3 c.png"));
    EXPECT_TRUE(resource->cache.hasCache("a.png"));
    EXPECT_FALSE(resource->cache.hasCache("b.png"));
}

TEST_F(ResourceTest, FreedSomeSecondsAfterTheLastUse) {
    auto release = make<AutoRelease>();
    // Puts a value into the cache at once and returns a function that counts simulated seconds
    // until it is gone, or gives -1 if it outlasts 100 of them.
    const auto lives = [&](const char* url) {
        resource->cache.setCache(url, 1);
        return [this, url] {
            for (int seconds = 0; seconds < 100; ++seconds) {
                if (!resource->cache.hasCache(url)) return seconds;
                platform::clock().advance(1000);
                platform::clock().runTimers();
            }
            return -1;
        };
    };
    auto a = lives("a");
    release->addCount("a", 5), release->addCount("a", 30);
    release->subCount("a");
    EXPECT_EQ(a(), -1); // still in use
    // The first call ends the last use and the surplus one does no harm. The result of 5 shows
    // that the 30 given while "a" was in use did not lengthen its life.
    release->subCount("a"), release->subCount("a");
    EXPECT_EQ(a(), 5);

    auto b = lives("b");
    release->life = 7;
    release->addCount("b"), release->subCount("b");
    release->life = 1;
    release->addCount("b"), release->subCount("b"); // taken again: the countdown starts anew
    EXPECT_EQ(b(), 1);

    auto c = lives("c");
    // Taking "c" again stops its countdown of two seconds, and clear(true) leaves it alone, so it
    // outlasts the 100 seconds.
    release->addCount("c", 2), release->subCount("c"), release->addCount("c");
    release->clear(true); // only sheets
    EXPECT_EQ(c(), -1);
}

} // namespace
