// A whole fight from one scene file: a fighter and its weapons, who comes and when, and what they drop. A script steers it, so that
// pictures and tests see the same fight each time; whoever touches the screen takes over. When it is won or lost, it begins anew.
//   ./play --scene battle/Kestrel --seconds 12 --shot kestrel.png
#pragma once
#include <string>
#include <vector>

#include "battle/parts/BattleEntity.hpp"
#include "config/Names.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "config/tables/StageData.hpp"
#include "stage/IBattleUnitEventHandler.hpp"
#include "stage/managers/ItemManager.hpp"
#include "stage/trials/SimpleBattleController.hpp"

namespace Kestrune {

class FightScene : public SimpleBattleController, public IBattleUnitEventHandler {
public:
    // What one part of the fighter is armed with.
    struct Weapon {
        EmittingPartType part = EmittingPartType::Main;
        std::shared_ptr<EmittingSystemPreset> preset;
        ShooterBuff buff;
        FIELDS(part, preset, buff)
    };
    struct Fighter {
        std::string unit = "player1";
        std::string uavLeft, uavRight, armor;  // empty: none
        std::vector<int32_t> assistSkills;     // pets, satellites, a phantom, two forms: rows of the assist skills
        bool hasShield = false;
        BattleAttribute attribute;
        SpecialBuff specialBuff{.suctionRange = 2.5f, .revivalShieldDur = 4, .revivalShieldWarningDur = 1.5f};
        std::vector<Weapon> weapons;
        FIELDS(unit, uavLeft, uavRight, armor, assistSkills, hasShield, attribute, specialBuff, weapons)
    };
    // Units of one kind that follow each other.
    struct Batch {
        float time = 0;  // seconds since the fight began
        std::string unit;
        int32_t count = 1;
        float interval = 1;
        int32_t level = 1;
        BattleAttribute attribute;
        std::string enterPath, walkPath, exitPath;  // of assets/paths; empty: none
        Vector2 place{0.5f, 0.7f};                  // of the screen, for those without a path
        Vector3 groundPlace{0};                     // of the scene's ground, for those that stand on it
        float during = -1;                          // seconds of work; below 0: until shot down
        float reentryTime = 0;
        std::vector<StageData::LoopAttr> loopAttr;
        bool isLook = true;
        std::vector<ItemDropBundle> drops;
        FIELDS(time, unit, count, interval, level, attribute, enterPath, walkPath, exitPath, place, groundPlace, during, reentryTime, loopAttr, isLook, drops)
    };
    // Where the finger is from a moment on, on its way from the place before.
    struct Steer {
        float time = 0;
        Vector2 place{0.5f, 0.3f};  // of the screen
        FIELDS(time, place)
    };

    // A skill that the fighter uses. With a keyboard: 1 its active skill, 2 the laser, 3 the bomb.
    struct Skill {
        float time = 0;
        UltimateSkillId ultimate = UltimateSkillId::None;  // none: the active skill
        FIELDS(time, ultimate)
    };

    float fightTime() const { return time; }
    bool IsFinished() const;  // nobody is left, and nobody comes any more
    bool hasWon() const { return isWon; }
    void Clear();  // all that fights or flies goes back into the pools
    void Begin();  // starts a fight; after an earlier one, call Clear first

    // --- The stage, as battle objects see it -----------------------------------------------------------
    StageState GetCurrState() const override { return isLost ? StageState::Failed : StageState::Normal; }
    bool IsBattlingState() const override { return !isLost; }
    bool IsFlyingState() const override { return !isLost; }
    bool CanMoveCamera() const override { return !isLost; }
    bool IsInBattleFrustum(Vector3 wpos) const override;
    Light* GetMainLight() const override;
    const UnitData::EntityLevel* GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const override;
    const ShooterBuff* GetShooterBuff(int32_t id) const override;

    void OnBattleEntityHPChanged(BattleUnit* unit, BattleEntity* entity, int64_t hp, bool isPlayer) override;
    void OnBattleEntityDamageDodged(BattleUnit* unit, BattleEntity* entity, bool isPlayer) override;
    void OnBattleUnitRevival(BattleUnit* unit) override;
    void OnBattleUnitBeginToDied(BattleUnit* unit) override;
    void OnBattleEntityDestory(BattleEntity* entity) override;
    void OnItemCollided(BattleItem* item) override;

    // --- Hooks ---------------------------------------------------------------------------------------
    void Start() override;
    void Update() override;

private:
    static constexpr float restBetweenFights = 3;  // seconds

    Routine SetUp();
    void CreateFighter();
    void SendBatches();
    void Send(const Batch& batch, int32_t index, int32_t number);
    StandardUnitAI::Data BehaviourOf(const Batch& batch, bool isLand) const;
    void SteerByScript();
    void UseSkills(float from);  // uses the skills whose time has come since `from`, and those of pressed keys
    void UseSkill(UltimateSkillId ultimate);
    void OnBattleUnitSleep(BattleUnit* unit);

    Fighter fighter;
    std::vector<Batch> batches;
    BattleAttribute rank;       // added to all enemies: how hard the fight is
    std::vector<Steer> steers;  // until the player touches the screen
    std::vector<Skill> skills;
    Ref<ItemManager> m_ItemM;
    FIELDS_OF(SimpleBattleController, fighter, batches, rank, steers, skills, m_ItemM)

    float time = 0;
    float restTime = 0;         // seconds since the fight has ended
    std::vector<int32_t> sent;  // how many units of each batch have been sent
    bool hasBegun = false;
    bool isTakenOver = false;  // by the player's finger
    bool isWon = false;
    bool isLost = false;
};

}  // namespace Kestrune
