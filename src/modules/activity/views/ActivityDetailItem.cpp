/*
 * Lays out the panel for one activity and fills it with the texts that DailyLogic works out.
 * construct() builds the parts and shows the featured activity, if there is one; later calls of
 * showData() replace it. Only the activity's id is kept, and a press of the button looks the row
 * up again and hands it to DailyLogic::join().
 */
#include "modules/activity/views/ActivityDetailItem.h"

#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "widgets/Panels.h"

namespace modules::activity {

void ActivityDetailItem::construct() {
    UiPage::construct();
    const Layout layout("activity", "daily");
    const double gap = layout.gap();
    place(add<Background>("SubBg8")).fill(area());
    name_ = add<MarkupLabel>("", colours::title, fontSize(20));
    time_ = add<MarkupLabel>("", colours::cyan);
    join_ = add<YellowButton>("参与", fontSize());
    join_->setName("joinButton");
    // Stays hidden until showData() has an activity to join, so a panel with nothing to feature
    // offers no button.
    join_->setVisible(false);

    // Each cut shrinks the rest, so the order matters: title, icon, time, button, and the
    // description gets what remains.
    Area rest = area().inset(2 * gap);
    place(name_).at(rest.x, rest.y);
    rest.cutTop(fontSize(20), 2 * gap);
    Area side = rest.cutLeft(layout.number("iconSize"), gap);
    icon_ = add<FittedImage>(side.cutTop(std::min(side.width, side.height)), FittedImage::keepShape);
    place(time_).at(rest.x, rest.y);
    rest.cutTop(fontSize(), gap);
    side = rest.cutRight(layout.number("buttonWidth"), gap);
    place(join_).fillX(side).bottom(side);
    description_ = addScrollText(*this, rest, 16);

    join_->onClick(this, &ActivityDetailItem::join);
    if (const auto first = DailyLogic::featured(); first.activity)
        showData(*first.activity, first.prefix, first.day);
}

void ActivityDetailItem::showData(const config::ActivityVo& activity, const std::string& prefix,
                                  ShownDay day) {
    activityId_ = activity.id;
    description_->setText(activity.des);
    name_->setHtmlText(prefix + activity.name + " " +
                       inColour(colours::red, DailyLogic::levelNote(activity)));
    icon_->show("uiIcon/" + std::to_string(activity.icon));
    time_->setHtmlText("活动时间:" + DailyLogic::timeSpan(activity));

    const auto button = DailyLogic::joinButton(activity, day);
    // Read before the label changes and applied again afterwards, so the button keeps its size and
    // place whatever the new label is.
    const Area box = join_;
    join_->setLabel(button.label);
    place(join_).fill(box);
    join_->setEnabled(button.enabled);
    join_->setVisible(true);
}

void ActivityDetailItem::join() {
    if (const auto* const activity = stores::CustomPools::staticData().activityCfg.find(activityId_))
        DailyLogic::join(*activity);
}

} // namespace modules::activity
