// The weekly calendar: one day's activities, the details of one of them, and a card for each other day.
#pragma once

#include "modules/activity/DailyLogic.h"
#include "widgets/View.h"

namespace modules::activity {

class ActivityDetailItem;
class ActivitySpecialItem;

class ActivityPerPage final : public UiPage {
public:
    explicit ActivityPerPage(const Area& area);
    ~ActivityPerPage() override;
    void construct() override;

private:
    void addCards(const Area& area, double gap);
    void showDay(int32_t weekday);

    Area listArea_;
    Ref<UiLabel> title_;
    Ref<ScrollList> list_;
    Ref<ActivityDetailItem> detail_;
    std::vector<Ref<ActivitySpecialItem>> cards_;
};

} // namespace modules::activity
