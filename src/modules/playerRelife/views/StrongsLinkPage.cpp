/*
 * Builds one picture button for each entry of a fixed table. A press opens the entry's page, or
 * shows a hint while its feature is closed. The buttons are made once, and setBtnStates later
 * hides, shows and centres them by their position in the table.
 */
#include "modules/playerRelife/views/StrongsLinkPage.h"

#include "modules/openSystem/OpenSystemLogic.h"
#include "ui/Input.h"
#include "widgets/TreeStructManager.h"

namespace modules::playerRelife {

namespace {

namespace Open = openSystem::OpenSystemLogic;

constexpr struct Link {
    std::string_view icon, page;
    bool (*isOpen)();
} links[] = {
    {"StrengthenBtnNorml1", "Strengthen", Open::isOpenStrengthen},
    {"AddGemBtnNormal", "AddGem", Open::isOpenStone},
    {"PetBtnNormal", "PetPropertyPage", Open::isOpenPet},
    {"MountBtnNormal", "MountView", Open::isOpenMount},
    {"SkillBtnNormal1", "SkillPage", [] { return true; }},
};

void follow(const Link& link) {
    // The gate is asked at each press, so a feature that opens while the row is shown needs no
    // refresh.
    if (!link.isOpen()) return hint("该功能尚未开启");
    TreeStructManager::gotoElement(link.page, true);
}

} // namespace

void StrongsLinkPage::construct() {
    UiPage::construct();
    const int32_t size = UiConfig::isLarge() ? 96 : 64;
    for (const Link& link : links) {
        const auto button = add<ImageBtnIcon>(size, size);
        button->setName("link" + std::string(link.page));
        button->setUrl(imageUrl("uiIcon/" + std::string(link.icon) + std::string(UiConfig::MAIN_UI_SYTLE)));
        button->on(Input::touch() ? events::TOUCH_BEGIN : events::CLICK, this,
                   [&link](Event&) { follow(link); });
        buttons_.push_back(button);
    }
    setBtnStates(std::vector<int32_t>(buttons_.size(), 1));
}

void StrongsLinkPage::setBtnStates(const std::vector<int32_t>& flags) {
    constexpr double gap = 20;
    std::vector<Ref<ImageBtnIcon>> shown;
    for (size_t i = 0; i < buttons_.size(); ++i) {
        // A button past the end of flags is hidden too. Flags {1, 0, 1} leave the first and third
        // buttons, placed side by side without a hole.
        buttons_[i]->setVisible(i < flags.size() && flags[i] == 1);
        if (buttons_[i]->visible()) shown.push_back(buttons_[i]);
    }
    if (!shown.empty()) placeRow(shown, gap).centre(area());
}

} // namespace modules::playerRelife
