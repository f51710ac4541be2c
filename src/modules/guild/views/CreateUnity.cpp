/*
 * Builds the form for founding a guild and sends it once UnityLogic::canFound() accepts the name
 * and notice. The coins start blank and are filled in by showCoins(), which needs construct() to
 * have made the label.
 */
#include "modules/guild/views/CreateUnity.h"

namespace modules::guild {

void CreateUnity::construct() {
    Overlay::construct();
    Area rest = body().inset(gap(), 0);
    const auto rule =
        add<Paragraph>(rest.width, "等级大于32级的玩家，花费500000铜币即可申请建立新帮派。", colours::cyan);
    const auto ok = add<YellowButton>(" 确 定 ", fontSize());
    coins_ = add<MarkupLabel>(captioned("铜币:", ""));

    place(rule).left(rest).top(rest.cutTop(rule->height(), gap()));
    const Area foot = rest.cutBottom(buttonRowHeight(), gap());
    place(coins_).left(foot).centreY(foot);
    place(ok).right(foot).centreY(foot);
    // The name takes its strip first, because the notice fills whatever is left and does not cut
    // it off.
    name_ = addField(rest, "帮派名称:", "请输入帮派名称", false);
    notice_ = addField(rest, "帮派公告:", "请输入帮派公告", true);
    name_->setName("guildName");
    notice_->setName("guildNotice");

    ok->onClick(this, &CreateUnity::confirm);
}

Ref<HintInput> CreateUnity::addField(Area& rest, const char* caption, const char* prompt, bool fillsRest) {
    const auto label = add<UiLabel>(caption, colours::title, fontSize());
    place(label).left(rest).top(rest.cutTop(label->height(), gap() / 2));
    const auto recess = add<Background>("SubBg7");
    const auto input = add<HintInput>(rest.width - 2 * gap(), prompt, fontSize());
    // A one-line box is the input plus a gap above and below: 24 high with a gap of 8 makes 40.
    const Area box = fillsRest ? rest : rest.cutTop(input->height() + 2 * gap(), gap());
    input->setWordWrap(fillsRest);
    place(recess).fill(box);
    place(input).fill(box.inset(gap()));
    return input;
}

void CreateUnity::showCoins() {
    // Without a hero the label keeps its last text.
    if (!stores::hero()) return;
    coins_->setHtmlText(captioned("铜币:", std::to_string(stores::hero()->coins), colours::yellow));
}

void CreateUnity::confirm() {
    // The trimmed texts are both checked and sent, so outer blanks never reach the server.
    const std::string name = StringUtils::trim(name_->written());
    const std::string notice = StringUtils::trim(notice_->written());
    if (UnityLogic::canFound(name, notice)) UnityNetLogic::creatUnity(name, notice);
}

} // namespace modules::guild
