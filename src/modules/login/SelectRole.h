// The choice among the account's roles, which can also be deleted and restored here.
#pragma once

#include "engine/ImageUnit.h"
#include "modules/login/RoleOperteManage.h"
#include "ui/UiList.h"
#include "widgets/Buttons.h"

namespace modules::login {

using platform::Ref;

// A role's face, name, level, and what can be done with it. The data is its id.
class SelectListItem final : public ui::UiItem {
public:
    SelectListItem();
    void initUi() override;
    void setData(uint32_t id) override;
    void setIsSelected(bool flag) override;
    void updateRoleOperte();

protected:
    void updateSize() override;

private:
    void restore();
    void remove();

    Ref<platform::NineSlice> selection_;
    Ref<engine::ImageUnit> face_;
    Ref<ui::UiLabel> name_, level_;
    Ref<ui::UiButton> restore_, delete_;
};

class SelectRole final : public ui::UiPage {
public:
    static constexpr const char* SELECT_CD = "selectRole_selectcd"; // restrains deleting and restoring

    platform::Callback<const std::string&> callBackFun; // takes the name of the chosen role

    void initUi() override;
    void dispose(bool flag = false) override;

private:
    void enter();

    Ref<ui::UiVList> list_;
    Ref<widgets::YellowButton> enterButton_;
};

} // namespace modules::login
