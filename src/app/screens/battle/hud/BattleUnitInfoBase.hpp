// What the battle's display shows of one unit, where the player sees it. The display makes it, hands it the stage and the
// unit, moves it each frame, and takes it away once IsClose.
#pragma once
#include "battle/IBattleManager.hpp"
#include "battle/units/BattleUnit.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/ui/Canvas.hpp"

namespace Kestrune::UI {

class BattleUnitInfoBase : public Component {
public:
    static constexpr bool needsRect = true;

    virtual void Init(const Ref<IBattleManager>& battleManager, Camera& world, Canvas& canvas);
    virtual void OnUpdate(float deltaTime) { UpdatePos(deltaTime); }
    virtual void UpdateHpDisplay(BattleEntity* /*part*/) {}
    virtual void SetUnit(BattleUnit* unit) { this->unit = unit; }

    void UpdatePos(float deltaTime);
    RectTransform& rectTransform() const { return *transform().asRect(); }
    BattleUnit* GetUnit() const { return unit.get(); }
    bool IsClose() const;  // the unit has gone

protected:
    Vector2 UnitPoint() const;  // where the unit is on the canvas

    Ref<IBattleManager> battleManager;
    Ref<Camera> worldCamera;
    Ref<Canvas> uiCanvas;
    Ref<BattleUnit> unit;
};

}  // namespace Kestrune::UI
