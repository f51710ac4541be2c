/*
 * Draws the figures that only stand: one wears an effect at the height of its name to show a task
 * mark, the other carries a guild line over its name. Their records supply the names, and the
 * model table supplies the height of the statue's label. Both answer an idle state with direction
 * 0, whatever direction was asked for.
 */
#include "modules/scene/roles/Npc.h"

#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "modules/scene/commands/RoleStateCommands.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/RoleParts.h"
#include "platform/text/Markup.h"

namespace modules::scene {

using config::Pools;
using platform::make;

void NPC::showTask(uint32_t mark) {
    static constexpr int32_t effects[] = {0, 300001, 300002, 300003};
    // Marks run from 0 to 3; anything larger is dropped before it can index the table. With 2
    // shown, a 1 or another 2 changes nothing.
    if (disposed() || mark >= std::size(effects) || (mark != 0 && mark <= task_)) return;
    task_ = mark;
    // The old effect goes before a new one is made, so two marks never lie over each other.
    if (const auto before = std::move(effect_)) removeChild(before.get());
    if (mark == 0) return;
    effect_ = make<engine::SimpleEffect>(config::LiteHandler::effectInstead(effects[mark]));
    effect_->setY(nameLabel()->y());
    addElement(effect_);
    effect_->show();
}

std::string NPC::showname() const {
    const config::BaseVo* const record = data();
    const auto* const info = record ? Pools::staticData().npcInfo.find(record->type) : nullptr;
    return info ? platform::escapeMarkup(info->title) : "";
}

void NPC::idel(uint32_t, engine::StateVars) {
    body().activate(engine::Actions::STAND, 0, true);
}

void Portrait::initilize() {
    unityLabel_ = make<engine::TitleField>();
    if (const auto* const record = dynamic_cast<config::PlayerVo*>(data()))
        unityLabel_->setHtmlText(getUntiyName(*record));
    addElement(unityLabel_);
    Animal::initilize();
    updateName();
}

void Portrait::updateName() {
    Animal::updateName();
    // Negative y is up: a model 120 tall gets its name at -120 and the guild line at -138.
    if (const auto* const model = Pools::staticData().modelInfo.find(body().id()))
        nameLabel()->setY(-model->tall);
    // The guild line exists only after initilize() has made it, and the name may be updated
    // earlier.
    if (unityLabel_) unityLabel_->setY(nameLabel()->y() - UNITY_LINE);
}

std::string Portrait::showname() const {
    const config::BaseVo* const record = data();
    return record ? AnimalLogic::getPortraitName(*record) : "";
}

void Portrait::idel(uint32_t, engine::StateVars) {
    body().activate(engine::Actions::STAND, 0, true);
}

} // namespace modules::scene
