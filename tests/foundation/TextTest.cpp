// Comma-separated tables and languages.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "config/ByteReader.hpp"
#include "config/DataManager.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/framework/EventCenter.hpp"

using namespace Kestrune;

namespace {

using Rows = std::vector<std::vector<std::string>>;

// Collects rows until ReadCSV returns null, which it does at the end and also for a row whose
// quote is never closed. The fields of each row are copied before the next one is read.
Rows ReadAll(std::string text) {
    Rows rows;
    ByteReader reader(std::move(text));
    while (const BetterList<std::string>* fields = reader.ReadCSV()) rows.emplace_back(fields->begin(), fields->end());
    return rows;
}

TEST(ByteReaderTest, Rows) {
    struct Case {
        const char* what;
        const char* text;
        Rows rows;
    };
    // An empty field counts between commas but not after the last one: "a,,c" has three fields,
    // "a,b," two. Empty lines make no row, while a quoted empty field does. A backslash followed
    // by n in the table becomes a real line break.
    const Case cases[] = {
        {"plain", "a,b,c\nd", {{"a", "b", "c"}, {"d"}}},
        {"empty fields", "a,,c\na,b,", {{"a", "", "c"}, {"a", "b"}}},
        {"empty lines and tabs between rows", "a\r\n\r\n\tb\n\n", {{"a"}, {"b"}}},
        {"quotes keep commas", "\"x,y\",z", {{"x,y", "z"}}},
        {"doubled quotes", "\"say \"\"hi\"\"\",z\n\"\"", {{"say \"hi\"", "z"}, {""}}},
        {"a field over two lines", "\"one\ntwo\",z", {{"one\ntwo", "z"}}},
        {"\\n in a field", "one\\ntwo,z", {{"one\ntwo", "z"}}},
        {"text after the closing quote", "\"a\"b,c", {{"a", "a\"b", "c"}}},
        {"a quote in the middle drops what was before it", "ab\"c\",d", {{"c", "d"}}},
        {"a quote that is never closed loses the row", "a\nb,\"c", {{"a"}}},
        {"an opening quote at the very end", "a,\"", {{"a"}}},
    };
    for (const Case& c : cases) EXPECT_EQ(ReadAll(c.text), c.rows) << c.what;
}

TEST(ByteReaderTest, Dictionary) {
    // The first = divides key from value, so later ones belong to the value. The comment line and
    // those without a key or a value are left out, and the later key2 wins, which leaves two
    // entries.
    ByteReader reader("// a = b\nkey = one\\ntwo = three\n=x\ny=\nkey2=a\nkey2=b\n");
    const OrderedMap<std::string, std::string> entries = reader.ReadDictionary();
    EXPECT_EQ(entries.size(), 2u);
    EXPECT_EQ(entries.At("key"), "one\ntwo = three");
    EXPECT_EQ(entries.At("key2"), "b");
}

TEST(LanguageTest, TextsInTheChosenLanguage) {
    DataManager data;
    // The second row holds the language ids by which a column is chosen. The row for "short" ends
    // before the cn column.
    data.ParseLanguageCSV("heading,x,x\n,en,cn\n,English,中文\nstart,Start,开始\nwaves,{0} waves,{0}波\nshort,Short\n");
    EXPECT_EQ(data.GetLocalization("start"), "start") << "no language yet";
    data.SetCurrLanguage("cn");
    EXPECT_EQ(data.GetLocalization("start"), "开始");
    EXPECT_EQ(data.GetLocalization("no such key"), "no such key");
    EXPECT_EQ(data.FormatLocalization("waves", 3), "3波");
    EXPECT_EQ(data.FormatLocalization("waves"), "{0}波") << "without its argument it stays as it is";

    LogCapture log;
    // A known key without a text in this language gives empty text and an error, whereas an
    // unknown key comes back as itself.
    EXPECT_EQ(data.GetLocalization("short"), "");
    EXPECT_THAT(log.errors(), testing::HasSubstr("语言cn 缺少 short"));

    // cn moves from the third column to the fourth here. The chosen language still finds its text,
    // because it goes by id and not by position.
    data.ParseLanguageCSV("heading,x,x,x\n,en,fr,cn\n,English,Français,中文\nstart,Start!,Commencer,开始！\n");
    EXPECT_EQ(data.GetLocalization("start"), "开始！") << "a later table replaces rows and columns";
}

TEST(LanguageTest, AnUnknownLanguageBecomesOneThatIsThere) {
    AssetFolder assets;
    assets.Write("text/language.csv", "heading,x,x\n,cn,en\n,中文,English\nstart,开始,Start\n");
    // Copied, because the pointer from getenv may not survive the setenv calls below.
    const std::string before = std::getenv("LANG") ? std::getenv("LANG") : "";
    // A stored language wins if the table has it: "en" beats a Chinese system. "kr" isn't in the
    // table, so the system decides. For French, which is missing too, it is English, although cn
    // is the first column.
    for (const auto& [system, stored, chosen] :
         {std::tuple{"zh_CN.UTF-8", "", "cn"}, {"zh_TW.UTF-8", "", "cn"}, {"fr_FR.UTF-8", "", "en"}, {"zh_CN.UTF-8", "en", "en"}, {"en_US.UTF-8", "kr", "en"}}) {
        setenv("LANG", system, 1);
        DataManager data;
        data.SetCurrLanguage(stored);
        data.Preinit();
        EXPECT_EQ(data.CurrLanguage(), chosen) << system << ", stored: " << stored;
    }
    setenv("LANG", before.c_str(), 1);
}

class TextLocalizationTest : public testing::Test {
protected:
    TextLocalizationTest() : label(SceneObject::CreateRect("Label").Add<TextLocalization>()) {
        label.text = "sample";
        label.SetKey("start", true);
        // The texts are shared by the whole program and stay loaded, so this can be checked just
        // as long as no test has loaded a table. Later SetKey may already have written a text,
        // hence the reset to "sample" below.
        if (texts.GetLanguageIds().empty()) EXPECT_EQ(label.text, "sample") << "there are no texts yet";
        label.text = "sample";
        texts.ParseLanguageCSV("heading,x,x\n,en,cn\n,English,中文\nstart,Start,开始\nwaves,{0} of {1} waves,第{0}/{1}波\n");
        texts.SetCurrLanguage("en");
    }
    ~TextLocalizationTest() override {
        Scene::UnloadAll();
        // Leaves the shared texts without a chosen language for whoever comes next.
        texts.SetCurrLanguage("");
    }
    void Choose(const char* language) {
        // Set before the event goes out, so that listeners already read the new language.
        texts.SetCurrLanguage(language);
        EventCenter::OnChangeLanguage.Invoke();
    }

