// Follows the motion of another object from where both are when it is switched on.
#pragma once
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

class TransformSyncFollow : public Engine::Component {
public:
    void OnEnable() override;
    void Update() override;

private:
    bool isLocal = false;
    bool posX = true, posY = true, posZ = true;  // which axes follow
    Engine::Ref<Engine::Transform> source;
    std::vector<Engine::Ref<Engine::Transform>> rotationSync;  // turned like the source when it is switched on
    FIELDS(isLocal, posX, posY, posZ, source, rotationSync)

    Engine::Vector3 posPre{0};
};
