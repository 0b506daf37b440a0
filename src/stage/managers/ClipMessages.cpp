/*
 * Parses the JSON texts of clip events into records and, for feedback, plays what the record asks
 * for through the EffectPlayer. Both readers share one template, so a bad text is logged and
 * dropped instead of throwing into the caller.
 */
#include "stage/managers/ClipMessages.hpp"

#include "battle/units/FeedbackEffect.hpp"
#include "stage/managers/EffectPlayer.hpp"

namespace Kestrune {

namespace {

template <class T>
std::optional<T> Read(const std::string& text, const char* error) {
    // An empty text means that the event carries no message, so nothing is logged.
    if (text.empty()) return std::nullopt;
    T record;
    try {
        FromJsonText(record, text);
    } catch (const JsonError&) {
        Log::Error(error);
        return std::nullopt;
    }
    return record;
}

}  // namespace

std::optional<AnimationMessage> ReadAnimationMessage(const std::string& evtParam) {
    return Read<AnimationMessage>(evtParam, "<color=red>Animation event format error.</color>");
}

void PlayFeedbackEffect(const std::string& evtParam) {
    const auto feedback = Read<FeedbackEffect>(evtParam, "<color=red>Feedback effect event format error.</color>");
    if (!feedback) return;
    EffectPlayer& effects = EffectPlayer::Inst();
    // The three parts are independent: a record may ask for a sound alone, and an empty soundClip
    // means none.
    if (feedback->useCameraShake) effects.CameraShake(feedback->cameraShakeDuration, feedback->cameraShakeLevel);
    if (feedback->useTapticEngine) effects.TapticEngineImpact(feedback->tapticImpact);
    if (!feedback->soundClip.empty()) effects.PlaySingleSoundByClipName(feedback->soundClip, true);
}

}  // namespace Kestrune
