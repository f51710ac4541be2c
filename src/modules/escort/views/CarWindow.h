// The window in which a cart is refreshed and taken, and its reward is claimed.
#pragma once

#include "widgets/Sections.h"

namespace modules::escort {

class CarWindow final : public Live<PopUp> {
public:
    static constexpr std::string_view NAME = "unityCarWindow";

    CarWindow() : Live("帮派运镖", Layout("contests", "car").stageShare()) {}
    void construct() override;

private:
    void addCartColumn(Area column);
    void addRewardColumn(const Area& column);
    void refresh() override;
    void showKind(bool personal);

    Ref<AnimationIcon> cart_;
    Ref<MarkupLabel> name_, colour_, health_, price_;
    std::vector<Ref<MarkupLabel>> rewards_;
    Ref<UiButton> take_, refresh_, claim_;
    Ref<Section> notes_;
    Ref<UiPage> rules_;
};

} // namespace modules::escort
