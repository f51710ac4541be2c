// The base of the pages that a guild building opens: skills, store and depot.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class BuildPage : public LivePage {
public:
    using LivePage::LivePage;

    platform::Signal<> left; // the back button was pressed

protected:
    Ref<UiButton> addBack();
    // Each cuts its strip off `rest` and fills it. The head has the back button and the title.
    Area addHead(Area& rest, std::string title);
    // The foot has the button for donating, and the two lines that showFunds() writes.
    void addFoot(Area& rest, std::string donateLabel);
    void showFunds(std::string_view supplies, std::string_view contribution);

private:
    Ref<MarkupLabel> supplies_, contribution_;
};

} // namespace modules::guild
