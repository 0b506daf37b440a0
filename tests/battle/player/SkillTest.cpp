// What the fighter can do beyond shooting: its skills, its second form, and the effects that show on it.
#include "FighterTest.hpp"
#include "battle/player/BansheeAircraft.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using FormType = BansheeAircraft::FormType;

class SkillTest : public FighterTest {
protected:
    PlayerAircraft& fighter = Bring();
};

TEST_F(SkillTest, ChargesWhileTheBattleGoesOn) {
    PhantomSkillConfig config;
    fighter.InitInherentAssistSkill(&config);
    const std::shared_ptr<ActiveSkillData> skill = fighter.GetEnabledActiveSkill();
    EXPECT_EQ(skill->id, ActiveSkillId::Phantom);
    PassSeconds(fighter, 10);
    stage->state = StageState::Victory;
    PassSeconds(fighter, 10);
    stage->state = StageState::Normal;
    // The charge takes 15 seconds of battle: 10 before the victory and 5 after it. The time in
    // between doesn't count.
    PassSeconds(fighter, 5 - frame);
    EXPECT_FALSE(skill->isCharged());
    PassFrames(fighter, 1);
    EXPECT_TRUE(skill->isCharged());
    PassSeconds(fighter, 1);
    // Once full, it stays at 15 and doesn't count the extra second. Releasing sets it back to 0
    // and brings the phantom into the first slot.
    EXPECT_EQ(skill->cdElapsed, 15);
    fighter.ReleaseActiveSkill(skill);
    EXPECT_EQ(skill->cdElapsed, 0);
    EXPECT_NE(fighter.GetExtensionAircraft(0), nullptr);
}

TEST_F(SkillTest, WithoutOneNothingHappens) {
    SatelliteConfig config;
    // Neither no skill at all nor a satellite's config gives an active skill, and releasing must
    // then do nothing.
    for (const AssistSkillConfig* skill : {static_cast<AssistSkillConfig*>(nullptr), static_cast<AssistSkillConfig*>(&config)}) {
        fighter.InitInherentAssistSkill(skill);
        EXPECT_EQ(fighter.GetEnabledActiveSkill(), nullptr);
        fighter.ReleaseActiveSkill(nullptr);
        EXPECT_EQ(fighter.GetExtensionAircraft(0), nullptr);
    }
}

TEST_F(SkillTest, TheUltimateSkillFiresForItsTime) {
    UltimateSkillDef laser, bomb;
    laser.id = UltimateSkillId::Laser;
    bomb.id = UltimateSkillId::MegaBomb;
    const struct {
        EmittingPartType part;
        const UltimateSkillDef* def;
        float duration;
    } cases[] = {{EmittingPartType::UltimateLaser, &laser, 3}, {EmittingPartType::UltimateBomb, &bomb, 4}};
    for (const auto& [part, def, duration] : cases) {
        const auto preset = std::make_shared<EmittingSystemPreset>();
        preset->m_emitterQueues.resize(1);
        preset->m_emitterQueues[0].m_afterDelay = 60;
        fighter.SetEmittingPreset(part, preset);
        // Fetched after the preset has been set; the gun has its pattern but must not fire before
        // the skill is released.
        const EmittingSystem& gun = *fighter.GetEmittingSystem(part);
        PassSeconds(fighter, 0.25f);
        EXPECT_FALSE(gun.shooting()) << "it waits for the skill";

        stage->told.clear();
        fighter.ReleaseUltimateSkill(std::make_shared<UltimateSkillData>(UltimateSkillData{def, duration, 100, "whoosh"}));
        EXPECT_TRUE(gun.shooting());
        // The skill's duration is written into the shared preset itself, so the pattern lasts
        // exactly as long as the skill.
        EXPECT_EQ(preset->m_emitterQueues[0].m_emitParam.m_lifetime, duration);
        // A release while another is running is ignored: its sound isn't played, and its 99
        // seconds don't lengthen the first.
        fighter.ReleaseUltimateSkill(std::make_shared<UltimateSkillData>(UltimateSkillData{def, 99, 100, "again"}));
        EXPECT_THAT(stage->told, ElementsAre("sound whoosh"));
        stage->state = StageState::Victory;  // it ends whatever the stage does
        PassSeconds(fighter, duration - frame);
        EXPECT_TRUE(fighter.isUltimateSkillReleasing);
        PassFrames(fighter, 1);
        EXPECT_FALSE(fighter.isUltimateSkillReleasing);
        stage->state = StageState::Normal;
    }
}

TEST_F(SkillTest, ShowsOneEffectASecond) {
    // The list is shared and used up: the first name is shown at once, each further one a second
    // after the last, until it is empty.
    const auto names = std::make_shared<std::vector<std::string>>(std::vector<std::string>{"Cure", "Stronger", "Faster"});
    fighter.DelayPlayBufferEffect(names);
    EXPECT_THAT(stage->told, ElementsAre("effect Cure"));
    PassSeconds(fighter, 1 + frame);
    EXPECT_EQ(stage->told.size(), 2u);
    PassSeconds(fighter, 1 + frame);
    EXPECT_THAT(stage->told, ElementsAre("effect Cure", "effect Stronger", "effect Faster"));
    EXPECT_THAT(*names, IsEmpty());

    stage->told.clear();
    fighter.PlayBufferEffect("Late", 0.5f);
    stage->RemoveUnit(&fighter);
    // The overload without a fighter, since it is no longer on the stage. The time is passed to
    // let the waiting effect come due if it had not been dropped.
    PassFrames(64);
    EXPECT_THAT(stage->told, IsEmpty()) << "it has left the battle";
}

