/*
 * Shows today's draws in a row of cells and spins the new ones. When the data changes, updateData
 * refreshes the resting cells, and if a draw was pending, play gives each newly drawn cell a reel
 * and queues it in spinning_. A reel may stop only once its ifStop is set; its overFun then leads
 * to onCellStopped, which passes the turn to the next in the queue. OnlineData is shared with the
 * rest of the lottery: ifAwarding stays true until the last reel stops, and startIndex marks where
 * the next draw begins.
 */
#include "modules/hall/views/AwardBlock.h"

#include "modules/hall/Awards.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/OnlineLogic.h"
#include "stores/CustomPools.h"
#include "stores/OnlinePools.h"
#include "ui/UiUtils.h"
#include "widgets/Effects.h"
#include "widgets/FittedImage.h"
#include "widgets/ItemIcon.h"

namespace modules::hall {

using net::AwardItemVo;

namespace {

stores::OnlinePools& pools() {
    return stores::CustomPools::onlinePools();
}

// What was drawn for a cell today, or null.
const AwardItemVo* drawnAward(size_t cell) {
    // Awards are keyed by level, not by cell, so the cell is first translated through dayLevelVec.
    if (cell >= pools().dayLevelVec.size()) return nullptr;
    const auto found = pools().onlineAward.find(pools().dayLevelVec[cell]);
    return found == pools().onlineAward.end() ? nullptr : &found->second;
}

// A reel of icons that runs downwards, ever faster, until it may stop and shows the award.
class AwardAnimation final : public UiPage {
public:
    AwardAnimation(const Area& area, std::vector<AwardItemVo> possible, const AwardItemVo& award)
        : UiPage(area), items_(std::move(possible)), award_(award) {}

    void construct() override {
        constexpr int64_t stepTime = 100;
        UiPage::construct();
        setName("reel");
        // step() waits until the award's id comes to the centre. Without it among the items the
        // reel would never stop, and an empty list would also make the remainders below divide by
        // zero.
        if (std::ranges::count(items_, award_.id, &AwardItemVo::id) == 0) items_.push_back(award_);
        place(add<Background>("ScrollBg")).fill(area());
        const auto strip = add<UiPage>();
        const auto window = UiUtils::getBaseSpriteRec(getWidth(), getHeight(), 0, 1);
        addChild(window);
        // The mask hides the icons that run past the reel's edges.
        strip->setMask(window);
        for (size_t k = 0; k < iconCount; ++k) {
            icons_.push_front(strip->add<ItemIcon>());
            icons_.front()->showGoods(itemOf(items_[k % items_.size()]));
        }
        place(add<Picture>(skin("ReelPointer"))).left(area()).centreY(area());
        stack();
        started_ = platform::clock().now();
        timer_ = platform::clock().every(stepTime, this, [this] { step(); });
    }

    // The icons cover no more of it while they move.
    static double greatestHeight() { return 4 * spacing() + itemIconSize(); }

    bool ifStop = false; // it is this reel's turn to stop
    Callback<> overFun;

private:
    static constexpr size_t iconCount = 7, centre = 3;
    static double spacing() { return itemIconSize() + 9; }

    void step() {
        constexpr int64_t shortestRun = 3000;
        constexpr double acceleration = 2, topSpeed = 0.65; // the latter in icon heights
        const auto& shown = icons_[centre]->itemVo();
        // All three must hold: its turn, three seconds of running, and the award's id at the
        // centre. A reel whose turn comes late therefore still runs until the award passes by.
        if (ifStop && platform::clock().now() - started_ >= shortestRun && uint32_t(shown->type) == award_.id)
            return stop();
        offset_ += speed_;
        // The speed is in pixels per step and ends less than 2 above 0.65 icon heights. That is
        // below one spacing, so a single wrap per step is enough.
        if (speed_ < topSpeed * itemIconSize()) speed_ += acceleration;
        if (offset_ > spacing()) {
            offset_ -= spacing();
            // The bottom icon moves to the top with a new item, and the others go down one index.
            // As the offset falls by one spacing at the same time, they do not jump.
            std::rotate(icons_.begin(), icons_.end() - 1, icons_.end());
            icons_.front()->showGoods(itemOf(items_[++wraps_ % items_.size()]));
        }
        stack();
    }

    void stop() {
        platform::clock().cancel(timer_);
        // The match was by id alone, so the centre now shows the drawn award itself.
        icons_[centre]->showGoods(itemOf(award_));
        offset_ = 0;
        stack();
        // Comes last, when the timer is cancelled and the icons are at rest, because the block
        // reacts by starting the next reel's turn.
        overFun();
    }

    void stack() {
        // Icon 3 sits in the middle; icon 0 is three spacings above it.
        for (size_t k = 0; k < iconCount; ++k)
            place(icons_[k]).centre(area()).shift(0, offset_ + (double(k) - centre) * spacing());
    }

