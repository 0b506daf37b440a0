// Reads the game's data files. Code names assets by paths such as "Prefabs/Unit/Mantis" and "Sound/tap"; only this class
// knows which folders they stand for. A missing file reads as nothing, and nothing is logged.
#pragma once
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/core/Event.hpp"

namespace Engine {

class Assets {
public:
    static const std::filesystem::path& Root();  // "assets" beside the program, above it, or in the working folder
    static void SetRoot(std::filesystem::path root);

    static Event<>& OnForget();  // raised when changed files are to be read again

    // "Prefabs/Unit/Mantis" -> "prefabs/Unit/Mantis"; a path without a known beginning stays as it is.
    static std::string Map(std::string_view path);

    // Paths below the root, mapped, with their ending. A path that would leave the root reads as missing.
    static bool Exists(std::string_view file);
    static std::optional<std::string> ReadText(std::string_view file);                          // unchanged: no line ends converted, may hold NUL
    static std::optional<std::string> ReadPart(std::string_view file, int64_t from, size_t size);  // from below 0: counted from the file's end
    // Names of the files in a folder and below, without their ending, in alphabetical order: "Unit/Mantis".
    static std::vector<std::string> List(std::string_view folder, std::string_view ending);
};

// Keeps what was loaded, by name; a failed load is tried again the next time.
template <class T>
class AssetCache {
public:
    template <class F>
    std::shared_ptr<T> Get(std::string_view name, F&& load) {
        const auto found = known_.find(std::string(name));
        if (found != known_.end()) return found->second;
        std::shared_ptr<T> loaded = load(name);
        if (loaded) known_.emplace(name, loaded);
        return loaded;
    }
    void Clear() { known_.clear(); }
    template <class F>
    void ForEach(F&& call) const {
        for (const auto& [name, loaded] : known_) call(loaded);
    }

private:
    std::unordered_map<std::string, std::shared_ptr<T>> known_;
};

// An AssetCache that is emptied when changed files are to be read again.
template <class T>
class ForgettingCache : public AssetCache<T> {
public:
    ForgettingCache() {
        Assets::OnForget().AddListener([this] { this->Clear(); });
    }
    ForgettingCache(const ForgettingCache&) = delete;
};

}  // namespace Engine
