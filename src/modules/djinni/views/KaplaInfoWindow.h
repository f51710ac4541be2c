// The state of the running kalpa, with the skills of its owner or of a helper.
#pragma once

#include "modules/mount/PageParts.h"
#include "widgets/SkillIcons.h"

namespace modules::djinni {

class KaplaInfoWindow final : public Live<IUiWindow> {
public:
    static constexpr std::string_view NAME = "KaplaInfoWindow";
    using Manager = MiniWindowManager;

    void construct() override;
    Area area() const override;

    // Moves left of the main screen's panel. From then on a tap on anything but these two closes the window.
    void standBeside(DisplayObject& panel);
    void showCd(int32_t skillId, int32_t milliseconds);

private:
    struct Skill {
        int32_t id;
        Ref<SkillRectCDIcon> icon;
        Ref<UiLabel> cost;
    };

    void addOwnerPage(const Area& where);
    void addHelperPage(const Area& where);
    Skill addSkill(UiPage& page, int32_t id);
    void refresh() override;
    void showStage();
    void onStageTap(Event& tap);

    const Layout layout_{"djinni", "info"};
    Ref<UiLabel> title_, stageName_;
    Ref<MarkupLabel> status_;
    Ref<UiPage> ownerPage_, helperPage_;
    std::vector<Ref<UiLabel>> bonuses_;
    std::vector<Skill> skills_;
    Weak<DisplayObject> panel_;
};

} // namespace modules::djinni
