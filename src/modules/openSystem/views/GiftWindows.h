// The pop-ups for a piece of equipment, a skill and a pet card that the hero has been given.
#pragma once

#include "modules/openSystem/views/GainWindow.h"

namespace modules::openSystem {

// A picture in the square of an item.
class GiftIcon;

class GetEquipWindow final : public GainWindow {
public:
    static constexpr std::string_view NAME = "GetEquipWindow";

    GetEquipWindow();
    ~GetEquipWindow() override;
    void construct() override;
    void addItem(int32_t itemType);

    std::function<void()> closed;

private:
    void onClosing() override;

    Ref<MarkupLabel> name_, bonus_;
    Ref<GiftIcon> icon_;
};

// When it closes, the skill's icon flies to the skill bar.
class GetSkillWindow final : public GainWindow {
public:
    static constexpr std::string_view NAME = "GetSkillWindow";

    GetSkillWindow();
    ~GetSkillWindow() override;
    void construct() override;
    void addItem(int32_t skillId);

private:
    void onClosing() override;

    int32_t skillId_ = 0;
    Ref<MarkupLabel> text_;
    Ref<GiftIcon> icon_;
};

// When it closes, the pet line of the tutorial moves on.
class GetPetWindow final : public GainWindow {
public:
    static constexpr std::string_view NAME = GetEquipWindow::NAME;

    GetPetWindow() : GainWindow("GetEquipBg") {}
    void construct() override;

private:
    void onClosing() override;
};

} // namespace modules::openSystem
