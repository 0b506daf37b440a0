// An area whose content is moved by a finger, as phones do it: it follows exactly, glides on when let go,
// and gives way a little at its ends. On a desktop the wheel moves it too.
#pragma once
#include <array>

#include "engine/core/Event.hpp"
#include "engine/scene/Component.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/ui/Pointer.hpp"

namespace Engine {

class ScrollRect : public Component, public DragHandler, public WheelHandler {
public:
    static constexpr bool needsRect = true;

    Ref<RectTransform> viewport;  // none: the object's own rectangle
    Ref<RectTransform> content;
    bool horizontal = false, vertical = true;
    bool elastic = true;  // else it stops dead at its ends
    bool inertia = true;
    Event<Vector2> onValueChanged;  // normalizedPosition; the content has already moved
    FIELDS(viewport, content, horizontal, vertical, elastic, inertia, onValueChanged)
    OPTIONAL(viewport)

    // 0 to 1: x from left to right, y from the bottom up: 1 is the top.
    // While the content isn't larger than the viewport, setting it does nothing.
    Vector2 normalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    float horizontalNormalizedPosition() const { return normalizedPosition().x; }
    void SetHorizontalNormalizedPosition(float x);
    void SetVerticalNormalizedPosition(float y);

    Vector2 hiddenSize() const;  // how much larger the content is than the viewport; 0 or more
    Vector2 velocity() const { return velocity_; }

    bool WantsDrag(const PointerEvent& event) const override;
    void OnDragPossible(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnWheel(PointerEvent& event) override;
    void OnEnable() override;
    void OnDisable() override;
    void LateUpdate() override;

    static constexpr int updateOrder = -100;  // before the lists that read its position

private:
    struct Sample {
        Vector2 position;
        float seconds;
    };
    const RectTransform& Viewport() const;
    Vector2 ToViewport(Vector2 canvasPoint) const;
    Rect ContentRect() const;  // in the viewport's space
    Vector2 WayBack() const;   // to where the content may rest; 0 if it already does
    void MoveContent(Vector2 way);
    void NotePosition();
    void Glide(float seconds);
    void RaiseIfMoved();

    bool dragging_ = false;
    int64_t finger_ = 0;
    Vector2 velocity_{0};
    Vector2 grip_{0};                // from the finger to the content, as if there were no ends
    std::array<Sample, 6> trail_{};  // the last frames of a drag, which give the speed when the finger lets go
    Vector2 told_{0, 1};             // the position that listeners know
};

}  // namespace Engine
