/*
 * Shows the selected stage's title and story, lets the player pick one of two modes, and starts a
 * sweep or an entry. The selected id and mode live in storyFbRoles and not in the page. When
 * StoryFbManage signals a change, DreamCheckBtns settles on a mode the stage allows and raises
 * CHANGE, upon which RightInfo redraws itself from the store. The buttons read the same store when
 * pressed and pass the checks of StoryFbLogic before a window is opened or a request sent.
 */
#include "modules/challenge/views/story/RightInfo.h"

#include "config/FeatureLookups.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "engine/Resource.h"
#include "modules/challenge/StoryFbLogic.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "modules/challenge/views/story/StorySweepWindow.h"
#include "modules/guide/GuideData.h"
#include "modules/guide/GuideView.h"
#include "modules/update/Environment.h"
#include "modules/update/LitePackage.h"
#include "stores/StoryFbRoles.h"
#include "ui/UiUtils.h"
#include "widgets/Effects.h"
#include "widgets/GuideManager.h"
#include "widgets/Panels.h"

namespace modules::challenge {

using config::StoryStaticVo;
using guide::GuideData;
using guide::GuideView;
using stores::CustomPools;
using StoryFbLogic::NIGHTMARE;
using StoryFbLogic::SWEET_DREAM;

// Two pictures that overlap, of which the chosen one glows. Raises CHANGE.
class DreamCheckBtns final : public UiPage {
public:
    using UiPage::UiPage;

    static Layout layout() { return Layout("challenge", "storyFb")["dreams"]; }
    // The box holds one picture plus the shift of the other. With a width of 100 and an offsetX of
    // 30 it is 130 wide, and the second picture starts at 30, overlapping the first by 70.
    static Point size() {
        return {layout().number("width") + layout().number("offsetX"),
                layout().number("height") + layout().number("offsetY")};
    }

    void construct() override {
        UiPage::construct();
        const double width = layout().number("width"), height = layout().number("height");
        good_ = add<FittedImage>(Area(0, 0, width, height));
        bad_ = add<FittedImage>(Area(size().x - width, size().y - height, width, height));
        bad_->show(styledIcon("BadDream"));
        goodGlow_ = addGlow("goodEffect", good_);
        badGlow_ = addGlow("badEffect", bad_);
        // Two clear halves take the touches; the pixels under the finger decide.
        Area halves = area();
        for (const char* const name : {"sweetDream", "nightmare"}) {
            const auto half = UiUtils::getBaseSpriteRec(size().x / 2, size().y, 0, 0);
            half->setName(name);
            half->setX(halves.cutLeft(size().x / 2).x);
            addChild(half);
        }

        // The pointer is given in stage coordinates and is converted to this page's before the
        // pictures are tested.
        on(events::CLICK, this, [this](Event&) { tap(fromStage(stage()->pointer())); });
        StoryFbManage::changeFb.on(this, &DreamCheckBtns::selectStoryFb);
        StoryFbManage::updateStoryFb.on(this, &DreamCheckBtns::selectStoryFb);
        // The signals report later changes, so the first state has to be set here.
        selectStoryFb();
    }

    void dispose(bool flag = false) override {
        // Clears the mode so that it does not carry over to the next page. The test keeps a
        // repeated dispose from wiping a mode that has been chosen since.
        if (!disposed()) CustomPools::storyFbRoles().selectedMode = 0;
        UiPage::dispose(flag);
    }

    // The glows are switched only when the mode differs, so a running one is not restarted. CHANGE
    // is raised regardless, because the stage may have changed under the same mode and RightInfo
    // must still redraw.
    void select(int32_t mode) {
        if (std::exchange(CustomPools::storyFbRoles().selectedMode, mode) != mode) {
            (mode == NIGHTMARE ? goodGlow_ : badGlow_)->stop();
            (mode == NIGHTMARE ? badGlow_ : goodGlow_)->play();
        }
        dispatch(events::CHANGE);
    }

private:
    Ref<BaseEffect> addGlow(std::string_view name, const Area& picture) {
        constexpr uint32_t rate = 5;
        const Point centre{picture.x + picture.width / 2, picture.y + picture.height / 2};
        const auto glow = add<BaseEffect>(toInt(layout().number(name)), centre, rate, -1, 0, 0);
        // Starts out stopped; select plays the glow of the chosen mode.
        glow->stop();
        return glow;
    }

    void selectStoryFb() {
        const stores::StoryFbRoles& story = CustomPools::storyFbRoles();
        const auto* const record = story.stories.get(story.selectedID);
        // The sweet dream is open only when the stage has a record with a state above 0.
        hasSweetDream_ = record && record->state > 0;
        good_->show(styledIcon(hasSweetDream_ ? "GoodDream2" : "GoodDream1"));
        // A stored sweet dream survives a change of stage only if the new stage has it open.
        // Otherwise the choice falls back to the nightmare, as it does when no valid mode is
        // stored.
        select(hasSweetDream_ && story.selectedMode == SWEET_DREAM ? SWEET_DREAM : NIGHTMARE);
    }

    // Where the pictures overlap, the sweet dream wins while it is open. While it is closed, such
    // a tap can still reach the nightmare, and a tap on the sweet dream alone does nothing.
    void tap(Point finger) {
        if (hasSweetDream_ && good_->covers(finger)) return select(SWEET_DREAM);
        if (bad_->covers(finger)) select(NIGHTMARE);
    }

