// In place of an advertisement where there is none: a marked test picture over the whole screen, with a countdown.
// The reward is earned when the countdown has ended; closing it earlier earns nothing.
#pragma once
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "services/ads/AdService.hpp"

namespace Kestrune {

class SampleVideo : public RewardVideo {
public:
    explicit SampleVideo(RewardVideoListener& listener) : listener_(listener) {}
    void Load() override;
    void Show() override;

private:
    static Routine Load(Ref<SampleVideo> video);
    static Routine Show(Ref<SampleVideo> video);

    RewardVideoListener& listener_;
};

// The picture itself: screens/SampleVideoView.
class SampleVideoView : public Component {
public:
    static constexpr int32_t seconds = 5;

    Event<> onEarned;
    Event<> onClosed;

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;      // the countdown, on the device's time: the game's stands still
    void LateUpdate() override;  // the back key closes this view, and nothing below it

private:
    void Close();
    void ShowRest(float rest);

    Ref<Image> m_CountdownRing;
    Ref<Text> m_CountdownText;
    Ref<TextLocalization> m_RewardText, m_DoneText;
    Ref<Button> m_CloseBtn;
    float passed = 0;
    FIELDS(m_CountdownRing, m_CountdownText, m_RewardText, m_DoneText, m_CloseBtn)
};

}  // namespace Kestrune
