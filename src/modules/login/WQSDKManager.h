// The client of the partner's account service: one request after the other, each with its own answer. While
// one is out the screen waits.
#pragma once

#include "net/HttpRequest.h"
#include "platform/core/Callback.h"
#include "platform/data/Xml.h"

#include <deque>

namespace modules::login {

// Takes the answer, or the text that tells the player what went wrong.
struct WQResponder {
    platform::Callback<const platform::XmlDocument&> result;
    platform::Callback<const std::string&> fail;
};

// The passwords of the service go out encrypted.
struct RSAManager {
    RSAManager() = delete;
    // A text that is encrypted already stays as it is.
    static std::string getRSAPassword(const std::string& password);
};

class WQSDKManager final : public platform::Object {
public:
    static WQSDKManager& getInstance();
    explicit WQSDKManager(std::string url);

    using Text = const std::string&;
    void register_(Text account, Text password, WQResponder responder);
    void login(Text account, Text password, WQResponder responder);
    void modifyPassword(Text account, Text oldPassword, Text newPassword, WQResponder responder);
    // Binding a phone, and parting from it: the service sends a code to the phone, which confirms it.
    void getBindKey(Text account, Text password, Text phone, WQResponder responder);
    void bindHandSet(Text account, Text password, Text code, WQResponder responder);
    void getRemoveBindKey(Text account, Text password, Text phone, WQResponder responder);
    void removeBindHandSet(Text account, Text password, Text code, WQResponder responder);
    void getPassword(Text phone, WQResponder responder); // sends account and password to the phone
    void getProducts(WQResponder responder);

    void construct() override;

protected:
    ~WQSDKManager() override;

private:
    class WQHttpRequest;
    struct RequestAction {
        platform::HttpFields vars;
        WQResponder responder;
    };
    void sendRequest(std::string_view code, platform::HttpFields vars, WQResponder responder);
    void sendNext();
    // Null when there was none that can be read.
    void receive(platform::Ref<platform::XmlDocument> answer);

    std::string url_;
    platform::Ref<WQHttpRequest> proxy_;
    std::deque<RequestAction> requests_; // the first one is out
};

} // namespace modules::login
