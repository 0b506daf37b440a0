/*
 * Starts a tween to endRotatetion whenever the component is enabled.
 */
#include "toolkit/helpers/RotateAnim.hpp"

#include "engine/animation/Tween.hpp"

COMPONENT(RotateAnim, Engine::Component)

void RotateAnim::OnEnable() { Engine::Tween::Rotate(transform(), endRotatetion, animTime).SetEase(ease); }
