// What the server's answers and pushes do to the guild store, and whom they tell.
#pragma once

namespace framework {
class Application;
}

namespace modules::guild {

// Results of guild actions, and the pushes about membership, contribution and level.
void addActionCommand(framework::Application& application);
// The guild's store, depot and skills.
void addServiceCommands(framework::Application& application);

// To be called whenever the hero's record may name another guild than before: forgets the old guild,
// and asks for the record of the new one.
void followHero();

} // namespace modules::guild
