#include "engine/templates/Template.hpp"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "engine/core/Log.hpp"
#include "engine/physics/Layers.hpp"
#include "engine/scene/ObjectPath.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;
using testing::HasSubstr;

// --- A house to furnish ------------------------------------------------------------------------------

ENUM(Glow, Dim, Warm, Bright)
FLAGS(Wiring, None = 0, Fuse = 1, Earth = 2, Switch = 4)

struct Bulb {
    static std::shared_ptr<const Bulb> Load(std::string_view name) { return name == "candle" ? std::make_shared<const Bulb>() : nullptr; }
    static std::vector<std::string> Names() { return {"candle"}; }
};

class Lamp : public Component {
public:
    float power = 40;
    int sockets = 1;
    bool isOn = false;
    std::string label = "lamp";
    Glow glow = Glow::Dim;
    Wiring wiring = Wiring::None;
    Color color;
    std::shared_ptr<const Bulb> bulb;
    FIELDS(power, sockets, isOn, label, glow, wiring, color, bulb)
    OPTIONAL(bulb)
};

class Lantern : public Lamp {
public:
    float oil = 1;
    FIELDS_OF(Lamp, oil)
};

struct Shelf {
    int boards = 2;
    Ref<Lamp> lamp;
    Ref<Transform> vase;
    FIELDS(boards, lamp, vase)
    OPTIONAL(vase)
};

class Room : public Component {
public:
    void Enter() { log += "enter "; }
    void Say(std::string text) { log += text; }
    std::string log;

    Ref<Lamp> m_Lamp, spareLamp;
    Ref<Transform> m_Window;
    Ref<Component> guest;
    std::vector<Ref<Lamp>> lamps;
    Shelf shelf;
    std::vector<Shelf> shelves;
    std::optional<Shelf> hidden;
    std::array<float, 2> size{3, 4};
    Event<> onEnter;
    Event<std::string> onSay;
    FIELDS(m_Lamp, spareLamp, m_Window, guest, lamps, shelf, shelves, hidden, size, onEnter, onSay)
    OPTIONAL(m_Lamp, spareLamp, m_Window, guest)
    MESSAGES(Enter, Say)
};

class Bell : public Component {
public:
    Event<std::string> onRing;
    Ref<RectTransform> rope;
    FIELDS(onRing, rope)
    OPTIONAL(rope)
};

class Guard : public Component {
public:
    Ref<Lamp> m_Torch;
    FIELDS(m_Torch)
};

class Furniture : public Component {
public:
    virtual int Legs() const = 0;
};

class Frame : public Component {
public:
    static constexpr bool needsRect = true;
    void CheckTemplate(FilePlace place) override {
        if (title == "untitled") ReportMistake(place, "a frame needs a title");
    }
    std::string title;
    FIELDS(title)
};

COMPONENT(Lamp, Component)
COMPONENT(Lantern, Lamp)
COMPONENT(Room, Component)
COMPONENT(Bell, Component)
COMPONENT(Guard, Component)
COMPONENT(Furniture, Component)
COMPONENT(Frame, Component)

class TemplateTest : public testing::Test {
protected:
    TemplateTest() { Template::Forget(); }
    ~TemplateTest() override {
        Scene::UnloadAll();
        Template::Forget();
    }

    // Builds a template from a text; it must have no mistakes.
    SceneObject& Make(std::string_view text) {
        assets.Write("prefabs/House.jsonc", text);
        Template::Forget();
        SceneObject* object = Template::Find("House");
        EXPECT_EQ(log.errors(), "");
        if (!object) throw std::runtime_error("no template");
        return *object;
    }
    static SceneObject& At(SceneObject& object, std::string_view path) { return object.transform().Find(path)->object(); }

    AssetFolder assets;
    LogCapture log;
};

// --- Objects -------------------------------------------------------------------------------------------

