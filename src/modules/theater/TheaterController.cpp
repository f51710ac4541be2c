// Starts, skips and ends cut-scenes.
#include "config/CommonData.h"
#include "config/Layers.h"
#include "config/events/AutoPlayEvent.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/ScriptEvent.h"
#include "engine/Camera.h"
#include "engine/Canvas.h"
#include "engine/EffectScene.h"
#include "framework/Application.h"
#include "modules/guide/GuideData.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/roles/Hero.h"
#include "modules/theater/Theater.h"
#include "modules/theater/TheaterDatas.h"
#include "modules/theater/views/Curtain.h"
#include "modules/update/Environment.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "widgets/Neighbours.h"

namespace modules::theater {

using config::PlayerActionEvents;
using config::Pools;
using config::ScriptEvent;
using scene::SceneController;
using stores::CustomPools;

// The cut-scene that ScriptEvent::MSG_SCRIPT_START asks for.
struct PlotCommandVo : platform::Object {
    int32_t result = 0;
    int32_t id = 0; // of the plot
    int32_t luaId = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0;
};

namespace {

constexpr int32_t tutorialPlot = 10111;

// A plot that the table lacks has no scenes and no scripts, and can be skipped.
Ref<config::ScriptMapVo> rowOf(int32_t plot) {
    // The table's row is used as it is, so it must not be changed here.
    if (auto* const row = CustomPools::scripts().scriptmap.find(plot)) return Ref<config::ScriptMapVo>(row);
    const auto row = make<config::ScriptMapVo>();
    row->id = plot;
    row->skip = 1;
    return row;
}

void continueTutorial() {
    using guide::GuideData;
    using Step = guide::GuideStepConst;
    // A reference, so the tests below see the step as the first block has left it, and one call
    // can pass through more than one of them.
    auto& step = GuideData::mainGuideStep;
    if (step == Step::GUIDE_CHALLANGE_ENTER) {
        GuideData::advance();
        ++step;
    }
    if (step == Step::GUIDE_CHALLANGE_PROGRESS) net::raise(UiEvent::SHOW_AUTOPLAY_GUIDE);
    if (step == Step::GUIDE_OPEN_SETUP || step == Step::GUIDE_START_AUTOPLAY)
        net::raise(config::AutoPlayEvent::OPEN_AUTOPLAY);
}

// The layers are hidden by their opacity, since the window managers show the roles whenever a window closes.
void showWorld(bool shown) {
    Pools::roleCanvas->setAlpha(shown ? 1 : 0);
    Pools::effects->setAlpha(shown ? 1 : 0);
    net::raise(UiEvent::MSG_UI_VISIBLE, shown);
    scene::Hero* const hero = SceneController::currentHero();
    if (hero) hero->setlock(!shown);
    // When the world is hidden the camera is left alone, because the cast points it at its own
    // actor.
    if (hero && shown) Pools::camera->lookAt(hero);
}

// Reads five parameters: the plot's number first, then luaId and three more. From here a plot
// ordered by the server takes the same way as any other request.
void playPlot(const net::PlayerSmallActionReceiveVo& answer) {
    const auto plot = make<PlotCommandVo>();
    plot->id = answer.params[0];
    plot->luaId = answer.params[1];
    plot->param1 = answer.params[2];
    plot->param2 = answer.params[3];
    plot->param3 = answer.params[4];
    net::raise(ScriptEvent::MSG_SCRIPT_START, plot);
}

class TheaterController final : public framework::Observer {
public:
    framework::EventList localEvents() override {
        return {handles(ScriptEvent::MSG_SCRIPT_START, &TheaterController::request),
                handles(ScriptEvent::MSG_SCRIPT_SKIP, &TheaterController::endScenes),
                handles(ScriptEvent::MSG_SCRIPT_DISTORY, &TheaterController::destroy),
                handles(ScriptEvent::MSG_SCRIPT_LEAVE, &TheaterController::leave),
                handles(PlayerActionEvents::CHANGE_SCENE, &TheaterController::onMapLeft),
                handles(PlayerActionEvents::CHANGE_SCENE_COMPLETE, &TheaterController::onMapEntered),
                handles(config::Messages::MSG_LOGIN_OUT, &TheaterController::onLogout)};
    }

    bool isPlaying() const { return plot_ != nullptr; }

private:
    void request(Ref<PlotCommandVo> command) {
        if (!command) return;
        // In other environments no scene is played. The end script still runs and the tutorial
        // moves on, so the player's progress does not hang on the cut-scene.
        if (GameConfig::GAMETYPE != update::Environment::FULL) {
            net::runScript(rowOf(command->id)->endScriptID);
            return continueTutorial();
        }
        waiting_.push_back(command->id);
        startNext();
    }

