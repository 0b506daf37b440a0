// The texts that clips of units send to whoever runs the battle.
#pragma once
#include <optional>
#include <string>

#include "config/Names.hpp"
#include "config/tables/StageData.hpp"

namespace Kestrune {

std::optional<AnimationMessage> ReadAnimationMessage(const std::string& evtParam);  // nothing for an empty text, or, logged, a bad one
void PlayFeedbackEffect(const std::string& evtParam);                               // the shake, the sound, the impact

}  // namespace Kestrune
