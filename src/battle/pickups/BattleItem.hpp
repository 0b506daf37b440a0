// A pickup. It scatters from what was destroyed, drifts back with the map, and is pulled to the fighter once that is near.
#pragma once
#include <cstdint>

#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/GemData.hpp"
#include "engine/animation/Curve.hpp"
#include "foundation/pools/ReusableMono.hpp"

namespace Kestrune::Obj {

class BattleItem : public ReusableMono {
public:
    void SetDrop(Vector3 dropPos, float dropDuration, const Curve& dropAnimCurve, float collectSpeed, float collectAccelDuration, const Curve& collectCurve);
    float collectRange() const { return mCollectRange; }
    void SetCollectRange(float range) { mCollectRange = range; }
    void SetCollectAnchor(Vector3 pos) { mCollectAnchorPos = pos; }
    void UpdateState(float deltaTime) { UpdateMove(deltaTime); }
    void Clear();

    const ItemDef* itemDef = nullptr;
    const EquipData::CompDef* compDef = nullptr;  // what it grants, if that is equipment
    const GemData::GemDef* gemDef = nullptr;      // or a gem
    int32_t count = 0;
    bool isCollide = false;  // it can't be picked up now, as it hasn't been dropped yet
    float forwardSpeed = 0;  // of its drift

    void OnRetrieve() override;

private:
    void UpdateMove(float deltaTime);

    Vector3 dropPos{0};
    float dropDuring = 0.2f, dropTimer = 0;
    Curve dropAnimCurve = Curve::Linear();
    float collectSpeed = 6;
    Curve collectSpeedCurve{1};
    float collectAccelDuring = 0.3f, collectTimer = 0;
    float mCollectRange = 0;
    Vector3 mCollectAnchorPos{0};
    bool isPrepareCollect = false;  // it has scattered, and is of a kind that the fighter draws near

    FIELDS(mCollectRange)
};

}  // namespace Kestrune::Obj
