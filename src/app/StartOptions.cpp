/*
 * Gathers the settings of a run in the one shared settings() object and checks them before
 * anything uses them. The command line is read twice around the file: the first pass can still
 * change what installPath() answers, the second puts its values back over those of the file.
 * checkNames() comes last, so it sees the final values. helpText() stands apart and reads a fresh
 * Settings object.
 */
#include "app/StartOptions.h"

#include "app/DeveloperPages.h"
#include "config/Settings.h"
#include "platform/core/Log.h"

#include <filesystem>
#include <fstream>
#include <stdexcept>

namespace app {

using config::settings;

static constexpr std::string_view byteOrderMark = "\xef\xbb\xbf"; // some editors begin a file with it

// The result is a view into the given text, so it lasts only as long as that text. Blank input
// gives an empty view; without that check substr() would throw on npos.
static std::string_view trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r";
    const size_t begin = text.find_first_not_of(blanks);
    if (begin == std::string_view::npos) return {};
    return text.substr(begin, text.find_last_not_of(blanks) - begin + 1);
}

void readCommandLine(const std::vector<std::string>& arguments) {
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string_view argument = arguments[i];
        // The min turns npos into the length, so an argument without '=' is all name.
        // "--show=card" gives equals 6 and the name "show", four characters from position 2. For
        // "-" both limits become 1 and the name is empty instead of a length below zero.
        const size_t equals = std::min(argument.find('='), argument.size());
        const std::string_view name =
            argument.substr(std::min<size_t>(2, equals), equals - std::min<size_t>(2, equals));
        if (!argument.starts_with("--") || !settings().hasField(name))
            throw std::invalid_argument("There is no option \"" + std::string(argument.substr(0, equals)) +
                                        "\"; --help lists them all.");
        // Only a literal yes or no after a yes/no option counts as its value. In "--flag --other"
        // the flag becomes yes and "--other" is read as the next option; in "--flag maybe" the
        // loop then refuses "maybe".
        const bool answered =
            i + 1 < arguments.size() && (arguments[i + 1] == "yes" || arguments[i + 1] == "no");
        // The form with '=' comes first and leaves the next argument alone. Only the form with a
        // separate value moves i on, so that the value isn't read as an option.
        if (equals < argument.size())
            settings().set(name, argument.substr(equals + 1));
        else if (settings().field(name).isBool() && !answered)
            settings().set(name, "yes");
        else if (i + 1 < arguments.size())
            settings().set(name, arguments[++i]);
        else
            throw std::invalid_argument("The option \"" + arguments[i] + "\" needs a value.");
    }
}

void readSettingsFile(const std::string& path) {
    std::ifstream file(path);
    // A path that doesn't exist passes here: the stream has failed already, so the loop below runs
    // zero times.
    if (!file && std::filesystem::exists(path)) throw std::invalid_argument(path + " cannot be read.");
    platform::logDebug(file ? "the settings are in " + path : "there is no " + path);
    std::string text;
    for (int number = 1; std::getline(file, text); ++number) {
        // trimmed() doesn't remove this mark, so it would become part of the first name or hide a
        // leading #.
        if (number == 1 && text.starts_with(byteOrderMark)) text.erase(0, byteOrderMark.size());
        const std::string_view line = trimmed(text);
        if (line.empty() || line[0] == '#') continue;
        // The first '=' divides the line: "a = b=c" gives the name "a" and the value "b=c".
        const size_t equals = line.find('=');
        try {
            if (equals == line.npos) throw std::invalid_argument("This is not \"name = value\".");
            settings().set(trimmed(line.substr(0, equals)), trimmed(line.substr(equals + 1)));
        } catch (const std::invalid_argument& error) {
            // Errors of set() and of the missing '=' both get the path and the line number in
            // front, counted from 1 with empty lines and comments included.
            throw std::invalid_argument(path + ", line " + std::to_string(number) + ": " + error.what());
        }
    }
}

// What the settings name has to be there before anything starts.
static void checkNames(const config::Settings& given) {
    namespace files = std::filesystem;
    // With an error code the file system calls report failure by their result. The throwing forms
    // would raise a filesystem_error, which is no std::invalid_argument.
    std::error_code none;
    const auto refuse = [](const std::string& text) { throw std::invalid_argument(text); };
    if (!files::is_directory(given.installPath(), none))
        refuse("There is no folder " + given.installFolder + ".");
    if (!given.documentsFolder.empty()) {
        // Its result isn't looked at; the is_directory() call after it decides.
        files::create_directories(given.documentsFolder, none);
        if (!files::is_directory(given.documentsFolder, none))
            refuse("The folder " + given.documentsFolder + " cannot be made.");
    }
    // On some systems a folder can be opened as a stream, so it is ruled out separately.
    if (!given.script.empty() && (files::is_directory(given.script, none) || !std::ifstream(given.script)))
        refuse("The script " + given.script + " cannot be read.");
    if (!given.show.empty() && !developerPage(given.show))
        refuse("There is no page \"" + given.show + "\" to show.");
}

void readStartOptions(const std::vector<std::string>& arguments) {
    readCommandLine(arguments);
    readSettingsFile(settings().installPath() + "/settings.conf");
    readCommandLine(arguments);
    checkNames(settings());
}

// Visits the fields of a newly made Settings, so the values shown are the defaults even when
// settings() has been filled in already.
std::string helpText() {
    struct Lines final : platform::Fields {
        std::string text;
        void visit(std::string_view name, platform::Field& field) override {
            const platform::Value value = field.get();
            const std::string shown = value.isBool() ? (value.truth() ? "yes" : "no") : value.text();
            // Pads names to 20 columns but leaves at least two blanks: a name of 4 characters gets
            // 16, one of 25 gets 2.
            text.append("  --").append(name).append(std::max<size_t>(20, name.size() + 2) - name.size(), ' ');
            text.append(field.help).append(shown.empty() ? "" : " (" + shown + ")").append("\n");
        }
    } lines;
    platform::make<config::Settings>()->fields(lines);
    return "Start options, each with what holds when it is not given. They also work as lines\n"
           "\"name = value\" in settings.conf in the install folder.\n\n" +
           lines.text;
}

} // namespace app
