// Moves every live bullet once a pattern frame, drops those that leave the view, and lays out the bullets that belong together:
// beams, whose bullets lie on one ray from their emitter, and chains, which are joined by drawn lines.
//
// A frame of 2,000 bullets is one walk over a flat list, from the last to the first. A bullet knows its index there, so coming
// and going cost nothing; one that goes during the walk leaves a hole, and the holes are closed after it, in order. Whether a
// bullet is in view is three dot products with numbers of the camera that are taken once a frame. Groups hold their bullets so
// that one which ended reads as a gap by itself: nobody searches for it.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/bullets/BattleBulletBase.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/pools/Leased.hpp"
#include "foundation/pools/SingletonMono.hpp"

namespace Kestrune::BattleCore {

class BulletUpdater : public SingletonMono<BulletUpdater> {
public:
    // The bullets of one way of one shot of one emitter.
    struct BulletKey {
        int32_t emitterId = 0;
        int32_t wayIndex = 0;
        int32_t loopIndex = 0;
        bool operator==(const BulletKey&) const = default;
    };

    void AddBullet(BattleBulletBase* bullet);  // called by emitters for each bullet that they take from the pool
    void RemoveBullet(BattleBulletBase* bullet);
    void UpdateBullets(float deltaTime);  // called by the clock

    // --- Groups --------------------------------------------------------------------------------------
    void AddBulletForChain(BattleBulletBase* bullet);  // of a chain or a beam
    void ClearChain(int32_t emitterId);
    Quaternion GetAllInLineRotation(int32_t emitterId, int32_t wayIndex, int32_t loopIndex) const;  // of a beam; none if there is no such beam

    // --- The plane in which bullets fly ----------------------------------------------------------------
    Vector3 GetPosInBulletPlane(Vector3 worldPos) const;  // where the player sees the point
    Camera* bulletCamera() const { return m_bulletCamera.get(); }
    void SetBulletCamera(Camera* camera) { m_bulletCamera = camera; }

    void SetPause(bool pause) { isPause = pause; }
    float battleForwardSpeed = 0.8f;  // of the map; the stage sets it in every frame
    int32_t GenerateBulletId() { return ++bulletId; }

    // The live bullets in the order of their coming. Those that ended during a walk are null until it ends.
    const std::vector<BattleBulletBase*>& activeBulletList() const { return m_bulletList; }
    size_t activeBulletCount() const;

    // --- Hooks ---------------------------------------------------------------------------------------
    void DoAwake() override;

private:
    // What of the camera says whether a place is in view, taken once a frame.
    struct View {
        Vector4 x{0}, y{0}, w{0};  // rows of its matrix
        bool Holds(Vector3 position, const Rect& activeRange) const;
    };

    using Bullet = Leased<BattleBulletBase>;

    struct Group {
        std::vector<Bullet> bullets;  // the oldest first; ended ones read null and stay as gaps
        // Of a beam: it follows its emitter until the newest bullet has its full length, then stands still.
        bool isAimed = false;
        Vector3 aimPos{0}, emitPos{0};
        Quaternion rot = noRotation;
        std::vector<Ref<LineRenderer>> lines;  // of a chain, one a stretch without gaps
    };

    void MoveBullets(float deltaTime);
    void CloseHoles();
    void TrimGroups();
    void UpdateForAllInLine();
    void UpdateChain();
    void DrawChain(Group& group, Emitter& emitter);
    LineRenderer* TakeLine(const PrefabName<LineRenderer>& prefab);  // from those that are free, or a new one
    void FreeLines(Group& group, size_t keep);

    Ref<Camera> m_bulletCamera;
    float m_bulletPlaneHeight = 0;                       // the plane lies at minus this height
    Rect m_bulletActiveRange{-0.1f, -0.1f, 1.2f, 1.2f};  // of the view, where bullets may live
    FIELDS(m_bulletCamera, m_bulletPlaneHeight, m_bulletActiveRange)
    OPTIONAL(m_bulletCamera)

    Plane m_BulletPlane;
    View m_view;
    std::vector<BattleBulletBase*> m_bulletList;
    size_t m_holes = 0;
    bool isWalking = false;
    bool isPause = false;
    int32_t bulletId = 0;

    OrderedMap<BulletKey, Group> m_bulletDicOrdered;
    OrderedMap<std::string, std::vector<Ref<LineRenderer>>> m_freeLines;  // by their template; the empty name is the plain line
    std::vector<std::vector<Vector3>> chainSegments;                      // scratch
    std::vector<BulletKey> tempBulletKeys;                                // scratch
};

}  // namespace Kestrune::BattleCore

template <>
struct std::hash<Kestrune::BattleCore::BulletUpdater::BulletKey> {
    size_t operator()(const Kestrune::BattleCore::BulletUpdater::BulletKey& key) const { return size_t(uint32_t(key.loopIndex ^ key.emitterId ^ key.wayIndex)); }
};