    std::vector<AwardItemVo> items_;
    AwardItemVo award_;
    std::deque<Ref<ItemIcon>> icons_; // from the top
    double offset_ = 0, speed_ = 10;
    size_t wraps_ = 0;
    int64_t started_ = 0;
    platform::Clock::Timer timer_ = 0;
};

} // namespace

class AwardItem final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        setName("awardCell");
        icon_ = add<ItemIcon>();
        place(icon_).centre(area());
        unknown_ = add<FittedImage>(Area(icon_).inset(4), "uiIcon/UnKnowIcon");
        unknown_->setVisible(false);
        taken_ = add<UiPage>();
        // Lets touches through to the icon beneath the label.
        taken_->setTouchable(false);
        taken_->setTouchChildren(false);
        taken_->setVisible(false);
        const auto plate = taken_->add<Background>("SubBg23");
        const auto label = taken_->add<UiLabel>("已领取", colours::white, fontSize(13));
        place(label).centreX(icon_).below(icon_, -label->height() / 3);
        place(plate).fill(Area(label).inset(-2, 0));
    }

    // Null for a cell that has not been drawn.
    void showAward(const AwardItemVo* award) {
        // A stopped reel stays as the picture of its award, and the plain icon stays hidden behind
        // it. It goes when the cell has no award any more.
        if (!award) drop(reel);
        icon_->showGoods(award ? itemOf(*award) : nullptr);
        icon_->setVisible(!reel);
        unknown_->setVisible(!award);
        showTaken(award);
    }

    void play(const std::vector<AwardItemVo>& possible, const AwardItemVo& award) {
        constexpr double margins = 30;
        drop(reel);
        // No taller than the moving icons can cover, or gaps would show at the ends.
        const double height = std::min(getHeight(), AwardAnimation::greatestHeight());
        reel = add<AwardAnimation>(area().centred(itemIconSize() + margins, height), possible, award);
        // Added again so that the label lies above the new reel.
        addChild(taken_);
        icon_->setVisible(false);
        unknown_->setVisible(false);
        showTaken(false);
    }

    void showTaken(bool flag) { taken_->setVisible(flag); }

    Ref<AwardAnimation> reel;

private:
    Ref<ItemIcon> icon_;
    Ref<FittedImage> unknown_;
    Ref<UiPage> taken_;
};

void AwardBlock::construct() {
    UiPage::construct();
    place(add<Background>("SubBg30")).fill(area());
    Area rest = area();
    place(add<Background>(DivLine1)).fill(rest.cutTop(2));
    place(add<Background>(DivLine1)).fill(rest.cutBottom(2));
    const double width = std::floor(rest.width / OnlineLogic::LEVELS);
    for (int32_t k = 0; k < OnlineLogic::LEVELS; ++k)
        cells_.push_back(add<AwardItem>(rest.cutLeft(width)).get());
    AwardManage::updateData.on(this, &AwardBlock::updateData);
}

void AwardBlock::updateData() {
    // Spinning cells are left alone, since showAward would put the claimed label on them before
    // their reels stop.
    for (size_t k = 0; k < cells_.size(); ++k)
        if (std::ranges::count(spinning_, cells_[k]) == 0) cells_[k]->showAward(drawnAward(k));
    net::Pending& draw = OnlineData::getInstance().ifCurAward;
    // Read before end() clears it. A refresh without a pending draw, such as the first data, thus
    // shows awards without spinning.
    const bool drawn = draw.waiting();
    draw.end();
    if (drawn && spinning_.empty()) play();
}

void AwardBlock::play() {
    OnlineData& data = OnlineData::getInstance();
    // With startIndex 1 and awardLen 3, cells 1 and 2 spin.
    for (auto k = size_t(data.startIndex); k < std::min(size_t(pools().awardLen), cells_.size()); ++k) {
        const AwardItemVo* const award = drawnAward(k);
        if (!award) continue;
        cells_[k]->play(pools().randomAward[award->level], *award);
        cells_[k]->reel->overFun = {this, &AwardBlock::onCellStopped};
        spinning_.push_back(cells_[k]);
    }
    data.startIndex = pools().awardLen;
    // False when no new award was found, as then no reel would come to reset it.
    data.ifAwarding = !spinning_.empty();
    if (data.ifAwarding) spinning_.front()->reel->ifStop = true;
}

// The caller is the reel at the front, because no other has ifStop set.
void AwardBlock::onCellStopped() {
    constexpr int64_t pause = 100;
    spinning_.front()->showTaken(true);
    spinning_.pop_front();
    if (spinning_.empty())
        OnlineData::getInstance().ifAwarding = false;
    else
        platform::clock().after(pause, this, [this] { spinning_.front()->reel->ifStop = true; });
}

} // namespace modules::hall
