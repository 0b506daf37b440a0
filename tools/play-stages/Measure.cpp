// What stages are like for players who are just strong enough for them: how long they take, what they cost, what they bring in, and
// who wins them.
#include <algorithm>
#include <cstdio>
#include <functional>
#include <map>

#include "Battle.hpp"
#include "app/EndGame.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"

namespace PlayStages {

namespace {

constexpr double hangs = 900;            // seconds
constexpr double secondsForAChoice = 3;  // a player reads; the tool doesn't
constexpr double shortest = 100, longest = 285;
// CheckBalance asks IsForBeginners about these alone, since that question may cost up to 60
// battles.
constexpr int32_t firstEvening[]{10001, 10002, 10003, 10004, 10005, 10006, 90001, 90003};  // what is open on the first evening: a beginner must win it, too

// What a battle was like, or the sum of several.
struct Course {
    struct Wave {
        double harm = 0, seconds = 0;  // harm: taken, in percent of the fighter's HP
    };
    // Indexed by the wave's number, from 0.
    std::vector<Wave> waves;
    std::map<int32_t, double> shotOf;  // by type of enemy
    double seconds = 0, shot = 0, stars = 0, exp = 0;
    double heaviest = 0;  // the hit that took most, in percent of the fighter's HP
    int32_t wins = 0;

    double Harm() const {
        double sum = 0;
        for (const Wave& wave : waves) sum += wave.harm;
        return sum;
    }
    // Looks the type up without inserting it, so a type that nobody shot down reads as 0.
    double ShotOf(int32_t type) const {
        const auto found = shotOf.find(type);
        return found == shotOf.end() ? 0 : found->second;
    }
    // All fields are summed except the heaviest hit, which is the maximum. Callers divide the sums
    // by the number of battles. A wave that only some battles reached is divided by all of them,
    // too, so late waves look lighter than they were.
    void Add(const Course& other) {
        waves.resize(std::max(waves.size(), other.waves.size()));
        for (size_t i = 0; i < other.waves.size(); ++i) waves[i].harm += other.waves[i].harm, waves[i].seconds += other.waves[i].seconds;
        for (const auto& [type, count] : other.shotOf) shotOf[type] += count;
        seconds += other.seconds;
        shot += other.shot;
        stars += other.stars;
        exp += other.exp;
        wins += other.wins;
        heaviest = std::max(heaviest, other.heaviest);
    }
};

// One battle, with one life. Whoever can't fall is repaired all the time.
class MeasuredBattle : public Tracked {
public:
    // Manner, revival and listener are set before Begin, so they hold from the first frame on. A
    // battle that reaches the limit undecided comes back as not won.
    Course Play(int32_t id, PilotManner manner, bool canFall) {
        Player().SetManner(manner);
        Player().buysRevival = false;
        Stage().onBattleEntityHPChanged.AddListener(this, &MeasuredBattle::OnHPChanged);
        Player().Begin(id);
        std::vector<int32_t> shotDown;  // types of enemies, kept here because the battle forgets them when the fighter falls
        while (!Player().isWon && course.seconds < hangs) {
            FrameLoop::Step();
            Now().seconds += Time::deltaTime();
            course.seconds += Time::deltaTime();
            PlayerAircraft* fighter = Stage().GetPlayerAircraft();
            // Copied only when the list has grown. When the battle empties it, the longer copy
            // stays.
            if (Stage().battleData.destroyBattleUnitIdList.size() > shotDown.size()) shotDown = Stage().battleData.destroyBattleUnitIdList;
            if (!canFall && fighter && !fighter->IsDied() && fighter->hp() > 0) fighter->SetHP(fighter->hpMAX());
        }
        const BattleData& battle = Stage().battleData;
        // Added after the loop, so reading time counts neither towards the limit nor in the
        // seconds of a wave: 4 choices make the battle 12 seconds longer.
        course.seconds += secondsForAChoice * Player().choices;
        course.wins = Player().isWon.value_or(false);
        // In percent: 45 of 60 enemies give 75. The max keeps a stage without enemies from
        // dividing by zero.
        course.shot = 100.0 * battle.enemyKilled / std::max(1, battle.enemyTotals);
        course.stars = battle.ItemCount(ItemType::Star);
        course.exp = battle.ItemCount(ItemType::PlayerExp);
        for (const int32_t type : shotDown) ++course.shotOf[type];
        return course;
    }

private:
    // The entry belongs to the furthest wave reached so far. The reference is good only until the
    // next call, which may move the list, so callers use it at once.
    Course::Wave& Now() {
        course.waves.resize(std::max(course.waves.size(), size_t(std::max(0, Stage().battleData.currWaveIndex) + 1)));
        return course.waves.back();
    }

