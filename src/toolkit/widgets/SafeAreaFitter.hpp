// Keeps a screen's container clear of notches and bars, while chosen elements in it still reach the bottom of the screen.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/scene/RectTransform.hpp"

namespace Kestrune::UI {

class SafeAreaFitter : public Component {
public:
    void Start() override;
    void OnDestroy() override;

private:
    void Fit();

    Ref<RectTransform> m_SafeAreaContainer;
    std::vector<Ref<RectTransform>> m_BtmExcludeTransforms;
    FIELDS(m_SafeAreaContainer, m_BtmExcludeTransforms)
    OPTIONAL(m_SafeAreaContainer, m_BtmExcludeTransforms)

    float lowered_ = 0;  // how far they reach down by now
};

}  // namespace Kestrune::UI
