// The page on which a post, a reply or a private message is written.
#pragma once

#include "modules/postBar/views/PostBarPage.h"
#include "widgets/InputLabels.h"

namespace modules::postBar {

class SendMsgPage final : public PostBarPage {
public:
    SendMsgPage(const Area& area, ComposeTarget target) : PostBarPage(area), target_(std::move(target)) {}
    void construct() override;

    void insertFace(int32_t face) override;
    void goBack() override;

private:
    void addHeading(Area& rest);
    Ref<UiInput> addInput(const Area& box, std::string name);
    void addMoneyRow(const Area& line, const Area& sendButton);
    void limitMoney();
    void showFaces();
    void send();

    ComposeTarget target_;
    Ref<UiInput> title_, text_;   // only a post has a title
    Ref<SimpleInputLabel> money_; // null for a private message
    Ref<UiPage> faces_;
    Area textBox_;
    Ref<Waiting> waiting_;
};

} // namespace modules::postBar
