/*
 * Shows a monster with its name, guild line and speech bubble, taking what it needs from the
 * static row for its type. The name's colour depends on the hero's level, so it is remembered and
 * compared when that level may have changed. Talking is driven by advanceTime(), which counts
 * calls and now and then lets speak() choose a line. Monsters that stand still show one and the
 * same action whether idle or dead.
 */
#include "modules/scene/roles/Monster.h"

#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "modules/scene/commands/RoleStateCommands.h"
#include "modules/scene/roles/NameColor.h"
#include "platform/core/Numbers.h"
#include "platform/core/Random.h"
#include "platform/text/Markup.h"
#include "stores/Hero.h"

namespace modules::scene {

using config::PlayerVo;
using config::Pools;
using platform::make;

const config::MonsterInfoVo* Monster::info() const {
    const config::BaseVo* const record = data();
    return record ? Pools::staticData().monsterInfo.find(record->type) : nullptr;
}

bool Monster::isBig() const {
    const auto* const row = info();
    return row && row->monsterType > 0;
}

bool Monster::isStand() const {
    const auto* const row = info();
    return row && row->isStand != 0;
}

void Monster::construct() {
    Role::construct();
    if (const auto* const row = info()) chatType_ = row->chatType;
    unityLabel_ = make<engine::TitleField>();
    addElement(unityLabel_);
    // The guild label must exist by now, since updateName() also fills and places it.
    updateName();
}

std::string Monster::showname() const {
    const auto* const record = dynamic_cast<PlayerVo*>(data());
    if (!record) return "";
    // A name of its own goes before the title in the table; the title is left unpainted.
    if (record->name.empty()) {
        const auto* const row = info();
        return row ? platform::escapeMarkup(row->title) : "";
    }
    const std::string name = platform::escapeMarkup(record->name);
    if (record->type == 9204 || record->type == 9205) { // towers: is it an own one?
        const PlayerVo* const hero = stores::hero();
        return NameColor::paint(hero && hero->unityId == record->unityId ? "ff0000" : "ffffff", name);
    }
    // Kept for refreshName(), which compares it with the colour for the hero's level of that
    // moment.
    colour_ =
        record->type == 9216 ? NameColor::getPlayerColor(id()) : NameColor::getMonsterColor(record->level);
    return NameColor::paint(colour_, name);
}

void Monster::updateName() {
    Role::updateName();
    refreshUnityName();
}

void Monster::refreshName() {
    const config::RoleVo* const record = role();
    // For a monster of level 50, a hero going from 59 to 60 changes the lead from 9 to 10 and the
    // colour from ffe940 to ffcc33, so the name is drawn again. From 60 to 61 nothing happens.
    if (record && NameColor::getMonsterColor(record->level) != colour_) updateName();
}

void Monster::refreshUnityName() {
    const auto* const record = dynamic_cast<PlayerVo*>(data());
    if (record) unityLabel_->setHtmlText(getUntiyName(*record));
    // Measured from the name label, so the name has to be placed first, as updateName() does.
    unityLabel_->setY(nameLabel()->y() - UNITY_LINE);
}

void Monster::advanceTime(double seconds) {
    Role::advanceTime(seconds);
    if (chatType_ != 0 && !disposed() && speech_.hasArrival()) speak();
}

void Monster::speak() {
    // One try in ten speaks, and tries come every 300 calls of advanceTime(), so a line comes
    // about once in 3000 calls.
    if ((bubble_ && bubble_->showing()) || platform::randomBelow(10) != 0) return;
    const auto& lines = Pools::staticData().notice;
    const config::NoticeVo* const block = lines.find(chatType_);
    if (!block) return;
    const int count = platform::toInt(platform::parseNumber(block->position));
    // The first row of a block holds the number of its lines as text. With chatType_ 100 and a
    // position of "3", one of the rows 100, 101 and 102 is chosen.
    const config::NoticeVo* const line = lines.find(chatType_ + platform::randomBelow(count));
    if (!line) return;
    if (!bubble_) {
        bubble_ = make<ChatBubble>();
        addElement(bubble_);
    }
    bubble_->showText(line->info);
    // Width and height depend on the text, so this follows showText(). A bubble 101 wide starts at
    // -51, which centres it over the monster.
    bubble_->moveTo(-std::ceil(bubble_->width() / 2), nameLabel()->y() - bubble_->height());
}

void Monster::idel(uint32_t dir, engine::StateVars vars) {
    isStand() ? body().activate(engine::Actions::STAND, 0, true) : Role::idel(dir, vars);
}

void Monster::dead(uint32_t dir, engine::StateVars vars) {
    isStand() ? body().activate(engine::Actions::STAND, 0, true) : Role::dead(dir, vars);
}

} // namespace modules::scene
