// Ogg Vorbis files.
#pragma once
#include <filesystem>

#include "Sound.hpp"

namespace Art {

// Quality: 0.3 for effects, 0.5 is hardly told from the original.
void SaveOgg(const std::filesystem::path& file, const Sound& sound, float quality);
Sound LoadOgg(const std::filesystem::path& file);

}  // namespace Art
