/*
 * Lists the invitations to the hero, each with buttons to accept or refuse it, which the base row
 * ties to the two calls it is given. The rows come through updateData(), which needs the list that
 * construct() makes.
 */
#include "modules/guild/views/UnityInviteWindow.h"

#include "modules/guild/views/AnswerRow.h"

namespace modules::guild {

namespace {

class UnityInviteItem : public AnswerRow {
public:
    explicit UnityInviteItem(double width)
        : AnswerRow(width, Layout("unity").number("requestHeight"), "同意",
                    UnityNetLogic::acceptinviteJoinUnity, UnityNetLogic::refuseInviteJoinUnity) {}

    void construct() override {
        AnswerRow::construct();
        text_ = add<Paragraph>(room().width);
    }

private:
    void show(uint32_t guildId) override {
        const stores::UnityInviteVo* const invite = UnityLogic::getInviteJoinUnityData(int32_t(guildId));
        if (!invite) return;
        text_->setHtmlText(inColour(colours::yellow, invite->unityLeaderName) + "邀请你加入" +
                           inColour(orange, "[" + invite->unityName + "]") + "帮派");
        // Placed after the text is set, as the centring depends on the paragraph's height.
        place(text_).left(room()).centreY(room());
    }

    Ref<Paragraph> text_;
};

} // namespace

void UnityInviteWindow::construct() {
    constexpr uint32_t rowGap = 5;
    PopUp::construct();
    const Area inside = area().inset(gap());
    list_ = add<ScrollList>(inside, cells<UnityInviteItem>(inside.width), rowGap);
    list_->setName("invitations");
    // A row is answered by its buttons, so neither a tap nor the first showing should mark it as
    // selected.
    list_->itemSelected = false;
    list_->isSelectFirst = false;
}

} // namespace modules::guild
