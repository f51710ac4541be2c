// The last frame of the replay: the result of the fight, and the ways to go on from it.
#pragma once

#include "widgets/View.h"

namespace modules::cardDream {

class Posted final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void showEmblem(bool won);

    Area emblemArea_;
    std::string emblemUrl_;
    Ref<Image> emblem_;
    Ref<UiLabel> exp_, money_, damage_;
    Ref<Paragraph> text_;
    Area textArea_;
    Ref<UiButton> help_, again_;
};

} // namespace modules::cardDream
