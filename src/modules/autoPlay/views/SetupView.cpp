/*
 * Lays out four sections of switches and sliders that are bound directly to the fields of
 * SetupData. A change writes the field first and then runs the function given for it, which passes
 * the value on to the scene or the sound. Some of these functions change further flags, so after
 * each toggle every switch on the page is set again from its flag.
 */
#include "modules/autoPlay/views/SetupView.h"

#include "config/events/AutoPlayEvent.h"
#include "modules/autoPlay/AutoNetAction.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/fireworks/FireworksManager.h"
#include "modules/sound/SoundManager.h"
#include "stores/SetupData.h"
#include "stores/Store.h"

namespace modules::autoPlay {

using scene::Hideable;
using sound::SoundManager;
using stores::SetupData;

namespace {

// Mounts and friendly players go and come with them, but for friendly players that were hidden before.
void hideOtherPlayers(bool hide) {
    // Kept in a store and not in the page, so the earlier choice is still known when the page has
    // been closed and opened again.
    struct Before {
        bool hidFriends = false;
    };
    bool& hidFriends = stores::theStore<Before>().hidFriends;
    if (hide) hidFriends = SetupData::isHidePet;
    // Hiding sets the flag and leaves the memory alone, as the right side is not evaluated.
    // Showing uses the memory up: friends stay hidden only if they were hidden before and still
    // are. If they were visible before, hidFriends is false and they come back with the others.
    SetupData::isHidePet = hide || (std::exchange(hidFriends, false) && SetupData::isHidePet);
    SetupData::isHideMount = hide;
    Hideable::hidePlayer(hide);
    Hideable::hideMount(hide);
    Hideable::hidePet(SetupData::isHidePet);
    net::raise(UiEvent::HIDE_SHOW_PLAYER);
}

void hideAnimations(bool hide) {
    Hideable::hideEffect(hide);
    scene::FireworksManager::getInstance().testShowEffect();
}

// Switching the mode either way ends all hiding of monsters, mounts, pets and players. The old
// values are taken while all four flags are cleared, and only then does a pass run for each flag
// that was set. If just isHideMonster was set, only hideMonster(false) runs. Both events are
// raised in any case, after the passes.
void setLowFlow(bool on) {
    AutoNetAction::setLowFlow(on);
    // What a pass shows depends on all four.
    const bool monsters = std::exchange(SetupData::isHideMonster, false);
    const bool mounts = std::exchange(SetupData::isHideMount, false);
    const bool pets = std::exchange(SetupData::isHidePet, false);
    const bool players = std::exchange(SetupData::isHideRole, false);
    if (monsters) Hideable::hideMonster(false);
    if (mounts) Hideable::hideMount(false);
    if (pets) Hideable::hidePet(false);
    if (players) Hideable::hidePlayer(false);
    net::raise(UiEvent::HIDE_SHOW_PLAYER);
    net::raise(config::AutoPlayEvent::CHANGE_LOWFLOW);
}

} // namespace

void SetupView::construct() {
    constexpr double upperShare = 0.6;
    SettingsPage::construct();
    const double gap = layout_.gap();
    Area right = area().inset(gap);
    Area left = right.cutLeft(halved(right.width - gap), gap);
    // Taken before cutTop shortens the left column, and used for both columns so that their lower
    // sections start level. A height of 500 gives 300 to the upper ones.
    const double upperHeight = std::floor(left.height * upperShare);
    addDisplay(addSection("显示设置", left.cutTop(upperHeight, gap)));
    addSocial(addSection("社交设置", left));
    addSound(addSection("声音设置", right.cutTop(upperHeight, gap)));
    addLowFlow(addSection("低流量模式", right));
}

void SetupView::addDisplay(const Area& section) {
    stack(
        {addFlag(section, "隐藏其他玩家", "hidePlayers", SetupData::isHideRole, hideOtherPlayers),
         addFlag(section, "隐藏所有怪物", "hideMonsters", SetupData::isHideMonster, Hideable::hideMonster),
         addFlag(section, "隐藏友方玩家", "hideFriends", SetupData::isHidePet, Hideable::hidePet),
         addFlag(section, "隐藏场景动画", "hideAnimations", SetupData::isHideSceneAnimation, hideAnimations)},
        section);
}

void SetupView::addSocial(const Area& section) {
    stack({addFlag(section, "允许其他人加好友", "allowFriends", SetupData::isAllowAddFriend),
           addFlag(section, "自动同意组队邀请", "agreeToTeams", SetupData::isAutoAgreeTeam)},
          section);
}

void SetupView::addSound(const Area& section) {
    stack({addFlag(section, "开启音乐", "music", SetupData::isBgSound,
                   [](bool on) { SoundManager::getInstance().setSceneSoundSwitch(on); }),
           addVolume(section, "musicVolume", SetupData::bgSoundVolume,
                     [](double volume) { SoundManager::getInstance().setSceneSoundVolume(volume); }),
           addFlag(section, "开启音效", "sounds", SetupData::isSound,
                   [](bool on) { SoundManager::getInstance().skillSoundSwitch = on; }),
           addVolume(section, "soundVolume", SetupData::soundVolume,
                     [](double volume) { SoundManager::getInstance().skillSoundVolume = volume; })},
          section);
}

void SetupView::addLowFlow(const Area& section) {
    stack({addFlag(section, "开启低流量模式", "lowFlow", SetupData::isLowFlow, setLowFlow),
           add<Paragraph>(section.width, "低流量模式将无法看到周围玩家任何行动，极大的节约流量",
                          colours::grey, fontSize(16))},
          section);
}

// The switch keeps a reference to the flag and switches_ a pointer to it, so the flag must outlive
// the page, as the static fields of SetupData do.
Ref<CollectItem> SetupView::addFlag(const Area& section, const std::string& caption, std::string name,
                                    bool& flag, void (*apply)(bool)) {
    const auto item = addSwitch(section, caption, std::move(name), flag, [this, &flag, apply](bool on) {
        // Written before apply, because functions such as hideOtherPlayers may go on to change
        // other flags, and the loop below reads them all. Ticking "hidePlayers" thus ticks
        // "hideFriends" too.
        flag = on;
        if (apply) apply(on);
        // One setting may have changed others.
        for (const auto& [other, value] : switches_) other->setIfSelect(*value);
    });
    switches_.emplace_back(item, &flag);
    return item;
}

Ref<AutoSlider> SetupView::addVolume(const Area& section, std::string name, double& volume,
                                     void (*apply)(double)) {
    const auto slider = add<AutoSlider>(section.width);
    slider->setName(std::move(name));
    // Set before the listener is attached, so that showing the stored volume does not count as a
    // change. The listener holds a plain pointer, since a Ref would let the slider keep itself
    // alive. Unlike in addFlag, apply is called untested and must not be null.
    slider->setPos(volume);
    slider->on(events::CHANGE, this, [slider = slider.get(), &volume, apply](Event&) {
        volume = slider->pos();
        apply(volume);
    });
    return slider;
}

} // namespace modules::autoPlay
