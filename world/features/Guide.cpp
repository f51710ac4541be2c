// The tutorial: the order of its steps, what ends each of them, and the gifts that they present.

#include "world/features/Guide.h"

#include "world/Feature.h"
#include "world/features/Dungeons.h"
#include "world/features/Skills.h"
#include "world/features/Tasks.h"
#include "world/features/Theater.h"

namespace world {

namespace {

constexpr int32_t guideData = 9999; // the kind of temporary data
constexpr int32_t mainScript = 1980, petScript = 1981;
constexpr int32_t firstTask = 1001, dungeonTask = 1013;
constexpr int32_t leavingDungeon = 38, mainFinished = 49, petFinished = 13;
constexpr int32_t firstWeapon = 4, weaponSlot = 4; // the step that gives it, and where it is worn

struct Gift {
    enum Kind { none, item, skill } kind = none;
    int32_t forMan = 0, forWoman = forMan;

    int32_t of(const Player& player) const { return player.role->sex == 0 ? forMan : forWoman; }
};

struct Step {
    int32_t number;
    bool byScript; // the client's request ends it
    // A task that ends the step when it reaches the state.
    int32_t task = 0;
    TaskState state = TaskState::open;
    Gift gift = {};
};

constexpr Step asked(int32_t number, Gift gift = {}) {
    return {number, true, 0, TaskState::open, gift};
}
constexpr Step untilAccepted(int32_t number, int32_t task) {
    return {number, false, task, TaskState::accepted};
}
constexpr Step untilHandedIn(int32_t number, int32_t task) {
    return {number, false, task, TaskState::handedIn};
}
constexpr Step orAsked(Step step) {
    step.byScript = true;
    return step;
}

// In the order of play.
constexpr Step mainLine[] = {
    asked(0), // the first picture
    untilHandedIn(1, 1001),
    untilAccepted(2, 1002),
    untilHandedIn(3, 1002), // the tracking panel
    asked(4, {Gift::item, 141001, 142001}),
    untilHandedIn(5, 1003),
    asked(6, {Gift::skill, 1001, 1004}),
    untilHandedIn(7, 1004),
    asked(8, {Gift::item, 120001}),
    untilHandedIn(9, 1005),
    asked(10), // pet cards open
    asked(11),
    asked(12),
    untilHandedIn(13, 1006),
    asked(14, {Gift::item, 130001}),
    untilHandedIn(15, 1007),
    untilHandedIn(16, 1008),
    asked(17, {Gift::skill, 1002, 1005}),
    orAsked(untilHandedIn(18, 1009)),
    untilHandedIn(19, 1009), // using a skill
    asked(20, {Gift::item, 180001}),
    untilHandedIn(21, 1010),
    asked(22), // mounts open
    asked(23),
    asked(24),
    untilHandedIn(25, 1011),
    asked(26, {Gift::skill, 1003, 1006}),
    asked(27),
    untilAccepted(28, 1012),
    asked(41), // buying potions
    asked(42),
    asked(43),
    orAsked(untilAccepted(44, 1013)),
    untilAccepted(29, 1013),
    asked(30), // the story dungeon
    asked(31),
    asked(32),
    asked(33),
    asked(34), // auto-play
    asked(35),
    asked(36),
    asked(37),
    asked(38), // leaving the dungeon
    asked(39), // strengthening opens
    asked(40),
    asked(45, {Gift::item, 170001}),
    untilHandedIn(46, 1015),
    asked(47, {Gift::item, 190001}),
    orAsked(untilHandedIn(48, 1016)), // jumping
};

struct Setting {
    bool off = false; // new roles start past the tutorial
};

struct Connection {
    bool onMap = false, wasThere = false; // in this connection, and in any
};

struct Listeners {
    std::multimap<int32_t, World::Handler> main, pet;
};

// The end of the table once the line is finished.
const Step* find(int32_t number) {
    return std::ranges::find(mainLine, number, &Step::number);
}

const Step* currentStep(Player& player) {
    const Step* const step = find(guideSteps(player).main);
    return step == std::end(mainLine) ? nullptr : step;
}

void tell(const std::multimap<int32_t, World::Handler>& listeners, int32_t step, Player& player) {
    const auto [first, last] = listeners.equal_range(step);
    for (auto entry = first; entry != last; ++entry) entry->second(player);
}

void enter(Player& player, GuideSteps steps) {
    if (const Step* const step = find(steps.main); step != std::end(mainLine)) {
        if (step->gift.kind == Gift::item) giveItem(player, step->gift.of(player));
        if (step->gift.kind == Gift::skill) teachSkill(player, step->gift.of(player));
    }
    tell(player.world.state<Listeners>().main, steps.main, player);
    setTempData(player, guideData, {steps.main, steps.pet});
}

bool isDone(Player& player, const Step& step) {
    return step.task != 0 && taskState(player, step.task) >= step.state;
}

// Steps whose task the player has done ahead of the tutorial are left out.
void leave(Player& player, const Step* step) {
    do ++step;
    while (step != std::end(mainLine) && isDone(player, *step));
    enter(player, {step == std::end(mainLine) ? mainFinished : step->number, guideSteps(player).pet});
}

// The client may ask more often than needed; a step that waits for a task ignores that. So does leaving the
// dungeon before it is won, which resume() takes up.
void advanceMainLine(Player& player, const Params&) {
    constexpr int32_t openingPlot = 12301;
    const Step* const step = currentStep(player);
    if (!step || !step->byScript) return;
    if (step->number == leavingDungeon && !isReadyToHandIn(player, dungeonTask)) return;
    if (step != mainLine) return leave(player, step);
    // A cut-scene follows the first picture.
    playPlot(player, openingPlot, [step](Player& watcher) {
        if (currentStep(watcher) == step) leave(watcher, step);
    });
}

void advancePetLine(Player& player, const Params&) {
    const GuideSteps steps = guideSteps(player);
    if (steps.pet >= petFinished) return;
    tell(player.world.state<Listeners>().pet, steps.pet + 1, player);
    setTempData(player, guideData, {steps.main, steps.pet + 1});
}

// Every role starts with its skills, except that the tutorial wants to teach them.
void forgetUntaughtSkills(Player& player) {
    for (const Step* step = currentStep(player); step && ++step != std::end(mainLine);)
        if (step->gift.kind == Gift::skill)
            std::erase_if(player.skills, [&](const auto& skill) {
                return skill->id == step->gift.forMan || skill->id == step->gift.forWoman;
            });
}

// Puts the player at a step, with the main tasks as far as he would have got by then.
void jumpTo(Player& player, GuideSteps steps) {
    const Step* const current = find(steps.main);
    Step reached = untilAccepted(0, firstTask);
    for (const Step* step = mainLine; step != current; ++step)
        if (step->task != 0 && (!step->byScript || current == std::end(mainLine))) reached = *step;
    // These two steps follow the player's answer in a task dialog.
    if (steps.main == 19) reached = untilAccepted(19, 1009);
    if (steps.main == 29) reached = untilHandedIn(29, 1012);
    setChain(player, reached.task, reached.state);
    // Each of these tasks pays one level.
    const int32_t level = 1 + reached.task - firstTask + (reached.state == TaskState::handedIn);
    if (current != std::end(mainLine)) setLevel(player, std::max(player.role->level, level));
    const Step& weapon = *find(firstWeapon);
    if (&weapon < current && !wornItem(player, weaponSlot))
        equip(player, *giveItem(player, weapon.gift.of(player)));
    enter(player, steps);
}

void logIn(Player& player) {
    if (player.world.state<Setting>().off && guideSteps(player).main == 0)
        jumpTo(player, {mainFinished, petFinished});
    forgetUntaughtSkills(player);
    player.state<Connection>().onMap = false;
}

// The client cannot take up some steps again once their dungeon or their pop-up is gone. Returns the steps at
// which the tutorial goes on for a player who enters a map.
GuideSteps stepsToGoOnAt(Player& player, bool newConnection) {
    constexpr int32_t beforeDungeon = 30, afterDungeon = 45;
    constexpr int32_t firstInDungeon = 34, backFromDungeon = 39;
    constexpr int32_t firstCardShown = 1, drawnCardShown = 8;
    GuideSteps steps = guideSteps(player);
    const bool leftEarly = steps.main >= firstInDungeon && steps.main <= leavingDungeon &&
                           !dungeonOf(player) && taskState(player, dungeonTask) == TaskState::accepted;
    if (leftEarly || (newConnection && steps.main == backFromDungeon))
        steps.main = isReadyToHandIn(player, dungeonTask) ? afterDungeon : beforeDungeon;
    if (newConnection && (steps.pet == firstCardShown || steps.pet == drawnCardShown)) ++steps.pet;
    return steps;
}

// A lost line hides the highlight and may have swallowed a request, so the step is begun again.
void resume(Player& player) {
    const Connection before = std::exchange(player.state<Connection>(), {true, true});
    if (!before.wasThere) return;
    const GuideSteps held = guideSteps(player), steps = stepsToGoOnAt(player, !before.onMap);
    if (steps.main != held.main) return enter(player, steps);
    const bool lostLine = !before.onMap && !hasAskedForTasks(player);
    const bool finished = steps.main == mainFinished && steps.pet == petFinished;
    if (steps.pet != held.pet || (lostLine && !finished))
        setTempData(player, guideData, {steps.main, steps.pet});
}

// guide=22, guide=22,5 with the pet step, or guide=done
void setSteps(Player& player, const Word& value) {
    const Params steps = value.text == "done" ? Params{mainFinished} : numbersOf(value);
    jumpTo(player, {steps[0], steps.size() > 1 ? steps[1] : petFinished});
}

} // namespace

GuideSteps guideSteps(Player& player) {
    const Params steps = tempData(player, guideData);
    return {steps[0], steps[1]};
}

void onMainStep(World& world, int32_t step, World::Handler listener) {
    world.state<Listeners>().main.emplace(step, std::move(listener));
}

void onPetStep(World& world, int32_t step, World::Handler listener) {
    world.state<Listeners>().pet.emplace(step, std::move(listener));
}

void addGuide(World& world) {
    world.script(mainScript, advanceMainLine);
    world.script(petScript, advancePetLine);
    world.addCommand("petstep", [](Player& player, Line&) { advancePetLine(player, {}); });
    onTaskChange(world, [](Player& player, int32_t) {
        if (const Step* const step = currentStep(player); step && isDone(player, *step)) leave(player, step);
    });
    world.addServerCommand("tutorial",
                           [&world](const std::string& word) { world.state<Setting>().off = word == "off"; });
    world.onLogin(logIn);
    world.onEnterMap(resume);
    world.heroOption("guide", setSteps);
    world.newcomer([](Player& player) { setTempData(player, guideData, {0, 0}); });
    world.veteran([](Player& player) { jumpTo(player, {mainFinished, petFinished}); });
}

} // namespace world
