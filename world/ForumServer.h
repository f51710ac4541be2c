// The forum: sections with posts, whose first floor is the post itself and the others its replies. Who comes
// needs the key that the game server gives.
#pragma once

#include "net/messages/ForumMessages.h"
#include "world/GameServer.h"

namespace world {

class ForumServer : public Server {
public:
    explicit ForumServer(World& world);

    struct Floor {
        int32_t author = 0;
        std::string name, text;
        int32_t time = 0;     // seconds since 1970
        int32_t answered = 0; // the floor that it answers
        bool deleted = false;
    };
    struct Post {
        int32_t id = 0, section = 0;
        std::string title;
        int32_t money = 0;
        std::vector<Floor> floors;
    };
    std::vector<std::string> sections = {"综合讨论", "攻略心得", "帮派招募"}; // the first has the id 1
    std::vector<Post> posts;                                                  // newest first

    void write(int32_t section, std::string title, Floor first, int32_t money = 0);

private:
    struct Reader {
        int32_t id;
        std::string name;
    };
    Post* find(int32_t id);
    void onList(Guest& guest, const net::PostSendVo& request);
    void onFloors(Guest& guest, const net::PostbarReplySendVo& request);
    void onWrite(Guest& guest, const net::PostbarSendMsgSendVo& said);
    void onLeave(Guest& guest) override { readers_.erase(&guest); }

    std::map<const Guest*, Reader> readers_;
    int32_t lastPost_ = 0;
};

} // namespace world
