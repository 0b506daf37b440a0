// Between two segments of an endless flight ("BattleSceneLoading"): the islands pass below the marker until the next one has come.
// Once the map has moved, the stage loads; the ring shows how far loading has come.
#pragma once
#include <memory>
#include <vector>

#include "app/screens/battle/infinite/BattleMapLocationNode.hpp"
#include "app/screens/battle/infinite/BattleSceneLoadingProperties.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

class BattleSceneLoadingVC : public APanelController<BattleSceneLoadingProperties> {
public:
    void Update() override;
    void OnDisable() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnPopupAnimationEnd() { PrepareMove(); }  // the panel covers the screen
    void RegisterSegments();
    void ResetView();
    void PrepareMove();
    float GetMapMoveDistance() const;
    void SetProgressText();
    void LoopMap2();
    void OnAnimationEnd();

    Ref<TextLocalization> waveRangeText;
    Ref<Text> progressText;
    Ref<Image> progressImage;
    Ref<Transform> mapMoveAnchor;  // where the next place stops
    Ref<Transform> mapLoopPoint;   // a piece of the map that has passed this point goes back to where the last piece began
    Ref<Transform> mapGroup;
    std::vector<Ref<RectTransform>> maps;
    float moveTime = 1;
    FIELDS_OF(APanelController, waveRangeText, progressText, progressImage, mapMoveAnchor, mapLoopPoint, mapGroup, maps, moveTime)
    MESSAGES(OnPopupAnimationEnd)

    std::vector<BattleMapLocationNode*> locationNodes;  // in the order of the way; after the last one the first comes again
    std::vector<Vector2> mapPlaces;                     // where the pieces of the map lay at first
    size_t lastLocation = 0;
    std::weak_ptr<const void> run;  // the flight that the map shows
    float mapMoveDistance = 0;
    float currMoveTime = 0;
    bool movingMap = false;
};

}  // namespace Kestrune::UI
