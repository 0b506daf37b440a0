// The log, and the guard round every call into game code: a failure is logged and the game goes on.
#pragma once
#include <exception>
#include <functional>
#include <string>
#include <string_view>
#include <utility>

namespace Engine {

enum class LogLevel { Info, Warning, Error };

class Log {
public:
    using Sink = std::function<void(LogLevel, std::string_view)>;

    static void Info(std::string_view text) { Write(LogLevel::Info, text); }
    static void Warning(std::string_view text) { Write(LogLevel::Warning, text); }
    static void Error(std::string_view text) { Write(LogLevel::Error, text); }
    static void Write(LogLevel level, std::string_view text);

    // Replaces where lines go (standard error at first) and returns the sink that was there.
    static Sink SetSink(Sink sink);

    static std::string LastLines();  // for the log viewer inside the game
};

// Catches the log's lines while it lives, for tests: LogCapture log; ...; EXPECT_EQ(log.errors(), "").
class LogCapture {
public:
    LogCapture();
    ~LogCapture();
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    const std::string& text() const { return all_; }       // every line
    const std::string& errors() const { return errors_; }  // errors and warnings only
    void Clear();

private:
    std::string all_, errors_;
    Log::Sink before_;
};

// Logs the exception that is being handled: "where: what".
void LogCurrentException(std::string_view where);

// Runs a piece of game code; false if it threw, which is logged with the place.
template <class F>
bool Guard(std::string_view where, F&& call) {
    try {
        std::forward<F>(call)();
        return true;
    } catch (...) {
        LogCurrentException(where);
        return false;
    }
}

}  // namespace Engine
