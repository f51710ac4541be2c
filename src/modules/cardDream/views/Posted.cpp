/*
 * Shows how the fight in the store ended, and offers the ways on from it. construct() builds the
 * widgets and measures the areas once; refresh() then fills them from dreamResult, bossInfo and
 * the last step of the replay, and can run again whenever the store changes. It hands the emblem
 * to showEmblem(), which needs emblemArea_ from construct(). The buttons lead back to the fights
 * page, into another fight, or to the help pop-up.
 */
#include "modules/cardDream/views/Posted.h"

#include "modules/cardDream/DreamLogic.h"
#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/PokerNetAction.h"
#include "modules/cardDream/views/HelpAlert.h"
#include "modules/cardDream/views/VirtualAlertRender.h"
#include "stores/DreamLinkManage.h"
#include "stores/PokerDreamRoles.h"
#include "widgets/Formats.h"
#include "widgets/TreeStructManager.h"

namespace modules::cardDream {

using stores::CustomPools;

namespace {

void backToFights() {
    VirtualAlertRender::close();
    TreeStructManager::gotoElement("PokerFightPage");
}

void fightAgain() {
    // Copied rather than referenced, because the ids are still needed after the pop-up has been
    // closed. Without a result, or when mayFight() refuses, the pop-up stays open.
    const auto boss = CustomPools::pokerDreamRoles().dreamResult;
    if (!boss || !DreamLogic::mayFight()) return;
    VirtualAlertRender::close();
    // Set before the request goes out, so that whatever handles the answer can already see it.
    DreamPokerCommon::getInstance().fightsAgain = true;
    PokerNetAction::fight(int32_t(boss->idBossType), int32_t(boss->idDiscoverer));
}

} // namespace

void Posted::construct() {
    LivePage::construct();
    const Layout layout("cardDream", "result");
    const double gap = layout.gap();
    const Area panel = area().centred(layout.number("width"), layout.number("height"));
    addChild(UiUtils::getBaseSpriteRec(area().width, area().height, colours::black, 0.5));
    place(add<Background>("SubBg3")).fill(panel);
    emblem_ = add<Image>();
    damage_ = add<UiLabel>("造成伤害：", colours::cyan, fontSize(16));
    exp_ = add<UiLabel>("获得经验：", colours::green, fontSize(20));
    money_ = add<UiLabel>("获得铜币：", colours::yellow, fontSize(20));
    help_ = add<YellowButton>("求 援", fontSize());
    const auto ok = add<RedButton>("确 定", fontSize());
    again_ = add<BlueButton2>("继续挑战", fontSize());

    // Each cut shrinks rest, so the order is the layout: buttons at the very bottom, then the
    // dividing line, then the damage label, and only then the emblem's share on the left. What
    // remains becomes textArea_.
    Area rest = panel.inset(gap);
    const Area buttons = rest.cutBottom(ok->height(), gap);
    place(add<Background>(DivLine1)).fill(rest.cutBottom(2, gap / 2));
    place(damage_).left(rest).bottom(rest.cutBottom(damage_->height()));
    emblemArea_ = rest.cutLeft(std::floor(rest.width * layout.number("emblemShare")), gap);
    textArea_ = rest;
    text_ = add<Paragraph>(rest.width, "", colours::yellow, fontSize());
    placeColumn({exp_, money_}, gap).left(rest, gap).centreY(rest);
    place(ok).centre(buttons);
    place(help_).leftOf(ok, 2 * gap).centreY(buttons);
    place(again_).rightOf(ok, 2 * gap).centreY(buttons);

    help_->onClick(this, [] { showHelpAlert(); });
    ok->onClick(this, [] { backToFights(); });
    again_->onClick(this, [] { fightAgain(); });
    follow(stores::DreamLinkManage::updateDream);
}

void Posted::refresh() {
    const auto& dream = CustomPools::pokerDreamRoles();
    const auto& boss = dream.dreamResult;
    // The fight is won when the boss has no health left. Without a result both flags are false,
    // which hides the rewards, the text and the two extra buttons. With 500 left, lost is true,
    // and help is offered only if the hero discovered this boss himself.
    const bool won = boss && boss->unLeftHP == 0, lost = boss && !won;
    const bool ownBoss = boss && int32_t(boss->idDiscoverer) == stores::heroId();
    exp_->setVisible(won);
    money_->setVisible(won);
    text_->setVisible(lost);
    help_->setVisible(lost && ownBoss);
    again_->setVisible(lost);

    const auto* const last = DreamPokerCommon::endStepVo();
    const int64_t damage = boss && dream.bossInfo ? DreamLogic::damageDealt(*dream.bossInfo, last) : 0;
    damage_->setText("造成伤害：" + outOf(damage, dream.bossInfo ? dream.bossInfo->hp : 0));
    // The damage line above copes without a result by showing 0, but everything below reads the
    // boss.
    if (!boss) return;
    showEmblem(won);
    exp_->setText("获得经验：" + std::to_string(boss->unAwardExp));
    money_->setText("获得铜币：" + std::to_string(boss->unAwardMoney));
    text_->setHtmlText(DreamLogic::consolation(ownBoss, last));
    place(text_).centre(textArea_);
}

void Posted::showEmblem(bool won) {
    const std::string name = won ? "uiIcon/StoryFbPassIcon" : "uiIcon/StoryFbLoseIcon";
    const std::string url = imageUrl(name + std::string(UiConfig::MAIN_UI_SYTLE));
    // Stores the new address and compares the old one in a single step. A refresh with the same
    // outcome ends here and does not load the picture again.
    if (std::exchange(emblemUrl_, url) == url) return;
    // Set before setUrl(), since a cached picture arrives within that call. The size of the bitmap
    // is known only then.
    emblem_->completeFun = [this] {
        const double width = emblem_->bitmap()->width(), height = emblem_->bitmap()->height();
        // Shrinks to fit but never enlarges, because of the 1.0. A picture of 200 by 100 in an
        // area of 100 by 100 gets min(1, 0.5, 1) = 0.5 and becomes 100 by 50.
        const double scale = std::min({1.0, emblemArea_.width / width, emblemArea_.height / height});
        place(emblem_).size(width * scale, height * scale).centre(emblemArea_);
    };
    emblem_->setUrl(url);
}

} // namespace modules::cardDream
