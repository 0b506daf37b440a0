#include "foundation/camera/CameraCullingFixer.hpp"

COMPONENT(CameraCullingFixer, Engine::Component)

void CameraCullingFixer::Update() { mainCamera->SetCullingMatrix(cullingCamera->cullingMatrix()); }

void CameraCullingFixer::OnDisable() {
    if (mainCamera) mainCamera->ResetCullingMatrix();
}
