/*
 * Sets options by name from text and reads them back as typed fields, then checks that a bad name
 * or value throws std::invalid_argument.
 */
#include "config/Settings.h"

#include <gtest/gtest.h>

using config::Settings;

TEST(Settings, AreSetByNameAndTellWhatIsWrong) {
    auto settings = platform::make<Settings>();
    settings->set("account-port", "9000");
    settings->set("headless", "yes");
    settings->set("account-host", "10.0.0.1");
    EXPECT_EQ(settings->accountPort, 9000u);
    EXPECT_TRUE(settings->headless);
    EXPECT_EQ(settings->accountHost, "10.0.0.1");

    // The misspelt first name is meant: unknown names must fail too. The widths show that
    // fractions and negative numbers are refused, not cut or wrapped.
    for (const auto& [name, text] : {std::pair{"acount-port", "1"},
                                     {"account-port", "many"},
                                     {"account-port", ""},
                                     {"width", "1.5"},
                                     {"width", "-1"},
                                     {"check-modulus", "0"},
                                     {"touch", "maybe"}})
        EXPECT_THROW(settings->set(name, text), std::invalid_argument) << name << " " << text;
}
