/*
 * Builds the chat window and passes what the player writes or speaks to SendLogic. `channel_`
 * decides what is shown: a tab or setChannel changes it, and drawChannel then brings the selected
 * tab, the input row and the history into line. Typed text travels together with `links_`, and
 * resetInput clears both after a send. Speaking starts with a press on the talk button and ends
 * with its release, and the clip comes back later through sendSoundHandler.
 */
#include "modules/chat/views/Chat.h"

#include "embedded/Embedded.h"
#include "modules/chat/ChatLinks.h"
#include "modules/chat/ChatLogic.h"
#include "modules/chat/SendLogic.h"
#include "modules/voice/TalkAneManager.h"
#include "stores/MsgInfoItems.h"
#include "ui/Input.h"
#include "ui/UiButtonVariants.h"
#include "widgets/LoadingView.h"
#include "widgets/SuspendeBoxVo.h"

#include <algorithm>

namespace modules::chat {

using net::ChannelType;
using stores::MsgInfoItems;
using voice::TalkAneManager;

namespace {

constexpr std::string_view defaultInput = "请输入内容";
constexpr size_t maxTyped = 30, maxBeforeLink = 40, maxFaces = 5;

// A tab's index is also its bit in the mask of the channels that allow voice.
constexpr struct ChannelTab {
    std::string_view label;
    int32_t channel;
    int32_t unreadCounter = 0;
    // Hides the whole input row while the tab is shown.
    bool readOnly = false;
} channelTabs[] = {
    {"世　界", ChannelType::TXTATR_WORLDSERVER},
    {"队　伍", ChannelType::TXTATR_TEAM, MsgInfoItems::INFO_CHAT_TEAM},
    {"帮　派", ChannelType::TXTATR_SYNDICATE, MsgInfoItems::INFO_CHAT_UNITY},
    {"私　聊", ChannelType::TXTATR_PRIVATE, MsgInfoItems::INFO_CHAT_PRI},
    {"系　统", ChannelType::TXTATR_SYSTEM, 0, true},
    {"提　示", ChannelType::TXTATR_HINT, 0, true},
};

// A channel without a tab leaves the first one selected.
uint32_t tabOf(int32_t channel) {
    const auto* const found = std::ranges::find(channelTabs, channel, &ChannelTab::channel);
    return found == std::end(channelTabs) ? 0 : uint32_t(found - channelTabs);
}

// A tab that hears taps while it is selected, too: they clear its badge.
struct ChannelButton final : BlueTabButton1 {
    ChannelButton(const ChannelTab& tab, double size)
        : BlueTabButton1(std::string(tab.label), size), counter(tab.unreadCounter) {}

    void construct() override {
        BlueTabButton1::construct();
        if (counter == 0) return;
        setNumId(counter);
        for (const auto tap : {events::MOUSE_UP, CLICKED}) // a finger that slides off selects the tab, too
            on(tap, this, [this](Event&) {
                // The same test decides whether the tabs can be clicked, so a badge is not cleared
                // by a tap that could not open its tab.
                if (TalkAneManager::getInstance().checkAudioisOK())
                    MsgInfoItems::getInstance().setMsgNum(counter, 0);
            });
    }

    int32_t counter;
};

// Raises CLICKED_DOWN when a press begins. Its end, also by sliding off, is the usual CLICKED.
struct TalkButton final : YellowButton {
    static constexpr std::string_view CLICKED_DOWN = "clicked_down";
    using YellowButton::YellowButton;

