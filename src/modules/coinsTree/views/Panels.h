// The two pop-ups of the money tree's window: the fruit, and the record of who has watered a tree.
#pragma once

#include "widgets/View.h"

namespace modules::coinsTree {

// The name in the friend list; the id for somebody who is not in it.
std::string friendName(int32_t id);

class FruitWindow final : public PopUp {
public:
    FruitWindow() : PopUp("人参果", Layout("coinsTree", "fruit").stageShare()) {}
    void construct() override;
    void updateData();

private:
    Ref<Paragraph> prizes_;
    Ref<YellowButton> claim_;
};

class RecordTurnPage;

class CoinsTreeRecord final : public PopUp {
public:
    explicit CoinsTreeRecord(int32_t owner)
        : PopUp("成长记录", Layout("coinsTree", "record").stageShare()), owner_(owner) {}
    void construct() override;
    void updateRecord();

private:
    int32_t owner_;
    RecordTurnPage* list_ = nullptr; // a child
};

} // namespace modules::coinsTree
