// Modal pop-ups for more than a message box can show: number pads, cards, results. A feature derives its
// content from AlertRender; one page is shown at a time.
//
//     const auto content = kind<CardAlert, IAlertRender>();
//     AlertPage::show(content, {.renderParams = card, .callback = {this, &Page::onCard}});
#pragma once

#include "ui/Alert.h"

namespace widgets {

// The content of an alert page. It builds its view in initUi() and fills it in render().
class AlertRender : public ui::IAlertRender {
public:
    void construct() override;
    void initUi() override;
    void render(const platform::Value& /*params*/) override {}

    double renderWidth() const override { return pageWidth_; }
    double renderHeight() const override { return pageHeight_; }
    platform::Value params() const override { return params_; }
    const std::string& alertRenderId() const { return alertRenderId_; }

    // closeRender() closes the page; closeSelf() does so only if the page's id is in the list.
    void closeRender() { dispatch(platform::events::CLOSE); }
    void closeSelf(const platform::List& ids = {}) override;

protected:
    AlertRender();

    double pageWidth_, pageHeight_;
    platform::Ref<platform::NineSlice> background_; // made by initUi()
    platform::Value params_;                        // the answer
    std::string alertRenderId_;                     // set by pages that others close or look up
};

struct AlertAnswer {
    platform::Value params;     // AlertOptions::params
    platform::Value itemParams; // the content's result
};
struct AlertOptions {
    std::string title = {}; // markup
    platform::Value renderParams = {};
    platform::Callback<const AlertAnswer&> callback = {}; // not called when all windows are closed
    platform::Value params = {};                          // for the callback
    // Off by default, because most contents draw their own.
    bool closeButton = false, background = false;
};

class AlertPage : public ui::UiPage {
public:
    // The layer for the pages, the size of the logical stage, and the room around the content.
    static void init(platform::Container* layer, double width, double height, double gap);
    struct Skin {
        ui::Kind<platform::NineSlice> background;
        ui::Kind<ui::UiButton> closeButton;
        uint32_t titleColour = 0xffffff;
        double titleSize = 24;
    };
    static void setSkin(Skin skin);

    // A page that is already up is answered and closed first. If its callback shows a page, that one wins.
    static void show(ui::Kind<ui::IAlertRender> content, AlertOptions options = {});
    // Closes the page when its content has one of these ids.
    static void closeRender(const platform::List& ids = {});
    static bool isOpen();
    static AlertRender* getItemRenderById(std::string_view id);

    explicit AlertPage(AlertOptions options) : options_(std::move(options)) {}
    void construct() override;
    void close();
    void dispose(bool flag = false) override;

private:
    void setContent(const ui::Kind<ui::IAlertRender>& kind);
    void placeParts();

    AlertOptions options_;
    platform::Ref<platform::Container> frame_ = platform::make<platform::Container>();
    platform::Ref<platform::NineSlice> background_;
    platform::Ref<ui::UiLabel> title_;
    platform::Ref<ui::UiButton> closeButton_;
    platform::Ref<ui::IAlertRender> content_;
};

} // namespace widgets
