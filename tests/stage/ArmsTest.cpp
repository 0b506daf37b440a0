// The game's own guns, bombs and patterns do what their files say.
#include <set>

#include "FightTest.hpp"
#include "battle/bullets/BattleBullet.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/Emitter.hpp"
#include "config/DataManager.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Format.hpp"
#include "foundation/audio/AudioManager.hpp"

using namespace Kestrune;
using namespace Kestrune::BattleCore;

namespace {

class ArmsTest : public FightTest {
protected:
    // A fighter that can't fall, with these arms, below enemies that only wait; both are written as in a scene.
    FightScene& Fight(const std::string& weapons, const std::string& more, const std::string& enemies = R"({ "unit": "Mantis", "place": [0.5, 0.6] })") {
        FightScene& fight = Load("Wave");
        // `weapons` fills the list, while `more` follows it and must close the fighter's brace
        // itself. "}" only closes it, `, "uavLeft": "DroneVulcan" }` first adds to the fighter,
        // and `}, "skills": [...]` goes on with fields of the scene. The last brace, which closes
        // the scene, is added here.
        FromJsonText(fight, R"({ "rank": { "hpMAX": 1000000000 }, "steers": [{ "time": 0, "place": [0.5, 0.3] }], "batches": [)" + enemies +
                                R"(], "fighter": { "attribute": { "hpMAX": 1000000000, "atk": 100 }, "weapons": [)" + weapons + "]" + more + " }");
        return fight;
    }
    static std::vector<BattleUnit*> Enemies(const FightScene& fight) {
        std::vector<BattleUnit*> found;
        for (const Ref<BattleUnit>& unit : fight.unitM()->units())
            if (unit && !unit->isPlayer()) found.push_back(unit.get());
        return found;
    }
    // Counts only the parts the unit has now. What was done to parts that have left the list is no
    // longer in the sum.
    static int64_t Lost(const BattleUnit& unit) {
        int64_t lost = 0;
        for (const Ref<BattleEntity>& part : unit.curEntities) lost += part->hpMAX() - part->hp();
        return lost;
    }
    static bool IsHeard(const std::string& clip) {
        for (const AudioSource* source : AudioManager::Instance()->object().AllBelow<AudioSource>())
            if (source->isPlaying() && source->clip->name() == clip) return true;
        return false;
    }
    static size_t EnemyBulletsNear(Vector3 place, float radius) {
        size_t count = 0;
        for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList())
            count += bullet && !bullet->isPlayerBullet && !bullet->removing() && glm::distance(bullet->position(), place) < radius;
        return count;
    }
};

// As the hangar arms a fighter with a piece: its patterns, its buff, and the companion that carries them.
struct Arms {
    // `weapon` and `more` are pieces of JSON for the parameters of Fight; `more` already holds the
    // closing brace of the fighter.
    std::string preset, weapon, more;
};

std::vector<Arms> AllArms() {
    std::vector<Arms> all;
    const EquipConfig& config = *DataManager::Instance().equipConfig;
    std::vector<int32_t> ids;
    config.GetAllEquipCompIds(ids);
    for (const int32_t id : ids) {
        const EquipData::CompDef& piece = *config.GetCompDef(id);
        EquipData::CompEntity owned;
        owned.ownerDef = &piece;
        const std::vector<EmittingPartType> parts = config.GetAffectedEmittingParts(owned);
        // Presets and parts are matched by index, so an empty preset is skipped but keeps its
        // place. The part is written as a number here, where the tests below write its name; both
        // are read.
        for (size_t i = 0; i < piece.defaultEmittingPresets.size(); ++i) {
            const std::string& preset = piece.defaultEmittingPresets[i];
            if (preset.empty()) continue;
            const auto part = int32_t(parts[i]);
            Arms arms{preset, Format(R"({{ "part": {0}, "preset": "{1}", "buff": {2} }})", part, preset, ToJsonText(piece.defaultBuff)), ""};
            const std::vector<std::string>* units = config.GetUnitNames(id, 1);
            // Companions belong to the fighter, so they come before the brace: a piece for Armor
            // with the unit X gives `, "armor": "X"}`. Pieces without units get only the brace.
            if (units) arms.more = Format(R"(, "{0}": "{1}")", parts[i] == EmittingPartType::Armor ? "armor" : "uavLeft", units->front());
            arms.more += "}";
            // Skills belong to the scene and so follow the brace. An ultimate needs such a skill
            // to set it off, here at second 1, well within the five seconds the test waits.
            if (parts[i] == EmittingPartType::UltimateLaser) arms.more += R"(, "skills": [{ "time": 1, "ultimate": "Laser" }])";
            if (parts[i] == EmittingPartType::UltimateBomb) arms.more += R"(, "skills": [{ "time": 1, "ultimate": "MegaBomb" }])";
            all.push_back(arms);
        }
    }
    return all;
}

