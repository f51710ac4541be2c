// The guild's notice, which members with the right may edit in place, and the way to the guild's log.
#pragma once

#include "modules/guild/views/UnityView.h"
#include "widgets/TextAreas.h"

namespace modules::guild {

class NoticeBoard : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void beginEditing();
    void placeEditor();
    void endEditing();

    Area textArea_;
    Ref<UiButton> edit_;
    Ref<UiVScrollTextArea> notice_;
    Ref<UiTextArea> editor_; // takes the notice's place while it is visible
};

} // namespace modules::guild
