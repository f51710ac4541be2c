/*
 * Plays a recorded battle between two fighters. The screen is built by a chain of stages, each of
 * which hands a shared callback to both sides and goes on when both have called it. After that
 * nextStep() takes one step at a time from DreamPokerCommon, perform() turns it into changes of
 * the cards, panels and scene, and either the loop or completeStep() marks it complete. The
 * stepping flag lives in DreamPokerCommon and stops the replay wherever it is. Each way to the end
 * leads through showOutcome().
 */
#include "modules/cardDream/views/Battle.h"

#include "modules/cardDream/DreamLogic.h"
#include "modules/cardDream/DreamPokerCommon.h"

namespace modules::cardDream {

using DreamLogic::byRole;

namespace {

constexpr Side bothSides[] = {PLAYER, BOSS};
constexpr double gap = 4;

// Gives a reference into the shared instance, so the same call reads the flag and sets it. It is
// raised in initFight() and lowered in showOutcome().
bool& isSteping() {
    return DreamPokerCommon::getInstance().isSteping;
}

// The other steps wait for a pause that depends on the replay speed.
bool isImmediate(const Step& step) {
    return step.effect == Step::START || step.effect == Step::END || step.effect == Step::FINISH ||
           step.effect == Step::PROP;
}

int64_t pauseMilliseconds() {
    // Speeds count from 1, so speed 2 reads pauses[1], which is 500. MAXSPEED sizes the table:
    // raised without a new entry here, the extra speeds would get a pause of 0.
    constexpr int64_t pauses[DreamPokerCommon::MAXSPEED] = {1000, 500, 0};
    return pauses[DreamPokerCommon::speed() - 1];
}

} // namespace

Battle::Battle(const Area& area, Ref<Fighter> hero, Ref<Fighter> opponent, Done finished)
    : UiPage(area), parties_{{{std::move(hero)}, {std::move(opponent)}}}, finished_(std::move(finished)) {}

void Battle::construct() {
    UiPage::construct();
    initCard();
}

// Needs the side's main card on the screen already, because all places derive from its width.
Battle::Places Battle::placesOf(Side side) const {
    constexpr double infoShare = 0.74; // the rest of the line is for the button in the corner
    const double size = parties_[side].card->getWidth(), bandHeight = byStyle(120, 200);
    const double width = area().width, height = area().height;
    // Laid out for the hero; the opponent's places are the same, turned by half a turn.
    Places places;
    // The band starts under the middle of the card. In an area of 480 by 800 with a card 200 wide
    // and a band 120 high, the hero's band is {100, 680, 380, 120}, and the turn below makes the
    // opponent's {0, 0, 380, 120}.
    places.band = {size / 2, height - bandHeight, width - size / 2, bandHeight};
    places.vices = Area(size, places.band.y, width - size, bandHeight).inset(gap);
    // Takes the panel off the bottom of the vice cards' place, which shrinks by that much. The
    // buffs below use the x and width that remain.
    places.info = places.vices.cutBottom(BattleInfo::usualHeight(), gap);
    places.info.width = std::floor(places.info.width * infoShare);
    places.buffs = {places.vices.x, places.band.y - BattleBuff::iconSize() - byStyle(5, 10),
                    places.vices.width, BattleBuff::iconSize()};
    if (side == BOSS)
        for (Area* part : {&places.band, &places.info, &places.vices, &places.buffs})
            *part = {width - part->right(), height - part->bottom(), part->width, part->height};
    return places;
}

void Battle::initCard() {
    const Done entered = afterAll(2, {this, &Battle::initHead});
    for (const Side side : bothSides)
        parties_[side].card = add<BattlePoker>(side, area(), parties_[side].fighter->poker, entered);
}

void Battle::initHead() {
    const Done entered = afterAll(2, {this, &Battle::initInfo});
    for (const Side side : bothSides) {
        const Area where = placesOf(side).band;
        const auto band = UiUtils::getSpriteRect(where.width, where.height, colours::black, 0.5);
        // Index 0 puts the band behind the cards, which are on the screen by now.
        addChildAt(band, 0);
        band->moveTo(where.x, where.y);
        band->setAlpha(0);
        const auto fade = startTween(*band, 0.4, entered);
        fade->fadeTo(1);
        fade->setDelay(0.1);
    }
}

void Battle::initInfo() {
    const Done entered = afterAll(2, {this, &Battle::initItem});
    for (const Side side : bothSides) {
        parties_[side].info = add<BattleInfo>(placesOf(side).info, side, parties_[side].fighter, entered);
        parties_[side].info->setName(side == PLAYER ? "playerInfo" : "bossInfo");
    }
}

void Battle::initItem() {
    const Done entered = afterAll(2, {this, &Battle::initFight});
    for (const Side side : bothSides)
        parties_[side].vices =
            add<BattleItems>(placesOf(side).vices, side, parties_[side].fighter->subs, entered);
}

void Battle::initFight() {
    for (const Side side : bothSides) parties_[side].buffs = add<BattleBuff>(placesOf(side).buffs, side);
    // The scene copies where the cards stand. This stays right because a card's animations move
    // its inner pivot and not the card itself.
    scene_ = add<BattleScene>(area(), std::array<Area, 2>{parties_[PLAYER].card, parties_[BOSS].card});
    // Added after the scene, so that the buttons lie above its effects.
    skip_ = add<YellowButton>("跳 过", fontSize());
    speed_ = add<YellowButton>("快进 x1", fontSize());
    place(skip_).right(area(), gap).bottom(area(), gap);
    place(speed_).at(gap, gap);
    showSpeed();
    skip_->onClick(this, &Battle::showOutcome);
    // A pause that is already running keeps its length; the new speed counts from the next one.
    speed_->onClick(this, [this] {
        DreamPokerCommon::changeSpeed();
        showSpeed();
    });
    // Must be set before nextStep(), whose loop would otherwise end at once.
    isSteping() = true;
    nextStep();
}

void Battle::showSpeed() {
    speed_->setLabel("快进 x" + std::to_string(DreamPokerCommon::speed()));
}

// A loop, so that a long run of immediate steps does not deepen the stack.
void Battle::nextStep() {
    while (isSteping()) {
        const Ref<Step> step(DreamPokerCommon::stepVo());
        if (!step) return showOutcome();
        if (!isImmediate(*step)) {
            platform::clock().after(pauseMilliseconds(), this, [this, step] {
                // The flag is read again because the replay may have been skipped during the
                // pause.
                if (isSteping() && perform(step)) completeStep();
            });
            return;
        }
        // The animations of this step are still running, and the last of them resumes the loop
        // through completeStep().
        if (!perform(step)) return;
        DreamPokerCommon::stepComplete();
    }
}

void Battle::completeStep() {
    // Animations that end after a skip arrive here too and must not move the replay on.
    if (!isSteping()) return;
    DreamPokerCommon::stepComplete();
    nextStep();
}

std::optional<Side> Battle::sideOf(int32_t cardId) const {
    for (const Side side : bothSides)
        if (parties_[side].fighter->id == uint32_t(cardId)) return side;
    return std::nullopt;
}

bool Battle::perform(const Ref<Step>& step) {
    // These steps concern both sides or the whole battle, so they are handled before a card is
    // looked up.
    switch (step->effect) {
    case Step::START:
        return startRound(*step);
    case Step::END:
        setHp(*step);
        return true;
    case Step::FINISH:
        showOutcome();
        // False keeps the caller from completing the step and going on after the outcome.
        return false;
    }
    const auto side = sideOf(step->card());
    // A step for a card that is neither fighter's counts as complete and shows nothing.
    if (!side) return true;
    switch (step->effect) {
    case Step::ADDBUFF:
        return addBuff(*side, *step);
    case Step::DELBUFF:
        parties_[*side].buffs->removeBuff(step->buff());
        return true;
    case Step::PROP:
        parties_[*side].info->setStrength(step->attack(), step->defence());
        return true;
    case Step::HP_RETURN:
        scene_->showSkill(*side, step->skill());
        return changeHp(*side, *step);
    case Step::TOXIC_HURT:
    case Step::REBOUND_HURT:
        return changeHp(*side, *step);
    // Any effect not named above is played as an attack, including kinds that are added later.
    default:
        return attack(*side, step);
    }
}

bool Battle::startRound(const Step& step) {
    setHp(step);
    std::vector<Party*> swapping;
    // The swapping sides are collected first, because the number of callbacks to wait for must be
    // known before the first animation starts.
    for (Party& party : parties_)
        if (party.vices->isCanReplace(uint32_t(byRole(*party.fighter, step.cards()))))
            swapping.push_back(&party);
    // Each swapping side reports twice, once for its row and once for its card's flash: 2
    // callbacks for one side, 4 for both. If nobody swaps, the step is complete at once.
    const Done part = afterAll(2 * int(swapping.size()), {this, &Battle::completeStep});
    for (Party* party : swapping) {
        party->card->showCard(party->vices->replace(part));
        party->card->replace(part);
    }
    return swapping.empty();
}

bool Battle::addBuff(Side side, const Step& step) {
    // Here a param of 2 asks for an effect on the card as well, so two callbacks are awaited
    // instead of one. The skill name is not waited for.
    const bool withEffect = step.param == 2;
    const Done part = afterAll(withEffect ? 2 : 1, {this, &Battle::completeStep});
    parties_[side].buffs->addBuff(step.buff(), part);
    if (withEffect) parties_[side].card->buff(part);
    scene_->showSkill(side, step.skill());
    return false;
}

// Runs as a chain: the attacker lunges, the target's bar changes and the shot flies, then the
// target is hurt and the number appears. Only the end of the hurt animation completes the step.
// The callbacks hold the step by Ref, so it lives as long as they do.
bool Battle::attack(Side side, const Ref<Step>& step) {
    const Side target = opponentOf(side);
    const Done hit(this, [this, target, step] {
        parties_[target].card->hurt({this, &Battle::completeStep});
        scene_->hpUpdate(target, *step);
    });
    const Done lunged(this, [this, side, target, step, hit] {
        if (outcomeShown_) return; // the bars show the final health already
        parties_[target].info->updateHp(step->healthChange());
        scene_->attack(side, hit);
    });
    scene_->showSkill(side, step->skill());
    parties_[side].card->shake(lunged);
    return false;
}

bool Battle::changeHp(Side side, const Step& step) {
    parties_[side].info->updateHp(step.healthChange());
    scene_->hpUpdate(side, step);
    return true;
}

void Battle::setHp(const Step& step) {
    // These are absolute values, which replace whatever the single changes have added up to.
    for (Party& party : parties_) party.info->setHp(byRole(*party.fighter, step.health()));
}

void Battle::showOutcome() {
    // The skip button, a FINISH step and the end of the steps can all lead here; the exchange lets
    // only the first through, so finished_ is not called twice.
    if (std::exchange(outcomeShown_, true)) return;
    // Lowered first, so that pending pauses and animations no longer advance the replay.
    isSteping() = false;
    skip_->setVisible(false);
    speed_->setVisible(false);
    const Step* const last = DreamPokerCommon::endStepVo();
    // Without a closing FINISH step there is no loser to show, so the battle ends without a death.
    if (!last || last->effect != Step::FINISH) return finished_();
    setHp(*last);
    parties_[DreamLogic::hasLost(*parties_[PLAYER].fighter, *last) ? PLAYER : BOSS].card->dead(finished_);
}

} // namespace modules::cardDream
