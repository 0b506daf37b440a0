// Vibrations, ciphers, and the overlay with the frame rate.
#include <gmock/gmock.h>

#include "PassTime.hpp"
#include "PhoneTest.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "foundation/components/FPSInfo.hpp"
#include "foundation/device/TapticEngine.hpp"
#include "foundation/helpers/AesCrypt.hpp"

using namespace Kestrune;
using namespace Tillgrove::Native;

namespace {

using DeviceTest = PhoneTest;

// Checks vibrations against a fake phone, a cipher round trip, and the text of the frame rate
// overlay. The phone notes what it is asked for as pairs of length and strength, and Calls hands
// these out and forgets them. The overlay gets its frames from PassFrames with chosen lengths, so
// the rates in its text are known beforehand.
TEST_F(DeviceTest, Vibrations) {
    TapticEngine::Impact(ImpactFeedback::Medium);
    TapticEngine::Selection();
    EXPECT_EQ(Calls(), "40/120 20/40 ");
    TapticEngine::Notification(NotificationFeedback::Failure);
    EXPECT_EQ(Calls(), "40/120 20/0 40/120 20/0 80/255 20/0 20/40 ");
    phone->apiLevel = 25;
    TapticEngine::Impact(ImpactFeedback::Medium);
    EXPECT_EQ(Calls(), "40/0 ") << "an old phone knows no strength";
    phone->isBroken = true;
    TapticEngine::Impact(ImpactFeedback::Heavy);
    EXPECT_EQ(log.text(), "[taptic]:no motor\n");
    phone->isBroken = false;
    // The switch is static and would silence later tests, so it is turned on again before the
    // expectation. The empty list also covers the call on the broken phone, which left only a log
    // line.
    TapticEngine::enable = false;
    TapticEngine::Impact(ImpactFeedback::Heavy);
    TapticEngine::enable = true;
    EXPECT_EQ(Calls(), "");
}

TEST(AesCryptTest, ATextComesBackFromItsCipher) {
    const std::string iv = "0123456789abcdef", text = "飞行员 No. 7";
    for (const size_t keyLength : {16, 24, 32}) {
        const std::string key(keyLength, 'k'), cipher = AesCrypt::EncryptStringToBytes(text, key, iv);
        // The text has 15 bytes in UTF-8, three for each of the three Chinese characters and six
        // for the rest, so padding fills exactly one block of 16.
        EXPECT_EQ(cipher.size(), 16u);
        EXPECT_EQ(AesCrypt::DecryptStringFromBytes(cipher, key, iv), text);
        EXPECT_THROW(AesCrypt::DecryptStringFromBytes(cipher.substr(1), key, iv), std::runtime_error);
    }
    // The key is too short here as well, so the other exception type shows that the empty text is
    // noticed first.
    EXPECT_THROW(AesCrypt::EncryptStringToBytes("", "key", iv), std::invalid_argument);
    EXPECT_THROW(AesCrypt::EncryptStringToBytes(text, "key", iv), std::runtime_error);
    EXPECT_THROW(AesCrypt::EncryptStringToBytes(text, std::string(16, 'k'), "iv"), std::runtime_error);
}

TEST_F(DeviceTest, TheFrameRateOverEverything) {
    FrameLoop::SetDrawing(false);
    FPSInfo::ShowFPS(false);
    EXPECT_EQ(Scene::FindObject("[FPSInfo]"), nullptr);
    FPSInfo::ShowFPS(true);
    const SceneObject* overlay = Scene::FindObject("[FPSInfo]");
    ASSERT_NE(overlay, nullptr) << log.text();
    // This refers to the live member, so each later expectation reads what the overlay shows by
    // then.
    const std::string& text = overlay->FindBelow<Text>()->text;
    PassFrames(20, 0.05);
    EXPECT_THAT(text, testing::StartsWith("<color=yellow>fps: 20</color> <color=white>Ave:0</color> "));
    // These 260 frames last about 4.3 seconds. The minimum of 20 remains from the slow second
    // before them.
    PassFrames(13 * 20, 1 / 60.0);
    EXPECT_THAT(text, testing::StartsWith("<color=#00ff33>fps: 60</color> <color=white>Ave:"));
    EXPECT_THAT(text, testing::HasSubstr("min: 20</color> <color=#00ff33>max: 60</color>\nreserved: "));
    PassFrames(5, 0.125);
    EXPECT_THAT(text, testing::StartsWith("<color=red>fps: 8</color> "));
    FPSInfo::ShowFPS(false);
    EXPECT_FALSE(overlay->activeInHierarchy());
}

}  // namespace
