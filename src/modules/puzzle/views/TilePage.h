// The board: its cells, the hero's token, and the die with the rolls that are left.
#pragma once

#include "modules/puzzle/views/DiceCell.h"

#include <deque>

namespace engine {
class Body;
}

namespace modules::puzzle {

class TilePage final : public UiPage {
public:
    explicit TilePage(const Area& area);
    void construct() override;
    ~TilePage() override;
    void dispose(bool flag = false) override;

    // A throw, a walk or the wheel is being shown.
    bool isBusy() const { return busy_; }
    // Shows the stored state.
    void shwoInfo();

private:
    Area gridCell(int32_t column, int32_t row) const;
    Point centreOf(int32_t cell) const;
    void addCells();
    void addDie();
    void setSelfPos(int32_t cell);
    void timeUpdate();

    void roll();
    void showDice();
    void walkOn();
    void step();
    void stand();

    Ref<DiceCell> die_;
    Ref<UiLabel> count_, countdown_;
    Ref<UiPage> token_;
    Ref<engine::Body> figure_;
    int32_t curPos_ = 0;
    uint32_t facing_;
    std::deque<int32_t> path_; // the cells still to enter; a copy, which later answers leave alone
    bool busy_ = false, awaitsRefill_ = false;
};

} // namespace modules::puzzle
