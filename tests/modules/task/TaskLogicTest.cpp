#include "modules/task/TaskLogic.h"

#include "config/CommonData.h"
#include "config/StaticLookups.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/TaskEventList.h"
#include "modules/ItemTest.h"
#include "modules/guide/GuideData.h"
#include "modules/task/TaskLabels.h"
#include "net/messages/ChatMessages.h"
#include "platform/utils/StringUtils.h"
#include "stores/StoryCommon.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"

namespace modules::task {
namespace {

using config::TaskEventList;
using config::TaskVo;
using testing::ElementsAre;
using testing::IsEmpty;
using Tasks = stores::TaskCommonData;
using Message = net::TaskInfoReceiveVo;

// Paths that open windows show whether a task was followed, without a map.
constexpr const char *toTree = "0*0*0*7*9011", *toMall = "0*0*0*8*0";

struct TaskLogicTest : ItemTest {
    Ref<EventLog> events = platform::make<EventLog>(std::vector<std::string_view>{
        TaskEventList::SHOW_EFFECT, TaskEventList::TASK_GUIDE_SHOW, config::UiEvent::COINS_TREE_SHOW,
        config::UiEvent::STORE_SHOW, config::ChallengeEventLists::OPEN_PAGE_TO_INDEX});

    TaskLogicTest() {
        app->addObserver(events);
        hero().level = 10;
        config::CommonData::isTaskComplete = true;
    }
    ~TaskLogicTest() override { config::CommonData::isTaskComplete = false; }

    static TaskVo& addTask(int32_t id, int32_t type = Tasks::TASK_PAGE_MAIN) {
        rowIn(tables().taskInfo, id).id = id;
        rowIn(tables().taskInfo, id).taskType = type;
        TaskVo& task = *config::TaskConfig::getTaskVo(id);
        task.id = id;
        task.taskType = type;
        task.taskLevel = 0;
        task.taskProcess = "杀$0$/$3$";
        task.taskProcessPath = toTree;
        task.taskFinishPath = toMall;
        task.resetStatus();
        return task;
    }

