#include "Frames.h"
#include "platform/data/Bytes.h"
#include "platform/data/Remoting.h"
#include "platform/net/HttpServer.h"
#include "platform/net/RemotingConnection.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <numeric>

using namespace platform;

namespace {

std::string contentOf(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

struct HttpTest : testing::Test {
    HttpQuery asked;
    std::optional<HttpAnswer> answer = HttpAnswer{"fine"};
    Ref<HttpServer> server = make<HttpServer>([this](const HttpQuery& query) {
        asked = query;
        return answer;
    });
    Ref<HttpLoader> loader = make<HttpLoader>();
    std::string told;
    int progress = 0;

    HttpTest() {
        setenv("http_proxy", "http://127.0.0.1:1", 1); // leads nowhere, and is not asked
        EXPECT_TRUE(server->listen());
        loader->on(events::PROGRESS, nullptr, [this](Event&) { ++progress; });
        loader->on(events::COMPLETE, nullptr, [this](Event&) { told += "complete"; });
        for (auto type : {events::IO_ERROR, events::SECURITY_ERROR})
            loader->on(type, nullptr, [this](Event& e) {
                told += std::string(e.type) + " " + std::string(dynamic_cast<ErrorEvent&>(e).text);
            });
    }
    std::string load(HttpCall call) {
        told.clear();
        progress = 0;
        loader->load(std::move(call));
        EXPECT_EQ(told, "");
        EXPECT_TRUE(framesUntil([&] { return !told.empty(); }));
        return told;
    }
};

TEST_F(HttpTest, PostsFormsBodiesAndFiles) {
    EXPECT_EQ(load({.url = server->url() + "/common", .method = "POST", .form = {{"a", "1 &=ä"}, {"b", ""}}}),
              "complete");
    EXPECT_EQ(loader->text(), "fine");
    EXPECT_EQ(asked.method + asked.path, "POST/common");
    EXPECT_EQ(asked.body, "a=1%20%26%3D%C3%A4&b=");
    EXPECT_EQ(asked.headers["content-type"], "application/x-www-form-urlencoded");

    load({.url = server->url(), .headers = {{"Content-Type", "x/y"}}, .body = {0, 1, 2}});
    EXPECT_EQ(asked.body, std::string("\0\1\2", 3));
    EXPECT_EQ(asked.headers["content-type"], "x/y");

    const std::string path = testing::TempDir() + "clip.amr";
    std::ofstream(path) << std::string(3'000'000, 'v');
    load({.url = server->url(), .files = {{"id_1", "id_1.amr", path}}});
    EXPECT_NE(asked.body.find("name=\"id_1\"; filename=\"id_1.amr\""), std::string::npos);
    EXPECT_GT(asked.body.size(), 3'000'000u);
    EXPECT_EQ(loader->bytesSent(), loader->bytesToSend());
    EXPECT_GT(progress, 0);
}

TEST_F(HttpTest, LoadsPartsIntoAFile) {
    std::string content(5'000'000, 0);
    std::iota(content.begin(), content.end(), 0);
    answer->body = content;
    answer->headers["ETag"] = "second";
    const std::string path = testing::TempDir() + "package";
    std::filesystem::remove(path);
    // The second part begins with the last byte of the first.
    for (int64_t start : {0, 3'000'000})
        EXPECT_EQ(load({.url = server->url(),
                        .headers = {{"Range", "bytes=" + std::to_string(start) + "-" +
                                                  std::to_string(start + 3'000'000)}},
                        .file = path,
                        .fileOffset = start}),
                  "complete");
    EXPECT_EQ(loader->status(), 206);
    EXPECT_EQ(loader->bytesTotal(), 2'000'000);
    EXPECT_EQ(loader->header("content-range"), "bytes 3000000-4999999/5000000");
    EXPECT_EQ(loader->header("etag"), "second");
    EXPECT_EQ(contentOf(path), content);

    // Neither an error's page nor a whole answer to a question for a part may reach the file.
    answer = HttpAnswer{"no such thing", 404};
    EXPECT_EQ(load({.url = server->url(), .file = path}), "ioError status 404");
    answer = HttpAnswer{"everything"};
    EXPECT_EQ(load({.url = server->url(), .file = path, .fileOffset = 10}),
              "ioError the server sends no parts");
    EXPECT_EQ(contentOf(path), content);
}

TEST_F(HttpTest, AnswersHaveALimit) {
    const std::string tooLong = "ioError the answer is too long";
    answer->body.assign(HttpCall::usualMaxBytes + 1, 'x');
    EXPECT_EQ(load({.url = server->url()}), tooLong);
    EXPECT_LE(std::ssize(loader->data()), HttpCall::usualMaxBytes);

    answer->body.assign(1000, 'x');
    const std::string path = testing::TempDir() + "limited";
    std::filesystem::remove(path);
    EXPECT_EQ(load({.url = server->url(), .file = path, .maxBytes = 999}), tooLong);
    EXPECT_LE(contentOf(path).size(), 999u);
    EXPECT_EQ(load({.url = server->url(), .file = path, .maxBytes = 1000}), "complete");

    for (int i = 0; i < 1000; ++i) answer->headers["X-" + std::to_string(i)] = "x";
    EXPECT_EQ(load({.url = server->url()}), tooLong);
}

TEST_F(HttpTest, CanBeEndedFromItsOwnProgress) {
    answer->body.assign(5'000'000, 'x');
    int64_t total = 0;
    loader->on(events::PROGRESS, nullptr, [&](Event&) {
        total = loader->bytesTotal();
        loader->close();
    });
    loader->load({.url = server->url()});
    ASSERT_TRUE(framesUntil([&] { return total != 0; }));
    EXPECT_EQ(total, 5'000'000);
    frames(20);
    EXPECT_EQ(progress, 1);
    EXPECT_EQ(told, "");
    EXPECT_FALSE(loader->running());
}

TEST_F(HttpTest, TellsWhyItFailed) {
    EXPECT_EQ(load({.url = "file:///etc/hostname"}).substr(0, 13), "securityError");
    auto gone = make<ServerSocket>();
    gone->listen();
    const std::string nobody = "http://127.0.0.1:" + std::to_string(gone->port());
    gone->close();
    EXPECT_EQ(load({.url = nobody}).substr(0, 7), "ioError");
    answer.reset();
    EXPECT_EQ(load({.url = server->url(), .timeout = 50}), "ioError timeout");
}

TEST_F(HttpTest, AsksTheProxyUnlessThePlayerHasNamedTheServer) {
    setenv("http_proxy", server->url().c_str(), 1);
    setenv("no_proxy", "", 1); // the same as none
    const HttpCall call{.url = "http://127.0.0.9:1/"};
    EXPECT_EQ(load(call), "complete");
    EXPECT_EQ(asked.path, call.url);
    setenv("NO_PROXY", "127.0.0.9", 1);
    EXPECT_NE(load(call), "complete");
    unsetenv("NO_PROXY");
}

TEST_F(HttpTest, SendsAnOrderOnceWhenItsAnswerGetsLost) {
    load({.url = server->url()}); // leaves a connection open
    answer.reset();
    told.clear();
    loader->load({.url = server->url(), .method = "POST", .body = {1}});
    ASSERT_TRUE(framesUntil([&] { return asked.method == "POST"; }));

    // The server starts anew. It must not get the order again.
    const uint16_t port = server->port();
    int orders = 0;
    server = nullptr;
    server = make<HttpServer>([&](const HttpQuery&) {
        ++orders;
        return HttpAnswer{"fine"};
    });
    ASSERT_TRUE(server->listen(port));
    ASSERT_TRUE(framesUntil([&] { return !told.empty(); }));
    EXPECT_EQ(told.substr(0, 7), "ioError");
    EXPECT_EQ(orders, 0);
}

TEST_F(HttpTest, CallsServicesOfAGateway) {
    const auto reply = [&](const char* kind, Value body) {
        const Bytes bytes = encodeRemoting({{std::string("/1/") + kind, "null", std::move(body)}});
        answer = HttpAnswer{std::string(bytes.begin(), bytes.end())};
    };
    auto gateway = make<RemotingConnection>(server->url());
    gateway->on(events::IO_ERROR, nullptr, [this](Event&) { told += "failed"; });
    const auto call = [&] {
        told.clear();
        gateway->call("Qlm.login", {"ann", 7},
                      {nullptr, [this](const Value& v) { told = "result " + v.text(); }},
                      {nullptr, [this](const Value& v) { told = "status " + v["code"].text(); }});
        EXPECT_TRUE(framesUntil([&] { return !told.empty(); }));
        return told;
    };
    reply("onResult", "welcome");
    EXPECT_EQ(call(), "result welcome");
    const auto message =
        decodeRemoting({reinterpret_cast<const uint8_t*>(asked.body.data()), asked.body.size()});
    EXPECT_EQ(message.at(0).target, "Qlm.login");
    EXPECT_EQ(message[0].body[1].integer(), 7);
    auto wrong = make<Record>();
    wrong->set("code", "closed");
    reply("onStatus", wrong);
    EXPECT_EQ(call(), "status closed");
    answer = HttpAnswer{"<html>"};
    EXPECT_EQ(call(), "failed");
}

} // namespace
