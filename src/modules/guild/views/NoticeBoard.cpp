/*
 * Shows the guild's notice and lets a member with the right edit it in place. Pressing the button
 * swaps the text for an editor that stands in the same spot; losing the focus swaps them back and
 * sends the text. While a sent notice is still waiting for its answer, the board shows the sent
 * text in place of the stored one.
 */
#include "modules/guild/views/NoticeBoard.h"

#include "config/events/UnityEventLists.h"
#include "modules/guild/UnityNotice.h"
#include "widgets/Panels.h"

namespace modules::guild {

void NoticeBoard::construct() {
    const auto textSize = uint32_t(Layout("unity").number("noticeSize"));
    constexpr size_t mostTyped = 50;
    LivePage::construct();
    Area rest = area();
    edit_ = add<YellowButton>("修改公告", fontSize());
    const auto log = add<BlueButton2>("帮派日志", fontSize());
    Area foot = rest.cutBottom(edit_->height(), gap());
    // With a width of 210 and a gap of 10, this button gets 100, and the other gets the 100 left
    // after the gap.
    place(edit_).fill(foot.cutLeft(std::floor((foot.width - gap()) / 2), gap()));
    place(log).fill(foot);

    place(add<Background>("SubBg8")).fill(rest);
    rest = rest.inset(gap(), gap() / 2);
    const auto title = add<UiLabel>("帮派公告栏", colours::cyan, Layout("unity").fontSize("infoSize"));
    place(title).centre(rest.cutTop(title->height()));
    // Kept for placeEditor, which needs the text's area as the least height and the lower edge of
    // the editor.
    textArea_ = rest;
    notice_ = addScrollText(*this, rest, textSize);
    editor_ = add<UiTextArea>(fontSize(textSize));
    editor_->setName("noticeEditor");
    editor_->setMaxChars(mostTyped);
    // The height is set by placeEditor, after each change of the text.
    editor_->setAutoSize(false);
    editor_->setBorder(colours::title);
    editor_->setBackground(colours::black);
    editor_->setVisible(false);
    place(editor_).fillX(rest);

    edit_->onClick(this, &NoticeBoard::beginEditing);
    log->onClick(this, [] { net::raise(config::UnityEventLists::OPEN_LOG_WINDOW); });
    editor_->on(events::FOCUS_OUT, this, &NoticeBoard::endEditing);
    editor_->on(events::CHANGE, this, &NoticeBoard::placeEditor);
    follow(stores::UnityLinkManage::updateUnityData);
}

static const std::string& currentNotice() {
    const UnityNotice& notice = UnityNotice::getInstance();
    return notice.sending.waiting() ? notice.sentText : unityRecord().unityPost;
}

void NoticeBoard::refresh() {
    // The notice is text typed by members, so markup in it is shown as plain characters; the
    // editor gets it unescaped.
    notice_->setText(escapeMarkup(currentNotice()));
}

void NoticeBoard::beginEditing() {
    if (!UnityLogic::isModiPost()) return hint("权限不足");
    // The empty text would replace a notice that has yet to arrive.
    if (!unityStore().idGetUnityInfoed) return;
    // A press there ends the editing, as one elsewhere does, and begins none.
    edit_->setTouchable(false);
    notice_->setVisible(false);
    editor_->setVisible(true);
    editor_->setText(currentNotice());
    placeEditor();
    editor_->setEditable(true);
    editor_->setCaret(editor_->text().size());
}

// The editor does not scroll: a long text grows upwards, over the guild's record.
void NoticeBoard::placeEditor() {
    // The editor is never lower than the text's area: with an area of 60, a text of 40 with its
    // margins leaves it at 60, one of 90 raises it to 90.
    editor_->setHeight(std::max(textArea_.height, editor_->textHeight() + 2 * UiTextArea::margin));
    place(editor_).bottom(textArea_);
}

void NoticeBoard::endEditing() {
    // A repeated call finds the editor hidden and stops, so one editing sends one text.
    if (!editor_->visible()) return;
    editor_->setVisible(false);
    editor_->setEditable(false);
    edit_->setTouchable(true);
    notice_->setVisible(true);
    // Sent just while the board is on the stage; if it has been taken off, the typed text is
    // dropped.
    if (stage()) UnityNetLogic::modiPost(editor_->text());
    refresh();
}

} // namespace modules::guild
