// Players of sounds, loaders of pictures, and texts in chapters, beside those that the game uses.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "PassTime.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Image.hpp"
#include "toolkit/assets/AudioPlayer.hpp"
#include "toolkit/assets/AudioPlayerImpl.hpp"
#include "toolkit/assets/L10NSetting.hpp"
#include "toolkit/assets/TexturePreloader.hpp"

using namespace Kestrune;
using namespace Tillgrove::Common;

namespace {

class AssetsTest : public testing::Test {
protected:
    AssetsTest() {
        FrameLoop::SetDrawing(false);
        for (const char* file : {"art/ui.png", "art/ui.json", "art/DK.png"}) assets.Take(file);
        Template::Forget();
    }
    ~AssetsTest() override {
        Scene::UnloadAll();
        Template::Forget();
    }
    static std::shared_ptr<SoundClip> Clip(float seconds) { return std::make_shared<SoundClip>("clip", seconds); }

    AssetFolder assets;
};

TEST_F(AssetsTest, SoundsTakeOneChannelEach) {
    auto& player = AudioPlayer::Impl();
    const auto channels = [&] { return player.object().AllBelow<AudioSource>().size(); };
    for (int id = 1; id <= 4; ++id) EXPECT_EQ(AudioPlayer::PlaySoundOneShot(Clip(0.1f)), id);
    EXPECT_EQ(channels(), 5u);
    PassSeconds(0.1f);
    // A channel is used again in the frame in which its sound ended: the next one is heard to its end.
    std::vector<int32_t> ids;
    for (int i = 0; i < 4; ++i) ids.push_back(player.PlaySound(Clip(0.3f), false));
    EXPECT_EQ(channels(), 5u);
    PassSeconds(0.2f);
    EXPECT_EQ(channels(), 5u);
    player.StopSound(ids[3]);
    PassSeconds(0.05f);
    EXPECT_EQ(channels(), 4u);
    PassSeconds(0.2f);
    EXPECT_EQ(channels(), 3u) << "two for sounds stay, and the music's";
    player.StopSound(99);

    const int32_t loop = player.PlaySound(Clip(0.1f), true);
    PassSeconds(1);
    EXPECT_TRUE(std::any_of(player.object().components().begin(), player.object().components().end(), [](Component* component) {
        const auto* source = dynamic_cast<AudioSource*>(component);
        return source && source->isPlaying();
    }));
    player.StopSound(loop);
    player.SetMute(true);
    player.SetMusicVolume(0.5f);
    EXPECT_TRUE(player.MusicSource().mute());
    EXPECT_EQ(player.MusicSource().volume(), 0.5f);
    player.PlayMusic(Clip(1));
    EXPECT_TRUE(player.MusicIsPlaying());
    player.StopMusic();
    EXPECT_FALSE(player.MusicIsPlaying());
}

TEST_F(AssetsTest, ALoaderGivesAnImageItsPictureAndTakesItBack) {
    assets.Write("prefabs/Poster.jsonc", R"({ "Image": {}, "TextureLoader": { "m_BytesAsset": "UISprite/DK" } })");
    SceneObject& poster = Clone(*Template::Find("Poster"));
    const auto& sprite = poster.Get<Image>()->sprite;
    auto* loader = poster.Get<TextureLoader>();
    FrameLoop::Step();
    ASSERT_NE(sprite, nullptr);
    EXPECT_EQ(sprite->size(), Vector2(4));
    loader->Load("UISprite/ui");
    EXPECT_GT(sprite->size().x, 4);
    loader->Load("UISprite/none");
    EXPECT_EQ(sprite, nullptr);
    loader->Load("UISprite/DK");
    Destroy(loader);
    EXPECT_EQ(sprite, nullptr);
}

TEST_F(AssetsTest, ALoaderGivesARendererItsPicture) {
    assets.Write("prefabs/Wall.jsonc",
                 R"({ "SpriteRenderer": {}, "TextureLoader": { "m_BytesAsset": "UISprite/DK", "m_TextureType": "Default", "m_ReceiveType": "Material" } })");
    const SceneObject &wall = Clone(*Template::Find("Wall")), &other = Clone(*Template::Find("Wall"));
    const auto hasPicture = [](const SceneObject& object) { return object.Get<SpriteRenderer>()->OwnMaterial().FindTexture(ValueName::mainTexture) != nullptr; };
    FrameLoop::Step();
    EXPECT_TRUE(hasPicture(wall));
    Destroy(wall.Get<TextureLoader>());
    EXPECT_FALSE(hasPicture(wall));
    EXPECT_TRUE(hasPicture(other)) << "it has a material of its own";
}

TEST_F(AssetsTest, AGroupIsDecodedOneAFrameAndShared) {
    assets.Write("prefabs/Keeper.jsonc", R"({ "TexturePreloader": { "m_TexPreloadGroups": [{ "name": "start", "list": { "m_TextureItems": [
        { "bytesAsset": "UISprite/DK" }, { "sourceType": "ResourcePath", "resourcePath": "UISprite/none" }, { "sourceType": "ResourcePath", "resourcePath": "UISprite/ui" }] } }] } })");
    assets.Write("prefabs/Poster.jsonc", R"({ "TextureLoader": { "m_BytesAsset": "UISprite/DK", "m_ReceiveType": "Api", "m_CacheTexture": true } })");
    auto* keeper = Clone(*Template::Find("Keeper")).Get<TexturePreloader>();
    std::string complete;
    keeper->onLoadComplete().AddListener([&](const std::string& group) { complete += group; });

    auto* first = Clone(*Template::Find("Poster")).Get<TextureLoader>();
    auto* second = Clone(*Template::Find("Poster")).Get<TextureLoader>();
    FrameLoop::Step();
    ASSERT_NE(first->texture(), nullptr);
    EXPECT_EQ(first->texture(), second->texture());
    Destroy(&first->object());
    EXPECT_EQ(second->texture()->width(), 4);

    keeper->LoadTextures("unknown");
    FrameLoop::Step();
    EXPECT_EQ(complete, "");
    keeper->LoadTextures("start");
    EXPECT_TRUE(keeper->HasCache("UISprite/DK"));
    EXPECT_FALSE(keeper->HasCache("UISprite/ui"));
    FrameLoop::Step();
    FrameLoop::Step();
    EXPECT_TRUE(keeper->HasCache("UISprite/ui"));
    EXPECT_FALSE(keeper->HasCache("UISprite/none"));
    EXPECT_EQ(complete, "");
    FrameLoop::Step();
    EXPECT_EQ(complete, "start");
    keeper->UnloadTextures("start");
    EXPECT_FALSE(keeper->HasCache("UISprite/DK"));
}

