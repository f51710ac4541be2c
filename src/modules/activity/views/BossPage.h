// The world bosses: a paged grid of cards, or in its place the details of one boss.
#pragma once

#include "widgets/View.h"

namespace modules::activity {

class BossDetailPage;
class WordBossTurnPage;

class BossPage final : public UiPage {
public:
    explicit BossPage(const Area& area);
    ~BossPage() override;
    void construct() override;

    void showBossDetail(int32_t bossId);
    // The store has new times, or new details.
    void getBossTime();
    void getBossDetail();

private:
    void disposeBossDetail();

    Ref<WordBossTurnPage> grid_;
    Ref<BossDetailPage> detail_;
};

} // namespace modules::activity
