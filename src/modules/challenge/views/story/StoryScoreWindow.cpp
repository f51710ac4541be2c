/*
 * Shows the result of a cleared stage and deals five shuffled cards, one of which yields the
 * award. The window hands the score in StoryCommon::storyPassAward to a page, which deals the
 * cards and counts down. A tap on a card, the end of that countdown or the closing of the window
 * leads to the same pick, which sends the choice, turns the cards and starts a second countdown
 * that closes the window. The stored score is cleared once its pick is made, so an interrupted
 * choice can be offered again.
 */
#include "modules/challenge/views/story/StoryScoreWindow.h"

#include "config/ItemRecords.h"
#include "modules/challenge/StoryFbLogic.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "modules/guide/GuideData.h"
#include "net/messages/DungeonMessages.h"
#include "net/messages/ItemMessages.h"
#include "platform/core/Random.h"
#include "stores/ChallengeLinks.h"
#include "stores/ItemHelpers.h"
#include "stores/StoryCommon.h"
#include "ui/UiUtils.h"
#include "widgets/Announce.h"
#include "widgets/ItemIcon.h"
#include "widgets/ItemLooks.h"
#include "widgets/Ticker.h"

namespace modules::challenge {

using Award = net::StoryScoreCardVo;
using Score = net::StoryScoreReceiveVo;

namespace {

constexpr size_t CARDNUM = 5;
constexpr int32_t AUTOGETDELAY = 20, AUTOCLOSEDELAY = 10; // seconds

// Null for an unknown kind of award.
Ref<config::ItemVo> itemOf(const Award& award) {
    // For coins and experience the award's itemType is what is converted; count and isBind matter
    // just for items.
    if (award.awardType == Award::COINS)
        return stores::ItemUtil::moneyToItem(award.itemType, net::MoneyType::COINS_TYPE);
    if (award.awardType == Award::EXP) return stores::ItemUtil::expToItem(award.itemType);
    if (award.awardType != Award::ITEM) return nullptr;
    const auto item = itemOfType(award.itemType, award.count);
    item->isBind = award.isBind;
    return item;
}

class CardCell final : public UiPage {
public:
    // A card without an award stays blank when it is turned.
    CardCell(const Area& area, Ref<Award> award) : UiPage(area), award(std::move(award)) {}

    void construct() override {
        UiPage::construct();
        setName("scoreCard");
        addChild(UiUtils::getBaseSpriteRec(getWidth(), getHeight(), 0, 0));
        face_ = add<FittedImage>(area());
        face_->show(styledIcon("StoryFbCloseCard"));
    }

    // An unpicked card shows its award too, with a background laid over the whole of it. Children
    // are added without removing earlier ones, so a card is to be turned once, which picked_ in
    // the page ensures.
    void turn(bool picked) {
        face_->show(styledIcon("StoryFbOpenCard"));
        if (const auto item = award ? itemOf(*award) : nullptr) showItem(item);
        if (!picked) place(add<Background>("SubBg26")).fill(area());
    }

    const Ref<Award> award;

private:
    void showItem(const Ref<config::ItemVo>& item) {
        Area upper = area().inset(getWidth() / 16);
        const Area lower = upper.cutBottom(upper.height / 4);
        const auto icon = add<ItemIcon>();
        icon->showGoods(item);
        place(icon).centre(upper);
        // The plate is added before the name to lie beneath it, but sized after it, since its
        // height is the name's plus 4.
        const auto plate = add<Background>(TextBg);
        const auto name = add<UiLabel>(itemName(item->type), GameConfig::noticeColor(itemQuality(item->type)),
                                       fontSize(16));
        place(name).centre(lower);
        place(plate).fill(lower.centred(lower.width, name->height() + 4));
    }

    Ref<FittedImage> face_;
};

} // namespace

// Raises CLOSE when its time is over.
class StoryScorePage final : public UiPage {
public:
    explicit StoryScorePage(Ref<Score> score) : UiPage(frame()), score(std::move(score)) {}

    void construct() override {
        UiPage::construct();
        const Layout layout("challenge", "passScore");
        place(add<Background>("BorderBg")).fill(area());
        Area rest = area().inset(layout.number("margin"));
        const Area band = rest.cutTop(layout.number("iconHeight"), layout.number("cardGap"));
        add<FittedImage>(Area(band.x, band.y, layout.number("iconWidth"), band.height))
            ->show(styledIcon("StoryFbPassIcon"));
        addRating(band, layout);
        deal(rest.cutTop(layout.number("cardHeight")), layout);
        line_ = add<UiLabel>(" ", colours::yellow, fontSize());
        place(line_).bottom(rest).centreX(rest);

        ticker_ = add<Ticker>(stores::SysTimeType::STORY_SCORE_CLOSEDELAY);
        countDown(AUTOGETDELAY, "秒后自动选择奖品", [this] { pickAny(); });
    }

    // The draw is limited to the cards with an award. With three awards, cards 0 to 2 hold them
    // and the draw is below 3, so the blank cards 3 and 4 cannot come up.
    void pickAny() {
        const auto dealt = int(std::min(score->awardVec.size(), CARDNUM));
        pick(*cards_[size_t(platform::randomBelow(dealt))]);
    }
    bool hasPicked() const { return picked_; }

