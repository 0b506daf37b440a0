// What the battle's display shows of one part of a unit; EnemyUnitInfo makes it at the part's first scratch. Follows the part.
#pragma once
#include "battle/parts/BattleEntity.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/ui/Canvas.hpp"

namespace Kestrune::UI {

class BattleEntityInfoBase : public Component {
public:
    static constexpr bool needsRect = true;

    virtual void Init(Camera& world, Canvas& canvas);
    virtual void FollowToEntity(float deltaTime) { UpdatePos(deltaTime); }
    virtual void UpdateHpDisplay() {}
    virtual void SetEntity(BattleEntity& entity);

    void UpdatePos(float deltaTime);
    RectTransform& rectTransform() const { return *transform().asRect(); }
    BattleEntity* GetEntity() const { return entity.get(); }
    bool IsClose() const { return !entity || entity->hp() <= 0; }

protected:
    Ref<Camera> worldCamera;
    Ref<Canvas> uiCanvas;
    Ref<BattleEntity> entity;
    Ref<Transform> anchor;  // the place on the part that the display follows
};

}  // namespace Kestrune::UI
