// The surface of a map's water. It lies in the map's scene and draws what is below it, or mirrors what is above, into a texture
// that its material bends by the waves. The map tells it how fast the ground passes, so that the waves keep to their place, and
// darkens it when the last boss comes.
#pragma once
#include <cstdint>
#include <memory>

#include "config/Names.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/graphics/Renderer.hpp"

namespace Kestrune {

class BVDayWater : public Component {
public:
    MEMBER_ENUM(WaterMode, Simple, Reflective, Refractive)

    float waterRelativeSpeedY = 0;  // of the ground; set by the map each frame
    void DoFogFadeAnim();

    WaterMode GetWaterMode() const { return std::min(m_HardwareWaterSupport, waterMode); }
    WaterMode FindHardwareWaterSupport() const;  // what the material can show
    static Matrix4 CalculateReflectionMatrix(const Plane& plane);

    // --- Hooks ---------------------------------------------------------------------------------------
    void Start() override;
    void Update() override;
    void OnDisable() override;

private:
    // A camera and a texture for each way to look at the water.
    struct Mirror {
        OrderedMap<uint32_t, Ref<Camera>> cameras;  // by the camera that sees the water
        std::shared_ptr<RenderTexture> texture;
    };

    void OnWillDraw(Camera& camera);
    Camera& CreateWaterObjects(Mirror& mirror, const Camera& current, Vector2 size);
    static void UpdateCameraModes(const Camera& source, Camera& target);
    void DrawRefraction(const Camera& camera, Material& material);
    void DrawReflection(const Camera& camera, Material& material);
    Vector4 CameraSpacePlane(const Camera& camera) const;

    WaterMode waterMode = WaterMode::Refractive;
    Vector2 renderTextureSize{600, 800};  // of the refraction
    int32_t textureSize = 512;            // of the reflection, which is square
    float clipPlaneOffset = 0.07f;
    uint32_t reflectLayers = 0xFFFFFFFF, refractLayers = 0xFFFFFFFF;
    Ref<Light> m_WaterLight;
    Vector3 waterFlashDir{0, -1, 0};  // the direction of the light if there is no m_WaterLight
    bool userWaterFog = false;        // below the surface there is a fog of its own
    Color fogColor{0.1f, 0.2f, 0.3f};
    float fogStart = 0, fogEnd = 100;
    bool testFogAnim = false;  // the water darkens as soon as the scene starts
    float fogAnimTime = 2, fogAnimEndValue = 50;
    FIELDS(waterMode, renderTextureSize, textureSize, clipPlaneOffset, reflectLayers, refractLayers, m_WaterLight, waterFlashDir, userWaterFog, fogColor, fogStart,
           fogEnd, testFogAnim, fogAnimTime, fogAnimEndValue)
    OPTIONAL(m_WaterLight)

    Ref<Renderer> waterRenderer;
    WaterMode m_HardwareWaterSupport = WaterMode::Refractive;
    Mirror refraction, reflection;
    Vector4 offsetClamped{0};
    static inline bool s_InsideWater = false;  // true while one of the water's own views is drawn, which shows no water
};

}  // namespace Kestrune
