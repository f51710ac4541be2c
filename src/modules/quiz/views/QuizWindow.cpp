/*
 * Draws the quiz window from the quiz store and passes the player's taps on to QuizLogic.
 * construct() builds the question column and the ranking, then connects four signals of
 * QuizLinkManager, each of which redraws one part. The handlers read nearly everything from quiz()
 * at that moment, so the store must be up to date before a signal is raised. A tap changes the
 * view only when the call to QuizLogic returns true. The rows keep the key of the answer they
 * show, which links a tap or a right answer to its row.
 */
#include "modules/quiz/views/QuizWindow.h"

#include "config/CommonData.h"
#include "config/ServerClock.h"
#include "modules/quiz/QuizLogic.h"
#include "stores/ChallengeLinks.h"
#include "stores/MsgInfoItems.h"
#include "stores/QuizDataPools.h"
#include "widgets/NumYellowButton.h"

namespace modules::quiz {

using std::to_string;
using stores::MsgInfoItems;

static stores::QuizDataPools& quiz() {
    return stores::CustomPools::quizPools();
}

// Shows a text in smaller letters when it needs more room than there is, as long ones do on a small screen.
static void showFitted(Paragraph& text, const std::string& markup, double size, double height) {
    constexpr double smallest = 9;
    // The text is set at least once, then one step smaller while it is too tall. From size 11 the
    // tries are 11, 10 and 9; the step to 8 ends the loop, so a text that still does not fit stays
    // at 9.
    do {
        text.setTextSize(size); // of what is set from now on
        text.setHtmlText(markup);
    } while (text.height() > height && --size >= smallest);
}

// One answer. The whole row takes the tap; its box only shows the tick.
class AnswerItem final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        const Layout layout("quiz");
        place(add<Background>("GoodsBg")).fill(area());
        box = add<AutoCheckBox>();
        box->setName("answerBox");
        box->setTouchable(false);
        box->setTouchChildren(false);
        // Only ever shrinks the box. A row 40 high with a gap of 10 and a box 60 high gives 0.5; a
        // box 20 high would give 1.5 and is kept at 1.
        const double scale = std::min(1.0, (getHeight() - layout.gap()) / box->height());
        box->setScaleX(scale);
        box->setScaleY(scale);
        place(box).left(area(), layout.gap()).centreY(area());
        // The three gaps lie before the box, between box and text, and after the text.
        text_ = add<Paragraph>(getWidth() - box->width() - 3 * layout.gap(), "", colours::white,
                               layout.fontSize("itemSize"));
        place(text_).rightOf(box, layout.gap());
    }

    // Set `key` before calling this, as the text is looked up by it; an unknown key gives an empty
    // text. Only the answer is escaped, because the mark behind it is markup itself. Each call
    // starts again from the full size, so a row that shrank for a long answer recovers with a
    // short one.
    void showText(bool isRight) {
        constexpr uint32_t rightColour = 0x00fe00;
        showFitted(*text_,
                   escapeMarkup(quiz().getAnswerStr(key).value_or("")) +
                       (isRight ? inColour(rightColour, "【正确答案】") : ""),
                   Layout("quiz").fontSize("itemSize"), getHeight());
        // The height follows from the text and its size, so the row is centred again after each
        // change.
        place(text_).centreY(area());
    }

    int32_t key = 0;
    Ref<AutoCheckBox> box;

private:
    Ref<Paragraph> text_;
};

namespace {

double questionSize() {
    return fontSize(19);
}

constexpr Column rankColumns[] = {{"排名", 0.2}, {"姓名", 0.6}, {"积分", 0.2}};

struct QuizRankItem final : ColumnRow {
    using ColumnRow::ColumnRow;

    void show(uint32_t id) override {
        const auto* const player = quiz().getRankPlayer(int32_t(id));
        if (!player) return setTexts({});
        const auto& ids = *quiz().rankIds();
        // The place is the index in rankIds() plus one: with the ids 7, 3, 9, player 3 is at index
        // 1 and shows as 2.
        const auto position = std::ranges::find(ids, player->id) - ids.begin();
        setTexts({to_string(position + 1), player->name, to_string(player->score)});
        // Both colours are set, so a row shown again for another player does not stay green.
        label(1).setTextColor(player->id == stores::heroId() ? colours::green : colours::white);
    }
};

} // namespace