TEST_F(ArmsTest, EachPieceOfTheHangarHurtsAndIsHeardAsLongAsItFires) {
    Fight("", "}");
    PassSeconds(0.5f);  // the tables are there
    std::string wall;   // some guns fire past what is straight ahead
    // Nine enemies side by side, from 0.1 to 0.9 of the width. The doubled braces are how Format
    // writes a single one.
    for (int column = 1; column < 10; ++column) wall += Format(R"({0}{{ "unit": "Mantis", "place": [{1}, 0.6] }})", column == 1 ? "" : ", ", float(column) / 10);
    for (const Arms& arms : AllArms()) {
        SCOPED_TRACE(arms.preset);
        Unload();
        const FightScene& fight = Fight(arms.weapon, arms.more, wall);
        PassSeconds(5);
        int64_t lost = 0;
        for (const BattleUnit* enemy : Enemies(fight)) lost += Lost(*enemy);
        EXPECT_GT(lost, 0);
        const std::string& sound = EmittingSystemPreset::Load(arms.preset)->m_fireEffect.soundClip;
        // A preset without a sound has nothing to prove. For the others, up to 180 more frames are
        // searched, since a gun may be between two shots when the five seconds end.
        bool isHeard = sound.empty();
        for (int frame = 0; frame < 180 && !isHeard; ++frame) {
            FrameLoop::Step();
            isHeard = IsHeard(sound);
        }
        EXPECT_TRUE(isHeard) << sound;
    }
}

// Each enemy loses its parts one after the other, so that what opens late fires too. The bullets in flight tell what has fired.
TEST_F(ArmsTest, EachPatternOfTheEnemiesFires) {
    std::set<std::string> fired;
    for (const std::string& name : Assets::List("prefabs/Unit/", ".jsonc")) {
        const auto& prefab = *Template::Find("Unit/" + name)->Get<BattleUnit>();
        if (prefab.m_IsPlayer) continue;
        const char* place = prefab.isLandUnit() ? R"("groundPlace": [0, 1, 34])" : R"("place": [0.5, 0.75])";
        const FightScene& fight = Fight("", "}", Format(R"({{ "unit": "{0}", {1} }})", name, place));
        // Each round gives the guns 360 frames and then destroys one part of each enemy, up to
        // twelve rounds. The first round runs even with no enemy there, since none may have
        // entered yet; later ones stop when all are gone.
        for (int part = 0; part < 12 && (part == 0 || !Enemies(fight).empty()); ++part) {
            for (int frame = 0; frame < 360; ++frame) {
                FrameLoop::Step();
                for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList())
                    if (const EmittingSystem* gun = bullet && !bullet->isPlayerBullet ? bullet->firedBy() : nullptr; gun && gun->m_preset) fired.insert(gun->m_preset->name());
            }
            for (BattleUnit* enemy : Enemies(fight)) {
                const auto lives = [](const Ref<BattleEntity>& entity) { return entity && !entity->IsDestroy(); };
                // Searching from the back leaves the body for last. Were it destroyed first, the
                // enemy would be gone before the guns on its other parts had their turn.
                const auto next = std::find_if(enemy->curEntities.rbegin(), enemy->curEntities.rend(), lives);  // the first is its body
                if (next != enemy->curEntities.rend()) (*next)->DamageDmmediate((*next)->hp(), false, true);
            }
        }
        Unload();
    }
    // The check comes after all units have been tried, since a pattern counts no matter which of
    // them fired it. Every preset under these two folders needs at least one enemy that uses it.
    for (const std::string& preset : EmittingSystemPreset::Names())
        if (preset.starts_with("enemy/") || preset.starts_with("boss/")) EXPECT_TRUE(fired.contains(preset)) << preset;
}

