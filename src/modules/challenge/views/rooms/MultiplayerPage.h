// The tab of the dungeons for three: the chosen dungeon, its rooms or the hero's room, and the chat.
#pragma once

#include "modules/challenge/views/Parts.h"
#include "modules/challenge/views/rooms/RoomViews.h"
#include "modules/chat/ChatPane.h"
#include "widgets/TextAreas.h"

namespace modules::challenge {

// Leaves the hero's room when it is taken off the screen.
class MultiplayerPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

    void updateRoomList();
    void updateRoomInfo();
    // Returns to the list of rooms.
    void quitInfo();
    void showChat(const stores::ChatOutputVo& line) { chat_->append(line); }
    // Follows an invitation.
    void enterRoom(uint32_t roomId, uint32_t dungeonId);

private:
    // What the page shows; a button names those in which it is visible.
    enum View : uint32_t {
        LIST = 1,
        LEADER = 2,
        MEMBER = 4,
        READY_MEMBER = 8,
        ROOM = LEADER | MEMBER | READY_MEMBER
    };
    struct Throttle {
        std::string key;
        int32_t milliseconds = 1000;
        std::string_view refusal = "操作过于频繁";
    };
    struct Control {
        Ref<UiButton> button;
        uint32_t views;
    };

    void addDungeon(Area section);
    void addRooms(Area section);
    void addActions(Area strip);
    void addControl(Ref<UiButton> button, const Area& where, uint32_t views, Throttle throttle,
                    std::function<void()> action);

    void onStageChanged(bool onStage) override;
    void show(View view);
    void selectMapChange();
    void askForDungeon();
    void join();
    void leave();
    void removePlayer();

    View view_ = LIST;
    std::vector<Control> controls_;
    Ref<FittedImage> picture_;
    Ref<UiLabel> name_, levels_, entries_, title_;
    Ref<UiVScrollTextArea> prize_;
    Ref<MultiplayerRoomTurnPage> list_;
    Ref<MultiplayerRoomInfo> seats_;
    Ref<MultiplayerSelectMap> choice_;
    Ref<chat::ChatPane> chat_;
};

} // namespace modules::challenge
