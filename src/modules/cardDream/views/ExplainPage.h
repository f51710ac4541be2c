// Presents the card dream's bosses one at a time, each with the cards that deal it extra damage.
#pragma once

#include "modules/cardDream/DreamLogic.h"
#include "widgets/TextAreas.h"
#include "widgets/View.h"

namespace modules::cardDream {

class ExplainPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void addBosses(Area column, const Layout& layout);
    void addCounters(Area column, const Layout& layout);
    void addHeading(const Area& band, const std::string& text, const Layout& layout);
    void refresh() override;
    void showCurrentBoss();

    Ref<PagedGrid> carousel_;
    Ref<UiVScrollTextArea> description_;
    Ref<ScrollList> counterList_;
    std::vector<DreamLogic::Counter> counters_; // the list's ids count them from 1
};

} // namespace modules::cardDream
