// The smaller things that figures are made of: the icons of their buffs, the way they turn in a jump, what
// they say, and the picture of things that never move.
#pragma once

#include "engine/ImageUnit.h"
#include "engine/Move.h"
#include "engine/RoleManagers.h"
#include "platform/core/Clock.h"
#include "platform/display/Container.h"

namespace modules::scene {

using platform::Ref;

inline constexpr int UNITY_LINE = 18; // from a name up to the guild's line

// A row of small icons above the head. Two buffs do more: one lets the name flash, one hides the mount.
class AdvanceBuffManager final : public engine::BuffManager {
public:
    static constexpr int32_t FLASHING_NAME = 54003;
    static constexpr int32_t HIDE_MOUNT = 12099;
    static constexpr int WIDTH = 16, GAP = 3;

    using BuffManager::BuffManager;
    // Lays the row out again, after the head has moved.
    void sortBuff() override;

protected:
    void addHandler(int buffId) override;
    void removeHandler(int buffId) override;
    Ref<engine::GameUnit> createBuff(int buffId) override;
};

// Keeps a jumping role facing its landing point, however the arc bends.
class AdvanceMove final : public engine::Move {
public:
    using Move::Move;
    void countJumpDir(platform::Point from, platform::Point to);
    uint32_t getDir() const override;

private:
    uint32_t jumpDir_ = 0;
};

// Words in a bubble, for some seconds. Its owner places it.
class ChatBubble final : public platform::Container {
public:
    void construct() override;
    // Markup; a new text takes the place of the one that is shown.
    void showText(std::string_view text, int64_t milliseconds = 3000);
    bool showing() const { return timer_ != 0; }
    platform::Callback<> timeOut; // the words are gone
    void dispose(bool flag = false) override;

private:
    void onTimeout();

    platform::Clock::Timer timer_ = 0;
};

// A picture whose middle lies on its owner's place, moved as the table of models says.
class CustomImageUnit final : public engine::ImageUnit {
public:
    CustomImageUnit(int32_t skin, std::string folder) : ImageUnit(skin, std::move(folder)) {}
    // With the flag its picture leaves the cache, too.
    void dispose(bool flag = false) override;

protected:
    void onLoadComplete(const std::string& url) override;

private:
    std::string url_;
};

} // namespace modules::scene
