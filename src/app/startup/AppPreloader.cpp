#include "app/startup/AppPreloader.hpp"

#include <utility>

#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/AnalyticsProxy.hpp"

namespace Kestrune {

COMPONENT(AppPreloader, Component)

namespace {

// How far each step moves the bar.
constexpr std::pair<AppPreloader::ProgressSegment, float> segments[] = {
    {AppPreloader::ProgressSegment::MainScene, 2.f},  {AppPreloader::ProgressSegment::UI, 1.5f},           {AppPreloader::ProgressSegment::ItemPool, 0.5f},
    {AppPreloader::ProgressSegment::AudioPool, 0.5f}, {AppPreloader::ProgressSegment::ShaderWarmup, 4.5f}, {AppPreloader::ProgressSegment::InitData, 1.f}};

}  // namespace

void AppPreloader::Start() {
    for (const auto& [segment, weight] : segments) mProgressCollection.RegisterSegment(int32_t(segment), weight);
    m_RetryBtn->onClick.AddListener(this, &AppPreloader::Retry);
    FrameLoop::targetFrameRate = 0;  // nothing moves that would need the display's pace
    StartRoutine(LoadStart());
}

void AppPreloader::Update() { m_PreloadView->SetProgress(mProgressCollection.GetTotalProgress()); }

void AppPreloader::FillProgress() {
    for (const auto& [segment, weight] : segments) mProgressCollection.SetProgress(int32_t(segment), 1);
}

void AppPreloader::OfferRetry(Callback<> again) {
    retry = std::move(again);
    m_PreloadView->SetLoadingHintText(TextLocalization::GetLocalization("loading_failed"));
    m_RetryBtn->object().SetActive(true);
}

void AppPreloader::Retry() {
    m_RetryBtn->object().SetActive(false);
    retry();
}

Routine AppPreloader::LoadStart() {
    AnalyticsProxy::TrackByEngine("Preload Start");
    const auto load = Scene::LoadBeside("Start");
    while (!load->done) {
        mProgressCollection.SetProgress(int32_t(ProgressSegment::MainScene), load->progress);
        co_await NextFrame();
    }
    mProgressCollection.SetProgress(int32_t(ProgressSegment::MainScene), 1);
    AnalyticsProxy::TrackByEngine("Preload End");
}

}  // namespace Kestrune
