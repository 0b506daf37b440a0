// Keeps a screen's container clear of notches and bars, while chosen elements in it still reach the bottom of the screen.
// Does so only once, before the first frame.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/scene/RectTransform.hpp"

namespace Kestrune::UI {

class SafeAreaFitter : public Component {
public:
    void Start() override;

private:
    Ref<RectTransform> m_SafeAreaContainer;
    std::vector<Ref<RectTransform>> m_BtmExcludeTransforms;
    FIELDS(m_SafeAreaContainer, m_BtmExcludeTransforms)
    OPTIONAL(m_SafeAreaContainer, m_BtmExcludeTransforms)
};

}  // namespace Kestrune::UI
