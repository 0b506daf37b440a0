/*
 * Stands in for a rewarded video without contacting an ad network. Load reports loaded and then
 * cached, one frame apart. Show waits a frame, clones the view's prefab and connects its two
 * events straight to the listener, so the video takes no further part. The view then adds up
 * unscaled time, reports the reward once and reports closing separately.
 */
#include "services/ads/SampleVideo.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/framework/RoutineStarter.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

COMPONENT(SampleVideoView, Component)

using Tillgrove::Common::RoutineStarter;

void SampleVideo::Load() { RoutineStarter::StartRoutine(Load(Ref<SampleVideo>(this))); }

void SampleVideo::Show() { RoutineStarter::StartRoutine(Show(Ref<SampleVideo>(this))); }

// The video may be gone after a wait, so the Ref is tested anew before each report.
Routine SampleVideo::Load(Ref<SampleVideo> video) {
    co_await NextFrame();
    if (video) video->listener_.OnRewardAdLoaded();
    co_await NextFrame();
    if (video) video->listener_.OnRewardAdCached();
}

Routine SampleVideo::Show(Ref<SampleVideo> video) {
    co_await NextFrame();
    if (!video) co_return;
    RewardVideoListener& listener = video->listener_;
    SceneObject* picture = ResourceManager::LoadPrefab("Prefabs/screens/SampleVideoView");
    if (!picture) {
        listener.OnRewardAdError(404, "no picture to show");
        co_return;
    }
    auto* view = Clone(*picture).Get<SampleVideoView>();
    view->onEarned.AddListener(&listener, &RewardVideoListener::onRewardAdExpose);
    view->onClosed.AddListener(&listener, &RewardVideoListener::OnRewardAdClose);
    listener.OnRewardAdShow();
}

void SampleVideoView::Awake() {
    m_CloseBtn->onClick.AddListener(this, &SampleVideoView::Close);
    ShowRest(seconds);
}

void SampleVideoView::Update() {
    // Stops the count once it is full, so onEarned fires a single time although the view stays
    // open.
    if (passed >= seconds) return;
    passed += Time::unscaledDeltaTime();
    ShowRest(std::max(0.f, seconds - passed));
    if (passed >= seconds) onEarned.Invoke();
}

void SampleVideoView::LateUpdate() {
    if (Input::WasBackPressed()) Close();
}

void SampleVideoView::ShowRest(float rest) {
    // With 2.5 of 5 seconds left the ring is half full and the text, rounded up, shows 3.
    m_CountdownRing->fillAmount = rest / seconds;
    m_CountdownText->text = std::to_string(int32_t(std::ceil(rest)));
    m_RewardText->SetDynamic(int32_t(std::ceil(rest)));
    m_RewardText->object().SetActive(rest > 0);
    m_DoneText->object().SetActive(rest <= 0);
}

void SampleVideoView::Close() {
    Destroy(&object());
    onClosed.Invoke();
}

}  // namespace Kestrune
