#include "modules/mainUi/views/MapFrame.h"

#include "config/CommonData.h"
#include "config/ServerClock.h"
#include "config/events/AutoPlayEvent.h"
#include "config/events/MapEvent.h"
#include "engine/GameScene.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/mainUi/views/Tutorial.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/scene/SceneLogic.h"
#include "stores/ActivityData.h"
#include "widgets/Formats.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::mainUi {

using scene::SceneLogic;
using stores::MsgInfoItems;

namespace {

void openMap() {
    if (SceneLogic::isInFbScene()) return hint("副本中不能打开场景地图");
    if (SceneLogic::isInCityWar()) return hint("内城中不能打开场景地图");
    if (SceneLogic::isUnityActiveMap()) return hint("帮派活动中不能打开场景地图");
    net::raise(config::MapEvent::OPEN_MAP);
}

void openActivities() {
    if (SceneLogic::isInFbScene()) return hint("副本中不能打开活动面板");
    if (SceneLogic::isUnityActiveMap()) return hint("帮派活动中不能打开活动面板");
    net::raise(UiEvent::MSG_ACTIVITY_DISPLAY);
}

bool isSettingsStep() {
    return GuideData::mainGuideStep == Step::GUIDE_CHALLANGE_PROGRESS;
}

void openSettings() {
    if (isSettingsStep()) finishStep(GuideName::MAIN_UI);
    net::raise(config::AutoPlayEvent::OPEN_AUTOPLAY);
}

} // namespace

void MapFrame::construct() {
    UiPage::construct();
    setTouchable(false);
    const Layout layout = Layout("mainUi")["mapFrame"];
    const auto frame = add<UiButton>(skin("MainUiMapBg"));
    frame->setName("mapButton");
    const auto plate = frame->add<Picture>(skin("MapMainBtnNormal"));
    const auto magnifier = frame->add<Image>();
    mapName_ = addOutlinedLabel(*frame, colours::title, layout.number("fontSize"));
    clock_ = frame->add<UiLabel>("00:00", colours::white, layout.number("fontSize"));
    clock_->setName("clock");
    settings_ = addButton("settingsButton", "setBtn", 0);
    activity_ = addButton("activityButton", "ActivityBtn", MsgInfoItems::INFO_ACTIVITY_MAIN);
    award_ = addButton("awardButton", "GetAwardBtn", MsgInfoItems::INFO_PRIZE);

    Area name = rectOf(layout["name"]);
    place(plate).fill(name);
    const Area lens = name.cutRight(name.height);
    magnifier->completeFun = [image = magnifier.get(), lens] { place(Ref<Image>(image)).centre(lens); };
    magnifier->setUrl(imageUrl("icon/mapSearch" + UiConfig::getStyle()));
    mapName_->setText(" "); // gives the label its height
    place(mapName_).centre(name);
    place(clock_).centre(rectOf(layout["clock"]));
    spread({settings_, activity_, award_},
           Area(0, layout.number("buttonsTop"), frame->width(), award_->height()).inset(layout.gap(), 0));

    frame->onClick(this, openMap);
    settings_->onClick(this, openSettings);
    activity_->onClick(this, openActivities);
    award_->onClick(this, &MapFrame::toggleActivityZone);
    // A press that reaches the stage closes the activity zone, which the release would open again.
    award_->on(events::MOUSE_DOWN, this, [](Event& press) { press.stopPropagation(); });
    TimeUpdateLinkManager::updateTime.on(this, &MapFrame::timeUpdate);
    GuideManager::nextGuide.on(this, [] {
        if (isSettingsStep()) openSettings();
    });
}

Ref<UiNumButton> MapFrame::addButton(std::string name, const std::string& skinKey, int32_t badge) {
    auto button = add<UiNumButton>(skin(skinKey + "Normal"), skin(skinKey + "Down"));
    button->setName(std::move(name));
    button->setNumId(badge);
    return button;
}

void MapFrame::showMapName() {
    const auto* const scene = config::Pools::scene;
    mapName_->setText(scene ? map::CurrentMapLogic::getName(scene->mapResRealId()) : "");
    timeUpdate();
}

void MapFrame::showAutoPlayGuide() {
    GuideView::show(*settings_, "点击打开设置界面", GuideName::MAIN_UI);
}

void MapFrame::timeUpdate() {
    if (config::CommonData::systemDate == 0) return;
    const platform::LocalDate now = config::serverDate();
    showText(*clock_, twoDigits(now.hours) + ":" + twoDigits(now.minutes));
}

void MapFrame::toggleActivityZone() {
    if (stores::ActivityData::getInstance().isShowExpand) return hideSuspendedBox();
    showSuspendedBox(make<SuspendeBoxVo>(SuspendeBoxType::ACTIVITY, award_.get()));
}

} // namespace modules::mainUi
