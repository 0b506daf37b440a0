// The page that shows the services at work: explosions that are heard and felt, music,
// and texts in every language. Its template is gallery/Services.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/camera/CameraShake.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

class Gallery : public Component {
public:
    void Start() override;
    void Update() override;

    void Blast(int32_t level);  // called by the clip that plays with the explosions; level: a CameraShakeLevel
    void UI_SwitchLanguage();
    void UI_Hits();
    void UI_OpenPage() { m_Page->object().SetActive(true); }
    void UI_ClosePage() { m_Page->object().SetActive(false); }

private:
    Routine Load();  // texts, sounds, music
    Routine Hit(int32_t count);
    void ShowLanguage();

    Ref<TextLocalization> m_Wave;
    Ref<Text> m_Language;
    Ref<Canvas> m_Page;
    Ref<CameraShake> shake;
    int32_t wave = 0;
    FIELDS(m_Wave, m_Language, m_Page)
    MESSAGES(Blast, UI_SwitchLanguage, UI_Hits, UI_OpenPage, UI_ClosePage)
};

}  // namespace Kestrune
