// The chat window: a tab for each channel, the channel's lines, and a row for writing or speaking a line.
#pragma once

#include "modules/chat/InputLogic.h"
#include "modules/chat/views/ChatOutput.h"
#include "modules/chat/views/FaceTabPages.h"
#include "widgets/Switches.h"

namespace modules::chat {

class Chat final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "Chat";

    explicit Chat(int32_t channel) : NormalWindow("聊天"), channel_(channel) {}
    void construct() override;
    void dispose(bool flag = false) override;

    void setChannel(int32_t channel);
    void append(const stores::ChatOutputVo& line); // if it is of the channel that is shown

    // These write into the input.
    void setPrivateChannel(const std::string& name);
    void insertFace(uint32_t face);
    void insertLink(const InputLink& link);
    void insertUseful(const std::string& phrase);

private:
    void addTabs(Area& rest);
    void addInputRow(Area& rest);

    void selectTab();
    void drawChannel();
    void togglePopUp(FaceTabPages::Page page);

    std::string typed() const; // empty while the input shows its placeholder
    void send();
    void resetInput(const std::string& partner);

    void enterVoiceMode();
    void setVoiceMode(bool flag);
    void startRecording();
    void stopRecording(bool send);
    void sendSoundHandler(const std::string& clip, int32_t channel, uint32_t milliseconds);

    int32_t channel_;
    std::vector<InputLink> links_; // those that the input's markers refer to
    Ref<UiTabButtons> tabs_;
    Ref<ChatOutput> output_;
    Ref<UiPage> inputRow_;
    Ref<ChatSwitchIconButton> voiceSwitch_;
    Ref<UiInput> input_;
    Ref<UiButton> talk_, send_;
    Ref<FaceTabPages> popUp_; // made when it is first wanted
};

} // namespace modules::chat
