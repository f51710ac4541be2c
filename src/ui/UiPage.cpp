#include "ui/UiPage.h"

namespace ui {

void UiPage::dispose(bool flag) {
    if (disposed()) return;
    removeChildren();
    BaseSprite::dispose(flag);
}

} // namespace ui
