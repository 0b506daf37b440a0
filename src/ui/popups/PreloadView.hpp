// The first picture: the game's name over its world, and how far the start is. Works before there are texts and screens.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class PreloadView : public Component {
public:
    void SetLoadingHintText(const std::string& text) { m_LoadingHintText->text = text; }
    void SetProgress(float value);  // 0 to 1

    void Start() override;

private:
    Ref<Transform> m_BgGroup;  // backgrounds by name; the build chooses one
    Ref<Text> m_LoadingHintText, m_ProgressText;
    Ref<SceneObject> m_AgeImg;
    FIELDS(m_BgGroup, m_LoadingHintText, m_ProgressText, m_AgeImg)
};

}  // namespace Kestrune::UI
