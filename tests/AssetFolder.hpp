// A folder of assets for one test, in place of the game's own:
//   AssetFolder assets;  assets.Write("prefabs/Lamp.jsonc", R"({ "Light": {} })");
#pragma once
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>

#include "engine/assets/Assets.hpp"

class AssetFolder {
public:
    AssetFolder() : before_(Engine::Assets::Root()), root_(std::filesystem::temp_directory_path() / ("assets-" + std::to_string(getpid()))) {
        std::filesystem::remove_all(root_);
        std::filesystem::create_directories(root_);
        Engine::Assets::SetRoot(root_);
    }
    ~AssetFolder() {
        Engine::Assets::SetRoot(before_);
        std::filesystem::remove_all(root_);
    }
    AssetFolder(const AssetFolder&) = delete;

    void Write(std::string_view file, std::string_view text) const {
        std::filesystem::create_directories((root_ / file).parent_path());
        std::ofstream(root_ / file, std::ios::binary) << text;
    }
    // Brings a file of the game's own, or a folder.
    void Take(std::string_view file) const {
        std::filesystem::create_directories((root_ / file).parent_path());
        std::filesystem::copy(before_ / file, root_ / file);
    }

private:
    std::filesystem::path before_, root_;
};
