// One side of a duel: a name, a portrait, and a badge for the result across its lower edge.
#pragma once

#include "ui/UiPage.h"

namespace ui {
class UiLabel;
}

namespace modules::challenge {

class FittedImage;

class RoleIcon final : public ui::UiPage {
public:
    static constexpr std::string_view WIN = "WinSkin", LOSE = "LoseSkin", PEACE = "PeaceSkin";

    RoleIcon();
    ~RoleIcon() override;
    void construct() override;

    // The name is plain text.
    void show(std::string_view name, int32_t lookFace);
    void setResult(std::string_view badge);

private:
    platform::Ref<ui::UiLabel> name_;
    platform::Ref<FittedImage> portrait_, badge_;
};

} // namespace modules::challenge
