// Lets one camera draw what another one sees.
#pragma once
#include "engine/graphics/Camera.hpp"

class CameraCullingFixer : public Engine::Component {
public:
    void Update() override;
    void OnDisable() override;

private:
    Engine::Ref<Engine::Camera> mainCamera, cullingCamera;
    FIELDS(mainCamera, cullingCamera)
};
