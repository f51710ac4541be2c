// A speaker's portrait with his name, for dialogs and cut-scenes. Its size depends on the interface style.
#pragma once

#include "ui/UiPage.h"

#include <string_view>

namespace ui {
class UiLabel;
}
namespace widgets {
class Image;
}

namespace modules::npcChat {

class FacePage final : public ui::UiPage {
public:
    static constexpr int32_t HERO_FACE = 999999; // stands for the portrait of the hero's sex

    FacePage();
    ~FacePage() override;
    void construct() override;
    // The name is plain text.
    void showData(int32_t face, std::string_view name);

private:
    platform::Ref<widgets::Image> portrait_;
    platform::Ref<ui::UiLabel> name_;
};

} // namespace modules::npcChat
