// Mixes the texts of tables, or unmixes those that are mixed:
//   mix-table assets/config/open_chest_chance.json
// Their key is the picture assets/art/DK.png, which make-pictures draws.
#include <cstdio>
#include <exception>
#include <fstream>
#include <iterator>

#include "config/GameConst.hpp"
#include "config/language/CodingUtil.hpp"

using Kestrune::Data::GameConst;
using Tillgrove::Common::CodingUtil;

namespace {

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
        for (int i = 1; i < count; ++i) Turn(arguments[i]);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "mix-table: %s\n", error.what());
        return 1;
    }
}