QuizWindow::QuizWindow() : NormalWindow("答题") {}
QuizWindow::~QuizWindow() = default;

void QuizWindow::construct() {
    NormalWindow::construct();
    const Layout layout("quiz");
    place(add<Background>("SubBg3")).fill(area());
    Area rest = area().inset(layout.gap());
    // cutLeft() takes this column off `rest`, and the ranking gets what remains, so the two calls
    // cannot change places.
    addQuestion(rest.cutLeft(std::floor(rest.width * layout.number("leftScale")), layout.gap()));
    addRanking(rest);
    countdown_ = add<Ticker>(stores::SysTimeType::QUIZ_ANSWER_HASTIME);

    // Connected only now, because the handlers use the widgets made above without checking them.
    QuizLinkManager::updateQuestion.on(this, &QuizWindow::updateQuestion);
    QuizLinkManager::updateStatus.on(this, &QuizWindow::updateStatus);
    QuizLinkManager::updateRank.on(this, &QuizWindow::updateRank);
    QuizLinkManager::showRightAnswer.on(this, &QuizWindow::showRightAnswer);
    updateQuestion();
    updateRank();
}

Ref<InfoLabel> QuizWindow::addInfo(const std::string& caption, const std::string& name) {
    const auto info =
        add<InfoLabel>(caption, "0", Layout("quiz").fontSize("infoSize"), colours::title, colours::green);
    info->valueUI().setName(name);
    return info;
}

void QuizWindow::addQuestion(Area column) {
    constexpr int answerCount = 4;
    constexpr double questionShare = 0.22, aidsShare = 0.15;
    // The height is read before the first cut, so both shares refer to the whole column: of 500,
    // the question gets 110 and the aids 75.
    const double gap = Layout("quiz").gap(), height = column.height;
    time_ = addInfo("剩余时间：", "timeLeft");
    questionsLeft_ = addInfo("剩余题目：", "questionsLeft");
    const Area top = column.cutTop(time_->height() + gap, gap / 2);
    place(time_).left(top, gap).centreY(top);
    place(questionsLeft_).right(top, 3 * gap).centreY(top);

    const Area board = column.cutTop(std::floor(height * questionShare), gap);
    place(add<Background>("SubBg14")).fill(board);
    question_ = add<Paragraph>(board.width - 4 * gap, "", colours::title, questionSize());
    place(question_).left(board, 2 * gap).top(board, gap);
    // The room between the upper and lower margin; updateQuestion() shrinks the question to fit
    // it.
    questionHeight_ = board.height - 2 * gap;
    // Cut off before the answers, which then divide what is left.
    addAids(column.cutBottom(std::floor(height * aidsShare)));

    // Each row is followed by half a gap. With 300 left and a gap of 10, a row is 300 / 4 - 5 = 70
    // high, and four rows with their gaps fill the 300.
    const double rowHeight = std::floor(column.height / answerCount - gap / 2);
    for (int i = 0; i < answerCount; ++i) {
        const auto row = answers_.emplace_back(add<AnswerItem>(column.cutTop(rowHeight, gap / 2)));
        row->setName("answer" + to_string(i + 1));
        row->on(events::CLICK, this, [this, row = row.get()](Event&) { choose(*row); });
    }
}

void QuizWindow::addAids(const Area& bar) {
    const Layout layout("quiz");
    const auto sure = add<NumYellowButton>("百发百中", layout.fontSize("btnSize"));
    const auto twice = add<NumYellowButton>("双倍积分", layout.fontSize("btnSize"));
    placeRow({sure, twice}, 8 * layout.gap()).centreX(bar).bottom(bar);
    // The mark hangs half its width over the button's left edge. It takes no touch, so a tap on it
    // does not miss the button below.
    const auto markOn = [this](const Area& button) {
        const auto mark = add<Background>("HookSkin");
        mark->setTouchable(false);
        place(mark).left(button, -mark->width() / 2).bottom(button);
        return mark;
    };
    sureMark_ = markOn(sure);
    doubleMark_ = markOn(twice);
    sure->setNumId(MsgInfoItems::INFO_QUIZ_MASTRIGHT);
    twice->setNumId(MsgInfoItems::INFO_QUIZ_DOUBLESCORE);

    sure->onClick(this, &QuizWindow::sureHit);
    twice->onClick(this, [this] {
        if (QuizLogic::toggleDoubleScore()) showMarks();
    });
}

