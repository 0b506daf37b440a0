/*
 * Sends each logged line two ways: into a memory of the last ten, and then to one replaceable
 * sink, standard error at first. The sink gets the level and the bare text, so it has to add any
 * mark itself. LogCapture puts in a sink of its own and gives the former one back, so nested
 * captures must end in reverse order.
 */
#include "engine/core/Log.hpp"

#include <cstdio>
#include <deque>
#include <mutex>

namespace Engine {

namespace {

constexpr const char* marks[] = {"", "warning: ", "ERROR: "};

void WriteToStandardError(LogLevel level, std::string_view text) { std::fprintf(stderr, "%s%.*s\n", marks[int(level)], int(text.size()), text.data()); }

struct Memory {
    std::mutex lock;  // the first scene is read on another thread, which may log too
    std::deque<std::string> lines;
};

// Never deleted, so it outlasts the destruction of static objects at exit.
Memory& LastWritten() {
    static Memory& memory = *new Memory();  // lives until the end of the program
    return memory;
}

void Remember(LogLevel level, std::string_view text) {
    constexpr size_t kept = 10;
    Memory& memory = LastWritten();
    const std::lock_guard guard(memory.lock);
    memory.lines.push_back(std::string(marks[int(level)]).append(text) + '\n');
    if (memory.lines.size() > kept) memory.lines.pop_front();
}

Log::Sink& CurrentSink() {
    static Log::Sink sink = WriteToStandardError;
    return sink;
}

}  // namespace

void Log::Write(LogLevel level, std::string_view text) {
    Remember(level, text);
    if (const Sink& sink = CurrentSink()) sink(level, text);
}

Log::Sink Log::SetSink(Sink sink) { return std::exchange(CurrentSink(), std::move(sink)); }

std::string Log::LastLines() {
    Memory& memory = LastWritten();
    const std::lock_guard guard(memory.lock);
    std::string text;
    for (const std::string& line : memory.lines) text += line;
    return text;
}

LogCapture::LogCapture() {
    // The sink keeps a pointer to this object, so the object must stay alive until the destructor
    // takes the sink out.
    before_ = Log::SetSink([this](LogLevel level, std::string_view text) {
        all_.append(text) += '\n';
        if (level != LogLevel::Info) errors_.append(text) += '\n';
    });
}

LogCapture::~LogCapture() { Log::SetSink(std::move(before_)); }

void LogCapture::Clear() {
    all_.clear();
    errors_.clear();
}

void LogCurrentException(std::string_view where) {
    std::string line(where);
    try {
        // Throws the handled exception again to learn its type; outside a catch block this would
        // end the program.
        throw;
    } catch (const std::exception& failure) {
        line.append(": ").append(failure.what());
    } catch (...) {
        line.append(": unknown failure");
    }
    Log::Error(line);
}

}  // namespace Engine