TEST_F(TemplateTest, MakesTheTreeWithFieldsAndWords) {
    Layers::Clear();
    Layers::Define(3, "Enemy");
    SceneObject& house = Make(R"({
        "tag": "home", "layer": "Enemy", "scale": 2, "rotate": [0, 90, 0],   // comments, and a comma at the end
        "Lamp": { "power": 60, "sockets": 3, "isOn": true, "label": "door", "glow": "Warm", "wiring": "Fuse | Switch", "color": "#ff000080", "bulb": "candle" },
        "/Cellar": { "active": false, "pos": [1, 2, 3], "Lamp": { "enabled": false } },
        "/Roof": { "scale": [-1, 1, 1] },
    })");
    EXPECT_EQ(house.name(), "House");
    EXPECT_EQ(house.tag, "home");
    EXPECT_EQ(house.layer, 3);
    EXPECT_EQ(house.transform().localScale(), Vector3(2));
    EXPECT_NEAR(house.transform().localEuler().y, 90, 0.01f);
    const Lamp& lamp = *house.Get<Lamp>();
    EXPECT_EQ(lamp.power, 60);
    EXPECT_EQ(lamp.sockets, 3);
    EXPECT_TRUE(lamp.isOn);
    EXPECT_EQ(lamp.label, "door");
    EXPECT_EQ(lamp.glow, Glow::Warm);
    EXPECT_EQ(lamp.wiring, Wiring::Fuse | Wiring::Switch);
    EXPECT_EQ(lamp.color, *ParseColor("#ff000080"));
    EXPECT_TRUE(lamp.bulb);
    EXPECT_FALSE(At(house, "Cellar").activeSelf());
    EXPECT_FALSE(At(house, "Cellar").Get<Lamp>()->enabled());
    EXPECT_EQ(At(house, "Cellar").transform().localPosition(), Vector3(1, 2, 3));
    EXPECT_EQ(house.child(1).name(), "Roof");
    EXPECT_FALSE(house.activeInHierarchy());
    Layers::Clear();
}

TEST_F(TemplateTest, ReadsAgainWhenForgotten) {
    EXPECT_EQ(Make(R"({ "Lamp": { "power": 1 } })").Get<Lamp>()->power, 1);
    EXPECT_EQ(Make(R"({ "Lamp": { "power": 2 } })").Get<Lamp>()->power, 2);
    EXPECT_EQ(Template::Find("House"), Template::Find("House"));
    EXPECT_EQ(Template::Find("Hut"), nullptr);
    EXPECT_EQ(log.errors(), "");
}

TEST_F(TemplateTest, PlacesRectangles) {
    struct Case {
        const char* words;
        Rect place;  // in a parent of 400 x 200, from its lower left corner
    };
    for (const auto& [words, place] : std::initializer_list<Case>{
             {R"("size": 100)", {150, 50, 100, 100}},
             {R"("at": "top", "size": [80, 20], "pos": [10, -5])", {170, 175, 80, 20}},
             {R"("at": "bottom left", "size": [80, 20])", {0, 0, 80, 20}},
             {R"("at": "right", "size": 20, "pos": [-10, 0, 7])", {370, 90, 20, 20}},
             {R"("at": "wide top", "size": 30)", {0, 170, 400, 30}},
             {R"("at": "wide", "size": 30, "margin": [50, 0, 10, 0])", {50, 85, 340, 30}},
             {R"("at": "tall right", "size": 30, "margin": 15, "pos": [-5, 0])", {365, 15, 30, 170}},
             {R"("at": "fill")", {0, 0, 400, 200}},
             {R"("at": "fill", "margin": [10, 20, 30, 40])", {10, 40, 360, 140}},
             {R"("at": "fill", "margin": [10, 20])", {10, 20, 380, 160}},
             {R"("size": [100, 50], "pivot": [0, 1])", {200, 50, 100, 50}},
         }) {
        SceneObject& house = Make(std::string(R"({ "size": [400, 200], "/Part": { )") + words + " } }");
        const RectTransform& part = *house.child(0).transform().asRect();
        Vector3 corners[4];
        part.WorldCorners(corners);
        EXPECT_EQ(corners[0].x + 200, place.x) << words;
        EXPECT_EQ(corners[0].y + 100, place.y) << words;
        EXPECT_EQ(part.size(), place.size()) << words;
    }
}

TEST_F(TemplateTest, GivesRectanglesToWhatLiesInOneOrNeedsOne) {
    SceneObject& house = Make(R"({ "/Wall": { "size": 10, "/Nail": { "Lamp": {} } }, "/Picture": { "Frame": {} }, "/Stove": { "Lamp": {} } })");
    EXPECT_FALSE(house.transform().asRect());
    EXPECT_TRUE(At(house, "Wall/Nail").transform().asRect());
    EXPECT_TRUE(At(house, "Picture").transform().asRect());
    EXPECT_FALSE(At(house, "Stove").transform().asRect());
}

