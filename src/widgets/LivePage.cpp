/*
 * Requests to refresh soon are merged into one waiting timer, and an immediate refresh cancels
 * that timer, since it already shows the newest state.
 */
#include "widgets/LivePage.h"

namespace widgets {

void LivePage::refreshNow() {
    platform::clock().cancel(refresh_);
    refresh();
}

void LivePage::refreshSoon() {
    if (!stage() || platform::clock().pending(refresh_)) return;
    refresh_ = platform::clock().soon(this, [this] {
        if (stage()) refresh();
    });
}

void LivePage::onStageChanged(bool onStage) {
    UiPage::onStageChanged(onStage);
    if (onStage) refreshNow();
}

} // namespace widgets