// --- Two forms -----------------------------------------------------------------------------------------------

class BansheeTest : public FighterTest {
protected:
    // The listener notes each change of form in order, so the tests can check that none is
    // reported twice.
    BansheeTest() {
        banshee.InitInherentAssistSkill(&config);
        banshee.onFormChanged.AddListener([this](FormType form) { forms.push_back(form); });
    }
    // The skill on offer is the one that leads to the other form. It needs an enabled skill,
    // because the pointer isn't checked.
    ActiveSkillId Offered() const { return banshee.GetEnabledActiveSkill()->id; }

    BansheeSkillConfig config;
    BansheeAircraft& banshee = Bring<BansheeAircraft>("Unit/Banshee");
    std::vector<FormType> forms;
};

TEST_F(BansheeTest, OffersTheWayToItsOtherForm) {
    EXPECT_EQ(banshee.activeSkillDatas.size(), 2u);
    EXPECT_EQ(Offered(), ActiveSkillId::Berserker);
    PassSeconds(banshee, 2);
    EXPECT_TRUE(banshee.GetEnabledActiveSkill()->isCharged());
    banshee.ReleaseActiveSkill(banshee.GetEnabledActiveSkill());
    EXPECT_EQ(Offered(), ActiveSkillId::BloodSucker);
    EXPECT_EQ(banshee.GetEnabledActiveSkill()->cdElapsed, 0);
    PassSeconds(banshee, 1);
    // Null stands for the skill that is enabled at the moment, here the way back.
    banshee.ReleaseActiveSkill(nullptr);
    EXPECT_EQ(Offered(), ActiveSkillId::Berserker);
    EXPECT_EQ(banshee.GetEnabledActiveSkill()->cdElapsed, 0) << "each change charges anew";
    EXPECT_THAT(forms, ElementsAre(FormType::Berserker, FormType::BloodSucker));
}

TEST_F(BansheeTest, HealsByKillsInItsFirstFormOnly) {
    BattleAttribute more;
    more.hpMAX = 234;
    banshee.AddAttribute(more);
    banshee.CheckHP(false, false);
    banshee.SetHP(100);
    banshee.OnKillUnit();
    // The maximum is the level's 1000 plus 234. A hundredth of it is 12.34, cut to 12, and 100 +
    // 12 = 112.
    EXPECT_EQ(banshee.hp(), 112) << "a hundredth of 1234";
    banshee.ChangeForm();
    banshee.OnKillUnit();
    EXPECT_EQ(banshee.hp(), 112);
}

TEST_F(BansheeTest, BurnsItsLifeButNeverAllOfIt) {
    const struct {
        float losePerSecond;
        int64_t hp, afterOne, afterTwo;
    } cases[] = {{0.01f, 1000, 990, 980}, {0.03f, 1000, 971, 942}, {0.01f, 5, 1, 1}, {3, 700, 1, 1}, {0, 700, 700, 700}};
    for (const auto& [losePerSecond, hp, afterOne, afterTwo] : cases) {
        SCOPED_TRACE(losePerSecond);
        config.hpLosePerSec = losePerSecond;
        banshee.SetHP(hp);
        banshee.ChangeForm();
        PassSeconds(banshee, 1 - frame);
        // The first loss comes only after a full second in the second form, not with the change
        // itself.
        EXPECT_EQ(banshee.hp(), hp);
        PassFrames(banshee, 2);
        EXPECT_EQ(banshee.hp(), afterOne);
        PassSeconds(banshee, 1 + frame);
        EXPECT_EQ(banshee.hp(), afterTwo);
        // Back in its first form it loses nothing more. This also returns the fighter to the form
        // in which the next case has to start.
        banshee.ChangeForm();
        PassSeconds(banshee, 2);
        EXPECT_EQ(banshee.hp(), afterTwo);
    }
}

TEST_F(BansheeTest, TheDrainRestsWithTheBattleAndDeath) {
    banshee.ChangeForm();
    stage->state = StageState::Victory;
    PassSeconds(banshee, 3);
    EXPECT_EQ(banshee.hp(), 1000);
    stage->state = StageState::Normal;
    banshee.ForceDestroy();
    PassSeconds(banshee, 3);
    banshee.Revival();
    banshee.SetState(UnitState::Normal);
    // It keeps its second form through death, so the drain has to go on after the revival.
    EXPECT_EQ(banshee.form(), FormType::Berserker);
    PassSeconds(banshee, 2.5f);
    // Two losses of 10 in 2.5 seconds. If the drain from before its death still ran beside the new
    // one, twice as much would be gone.
    EXPECT_EQ(banshee.hp(), 980) << "one drain, not two";

    stage->RemoveUnit(&banshee);
    EXPECT_EQ(banshee.form(), FormType::BloodSucker);
    // The checks below mean something only if the pool returns the same object; another one could
    // not carry an old drain along.
    ASSERT_EQ(&Bring<BansheeAircraft>("Unit/Banshee"), &banshee);
    PassSeconds(banshee, 3);
    EXPECT_EQ(banshee.hp(), 1000) << "no drain from its last battle";
}

}  // namespace
