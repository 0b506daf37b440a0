#include "engine/core/Log.hpp"

#include <cstdio>

namespace Engine {

namespace {

void WriteToStandardError(LogLevel level, std::string_view text) {
    static constexpr const char* marks[] = {"", "warning: ", "ERROR: "};
    std::fprintf(stderr, "%s%.*s\n", marks[int(level)], int(text.size()), text.data());
}

Log::Sink& CurrentSink() {
    static Log::Sink sink = WriteToStandardError;
    return sink;
}

}  // namespace

void Log::Write(LogLevel level, std::string_view text) {
    if (const Sink& sink = CurrentSink()) sink(level, text);
}

Log::Sink Log::SetSink(Sink sink) { return std::exchange(CurrentSink(), std::move(sink)); }

LogCapture::LogCapture() {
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
        throw;
    } catch (const std::exception& failure) {
        line.append(": ").append(failure.what());
    } catch (...) {
        line.append(": unknown failure");
    }
    Log::Error(line);
}

}  // namespace Engine
