#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <condition_variable>
#include <mutex>

#include "engine/audio/AudioSource.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

constexpr int samplesASecond = 44100;

// Hears what the mixer gives to a device that plays into the void, and counts time in samples.
class MixerTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(Audio::Open());
        Mix_SetPostMix(&MixerTest::Hear, this);
        tap.clip = SoundClip::Load("tap");
        sea.clip = SoundClip::Load("explosion_big");
        ASSERT_TRUE(tap.clip && sea.clip);
        tap.clip->Prepare();
        sea.clip->Prepare();
    }

    void TearDown() override {
        Mix_SetPostMix(nullptr, nullptr);
        Audio::Close();
        Scene::UnloadAll();
    }

    // How many of the next buffers are loud, counted from the one that begins after this call.
    int LoudBuffers(int count) {
        std::unique_lock lock(mutex_);
        const int first = buffers_ + 1;
        heard_.wait(lock, [&] { return buffers_ > first; });
        const int loudBefore = loudBuffers_;
        heard_.wait(lock, [&] { return buffers_ > first + count; });
        return loudBuffers_ - loudBefore;
    }

    // Samples from the moment that the sound is played to the end of the buffer in which it is heard.
    int SamplesUntilHeard(AudioSource& source) {
        SetHeardAt(-1);
        source.Play();
        return SamplesUntilHeard();
    }

    // Sounds have quiet places, and a busy machine may come back to one of them.
    bool IsAnythingHeard() {
        SetHeardAt(-1);
        return SamplesUntilHeard() < longestWait;
    }

    AudioSource& tap = SceneObject::Create("tap").Add<AudioSource>();
    AudioSource& sea = SceneObject::Create("sea").Add<AudioSource>();

private:
    static constexpr int longestWait = 4 * samplesASecond;

    int SamplesUntilHeard() {
        std::unique_lock lock(mutex_);
        const int start = samples_;
        heard_.wait(lock, [&] { return heardAt_ >= 0 || samples_ - start >= longestWait; });
        return heardAt_ < 0 ? longestWait : heardAt_ - start;
    }
    void SetHeardAt(int samples) {
        const std::lock_guard lock(mutex_);
        heardAt_ = samples;
    }

    static void Hear(void* test, Uint8* data, int size) {
        MixerTest& self = *static_cast<MixerTest*>(test);
        const auto* first = reinterpret_cast<const int16_t*>(data);
        const auto* end = first + size / 2;
        const std::lock_guard lock(self.mutex_);
        ++self.buffers_;
        self.samples_ += size / 4;
        const bool isLoud = std::any_of(first, end, [](int16_t level) { return std::abs(level) > 300; });
        self.loudBuffers_ += isLoud;
        if (isLoud && self.heardAt_ < 0) self.heardAt_ = self.samples_;
        self.heard_.notify_all();
    }

    std::mutex mutex_;
    std::condition_variable heard_;
    int buffers_ = 0;
    int samples_ = 0;
    int loudBuffers_ = 0;
    int heardAt_ = 0;  // in samples; below 0: not yet
};

TEST_F(MixerTest, ASoundIsHeardWithinThirtyMilliseconds) {
    for (int i = 0; i < 5; ++i) {
        EXPECT_LE(SamplesUntilHeard(tap), samplesASecond * 30 / 1000);
        tap.Stop();
        EXPECT_EQ(LoudBuffers(2), 0);
    }
}

TEST_F(MixerTest, NothingThatWasDueInAPauseIsHeardLater) {
    Audio::PauseAll(true);
    for (int i = 0; i < 20; ++i) tap.PlayOneShot(tap.clip);
    EXPECT_EQ(LoudBuffers(3), 0);
    Audio::PauseAll(false);
    EXPECT_EQ(LoudBuffers(3), 0);
    EXPECT_FALSE(tap.isPlaying());
    EXPECT_LT(SamplesUntilHeard(tap), samplesASecond);
}

TEST_F(MixerTest, APauseHoldsWhatPlaysAndLeavesAloneWhatItsSourceHasPaused) {
    sea.loop = true;
    sea.Play();
    EXPECT_TRUE(IsAnythingHeard());
    Audio::PauseAll(true);
    EXPECT_EQ(LoudBuffers(3), 0);
    EXPECT_TRUE(sea.isPlaying());
    Audio::PauseAll(false);
    EXPECT_TRUE(IsAnythingHeard());

    sea.Pause();
    Audio::PauseAll(true);
    Audio::PauseAll(false);
    EXPECT_EQ(LoudBuffers(3), 0);
    Audio::PauseAll(true);
    sea.Resume();
    EXPECT_EQ(LoudBuffers(3), 0);
    Audio::PauseAll(false);
    EXPECT_TRUE(IsAnythingHeard());
}

}  // namespace
