// The real managers of a stage, with small units, effects and pickups, for the tests in this folder.
#pragma once
#include "../battle/player/FighterTest.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BaseConfig.hpp"
#include "stage/managers/BattleUnitManager.hpp"
#include "stage/managers/BulletManager.hpp"
#include "stage/managers/EffectManager.hpp"
#include "stage/managers/ItemManager.hpp"

namespace Kestrune {

// Units stay with the managers; this stage only hears who leaves.
class ListeningStage : public FakeStage {
public:
    // Notes the object's name with its clone suffix, such as "gone Foe(Clone)", in the list that
    // tests read to learn who left and in which order. The unit is read here, so it must still
    // exist when it is reported.
    void RemoveUnit(BattleUnit* unit) override { told.push_back("gone " + unit->transform().object().name()); }
};

class StageTest : public FighterTest {
protected:
    // The prefabs are written before the managers are cloned and before Enter asks for a unit by
    // name. A prefab named in "use" supplies the base, and the rest of the text adds to it.
    StageTest() {
        Unit("Foe", R"("BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Body"] } ] }, "/Body": { "BattleEntity": {}, "SphereCollider": {} })");
        Unit("Pair", R"("BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Left", "/Right"] } ] },
            "/Left": { "pos": [-1, 0, 0], "BattleEntity": {}, "SphereCollider": {} }, "/Right": { "pos": [1, 0, 0], "BattleEntity": {}, "SphereCollider": {} })");
        // Its box is 10 long, so it reaches 5 to either side of its place: at z -20 its upper end
        // is at -15, at z -22 it is at -17. The test of who goes out of view rests on this length.
        Unit("Long", R"("use": "Unit/Foe", "LandObject": { "m_BoundsCollider": "/Bounds" }, "/Bounds": { "BoxCollider": { "size": [2, 1, 10] } })");
        Unit("Tank", R"("use": "Unit/Foe", "LandObject": {})");
        Unit("Hulk", R"("use": "Unit/Foe", "BattleUnit": { "m_NotDestroyOnDeath": true })");
        assets.Write("prefabs/Effect/Smoke.jsonc", R"({ "BattleEffect": { "m_Duration": 10 } })");
        assets.Write("prefabs/Effect/Flash.jsonc", R"({ "BattleEffect": { "m_Duration": 0.5, "m_CloseEffectPrefab": "Effect/Smoke" } })");
        assets.Write("prefabs/Item/star.jsonc", R"({ "BattleItem": { "mCollectRange": 0.5 } })");
        assets.Write("prefabs/Managers.jsonc", R"({ "/Units": { "BattleUnitManager": {}, "/LandRoot": {} }, "/Bullets": { "BulletManager": {} },
            "/Effects": { "EffectManager": {}, "/LandRoot": {} }, "/Items": { "ItemManager": {}, "/LandRoot": {} } })");
        stage = std::make_unique<ListeningStage>();
        const SceneObject& managers = Clone(*Template::Find("Managers"));
        unitM = managers.FindBelow<BattleUnitManager>();
        bulletM = managers.FindBelow<BulletManager>();
        effectM = managers.FindBelow<EffectManager>();
        itemM = managers.FindBelow<ItemManager>();
        unitM->unitCamera = itemM->itemCamera = stage->camera;
        unitM->Init(nullptr, stage.get());
        unitM->SetPause(false);
        effectM->SetPause(false);
        itemM->SetPause(false);
    }

    // A unit in the middle of the fight, registered.
    BattleUnit* Enter(const std::string& name, Vector3 place = Vector3(0)) {
        // Zero seconds pass in the two updates, so the unit settles into the fight without leaving
        // its place. It is registered last, so the manager first meets it at that place and in its
        // fighting state.
        BattleUnit* unit = stage->Bring(Template::Find("Unit/" + name));
        unit->transform().SetPosition(place);
        unit->SetState(UnitState::Normal);
        unit->UpdateState(0);
        unit->UpdateState(0);
        unitM->AddUnit(unit);
        return unit;
    }
    PlayerAircraft* EnterFighter(Vector3 place = Vector3(0)) {
        PlayerAircraft& fighter = Bring();
        fighter.transform().SetPosition(place);
        unitM->AddUnit(&fighter);
        return &fighter;
    }
    // Compares addresses only. A unit that has left may come back from the pool at the same
    // address, so ask before the next Enter of that kind.
    bool IsThere(const BattleUnit* unit) const { return std::find(unitM->units().begin(), unitM->units().end(), unit) != unitM->units().end(); }

    BattleUnitManager* unitM;
    BulletManager* bulletM;
    EffectManager* effectM;
    ItemManager* itemM;
};

}  // namespace Kestrune
