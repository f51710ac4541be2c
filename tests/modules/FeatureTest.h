// The fixture for a feature's rules, requests and commands: an application with the commands of the shared
// messages, a hero, empty stores, and a game connection that records what is sent.
//
//     TEST_F(FeatureTest, SignsInOnce) {
//         signIn::addController(*app);
//         hero().level = 40;
//         signIn::sign();
//         EXPECT_THAT(sent(), ElementsAre("script 1332"));
//         answerScript(1332);
//         EXPECT_THAT(hints(), ElementsAre("签到成功"));
//     }
#pragma once

#include "net/CommonNet.h"
#include "net/Message.h"
#include "stores/Hero.h"
#include "widgets/WidgetsTest.h"

#include <gmock/gmock.h>

namespace modules {

class FeatureTest : public widgets::WidgetsTest {
protected:
    static constexpr int32_t HERO = 1'000'001;

    FeatureTest();
    ~FeatureTest() override;
    static config::PlayerVo& hero() { return *stores::hero(); }

    // The requests since the last call: "script 1332 7" (without trailing zeros), "small 24 1", or "message"
    // with the id of any other.
    std::vector<std::string> sent();
    // The latest request of a class, as the server decodes it. Throws when there is none.
    template <class Vo>
    const Vo& lastSent() const {
        for (auto request = requests_.rbegin(); request != requests_.rend(); ++request)
            if (const auto* const found = dynamic_cast<const Vo*>(request->get())) return *found;
        throw std::runtime_error("no such request was sent");
    }

    // A message arrives from the game server. It is encoded and decoded on its way.
    template <class Vo, class Fill>
    static void receive(uint16_t id, Fill fill) {
        const auto message = platform::make<Vo>();
        fill(*message);
        deliver(id, *message);
    }
    static void answerSmallAction(int32_t action, const std::vector<int32_t>& params = {},
                                  int32_t result = 0);
    static void answerScript(int32_t script, int32_t result = 0);
    // The game connection is lost, and a new one is made.
    void reconnect();

private:
    class Recorder;
    static void deliver(uint16_t id, net::ReceiveVo& message);

    std::vector<std::unique_ptr<net::SendVo>> requests_;
    size_t reported_ = 0; // how many of them sent() has returned
};

// The hints that the player was shown since the last call, without their colour.
std::vector<std::string> hints();

} // namespace modules
