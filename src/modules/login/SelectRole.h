// The choice among the account's roles, which can also be deleted and restored here.
#pragma once

#include "engine/ImageUnit.h"
#include "modules/login/RoleOperteManage.h"
#include "widgets/View.h"

namespace modules::login {

// A role's face, name, level, and what can be done with it. The data is its id.
class SelectListItem final : public UiItem {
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
    Ref<UiLabel> name_, level_;
    Ref<UiButton> restore_, delete_;
};

class SelectRole final : public UiPage {
public:
    static constexpr const char* SELECT_CD = "selectRole_selectcd"; // throttles deleting and restoring

    Callback<const std::string&> callBackFun; // takes the name of the chosen role

    void construct() override;

private:
    Ref<UiPage> addRolePanel();
    void enter();

    Ref<UiVList> list_;
    Ref<YellowButton> enterButton_;
};

} // namespace modules::login
