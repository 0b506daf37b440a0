// Assets by the paths that code and tables use.
#include <gmock/gmock.h>

#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "foundation/helpers/ResourceManager.hpp"

#include "AssetFolder.hpp"

using namespace Kestrune;

namespace {

// Checks that the paths written in code and tables, such as "Preload/notice", lead to the files
// behind them, here text/notice.txt. What isn't there comes back as null or as empty text, so
// callers have to check for it. The fixture supplies the art files and forgets the templates
// before and after each test, so that none is carried over to the next.
class ResourceTest : public testing::Test {
protected:
    ResourceTest() {
        FrameLoop::SetDrawing(false);
        for (const char* file : {"art/ui.png", "art/ui.json", "art/DK.png"}) assets.Take(file);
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
    // The line ending comes back unchanged, not turned into a bare line feed.
    EXPECT_EQ(ResourceManager::LoadText("Preload/notice"), "line\r\n");
    EXPECT_EQ(ResourceManager::LoadTextData("Preload/none"), "");
    EXPECT_EQ(ResourceManager::LoadAudioClip("Sound/none"), nullptr);
    EXPECT_EQ(ResourceManager::LoadBezierPathData("PathData/none"), nullptr);
    EXPECT_EQ(ResourceManager::LoadPrefab("Prefabs/EvnEffect/None"), nullptr);
    EXPECT_EQ(ResourceManager::LoadCachePrefab("Prefabs/EvnEffect/Rain")->name(), "Rain");
    EXPECT_NE(GameUtil::CreatePrefab<Image>("Prefabs/EvnEffect/Rain", nullptr), nullptr);

    ASSERT_NE(ResourceManager::LoadCacheSprite("UISprite/ui", "round"), nullptr);
    // Sheet and sprite may be given apart or joined into one path. Both ways return the same
    // pointer.
    EXPECT_EQ(ResourceManager::LoadCacheSprite("UISprite/ui/round"), ResourceManager::LoadCacheSprite("UISprite/ui", "round"));
    // In turn a sprite missing from its sheet, a missing sheet, and a name without any sheet.
    for (const char* missing : {"UISprite/ui/none", "UISprite/none/round", "round"}) EXPECT_EQ(ResourceManager::LoadCacheSprite(missing), nullptr) << missing;
}

TEST_F(ResourceTest, APathWithoutAFileReadsAsNothing) {
    for (const char* path : {"", "config", "Preload/", "Sound/", "README.md"}) EXPECT_EQ(ResourceManager::LoadText(path), "") << path;
}

}  // namespace
