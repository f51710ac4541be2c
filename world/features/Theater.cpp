/*
 * Has the client play cut-scenes and runs what should follow them. playPlot stores the follow-up
 * in the player's state under the plot's id, then tells the client to start; the script that marks
 * the plot's end takes the follow-up out again and calls it. An elder's dialogue choice, a task
 * accepted on a certain map and a command start plots here.
 */
#include "world/features/Theater.h"

#include "world/Feature.h"
#include "world/features/Dialogs.h"
#include "world/features/Tasks.h"

namespace world {

namespace {

// As in resources/features/field/tables/scriptmap.txt.
constexpr int32_t startScripts[] = {12311};
// A plot that isn't listed here never gets its follow-up called.
constexpr struct { int32_t plot, script; } endScripts[] = {{12301, 12321}, {12302, 12322}, {12303, 12323}};

constexpr int32_t elder = 201, mountainPlot = 12301;
constexpr int32_t lastBattle = 1017, poolMap = 1002, poolPlot = 12302;

struct Plots {
    std::map<int32_t, World::Handler> running; // what follows each
};

} // namespace

void playPlot(Player& player, int32_t plot, World::Handler ended) {
    // Playing the same plot again before its end replaces the earlier follow-up.
    player.state<Plots>().running[plot] = std::move(ended);
    sendSmallAction(player, Small::MSG_SMALL_ACTION_SHOWCLIENTCARTOON, {plot});
}

void addTheater(World& world) {
    for (const int32_t script : startScripts) world.script(script, [](Player&, const Params&) {});
    for (const auto& end : endScripts)
        world.script(end.script, [plot = end.plot](Player& player, const Params&) {
            // Taken out before the call, so it runs once and may itself start the same plot again.
            const auto ended = player.state<Plots>().running.extract(plot);
            if (ended && ended.mapped()) ended.mapped()(player);
        });
    addChoice(world, elder,
              {Choice::ask, "山下出过什么事？", [](Player& player) { playPlot(player, mountainPlot); }});
    onTaskChange(world, [](Player& player, int32_t task) {
        // The listener also runs on handing in, hence the check of the state.
        if (task == lastBattle && taskState(player, task) == TaskState::accepted &&
            player.role->mapId == poolMap)
            playPlot(player, poolPlot);
    });
    world.addCommand(
        "plot", [](Player& player, Line& line) { playPlot(player, int32_t(line.number("a plot's id"))); });
}

} // namespace world
