// Bullets that belong together: beams, whose bullets lie on one ray from their emitter, and chains, which are joined by drawn
// lines. The BulletUpdater owns them and lays them out each time after all bullets have moved.
// A bullet that has ended leaves a gap in its group by itself, because its Leased then reads as null.
#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "battle/bullets/BattleBulletBase.hpp"
#include "foundation/pools/Leased.hpp"

namespace Kestrune::BattleCore {

class BulletGroups {
public:
    // The bullets of one way of one shot of one emitter.
    struct BulletKey {
        int32_t emitterId = 0;
        int32_t wayIndex = 0;
        int32_t loopIndex = 0;
        bool operator==(const BulletKey&) const = default;
    };

    void Add(BattleBulletBase* bullet);                                // as the newest of its group
    void Clear(int32_t emitterId);                                     // a chain's bullets fly on without their line, a beam's are removed
    std::optional<Quaternion> RotationOf(const BulletKey& key) const;  // only of a beam that has been laid out
    void LayOut();

private:
    // A line of a chain. Lines are used again by later chains that have the same template.
    struct Line {
        Ref<LineRenderer> renderer;
        const LineRenderer* prefab = nullptr;  // null: the plain line
    };
    struct Group {
        BulletKey key;
        std::vector<Leased<BattleBulletBase>> bullets;  // the oldest first
        // For a beam: it follows its emitter until its newest bullet has its full length, then stands still.
        bool isAimed = false;
        Vector3 aimPos{0}, emitPos{0};
        Quaternion rot = noRotation;
        std::vector<Line> lines;  // for a chain: one for each stretch without gaps

        const Leased<BattleBulletBase>& newest() const { return bullets.back(); }
    };

    size_t IndexOf(const BulletKey& key) const;  // returns `count` if there is no such group
    void Trim();
    void LayBeam(Group& group);
    void DrawChain(Group& group, const Emitter& emitter);
    void DrawStretch(Group& group, size_t index, const EmitterParams::ChainParam& chain);
    Line TakeLine(const LineRenderer* prefab);  // a free one with this template, or a new one
    void FreeLines(Group& group, size_t keep);

    std::vector<Group> groups;  // those in use come first; the others keep their memory for later ones
    size_t count = 0;           // how many groups are in use
    std::vector<Line> unusedLines;
    std::vector<Vector3> stretch;  // scratch: the points of one line
};

}  // namespace Kestrune::BattleCore
