// Asks whether the player takes part in the quiz. It goes by itself at the end of its time.
#pragma once

#include "widgets/AlertPage.h"

namespace modules::quiz {

class QuizJoinAlertRender final : public widgets::AlertRender {
public:
    static constexpr std::string_view NAME = "QuizJoinAlertRender";

    QuizJoinAlertRender(int32_t activity, int32_t seconds);
    void initUi() override;

private:
    int32_t activity_, seconds_;
};

} // namespace modules::quiz
