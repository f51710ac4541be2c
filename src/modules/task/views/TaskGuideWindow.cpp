/*
 * Tells the player that his level is too low for a task and offers ways to raise it. The layout
 * runs from the inside out: the texts set the page's width, the page sets the window's size, and
 * only then are title, close button and window placed. A followed link raises its own event first
 * and then TASK_GUIDE_CLOSE.
 */
#include "modules/task/views/TaskGuideWindow.h"

#include "config/events/ChallengeEventLists.h"
#include "config/events/TaskEventList.h"
#include "modules/openSystem/ChallengeTab.h"
#include "ui/Input.h"

namespace modules::task {

namespace {

// Four pictures that lead to the challenges and to the task window.
class TaskStrongLinkPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        using openSystem::ChallengeTab;
        constexpr int32_t tabs[] = {ChallengeTab::DICE_BOARD, ChallengeTab::STORY, ChallengeTab::RANKING};
        for (const int32_t tab : tabs)
            addLink([tab] {
                // A refused tab returns false before anything is raised, so the window stays open
                // and another picture can be tried.
                if (!ChallengeTab::mayVisit(tab)) return false;
                net::raise(config::ChallengeEventLists::OPEN_PAGE_TO_INDEX, tab);
                return true;
            });
        addLink([] {
            net::raise(UiEvent::MSG_TASK_DETAILS_DISPLAY);
            return true;
        });
        constexpr double gap = 20;
        placeRow(links_, gap).centre(area());
    }

private:
    // `follow` returns false when it was refused.
    void addLink(std::function<bool()> follow) {
        // Counted before the link is appended, so the first gets 1. The order of the addLink calls
        // thus decides which picture stands for which target: 1 to 3 for the tabs, 4 for the task
        // window.
        const std::string number = std::to_string(links_.size() + 1);
        const int32_t size = toInt(Layout("taskGuide").number("linkSize"));
        const auto link = links_.emplace_back(add<ImageBtnIcon>(size, size));
        link->setName("assistantLink" + number);
        link->setUrl(imageUrl("uiIcon/TaskGuide0" + number + "Normal" + UiConfig::getStyle()));
        // The handler holds its own copy of `follow`, because it runs long after addLink has
        // returned.
        link->on(Input::touch() ? events::TOUCH_BEGIN : events::CLICK, this, [follow](Event&) {
            if (follow()) net::raise(config::TaskEventList::TASK_GUIDE_CLOSE);
        });
    }

    std::vector<Ref<ImageBtnIcon>> links_;
};

// As wide as its longest line, and as high as its rows.
class TaskGuideView final : public UiPage {
public:
    explicit TaskGuideView(double minWidth) : minWidth_(minWidth) {}

    void construct() override {
        UiPage::construct();
        const Layout layout("taskGuide");
        const double size = layout.fontSize();
        const auto reason =
            add<MarkupLabel>(inColour(colours::red, "等级不够") + "无法接取任务哦", colours::white, size);
        const auto advice = add<UiLabel>("建议你通过以下方式快速提升等级:", colours::white, size);
        Widgets hints = {};
        for (const char* const text : {"参与帮会活动-领地战、长安城战可获得海量经验",
                                       "参与帮会活动-个人运镖、帮派运镖可获得海量经验、帮贡",
                                       "参与每日活动-首席邪影可获得海量经验、稀有材料"})
            hints.push_back(add<UiLabel>(text, colours::title, layout.fontSize("hintSize")));
        // Measured while only the texts are on the page, so that strip and line can span them.
        // With a minimum of 460 and a longest text of 520, both become 520.
        const double across = std::max(minWidth_, width());
        const auto links = add<TaskStrongLinkPage>(Area(0, 0, across, layout.number("stripHeight")));

        Widgets rows = {reason, advice, links, add<Background>(LineHorizontal, across)};
        rows.insert(rows.end(), hints.begin(), hints.end());
        placeColumn(rows, layout.number("margin") / 2);
    }

private:
    double minWidth_;
};

} // namespace

TaskGuideWindow::TaskGuideWindow()
    : TitleWindow(1, 1, make<Background>("TitleBgRed"), skin("SubBg20"), {}, make<CloseButton>()) {}

void TaskGuideWindow::construct() {
    TitleWindow::construct();
    const double margin = Layout("taskGuide").number("margin");
    // On a stage 960 wide with a margin of 10 the page is at least 460 wide, which makes the
    // window 480, half the stage.
    const auto page = add<TaskGuideView>(stageArea().width / 2 - 2 * margin);
    setBgSeize(page->width() + 2 * margin, closeButton_->height() + page->height() + 2 * margin);

    Area rest = area();
    const Area bar = rest.cutTop(closeButton_->height());
    moveTitleBg(bar.x, bar.y);
    setTitleBgSize(bar.width, bar.height);
    setTitle("小助手");
    // Needs the text set above, since the title's width follows from it.
    moveTitle(std::floor((bar.width - title().width()) / 2), title().y());
    place(closeButton_).right(bar).top(bar);
    place(page).centre(rest);
    // Centring uses the window's final size, so it has to follow setBgSeize.
    place(Ref<DisplayObject>(this)).centre(stageArea());
}

} // namespace modules::task