    // A plot waits for the one before it, and for the map that the hero is entering.
    void startNext() {
        // A plot that cannot start stays in the queue. This is called again when a cut-scene
        // finishes and when the hero has entered a map, so nothing needs to poll.
        if (plot_ || waiting_.empty() || config::CommonData::isTransing || !SceneController::currentHero())
            return;
        plot_ = rowOf(waiting_.front());
        waiting_.pop_front();
        scene::AutoPlay::stop();
        scene::Seek::holdUp();
        localDispatch(UiEvent::CLOSE_ALL_WINDOW);
        // Comes before the cast is made, which then takes the camera to the hero's actor.
        showWorld(false);
        cast_ = make<Cast>();
        curtain_ = make<Curtain>(plot_->skip != 0);
        // Index 0 puts the curtain beneath everything else on this layer, including the pages and
        // films that the actions add on top.
        config::Layers::get(config::Layers::UI)->addChildAt(curtain_, 0);
        // The scenes begin when the curtain calls back. Until then theater_ is null, so a request
        // to skip has no effect.
        curtain_->start({this, &TheaterController::playScenes});
    }

    void playScenes() {
        if (plot_->startScriptID != 0) net::runScript(plot_->startScriptID);
        theater_ = make<Theater>(CustomPools::scripts().getScript(plot_->theaterID), cast_,
                                 Callback<>(this, &TheaterController::endScenes));
    }

    // Does nothing while the bars move.
    void endScenes() {
        // The natural end and a skip both arrive here. Whichever comes first takes theater_ away,
        // and the other finds nothing to do.
        if (!theater_) return;
        std::exchange(theater_, nullptr)->dispose();
        curtain_->end({this, &TheaterController::restoreMap});
    }

    // The hero is released only on his own ground, since the end script may send him walking.
    void restoreMap() {
        // Set before the load begins, so that onMapLeft can finish the cut-scene if the hero
        // changes maps before his ground is back.
        restoringMap_ = true;
        cast_->restoreMap({this, &TheaterController::finish});
    }

    void finish() {
        // Keeps the row beyond tearDown, which clears plot_, for the tutorial test below.
        const auto plot = plot_;
        if (plot->endScriptID != 0) net::runScript(plot->endScriptID);
        tearDown();
        scene::Seek::resume();
        if (plot->id == tutorialPlot) continueTutorial();
        // Must follow tearDown, because startNext does nothing while plot_ is set.
        startNext();
    }

    void tearDown() {
        plot_ = nullptr;
        restoringMap_ = false;
        // The theater goes before the cast, since disposing its actions may still touch actors and
        // effects on the canvas.
        if (theater_) std::exchange(theater_, nullptr)->dispose();
        drop(curtain_);
        std::exchange(cast_, nullptr)->dispose();
        // Comes last, so the camera returns to the hero after the cast has let go of it.
        showWorld(true);
    }

    void destroy() {
        // Emptied first, so that finish, which runs after the curtain, finds no further plot to
        // start.
        waiting_.clear();
        endScenes();
        leave();
    }

    // The hero shows his own body again when his figure is made anew.
    void leave() {
        // The flag is taken and cleared in one step, so the look is reset once, and not at all if
        // no action changed it.
        if (std::exchange(TheaterDatas::getInstance().useAvator, false))
            CustomPools::customRoles().update(stores::heroId(), "avator", 0);
    }

    void onMapLeft() {
        // The new map makes the load of the old ground pointless, so the cut-scene is finished
        // here without waiting for it.
        if (restoringMap_) return finish();
        // Without this, the end of the cut-scene would load a ground over the map that the hero
        // has just entered.
        if (cast_) cast_->forgetMap();
    }

    // The hero has a new figure, which is unlocked and has the camera.
    void onMapEntered() {
        if (!plot_) return startNext();
        // Locks the new figure and hides the layers again; restoreFocus then takes the camera back
        // to the actor in focus.
        showWorld(false);
        cast_->restoreFocus();
    }

    void onLogout() {
        waiting_.clear();
        // Unlike finish, this sends no end script and starts no further plot.
        if (plot_) tearDown();
    }

    std::deque<int32_t> waiting_;
    Ref<config::ScriptMapVo> plot_; // null between cut-scenes
    Ref<Cast> cast_;
    Ref<Curtain> curtain_;
    Ref<Theater> theater_; // null while the bars move
    bool restoringMap_ = false;
};

} // namespace

void addController(framework::Application& application) {
    const auto controller = make<TheaterController>();
    // The function is stored outside the controller, so it holds it weakly and answers false once
    // the controller is gone.
    widgets::Neighbours::isCutScenePlaying = [theatre = Weak<TheaterController>(controller.get())] {
        const auto playing = theatre.lock();
        return playing && playing->isPlaying();
    };
    application.addObserver(controller);
    using Small = net::PlayerSmallActionType;
    net::SmallActions::handlers[Small::MSG_SMALL_ACTION_SHOWCLIENTCARTOON].on(&application, playPlot);
    net::SmallActions::handlers[Small::THEATER_DISTORY].on(
        &application, [] { net::raise(ScriptEvent::MSG_SCRIPT_DISTORY); });
}

} // namespace modules::theater
