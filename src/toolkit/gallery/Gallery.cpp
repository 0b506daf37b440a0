/*
 * Loads the configs, picks the system's language and starts the music, then answers the page's
 * buttons and the clip's Blast calls with sounds, camera shakes and texts. Load waits for the
 * configs before it touches languages or sounds, since both depend on them.
 */
#include "toolkit/gallery/Gallery.hpp"

#include "config/DataManager.hpp"
#include "engine/core/Time.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/framework/EventCenter.hpp"

namespace Kestrune {

COMPONENT(Gallery, Component)

void Gallery::Start() {
    // Update and Blast use shake without a check, so the main camera must carry a CameraShake.
    shake = Camera::Main()->Get<CameraShake>();
    StartRoutine(Load());
}

void Gallery::Update() { shake->UpdateTime(Time::deltaTime()); }

Routine Gallery::Load() {
    DataManager& data = DataManager::Instance();
    co_await data.InitConfigs(nullptr, 0);
    data.SetCurrLanguage(DataManager::GetLanguageBySystemLanguage());
    ShowLanguage();
    AudioManager* sounds = AudioManager::Instance();
    co_await sounds->InitAsync(&data.otherConfig->soundDic, nullptr, 0);
    sounds->PlayMusic("Sound/music_coast", true);
}

// --- Explosions --------------------------------------------------------------------------------------

void Gallery::Blast(int32_t level) {
    const auto strength = CameraShakeLevel(level);
    shake->Play(0.2f * float(level), strength);
    // Levels from 4 up sound big, 2 and 3 medium, and 1 small.
    AudioManager::Instance()->PlaySingleSound(level > 3 ? "Sound/explosion_big" : level > 1 ? "Sound/explosion_medium" : "Sound/explosion_small", true);
    // Only level 1 counts as a new wave; wave is raised before it is passed, so the first one
    // shows 1.
    if (level == 1) m_Wave->SetKeyAndParams("battle_wave_count", true, ++wave, 10);
}

// What a hundred hits in a second sound like.
void Gallery::UI_Hits() { StartRoutine(Hit(100)); }

Routine Gallery::Hit(int32_t count) {
    for (int32_t i = 0; i < count; ++i) {
        AudioManager::Instance()->PlaySingleSound(i % 3 ? "Sound/hit_blast" : "Sound/hit_shield", false);
        // Waiting after odd numbers only gives two sounds a frame, so 100 hits spread over 50
        // waits.
        if (i % 2) co_await NextFrame();
    }
}

// --- Languages ---------------------------------------------------------------------------------------

void Gallery::UI_SwitchLanguage() {
    DataManager& data = DataManager::Instance();
    const std::vector<std::string>& ids = data.GetLanguageIds();
    const size_t next = size_t(data.GetLanguageIndex(data.CurrLanguage())) + 1;
    // After the last language the round goes on at index 1, not 0: with four ids it runs 1, 2, 3,
    // 1. The list therefore needs at least two entries.
    data.SetCurrLanguage(next < ids.size() ? ids[next] : ids[1]);
    ShowLanguage();
}

void Gallery::ShowLanguage() {
    const DataManager& data = DataManager::Instance();
    EventCenter::OnChangeLanguage.Invoke();
    // The index comes from the list of ids, so the names must stand in the same order.
    m_Language->text = data.GetLanguageNames()[size_t(data.GetLanguageIndex(data.CurrLanguage()))];
}

}  // namespace Kestrune
