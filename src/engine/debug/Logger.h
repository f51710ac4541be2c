// Log lines that name the class and the operation they come from. They go to one appender, by default the
// program's log.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>

namespace engine {

struct LogEntry {
    static constexpr std::string_view ERROR_ = "ERROR";
    static constexpr std::string_view WARNING = "WARNING";
    static constexpr std::string_view DEBUG_ = "DEBUG";
    static constexpr std::string_view INFO = "INFO";
    static constexpr std::string_view MESSAGE = "MESSAGE";
};

class Logger {
public:
    Logger() = delete;

    // The class of whatever reports: an object, a class as typeid(Class), or null.
    class Reporter {
    public:
        Reporter(std::nullptr_t) {}
        Reporter(const std::type_info& type) : type_(&type) {}
        template <class T>
        Reporter(const T* object) : type_(object ? &typeid(*object) : nullptr) {}
        std::string name() const; // "engine::Camera"; "null" for none

    private:
        const std::type_info* type_ = nullptr;
    };
    using Text = std::string_view;

    static void print(Reporter reporter, Text text);
    static void info(Reporter reporter, Text method, Text text);
    static void debug(Reporter reporter, Text method, Text text);
    static void warn(Reporter reporter, Text method, Text text);
    static void error(Reporter reporter, Text method, Text text);
    static void printCustom(Reporter reporter, Text method, Text text, Text type);

    inline static bool isRun = true; // else entries are dropped

    using Appender = std::function<void(Text type, Text className, Text message)>;
    // Writes "type: class - message" to the program's log.
    static void traceAppender(Text type, Text className, Text message);
    inline static Appender logAppender = traceAppender;
};

} // namespace engine
