// The fighter that turns on the hangar's screens: a camera of its own draws it into a picture. There is one, on ui/Preview,
// and it isn't active until a screen needs it.
//   preview->Active();
//   m_FighterGraphic->OverrideTexture = preview->SetRenderTexture(int(rect.width), int(rect.height));
//   preview->Refresh(fighterId);
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune::UI {

class PreviewGenerator : public Component {
public:
    void Init();  // shows the fighter in use
    void Refresh(int32_t fighterId);
    void Show(std::string_view previewName);                                 // a template of ui/3DUnit; empty: nothing
    std::shared_ptr<RenderTexture> SetRenderTexture(int width, int height);  // made at the first call, in the size given there

    void Active();
    void Deactive();
    void FreeMemory();  // 40 MB on the graphics card, until a screen needs it again

private:
    void TakeTemplate();  // screens may need it before Awake
    void DestroyTarget() { Destroy(m_CurPlayer); }

    Ref<Camera> m_RTCamera;
    Ref<Transform> m_PlayerRoot;  // its first child is a sample, and stands as all fighters will
    FIELDS(m_RTCamera, m_PlayerRoot)

    Ref<SceneObject> m_CurPlayer;
    Vector3 place_{0}, scale_{1};
    Quaternion turn_ = noRotation;
    Environment environmentBefore_;
    bool isTaken_ = false, isOn_ = false;
};

}  // namespace Kestrune::UI
