// Asks whether the player takes part in the quiz. It goes by itself after half a minute.
#pragma once

#include "widgets/AlertPage.h"

namespace modules::quiz {

class QuizJoinAlertRender final : public widgets::AlertRender {
public:
    static constexpr std::string_view NAME = "QuizJoinAlertRender";

    explicit QuizJoinAlertRender(int32_t activity);
    void initUi() override;

private:
    int32_t activity_;
};

} // namespace modules::quiz