void QuizWindow::addRanking(Area column) {
    const double gap = Layout("quiz").gap();
    place(add<Background>("SubBg7")).fill(column);
    column = column.inset(gap / 2, gap);
    const auto title = add<UiLabel>("答题积分排名", colours::yellow, fontSize());
    place(title).centre(column.cutTop(title->height(), gap));
    score_ = addInfo("您目前的分数：", "ownScore");
    rank_ = addInfo("您目前的排名：", "ownPlace");
    const Area own = placeColumn({score_, rank_}, gap / 2).left(column, gap).bottom(column);
    // The own score and place are laid out first, since their height decides how much the list
    // must leave free at the bottom.
    column.cutBottom(own.height, gap);

    const Columns columns(rankColumns, column.width);
    add<ListHeader>(column.cutTop(ListHeader::usualHeight()), columns);
    ranking_ = add<ScrollList>(column, cells<QuizRankItem>(columns));
    ranking_->setName("quizRanking");
    ranking_->isSelectFirst = ranking_->itemSelected = false;
}

// Without a question the text is emptied and the rows are hidden. Passing false to showText() also
// removes the mark of the right answer left from the question before.
void QuizWindow::updateQuestion() {
    const auto* const question = quiz().currentQuestion();
    showFitted(*question_, question ? to_string(question->num) + "、" + escapeMarkup(question->title) : "",
               questionSize(), questionHeight_);
    for (size_t i = 0; i < answers_.size(); ++i) {
        AnswerItem& row = *answers_[i];
        row.setVisible(question != nullptr);
        if (question) row.key = quiz().answerIds()[int32_t(i)];
        row.showText(false);
        // With useMastRight every row is ticked. Otherwise curAnswerKey counts only together with
        // hasAnswer, so a leftover key ticks nothing.
        row.box->setChecked(quiz().useMastRight || (quiz().hasAnswer && row.key == quiz().curAnswerKey));
    }
    showMarks();
}

void QuizWindow::showMarks() {
    sureMark_->setVisible(quiz().useMastRight);
    doubleMark_->setVisible(quiz().useDoubleScore);
}

// Expects currentStatus to be set. The score, place and number of questions need no clock, so they
// are updated even while systemDate is 0; the countdown is then left alone.
void QuizWindow::updateStatus() {
    const auto& status = *quiz().currentStatus;
    score_->setValue(to_string(status.score()));
    rank_->setValue(to_string(status.rank()));
    questionsLeft_->setValue(to_string(status.questionsLeft()));
    if (config::CommonData::systemDate == 0) return;
    // A stage that ends at 5000 starts the countdown at 30 when the server's clock shows 4970. At
    // 5010 the difference is -10, which becomes 0.
    const int64_t left = int64_t(status.stageEnd()) - config::serverSeconds();
    countdown_->start(int32_t(std::clamp<int64_t>(left, 0, INT32_MAX)),
                      [this](int32_t seconds) { time_->setValue(to_string(seconds) + "秒"); });
}

void QuizWindow::updateRank() {
    ranking_->setData(Ids::List(*quiz().rankIds()));
}

void QuizWindow::choose(AnswerItem& row) {
    if (QuizLogic::chooseAnswer(row.key)) row.box->setChecked(true);
}

// Unlike the double score, this aid changes the ticks of the rows, so the whole question is drawn
// again and not just the marks.
void QuizWindow::sureHit() {
    if (QuizLogic::useSureHit()) updateQuestion();
}

// Replaces the ticks of all rows, including those set by useMastRight: only the given answer stays
// ticked, or none without an answer. The right one is marked in its text, whether or not it was
// chosen.
void QuizWindow::showRightAnswer(int32_t given, int32_t right) {
    for (const auto& row : answers_) {
        row->box->setChecked(quiz().hasAnswer && row->key == given);
        row->showText(row->key == right);
    }
}

} // namespace modules::quiz
