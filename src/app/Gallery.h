// The game's ready-made buttons, panels, icons and windows in their states: ./run --show gallery
#pragma once

#include "app/Sheet.h"
#include "framework/Observer.h"

namespace app {

class Gallery final : public framework::Observer {
public:
    Gallery() : Observer("Gallery") {}
    void construct() override;
};

// Gives the gallery another tab. Any file in app/gallery/ may do so:
//     const AddGalleryPage added("头像", [] { return make<FacesPage>(); });
struct AddGalleryPage {
    using Make = std::function<platform::Ref<Sheet>()>;
    AddGalleryPage(const std::string& tab, Make make);
};

} // namespace app
