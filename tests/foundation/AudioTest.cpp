// Who is heard when much happens at once, and what plays sounds.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "PassTime.hpp"
#include "config/GameConst.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/helpers/ProgressCollection.hpp"

using namespace Kestrune;

namespace {

class AudioTest : public testing::Test {
protected:
    AudioTest() {
        FrameLoop::SetDrawing(false);
        SceneObject::Create("AudioManager").Add<AudioManager>();
    }
    ~AudioTest() override {
        Scheduler::StopAll();
        Scene::UnloadAll();
    }

    AudioManager& Sounds() { return *AudioManager::Instance(); }
    void Init(const OrderedMap<int32_t, SoundTemplate>* sounds = nullptr) {
        for (const RoutineRef running = Scheduler::Start(Sounds().InitAsync(sounds, &progress, 4)); running;) FrameLoop::Step();
    }
    static std::shared_ptr<SoundClip> Clip(float seconds) { return std::make_shared<SoundClip>("clip", seconds); }
    // Which of the clips are heard.
    std::string Heard(const std::vector<std::shared_ptr<SoundClip>>& clips) {
        std::string heard;
        for (const AudioSource* source : Sounds().object().AllBelow<AudioSource>())
            for (size_t i = 0; i < clips.size(); ++i)
                if (source->clip == clips[i] && source->isPlaying()) heard += char('a' + i);
        std::sort(heard.begin(), heard.end());
        return heard;
    }

