// Plans what a stage or segment can show: the names of all units, bullets, effects and flight paths that it may need, and what
// of them is new or no longer wanted since the last plan. The loading then changes only that in the pools. What isn't planned
// can't be shown, so a plan rather names too much.
#pragma once
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "stage/spawning/StageTriggers.hpp"

namespace Kestrune {

class StageResCalculator {
public:
    using Names = std::vector<std::string>;

    // What the pools hold of one kind after the plan, and the way there from the plan before.
    struct Plan {
        Names held, removed, added;
        void Replace(const Names& wanted);
    };
    Plan units, bullets, effects, paths;

    void CalcResourceReferences(const BattleData& battleData, const StageTriggers& triggers);

private:
    static void AddWaveRes(const StageTriggers& triggers, Names& unitNames, Names& pathNames);
    static void AddPlayerUnitRes(bool includeAll, Names& coll);
    static void AddPlayerBulletRes(const BattleData& battleData, Names& coll);
    Names UsedEffects() const;
};

}  // namespace Kestrune
