// Measuring, breaking and colouring texts, with the game's own fonts.
#include "engine/ui/Text.hpp"

#include "InterfaceTest.hpp"

using namespace Engine;

namespace {

class TextTest : public InterfaceTest {
protected:
    Text& AddText(std::string content, Vector2 size, int fontSize = 30) {
        Text& text = Add("Text", size).object().Add<Text>();
        text.text = std::move(content);
        text.fontSize = fontSize;
        return text;
    }
    static std::vector<std::string> Lines(const Text& text) {
        std::vector<std::string> lines;
        for (const TextLayout::Line& line : text.layout().lines()) {
            std::string content = text.text.substr(line.firstByte, line.endByte - line.firstByte);
            while (content.ends_with(' ') || content.ends_with('\n')) content.pop_back();
            lines.push_back(std::move(content));
        }
        return lines;
    }
};

struct Broken {
    const char* text;
    float width;  // a Chinese character is 30 wide
    std::vector<std::string> lines;
};

TEST_F(TextTest, BreaksWhereTheLanguageAllowsIt) {
    const Broken cases[] = {
        {"", 100, {""}},
        {"敌方母舰正在接近", 95, {"敌方母", "舰正在", "接近"}},
        {"你好吗，再见", 95, {"你好", "吗，再", "见"}},  // no comma begins a line
        {"Leave the battle?", 150, {"Leave the", "battle?"}},
        {"one two ", 1000, {"one two"}},
        {"first\n\nthird", 1000, {"first", "", "third"}},
        {"end\n", 1000, {"end", ""}},
        {"Unbreakable", 80, {"Unbr", "eaka", "ble"}},
        {"升级 Level up", 100, {"升级", "Level", "up"}},
    };
    for (const Broken& wanted : cases) EXPECT_EQ(Lines(AddText(wanted.text, {wanted.width, 100})), wanted.lines) << wanted.text;
    Text& free = AddText("敌方母舰正在接近", {50, 50});
    free.wrap = false;
    EXPECT_EQ(free.layout().lines().size(), 1u);
}

TEST_F(TextTest, KnowsItsSizeAtAnyTime) {
    Text& text = AddText("四个汉字", {90, 50});
    text.object().SetActive(false);
    EXPECT_NEAR(text.preferredWidth(), 120, 0.01f);
    const float twoLines = text.preferredHeight();
    text.text = "四个";
    EXPECT_NEAR(text.preferredWidth(), 60, 0.01f);
    EXPECT_LT(text.preferredHeight(), twoLines * 0.6f);
    text.text = "<color=red>四</color>个";
    EXPECT_NEAR(text.preferredWidth(), 60, 0.01f) << "tags take no room";
    text.richText = false;
    EXPECT_GT(text.preferredWidth(), 200);
    text.text = "";
    EXPECT_EQ(text.preferredWidth(), 0);
}

TEST_F(TextTest, LiesWhereItsAlignmentSays) {
    Text& text = AddText("四个", {400, 200});
    for (int i = 0; i < 9; ++i) {
        text.alignment = Alignment(i);
        const Rect bounds = text.layout().bounds();  // from the upper left corner
        const Vector2 before(bounds.x, -bounds.yMax()), after(400 - bounds.xMax(), 200 + bounds.y);
        const Vector2 free = before + after, share = FractionOf(Alignment(i));
        EXPECT_NEAR(before.x, free.x * share.x, 0.01f) << i;
        EXPECT_NEAR(before.y, free.y * share.y, 0.01f) << i;
    }
}

TEST_F(TextTest, ShrinksUntilItFits) {
    Text& text = AddText("出击 Launch", {120, 40}, 60);
    text.bestFit = 10;
    const int fitting = text.layout().fontSize();
    EXPECT_LT(fitting, 40);
    EXPECT_LE(text.layout().size().x, 121);
    EXPECT_LE(text.layout().size().y, 41);
    text.text = "出";
    EXPECT_GT(text.layout().fontSize(), fitting);
    text.bestFit = 50;
    EXPECT_EQ(text.layout().fontSize(), 50) << "never smaller than this, even if it doesn't fit";
    Text& word = AddText("Reinforcement", {190, 200}, 40);
    word.bestFit = 10;
    EXPECT_EQ(word.layout().lines().size(), 1u) << "a smaller word rather than a cut one";
}

TEST_F(TextTest, ShowsWhateverItIsGiven) {
    const Text& broken = AddText("a\xFF\xE6\x88 b\xF0\x9F", {500, 100});  // half a character, as a text that was cut off has
    EXPECT_EQ(broken.layout().glyphs().size(), 8u) << "a question mark for each byte that is no character";
    AddText("出—", {500, 500}, 5000);  // larger than the texture of all glyphs
    AddText("b", {500, 100});
    EXPECT_EQ(Canvas::Draw().quadCount(), 8u);
}

struct Tagged {
    const char* text;
    std::vector<Color> colors;  // of the visible characters
};

TEST_F(TextTest, ReadsColourTags) {
    const Color own{1, 1, 1}, red = *ParseColor("#EF382C"), blue{0, 0, 1};
    const Tagged cases[] = {
        {"a<color=#EF382C>b</color>c", {own, red, own}},
        {"<color=EF382C>b<color=\"#0000ff\">c</color>d</color>", {red, blue, red}},
        {"<color=#EF382C>b", {red}},                                   // never closed
        {"a</color>", {own, own, own, own, own, own, own, own, own}},  // closes nothing: shown as it is
        {"1<2", {own, own, own}},
    };
    for (const Tagged& wanted : cases) {
        SCOPED_TRACE(wanted.text);
        const Text& text = AddText(wanted.text, {1000, 100});
        const TextLayout& layout = text.layout();
        ASSERT_EQ(layout.glyphs().size(), wanted.colors.size());
        for (size_t i = 0; i < wanted.colors.size(); ++i)
            EXPECT_EQ(layout.glyphs()[i].color < 0 ? own : layout.colors()[size_t(layout.glyphs()[i].color)], wanted.colors[i]) << i;
    }
}

// Colours each character anew, by its place in the text.
struct Rainbow : MeshEffect {
    void Modify(std::vector<DrawVertex>& triangles) override {
        count = triangles.size();
        for (size_t i = 0; i < triangles.size(); ++i) {
            triangles[i].color = DrawColor(Color{float(i / 6) / 10, 0, 0});
            if (i % 6 == 0) lefts.push_back(triangles[i].position.x);
        }
    }
    size_t count = 0;
    std::vector<float> lefts;
};
COMPONENT(Rainbow, MeshEffect)

TEST_F(TextTest, EffectsGetSixVerticesACharacterInReadingOrder) {
    Text& text = AddText("战 斗!", {400, 100});
    text.outline = 3;
    Rainbow& rainbow = text.object().Add<Rainbow>();
    const DrawList& drawn = Canvas::Draw();
    EXPECT_EQ(rainbow.count, 18u) << "neither the space nor the outline";
    EXPECT_TRUE(std::is_sorted(rainbow.lefts.begin(), rainbow.lefts.end()));
    EXPECT_EQ(drawn.vertices().back().color, DrawColor(Color{0.2f, 0, 0}));
}

}  // namespace
