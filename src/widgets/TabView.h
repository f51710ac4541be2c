// Tabs with a page for each, described by a table. A page is made when its tab is first selected, with its
// area as the first argument, and lives as long as the view.
//
//     HallWindow::HallWindow()
//         : TabWindow("活动大厅", {tab<SignInPage>("每日签到"),
//                                  tab<RechPage>("充值送礼").shownIf(GameConfig::isUnlimitedIp)}) {}
#pragma once

#include "ui/UiTabs.h"
#include "widgets/Windows.h"

namespace widgets {

struct Tab {
    std::string label;
    std::function<platform::Ref<ui::UiPage>(const ui::Area&)> makePage;
    bool shown = true;
    ui::Kind<ui::UiTabButton> makeButton = {};
    std::string id = {};

    // A hidden tab keeps its index, and code can still select it.
    Tab shownIf(bool flag) && { return shown = flag, std::move(*this); }
    // The page's id in the UI tree, by which TreeStructManager::gotoElement() selects the tab.
    Tab withId(std::string treeId) && { return id = std::move(treeId), std::move(*this); }
    // Replaces the style's button, for tabs with a picture or a badge.
    Tab withButton(ui::Kind<ui::UiTabButton> kind) && {
        return makeButton = std::move(kind), std::move(*this);
    }
};

// Further arguments follow the area into the page's constructor.
template <class Page, class... Args>
Tab tab(std::string label, Args... args) {
    return {std::move(label), [=](const ui::Area& area) { return platform::make<Page>(area, args...); }};
}

enum class TabStyle {
    column,   // upright tabs at the left
    row,      // large tabs above the pages
    smallRow, // small tabs above the pages, for tabs within a page
};

// Raises CHANGE at every selection. Tab 0 is selected at first.
class TabView : public ui::UiTabPages {
public:
    TabView(const ui::Area& area, std::vector<Tab> tabs, TabStyle style = TabStyle::smallRow);
    void construct() override;

    void setSelectIndex(uint32_t index) override;
    ui::UiTabButton& button(uint32_t index) const { return *buttons_.at(index); }
    // The background behind the pages.
    platform::NineSlice& frame() const { return *frame_; }
    // The first page of a class; null before its tab has been selected.
    template <class Page>
    Page* page() const {
        for (const auto& made : pages_)
            if (auto* const found = dynamic_cast<Page*>(made.get())) return found;
        return nullptr;
    }

    ui::Area area() const override { return {0, 0, area_.width, area_.height}; }
    double getWidth() const override { return area_.width; }
    double getHeight() const override { return area_.height; }

protected:
    void arrangeButtons() override;

private:
    ui::Area area_, pageArea_;
    std::vector<Tab> tabs_;
    TabStyle style_;
    platform::Ref<platform::NineSlice> frame_;
};

// A full-screen window that is filled by tabs.
class TabWindow : public NormalWindow {
public:
    void construct() override;

    void select(uint32_t index) { tabs_->setSelectIndex(index); }
    TabView& tabs() const { return *tabs_; }

protected:
    TabWindow(std::string title, std::vector<Tab> tabs, TabStyle style = TabStyle::column)
        : NormalWindow(std::move(title)), table_(std::move(tabs)), style_(style) {}

private:
    std::vector<Tab> table_; // until the view is made
    TabStyle style_;
    platform::Ref<TabView> tabs_;
};

} // namespace widgets
