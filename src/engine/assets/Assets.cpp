#include "engine/assets/Assets.hpp"

#include <SDL_filesystem.h>
#include <SDL_rwops.h>

#include <algorithm>
#include <array>
#include <limits>

#include "engine/core/Log.hpp"

namespace Engine {

namespace {

// How code begins a path, and the folder that this stands for.
constexpr std::array<std::pair<std::string_view, std::string_view>, 10> folders{{
    {"Prefabs/UI/", "prefabs/ui/"},
    {"Prefabs/", "prefabs/"},
    {"DanmakuData/", "patterns/"},
    {"PathData/", "paths/"},
    {"ScriptableAssets/", "maps/"},
    {"UISprite/", "art/"},
    {"Sound/", "sound/"},
    {"Preload/", "text/"},
    {"BattleAssetSet/", "config/"},
    {"Config/", "config/"},
}};

// The working folder may be another project's, or gone.
std::filesystem::path FindRoot() {
    std::vector<std::filesystem::path> starts;
    if (char* base = SDL_GetBasePath()) {
        starts.emplace_back(base);
        SDL_free(base);
    }
    std::error_code ignored;
    starts.push_back(std::filesystem::current_path(ignored));
    for (std::filesystem::path folder : starts)
        for (; folder.has_relative_path(); folder = folder.parent_path())
            if (std::filesystem::is_directory(folder / "assets", ignored)) return folder / "assets";
    return "assets";
}

std::filesystem::path& RootFolder() {
    static std::filesystem::path& root = *new std::filesystem::path(FindRoot());  // stays: pictures may still be read while the program ends
    return root;
}

bool StaysInside(std::string_view file) {
    const std::filesystem::path path(file);
    return !path.is_absolute() && std::none_of(path.begin(), path.end(), [](const auto& part) { return part == ".."; });
}

}  // namespace

Event<>& Assets::OnForget() {
    static Event<> onForget;
    return onForget;
}

const std::filesystem::path& Assets::Root() { return RootFolder(); }
void Assets::SetRoot(std::filesystem::path root) { RootFolder() = std::move(root); }

std::string Assets::Map(std::string_view path) {
    for (const auto& [start, folder] : folders)
        if (path.starts_with(start)) return std::string(folder).append(path.substr(start.size()));
    return std::string(path);
}

bool Assets::Exists(std::string_view file) {
    std::error_code ignored;
    return StaysInside(file) && std::filesystem::is_regular_file(Root() / Map(file), ignored);
}

std::optional<std::string> Assets::ReadText(std::string_view file) { return ReadPart(file, 0, std::numeric_limits<size_t>::max()); }

std::optional<std::string> Assets::ReadPart(std::string_view file, int64_t from, size_t size) {
    if (!Exists(file)) return std::nullopt;  // a folder can be opened too, and reads as nonsense
    SDL_RWops* opened = SDL_RWFromFile((Root() / Map(file)).string().c_str(), "rb");
    if (!opened) return std::nullopt;
    const int64_t whole = std::max<int64_t>(SDL_RWsize(opened), 0), start = std::clamp<int64_t>(from < 0 ? whole + from : from, 0, whole);
    SDL_RWseek(opened, start, RW_SEEK_SET);
    std::string text(std::min(size, size_t(whole - start)), 0);
    text.resize(SDL_RWread(opened, text.data(), 1, text.size()));
    SDL_RWclose(opened);
    return text;
}

std::vector<std::string> Assets::List(std::string_view folder, std::string_view ending) {
    std::vector<std::string> names;
    const std::filesystem::path top = Root() / Map(folder);
    std::error_code none;
    for (std::filesystem::recursive_directory_iterator at(top, none), end; !none && at != end; at.increment(none)) {
        const std::string name = std::filesystem::relative(at->path(), top).generic_string();
        if (at->is_regular_file() && name.ends_with(ending)) names.push_back(name.substr(0, name.size() - ending.size()));
    }
    std::sort(names.begin(), names.end());
    return names;
}

}  // namespace Engine
