/*
 * Supplies the strips that the building pages share. addHead() and addFoot() shrink the caller's
 * area, so what remains afterwards is free for the page's own content. showFunds() writes to
 * labels that addFoot() creates, so addFoot() has to come first.
 */
#include "modules/guild/views/BuildPage.h"

#include "widgets/Panels.h"

namespace modules::guild {

Ref<UiButton> BuildPage::addBack() {
    const auto back = add<RedButton>("  返 回  ", fontSize());
    back->onClick(this, [this] {
        // Without this reference the page, and the signal inside it, could be destroyed while
        // left() is still running.
        const Ref<BuildPage> alive(this); // the listener disposes the page
        left();
    });
    return back;
}

Area BuildPage::addHead(Area& rest, std::string title) {
    const Area head = rest.cutTop(buttonRowHeight(), gap());
    addTitleBar(*this, head, std::move(title), {.size = fontSize(22)});
    place(addBack()).left(head).centreY(head);
    return head;
}

void BuildPage::addFoot(Area& rest, std::string donateLabel) {
    Area foot = rest.cutBottom(buttonRowHeight(), gap());
    place(add<Background>("SubBg9")).fill(foot);
    foot = foot.inset(gap(), 0);
    const auto donate = add<BlueButton2>(std::move(donateLabel), fontSize());
    supplies_ = add<MarkupLabel>("", colours::white, fontSize(15));
    contribution_ = add<MarkupLabel>("", colours::white, fontSize(15));
    place(donate).right(foot).centreY(foot);
    // The button's width and a double gap go first, then the two lines share what remains, so long
    // amounts cannot run under the button.
    foot.cutRight(donate->width(), 2 * gap());
    const Area left = foot.cutLeft(foot.width / 2, gap());
    place(supplies_).left(left).centreY(left).within(left);
    place(contribution_).right(foot).centreY(foot).within(foot);
    donate->onClick(this, [] { net::raise(UiEvent::UNITY_DONATE_WINDOW_DISPLAY); });
}

void BuildPage::showFunds(std::string_view supplies, std::string_view contribution) {
    supplies_->setHtmlText(supplies);
    contribution_->setHtmlText(contribution);
}

} // namespace modules::guild
