/*
 * Builds the invitation to a quiz, with a countdown that starts at the seconds it is given. The
 * join button closes it and asks to take part; declining, the cross and the end of the countdown
 * only close it. Its size is reckoned in letters, so it grows with the font.
 */
#include "modules/quiz/views/QuizJoinAlertRender.h"

#include "modules/activity/ActivityNetAction.h"
#include "stores/ChallengeLinks.h"
#include "widgets/Ticker.h"
#include "widgets/View.h"

namespace modules::quiz {

QuizJoinAlertRender::QuizJoinAlertRender(int32_t activity, int32_t seconds)
    : activity_(activity), seconds_(seconds) {
    constexpr double widthInLetters = 24, heightInLetters = 13;
    // This name is what QuizController uses to close the invitation when the window opens.
    alertRenderId_ = NAME;
    pageWidth_ = widthInLetters * fontSize();
    pageHeight_ = heightInLetters * fontSize();
}

void QuizJoinAlertRender::initUi() {
    AlertRender::initUi();
    const double gap = Layout("quiz").gap();
    const Area inside = Area(background_).inset(2 * gap);
    const auto title = add<UiLabel>("智力答题", colours::title, fontSize(22));
    const auto text = add<UiLabel>("智力答题正在进行，你确定要马上参与吗？", colours::white, fontSize());
    // A first text that gives the label its width for centring; the countdown replaces it.
    const auto countdown = add<UiLabel>("（30秒）", colours::green, fontSize());
    const auto join = add<YellowButton>("  参与  ", fontSize());
    const auto decline = add<RedButton>("  放弃  ", fontSize());
    const auto cross = add<CloseButton>();

    place(title).top(inside).centreX(inside);
    place(text).above(inside.centred(0, 0)).centreX(inside);
    place(countdown).below(text, gap).centreX(inside);
    placeRow({join, decline}, 6 * gap).bottom(inside).centreX(inside);
    place(cross).right(background_, gap).top(background_, gap);

    join->onClick(this, [this] {
        // Copied first, because closing may dispose of this object, and its members must not be
        // read after that.
        const int32_t type = activity_;
        closeRender();
        activity::ActivityNetAction::joinActivity(type);
    });
    decline->onClick(this, [this] { closeRender(); });
    cross->onClick(this, [this] { closeRender(); });
    add<Ticker>(stores::SysTimeType::QUIZ_ENTERTIP_TIME)
        ->start(
            seconds_, [countdown](int32_t left) { countdown->setText("（" + std::to_string(left) + "秒）"); },
            [this] { closeRender(); });
}

} // namespace modules::quiz
