// Cameras: where the world is seen from. Several may draw into one picture, in their order, or into textures.
// Viewport points go from (0, 0) at the lower left to (1, 1); z is the distance in front of the camera.
#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/Mesh.hpp"
#include "engine/graphics/RenderTexture.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

// What is seen from one place. View space looks along -z.
struct View {
    Matrix4 worldToView{1}, projection{1};
    Matrix4 worldToClip{1}, clipToWorld{1};
    Vector3 position{0}, forward{0, 0, 1};

    void Combine();  // works out worldToClip and clipToWorld from the other two

    Vector3 ToViewport(Vector3 point) const;
    Vector3 ToWorld(Vector3 viewportPoint) const;
    Ray RayThrough(Vector2 viewportPoint) const;  // begins at the near plane
};

using FrustumPlanes = std::array<Plane, 6>;  // left, right, bottom, top, near, far; normals point inwards
FrustumPlanes PlanesOf(const Matrix4& worldToClip);
inline bool IsSeen(const FrustumPlanes& planes, const Sphere& sphere) {
    bool seen = true;
    for (const Plane& plane : planes) seen &= plane.DistanceTo(sphere.center) >= -sphere.radius;
    return seen;
}

class Camera : public Component {
public:
    MEMBER_ENUM(Clearing, Color, Depth, None)  // Depth and None: over what earlier cameras drew

    float fieldOfView = 60;  // degrees, from the lower to the upper edge
    bool orthographic = false;
    float orthographicSize = 5;  // half the height
    float nearPlane = 0.3f, farPlane = 1000;
    int order = 0;  // lower ones draw first
    Clearing clearing = Clearing::Color;
    Color background{0.1f, 0.14f, 0.2f};
    uint32_t layerMask = 0xFFFFFFFF;        // a bit for each layer that it sees
    bool shadows = true;                    // off for previews, where nothing lies below
    bool fog = true;                        // off for the interface, which the scene's fog doesn't reach
    std::shared_ptr<RenderTexture> target;  // null: the screen
    FIELDS(fieldOfView, orthographic, orthographicSize, nearPlane, farPlane, order, clearing, background, layerMask, shadows, fog)

    float aspect() const;                               // width / height; the target's unless it was set
    void SetAspect(float aspect) { aspect_ = aspect; }  // 0: the target's again
    Vector2 pixelSize() const;                          // of the screen or texture that it draws into

    // --- Points and rays ---------------------------------------------------------------------------
    const View& view() const;
    View ViewFrom(Vector3 position) const;  // as if the camera stood there, turned as it is now
    Vector3 WorldToViewport(Vector3 point) const { return view().ToViewport(point); }
    Vector3 ViewportToWorld(Vector3 point) const { return view().ToWorld(point); }
    Ray ViewportRay(Vector2 point) const { return view().RayThrough(point); }
    Vector3 WorldToScreen(Vector3 point) const;  // pixels from the lower left corner
    Ray ScreenRay(Vector2 point) const;

    // --- Matrices ----------------------------------------------------------------------------------
    // The camera's fields and place determine the matrices, unless one is set by hand; Reset... undoes that.
    const Matrix4& viewMatrix() const { return view().worldToView; }
    void SetViewMatrix(const Matrix4& matrix);
    void ResetViewMatrix();
    const Matrix4& projectionMatrix() const { return view().projection; }
    void SetProjectionMatrix(const Matrix4& matrix);
    void ResetProjectionMatrix();
    Matrix4 cullingMatrix() const { return culling_ ? *culling_ : view().worldToClip; }  // what lies outside isn't drawn
    void SetCullingMatrix(const Matrix4& matrix) { culling_ = matrix; }
    void ResetCullingMatrix() { culling_.reset(); }
    // The projection with another near plane, given in view space as (normal, distance): what lies behind it is cut off.
    Matrix4 ObliqueMatrix(Vector4 plane) const;

    // --- Drawing -----------------------------------------------------------------------------------
    void Render();  // once, now; also while it is switched off

    static Camera* Main();                     // the one tagged "MainCamera", or else the first
    static const std::vector<Camera*>& All();  // all that are switched on, in drawing order

    void OnEnable() override;
    void OnDisable() override;

private:
    Matrix4 MakeProjection() const;
    View MakeView(Vector3 position) const;

    float aspect_ = 0;
    std::optional<Matrix4> viewOverride_, projectionOverride_, culling_;
    mutable View view_;
    mutable bool viewKnown_ = false;
    mutable uint32_t seenVersion_ = 0;
    mutable std::array<float, 5> seenFields_{};
};

}  // namespace Engine
