/*
 * Builds the page for writing a post, a reply or a private message, and sends what was typed. The
 * type in target_ decides its parts: only a post has a title box, and a private message has
 * neither navigation bar nor money field. send gathers the fields into a draft, lets PostBarLogic
 * judge it and hands it over together with the target. goBack uses the same target to find the
 * page to return to.
 */
#include "modules/postBar/views/SendMsgPage.h"

#include "modules/chat/FaceTurnPage.h"
#include "modules/chat/InputLogic.h"
#include "widgets/Faces.h"

namespace modules::postBar {

using Message = net::PostbarSendMsgType;

void SendMsgPage::construct() {
    PostBarPage::construct();
    Area rest = area();
    addHeading(rest);
    const Area line = rest.cutBottom(lineHeight(), gap());
    // Keeps what the heading and the button line have left over, because showFaces later measures
    // the picker by it.
    textBox_ = rest;
    text_ = addInput(textBox_, "forumText");
    text_->setWordWrap(true);
    text_->setMultiline(true);
    place(text_).fill(textBox_.inset(gap()));

    const auto icon = add<BaseFace>(0);
    const auto faces = add<YellowButton>("  表 情  ", fontSize());
    const auto publish = add<GreenButton>("  发 布  ", fontSize());
    place(icon).size(fontSize() * 1.5, fontSize() * 1.5);
    placeRow({icon, faces}, gap()).left(line).centreY(line);
    place(publish).right(line).centreY(line);
    if (target_.type != Message::SENDPRIVATE) addMoneyRow(line, publish);
    waiting_ = add<Waiting>("发送超时，请重试");

    faces->onClick(this, &SendMsgPage::showFaces);
    publish->onClick(this, &SendMsgPage::send);
    // After a private message the page stays as it is, and the result merely empties the text for
    // the next one.
    if (target_.type == Message::SENDPRIVATE)
        PostBarManager::updatePrivateResult.on(this, [this] { text_->setText(""); });
}

void SendMsgPage::addHeading(Area& rest) {
    const bool isPost = target_.type == Message::SENDPOST, isPrivate = target_.type == Message::SENDPRIVATE;
    if (!isPrivate)
        add<NavigationBar>(rest.cutTop(lineHeight(), gap()))
            ->updateBar("个人中心", isPost ? "发表新主题" : target_.subject,
                        [] { PostBarLogic::openMyPosts(); });
    Area line = rest.cutTop(lineHeight(), gap());
    const auto label =
        add<UiLabel>(isPost ? "标题(必填)：" : (isPrivate ? "私信 > " : "回复  ") + target_.targetName,
                     colours::title, fontSize());
    place(label).left(line).centreY(line).within(line);
    if (!isPost) return;
    constexpr double titleCharacters = 16;
    line.cutLeft(label->width(), gap());
    // The box holds 16 characters and a gap on either side, or takes what the label leaves if that
    // is less. With a font size of 14 and a gap of 6 it is at most 16 * 14 + 12 = 236 wide.
    const Area box = line.cutLeft(std::min(line.width, titleCharacters * fontSize() + 2 * gap()));
    title_ = addInput(box, "forumTitle");
    place(title_).size(box.width - 2 * gap(), label->height()).centre(box);
}

// The ground is added before the input so that it lies behind it. The caller still has to place
// the input within the box.
Ref<UiInput> SendMsgPage::addInput(const Area& box, std::string name) {
    place(add<Background>("SubBg7")).fill(box);
    const auto input = add<UiInput>(box.width, colours::white, fontSize());
    input->setName(std::move(name));
    return input;
}

void SendMsgPage::addMoneyRow(const Area& line, const Area& sendButton) {
    const auto caption =
        add<UiLabel>(target_.type == Message::SENDPOST ? "维护帖子" : "支持好帖", colours::title, fontSize());
    money_ = add<SimpleInputLabel>(fontSize() * 4.0, NumberStyle{.size = 18},
                                   NumberQuestion{.title = "请输入维护帖子资金"});
    money_->setName("forumUpkeep");
    // A negative least sum is raised to 0 before the cast, which would otherwise turn it into a
    // huge amount.
    money_->setValue(uint32_t(std::max(PostBarLogic::leastMoney(target_.type), 0)));
    placeRow({caption, money_, add<UiLabel>("金币", colours::title, fontSize())}, gap())
        .leftOf(sendButton, 3 * gap())
        .centreY(line);
    limitMoney();
    // The coins can change while the page is open, so the limit is worked out again with each
    // update.
    PostBarManager::updateInfo.on(this, &SendMsgPage::limitMoney);
}

void SendMsgPage::limitMoney() {
    // The limit never lies below the least sum, so the amount first filled in stays within it even
    // if the coins don't suffice. With 0 coins and a least sum of 10 it is 10; with both at 0 it
    // is 1.
    money_->pad.max = uint32_t(std::max({forum().money, PostBarLogic::leastMoney(target_.type), 1}));
}

// The picker covers the lower part of the text box, so that the first lines stay in view.
void SendMsgPage::showFaces() {
    // One picker at a time. Opening it again depends on drop leaving faces_ empty when it is
    // closed.
    if (faces_) return;
    constexpr double share = 0.75;
    // Cutting shrinks the area it works on, so it is done on a copy and textBox_ stays whole for
    // the next opening. Of a height of 200 the picker takes the lower 150.
    faces_ = add<UiPage>(Area(textBox_).cutBottom(std::floor(textBox_.height * share)));
    place(faces_->add<Background>("SubBg3")).fill(faces_->area());
    const auto close = faces_->add<CloseButton>();
    Area rest = faces_->area().inset(gap());
    place(close).right(rest).top(rest);
    // Sets the close button's column aside, so that the faces don't run beneath it.
    rest.cutRight(close->width(), 2 * gap());
    faces_->add<chat::FaceTurnPage>(rest);
    close->setName("closeFaces");
    close->onClick(this, [this] { drop(faces_); });
}

void SendMsgPage::insertFace(int32_t face) {
    constexpr size_t mostFaces = 5;
    if (chat::InputLogic::getFaceNum(text_->text()) >= mostFaces) return hint("最多只能播入5个表情");
    // The face is put at the end of the text, wherever the cursor stands.
    text_->setText(text_->text() + chat::InputLogic::addFace(uint32_t(face)));
}

void SendMsgPage::send() {
    // Fields that this type of message lacks are null and enter the draft as an empty title or a
    // sum of 0.
    const PostBarLogic::Draft draft{target_.type, title_ ? title_->text() : "", text_->text(),
                                    money_ ? money_->value() : 0};
    if (!passes(PostBarLogic::draftRefusal(draft))) return;
    PostBarLogic::sendDraft(draft, target_);
    waiting_->begin();
}

void SendMsgPage::goBack() {
    // For a post, targetId is the section's id and pageType the filter that was chosen there.
    if (target_.type == Message::SENDPOST)
        return PostBarLogic::openSection(target_.targetId, target_.pageType);
    // The data of the page returned to is requested again, from its first page, before that page
    // is shown.
    if (target_.pageId == PostBarPageId::PERSONALPAGE)
        PostBarNetAction::requestTips(1);
    else
        PostBarNetAction::requestReplyByPage(forum().curPostId, 1);
    PostBarLogic::showPage(target_.pageId, target_.pageIndex);
}

} // namespace modules::postBar
