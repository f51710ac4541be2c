// The row of a boss in the fight list and in the award list: its card, level, name, finder, health, up to
// three boxes of text, a countdown and a button.
#pragma once

#include "net/messages/CardBattleMessages.h"
#include "widgets/View.h"

namespace modules::petCard {
class CardIcon;
}
namespace ui {
class UiProgressBar;
}

namespace modules::cardDream {

class DreamItem : public ListCell {
public:
    using Boss = net::PokerBossVo;

    DreamItem(double width, std::string buttonLabel);
    ~DreamItem() override;
    void construct() override;

protected:
    // The record of an id, or null when the store no longer holds it.
    virtual Ref<Boss> find(int32_t id) const = 0;
    // When the countdown of an id ends, on the clock.
    virtual int64_t endOf(int32_t id) const = 0;
    // The texts of the three boxes, given the countdown. An empty one hides its box.
    virtual std::array<std::string, 3> infoTexts(const Boss& boss, const std::string& timeLeft) const = 0;
    virtual void onOprateHandler(const Boss& boss, bool expired) = 0;

private:
    struct InfoBox {
        Ref<Background> background;
        Ref<UiLabel> label;
    };
    void addInfoBoxes(Area band, uint32_t size);
    void show(uint32_t id) override;
    void timeUpdate();
    int64_t secondsLeft() const;

    std::string buttonLabel_;
    int32_t id_ = 0;
    Ref<Boss> boss_;
    int64_t endsAt_ = 0; // on the clock, because the tick of a second is not exact
    Ref<petCard::CardIcon> face_;
    Ref<UiLabel> title_, finder_;
    Ref<UiProgressBar> bar_;
    std::array<InfoBox, 3> boxes_;
};

// Adds a list of such rows that fills an area.
Ref<ScrollList> addBossList(UiPage& page, const Area& area, std::function<Ref<UiItem>(double width)> makeRow);

} // namespace modules::cardDream
