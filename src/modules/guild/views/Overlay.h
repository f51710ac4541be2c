// A framed panel that covers a page of a guild window. Closing only hides it, so it keeps its state.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class Overlay : public UiPage {
public:
    void construct() override;

    // Shows the host's panel, and makes it first if need be. It is made with the host's area.
    template <class Panel>
    static void show(UiPage& host, Ref<Panel>& panel) {
        if (!panel) panel = host.add<Panel>(host.area());
        panel->setVisible(true);
    }

protected:
    // It is centred in the host, and takes this share of the stage's width.
    Overlay(const Area& host, std::string title, double widthShare);
    // Below the title bar and inside the frame.
    Area body() const { return body_; }

private:
    std::string title_;
    Area body_;
};

} // namespace modules::guild
