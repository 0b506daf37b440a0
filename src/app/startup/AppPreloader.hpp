// The first thing that runs: shows the loading picture of the scene "Loading" and brings the scene "Start" in beside it.
// All steps of the start report into its progress, until the home screen takes the picture's place.
#pragma once
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/helpers/ProgressCollection.hpp"
#include "ui/popups/PreloadView.hpp"

namespace Kestrune {

class AppPreloader : public Component {
public:
    MEMBER_ENUM(ProgressSegment, MainScene = 1, UI = 2, ItemPool = 3, AudioPool = 4, ShaderWarmup = 5, InitData = 6)

    static AppPreloader* inst() { return instance.get(); }  // null once the home screen shows

    PreloadView& preloadView() const { return *m_PreloadView; }
    // Makes a screen that may come between this picture and the game, such as the age check, only when it is needed.
    template <class View>
    View& Show(const char* screen) {
        return *Clone(*Template::Find(screen), &m_PreloadView->transform().parent()->transform()).template Get<View>();
    }
    IProgressCollection& progressCollection() { return mProgressCollection; }
    void FillProgress();                // the start is complete, even if some step didn't report
    void OfferRetry(Callback<> retry);  // something is missing that the game can't do without

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override { instance = this; }
    void Start() override;
    void Update() override;

private:
    Routine LoadStart();
    void Retry();

    static inline Ref<AppPreloader> instance;
    Ref<PreloadView> m_PreloadView;
    Ref<Button> m_RetryBtn;
    Callback<> retry;
    ProgressCollection mProgressCollection;
    FIELDS(m_PreloadView, m_RetryBtn)
};

}  // namespace Kestrune
