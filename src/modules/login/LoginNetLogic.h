// The client of the remoting gateway, which signs accounts in, lists the servers and takes payments. A call
// is answered by `result` with what the service gives, or by `status` with what it reports as wrong: null
// when there was no answer at all.
#pragma once

#include "platform/net/RemotingConnection.h"

namespace modules::login {

class LoginNetLogic final : public platform::Object {
public:
    // The one that most use. An object of its own has its own server list to wait for.
    static LoginNetLogic& getInstance();

    using Answer = platform::RemotingConnection::Answer;
    using Text = const std::string&;

    // Gives [accepted, account name, password].
    void httpLogin(Text signIn, uint32_t serverId, Answer result, Answer status);
    void getVersion(Answer result, Answer status); // gives a JSON text
    // Gives 0 when the account is new. Passwords go out as their MD5 digests.
    void addAccount(Text name, Text password, Answer result, Answer status);
    void verification(Text name, Text password, Answer result, Answer status); // gives [accepted, password]
    void getAnnouncement(Answer result, Answer status);                        // gives markup or null
    // Gives the ids of a filter that the device applies. Nobody waits for it, so its failure is no trouble.
    void getIDFilter(Answer result, Answer status);

    void pay(Text order, Text way, Answer result, Answer status); // gives [accepted, order id or reason]
    void getStatus(Text orderId, Answer result, Answer status);   // gives null, or 0 once it is paid
    void getHistory(Answer result, Answer status);
    void updateOrderStatus(uint32_t order, Text status, Text note);
    void appstoreVerification(Text receipt, int32_t order, int32_t product, Text note, Answer result,
                              Answer status);
    void getProducts(Answer result, Answer status);
    void appstoreLog(Text text, int32_t order, int32_t product);

    // The way to the server list: prepares the channel's sign-in, starts it, and asks for the list once the
    // player is signed in, again and again until it comes. The first list raises UiEvent::SELECT_SERVER_SHOW.
    void initLogin();
    void login();
    void getServer(platform::Callback<> failed = {});
    void setIsGetList(bool flag) { isGetList_ = flag; }

    static void createRoleSend(Text name, int32_t sex);

    void construct() override;
    void dispose(bool flag = false) override;

private:
    void call(std::string_view method, platform::List arguments, Answer result = {}, Answer status = {});
    void loginResult(Text signIn);
    void onServerList(const platform::Value& list);
    void countFailure();

    platform::Ref<platform::RemotingConnection> gateway_;
    platform::Clock::Timer retry_ = 0;
    bool isGetList_ = false; // the server list has been shown
    int failedCalls_ = 0;    // since the last answer
};

} // namespace modules::login
