// One tier of the lottery: its picture with title and price, its free draws, and its button.
#pragma once

#include "modules/petCard/LotteryLogic.h"
#include "modules/petCard/PetLayout.h"

namespace modules::petCard {

class LotteryItem final : public LivePage {
public:
    // The tier stays hidden until its picture has loaded; then it hides the notice that says so.
    LotteryItem(const Area& area, LotteryTier tier, Ref<DisplayObject> loadingNotice)
        : LivePage(area), tier_(tier), loadingNotice_(std::move(loadingNotice)) {}
    void construct() override;

private:
    std::string key() const { return "LotteryCard" + std::to_string(int32_t(tier_)); }
    void addPicture(const PetLayout& layout, const Area& frame);
    void refresh() override;
    void pressDraw();
    void drawForIngots();
    bool isGuided() const;
    void executeGuide();

    LotteryTier tier_;
    Ref<DisplayObject> loadingNotice_;
    Area priceArea_;
    Ref<UiLabel> price_, info_;
    Ref<Picture> ingot_;
    Ref<YellowButton> draw_;
    bool guideWaits_ = false; // for the picture
};

} // namespace modules::petCard
