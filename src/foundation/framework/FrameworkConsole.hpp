// The log lines of the in-house framework: "[tag]:text".
#pragma once
#include <string>
#include <string_view>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"

namespace Tillgrove::Common {

class FrameworkConsole {
public:
    static void Log(std::string_view logTag, std::string_view message) { Engine::Log::Info(Line(logTag, message)); }
    static void LogError(std::string_view logTag, std::string_view message) { Engine::Log::Error(Line(logTag, message)); }

    template <class... Args>
    static void LogFormat(std::string_view logTag, std::string_view format, const Args&... args) {
        Log(logTag, Engine::Format(format, args...));
    }
    template <class... Args>
    static void LogErrorFormat(std::string_view logTag, std::string_view format, const Args&... args) {
        LogError(logTag, Engine::Format(format, args...));
    }

private:
    static std::string Line(std::string_view logTag, std::string_view message) { return Engine::Format("[{0}]:{1}", logTag, message); }
};

}  // namespace Tillgrove::Common
