// Shows screens whose code isn't there yet, to judge their looks: ./play --scene screens/ShopView.
// Loads the game's texts, then switches on the screens below it; what code will fill in shows the samples of the templates.
#pragma once
#include <string>

#include "engine/graphics/Camera.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

class ScreenSample : public Component {
public:
    void Start() override;

private:
    Routine Load();

    std::string language;        // "cn"; empty: English
    Ref<Canvas> m_Screens;       // not active until the texts are there
    Ref<Camera> m_Preview;       // draws the fighter...
    Ref<QuadGraphic> m_Fighter;  // ...that this one shows
    FIELDS(language, m_Screens, m_Preview, m_Fighter)
    OPTIONAL(m_Preview, m_Fighter)
};

}  // namespace Kestrune
