/*
 * Keeps the single proxy through which battle objects reach a stage's managers, and lets Init
 * exchange all its targets together when another stage takes over.
 */
#include "stage/managers/ObjManagerProxy.hpp"

#include "engine/graphics/Camera.hpp"

namespace Kestrune {

ObjManagerProxy& ObjManagerProxy::Inst() {
    static ObjManagerProxy& instance = *new ObjManagerProxy;
    return instance;
}

void ObjManagerProxy::Init(BattleUnitManager* unitMgr, BulletManager* bulletMgr, EffectManager* effectMgr, Camera* stageCamera) {
    this->unitMgr = unitMgr;
    this->bulletMgr = bulletMgr;
    this->effectMgr = effectMgr;
    mainCamera = stageCamera;
}

}  // namespace Kestrune
