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

    static void KeepCopy();  // the values are good: remember them all
    static std::optional<std::string> FromCopy(std::string_view key);

    // Called by the frame loop.
    static void Flush();   // after each frame; does nothing unless something changed
    static void Settle();  // at a pause and at the end: also renews the copy

    // For whoever keeps values in memory: set now what changed; forget what you have.
    static Event<> beforeFlush;
    static Event<> onDeletedAll;

    // Nothing is lost while the game runs, and what is missing on the disk is written as soon as that can be.
    enum class Trouble {
        None,
        NotStored,  // the disk is full, or can't be written
        NotRead     // there are values that can't be read. They stay as they are, so nothing new is stored
    };
    static Trouble trouble();
    static Event<> onTrouble;  // there is some that wasn't there before

    // Which file; an empty path keeps everything in memory, as tests do. Closes what was open.
    static void Open(const std::filesystem::path& file);
};

}  // namespace Engine
