// Moves every live bullet once a pattern frame, drops those that leave the view, and lays out the bullets that belong together:
// beams, whose bullets lie on one ray from their emitter, and chains, which are joined by drawn lines.
//
// A frame of 2,000 bullets is one walk over a flat list, from the last to the first. A bullet knows its index there, so coming
// and going cost nothing; one that goes leaves a hole, and holes are closed now and then, in order. Whether a bullet is in view
// is three dot products with numbers of the camera that are taken once a frame. Groups hold their bullets so that one which
// ended reads as a gap by itself: nobody searches for it.
#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "battle/bullets/BattleBulletBase.hpp"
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
    void AddBulletForChain(BattleBulletBase* bullet);                                                              // of a chain or a beam
    void ClearChain(int32_t emitterId);                                                                            // its bullets fly on, each by itself
    std::optional<Quaternion> GetAllInLineRotation(int32_t emitterId, int32_t wayIndex, int32_t loopIndex) const;  // of a beam that has been laid out

    // --- The plane in which bullets fly ----------------------------------------------------------------
    Vector3 GetPosInBulletPlane(Vector3 worldPos) const;  // where the player sees the point
    Camera* bulletCamera() const { return m_bulletCamera.get(); }
    void SetBulletCamera(Camera* camera) { m_bulletCamera = camera; }

    void SetPause(bool pause) { isPause = pause; }
    float battleForwardSpeed = 0.8f;  // of the map; the stage sets it in every frame
    int32_t GenerateBulletId() { return ++bulletId; }

    // The live bullets in the order of their coming. Some places are null: theirs have ended.
    const std::vector<BattleBulletBase*>& activeBulletList() const { return m_bulletList; }
    size_t activeBulletCount() const { return m_bulletList.size() - m_holes; }

    // --- Hooks ---------------------------------------------------------------------------------------
    void DoAwake() override;

private:
    // What of the camera says whether a place is in view, taken once a frame: a place's x and y on the screen, times its depth.
    struct View {
        Vector4 x{0}, y{0}, depth{0, 0, 0, 1};
        explicit View(const Camera* camera);  // none: all is in view
        bool Holds(Vector3 position, const Rect& activeRange) const;
    };
    // A line of a chain. Lines are used again by later chains that have the same template.
    struct Line {
        Ref<LineRenderer> renderer;
        const LineRenderer* prefab = nullptr;  // null: the plain line
    };
    struct Group {
        BulletKey key;
        std::vector<Leased<BattleBulletBase>> bullets;  // the oldest first; ended ones read null and stay as gaps
        // Of a beam: it follows its emitter until the newest bullet has its full length, then stands still.
        bool isAimed = false;
        Vector3 aimPos{0}, emitPos{0};
        Quaternion rot = noRotation;
        std::vector<Line> lines;  // of a chain, one a stretch without gaps

        const Leased<BattleBulletBase>& newest() const { return bullets.back(); }
    };

    void MoveBullets(float deltaTime);
    void CloseHoles();
    Group* Find(const BulletKey& key);
    void TrimGroups();
    void EndGroup(Group& group);
    void LayInLine(Group& group);
    void DrawChain(Group& group, Emitter& emitter);
    void DrawStretch(Group& group, size_t index, const EmitterParams::ChainParam& chain);
    Line TakeLine(const LineRenderer* prefab);  // from those that are free, or a new one
    void FreeLines(Group& group, size_t keep);

    Ref<Camera> m_bulletCamera;                          // none: the scene's main camera
    float m_bulletPlaneHeight = 0;                       // the plane lies at minus this height
    Rect m_bulletActiveRange{-0.1f, -0.1f, 1.2f, 1.2f};  // of the view, where bullets may live
    FIELDS(m_bulletCamera, m_bulletPlaneHeight, m_bulletActiveRange)
    OPTIONAL(m_bulletCamera)

    Plane m_BulletPlane;
    std::vector<BattleBulletBase*> m_bulletList;
    size_t m_holes = 0;
    bool isPause = false;
    int32_t bulletId = 0;

    std::vector<Group> m_groups;  // those in use come first; the others keep their memory for later ones
    size_t m_groupCount = 0;
    std::vector<Line> m_freeLines;
    std::vector<Vector3> m_stretch;  // scratch: the points of one line
};

}  // namespace Kestrune::BattleCore
