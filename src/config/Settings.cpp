/*
 * Gives each setting the name and the help text under which it can be filled in, and checks texts
 * before they stay in force. The current value of a field tells whether a text is read as yes or
 * no, as a number or as it stands. A refused text leaves the setting as it was and ends in an
 * exception with a sentence for the person who typed it.
 */
#include "config/Settings.h"

#include "platform/data/Crypto.h"

#include <cmath>

namespace config {

// The names matter to set: its rules look for "os", "package-key" and the ending "-port", so a new
// port setting gets the port limit just by its name.
void Settings::fields(platform::Fields& f) {
    f("width", width, "width of the screen in pixels; 0: all of it");
    f("height", height, "height of the screen in pixels");
    f("density", density, "pixels to the inch, by which texts are sized; 0 asks the device");
    f("touch", touch, "the mouse acts as a finger");
    f("os", os, "operating system told to the servers: ios or android");
    f("headless", headless, "no window and no sound");
    f("script", script, "file of steps to play without a person");
    f("show", show, "what developers see in place of the login: widgets or gallery");
    f("install-folder", installFolder, "folder of the installed program; empty: the current one");
    f("documents-folder", documentsFolder, "folder for what the program keeps; empty: the user's own");

    f("gateway", gateway, "address of the remoting gateway");
    f("account-host", accountHost, "account server");
    f("account-port", accountPort, "its port");
    f("forum-host", forumHost, "forum server");
    f("forum-port", forumPort, "its port");
    f("debug-host", debugHost, "developer's debug server; empty: none");
    f("debug-port", debugPort, "its port");
    f("check-multiplier", checkMultiplier,
      "check value of outgoing frames: multiplier, as the servers have it");
    f("check-addend", checkAddend, "check value of outgoing frames: addend");
    f("check-modulus", checkModulus, "check value of outgoing frames: modulus, above 0");
    f("role-password", rolePassword, "security password that the game server expects when a role is created");

    f("channel", channel, "code of the distribution channel; test is the developers' own");
    f("channel-id", channelId, "id that the channel gave this package");
    f("platform-app-id", platformAppId, "the program's id at the channel's login platform");
    f("platform-app-key", platformAppKey, "the program's key at the channel's login platform");
    f("account-form", accountForm, "log in with name and password in place of the channel's platform");
    f("direct-login", directLogin, "for developers: log in at any account server, without the gateway");
    f("package-key", packageKey,
      "public key with which update packages are signed, hexadecimal; none: resources come unchecked, "
      "programs not at all");
    f("partner-url", partnerUrl, "address of the partner account service");
    f("partner-key", partnerKey, "public key of the partner account service, hexadecimal");
    f("user", user, "account name filled in at start");
    f("password", password, "its password");
}

void Settings::set(std::string_view name, std::string_view text) {
    const std::string setting(name);
    // Does not return, so the code after a call runs only for accepted values. The rule completes
    // a sentence, as in: The setting "touch" is yes or no.
    const auto refuse = [&](std::string_view rule) {
        throw std::invalid_argument("The setting \"" + setting + "\" " + std::string(rule) + ".");
    };
    if (!hasField(name)) throw std::invalid_argument("There is no setting \"" + setting + "\".");
    // Serves twice: its type selects the branch below, and a refused number is undone with it.
    const platform::Value current = field(name);
    if (current.isBool()) {
        // Only these two exact words count; "true", "1" and an empty text are refused.
        if (text != "yes" && text != "no") refuse("is yes or no");
        update(name, text == "yes");
    } else if (current.isNumber()) {
        // NAN fails every comparison, so an empty text is refused below instead of passing for 0.
        const double number = text.empty() ? NAN : platform::parseNumber(text);
        // The number is stored before it is judged, because reading it back shows whether the
        // field's own type can hold it. With 80.5 for account-port the whole-number field cannot
        // return the same value, so it does not fit.
        update(name, number);
        const bool fits = number >= 0 && field(name).number() == number;
        // 70000 fits the 32-bit field, so ports need a limit of their own.
        const bool noPort = name.ends_with("-port") && number > 65535;
        // Tested after every number, but only check-modulus can make it fail: a 0 there is put
        // back at once, so it never remains from an earlier call.
        if (fits && !noPort && checkModulus != 0) return;
        // Must precede refuse, which leaves by an exception and would otherwise keep the bad
        // number in force.
        update(name, current);
        refuse(!fits    ? "is a whole number, 0 or more"
               : noPort ? "is a port, 65535 at most"
                        : "must be above 0");
    } else {
        // Texts are checked before they are stored, so these refusals have nothing to undo.
        if (name == "os" && text != "ios" && text != "android") refuse("is ios or android");
        // An empty key is accepted without the check, since it is how a run goes without one.
        if (name == "package-key" && !text.empty() && !platform::SignatureCheck(text).hasSoundKey())
            refuse("is a public key in hexadecimal digits");
        update(name, text);
    }
}

// Made at the first call and kept until the program ends, so every caller shares one object and
// sees later changes.
Settings& settings() {
    static const platform::Ref<Settings> settings = platform::make<Settings>();
    return *settings;
}

} // namespace config
