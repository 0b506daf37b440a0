// Finds what is wrong in assets/ and prints it as "file:line: problem"; exits with 1 if there is anything.
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>
#include <string>
#include <string_view>

#include "Checks.hpp"
#include "Logged.hpp"
#include "Report.hpp"
#include "Tables.hpp"
#include "engine/assets/Assets.hpp"

namespace Check {

namespace {

int problemCount = 0;
std::set<std::string> wrongTables;

// Tables that are written by a program would be wrong again after its next run.
void SayWhoWritesThem() {
    std::error_code none;
    for (const auto& source : std::filesystem::directory_iterator(Engine::Assets::Root().parent_path() / "tools/tables", none)) {
        std::stringstream text;
        text << std::ifstream(source.path()).rdbuf();
        for (const std::string& table : wrongTables)
            if (text.str().find("Save(\"" + table + '"') != std::string::npos)
                std::printf("%s is written by %s: change it there, then run tools/make-tables\n", table.c_str(), source.path().c_str());
    }
}

}  // namespace

void Report(std::string_view file, int line, std::string_view problem) {
    ++problemCount;
    if (file.starts_with("config/")) wrongTables.insert(std::filesystem::path(file).stem().string());
    std::printf("%.*s:%d: %.*s\n", int(file.size()), file.data(), line, int(problem.size()), problem.data());
}

int ProblemCount() { return problemCount; }

}  // namespace Check

static void CheckAll() {
    const Check::Tables tables;
    Check::CheckItems(tables);
    Check::CheckGrowth(tables);
    Check::CheckBattles(tables);
    Check::CheckStages(tables);
    Check::CheckTexts(tables);
    Check::CheckFiles(tables);
    Check::CheckTemplates();
    Check::CheckMaps(tables);
    Check::CheckPatterns();
    Check::CheckRates(tables);
    Check::CheckSoundNames();
    Check::CheckBattleAssets(tables);
    Check::CheckAssetSets(tables);
}

int main() {
    Check::ReportLogged(CheckAll);  // any of them may be the first to load a file
    Check::SayWhoWritesThem();
    if (Check::ProblemCount() == 0) std::puts("assets: nothing wrong");
    return Check::ProblemCount() ? 1 : 0;
}
