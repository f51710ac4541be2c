/*
 * Builds two pop-ups around a dungeon record: one asks at which wave to start, the other shows a
 * wave's prizes and then goes on or leaves. Presses become enter requests or, for a cleared
 * dungeon, the leaving script. The entry choice is shown directly, while the wave result is handed
 * to announce() with a test that tells whether it is still wanted.
 */
#include "modules/challenge/views/demon/SimpleFbAlerts.h"

#include "config/StaticRecords.h"
#include "modules/challenge/SimpleFbNetLogic.h"
#include "modules/challenge/views/Parts.h"
#include "modules/map/EctypeInfo.h"
#include "modules/scene/SceneLogic.h"
#include "modules/task/TaskLogic.h"
#include "stores/EctypeRoles.h"
#include "widgets/Alerts.h"
#include "widgets/Announce.h"
#include "widgets/Formats.h"
#include "widgets/PrizeItems.h"

namespace modules::challenge {

using config::SimpleFbVo;
using std::to_string;

namespace {

constexpr double gap = 10;

class SimpleFbAlertPage final : public ChallengeAlert {
public:
    explicit SimpleFbAlertPage(const SimpleFbVo& dungeon)
        : ChallengeAlert(Layout("challenge", "simpleFb")["entryAlert"]),
          id_(dungeon.id),
          best_(dungeon.passNum) {
        // Keeps room for twelve lines of the small text, even where the layout names a lower
        // height.
        pageHeight_ = std::max(pageHeight_, linesHeight(12, fontSize(16)));
        if (const auto* const row = dungeon.getInfo()) name_ = row->name, waves_ = row->totalPass;
        // The jump starts at wave 1 or later: a jumpPass of 0 is raised to 1, and without a prize
        // row the default of 1 stays.
        if (const auto* const prizes = dungeon.getPrizesInfo(best_)) jump_ = std::max(prizes->jumpPass, 1);
    }

    void construct() override {
        ChallengeAlert::construct();
        const auto close = add<CloseButton>();
        close->setName("closeEntryChoice");
        const auto first = add<YellowButton>("挑战首关", fontSize());
        const auto jump = add<BlueButton2>("跳关进入", fontSize());
        // The buttons are made before the area is cut, because their heights decide how much the
        // title strip and the bottom row take.
        Area rest = area().inset(gap);
        const Area strip = rest.cutTop(close->height(), gap);
        place(add<Background>("TitleBg")).fill(strip.inset(close->width(), 0));
        place(add<UiLabel>(name_, colours::title, fontSize(20))).centre(strip);
        place(close).right(strip).top(strip);
        const Area buttons = rest.cutBottom(first->height() + gap);
        placeRow({first, jump}, 8 * gap).centre(buttons);
        addText(rest.cutTop(rest.height * 0.55),
                "选择" + inColour(colours::green, "[挑战首关]") + "需要从第一关开始挑战，耗时较长\n选择" +
                    inColour(0x58d7ff, "[跳关进入]") + "可以更快速挑战最好记录关卡",
                colours::white);
        addLineAbove(*this, rest);
        addText(rest, "历史最好记录：" + outOf(best_, waves_) + "\n跳关进入层数：" + to_string(jump_),
                colours::yellow);

        close->onClick(this, [this] { closeRender(); });
        // The last argument is the wave to start from: 1 here, and the wave worked out in the
        // constructor for the other button.
        first->onClick(this, [this] { SimpleFbNetLogic::enter(id_, SimpleFbNetLogic::FROM_WINDOW, 1); });
        jump->onClick(this, [this] { SimpleFbNetLogic::enter(id_, SimpleFbNetLogic::FROM_WINDOW, jump_); });
    }

private:
    void addText(const Area& where, const std::string& markup, uint32_t colour) {
        // The text is 40 units narrower than its area, which leaves 20 free at each side once it
        // is centred.
        place(add<Paragraph>(where.width - 4 * gap, markup, colour, fontSize(16))).centre(where);
    }

