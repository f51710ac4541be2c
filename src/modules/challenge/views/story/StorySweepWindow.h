// The window in which a sweep is ordered and then followed.
#pragma once

#include "widgets/View.h"

namespace stores {
struct ChatOutputVo;
}

namespace modules::challenge {

class StorySweepWindow final : public IUiWindow {
public:
    using Manager = NormalWindowManager;
    static constexpr std::string_view NAME = "StorySweepWindow";
    static constexpr int32_t READY = 1, RUNNING = 2; // its pages

    void construct() override;

    int32_t sweepType() const { return type_; }
    void setType(int32_t type);
    void showChat(const stores::ChatOutputVo& line);

private:
    int32_t type_ = 0;
    Ref<UiPage> page_;
};

} // namespace modules::challenge
