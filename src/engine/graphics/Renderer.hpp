// The base of everything that cameras draw. The sorting layer decides what is drawn over what; within a layer the sorting
// order decides, and then which renderer was switched on first.
#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Enum.hpp"
#include "engine/core/Event.hpp"
#include "engine/graphics/DrawList.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/graphics/Mesh.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Camera;
class MeshRenderer;
struct View;

// From the bottom up. No effect may hide a bullet that can kill.
ENUM(SortingLayer, Ground, Wrecks, Units, Explosions, Pickups, PlayerBullets, Fighter, EnemyBullets)

class Renderer : public Component {
public:
    SortingLayer sortingLayer = SortingLayer::Units;
    int sortingOrder = 0;
    std::shared_ptr<Material> material;  // shared with others; null: the usual look

    // Values for this renderer alone, over those of its material.
    Properties overrides;
    Color GetColor(ValueName name) const;  // as it is drawn: the override, or else the material's; white if there is none

    // A copy of the material for this renderer alone, made at the first call and kept.
    Material& OwnMaterial();

    Event<Camera&> onBeforeDraw;  // a camera that sees this renderer is about to draw

    virtual Sphere Bounds() const = 0;  // in world space; a radius below 0: there is nothing to draw

    // What is made of quads adds them to the list, in world space; they are drawn with `texture`.
    virtual void Draw(DrawList&, const View&) {}
    virtual const std::shared_ptr<const Texture>& texture() const;
    virtual const MeshRenderer* AsMesh() const { return nullptr; }

    // What is made of quads and lies below a canvas is drawn by the canvas, in the order of its tree; cameras pass over it.
    bool isDrawnByCanvas = false;

    void OnEnable() override;
    void OnDisable() override;

    static const std::vector<Renderer*>& All();  // all that are switched on, in the order in which they were; may hold nulls

    Color Tint() const;      // _Color times _TintColor
    Color Emission() const;  // light of its own: _EmissionColor, if its material has the keyword _EMISSION

private:
    const Vector4* FindValue(ValueName name) const;

    std::shared_ptr<Material> ownMaterial_;
    size_t index_ = 0;
};

}  // namespace Engine