    std::string name_;
    int32_t id_, best_, waves_ = 0, jump_ = 1;
};

class SimpleFbPassAlertPage final : public ChallengeAlert {
public:
    SimpleFbPassAlertPage(int32_t id, int32_t wave, bool cleared, std::function<void()> pressed)
        : ChallengeAlert(Layout("challenge", "simpleFb")["waveAlert"]),
          id_(id),
          wave_(wave),
          cleared_(cleared),
          pressed_(std::move(pressed)) {}

    void construct() override {
        ChallengeAlert::construct();
        const auto button = add<GreenButton>(cleared_ ? "　　通关退出　　" : "　　开始迎敌　　", fontSize());
        Area rest = area().inset(gap);
        const Area strip = rest.cutTop(ListHeader::usualHeight(), gap);
        place(add<Background>("TitleBg")).fill(strip);
        const auto title = add<MarkupLabel>("击败本波怪物将获得如下奖励", colours::yellow);
        place(title).centre(strip);
        place(button).centre(rest.cutBottom(button->height() + gap));
        button->onClick(this, &SimpleFbPassAlertPage::goOn);

        // The record is looked up again when the page is built. If it or its table row is missing,
        // the prompt keeps the general title and its button, so the player can still go on.
        const SimpleFbVo* const dungeon = stores::CustomPools::simpleFb().getVo(id_);
        if (!dungeon || !dungeon->getInfo()) return;
        // A wave past the last one shows the last one's prizes: 31 of 30 reads as 30. The wave
        // that goOn() sends is not limited in this way.
        const int32_t wave = std::min(wave_, dungeon->getInfo()->totalPass);
        title->setHtmlText("击败第" + inColour(colours::red, wave) + "波怪物将获得如下奖励");
        if (const auto* const prizes = dungeon->getPrizesInfo(wave)) addPrizes(*prizes, rest);
    }

private:
    void addPrizes(const config::SimpleFbPrizesVo& row, Area where) {
        const auto text =
            add<MarkupLabel>(task::TaskLogic::changePrizeStr(row.p1, row.p2), colours::white, fontSize(16));
        place(text).centre(where.cutBottom(text->height() + gap));
        const auto icons = add<PrizeItems>();
        // The table keeps the prizes as one text with "#" between them.
        icons->showData(StringUtils::split(row.prizes, "#"));
        place(icons).centre(where);
    }

    void goOn() {
        // Marks the prompt as finished before the request goes out, so that the validity test in
        // showWaveResult() already fails when the map changes.
        pressed_();
        if (cleared_) return net::runScript(map::EctypeInfo::LEAVE_DUNGEON);
        SimpleFbNetLogic::enter(id_, SimpleFbNetLogic::NEXT_WAVE, wave_);
    }

    int32_t id_, wave_;
    bool cleared_;
    std::function<void()> pressed_;
};

} // namespace

void showEntryChoice(SimpleFbVo& dungeon) {
    // Without a best record the count is 0. It is raised to 1 in the caller's own record, so the
    // page then looks up the prize row of wave 1 and shows 1 as the best.
    if (dungeon.passNum == 0) dungeon.passNum = 1;
    AlertPage::show([shown = Ref<SimpleFbVo>(&dungeon)] { return make<SimpleFbAlertPage>(*shown); });
}

void showWaveResult(const SimpleFbVo& step) {
    // Once its button has been pressed, the next change of maps is the end of it.
    const auto over = std::make_shared<bool>();
    // The values are copied out of the step, since the page may be made after this call has
    // returned. Here a time of 1 is read as "cleared", while the dungeon card reads the same field
    // as the number of resets used.
    announce(
        [=, id = step.id, wave = step.passNum, cleared = step.time == 1] {
            return make<SimpleFbPassAlertPage>(id, wave, cleared, [over] { *over = true; });
        },
        {.valid = [over] { return !*over && scene::SceneLogic::isInSimpleFb(); }, .urgent = true});
}

} // namespace modules::challenge
