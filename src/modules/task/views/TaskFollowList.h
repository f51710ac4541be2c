// The rows of the tracking panel, with the two pointers that the tutorial puts on them.
#pragma once

#include "widgets/GuideManager.h"
#include "widgets/View.h"

namespace modules::guide {
class GuidePage;
}

namespace modules::task {

class TaskFollowBtn;

class TaskFollowList final : public UiPage {
public:
    static constexpr std::string_view GUIDENAME = "TaskFollowList";

    explicit TaskFollowList(double width);
    ~TaskFollowList() override;
    void construct() override;

    void setData(const std::vector<int32_t>& ids);
    // The rows get as low as their text where they would need more height.
    void setRoom(double height);
    // Down to the lower edge of the last row.
    double getHeight() const override;
    void setCartPointerVisible(bool visible);

private:
    void placeRows();
    void executeGuide(GuideActionVo action);
    void pointAtFirstRow();
    void showCartPointer();
    void placeCartPointer();
    Ref<TaskFollowBtn> cartRow() const;

    double width_, room_ = 0;
    std::vector<Ref<TaskFollowBtn>> rows_; // those beyond `shown_` are hidden and wait to be used again
    size_t shown_ = 0;
    Ref<guide::GuidePage> guidePage_; // the pointer on the escort-cart task
};

} // namespace modules::task