TEST_F(TemplateTest, ChildrenOfARowMayHangWhereTheirOwnTemplateOrTheySay) {
    assets.Write("prefabs/parts/Dot.jsonc", R"({ "at": "top right", "size": 10 })");
    Make(R"({ "size": 100, "HorizontalLayoutGroup": {}, "/Dot": "parts/Dot", "/Free": { "at": "left", "size": 10, "LayoutElement": { "ignoreLayout": true } } })");
}

// --- Using and changing others ---------------------------------------------------------------------------

TEST_F(TemplateTest, ChangesWhatItUses) {
    assets.Write("prefabs/parts/Hall.jsonc", R"({
        "Room": { "shelf": { "boards": 5 }, "size": [1, 2] },
        "/Table": { "pos": [1, 0, 0], "Lamp": { "power": 60, "label": "table" }, "/Vase": {} },
        "/Rug": {}, "/Stove": { "Lamp": {} } })");
    SceneObject& house = Make(R"({ "use": "parts/Hall",
        "Room": { "shelf": { "lamp": "/Table" }, "size": [7] },
        "/Table": { "Lantern": { "oil": 3 }, "/Vase": null },
        "/Table/Book": { "Lamp": { "power": 1 } },
        "/Stove": { "Lamp": null },
        "/Rug": null,
        "/Second": { "use": "parts/Hall", "Room": null } })");
    const Room& room = *house.Get<Room>();
    EXPECT_EQ(room.shelf.boards, 5);  // records are merged, lists replaced
    EXPECT_EQ(room.shelf.lamp.get(), At(house, "Table").Get<Lamp>());
    EXPECT_EQ(room.size[0], 7);
    EXPECT_EQ(room.size[1], 4);
    const SceneObject& table = At(house, "Table");
    EXPECT_EQ(table.transform().localPosition().x, 1);
    ASSERT_EQ(table.components().size(), 2u);  // the derived class took the place of its base and kept the fields
    EXPECT_EQ(table.Get<Lantern>()->power, 60);
    EXPECT_EQ(table.Get<Lantern>()->label, "table");
    EXPECT_EQ(table.Get<Lantern>()->oil, 3);
    EXPECT_EQ(table.childCount(), 1u);
    EXPECT_EQ(table.child(0).name(), "Book");
    EXPECT_EQ(house.transform().Find("Rug"), nullptr);
    EXPECT_EQ(At(house, "Stove").Get<Lamp>(), nullptr);
    EXPECT_EQ(At(house, "Second").childCount(), 3u);
    EXPECT_TRUE(house.transform().Find("Second/Rug"));  // the block itself is unchanged
}

TEST_F(TemplateTest, PassesParametersOn) {
    assets.Write("prefabs/parts/Lamp.jsonc", R"({ "size": 10, "Lamp": {}, "params": { "power": "Lamp.power", "box": "size" } })");
    assets.Write("prefabs/parts/Table.jsonc", R"({ "/Light": { "use": "parts/Lamp", "power": 5 }, "Room": {},
        "params": { "light": "/Light.Lamp.power", "size of it": "/Light.size", "boards": "Room.shelf.boards", "hello": "Room.onEnter" } })");
    assets.Write("prefabs/parts/SmallTable.jsonc", R"({ "use": "parts/Table", "light": 20 })");
    SceneObject& house = Make(R"({ "use": "parts/SmallTable", "boards": 9, "size of it": [30, 40], "hello": "Room.Enter", "/Light": { "power": 7 } })");
    const SceneObject& light = At(house, "Light");
    EXPECT_EQ(light.Get<Lamp>()->power, 7);
    EXPECT_EQ(light.transform().asRect()->size(), Vector2(30, 40));
    EXPECT_EQ(house.Get<Room>()->shelf.boards, 9);
    house.Get<Room>()->onEnter.Invoke();
    EXPECT_EQ(house.Get<Room>()->log, "enter ");
}

// --- References --------------------------------------------------------------------------------------------

