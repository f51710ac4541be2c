/*
 * Lays out the dice board and its log at the left and, at the right, one column that the task page
 * and the rules share. Opening the page asks for the log and the state. When the state has been
 * stored, the getPuzzleInfo signal refreshes task, log and board together from the store. A
 * refresh that comes during a roll is skipped, and the board's own request at the end of the walk
 * makes up for it.
 */
#include "modules/puzzle/PuzzlePage.h"

#include "config/StaticRecords.h"
#include "modules/puzzle/DiceLogic.h"
#include "modules/puzzle/PuzzleNetLogic.h"
#include "modules/puzzle/views/TaskPage.h"
#include "modules/puzzle/views/TilePage.h"
#include "stores/PuzzleData.h"
#include "widgets/Faces.h"
#include "widgets/Labels.h"
#include "widgets/Panels.h"

namespace modules::puzzle {

namespace {

constexpr size_t logLines = 30;

// The log above the board, and beside them the current task or else the rules.
class PuzzlePage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        constexpr double leftShare = 0.7;
        UiPage::construct();
        const Layout layout("puzzle");
        Area right = area();
        // What is left of the area after the cut becomes the right column. A width of 1001 gives
        // floor(700.7) = 700 for the left pane, so its edge falls on a whole number.
        Area left = right.cutLeft(std::floor(right.width * leftShare), layout.gap());
        const auto sky = add<Image>();
        // The handler is set before the address, so it is in place however soon the picture is
        // ready. It captures a plain pointer, because a Ref held by the picture's own handler
        // would keep the picture alive for ever.
        sky->completeFun = [picture = sky.get(), left] { place(Ref<Image>(picture)).fill(left); };
        sky->setUrl(imageUrl("uiDny/SubBg25"));
        addLog(left.cutTop(std::floor(left.height * layout.number("logShare")), layout.gap()));
        task_ = add<TaskPage>(right);
        task_->setVisible(false);
        addRules(right);
        board_ = add<TilePage>(left.inset(layout.gap()));

        // Listening starts before the requests go out, so that no answer can be missed.
        PuzzleLinkManage::getPuzzleInfo.on(this, &PuzzlePage::getPuzzleInfo);
        PuzzleNetLogic::searchPuzzleLog();
        PuzzleNetLogic::searchPuzzleInfo();
    }

private:
    void addLog(const Area& pane) {
        place(add<Background>("SubBg18")).fill(pane);
        const Area inside = pane.inset(Layout("puzzle").gap(), 2);
        platform::TextFormat format;
        format.size = fontSize(16);
        format.colour = colours::white;
        log_ = make<UiRichTextField>(inside.width, format, 0, int(logLines));
        usePuzzleSprites(*log_);
        log_->setText("");
        const auto scroller = add<UiVScroll>(log_, inside.width, inside.height);
        scroller->isAutoScroll = true;
        scroller->moveTo(inside.x, inside.y);
    }

    void addRules(const Area& column) {
        rules_ = add<UiPage>(column);
        const double gap = Layout("puzzle").gap();
        Area rest = rules_->area();
        rest.cutTop(rules_->add<TitleLabel1>("寻宝规则", colours::title, fontSize(20), rest.width)->height(),
                    gap);
        place(rules_->add<Background>("SubBg7")).fill(rest);
        rest = rest.inset(gap);
        addScrollText(*rules_, rest, 16)->setText(GameConfig::configXML()["puzzle"].text("des"));
    }

    // While a roll is shown, the state would give its outcome away. The walk asks again when it ends.
    void getPuzzleInfo() {
        if (board_->isBusy()) return;
        const bool hasTask = DiceLogic::getCurTaskVo() != nullptr;
        task_->setVisible(hasTask);
        rules_->setVisible(!hasTask);
        // This returns at once when there is no task, so it needs no check here.
        task_->showInfo();
        showLog();
        board_->shwoInfo();
    }

    void showLog() {
        const auto& entries = stores::CustomPools::puzzleData().logVec();
        log_->clear();
        // Counts down so that entry 0 comes last, at the bottom. With 50 entries i runs from 29 to
        // 0 and the rest are left out; with none the body never runs. An entry whose position has
        // no cell is skipped.
        for (size_t i = std::min(entries.size(), logLines); i-- > 0;)
            if (const auto* const cell = DiceLogic::cellOf(entries[i]->posid))
                log_->append("{f}" + entries[i]->info, {cell->icon - 1});
    }

    Ref<UiRichTextField> log_;
    Ref<TilePage> board_;
    Ref<TaskPage> task_;
    Ref<UiPage> rules_;
};

} // namespace

Ref<UiPage> makePuzzlePage(const Area& area) {
    return make<PuzzlePage>(area);
}

} // namespace modules::puzzle
