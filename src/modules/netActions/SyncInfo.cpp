#include "modules/netActions/SyncInfo.h"

#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "framework/Application.h"
#include "modules/challenge/ChallengeLinks.h"
#include "modules/challenge/StoryCommon.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/djinni/DjinniData.h"
#include "modules/guild/UnityLinkManage.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/SignInData.h"
#include "modules/netActions/SmallActions.h"
#include "net/MessageTable.h"
#include "platform/core/Clock.h"
#include "stores/CityWarCustomData.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"
#include "stores/MentorPools.h"
#include "stores/RodeoCustomRoles.h"
#include "stores/StoryFbRoles.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/LinkManagers.h"

#include <algorithm>

namespace modules::netActions {

using platform::make;
using stores::CustomPools;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

void keepRodeoInfo(const Answer& sync) {
    const auto counters = make<stores::RodeoTempVo>();
    counters->point = uint32_t(sync.params[2]);
    counters->cdTime = uint32_t(sync.params[3]);
    counters->maskType = uint32_t(sync.params[4]);
    counters->cdAwardTime = uint32_t(sync.params[5]);
    counters->attackCount = uint32_t(sync.params[6]);
    counters->addCount = uint32_t(sync.params[7]);
    CustomPools::rodeoRoles().setUserTempVo(counters);
    challenge::RodeoLinkManage::updateRedeo();
}

void keepSignIns(const Answer& sync) {
    auto& signIns = hall::SignInData::getInstance();
    signIns.setSignInArr(uint32_t(sync.params[3]));
    signIns.setAwardArr(uint32_t(sync.params[4]));
    hall::SignInManage::updateData();
}

// The count of meditations carries a stamp that ends in its day of the month. That of another day is void.
void keepMeditation(const Answer& sync) {
    constexpr size_t stamp = 3, count = 4;
    const auto kept = copyOf(sync);
    const bool isToday = sync.params[stamp] % 100 == config::serverDate().day;
    if (!isToday && kept->params.size() > count) kept->params.at(count) = 0;
    CustomPools::storyFbRoles().levySmallVo = kept;
    challenge::StoryFbManage::updateLevy();
}

void keepSweep(const Answer& sync) {
    constexpr int32_t runningPage = 2;
    const auto sweep = make<stores::SweepTempVo>();
    sweep->nextDoTime = uint32_t(sync.params[2]);
    sweep->startTime = uint32_t(sync.params[3]);
    sweep->curTimes = uint32_t(sync.params[4]);
    sweep->totalTimes = uint32_t(sync.params[5]);
    sweep->id = sync.params[6];
    sweep->type = sync.params[7];

    auto& stories = CustomPools::storyFbRoles();
    stories.countdownTime = sweep->nextDoTime;
    stories.sweepTotal = sweep->totalTimes;
    stories.sweepCount = std::min(sweep->curTimes, sweep->totalTimes);
    if (sweep->id == 0) {
        challenge::StoryCommon::getInstance().endSweep();
    } else if (sweep->id > 0) {
        stories.addSweep(sweep);
        if (auto* const row = CustomPools::staticData().storyFbCfg.find(sweep->id)) {
            row->fbType = sweep->type;
            stories.curStoryStaticVo = row;
            net::raise(config::ChallengeEventLists::CHALLENGE_STORY_SWEEP_OPEN_WINDOW, runningPage);
        }
    }
    challenge::StoryFbManage::updateStoryFbStatic();
}

void keepCart(const Answer& sync) {
    constexpr int32_t firstSkill = 8000, skills = 3;
    if (sync.params[0] != stores::heroId()) return;
    const auto cart = make<stores::UnityCarTempVo>();
    cart->id = uint32_t(sync.params[0]);
    cart->level = uint32_t(sync.params[2]);
    for (int32_t i = 0; i < skills; ++i) cart->counts[firstSkill + i] = sync.params[size_t(5 + i)];
    CustomPools::unityCustomRoles().unityCarTempVo = cart;
    guild::UnityLinkManage::updateUnityCar();
}

void keepCityWarTasks(const Answer& sync) {
    using stores::CityWarCustomData;
    if (sync.params[0] != stores::heroId()) return;
    CityWarCustomData::getInstance().taskFlag = {sync.params[2], sync.params[3], sync.params[4],
                                                 sync.params[6]};
    for (const int32_t task : CityWarCustomData::TASKS) widgets::TaskUpdateLinkManager::refresh(task);
}

void keepMentorReports(const Answer& sync) {
    CustomPools::mentorPools().curDayReportCount = sync.params[3];
}

void keepGivenExp(const Answer& sync) {
    auto& given = CustomPools::mentorPools().curDayGiveExps;
    given.assign(sync.params.begin(), sync.params.end());
    std::erase(given, 0);
}

void keepKalpaSkills(const Answer& sync) {
    CustomPools::kaplaCustomPools().kaplaSkillFreeVo = copyOf(sync);
    djinni::DjinniLinkManager::updateKapla();
}

constexpr struct {
    int32_t kind;
    void (*keep)(const Answer&);
} kinds[] = {
    {SyncInfoType::SYNC_RODEO_INFO, keepRodeoInfo},
    {SyncInfoType::GET_SIGN_IN_INFO, keepSignIns},
    {SyncInfoType::SYNC_STORYFB_LEVY, keepMeditation},
    {SyncInfoType::SYNC_STORYFB_SWEEP, keepSweep},
    {SyncInfoType::SYNC_UNITY_CAR, keepCart},
    {SyncInfoType::CITY_WAR_TASK, keepCityWarTasks},
    {SyncInfoType::MENTOR_REPORT, keepMentorReports},
    {SyncInfoType::MENTOR_GIVEEXP, keepGivenExp},
    {SyncInfoType::SYNC_KAPLA_SKILL_FREE, keepKalpaSkills},
};

} // namespace

void addSyncInfo(framework::Application& application) {
    SmallActions::handlers[net::PlayerSmallActionType::MSG_SYNC_USERTEMPDATA].on(
        &application, [](const Answer& sync) { SyncInfo::handlers.tell(sync.params[1], sync); });
    for (const auto& kind : kinds) SyncInfo::handlers[kind.kind].on(&application, kind.keep);
}

} // namespace modules::netActions
