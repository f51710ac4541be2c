// A message as a line of a script writes it, to be sent or to be compared with one that was sent:
//
//     MSG_RENAME sAction=1 szNewName="安"      by name or id, with fields
//     small 24 1                              a small action with its parameters
//     script 1332 5                           a numbered script
//     login 6                                 a login action
#pragma once

#include "net/Protocol.h"
#include "platform/script/Line.h"
#include "world/Player.h"

namespace world {

// A message that went over a connection.
struct Transcript {
    uint16_t id = 0;
    platform::Value fields;

    Transcript(uint16_t id, net::INetMsg& message);
    std::string text() const; // in the form of a pattern, without the fields that are 0 or empty
};

class Pattern {
public:
    enum Direction { request, answer };
    // Throws a script::Failure for an unknown message or field.
    Pattern(platform::script::Line& line, Direction direction);

    uint16_t id() const { return id_; }
    bool ofForum() const { return id_ >= net::PostBarProtocol::MSG_LOGIN; }
    const std::string& text() const { return text_; }

    // `hero` is the id that the word "hero" stands for.
    bool matches(const Transcript& message, World& world, int32_t hero) const;
    void fill(net::INetMsg& message, World& world, int32_t hero) const;

    // Empty messages with this id. newAnswer() is null when the servers send none.
    std::unique_ptr<net::SendVo> newRequest() const;
    Ref<net::ReceiveVo> newAnswer() const;

    // Sets the fields that words of the form path=value name.
    static void fill(net::INetMsg& message, const std::vector<platform::script::Word>& fields, World& world,
                     int32_t hero);

private:
    void readAction(platform::script::Line& line, bool isScript);
    void checkFields(Direction direction) const;

    uint16_t id_ = 0;
    std::vector<platform::script::Word> fields_;
    std::string text_;
};

} // namespace world