TEST_F(TemplateTest, BindsReferencesByNameAndByPath) {
    assets.Write("prefabs/parts/Shelf.jsonc", R"({ "/Light": { "Lamp": {} }, "/Vase": {} })");
    SceneObject& house = Make(R"({
        "Room": { "spareLamp": "/Attic/Light", "lamps": "/Attic/*", "shelves": [
            { "in": "/Left", "lamp": "/Light" },
            { "boards": 3, "in": ["/Right", "/Attic"], "lamp": "/" } ],
            "hidden": { "lamp": "/Candle" } },
        "/LAMP": { "Lamp": {} }, "/lamp2": {}, "/Window": {},
        "/Attic": { "/Light": { "Lamp": {} }, "/Box": {}, "/Candle": { "Lamp": {}, "/Inner": { "Room": { "guest": ".." } } }, "/Deep": { "/Vase": {} } },
        "/Left": "parts/Shelf", "/Right": { "use": "parts/Shelf", "Lamp": {}, "/Vase": null } })");
    const Room& room = *house.Get<Room>();
    EXPECT_EQ(room.m_Lamp.get(), At(house, "LAMP").Get<Lamp>());
    EXPECT_EQ(room.m_Window.get(), &At(house, "Window").transform());
    EXPECT_EQ(room.spareLamp.get(), At(house, "Attic/Light").Get<Lamp>());
    ASSERT_EQ(room.lamps.size(), 2u);
    EXPECT_EQ(room.lamps[1].get(), At(house, "Attic/Candle").Get<Lamp>());
    ASSERT_EQ(room.shelves.size(), 2u);
    EXPECT_EQ(room.shelves[0].lamp.get(), At(house, "Left/Light").Get<Lamp>());
    EXPECT_EQ(room.shelves[0].vase.get(), &At(house, "Left/Vase").transform());  // by its name, in the record's own place
    EXPECT_EQ(room.shelves[1].lamp.get(), At(house, "Right").Get<Lamp>());
    EXPECT_EQ(room.shelves[1].vase.get(), &At(house, "Attic/Deep/Vase").transform());
    EXPECT_EQ(room.hidden->lamp.get(), At(house, "Attic/Candle").Get<Lamp>());
}

TEST_F(TemplateTest, ReferencesKeepWorkingWhereABlockIsUsed) {
    assets.Write("prefabs/parts/Watch.jsonc", R"({ "Guard": { "m_Torch": "/Torch" }, "/Torch": { "Lamp": {} } })");
    SceneObject& house = Make(R"({ "/Torch": { "Lamp": {} }, "/North": "parts/Watch", "/South": "parts/Watch" })");
    EXPECT_EQ(At(house, "South").Get<Guard>()->m_Torch.get(), At(house, "South/Torch").Get<Lamp>());
    SceneObject& copy = Clone(house);
    EXPECT_EQ(At(copy, "South").Get<Guard>()->m_Torch.get(), At(copy, "South/Torch").Get<Lamp>());
}

TEST_F(TemplateTest, ABlockMayLookForTheOneAboveInWhatUsesIt) {
    assets.Write("prefabs/parts/Visitor.jsonc", R"({ "Room": { "guest": ".." } })");
    SceneObject& house = Make(R"({ "Lamp": {}, "/Visitor": "parts/Visitor" })");
    EXPECT_EQ(&At(house, "Visitor").Get<Room>()->guest->object(), &house);
}

TEST_F(TemplateTest, TemplatesMayNameEachOther) {
    assets.Write("prefabs/Torch.jsonc", R"({ "Lantern": {}, "Room": { "spareLamp": "House" } })");
    SceneObject& house = Make(R"({ "Lamp": {}, "Guard": { "m_Torch": "Torch" } })");
    EXPECT_EQ(house.Get<Guard>()->m_Torch.get(), Template::Find<Lantern>("Torch"));
    EXPECT_EQ(Template::Find<Room>("Torch")->spareLamp.get(), house.Get<Lamp>());
    EXPECT_EQ(Clone(house).Get<Guard>()->m_Torch.get(), Template::Find<Lantern>("Torch"));
}

