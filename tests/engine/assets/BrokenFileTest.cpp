// What is wrong in a file is told once, with its place, and the game goes on with what is left.
#include <SDL_image.h>
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/animation/StateGraph.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/graphics/ParticlePreset.hpp"
#include "engine/graphics/Sprite.hpp"
#include "engine/physics/Layers.hpp"

using namespace Engine;

namespace {

class BrokenFileTest : public testing::Test {
protected:
    BrokenFileTest() { ForgetMistakes(); }

    // A picture of 4 x 4 pixels, in the form that SDL's own files have.
    static std::string Picture(int (*save)(SDL_Surface*, SDL_RWops*, int)) {
        std::string file(4000, '\0');
        SDL_RWops* to = SDL_RWFromMem(file.data(), int(file.size()));
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, 4, 4, 32, SDL_PIXELFORMAT_RGBA32);
        EXPECT_EQ(save(surface, to, 0), 0);
        file.resize(size_t(SDL_RWtell(to)));
        SDL_FreeSurface(surface);
        SDL_RWclose(to);
        return file;
    }

    AssetFolder assets;
    LogCapture log;
};

TEST_F(BrokenFileTest, GivesOneLineWithFileAndKeyAndADefault) {
    assets.Write("art/Dot.png", Picture(IMG_SavePNG_RW));
    const struct {
        const char *file, *text, *told;
        std::function<bool()> load;
    } cases[] = {
        {"clips/Leap.jsonc", "{ \"length\": 1,\n \"tracks\": { \"pos\": [[0, 0], [\"x\", 1]] } }", ":2: \"pos\": expected [time, value]",
         [] { return bool(Clip::Load("Leap")); }},
        {"clips/Hop.jsonc", "{ \"length\": 1,\n", ":2: ", [] { return Clip::Load("Hop")->length == 1; }},
        {"statemachines/Hatch.jsonc", "{ \"states\": { \"Open\": {\n\"clap\": 1 } } }", ":2: unknown \"clap\"; did you mean clip?",
         [] { return bool(StateGraph::Load("Hatch")); }},
        {"paths/Swoop.jsonc", "{ \"points\": [[0, 0, 0], [1, 0, 0]],\n \"closd\": true }", ":2: unknown \"closd\"; did you mean closed?",
         [] { return BezierPath::Load("Swoop")->points.size() == 2; }},
        {"particles/Spark.jsonc", "{ \"rate\": 5,\n \"life\": \"long\" }", ":2: life: expected another form, found \"long\"",
         [] { return ParticlePreset::Load("Spark")->rate == 5; }},
        {"materials/Ice.jsonc", "{ \"shader\": \"ice\", \"numbers\": { \"_Gloss\": 1,\n \"_Depth\": \"deep\" } }", ":2: _Depth: expected a number, found \"deep\"",
         [] { return Material::Load("Ice")->GetNumber("_Gloss") == 1; }},
        {"art/Dot.json", "{ \"sprites\": { \"a\": {},\n \"b\": { \"rect\": 5 } } }", ":2: b.rect: expected another form, found 5",
         [] { return SpriteSheet::Load("Dot")->sprites().size() == 2; }},
        {"layers.jsonc", "{ \"layers\": { \"Player\": 3,\n \"Enemy\": 40 } }", ":2: Enemy: expected a number from 0 to 31, found 40",
         [] {
             Layers::Clear();
             return Layers::Find("Player") == 3 && Layers::Find("Enemy") < 0;
         }},
    };
    assets.Write("shaders/ice.glsl", "");
    for (const auto& [file, text, told, load] : cases) {
        log.Clear();
        assets.Write(file, text);
        EXPECT_TRUE(load()) << file;
        EXPECT_THAT(log.errors(), testing::StartsWith(std::string(file) + told));
        EXPECT_EQ(std::count(log.errors().begin(), log.errors().end(), '\n'), 1) << log.errors();
    }
    Layers::Clear();
}

TEST_F(BrokenFileTest, APictureThatIsCutOffOrOfAnotherKindIsNone) {
    const std::string png = Picture(IMG_SavePNG_RW);
    EXPECT_TRUE(Texture::FromBytes(png));
    for (size_t length = 0; length < png.size(); ++length) EXPECT_FALSE(Texture::FromBytes(std::string_view(png).substr(0, length))) << length;
    EXPECT_FALSE(Texture::FromBytes(Picture([](SDL_Surface* surface, SDL_RWops* to, int close) { return SDL_SaveBMP_RW(surface, to, close); })));
}

TEST_F(BrokenFileTest, APictureThatClaimsToBeHugeIsNone) {
    std::string jpeg = Picture([](SDL_Surface* surface, SDL_RWops* to, int close) { return IMG_SaveJPG_RW(surface, to, close, 90); });
    EXPECT_TRUE(Texture::FromBytes(jpeg));
    jpeg.replace(jpeg.find("\xFF\xC0") + 5, 4, "\x4E\x20\x4E\x20");  // 20000 x 20000
    EXPECT_FALSE(Texture::FromBytes(jpeg));
}

TEST_F(BrokenFileTest, ASoundThatCantBePlayedIsToldOnceAndLastsNoTime) {
    assets.Write("sound/broken.ogg", "OggS\x00\x02" + std::string(60, '\xFF'));
    const std::shared_ptr<SoundClip> clip = SoundClip::Load("broken");
    EXPECT_EQ(clip->length(), 0);
    ASSERT_TRUE(Audio::Open());
    clip->Prepare();
    clip->Prepare();
    Audio::Close();
    EXPECT_THAT(log.errors(), testing::StartsWith("sound/broken.ogg can't be played"));
    EXPECT_EQ(std::count(log.errors().begin(), log.errors().end(), '\n'), 1) << log.errors();
}

}  // namespace
