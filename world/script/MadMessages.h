// Well-formed messages with any values: invented ones, and honest ones of which some fields are changed.
#pragma once

#include "world/script/MadTopics.h"
#include "world/script/MadValues.h"
#include "world/script/Slot.h"

#include <deque>

namespace world {

class MadMessages {
public:
    struct Message {
        const Topic* topic; // the first one of its id, if it is a changed copy
        Ref<net::ReceiveVo> content;

        bool ofSession() const;
    };

    explicit MadMessages(MadValues& values) : values_(values) {}

    // Keeps what an honest server sends, to learn plausible values from it and to send it again, changed.
    void overhear(uint16_t id, bool ofForum, net::INetMsg& message);

    // The topics are dealt like a shuffled pack of cards: all come once before one comes again.
    Message nextTopic(bool ofSession);
    // A changed copy of one of the `latest` honest messages, or another topic of its id. The latest ones are
    // those that the open window has asked for.
    Message variation(size_t latest);

private:
    using Field = MadValues::Field;
    struct Honest {
        const Topic* topic;
        std::vector<uint8_t> payload;
        bool learned = false;
    };

    Message invent(const Topic& topic);
    void change(Message& message, int percent);
    void changeSlot(const Slot& slot, Field& field, int percent);
    void changeList(const Slot& slot, Field& field, int percent);
    platform::Value changed(const platform::Value& old, Field& field);
    void learn(const Slot& slot, Field& field);
    void learnOverheard();

    MadValues& values_;
    Field whole_; // stands for a message itself, which is no member of anything
    const std::vector<Topic> topics_ = allTopics();
    std::vector<const Topic*> packs_[2]; // by ofSession
    std::deque<Honest> honest_;          // the latest first
};

} // namespace world
