/*
 * Shows the contacts of the TEMP group as invitations and lets the hero delete one, look at the
 * player or add him as a friend. The store holds the list; the window reads it through pending()
 * whenever it redraws or decides whether to close. The buttons share one path: addButton() refuses
 * without a selected row and otherwise hands the row's id to the action. Deleting and accepting
 * both end in dropInvitation(), which removes the entry, redraws and sets the closing check.
 */
#include "modules/social/views/InviteWindow.h"

#include "modules/social/FriendLogic.h"
#include "stores/FriendCustomRoles.h"

namespace modules::social {

using stores::FriendTypes;

namespace {

Ids pending() {
    return CustomPools::friendCustomRoles().allList(FriendTypes::TEMP);
}

class InvitedItem final : public FaceRow {
public:
    using FaceRow::FaceRow;

private:
    void show(uint32_t id) override {
        const auto* const inviter = CustomPools::friendCustomRoles().getFriendInAllById(int32_t(id));
        if (!inviter) return;
        showContact(*inviter);
        note_->setText("[" + inviter->factionName + "]");
    }
};

} // namespace

void InviteWindow::construct() {
    CustomWindow::construct();
    Area rest = area().inset(gap());
    const auto prompt =
        add<Paragraph>(rest.width, "对方已经添加你为好友，你是否需要将对方加为好友？", colours::title);
    place(prompt).left(rest).top(rest.cutTop(prompt->height(), gap()));

    const auto remove = addButton("删除消息", [this](int32_t id) { dropInvitation(id); });
    const auto look =
        addButton("查看资料", [](int32_t id) { net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, id); });
    const auto accept = addButton("加为好友", [this](int32_t id) {
        FriendLogic::addIfRoom(id, FriendTypes::FRIEND);
        dropInvitation(id);
    });
    spread({remove, look, accept}, rest.cutBottom(accept->height(), gap()));

    const Area inside = addRecess(*this, rest);
    list_ = add<ScrollList>(inside, cells<InvitedItem>(inside.width), uint32_t(gap()));
    list_->setName("friendInvites");
    list_->isSelectFirst = false;
}

// Needs construct() to have run, since list_ is created there.
void InviteWindow::showInvites() {
    list_->updateData(pending()); // a new invitation stands first
}

Ref<UiButton> InviteWindow::addButton(const char* label, std::function<void(int32_t)> action) {
    const auto button = add<YellowButton>(label, fontSize());
    button->subject = [this] { return uint32_t(list_->selectedData); };
    button->onClick(this, [this, action] {
        if (list_->selectedData <= 0) return inform("请选中玩家");
        action(list_->selectedData);
    });
    return button;
}

void InviteWindow::dropInvitation(int32_t playerId) {
    constexpr int64_t closeDelay = 2000;
    CustomPools::friendCustomRoles().removeTemp(playerId);
    showInvites();
    // One check is pending at a time, counted from the first removal. It reads the store only when
    // it fires, so an invitation arriving within the delay keeps the window open.
    if (platform::clock().pending(closeCheck_)) return;
    closeCheck_ = platform::clock().after(closeDelay, this, [this] {
        if (pending()->empty()) close();
    });
}

} // namespace modules::social