    void mouseDownHandler() override {
        YellowButton::mouseDownHandler();
        dispatch(CLICKED_DOWN);
    }
    void mouseUpHandler() override {
        YellowButton::mouseUpHandler();
        // Recording starts with CLICKED_DOWN, so without this extra CLICKED a lost press would
        // leave it running.
        if (Input::lost()) dispatch(CLICKED); // recording ends in any case
    }
};

Ref<UiButton> addIconButton(UiPage& page, std::string name, std::string_view icon, double height) {
    const auto button = page.add<UiIconButton>(skin("BlueBtnNormal2"), skin("BlueBtnDown2"), nullptr,
                                               skin(icon), embedded::skinGrid("BlueBtnNormal2"));
    button->setName(std::move(name));
    button->setBgHeight(height);
    return button;
}

} // namespace

// The order makes the layout: the tabs cut their strip from `rest`, the input row cuts its own
// from what is left, and the output gets the remainder. drawChannel comes last because it uses all
// three.
void Chat::construct() {
    NormalWindow::construct();
    Area rest = area();
    addTabs(rest);
    addInputRow(rest);
    place(add<Background>("SubBg9")).fill(rest);
    output_ = add<ChatOutput>(rest.inset(ChatLogic::getChatPadding() / 2));
    output_->setName("chatOutput");
    output_->linkTapped.on(this, [this](const stores::ChatLink& link, DisplayObject& anchor) {
        if (ChatLinks::follow(link, anchor, SuspendeBoxType::CHAT_ITEM)) close();
    });
    drawChannel();
}

void Chat::dispose(bool flag) {
    // Passing false discards the recording. The check keeps a second dispose from stopping one
    // again.
    if (!disposed()) stopRecording(false); // the release will not reach the talk button any more
    NormalWindow::dispose(flag);
}

void Chat::addTabs(Area& rest) {
    const Layout layout("chat");
    std::vector<Ref<UiTabButton>> buttons;
    for (const ChannelTab& tab : channelTabs)
        buttons.push_back(make<ChannelButton>(tab, layout.fontSize("tabButtonFontSize")));
    // The height left over for each tab. Six tabs of 80 in a height of 600 leave 20, and the gap
    // is the smaller of that and the layout's. If the tabs do not fit, it turns negative and they
    // move closer together.
    const double spare = (rest.height - buttons.size() * buttons[0]->height()) / buttons.size();
    tabs_ = add<UiTabButtons>(buttons, std::min(std::floor(spare), layout.gap()), UiFrameworkConfig::DIR_V);
    tabs_->setName("channelTabs");
    const Area strip = rest.cutLeft(buttons[0]->width(), layout.gap());
    place(tabs_).left(strip).top(strip);
    tabs_->checkCanClick = [] { return TalkAneManager::getInstance().checkAudioisOK(); };
    tabs_->on(UiItem::SELECTED, this, &Chat::selectTab);
}

void Chat::addInputRow(Area& rest) {
    const Layout layout("chat");
    const double gap = layout.gap();
    voiceSwitch_ = make<ChatSwitchIconButton>();
    voiceSwitch_->setName("voiceSwitch");
    send_ = make<YellowButton>("发送", fontSize());
    const double height = std::max(voiceSwitch_->height(), send_->height());
    inputRow_ = add<UiPage>(rest.cutBottom(height, gap));
    inputRow_->addChild(voiceSwitch_);
    inputRow_->addChild(send_);
    const auto faces = addIconButton(*inputRow_, "faceButton", "ChatFace", voiceSwitch_->height());
    const auto bag = addIconButton(*inputRow_, "chatBagButton", "ChatBag", voiceSwitch_->height());

    // The field shrinks by the three buttons on the left and by the send button on the right. The
    // input and the talk button both lie in what remains, and setVoiceMode shows one of them at a
    // time.
    Area field = inputRow_->area();
    const Area buttons = placeRow({voiceSwitch_, faces, bag}, gap).left(field).centreY(field);
    place(send_).right(field).centreY(field);
    field.cutLeft(buttons.width, gap);
    field.cutRight(send_->width(), gap);
    place(inputRow_->add<Background>("InputBg")).fill(field);
    input_ = inputRow_->add<UiInput>(field.width - 2 * gap, colours::white, layout["output"].fontSize(),
                                     defaultInput);
    input_->setName("chatInput");
    input_->setMaxChars(maxTyped);
    place(input_).centre(field);
    talk_ = inputRow_->add<TalkButton>(" 按 住 说 话 ", layout.fontSize("talkFontSize"));
    place(talk_).fill(field);
    talk_->setVisible(false);

    voiceSwitch_->on(UiSwitchButton::FIRST_CLICKED, this, &Chat::enterVoiceMode);
    voiceSwitch_->on(UiSwitchButton::LAST_CLICKED, this, [this](Event&) { setVoiceMode(false); });
    faces->onClick(this, [this] { togglePopUp(FaceTabPages::faces); });
    bag->onClick(this, [this] { togglePopUp(FaceTabPages::bag); });
    input_->on(events::FOCUS_IN, this, [this](Event&) {
        // The placeholder is ordinary text in the input, so it has to be taken out by hand before
        // typing. typed() treats it as empty for the same reason.
        if (input_->text() == defaultInput) input_->setText("");
    });
    talk_->on(TalkButton::CLICKED_DOWN, this, &Chat::startRecording);
    talk_->onClick(this, [this] { stopRecording(true); });
    send_->onClick(this, &Chat::send);
}

// Channels

void Chat::setChannel(int32_t channel) {
    // The exchange yields the old channel, so setting the current one again redraws nothing.
    if (std::exchange(channel_, channel) != channel) drawChannel();
}

void Chat::append(const stores::ChatOutputVo& line) {
    // Lines of other channels can be skipped here, since showHistory reads them from the store
    // when their tab opens.
    if (line.channel == channel_) output_->append(line);
}

void Chat::selectTab() {
    const int32_t channel = channelTabs[tabs_->selectIndex()].channel;
    // A tap on the tab already shown must not wipe a half-written line.
    if (channel == channel_) return;
    // The next channel may not allow voice, so each change starts with text.
    setVoiceMode(false);
    setChannel(channel);
    if (channel == ChannelType::TXTATR_PRIVATE)
        setPrivateChannel(SendLogic::getPrivateChannelName());
    else
        input_->setText("");
}

void Chat::drawChannel() {
    const uint32_t tab = tabOf(channel_);
    // Must not raise SELECTED: for a channel without a tab, selectTab would then switch `channel_`
    // to that of the first tab.
    tabs_->setSelectedIndexUnEvent(tab);
    inputRow_->setVisible(!channelTabs[tab].readOnly);
    output_->showHistory(channel_);
}

void Chat::togglePopUp(FaceTabPages::Page page) {
    if (!popUp_) {
        // The negative inset undoes the one that construct gave the output, so the pop-up spans
        // the full width of the background.
        Area room = Area(output_).inset(-ChatLogic::getChatPadding() / 2);
        popUp_ = add<FaceTabPages>(
            room.cutBottom(std::floor(stageArea().height * Layout("chat").number("popUpShare"))));
    } else {
        // A second tap on the same button hides the pop-up, while a tap on the other one keeps it
        // open and changes the page.
        popUp_->setVisible(!popUp_->visible() || popUp_->selected() != page);
    }
    popUp_->select(page);
}

// Writing

std::string Chat::typed() const {
    return input_->text() == defaultInput ? "" : input_->text();
}

void Chat::setPrivateChannel(const std::string& name) {
    // This is the form "/name text" that SendLogic's readPartner takes apart. An empty name leaves
    // the input as it is.
    if (!name.empty()) input_->setText("/" + name + " ");
}

void Chat::insertFace(uint32_t face) {
    if (InputLogic::getFaceNum(typed()) >= maxFaces) return hint("最多只能播入5个表情");
    input_->setText(typed() + InputLogic::addFace(face));
}

void Chat::insertLink(const InputLink& entry) {
    // Measures the input before the link is added, so the result may be longer than the limit.
    if (input_->length() > maxBeforeLink) return hint("超过限制");
    const bool isItem = entry.link.kind == stores::LinkConstType::ITEM_LINK_TYPE;
    // The marker carries the index that the entry is about to get in `links_`: 0 for the first, 1
    // for the second. The entry must therefore be appended after this, and not removed while its
    // marker is in the input.
    input_->setText(typed() +
                    (isItem ? InputLogic::addItem : InputLogic::addPetCard)(links_.size(), entry.link.name));
    links_.push_back(entry);
}

void Chat::insertUseful(const std::string& phrase) {
    const std::string text = typed();
    const bool hasPartner = channel_ == ChannelType::TXTATR_PRIVATE && text.starts_with('/');
    // Keeps the address and replaces the rest, so "/Bob hi" with the phrase "ok" becomes "/Bob
    // ok". Without a space the whole text counts as the address.
    input_->setText(hasPartner ? text.substr(0, text.find(' ')) + " " + phrase : phrase);
}

void Chat::send() {
    if (input_->text() != defaultInput)
        resetInput(SendLogic::getInstance().sendText(channel_, typed(), links_));
}

void Chat::resetInput(const std::string& partner) {
    input_->setText("");
    // Goes with the text, because the next line's markers count from 0 again.
    links_.clear();
    if (channel_ == ChannelType::TXTATR_PRIVATE) setPrivateChannel(partner);
}

// Speaking

void Chat::enterVoiceMode() {
    // Tests the bit at the tab's index: a mask of binary 0110 would allow tabs 1 and 2, team and
    // guild. A channel without a tab uses bit 0.
    const bool allowed = GameConfig::CHANNELMASK >> tabOf(channel_) & 1;
    if (!allowed) hint("此频道暂不开启语聊");
    // Also needed on refusal, to put the switch back to its text state.
    setVoiceMode(allowed);
}

void Chat::setVoiceMode(bool flag) {
    voiceSwitch_->setIsFirst(flag); // shows the first state, that of text, for false
    talk_->setVisible(flag);
    input_->setVisible(!flag);
    send_->setEnabled(!flag);
}

// Checks at the press what can be known before there is a clip: membership, an address for a
// private line, and whether audio is ready. The callback is set before recording starts, so it is
// in place when the clip arrives.
void Chat::startRecording() {
    if (!SendLogic::isMember(channel_)) return;
    if (channel_ == ChannelType::TXTATR_PRIVATE && !typed().starts_with('/')) return hint("玩家名字输入有误");
    if (!TalkAneManager::getInstance().checkAudioisOK()) return hint("请稍后");
    ChatSoundLoading::show();
    // A clip that is uploaded after its window has closed is not sent.
    TalkAneManager::getInstance().recordCompleteFun =
        Callback<const std::string&, int32_t, uint32_t>(this, &Chat::sendSoundHandler);
    TalkAneManager::getInstance().startRecord(channel_);
}

// Runs at each release, even when startRecording refused the press, so stopRecord may be called
// with nothing started.
void Chat::stopRecording(bool send) {
    TalkAneManager::getInstance().stopRecord(send);
    ChatSoundLoading::hide();
}

void Chat::sendSoundHandler(const std::string& clip, int32_t channel, uint32_t milliseconds) {
    // Uses the channel that comes with the clip, as `channel_` may have changed since the press.
    // The address is read from the input only now.
    resetInput(SendLogic::getInstance().sendVoice(channel, typed(), clip, milliseconds));
}

} // namespace modules::chat
