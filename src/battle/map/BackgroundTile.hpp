// A piece of the ground. The map lays tiles one after the other along z and takes up again those that it has left behind.
// A tile may have animated parts that play once when the fighter comes near.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "battle/map/BattleUnitPlace.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Enum.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Material.hpp"
#include "foundation/pools/ReusableMono.hpp"

namespace Kestrune::Obj {

class BackgroundTile : public ReusableMono {
public:
    MEMBER_ENUM(TriggerType, DistanceZ, DistanceXZ)

    struct InteractiveType {
        bool m_enable = true;
        TriggerType m_triggerType = TriggerType::DistanceZ;
        float m_triggerDistance = 0;
        Ref<Transform> m_archorPoint;  // its distance to the fighter counts
        Ref<Animation> m_interactiveAnim;
        FIELDS(m_enable, m_triggerType, m_triggerDistance, m_archorPoint, m_interactiveAnim)

        void PlayAnimation();
        void ResetAnimation();  // still, in its first pose
        void ReplayAnimation();
        bool IsTriggered() const { return m_isTriggered; }

    private:
        bool m_isTriggered = false;
    };

    bool isInitTile = false;        // begins a map
    int32_t randomWeight = 1;       // how likely the map is to choose this tile
    float tileSize = 40;            // along z
    Ref<Transform> unitPlacesCont;  // the places of ground units lie below it
    bool isBossEnterTile = false;
    bool isBossLoopTile = false;
    bool isOceanTile = false;
    std::shared_ptr<Material> tileSharedMaterial;  // of the water
    bool m_enable = true;                          // its animated parts play
    std::vector<InteractiveType> m_interactiveTypeList;
    FIELDS(isInitTile, randomWeight, tileSize, unitPlacesCont, isBossEnterTile, isBossLoopTile, isOceanTile, tileSharedMaterial, m_enable, m_interactiveTypeList)
    OPTIONAL(unitPlacesCont, tileSharedMaterial)

    int32_t index = -1;   // the map's running number; -1: not laid
    std::string resName;  // the name by which the map finds the tile
    std::vector<Ref<BattleUnitPlace>> unitPlaces;

    void GetUnitPlaces();  // gathers them, once
    void SetBattlePlane(Camera* unitCamera, const Plane& battlePlane);
    Vector3 CalcPosInBattlePlane(Vector3 worldPos) const;
    bool CheckInteractive(const InteractiveType& interactive, Vector3 inBattlePlanePos) const;
    void OnUpdate(float deltaTime, Vector3 inBattlePlane);  // called for the front tile only, with the fighter's place
    void OnReset();

    void Awake() override;
    void OnRelease() override;

private:
    bool unitPlacesGot = false;
    Ref<Camera> unitCamera;
    Plane battlePlane;
};

}  // namespace Kestrune::Obj
