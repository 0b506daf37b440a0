// A fighter below and an enemy above, each with a gun that fires only when a test says so, for tests of patterns and bullets.
// Both look ahead (+z), and the whole field is in view.
#pragma once
#include "BattleTest.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/patterns/GameTimer.hpp"

namespace Kestrune {

class ShotTest : public BattleTest {
protected:
    ShotTest() {
        Prefab("Unit", R"("BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Body"] } ] },
            "/Body": { "BattleEntity": { "m_EmittingSysList": ["/Gun"] }, "SphereCollider": {}, "/Gun": { "EmittingSystem": { "m_manualShot": true } } })");
        Prefab("Fighter", R"("use": "Unit", "BattleUnit": { "m_IsPlayer": true })");
        Prefab("Shot", R"("BattleBullet": {}, "SphereCollider": { "radius": 0.1 })");
        stage->camera->SetAspect(1);
        fighter = Bring("Fighter", {0, 0, -5});
        enemy = Bring("Unit", {0, 0, 5});
        EmittingUpdater::instance()->player = fighter;
        EmittingUpdater::instance()->SetHomingEnemy(enemy);
        GameTimer::instance();
    }

    // The only part of a new unit that fights.
    BattleEntity* Bring(std::string_view name, Vector3 place = Vector3(0)) {
        BattleUnit* unit = stage->Bring(Template::Find(name));
        unit->transform().SetPosition(place);
        unit->SetState(BattleUnit::BattleUnitState::Normal);
        for (int i = 0; i < 2; ++i) unit->UpdateState(0);
        return unit->curEntity();
    }

    static EmittingSystem& GunOf(const BattleEntity* part) { return *part->m_EmittingSysList[0]; }

    // A pattern from the text of its file.
    std::shared_ptr<EmittingSystemPreset> Pattern(const std::string& text) {
        assets.Write("patterns/Test.jsonc", "{ " + text + " }");
        EmittingSystemPreset::Forget();
        return EmittingSystemPreset::Load("Test");
    }
    // A pattern of one entry, which is shot once.
    std::shared_ptr<EmittingSystemPreset> Entry(const std::string& param, const std::string& rest = "") {
        const std::string bullet = param.find("bulletPrefab") == std::string::npos ? R"("bulletPrefab": "Shot", )" : "";
        return Pattern(rest + R"("loop": false, "emitterQueues": [{ "afterDelay": 100, "emitParam": { )" + bullet + param + " } }]");
    }
    static void Play(const BattleEntity* part, std::shared_ptr<EmittingSystemPreset> pattern) {
        GunOf(part).StopShotRoutine();
        GunOf(part).SetPreset(std::move(pattern));
        GunOf(part).StartShotRoutine();
    }

    // Only the bullets go on: nothing else happens.
    static void MoveBullets(int times, float seconds = frame) {
        for (; times > 0; --times) BulletUpdater::instance()->UpdateBullets(seconds);
    }

    static std::vector<BattleBullet*> InFlight() {
        std::vector<BattleBullet*> bullets;
        for (BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList())
            if (bullet) bullets.push_back(static_cast<BattleBullet*>(bullet));
        return bullets;
    }
    // The first bullet that the entry fires, before its first move.
    BattleBullet* Fire(const BattleEntity* part, const std::string& param, const std::string& rest = "") {
        Play(part, Entry(param, rest));
        PassFrames(1);
        return InFlight().empty() ? nullptr : InFlight().back();
    }

    static float AngleOf(const BattleBulletBase* bullet) { return EmittingUtil::GetAngleFromTwoPosition(Vector3(0), bullet->direction(), EmittingUtil::AXIS::X_AND_Z); }

    BattleEntity *fighter, *enemy;
};

}  // namespace Kestrune
