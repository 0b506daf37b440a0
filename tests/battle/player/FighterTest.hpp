// A fighter with its weapons and companions on a stage of its own, for the tests in this folder.
#pragma once
#include "../BattleTest.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune {

using UnitState = BattleUnit::BattleUnitState;

// Registers the prefabs that the fighter and its companions are built from. Derived fixtures bring
// their fighter in a member initializer, which runs after this constructor, so the templates and
// the level's hit points are ready by then.
class FighterTest : public BattleTest {
protected:
    FighterTest() {
        // Shared pieces of the prefab texts: one step whose only entity is the body, and a body
        // with a single gun. The second begins with a comma because it follows a component.
        const std::string steps = R"("m_IsPlayer": true, "m_UnitSteps": [ { "m_Entities": ["/Body"] } ])";
        const std::string armed = R"(, "/Body": { "BattleEntity": { "m_EmittingSysList": ["/Gun"] }, "/Gun": { "EmittingSystem": {} } })";
        Unit("Drone", R"("UAV": { )" + steps + " }" + armed);
        Unit("Armor", R"("BattleUnit": { )" + steps + " }" + armed);
        Unit("Pet", R"("BattlePet": { )" + steps + " }" + armed);
        Unit("satellite", R"("Satellite": { "m_bulletCont": "/Ring", )" + steps + R"( }, "/Body": { "BattleEntity": {} }, "/Ring": {})");
        Unit("shield", R"("Shield": { "m_Collider": "/Body", "m_Effect": "/Effect", "m_WarningEffect": "/WarningEffect", )" + steps + R"( },
            "/Body": { "BattleEntity": {}, "SphereCollider": {} },
            "/Effect": { "BattleEffect": { "m_Duration": -1 }, "SpriteRenderer": {} },
            "/WarningEffect": { "BattleEffect": { "m_Duration": -1 }, "SpriteRenderer": {} })");

        // Builds ten guns, Gun0 to Gun9, twice over: as a list of paths with commas between them,
        // and as child objects that each begin with a comma.
        std::string guns, systems;
        for (const char number : std::string("0123456789")) {
            const std::string name = std::string("\"/Gun") + number + '"';
            systems += (systems.empty() ? "" : ", ") + name;
            guns += ", " + name + R"(: { "EmittingSystem": {} })";
        }
        Unit("Fighter", R"("PlayerAircraft": { "m_MoveSpeed": 11, "modelRoot": "/Model", "aircraftRoot": "/Aircraft", "extensionRoot": "/Extensions",
                "armorRoot": "/Armor", "UAV_Left": "/Left", "UAV_Right": "/Right", "Pet_Archors": ["/A", "/B", "/C", "/D", "/E", "/F"], )" +
                            steps + R"( },
            "/Body": { "BattleEntity": { "m_EmittingSysList": [)" +
                            systems + R"(] }, "SphereCollider": {})" + guns + R"( },
            "/Model": {}, "/Aircraft": {}, "/Extensions": {}, "/Armor": {}, "/Left": { "pos": [-1, 0, 0] }, "/Right": { "pos": [1, 0, 0] },
            "/Pets": { "/A": { "pos": [-3, 0, 0] }, "/B": { "pos": [-2, 0, 0] }, "/C": { "pos": [-1, 0, 0] },
                       "/D": { "pos": [1, 0, 0] }, "/E": { "pos": [2, 0, 0] }, "/F": { "pos": [3, 0, 0] } })");
        // Both refer to the fighter's prefab and name their own aircraft component, so the long
        // layout above is written only once.
        Unit("player07_1", R"("use": "Unit/Fighter", "PhantomAircraft": {})");
        Unit("Banshee", R"("use": "Unit/Fighter", "BansheeAircraft": {})");
        stage->level.hpMAX = 1000;
    }

    void Unit(const std::string& name, const std::string& text) { Prefab("Unit/" + name, text); }

    template <class T = PlayerAircraft>
    T& Bring(std::string_view name = "Unit/Fighter") {
        T* brought = stage->Bring<T>(Template::Find(name));
        // An exception, because the function has to return a reference and also runs in
        // initializers, where gtest's ASSERT macros can't be used.
        if (!brought) throw std::runtime_error("there is no fighter " + std::string(name));
        stage->player = brought;
        brought->SetState(UnitState::Normal);
        return *brought;
    }

    using BattleTest::PassFrames;
    // Steps the engine first and then the fighter by hand, once for each frame. The fighter has to
    // be on the stage; after it has left, use the inherited overload.
    static void PassFrames(PlayerAircraft& fighter, int frames) {
        for (; frames > 0; --frames) {
            FrameLoop::Step(frame);
            fighter.UpdateState(frame);
        }
    }
    // Rounds to the nearest whole frame, so that a quotient just below a whole number doesn't lose
    // one. Tests use it to stop at "3 - frame" and check the very next frame.
    static void PassSeconds(PlayerAircraft& fighter, float seconds) { PassFrames(fighter, int(seconds / frame + 0.5f)); }
};

}  // namespace Kestrune
