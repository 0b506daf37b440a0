// A place on the way of an endless flight, as the panel between two segments shows it.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Image.hpp"

namespace Kestrune::UI {

class BattleMapLocationNode : public Component {
public:
    void ToTargetState();           // the flight goes to this place now
    void ToCurrentCompleteState();  // the flight leaves this place: the flag is stamped on it
    void ToAlreadyCompleteState();
    void ToHideState() { object().SetActive(false); }

private:
    void Show(bool isComplete, bool isStamped);
    Routine ShowTargetImage();

    Ref<Image> targetLocationImage, completeLocationImage;
    Ref<SceneObject> stampEff;
    FIELDS(targetLocationImage, completeLocationImage, stampEff)
};

}  // namespace Kestrune::UI
