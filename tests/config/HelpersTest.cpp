#include "config/CommonData.h"
#include "config/TextHelpers.h"
#include "config/TimeHelpers.h"
#include "platform/core/Clock.h"

#include <gmock/gmock.h>

using namespace config;
using platform::make;
using testing::ElementsAre;

namespace {

Ref<TimeVo> task(std::vector<int32_t>& shown, int32_t time, TimeVo::Type type = TimeVo::DOWN,
                 int32_t total = 0) {
    auto vo = make<TimeVo>();
    vo->time = time, vo->type = type, vo->totalTime = total;
    vo->updateFun = {nullptr, [&shown, task = vo.get()] { shown.push_back(task->time); }};
    vo->finishFun = {nullptr, [&shown] { shown.push_back(-1); }};
    return vo;
}

} // namespace

TEST(TimeHelpers, TasksCountByTheClockAndEndOnce) {
    platform::clock().driveByHand(10'000);
    TimerTaskUtil tasks;
    std::vector<int32_t> down, up, replaced;
    tasks.addTask("down", task(replaced, 9));
    tasks.addTask("down", task(down, 3));
    tasks.addTask("up", task(up, 5, TimeVo::UP, 7));
    for (const int step : {1000, 1600, 1000, 1000}) {
        platform::clock().advance(step);
        tasks.timeUpdate();
    }
    EXPECT_THAT(down, ElementsAre(2, 0, -1));
    EXPECT_THAT(up, ElementsAre(6, 7, -1));
    EXPECT_TRUE(replaced.empty());

    // A task may be taken away by another one that is told before it.
    auto first = task(down, 5);
    first->updateFun = {nullptr, [&] { tasks.removeTask("b"); }};
    down.clear();
    tasks.addTask("a", first);
    tasks.addTask("b", task(down, 5));
    tasks.timeUpdate();
    EXPECT_THAT(down, ElementsAre(-1));
}

TEST(TimeHelpers, RepeatedOperationsAreRefusedUntilTheDelayHasPassed) {
    platform::clock().driveByHand(0);
    CoolDownUtil coolDown;
    EXPECT_FALSE(coolDown.operate("buy"));
    coolDown.addEventListener("buy", 2000);
    const std::pair<int, bool> cases[] = {{100, false},  {1500, true}, {2100, true},
                                          {2101, false}, {4101, true}, {4102, false}};
    for (const auto& [at, refused] : cases) {
        platform::clock().advance(at - platform::clock().now());
        EXPECT_EQ(coolDown.operate("buy"), refused) << at;
    }
}

TEST(TimeHelpers, ServerTimes) {
    const platform::LocalDate date{2014, 4, 3, 0, 9, 5, 7, 0};
    const auto time = static_cast<uint32_t>(platform::epochOf(date) / 1000);
    EXPECT_EQ(UtcUtil::getDateStr(time), "2014年05月03日09:05:07");
    EXPECT_EQ(UtcUtil::getDateStr(time, "MM月DD日", false), "5月3日");
    EXPECT_EQ(StringUtil::getDateStr(time * int64_t(1000)), "5月3日");

    EXPECT_EQ(UtcUtil::getSeconds(time), 0u);
    CommonData::systemDate = time * int64_t(1000) - 90'500;
    EXPECT_EQ(UtcUtil::getSeconds(time), 90u);
    EXPECT_EQ(UtcUtil::getSeconds(time - 100), 0u);
    CommonData::dispose();
}

TEST(TextHelpers, NumbersAndNames) {
    const std::pair<int, const char*> numerals[] = {{0, "零"},    {7, "七"},    {10, "十"},
                                                    {15, "十五"}, {20, "二十"}, {99, "九十九"}};
    for (const auto& [number, text] : numerals) EXPECT_EQ(StringUtil::getNumString(number), text);
    EXPECT_EQ(StringUtil::numberToFixedString("930.7", 6), "000930");
    EXPECT_EQ(StringUtil::numberToFixedString("abc", 6), "");
    EXPECT_EQ(StringUtil::nullChangeString("#*#"), "无");
    EXPECT_EQ(StringUtil::nullChangeString("#*#", "-"), "-");
    EXPECT_EQ(StringUtil::nullChangeString("无名"), "无名");
    EXPECT_EQ(TextFilter::getNoticeStr("a&b&c", {"1", "2"}), "a1b2c");
    EXPECT_EQ(TextFilter::getNoticeStr("a&b&c", {"1", "2", "3"}), "a1b2c3");
}

TEST(TextHelpers, ForbiddenWords) {
    CommonData::nameFilter = {"", "Abc", "脏话", "d.g", "(", "É"};
    const std::pair<const char*, bool> names[] = {
        {" 剑心 ", true}, {"五个字正好a", true}, {"六个字太长了", false}, {"a b", false},
        {"9号", false},   {"号9", true},         {"-a", false},           {"a-b.c_", true},
        {"a，b", false},  {"", false},           {"xaBCy", false},        {"〇〇七", true}};
    for (const auto& [name, permitted] : names)
        EXPECT_EQ(TextFilter::isPermitedRoleName(name), permitted) << name;

    EXPECT_EQ(TextFilter::filterChat("  xABCy脏话脏话 dogé "), "x*y** **");
    EXPECT_EQ(TextFilter::filterWord("xABCy"), "Abc");
    EXPECT_EQ(TextFilter::filterWord("x"), "");
    EXPECT_FALSE(TextFilter::isPermitedChat("xabcy"));
    EXPECT_EQ(TextFilter::filterChat("a(b"), "a*b") << "an invalid pattern is taken literally";

    // The second branch would match, but only after the first has tried a million ways.
    CommonData::nameFilter = {"^(a+)+b|^a+c"};
    const std::string costly = std::string(20, 'a') + "c";
    EXPECT_EQ(TextFilter::filterChat("aac"), "*");
    EXPECT_EQ(TextFilter::filterChat(costly), costly);
    CommonData::nameFilter.clear();
}
