/*
 * Builds the skill window out of a table of tabs. A row gives a tab's name, its skins and the
 * function that makes its page, and the tab's index picks both the row and the entry in pages_.
 * Choosing a tab makes its page if there is none yet, then shows it and hides the others.
 */
#include "modules/skill/SkillPage.h"

#include "modules/skill/views/CheatsPage.h"
#include "modules/skill/views/SkillListPages.h"

namespace modules::skill {

namespace {

// Gives the page classes one function signature, so that the table can hold pointers to them.
template <class Page>
Ref<UiPage> makePage(const Area& area) {
    return make<Page>(area);
}

constexpr struct {
    std::string_view name, normal, selected;
    Ref<UiPage> (*makePage)(const Area&);
} skillTabs[] = {{"martialTab", "MartialNormal", "MartialDown", makePage<MartialPage>},
                 {"strengthTab", "StrengthNormal", "StrengthDown", makePage<StrengthPage>},
                 {"cheatsTab", "CheatsNormal", "CheatsDown", makePage<CheatsPage>}};

// Its tabs stand at the right edge. A page is made when it is first shown.
class SkillPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        const Layout layout("skill");
        std::vector<Ref<UiTabButton>> buttons;
        for (const auto& tab : skillTabs) {
            buttons.push_back(make<SkinTabButton>(
                SkinTabButton::Skins{tab.normal, tab.selected, tab.selected}, std::nullopt, 0));
            buttons.back()->setName(std::string(tab.name));
        }
        pageArea_ = area().inset(layout.gap());
        // The first button's width stands for the whole column. The cut also shrinks pageArea_,
        // which is what the pages are given.
        const Area column = pageArea_.cutRight(buttons[0]->width(), layout.gap());
        tabs_ = add<UiTabButtons>(buttons, layout.number("tabGap"), UiFrameworkConfig::DIR_V);
        place(tabs_).at(column.x, column.y);
        tabs_->on(UiItem::SELECTED, this, &SkillPage::showTab);
        // The listener hears of later choices; the page of the tab selected at the start is made
        // here.
        showTab();
    }

private:
    void showTab() {
        Ref<UiPage>& shown = pages_[tabs_->selectIndex()];
        // The reference points into pages_, so the assignment also stores the page. It is kept
        // while hidden, and returning to its tab finds it as it was.
        if (!shown) addChild(shown = skillTabs[tabs_->selectIndex()].makePage(pageArea_));
        for (const auto& page : pages_)
            if (page) page->setVisible(page == shown);
    }

    Area pageArea_;
    Ref<UiTabButtons> tabs_;
    std::array<Ref<UiPage>, std::size(skillTabs)> pages_;
};

} // namespace

Ref<UiPage> makeSkillPage(const Area& area) {
    return make<SkillPage>(area);
}

} // namespace modules::skill
