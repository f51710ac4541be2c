/*
 * Turns tournament events into pop-ups. Sign-up and entry are each described by an Offer, which
 * one shared class draws as a prompt with two buttons and a countdown. announce() receives a
 * function that builds the prompt, together with the conditions for showing it. Accepting runs a
 * check first, and a request goes to the server only if that passes. The countdown before a fight
 * and the result after it are drawn by the challenge module.
 */
#include "modules/warfare/views/Prompts.h"

#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/DuelPrompts.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "modules/warfare/views/WarfareAlert.h"
#include "stores/ChallengeLinks.h"
#include "widgets/Announce.h"
#include "widgets/Formats.h"
#include "widgets/Ticker.h"

namespace modules::warfare {

using challenge::DuelResult;
using scene::SceneLogic;
using stores::SysTimeType;

namespace {

Area sizeOf(const Layout& layout) {
    return {0, 0, layout.number("width"), layout.number("height")};
}

// Holds what differs between the prompts. decline may be null, as in signUpOffer(), and its button
// then just closes; accept is called without a test, so an offer has to set it.
struct Offer {
    std::string title, firstLine, secondLine, declineLabel, acceptLabel, timerName;
    int32_t seconds = 0;
    bool closable = false;
    void (*decline)() = nullptr;
    bool (*accept)() = nullptr; // false: refused, and the prompt stays
};

// Two lines and two buttons, with a countdown at whose end it closes without an answer.
class WarfareEntryHintRender final : public WarfareAlert {
public:
    // The base is built before offer_, so the title is read before the offer is moved into the
    // member.
    explicit WarfareEntryHintRender(Offer offer)
        : WarfareAlert(offer.title, sizeOf(Layout("warfare", "entryHint")), offer.closable),
          offer_(std::move(offer)) {}

    void construct() override {
        WarfareAlert::construct();
        const double gap = Layout("warfare", "entryHint").gap();
        const auto decline = add<RedButton>(offer_.declineLabel, fontSize());
        const auto accept = add<YellowButton>(offer_.acceptLabel, fontSize());
        // The first text has the shape of the later ones, two lines with two digits, because the
        // button row is measured from it.
        time_ = add<UiLabel>("剩余\n00秒", colours::yellow, fontSize(16));
        Area rest = area().inset(gap, 0);
        spread({decline, time_, accept}, rest.cutBottom(std::max(time_->height(), accept->height()) + gap));
        // The button row has already been cut off, so this is the middle of what remains. The two
        // lines sit a quarter gap above and below it.
        const double middle = rest.y + rest.height / 2;
        const Area line(rest.x, middle, rest.width, 0);
        place(add<MarkupLabel>(offer_.firstLine, colours::white, fontSize(20)))
            .centreX(rest)
            .above(line, gap / 4);
        place(add<MarkupLabel>(offer_.secondLine, colours::white, fontSize(20)))
            .centreX(rest)
            .below(line, gap / 4);

        decline->onClick(this, [this] {
            if (offer_.decline) offer_.decline();
            closeRender();
        });
        accept->onClick(this, [this] {
            if (offer_.accept()) closeRender();
        });
        // Running out closes the prompt without calling decline, so no giveUp is sent from here.
        add<Ticker>(offer_.timerName)
            ->start(
                offer_.seconds, [this](int32_t left) { showTime(left); }, [this] { closeRender(); });
    }

private:
    void showTime(int32_t left) {
        if (left > 0) time_->setText("剩余\n" + twoDigits(left) + "秒");
    }

