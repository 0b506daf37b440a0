#include "engine/audio/AudioSource.hpp"

#include <gtest/gtest.h>

#include <set>

#include "engine/core/Time.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

// Without a sound device, sounds last as long as they would be heard.
TEST(AudioSource, IsFreeAgainWhenItsSoundHasEnded) {
    AudioSource& source = SceneObject::Create("speaker").Add<AudioSource>();
    source.clip = std::make_shared<SoundClip>("test", 0.2f);
    const auto frames = [&source] {
        int count = 0;
        for (; source.isPlaying() && count < 100; ++count) Time::Advance(0.05);
        return count;
    };
    source.Play();
    EXPECT_EQ(frames(), 4);
    source.loop = true;
    source.Play();
    EXPECT_EQ(frames(), 100);
    source.Pause();
    EXPECT_FALSE(source.isPlaying());
    source.Resume();
    EXPECT_TRUE(source.isPlaying());
    source.object().SetActive(false);
    EXPECT_FALSE(source.isPlaying());
    source.object().SetActive(true);
    source.PlayOneShot(source.clip);
    EXPECT_EQ(frames(), 4);
    Scene::UnloadAll();
}

// hit_blast.ogg has two more beside it.
TEST(SoundClip, TakesOfOneSoundTakeTurns) {
    const std::shared_ptr<SoundClip> hit = SoundClip::Load("hit_blast");
    ASSERT_TRUE(hit);
    std::vector<std::string> heard;
    for (int i = 0; i < 4; ++i) heard.push_back(SoundClip::NextTake(hit)->name());
    EXPECT_EQ(heard[3], heard[0]);
    EXPECT_EQ(std::set<std::string>(heard.begin(), heard.end()), (std::set<std::string>{"hit_blast", "hit_blast_2", "hit_blast_3"}));
}

}  // namespace
