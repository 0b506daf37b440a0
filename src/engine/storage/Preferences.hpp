// The player's stored values, by key. A value counts at once; all that a frame changed goes to disk in one transaction
// at its end, and at once when the game is paused or quits. A killed process loses at most the frame it was in.
// A second file keeps a copy of the whole, made when a start has read everything and at each pause after it: a value that was
// damaged since comes from there, and so does everything if the first file is damaged or gone.
#pragma once
#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.hpp"

namespace Engine {

class Preferences {
public:
    static bool Has(std::string_view key);
    static std::string GetString(std::string_view key, std::string_view fallback = {});
    static int32_t GetInt(std::string_view key, int32_t fallback = 0);
    static float GetFloat(std::string_view key, float fallback = 0);
    static void Set(std::string_view key, std::string_view value);
    static void Set(std::string_view key, int32_t value);
    static void Set(std::string_view key, float value);
    static void Delete(std::string_view key);
    static void DeleteAll();  // also from the copy
    static std::vector<std::string> Keys();

    static void KeepCopy();  // call it when all values are known to be good: makes the copy equal to them
    static std::optional<std::string> FromCopy(std::string_view key);

    // Called by the frame loop.
    static void Flush();   // after each frame; does nothing unless something changed
    static void Settle();  // at a pause and at the end: also renews the copy

    // For classes that keep values in memory: beforeFlush, to set what has changed; onDeletedAll, to forget everything.
    static Event<> beforeFlush;
    static Event<> onDeletedAll;

    // Why values aren't on the disk. The game goes on with the values in memory and writes them as soon as that is possible.
    enum class Trouble {
        None,
        NotStored,  // the disk is full, or can't be written
        NotRead     // the file has values that can't be read. They must not be overwritten, so nothing new is stored
    };
    static Trouble trouble();
    static Event<> onTrouble;  // raised when a new trouble begins

    // Which file; an empty path keeps everything in memory, as tests do. Closes what was open.
    static void Open(const std::filesystem::path& file);
};

}  // namespace Engine