    void OnHPChanged(BattleUnit* unit, BattleEntity*, int64_t taken, bool) {
        const PlayerAircraft* fighter = Stage().GetPlayerAircraft();
        if (unit != fighter || taken <= 0) return;
        const double harm = 100 * double(taken) / double(fighter->hpMAX());
        Now().harm += harm;
        course.heaviest = std::max(course.heaviest, harm);
    }

    // Begins empty and isn't cleared, so one object serves for one battle.
    Course course;
};

// A stage, and the players whom simulate-player has kept for it. They take turns, and begin every battle as they were then.
class StageWithPlayers {
public:
    // Keeps each player's whole record in memory. There must be at least one player, because Play
    // takes the seed modulo their number.
    StageWithPlayers(int32_t id, const std::vector<std::filesystem::path>& players) : id(id) {
        for (const std::filesystem::path& player : players) {
            Preferences::Open(player);
            Record& record = records.emplace_back();
            for (const std::string& key : Preferences::Keys()) record.emplace_back(key, Preferences::GetString(key));
        }
    }

    // The seed chooses both the player and the dice. With 4 players, seed 6 takes the third; on
    // stage 10001 the generator then starts from 10001006. Seeds below 1000 don't collide with
    // those of the next stage.
    Course Play(PilotManner manner, int32_t seed, bool canFall = true) {
        Preferences::Open("");
        // The record is put back before the game is opened, so the game starts from it and not
        // from what the battle before has left.
        for (const auto& [key, value] : records[size_t(seed) % records.size()]) Preferences::Set(key, value);
        Random::Seed(uint64_t(id * 1000 + seed));
        Battle::OpenGame({});
        // Overwritten by each battle; with several players the value is that of the last one who
        // played.
        power = DataManager::Instance().userDataProxy().RetrieveModel<CombatPowerModel>()->GetTotalPower();
        const Course course = MeasuredBattle().Play(id, manner, canFall);
        EndGame();
        return course;
    }

    // Seeds run from 0, whatever the manner, so different manners meet the same players and the
    // same starting seeds, and their results can be compared.
    Course PlayAll(PilotManner manner, int32_t count, bool canFall = true) {
        Course sum;
        for (int32_t i = 0; i < count; ++i) sum.Add(Play(manner, i, canFall));
        return sum;
    }

