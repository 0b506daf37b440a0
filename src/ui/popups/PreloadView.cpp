/*
 * Picks the background and the logo once at the start, and afterwards only shows the texts and the
 * progress it is given.
 */
#include "ui/popups/PreloadView.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/GamePreset.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::UI {

COMPONENT(PreloadView, Component)

void PreloadView::Start() {
    Log::Info("^^Preload start time:" + Clock::Current().LocalNow().ToText("HH:mm:ss.fff"));
    for (Transform* background : m_BgGroup->children()) background->object().SetActive(background->name() == GamePreset::loadingBackground);
    const char* logo = DataManager::GetLanguageBySystemLanguage() == GameConst::LanguageType::ChineseTraditional ? "LogoTc" : "LogoEn";
    // Comes after the loop, which switches off each direct child that isn't the chosen background
    // and so would hide a logo among them.
    if (Transform* found = m_BgGroup->FindDescendant(logo)) found->object().SetActive(true);
    m_AgeImg->SetActive(true);
}

void PreloadView::SetProgress(float value) { m_ProgressText->text = Format("{0:P0}", value); }

}  // namespace Kestrune::UI
