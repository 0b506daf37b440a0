// Gives a button's texts a grey rim while the button is grey: their own rim has the colour of a button that can be pressed.
// Sits beside the Button in ui/Button.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class GreyRim : public Component {
public:
    void LateUpdate() override;
    void OnDisable() override { GiveBack(); }

private:
    bool IsGrey() const;
    void Take();
    void GiveBack();

    Color rim{0.24f, 0.27f, 0.41f};
    FIELDS(rim)

    struct Own {
        Ref<Text> text;
        Color outline, shadow;
    };
    std::vector<Own> own;
    bool isGrey = false;
};

}  // namespace Kestrune::UI