    Offer offer_;
    Ref<UiLabel> time_;
};

bool tryToEnter() {
    if (!scene::ShieldOperateManager::allows(scene::ShieldType::WARFARE_ENTER)) return false;
    WarfareNetAction::enter();
    return true;
}

// The conditions are tested again at the click, since they may have changed while the prompt was
// open.
bool tryToSignUp() {
    if (!WarfareLogic::isCanSignIn(true)) return false;
    WarfareNetAction::signIn();
    return true;
}

struct OutcomeLook {
    std::string_view badge, text;
};

// A bye shares the badge of a win and differs only in its text. An outcome outside the enum gives
// two empty views, and the result then shows the rewards with no word before them.
OutcomeLook lookOf(int32_t outcome) {
    switch (outcome) {
    case FightResult::WIN:
        return {DuelResult::WIN, "胜利："};
    case FightResult::DRAW:
        return {DuelResult::PEACE, "平局："};
    case FightResult::LOSS:
        return {DuelResult::LOSE, "败北："};
    case FightResult::BYE:
        return {DuelResult::WIN, "胜利：（轮空）"};
    }
    return {};
}

Offer signUpOffer(int32_t minutesLeft) {
    return {.title = "快速报名",
            .firstLine =
                "比武大会即将在" + inColour(colours::red, std::to_string(minutesLeft) + "分钟") + "后举行",
            .secondLine = "你确定要马上报名参加吗？",
            .declineLabel = " 取 消 ",
            .acceptLabel = " 报 名 ",
            .timerName = SysTimeType::WARFARE_QUICKSIGNIN_TIME,
            .seconds = 10,
            .closable = true,
            .accept = tryToSignUp};
}

// closable keeps its default of false, so the prompt has no close button: the hero answers or lets
// the time run out.
Offer entryOffer(int32_t round, int32_t seconds) {
    return {.title = "入场提示",
            .firstLine = "当前为" + inColour(0x00fcff, "比武大会第" + std::to_string(round) + "轮") + "比试",
            .secondLine =
                "请在" + inColour(colours::red, std::to_string(seconds) + "秒") + "内进场，否则视为弃权",
            .declineLabel = " 弃 权 ",
            .acceptLabel = " 进 入 ",
            .timerName = SysTimeType::WARFARE_ENTRYHINT_TIME,
            .seconds = seconds,
            .decline = WarfareNetAction::giveUp,
            .accept = tryToEnter};
}

} // namespace

void showQuickSignIn(int32_t minutesLeft) {
    constexpr int32_t untilTheNext = 60;
    // The 60 seconds belong to the announcement; the prompt, once open, counts its own 10.
    announce([=] { return make<WarfareEntryHintRender>(signUpOffer(minutesLeft)); },
             {.seconds = untilTheNext,
              .valid = [] { return WarfareLogic::isCanSignIn(); },
              .ready = [] { return !SceneLogic::isInFbScene() && !SceneLogic::isWarfareScene(); }});
}

// It takes the place of any page, for instance a card battle, or he would miss the fight. In the arena of
// another duel he cannot enter, and what is open in that of the tournament is a result, which leads him out.
void showEntryHint(int32_t round, int32_t seconds) {
    // The prompt counts down from the value that announce() hands in, not from the original
    // seconds, so waiting for a turn does not lengthen the time to enter.
    announce([=](int32_t left) { return make<WarfareEntryHintRender>(entryOffer(round, left)); },
             {.seconds = seconds,
              .ready = [] { return !SceneLogic::isInRodeoScene(); },
              .urgent = !SceneLogic::isWarfareScene()});
}

void showCoolDown(int32_t opponentId) {
    // The id is captured by value because the function runs after this call has returned.
    challenge::showDuelCountdown(SysTimeType::WARFARE_COOLDOWN_TIME, [opponentId] {
        WarfareNetAction::ready();
        net::raise(config::ChallengeEventLists::SEARCH_TARGET_ID, opponentId);
    });
}

void showResult(const FightResult& result) {
    const auto* const hero = stores::hero();
    if (!hero) return;
    // Its fight is decided, so nothing takes the place of a call that has not been answered.
    announce([] { return Ref<WarfareEntryHintRender>(); });
    const OutcomeLook look = lookOf(result.outcome);
    // The scene is looked at when leave runs, not when the result appears, as the hero may have
    // left the arena in between.
    const auto leave = [] {
        if (SceneLogic::isWarfareScene()) WarfareNetAction::leave();
    };
    // A win with 3 points and 100 gift money reads 胜利：积分+3   礼金+100.
    challenge::showDuelResult({.own = {hero->name, int32_t(hero->face), look.badge},
                               .opponent = {result.opponentName, result.opponentFace},
                               .reward = std::string(look.text) +
                                         inColour(0xfffe00, "积分+" + std::to_string(result.points)) + "   " +
                                         inColour(0x00fe00, "礼金+" + std::to_string(result.giftMoney)),
                               .buttonLabel = "确定",
                               .leave = leave});
}

} // namespace modules::warfare
