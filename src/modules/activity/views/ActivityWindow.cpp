/*
 * Builds the activity window from four tabs and puts counting badges on the first two. The ids
 * given to the tabs are names for reaching them from elsewhere: DailyLogic::join() goes to
 * "ActivityWarfarePage", so the two spellings must agree.
 */
#include "modules/activity/views/ActivityWindow.h"

#include "modules/activity/BossNetLogic.h"
#include "modules/activity/views/ActivityPerPage.h"
#include "modules/activity/views/BossPage.h"
#include "modules/activity/views/RankPage.h"
#include "modules/warfare/WarfarePages.h"
#include "stores/MsgInfoItems.h"

namespace modules::activity {

ActivityWindow::ActivityWindow()
    : TabWindow("活动",
                {tab<ActivityPerPage>("每日活动"), tab<BossPage>("世界首领").withId("ActivityBossPage"),
                 tab<RankPage>("岚渊争霸").withId("ActivityRankPage"),
                 Tab{"武斗大会", warfare::makeWarfarePage}.withId("ActivityWarfarePage")}) {}

void ActivityWindow::construct() {
    TabWindow::construct();
    const double badgeLeft = -0.2, badgeTop = UiConfig::isLarge() ? -13 : -6; // clear of the label
    // Badges are attached by position, so the daily page must stay tab 0 and the boss page tab 1.
    tabs().button(0).add<Badge>(badgeLeft, badgeTop)->setNumId(stores::MsgInfoItems::INFO_ACTIVITY_DAY);
    tabs().button(1).add<Badge>(badgeLeft, badgeTop)->setNumId(stores::MsgInfoItems::INFO_ACTIVITY_WORLDBOSS);
    BossNetLogic::getBossTime(0, 1); // the answer brings the count for the badge
}

} // namespace modules::activity