TEST_F(AssetsTest, TextsInChapters) {
    assets.Write("text/L10N.json", R"({"m_DefaultLanguage": "en-US", "m_L10NArticles": [
        {"languageName": "en-US", "paragraphs": [
            {"name": "Common", "keyTextPairs": [{"key": "ok", "text": "OK"}]},
            {"name": "Menu", "keyTextPairs": [{"key": "title[id_3]", "text": "Third"}, {"key": "title[a]", "text": "A"}, {"key": "title", "text": "Menu"},
                {"key": "titles[1]", "text": "no"}, {"key": "two", "text": "{0} and {1}"}]}]},
        {"languageName": "fr-FR", "paragraphs": [{"name": "Menu", "keyTextPairs": [{"key": "title", "text": "Carte"}]}]},
        {"languageName": "xx-XX", "paragraphs": []}]})");
    const std::shared_ptr<L10NSetting> texts = L10NSetting::Load("L10N");
    ASSERT_TRUE(texts);
    EXPECT_EQ(texts->GetL10NText("Menu", "ok"), "OK") << "found in Common";
    EXPECT_EQ(texts->GetL10NText("Menu", "missing"), "UNDEFINED");
    EXPECT_EQ(texts->GetL10NTextBySubId("Menu", "title", "3"), "Third");
    std::vector<std::string> list;
    texts->GetL10NTextList("Menu", "title", list);
    EXPECT_THAT(list, testing::ElementsAre("Third", "A"));

    texts->SelectLanguage("fr-FR");
    EXPECT_EQ(texts->GetL10NText("Menu", "title"), "Carte");
    texts->SelectLanguage("xx-XX");
    EXPECT_EQ(texts->selectedLanguage(), "fr-FR") << "a language that nobody knows changes nothing";
    texts->SelectLanguage("");
    EXPECT_EQ(texts->GetL10NText("Menu", "title"), "Menu");

    LogCapture log;
    const FormatValue one[] = {MakeFormatValue(1)};
    EXPECT_EQ(texts->FormatL10NText("Menu", "two", one), "UNDEFINED");
    EXPECT_NE(log.errors(), "");
}

}  // namespace
