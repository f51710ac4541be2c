#include "modules/guide/views/FristGuideWindow.h"

#include "modules/guide/GuideData.h"
#include "ui/AssetsManager.h"
#include "ui/Input.h"

namespace modules::guide {

void FristGuideWindow::construct() {
    IUiWindow::construct();
    constexpr std::string_view key = "FristGuide";
    setName("firstGuide");
    const auto picture = add<Picture>(skin(key));
    // The picture is large and shown once: from here on only this window holds it.
    AssetsManager::getInstane().distory(key);
    place(picture).fill(stageArea());

    on(Input::release(), this, [this](Event&) {
        GuideData::advance();
        close();
    });
}

} // namespace modules::guide
