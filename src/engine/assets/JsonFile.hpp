// Reads the game's own data files below assets/, JSON with comments. Mistakes are reported with file and line, and the asset
// keeps its defaults there:
//   auto preset = std::make_shared<ParticlePreset>();
//   return ReadRecordFile("particles/" + name + ".jsonc", *preset) ? preset : nullptr;
#pragma once
#include <functional>
#include <string>

#include "engine/core/JsonValue.hpp"
#include "engine/core/Record.hpp"

namespace Engine {

// Both give false if there is no such file.
bool ReadJsonFile(const std::string& file, const std::function<void(JsonValue&)>& read);

namespace Detail {
bool ReadRecordFile(const std::string& file, void* object, const Record& record);
}

// Reads a file into a record; a name that the record doesn't have is reported as a mistake.
template <class T>
bool ReadRecordFile(const std::string& file, T& object) {
    return Detail::ReadRecordFile(file, &object, RecordOf<T>());
}

}  // namespace Engine