    DataManager& texts = DataManager::Instance();
    TextLocalization& label;
};

TEST_F(TextLocalizationTest, ATextFollowsTheLanguage) {
    label.SetKey("start", true);
    EXPECT_EQ(label.text, "Start");
    Choose("cn");
    EXPECT_EQ(label.text, "开始");
    // The label keeps the key and both numbers, and fills them in again when the language changes.
    label.SetKeyAndParams("waves", true, 3, 10);
    EXPECT_EQ(label.text, "第3/10波");
    Choose("en");
    EXPECT_EQ(label.text, "3 of 10 waves");

    label.object().SetActive(false);
    Choose("cn");
    // A hidden label doesn't follow the change. It renews its text when it is switched on.
    EXPECT_EQ(label.text, "3 of 10 waves");
    label.object().SetActive(true);
    EXPECT_EQ(label.text, "第3/10波") << "a hidden one catches up";
    // Going off and on again must not leave a second listener behind.
    EXPECT_EQ(EventCenter::OnChangeLanguage.ListenerCount(), 1u);
    EXPECT_EQ(TextLocalization::FormatLocalization("waves", 1, 2), "第1/2波");
}

TEST_F(TextLocalizationTest, ADynamicTextIsFilledByCodeAlone) {
    label.isDynamic = true;
    label.SetKey("waves", true);
    // On a dynamic label SetKey writes nothing, and the text waits for SetDynamic.
    EXPECT_EQ(label.text, "sample");
    label.SetDynamic(1, 2);
    EXPECT_EQ(label.text, "1 of 2 waves");
    Choose("cn");
    EXPECT_EQ(label.text, "第1/2波");
    label.object().SetActive(false);
    Choose("en");
    label.object().SetActive(true);
    // It follows a change while visible, but unlike other labels doesn't catch up after being
    // hidden.
    EXPECT_EQ(label.text, "第1/2波");
}

TEST_F(TextLocalizationTest, TheCheckerKnowsAllKeys) {
    AssetFolder assets;
    assets.Write("prefabs/Title.jsonc", R"({ "TextLocalization": { "key": "start" }, "params": { "title": "TextLocalization.key" } })");
    assets.Write("prefabs/Screen.jsonc", "{ \"use\": \"Title\",\n  \"title\": \"strat\" }");
    TextLocalization::checkedKeys = {"start", "waves"};
    LogCapture log;
    Template::Forget();
    Template::Find("Title");
    Template::Find("Screen");
    EXPECT_EQ(log.errors(), "prefabs/Screen.jsonc:2: there is no text \"strat\"; did you mean start?\n");
    // The keys are static and would otherwise be checked in later tests as well.
    TextLocalization::checkedKeys.clear();
    Template::Forget();
}

}  // namespace