    Ref<FittedImage> good_, bad_;
    Ref<BaseEffect> goodGlow_, badGlow_;
    bool hasSweetDream_ = false;
};

namespace {

// Null when the configuration has no stage for the stored id, so callers must test the result.
const StoryStaticVo* selectedStage() {
    return config::StoryFbStaticConfig::getCfgById(uint32_t(CustomPools::storyFbRoles().selectedID));
}

// Null, after a hint if one is due, when there is none.
const StoryStaticVo* chosenStage() {
    if (CustomPools::storyFbRoles().selectedID <= 0) hint("请先选择副本");
    return selectedStage();
}

bool lacksMap(const StoryStaticVo& stage) {
    // The full package skips the file check; other packages may have to fetch a map first.
    return GameConfig::GAMETYPE != update::Environment::FULL &&
           !config::Pools::resource->fileExist(imageUrl("scene/" + stage.map + "/map"));
}

bool isEnterStep() {
    return GuideData::mainGuideStep == guide::GuideStepConst::GUIDE_CHALLANGE_ENTER;
}

} // namespace

RightInfo::RightInfo(const Area& area) : UiPage(area) {}
// The header merely declares DreamCheckBtns, so the destructor is defined here, where the type is
// complete and modes_ can be released.
RightInfo::~RightInfo() = default;

double RightInfo::usualWidth() {
    // One margin lies to the left of the panel and two are its inner sides. Dreams 130 wide with a
    // margin of 10 need 160. This must change together with the cuts in construct.
    return DreamCheckBtns::size().x + 3 * Layout("challenge", "storyFb")["right"].number("margin");
}

void RightInfo::construct() {
    UiPage::construct();
    const Layout layout = Layout("challenge", "storyFb")["right"];
    const double margin = layout.number("margin");
    sweep_ = add<BlueButton2>("  扫 荡  ", fontSize());
    enter_ = add<YellowButton>("  进 入  ", fontSize());
    Area rest = area();
    rest.cutLeft(margin);
    // Space is taken from the bottom for the buttons, the dreams and the caption, and from the top
    // for the title. The story gets what remains, so a new part has to be cut before it.
    const Area buttons = rest.cutBottom(enter_->height() + margin);
    placeRow({sweep_, enter_}, 2 * margin).right(buttons).centreY(buttons);
    place(add<Background>("SubBg7")).fill(rest);
    rest = rest.inset(margin);
    title_ = add<UiLabel>(" ", layout.colour("titleColor"), layout.fontSize("titleSize"));
    title_->setName("stageTitle");
    place(title_).centre(rest.cutTop(title_->height()));
    modes_ = add<DreamCheckBtns>(rest.cutBottom(DreamCheckBtns::size().y));
    const auto caption = add<UiLabel>("选择模式：", colours::title, layout.fontSize("infoSize"));
    place(caption).left(rest).top(rest.cutBottom(caption->height()));
    story_ = addScrollText(*this, rest, uint32_t(layout.number("infoSize")));

    modes_->on(events::CHANGE, this, [this](Event&) { refresh(); });
    sweep_->onClick(this, &RightInfo::sweep);
    enter_->onClick(this, &RightInfo::enter);
    // At the tutorial's enter step, moving the guide on has the same effect as pressing the
    // button.
    GuideManager::nextGuide.on(this, [this] {
        if (isEnterStep()) enter();
    });
    // Needed for the first display, as a CHANGE raised while modes_ was being built came before
    // the listener above.
    refresh();
}

void RightInfo::setModeChange(int32_t mode) {
    if (mode == NIGHTMARE || mode == SWEET_DREAM) modes_->select(mode);
}

void RightInfo::pointAtEnter() {
    GuideView::show(*enter_, "点击这里进入副本", GUIDENAME, GuideView::RIGHT);
}

void RightInfo::refresh() {
    const int32_t mode = CustomPools::storyFbRoles().selectedMode;
    const StoryStaticVo* const stage = selectedStage();
    // Any mode other than the nightmare is titled and described as the sweet dream.
    title_->setText(!stage ? "剧情副本" : stage->name + "·" + (mode == NIGHTMARE ? "恶梦" : "美梦"));
    story_->setText(!stage ? "" : mode == NIGHTMARE ? stage->desSimple : stage->desHard);
    sweep_->setVisible(stage && StoryFbLogic::ifOpenSweep(int32_t(stage->id), mode));
}

void RightInfo::sweep() {
    stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    const StoryStaticVo* const stage = chosenStage();
    if (!stage || !StoryFbLogic::ifCanSweep(int32_t(stage->id), story.selectedMode)) return;
    // The stage and mode are stored before the signal and the window event, so that whoever
    // handles these finds them. sweepMode is a copy, which a later tap on the dreams does not
    // alter.
    story.curStoryStaticVo = stage;
    story.sweepMode = story.selectedMode;
    StoryFbManage::updateStoryFbStatic();
    net::raise(config::ChallengeEventLists::CHALLENGE_STORY_SWEEP_OPEN_WINDOW, StorySweepWindow::READY);
}

void RightInfo::enter() {
    if (!isFreeTo("进入副本")) return;
    const StoryStaticVo* const stage = chosenStage();
    if (!stage) return;
    // Leaves before the tutorial is touched, so its step is still waiting when the player comes
    // back with the map.
    if (lacksMap(*stage)) return update::LitePackage::fix();
    if (isEnterStep()) {
        // Takes away the highlight that pointAtEnter put up under the same name.
        GuideView::hide(GUIDENAME);
        GuideData::advance();
    }
    const auto id = int32_t(stage->id), mode = CustomPools::storyFbRoles().selectedMode;
    if (StoryFbLogic::ifCanEnter(id, mode)) StoryFbNetAction::requestEnterStoryFb(id, mode);
}

} // namespace modules::challenge
