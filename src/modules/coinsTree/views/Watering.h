// The panel that shows a money tree, the hero's or a friend's, with the buttons for shaking and watering.
#pragma once

#include "widgets/Effects.h"
#include "widgets/FittedImage.h"
#include "widgets/ProgressBars.h"
#include "widgets/View.h"

namespace modules::coinsTree {

class Watering final : public UiPage {
public:
    static constexpr std::string_view OPEN_FRUIT = "openFruit", OPEN_RECORD = "openRecord";

    using UiPage::UiPage;
    void construct() override;

    void updateExpLevel(int32_t owner, int32_t exp, int32_t level);
    void updateSelfInfo();
    void playCoins();

    int32_t friendId = 0; // the owner of the tree that is shown

private:
    void addOwnControls(const Area& where);
    void addFriendControls(const Area& where);
    void addGarden(Area garden);
    Ref<UiButton> addPictureButton(const std::string& picture, const Area& where);
    Ref<BaseEffect> addEffect(int32_t firstId, int32_t loops);
    void restartIdleEffect();
    void timeUpdate();
    void shakeTenTimes();

    int32_t level_ = 0;
    Ref<FittedImage> tree_;
    Ref<UiPage> effects_, own_, friends_;
    Ref<BaseEffect> idle_, coins_;
    Ref<UiButton> fruit_, shake_, shakeTen_;
    Ref<UiLabel> caption_, countdown_;
    Ref<MarkupLabel> price_, shakesLeft_;
    Ref<YellowProgressBar> exp_;
};

} // namespace modules::coinsTree
