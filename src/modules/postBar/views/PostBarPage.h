// The base of the forum's pages, and the small parts that they share.
#pragma once

#include "modules/postBar/PostBarLogic.h"
#include "modules/postBar/PostBarNetAction.h"
#include "ui/UiRichTextField.h"
#include "widgets/View.h"

namespace modules::postBar {

inline constexpr int64_t ANSWER_TIMEOUT = 20'000;

double gap();
double lineHeight(); // of a bar with buttons
// True for an empty refusal; any other is shown as a hint.
bool passes(const std::string& refusal);

// A page exists while it is shown. It starts empty and fills with the answer to the request that opened it.
class PostBarPage : public UiPage {
public:
    using UiPage::UiPage;

    virtual void toTop() {}
    virtual void goBack() {}
    virtual void insertFace(int32_t /*face*/) {}
};

// The path to the current page: the forum's name and up to two further crumbs.
class NavigationBar final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    // With `follow` the second crumb is a link.
    void updateBar(const std::string& second, const std::string& third = "",
                   std::function<void()> follow = {});
};

// A player's words with their faces, as high as they need to be.
class FaceText final : public UiRichTextField {
public:
    FaceText(double width, std::string text, bool underlined = false);
    void construct() override;

    double getHeight() const override { return field_->height(); }

private:
    std::string words_;
};

// The overlay that blocks touches while an answer is awaited. Any send result or the timeout ends it.
class Waiting final : public UiPage {
public:
    explicit Waiting(std::string timeoutHint) : timeoutHint_(std::move(timeoutHint)) {}
    void construct() override;
    void dispose(bool flag = false) override;

    void begin();

private:
    void end();

    std::string timeoutHint_;
    platform::Clock::Timer timer_ = 0;
};

} // namespace modules::postBar
