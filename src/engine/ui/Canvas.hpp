// The interface's drawing surface. Root canvases fill the screen and share one space: world positions of the interface are
// canvas units, (0, 0) is the middle of the screen. A 9:16 screen has 1080 x 1920 units; longer or wider ones have more.
// A canvas inside another one can be switched off, ordered and closed for touches on its own.
#pragma once
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/scene/Component.hpp"
#include "engine/scene/RectTransform.hpp"

namespace Engine {

class DrawList;

class Canvas : public Component {
public:
    static constexpr bool needsRect = true;

    // Lower ones are drawn first: by layer, then by order, then by place in the tree.
    // An inner canvas follows its place in the tree unless overrideSorting is set.
    bool overrideSorting = false;
    int32_t sortingLayer = 0;
    int32_t sortingOrder = 0;

    bool touchable = true;  // off: nothing on it can be touched, nor on the canvases inside

    // A camera that always looks at this canvas, for code that needs rays and screen points; the canvas is drawn without it.
    Ref<Camera> camera;
    float planeDistance = 100;
    FIELDS(overrideSorting, sortingLayer, sortingOrder, touchable, camera, planeDistance)
    OPTIONAL(camera)

    bool isRoot() const;
    Canvas& root();
    Rect rect() const { return transform().asRect()->rect(); }
    static Canvas* Main();                     // the first root canvas that is switched on; null if there is none
    static const std::vector<Canvas*>& All();  // inner and inactive ones too, in the order in which they woke

    // --- The shared space ------------------------------------------------------------------------
    static constexpr Vector2 referenceSize{1080, 1920};
    static constexpr float referencePixelsPerUnit = 100;  // a sprite with this value shows one pixel as one canvas unit
    static Vector2 size();
    static float unitsPerPixel();
    static Vector2 ScreenToCanvas(Vector2 pixels);  // y up in both
    static Vector2 CanvasToScreen(Vector2 point);
    static Matrix4 worldToClip();  // for drawing in canvas units
    static Rect safeArea();        // in canvas units around (0, 0), y up

    // --- Called by the frame loop ------------------------------------------------------------------
    static void Prepare();          // looks of buttons, layout, fades
    static const DrawList& Draw();  // everything that is visible now, in canvas units

    void Awake() override;
    void OnParentChanged() override;
    void OnDestroy() override;

private:
    void Fit();  // root canvases fill the screen
    static void FitAll();
};

}  // namespace Engine
