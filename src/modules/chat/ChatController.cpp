// Opens the chat window, and passes new lines and the things to insert on to it.
#include "config/events/ChatEventList.h"
#include "framework/Application.h"
#include "modules/chat/ChatLinks.h"
#include "modules/chat/MsgCommands.h"
#include "modules/chat/views/Chat.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/PetCardMessages.h"

namespace modules::chat {

using config::ChatEventList;
using net::ChannelType;

namespace {

// Everything but the two opening events goes through ifOpen(), so lines, faces, items, cards and
// phrases that arrive while no chat window is open are dropped, not kept for later.
class ChatController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::MSG_CHAT_APP,
                        [this](const stores::ChatOutputVo& line) { window_.ifOpen(&Chat::append, line); }),
                handles(UiEvent::MSG_CHAT_DISPLAY, &ChatController::open),
                handles(UiEvent::CHAT_INSERT_FACE,
                        [this](uint32_t face) { window_.ifOpen(&Chat::insertFace, face); }),
                handles(UiEvent::CHAT_INSERT_ITEM, &ChatController::insertItem),
                handles(UiEvent::CHAT_INSERT_PETCARD, &ChatController::insertPetCard),
                handles(ChatEventList::OPEN_PRIVATE_CHAT, &ChatController::openPrivateChat),
                handles(ChatEventList::CHAT_INSERT_USEFUL,
                        [this](const std::string& phrase) { window_.ifOpen(&Chat::insertUseful, phrase); })};
    }

    // Without a channel it opens on the world's.
    void open(int32_t channel) {
        // Zero means that the caller has no wish. It is replaced before both uses below, so the
        // window never gets a channel of 0 from here.
        if (channel == 0) channel = ChannelType::TXTATR_WORLDSERVER;
        const Ref<Chat> window = window_.open(channel);
        window->setChannel(channel);
    }

    // The order matters: the name is set through ifOpen(), which needs the window that open() has
    // just provided.
    void openPrivateChat(const std::string& name) {
        open(ChannelType::TXTATR_PRIVATE);
        window_.ifOpen(&Chat::setPrivateChannel, name);
    }

    // An item that has left the bag, or whose type has no row, gives no link, and then nothing is
    // inserted.
    void insertItem(int32_t itemId) {
        if (const auto link = ChatLinks::toItem(itemId)) window_.ifOpen(&Chat::insertLink, *link);
    }

    // The null test guards the dereference. Unlike toItem(), toCard() has no empty result: a card
    // without a static row gives a link with an empty name.
    void insertPetCard(Ref<net::PetCardVo> card) {
        if (card) window_.ifOpen(&Chat::insertLink, ChatLinks::toCard(*card));
    }

    WindowSlot<Chat> window_;
};

} // namespace

void addController(framework::Application& application) {
    addMsgCommands(application);
    application.addObserver(make<ChatController>());
}

} // namespace modules::chat
