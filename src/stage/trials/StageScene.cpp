/*
 * Runs a stage with nobody at the controls. SetUp loads the tables, hands this object to the stage
 * controller as its screens and begins the stage; after that Update moves the pilot and starts the
 * battle once the stage is ready. When the stage needs a decision it calls a Show method, which
 * answers through the controller before it returns.
 */
#include "stage/trials/StageScene.hpp"

#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/PlayerRecord.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Kestrune {

COMPONENT(StageScene, Component)

namespace {

StageController& Stage() { return *StageController::Instance(); }

// A new player's fighter couldn't show a whole stage. So it becomes as strong as the stage asks for, and can't fall.
BattleAttribute HelpFor(int32_t stageId) {
    constexpr float beginnersPower = 900;
    BattleAttribute help;
    help.godMode = true;
    const StageConfig& stages = *DataManager::Instance().stageConfig;
    // An endless stage leaves here before the template lookup, so its help is godMode alone. For
    // the others the attack grows with the recommended power: 4500 / 900 gives atkP 5.
    if (StageConfig::IsInfiniteStage(stageId)) return help;
    const StageData::Template* stage = StageConfig::IsDailyStage(stageId) ? stages.GetDailyStageTemplate(stageId) : stages.GetStageTemplate(stageId);
    help.atkP = float(stage->recommendCombatPower) / beginnersPower;
    return help;
}

// A gun, if there is one: the fighter of an endless stage begins with nothing.
std::shared_ptr<EquipData::CompEntity> BestOf(const EquipData::CompEntities& offered) {
    // Without a gun the first piece is taken, so the order of the list decides. The list must hold
    // at least one piece.
    const auto gun = std::find_if(offered.begin(), offered.end(), [](const auto& piece) { return EquipExtension::GetEquipType(*piece) == EquipData::CompType::MainGun; });
    return gun == offered.end() ? offered.front() : *gun;
}

}  // namespace

void StageScene::Start() { StartRoutine(SetUp()); }

Routine StageScene::SetUp() {
    DataManager& data = DataManager::Instance();
    PlayerRecord::Register();
    data.Preinit();
    // If the tables fail to load, isLoaded stays false and there is no pilot, so Update does
    // nothing.
    if (co_await data.Init(nullptr, 0) != RoutineEnd::Done) co_return;
    data.userDataProxy().UserLogin();
    Stage().screens = this;
    co_await Stage().InitBaseResources(nullptr);
    SetManner(manner);
    // A wanted stage replaces the scene's help as well as its stage number.
    if (wantedStage > 0) {
        stage = wantedStage;
        help = HelpFor(wantedStage);
    }
    // Written before Begin, and also when help has only its defaults, so that values from an
    // earlier run don't stay in this shared field.
    BattleData::prstDebugAttr = help;
    isLoaded = true;
    // With stage 0 the scene stays loaded but idle until someone calls Begin.
    if (stage > 0) Begin(stage);
}

void StageScene::SetManner(PilotManner manner) { pilot = std::make_unique<Pilot>(Stage(), manner); }

void StageScene::Begin(int32_t stageId, const BattlingPrstData* previous) {
    // Cleared before the stage loads, because a failed load sets isWon to false and that result
    // must survive.
    isWon.reset();
    choices = 0;
    Stage().SelectStage(stageId);
    Stage().LoadStage(previous);
}

void StageScene::Update() {
    if (pilot) pilot->Update();
    if (isLoaded && Stage().GetCurrState() == StageState::Ready) Stage().HandleEnterBattleAction();
}

// --- Answers ---------------------------------------------------------------------------------------------------

void StageScene::ShowBattleSkillView(RewardSource source) {
    ++choices;
    const int32_t taken = source == RewardSource::MultiChoose ? 3 : source == RewardSource::Surprise ? 2 : 1;
    BattleSkills skills;
    Stage().battleData.SelectBattleSkills(taken, 0, skills);
    // An empty selection takes this way too, whatever the source, because the line below needs a
    // first element.
    if (taken > 1 || skills.empty()) return Stage().FinishMultiSkillReward(skills, "");
    Stage().FinishSkillReward(skills.begin()->first, skills.begin()->second);
}

void StageScene::ShowBattleSkillDoubleView(int32_t doubleCardId, const BattleSkillDef* def) { Stage().FinishDoubleSkillReward(doubleCardId, def); }

void StageScene::ShowBattleEquipView() {
    ++choices;
    EquipData::CompEntities offered;
    Stage().battleData.SelectEntryEquipEntities(offered);
    Stage().FinishEquipReward(BestOf(offered));
}

// Buys what is still missing, guns first. The stars that are left pay for upgrades.
void StageScene::ShowBattleShopView() {
    ++choices;
    BattleData& battle = Stage().battleData;
    // The tests run from left to right, so stars are taken only when the price is valid and
    // covered. With 50 stars a price of 60 is refused and nothing is spent.
    const auto pays = [&battle](int32_t price) { return price >= 0 && battle.ItemCount(ItemType::BattleStar) >= price && battle.TryConsumeBattleStar(price); };
    EquipData::CompEntities offered, used;
    battle.SelectEquipEntities(0, offered);
    // Each round removes a piece, bought or not, so the loop ends, and a piece that is too dear
    // doesn't keep cheaper ones from being bought. HasSameEquip comes before pays, or stars would
    // go on a piece that is then not used.
    while (!offered.empty()) {
        const std::shared_ptr<EquipData::CompEntity> piece = BestOf(offered);
        std::erase(offered, piece);
        if (!piece->HasSameEquip() && pays(EquipExtension::GetBattleShopCostItemsCount(*piece))) battle.UseEquipEntity(piece, true);
    }
    // Asked for after the purchases, so the list reflects them. Each piece is raised as far as its
    // level and the stars allow before the next one gets its turn.
    battle.GetUpgradeableEquipEntities(used);
    for (const auto& piece : used)
        while (!EquipExtension::IsMaxBattleLevel(*piece->ownerDef, piece->battleLevel) &&
               pays(EquipExtension::GetBattleShopUpgCostItemCount(*piece, ItemType::BattleStar)))
            battle.UpgradeEquipEntity(piece, true);
    Stage().FinishBattleShop();
}

void StageScene::ShowBattleRevivalView() {
    if (buysRevival) Stage().RevivalPlayer();
    else Stage().SetStageFailed();
}

void StageScene::PlaySound(int32_t id) { AudioManager::Sound(DataManager::Instance().otherConfig->GetSoundTemplate(id)); }

}  // namespace Kestrune
