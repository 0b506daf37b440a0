// Assets by the paths that code and tables use, and pictures made while the game runs.
#include <gmock/gmock.h>

#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/framework/TexturePreloader.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "foundation/helpers/ResourceManager.hpp"

#include "AssetFolder.hpp"

using namespace Kestrune;
using Tillgrove::Common::TextureLoader;
using Tillgrove::Common::TexturePreloader;

namespace {

class ResourceTest : public testing::Test {
protected:
    ResourceTest() {
        FrameLoop::SetDrawing(false);
        std::filesystem::create_directories(Assets::Root() / "art");
        for (const char* file : {"ui.png", "ui.json", "DK.png"}) std::filesystem::copy_file(std::filesystem::path(ASSETS) / "art" / file, Assets::Root() / "art" / file);
        Template::Forget();
    }
    ~ResourceTest() override {
        Scene::UnloadAll();
        Template::Forget();
    }

    AssetFolder assets;
};

TEST_F(ResourceTest, PathsAsTheGameWritesThem) {
    assets.Write("text/notice.txt", "line\r\n");
    assets.Write("prefabs/EvnEffect/Rain.jsonc", R"({ "Image": {} })");
    EXPECT_EQ(ResourceManager::LoadText("Preload/notice"), "line\r\n");
    EXPECT_EQ(ResourceManager::LoadTextData("Preload/none"), "");
    EXPECT_EQ(ResourceManager::LoadAudioClip("Sound/none"), nullptr);
    EXPECT_EQ(ResourceManager::LoadBezierPathData("PathData/none"), nullptr);
    EXPECT_EQ(ResourceManager::LoadPrefab("Prefabs/EvnEffect/None"), nullptr);
    EXPECT_EQ(ResourceManager::LoadCachePrefab("Prefabs/EvnEffect/Rain")->name(), "Rain");
    EXPECT_NE(GameUtil::CreatePrefab<Image>("Prefabs/EvnEffect/Rain", nullptr), nullptr);

    ASSERT_NE(ResourceManager::LoadCacheSprite("UISprite/ui", "round"), nullptr);
    EXPECT_EQ(ResourceManager::LoadCacheSprite("UISprite/ui/round"), ResourceManager::LoadCacheSprite("UISprite/ui", "round"));
    for (const char* missing : {"UISprite/ui/none", "UISprite/none/round", "round"}) EXPECT_EQ(ResourceManager::LoadCacheSprite(missing), nullptr) << missing;
}

TEST_F(ResourceTest, APathWithoutAFileReadsAsNothing) {
    for (const char* path : {"", "config", "Preload/", "Sound/", "README.md"}) EXPECT_EQ(ResourceManager::LoadText(path), "") << path;
}

TEST_F(ResourceTest, ALoaderGivesAnImageItsPictureAndTakesItBack) {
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

TEST_F(ResourceTest, AGroupIsDecodedOneAFrameAndShared) {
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

}  // namespace
