/*
 * Reads start options from a command line and from a settings file in the install folder, then
 * checks the resulting settings or the sentence that a mistake yields. The settings are shared by
 * the whole process, so the fixture restores them and removes the file after each test.
 */
#include "app/StartOptions.h"

#include "config/Settings.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

using config::settings;

namespace {

struct StartOptionsTest : testing::Test {
    const std::string folder = testing::TempDir();
    const std::string path = folder + "/settings.conf";
    // A fresh object holds the defaults, untouched by what a test reads into the shared settings.
    platform::Ref<config::Settings> defaults = platform::make<config::Settings>();

    ~StartOptionsTest() override {
        std::remove(path.c_str());
        settings().copyFieldsFrom(*defaults);
    }
    void file(std::string_view text) { std::ofstream(path) << text; }
    // Gives an empty text when the arguments are accepted, which matches none of the expected
    // sentences.
    std::string complaint(const std::vector<std::string>& arguments) {
        try {
            app::readStartOptions(arguments);
        } catch (const std::invalid_argument& error) {
            return error.what();
        }
        return "";
    }
};

TEST_F(StartOptionsTest, TheCommandLineWinsOverTheFile) {
    // The file has a byte order mark, a comment, an empty line, stray blanks and a carriage
    // return, and none may disturb the reading. Only the first "=" divides a line, so the user is
    // "a = b".
    file("\ufeff# ours\n\n account-port = 90 \r\nuser = a = b\nheadless=yes\ntouch=no\n");
    // Port 91 beats the file's 90, and "no" beats its yes. A bare --touch before another option
    // means yes, and "--forum-host=" sets an empty text.
    app::readStartOptions(
        {"--install-folder", folder, "--account-port=91", "--headless", "no", "--touch", "--forum-host="});
    EXPECT_EQ(settings().accountPort, 91u);
    EXPECT_EQ(settings().user, "a = b");
    EXPECT_EQ(settings().forumHost, "");
    EXPECT_FALSE(settings().headless);
    EXPECT_TRUE(settings().touch);
    EXPECT_THAT(app::helpText(), testing::ContainsRegex("--account-port .*8846")); // defaults stay defaults
}

TEST_F(StartOptionsTest, WhatIsWrongIsSaidInOneSentence) {
    const std::pair<std::vector<std::string>, std::string> lines[] = {
        {{"--prot", "1"}, "There is no option \"--prot\"; --help lists them all."},
        {{"touch"}, "There is no option \"touch\"; --help lists them all."},
        {{"--user"}, "The option \"--user\" needs a value."},
        {{"--touch=maybe"}, "The setting \"touch\" is yes or no."},
        {{"--os=pc"}, "The setting \"os\" is ios or android."},
        {{"--forum-port=65536"}, "The setting \"forum-port\" is a port, 65535 at most."},
        {{"--package-key=…"}, "The setting \"package-key\" is a public key in hexadecimal digits."},
        {{"--script", "/"}, "The script / cannot be read."},
        {{"--install-folder", "/no/such"}, "There is no folder /no/such."},
    };
    for (const auto& [line, sentence] : lines) EXPECT_EQ(complaint(line), sentence);
    // The second line lacks its "=", and the complaint has to name the file and that line.
    file("width = 1\nheight 2");
    EXPECT_EQ(complaint({"--install-folder", folder}), path + ", line 2: This is not \"name = value\".");
    file("width = wide");
    EXPECT_THAT(complaint({"--install-folder", folder}), testing::StartsWith(path + ", line 1: The setting"));
}

} // namespace
