// The window in which gift money is exchanged for the forum's coins.
#pragma once

#include "modules/postBar/views/PostBarPage.h"
#include "widgets/InputLabels.h"

namespace modules::postBar {

class PostbarRechWindow final : public PopUp {
public:
    PostbarRechWindow();
    void construct() override;

private:
    void exchange();

    Ref<InputLabel> amount_;
    Ref<Waiting> waiting_;
};

} // namespace modules::postBar
