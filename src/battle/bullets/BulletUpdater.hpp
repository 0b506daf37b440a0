// Moves every live bullet once a pattern frame and drops those that leave the view.
//
// A frame of 2,000 bullets is one walk over a flat list, from the last to the first. A bullet knows its index there, so coming
// and going cost nothing; one that goes leaves a hole, and holes are closed now and then, in order. Whether a bullet is in view
// is one product with a matrix of the camera that is taken once a frame.
#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "battle/bullets/BulletGroups.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/pools/SingletonMono.hpp"

namespace Kestrune::BattleCore {

class BulletUpdater : public SingletonMono<BulletUpdater> {
public:
    void AddBullet(BattleBulletBase* bullet);  // called by emitters for each bullet that they take from the pool
    void RemoveBullet(BattleBulletBase* bullet);
    void UpdateBullets(float deltaTime);  // called by the clock

    // --- Beams and chains ------------------------------------------------------------------------------
    void AddBulletForChain(BattleBulletBase* bullet) { groups.Add(bullet); }
    void ClearChain(int32_t emitterId) { groups.Clear(emitterId); }
    std::optional<Quaternion> GetAllInLineRotation(int32_t emitterId, int32_t wayIndex, int32_t loopIndex) const {
        return groups.RotationOf({emitterId, wayIndex, loopIndex});
    }

    // --- The plane in which bullets fly ----------------------------------------------------------------
    Vector3 GetPosInBulletPlane(Vector3 worldPos) const;  // where the player sees the point
    Camera* bulletCamera() const { return m_bulletCamera.get(); }
    void SetBulletCamera(Camera* camera) { m_bulletCamera = camera; }

    void SetPause(bool pause) { isPause = pause; }
    float battleForwardSpeed = 0.8f;  // of the map; the stage sets it in every frame
    int32_t GenerateBulletId() { return ++bulletId; }

    // The live bullets in the order of their coming; null where one has ended.
    const std::vector<BattleBulletBase*>& activeBulletList() const { return m_bulletList; }
    size_t activeBulletCount() const { return m_bulletList.size() - m_holes; }

    // --- Hooks ---------------------------------------------------------------------------------------
    void DoAwake() override;

private:
    // What the camera says about which places are in view, copied once a frame.
    struct View {
        Matrix4 toScreen{Vector4(0), Vector4(0), Vector4(0), Vector4(0, 0, 0, 1)};  // gives x and y from 0 to 1, times the depth, and the depth as w
        explicit View(const Camera* camera);                                        // without a camera all is in view
        bool Holds(Vector3 position, const Rect& activeRange) const;
    };

    void MoveBullets(float deltaTime);
    void CloseHoles();

    Ref<Camera> m_bulletCamera;                          // none: the scene's main camera
    float m_bulletPlaneHeight = 0;                       // the plane lies at minus this height
    Rect m_bulletActiveRange{-0.1f, -0.1f, 1.2f, 1.2f};  // the part of the view where bullets may live
    FIELDS(m_bulletCamera, m_bulletPlaneHeight, m_bulletActiveRange)
    OPTIONAL(m_bulletCamera)

    Plane m_BulletPlane;
    std::vector<BattleBulletBase*> m_bulletList;
    std::vector<Flight*> m_flights;  // the flights of the same bullets
    size_t m_holes = 0;
    bool isPause = false;
    int32_t bulletId = 0;
    BulletGroups groups;
};

}  // namespace Kestrune::BattleCore
