/*
 * Puts a text at a point, lifts it by flyDist and then destroys its own object, so each instance
 * serves one showing.
 */
#include "app/screens/battle/hud/MissInfo.hpp"

#include "engine/animation/Tween.hpp"

namespace Kestrune::UI {

COMPONENT(MissInfo, Component)

void MissInfo::Show(float x, float y, std::string text) {
    infoText->text = std::move(text);
    transform().SetLocalPosition({x, y, 0});
    Tween::LocalMoveY(transform(), y + flyDist, duration).OnComplete(this, &MissInfo::Close);
}

}  // namespace Kestrune::UI
