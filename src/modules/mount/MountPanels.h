// The panels that show a mount, the hero's or another player's.
#pragma once

#include "widgets/Image.h"
#include "widgets/View.h"

namespace config {
struct PetVo;
}

namespace modules::mount {

// The name of a mount's appearance, or its own if that is a plain model.
std::string shownName(const config::PetVo& mount);

// A mount's idle animation, scaled to an area.
class MountPortrait : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    // A model or an appearance item; 0 clears. The same model keeps its running animation.
    void show(int32_t look);

private:
    Ref<AnimationIcon> icon_;
};

// The name, the animation and the combat power.
class MountFace : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void show(const config::PetVo* mount);

private:
    Ref<UiLabel> name_;
    Ref<MarkupLabel> score_;
    Ref<MountPortrait> portrait_;
};

// The five bonuses that a mount gives its owner.
class MountProp : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void show(const config::PetVo& mount);

private:
    void showValue(size_t row, std::string_view value);

    std::vector<Ref<MarkupLabel>> rows_;
};

} // namespace modules::mount
