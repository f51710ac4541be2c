// Rows of stars that show a grade: a card's level, or the attempts to strengthen a piece of jewelry.
#pragma once

#include "widgets/PictureRow.h"

namespace widgets {

// The first value() stars are lit. All are lit until a value is set.
class StarGroup : public PictureRow {
public:
    explicit StarGroup(uint32_t stars);

    uint32_t length() const { return shown_; }
    // Shows fewer stars in the same box; never more than the group was made with.
    void setMax(int32_t stars);
    uint32_t value() const { return value_; }
    void setValue(uint32_t lit);
    void setSkin(std::string lit = "StarNormal", std::string unlit = "StarDisabled");

private:
    void refresh();

    uint32_t shown_, value_;
    std::string litSkin_ = "StarNormal", unlitSkin_ = "StarDisabled";
};

// Each star has a state of its own.
class StarNumBar : public platform::Container {
public:
    enum Status : int32_t { UNTRIED, SUCCEEDED, FAILED };

    StarNumBar(int32_t stars, double gap) : states_(size_t(std::max(stars, 0))), gap_(gap) {}
    void construct() override;

    // The skins of the three states. A change shows after refreshSkin().
    std::string normalSkin = "StarDisabled", status1Skin = "StarNormal", status2Skin = "StarBreak";
    void refreshSkin();

    void setMaxNum(int32_t stars); // all UNTRIED
    // Positions count from 1; others are ignored. An unknown state leaves the picture as it is.
    void setStarStatus(int32_t position, int32_t status);

private:
    void showStar(size_t index);

    std::vector<int32_t> states_;
    std::vector<platform::Ref<platform::Picture>> stars_;
    double gap_;
};

} // namespace widgets