    static void tell(int32_t id, int32_t status, int32_t count = 0,
                     int32_t action = net::TaskInfoReceive::STATES) {
        const auto message = platform::make<Message>();
        message->id = id;
        message->action = action;
        message->status = status;
        message->process1 = count;
        TaskLogic::processTask(*message);
    }
};

TEST_F(TaskLogicTest, ATaskGoesFromOfferedToHandedIn) {
    const TaskVo& task = addTask(1003);
    const Tasks& tasks = Tasks::getInstance();
    tell(1003, Message::CAN_RECEIVE_TASK_STATUS);
    EXPECT_TRUE(tasks.isAccListHasId(1003));

    tell(1003, Message::RECEIVED_TASK_STATUS);
    EXPECT_THAT(events->take(), ElementsAre("show_effect_Task 1", "coins_tree_show"));
    EXPECT_FALSE(tasks.isAccListHasId(1003));
    tell(1003, Message::RECEIVED_TASK_STATUS, 2);
    EXPECT_THAT(events->take(), IsEmpty());
    EXPECT_EQ(TaskLabels::trackerLine(task), "杀2/3");
    tell(1003, Message::RECEIVED_TASK_STATUS, 12);
    EXPECT_THAT(events->take(), ElementsAre("store_show"));
    EXPECT_EQ(task.getProcessStr(), "杀3/3");
    EXPECT_EQ(task.taskStatus, TaskVo::FINISH_STATUS);

    tell(1003, Message::FAIL_TASK_STATUS);
    EXPECT_EQ(task.taskStatus, TaskVo::FAIL_STATUS);
    EXPECT_TRUE(tasks.isProcessListHasId(1003));
    tell(1003, Message::COMPLETE_TASK_STATUS);
    EXPECT_THAT(events->take(), ElementsAre("show_effect_Task 2"));
    EXPECT_FALSE(tasks.isProcessListHasId(1003));

    tell(1003, Message::RECEIVED_TASK_STATUS);
    tell(1003, Message::CAN_RECEIVE_TASK_STATUS); // given up, and offered again
    EXPECT_FALSE(tasks.isProcessListHasId(1003));
}

TEST_F(TaskLogicTest, WhenTheHeroGoesOnByHimself) {
    const struct {
        int32_t id, type, count, profession, guideStep;
        const char* progress;
        std::vector<std::string> followed;
    } cases[] = {
        {1002, 0, 0, 0, 0, "$0$/$3$", {}},
        {1002, 0, 3, 0, 0, "$0$/$3$", {}},
        {1009, 0, 0, 0, 0, "$0$/$3$", {}},
        {1009, 0, 3, 0, 0, "$0$/$3$", {"store_show"}},
        {40001, 2, 0, 0, 0, "$0$/$3$", {}},
        {63001, 3, 3, 0, 0, "$0$/$3$", {}},
        {1005, 0, 2, 1, 0, "$0$/$3$", {"coins_tree_show"}},
        {1016, 0, 1, 1, 48, "$0$/$3$", {}},
        {1016, 0, 1, 1, 49, "$0$/$3$", {"coins_tree_show"}},
        {1003, 0, 0, 0, 0, "", {}},
        {1003, 0, 0, 0, 0, "拜访", {"store_show"}},
        {1003, 0, 5, 0, 0, "$0$/$0$", {}},
        {1003, 0, 5, 0, 0, "a$0", {}},
    };
    config::CommonData::isTaskComplete = false; // no effects
    for (const auto& c : cases) {
        addTask(c.id, c.type).taskProcess = c.progress;
        rowIn(tables().monsterInfo, 9011).profession = c.profession;
        guide::GuideData::mainGuideStep = c.guideStep;
        tell(c.id, Message::RECEIVED_TASK_STATUS, c.count);
        EXPECT_EQ(events->take(), c.followed) << c.id << " " << c.progress << " " << c.count;
    }
}

TEST_F(TaskLogicTest, FollowingHasItsExceptions) {
    TaskVo& day = addTask(40001, Tasks::TASK_PAGE_DAY);
    day.taskLevel = 11;
    TaskLogic::doTaskProcessPath(40001);
    EXPECT_THAT(events->take(), ElementsAre("task_guide_show"));
    TaskLogic::doTaskProcessPath(40001, true);
    day.taskStatus = addTask(50001, Tasks::TASK_PAGE_TARGET).taskStatus = TaskVo::FINISH_STATUS;
    for (const int32_t id : {40001, 50001}) TaskLogic::doTaskProcessPath(id, true);
    EXPECT_THAT(sent(), ElementsAre("small 4 40 1", "small 6 40 1 0", "small 6 50 1 0"));

    addTask(63001).taskStatus = TaskVo::FINISH_STATUS;
    TaskLogic::doTaskProcessPath(63001);
    EXPECT_THAT(events->take(), ElementsAre("open_page_to_index 1"));

    config::CommonData::isTaskComplete = false;
    hero().level = 30;
    TaskLogic::doTaskProcessPath(40001);
    config::CommonData::isTaskComplete = true;
    stores::StoryCommon::getInstance().ifSweeping = true;
    TaskLogic::doTaskProcessPath(40001);
    EXPECT_THAT(events->take(), IsEmpty());
}

TEST_F(TaskLogicTest, TracksMainThenSideAndOtherTasks) {
    const std::pair<int32_t, int32_t> running[] = {{60001, 3}, {40001, 2}, {2001, 1}, {50001, 4}};
    for (const auto& [id, type] : running) tell(addTask(id, type).id, Message::RECEIVED_TASK_STATUS, 1);
    for (const int32_t id : {1005, 3001}) tell(addTask(id).id, Message::CAN_RECEIVE_TASK_STATUS);
    EXPECT_THAT(TaskLogic::trackedTasks(), ElementsAre(1005, 2001, 60001));
    tell(3001, Message::RECEIVED_TASK_STATUS, 1);
    tell(2001, 0, 0, net::TaskInfoReceive::REMOVED);
    EXPECT_EQ(config::TaskConfig::getTaskVo(2001)->taskStatus, TaskVo::INIT_STATUS)
        << "it can be taken again";
    EXPECT_THAT(TaskLogic::trackedTasks(), ElementsAre(3001, 60001));
}

TEST_F(TaskLogicTest, RewardsAndDescriptions) {
    stores::CustomPools::unityCustomRoles().unityInfo = platform::make<net::GetUnityInfoReceiveVo>();
    stores::UnityCustonRoles::unityInfo->unityLevel = 5;
    const std::pair<const char*, std::optional<Reward>> rewards[] = {{"f1*2*100*1.5*1", Reward{450, 1}},
                                                                     {"f2*2.9*3", Reward{10, 3}},
                                                                     {"500*2*9", Reward{500, 2}},
                                                                     {"f3*1*2", {}},
                                                                     {"f1*2*1", {}},
                                                                     {"500", {}},
                                                                     {"", {}}};
    for (const auto& [text, reward] : rewards) EXPECT_EQ(TaskLogic::calc(text), reward) << text;
    EXPECT_EQ(TaskLogic::changePrizeStr("500*2", "7*5"), "<font color='#ffff00'>铜币：500    </font>");

    hero().name = "<b>@7@";
    const std::string text = TaskLogic::changeTaskDes("甲@名501@乙@7@丙@@丁@501");
    EXPECT_EQ(platform::StringUtils::stripTags(text), "甲&lt;b&gt;@7@乙丙丁@501");
}

} // namespace
} // namespace modules::task