TEST_F(TemplateTest, BindsMessages) {
    SceneObject& house = Make(R"({ "Room": {},
        "/Door": { "Bell": { "onRing": "Room.Say" } },
        "/Gate": { "Bell": { "onRing": ["/Shed.Room.Say", "Room.Enter"] } },
        "/Shed": { "Room": {} } })");
    SceneObject& copy = Clone(house);
    At(copy, "Door").Get<Bell>()->onRing.Invoke("hello");
    At(copy, "Gate").Get<Bell>()->onRing.Invoke("parcel");
    EXPECT_EQ(copy.Get<Room>()->log, "helloenter ");
    EXPECT_EQ(At(copy, "Shed").Get<Room>()->log, "parcel");
    EXPECT_EQ(house.Get<Room>()->log, "");
}

// --- Mistakes ------------------------------------------------------------------------------------------------

TEST_F(TemplateTest, TellsEveryMistakeOnceAndGoesOn) {
    assets.Write("prefabs/parts/Hall.jsonc",
                 R"({ "Room": {}, "/Box": { "/Title": { "Lamp": {} }, "/Count": { "Lamp": {} } }, "params": { "light": "/Title.Lamp.power" } })");
    assets.Write("prefabs/parts/Needy.jsonc", R"({ "Guard": { "m_Torch": "/Torch" }, "/Torch": { "Lamp": {} } })");
    assets.Write("prefabs/parts/Torch.jsonc", R"({ "Lantern": {}, "params": { "oil": "Lamp.oil" } })");
    assets.Write("prefabs/parts/Ring.jsonc", R"({ "use": "parts/Ring2" })");
    assets.Write("prefabs/parts/Ring2.jsonc", R"({ "/A": "parts/Ring" })");
    struct Case {
        const char* text;
        const char* message;
    };
    for (const auto& [text, message] : std::initializer_list<Case>{
             {R"("activ": true)", R"(unknown "activ"; did you mean active?)"},
             {R"("Lmap": {})", R"(unknown "Lmap"; did you mean Lamp?)"},
             {R"("Lamp": { "powr": 1 })", R"(Lamp has no "powr"; did you mean power?)"},
             {R"("Room": { "shelf": { "bords": 1, "lamp": "/" } }, "Lamp": {})", R"(Shelf has no "bords"; did you mean boards?)"},
             {R"("Lamp": { "glow": "Wram" })", R"(Lamp.glow: "Wram" is none of Dim, Warm, Bright; did you mean Warm?)"},
             {R"("Lamp": { "isOn": 1 })", "Lamp.isOn: expected bool, found 1"},
             {R"("Lamp": { "power": "much" })", R"(Lamp.power: expected float, found "much")"},
             {R"("Lamp": { "sockets": 1.5 })", "Lamp.sockets: expected int, found 1.5"},
             {R"("Lamp": { "label": 5 })", "Lamp.label: expected string, found 5"},
             {R"("Lamp": { "color": "red" })", R"(Lamp.color: expected something like {"r":1,"g":1,"b":1,"a":1}, found "red")"},
             {R"("Lamp": 5)", "Lamp: expected { ... }, found 5"},
             {R"("Room": { "shelf": 5 })", "Room.shelf: expected { ... }, found 5"},
             {R"("Room": { "size": [1, 2, 3] })", "Room.size: expected 2 elements at most, found a list"},
             {R"("Room": { "lamps": 3 })", "Room.lamps: expected a list, found 3"},
             {R"("scale": "big")", R"(scale: expected a number or [x, y, z], found "big")"},
             {R"("size": [1, 2, 3])", "size: expected a number or [width, height], found a list"},
             {R"("at": "topp")", R"(at: "topp" is no place; did you mean top?)"},
             {R"("layer": "Nowhere")", R"(no layer "Nowhere")"},
             {R"("pos": "Moth/Gun")", R"(no attachment point "Moth/Gun")"},
             {R"("/A": {}, "/A": {})", R"("/A" stands here twice)"},
             {R"("/A": "parts/Hal")", R"(no template "parts/Hal"; did you mean parts/Hall?)"},
             {R"("Guard": { "m_Torch": "parts/Hal" })", R"(Guard.m_Torch: no template "parts/Hal"; did you mean parts/Hall?)"},
             {R"("Guard": { "m_Torch": "parts/Hall" })", R"(Guard.m_Torch: template "parts/Hall" is no Lamp)"},
             {R"("Lamp": { "bulb": "candel" })", R"(Lamp.bulb: no Bulb "candel"; did you mean candle?)"},
             {R"("use": "parts/Ring")", R"("parts/Ring" uses itself: House > parts/Ring > parts/Ring2 > parts/Ring)"},
             {R"("use": "parts/Hall", "/Box/Titel": { "active": false })",
              R"("/Box/Titel": /Box has no child "Titel" to change; did you mean Title?; a new one needs "use" or a component)"},
             {R"("use": "parts/Hall", "/Bux/Title": null)", R"("/Bux/Title": the root has no child "Bux"; did you mean Box?)"},
             {R"("use": "parts/Hall", "/Box/Title": "parts/Hall")", R"("/Box/Title" exists already: leave out "use" to change it, or take another name)"},
             {R"("use": "parts/Hall", "/Box/Stairs": null)", R"("/Box/Stairs" can't be removed: it isn't there)"},
             {R"("Lamp": null)", "Lamp can't be removed: it isn't there"},
             {R"("use": "parts/Hall", "/Box/Title": null, "light": 5)", R"("light" sets /Title.Lamp.power, which was removed)"},
             {R"("use": "parts/Torch", "Lantern": null, "Lamp": {}, "oil": 5)", R"("oil" sets Lamp.oil, which was removed)"},
             {R"("Transform": {})", R"(every object has a Transform: use "at", "pos", "size")"},
             {R"("Furniture": {})", "Furniture is only the base of others: name one of them"},
             {R"("/A.b": {})", R"("/A.b": a name has letters, and neither "/" nor ".")"},
             {R"("/A": 5)", R"("/A": expected an object or a template's name, found 5)"},
             {R"("params": { "size": "scale" })", R"("size" is a word of the format: take another name)"},
             {R"("params": { "big": "scal" })", R"("scal": expected Component.field, or a word such as "size"; did you mean scale?)"},
             {R"("Lamp": {}, "params": { "big": "Lamp.powr" })", R"("Lamp.powr": no "powr" there; did you mean power?)"},
             {R"("Guard": { "m_Torch": "/Stump" }, "/Stamp": {})", R"(no object "/Stump"; did you mean /Stamp?)"},
             {R"("Guard": { "m_Torch": "/Light" }, "/A": { "/Light": { "Lamp": {} } }, "/B": { "/Light": { "Lamp": {} } })",
              R"("/Light" could be /A/Light or /B/Light: write more of the path)"},
             {R"("Guard": { "m_Torch": "/A" }, "/A": { "Room": {}, "Frame": {} })", "Guard.m_Torch: /A is no Lamp; it has Room, Frame"},
             {R"("Room": { "guest": ".." })", R"(Room.guest: ".." finds no Component above /)"},
             {R"("Room": { "lamps": "/A/*" }, "/A": { "/B": {} })", "Room.lamps: nothing below /A is a Lamp"},
             {R"("use": "parts/Needy", "/Torch": null)", "Guard.m_Torch refers to /Torch, which was removed"},
             {R"("use": "parts/Needy", "/Torch": { "Lamp": null })", "Guard.m_Torch: /Torch is no Lamp; it has no component"},
             {R"("Guard": {})", R"(Guard.m_Torch needs a Lamp: write the reference, or name an object "Torch")"},
             {R"("Room": { "shelves": [{ "in": "/A" }] }, "/A": {})", R"(Room.shelves[0].lamp needs a Lamp: write the reference, or name an object "Lamp")"},
             {R"("Guard": {}, "/A": { "/Torch": { "Lamp": {} } }, "/Torch": { "Lamp": {} })",
              "Guard.m_Torch needs a Lamp: /A/Torch and /Torch both have its name, write the reference"},
             {R"("Room": {}, "/A": { "/Window": {} }, "/Window": {})",
              "Room.m_Window needs a Transform: /A/Window and /Window both have its name, write the reference"},
             {R"("Room": { "onEnter": "Room.Entr" })", R"(Room receives no "Entr"; did you mean Enter?)"},
             {R"("/A": { "Bell": { "onRing": "Room.Say" } })", "Bell.onRing: nobody at or above /A is a Room"},
             {R"("Bell": { "onRing": "/A.Room.Say" }, "/A": {})", "Bell.onRing: /A is a"},
             {R"("Bell": { "rope": "/A" }, "/A": {})", "Bell.rope: /A is no RectTransform"},
             {R"("Bell": { "onRing": "Say" })", R"(Bell.onRing: expected "Component.Message", found "Say")"},
             {R"("at": "fill", "size": 10)", R"("fill" takes its size from the parent: use "margin")"},
             {R"("HorizontalLayoutGroup": {}, "/A": { "at": "top", "size": 10 })", R"(/A lies in a HorizontalLayoutGroup, which places it: leave out "at" and "pos")"},
             {R"("Frame": { "title": "untitled" })", "a frame needs a title"},
         }) {
        log.Clear();
        assets.Write("prefabs/House.jsonc", std::string("{\n") + text + ",\n \"/Last\": { \"Bell\": {} } }");
        Template::Forget();
        SceneObject* house = Template::Find("House");
        EXPECT_THAT(log.errors(), HasSubstr(message)) << text;
        EXPECT_EQ(std::count(log.errors().begin(), log.errors().end(), '\n'), 1) << text << " gives " << log.errors();
        ASSERT_TRUE(house) << text;
        EXPECT_TRUE(house->transform().Find("Last")) << text;
    }
}

TEST_F(TemplateTest, AMessageThatNobodyReceivesIsNotSent) {
    assets.Write("prefabs/House.jsonc", R"({ "Bell": { "onRing": "/Shed.Room.Sya" }, "/Shed": { "Room": {} } })");
    Clone(*Template::Find("House")).Get<Bell>()->onRing.Invoke("hello");
    EXPECT_EQ(log.errors(), "prefabs/House.jsonc:1: Room receives no \"Sya\"; did you mean Say?\n");
}

TEST_F(TemplateTest, NamesTheFileAndLineOfAMistake) {
    assets.Write("prefabs/parts/Hall.jsonc", "{\n\n \"Lamp\": { \"powr\": 1 } }");
    assets.Write("prefabs/House.jsonc", "{ \"use\": \"parts/Hall\",\n \"/Cellar\": \"parts/Hall\",\n \"Lamp\": { \"power\":\n true } }");
    Template::Find("House");
    EXPECT_EQ(log.errors(), "prefabs/parts/Hall.jsonc:3: Lamp has no \"powr\"; did you mean power?\nprefabs/House.jsonc:3: Lamp.power: expected float, found true\n");
}

TEST_F(TemplateTest, AFileThatIsNoJsonGivesNoTemplate) {
    assets.Write("prefabs/House.jsonc", "{ \"Lamp\": {}\n \"Room\": {} }");
    EXPECT_EQ(Template::Find("House"), nullptr);
    EXPECT_THAT(log.errors(), HasSubstr("prefabs/House.jsonc:2: "));
    assets.Write("prefabs/Hut.jsonc", R"({ "/Cellar": { "use": "House", "Lmap": 5, "/Box/Title": {} }, "Lamp": {} })");
    EXPECT_TRUE(Template::Find<Lamp>("Hut"));  // nothing more is said about what the broken one would have had
    EXPECT_EQ(std::count(log.errors().begin(), log.errors().end(), '\n'), 1) << log.errors();
}

TEST_F(TemplateTest, ChecksAllFiles) {
    assets.Write("prefabs/Unit/Moth.jsonc", R"({ "use": "parts/Body", "Guard": { "m_Torch": "parts/Torch" } })");
    assets.Write("prefabs/parts/Body.jsonc", R"({ "Guard": {} })");  // what it needs is for others to give
    assets.Write("prefabs/parts/Torch.jsonc", R"({ "Lamp": {} })");
    assets.Write("prefabs/parts/Old.jsonc", R"({ "Lamp": { "power": [] } })");
    assets.Write("prefabs/ui/Text.jsonc", "{}");
    assets.Write("scenes/Start.jsonc", R"({ "/Camera": { "Guard": {} } })");
    Template::CheckAll({"Unit/"});
    EXPECT_EQ(log.errors(),
              "scenes/Start.jsonc:1: Guard.m_Torch needs a Lamp: write the reference, or name an object \"Torch\"\n"
              "prefabs/parts/Old.jsonc:1: Lamp.power: expected float, found a list\n"
              "prefabs/parts/Old.jsonc:1: nobody uses this template\n");
}

}  // namespace
