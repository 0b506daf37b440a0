#include "stage/managers/ObjManagerProxy.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

ObjManagerProxy& ObjManagerProxy::Inst() { /* NOT BUILT YET */
    throw std::logic_error("ObjManagerProxy::Inst");
}
void ObjManagerProxy::Init(BattleUnitManager* unitMgr, BulletManager* bulletMgr, EffectManager* effectMgr, Camera* stageCamera) { /* NOT BUILT YET */
    throw std::logic_error("ObjManagerProxy::Init");
}

}  // namespace Kestrune
