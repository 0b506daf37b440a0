// The fighter with two forms: one heals with each kill, the other burns its own HP for more attack, but never to death.
#pragma once
#include "battle/player/PlayerAircraft.hpp"

namespace Kestrune::Obj {

class BansheeAircraft : public PlayerAircraft {
public:
    MEMBER_ENUM(FormType, BloodSucker, Berserker)
    using ChangeFormEvent = Event<FormType>;

    ChangeFormEvent onFormChanged;
    FormType form() const { return mForm; }
    void ChangeForm();
    void ResetForm();  // back to the first form, without raising onFormChanged; ends the drain of HP

    void ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>& data) override;
    void OnKillUnit() override;
    void Revival() override;
    void Clear() override;

protected:
    void ApplyPreapareDestroyState() override;
    void ApplyReadyState() override;

private:
    void Show(FormType form);
    Routine ApplyDotEffect();  // the drain of HP
    void StopDotEffect();
    int64_t DotLoss() const;
    void OfferSkill(ActiveSkillId offered, ActiveSkillId other);

    FormType mForm = FormType::BloodSucker;
    RoutineRef dotRoutine;
};

}  // namespace Kestrune::Obj