    ProgressCollection progress;
};

TEST_F(AudioTest, ThereAreChannelsAfterLoading) {
    const OrderedMap<int32_t, SoundTemplate> table{{1, {1, "Sound/tap", 1}}, {2, {2, "Sound/none", 1}}};
    const std::shared_ptr<SoundClip> early = Clip(1);
    Sounds().PlaySingleSound(early);
    Sounds().PlaySingleSound("Sound/tap", true);
    EXPECT_EQ(Heard({early, Sounds().GetAudioClip("Sound/tap")}), "");

    progress.RegisterSegment(4, 1);
    Init(&table);
    EXPECT_EQ(progress.GetTotalProgress(), 1);
    EXPECT_EQ(Sounds().object().AllBelow<AudioSource>().size(), 1u + GameConst::SINGLE_AUDIO_SOURCE_MAX + GameConst::MULTIPLE_AUDIO_SOURCE_MAX);
    EXPECT_EQ(Sounds().GetAudioClip("Sound/none"), nullptr);
    EXPECT_EQ(Sounds().PlayMultipleSound("Sound/none", nullptr), nullptr);

    const Ref<SceneObject> second = &SceneObject::Create("AudioManager");
    second->Add<AudioManager>();
    EXPECT_FALSE(second) << "the first one stays, with its channels";
}

TEST_F(AudioTest, FiveSoundsAtATime) {
    Init();
    std::vector<std::shared_ptr<SoundClip>> clips;
    for (int i = 0; i < 7; ++i) clips.push_back(Clip(1));
    for (int i = 0; i < 5; ++i) Sounds().PlaySingleSound(clips[size_t(i)]);
    EXPECT_EQ(Heard(clips), "abcde");
    const std::shared_ptr<SoundClip> hit = Sounds().GetAudioClip("Sound/hit_blast");
    Sounds().PlaySingleSound("Sound/hit_blast", false);
    EXPECT_EQ(Heard({hit}), "") << "an ordinary one is dropped";
    Sounds().PlaySingleSound("Sound/hit_blast", true);
    EXPECT_EQ(Heard({hit}), "a");
    EXPECT_EQ(Heard(clips), "bcde") << "one with priority takes the place of the oldest";
    Sounds().PlaySingleSound(clips[5]);
    EXPECT_EQ(Heard(clips), "cdef");

    PassSeconds(1.1f);
    Sounds().PlaySingleSound("Sound/hit_blast", false);
    EXPECT_EQ(Heard({hit}), "a") << "channels come back by themselves";
    Sounds().SetSoundIsOn(false);
    EXPECT_EQ(Heard({hit}), "a") << "what plays goes on";
    Sounds().PlaySingleSound(clips[6]);
    EXPECT_EQ(Heard(clips), "");
}

TEST_F(AudioTest, EqualSoundsAtOnceAreAllHeard) {
    Init();
    const std::shared_ptr<SoundClip> hit = Sounds().GetAudioClip("Sound/hit_blast");
    for (int i = 0; i < 3; ++i) Sounds().PlaySingleSound("Sound/hit_blast", false);
    EXPECT_EQ(Heard({hit}), "aaa");
    for (int i = 0; i < 4; ++i) Sounds().PlaySingleSound("Sound/hit_blast", false);
    EXPECT_EQ(Heard({hit}), "aaaaa");

    const AudioSource* first = Sounds().PlayMultipleSound("Sound/shot_heavy", nullptr);
    const AudioSource* second = Sounds().PlayMultipleSound("Sound/shot_heavy", nullptr);
    EXPECT_TRUE(first && second && first != second);
}

TEST_F(AudioTest, AKeptChannelRingsOutAfterItWasHandedBack) {
    Init();
    AudioSource* channel = Sounds().PlayMultipleSound("Sound/shot_heavy", nullptr);
    PassSeconds(0.05f);
    EXPECT_EQ(Sounds().PlayMultipleSound("Sound/shot_heavy", channel), channel);
    Sounds().DespawnMultipleAudioSource(channel);
    Sounds().DespawnMultipleAudioSource(channel);
    Sounds().DespawnMultipleAudioSource(nullptr);
    for (const char* clip : {"shot_main", "shot_side", "shot_laser", "shot_missile"})
        EXPECT_NE(Sounds().PlayMultipleSound(std::string("Sound/") + clip, nullptr), channel) << clip;
    EXPECT_TRUE(channel->isPlaying());
    EXPECT_EQ(Sounds().PlayMultipleSound("Sound/shot_main", nullptr), channel) << "the one that has been free longest is next, all others are in use";
    channel->loop = true;
    Sounds().DespawnMultipleAudioSource(channel);
    EXPECT_FALSE(channel->isPlaying());

    channel = Sounds().PlayMultipleSound("Sound/shot_side", nullptr);
    Sounds().SetSoundIsOn(false);
    EXPECT_EQ(Sounds().PlayMultipleSound("Sound/shot_side", channel), nullptr);
}

// Sounds are decoded beside the game when they are first due, some longer than others.
TEST_F(AudioTest, AKeptChannelPlaysWhatWasAskedForLast) {
    ASSERT_TRUE(Audio::Open());
    Init();
    const std::shared_ptr<SoundClip> slow = Sounds().GetAudioClip("Sound/explosion_huge"), ready = Sounds().GetAudioClip("Sound/shot_heavy");
    ready->Prepare();
    AudioSource* channel = Sounds().PlayMultipleSound("Sound/explosion_huge", nullptr);
    AudioSource* left = Sounds().PlayMultipleSound("Sound/explosion_huge", nullptr);
    Sounds().PlayMultipleSound("Sound/shot_heavy", channel);
    Sounds().DespawnMultipleAudioSource(left);
    while (!slow->ReadAhead()) FrameLoop::Step();
    FrameLoop::Step();
    EXPECT_EQ(channel->clip, ready);
    EXPECT_TRUE(left->isPlaying()) << "it rings out";
    Audio::Close();
}

TEST_F(AudioTest, TheMusicSwitch) {
    const auto* music = Sounds().Get<AudioSource>();
    Sounds().SetMusicIsOn(false);
    Sounds().PlayMusic("Sound/music_coast", false);
    EXPECT_FALSE(music->isPlaying());
    Sounds().SetMusicIsOn(true);
    EXPECT_TRUE(music->isPlaying() && music->loop);
    Sounds().PlayMusic("Sound/music_boss", false);
    Sounds().SetMusicIsOn(true);
    EXPECT_EQ(music->clip, Sounds().GetAudioClip("Sound/music_boss")) << "the next piece begins at once";
    EXPECT_FALSE(music->loop) << "it was on already, and isn't begun anew";
    Sounds().PauseMusic();
    EXPECT_FALSE(music->isPlaying());
    Sounds().ResumeMusic();
    EXPECT_TRUE(music->isPlaying());
    Sounds().SetMusicIsOn(false);
    Sounds().ResumeMusic();
    EXPECT_FALSE(music->isPlaying());

    Init();
    const std::shared_ptr<SoundClip> victory = Sounds().GetAudioClip("Sound/music_victory");
    Sounds().PlaySingleSound(victory);
    EXPECT_EQ(Heard({victory}), "") << "a view's piece is music too";
    Sounds().SetMusicIsOn(true);
    Sounds().SetSoundIsOn(false);
    Sounds().PlaySingleSound(victory);
    EXPECT_EQ(Heard({victory}), "") << "and a sound";
    Sounds().SetSoundIsOn(true);
    Sounds().PlaySingleSound(victory);
    EXPECT_EQ(Heard({victory}), "a");
}

TEST_F(AudioTest, WithoutAManagerNothingPlaysAndNobodyMinds) {
    const SoundTemplate row{1, "Sound/music_coast", 0};
    Init();
    AudioManager::Sound(&row);
    EXPECT_TRUE(Sounds().Get<AudioSource>()->isPlaying());
    Scene::UnloadAll();
    AudioManager::Sound(&row);
    AudioManager::Sound(Clip(1));
    EXPECT_FALSE(AudioManager::Instance());
}

TEST_F(AudioTest, ObjectsThatPlaySounds) {
    Init();
    Template::Forget();
    const auto make = [](const char* component) {
        AssetFolder assets;
        assets.Take("sound/tap.ogg");
        assets.Write("prefabs/View.jsonc", component);
        Template::Forget();
        return &Clone(*Template::Find("View"));
    };
    int begun = 0;
    const auto count = [&] {
        begun += int(Heard({SoundClip::Load("tap")}).size());
        PassSeconds(0.1f);
        return begun;
    };

    SceneObject* view = make(R"({ "PlaySoundOnEnable": { "soundClip": "tap" } })");
    FrameLoop::Step();
    EXPECT_EQ(count(), 1);
    view->SetActive(false);
    EXPECT_EQ(count(), 1);
    view->SetActive(true);
    EXPECT_EQ(count(), 2);

    view = make(R"({ "ViewSound": { "audioClip": "tap", "delay": 0.3 } })");
    PassSeconds(0.2f);
    EXPECT_EQ(count(), 2);
    PassSeconds(0.05f);
    EXPECT_EQ(count(), 3);
    view->SetActive(false);
    view->SetActive(true);
    PassSeconds(0.2f);
    view->SetActive(false);
    PassSeconds(0.2f);
    EXPECT_EQ(count(), 3) << "the view has gone before its sound";

    view = make(R"({ "Button": {}, "ClickSound": { "audioClip": "tap" } })");
    FrameLoop::Step();
    PointerEvent click;
    Pointer::Send(*view, &ClickHandler::OnPointerClick, click);
    EXPECT_EQ(count(), 4);
    view->Get<Button>()->clickSound = SoundClip::Load("tap");
    view->Get<Button>()->Press();
    EXPECT_EQ(count(), 5) << "a button can do it by itself";
    view->Get<Button>()->interactable = false;
    view->Get<Button>()->Press();
    Pointer::Send(*view, &ClickHandler::OnPointerClick, click);
    EXPECT_EQ(count(), 5);
}

}  // namespace
