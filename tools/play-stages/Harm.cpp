// How much stages take out of players who are just strong enough for them, and slow.
#include <cstdio>

#include "Battle.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"

namespace PlayStages {

using namespace Kestrune;

namespace {

// Adds up what one battle takes from the fighter, as shares of his full HP, in all and by wave.
// Nothing is reset, so each battle needs an object of its own.
class Harm : public Tracked {
public:
    Harm() { Stage().onBattleEntityHPChanged.AddListener(this, &Harm::OnHPChanged); }

    void Measure(int32_t id) {
        const double begin = Time::time();
        const int64_t power = DataManager::Instance().userDataProxy().RetrieveModel<CombatPowerModel>()->GetTotalPower();
        Player().Begin(id);
        // isWon is empty until the battle is decided, so victory and defeat both end the loop.
        // Otherwise it ends after 900 seconds of the game's time.
        while (!Player().isWon && Time::time() - begin < longest) {
            FrameLoop::Step();
            // Done at every step and not just at a hit, so that waves without harm get their
            // column too.
            NoteWave();
            // Repaired after each step, he can lose more than 100 percent in one battle. Someone
            // who has already fallen isn't raised, so a single frame that takes all his HP still
            // ends it.
            if (PlayerAircraft* fighter = Stage().GetPlayerAircraft(); fighter && !fighter->IsDied() && fighter->hp() > 0) fighter->SetHP(fighter->hpMAX());
        }
        std::printf("%5d %6.0f %6lld %6.1f %%  %3.0f s %s ", id, double(power), static_cast<long long>(hpMAX), 100 * share, Time::time() - begin,
                    Player().isWon && *Player().isWon ? "" : "not won");
        for (const double wave : waves) std::printf(" %4.0f", 100 * wave);
        std::puts("");
        Stage().ClearStage();
        for (int i = 0; i < 5; ++i) FrameLoop::Step();
    }

private:
    static constexpr double longest = 900;  // seconds

    static StageController& Stage() { return *StageController::Instance(); }
    // The cast is unchecked: it holds only while the stage's screens are a StageScene.
    static StageScene& Player() { return static_cast<StageScene&>(*Stage().screens); }

    // Wave index 3 makes four entries, and an index below 0 counts as the first. The list only
    // grows, so its last entry is the furthest wave reached.
    void NoteWave() { waves.resize(std::max(waves.size(), size_t(std::max(0, Stage().battleData.currWaveIndex) + 1))); }

    void OnHPChanged(BattleUnit* unit, BattleEntity*, int64_t taken, bool) {
        const PlayerAircraft* fighter = Stage().GetPlayerAircraft();
        if (fighter && hpMAX == 0) hpMAX = fighter->hpMAX();
        // Repairs don't arrive here as a positive loss and are left out, so they can't cancel the
        // harm.
        if (unit != fighter || taken <= 0) return;
        // A hit of 300 on a fighter with 1200 HP adds 0.25.
        const double part = double(taken) / double(fighter->hpMAX());
        share += part;
        NoteWave();
        waves.back() += part;
    }

    int64_t hpMAX = 0;
    double share = 0;
    std::vector<double> waves;
};

}  // namespace

void MeasureHarm(const Options& options) {
    FrameLoop::SetDrawing(false);
    std::puts("stage  power     HP    harm   time  in each wave");
    std::vector<std::filesystem::path> players;
    for (const auto& file : std::filesystem::directory_iterator(std::filesystem::path(options.players) / "stages"))
        if (file.path().extension() == ".db") players.push_back(file.path());
    // A directory is listed in no fixed order; sorting makes the output comparable between runs.
    std::sort(players.begin(), players.end());
    for (const std::filesystem::path& player : players) {
        // The file's name is the stage's number: 10001.db is played on stage 10001.
        const int32_t id = std::atoi(player.stem().c_str());
        if (!options.stages.empty() && std::find(options.stages.begin(), options.stages.end(), id) == options.stages.end()) continue;
        Preferences::Open(player);
        Battle::OpenGame(options);
        // The temporary is destroyed at the end of this line, before the game to which it listens
        // is killed.
        Harm().Measure(id);
        Battle::KillGame();
    }
}

}  // namespace PlayStages
