// Makes the game's sounds: assets/sound/<name>.ogg.
//     make-sounds assets                  all of them
//     make-sounds assets tap music_ice    only these
//     make-sounds assets --table          measures the files that are there
//     make-sounds assets --clashes        notes of the music that rub against each other
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <future>
#include <span>
#include <stdexcept>
#include <string_view>

#include "effects/Effect.hpp"
#include "music/Music.hpp"
#include "synth/Loudness.hpp"
#include "synth/Ogg.hpp"

namespace {

using namespace Art;

using Names = std::span<char*>;

bool IsWanted(Names names, std::string_view name) { return names.empty() || std::ranges::count(names, name) > 0; }

void MakeEffects(const std::filesystem::path& folder, Names names) {
    for (auto list : {Shots, Hits, Pickups, Interface, Hangar, Bosses, Moments}) {
        for (const Effect& effect : list()) {
            if (!IsWanted(names, effect.name)) continue;
            for (int take = 0; take < effect.takes; take++) {
                std::string end = take ? "_" + std::to_string(take + 1) : "";
                SaveOgg(folder / (effect.name + end + ".ogg"), Render(effect, take), 0.3f);
            }
        }
    }
}

void MakeMusic(const std::filesystem::path& folder, Names names) {
    std::vector<std::future<void>> pieces;
    for (const Piece& piece : Music()) {
        if (!IsWanted(names, piece.name)) continue;
        pieces.push_back(std::async(std::launch::async, [=] { SaveOgg(folder / (piece.name + ".ogg"), Render(piece), 0.4f); }));
    }
    for (std::future<void>& piece : pieces) piece.get();
}

// The step from the last sample to the first, compared with the largest step around it. Where a loop has more than 1 it may click.
float Seam(const Sound& sound) {
    auto step = [&](size_t from, size_t to) { return std::abs(sound.left[to] - sound.left[from]) + std::abs(sound.right[to] - sound.right[from]); };
    size_t end = sound.length();
    float usual = 1e-6f;
    for (size_t i = 1; i < std::min<size_t>(end, 2000); i++) usual = std::max({usual, step(i - 1, i), step(end - i - 1, end - i)});
    return step(end - 1, 0) / usual;
}

void PrintTable(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files(std::filesystem::directory_iterator(folder), {});
    std::ranges::sort(files);
    std::printf("%-20s %7s %6s %9s %9s %9s %9s %6s %6s\n", "", "seconds", "peak", "loudest", "on phone", "whole", "half Hz", "seam", "kB");
    for (const std::filesystem::path& file : files) {
        Sound sound = LoadOgg(file);
        std::printf("%-20s %7.2f %6.2f %6.1f dB %6.1f dB %6.1f dB %9.0f %6.2f %6.0f\n", file.stem().c_str(), double(sound.length()) / kSampleRate, sound.Peak(),
                    LoudestMoment(sound), LoudestMoment(ThroughPhone(sound)), LoudnessOf(sound), Brightness(sound), Seam(sound),
                    double(std::filesystem::file_size(file)) / 1000);
    }
}

void PrintClashes() {
    for (const Piece& piece : Music()) {
        for (const std::string& clash : piece.write().Clashes()) std::printf("%s, %s\n", piece.name.c_str(), clash.c_str());
    }
}

}  // namespace

int main(int count, char** arguments) try {
    if (count < 2) throw std::runtime_error("usage: make-sounds ASSETS [--table | --clashes | NAMES]");
    std::filesystem::path folder = std::filesystem::path(arguments[1]) / "sound";
    Names names(arguments + 2, arguments + count);
    if (IsWanted(names, "--table") && !names.empty()) return PrintTable(folder), 0;
    if (IsWanted(names, "--clashes") && !names.empty()) return PrintClashes(), 0;
    std::filesystem::create_directories(folder);
    MakeEffects(folder, names);
    MakeMusic(folder, names);
} catch (const std::exception& error) {
    std::fprintf(stderr, "make-sounds: %s\n", error.what());
    return 1;
}
