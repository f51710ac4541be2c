// Another player's summary, beside pages for his equipment, his pet card and his mount.
#pragma once

#include "widgets/FreeTabView.h"
#include "widgets/View.h"

namespace modules::playerDetails {

class DetailWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "DetailWindow";

    DetailWindow() : NormalWindow("查看属性") {}
    void construct() override;

    void setDefaultIndex(uint32_t page);

private:
    Ref<FreeTabView> pages_;
};

} // namespace modules::playerDetails
