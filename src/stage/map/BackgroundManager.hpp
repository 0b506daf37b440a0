// The world below a battle. A map is a scene with about a dozen tiles; this lays them one after the other into an endless strip
// and moves it towards the player. It also shows what a map has above its ground: clouds at the entrance, the sky of a boss, the
// surroundings of a surprise. The stage loads a map with InitAsync and InitTiles, and steps it first in each frame of a battle.
// The sources: BackgroundManager.cpp loads and leaves a map, .Tiles lays the strip, .Speed scrolls it, .Surroundings has the rest.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "battle/map/BackgroundTile.hpp"
#include "battle/units/BattleEffect.hpp"
#include "config/IProgressCollection.hpp"
#include "config/tables/StageData.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/core/Callback.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/scene/Scene.hpp"
#include "stage/map/BVDayWater.hpp"
#include "stage/map/IMapManager.hpp"

namespace Kestrune {

class BackgroundManager : public Component, public IMapManager {
public:
    // A change of speed that is under way.
    struct ScrollParam {
        bool inAccelState = false, inDecelState = false;
        float timer = 0;
        float currDist = 0, targetDist = -1;
        float initSpeed = 0, maxSpeed = 0, minSpeed = 0;
        float accelDuration = 0, decelDuration = 0;
        Callback<> callback;
    };
    // The sky that comes with a boss. Its clips, in their order: it comes, it hurries, it goes.
    struct EnvData {
        std::string name;
        Ref<SceneObject> rootObject;
        Ref<BattleEffect> effect;
        Ref<Animation> animation;

        bool Play(size_t clip) const;  // false if it has no such clip
        void Show(bool value) const;
    };

    // --- A map's life ----------------------------------------------------------------------------------
    Routine InitAsync(MapSettings settings, IProgressCollection* progressColl, int32_t progressSegment);
    void SetBattlePlane(Camera* stageCamera, const Plane& battlePlane);
    void InitTiles(Vector3 initPos, float inViewSize);  // from where on, and how far, the ground is in view
    void UpdateState(float deltaTime, Vector3 inBattlePlanePos);
    void Clear();

    // --- The strip -------------------------------------------------------------------------------------
    ManagerEvents::TileChangedEvent& onMapTileChanged() override { return mapTileChanged; }
    const std::vector<Ref<BackgroundTile>>& curTiles() const override { return tiles; }
    Transform* tileRoot() const { return root.get(); }  // null without a map
    Light* mainLight() const { return light.get(); }
    void ActiveTiles(bool value);
    void SetInBossTile(bool value) { isInBossTile = value; }
    bool UseBossSpecialTile() const;
    float GetFirstBossTilePosZ() const;  // where the first tile of the boss's ground lies, or will lie

    // --- How it moves ----------------------------------------------------------------------------------
    void SetRun(bool value) { isRun = value; }
    void SetMileage(float value);
    float currMileage() const { return mileage; }
    bool CheckMileage(float value) const { return value <= mileage; }
    float currSpeed() const { return overriedSpeed >= 0 ? overriedSpeed : m_tileMoveSpeed; }
    float overriedSpeed = -1;  // below 0: the usual speed
    float usualSpeed() const { return m_tileMoveSpeed; }

    // Each of these ends the change of speed before it, whose callback is then never called.
    void AccelScroll(float maxSpeed, float accelDuration, float dist, Callback<> callback);
    void DecelScroll(float minSpeed, float decelDuration, Callback<> callback);
    void Scroll(float maxSpeed, float accelDuration, float minSpeed, float decelDuration, float dist, Callback<> callback);  // both, over about `dist`
    float EstimateDecelDist(float nowSpeed, float targetSpeed, float duration) const;

    // --- What lies above the ground --------------------------------------------------------------------
    void SetEntranceEvnActive(bool value);
    void EntranceEvnExit();
    void ResetEntranceEvn();

    void SetBossEvnActive(std::string_view envName, bool value);  // the functions without a name mean the sky that was named last
    void SetBossEvnPos(float z);
    void BossEvnEnter();
    void BossEvnChangeToFast();
    void BossEvnExit();
    bool IsBossEvnActive() const;
    void ResetBossEvnAnimation(std::string_view envName);

    static constexpr const char* surpriseScene = "qiyuguanjqia";
    void SetSurpriseEvnActive(bool value);
    void SetSurpriseEvnPos(float z);
    void OnWaveInfoChange(const StageData::WaveTemplate* wave);  // the water grows dark before the last boss

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;

private:
    static constexpr float laidAhead = 6;  // beyond the view

    void ForgetTiles();
    bool TakeMap();
    void PrepareTile(BackgroundTile& tile);
    void FindOceanMaterial();
    void CreateEntranceEvn();
    void CreateSurpriseNode();
    void CreateBossEvn(const std::string& name);
    const EnvData* FindBossEvn(std::string_view name) const;
    void OnSceneLoaded(Scene& scene);

    void UpdateTiles(float deltaTime, Vector3 inBattlePlanePos);
    void LayTile();
    bool IsViewFull() const;
    void SyncWater(float deltaTime);
    BackgroundTile* RandomTile();
    BackgroundTile* PickTile(const std::vector<Ref<BackgroundTile>>& from, std::vector<int32_t>& weights);
    static BackgroundTile* TakeTile(const std::vector<Ref<BackgroundTile>>& from, std::string_view resName);
    void AddTile(BackgroundTile& tile);
    void RemoveTile();

    void UpdateSpeed(float deltaTime);
    void Accelerate(float deltaTime);
    void Decelerate(float deltaTime);
    void UpdateExits();

    Ref<SceneObject> entranceEvnPrefab;
    float m_tileMoveSpeed = 0.8f;  // units a second
    Curve accelSpeedCurve = Curve::Linear();
    Curve decelSpeedCurve = Curve::Linear(1, 0);
    FIELDS(entranceEvnPrefab, m_tileMoveSpeed, accelSpeedCurve, decelSpeedCurve)
    OPTIONAL(entranceEvnPrefab)

    MapSettings settings;
    uint32_t loads = 0;  // counts loads: a load gives up if another one has begun since
    Ref<Transform> root;
    Ref<Light> light;
    Ref<BVDayWater> dayWater;
    Ref<Camera> stageCamera;
    Plane battlePlane;
    ManagerEvents::TileChangedEvent mapTileChanged;

    // The map's tiles, each of them in the strip once at most.
    std::string initTileName;
    std::vector<Ref<BackgroundTile>> originTiles, originBossLoopTiles;
    Ref<BackgroundTile> bossEnterTile;
    std::vector<int32_t> tileWeight, bossLoopTileWeight;
    std::vector<Ref<BackgroundTile>> tiles;  // the strip
    int32_t tileIndex = -1;
    float curTileMileage = 0;  // where the next tile goes
    float inViewSize = 0;
    bool isInBossTile = false, isBossEnterShown = false;

    bool isRun = false;
    float mileage = 0;
    ScrollParam scrollParam;
    std::shared_ptr<Material> oceanTileMaterial;
    float tileMoveDistance = 0;  // as the ocean's material knows it

    EnvData entranceEvn;
    bool detectEntraceEvnExiting = false;
    std::vector<EnvData> waveEnvDatas;
    EnvData currEnvData;
    bool detectBossEvnExiting = false;
    Ref<Transform> surpriseEvnPosNode;
    Ref<SceneObject> surpriseObj;
};

}  // namespace Kestrune
