#include "Battle.hpp"

#include <chrono>
#include <cstdio>

#include "ClumsyPlayer.hpp"
#include "app/EndGame.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace PlayStages {

namespace {

constexpr float beginnersPower = 900;
constexpr double hangs = 180;          // seconds of the game without a change of state
constexpr int32_t infiniteWaves = 30;  // then an endless stage has been seen enough of

IUserDataProxy& User() { return DataManager::Instance().userDataProxy(); }

// What a player would miss if a restart lost it.
struct Progress {
    int32_t wave = 0;
    size_t cards = 0;
    int32_t stars = 0;

    static Progress Of(const BattlingPrstData& snapshot) {
        Progress progress{snapshot.waveIndex, snapshot.usedSkills.size()};
        for (const ItemBundle& item : snapshot.items)
            if (item.itemType == ItemType::Star) progress.stars = item.itemCount;
        return progress;
    }
    bool operator==(const Progress&) const = default;
};

std::string Text(std::string_view name) { return std::string(name); }

}  // namespace

double TimedStep() {
    const auto before = std::chrono::steady_clock::now();
    FrameLoop::Step();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - before).count();
}

void Battle::OpenGame(const Options& options) {
    const auto loading = Scene::LoadBeside("StageAlone");
    while (!loading->done) FrameLoop::Step();
    StageScene& scene = *Scene::FindFirst<StageScene>();
    scene.stage = 0;
    while (!scene.IsReady()) FrameLoop::Step();
    scene.SetManner(options.manner);
    if (options.isClumsy) Stage().screens = &scene.object().Add<ClumsyPlayer>();
}

Battle::Battle(const Options& options, int32_t id) : options(options), id(id), begin(Time::time()), lastChange(Time::unscaledTime()) {}

bool Battle::Play() {
    const int64_t stars = User().StarCount();
    Player().Begin(id);
    Strengthen();
    bool isGood = !options.isKilled || GoesOnAfterKill();
    while (!IsOver()) Step();
    Print();
    if (Player().isWon) isGood &= IsPaid(stars);
    User().ClearBattlingStage(true);
    Stage().ClearStage();
    for (int i = 0; i < 30; ++i) FrameLoop::Step();
    return IsCleared() && isGood && !isHanging && log.errors().empty();
}

bool Battle::IsOver() const { return Player().isWon || isHanging || (!options.isFair && Stage().IsInfiniteStage() && Stage().battleData.currWaveIndex >= infiniteWaves); }

void Battle::Step() {
    longestFrame = std::max(longestFrame, TimedStep());
    const std::pair now(Stage().GetCurrState(), Stage().battleData.currWaveIndex);
    if (now != last) Note(now);
    isHanging = Time::unscaledTime() - lastChange > hangs;
}

void Battle::Note(std::pair<StageState, int32_t> now) {
    last = now;
    lastChange = Time::unscaledTime();
    if (options.isTracing) std::printf("  %7.2f  wave %2d  %s\n", Time::time(), now.second, Text(NameOf(now.first)).c_str());
}

// As strong as the stage asks for and more, and nobody can harm it: the tool looks for what hangs.
void Battle::Strengthen() const {
    BattleData::prstDebugAttr = {};
    if (options.isFair) return;
    const StageData::Template* stage = Stage().currStageTmpl();
    BattleData::prstDebugAttr.godMode = true;
    BattleData::prstDebugAttr.atkP = stage && Stage().IsNormalStage() ? 4 * float(stage->recommendCombatPower) / beginnersPower : 50;
}

// --- Checks --------------------------------------------------------------------------------------------------

// What counts is what was stored: the next start knows nothing else.
bool Battle::GoesOnAfterKill() {
    for (int frames = Random::Range(600, 60 * 90); frames > 0 && !IsOver(); --frames) Step();
    if (IsOver()) return true;
    EndGame();
    OpenGame(options);
    if (!User().HasBattlingStage()) {
        Player().Begin(id);
        Strengthen();
        return true;
    }
    const Progress stored = Progress::Of(User().GetBattlingData());
    const bool isCardDue = User().GetBattlingData().isCardDue;
    Player().Begin(id, &User().GetBattlingData());
    Strengthen();
    while (!IsOver() && Stage().GetCurrState() != StageState::Ready) Step();
    Progress now = Progress::Of(Stage().battleData.RecordToBattlingData(false));
    if (isCardDue && now.cards == stored.cards + 1) --now.cards;  // he chose it before he flew on
    if (now == stored && Stage().battleData.currWaveIndex == stored.wave + 1) return true;
    std::printf("       stored: wave %d, %zu cards, %d stars; went on with wave %d, %zu cards, %d stars\n", stored.wave, stored.cards, stored.stars,
                Stage().battleData.currWaveIndex, now.cards, now.stars);
    return false;
}

bool Battle::IsPaid(int64_t starsBefore) const {
    BattleData& battle = Stage().battleData;
    const int32_t* reward = battle.IsInfiniteStage() ? battle.InfiniteItemData().Find(int32_t(ItemType::Star)) : nullptr;
    const int64_t due = battle.IsInfiniteStage() ? (reward ? *reward : 0) : battle.ItemCount(ItemType::Star);
    const int64_t paid = User().StarCount() - starsBefore;
    if (paid == due) return true;
    std::printf("       paid %lld stars in place of %lld\n", static_cast<long long>(paid), static_cast<long long>(due));
    return false;
}

bool Battle::IsCleared() const {
    const size_t units = Stage().units().size(), bullets = BulletUpdater::instance()->activeBulletCount();
    const size_t effects = Scene::FindFirst<EffectManager>()->effects().size(), items = Scene::FindFirst<ItemManager>()->items().size();
    if (units + bullets + effects + items == 0) return true;
    std::printf("       left over: %zu units, %zu bullets, %zu effects, %zu pickups\n", units, bullets, effects, items);
    return false;
}

// --- What is printed --------------------------------------------------------------------------------------------

void PrintBattle(const char* result, double seconds, int32_t choices, double longestFrame) {
    const BattleData& battle = Stage().battleData;
    std::printf("%5d  %-8s %2d:%02d  %5d  %5d  %3d/%-3d  %5d  %6d  %8.1f ms\n", battle.currStageId, result, int(seconds) / 60, int(seconds) % 60, choices,
                battle.currLevel(), battle.enemyKilled, battle.enemyTotals, battle.ItemCount(ItemType::Star), battle.ItemCount(ItemType::PlayerExp), longestFrame);
}

void Battle::Print() const {
    const std::optional<bool> isWon = Player().isWon;
    PrintBattle(isHanging ? "hangs" : !isWon ? "left" : *isWon ? "victory" : "defeat", Time::time() - begin, Player().choices, longestFrame);
    if (!log.errors().empty()) std::printf("%s", log.errors().c_str());
    if (isHanging) PrintField();
}

void PrintField() {
    std::printf("       in %s, wave %d, with", Text(NameOf(Stage().GetCurrState())).c_str(), Stage().battleData.currWaveIndex);
    for (const Ref<BattleUnit>& unit : Stage().units())
        if (unit) std::printf(" %s (%s)", unit->name().c_str(), Text(NameOf(unit->GetCurState())).c_str());
    std::puts("");
}

void GiveUpEndlessStage() {
    constexpr int32_t waves = 14;
    if (Stage().IsInfiniteStage() && Stage().battleData.currWaveIndex >= waves && Stage().GetCurrState() == StageState::Normal) Stage().SetStageFailed();
}

}  // namespace PlayStages