// What stands on the ground passes below the fighter. A shot from there would hit him before he has seen it, unless something tells of it.
TEST_F(ArmsTest, GunsOnTheGroundFallSilentBeforeTheyAreBelowTheFighter) {
    for (const std::string& name : Assets::List("prefabs/Unit/", ".jsonc")) {
        const auto& prefab = *Template::Find("Unit/" + name)->Get<BattleUnit>();
        if (prefab.m_IsPlayer || !prefab.isLandUnit()) continue;
        const FightScene& fight = Fight("", "}", Format(R"({{ "unit": "{0}", "groundPlace": [0, 1, 34] }})", name));
        std::set<int32_t> seen;
        // Starts far above any limit, so a unit whose shots are all announced passes.
        float lowest = 100;
        for (int frame = 0; frame < 1500; ++frame) {
            FrameLoop::Step();
            for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList()) {
                // The insert succeeds only the first time an id turns up, so each bullet is
                // measured in the frame it is first seen, close to its gun, and not where it flies
                // later.
                if (!bullet || bullet->isPlayerBullet || !seen.insert(bullet->uniqueId()).second) continue;
                const EmitterParams::Param& entry = bullet->parentEmitter()->param();
                const bool isAnnounced = entry.m_useWarning || entry.m_emitRoot == "Burst";
                if (!isAnnounced) lowest = std::min(lowest, bullet->position().z);
            }
        }
        EXPECT_FALSE(seen.empty()) << name;
        // Only a unit that has left is judged: one that is still there after 1500 frames may not
        // have come down to the fighter yet. That it fired at all is demanded of every unit.
        const bool hasPassed = Enemies(fight).empty();
        if (hasPassed) EXPECT_GT(lowest, 3) << name;
        Unload();
    }
}

TEST_F(ArmsTest, FlakBurstsWhereItsShellEndsAndAMarkTellsBefore) {
    Fight("", "}", R"({ "unit": "FlakTower", "groundPlace": [0, 1, 34] })");
    const auto find = [](std::string_view kind) -> const BattleBulletBase* {
        for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList())
            if (bullet && bullet->name().starts_with(kind)) return bullet;
        return nullptr;
    };
    // A zero vector means not seen yet. `end` follows the shell in each frame and so keeps its
    // last place once it is gone; `start` takes the first place that isn't zero.
    Vector3 start(0), end(0), mark(0);
    int warned = 0;  // frames
    for (int frame = 0; frame < 600 && !find("EnemyDrop"); ++frame) {
        for (const Ref<BattleEffect>& effect : Scene::FindFirst<EffectManager>()->effects())
            if (effect && effect->name().starts_with("WarningRing")) {
                ++warned;
                // The mark may lie at another height than the bullets, so it is brought into their
                // plane before distances are compared.
                mark = BulletUpdater::instance()->GetPosInBulletPlane(effect->transform().position());
            }
        if (const BattleBulletBase* shell = find("EnemyFlak")) end = shell->position();
        if (start == Vector3(0)) start = end;
        FrameLoop::Step();
    }
    ASSERT_TRUE(find("EnemyDrop"));
    EXPECT_GT(glm::distance(start, end), 2);
    // The loop ends in the first frame that shows a drop, before the drops can fly apart, so their
    // place is still that of the burst.
    EXPECT_LT(glm::distance(find("EnemyDrop")->position(), end), 0.3f);
    EXPECT_LT(glm::distance(find("EnemyDrop")->position(), mark), 0.3f);
    EXPECT_GT(warned, 60);
}

// The ring of a bomb grows, and what it reaches it sweeps away.
TEST_F(ArmsTest, TheGreatBombClearsTheSky) {
    const FightScene& fight = Fight(R"({ "part": "UltimateBomb", "preset": "player/UltimateBomb3" })", R"(}, "skills": [{ "time": 8, "ultimate": "MegaBomb" }])",
                                    R"({ "unit": "Moth", "count": 4, "interval": 0.1, "place": [0.5, 0.75] })");
    PassSeconds(7.9f);
    const Vector3 place = fight.GetPlayerAircraft()->transform().position();
    // Without enough bullets around the fighter beforehand, an empty sky afterwards would prove
    // nothing. The bomb falls at second 8, between this count at 7.9 and the next at 9.4.
    ASSERT_GT(EnemyBulletsNear(place, 4), 20u);
    PassSeconds(1.5f);
    EXPECT_EQ(EnemyBulletsNear(place, 4), 0u);
    for (const BattleUnit* enemy : Enemies(fight)) EXPECT_GT(Lost(*enemy), 0);
}

