// Words: chat lines, the dialog with an NPC, the server's numbered hints, and the list of tasks.
#pragma once

#include "net/Message.h"
#include "net/Protocol.h"
#include "platform/core/Callback.h"
#include "platform/data/Value.h"

namespace net {

struct ChannelType {
    static constexpr int32_t TXTATR_HINT = 1000;
    static constexpr int32_t TXTATR_NORMAL = 2000;
    static constexpr int32_t TXTATR_PRIVATE = 2001;
    static constexpr int32_t TXTATR_TEAM = 2003;
    static constexpr int32_t TXTATR_SYNDICATE = 2004; // the guild
    static constexpr int32_t TXTATR_SYSTEM = 2005;
    static constexpr int32_t TXTATR_MAP = 2013;
    static constexpr int32_t TXTATR_WORLDSERVER = 2030;
    static constexpr int32_t TXTATR_NOTICE = 2095; // ignored
    static constexpr int32_t TXTATR_NOTICE_SCROLL = 2096;
    static constexpr int32_t TXTATR_NOTICE_3SECOND = 2097;
    static constexpr int32_t TXTATR_TALK_HINT = 2098;
    static constexpr int32_t TXTATR_GM_CMD = 2099; // a game master's command
};

// A chat line. Players write records: `name` and `id` of the sender, `des` the line, `sprites` its faces, and
// more for a voice clip. Another player's program made it: nothing in it is certain.
struct ChatLine {
    int32_t channel = 0;
    int32_t param1 = 0, param2 = 0;
    int32_t targetId = 0;
    std::string targetName; // of a private line
    platform::Value content;
    int32_t eParam2 = 0, eParam3 = 0, eParam4 = 0, eParam5 = 0, eParam6 = 0, eParam7 = 0, eParam8 = 0;

protected:
    // The fields before the body, which has so many bytes.
    void head(Wire& w, size_t& length);
    void body(Wire& w, size_t length, const platform::Bytes& encoded);
};

struct ChatSendVo : SendVo, ChatLine {
    static constexpr int32_t WORD_DEFAULT = 0;
    static constexpr int32_t CHAT_SOUND = 1; // a voice clip

    ChatSendVo() : SendVo(Protocol::MSG_CHAT_EXTEND) {}
    std::string gmStr;               // the line as it was typed; one that begins with "!" is a command
    int32_t chatType = WORD_DEFAULT; // not sent

    void layout(Wire& w) override;
};

struct ChatReceiveVo : ReceiveVo, ChatLine {
    // In place of `content` on the system's own channels.
    std::string contentStr;

    void layout(Wire& w) override;
};

struct NpcChatSendVo : SendVo {
    static constexpr int32_t SELECTED_NPC_ACTION = 200;      // param1: the NPC that is spoken to
    static constexpr int32_t SELECTED_ITEM_NPC_ACTION = 201; // param1: the option that is chosen

    NpcChatSendVo(int32_t action = 0, int32_t param1 = 0)
        : SendVo(Protocol::MSG_NPCDIALOG), action(action), param1(param1) {}
    int32_t action, param1;

    void layout(Wire& w) override { w.u32s(action, param1); }
};

// A piece of a dialog: text, an option, or the sign to show what has come.
struct NpcChatReceiveVo : ReceiveVo {
    static constexpr int32_t MSGDIALOG_TEXT = 101;
    static constexpr int32_t MSGDIALOG_LINK = 102;
    static constexpr int32_t MSGDIALOG_SHOW = 103;
    static constexpr int32_t MSGDIALOG_ANSWER = 201;

    int32_t action = 0;
    int32_t param1 = 0; // of an option: its id
    std::string text;

    void layout(Wire& w) override;
};
// Whether a dialog has been shown, so that the next text begins a new one. The dialog store derives from
// this.
struct DialogState {
    inline static bool isFlag = false;
};
// Empties the dialog store.
inline platform::Callback<> resetDialog;

// Codes of hints that the client's parts know by name.
struct GameHintType {
    static constexpr int32_t EM_TEAM_QU_LIST_FULL = 8;
    static constexpr int32_t EM_NOTFIND_ITEM = 21;
    static constexpr int32_t LACK_AMOUNT_STALL = 27;
    static constexpr int32_t NO_ADD_TO_STALL = 34;
    static constexpr int32_t MOUSE_PICK_OTHERS = 35;
    static constexpr int32_t SKILL_IS_CDING = 150;
    static constexpr int32_t ACTIVITY_START = 487;
    static constexpr int32_t ACTIVITY_END = 488;
    static constexpr int32_t ACTIVITY_ING = 489;
    static constexpr int32_t ITEM_DETAIL_FAIL = 690;
    static constexpr int32_t PET_DETAIL_FAIL = 691;
    static constexpr int32_t LUA_HINT = 1998;
    static constexpr int32_t SYNC_USER_INFO = 3000;
    static constexpr int32_t MOUNT_MIRAGE_FAIL = 4000;
    static constexpr int32_t RODEO_RESLUT_DATA = 4002;
    static constexpr int32_t PLAYER_SWEEPING = 4004;
    static constexpr int32_t PLAY_FIREWORKS = 5000;
    static constexpr int32_t UNITY_ADD_PERSON_HINT = 5002;
    static constexpr int32_t WARFARE_RESULT_DATA = 5003;
    static constexpr int32_t WARFARE_KINGID_UPDATE = 5005;
};
struct GameHintVo : ReceiveVo {
    int32_t action = 0; // the hint's code
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0, param5 = 0;
    std::string paramStr1, paramStr2;

    void layout(Wire& w) override;
};

// One task's state.
struct TaskInfoReceiveVo : platform::Object {
    static constexpr int32_t CAN_RECEIVE_TASK_STATUS = 0;
    static constexpr int32_t RECEIVED_TASK_STATUS = 1; // in progress
    static constexpr int32_t COMPLETE_TASK_STATUS = 2; // handed in
    static constexpr int32_t FAIL_TASK_STATUS = 4;

    int32_t id = 0;     // its group * 1000 + its number there
    int32_t action = 0; // a TaskInfoReceive code
    int32_t time = 0;
    int32_t process1 = 0; // the largest of its counters
    int32_t process2 = 0, process3 = 0, process4 = 0, process5 = 0, process6 = 0;
    int32_t status = 0;
    int32_t isFollow = 0;
    int32_t loopStep = 0;
};
// States of tasks, told one by one.
struct TaskInfoReceive : ReceiveVo {
    static constexpr int32_t STATES = 12;
    static constexpr int32_t REMOVED = 13;
    static constexpr int32_t LIST_END = 99;

    int32_t action = 0;
    std::vector<platform::Ref<TaskInfoReceiveVo>> tasks;

    void layout(Wire& w) override;
};
// The list of tasks is complete. Finds the tasks that the hero can accept; and when he has a task of the
// escort cart but no cart yet, gives the guide action 999 with parameter 1.
inline platform::Callback<> taskListComplete;

} // namespace net
