// Lets one enemy fight one fighter, both built from the values on its object.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/ui/Text.hpp"
#include "stage/map/BackgroundManager.hpp"
#include "stage/trials/SimpleBattleController.hpp"

namespace Kestrune {

class BattleUnitTester : public Component {
public:
    void Awake() override;
    void Start() override;
    void Update() override;

private:
    Routine SetUp();
    Routine LoadMap();
    void CreatePlayer();
    void CreateEnemy();
    void UpdateOverlay();
    void Hold();  // freezes the enemy as it is
    void GoOn();
    MESSAGES(Hold, GoOn)

    bool m_Debug = false;          // shows the overlay
    bool m_LoadBattleMap = false;  // in place of the plain floor
    std::string m_BattleMapName;
    std::string m_PlayerPrefabName, m_PlayerUAVLPrefabName, m_PlayerUAVRPrefabName;
    std::vector<std::string> m_PlayerEmittingPresets;  // one a weapon part
    int32_t m_PlayerAtk = 10;
    int32_t m_PlayerHPMax = 1000;
    std::string m_PrefabName;
    Vector2 m_GeneratePos{0.5f, 0.5f};  // of the screen
    float m_GeneratePosY = 0;
    std::string m_EnterPathName, m_WalkPathName;
    float m_RotationSpeed = 1;
    bool m_LookAtPlayer = true;
    EndOfPathInstruction m_WalkType = EndOfPathInstruction::Loop;
    int32_t m_Atk = 10;
    int32_t m_HPMax = 1000;
    std::vector<ShooterBuff> m_PlayerShooterBuffs;
    Ref<SceneObject> m_Overlay, m_HoldingButtons;
    Ref<Text> m_EnemyState;
    FIELDS(m_Debug, m_LoadBattleMap, m_BattleMapName, m_PlayerPrefabName, m_PlayerUAVLPrefabName, m_PlayerUAVRPrefabName, m_PlayerEmittingPresets, m_PlayerAtk,
           m_PlayerHPMax, m_PrefabName, m_GeneratePos, m_GeneratePosY, m_EnterPathName, m_WalkPathName, m_RotationSpeed, m_LookAtPlayer, m_WalkType, m_Atk, m_HPMax,
           m_PlayerShooterBuffs, m_Overlay, m_HoldingButtons, m_EnemyState)
    OPTIONAL(m_Overlay, m_HoldingButtons, m_EnemyState)

    Ref<SimpleBattleController> battleController;
    Ref<BackgroundManager> map;
    Ref<BattleUnit> enemyUnit;
    Ref<PlayerAircraft> player;
};

}  // namespace Kestrune
