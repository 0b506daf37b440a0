// Scatters what units drop, and keeps the pickups until the fighter has them or they leave the field. It starts paused.
#pragma once
#include <functional>
#include <vector>

#include "battle/pickups/BattleItem.hpp"
#include "config/tables/Bundles.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune {

class ItemManager : public Component {
public:
    void Init() {}
    void SetPause(bool pause) { isPause = pause; }
    void SetLimits(float min, float max);            // the lowest and highest x to which drops fall
    void SetTarget(Transform* target, float range);  // what draws pickups near, and from how far
    void Drop(const std::vector<ItemDropBundle>& drops, Vector3 position);
    BattleItem* AddItemUnit(const ItemDropBundle& bundle);  // null without a template for it
    void UpdateState(float deltaTime);                      // without a target they only drift
    void RemoveItem(BattleItem* item);
    void Clear();
    const std::vector<Ref<BattleItem>>& items() const { return curItemList; }

    Ref<Camera> itemCamera;
    std::function<Transform*()> GetPlayer;

private:
    void CheckItem();
    Vector3 ScatterPoint(Vector3 position) const;

    Ref<SceneObject> landRoot;  // pickups on the ground move with it
    Rect rang{-6, -4, 12, 20};  // the field, in x and z
    float itemForwardSpeed = 0.4f;
    float dropRadiusMin = 1, dropRadiusMax = 2;
    float dropDurationMin = 0.2f, dropDurationMax = 0.5f;
    Curve dropAnimCurve = Curve::Linear();
    float collectSpeed = 6;
    float collectAccellDuration = 0.3f;
    Curve collectSpeedCurve{1};
    FIELDS(landRoot, rang, itemForwardSpeed, dropRadiusMin, dropRadiusMax, dropDurationMin, dropDurationMax, dropAnimCurve, collectSpeed, collectAccellDuration,
           collectSpeedCurve)

    std::vector<Ref<BattleItem>> curItemList;
    bool isPause = true;
    Ref<Transform> target;
    float targetRange = 0;
    float limitMin = -3, limitMax = 3;
};

}  // namespace Kestrune