    const Ref<Score> score;

private:
    // Static because the base class needs the area before the page exists. Five cards have four
    // gaps between them, hence the subtracted gap: cards 100 wide with gaps of 10 and margins of
    // 20 give 5 * 110 - 10 + 40 = 580.
    static Area frame() {
        const Layout layout("challenge", "passScore");
        const double gap = layout.number("cardGap"), margins = 2 * layout.number("margin");
        return stageArea().centred(CARDNUM * (layout.number("cardWidth") + gap) - gap + margins,
                                   layout.number("iconHeight") + layout.number("cardHeight") + 3 * gap +
                                       fontSize() + margins);
    }

    void addRating(const Area& band, const Layout& layout) {
        const uint32_t size = layout.fontSize("infoSize");
        const auto rating = add<UiLabel>("通关评价：", layout.colour("scoreColor"), size);
        const auto exp =
            add<UiLabel>("通关经验：" + std::to_string(score->exp), layout.colour("expColor"), size);
        const auto coins =
            add<UiLabel>("通关铜币：" + std::to_string(score->money), layout.colour("moneyColor"), size);
        placeColumn({rating, exp, coins}, size / 2).centre(band);
        // The score has one star count; the mode decides which of the two places gets it, and the
        // other gets 0.
        const auto stars = add<StarNum>(2);
        stars->show(score->mode == StoryFbLogic::NIGHTMARE ? score->star : 0,
                    score->mode == StoryFbLogic::SWEET_DREAM ? score->star : 0);
        place(stars).rightOf(rating).centreY(rating);
    }

    void deal(Area row, const Layout& layout) {
        std::vector<Ref<Award>> awards = score->awardVec;
        // Shuffles a copy from the end down, so the score's own order stays as it was. The later
        // resize cuts a longer list to five random awards or appends nulls to a shorter one;
        // shuffling after it would scatter the blanks that pickAny expects at the end.
        for (size_t left = awards.size(); left > 1; --left)
            std::swap(awards[left - 1], awards[size_t(platform::randomBelow(int(left)))]);
        awards.resize(CARDNUM);
        for (const auto& award : awards) {
            const auto card =
                add<CardCell>(row.cutLeft(layout.number("cardWidth"), layout.number("cardGap")), award);
            if (award) card->on(events::CLICK, this, [this, tapped = card.get()](Event&) { pick(*tapped); });
            cards_.push_back(card);
        }
    }

    // Without a connection nothing is picked: the window comes back with it.
    void pick(const CardCell& chosen) {
        // The connection is tested first, so an interrupted try leaves picked_ false and the
        // choice open. The exchange then lets one pick through, whether it comes from a tap, the
        // countdown or close().
        if (isInterrupted() || std::exchange(picked_, true)) return;
        // The award's own index is sent, because the cards were shuffled and their position no
        // longer tells which award it is.
        if (chosen.award) StoryFbNetAction::requestScoreAward(score->type, score->mode, chosen.award->index);
        for (const auto& card : cards_) card->turn(card == &chosen);
        countDown(AUTOCLOSEDELAY, "秒后自动关闭", [this] { dispatch(events::CLOSE); });
    }

    void countDown(int32_t seconds, std::string text, std::function<void()> finished) {
        ticker_->start(
            seconds, [this, text](int32_t left) { line_->setText(std::to_string(left) + text); },
            std::move(finished));
    }

    std::vector<Ref<CardCell>> cards_;
    Ref<UiLabel> line_;
    Ref<Ticker> ticker_;
    bool picked_ = false;
};

StoryScoreWindow::StoryScoreWindow() = default;
StoryScoreWindow::~StoryScoreWindow() = default;

void StoryScoreWindow::construct() {
    IUiWindow::construct();
    constexpr double dimming = 0.3;
    const auto backdrop =
        UiUtils::getBaseSpriteRec(stageArea().width, stageArea().height, colours::black, dimming);
    addChild(backdrop);
    // While a choice is open, a click on the backdrop does nothing; it closes the window after the
    // pick or when there is no page.
    backdrop->on(events::CLICK, this, [this](Event&) {
        if (!page_ || page_->hasPicked()) close();
    });
}

void StoryScoreWindow::showData() {
    const Ref<Score> score = stores::StoryCommon::getInstance().storyPassAward;
    if (!score || (page_ && page_->score == score)) return;
    drop(page_);
    page_ = add<StoryScorePage>(score);
    page_->on(events::CLOSE, this, [this](Event&) { close(); });
}

void StoryScoreWindow::close() {
    if (closing()) return;
    if (page_ && !page_->hasPicked()) page_->pickAny(); // whatever closes it, the award is not lost
    auto& stored = stores::StoryCommon::getInstance().storyPassAward;
    // The stored score is dropped if this page has settled it. If the pick was interrupted, or a
    // newer score has taken its place, it stays for showData.
    if (page_ && page_->hasPicked() && page_->score == stored) stored = nullptr;
    IUiWindow::close();
    if (guide::GuideData::mainGuideStep == guide::GuideStepConst::GUIDE_CHALLANGE_QUIT)
        net::raise(UiEvent::SHOW_CHALLANGE_QUIT_GUIDE);
}

} // namespace modules::challenge
