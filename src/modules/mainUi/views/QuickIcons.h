// The round buttons of the skill bar. They act when they are pressed, not when they are released.
#pragma once

#include "widgets/CoolTimer.h"
#include "widgets/View.h"

namespace modules::mainUi {

// A picture cut to a circle, in a rim, with a cool-down sweep.
class QuickIcon : public UiButton {
public:
    struct Look {
        std::string_view normal = "SkillBgNormal", down = "SkillBgDown", rim = "SkillRim";
        std::string_view circle = "skillCircle"; // the layout value with the picture's radius
    };
    QuickIcon() : QuickIcon(Look()) {}
    explicit QuickIcon(const Look& look) : UiButton(skin(look.normal), skin(look.down)), look_(look) {}
    void construct() override;

    // Starts the sweep. Without `force`, one that is running goes on.
    void run(double milliseconds, bool force = true);
    void stopCD() { sweep_->stop(); }
    void setEnabled(bool flag) override;

protected:
    virtual void selected() = 0;
    void setIcon(const std::string& name);

    Ref<CoolTimer> sweep_;

private:
    void mouseDownHandler() override;
    void mouseUpHandler() override;

    Look look_;
    Ref<Image> image_;
};

// Starts auto-combat, with the selected role as the first target.
class BigQuickIcon final : public QuickIcon {
public:
    BigQuickIcon() : QuickIcon({"BigQuickIcon", "BigQuickIconDown", "BigQuickRim", "attackCircle"}) {}
    void construct() override;

private:
    void selected() override;
};

// Uses one of the hero's skills.
class SkillQuickIcon : public QuickIcon {
public:
    using QuickIcon::QuickIcon;
    void construct() override;

    void create(int32_t skillId);
    int32_t skillID() const { return skillId_; }

protected:
    void selected() override;

    int32_t skillId_ = 0;

private:
    std::optional<int64_t> lastPress_;
};

// Uses the battle skill of the hero's pet card.
class PickQuickIcon final : public SkillQuickIcon {
public:
    void construct() override;

private:
    void selected() override;
    void updatePet();
};

// Drinks from the reserve of health or of mana, and shows how full the reserve is.
class DrugIcon final : public SkillQuickIcon {
public:
    explicit DrugIcon(int32_t sort);
    void construct() override;

    void updateDrug();

private:
    void selected() override;
    bool isHealth() const;

    Ref<UiLabel> reserve_;
};

// Steps through three states: everybody is shown, players are hidden, monsters are hidden.
class ShowQuickIcon final : public QuickIcon {
public:
    void construct() override;

    // Takes the state from the settings.
    void changeShow();

private:
    enum State { everybody, withoutPlayers, withoutMonsters, stateCount };
    void selected() override;
    void showState(State state);

    State state_ = everybody;
};

// Turns the low-flow mode off.
class LowFlowBtn final : public QuickIcon {
public:
    void construct() override;

private:
    void selected() override;
};

} // namespace modules::mainUi
