/*
 * Builds the window from five tabs and lays a panel for finding players over them. The panel is
 * made at its first use and then kept: a change of tab hides it, and showFindPlayer() shows the
 * same one again.
 */
#include "modules/social/views/SocialWindow.h"

#include "modules/social/views/MailPage.h"
#include "modules/social/views/Pages.h"
#include "stores/MailPools.h"
#include "stores/RankItems.h"

namespace modules::social {

using stores::MsgInfoItems;

namespace {

// The position in the constructor's list, counted from 0; it must change when the tabs are
// reordered.
constexpr uint32_t mailTab = 3;

Tab withBadge(Tab tab, int32_t badge = 0) {
    // Copied before the move, because the button's builder needs the label later.
    const std::string label = tab.label;
    return std::move(tab).withButton([label, badge]() -> Ref<UiTabButton> {
        const auto button = make<BlueTabButton1>(label, fontSize());
        const Layout layout("social", "tab");
        const double labelWidth = 3.5 * fontSize(); // with a margin
        place(button).size(std::max(layout.number("width"), labelWidth), layout.number("height"));
        button->setNumId(badge);
        return button;
    });
}

} // namespace

SocialWindow::SocialWindow()
    : TabWindow("社交", {withBadge({"队　伍", makeTeamPage}, MsgInfoItems::INFO_SOCIAL_TEAM),
                         withBadge({"好　友", makeFriendPage}),
                         withBadge({"师　徒", makeMentorShipPage}, MsgInfoItems::INFO_MENTOR_INVITE),
                         withBadge(tab<MailPage>("邮　件"), MsgInfoItems::INFO_SOCIAL_MAIL),
                         withBadge({"排行榜", makeRankPage})}) {}

void SocialWindow::construct() {
    TabWindow::construct();
    tabs().on(events::CHANGE, this, [this](Event&) {
        if (findPlayer_) findPlayer_->setVisible(false);
    });
}

void SocialWindow::dispose(bool flag) {
    // A second call stops here, so it cannot empty stores that have been filled again since the
    // first.
    if (disposed()) return;
    TabWindow::dispose(flag);
    stores::MailPools::getInstance().clear();
    stores::RankItems::getInstance().removeAll();
}

void SocialWindow::showFindPlayer() {
    if (!findPlayer_) {
        const Area size = Layout("social", "find").stageShare();
        findPlayer_ = makeFindPlayerPage(area().centred(size.width, size.height));
        addChild(findPlayer_);
    }
    findPlayer_->setVisible(true);
}

void SocialWindow::selectMailFriend(const std::string& name) {
    select(mailTab);
    // The page is used without a null check, so the tab has to be selected first.
    tabs().page<MailPage>()->selectMailFriend(name);
}

} // namespace modules::social
