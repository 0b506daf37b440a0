// Mixes the texts of tables, or unmixes those that are mixed:
//   mix-table assets/config/open_chest_chance.json
//   mix-table --new-key          makes another key picture; unmix all tables first
#include <SDL_image.h>

#include <cstdio>
#include <exception>
#include <fstream>
#include <iterator>
#include <random>

#include "config/CodingUtil.hpp"
#include "config/GameConst.hpp"
#include "engine/assets/Assets.hpp"

using Kestrune::Data::GameConst;
using Tillgrove::Common::CodingUtil;

namespace {

void MakeKey() {
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormat(0, 4, 4, 32, SDL_PIXELFORMAT_RGBA32);
    std::random_device chance;
    for (int x = 0; x < 4; ++x)
        for (int y = 0; y < 4; ++y) {
            uint8_t* pixel = static_cast<uint8_t*>(picture->pixels) + y * picture->pitch + 4 * x;
            for (int channel = 0; channel < 3; ++channel) pixel[channel] = uint8_t(chance());
            pixel[3] = 255;
        }
    const std::string file = (Engine::Assets::Root() / Engine::Assets::Map(std::string(GameConst::DK) + ".png")).string();
    if (IMG_SavePNG(picture, file.c_str()) != 0) throw std::runtime_error("can't write " + file);
    SDL_FreeSurface(picture);
}

void Turn(const char* path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error(std::string("can't read ") + path);
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    const std::optional<std::string> unmixed = CodingUtil::CharXorDecrypt(text, GameConst::GetDK());
    std::ofstream(path, std::ios::binary) << (unmixed ? *unmixed : CodingUtil::CharXorEncrypt(text, GameConst::GetDK()));
    std::printf("%s is %s now\n", path, unmixed ? "plain" : "mixed");
}

}  // namespace

int main(int count, char** arguments) {
    try {
        for (int i = 1; i < count; ++i) {
            if (arguments[i] == std::string_view("--new-key")) MakeKey();
            else Turn(arguments[i]);
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "mix-table: %s\n", error.what());
        return 1;
    }
}