TEST_F(ArmsTest, ATorpedoHurtsWhoStandsBesideItsTarget) {
    const FightScene& fight =
        Fight(R"({ "part": "Missile", "preset": "player/Torpedo" })", "}", R"({ "unit": "Mantis", "place": [0.5, 0.6] }, { "unit": "Mantis", "place": [0.66, 0.6] })");
    PassSeconds(6);
    // Both must still be alive, or the loop below would pass over the one that is missing.
    ASSERT_EQ(Enemies(fight).size(), 2u);
    for (const BattleUnit* enemy : Enemies(fight)) EXPECT_GT(Lost(*enemy), 0);
}

TEST_F(ArmsTest, ALaserStaysOnABossThatBeginsItsNextStep) {
    for (const char* boss : {"Leviathan", "Scorpion", "Aurora", "Overseer", "Gemini", "Citadel"}) {
        SCOPED_TRACE(boss);
        const FightScene& fight = Fight(R"({ "part": "UltimateLaser", "preset": "player/UltimateLaser3", "buff": { "dot": true, "dotCooldown": 0.1 } })",
                                        R"(}, "skills": [{ "time": 8, "ultimate": "Laser" }])", Format(R"({{ "unit": "{0}", "place": [0.5, 0.75] }})", boss));
        // The laser starts at second 8, so it is already burning when the boss loses its parts.
        PassSeconds(8.5f);
        BattleUnit& unit = *Enemies(fight).at(0);
        // Goes through a copy, because destroying parts can change the list of the unit while the
        // loop runs.
        for (const Ref<BattleEntity>& part : std::vector(unit.curEntities)) part->DamageDmmediate(part->hp(), false, true);
        // This may also end because its three seconds are over, so the step is checked again
        // below.
        PassUntil([&] { return unit.curStep == 1 && unit.GetCurState() == BattleUnit::BattleUnitState::Normal; }, 3);
        ASSERT_EQ(unit.curStep, 1);
        PassSeconds(0.5f);
        // The parts counted are those of the new step, so the damage comes from a laser that went
        // over to them without being fired again.
        EXPECT_GT(Lost(unit), 0);

        unit.SetPause(true);
        PassSeconds(0.2f);
        unit.SetPause(false);
        // Read after the pause, so that only damage done since the boss moves again can raise the
        // sum.
        const int64_t before = Lost(unit);
        PassSeconds(0.3f);
        EXPECT_GT(Lost(unit), before) << "after a rest";
        Unload();
    }
}

TEST_F(ArmsTest, AFighterHasOnlyTheArmsOfItsPresentFight) {
    FightScene& fight =
        Fight(R"({ "part": "Main", "preset": "player/FanGun" }, { "part": "Missile", "preset": "player/Rocket" }, { "part": "UAV_L", "preset": "player/DroneVulcan" })",
              R"(, "uavLeft": "DroneVulcan" })");
    PassSeconds(5);
    EXPECT_GT(Lost(*Enemies(fight).at(0)), 0);
    fight.Clear();
    // The text names only the fighter, so the enemy of the first text comes again. Clear and Begin
    // work on the same scene without an Unload, which is how a used fighter gets into the next
    // fight.
    FromJsonText(fight, R"({ "fighter": { "weapons": [] } })");
    fight.Begin();
    PassSeconds(5);
    EXPECT_EQ(Lost(*Enemies(fight).at(0)), 0) << "the same fighter, from the pool";

    Unload();
    // The reverse case: after a fight without arms, a newly loaded one must give the fighter a gun
    // that fires.
    const FightScene& next = Fight(R"({ "part": "Main", "preset": "player/SingleGun" })", "}");
    PassSeconds(5);
    EXPECT_GT(Lost(*Enemies(next).at(0)), 0);
}

}  // namespace
