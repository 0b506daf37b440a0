#include "app/ScreenSample.hpp"

#include "config/DataManager.hpp"

namespace Kestrune {

COMPONENT(ScreenSample, Component)

void ScreenSample::Start() { StartRoutine(Load()); }

Routine ScreenSample::Load() {
    DataManager& data = DataManager::Instance();
    co_await data.InitConfigs(nullptr, 0);
    data.SetCurrLanguage(language.empty() ? "en" : language);
    m_Screens->object().SetActive(true);
    if (!m_Preview || !m_Fighter) co_return;
    const Vector2 size = m_Fighter->rect().size() / Canvas::unitsPerPixel();
    m_Preview->target = RenderTexture::Create(int(size.x), int(size.y), 4);
    m_Fighter->OverrideTexture = m_Preview->target;
}

}  // namespace Kestrune
