/*
 * Shows the listed chapters as pages of stage pictures, and keeps the player's selection in
 * StoryFbRoles::selectedID. A tap on a stage and setSelectIcon both go through tapStage, which
 * selects an open stage or names the level a locked one needs. Turning to another page clears the
 * selection, as does disposing of the page.
 */
#include "modules/challenge/views/story/StoryTurnPage.h"

#include "config/FeatureLookups.h"
#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/StoryFbLogic.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/views/Parts.h"
#include "stores/Queries.h"
#include "stores/StoryFbRoles.h"

namespace modules::challenge {

using config::StoryFbStaticConfig;
using config::StoryStaticVo;
using stores::CustomPools;

namespace {

std::string lockText(const StoryStaticVo& stage) {
    return std::to_string(stage.limitLevel) + "级开启";
}

void select(int32_t stageId) {
    // Stored before the event is raised, so that listeners read the new selection. 0 stands for
    // none.
    CustomPools::storyFbRoles().selectedID = stageId;
    net::raise(config::ChallengeEventLists::CHALLENGE_STORYFB_CHANGE);
}

void tapStage(const StoryStaticVo& stage, bool open) {
    open ? select(int32_t(stage.id)) : hint(lockText(stage));
}

// One stage: its picture with the stars won, or a lock.
class StoryItem final : public LivePage {
public:
    // The record is kept by reference and must outlive the item.
    StoryItem(const Area& area, const StoryStaticVo& stage) : LivePage(area), stage_(stage) {}

    void construct() override {
        LivePage::construct();
        constexpr double gap = 3;
        const bool open = stores::heroLevel() >= stage_.limitLevel;
        if (open)
            add<FittedImage>(area())->show(storyPicture(stage_.icon));
        else
            place(add<Background>("StoryLock")).fill(area());
        const auto name =
            add<UiLabel>(open ? stage_.name : lockText(stage_), open ? colours::title : colours::grey,
                         Layout("challenge", "storyFb")["left"].fontSize("infoSize"));
        stars_ = add<StarNum>(gap);
        stars_->setVisible(open);
        frame_ = add<Background>("StorySelected");

        place(name).bottom(area(), gap).centreX(area());
        place(stars_).top(area(), 2 * gap).right(area(), 2 * gap);
        place(frame_).fill(area());

        on(UiItem::CANCEL_SELECTED, this, [this, open](Event&) { tapStage(stage_, open); });
        follow(StoryFbManage::updateStoryFb, StoryFbManage::changeFb);
    }

private:
    void refresh() override {
        const stores::StoryFbRoles& story = CustomPools::storyFbRoles();
        // A stage without a record keeps the stars as they were.
        if (const auto* const record = story.stories.get(int32_t(stage_.id))) {
            const uint32_t normalStars = record->param1, hardStars = record->param2;
            stars_->show(normalStars, hardStars);
        }
        frame_->setVisible(story.selectedID == int32_t(stage_.id));
    }

    const StoryStaticVo& stage_;
    Ref<StarNum> stars_;
    Ref<Background> frame_;
};

// The stages of one chapter. Further columns are added for a chapter that has more stages than usual.
class StoryStepItem final : public ListCell {
public:
    using ListCell::ListCell;

private:
    void show(uint32_t map) override {
        // A cell may be shown again for another map, so the items of the last one go first.
        for (auto& item : items_) drop(item);
        items_.clear();
        const auto stages = StoryFbStaticConfig::getStoryInfoByMapid(int32_t(map));
        const Layout layout = Layout("challenge", "storyFb")["left"];
        const auto rows = size_t(layout.number("turnRow"));
        // Rounds the needed columns up. With 3 rows and 11 stages that is (11 + 2) / 3 = 4, which
        // wins over a usual number of 3.
        const size_t columns = std::max(size_t(layout.number("turnCol")), (stages.size() + rows - 1) / rows);
        constexpr double aspect = storyPictureAspect, gap = 8;
        const Point room{getWidth() / double(columns), getHeight() / double(rows)};
        // The tighter side decides the width. With an aspect of 1.5, room of 200 by 108 gives
        // min(192, 150) = 150, and so a height of 100.
        const double width = std::floor(std::min(room.x - gap, (room.y - gap) * aspect));
        for (size_t i = 0; i < stages.size(); ++i) {
            // Fills row by row: with 4 columns, stage 5 stands in column 1 of row 1, counted from
            // 0.
            const Area slot(double(i % columns) * room.x, double(i / columns) * room.y, room.x, room.y);
            items_.push_back(add<StoryItem>(slot.centred(width, std::floor(width / aspect)), *stages[i]));
        }
    }

    std::vector<Ref<StoryItem>> items_;
};

struct ChapterPages final : UiTurnPages {
    explicit ChapterPages(const Area& area)
        : UiTurnPages(cells<StoryStepItem>(area.width, area.height), 1, 1, 0, 0, UiFrameworkConfig::DIR_H,
                      false) {}

    void onComplete(bool isBack) override {
        // Silent when isBack is set, so the selection and the chapter name stay.
        if (!isBack) dispatch(events::CHANGE);
    }
};

} // namespace

void StoryTurnPage::construct() {
    UiPage::construct();
    const auto previous = add<ArrowButton>(), next = add<ArrowButton>();
    previous->setName("previousChapter");
    next->setName("nextChapter");
    next->setTurnX(-1);
    Area rest = area();
    const Area strip = rest.cutBottom(previous->height()).inset(area().width / 5, 0);
    pages_ = add<ChapterPages>(rest);
    pages_->setName("chapters");
    place(add<Background>("TitleBg")).fill(strip.inset(previous->width(), strip.height / 6));
    mapName_ = add<UiLabel>("", colours::title, fontSize());
    place(previous).left(strip).top(strip);
    place(next).right(strip).top(strip);
    place(mapName_).centre(strip);

    maps_ = StoryFbLogic::listedMaps(stores::heroLevel());
    pages_->setData(maps_);
    // The first turn comes before the CHANGE listener is attached, so the name is set by hand
    // below.
    turnTo(-1);
    const auto showName = [this] {
        mapName_->setText(maps_.empty() ? "" : StoryFbStaticConfig::getBigMapName(shownMap()));
    };
    showName();
    pages_->on(events::CHANGE, this, [showName](Event&) {
        select(0);
        showName();
    });
    previous->onClick(this, [this] { pages_->prevPage(); });
    next->onClick(this, [this] { pages_->nextPage(); });
}

void StoryTurnPage::dispose(bool flag) {
    // Asked before the base class disposes, so that a second call leaves alone a selection made
    // since the first.
    if (!disposed()) CustomPools::storyFbRoles().selectedID = 0;
    UiPage::dispose(flag);
}

void StoryTurnPage::turnTo(int32_t page) {
    pages_->gotoPage(page < 0 ? StoryFbLogic::getOpenIndex(maps_, stores::heroLevel()) : page);
}

void StoryTurnPage::setSelectIcon(int32_t position) {
    const auto stages = StoryFbStaticConfig::getStoryInfoByMapid(shownMap());
    // A position past the last stage is ignored. The caller must keep negative ones out, as
    // StoryFbPage::goToPage does.
    if (position >= std::ssize(stages)) return;
    const StoryStaticVo& stage = *stages[size_t(position)];
    tapStage(stage, stores::heroLevel() >= stage.limitLevel);
}

int32_t StoryTurnPage::shownMap() const {
    // A negative page turns into a huge size_t and so gives 0 too, as does an empty list of maps.
    const auto page = size_t(pages_->currentPage());
    return page < maps_.size() ? maps_[page] : 0;
}

} // namespace modules::challenge
