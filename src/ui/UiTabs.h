// Tabs: the button that stays pressed, the strip that keeps one of them selected, and views that show
// something else for each tab.
#pragma once

#include "ui/UiList.h"
#include "ui/UiTurnPages.h"

namespace ui {

class UiTabButton : public UiButton {
public:
    static constexpr std::string_view SELECTED_SKIN = "selectedSkin";

    explicit UiTabButton(Skin normal = nullptr, Skin down = nullptr, Skin disabled = nullptr,
                         Skin selected = nullptr, std::optional<std::string> label = {},
                         uint32_t colour = 0xFFFFFF, double size = 24, const platform::Rect& grid = {})
        : UiButton(std::move(normal), std::move(down), std::move(disabled), std::move(label), colour, size,
                   grid),
          selectedSkin_(std::move(selected)),
          selectColor_(colour) {}

    uint32_t index = 0; // position in its strip, set by the strip
    void setStyle(std::string_view name, Skin skin) override;
    void setLabelSelectColor(uint32_t rgb) { selectColor_ = rgb; }
    // A selected tab ignores presses.
    virtual void setSelected(bool flag);
    bool isSelected() const { return selected_; }

private:
    Skin selectedSkin_;
    uint32_t selectColor_;
    bool selected_ = false;
};

// A strip of tabs. Raises SELECTED whenever a tab is selected, even the current one.
class UiTabButtons : public UiPage {
public:
    // The first tab is selected at the start.
    explicit UiTabButtons(std::vector<platform::Ref<UiTabButton>> buttons, double gap = 10,
                          uint32_t direction = UiFrameworkConfig::DIR_H)
        : buttons_(std::move(buttons)), gap_(gap), direction_(direction) {}
    void construct() override;

    std::function<bool()> checkCanClick; // optional; returning false refuses a tap

    uint32_t selectIndex() const { return selectIndex_; }
    virtual void setSelectIndex(uint32_t index);
    void setSelectedIndexUnEvent(uint32_t index);
    void selectAllNull(); // shows none as selected
    void dispose(bool flag = false) override;

protected:
    virtual void init();
    void tabSelectHandler(platform::Event& event);
    std::vector<platform::Ref<UiTabButton>> buttons_;

private:
    double gap_;
    uint32_t direction_, selectIndex_ = 0;
};

// A page for each tab, built by its initUi() when the tab is first selected, and kept. Raises CHANGE.
// Features usually use widgets::TabView.
class UiTabPages : public UiPage {
public:
    // The owner calls initUi(). The view disposes all pages with itself.
    UiTabPages(std::vector<platform::Ref<UiTabButton>> buttons, std::vector<platform::Ref<UiPage>> pages,
               double gap = 10, uint32_t direction = UiFrameworkConfig::DIR_H)
        : buttons_(std::move(buttons)), pages_(std::move(pages)), gap_(gap), direction_(direction) {}

    void initUi() override;
    uint32_t selectIndex() const { return selectIndex_; }
    virtual void setSelectIndex(uint32_t index);
    UiPage* currentPage() const; // null when there is none
    void moveTabButton(double x, double y) { buttonContainer_->moveTo(x, y); }
    void movePages(double x, double y) { pageContainer_->moveTo(x, y); }
    void moveBtnToTop(); // swaps the stacking order of tabs and pages
    void dispose(bool flag = false) override;

protected:
    virtual void arrangeButtons();
    void tabSelectHandler(platform::Event& event);
    std::vector<platform::Ref<UiTabButton>> buttons_;
    std::vector<platform::Ref<UiPage>> pages_;
    platform::Ref<BaseSprite> buttonContainer_ = platform::make<BaseSprite>();
    platform::Ref<BaseSprite> pageContainer_ = platform::make<BaseSprite>();

private:
    double gap_;
    uint32_t direction_, selectIndex_ = 0;
};

// The ids of each tab. Selecting a tab beyond the end leaves the display unchanged.
using TabData = std::vector<platform::Ids>;

// One list whose rows change with the tab.
class UiTabList : public UiPage {
public:
    static constexpr std::string_view TabButtonSelect =
        "tabButtonSelect"; // raised after each change of the tab

    UiTabList(platform::Ref<UiTabButtons> tabs, platform::Ref<UiList> list)
        : tabs_(std::move(tabs)), list_(std::move(list)) {}
    void construct() override;

    virtual void setData(TabData data);
    void moveTabButtons(double x, double y) { tabs_->moveTo(x, y); }
    void moveList(double x, double y) { list_->moveTo(x, y); }

protected:
    void tabChanged();
    void showTab();
    platform::Ref<UiTabButtons> tabs_;
    platform::Ref<UiList> list_;
    std::optional<TabData> data_;
};

// One paged grid whose cells change with the tab. While it slides, taps on tabs are refused.
class UiTabTurnPages : public UiPage {
public:
    UiTabTurnPages(platform::Ref<UiTabButtons> tabs, platform::Ref<UiTurnPages> grid)
        : tabs_(std::move(tabs)), grid_(std::move(grid)) {}
    void construct() override;

    virtual void setData(TabData data);
    bool checkCanClick() const { return !grid_->isTween(); }
    uint32_t selectIndex() const { return tabs_->selectIndex(); }
    virtual void setSelectIndex(uint32_t index) { tabs_->setSelectIndex(index); }
    void moveTabButtons(double x, double y) { tabs_->moveTo(x, y); }
    void moveTurnPages(double x, double y) { grid_->moveTo(x, y); }

protected:
    void showTab();
    platform::Ref<UiTabButtons> tabs_;
    platform::Ref<UiTurnPages> grid_;
    TabData data_;
};

} // namespace ui
