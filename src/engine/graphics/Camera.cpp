/*
 * Turns a camera's fields and its object's place and rotation into matrices, and converts points
 * between world, viewport and screen with them. The conversions go through view(), which keeps its
 * result until something it depends on changes: MakeView fills in a View, a matrix set by hand may
 * replace its worldToView, then Combine derives the rest. Switched-on cameras share one list,
 * which All sorts before handing it out.
 */
#include "engine/graphics/Camera.hpp"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/graphics/RenderPass.hpp"
#include "engine/platform/Screen.hpp"

namespace Engine {

COMPONENT(Camera, Component)

namespace {

std::vector<Camera*>& Cameras() {
    static std::vector<Camera*> cameras;
    return cameras;
}

}  // namespace

// --- View ---------------------------------------------------------------------------------------

void View::Combine() {
    worldToClip = projection * worldToView;
    clipToWorld = glm::inverse(worldToClip);
}

Vector3 View::ToViewport(Vector3 point) const {
    const Vector4 seen = worldToView * Vector4(point, 1);
    const Vector4 clip = projection * seen;
    // In perspective w is 0 for points in the camera's own plane; this avoids dividing by it.
    const float w = std::abs(clip.w) < 1e-6f ? 1e-6f : clip.w;
    return {clip.x / w * 0.5f + 0.5f, clip.y / w * 0.5f + 0.5f, -seen.z};
}

Vector3 View::ToWorld(Vector3 point) const {
    // ToViewport gives a distance, not a clip depth, so a point straight ahead at that distance is
    // projected to find its depth.
    const Vector4 depth = projection * Vector4(0, 0, -point.z, 1);
    const float w = std::abs(depth.w) < 1e-6f ? 1e-6f : depth.w;
    const Vector4 world = clipToWorld * Vector4(point.x * 2 - 1, point.y * 2 - 1, depth.z / w, 1);
    return Vector3(world) / world.w;
}

Ray View::RayThrough(Vector2 point) const {
    const Vector2 clip = point * 2.0f - 1.0f;
    const Vector4 near = clipToWorld * Vector4(clip, -1, 1), far = clipToWorld * Vector4(clip, 1, 1);
    const Vector3 origin = Vector3(near) / near.w;
    return {origin, Normalize(Vector3(far) / far.w - origin)};
}

FrustumPlanes PlanesOf(const Matrix4& worldToClip) {
    // glm indexes columns, so the transposed matrix gives rows. A point is right of the left edge
    // if -w <= x, that is, if row 3 plus row 0 isn't negative there.
    const Matrix4 rows = glm::transpose(worldToClip);
    const Vector4 planes[6] = {rows[3] + rows[0], rows[3] - rows[0], rows[3] + rows[1], rows[3] - rows[1], rows[3] + rows[2], rows[3] - rows[2]};
    FrustumPlanes result;
    for (size_t i = 0; i < 6; ++i) {
        const float length = std::max(glm::length(Vector3(planes[i])), 1e-12f);
        result[i] = {Vector3(planes[i]) / length, planes[i].w / length};
    }
    return result;
}

// --- Camera -------------------------------------------------------------------------------------

Vector2 Camera::pixelSize() const { return target ? target->size() : Screen::size(); }

float Camera::aspect() const {
    const Vector2 pixels = pixelSize();
    return aspect_ > 0 ? aspect_ : pixels.x / pixels.y;
}

Matrix4 Camera::MakeProjection() const {
    if (projectionOverride_) return *projectionOverride_;
    if (!orthographic) return glm::perspectiveRH_NO(glm::radians(std::clamp(fieldOfView, 1.0f, 179.0f)), aspect(), std::max(nearPlane, 0.001f), farPlane);
    // Half sizes: a size of 5 with an aspect of 2 shows 20 by 10 units.
    const float height = std::max(orthographicSize, 1e-4f), width = height * aspect();
    return glm::orthoRH_NO(-width, width, -height, height, nearPlane, farPlane);
}

View Camera::MakeView(Vector3 position) const {
    View view;
    const Quaternion back = glm::conjugate(transform().rotation());
    // From right to left: moves the camera to the origin, undoes its rotation, then mirrors z,
    // because view space looks along -z.
    view.worldToView = glm::scale(Matrix4(1), {1, 1, -1}) * glm::mat4_cast(back) * glm::translate(Matrix4(1), -position);
    view.projection = MakeProjection();
    view.position = position;
    view.forward = transform().forward();
    return view;
}

const View& Camera::view() const {
    // The -1 stands for perspective, so switching the kind of projection counts as a change, too.
    const std::array<float, 5> fields{fieldOfView, orthographic ? orthographicSize : -1, nearPlane, farPlane, aspect()};
    const uint32_t version = transform().version();
    if (viewKnown_ && version == seenVersion_ && fields == seenFields_) return view_;
    view_ = MakeView(transform().position());
    if (viewOverride_) view_.worldToView = *viewOverride_;
    view_.Combine();
    viewKnown_ = true;
    seenVersion_ = version;
    seenFields_ = fields;
    return view_;
}

// Leaves the kept view alone and ignores a view matrix set by hand, but uses a projection set by
// hand.
View Camera::ViewFrom(Vector3 position) const {
    View view = MakeView(position);
    view.Combine();
    return view;
}

Vector3 Camera::WorldToScreen(Vector3 point) const { return WorldToViewport(point) * Vector3(pixelSize(), 1); }
Ray Camera::ScreenRay(Vector2 point) const { return ViewportRay(point / pixelSize()); }

// Neither the transform's version nor the compared fields show an override, so the kept view must
// be dropped here.
void Camera::SetViewMatrix(const Matrix4& matrix) {
    viewOverride_ = matrix;
    viewKnown_ = false;
}

void Camera::ResetViewMatrix() {
    viewOverride_.reset();
    viewKnown_ = false;
}

void Camera::SetProjectionMatrix(const Matrix4& matrix) {
    projectionOverride_ = matrix;
    viewKnown_ = false;
}

void Camera::ResetProjectionMatrix() {
    projectionOverride_.reset();
    viewKnown_ = false;
}

Matrix4 Camera::ObliqueMatrix(Vector4 plane) const {
    Matrix4 matrix = projectionMatrix();
    const Vector4 corner = glm::inverse(matrix) * Vector4(Sign(plane.x), Sign(plane.y), 1, 1);
    // The near plane is row 3 plus row 2, so the subtraction below turns it into the given plane.
    // The factor puts the far plane through the corner: w is 1 and row gives 2 there, so the depth
    // is 2 - 1 = 1.
    const Vector4 row = plane * (2 / glm::dot(plane, corner));
    for (int i = 0; i < 4; ++i) matrix[i][2] = row[i] - matrix[i][3];
    return matrix;
}

void Camera::Render() { RenderPass::Draw(*this); }

Camera* Camera::Main() {
    for (Camera* camera : Cameras())
        if (camera->object().tag == "MainCamera") return camera;
    return All().empty() ? nullptr : All()[0];
}

// The reference is to the shared list itself, which OnEnable and OnDisable change: whoever calls
// game code while going through it needs a copy.
const std::vector<Camera*>& Camera::All() {
    std::vector<Camera*>& cameras = Cameras();
    const auto isEarlier = [](const Camera* a, const Camera* b) { return a->order < b->order; };
    // Sorts by insertion: there are few cameras, nearly always in order already, and those of equal order keep their places.
    for (auto at = cameras.begin(); at != cameras.end(); ++at) std::rotate(std::upper_bound(cameras.begin(), at, *at, isEarlier), at, at + 1);
    return cameras;
}

void Camera::OnEnable() { Cameras().push_back(this); }
void Camera::OnDisable() { std::erase(Cameras(), this); }

}  // namespace Engine