    const int32_t id;
    int64_t power = 0;

private:
    using Record = std::vector<std::pair<std::string, std::string>>;
    std::vector<Record> records;
};

// Whom the daily missions ask to shoot down.
std::vector<int32_t> MissionTargets() {
    std::vector<int32_t> types;
    for (const auto& [id, mission] : DataManager::Instance().dailyMissionConfig->dailyMissionDic)
        if (mission.missionType == DailyMissionDef::ShootDown) types.push_back(mission.missionParameter1);
    return types;
}

// Finds the players' files, groups them by stage and calls the action for each stage that was
// asked for and falls to this process. The stage object lives for that one call, so an action
// mustn't keep the reference.
void ForEachStage(const Options& options, const std::function<void(StageWithPlayers&)>& action) {
    FrameLoop::SetDrawing(false);
    std::map<int32_t, std::vector<std::filesystem::path>> players;  // by stage
    for (const auto& file : std::filesystem::recursive_directory_iterator(options.players))
        if (const int32_t id = std::atoi(file.path().stem().c_str()); id > 0 && file.path().extension() == ".db") players[id].push_back(file.path());
    for (const int32_t id : options.stages)
        if (!players.contains(id)) std::printf("simulate-player has kept nobody for stage %d: nobody there had the power that it asks for\n", id);
    int32_t number = 0;
    for (auto& [id, files] : players) {
        if (!options.stages.empty() && std::find(options.stages.begin(), options.stages.end(), id) == options.stages.end()) continue;
        // With 3 shares, the second process takes the stages numbered 1, 4, 7 and so on. The map
        // is ordered by stage and only wanted stages are counted, so processes with the same
        // options and files number them alike and none is played twice.
        if (number++ % options.shares != options.share - 1) continue;
        // Seeds choose players by position, so the order must be the same in every run.
        std::sort(files.begin(), files.end());
        StageWithPlayers stage(id, files);
        action(stage);
        std::fflush(stdout);
    }
}

// Three in five battles are enough. Chance takes a few from a good stage, so a close result flies on before it says no.
bool IsForBeginners(StageWithPlayers& stage) {
    // After the first 15 battles, 9 wins are enough and fewer than 6 end it with a no. Anything
    // between brings 15 more, judged by the total, up to 60. The running number serves as seed, so
    // no battle is repeated.
    int32_t wins = 0, battles = 0;
    do {
        for (int32_t i = 0; i < 15; ++i) wins += stage.Play(PilotManner::Learns, battles++).wins;
        if (wins * 5 >= battles * 3) return true;
    } while (battles < 60 && wins * 5 >= battles * 2);
    return false;
}

// An endless flight that nobody steers is short, however strong the fighter is. Seeking missiles, with which few begin, may carry one on.
bool EndlessNeedsPilot(const Options& options) {
    constexpr int32_t endlessStage = 80001, flights = 6, mayGoOn = 1;
    constexpr size_t shortFlight = 6;  // waves
    StageWithPlayers veteran(endlessStage, {std::filesystem::path(options.players) / "values.db"});
    int32_t farFlights = 0;
    // A flight is far when it reaches a seventh wave. One such flight in six is allowed, a second
    // one is a fault.
    for (int32_t flight = 0; flight < flights; ++flight) farFlights += veteran.Play(PilotManner::Rests, flight).waves.size() > shortFlight;
    return farFlights <= mayGoOn;
}

}  // namespace

void Measure(const Options& options) {
    const int32_t count = std::max(1, options.count);
    std::vector<int32_t> targets;
    ForEachStage(options, [count, &targets](StageWithPlayers& stage) {
        // He can't fall here, so the harm may pass 100 percent and later waves are measured as
        // well. The wins below come from separate battles in which he can.
        const Course slow = stage.PlayAll(PilotManner::Lags, count, false);
        // Whole numbers, cut off: 2 wins in 3 battles print as 66.
        const auto winsOf = [&](PilotManner manner) { return 100 * stage.PlayAll(manner, count).wins / count; };
        const int32_t slowWins = winsOf(PilotManner::Lags), newWins = winsOf(PilotManner::Learns), goodWins = winsOf(PilotManner::Dodges),
                      stillWins = winsOf(PilotManner::Rests);
        // The heading waits for the first stage, because its last columns depend on the missions
        // in the config, and no game has been opened before.
        if (targets.empty()) {
            std::printf("stage  power seconds  harm  shot  stars   exp  slow   new  good still");
            // The assignment fills the outer list and the loop runs over that same list, so
            // heading and rows have their columns in the same order.
            for (const int32_t type : targets = MissionTargets()) std::printf(" %5d", type);
            std::puts("  each wave: harm/seconds");
        }
        std::printf("%5d %6lld %7.0f %5.0f %5.0f %6.0f %5.0f %5d %5d %5d %5d ", stage.id, static_cast<long long>(stage.power), slow.seconds / count,
                    slow.Harm() / count, slow.shot / count, slow.stars / count, slow.exp / count, slowWins, newWins, goodWins, stillWins);
        for (const int32_t type : targets) std::printf("%5.1f ", slow.ShotOf(type) / count);
        for (const Course::Wave& wave : slow.waves) std::printf(" %3.0f/%-2.0f", wave.harm / count, wave.seconds / count);
        std::puts("");
    });
}

bool CheckBalance(const Options& options) {
    int32_t stages = 0, faults = 0;
    ForEachStage(options, [&](StageWithPlayers& stage) {
        // Counts and prints a fault but doesn't stop, so one run shows all that is wrong with a
        // stage.
        const auto expect = [&](bool isTrue, const char* fault) {
            if (!isTrue) {
                ++faults;
                std::printf("%5d  %s\n", stage.id, fault);
            }
        };
        ++stages;
        expect(stage.Play(PilotManner::Rests, 0).wins == 0, "is won without moving");
        Course good;
        // Up to three tries with different seeds, and so with other players where there are
        // several. It stops at the first win, so good holds a won battle if there was one.
        for (int32_t attempt = 0; attempt < 3 && !good.wins; ++attempt) good = stage.Play(PilotManner::Dodges, attempt);
        if (std::ranges::find(firstEvening, stage.id) != std::end(firstEvening)) expect(IsForBeginners(stage), "is too hard for a beginner");
        expect(good.wins > 0, "isn't won by a good pilot with the power that it asks for");
        // He can't fall here, so the check covers more than the time up to a first defeat. One hit
        // of 50 percent already fails.
        expect(stage.Play(PilotManner::Sweeps, 0, false).heaviest < 50, "has a hit that takes half of the HP");
        // Only a victory tells how long the stage takes; a defeat may come early. The seconds
        // include 3 for each choice.
        if (good.wins > 0) expect(good.seconds >= shortest && good.seconds <= longest, "is too short or too long");
    });
    // Of several processes only the last one does this, and only when no stages were picked. A
    // single process is its own last one.
    if (options.stages.empty() && options.share == options.shares && !EndlessNeedsPilot(options)) {
        ++faults;
        std::puts("the endless flight goes far without moving");
    }
    std::printf("%d stages, %d faults\n", stages, faults);
    // No stage at all counts as a failure, so a wrong folder can't pass for a good balance.
    return stages > 0 && faults == 0;
}

}  // namespace PlayStages
