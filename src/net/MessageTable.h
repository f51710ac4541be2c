// Which message stands behind an id. Each family of messages enters its own, in one line for each:
//
//     void loginMessages(Tables& t) {
//         t.game.request<CreateRoleSendVo>(Protocol::MSG_CREATEROLE);
//         t.game.answer<CreateRoleReceVo>(Protocol::MSG_CREATEROLE, LoginEvent::MSG_CREATE_ROLE_RES);
//     }
#pragma once

#include "config/Common.h"
#include "framework/Application.h"
#include "net/Message.h"

#include <map>
#include <memory>

namespace net {

using platform::Ref;

// Raises an event of the framework, as the answers do.
template <class Event, class... Values>
void raise(const Event& event, Values&&... values) {
    if (config::Common::app) config::Common::app->localDispatch(event, std::forward<Values>(values)...);
}

// The connections that requests leave through.
enum class Line : uint8_t { account, game, forum };

class MessageTable {
public:
    struct Request {
        Line line;
        std::function<std::unique_ptr<SendVo>()> make;
        bool (*fits)(const SendVo&);
    };
    struct AnswerKind {
        Ref<ReceiveVo> (*make)();
        std::function<void(ReceiveVo&)> deliver;
    };

    explicit MessageTable(Line line) : line_(line) {}

    template <class Vo>
    void request(uint16_t id) {
        request<Vo>(id, line_);
    }
    template <class Vo>
    void request(uint16_t id, Line line) {
        requests_[id] = {line,
                         [id] {
                             auto vo = std::make_unique<Vo>();
                             vo->protocol = id; // several ids may share a class
                             return std::unique_ptr<SendVo>(std::move(vo));
                         },
                         [](const SendVo& vo) { return dynamic_cast<const Vo*>(&vo) != nullptr; }};
    }

    // An answer that raises an event with itself, or with its record.
    template <class Vo, class Carried>
    void answer(uint16_t id, const framework::Event<Carried>& event) {
        answer<Vo>(id, [event](Vo& vo) {
            if constexpr (requires { vo.record; })
                raise(event, vo.record);
            else
                raise(event, Ref<Vo>(&vo));
        });
    }
    // An answer with more to do than that: writes data that the stores read, or picks its event.
    template <class Vo>
    void answer(uint16_t id, std::function<void(Vo&)> deliver) {
        answers_[id] = {[] { return Ref<ReceiveVo>(platform::make<Vo>()); },
                        [deliver = std::move(deliver)](ReceiveVo& vo) { deliver(static_cast<Vo&>(vo)); }};
    }

    // Null when nothing is bound to the id.
    const Request* findRequest(uint32_t id) const { return find(requests_, id); }
    const AnswerKind* findAnswer(uint32_t id) const { return find(answers_, id); }

private:
    template <class Entry>
    static const Entry* find(const std::map<uint32_t, Entry>& entries, uint32_t id) {
        const auto found = entries.find(id);
        return found == entries.end() ? nullptr : &found->second;
    }

    Line line_;
    std::map<uint32_t, Request> requests_;
    std::map<uint32_t, AnswerKind> answers_;
};

// The account and the game server share a table, the forum has its own.
struct Tables {
    MessageTable game{Line::game};
    MessageTable forum{Line::forum};
};
// All messages, entered on first use.
const Tables& tables();

} // namespace net
