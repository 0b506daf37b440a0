// Small operations on the objects of views. What the game uses is the TransformExtension of foundation/helpers.
#pragma once
#include "config/Names.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/ScrollRect.hpp"

namespace Tillgrove::Common {

class TransformExtension {
public:
    template <class T>
    static T& GetOrAddComponent(Transform& transform) {
        return transform.object().GetOrAdd<T>();
    }
    static void Reset(Transform& transform) { transform.ResetLocal(); }
    static void SetParentAndReset(Transform& transform, Transform* parent) {
        transform.SetParent(parent);
        Reset(transform);
    }
    static void ToFull(RectTransform& transform);  // fills its parent
    // How far the content of a scroll area has moved, from its upper left corner.
    static Vector2 CalcScrollPostion(const ScrollRect& scrollRect);
};

}  // namespace Tillgrove::Common
