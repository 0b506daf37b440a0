/*
 * Draws the water of a map in two parts. Update moves the waves by writing offsets into the
 * material each frame, while OnWillDraw runs before a camera draws the surface and first renders
 * the view below or above it into a texture. The views come from helper cameras, kept for each
 * watching camera and set up afresh from it at each draw. OnDisable destroys them, and the next
 * draw makes new ones.
 */
#include "stage/map/BVDayWater.hpp"

#include <cmath>

#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Shader.hpp"

namespace Kestrune {

COMPONENT(BVDayWater, Component)

namespace {

// Taken out of both views' layer masks, so the water is not drawn into its own texture: bit 4 is
// 16, and a mask of 0xFFFFFFFF becomes 0xFFFFFFEF.
constexpr int waterLayer = 4;
constexpr float belowTheFight = 14.6f;  // the view through the water begins this far from the camera, so that it shows nothing that flies

// Sets the engine's fog, and restores the old one at its end.
class FogBelow {
public:
    FogBelow(Color color, float start, float end) {
        Environment& now = Environment::Current();
        now.fog = true;
        now.fogColor = color;
        now.fogStart = start;
        now.fogEnd = end;
    }
    ~FogBelow() { Environment::Current() = before; }

private:
    // Copied before the constructor's body runs, so it holds the environment as it was. The
    // destructor puts all of it back, not just the fog.
    Environment before = Environment::Current();
};

}  // namespace

void BVDayWater::Start() {
    waterRenderer = Get<Renderer>();
    if (waterRenderer) waterRenderer->onBeforeDraw.AddListener(this, &BVDayWater::OnWillDraw);
    if (testFogAnim) DoFogFadeAnim();
}

void BVDayWater::OnDisable() {
    for (Mirror* mirror : {&refraction, &reflection}) {
        // The cameras are objects of their own and have to be destroyed; emptying the mirror then
        // drops its texture and the stale entries.
        for (const auto& [id, camera] : mirror->cameras)
            if (camera) Destroy(&camera->object());
        *mirror = {};
    }
}

void BVDayWater::DoFogFadeAnim() {
    const auto step = [self = Ref<BVDayWater>(this)](float value) { self->fogEnd = value; };
    // Starts from the water's own fog if it has one, else from the scene's, so the darkening
    // begins at what is seen now.
    Tween::Value(userWaterFog ? fogEnd : Environment::Current().fogEnd, fogAnimEndValue, fogAnimTime, step).SetOwner(*this);
}

// --- The waves -----------------------------------------------------------------------------------------

void BVDayWater::Update() {
    if (!waterRenderer || !waterRenderer->material) return;
    Material& material = *waterRenderer->material;
    const float scale = material.GetNumber("_WaveScale");
    const Vector4 speeds = material.GetVector("WaveSpeed") + Vector4(0, waterRelativeSpeedY, 0, waterRelativeSpeedY);
    const Vector4 scales(scale, scale, scale * 0.4f, scale * 0.45f);
    // Whole units are dropped from each step, so 1.3 adds 0.3 and 0.7 adds -0.3. The waves must
    // therefore repeat at every whole offset.
    for (int i = 0; i < 4; ++i) offsetClamped[i] += float(std::remainder(double(Time::deltaTime()) * double(speeds[i] * scales[i]), 1.0));
    material.SetVector("_WaveOffset", offsetClamped);
    material.SetVector("_WaveScale4", scales);
    const Vector3 light = m_WaterLight ? m_WaterLight->transform().forward() : waterFlashDir;
    material.SetVector("_LightDir", Vector4(transform().rotation() * -light, 0));
}

// --- What is seen in the water ---------------------------------------------------------------------------

BVDayWater::WaterMode BVDayWater::FindHardwareWaterSupport() const {
    if (!waterRenderer || !waterRenderer->material) return WaterMode::Simple;
    const std::string_view mode = waterRenderer->material->GetTag("WATERMODE");
    // A missing or unknown tag counts as Simple, which needs no extra view.
    return mode == "Refractive" ? WaterMode::Refractive : mode == "Reflective" ? WaterMode::Reflective : WaterMode::Simple;
}

void BVDayWater::OnWillDraw(Camera& camera) {
    // The flag is exchanged last, so that the other early returns leave it alone. It is shared by
    // all waters: a nested call finds it set and leaves, and the outer call clears it at the end.
    // A return added in between would stop all water views for good.
    if (!isActiveAndEnabled() || !waterRenderer || !waterRenderer->material || std::exchange(s_InsideWater, true)) return;
    m_HardwareWaterSupport = FindHardwareWaterSupport();
    // The lesser of what the material shows and what is set, which relies on the order of the
    // enum: Reflective support with Refractive set gives Reflective.
    const WaterMode mode = GetWaterMode();
    Guard("water", [&] {
        if (mode == WaterMode::Refractive) DrawRefraction(camera, *waterRenderer->material);
        if (mode == WaterMode::Reflective) DrawReflection(camera, *waterRenderer->material);
    });
    Shader::SetGlobalKeyword("WATER_SIMPLE", mode == WaterMode::Simple);
    Shader::SetGlobalKeyword("WATER_REFLECTIVE", mode == WaterMode::Reflective);
    Shader::SetGlobalKeyword("WATER_REFRACTIVE", mode == WaterMode::Refractive);
    s_InsideWater = false;
}

// Cameras are kept by watcher, but the texture is one for the whole mirror, so it holds the view
// of whichever camera was served last.
Camera& BVDayWater::CreateWaterObjects(Mirror& mirror, const Camera& current, Vector2 size) {
    if (!mirror.texture) mirror.texture = RenderTexture::Create(int(size.x), int(size.y));
    mirror.texture->Resize(int(size.x), int(size.y));
    // A reference to the map's own slot, so the camera made below is stored by the assignment.
    Ref<Camera>& view = mirror.cameras[current.object().id()];
    if (!view) {
        const char* name = &mirror == &refraction ? "Water Refr Camera id{0} for {1}" : "Water Refl Camera id{0} for {1}";
        view = &SceneObject::Create(Format(name, object().id(), current.object().id()), &transform()).Add<Camera>();
        view->SetEnabled(false);  // it draws only when Render is called
        view->shadows = false;
    }
    // Overwrites the helper's planes and background at each draw, so callers must make their own
    // changes after this call.
    UpdateCameraModes(current, *view);
    view->target = mirror.texture;
    return *view;
}

void BVDayWater::UpdateCameraModes(const Camera& source, Camera& target) {
    target.clearing = source.clearing;
    target.background = source.background;
    target.farPlane = source.farPlane;
    target.nearPlane = source.nearPlane;
    target.orthographic = source.orthographic;
    target.fieldOfView = source.fieldOfView;
    target.SetAspect(source.aspect());
    target.orthographicSize = source.orthographicSize;
}

void BVDayWater::DrawRefraction(const Camera& camera, Material& material) {
    Camera& view = CreateWaterObjects(refraction, camera, renderTextureSize);
    view.layerMask = refractLayers & ~(1u << waterLayer);
    view.nearPlane = belowTheFight;
    view.transform().SetPositionAndRotation(camera.transform().position(), camera.transform().rotation());
    // Lives until the function ends, so the fog still holds during Render; declared inside the if,
    // it would be undone before.
    std::optional<FogBelow> fog;
    if (userWaterFog) {
        fog.emplace(fogColor, fogStart, fogEnd);
        view.background = fogColor;  // where there is no ground
    }
    view.Render();
    material.SetTexture("_RefractionTex", refraction.texture);
}

void BVDayWater::DrawReflection(const Camera& camera, Material& material) {
    const Vector3 normal = transform().up();
    // A point p lies on the plane when dot(normal, p) + distance is 0. Level water at height 2
    // with an offset of 0.07 gives a distance of -2.07.
    const Matrix4 mirrored = CalculateReflectionMatrix({normal, -glm::dot(normal, transform().position()) - clipPlaneOffset});
    Camera& view = CreateWaterObjects(reflection, camera, Vector2(float(textureSize)));
    view.layerMask = reflectLayers & ~(1u << waterLayer);
    const Vector3 look = camera.transform().euler();  // bullets and pickups turn to the camera that sees them
    view.transform().SetPositionAndRotation(Vector3(mirrored * Vector4(camera.transform().position(), 1)), FromEuler({-look.x, look.y, look.z}));
    // The world is mirrored first and then seen through the watcher's own view, so the picture
    // lines up with the water on screen.
    view.SetViewMatrix(camera.viewMatrix() * mirrored);
    // The camera is kept between draws and still has the slanted projection of the last one, so it
    // goes back to the plain one before a new one is derived.
    view.ResetProjectionMatrix();
    // Makes the water's surface the near plane, so that what lies below it stays out of the mirror
    // image.
    view.SetProjectionMatrix(view.ObliqueMatrix(CameraSpacePlane(view)));
    view.SetCullingMatrix(camera.projectionMatrix() * view.viewMatrix());
    view.Render();
    material.SetTexture("_ReflectionTex", reflection.texture);
}

// Takes twice the distance from the plane off each point, which needs a normal of length 1. With
// normal (0, 1, 0) and distance -2.07, a height of 5 becomes -5 + 4.14 = -0.86.
Matrix4 BVDayWater::CalculateReflectionMatrix(const Plane& plane) {
    Matrix4 matrix(1);
    for (int column = 0; column < 3; ++column)
        for (int row = 0; row < 3; ++row) matrix[column][row] -= 2 * plane.normal[column] * plane.normal[row];
    matrix[3] = Vector4(plane.normal * (-2 * plane.distance), 1);
    return matrix;
}

// The water's surface, as the camera sees it.
Vector4 BVDayWater::CameraSpacePlane(const Camera& camera) const {
    const Matrix4& toCamera = camera.viewMatrix();
    // The point has w = 1 so that it is moved as well as turned; the normal below has w = 0 and is
    // only turned.
    const Vector3 point(toCamera * Vector4(transform().position() + transform().up() * clipPlaneOffset, 1));
    const Vector3 normal = Normalize(Vector3(toCamera * Vector4(transform().up(), 0)));
    return Vector4(normal, -glm::dot(point, normal));
}

}  // namespace Kestrune
